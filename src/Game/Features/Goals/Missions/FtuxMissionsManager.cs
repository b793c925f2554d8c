namespace Brightwin;

/// <summary>Leads a new player through the five first missions, beside whatever machine he plays.</summary>
public sealed class FtuxMissionsManager : MonoSingleton<FtuxMissionsManager>
{
    public const int PopupPriority = 1000;

    const int ExperienceOfNewcomer = 10;

    static readonly PerGame<bool> hasBeenOnline = new(false);

    public FtuxMissionsBarUI barUI;

    /// <summary>A machine that was entered with them keeps them, also when the network drops.</summary>
    bool runs;

    bool inFreeSpins, gaveWay, gainedLevel;

    /// <summary>Whether the missions run for this player, or will when he enters a machine.</summary>
    public static bool IsFeatureAvailable
    {
        get
        {
            if (Status.LastMissionRewarded) return false;
            if (Instance is { runs: true }) return true;
            if (!GameVariant.Current.firstTimeMissions) return false;
            if (Network.IsReachable)
            {
                hasBeenOnline.Value = true;
                return Status.MissionIndex != FtuxMissionStatus.None || IsOfNewcomer;
            }
            // who begins without a network does without missions for good; who only loses it finds them at a later machine
            if (IsOfNewcomer && !hasBeenOnline.Value) Status.MarkLastMissionRewarded();
            return false;
        }
    }

    public static bool CanRewardPlayer => SlotMachine.Current.NextToken() is SpinType.NONE or SpinType.NORMAL or SpinType.RESPIN;

    /// <summary>A completed mission stays the current one until its reward is collected.</summary>
    public static FtuxMissionInfo CurrentMission => FtuxMissionsData.GoalSet[IsRewardOwed ? Status.OwedIndex : Status.MissionIndex];

    public static bool IsRewardOwed => Status.OwedIndex != FtuxMissionStatus.None;

    static FtuxMissionStatus Status => FtuxMissionStatus.Current;

    static bool IsOfNewcomer => App.Player is { level: <= 1, experience: < ExperienceOfNewcomer };

    bool IsRunning => runs && !Status.LastMissionRewarded;

    public static float GetCurrentMissionProgress()
    {
        if (IsRewardOwed) return 1;
        if (CurrentMission.CountsSpins) return ChallengeTracker.Instance.getChallengePercent(Status.ChallengeId);
        var before = FtuxMissionsData.GoalSet[Status.MissionIndex - 1];
        var from = before.CountsSpins ? 1 : before.Condition;
        return Math.Clamp((float)(App.Player.level - from) / (CurrentMission.Condition - from), 0, 1);
    }

    /// <summary>Pays the reward that is owed, and goes on to the next mission. The caller has the balance shown.</summary>
    public void CollectReward(bool isBonusCoinsReward)
    {
        if (!IsRewardOwed) return;
        var reward = CurrentMission.Reward;
        var bonus = isBonusCoinsReward ? reward : 0;
        var facts = new Dictionary<string, object?>();
        if (isBonusCoinsReward) facts["Base Reward"] = reward;
        facts["Mission"] = CurrentMission.CountsSpins ? "Spin" : "Reach Player Level";
        facts["Rewarded Ad Daily Goals Bonus"] = bonus;

        Wallet.Pay(reward + bonus, "FTUX Missions", Status.MarkRewarded, Wallet.ShownByCaller, facts);
        RefreshCurrentMission();
    }

    /// <summary>A reward has been seen: after the last the player is told so, and another may have come due meanwhile.</summary>
    public void CheckMissionComplete()
    {
        if (FtuxMissionStatus.OwesLastWord) ConnectionlessPopupManager.EnableWindow<FtuxMissionsCompletePopup>(PopupPriority);
        HandleMissionComplete();
    }

    internal static void AddGlobalFacts(Player player, Dictionary<string, object?> facts)
    {
        if (IsFeatureAvailable || FtuxMissionStatus.CheckEligibility()) facts["FTUX Missions"] = IsFeatureAvailable;
    }

    internal static void AddMissionTier(SlotsGameSessionEventTracker visit, Dictionary<string, object?> facts)
    {
        if (IsFeatureAvailable) facts["FTUX Mission Tier"] = Status.MissionIndex + 1;
    }

    protected override void InitMonoSingleton() => NotificationCenter.Observe(this,
        DailyGoalsManager.CHALLENGE_TASK_COMPLETE, News.OnLeftUIUpdate, News.OnReelsInitialized, News.OnSpinStarted, News.OnSpinEnded, News.OnLevelUp,
        News.OnFreeSpinsStart, News.OnFreeSpinsEnd, News.OnCloseFreeSpinResults, ServerHandler.ONSERVERIMPORTRESPONDED);

    protected override void OnStart()
    {
        runs = IsFeatureAvailable && CreditPacks.First > 0;
        if (runs) Status.MissionIndex = Math.Max(Status.MissionIndex, 0);
        RefreshCurrentMission();
    }

    void RefreshCurrentMission()
    {
        if (IsRunning && !IsRewardOwed) Status.RegisterChallengeTracker(CurrentMission);
        ShowBar();
    }

    void ShowBar()
    {
        barUI.Object.SetActive(IsRunning && !gaveWay);
        if (IsRunning) barUI.UpdateMissionUI();
    }

    internal static bool OfferReward() => Instance?.HandleMissionComplete() == true;

    /// <summary>Whether the reward of a completed mission comes now.</summary>
    bool HandleMissionComplete()
    {
        if (!IsRunning || inFreeSpins || !CanRewardPlayer || !Unasked.Goals.MayCome()) return false;

        if (!IsRewardOwed && ChallengeTracker.Instance.isChallengeComplete(Status.ChallengeId))
        {
            Status.UpdateCurrentMissionStat();
            MoveBar();
        }

        // behind the windows of a new level it would be one too many: the next spin's end offers it again
        if (!IsRewardOwed || (gainedLevel && AbstractWindowsManager.Instance is { IsEmpty: false })) return false;
        ConnectionlessPopupManager.EnableWindow<FtuxMissionsRewardCollectPopup>(PopupPriority);
        return true;
    }

    void MoveBar()
    {
        if (barUI.Running) barUI.TweenProgressBar(GetCurrentMissionProgress());
    }

    // one that a spin completes waits until its wins have been shown
    void ChallengeTaskComplete()
    {
        if (ReelsManager.Instance is { spinState: ReelsManager.SpinState.Idle }) HandleMissionComplete();
    }

    // also when the game was closed over the last reward's video
    void OnReelsInitialized() => CheckMissionComplete();

    void OnSpinStarted()
    {
        // a round's spins come before the windows of the level that its first one has gained
        gainedLevel &= SlotMachine.Current.spinType != SpinType.NORMAL;
        if (IsRunning && Unasked.Goals.MayCome()) Status.KeepBegun();
    }

    void OnSpinEnded()
    {
        MoveBar();
        HandleMissionComplete();
    }

    void OnLevelUp()
    {
        gainedLevel = true;
        MoveBar();
    }

    void OnFreeSpinsStart() => inFreeSpins = true;

    void OnFreeSpinsEnd()
    {
        inFreeSpins = false;
        HandleMissionComplete();
    }

    // the results stand in the way until then
    void OnCloseFreeSpinResults() => HandleMissionComplete();

    // the restored player may have left them behind
    void OnServerImportResponded() => ShowBar();

    /// <summary>With a rank, another bar claims the place. When it is given back, the missions' bar runs on from where it stood.</summary>
    void OnLeftUIUpdate(Notification note)
    {
        gaveWay = note.data?.ContainsKey("leftUIRank") == true;
        barUI.Object.SetActive(IsRunning && !gaveWay);
        MoveBar();
    }
}
