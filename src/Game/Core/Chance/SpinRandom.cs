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

    /// <summary>Lets something be drawn with other numbers, and then goes on as if nothing had been.</summary>
    public void Aside(Action draw) => From(~state, draw);

    /// <summary>The same with the numbers that follow from there.</summary>
    public void From(ulong start, Action draw)
    {
        var kept = state;
        state = start;
        draw();
        state = kept;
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
