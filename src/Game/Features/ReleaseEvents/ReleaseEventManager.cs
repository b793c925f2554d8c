using static Brightwin.ReleaseEventEconomy;

namespace Brightwin;

/// <summary>Follows the release event: counts the wins on its machine, pays its levels, and tells the server.</summary>
public sealed class ReleaseEventManager : MonoSingleton<ReleaseEventManager>, IFeature
{
    public const string WINNINGS_UPDATED = "OnReleaseEvent_WinningsUpdated";

    const string EVENT_NAME = "ReleaseEvent";
    const int DaysOfAFreshMachine = 7;

    /// <summary>What the running round of free spins has counted; a replay of the round takes it back.</summary>
    decimal cachedBeforeWinnings;

    bool updatedThisSession;

    public ReleaseEvent? CurrentReleaseEvent { get; private set; }

    public bool PromoShown { get; set; }

    /// <summary>The level with which this visit to a machine began.</summary>
    public int fortuneLevelStart { get; private set; }

    /// <summary>What levels have paid on this visit.</summary>
    public decimal fortuneRankCreditsEarned { get; private set; }

    public bool IsAvailable => FeatureLocker.IsFeatureUnlocked(FeatureLockerConfig.FeatureNames.RELEASE_EVENTS);

    /// <summary>The event, running or over, for a player who has the feature.</summary>
    public static ReleaseEvent? Current => Instance is { CurrentReleaseEvent: { } current, IsAvailable: true } ? current : null;

    public static bool CheckEventByMachineName(string machineName, bool returnTrueIfOver) =>
        Current is { } current && current.machineName == machineName && (returnTrueIfOver || !current.WasOver);

    /// <summary>Counts a win on the event's machine. A negative amount takes back what the round of free spins has counted.</summary>
    /// <param name="capWinnings">Counts no more than the next level needs.</param>
    public static void UpdateWinnings(decimal amount, bool capWinnings, bool fromFreespins)
    {
        if (amount == 0 || !GameLevelLoadLogic.InGame || !CheckEventByMachineName(LevelManager.currentLevelName, false)) return;
        Instance!.Count(Current!, amount, capWinnings, fromFreespins);
    }

    internal static void TakeBackWin(SlotMachine machine, decimal winnings) => UpdateWinnings(-winnings, capWinnings: true, fromFreespins: true);

    internal static void CountDoubleUpWin(DoubleUpManager gamble, decimal added) => UpdateWinnings(Math.Max(added, 0), capWinnings: true, fromFreespins: false);

    internal static void CountMultipliedWin(WinTelling telling, MultipliedWin multiplied) => UpdateWinnings(multiplied.Extra, capWinnings: true, fromFreespins: false);

    internal static void CountReleaseEventWin(SlotsEngine engine, SlotMachine machine)
    {
        if (!machine.sampling) UpdateWinnings(machine.finalCreditPayout, capWinnings: true, machine.countsWithRound);
    }

    internal static MachineStateManager_03.MachineButtonState? HostsReleaseEvent(LevelDefinition level) =>
        CheckEventByMachineName(level.levelName, false) ? MachineStateManager_03.MachineButtonState.limitedTimeEventAvailable : null;

    /// <summary>A restored progress has its own standing in the event, or none.</summary>
    internal static void TakeRestored(ServerHandler server, Player player)
    {
        // the places that the progress before was paid for were its own
        ReleaseEventRecord.Current.releaseEventLastPaid = -1;
        Find.One<ReleaseEventGameBarUI>()?.DropPrize();
        if (Instance?.CurrentReleaseEvent is not { } current) return;
        (current.myTotalWinnings, current.paidLevel, current.isRewardCollected) = (0, 0, false);
        ReleaseEventRecord.Current.ReleaseEventLoad(current);
        SendUpdatedStats(current, levelup: false);
    }

    /// <summary>In the lobby a prize that waits comes first, then the news of the running event.</summary>
    public void OfferWindow()
    {
        if (!GameLevelLoadLogic.InLobby) return;
        if (ReleaseEventPrizes.Uncollected is not null) ConnectionlessPopupManager.EnableWindow<ReleaseEventStandingsRewardPopup>();
        else if (Current is { WasOver: false } && !PromoShown) ConnectionlessPopupManager.EnableWindow<ReleaseEventPromoPopup>();
    }

    protected override void InitMonoSingleton()
    {
        FD.RegisterManager(this);
        NotificationCenter.Observe(this, GameEventsManager.DataReceived, GameEventsManager.PutResponse, News.OnCloseFreeSpinResults, News.OnMachineVisitStarted, News.OnLevelShown);
        NotificationCenter.Observe(this, nameof(OnResetHack), nameof(OnAlmostCompleteHack));
        World.Current.Scenes.Loaded += OnSceneLoaded;
    }

    // wins count on before the server tells of the event again, or without the server; its first news has the level reported
    protected override void OnStart()
    {
        if (GameEventsManager.RunningEvent(EVENT_NAME) is { } begun && begun.id == ReleaseEventRecord.Current.releaseEventId) Take(begun);
    }

    protected override void OnDestroy() => World.Current.Scenes.Loaded -= OnSceneLoaded;

    void OnSceneLoaded(LoadedScene scene) => (updatedThisSession, cachedBeforeWinnings) = (false, 0);

    void OnMachineVisitStarted() => (fortuneLevelStart, fortuneRankCreditsEarned) = (CurrentReleaseEvent?.myFortuneLevel ?? 0, 0);

    void OnCloseFreeSpinResults() => cachedBeforeWinnings = 0;

    // the level may open events while one runs on this machine
    void OnLevelShown()
    {
        if (CurrentReleaseEvent is null) OnGameEventDataReceived();
    }

    void OnResetHack()
    {
        if (CurrentReleaseEvent is not { } current) return;
        (current.myTotalWinnings, current.paidLevel, fortuneLevelStart) = (0, 0, 0);
        ReleaseEventRecord.Current.ReleaseEventUpdate(current);
        NotificationCenter.Post(WINNINGS_UPDATED, this, new() { ["prizes"] = 0m });
    }

    void OnAlmostCompleteHack()
    {
        if (Current is { IsAtTop: false } current)
            UpdateWinnings(Math.Max(GetReqForLevel(current.nextFortuneLevel) - current.myTotalWinnings - 1, 0), capWinnings: false, fromFreespins: false);
    }

    void Count(ReleaseEvent current, decimal amount, bool capWinnings, bool fromFreespins)
    {
        var levelBefore = current.myFortuneLevel;
        if (amount < 0) (amount, cachedBeforeWinnings) = (-cachedBeforeWinnings, 0);
        else if (capWinnings) amount = Math.Clamp(GetReqForLevel(current.nextFortuneLevel) - current.myTotalWinnings, 0, amount);
        if (amount > 0 && fromFreespins) cachedBeforeWinnings += amount;

        current.UpdateWinnings(amount);
        var prizes = GetPrizesBetween(current.paidLevel, current.myFortuneLevel);
        current.paidLevel = Math.Max(current.paidLevel, current.myFortuneLevel);
        ReleaseEventRecord.Current.ReleaseEventUpdate(current);
        if (prizes > 0) Wallet.Pay(prizes, CreditSource.Untracked("ReleaseEventLevel"), showIn: Wallet.ShownByCaller);
        fortuneRankCreditsEarned += prizes;

        NotificationCenter.Post(WINNINGS_UPDATED, this, new() { ["prizes"] = prizes });
        if (current.myFortuneLevel != levelBefore) SendUpdatedStats(current, levelup: current.myFortuneLevel > levelBefore);
    }

    static void SendUpdatedStats(ReleaseEvent current, bool levelup)
    {
        var level = current.myFortuneLevel;
        GameEventsManager.Instance?.PutUpdate(current.eventID, new()
        {
            ["user_id"] = App.Player.id,
            ["id"] = current.eventID,
            ["myFortuneLevel"] = level,
            ["myTotalWinnings"] = StoredText.Of(current.myTotalWinnings),
            ["level_up"] = levelup,
        }, taken: () => current.reportedLevel = level);
    }

    void OnGameEventDataPutResponse(Notification reply)
    {
        if (reply.Get<string>("type") == EVENT_NAME) OnGameEventDataReceived();
    }

    void OnGameEventDataReceived()
    {
        if (!IsAvailable || GameEventsManager.Instance is not { } feed) return;
        if (feed.getEvent(EVENT_NAME) is { } record)
        {
            PickUp(record);
            ReleaseEventPrizes.RepeatReceipts();
            OfferWindow();
        }
        else if (!updatedThisSession)
        {
            updatedThisSession = true;
            CheckForNewReleases(feed);
        }
        MachineStateManager_03.Instance?.OnCheckMachineButtonStates();
    }

    void PickUp(GameEventV2 record)
    {
        if (CurrentReleaseEvent is { } known && known.eventID == record.id && known.machineName == record.machineName)
        {
            known.UpdateData(record);
            // a report was lost on its way, and the last one decides the final place
            if (known.reportedLevel != known.myFortuneLevel) SendUpdatedStats(known, levelup: false);
            return;
        }

        SendUpdatedStats(Take(record), levelup: false);
    }

    ReleaseEvent Take(GameEventV2 record)
    {
        CurrentReleaseEvent = new(record);
        (PromoShown, cachedBeforeWinnings) = (false, 0);
        ReleaseEventRecord.Current.ReleaseEventLoad(CurrentReleaseEvent);
        return CurrentReleaseEvent;
    }

    static void CheckForNewReleases(GameEventsManager feed)
    {
        var now = feed.ServerTime;
        bool IsFresh(LevelDefinition level) => level.releaseDateTime < now && level.releaseDateTime > now.AddDays(-DaysOfAFreshMachine);

        if (LevelManager.Instance?.EasyMachines.Values.FirstOrDefault(IsFresh) is not { } fresh) return;
        feed.PostUpdate(EVENT_NAME, new()
        {
            ["user_id"] = App.Player.id,
            ["machineName"] = fresh.levelName,
            ["startTime"] = JsonDictionary.TotalSeconds(fresh.releaseDateTime),
        });
    }
}
