using static Brightwin.LeaguesManager;

namespace Brightwin;

/// <summary>Runs the clubs scene: shows the view that fits the player, brings up what waits for him, and keeps his club fresh.</summary>
public sealed class LeaguesUIMainManager : MonoSingleton<LeaguesUIMainManager>
{
    const string White = "<color=#ffffff>", EndOfColor = "</color>";

    static readonly PerGame<int> tabIndex = new(-1);
    static readonly PerGame<Action<LeaguesUIMainManager>?> onStart = new((Action<LeaguesUIMainManager>?)null);

    public SceneObject headerUI, noGuildContainer, guildStandingsTiersContainer, noInternetPopup, loadingPopup;
    public LeaguesUIHasGuildContainer hasGuildContainer;
    public LeaguesUITierViewStandalone tiersViewStandalone;
    public LeaguesUIHelpPopup helpPopup;
    public LeaguesUIContributePopup contributePopup;
    public LeaguesUIMessagePopup messagePopup;
    public LeaguesUISeasonRewards seasonRewardsPopup;
    public LeaguesUIEventDetails eventDetailsPopup;
    public LeaguesUIEventRewardsPopup eventRewardsPopup;
    public LeaguesUIRemovePlayerConfirmDialog removePlayerPopup;

    /// <summary>Lets what comes by itself, such as a receipt, wait until a reward has been collected.</summary>
    public WindowQueueOccupier rewardTurn;

    bool showingStandings, isDownloading;
    double nextRefresh, nextSlowRefresh;

    /// <summary>The tab on which the club's view is to come up.</summary>
    int wantedTab = -1;

    /// <summary>What the scene is to begin with, once the rewards have been collected.</summary>
    Action<LeaguesUIMainManager>? toShow;

    /// <summary>The club view's tab with which the scene is to begin; -1 for its first.</summary>
    public static ref int tabIndexFromOtherScene => ref tabIndex.Value;

    /// <summary>Runs once, when the scene begins and no reward waits there.</summary>
    public static ref Action<LeaguesUIMainManager>? DoOnStart => ref onStart.Value;

    static double Now => World.Current.Now;

    public void ToggleGuildStandingsTearsConainer()
    {
        showingStandings = !showingStandings;
        OnDataUpdate();
    }

    public void ShowLeagueEventDetails(LeagueEvent shown) => eventDetailsPopup.Show(shown);

    public void ShowTiersViewStandalone(int tier)
    {
        tiersViewStandalone.Open();
        tiersViewStandalone.Setup(tier);
    }

    public void OnInfoButtonClicked(int tab)
    {
        helpPopup.Open();
        helpPopup.SelectTab(tab);
    }

    public void OnShowContributePopup()
    {
        if (DAO.MyGuild is not null) contributePopup.Open();
    }

    public void ShowRemovePlayerConfirmDialog(GuildMember member) => removePlayerPopup.ShowDialog(member);

    /// <summary>For a download; the spinner also turns while the player's club is on its way.</summary>
    public void ToggleLoadingPopup(bool show)
    {
        isDownloading = show;
        loadingPopup.SetActive(show || DAO.IsClubLoading);
    }

    protected override void OnStart()
    {
        NotificationCenter.Observe(this, nameof(OnDataUpdate), nameof(OnError_Null_Response), GuildStatusChanged);
        if (LeaguesManager.Instance is not { InitialResponseSuccess: true }) Log.Error("ERROR: Shouldn't be in Leagues Scene w/o initial response success!");

        (wantedTab, toShow) = (tabIndexFromOtherScene, DoOnStart);
        (tabIndexFromOtherScene, DoOnStart) = (-1, null);
        OnDataUpdate();
    }

    protected override void OnUpdate()
    {
        if (seasonRewardsPopup.IsNextWelcome && !DAO.IsClubLoading) ShowRewards();
        if (!eventRewardsPopup.Running && EVENTS_API.PendingRewards.Count > 0 && !DAO.IsClubLoading) ShowEventRewards();
        if (toShow is { } show && AbstractWindowsManager.Instance is not { IsEmpty: false })
        {
            toShow = null;
            show(this);
        }
        if (Now > nextRefresh)
        {
            nextRefresh = Now + RefreshRequestInterval;
            DAO.GetGuildChat();
            DAO.GetGuildLog();
        }
        if (Now <= nextSlowRefresh) return;
        nextSlowRefresh = Now + SlowRefreshRequestInterval;
        DAO.GetMembersAndUpdateMyGuild();
        DAO.GetGuildsInMyTier();
    }

    void OnDataUpdate()
    {
        noInternetPopup.SetActive(false);
        ToggleLoadingPopup(isDownloading);
        if (!DAO.IsClubLoading)
        {
            ShowRewards();
            TellOfChanges();
        }
        ShowViews();
    }

    void OnError_Null_Response() => noInternetPopup.SetActive(true);

    void OnGuildStatusChanged(Notification change)
    {
        nextRefresh = nextSlowRefresh = Now;
        if (change.Get<GuildStateChange>("state") is GuildStateChange.joinGuild or GuildStateChange.createGuild) OnGuildJoinSuccess();
    }

    void OnGuildJoinSuccess()
    {
        LeaveStandings();
        ShowViews();
        hasGuildContainer.ResetContainerTabs();
    }

    void LeaveStandings()
    {
        showingStandings = false;
        tiersViewStandalone.Close();
    }

    void ShowRewards()
    {
        if (DAO.HasClub && !DAO.HasCollectedFirstGuildReward) ConnectionlessPopupManager.EnableWindow<LeaguesUIFirstGuildPopup>();
        seasonRewardsPopup.Show();
        if (seasonRewardsPopup.Running) rewardTurn.SetProxyAndEnable(seasonRewardsPopup.Object);
        ShowEventRewards();
    }

    /// <summary>They wait until a season's result and the windows that follow it have gone, and whatever else the player reads.</summary>
    void ShowEventRewards()
    {
        if (!eventRewardsPopup.Running && (AbstractWindowsManager.Instance is { IsEmpty: false } || Object.GetAllBelow<LeaguesScreenPopup>().Count > 0)) return;
        eventRewardsPopup.Show();
        if (eventRewardsPopup.Running) rewardTurn.SetProxyAndEnable(eventRewardsPopup.Object);
    }

    /// <summary>Of several changes since he last looked, the player reads the last.</summary>
    void TellOfChanges()
    {
        var me = DAO.MyProfile;
        if (DAO.PrefSaysIsInGuild && !DAO.HasClub)
        {
            LeaveStandings();
            messagePopup.ShowMessage(Localization.Localize("removed_from_club"));
            LeaguesTracker.TrackGuildKicked(DAO.Pref_GuildId);
        }
        if (!DAO.IsMaster && me.GuildMaster) messagePopup.ShowMessage(Localization.Format("became_leader", White, EndOfColor));
        if (!DAO.IsOfficer && me.Officer) messagePopup.ShowMessage(Localization.Format("became_co_leader", White, EndOfColor));
        (DAO.Pref_GuildId, DAO.IsMaster, DAO.IsOfficer) = (DAO.MyGuild?.ServerId ?? GuildMember.None, me.GuildMaster, me.Officer);
    }

    /// <summary>While the club is on its way, its view stays if it is there, and doesn't come if it isn't.</summary>
    void ShowViews()
    {
        var isKnown = !DAO.IsClubLoading;
        // while a season's results are counted there are no standings
        if (DAO.HasClub && LeaguesManager.Instance!.IsInSeasonRollover) LeaveStandings();
        guildStandingsTiersContainer.SetActive(showingStandings);
        headerUI.SetActive(!showingStandings && (isKnown || headerUI.ActiveSelf));
        noGuildContainer.SetActive(!showingStandings && isKnown && !DAO.HasClub);
        hasGuildContainer.Object.SetActive(!showingStandings && DAO.HasClub && (isKnown || hasGuildContainer.Running));
        if (!isKnown) return;
        if (wantedTab >= 0 && hasGuildContainer.Running) hasGuildContainer.SetContainerTab(wantedTab);
        wantedTab = -1;
    }
}
