using System.Collections;

namespace Brightwin;

/// <summary>The game's client of the billing service: knows the purchase in progress and the tokens that were granted, and tells its listeners the results.</summary>
public sealed class InAppPurchasesManager
{
    const string ANDROID_PROCESSED_TOKENS = "iap_android_tokens";
    const int MAX_SAVED_TOKENS = 30;

    /// <summary>How long the service may be silent while none of its dialogs shows.</summary>
    const float SecondsToAnswer = 15;

    static readonly PerGame<InAppPurchasesManager> instance = new(() => new());

    readonly List<Action<NativePurchase>> successCallbacks = [], subscriptionsSuccessCallbacks = [], errorCallbacks = [];
    readonly List<string> cashedIn, tracked;
    readonly PurchasesBridge purchasesBridge;

    InAppPurchasesManager()
    {
        purchasesBridge = new GooglePurchasesBridge(this);
        var stored = new JsonDictionary(Json.Deserialize(Prefs.GetString(ANDROID_PROCESSED_TOKENS, "{}")) as Dictionary<string, object?>);
        cashedIn = (stored.getList("cashedIn") ?? []).ConvertAll(Json.TextOf);
        tracked = (stored.getList("tracked") ?? []).ConvertAll(Json.TextOf);
        GoogleIAPManager.Instance.queryInventorySucceededEvent += TakePrices;
        World.Current.Closing += LeaveSheet;
    }

    public static InAppPurchasesManager Instance => instance.Value;

    /// <summary>A purchase waits for its answer; a pause meanwhile is the billing dialog's and none of the player's.</summary>
    public static bool inPurchaseIntent => Instance.CurrentPurchase is not null;

    /// <summary>The service has answered and can sell.</summary>
    public bool Initialized { get; set; }

    /// <summary>Has the way to the service write down what it does.</summary>
    public bool Logging
    {
        get;
        set => purchasesBridge.setLogging(field = value);
    }

    public PurchaseModel? CurrentPurchase { get; private set; }

    public UnresolvedPurchases Unresolved { get; } = new();

    /// <summary>Ordered and not paid yet, or begun without an answer. The service tells at each start of all that it has sold.</summary>
    public List<PurchaseModel> Awaited { get; } = [];

    /// <summary>All that hears of purchases is there. Until then what was sold before the start stays with the service.</summary>
    public bool Delivers { get; private set; }

    /// <summary>Whether a good that can be had only once is on its way, or may be.</summary>
    public bool IsOrdered(string good) => good != "" && Awaited.Exists(order => order.Good == good);

    public void BeginDelivery()
    {
        Delivers = true;
        DeliverWaiting();
    }

    public void DeliverWaiting() => purchasesBridge.DeliverWaiting();

    public void Init(string key)
    {
        if (!Initialized) purchasesBridge.init(key);
    }

    public void SetPurchaseables(string[] skus) => purchasesBridge.setPurchasePackages(skus);

    /// <summary>Asks the service for its prices.</summary>
    public void QueryInventory(string[] products, string[] subscriptions) => purchasesBridge.queryInventory(products, subscriptions);

    /// <summary>Has the service tell now what it tells at a start: what was paid for and has not arrived.</summary>
    public void RestorePreviousPurchases() => purchasesBridge.RestorePreviousTransactions();

    public void addPurchaseListener(Action<NativePurchase> success, Action<NativePurchase> error)
    {
        if (!successCallbacks.Contains(success)) successCallbacks.Add(success);
        if (!errorCallbacks.Contains(error)) errorCallbacks.Add(error);
    }

    /// <summary>Subscriptions are told to these listeners, and to no other.</summary>
    public void addSubscriptionListener(Action<NativePurchase> success)
    {
        if (!subscriptionsSuccessCallbacks.Contains(success)) subscriptionsSuccessCallbacks.Add(success);
    }

    public void RemovePurchaseListeners(Action<NativePurchase> success, Action<NativePurchase> error)
    {
        successCallbacks.Remove(success);
        subscriptionsSuccessCallbacks.Remove(success);
        errorCallbacks.Remove(error);
    }

    public bool IsCashedIn(string token) => cashedIn.Contains(token);

    /// <summary>The purchase was reported to the analytics.</summary>
    public bool IsTracked(string token) => tracked.Contains(token);

    public void AddCashedIn(string token)
    {
        Handover.Note();
        AddToken(cashedIn, token);
    }

    public void AddTracked(string token) => AddToken(tracked, token);

    /// <summary>For the <see cref="PurchaseProxy"/> only, once the record is on the disk.</summary>
    internal void Purchase(PurchaseModel purchase)
    {
        CurrentPurchase = purchase;
        purchasesBridge.Purchase(purchase.Sku!);
        GoogleIAPManager.Instance.StartRoutine(AwaitAnswer(purchase));
    }

    /// <summary>Ends the purchase in progress and hands it over; with an answer given, only if that is the answer to it.</summary>
    internal PurchaseModel? TakeCurrentPurchase(NativePurchase? answer = null)
    {
        var taken = CurrentPurchase;
        if (answer is not null && !IsAnswerTo(taken, answer)) return null;
        CurrentPurchase = null;
        return taken;
    }

    internal bool CanTake(NativePurchase sold) => Delivers || IsAnswerTo(CurrentPurchase, sold);

    internal void notify(bool success, NativePurchase purchase) => Tell(success ? successCallbacks : errorCallbacks, purchase);

    internal void notifySubscription(bool success, NativePurchase purchase) => Tell(success ? subscriptionsSuccessCallbacks : errorCallbacks, purchase);

    static void Tell(List<Action<NativePurchase>> listeners, NativePurchase purchase)
    {
        foreach (var listener in listeners.ToArray())
        {
            try
            {
                listener(purchase);
            }
            catch (Exception e)
            {
                Log.Exception(e, $"A listener to purchases, {listener.Method.Name}");
            }
        }
    }

    /// <summary>It may also be a late one to an earlier purchase of the same package.</summary>
    bool IsAnswerTo(PurchaseModel? purchase, NativePurchase answer) =>
        answer.Sku == purchase?.Sku && (Unresolved.Recover(answer) is not { } fitting || fitting.IsSameAs(purchase));

    /// <summary>Who closes the game over the sheet leaves it: a pause that was taken for the sheet's ends, and the one that closing brings counts.</summary>
    void LeaveSheet()
    {
        if (CurrentPurchase is not null && World.Current.Paused) World.Current.Pause(false);
        CurrentPurchase = null;
    }

    /// <summary>The record stays on the disk, so an answer that comes after all is granted as it was offered.</summary>
    IEnumerator AwaitAnswer(PurchaseModel purchase)
    {
        // in game time, which passes over a frame that takes long: the answer may be waiting behind it
        var end = World.Current.Now + SecondsToAnswer;
        while (CurrentPurchase == purchase)
        {
            if (Native.CoversGame) end = World.Current.Now + SecondsToAnswer;
            if (World.Current.Now > end)
            {
                notify(false, new NativePurchase { ErrorCode = NativePurchaseErrorCode.Service_timeout, RawError = "no answer" });
                yield break;
            }
            yield return null;
        }
    }

    void AddToken(List<string> tokens, string token)
    {
        if (!tokens.Contains(token)) tokens.Add(token);
        Prefs.SetString(ANDROID_PROCESSED_TOKENS, Json.Serialize(new Dictionary<string, List<string>>
        {
            ["cashedIn"] = [.. cashedIn.TakeLast(MAX_SAVED_TOKENS)],
            ["tracked"] = [.. tracked.TakeLast(MAX_SAVED_TOKENS)],
        }));
    }

    static void TakePrices(List<GoogleSkuInfo> products)
    {
        var prices = new Dictionary<string, string>();
        foreach (var product in products)
            if (StoreConfig.Current.GetId(product.sku) is { } id) prices[id] = product.price;
        PackagesManager.UpdateCreditsFromStore(prices);
    }
}
