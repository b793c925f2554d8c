/*
 * Holds the button handlers that GoalKind stores as its Go actions, which is why each takes a goal
 * even if it ignores it. Handlers that lead to another window or machine first post the closing of
 * the goals popup. Signing in and tweeting leave it open, and the video channel closes it only
 * when offline.
 */
namespace Brightwin;

/// <summary>Where the buttons of the goals lead.</summary>
static class GoalActions
{
    public static void EnterMachine(GoalInfo goal)
    {
        CloseGoals();
        // The level name counts only within a game; a player already on the goal's machine just
        // returns to it, without a reload.
        var isThere = GameLevelLoadLogic.InGame && LevelManager.currentLevelName == goal.machine;
        if (!isThere) MachineLoader.Instance.TryLoadingMachine(goal.machine);
    }

    public static void OpenStore(GoalInfo goal)
    {
        CloseGoals();
        // Set before the store opens, so that the purchase point is already the goals popup by
        // then.
        PurchaseProxy.CurrentPurchasePoint = TrackerPurchasePoints.Daily_Goals_Popup.OrInAdventure();
        StoreController.ShowBuyWindow();
        TrackerManager.Instance.track("Buy Button");
    }

    public static void AskForEmail(GoalInfo goal)
    {
        CloseGoals();
        ConnectionlessPopupManager.EnableWindow<EmailCollectionPopUp>(DailyGoalsPopup.Priority);
    }

    public static void FindClub(GoalInfo goal)
    {
        CloseGoals();
        LeaguesFlow.ChallengeJoinClubButtonPressed();
    }

    public static void SignIn(GoalInfo goal) => FacebookPlugin.PerformFirstAvailableTask();

    public static void PostTweet(GoalInfo goal)
    {
        var config = App.Configuration!.gameConfig;
        IntentPlugin.showIntent(IntentPlugin.Network.TWITTER, $"{Localization.Localize(config.twitterViralText)} {config.recommenderUrl}", "");
        ChallengeTracker.Instance.SharedToTwitter();
    }

    public static void OpenVideoChannel(GoalInfo goal)
    {
        if (!Network.IsReachable)
        {
            CloseGoals();
            NoConnectionPopup.ShowPopup("OnClickDailyGoalVideoChannel", Localization.Localize("no_internet"));
            return;
        }
        // Reached only when online, so an offline click does not count towards the goal.
        ChallengeTracker.Instance.ClickLinkToVideoChannelYoutube();
        Browser.Open(App.Configuration!.gameConfig.videoChannelUrl);
    }

    // the other windows keep their turn: one may bring a new level's reward
    static void CloseGoals() => NotificationCenter.Post(DailyGoalsPopup.Closing);
}
