using System.Runtime.CompilerServices;

namespace Brightwin.Engine;

/// <summary>A value that each running game has of its own; the static field only names the slot.</summary>
public sealed class PerGame<T>
{
    readonly Func<T> first;
    readonly int slot = PerGameSlots.Next();

    public PerGame(T first) : this(() => first) { }

    public PerGame(Func<T> first) => this.first = first;

    public ref T Value
    {
        get
        {
            var slots = World.Current.Slots;
            // nobody else has this slot; to look at the type would take longer than all the rest
            if (slot < slots.Length && slots[slot] is { } box) return ref Unsafe.As<Box>(box).Value;
            return ref Open(World.Current);
        }
    }

    /// <summary>Whether this game has asked for the value yet.</summary>
    internal bool IsMade => World.Current.Slots.ElementAtOrDefault(slot) is Box;

    ref T Open(World world)
    {
        if (slot >= world.Slots.Length) Array.Resize(ref world.Slots, Math.Max(slot + 1, world.Slots.Length * 2));
        var made = new Box { Value = first() };
        world.Slots[slot] = made;
        return ref made.Value;
    }

    sealed class Box : PerGameBox
    {
        public T Value;

        public override void ForgetDestroyed()
        {
            if (Value is EngineObject { Destroyed: true }) Value = default!;
        }
    }
}

/// <summary>What a game keeps in one of its slots.</summary>
abstract class PerGameBox
{
    /// <summary>Lets go of an object that was destroyed: it equals null anyway, and may hold much of its scene.</summary>
    public abstract void ForgetDestroyed();
}

static class PerGameSlots
{
    static int last = -1;

    public static int Next() => Interlocked.Increment(ref last);
}
