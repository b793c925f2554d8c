namespace Brightwin;

/// <summary>The seasonal sale: one credit pack, held at its price, with a share on top each time and a jackpot bonus for the third purchase.</summary>
public sealed class JackpotOfferSaleHandler : StoredRecord<JackpotOfferSaleHandler>
{
    public const int purchasesToComplete = 3;

    const SaleType Type = SaleType.SeasonalSale_JackpotOffer;
    const float minPackagePrice = 9.99f;

    [Stored("seasonal_sale_SeasonalSale_JackpotOffer")] Run run = new();

    public int currentPurchaseLevel => run.currentPurchase;

    /// <summary>Fixed together with the price.</summary>
    public decimal jackpotBonusCredits => run.jackpotBonusCredits;

    /// <summary>What one purchase gives at least.</summary>
    public static decimal GetCreditsFromPricePointPackage(Sale sale, bool considerFirstPurchase = true)
    {
        var credits = SalePrices.GetNearestSalePackage(sale).Credits;
        var withExtra = credits + SalePurchases.ExtraOn(credits);
        return withExtra + VipHandler.GetAdditionalAmountByAmount(withExtra, considerFirstPurchase);
    }

    /// <summary>Null outside the season.</summary>
    public Sale? GetActiveSeasonalSale() =>
        SeasonalSaleDefinition.OfJackpotOffer() is { IsRunning: true } season ? SaleOf(season) : null;

    /// <summary>Keeps a sale at the price of this run; false when its season is off or another.</summary>
    public bool ProcessCurrentSale(Sale sale)
    {
        if (sale.saleType != Type || SeasonalSaleDefinition.OfJackpotOffer() is not { IsRunning: true } season) return false;
        Price(sale, season);
        return true;
    }

    /// <summary>The three purchases begin anew, at a price that is still to be chosen.</summary>
    public void ResetSale()
    {
        run = new() { dateStartSale = run.dateStartSale };
        Save();
    }

    internal Sale SaleOf(SeasonalSaleDefinition season)
    {
        var sale = new Sale { saleType = Type, expirationTime = season.endDate.ToUniversalTime() };
        Price(sale, season);
        return sale;
    }

    /// <summary>Goes by the purchase's own record, so one that comes late counts like any other.</summary>
    internal static void ProcessPurchase(PurchasesHandler handler, PurchaseModel purchase)
    {
        if (purchase.SaleType != Type || !purchase.ContainsInstruction(PurchaseCommands.Process_Sale)) return;

        purchase.LTOModifier = nameof(SaleWindowType.KSG_default_salewindow);
        if (purchase.SalePrice == purchase.TargetSalePrice) SalePurchases.GiveExtraCredits(purchase);
        Current.Count(purchase);
    }

    void Count(PurchaseModel purchase)
    {
        if (++run.currentPurchase < purchasesToComplete)
        {
            purchase.AddInstruction(PurchaseCommands.Show_Sale_After_Store);
            Save();
            return;
        }
        purchase.JackpotOfferBonus = run.jackpotBonusCredits;
        Wallet.Pay(purchase.JackpotOfferBonus, "JackpotSale", claim: ResetSale, Wallet.ShownByCaller);
    }

    void Price(Sale sale, SeasonalSaleDefinition season)
    {
        if (run.dateStartSale < season.startDate) run = new() { dateStartSale = season.startDate };
        var isNew = run.jackpotBonusCredits <= 0;
        if (isNew) run.savedPricePoint = SalePrices.ChoosePriceForTimedSale(Type, minPackagePrice);
        if (sale.pricePoint != run.savedPricePoint)
        {
            sale.pricePoint = run.savedPricePoint;
            sale.packageIndex = SalePrices.GetPackageIndexForSale(sale.pricePoint);
        }
        if (!isNew) return;

        run.jackpotBonusCredits = purchasesToComplete * GetCreditsFromPricePointPackage(sale);
        Save();
    }

    /// <summary>How far the player has come in the season that began at a date.</summary>
    sealed class Run
    {
        public int currentPurchase;
        public decimal jackpotBonusCredits;
        public float savedPricePoint;
        public DateTime dateStartSale;
    }
}
