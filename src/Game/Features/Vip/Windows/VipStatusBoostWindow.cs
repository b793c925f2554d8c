/*
 * Grants the status boost as a level's reward and shows the benefits of the VIP level the player
 * has meanwhile. The window counts as over once the boost has ended. purchasePoint remembers what
 * opened it, for the store button to pass on.
 */
namespace Brightwin;

/// <summary>Tells of a running status boost and of what the lifted level grants.</summary>
public sealed class VipStatusBoostWindow : FrameSkipper, HasSample, HasEnd, DroppableWindow
{
    /// <summary>
    /// 24 hours of 60 minutes.
    /// </summary>
    const int MinutesForALevel = 1440;

    TrackerPurchasePoints purchasePoint = TrackerPurchasePoints.VIP_Status_Boost;

    public VipBenefitsDisplay benefits;

    public bool IsOver => !VipHandler.IsStatusBoostLTOActive;

    public void FillWithSample() => TimedSalesHandler.Instance.GrantSale(SaleType.TimedSale13_VipStatusBoost, MinutesForALevel);

    /// <summary>The reward of a level: a day's boost.</summary>
    internal static void RewardStatusBoost(PlayerLevelUpEconomy.LevelUpReward reward)
    {
        using var write = Prefs.InOneWrite();
        // Collecting comes first: if it returns false, no boost is granted and no window is
        // queued.
        if (!PlayerLevelUpController.Instance.HandleCollectedReward(reward)) return;

        TimedSalesHandler.Instance.GrantSale(SaleType.TimedSale13_VipStatusBoost, MinutesForALevel);
        ConnectionlessPopupManager.EnableWindowInTurn<VipStatusBoostWindow>(
            QConsts.priority_level_up, window => window.purchasePoint = TrackerPurchasePoints.VIP_Status_Boost_LevelUp);
    }

    public void OnDroppedFromQueue() => purchasePoint = TrackerPurchasePoints.VIP_Status_Boost;

    protected override void OnEnable() => UpdateLogic();

    protected override void UpdateLogic() => benefits.Show(VipHandler.GetVIPLevel());

    /// <summary>
    /// Drops the level-up mark, so that a later opening doesn't inherit it.
    /// </summary>
    protected override void OnDisable() => OnDroppedFromQueue();

    void OnStoreButtonClicked()
    {
        // Read before the window closes, because OnDisable sets purchasePoint back.
        PurchaseProxy.CurrentPurchasePoint = purchasePoint;
        Object.SetActive(false);
        StoreController.ShowBuyWindow();
    }
}
