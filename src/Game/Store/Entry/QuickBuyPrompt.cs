namespace Brightwin;

/// <summary>Sells a package like the player's last one without the way through the store.</summary>
public sealed class QuickBuyPrompt : Component
{
    public Label creditLabel, priceLabel;

    static PurchaseModel Package => StoreController.GetPackageList_NearestToPrice(Consumable.credits, App.Player.LastItemPrice, 1, nearestHigher: false)[0];

    protected override void OnEnable()
    {
        var package = Package;
        creditLabel.ShowAmount(PackageOffer.Of(package).Total);
        priceLabel.text = Localization.Format("for_price", package.LocalPrice);
    }

    void Buy()
    {
        if (!StoreController.EnsureConnection()) return;
        var package = Package;
        package.AllowScratchers = true;
        package.TrackerPurchasePoint = TrackerPurchasePoints.Quick_Buy.OrInAdventure();
        PurchaseProxy.Purchase(package);
    }
}
