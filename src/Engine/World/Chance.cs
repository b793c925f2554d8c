namespace Brightwin.Engine;

/// <summary>Random numbers for what the eye sees; results of the game have a generator of their own. Until it is seeded, it gives every game the same ones.</summary>
public static class Chance
{
    static readonly PerGame<ulong> state = new(1);

    /// <summary>The state of the source: save it, and set it again to repeat what follows.</summary>
    public static ulong State
    {
        get => state.Value;
        set => state.Value = value;
    }

    public static void Seed(int seed) => state.Value = (ulong)seed;

    static ulong Next()
    {
        ref var s = ref state.Value;
        s += 0x9E3779B97F4A7C15;
        var z = s;
        z = (z ^ (z >> 30)) * 0xBF58476D1CE4E5B9;
        z = (z ^ (z >> 27)) * 0x94D049BB133111EB;
        return z ^ (z >> 31);
    }

    /// <summary>From 0 to 1, both included.</summary>
    public static float Value => (Next() >> 40) / (float)0xFFFFFF;

    /// <summary>Both ends included.</summary>
    public static float Range(float from, float to) => from + (to - from) * Value;

    /// <summary>The upper end is not included; an empty range answers its lower end.</summary>
    public static int Range(int from, int to) => to <= from ? from : from + (int)(Next() % (ulong)((long)to - from));
}
