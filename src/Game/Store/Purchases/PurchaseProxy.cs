namespace Brightwin;

/// <summary>
/// Where every purchase begins. When an operation answers true, "OnPurchaseCompleted" or "OnPurchaseFailed" follows;
/// when it answers false nothing has begun and nothing follows.
/// </summary>
public static class PurchaseProxy
{
    /// <summary>The good that every removal of ads is.</summary>
    public const string NoAds = "no ads";

    static readonly PerGame<TrackerPurchasePoints> currentPurchasePoint = new(TrackerPurchasePoints.Resumed);

    /// <summary>Goes to the next purchase that names no point of its own.</summary>
    public static ref TrackerPurchasePoints CurrentPurchasePoint => ref currentPurchasePoint.Value;

    /// <summary>For an offer to which no button leads that has a point of its own: that of the last purchase would count for it.</summary>
    public static void ForgetPoint() => CurrentPurchasePoint = TrackerPurchasePoints.Resumed;

    public static bool Purchase(string packageId) => Purchase(new PurchaseModel { InternalId = packageId });

    public static bool Purchase(PurchaseModel purchase)
    {
        if (!App.Purchases.Initialized)
        {
            PurchaseMoments.notReady.Run(PurchasesHandler.Instance, purchase);
            return false;
        }
        // a second tap on a buy button
        if (App.Purchases.CurrentPurchase is not null || TellIfOrdered(purchase.Good)) return false;

        purchase.Sku = StoreConfig.Current.GetSku(purchase.InternalId);
        if (purchase.Sku is null)
        {
            Log.Error($"\"{purchase.InternalId}\" can't be bought: the store's configuration doesn't list it.");
            return false;
        }
        if (purchase.TrackerPurchasePoint == TrackerPurchasePoints.Resumed) purchase.TrackerPurchasePoint = CurrentPurchasePoint;
        purchase.BegunAt = new DateTimeOffset(Time.UtcNow).ToUnixTimeMilliseconds();
        purchase.RebuyOffered = RebuyBonusHandler.IsOpen;
        if (PackagesManager.FindForSale(purchase.InternalId) is { } sold) purchase.TakePrices(sold);
        PackageOffer.NoteOrder(purchase);
        if (!App.Purchases.Unresolved.TryBegin(purchase))
        {
            StoreViewUI.GetInstance().ShowNotification("purchase_not_saved", PromptType.OK, messageIsLocalizationKey: true, showStoreAfterMessage: StoreViewUI.IsOpen);
            return false;
        }
        D.Log(DFilters.dev.NA, DFilters.s.PURCHASE, D.vLog, null, purchase.InternalId, " from ", purchase.TrackerPurchasePoint);
        NotificationCenter.Post(News.OnPurchaseIntent);
        TrackingComponent.CurrentIntent = AppPauseIntent.Transaction;
        App.Purchases.Purchase(purchase);
        App.Tracker.track(Events.PURCHASE_INTENT, new() { ["sku"] = purchase.InternalId, ["Long Session"] = LongSessions.longSessionGained });
        return true;
    }

    /// <summary>A good that is on its way isn't sold again. The player reads so, and what was paid and has got lost comes.</summary>
    public static bool TellIfOrdered(string good)
    {
        if (!App.Purchases.IsOrdered(good)) return false;
        App.Purchases.RestorePreviousPurchases();
        StoreViewUI.GetInstance().ShowPending(showStoreAfterMessage: StoreViewUI.IsOpen);
        return true;
    }

    public static bool PurchaseRemoveAds(string packageId)
    {
        var purchase = new PurchaseModel(PackagesManager.GetPackageById(packageId) ?? throw new ArgumentException($"There is no package \"{packageId}\".")) { Good = NoAds };
        purchase.AddInstruction(PurchaseCommands.Show_Remove_Ads_Message);
        return Purchase(purchase);
    }
}
