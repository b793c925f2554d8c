namespace Brightwin;

/// <summary>What a draw between kinds of sales decides.</summary>
public enum SaleCategory
{
    Reminder = 1,
    Sale,
    TimedSale,
    Subscription,
    GameOfTheWeek,
}

/// <summary>At which of the store's prices a player is made an offer, and which package a sale sells.</summary>
public static class SalePrices
{
    const float minAssumedPricePointV26 = 4.99f;

    /// <summary>The highest price that the player has paid.</summary>
    public static float MaximumPurchase => App.Player.LastPurchasePrice;

    public static bool NonBuyer => App.Player.TotalPurchase <= 0;

    static float[] PricePoints => StoreController.GetAvailablePricePoints(Consumable.credits);

    /// <summary>Half of the players are offered perks one step above their highest price; the others draw a price from there on.</summary>
    public static bool UseNewLogicV26(SaleType type) =>
        App.Player.playerBucket == "B" && type is >= SaleType.TimedSale1_Jackpot and not SaleType.TimedSale19_LeaguePowerPlay;

    public static float ChoosePriceForTimedSale(SaleType type, float minimum = 0)
    {
        var (least, isNew) = (Math.Max(MaximumPurchase, minimum), UseNewLogicV26(type));
        var price = isNew ? FirstAbove(Math.Max(least, minAssumedPricePointV26)) : DrawFrom(least);
        if (CompanyDevices.CompanyDevice)
            Log.Info($"SalesHandler::ChoosePriceForTimedSaleV{(isNew ? 26 : 25)}: MaximumPurchase: {MaximumPurchase}, minValue: {minimum}, pricePointChosen: {price}");
        return price;
    }

    public static bool IsPricePoint(float price) => PricePoints.Contains(price);

    public static int GetPackageIndexForSale(float price) => Math.Max(Array.IndexOf(PricePoints, price), 0);

    /// <summary>The first credit pack that costs at least the sale's price, else the dearest.</summary>
    public static PurchaseModel GetNearestSalePackage(Sale sale)
    {
        var pack = StoreController.GetPackage_TargetPrice(Consumable.credits, sale.pricePoint)!;
        pack.SaleType = sale.saleType;
        return pack;
    }

    /// <summary>The credit pack one step cheaper or dearer than the sale's; null at the ends.</summary>
    public static PurchaseModel? GetNextNearestSalePackage(Sale sale, bool cheaper) =>
        StoreController.GetPackage_NearestPackPrice(Consumable.credits, GetNearestSalePackage(sale), cheaper);

    /// <summary>What a sale at that price would give, to whole ten thousands; -1 when the store has no pack.</summary>
    public static decimal GetCreditsAmountByPricePoint(float price)
    {
        const decimal saleBonus = 1.4m, unit = 10_000;
        var point = PricePoints.LastOrDefault(known => known <= price);
        if (StoreController.GetPackage_TargetPrice(Consumable.credits, point) is not { } pack) return -1;
        return Math.Round(pack.Credits / (decimal)pack.SalePrice * (decimal)price * saleBonus / unit, MidpointRounding.AwayFromZero) * unit;
    }

    /// <summary>Null for a kind of sale that sells nothing.</summary>
    public static string? GetPurchaseIdBySale(Sale sale)
    {
        if (sale.saleType == SaleType.non_purchasers_reminder) return WaterfallLadder.GetPackageIdFromIndex(sale.packageIndex);
        if (sale.IsTimedSale || sale.IsSeasonalSale || sale.saleType == SaleType.vip_reminder) return GetNearestSalePackage(sale).InternalId;
        D.LogClientError($"SalesHandler :: Missing {sale.saleType.ToString().ToLowerInvariant()}in the config. Please add it.");
        return null;
    }

    /// <summary>The prices, cheapest first, between which the player may move an offer, and the one that it opens with.</summary>
    public static (float[] Prices, int Chosen) LadderAround(Sale sale)
    {
        const int rungs = 3;
        const float lowestMiddleV26 = 19.99f;

        var all = PricePoints;
        var own = GetPackageIndexForSale(GetNearestSalePackage(sale).SalePrice);
        if (!UseNewLogicV26(sale.saleType))
        {
            var first = Math.Clamp(own - 1, 0, all.Length - rungs);
            return (all[first..(first + rungs)], own - first);
        }

        var middle = Math.Max(own, GetPackageIndexForSale(lowestMiddleV26));
        return ([.. all.Skip(middle - 1).Take(rungs)], own < middle ? 0 : 1);
    }

    static float FirstAbove(float price) => PricePoints.FirstOrDefault(point => point > price, PricePoints[^1]);

    /// <summary>Each dearer price is half as likely as the one before.</summary>
    static float DrawFrom(float least)
    {
        var points = PricePoints;
        var draw = new RandomSet();
        foreach (var (i, point) in points.Index())
            if (point >= least) draw.add(i, 1 << (points.Length - i));
        return draw.count == 0 ? points[^1] : points[draw.rollUnityRandom()];
    }
}
