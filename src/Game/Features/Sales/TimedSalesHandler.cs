namespace Brightwin;

/// <summary>Kinds of sales; many of them leave the player a perk for some time.</summary>
public enum SaleType
{
    /// <summary>Lets the player play a round of free spins once more.</summary>
    TimedSale4_Respin = 24,
}

/// <summary>Knows the perks that the player has at present.</summary>
public sealed class TimedSalesHandler : DefaultHandler<TimedSalesHandler>
{
    readonly HashSet<SaleType> activeSales = [];

    public bool IsFeatureEnabled => Player.level > 1;

    public bool IsTimedSaleActive(SaleType type) => activeSales.Contains(type);

    public void ActivateTimedSale(SaleType type) => activeSales.Add(type);
}
