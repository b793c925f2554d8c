namespace Brightwin.Machines;

/// <summary>The feature that a symbol or a combination starts.</summary>
public enum ZidazirFeatureType { None, Respin2x3x4x, LibertyFreespins, SimpleRespin, ChanceNudge, SecondChance, Rewind }

/// <summary>A symbol of a factory game.</summary>
/// <param name="bit">A combination takes the symbol where its mask shares a bit with this.</param>
public sealed record ZidazirSymbol(string symbol, int bit, decimal multiplier = 1, ZidazirFeatureType trigger = ZidazirFeatureType.None);

/// <summary>A combination of a factory game and its pay in bets per line.</summary>
/// <param name="pattern">For each reel the bits of the symbols that it takes there.</param>
public sealed record ZidazirPayout(string description, decimal value, int[] pattern)
{
    /// <summary>Whether the multipliers on the line raise the pay.</summary>
    public bool useMultiplier { get; init; } = true;

    public ZidazirFeatureType trigger { get; init; }

    /// <summary>How often it won in the sample, or wins in a cycle of the reels where that was worked out.</summary>
    public int timesHit { get; set; }

    /// <summary>The credits that it paid then.</summary>
    public decimal totalPay { get; set; }

    /// <summary>The wins of a cycle, each counted as often as its multipliers say.</summary>
    public int multTimesHit { get; set; }

    public bool matches(ReadOnlySpan<ZidazirSymbol> line)
    {
        for (var reel = 0; reel < pattern.Length && reel < line.Length; reel++)
            if ((line[reel].bit & pattern[reel]) == 0)
                return false;

        return true;
    }

    public decimal payout(ReadOnlySpan<ZidazirSymbol> line)
    {
        if (!useMultiplier) return value;
        var pay = value;
        foreach (var symbol in line) pay *= symbol.multiplier;
        return pay;
    }
}
