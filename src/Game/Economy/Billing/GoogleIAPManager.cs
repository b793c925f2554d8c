/*
 * Turns the text messages of the billing plugin into typed events. GoogleIAP gives the plugin this
 * singleton's name, and JSON payloads are read through Record for one object or Records for a list
 * before an event is raised. GooglePurchasesBridge subscribes to the purchase events and
 * InAppPurchasesManager to the prices; a message that comes before its event has a subscriber is
 * dropped.
 */
namespace Brightwin;

/// <summary>Receives the billing plugin's messages, each by a method of its name, and turns them into events.</summary>
public sealed class GoogleIAPManager : MonoSingletonSelfGenerating<GoogleIAPManager>
{
    public event Action? billingSupportedEvent;

    /// <summary>With the reason.</summary>
    public event Action<string>? billingNotSupportedEvent;

    public event Action<List<GoogleSkuInfo>>? queryInventorySucceededEvent;

    public event Action<string>? queryInventoryFailedEvent;

    /// <summary>
    /// Raised once for each purchase in a message, so a list of three raises it three times, in the
    /// list's order.
    /// </summary>
    public event Action<GooglePurchase>? purchaseSucceededEvent;

    /// <summary>With the text of the error's code.</summary>
    public event Action<string>? purchaseFailedEvent;

    /// <summary>With the code of the response and the purchase's token.</summary>
    public event Action<string, string>? consumePurchaseSucceededEvent, acknowledgePurchaseSucceededEvent;

    /// <summary>With the text of the error's code.</summary>
    public event Action<string>? consumePurchaseFailedEvent, AcknowledgePurchaseFailedEvent;

    /// <summary>Writes down what the plugin answers; on for the maker's own devices.</summary>
    public bool logEnabled { get; set; } = CompanyDevices.CompanyDevice;

    protected override void OnCreate() => Object.Keep();

    void BillingSupported()
    {
        Note("BillingSupported ");
        billingSupportedEvent?.Invoke();
    }

    void BillingNotSupported(string error) => billingNotSupportedEvent?.Invoke(error);

    void QueryInventorySucceeded(string json)
    {
        Note("QueryInventorySucceeded ");
        // Text that holds no list still raises the event, with an empty list.
        queryInventorySucceededEvent?.Invoke([.. Records(json).Select(GoogleSkuInfo.Of)]);
    }

    void queryInventoryFailed(string error) => queryInventoryFailedEvent?.Invoke(error);

    void PurchaseSucceeded(string json)
    {
        // Checked here although Note checks too, so that the JSON isn't parsed and formatted just
        // for a log that is off.
        if (logEnabled) Note("PurchaseSucceeded " + PrettyPrint.printJSON(Json.Deserialize(json)));
        foreach (var record in Records(json))
        {
            // Reading the record is inside the try as well, so one that can't be read or delivered
            // is logged and the rest of the list still goes out.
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

    // the error itself is reported by the PurchasesHandler
    void PurchaseFailed(string json) => TellFailure(purchaseFailedEvent, json, LogKind.Warning);

    void ConsumePurchaseSucceeded(string json) => TellSettled(nameof(ConsumePurchaseSucceeded), consumePurchaseSucceededEvent, json);

    void AcknowledgePurchaseSucceeded(string json) => TellSettled(nameof(AcknowledgePurchaseSucceeded), acknowledgePurchaseSucceededEvent, json);

    void ConsumePurchaseFailed(string json) => TellFailure(consumePurchaseFailedEvent, json);

    void AcknowledgePurchaseFailed(string json) => TellFailure(AcknowledgePurchaseFailedEvent, json);

    /// <summary>
    /// GooglePurchasesBridge holds back the next purchase until this event or the matching failure
    /// arrives, so each consume or acknowledge needs one of them.
    /// </summary>
    void TellSettled(string message, Action<string, string>? listeners, string json)
    {
        var answer = Record(json);
        Note($"{message} {answer.getString("responseCode")}");
        listeners?.Invoke(answer.getString("responseCode")!, answer.getString("purchaseToken")!);
    }

    /// <summary>
    /// Listeners get only the code, and the message goes to the log. For a failed purchase
    /// NativePurchase.OfError matches that code as text: "7" becomes Item_already_owned.
    /// </summary>
    void TellFailure(Action<string>? listeners, string json, LogKind kind = LogKind.Information)
    {
        var answer = Record(json);
        Note("PurchaseFailed " + answer.getString("message"), kind);
        listeners?.Invoke(answer.getString("errorCode")!);
    }

    void Note(string line, LogKind kind = LogKind.Information)
    {
        if (logEnabled) Log.Write(kind, "GoogleIAPManager " + line, "");
    }

    static JsonDictionary Record(string json) => new(Json.Deserialize(json) as Dictionary<string, object?>);

    /// <summary>
    /// Elements that aren't JSON objects are skipped: [{"sku":"a"}, 5] gives one record.
    /// </summary>
    static IEnumerable<JsonDictionary> Records(string json) =>
        (Json.Deserialize(json) as List<object?> ?? []).OfType<Dictionary<string, object?>>().Select(record => new JsonDictionary(record));
}
