using System.Collections;

namespace Brightwin;

/// <summary>Leads the player around the league: to the clubs, out of one club and into another, and to what is offered when a scene begins.</summary>
public sealed class LeaguesFlow : MonoSingleton<LeaguesFlow>
{
    public const string ClubsScene = "Leagues_Scene";

    const float SecondsOfTransition = 0.8f, SecondsToFirstProCoins = 1;

    int guildIdToJoin = GuildMember.None;

    /// <summary>Held while the player is asked, for the league's data may be forgotten meanwhile.</summary>
    Guild? clubToJoin;

    static LeaguesDataController DAO => LeaguesManager.DAO;

    static LeaguesPowerPlay PowerPlay => LeaguesManager.Instance!.PowerPlay;

    /// <summary>Begins the transition, and loads the clubs when it covers the screen. A machine is left as for the lobby: once its spin is paid.</summary>
    /// <param name="from">Not set keeps the entry point that is noted.</param>
    /// <param name="prepareArrival">Says what the clubs begin with; it isn't run for a player who is kept at his machine.</param>
    public static void GoToClubs(LeaguesEntryPoint from = LeaguesEntryPoint.Not_Set, Action? prepareArrival = null)
    {
        if (Instance is not { } flow || flow.IsCallWaiting(nameof(LoadClubScene)) || MachineStateManager_03.Instance is { levelIsLoading: true }) return;
        if (from != LeaguesEntryPoint.Not_Set) LeaguesManager.EntryPoint = from;
        if (Find.One<ButtonBackToMenu>() is { } wayOut)
        {
            wayOut.LeaveFor(ClubsScene, News.OnClubsLoading, prepareArrival);
            return;
        }
        prepareArrival?.Invoke();
        NotificationCenter.Post(News.OnClubsLoading, flow);
        flow.CallLater(nameof(LoadClubScene), SecondsOfTransition);
    }

    /// <summary>What a button to the clubs does: a newcomer is invited first, and nobody goes there without the league's data.</summary>
    public static void Open(LeaguesEntryPoint from, bool ignoreNewcomerOpen = false)
    {
        switch (LeaguesUILobbyButton.DetermineState())
        {
            case LeaguesUILobbyButton.LeaguesButtonState.no_initial_response:
                ToastNotificationManager.Tell(Localization.Localize("leagues_still_connecting"),
                    stillHolds: static () => LeaguesUILobbyButton.DetermineState() == LeaguesUILobbyButton.LeaguesButtonState.no_initial_response);
                break;
            case LeaguesUILobbyButton.LeaguesButtonState.no_internet:
                TellOfNoConnection();
                break;
            case LeaguesUILobbyButton.LeaguesButtonState.never_in_club when !ignoreNewcomerOpen:
                LeaguesManager.EntryPoint = from;
                ConnectionlessPopupManager.EnableWindow<LeaguesUIPromoPopup>();
                break;
            default:
                GoToClubs(from);
                break;
        }
    }

    public static void TellOfNoConnection()
    {
        NoConnectionPopup.ShowPopup("OnClickLoadClub", Localization.Localize("leagues_requires_internet"));
        LeaguesManager.RequestInitialData();
    }

    /// <summary>The daily goal's way to the clubs.</summary>
    public static void ChallengeJoinClubButtonPressed() => Instance?.StartRoutine(ChallengeJoinClubOrPromo());

    /// <summary>Joins a club, or leaves the player's own; he is asked first when that takes him out of one.</summary>
    public static void OnLeaveGuildClicked(int guildIdToJoin = GuildMember.None)
    {
        (Instance!.guildIdToJoin, Instance.clubToJoin) = (guildIdToJoin, DAO.GetGuild(guildIdToJoin));
        if (!DAO.HasClub) OnLeaveGuildConfirm();
        else LeaguesUILeaveGuildConfirmDialog.Ask(isJoining: guildIdToJoin != GuildMember.None);
    }

    public static void OnLeaveGuildConfirm()
    {
        var (chosen, clubToJoin) = (Instance!.guildIdToJoin, Instance.clubToJoin);
        OnLeaveGuildCancel();
        if (chosen == GuildMember.None)
        {
            if (DAO.HasClub) DAO.RemoveGuildMember(DAO.MyProfile, LeaguesUIWaitMessagePopup.ShowUntilAnswered("leaving_club_wait", LeaguesNotifyType.OnMyProfileUpdate));
        }
        else if (clubToJoin is { } club)
        {
            DAO.JoinGuild(club, club.InviteRequired ? TellOfRequest : LeaguesUIWaitMessagePopup.ShowUntilAnswered("joining_club_wait", LeaguesNotifyType.OnMyGuildUpdate));
        }
    }

    public static void OnLeaveGuildCancel() => (Instance!.guildIdToJoin, Instance.clubToJoin) = (GuildMember.None, null);

    public static void CheckLeagueProBonusReady()
    {
        if (DAO.CanCollectProCoins) LeaguesUIProBonusPopup.Show();
    }

    protected override void InitMonoSingleton()
    {
        World.Current.Scenes.Loaded += OnSceneLoaded;
        NotificationCenter.Observe(this, News.FreeSpinContinueClick, LeaguesManager.InitialDataRead, LeaguesManager.ProMembershipBegun);
    }

    protected override void OnDestroy() => World.Current.Scenes.Loaded -= OnSceneLoaded;

    /// <summary>Only the lists of clubs show a request, and the player may have come from a profile in the lobby or at a machine.</summary>
    static void TellOfRequest(bool isSent)
    {
        if (isSent) ToastNotificationManager.Tell(Localization.Localize("club_request_sent"), stillHolds: static () => DAO.MyProfile.PendingGuildRequestId > 0);
    }

    static IEnumerator ChallengeJoinClubOrPromo()
    {
        yield return Wait.FrameEnd;
        Open(LeaguesEntryPoint.Leagues_Daily_Goals);
    }

    void LoadClubScene() => KSGWrapper.LoadLevel(ClubsScene);

    void OnSceneLoaded(LoadedScene scene)
    {
        if (!LeaguesManager.IsAvailable) return;
        PowerPlay.UpdatePowerplayEnabled();
        if (LeaguesPowerPlay.enabled) PowerPlay.CheckAndUpdateStatus();
        LeaguesTracker.NoteScene();
        StartRoutine(MakeOffers());
    }

    IEnumerator MakeOffers()
    {
        yield return Wait.FrameEnd;
        ShowPromo();
        ShowProMembershipPromo();
        if (LeaguesPowerPlay.enabled && GameLevelLoadLogic.InGame && LeaguesManager.EVENTS_API.IsEventMachine(LevelManager.currentLevelName)) OfferPowerPlay();
        PowerPlay.Announce();
    }

    void ShowPromo()
    {
        var isBack = GameLevelLoadLogic.InLobby && GameLevelLoadLogic.GetPreviousLoadedScene() == Game.GameScenes.game;
        if (Unasked.Clubs.MayCome() && isBack && DAO.HasNeverJoined) ConnectionlessPopupManager.EnableWindow<LeaguesUIPromoPopup>();
    }

    static void ShowProMembershipPromo()
    {
        var hasLapsed = DAO.MyProfile is { isProMembershipActive: false, proMembershipExpireTimestamp: not 0 };
        if (hasLapsed && GameLevelLoadLogic.InLobby && !DAO.Pref_HasSeenProRenewal && !LeaguesPurchaseHandler.IsPassOnItsWay) LeaguesUIProPromoPopup.Show(showRenewUI: true);
    }

    void OnLeaguesInitialData() => ShowProMembershipPromo();

    void OnProMembershipBegun() => CallLater(nameof(ShowProMembershipReward), SecondsToFirstProCoins);

    void ShowProMembershipReward() => LeaguesUIProBonusPopup.Show();

    static void OfferPowerPlay()
    {
        if (PowerPlay.IsInPowerPlay) return;
        if (!PowerPlay.freeActivated)
        {
            ConnectionlessPopupManager.EnableWindow<LeaguesFreePowerPlayAvailablePopup>();
        }
        else if (!PowerPlay.IsPopedExtensionInEventManchineOnce)
        {
            PowerPlay.IsPopedExtensionInEventManchineOnce = true;
            LeaguesPowerPlay.SuggestExtension(TrackerPurchasePoints.power_play_upsell);
        }
    }

    // before the next spin; after all else that holds it back the clock brings it
    void FreeSpinContinueClick() => PowerPlay.OfferWhatWasHeldBack();
}
