namespace Brightwin;

/// <summary>Knows the perks that the player has at present.</summary>
public sealed class TimedSalesHandler : DefaultHandler<TimedSalesHandler>
{
    readonly HashSet<SaleType> activeSales = [];

    public bool IsFeatureEnabled => Player.level > 1;

    public bool IsTimedSaleActive(SaleType type) => activeSales.Contains(type);

    public void ActivateTimedSale(SaleType type) => activeSales.Add(type);
}
