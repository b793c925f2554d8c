using Reply = System.Collections.Generic.Dictionary<string, object?>;

namespace Brightwin;

/// <summary>How the player last went to the clubs.</summary>
public enum LeaguesEntryPoint
{
    Not_Set,
    League_Exclusive_Machine,
    Leagues_Main_Menu_Button,
    Leagues_Game_Scene_Button,
    Leagues_Social_Button,
    Leagues_Donation_Button,
    Leagues_Daily_Goals,
}

/// <summary>The way into the league for everybody else. It asks for the initial data, keeps it fresh, and lives through all scenes.</summary>
public sealed class LeaguesManager : MonoSingleton<LeaguesManager>
{
    /// <summary>In seconds: for the chat, and for all else.</summary>
    public const float RefreshRequestInterval = 10, SlowRefreshRequestInterval = 30;

    /// <summary>In seconds; a request that takes longer has failed.</summary>
    const int LongestReply = 15;

    /// <summary>Posted with the <see cref="GuildStateChange"/> under "state".</summary>
    public const string GuildStatusChanged = "OnGuildStatusChanged";

    /// <summary>Posted when the server has confirmed a pro pass that was just bought.</summary>
    public const string ProMembershipBegun = "OnProMembershipBegun";

    /// <summary>Posted when an initial reply has been read.</summary>
    public const string InitialDataRead = "OnLeaguesInitialData";

    static readonly PerGame<LeaguesEntryPoint> entryPoint = new(LeaguesEntryPoint.Not_Set);

    LeaguesDataController dataController = null!;
    LeaguesServerController serverController = null!;
    LeaguesEventsController eventsController = null!;
    List<int> clubCountByTier = [80000, 6000, 800, 60, 30, 15];
    DateTime initialDataFrom, seasonEnd, eventsEnd;
    double nextSlowRefresh = SlowRefreshRequestInterval;
    int initialRequests;
    bool hasAskedForEvents;
    string askedFor = "";

    public enum GuildStateChange { joinGuild, leaveGuild, createGuild, seasonRollover }

    public static LeaguesDataController DAO => Instance!.dataController;

    public static LeaguesServerController API => Instance!.serverController;

    public static LeaguesEventsController EVENTS_API => Instance!.eventsController;

    public static ref LeaguesEntryPoint EntryPoint => ref entryPoint.Value;

    public static bool FeatureCanBeShown => FeatureLocker.FeatureCanBeShown(FeatureLockerConfig.FeatureNames.LEAGUES);

    public static bool IsAvailable => Instance != null && !App.Player.IsTroll && FeatureLocker.IsFeatureUnlocked(FeatureLockerConfig.FeatureNames.LEAGUES);

    public static bool IsAvailableAndInGuild => IsAvailable && DAO.MyGuild is not null;

    /// <summary>The lobby puts the machines of the club's events in front.</summary>
    public static bool LeagueEventMachineHighlight => Instance != null && App.Knobs?.getGameplayKnobs().getBool("lem_he") == true;

    public LeaguesPowerPlay PowerPlay { get; private set; } = null!;

    /// <summary>In seconds; 0 while power play is off.</summary>
    public int PowerPlayRemainningTime => PowerPlay.SecondsLeft;

    public bool InitialResponseSuccess { get; private set; }

    /// <summary>The last request for the initial data got no reply.</summary>
    public bool IsUnreachable { get; private set; }

    /// <summary>A season has ended, and its results aren't there yet.</summary>
    public bool IsInSeasonRollover { get; internal set; }

    internal bool justPurchasedProMembership { get; set; }

    public static bool IsLeagueEventActiveForMachine(string machineName) => IsAvailable && DAO.HasClub && EVENTS_API.FindEventByMachine(machineName) is { IsComplete: false };

    /// <summary>Negative once the season has ended.</summary>
    public static TimeSpan GetSeasonTimeRemaining() => Instance!.seasonEnd - DateTimeCheat.UtcNow;

    public static TimeSpan GetEventsTimeRemaining() => Instance!.eventsEnd - DateTimeCheat.UtcNow is { Ticks: > 0 } left ? left : TimeSpan.Zero;

    /// <param name="index">Of a family of tiers, bronze first.</param>
    public static int GetClubCountByTier(int index) => Instance!.clubCountByTier.ElementAtOrDefault(index);

    public static void RequestInitialData()
    {
        if (!IsAvailable || ServerSecret.MustRegister || App.ApiRequester is null) return;
        var manager = Instance!;
        manager.initialRequests++;
        manager.askedFor = App.Player.id;
        manager.AskForAll().Finally(manager.OnInitialRequestEnded);
    }

    internal LeagueCall AskForAll()
    {
        var asked = DateTimeCheat.UtcNow;
        return API.InitialRequest(reply => RequestInitialDataCallback(reply, asked));
    }

    /// <summary>Polls in the next frame.</summary>
    public static void ResetRefreshTime() => ResetTimeToNextRefreshCycle(0);

    public static void ResetTimeToNextRefreshCycle(float seconds) => Instance!.nextSlowRefresh = World.Current.Now + seconds;

    internal static void OnGuildStatusChanged(GuildStateChange state, bool wasInvited = false)
    {
        ResetRefreshTime();
        if (state != GuildStateChange.seasonRollover)
        {
            EVENTS_API.CurrentEvents.Clear();
            Instance!.PowerPlay.UpdatePowerplayEnabled();
        }
        if (state is GuildStateChange.joinGuild or GuildStateChange.createGuild)
        {
            DAO.GetGuildsInMyTier();
            LeaguesTracker.TrackGuildJoined(createdGuild: state == GuildStateChange.createGuild, wasInvited);
            ChallengeTracker.Instance.JoinClub();
        }
        NotificationCenter.Post(GuildStatusChanged, Instance, new() { ["state"] = state });
    }

    internal void DropRewards()
    {
        dataController.LastSeason.DropRewards();
        LeaguesRecord.Change(record => record.openDeals.Clear());
        eventsController.ConsumeAllPendingReward([.. eventsController.PendingRewards]);
    }

    internal void OnProMembershipStatusChanged(bool isActive)
    {
        if (!justPurchasedProMembership || !isActive) return;
        justPurchasedProMembership = false;
        NotificationCenter.Post(ProMembershipBegun, this);
    }

    /// <summary>The player's own record has passed the data filter already.</summary>
    void RequestInitialDataCallback(Reply reply, DateTime asked)
    {
        if (Logger.Leagues) Log.Warn("INITIAL RESPONSE: " + PrettyPrint.printJSON(reply));
        InitialResponseSuccess = true;
        initialDataFrom = DateTimeCheat.UtcNow;
        // the device may have slept over the reply, and neither season nor events last longer for that
        var written = initialDataFrom < asked.AddSeconds(LongestReply) ? initialDataFrom : asked.AddSeconds(LongestReply);
        if (reply.Whole("season_remaining") is { } ofSeason) seasonEnd = written.AddSeconds(ofSeason);
        if (reply.Whole("events_remaining") is { } ofEvents) eventsEnd = written.AddSeconds(ofEvents);
        if (reply.GetValueOrDefault("clubs_counts") is List<object?> counts) clubCountByTier = counts.ConvertAll(count => int.TryParse(Json.TextOf(count), out var clubs) ? clubs : 0);

        var economy = reply.Part("economy");
        if (economy is not null) LeaguesEconomy.Update(economy);
        DAO.TakeClub(reply);
        if (economy is not null) PowerPlay.Configure(economy.Part("power_play") ?? []);
        DAO.UpdateMyProfileInfo();
        DAO.RefreshAll();
        LeaguesPurchaseHandler.Confirm(alsoRefused: true);
        DAO.SendShares();
        NotificationCenter.Post(InitialDataRead, this);
    }

    protected override void InitMonoSingleton()
    {
        (dataController, eventsController, PowerPlay) = (new(), new(), new());
        serverController = new(dataController.DataFilter);
        NotificationCenter.Observe(this, ServerHandler.ONSERVERRESPONDED, ServerHandler.ONSERVERIMPORTRESPONDED, News.OnLevelUp);
        NotificationCenter.Observe(this, ProfileServerController.PROFILE_UPDATE_NOTIFICATION, News.UpdatePlayerVIPBar, News.OnFreePowerPlayWatched);
        CallLater(nameof(WatchClock), 0, repeat: 1);
    }

    protected override void OnStart() => RequestInitialData();

    protected override void OnUpdate()
    {
        if (World.Current.Now <= nextSlowRefresh) return;
        ResetTimeToNextRefreshCycle(SlowRefreshRequestInterval);
        if (IsAvailable) GetServerLeagueData();
    }

    void GetServerLeagueData()
    {
        // the events' day has ended, or the clock was put back
        var isAnotherDay = GetEventsTimeRemaining() == TimeSpan.Zero || DateTimeCheat.UtcNow < initialDataFrom;
        if (!InitialResponseSuccess || isAnotherDay || (DAO.IsClubLoading && initialRequests == 0))
        {
            RequestInitialData();
            return;
        }
        DAO.UpdateMyProfileInfo();
        if (DAO.HasClub) DAO.GetEvents();
        DAO.UpdateMyGuildInvites();
        DAO.UpdateEligibleGuildsToJoin();
        LeaguesPurchaseHandler.Confirm(alsoRefused: false);
        DAO.SendShares();
    }

    void OnInitialRequestEnded(LeagueOutcome outcome)
    {
        initialRequests--;
        IsUnreachable = outcome == LeagueOutcome.Unanswered;
    }

    /// <summary>A player whom the server has registered anew is another member.</summary>
    void OnServerResponded()
    {
        if ((!InitialResponseSuccess && initialRequests == 0) || askedFor != App.Player.id) RequestInitialData();
    }

    void OnLevelUp() => OnServerResponded();

    void OnServerImportResponded()
    {
        DAO.ForgetRoles();
        RequestInitialData();
    }

    void OnMyProfileUpdateRecieved()
    {
        var (me, profile) = (DAO.MyProfile, ProfilesManager.PROFILES.MyProfile);
        (me.name, me.avatarId, me.FacebookId, me.UseFacebook) = (profile.Name, profile.AvatarId, profile.FacebookId, profile.UseFacebook);
        ShowMyself(me);
    }

    void UpdatePlayerVIPBar()
    {
        DAO.MyProfile.vipLevel = VipHandler.GetVIPLevel();
        ShowMyself(DAO.MyProfile);
    }

    static void ShowMyself(GuildMember me)
    {
        DAO.MyGuild?.AddMember(me);
        LeaguesNotifyController.Notify(LeaguesNotifyType.OnMyProfileUpdate);
        LeaguesNotifyController.Notify(LeaguesNotifyType.OnDataUpdate);
    }

    void OnFreePowerPlayWatched() => PowerPlay.FreePowerPlayActive();

    void WatchClock()
    {
        if (LeaguesPowerPlay.enabled) PowerPlay.GetRemainingTime();
        PowerPlay.OfferWhatWasHeldBack();
        var areEventsOver = InitialResponseSuccess && GetEventsTimeRemaining() == TimeSpan.Zero;
        if (areEventsOver && !hasAskedForEvents) EndEvents();
        hasAskedForEvents = areEventsOver;
    }

    /// <summary>Wins count for the new day's events from its beginning, and nobody is led to one of yesterday while the server is away.</summary>
    static void EndEvents()
    {
        ResetRefreshTime();
        EVENTS_API.CurrentEvents.Clear();
        LeaguesNotifyController.Notify(LeaguesNotifyType.OnLeagueEventUpdate);
        LeaguesNotifyController.Notify(LeaguesNotifyType.OnDataUpdate);
    }
}
