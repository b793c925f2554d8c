using static Brightwin.FreeTimeState;

namespace Brightwin;

/// <summary>
/// Free time: a player who comes back after some days spins for a minute without paying, and keeps what he wins.
/// Enough paid spins soon afterwards earn another run.
/// </summary>
public sealed class FreeTimeBonusManager : MonoSingleton<FreeTimeBonusManager>
{
    public const string OnFreeTimeReset = "OnFreeTimeReset";

    const int DaysWhenOff = 99_999;

    FreeTimeMode normal, adventure;
    bool syncedKnobs, showPopup;

    /// <summary>The time was up before the latest free spin began, which only plays on what the run had begun.</summary>
    bool outlastsTime;

    /// <summary>The adventure has a free time of its own; it says here while one of its machines is played.</summary>
    public bool IsAdventureMode { get; set; }

    public FreeTimeMode Mode => IsAdventureMode ? adventure : normal;

    public DateTime NextAvailable => normal.nextAvailable;

    public static bool FeatureCanBeShown => FeatureLocker.FeatureCanBeShown(FeatureLockerConfig.FeatureNames.FREE_TIME)
        && (!GameLevelLoadLogic.InGame || SlotMachine.Current.allowsSideOffers);

    /// <summary>Neither a challenge's machine nor one without side offers begins the free time that a reminder has promised.</summary>
    internal static bool IsKeptForLobby => Instance is { IsAdventureMode: true } || (GameLevelLoadLogic.InGame && !SlotMachine.Current.allowsSideOffers);

    public static bool IsAvailable => Rules.FreeTimeSeconds > 0;

    /// <summary>Free time has a say in the next spin: it is free, or it counts towards a run.</summary>
    public static bool IsAvailableCanBeShownAndReady => GetCurrentState() != UNAVAILABLE && (IsAvailable || Instance!.Mode.grant is not null) && FeatureCanBeShown
        && !WaitsForItsTurn;

    /// <summary>A run is going, if only a paused one.</summary>
    public static bool CheckFreeSpin => IsAvailableCanBeShownAndReady && Instance!.Mode.IsInRun;

    public int currentRetriggerSpinsReq => Rules.RetriggerSpinsCount + Mode.retriggeredCount * Rules.RetriggerSpinsIncrement;

    public TimeSpan currentRetriggerTimeRemaining => RetriggerEnd(Mode) > Now ? RetriggerEnd(Mode) - Now : TimeSpan.Zero;

    public string GetRetriggerTimeRemaining => currentRetriggerTimeRemaining.ToString(currentRetriggerTimeRemaining.Hours < 1 ? @"mm\:ss" : @"hh\:mm\:ss");

    static FreeTimeBonusEconomy Rules => FreeTimeBonusEconomy.Current;

    /// <summary>
    /// A run has a bet of its own, so one that comes due begins only after a timed challenge, and when the machine has kept its promises. What
    /// a free spin has begun over which the program was killed is played on for free.
    /// </summary>
    static bool WaitsForItsTurn => GetCurrentState() == READY && (RoroVazezorChallengeController.IsOn() || (MachineOwes && !SlotsEngine.Instance.HasResumedGiven));

    /// <summary>
    /// What a tapped reminder has promised waits for the lobby, for a machine with free time outside of the adventure, and until that one
    /// has kept older promises.
    /// </summary>
    bool CanAnnounceRun => showPopup && MainSceneLoaderWindow.hasLoadedMainMenuOnce && !IsAdventureMode && FeatureCanBeShown && !WaitsForItsTurn;

    static bool MachineOwes => GameLevelLoadLogic.InGame && (SlotsEngine.Instance.betSelectionLocked || SlotMachine.Current.owesNextSpin);

    static DateTime Now => DateTimeCheat.UtcNow;

    /// <summary>What comes over the reels takes none of the free seconds.</summary>
    static bool IsCovered =>
        StoreViewUI.IsOpen || Native.CoversGame || MiniGameManager.Instance is { IsOpen: true } || AbstractWindowsManager.Instance is { HoldsSpin: true };

    public static FreeTimeState GetCurrentState()
    {
        if (Instance is not { Mode: var mode }) return UNAVAILABLE;
        return mode.currentState == READY_LOCKED && Now > RetriggerEnd(mode) ? UNAVAILABLE : mode.currentState;
    }

    static DateTime RetriggerEnd(FreeTimeMode mode) =>
        Moments.End(mode.retriggerExpireTime, TimeSpan.FromSeconds(mode.retriggerSeconds), ref mode.retriggerSeenAhead);

    internal static bool SupplySpin(SlotsEngine engine)
    {
        if (!IsAvailableCanBeShownAndReady) return false;
        Instance!.PreSpinStart(engine);
        return true;
    }

    /// <summary>All that goes by the bet, from jackpots to the pay table, goes by this one while a run is going.</summary>
    internal static decimal? BetOfSpins(SlotsEngine engine) => Instance is { Mode.IsInRun: true } manager && CheckFreeSpin ? manager.BetOn(engine.machine) : null;

    /// <summary>
    /// Lets the next spin wait: a free one during a run, else a paid one, which may count towards the next run. None, when the run has
    /// only waited for what has held auto-spin back, too.
    /// </summary>
    public void PreSpinStart(SlotsEngine engine)
    {
        if (Mode.IsInRun && IsRunDue)
        {
            EndRun();
            return;
        }

        var machine = engine.machine;
        if (Mode.currentState == READY) StartRun();

        if (Mode.IsInRun)
        {
            // with no spin waiting any round is over, whichever screen has ended it
            (Mode.currentState, Mode.isCounting) = (READY_RUNNING, true);
            outlastsTime = Mode.secondsLeft <= 0;
            engine.GiveSpin(BetOn(machine));
            Mode.freeTimeSpinsCount++;
        }
        else if (engine.PayForToken() && Mode.currentState == READY_LOCKED && machine.currentPlayPrice >= Rules.RetriggerMinBet)
        {
            Mode.retriggerSpinsCount++;
        }
        Mode.Store();
    }

    /// <summary>A challenge's machine begins without free time, whatever an earlier one has left.</summary>
    public void EnterAdventure() => (IsAdventureMode, adventure.currentState, adventure.grant) = (true, UNAVAILABLE, null);

    /// <summary>Grants a run of so many seconds, whose spins cost that share of the first credit pack.</summary>
    public void SetFreeTimeReady(int time, decimal betMultiplier)
    {
        Mode.grant = new(time, betMultiplier, Mode.grant?.prevState ?? Mode.currentState);
        ResetTo(READY);
    }

    /// <summary>For staff: the usual run.</summary>
    public void SetFreeTimeReady() => ResetTo(READY);

    /// <summary>Paid spins count towards the next run from now on.</summary>
    public void SetFreeTimeReadyLocked()
    {
        (Mode.retriggerSeconds, Mode.retriggerSpinsCount) = (Rules.RetriggerTimeSeconds, 0);
        Mode.retriggerExpireTime = Now.AddSeconds(Mode.retriggerSeconds);
        ResetTo(READY_LOCKED);
    }

    /// <summary>For staff: one more paid spin earns the next run.</summary>
    public void SetRetriggerAlmostFinish()
    {
        Mode.retriggerSpinsCount = currentRetriggerSpinsReq - 1;
        ResetTo(Mode.currentState);
    }

    /// <summary>For staff: the next run comes in a minute, and so does its reminder, unless it is night.</summary>
    public void SetFreeTimeNotification() => PutOffNextRun(Now.AddMinutes(1));

    /// <summary>The player has seen the total of a run; its wins were paid as they came.</summary>
    public void SetRetriggerExpireTime()
    {
        if (Mode.currentState != COLLECT) return;

        if (Mode.grant is { prevState: var before })
        {
            Mode.grant = null;
            ResetTo(before);
            return;
        }
        SetFreeTimeReadyLocked();
    }

    /// <summary>
    /// A run's total leaves out the win of a spin whose reels still turned as the time ran out, but nothing of a streak, which it lasts
    /// for, nor of a spin that leads to respins, which are one win with it.
    /// </summary>
    internal static void AddCurrentFreeWin(SlotsEngine engine, SlotMachine machine)
    {
        if (Instance is { outlastsTime: false, Mode.secondsLeft: <= 0 } && machine is { spinType: SpinType.NORMAL, owesNextSpin: false } && machine.NextToken() != SpinType.RESPIN) return;
        Count(machine.finalCreditPayout);
    }

    /// <summary>Of what is given up for a replay only a streak has been counted: a round of free spins pauses the run.</summary>
    internal static void TakeBackWin(SlotMachine machine, decimal winnings) => Count(-winnings);

    /// <summary>Another progress goes on with the run: its total names none of the wins that went with the balance before.</summary>
    public void DropWinnings()
    {
        foreach (var mode in (FreeTimeMode[])[normal, adventure])
        {
            mode.currentFreeWinnings = 0;
            mode.Store();
        }
    }

    static void Count(decimal won)
    {
        if (Instance is not { Mode: var mode } || !CheckFreeSpin || !SlotsEngine.IsSpinFree || mode.currentState != READY_RUNNING) return;
        mode.currentFreeWinnings += won;
        mode.Store();
    }

    internal static void FreeSpinsCollected(FreeSpinResults results, SlotMachine machine) => Instance?.Resume();

    internal static void ShowFreeTimePopup(DeeplinkDelegate links, DeeplinkPayload payload)
    {
        if (payload.Monolith != nameof(FreeTimeBonusPopup) || Instance is not { } manager) return;
        manager.WelcomeBack();
        manager.showPopup = true;
        manager.AnnounceInTurn();
    }

    void AnnounceInTurn()
    {
        if (!CanAnnounceRun) return;
        // it would begin the next spin under each win, and use up free time that is yet to be announced
        StopAutoSpin();
        Attention.WhenFree(AnnounceRun);
    }

    protected override void InitMonoSingleton()
    {
        NotificationCenter.Observe(this, News.OnDataReady, News.OnLobbyLoadingComplete, News.OnSpinStarted, News.OnSpinEnded, News.OnFreeSpinsStart);
        World.Current.Scenes.Loaded += OnSceneLoaded;
        normal = new("pref_");
        adventure = new("pref_adventure_");
        Resume();
    }

    protected override void OnStart() => WelcomeBack();

    protected override void OnDestroy() => World.Current.Scenes.Loaded -= OnSceneLoaded;

    protected override void OnUpdate()
    {
        // while the server has switched it off, spins are paid
        if (Mode is not { currentState: READY_RUNNING, isCounting: true } mode || IsCovered || !CheckFreeSpin) return;
        mode.secondsLeft -= Time.Delta;
        if (ReelsManager.Instance is not { spinState: not ReelsManager.SpinState.Idle }) EndRunWhenDue();
    }

    protected override void OnFocus(bool focused)
    {
        if (focused) WelcomeBack();
        else Mode.Save();
    }

    protected override void OnQuit()
    {
        // the spin that is closed may have been the last one needed
        TakeEarnedRun();
        Mode.Save();
    }

    void OnDataReady()
    {
        var (wasInRun, wasFree) = (Mode.IsInRun, CheckFreeSpin);
        FreeTimeBonusEconomy.GetValueFromKnobs();
        if (!syncedKnobs)
        {
            syncedKnobs = true;
            WelcomeBack();
            if (!IsAvailable) normal.currentState = UNAVAILABLE;
        }

        // the server may have given its spins another bet, or have switched it off
        if (wasInRun) TellBet();
        // nobody has asked it for paid ones
        if (wasFree && !CheckFreeSpin) StopAutoSpin();
    }

    void OnLobbyLoadingComplete() => AnnounceRun();

    /// <summary>Shows what a tapped reminder has promised.</summary>
    void AnnounceRun()
    {
        if (!CanAnnounceRun || App.Player.Properties.ShouldShowGdprConsent) return;
        showPopup = false;
        if (IsAvailableCanBeShownAndReady && Mode.currentState != PAUSED) FreeTimeBonusPopup.Show(priority: -1);
    }

    // a free spin that has come back takes its time like any other
    void OnSpinStarted() => Mode.isCounting |= Mode.IsInRun && SlotMachine.Current.spinType == SpinType.NORMAL && SlotsEngine.IsSpinFree;

    void OnSpinEnded()
    {
        if (Mode is { currentState: READY_RUNNING, isCounting: true }) EndRunWhenDue();
        if (TakeEarnedRun()) ResetTo(READY);
        if (Mode.currentState == COLLECT && FeatureCanBeShown)
        {
            StopAutoSpin();
            FreeTimeBonusPopup.Show();
        }
        AnnounceInTurn();
    }

    bool TakeEarnedRun()
    {
        if (Mode.currentState != READY_LOCKED || Mode.retriggerSpinsCount < currentRetriggerSpinsReq) return false;
        (Mode.currentState, Mode.retriggeredCount) = (READY, Mode.retriggeredCount + 1);
        return true;
    }

    void OnFreeSpinsStart()
    {
        if (CheckFreeSpin) Mode.currentState = PAUSED;
    }

    // a round that was left behind must not keep the run paused, and every spin free; the way to another machine costs no time
    void OnSceneLoaded(LoadedScene scene)
    {
        Resume();
        if (Mode is { currentState: READY_RUNNING, secondsLeft: <= 0 }) EndRun();
        Mode.isCounting = false;
        AnnounceInTurn();
    }

    /// <summary>Goes on with a run that a round has paused.</summary>
    public void Resume()
    {
        if (Mode.currentState == PAUSED) Mode.currentState = READY_RUNNING;
    }

    void WelcomeBack()
    {
        if (normal.nextAvailable <= Now)
        {
            (normal.currentState, normal.retriggeredCount) = (READY, 0);
            TellReset();
        }
        PutOffNextRun(Now.AddDays(IsAvailable ? Rules.RandomDaysToAdd() : DaysWhenOff));
    }

    /// <summary>Every visit does this, so only an absence brings free time.</summary>
    void PutOffNextRun(DateTime until)
    {
        normal.nextAvailable = until;
        normal.Save();

        LocalNotificationsPlugin.KillNotification(NotificationType.FREE_TIME);
        if (!IsAvailable) return;
        var message = Localization.Format("freetime_notification", $"{Rules.FreeTimeSeconds:#,##0}");
        var link = new Dictionary<string, object?> { ["monolith"] = nameof(FreeTimeBonusPopup), ["notification_type"] = "50" };
        LocalNotificationsPlugin.PostNotification(NotificationType.FREE_TIME, normal.nextAvailable, message, link);
    }

    decimal BetOn(SlotMachine machine) => Math.Max(Math.Round((Mode.grant?.BetMultiplier ?? Rules.BetMultiplier) * CreditPacks.First / machine.betBaseMult), 1);

    void StartRun()
    {
        Mode.secondsLeft = Mode.grant?.Seconds ?? (int)Rules.FreeTimeSeconds;
        (Mode.currentState, Mode.freeTimeSpinsCount, Mode.currentFreeWinnings) = (READY_RUNNING, 0, 0);
        Mode.Save();
        TellBet();
        App.Tracker.track(Events.FREE_TIME_START, new()
        {
            ["Bet Value"] = Rules.BetMultiplier * CreditPacks.First,
            ["Retrigger"] = Mode.retriggeredCount > 0,
        });
    }

    /// <summary>
    /// The respins and free spins that a free spin has won belong to the run, as does the replay that their results offer. What
    /// else it has begun is played to its end at the free bet, which may take two minutes: a paid one would make more of it than
    /// it has cost.
    /// </summary>
    bool IsRunDue => Mode.secondsLeft <= 0 && !(GameLevelLoadLogic.InGame && (SlotMachine.Current.HasWonSpins || FreeSpinUI.IsRoundOpen)) && !MachineOwes;

    void EndRunWhenDue()
    {
        if (IsRunDue) EndRun();
    }

    void EndRun()
    {
        Mode.currentState = COLLECT;
        Mode.Save();
        App.Tracker.track(Events.FREE_TIME_END, new()
        {
            ["# Spins"] = Mode.freeTimeSpinsCount,
            ["Total credits"] = Mode.currentFreeWinnings,
            ["# Times shown"] = Mode.retriggeredCount,
        });
        NotificationCenter.Post(News.OnFreeTimeEnded, this);
        TellBet();

        // at once: the next spin would be a paid one that the player hasn't asked for
        StopAutoSpin();
        if (ReelsManager.Instance is { spinState: ReelsManager.SpinState.Idle } && FreeSpinUI.IsRoundAtRest && FeatureCanBeShown) FreeTimeBonusPopup.Show();
    }

    static void StopAutoSpin()
    {
        if (ButtonAutoSpin.Instance is { autoSpinActive: true } autoSpin) autoSpin.CancelAutoSpin();
    }

    /// <summary>The bet is another one from now on, and the player's buttons for it have a say again or no more.</summary>
    void TellBet()
    {
        NotificationCenter.Post(News.OnBetSelectionChange, this);
        NotificationCenter.Post(News.BetLockRefresh, this);
    }

    void ResetTo(FreeTimeState state)
    {
        Mode.currentState = state;
        Mode.Save();
        TellReset();
    }

    // it may have begun or ended a run, and with it the bet's lock
    void TellReset()
    {
        NotificationCenter.Post(OnFreeTimeReset, this);
        TellBet();
    }
}
