namespace Brightwin;

/// <summary>How the attribution service is told of money.</summary>
static class AdjustPlugin
{
    const string CURRENCY = "USD";

    /// <summary>The share of a price that is left after the store's.</summary>
    const double DeductionFactor = 1;

    static readonly AmountTrackingType type = AmountTrackingType.GROSS;

    enum AmountTrackingType { GROSS, NET }

    /// <param name="transactionId">Lets the service tell one purchase from another; empty for none.</param>
    public static Dictionary<string, object?> BuildTrackChargeEvent(float amount, string transactionId)
    {
        var parameters = new Dictionary<string, object?> { ["revenue"] = type == AmountTrackingType.NET ? (float)(amount * DeductionFactor) : amount, ["currency"] = CURRENCY };
        if (transactionId != "") parameters["transaction_id"] = transactionId;
        return parameters;
    }
}
