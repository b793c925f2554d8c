using System.Runtime.CompilerServices;

namespace Brightwin.Engine;

/// <summary>Something that can be destroyed. A destroyed one equals null, so test with == and never with "is null" or "?.".</summary>
public abstract class EngineObject
{
    static readonly PerGame<int> lastId = new(0);

    /// <summary>A whole number that no other object of this game has.</summary>
    public int Id { get; } = ++lastId.Value;

    /// <summary>True once the object is gone for good.</summary>
    public bool Destroyed { get; internal set; }

    public static bool operator ==(EngineObject? a, EngineObject? b)
    {
        var noA = a is null || a.Destroyed;
        var noB = b is null || b.Destroyed;
        return noA || noB ? noA && noB : ReferenceEquals(a, b);
    }

    public static bool operator !=(EngineObject? a, EngineObject? b) => !(a == b);

    public override bool Equals(object? other) => ReferenceEquals(this, other);

    public override int GetHashCode() => RuntimeHelpers.GetHashCode(this);

    public override string ToString() => Destroyed ? "null" : GetType().Name;

    /// <summary>True from the call that destroys the object until it is gone.</summary>
    public bool Doomed { get; internal set; }

    private protected void MustLive()
    {
        if (Destroyed) throw new DestroyedException(GetType().Name);
    }
}

/// <summary>Thrown when a destroyed object is used.</summary>
public sealed class DestroyedException(string what) : InvalidOperationException($"This {what} has been destroyed: compare it with null before using it.");
