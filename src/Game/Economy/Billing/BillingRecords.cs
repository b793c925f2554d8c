namespace Brightwin;

/// <summary>One product that the billing service offers.</summary>
/// <param name="price">As the player reads it, with its currency.</param>
public sealed record GoogleSkuInfo(string sku, string title, string price, string priceCurrencyCode, long priceAmountMicros)
{
    /// <summary>"inapp" or "subs".</summary>
    public string type { get; init; } = "";

    public string description { get; init; } = "";

    public static GoogleSkuInfo Of(JsonDictionary read) => new(
        read.getString("sku")!, read.getString("title")!, read.getString("price")!,
        read.getString("price_currency_code")!, (long)read.getDecimal("price_amount_micros"))
    {
        type = read.getString("type")!,
        description = read.getString("description")!,
    };
}

public enum GooglePurchaseState { Unspecified, Purchased, Pending }

/// <summary>One purchase as the billing service reports it.</summary>
/// <param name="purchaseTime">When it was ordered, in milliseconds since 1970.</param>
public sealed record GooglePurchase(
    string sku, string purchaseToken, long purchaseTime, GooglePurchaseState purchaseState, bool isAcknowledged, string packageName, string? signature, string originalJson)
{
    public string orderId { get; init; } = "";

    /// <summary>What the game has given along with the order.</summary>
    public string developerPayload { get; init; } = "";

    public string type { get; init; } = "";

    /// <summary>The number behind <see cref="purchaseState"/>, also where that has no name for it.</summary>
    public int state => (int)purchaseState;

    public static GooglePurchase Of(JsonDictionary read) => new(
        read.getString("sku")!, read.getString("purchaseToken")!, (long)read.getDecimal("purchaseTime"), (GooglePurchaseState)read.getInt("purchaseState"), read.getBool("isAcknowledged"),
        read.getString("packageName")!, read.getString("signature", null), read.getString("originalJson")!)
    {
        orderId = read.getString("orderId")!,
        developerPayload = read.getString("developerPayload")!,
        type = read.getString("type")!,
    };
}
