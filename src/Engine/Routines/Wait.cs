namespace Brightwin.Engine;

/// <summary>What a routine can wait for. Waiting for null means one frame; another routine, an iterator and an operation can be waited for as they are.</summary>
public abstract class Wait
{
    public static readonly Wait FrameEnd = new ForFrameEnd();
    public static readonly Wait FixedStep = new ForFixedStep();

    /// <summary>Seconds of game time, at least one frame.</summary>
    public static Wait Seconds(float seconds) => new ForSeconds(seconds);

    /// <summary>Seconds of real time, whatever the time scale.</summary>
    public static Wait RealSeconds(float seconds) => new ForRealSeconds(seconds);

    public static Wait Until(Func<bool> condition) => new ForCondition(condition);

    public static Wait While(Func<bool> condition) => new ForCondition(() => !condition());

    internal sealed class ForFrameEnd : Wait;

    internal sealed class ForFixedStep : Wait;

    internal sealed class ForSeconds(float seconds) : Wait
    {
        public float Length => seconds;
    }

    internal sealed class ForRealSeconds(float seconds) : Wait
    {
        public float Length => seconds;
    }

    internal sealed class ForCondition(Func<bool> met) : Wait
    {
        public bool Met() => met();
    }
}

/// <summary>Work of the engine that takes several frames.</summary>
public class Operation
{
    public virtual bool IsDone { get; protected internal set; }

    /// <summary>From 0 to 1.</summary>
    public float Progress { get; protected internal set; }

    public string? Error { get; protected internal set; }
}
