namespace Brightwin;

/// <summary>The jackpots that grow with every bet.</summary>
public sealed class ProgressiveJackpot
{
    static readonly PerGame<decimal> claimed = new(0m);

    /// <summary>What the jackpot that was claimed last was worth; its window counts up to it.</summary>
    public static ref decimal ClaimedTotalValue => ref claimed.Value;

    public enum Names
    {
        Standard = 0,
        Mega = 1,
        Epic = 2,
        CC_Major = 3,
        CC_Grand = 4,
        DW_Mini = 5,
        DW_Minor = 6,
        DW_Major = 7,
        DW_Grand = 8,
    }

    /// <summary>Whether there are jackpots to win; until then no board shows their symbols.</summary>
    public static bool IsInitialized() => false;

    /// <summary>Whether a spin of this price can win a jackpot.</summary>
    public static bool IsAvailableForTotalBet(decimal price) => false;

    /// <summary>Pays a jackpot out and starts it anew; returns what it was worth.</summary>
    public static decimal Claim(Names name) => 0;
}
