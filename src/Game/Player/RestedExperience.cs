namespace Brightwin;

/// <summary>
/// Who has collected a bonus learns faster for a while: as much experience as the bonus had credits counts twice. A game
/// with experience symbols has no such rest.
/// </summary>
public static class RestedExperience
{
    public const decimal restedMult = 2;

    static readonly PerGame<decimal> left = new(0);

    /// <summary>Experience that still counts twice.</summary>
    public static ref decimal restedExp => ref left.Value;

    public static decimal ApplyRest(decimal gain)
    {
        if (Economy.rubySymbolsPerSpinPercent >= 1) restedExp = 0;
        var rested = Math.Clamp(gain, 0, restedExp);
        restedExp -= rested;
        return gain + rested * (restedMult - 1);
    }
}
