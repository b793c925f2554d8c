namespace Brightwin;

/// <summary>Delivers the service's purchases one at a time, and lets the service forget one only when its goods are on the disk.</summary>
sealed class GooglePurchasesBridge(InAppPurchasesManager manager)
{
    readonly Queue<GooglePurchase> pendingPurchases = [];

    /// <summary>The purchase that is being delivered or consumed.</summary>
    NativePurchase? cachedPurchase;

    public void Listen(GoogleIAPManager service)
    {
        service.billingSupportedEvent += OnBillingSupported;
        service.queryInventoryFailedEvent += error => Log.Warn("GooglePurchasesBridge.queryInventoryFailedEvent(). Error: " + error);
        service.purchaseSucceededEvent += OnPurchase;
        service.purchaseFailedEvent += OnFailure;
        service.purchaseSettledEvent += OnSettled;
    }

    void OnBillingSupported()
    {
        GoogleIAP.queryHistory();
        manager.Initialized = true;
    }

    void OnPurchase(GooglePurchase purchase)
    {
        if (purchase.purchaseState is not (GooglePurchaseState.Purchased or GooglePurchaseState.Pending) || purchase.purchaseToken == "") return;
        pendingPurchases.Enqueue(purchase);
        consumePendings();
    }

    /// <summary>A failure doesn't say whether a product or a subscription was meant, so it is told for both.</summary>
    void OnFailure(string error)
    {
        manager.notify(false, NativePurchase.OfError(error));
        manager.notify(false, NativePurchase.OfError(error));
    }

    void OnSettled()
    {
        cachedPurchase = null;
        consumePendings();
    }

    void consumePendings()
    {
        while (cachedPurchase is null && pendingPurchases.TryDequeue(out var next))
        {
            cachedPurchase = NativePurchase.Of(next);
            manager.notify(true, cachedPurchase);
            if (!next.isAcknowledged && manager.IsCashedIn(next.purchaseToken) && Prefs.Save()) Consume(cachedPurchase);
            else cachedPurchase = null;
        }
    }

    static void Consume(NativePurchase purchase)
    {
        if (purchase.IsSubscription) GoogleIAP.AcknowledgeProduct(purchase.Token);
        else GoogleIAP.consumeProduct(purchase.Token);
    }
}
