namespace Brightwin;

/// <summary>Tells of a running status boost and of what the lifted level grants.</summary>
public sealed class VipStatusBoostWindow : FrameSkipper, HasSample
{
    const int MinutesForALevel = 1440;

    TrackerPurchasePoints purchasePoint = TrackerPurchasePoints.VIP_Status_Boost;

    public VipBenefitsDisplay benefits;

    public void FillWithSample() => TimedSalesHandler.Instance.GrantSale(SaleType.TimedSale13_VipStatusBoost, MinutesForALevel);

    /// <summary>The reward of a level: a day's boost.</summary>
    internal static void RewardStatusBoost(PlayerLevelUpEconomy.LevelUpReward reward)
    {
        using var write = Prefs.InOneWrite();
        if (!PlayerLevelUpController.Instance.HandleCollectedReward(reward)) return;

        TimedSalesHandler.Instance.GrantSale(SaleType.TimedSale13_VipStatusBoost, MinutesForALevel);
        ConnectionlessPopupManager.EnableWindowInTurn<VipStatusBoostWindow>(
            QConsts.priority_level_up, window => window.purchasePoint = TrackerPurchasePoints.VIP_Status_Boost_LevelUp);
    }

    protected override void OnEnable() => benefits.Show(VipHandler.GetVIPLevel());

    protected override void UpdateLogic()
    {
        if (VipHandler.IsStatusBoostLTOActive) benefits.Show(VipHandler.GetVIPLevel());
        else Object.SetActive(false);
    }

    protected override void OnDisable() => purchasePoint = TrackerPurchasePoints.VIP_Status_Boost;

    void OnStoreButtonClicked()
    {
        PurchaseProxy.CurrentPurchasePoint = purchasePoint;
        Object.SetActive(false);
        StoreController.ShowBuyWindow();
    }
}
