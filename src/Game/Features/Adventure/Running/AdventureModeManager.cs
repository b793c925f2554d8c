using static Brightwin.FeatureLockerConfig;

namespace Brightwin;

/// <summary>The adventure: a chain of challenges on a map, which opens the fantasy machines one by one.</summary>
public sealed partial class AdventureModeManager : MonoSingleton<AdventureModeManager>, IFeature
{
    const string ChallengeKey = "AdventureCurrentChallenge", GoalsKey = "AdventureModeGoals", FormerPickKey = "AdventureLastPlayedMachine", RewardSource = "Fantasy Challenge Complete";

    float[] rewards = [], goals = [];
    bool hasInit, featureEnabled = true, doVersionUpgrade;
    int hackAddLevelCount;
    SpinHold? leaving;

    public AdventureChallengeSet myChallengeSet;
    public AdventureMathTypeDataSet mathTypeDataSet;

    public static bool IsUnlocked => FeatureLocker.IsFeatureUnlocked(FeatureNames.ADVENTURE_MODE);

    public static bool FeatureEnabled => Instance is { IsAvailable: true };

    /// <summary>From 1; one more than there are challenges when all are done.</summary>
    public static int CurrentChallengeId => Instance is not null && IsUnlocked ? AdventureRecord.Current.adventureChallengeId : 1;

    public bool IsAvailable => hasInit && featureEnabled && IsUnlocked;

    /// <summary>The player's level from which on the map is open.</summary>
    public int unlockLevel { get; private set; } = 13;

    /// <summary>None after the last reward.</summary>
    public AdventureChallenge? currentChallenge { get; private set; }

    public IReadOnlyList<AdventureChallengeDefinition> Challenges => myChallengeSet.challenges;

    /// <summary>Once the player has picked a machine, the map stays open whatever its level becomes.</summary>
    public bool IsAdventureModeLocked => Record.LastPlayedMachineInfo == "" && !Prefs.HasKey(FormerPickKey) && App.Player.level < unlockLevel;

    public bool IsAdventureChallengeFinalLevel => currentChallenge?.challengeId == Challenges.Count;

    /// <summary>There are challenges that the player hasn't been told of.</summary>
    public bool IsAdventueUpdatedNewLevels => Challenges.Count != Record.TotalChallengeCount;

    static AdventureRecord Record => AdventureRecord.Current;

    /// <summary>The challenge that introduces a machine; 0 when none does.</summary>
    public static int ChallengeIntroducing(string machineName) =>
        FeatureEnabled ? Instance!.myChallengeSet.challenges.Find(challenge => challenge.Introduces == machineName)?.challengeID ?? 0 : 0;

    public static bool IsAdventureMachine(string machineName) => ChallengeIntroducing(machineName) > 0;

    public static bool IsMachineLocked(LevelDefinition level) => level.adventureLock && CurrentChallengeId < ChallengeIntroducing(level.levelName);

    /// <summary>Enters a challenge afresh, with newly drawn goals.</summary>
    public void SetChallengeLevel(int level)
    {
        using var write = Prefs.InOneWrite();
        if (currentChallenge is { } left) (left.TotalSpent, left.TotalGains) = (0, 0);
        var number = AdventureRecord.Current.adventureChallengeId = Math.Clamp(level, 1, Challenges.Count + 1);
        currentChallenge = number > Challenges.Count ? null : new(Challenges[number - 1]);
        ApplyCurrentChallengeEcon();
        SaveAdventureData();
        App.Player.SaveState(true);
    }

    /// <summary>Pays a completed challenge and moves to the next; the caller has the balance shown.</summary>
    public void CollectReward()
    {
        if (currentChallenge is not { } challenge || !challenge.IsCompleted()) return;
        var reward = challenge.RewardAmountChallenge();
        Wallet.Pay(reward, RewardSource, showIn: Wallet.ShownByCaller, claim: () =>
        {
            Record.TotalAdventureFreeCredits += reward;
            Record.IsEndUntold = Record.AllChallengesCompleted;
            SetChallengeLevel(Math.Max(CurrentChallengeId, challenge.challengeId + 1));
        });
    }

    public void UpdateTotalChallengeCount()
    {
        Record.TotalChallengeCount = Challenges.Count;
        Record.Save();
    }

    public void MarkAdventureChallengesCompleteStatus()
    {
        Record.AllChallengesCompleted = IsAdventureChallengeFinalLevel;
        Record.Save();
    }

    /// <summary>A restored progress has its own challenge, which may be an earlier one, and hasn't completed the same one either. Nor has it picked a machine.</summary>
    internal static void TakeRestored(ServerHandler server, Player player)
    {
        Record.LastPlayedMachineInfo = "";
        Prefs.DeleteKey(FormerPickKey);
        Instance?.MoveTo(Record.adventureChallengeId);
    }

    /// <summary>For staff: the reward, and how the goals were reckoned.</summary>
    public string GetMathTypeDebugString() => currentChallenge is { } challenge ? $"Reward Amount: {StoredText.Told(challenge.RewardAmountChallenge())}\n{Record.MathTypeDebugString}" : "";

    /// <summary>For staff, as are the next two.</summary>
    public void CompleteCurrentChallenge()
    {
        if (currentChallenge is null) return;
        currentChallenge.SetComplete();
        SaveAdventureData();
        OpenMapScene();
    }

    /// <summary>Appends a challenge on the machines of the last one, until the game closes.</summary>
    public void AddLevelToChallengeSet()
    {
        hackAddLevelCount++;
        myChallengeSet.challenges.Add(new() { challengeID = Challenges.Count + 1, subType = Challenges[^1].subType, machines = Challenges[^1].machines });
        BuildTables();
        NotificationCenter.Post(AdventureModeMap.ChallengeCompleted);
    }

    public void ResetChallengeSet()
    {
        myChallengeSet.challenges.RemoveRange(Challenges.Count - hackAddLevelCount, hackAddLevelCount);
        hackAddLevelCount = 0;
        BuildTables();
        // who was on one of them, or past them all, has now just completed the set
        if (CurrentChallengeId > Challenges.Count) SetChallengeLevel(CurrentChallengeId);
        NotificationCenter.Post(AdventureModeMap.ChallengeCompleted);
    }

    protected override void InitMonoSingleton()
    {
        if (!FeatureLocker.FeatureCanBeShown(FeatureNames.ADVENTURE_MODE))
        {
            Object.Destroy();
            return;
        }
        FD.RegisterManager(this);
        World.Current.Scenes.Loaded += OnSceneLoaded;
        NotificationCenter.Observe(this, nameof(OnDataReady), nameof(OnMachinesCreated), nameof(OnMachineVisitStarted));
        LoadAdventureData();
        doVersionUpgrade = AdventureVersion.ShouldDoVersionUpgrade(Record.version);
    }

    protected override void OnDestroy() => World.Current.Scenes.Loaded -= OnSceneLoaded;

    void OnDataReady()
    {
        if (!hasInit) Init();
        else if (featureEnabled && !LevelManager.IsChallengeRunning) FollowPlayerRecord();
    }

    void Init()
    {
        hasInit = true;
        TryLoadKnobs();
        if (!featureEnabled)
        {
            Object.Destroy();
            return;
        }
        BuildTables();
        FollowPlayerRecord();
        if (currentChallenge is { challengeId: var id } challenge && challenge.AsksTooMuch(goals[id - 1], mathTypeDataSet.CreateMathTypeDataTable()))
        {
            ApplyCurrentChallengeEcon();
            SaveAdventureData();
        }
        if (doVersionUpgrade)
        {
            // a new version may have changed the machines under a challenge that is half done
            if (currentChallenge?.HasStarted() == true) currentChallenge.SetComplete();
            Record.version = DeviceIdPlugin.GetClientVersion();
            SaveAdventureData();
        }
        if (MachineStateManager_03.Instance is { MachineButtons.Count: > 0 }) OnMachinesCreated();
    }

    void TryLoadKnobs()
    {
        var knob = new JsonDictionary(App.Knobs?.getGameplayKnobs().getDictionary("ad_mo"));
        if (knob.Contains("en")) featureEnabled = "true".Equals(knob.getString("en"), StringComparison.OrdinalIgnoreCase);
        unlockLevel = knob.getInt("unlk_lvl", unlockLevel);
        KSGLogger.Log("Adventure Knobs has been updated" + PrettyPrint.printJSON(knob.getData()));
        if (knob.getRecords("rewards").FirstOrDefault() is not { } factors) return;

        var economy = AdventureModeEconomy.Current;
        economy.rewardMultiplier = Math.Max(factors.getFloat("in_rew_mul", economy.rewardMultiplier), 0);
        economy.initialBossRewardMultiplier = Math.Max(factors.getFloat("in_b_rew_mul", economy.initialBossRewardMultiplier), 0);
        economy.bossRewardIncrement = Math.Max(factors.getFloat("b_rew_inc", economy.bossRewardIncrement), 0);
        economy.initialDrainTarget = Math.Max(factors.getDecimal("in_drn_tar", economy.initialDrainTarget), 0);
        economy.drainTargetIncre = Math.Max(factors.getDecimal("drn_tar_inc", economy.drainTargetIncre), 0);
        economy.bossDrainMultiplier = Math.Max(factors.getDecimal("b_drn_mul", economy.bossDrainMultiplier), 0);
    }

    /// <summary>The server may have brought another number, and a new version further challenges; the player never goes back.</summary>
    void FollowPlayerRecord()
    {
        var number = AdventureRecord.Current.adventureChallengeId;
        var played = currentChallenge?.challengeId ?? 0;
        var inStep = currentChallenge is null ? number > Challenges.Count : played == number && number <= Challenges.Count;
        // one that is completed stays until its reward is collected, unless staff had added it and the set is without it again
        if (!inStep && (currentChallenge?.IsCompleted() != true || played > Challenges.Count)) MoveTo(Math.Max(number, played));
    }

    /// <summary>Without a reward, so a map that is open goes there at once.</summary>
    void MoveTo(int number)
    {
        SetChallengeLevel(number);
        NotificationCenter.Post(AdventureModeMap.ChallengeCompleted);
    }

    void BuildTables()
    {
        (goals, rewards) = (AdventureModeEconomy.GetGoals(Challenges), AdventureModeEconomy.GetRewards(Challenges));
        currentChallenge?.SetReward(rewards.ElementAtOrDefault(currentChallenge.challengeId - 1));
    }

    void ApplyCurrentChallengeEcon()
    {
        if (currentChallenge is not { challengeId: var id } challenge) return;
        var trace = challenge.SetGoalWithEcon(goals[id - 1], mathTypeDataSet.CreateMathTypeDataTable());
        if (CompanyDevices.CompanyDevice) Record.MathTypeDebugString = trace;
        challenge.SetReward(rewards[id - 1]);
    }

    void LoadAdventureData()
    {
        try
        {
            if (Prefs.HasKey(ChallengeKey)) currentChallenge = AdventureChallenge.Deserialize(Prefs.GetString(ChallengeKey));
        }
        catch (FormatException e)
        {
            Log.Error("The adventure's challenge can't be read and begins anew: " + e.Message);
        }
        BuildTables();
    }

    void SaveAdventureData()
    {
        if (currentChallenge is null) Prefs.DeleteKey(ChallengeKey);
        else Prefs.SetString(ChallengeKey, currentChallenge.Serialize(indented: true));
        Prefs.SetString(GoalsKey, Json.Serialize(goals.Select(object? (goal) => goal).ToList()));
        Record.Save();
    }
}
