namespace Brightwin;

/// <summary>One package that a tap buys, in offers beside the store.</summary>
public sealed class StoreItemButton : Component
{
    public ItemDisplay itemDisplay;
    public Label regPriceLabel;

    string packageId = "";

    /// <summary>Runs before the purchase, which is then reported under the point that is set.</summary>
    public Action? Buying { get; set; }

    /// <summary>The purchase has begun.</summary>
    public Action? Bought { get; set; }

    /// <summary>Off while a purchase of the same offer is under way.</summary>
    public bool AllowClick { get; set; } = true;

    public void Setup(PurchaseModel package)
    {
        packageId = package.InternalId;
        Object.Name = $"store_item_{package.PurchaseType}_{package.PurchaseScale}";
        regPriceLabel.text = package.LocalPrice;
        itemDisplay.SetSprite(package.PurchaseType, package.PurchaseScale);
        itemDisplay.SetValue(PackageOffer.Of(package).Total);
    }

    void ClickedItem()
    {
        if (!AllowClick) return;
        Buying?.Invoke();
        // the store promises its card with each of its purchases, also for those in its windows
        if (PurchaseProxy.Purchase(new PurchaseModel { InternalId = packageId, AllowScratchers = StoreViewUI.IsOpen })) Bought?.Invoke();
    }
}
