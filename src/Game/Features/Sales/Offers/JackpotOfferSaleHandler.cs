namespace Brightwin;

/// <summary>How far the player has come in the jackpot offer.</summary>
sealed class JackpotOfferRecord : StoredRecord<JackpotOfferRecord>
{
    [Stored("seasonal_sale_SeasonalSale_JackpotOffer")] public JackpotOfferRun run = new();

    /// <summary>Where the season before was left. Its last purchase may be ordered and still to be paid.</summary>
    [Stored("seasonal_sale_SeasonalSale_JackpotOffer_before")] public JackpotOfferRun? before;
}

/// <summary>The jackpot offer of the season that began at a date.</summary>
sealed class JackpotOfferRun
{
    public int currentPurchase;
    public decimal jackpotBonusCredits;
    public float savedPricePoint;
    public DateTime dateStartSale;
    public bool isSeen;
}

/// <summary>The jackpot offer: one credit pack, held at its price, with a share on top each time and a jackpot bonus for the third purchase.</summary>
public sealed class JackpotOfferSaleHandler : SeasonalSaleHandler
{
    public const int purchasesToComplete = 3;

    public static JackpotOfferSaleHandler Current => (JackpotOfferSaleHandler)Of(SaleType.SeasonalSale_JackpotOffer);

    public int currentPurchaseLevel => Run.currentPurchase;

    /// <summary>Fixed together with the price.</summary>
    public decimal jackpotBonusCredits => Run.jackpotBonusCredits;

    internal override bool IsSeen
    {
        get => Run.isSeen;
        set
        {
            Run.isSeen = value;
            Record.Save();
        }
    }

    protected override float minPackagePrice => 9.99f;

    static JackpotOfferRecord Record => JackpotOfferRecord.Current;

    static JackpotOfferRun Run => Record.run;

    /// <summary>What one purchase would give at the player's present VIP level. The bonus goes by that.</summary>
    public static decimal GetCreditsFromPricePointPackage(Sale sale)
    {
        var credits = SalePrices.GetNearestSalePackage(sale).Credits;
        var withExtra = credits + SalePurchases.ExtraOn(credits);
        return withExtra + VipHandler.GetAdditionalAmountByAmount(withExtra);
    }

    /// <summary>The three purchases begin anew, at a price that is still to be chosen.</summary>
    public override void ResetSale()
    {
        Record.run = new() { dateStartSale = Run.dateStartSale, isSeen = Run.isSeen };
        Record.Save();
    }

    protected override void ProcessPurchase(PurchaseModel purchase)
    {
        if (purchase.Good != "" && Record.before is { } before && purchase.Good == BonusOf(before))
        {
            PayBonus(purchase, before, ForgetSeasonBefore);
            return;
        }
        if (++Run.currentPurchase < purchasesToComplete)
        {
            purchase.AddInstruction(PurchaseCommands.Show_Sale_After_Store);
            Record.Save();
            return;
        }
        PayBonus(purchase, Run, ResetSale);
    }

    static void ForgetSeasonBefore()
    {
        Record.before = null;
        Record.Save();
    }

    static void PayBonus(PurchaseModel purchase, JackpotOfferRun run, Action claim)
    {
        purchase.JackpotOfferBonus = run.jackpotBonusCredits;
        Wallet.Pay(purchase.JackpotOfferBonus, "JackpotSale", claim, Wallet.ShownByCaller);
    }

    /// <summary>Names the bonus for the purchase that brings it; empty for the first two.</summary>
    static string BonusOf(JackpotOfferRun run) => run.currentPurchase == purchasesToComplete - 1 ? $"jackpot bonus {StoredText.Of(run.dateStartSale)}" : "";

    protected override void Price(Sale sale, SeasonalSaleDefinition season)
    {
        // the clock was ahead, and the next season had begun
        if (Record.before?.dateStartSale == season.startDate) (Record.before, Record.run) = (Run, Record.before);
        else if (Run.dateStartSale < season.startDate) (Record.before, Record.run) = (Run, new() { dateStartSale = season.startDate });
        var isNew = jackpotBonusCredits <= 0;
        if (isNew) Run.savedPricePoint = SalePrices.ChoosePriceForTimedSale(saleType, minPackagePrice);
        PutAt(sale, Run.savedPricePoint);
        sale.good = BonusOf(Run);
        if (!isNew) return;

        Run.jackpotBonusCredits = purchasesToComplete * GetCreditsFromPricePointPackage(sale);
        Record.Save();
    }
}
