namespace Brightwin;

/// <summary>Experience symbols, which paid spins bring in some of the maker's games. Without them a whole board earns one point.</summary>
public static partial class Economy
{
    static readonly PerGame<decimal[]> mults = new(() => GameVariant.Current.experienceSymbols ? [1, 1.25m, 1.5m, 1.75m, 2] : []);

    /// <summary>For each place on the ladder of bets the part of the price that one symbol earns.</summary>
    public static ref decimal[] rubyMults => ref mults.Value;

    /// <summary>0 = this game brings none.</summary>
    public static int rubySymbolsPerSpinPercent => GameVariant.Current.experienceSymbols ? 30 : 0;

    /// <summary>Raises or lowers what all symbols are worth.</summary>
    public static int idolRubyMult => 1;

    /// <summary>Experience for each credit that a spin costs, where there are such symbols.</summary>
    public static decimal rubyEarnMult => 1;

    /// <summary>Experience of one experience symbol at the present bet.</summary>
    public static decimal rubyPerSymbol
    {
        get
        {
            if (rubyMults.Length == 0) return 0;
            var engine = SlotsEngine.Instance;
            return Math.Round(engine.machine.currentPlayPrice * rubyMults[Math.Clamp(engine.betLevelIndex, 0, rubyMults.Length - 1)] * idolRubyMult * rubyEarnMult);
        }
    }

    /// <summary>What the player is told that one symbol earns: no gain is larger than a share of the level's need.</summary>
    public static decimal rubyGain => Math.Min(rubyPerSymbol, Math.Floor(largestGain));

    /// <summary>The most experience that a single gain brings, before boosts.</summary>
    public static decimal largestGain => xpNeeded * xpThrottle;
}
