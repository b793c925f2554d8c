namespace Brightwin;

/// <summary>
/// The way from the game to the billing service. Delivers its purchases one at a time, and lets the service forget one only when
/// its goods are on the disk.
/// </summary>
sealed class GooglePurchasesBridge : PluginObserver
{
    readonly InAppPurchasesManager manager;
    readonly List<GooglePurchase> pendingPurchases = [];

    /// <summary>The purchase that is being delivered or consumed.</summary>
    NativePurchase? cachedPurchase;

    /// <summary>What the service was last asked about.</summary>
    string[] currentSKUs = [];

    bool isLogging;

    public GooglePurchasesBridge(InAppPurchasesManager manager)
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

    public string pluginName => "Google Play Store";

    /// <summary>The service has been started.</summary>
    public bool isInitialized { get; private set; }

    /// <summary>The service has answered.</summary>
    public bool isWorking => manager.Initialized;

    public string errorMessage =>
        !isInitialized ? "Not initialized!" : isWorking ? "Bridge working correctly." : "Failed to query the inventory, service not working.";

    public PluginObserverManager.ObserverType getType() => PluginObserverManager.ObserverType.PurchaseBridge;

    public void setLogging(bool logging) => isLogging = logging;

    public void init(string key)
    {
        GoogleIAP.init(key);
        isInitialized = true;
    }

    public void queryInventory(string[] products, string[] subscriptions)
    {
        currentSKUs = [.. products, .. subscriptions];
        Trace($"The inventory is asked about {currentSKUs.Length} skus.");
        GoogleIAP.queryInventory(products, subscriptions);
    }

    /// <summary>Has the purchases told that the service still keeps.</summary>
    public void queryHistory() => GoogleIAP.queryHistory();

    public void Purchase(string sku) => GoogleIAP.purchaseProduct(sku);

    public void Subscribe(string sku) => GoogleIAP.subscribe(sku);

    /// <summary>Brings what was paid for and has not arrived; nothing that has arrived comes again.</summary>
    public void RestorePreviousTransactions() => queryHistory();

    void Consume(NativePurchase purchase)
    {
        if (purchase.IsSubscription) GoogleIAP.AcknowledgeProduct(purchase.Token);
        else GoogleIAP.consumeProduct(purchase.Token);
    }

    /// <summary>Names the products before the service is asked about them.</summary>
    public void setPurchasePackages(string[] skus)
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

    /// <summary>Goes on with what has arrived before the game could take it.</summary>
    public void DeliverWaiting()
    {
        while (cachedPurchase is null && pendingPurchases.Find(one => manager.CanTake(NativePurchase.Of(one))) is { } next)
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

    void Deliver(NativePurchase purchase)
    {
        if (purchase.IsSubscription) manager.notifySubscription(true, purchase);
        else manager.notify(true, purchase);
    }

    void Trace(string message)
    {
        if (isLogging) Log.Info(message);
    }
}
