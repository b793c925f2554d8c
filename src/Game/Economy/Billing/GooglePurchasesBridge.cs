namespace Brightwin;

/// <summary>Delivers the service's purchases one at a time, and lets the service forget one only when its goods are on the disk.</summary>
sealed class GooglePurchasesBridge : PurchasesBridge
{
    readonly InAppPurchasesManager manager;
    readonly List<GooglePurchase> pendingPurchases = [];

    /// <summary>The purchase that is being delivered or consumed.</summary>
    NativePurchase? cachedPurchase;

    /// <summary>What the service was last asked about.</summary>
    string[] currentSKUs = [];

    bool initialized;

    public GooglePurchasesBridge(InAppPurchasesManager manager) : base(manager)
    {
        this.manager = manager;
        PluginObserverManager.Instance.AddObserver(this);
        var service = GoogleIAPManager.Instance;
        service.billingSupportedEvent += OnBillingSupported;
        service.queryInventoryFailedEvent += error => Log.Warn("GooglePurchasesBridge.queryInventoryFailedEvent(). Error: " + error);
        service.purchaseSucceededEvent += OnPurchase;
        service.purchaseFailedEvent += OnFailure;
        service.consumePurchaseSucceededEvent += OnSettled;
        service.acknowledgePurchaseSucceededEvent += OnSettled;
        service.consumePurchaseFailedEvent += OnSettlingFailed;
        service.AcknowledgePurchaseFailedEvent += OnSettlingFailed;
    }

    public override string pluginName => "Google Play Store";

    public override bool isInitialized => initialized;

    public override void init(string key)
    {
        GoogleIAP.init(key);
        initialized = true;
    }

    public override void queryInventory(string[] products, string[] subscriptions)
    {
        currentSKUs = [.. products, .. subscriptions];
        Trace($"The inventory is asked about {currentSKUs.Length} skus.");
        GoogleIAP.queryInventory(products, subscriptions);
    }

    public override void queryHistory() => GoogleIAP.queryHistory();

    public override void Purchase(string sku) => GoogleIAP.purchaseProduct(sku);

    public override void Subscribe(string sku) => GoogleIAP.subscribe(sku);

    public override void RestorePreviousTransactions() => queryHistory();

    public override void Consume(NativePurchase purchase)
    {
        if (purchase.IsSubscription) GoogleIAP.AcknowledgeProduct(purchase.Token);
        else GoogleIAP.consumeProduct(purchase.Token);
    }

    public override void setPurchasePackages(string[] skus)
    {
        if (currentSKUs.Length == 0) currentSKUs = skus;
    }

    void OnBillingSupported()
    {
        Trace("GooglePurchasesBridge BillingSupported ");
        queryHistory();
        manager.Initialized = true;
    }

    void OnPurchase(GooglePurchase purchase)
    {
        if (purchase.purchaseState is not (GooglePurchaseState.Purchased or GooglePurchaseState.Pending) || purchase.purchaseToken == "") return;
        pendingPurchases.Add(purchase);
        DeliverWaiting();
    }

    /// <summary>A failure doesn't say whether a product or a subscription was meant, so it is told for both.</summary>
    void OnFailure(string error)
    {
        manager.notify(false, NativePurchase.OfError(error));
        manager.notifySubscription(false, NativePurchase.OfError(error));
    }

    void OnSettled(string response, string token) => GoOn();

    /// <summary>The purchase is reported again at the next start.</summary>
    void OnSettlingFailed(string error) => GoOn();

    void GoOn()
    {
        cachedPurchase = null;
        DeliverWaiting();
    }

    public override void DeliverWaiting()
    {
        while (cachedPurchase is null && !ServerHandler.IsImporting && pendingPurchases.Find(one => manager.CanTake(NativePurchase.Of(one))) is { } next)
        {
            pendingPurchases.Remove(next);
            cachedPurchase = NativePurchase.Of(next);
            Deliver(cachedPurchase);
            if (next.isAcknowledged || !manager.IsCashedIn(next.purchaseToken) || !Prefs.SaveSecurely())
            {
                cachedPurchase = null;
                continue;
            }
            Consume(cachedPurchase);
            // its record is what a player still has who has lost his own, or puts back an older one
            ServerHandler.Instance.RequestDataFlush();
        }
    }
}
