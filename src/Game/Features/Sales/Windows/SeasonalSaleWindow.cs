/*
 * Fills the window for the seasonal kinds that SaleWindowManager gives no window of their own.
 * Refresh reads everything from currentSale, which has to be set first, and takes credits and
 * price from the one pack that SalePrices finds nearest to it.
 */
namespace Brightwin;

/// <summary>A seasonal sale without rules of its own: a credit pack, dressed for the day.</summary>
public sealed class SeasonalSaleWindow : SaleWindow, HasSample
{
    public Headline title;
    public Sprite iconSprite;
    public ItemDisplay itemDisplay;
    public Label saleDescriptionLabel, creditsQuantityLabel, firstPurchaseLabel;

    public void FillWithSample()
    {
        // the season in which scripts and pictures begin
        SeasonalSaleDefinition.Hold(SaleType.SeasonalSale_JulyJackpot);
        SetCurrentSale(Sample(SeasonalSaleHandler.GetActiveSeasonalSale()!));
    }

    protected override void Refresh()
    {
        var sale = currentSale!;
        var pack = SalePrices.GetNearestSalePackage(sale);
        // The kind's enum name is part of the text's key, so renaming SeasonalSale_JulyJackpot
        // would also need a new key for "title_SeasonalSale_JulyJackpot".
        title.key = $"title_{sale.saleType}";
        title.Show(Localization.Localize(title.key), title.face);
        // Asks the sales button's own style, so that window and button show the same picture for a
        // sale.
        iconSprite.sprite = SalesButtonStyle.For(sale).GetIconName(sale);
        itemDisplay.SetSprite(Consumable.credits, pack.PurchaseScale);
        creditsQuantityLabel.text = PackageOffer.Of(pack).Total.InFull();
        saleDescriptionLabel.text = Localization.Format("for_no_color_lower_loc", pack.LocalPrice);
        firstPurchaseLabel.text = VipHandler.IsFirstQualifyingPurchase ? Localization.Localize("your_first_purchase_is_200") : "";
    }
}
