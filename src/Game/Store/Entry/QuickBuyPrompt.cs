namespace Brightwin;

/// <summary>Sells a package like the player's last one without the way through the store.</summary>
public sealed class QuickBuyPrompt : FrameSkipper
{
    public Label creditLabel, priceLabel;

    /// <summary>As the player reads it.</summary>
    PurchaseModel package;

    protected override void OnEnable() => UpdateLogic();

    // a purchase that is paid meanwhile is then the last one
    protected override void UpdateLogic()
    {
        package = StoreController.GetPackageList_NearestToPrice(Consumable.credits, App.Player.LastItemPrice, 1, nearestHigher: false)[0];
        creditLabel.ShowAmount(PackageOffer.Of(package).Total);
        priceLabel.text = Localization.Format("for_price", package.LocalPrice);
    }

    void Buy()
    {
        if (!StoreController.EnsureConnection()) return;
        package.AllowScratchers = true;
        package.TrackerPurchasePoint = TrackerPurchasePoints.Quick_Buy.OrInAdventure();
        PurchaseProxy.Purchase(package);
    }
}
