/*
 * Forwards billing requests to the native plugin by method name and hands no result back to the
 * caller. The answers reach GoogleIAPManager as messages, which it raises as events.
 */
namespace Brightwin;

/// <summary>The calls into the billing plugin. It answers to the <see cref="GoogleIAPManager"/>.</summary>
static class GoogleIAP
{
    const string Plugin = "billing.BillingPlugin";

    static string Listener => GoogleIAPManager.Instance.Name;

    /// <summary>
    /// The key goes first here and the listener second, while the other calls that name a listener
    /// put it first; the plugin receives them by position.
    /// </summary>
    public static void init(string key)
    {
        Log.Info("GoogleIAP gameObject:" + Listener);
        Native.Call(Plugin, "init", key, Listener);
    }

    public static void purchaseProduct(string sku)
    {
        Log.Info("GoogleIAP purchaseProduct:" + sku);
        Native.Call(Plugin, "purchaseProduct", Listener, sku);
    }

    public static void subscribe(string sku)
    {
        Log.Info("GoogleIAP Subscribe:" + sku);
        Native.Call(Plugin, "subscribe", Listener, sku);
    }

    /// <summary>
    /// Takes the purchase's token, not its sku. GooglePurchasesBridge.Consume comes here for
    /// products and uses AcknowledgeProduct for subscriptions.
    /// </summary>
    public static void consumeProduct(string token) => Native.Call(Plugin, "consumeProduct", Listener, token);

    public static void AcknowledgeProduct(string token) => Native.Call(Plugin, "acknowledgeProduct", Listener, token);

    public static void queryInventory(string[] products, string[] subscriptions) => Native.Call(Plugin, "queryInventory", products, subscriptions);

    /// <summary>Has the purchases reported that were not consumed.</summary>
    public static void queryHistory() => Native.Call(Plugin, "queryHistory");
}
