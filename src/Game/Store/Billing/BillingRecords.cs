namespace Brightwin;

/// <summary>One product that the billing service offers.</summary>
/// <param name="price">As the player reads it, with its currency.</param>
public sealed record GoogleSkuInfo(string sku, string title, string price, string priceCurrencyCode, long priceAmountMicros)
{
    public static GoogleSkuInfo Of(JsonDictionary read) => new(
        read.getString("sku")!, read.getString("title")!, read.getString("price")!,
        read.getString("price_currency_code")!, (long)read.getDecimal("price_amount_micros"));
}

public enum GooglePurchaseState { Unspecified, Purchased, Pending }

/// <summary>One purchase as the billing service reports it.</summary>
/// <param name="purchaseTime">When it was ordered, in milliseconds since 1970.</param>
public sealed record GooglePurchase(
    string sku, string purchaseToken, long purchaseTime, GooglePurchaseState purchaseState, bool isAcknowledged, string packageName, string signature, string originalJson)
{
    public static GooglePurchase Of(JsonDictionary read) => new(
        read.getString("sku")!, read.getString("purchaseToken")!, (long)read.getDecimal("purchaseTime"), (GooglePurchaseState)read.getInt("purchaseState"), read.getBool("isAcknowledged"),
        read.getString("packageName")!, read.getString("signature")!, read.getString("originalJson")!);
}
