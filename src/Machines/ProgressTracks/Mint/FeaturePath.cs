using static Brightwin.Machines.RuzuRuvuSlotMachine;

namespace Brightwin.Machines;

/// <summary>One of the two features that stickers buy. Every seventh purchase is its finale: fewer spins, one more wild reel.</summary>
public sealed class FeaturePath(int cost, FGFeature regular, int spins, FGFeature finale, int finaleSpins, int wildStacks)
{
    public const int PurchasesBeforeFinale = 6;

    public int Cost => cost;

    /// <summary>Purchases since the last finale.</summary>
    public int Completed { get; set => field = Math.Clamp(value, 0, PurchasesBeforeFinale); }

    /// <summary>What the next purchase gives.</summary>
    public (FGFeature Feature, int Spins, int WildStacks) Next =>
        Completed < PurchasesBeforeFinale ? (regular, spins, wildStacks) : (finale, finaleSpins, wildStacks + 1);

    /// <summary>The average bet of the purchases since the last finale; 0 = it isn't known.</summary>
    public decimal AverageBet { get; set; }

    /// <summary>Counts a purchase with coins of that bet, and returns the bet for its spins: all seven purchases have earned the finale.</summary>
    public decimal Advance(decimal bet)
    {
        var isFinale = Completed == PurchasesBeforeFinale;
        var average = AverageBet == 0 ? bet : (AverageBet * Completed + bet) / (Completed + 1);
        (Completed, AverageBet) = isFinale ? (0, 0) : (Completed + 1, average);
        return isFinale ? average : bet;
    }
}
