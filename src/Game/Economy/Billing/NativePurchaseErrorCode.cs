/*
 * Names the outcomes that NativePurchase.OfError derives from the service's error text, and by
 * which NativePurchase.MayBeSold tells whether a sale is still open.
 */
namespace Brightwin;

/// <summary>Why the billing service refused a purchase.</summary>
public enum NativePurchaseErrorCode
{
    /// <summary>
    /// Being zero, it is what a NativePurchase holds when no error was set.
    /// </summary>
    Not_An_Error,
    Error_Base,
    No_Internet,
    User_Cancelled,
    Remote_Exception,
    Verification_Failed,
    /// <summary>
    /// The result when no listed text occurs in the error.
    /// </summary>
    Unknown,
    iOS_error,
    Not_Initialized,
    Billing_Unavailable,
    Developer_error,
    Fatal_error,
    Feature_not_supported,
    Item_already_owned,
    Item_not_owned,
    Item_unavailable,
    Service_disconnected,
    Service_timeout,
    Service_unavailable,
}
