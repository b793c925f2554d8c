/*
 * Sells a perk together with a credit pack whose price the player can step up or down. Setting the
 * sale loads a ladder of prices and the place to start on it; each step moves that place and
 * redraws. What is shown and what is bought both come from a copy of the current sale at the
 * chosen price, so the current sale itself keeps its own price.
 */
namespace Brightwin;

/// <summary>The offer of a perk, with a credit pack that the player may exchange for the next cheaper or dearer one.</summary>
public sealed class LimitedTimeOfferWindow : SaleWindow, HasSample
{
    public Headline title;
    public Sprite iconSprite;
    public ItemDisplay itemDisplay;
    public Label saleDescriptionLabel, creditsQuantityLabel, extraLabel, priceLabel, durationLabel;
    public SceneObject countdownGroup;
    public Button upButton, downButton;

    float[] prices = [];
    /// <summary>
    /// Index into the prices; it must stay within them, as each drawing and purchase reads the
    /// price there.
    /// </summary>
    int state;

    public Sale selectedSale => currentSale!.At(prices[state]);

    protected override Sale SaleToBuy => selectedSale;

    /// <summary>
    /// The league's two values appear in the texts, so a change in either has the window rewritten
    /// before a tap can buy.
    /// </summary>
    protected override object Promise => (base.Promise, LeaguesPowerPlay.extension, LeaguesPowerPlay.multiplier);

    public void FillWithSample() => SetCurrentSale(Sample(SaleMaker.OfKind(SaleType.TimedSale7_2xChanceToWinJackpot, 9.99f)!));

    public override void SetCurrentSale(Sale sale)
    {
        base.SetCurrentSale(sale);
        (prices, state) = SalePrices.LadderAround(sale);
        var look = PerkLook.Of(sale.saleType);
        if (Headline.PictureOf(look.Title, look.Face, isLow: true) is { } words) LateAssets.Begin(words);
    }

    protected override void Refresh()
    {
        var sale = selectedSale;
        var look = PerkLook.Of(sale.saleType);
        var pack = SalePrices.GetNearestSalePackage(sale);

        title.Show(look.Title, look.Face);
        iconSprite.sprite = look.Icon;
        var minutes = TimedSalesHandler.ChooseDurationForSaleType(sale.saleType);
        durationLabel.text = sale.IsLeagueSale ? LeaguesPowerPlayExtensionPopupLocalization.Localize(minutes) : Duration(TimeSpan.FromMinutes(minutes));
        // A stake that is missing or can't be read as a number falls through to the perk's general
        // text.
        saleDescriptionLabel.text = sale switch
        {
            { IsLeagueSale: true } => GetDescriptionForLeaguePowerPlay(look.OfferKey, pack.LocalPrice, minutes),
            { saleType: SaleType.TimedSale3_DoubleUp, extraInfo: { } stake } when StoredText.TryDecimal(stake, out var lost) =>
                Localization.Format("double_up_buy_back", pack.LocalPrice, lost.InFull()),
            _ => Localization.Format(look.OfferKey, pack.LocalPrice),
        };
        itemDisplay.SetSprite(Consumable.credits, pack.PurchaseScale);
        creditsQuantityLabel.text = PackageOffer.Of(pack).Total.InFull();
        extraLabel.text = Localization.Format("sale_extra_credits", SalePurchases.ExtraPercent);
        priceLabel.text = $"{Localization.Localize("for_lower")} {pack.LocalPrice}";
        countdownGroup.SetActive(sale.saleType < SaleType.TimedSale13_VipStatusBoost);
        downButton.interactable = state > 0;
        upButton.interactable = state < prices.Length - 1;
    }

    /// <summary>
    /// A closed window has no current sale to draw from, hence the check.
    /// </summary>
    void OnLocalize()
    {
        if (Running) Refresh();
    }

    static string GetDescriptionForLeaguePowerPlay(string key, string price, int minutes) =>
        LeaguesPowerPlayExtensionPopupLocalization.Localize(key, minutes, price, LeaguesPowerPlay.multiplier);

    /// <summary>
    /// Whole days count only from two: 1440 minutes gives 24 hours, 2880 gives 2 days, and 90 stays
    /// 90 minutes.
    /// </summary>
    static string Duration(TimeSpan span) =>
        span.Days > 1 ? Localization.Format("sale_for_days", span.Days)
        : span.Minutes > 0 ? Localization.Format("sale_for_minutes", span.TotalMinutes)
        : Localization.Format(span.TotalHours == 1 ? "sale_for_hour" : "sale_for_hours", span.TotalHours);

    void AdjustLTOSale(int step)
    {
        // A step past either end leaves the price as it is.
        state = Math.Clamp(state + step, 0, prices.Length - 1);
        Refresh();
    }
}
