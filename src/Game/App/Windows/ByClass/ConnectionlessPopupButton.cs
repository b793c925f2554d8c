namespace Brightwin;

/// <summary>The windows that a button can open. The gaps in the numbers are windows that were given up.</summary>
public enum ConnectionlessWindowType
{
    SettingsWindow = 2,
    DailyGoalsPopup = 3,
    DoubleUpManager = 4,
    SecretGiftWindow = 6,
    LimitedTimePerksWindow = 7,
    BonusPerkInfoWindow = 9,
    UIPlayerProfileHandler = 11,
    OnlinePlayersPopup = 14,
    AchievementFlyout = 17,
    ProgressiveJackpotTooltip = 19,
    TheVaultWindow = 20,
    RebuyBonusWindow = 22,
    BigWinCollectionInfoWindow = 25,
    VipStatusBoostWindow = 26,
    PlayerLevelRewardsPopup = 28,
    VIPTiersStatusScreen = 29,
}

/// <summary>A button that opens a window.</summary>
public sealed class ConnectionlessPopupButton : Component
{
    const int ButtonPriority = 1;

    public ConnectionlessWindowType windowType;

    /// <summary>Waits for the window's turn instead of opening it over whatever shows.</summary>
    public bool queueTheWindow = true;

    /// <summary>Does nothing while another window shows or waits.</summary>
    public bool onlyWhenNoActiveWindows;

    void OnClick()
    {
        if (onlyWhenNoActiveWindows && AbstractWindowsManager.Instance is { IsEmpty: false })
        {
            Log.Info("denied.");
            return;
        }
        if (windowType == ConnectionlessWindowType.DailyGoalsPopup && !DailyGoalsManager.FeatureCanBeShown) return;
        if (windowType == ConnectionlessWindowType.VIPTiersStatusScreen) VIPTierStatusScreen.Show();
        else if (windowType == ConnectionlessWindowType.VipStatusBoostWindow && WeekendBenefitController.IsWeekendBenefitActive(BenefitType.StatusBoost))
            ConnectionlessPopupManager.EnableWindow<WeekendBenefitPopup>(ButtonPriority, queueTheWindow);
        else ConnectionlessPopupManager.EnableWindow(windowType.ToString(), ButtonPriority, queueTheWindow);
    }
}
