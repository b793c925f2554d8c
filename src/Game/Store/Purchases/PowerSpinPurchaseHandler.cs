namespace Brightwin;

/// <summary>Grants a power spin: tells the game by how much the next win counts.</summary>
public sealed class PowerSpinPurchaseHandler : SpecialPurchaseHandler
{
    public static IReadOnlyList<PowerSpin> SpecialPurchases { get; } =
    [
        new("slots_powerspin6", "3.99", 3),
        new("slots_powerspin7", "4.99", 4),
        new("slots_powerspin8", "5.99", 5),
    ];

    public sealed record PowerSpin(string id, string price, int multiplier);

    /// <summary>Begins the purchase; false when the store's configuration doesn't list the package.</summary>
    public static bool SpecialPurchase(string packageId) => PurchaseProxy.Purchase(packageId);

    /// <summary>A price names its power spin, too.</summary>
    public override bool CanHandlePurchase(string internalId) => Find(internalId) is not null;

    public override void HandlePurchase(PurchaseModel purchase)
    {
        if (string.IsNullOrEmpty(purchase.InternalId)) Log.Error("WHOOPS. Purchase id is null!");
        else NotificationCenter.Post("OnPowerupPurchaseSucceeded", this, new() { ["multiplier"] = Find(purchase.InternalId)?.multiplier ?? 0 });
    }

    static PowerSpin? Find(string name) => SpecialPurchases.LastOrDefault(spin => spin.id == name || spin.price == name);
}
