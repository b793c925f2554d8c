namespace Brightwin;

/// <summary>Grants the credits that come with the removal of ads. The ads end because the player is a buyer then.</summary>
public sealed class RemoveAdsPurchaseHandler : SpecialPurchaseHandler
{
    const string DefaultId = "id_removeAds2";

    public override string PackageId => "removeAds";

    public static PurchaseModel? GetPackageById(string id) => Find(pack => pack.Id == id);

    public static PurchaseModel? GetPackageByPricePoint(string price) => Find(pack => StoredText.Of((decimal)pack.Price) == price);

    /// <summary>The package at the price that the ads' policy asks for.</summary>
    public static PurchaseModel GetDefaultPackage()
    {
        var pricePoint = AdsManager.RemoveAdsPricePoint;
        if (GetPackageByPricePoint(pricePoint) is { } found) return found;
        Log.Error($"RemoveAdsPurchaseHandler GetDefaultPackage Knob Price point {pricePoint} doesn't match with  any remove ads package\n"
            + $"Set to default Remove Ads Package {DefaultId} ($11.99)");
        return GetPackageById(DefaultId)!;
    }

    public override bool CanHandlePurchase(string internalId) => GetPackageById(internalId) is not null;

    public override void HandlePurchase(PurchaseModel purchase)
    {
        // set, not added: an offer may name these credits already
        purchase.rewards[PackagesManager.CREDITS] = GetPackageById(purchase.InternalId)!.Credits;
        purchase.AddInstruction(PurchaseCommands.Show_Remove_Ads_Message);
        Wallet.Pay(purchase.Credits, PurchasesHandler.Source, showIn: Wallet.ShownByCaller);
    }

    static PurchaseModel? Find(Predicate<Package> suits) => PackagesManager.GetRemoveAdsPackages().Find(suits) is { } found ? new(found) : null;
}
