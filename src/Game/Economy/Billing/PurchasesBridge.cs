namespace Brightwin;

/// <summary>The way from the game to a billing service. With no service behind it nothing can be bought.</summary>
public abstract class PurchasesBridge(InAppPurchasesManager manager) : PluginObserver
{
    bool isLogging;

    /// <summary>The store behind it, for the staff's list of plugins.</summary>
    public abstract string pluginName { get; }

    /// <summary>The service has been started.</summary>
    public virtual bool isInitialized => false;

    /// <summary>The service has answered.</summary>
    public bool isWorking => manager.Initialized;

    public string errorMessage =>
        !isInitialized ? "Not initialized!" : isWorking ? "Bridge working correctly." : "Failed to query the inventory, service not working.";

    public PluginObserverManager.ObserverType getType() => PluginObserverManager.ObserverType.PurchaseBridge;

    public virtual void init(string key) { }

    public virtual void queryInventory(string[] products, string[] subscriptions) => manager.Initialized = true;

    /// <summary>Has the purchases told that the service still keeps.</summary>
    public virtual void queryHistory() { }

    public virtual void Purchase(string sku) => Refuse();

    public virtual void Subscribe(string sku) => Refuse();

    /// <summary>Goes on with what has arrived before the game could take it.</summary>
    public virtual void DeliverWaiting() { }

    /// <summary>Brings what was paid for and has not arrived; nothing that has arrived comes again.</summary>
    public virtual void RestorePreviousTransactions() { }

    /// <summary>Lets the service forget what has been granted.</summary>
    public virtual void Consume(NativePurchase purchase) { }

    public void setLogging(bool logging) => isLogging = logging;

    /// <summary>Names the products before the service is asked about them.</summary>
    public virtual void setPurchasePackages(string[] skus) { }

    protected void Deliver(NativePurchase purchase)
    {
        if (purchase.IsSubscription) manager.notifySubscription(true, purchase);
        else manager.notify(true, purchase);
    }

    void Refuse() => manager.notify(false, new() { ErrorCode = NativePurchaseErrorCode.Billing_Unavailable, RawError = "no billing service" });

    protected void Trace(string message)
    {
        if (isLogging) Log.Info(message);
    }
}

/// <summary>Stands for the other phone's store, which this build only lists.</summary>
public sealed class ApplePurchasesBridge(InAppPurchasesManager manager) : PurchasesBridge(manager)
{
    public override string pluginName => "Apple Store";
}
