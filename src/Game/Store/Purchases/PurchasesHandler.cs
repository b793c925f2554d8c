namespace Brightwin;

/// <summary>
/// Turns the billing service's answers into goods, once each. What it can't grant stays unresolved: the service tells of it
/// again at the next start. What features do about it is told by <see cref="PurchaseMoments"/>.
/// </summary>
public sealed class PurchasesHandler : DefaultHandler<PurchasesHandler>
{
    public const string Source = "PurchasesHandler";

    /// <summary>The service's side of the purchase whose steps run.</summary>
    public NativePurchase? currentNativePurchase { get; private set; }

    /// <summary>It is the answer that the player waits for at the sheet; others come whenever the service tells of them.</summary>
    public bool IsAwaited { get; private set; }

    /// <summary>The record of the purchase that is being completed, or was last.</summary>
    public PurchaseModel? currentPurchaseModel { get; private set; }

    static InAppPurchasesManager Billing => App.Purchases;

    /// <summary>A word counts only after the id's first letter.</summary>
    public static Consumable DeterminePackageType(string id)
    {
        Consumable[] named = [Consumable.credits, Consumable.sale, Consumable.subscription];
        return named.FirstOrDefault(kind => id.LastIndexOf(kind.ToString(), StringComparison.Ordinal) > 0, Consumable.special);
    }

    /// <summary>What a credit pack costs; anything else counts as the smallest.</summary>
    public static float GetPriceByPackageSku(string sku)
    {
        const float smallest = 1.99f;
        if (StoreConfig.Current.GetId(sku) is { } id)
            return DeterminePackageType(id) == Consumable.credits ? GetPackage(id)?.Price ?? smallest : smallest;
        Log.Error($"GetPriceByPackageSku( {sku} ) failed to find valid internal id. Defaulting to 1.99f");
        return smallest;
    }

    protected override void AwakeLogic()
    {
        Object.Keep();
        Billing.addPurchaseListener(OnPurchaseComplete, OnPurchaseFailed);
        Billing.addSubscriptionListener(OnPurchaseComplete);
    }

    void OnPurchaseComplete(NativePurchase native)
    {
        if (Billing.IsCashedIn(native.Token)) return;
        if (StoreConfig.Current.GetId(native.Sku) is not { } id)
        {
            Log.Error($"A purchase of \"{native.Sku}\" stays unresolved: the store's configuration doesn't list it.");
            return;
        }

        using var write = Prefs.InOneWrite();
        currentNativePurchase = native;
        var awaited = Billing.TakeCurrentPurchase(native);
        IsAwaited = awaited is not null;
        var purchase = awaited ?? Billing.Unresolved.Recover(native) ?? Rebuild(native, id);
        Billing.Unresolved.Keep(native, purchase);
        Billing.Awaited.RemoveAll(purchase.IsSameAs);
        purchase.IsOrdered = native.IsPending;
        if (native.IsPending) Billing.Awaited.Add(purchase);
        if (!native.IsPending && Complete(native, purchase)) return;
        if (awaited is not null) GiveUp(native.IsPending ? PurchaseMoments.pending : PurchaseMoments.refused, purchase);
    }

    /// <summary>The service tells of a failure twice; only the first finds the record.</summary>
    void OnPurchaseFailed(NativePurchase native)
    {
        if (Billing.TakeCurrentPurchase() is not { } purchase) return;
        var report = $"Failed purchase: {native.ErrorCode} Original Error Message: {native.RawError}";
        if (native.ErrorCode == NativePurchaseErrorCode.User_Cancelled) Log.Warn(report);
        else D.LogClientError(report);
        currentNativePurchase = native;
        if (native.MayBeSold) Billing.Awaited.Add(purchase);
        else Billing.Unresolved.Drop(purchase);
        GiveUp(PurchaseMoments.refused, purchase);
    }

    static PurchaseModel Rebuild(NativePurchase native, string id)
    {
        Log.Warn($"PurchasesHandler: attempt to recover unresolved purchase {id} failed - couldn't deserialize the last saved purchase.");
        PurchaseProxy.CurrentPurchasePoint = TrackerPurchasePoints.Resumed;
        return new() { Sku = native.Sku, InternalId = id };
    }

    void GiveUp(StepTable<PurchasesHandler, PurchaseModel> telling, PurchaseModel purchase)
    {
        telling.Run(this, purchase);
        PurchaseMoments.released.Run(this, purchase);
    }

    bool Complete(NativePurchase native, PurchaseModel purchase)
    {
        currentPurchaseModel = purchase;
        purchase.PurchaseType = DeterminePackageType(purchase.InternalId);
        PurchaseMoments.arrived.Run(this, purchase);
        if (!TryGrant(purchase)) return false;

        purchase.IsGranted = true;
        Billing.AddCashedIn(native.Token);
        Billing.Unresolved.Forget(native);
        PurchaseMoments.granted.Run(this, purchase);
        StoreController.DoHandlePurchase(purchase);
        Player.SaveState(true);
        return true;
    }

    static bool TryGrant(PurchaseModel purchase)
    {
        var before = Player.credits;
        try
        {
            if (purchase.PurchaseType == Consumable.credits ? PurchasedCredits(purchase) : PurchasedSpecial(purchase)) return true;
            Log.Error($"A purchase of \"{purchase.InternalId}\" stays unresolved: nothing grants that package.");
            return false;
        }
        catch (Exception e)
        {
            Log.Exception(e, $"Granting \"{purchase.InternalId}\"");
            // what has paid must not run again
            return Player.credits != before;
        }
    }

    public static Package? GetPackage(string id) => PackagesManager.GetPackageById(id);

    public static decimal GetTotalAmountByPackage(Package package, string packageType) => PackagesManager.GetTotalAmountByPackage(package, packageType);

    static bool PurchasedCredits(PurchaseModel purchase)
    {
        var isWaterfall = purchase.ContainsInstruction(PurchaseCommands.Waterfall_Package);
        var package = GetPackage(isWaterfall ? purchase.ExtraInfo : purchase.InternalId);
        if (package is null && purchase.Credits <= 0) return false;

        var multiplier = Player.PLAYER_STATS.Remove(App.PURCHASE_DOUBLER) ? 2 : 1;
        if (purchase.Credits <= 0) purchase.AddReward(CREDITS, GetTotalAmountByPackage(package!, CREDITS) * multiplier);
        if (PackagesManager.FindForSale(purchase.InternalId) is { } sold) purchase.TakePrices(sold);
        Wallet.Pay(purchase.Credits, Source, showIn: Wallet.ShownByCaller);
        return true;
    }

    static bool PurchasedSpecial(PurchaseModel purchase)
    {
        if (SpecialPurchaseManager.GetHandler(purchase.InternalId) is not { } handler) return false;
        var id = purchase.InternalId;
        // league packages and insurance have lists of their own
        if ((PackagesManager.FindSpecialPurchase(id) ?? PackagesManager.FindForSale(id)) is { } package) purchase.SalePrice = package.Price;
        handler.HandlePurchase(purchase);
        return true;
    }
}
