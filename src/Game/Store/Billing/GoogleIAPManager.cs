namespace Brightwin;

/// <summary>Receives the billing plugin's messages, each by a method of its name, and turns them into events.</summary>
public sealed class GoogleIAPManager : MonoSingletonSelfGenerating<GoogleIAPManager>
{
    public event Action? billingSupportedEvent;

    public event Action<List<GoogleSkuInfo>>? queryInventorySucceededEvent;

    public event Action<string>? queryInventoryFailedEvent;

    public event Action<GooglePurchase>? purchaseSucceededEvent;

    /// <summary>With the text of the error's code.</summary>
    public event Action<string>? purchaseFailedEvent;

    /// <summary>Consuming or acknowledging has ended. After a failure the purchase is reported again at the next start.</summary>
    public event Action? purchaseSettledEvent;

    protected override void OnCreate() => Object.Keep();

    void BillingSupported() => billingSupportedEvent?.Invoke();

    void QueryInventorySucceeded(string json) => queryInventorySucceededEvent?.Invoke([.. Records(json).Select(GoogleSkuInfo.Of)]);

    void queryInventoryFailed(string error) => queryInventoryFailedEvent?.Invoke(error);

    void PurchaseSucceeded(string json)
    {
        foreach (var record in Records(json))
        {
            try
            {
                purchaseSucceededEvent?.Invoke(GooglePurchase.Of(record));
            }
            catch (Exception e)
            {
                Log.Exception(e, $"The purchase of {record.getString("sku")}");
            }
        }
    }

    void PurchaseFailed(string json) =>
        purchaseFailedEvent?.Invoke(new JsonDictionary(Json.Deserialize(json) as Dictionary<string, object?>).getString("errorCode")!);

    void ConsumePurchaseSucceeded() => purchaseSettledEvent?.Invoke();

    void ConsumePurchaseFailed() => purchaseSettledEvent?.Invoke();

    void AcknowledgePurchaseSucceeded() => purchaseSettledEvent?.Invoke();

    void AcknowledgePurchaseFailed() => purchaseSettledEvent?.Invoke();

    static IEnumerable<JsonDictionary> Records(string json) =>
        (Json.Deserialize(json) as List<object?> ?? []).OfType<Dictionary<string, object?>>().Select(record => new JsonDictionary(record));
}
