namespace Brightwin;

/// <summary>The three purchases of the jackpot offer, those made ticked off, and the bonus at their end.</summary>
public sealed class JackpotOfferWindow : SaleWindow, HasSample
{
    public JackpotOfferStep[] steps = [];
    public Label bonusLabel, priceLabel, saleDescriptionLabel;

    static JackpotOfferSaleHandler Offer => JackpotOfferSaleHandler.Current;

    /// <summary>A late payment may be one of the three.</summary>
    protected override object Promise => (base.Promise, Offer.currentPurchaseLevel, Offer.jackpotBonusCredits);

    public void FillWithSample() => SetCurrentSale(Offer.SaleOf(new(SaleType.SeasonalSale_JackpotOffer, DateTimeCheat.Today, DateTimeCheat.Today.AddDays(4))));

    protected override void Refresh()
    {
        var sale = currentSale!;
        // after the third purchase the offer begins anew, at another price
        Offer.ProcessCurrentSale(sale);
        var pack = SalePrices.GetNearestSalePackage(sale);
        foreach (var (i, step) in steps.Index())
            step.Show(i - Offer.currentPurchaseLevel, PackageOffer.Of(pack, isNext: i == Offer.currentPurchaseLevel).Total);
        bonusLabel.text = Offer.jackpotBonusCredits.InFull();
        saleDescriptionLabel.text = Localization.Format("jackpot_offer_text", pack.LocalPrice, SalePurchases.ExtraPercent);
        priceLabel.text = pack.LocalPrice;
    }
}

/// <summary>One purchase of the three.</summary>
public sealed class JackpotOfferStep : Component
{
    public SceneObject doneGroup, nextGroup, openGroup, firstPurchaseGroup;
    public Label creditsLabel, firstPurchaseLabel;

    /// <param name="ahead">0 for the next purchase, less for one that is made.</param>
    public void Show(int ahead, decimal credits)
    {
        doneGroup.SetActive(ahead < 0);
        nextGroup.SetActive(ahead == 0);
        openGroup.SetActive(ahead >= 0);
        creditsLabel.text = credits.InFull();
        firstPurchaseGroup.SetActive(ahead == 0 && VipHandler.IsFirstQualifyingPurchase);
        firstPurchaseLabel.text = Localization.Format("Vip_Bonus_Percent_On_First_Purchase", (int)(VipHandler.GetPurchasePercentByLevel() * 100));
    }
}

/// <summary>The bonus on the receipt of the third purchase.</summary>
public sealed class RecieptSectionJackpotOffer : ReceiptSection
{
    public override bool ShowReceipt(PurchaseModel purchased)
    {
        credits!.ShowAtOnce(purchased.JackpotOfferBonus, StoreReceiptConsolidated.Gain);
        return purchased.JackpotOfferBonus > 0;
    }
}
