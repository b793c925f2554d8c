using System.Globalization;
using System.Text.Json.Nodes;

namespace Brightwin.Platform;

/// <summary>How the billing service behaves, for scripts and tests.</summary>
public enum BillingMood
{
    Normal,

    /// <summary>A purchase is paid only a minute later.</summary>
    Pending,

    /// <summary>Tells of every purchase twice.</summary>
    Twice,

    /// <summary>Its answers get lost; what was bought comes at the next start.</summary>
    Silent,
}

/// <summary>Sells for no money. A purchase stays on the disk, and is reported at each start, until the game has consumed it.</summary>
public sealed class BillingStandIn : StandIn
{
    const string Cancelled = "1", Unavailable = "4", Failed = "6", NotOwned = "8";
    const int Purchased = 1, Pending = 2;
    const decimal Micros = 1_000_000;

    static readonly TimeSpan slowPayment = TimeSpan.FromMinutes(1);

    DeviceFile<List<Order>> orders;
    string listener = "";

    sealed class Order
    {
        public string sku = "", token = "";
        public int state;
        public DateTime madeAt;
    }

    protected override string[] Plugins => ["billing.BillingPlugin"];

    public BillingMood Mood { get; set; }

    /// <summary>What the maker has listed in the store under a sku; the host knows.</summary>
    public Func<string, (string Title, decimal Price)?> Listing { get; set; } = _ => null;

    /// <summary>Purchases that the game has not consumed yet.</summary>
    public int OpenOrders => orders.Value.Count;

    public IEnumerable<string> OpenTokens => orders.Value.Select(order => order.token);

    static DateTime Now => World.Current.UtcNow;

    protected override void OnCreate() => orders = new("purchases");

    protected override void OnUpdate()
    {
        if (listener == "" || orders.Value.Find(IsDue) is not { } paid) return;
        paid.state = Purchased;
        orders.Save();
        Report([paid]);
    }

    public void init(string key, string listenerName)
    {
        listener = listenerName;
        Answer(listener, "BillingSupported");
    }

    public void queryInventory(string[] products, string[] subscriptions)
    {
        var found = new JsonArray();
        foreach (var sku in products.Union(subscriptions))
        {
            if (Listing(sku) is not var (title, price)) continue;
            found.Add(new JsonObject
            {
                ["sku"] = sku,
                ["title"] = title,
                ["type"] = subscriptions.Contains(sku) ? "subs" : "inapp",
                ["price"] = PriceText(price),
                ["price_currency_code"] = "USD",
                ["price_amount_micros"] = (long)(price * Micros),
            });
        }
        Answer(listener, "QueryInventorySucceeded", found.ToJsonString());
    }

    public void queryHistory()
    {
        if (orders.Value.Count > 0) Report(orders.Value);
    }

    public void purchaseProduct(string listenerName, string sku)
    {
        if (Listing(sku) is not var (title, price))
        {
            Refuse("PurchaseFailed", Unavailable, $"The store doesn't list {sku}.");
            return;
        }
        StandInSheet.Show(
            "PRETEND PURCHASE",
            $"{title}\n{PriceText(price)}\n\nNo money is charged.",
            new("Buy", () => Sell(sku)),
            new("Cancel", () => Refuse("PurchaseFailed", Cancelled, "Cancelled by the player.")),
            new("Fail", () => Refuse("PurchaseFailed", Failed, "Failed at the player's wish.")));
    }

    public void subscribe(string listenerName, string sku) => purchaseProduct(listenerName, sku);

    public void consumeProduct(string listenerName, string token) => Settle("ConsumePurchase", token);

    public void acknowledgeProduct(string listenerName, string token) => Settle("AcknowledgePurchase", token);

    /// <summary>Reports a purchase that this game hasn't begun: one of an earlier start, which is paid only now.</summary>
    public void PayLate(string sku) => Sell(sku);

    static bool IsDue(Order order) => order.state == Pending && (Now - order.madeAt).Duration() >= slowPayment;

    static string PriceText(decimal price) => price.ToString("$#,##0.00", CultureInfo.InvariantCulture);

    void Sell(string sku)
    {
        var order = new Order { sku = sku, token = Guid.NewGuid().ToString("N"), madeAt = Now, state = Mood == BillingMood.Pending ? Pending : Purchased };
        orders.Value.Add(order);
        if (!orders.Save())
        {
            orders.Value.Remove(order);
            Refuse("PurchaseFailed", Failed, "The order can't be written down.");
            return;
        }
        Report([order]);
        if (Mood == BillingMood.Twice) Report([order]);
    }

    void Settle(string what, string token)
    {
        if (orders.Value.RemoveAll(order => order.token == token) == 0)
        {
            Refuse(what + "Failed", NotOwned, "There is no such purchase.");
            return;
        }
        orders.Save();
        Tell(what + "Succeeded", new JsonObject { ["responseCode"] = "0", ["purchaseToken"] = token });
    }

    void Report(List<Order> reported) => Tell("PurchaseSucceeded", new JsonArray([.. reported.Select(Describe)]));

    static JsonObject Describe(Order order) => new()
    {
        ["sku"] = order.sku,
        ["orderId"] = "pretend." + order.token,
        ["purchaseToken"] = order.token,
        ["signature"] = "pretend",
        ["purchaseState"] = order.state,
        ["purchaseTime"] = new DateTimeOffset(order.madeAt).ToUnixTimeMilliseconds(),
        ["isAcknowledged"] = false,
    };

    void Refuse(string message, string code, string reason) => Tell(message, new JsonObject { ["errorCode"] = code, ["message"] = reason });

    void Tell(string message, JsonNode content)
    {
        // settling is always answered: without that the game holds all later purchases back
        if (Mood != BillingMood.Silent || !message.StartsWith("Purchase", StringComparison.Ordinal)) Answer(listener, message, content.ToJsonString());
    }
}
