namespace Brightwin.Engine;

/// <summary>Everything of one game that moves by itself: tweens first, then clips, then particles.</summary>
sealed class Motion
{
    static readonly PerGame<Motion> current = new(() => new Motion());

    readonly List<Tween> tweens = [];
    readonly List<Mover>[] movers = [[], [], []];

    Motion() => World.Current.Steps.Tweens += Run;

    public static Motion Current => current.Value;

    public IReadOnlyList<Tween> Tweens => tweens;

    public void Add(Tween tween) => tweens.Add(tween);

    public void Add(Mover mover)
    {
        if (mover.IsListed) return;
        mover.IsListed = true;
        movers[(int)mover.Turn].Add(mover);
    }

    void Run()
    {
        RunTweens();
        foreach (var all in movers) Run(all);
    }

    // What begins during the step gets its first turn in the next one.
    void RunTweens()
    {
        var (delta, realDelta) = (Time.Delta, Time.RealDelta);
        var count = tweens.Count;
        var over = 0;
        for (var i = 0; i < count; i++)
        {
            var tween = tweens[i];
            if (!tween.IsDone && !tween.InSequence) Run(tween, tween.UsesRealTime ? realDelta : delta);
            if (tween.IsDone || tween.InSequence) over++;
        }
        if (over > 0) tweens.RemoveAll(static t => t.IsDone || t.InSequence);
    }

    static void Run(Tween tween, float seconds)
    {
        if (tween.IsLost)
        {
            tween.Stop();
            return;
        }
        try
        {
            tween.Advance(seconds);
        }
        catch (Exception e)
        {
            Log.Exception(e, $"a tween of {(tween.Target is null ? "no object" : tween.Target)}");
            tween.Stop();
        }
    }

    static void Run(List<Mover> all)
    {
        var count = all.Count;
        var over = 0;
        for (var i = 0; i < count; i++)
        {
            var mover = all[i];
            if (mover.Running)
            {
                try
                {
                    mover.Move();
                }
                catch (Exception e)
                {
                    Log.Exception(e, $"{mover.Object.Path} {mover.GetType().Name}");
                }
            }
            if (!mover.Running) over++;
        }
        if (over > 0) all.RemoveAll(static m => m.LeaveList());
    }
}

/// <summary>The places of moving components within the tween step.</summary>
public enum MotionTurn { Tween, Clip, Particles }

/// <summary>A component that moves something in the tween step of each frame, while it is switched on and its object active.</summary>
public abstract class Mover : Component
{
    internal bool IsListed { get; set; }

    protected internal virtual MotionTurn Turn => MotionTurn.Tween;

    protected override void OnEnable() => Motion.Current.Add(this);

    protected internal abstract void Move();

    internal bool LeaveList()
    {
        if (Running) return false;
        IsListed = false;
        return true;
    }
}
