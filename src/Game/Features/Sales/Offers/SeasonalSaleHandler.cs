namespace Brightwin;

/// <summary>The rules of a seasonal sale: a credit pack at a price that is chosen once. A season with more to it derives from this.</summary>
public class SeasonalSaleHandler
{
    static readonly PerGame<Dictionary<SaleType, SeasonalSaleHandler>> handlers = new(() => []);

    public SaleType saleType { get; private init; }

    /// <summary>Null out of season.</summary>
    public SeasonalSaleDefinition? saleDefinition => SeasonalSaleDefinition.avilableSeasonalSales.LastOrDefault(season => season.type == saleType && season.IsRunning);

    /// <summary>The player knows this season's offer. However often it is made anew, it doesn't come to him by itself again.</summary>
    internal virtual bool IsSeen { get; set; }

    /// <summary>The lowest price that the sale may have.</summary>
    protected virtual float minPackagePrice => 0;

    public static SeasonalSaleHandler Of(SaleType season)
    {
        if (handlers.Value.TryGetValue(season, out var known)) return known;
        return handlers.Value[season] = season == SaleType.SeasonalSale_JackpotOffer ? new JackpotOfferSaleHandler { saleType = season } : new SeasonalSaleHandler { saleType = season };
    }

    /// <summary>The sale of the season that runs now, if any.</summary>
    public static Sale? GetActiveSeasonalSale() => SeasonalSaleDefinition.Running is { } season ? Of(season.type).SaleOf(season) : null;

    /// <summary>Brings a sale in line with its season; false when that is over.</summary>
    public bool ProcessCurrentSale(Sale sale)
    {
        if (saleDefinition is not { } season) return false;
        Follow(season, sale);
        return true;
    }

    /// <summary>What a purchase from the sale brings beside its pack.</summary>
    protected virtual void ProcessPurchase(PurchaseModel purchase) { }

    /// <summary>For staff: the sale begins anew.</summary>
    public virtual void ResetSale() { }

    internal Sale SaleOf(SeasonalSaleDefinition season)
    {
        var sale = new Sale { saleType = saleType };
        Follow(season, sale);
        sale.seen = IsSeen;
        return sale;
    }

    /// <summary>The server may move a season's end, and a traveller's clock does.</summary>
    void Follow(SeasonalSaleDefinition season, Sale sale)
    {
        sale.expirationTime = season.endDate.ToUniversalTime();
        Price(sale, season);
    }

    /// <summary>Goes by the purchase's own record, so one that comes late counts like any other.</summary>
    internal static void ProcessPurchase(PurchasesHandler handler, PurchaseModel purchase)
    {
        if (!Sale.IsSeasonal(purchase.SaleType) || !purchase.ContainsInstruction(PurchaseCommands.Process_Sale)) return;

        purchase.LTOModifier = nameof(SaleWindowType.KSG_default_salewindow);
        Of(purchase.SaleType).ProcessPurchase(purchase);
    }

    protected virtual void Price(Sale sale, SeasonalSaleDefinition season)
    {
        if (sale.pricePoint == 0) PutAt(sale, SalePrices.ChoosePriceForTimedSale(saleType, minPackagePrice));
    }

    internal static void PutAt(Sale sale, float price)
    {
        if (sale.pricePoint == price) return;
        (sale.pricePoint, sale.packageIndex) = (price, SalePrices.GetPackageIndexForSale(price));
        sale.amount = SalePrices.GetNearestSalePackage(sale).Credits;
    }
}
