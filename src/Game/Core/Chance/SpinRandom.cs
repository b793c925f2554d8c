using System.Runtime.CompilerServices;

namespace Brightwin;

/// <summary>The generator behind every spin: 31-bit numbers from a 64-bit state (splitmix).</summary>
public sealed class SpinRandom
{
    ulong state = 1;

    /// <summary>Where it stands: what follows is the same whenever it is set to this again.</summary>
    public ulong State { get => state; set => state = value; }

    public void Seed(ulong seed) => state = seed;

    /// <summary>The next number from 0 to 2,147,483,646.</summary>
    public int Next()
    {
        int value;
        do value = (int)(Step() >> 33);
        while (value == int.MaxValue);
        return value;
    }

    /// <summary>A number from 0 to below the given one.</summary>
    public int Below(int count) => Next() % count;

    /// <summary>Sets it to another place until the answer is disposed of. Then it goes on as if nothing had been.</summary>
    public Detour From(ulong place)
    {
        var detour = new Detour(this, state);
        state = place;
        return detour;
    }

    /// <summary>The same with other numbers than those that follow from that place.</summary>
    /// <param name="stream">Each has its own.</param>
    public Detour Beside(ulong place, ulong stream = 0) => From(~place - stream);

    /// <summary>For what must leave the numbers after it as they are.</summary>
    public Detour Aside() => Beside(state);

    public readonly struct Detour(SpinRandom? generator, ulong back) : IDisposable
    {
        public void Dispose() => generator?.state = back;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    ulong Step()
    {
        state += 0x9E3779B97F4A7C15;
        var mixed = state;
        mixed = (mixed ^ (mixed >> 30)) * 0xBF58476D1CE4E5B9;
        mixed = (mixed ^ (mixed >> 27)) * 0x94D049BB133111EB;
        return mixed ^ (mixed >> 31);
    }
}
