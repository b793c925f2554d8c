namespace Brightwin;

/// <summary>What each purchase brings for a while, whatever was bought. The next one begins all of it anew.</summary>
public sealed class PurchaseTimes : StoredRecord<PurchaseTimes>
{
    [Stored("purchase_wheel_power")] public RunningTime wheelPower = StoredTimes.Running(Player.LastPurchaseKey);
    [Stored("purchase_rebuy_bonus")] public RunningTime rebuyBonus = StoredTimes.Running(Player.LastPurchaseKey);
    [Stored("purchase_without_ads")] public RunningTime withoutAds = StoredTimes.Running(Player.LastPurchaseKey);

    /// <summary>Negative once it is over.</summary>
    public static TimeSpan Left(TimeSpan lasts, RunningTime running) => Moments.Left(NotedPurchase, lasts, running);

    /// <summary>The last purchase as it was noted, though the record gives it as today's clock counts.</summary>
    public static DateTime NotedPurchase => StoredTimes.Noted(Player.LastPurchaseKey, App.Player.last_purchase);
}
