namespace Brightwin.Engine;

/// <summary>A routine that waits, or a call by name that is to come.</summary>
sealed class Parked
{
    public Routine? Routine;
    public object? Until;
    public Component? Owner;
    public string Method = "";
    public float Repeat;

    /// <summary>Game time (or real time) from which it may run.</summary>
    public double Due;

    /// <summary>The frame in which it began to wait.</summary>
    public long Since;

    /// <summary>Set once it has run or was called off.</summary>
    public bool Gone;

    public bool IsCallOf(Component owner, string? method) =>
        !Gone && ReferenceEquals(Owner, owner) && (method is null || Method == method);
}
