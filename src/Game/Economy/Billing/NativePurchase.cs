using static Brightwin.NativePurchaseErrorCode;

namespace Brightwin;

/// <summary>An answer of the billing service in terms of no particular store: a purchase, or why there is none.</summary>
public sealed record NativePurchase
{
    /// <summary>The first text that the error contains decides.</summary>
    static readonly IReadOnlyList<(string Text, NativePurchaseErrorCode Code)> errors =
    [
        ("100", Verification_Failed), ("-1", Service_disconnected), ("-2", Feature_not_supported), ("-3", Service_timeout),
        ("1", User_Cancelled), ("2", Service_unavailable), ("3", Billing_Unavailable), ("4", Item_unavailable),
        ("5", Developer_error), ("6", Fatal_error), ("7", Item_already_owned), ("8", Item_not_owned),
    ];

    public string Sku { get; init; } = "";

    /// <summary>What was bought: the sku, and not the order.</summary>
    public string purchaseId => Sku;

    /// <summary>Names this one purchase.</summary>
    public string Token { get; init; } = "";

    /// <summary>When it was ordered, in milliseconds since 1970.</summary>
    public long OrderedAt { get; init; }

    public string PackageName { get; init; } = "";

    /// <summary>The service's proof of it; null when it came without.</summary>
    public string? Signature { get; init; }

    public string OriginalJson { get; init; } = "";

    /// <summary>Ordered, but not paid yet.</summary>
    public bool IsPending { get; init; }

    public NativePurchaseErrorCode ErrorCode { get; init; }

    public string RawError { get; init; } = "";

    /// <summary>The error leaves open whether the purchase was made.</summary>
    public bool MayBeSold => ErrorCode is Service_timeout or Service_disconnected;

    public bool IsSubscription => Sku.Contains(StoreConfig.SUB_NAME);

    public static NativePurchase Of(GooglePurchase purchase) => new()
    {
        Sku = purchase.sku,
        Token = purchase.purchaseToken,
        OrderedAt = purchase.purchaseTime,
        PackageName = purchase.packageName,
        Signature = purchase.signature,
        OriginalJson = purchase.originalJson,
        IsPending = purchase.purchaseState == GooglePurchaseState.Pending,
    };

    public static NativePurchase OfError(string error) =>
        new() { RawError = error, ErrorCode = errors.FirstOrDefault(one => error.Contains(one.Text), (Text: "", Code: Unknown)).Code };
}
