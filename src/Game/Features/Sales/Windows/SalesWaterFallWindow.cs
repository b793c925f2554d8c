namespace Brightwin;

/// <summary>A stage of the waterfall sale. The first has no price of its own: it invites to the store with the bonus on a first purchase.</summary>
public sealed class SalesWaterFallWindow : SaleWindow, HasSample
{
    public SceneObject invitationGroup, waterfallGroup;
    public Label waterfallDescText, waterfallBuyButtonLabel, waterfallRegPriceText, creditsQuantityLabel, percentOffLabel;

    public void FillWithSample() => SetCurrentSale(Sample(new() { saleType = SaleType.non_purchasers_reminder, packageIndex = 2 }));

    protected override void Refresh()
    {
        var stage = currentSale!.packageIndex;
        invitationGroup.SetActive(stage < 1);
        waterfallGroup.SetActive(stage >= 1);
        if (stage < 1) return;

        creditsQuantityLabel.text = WaterfallLadder.CreditsAt(stage).InFull();
        waterfallBuyButtonLabel.text = WaterfallLadder.GetPriceText(stage);
        waterfallDescText.text = Localization.Format("coins_for_only", creditsQuantityLabel.text, waterfallBuyButtonLabel.text);
        waterfallRegPriceText.text = WaterfallLadder.GetRegPriceText(stage);
        percentOffLabel.text = Localization.Format("sale_percent", WaterfallLadder.PercentOff(stage));
    }

    void GoToStore()
    {
        SaleWindowManager.Instance?.NoteEntryPoint();
        // the store first: whoever hears that the sale has closed then waits behind it
        StoreController.ShowBuyWindow();
        Object.SetActive(false);
    }
}
