namespace Brightwin;

/// <summary>What experience symbols earn in an economy with rubies; without them a whole board earns <see cref="experienceOfSymbols"/>.</summary>
public static partial class Economy
{
    static readonly PerGame<decimal[]> mults = new(() => []);

    /// <summary>For each place on the ladder of bets the part of the price that one symbol earns.</summary>
    public static ref decimal[] rubyMults => ref mults.Value;

    /// <summary>Experience of one experience symbol at the present bet.</summary>
    public static decimal rubyPerSymbol
    {
        get
        {
            if (rubyMults.Length == 0) return 0;
            var engine = SlotsEngine.Instance;
            return Math.Round(engine.machine.currentPlayPrice * rubyMults[Math.Clamp(engine.betLevelIndex, 0, rubyMults.Length - 1)], MidpointRounding.ToEven);
        }
    }
}
