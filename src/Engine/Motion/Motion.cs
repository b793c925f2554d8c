namespace Brightwin.Engine;

/// <summary>Everything of one game that moves by itself: tweens first, then clips, then particles.</summary>
sealed class Motion
{
    static readonly PerGame<Motion> current = new(() => new Motion());

    readonly List<Tween> tweens = [];
    readonly List<Component>[] moving = [[], [], []];
    readonly HashSet<Component> listed = [];

    Motion() => World.Current.Steps.Tweens += Run;

    public static Motion Current => current.Value;

    public IReadOnlyList<Tween> Tweens => tweens;

    public void Add(Tween tween) => tweens.Add(tween);

    /// <summary>Called by a component whenever it is switched on.</summary>
    public void Add<T>(MotionTurn turn, T component) where T : Component, IMoving
    {
        if (listed.Add(component)) moving[(int)turn].Add(component);
    }

    void Run()
    {
        RunTweens();
        foreach (var all in moving) Run(all);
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

    void Run(List<Component> all)
    {
        var count = all.Count;
        var resting = false;
        for (var i = 0; i < count; i++)
        {
            var component = all[i];
            if (component.Running)
            {
                try
                {
                    ((IMoving)component).Move();
                }
                catch (Exception e)
                {
                    Log.Exception(e, $"{component.Object.Path} {component.GetType().Name}");
                }
            }
            resting |= !component.Running;
        }
        if (resting) all.RemoveAll(c => !c.Running && listed.Remove(c));
    }
}

/// <summary>The places of moving components within the tween step.</summary>
enum MotionTurn { Tween, Clip, Particles }

/// <summary>A component that moves something in the tween step of each frame, while it is switched on and its object active.</summary>
interface IMoving
{
    void Move();
}
