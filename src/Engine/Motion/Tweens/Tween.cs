namespace Brightwin.Engine;

/// <summary>What a tween does when it has reached its end and has rounds left.</summary>
public enum LoopType { Restart, ThereAndBack }

/// <summary>
/// A change that takes time. It starts by itself in the next tween step, reads its start value when the movement
/// begins, and runs on while its object is inactive. A routine can wait for it.
/// </summary>
public abstract class Tween : Operation
{
    /// <summary>Seconds that rounding may cost: sums of lengths count as reached that much earlier.</summary>
    protected const double Grain = 1e-5;

    double time;
    float delay;
    int rounds = 1, round;
    LoopType loopType;
    Ease ease;
    float overshoot = Easing.Overshoot;
    float? shape;
    Curve? curve;
    bool begun;
    Action? started, stepped, ended;

    protected Tween(EngineObject? target, float seconds, Ease ease = Engine.Ease.QuadOut)
    {
        Target = target;
        Length = Math.Max(seconds, 0);
        this.ease = ease;
        Motion.Current.Add(this);
    }

    /// <summary>What the tween belongs to: it is dropped with it, and can be stopped by it.</summary>
    public EngineObject? Target { get; private set; }

    /// <summary>Seconds of one round, without the delay.</summary>
    public float Length { get; protected set; }

    /// <summary>Seconds of all rounds with the delay.</summary>
    public float TotalLength => rounds < 0 ? float.PositiveInfinity : delay + Length * rounds;

    /// <summary>How fast the tween's own time runs; 0 holds it.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>True once it has ended, was stopped or was dropped.</summary>
    public bool IsOver => IsDone;

    internal bool UsesRealTime { get; private set; }

    /// <summary>Set for tweens that a sequence moves.</summary>
    internal bool InSequence { get; set; }

    internal bool IsStopped { get; private set; }

    internal bool IsLost => Target is { Destroyed: true };

    public Tween Ease(Ease how, float overshoot = Easing.Overshoot)
    {
        (ease, this.overshoot, curve) = (how, overshoot, null);
        return this;
    }

    /// <summary>Takes the place on the way from a curve over 0 to 1.</summary>
    public Tween Ease(Curve how)
    {
        curve = how;
        return this;
    }

    /// <summary>Waits before the movement begins.</summary>
    public Tween Delay(float seconds)
    {
        delay = Math.Max(seconds, 0);
        return this;
    }

    /// <summary>Repeats the movement; without a number, for ever.</summary>
    public Tween Loop(int times = -1, LoopType how = LoopType.Restart)
    {
        rounds = times == 0 ? 1 : times;
        loopType = how;
        return this;
    }

    /// <summary>Runs on real time, whatever the time scale.</summary>
    public Tween InRealTime()
    {
        UsesRealTime = true;
        return this;
    }

    /// <summary>Makes the tween belong to an object or a component.</summary>
    public Tween For(EngineObject target)
    {
        Target = target;
        return this;
    }

    /// <summary>Is at its end at once when the window takes another shape: the way led between places of the old one. An endless one goes on.</summary>
    public Tween OnThisShape()
    {
        shape = Screen.Aspect;
        return this;
    }

    /// <summary>Calls back when the movement begins.</summary>
    public Tween AtStart(Action callback)
    {
        started += callback;
        return this;
    }

    /// <summary>Calls back after each step.</summary>
    public Tween EachStep(Action callback)
    {
        stepped += callback;
        return this;
    }

    /// <summary>Calls back when the tween has reached its end.</summary>
    public Tween Then(Action callback)
    {
        ended += callback;
        return this;
    }

    /// <summary>Ends the tween where it stands: no end value, no callback.</summary>
    public void Stop()
    {
        IsStopped = true;
        IsDone = true;
    }

    /// <summary>Goes to the end value and calls back now. An endless tween has no end and goes on.</summary>
    public void Complete()
    {
        if (!IsDone && rounds > 0) GoTo(TotalLength);
    }

    internal void Advance(float seconds)
    {
        if (rounds > 0 && shape is { } known && known != Screen.Aspect) Complete();
        else GoTo(time + seconds * (double)Speed);
    }

    /// <summary>Shows the state at a time; a sequence may also go back.</summary>
    internal void GoTo(double to)
    {
        time = to;
        var moving = to - delay;
        if (!begun)
        {
            if (moving < 0) return;
            begun = true;
            Begin();
            started?.Invoke();
            if (IsStopped || IsLost) return;
        }

        var atEnd = rounds > 0 && moving >= Length * (double)rounds - Grain;
        var wanted = atEnd ? rounds - 1 : Length > 0 ? (int)(Math.Max(moving, 0) / Length) : 0;
        while (round < wanted)
        {
            Show(Place(round, 1));
            if (loopType == LoopType.Restart) Rewind();
            round++;
        }
        round = wanted;
        Progress = atEnd || Length <= 0 ? 1 : (float)(Math.Max(moving, 0) / Length - round);
        Show(Place(round, Progress));
        stepped?.Invoke();
        if (IsStopped || IsLost) return;

        var wasDone = IsDone;
        IsDone = atEnd;
        if (atEnd && !wasDone) ended?.Invoke();
    }

    float Place(int inRound, float progress)
    {
        if (loopType == LoopType.ThereAndBack && inRound % 2 == 1) progress = 1 - progress;
        return curve is null ? ease.At(progress, overshoot) : curve.At(progress);
    }

    /// <summary>Puts a tween of a sequence back before its beginning, start value and all.</summary>
    internal void Restart()
    {
        if (!begun) return;
        Show(Place(0, 0));
        Rewind();
        time = round = 0;
        IsDone = IsStopped;
    }

    /// <summary>Reads the start value.</summary>
    protected abstract void Begin();

    /// <summary>Shows the state at a part of the way, 0 to 1; some eases go beyond.</summary>
    protected abstract void Show(float part);

    /// <summary>Called before a new round from the start.</summary>
    protected virtual void Rewind() { }

    /// <summary>Stops the parts that belong to a target.</summary>
    internal virtual void StopFor(EngineObject target)
    {
        if (ReferenceEquals(Target, target)) Stop();
    }
}
