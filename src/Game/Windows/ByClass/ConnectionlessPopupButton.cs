using static Brightwin.ConnectionlessWindowType;

namespace Brightwin;

/// <summary>The windows that a button can open. Those that were given up keep their numbers; a button with one opens nothing.</summary>
public enum ConnectionlessWindowType
{
    MoreGamesWindow_d = 0,
    WatchVideosPopupStandalone = 1,
    SettingsWindow = 2,
    DailyGoalsPopup = 3,
    DoubleUpManager = 4,
    DailyTresure_d = 5,
    SecretGiftWindow = 6,
    LimitedTimePerksWindow = 7,
    BonusCollect = 8,
    BonusPerkInfoWindow = 9,
    ClubsDailyReport_d = 10,
    UIPlayerProfileHandler = 11,
    ClubsHowToPlay_d = 12,
    ConfirmJoinClub_d = 13,
    OnlinePlayersPopup = 14,
    DonateListFlyout = 15,
    TopDonorsFlyout = 16,
    AchievementFlyout = 17,
    AchievementToast = 18,
    ProgressiveJackpotTooltip = 19,
    TheVaultWindow = 20,
    MaxBetTooltip = 21,
    RebuyBonusWindow = 22,
    GooglePlusWindow = 23,
    LikePromptWindow = 24,
    BigWinCollectionInfoWindow = 25,
    VipStatusBoostWindow = 26,
    NotificationsUpsellPopup = 27,
    PlayerLevelRewardsPopup = 28,
    VIPTiersStatusScreen = 29,
}

/// <summary>A button that opens a window.</summary>
public sealed class ConnectionlessPopupButton : Component
{
    const int ButtonPriority = 1;

    /// <summary>A feature whose window needs more than to be opened; WindowLists has them.</summary>
    internal static readonly QuestionTable<ConnectionlessPopupButton> answeredBy = new("a feature answers a button for its window");

    public ConnectionlessWindowType windowType;

    /// <summary>Waits for the window's turn instead of opening it over whatever shows; but what lies over another window opens its own there, too.</summary>
    public bool queueTheWindow = true;

    /// <summary>Does nothing while another window shows or waits.</summary>
    public bool onlyWhenNoActiveWindows;

    void OnClick()
    {
        if (answeredBy.IsTrueOf(this)) return;

        switch (windowType)
        {
            case MoreGamesWindow_d:
                D.LogClientError($"{windowType} not supported", Object);
                break;
            case DailyTresure_d:
                D.LogClientError("Daily treasure window is retired.", Object);
                break;
            case ConnectionlessWindowType.BonusCollect or ClubsDailyReport_d or ClubsHowToPlay_d or ConfirmJoinClub_d or DonateListFlyout or TopDonorsFlyout:
            case ConnectionlessWindowType.MaxBetTooltip or GooglePlusWindow or LikePromptWindow:
                break;
            default:
                DoPopup(windowType.ToString());
                break;
        }
    }

    internal void DoPopup(string windowName)
    {
        if (onlyWhenNoActiveWindows && AbstractWindowsManager.Instance is { IsEmpty: false }) Log.Info("denied.");
        else ConnectionlessPopupManager.EnableWindow(windowName, ButtonPriority, queueTheWindow && Object.GetAbove<QueuedWindow>() is not { IsOverAnother: true });
    }
}
