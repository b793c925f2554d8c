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

    public void Advance() => Completed = (Completed + 1) % (PurchasesBeforeFinale + 1);
}
