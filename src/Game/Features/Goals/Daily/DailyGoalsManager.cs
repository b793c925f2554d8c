namespace Brightwin;

/// <summary>Runs the daily goals: begins each day at 04:00, hears of completed goals, and pays their rewards.</summary>
public sealed class DailyGoalsManager : MonoSingletonSelfGenerating<DailyGoalsManager>
{
    public const string CHALLENGE_TASK_COMPLETE = "ChallengeTaskComplete";
    public const string Source = "DailyGoals";

    /// <summary>Posted whenever the goals look different.</summary>
    public const string Changed = "UpdateDailyGoalsButtonState";

    /// <summary>Settings key: 0 when the player is to hear that the goals are open, 1 when he has.</summary>
    const string UnlockedKey = "daily_goals_unlocked";

    const int UnlockedPriority = 1000;
    const float SecondsToAutoPopup = 2, SecondsBetweenChecks = 0.5f;

    bool isFeatureEnabledOnServer;
    int levelOnServer, DoubleRewardVideoDailyLimit, _counter;

    /// <summary>The server can only open them later than the game's own rule does.</summary>
    public int unlockLevel => Math.Max(levelOnServer, FeatureLocker.LevelOf(FeatureLockerConfig.FeatureNames.DAILYGOALS));

    /// <summary>Null until the goals have opened for this player.</summary>
    public GoalDay? Day { get; private set; }

    public static bool IsFeatureEnabled => GameVariant.Current.dailyGoals && Instance.isFeatureEnabledOnServer;

    public static bool FeatureCanBeShown => IsFeatureEnabled && App.Player.level >= Instance.unlockLevel;

    public bool IsEligibleForVideo => !Claim.isVideoWatched && Day?.doubleCoinsDailyCollectedCount < DoubleRewardVideoDailyLimit
        && BonusVideoController.VideoReady;

    static GoalClaim Claim => GoalClaim.Current;

    /// <summary>Opens the goals when their time has come, and begins a new day when the old one has lapsed.</summary>
    public void RefreshDailyGoals()
    {
        if (!FeatureCanBeShown) return;
        if (Day is null) Initialize();
        else if (Day.HasLapsed && !IsAtGoalOfOnce(Day))
        {
            DailyGoalsReports.TrackLapsedGoals(Day);
            // a goal that was reached is still paid when its day ends first
            ClaimReward(Day);
            var wasAboutToCollect = Find.One<DailyGoalsPopup>() is not null;
            BeginDay(Day);
            if (wasAboutToCollect) OfferOwed();
        }
    }

    /// <summary>Claims the reward that is ready, if any. There is room for one: an older one that still waits is then paid at once.</summary>
    public void ClaimReward(GoalDay day)
    {
        if (!day.IsRewardReadyToCollect) return;
        if (Claim.reward > 0 && !Claim.IsOf(day)) PayEarlierDay();
        Claim.Open(day);
    }

    /// <summary>Pays what has been claimed, once. When its day has gone by meanwhile, the new day stays as it is.</summary>
    public void CollectReward()
    {
        if (Claim.reward <= 0) return;
        var report = DailyGoalsReports.Describe(Claim);
        var (tier, total) = (Day?.CurrentTier, Day?.TotalReward ?? 0);
        Wallet.Pay(Claim.FinalReward, Source, SettleClaim, Wallet.ShownByCaller);
        App.Tracker.track(Events.FREE_CREDITS, report);
        if (tier is { } done && Unasked.Goals.MayCome() && (Day!.CurrentTier != tier || Day.AllTiersCollected)) DailyGoalsBannerToast.Announce(done, total, Day.AllTiersCollected);
        NotificationCenter.Post(Changed);
    }

    /// <summary>What one progress has reached another one can't collect, and its goals suit another balance: the day begins anew.</summary>
    internal void DropReward()
    {
        Claim.reward = 0;
        if (Day is not null) BeginDay(Day);
    }

    /// <summary>For staff: begins the day anew.</summary>
    public void QAHACKNewDay() => BeginDayForStaff();

    /// <summary>For staff: the same with the next goal of each pool, so that all can be seen. A kind of goal that is named is then in play.</summary>
    public void QAHACKNextGoals(string? withGoal = null) => BeginDayForStaff(withGoal, turn: _counter++);

    /// <summary>For staff: completes so many goals of the tier, as far as their tasks count already. False when none does.</summary>
    public bool QAHACKCompleteGoals(int count)
    {
        var counting = Day?.currentGoals.FindAll(goal => goal is { completed: false, Task: not null }) ?? [];
        foreach (var goal in counting.Take(count)) ChallengeTracker.Instance.CompleteChallenge(goal.challengeId);
        return counting.Count > 0;
    }

    protected override void OnCreate()
    {
        Object.Keep();
        NotificationCenter.Observe(this, News.OnDataReady, News.OnLevelUp, News.TrustingServerData, CHALLENGE_TASK_COMPLETE);
        ReadKnobs();
        CallLater(nameof(RefreshDailyGoals), SecondsBetweenChecks, SecondsBetweenChecks);
    }

    void ReadKnobs()
    {
        if (App.Knobs is not { } knobs || knobs.GetDailyGoalsKnobs() is not { } rules) return;
        isFeatureEnabledOnServer = knobs.DailyGoalsEnabled;
        levelOnServer = rules.getInt("lvl", levelOnServer);
        DoubleRewardVideoDailyLimit = rules.getInt("dr_dl", DoubleRewardVideoDailyLimit);
    }

    void Initialize()
    {
        if (!FeatureLocker.IsFeatureUnlocked(FeatureLockerConfig.FeatureNames.DAILYGOALS, 1) || CreditPacks.First <= 0) return;

        Day = new(SlotsGameplayGoalSet.LoadDefinition());
        if (!Day.Load())
        {
            Day.setUpTasks();
        }
        else
        {
            // it may have been paid while the server had the goals switched off
            if (Claim.reward <= 0) LeavePaidGoal(Day);
            if (Day.HasLapsed) RefreshDailyGoals();
            else Day.Resume();
        }
        NotificationCenter.Post(Changed);
        // the game may have been closed before the window came
        AskToCollectSoon();
    }

    void BeginDayForStaff(string? withGoal = null, int? turn = null)
    {
        if (Day is null) return;
        Day.firstSetCompleted = true;
        ClaimReward(Day);
        BeginDay(Day, withGoal, turn);
        OfferOwed();
    }

    static void BeginDay(GoalDay day, string? withGoal = null, int? turn = null)
    {
        day.setUpTasks(withGoal, turn);
        NotificationCenter.Post(DailyGoalsPopup.Closing);
        NotificationCenter.Post(Changed);
    }

    void SettleClaim()
    {
        Claim.reward = 0;
        if (Day is not null) LeavePaidGoal(Day);
    }

    static void LeavePaidGoal(GoalDay day)
    {
        if (!Claim.IsOf(day)) return;
        if (Claim.isVideoWatched) day.doubleCoinsDailyCollectedCount++;
        day.MoveOn();
    }

    void OnDataReady()
    {
        if (Day is null) ReadKnobs();
        RefreshDailyGoals();
        NotificationCenter.Post(Changed);
        OfferOwed();
        TellUnlocked();
    }

    void PayEarlierDay()
    {
        ToastNotificationManager.Tell(Localization.Format("daily_goals_reward_kept", Claim.FinalReward.InFull()));
        CollectReward();
        Wallet.ShowBalance();
    }

    void OfferOwed()
    {
        // a reward whose window a restart or a change of scene has taken away, and that no button leads to as it is: also once the server has switched the goals off or opens them later
        var isOwed = Claim.reward > 0 && (Day is null ? !FeatureCanBeShown : Claim.isVideoWatched || !Claim.IsOf(Day));
        if (isOwed && !LevelManager.transitionStarted && BonusVideoController.Instance is not { currentlyWatchingAd: true })
            ConnectionlessPopupManager.EnableWindow<DailyGoalsRewardCollectPopup>();
    }

    void OnLevelUp()
    {
        if (!FeatureCanBeShown) return;
        // a restored progress may have brought a level at which they are open
        var wereOpen = Day is not null;
        RefreshDailyGoals();
        if (wereOpen || Prefs.HasKey(UnlockedKey) || !Unasked.Goals.MayCome()) return;
        NoteUnlocked(isTold: false);
        TellUnlocked();
    }

    // the way home or a restart may take the window away before its turn
    static void TellUnlocked()
    {
        if (FeatureCanBeShown && Prefs.GetInt(UnlockedKey, 1) == 0) ConnectionlessPopupManager.EnableWindow<DailyGoalsUnlockedPopup>(UnlockedPriority);
    }

    internal static void NoteUnlocked(bool isTold)
    {
        if (isTold && !Prefs.HasKey(UnlockedKey)) return;
        Prefs.SetInt(UnlockedKey, isTold ? 1 : 0);
        PrefsSerializationManager.SavePlayerPrefs();
    }

    /// <summary>A player who has outgrown the first set gets real goals at once.</summary>
    void TrustingServerData()
    {
        if (Day is not { firstSetCompleted: false, currentGoals: [{ firstGoal: true }, ..] } || !GoalDay.IsPastBeginning) return;
        Day.firstSetCompleted = true;
        ClaimReward(Day);
        BeginDay(Day);
    }

    void ChallengeTaskComplete(Notification note)
    {
        if (Day?.GoalInPlay is not { completed: false } goal || goal.challengeId != note.Get<ChallengeTask>(ChallengeTracker.TaskKey)?.id) return;
        goal.completed = true;
        Day.Save();

        // the button waits for the end of a spin, so as not to give its outcome away
        if (!GameLevelLoadLogic.InGame || SlotsEngine.Instance.IsIdle) NotificationCenter.Post(Changed);
        // another progress may have a level at which they are shut
        if (!FeatureCanBeShown || !Unasked.Goals.MayCome()) return;
        DailyGoalsBannerToast.Announce(goal, Day.CurrentTier);
        AskToCollectSoon();
    }

    /// <summary>Opens the goals for a reward that is ready, once nothing else is going on in a machine.</summary>
    internal void AskToCollectSoon()
    {
        if (!Unasked.Goals.MayCome() || App.Knobs?.DailyGoalForceCollection == false || IsCallWaiting(nameof(AutoPopupForCollect))) return;
        CallLater(nameof(AutoPopupForCollect), SecondsToAutoPopup);
    }

    /// <summary>Opens the goals now if they were to open soon, and not once more then.</summary>
    internal static bool OfferReward()
    {
        if (!Instance.IsCallWaiting(nameof(AutoPopupForCollect)) || !Instance.HasRewardToTell) return false;
        Instance.CancelCalls(nameof(AutoPopupForCollect));
        DailyGoalsPopup.Show(QConsts.DailyGoals);
        return true;
    }

    // who has claimed the reward knows of it
    bool HasRewardToTell => FeatureCanBeShown && Day is { IsRewardReadyToCollect: true } && Claim.reward <= 0;

    void AutoPopupForCollect()
    {
        if (!HasRewardToTell) return;
        if (IsMachineAtRest) DailyGoalsPopup.Show(QConsts.DailyGoals);
        else CallLater(nameof(AutoPopupForCollect), SecondsToAutoPopup);
    }

    /// <summary>Who is giving his address or choosing a club still gets the goal's reward: no later day would ask him for it again.</summary>
    static bool IsAtGoalOfOnce(GoalDay day) => Find.One<EmailCollectionPopUp>() is not null
        || (GameLevelLoadLogic.GetCurrentLoadedScene() == Game.GameScenes.clubs && day.GoalInPlay is { completed: false, Kind.Type: ChallengeType.JoinClub });

    static bool IsMachineAtRest => GameLevelLoadLogic.InGame && !LevelManager.transitionStarted && !ButtonAutoSpin.IsPressed
        && SlotsEngine.Instance is var engine && engine.GetOverlayCount() == 0 && (engine.IsIdle || engine.HasOnlyState(SlotsEngine.State.AUTOSPIN))
        && engine.machine.NextToken() is SpinType.NONE or SpinType.NORMAL
        && AbstractWindowsManager.Instance is { IsEmpty: true };
}

/// <summary>Brings the daily goals to life with the app, so that they count on every screen.</summary>
public sealed class SlotsDailyGoalsComponent : AppComponent
{
    public SlotsDailyGoalsComponent(string gameName, string gameObjectName) : base(gameName, gameObjectName) => componentName = "SlotsDailyGoalComponent";

    public override bool RunInMainThread => true;

    public override void initializeOnMainThread() => _ = DailyGoalsManager.Instance;
}
