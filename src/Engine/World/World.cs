namespace Brightwin.Engine;

/// <summary>One running game. It lives on one thread, and everything that the game calls static belongs to it.</summary>
public sealed partial class World : IDisposable
{
    [ThreadStatic] static World? current;

    internal object?[] Slots = new object?[64];

    /// <summary>Where this game keeps its files; empty = in memory only.</summary>
    public string DataFolder { get; init; } = "";

    public World()
    {
        Previous = current;
        current = this;
    }

    World? Previous { get; }

    /// <summary>The game that runs on this thread.</summary>
    public static World Current => current ?? throw new InvalidOperationException("No game runs on this thread: create a World first.");

    public static bool Exists => current is not null;

    public void Dispose()
    {
        if (current == this) current = Previous;
    }
}
