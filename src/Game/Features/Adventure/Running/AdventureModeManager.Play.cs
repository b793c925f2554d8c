using static Brightwin.GameFeatureLocker;

namespace Brightwin;

/// <summary>The ways between lobby, map and the machine on which a challenge is played.</summary>
public sealed partial class AdventureModeManager
{
    public const string MapScene = "AdventureMap_Scene", MapLoadingSoon = News.OnOtherLevelLoadingSoon;

    const string ButtonTemplate = "NotAutoLoaded/AdventureModeMachineButton";
    const float SecondsUntilMap = 0.5f;

    static readonly IReadOnlyList<GameFeature> lockedInChallenges =
    [
        GameFeature.SIM_TOURNEY, GameFeature.DONATIONS, GameFeature.HOUSE_PRIZE, GameFeature.RNG_EFFECTS,
        GameFeature.PROGRESSIVE_JACKPOT, GameFeature.GAME_EVENT, GameFeature.LEAGUE_EVENTS,
    ];

    SceneObject? adventureMachineButtonInstance;

    /// <summary>The task on the machine that is played for a challenge; null at all other times.</summary>
    public static AdventureChallenge.AdventureMachine? RunningTask =>
        Instance is { currentChallenge: { } challenge } && LevelManager.ChallengeMachine is { } name ? challenge.GetMachine(name) : null;

    /// <summary>How far the task was when this visit to the machine began.</summary>
    public decimal adventureStartingProgress { get; private set; }

    public bool EnabledForLevel(string machineName) => machineName == LevelManager.ChallengeMachine;

    public void LoadChallengeMachine(string machineName)
    {
        if (currentChallenge?.HasMachine(machineName) != true || LevelManager.transitionStarted) return;
        BeginChallenge(machineName);
        InGameLoadLevel.LoadNewMachineFromMachine(machineName);
        if (!LevelManager.transitionStarted) UnloadChallengeMachine();
    }

    /// <summary>From now on that machine is played for the challenge, without what keeps out of it.</summary>
    internal void BeginChallenge(string machineName)
    {
        (LevelManager.ChallengeMachine, Record.lastPlayed) = (machineName, 1);
        foreach (var feature in lockedInChallenges) FeatureLocker.GameFeature?.LockFeature(feature);
        FreeTimeBonusManager.Instance?.EnterAdventure();
    }

    internal static void EndOtherChallenge(LevelManager catalogue, LevelDefinition entered)
    {
        if (Instance is { } adventure && !adventure.EnabledForLevel(entered.levelName)) adventure.UnloadChallengeMachine();
    }

    public void UnloadChallengeMachine()
    {
        if (!LevelManager.IsChallengeRunning) return;
        LevelManager.ChallengeMachine = null;
        FeatureLocker.GameFeature?.UnlockAllFeatures();
        FreeTimeBonusManager.Instance?.IsAdventureMode = false;
    }

    /// <summary>Only the machine that is played for the challenge counts.</summary>
    public void UpdateChallengeProgession(string machineName, decimal amount)
    {
        if (!EnabledForLevel(machineName)) return;
        currentChallenge?.UpdateProgress(machineName, amount);
        SaveAdventureData();
    }

    /// <summary>Leads to the map from any other scene; in a machine no further spin begins. Who is on his way into one arrives there.</summary>
    public void OpenMapScene()
    {
        if (GameLevelLoadLogic.InAdventureMap || IsCallWaiting(nameof(LoadMapScene))) return;
        if (LevelManager.transitionStarted || MachineStateManager_03.Instance is { levelIsLoading: true }) return;
        if (GameLevelLoadLogic.InGame)
        {
            SlotsEngine.Instance.CancelAutoAndPending();
            SlotsEngine.Instance.HoldSpin(ref leaving, nameof(AdventureModeManager));
            KSGWrapper.QuitLevel(GameLevelLoadLogic.LoadedLevel);
        }
        // at its first visit the map has to be painted, which takes longer than the way there
        if (Sprites.FindPicture("map_land") is { } land) LateAssets.Begin(land);
        NotificationCenter.Post(MapLoadingSoon, this);
        CallLater(nameof(LoadMapScene), SecondsUntilMap);
    }

    /// <summary>Leads to the lobby from any scene but the map, which has a way of its own.</summary>
    public void BackToLobby()
    {
        CancelCalls();
        if (GameLevelLoadLogic.InAdventureMap) return;
        NotificationCenter.Post(News.OnMenuLoadingSoon);
        CallLater(nameof(LoadLobby), SecondsUntilMap);
    }

    [FeatureAction]
    public void TryAdventureButtonAddition(SceneObject grid)
    {
        if (adventureMachineButtonInstance != null) return;
        adventureMachineButtonInstance = SlotsResources.Load<Template>(ButtonTemplate)!.Copy(grid);
        // special buttons stand in the order of their names
        adventureMachineButtonInstance.Name = "1_" + Path.GetFileName(ButtonTemplate);
        if (Record.lastPlayed == 1) MachineStateManager_03.Instance?.OverrideCenterOnMachine = adventureMachineButtonInstance;
    }

    [FeatureAction]
    public void DestroyAdventureButton()
    {
        if (adventureMachineButtonInstance != null) adventureMachineButtonInstance.Destroy();
    }

    internal static void CountChallengeSpending(SlotsEngine engine, SlotMachine machine)
    {
        if (RunningTask is not null) Instance!.currentChallenge!.TotalSpent += machine.currentPlayPrice;
    }

    /// <summary>With the payout and not with its show, so that a round which is played out unseen counts too.</summary>
    internal static void CountChallengeSpin(SlotsEngine engine, SlotMachine machine)
    {
        if (RunningTask is not { } task) return;
        Instance!.currentChallenge!.TotalGains += machine.finalCreditPayout;
        Instance.UpdateChallengeProgession(machine.levelName, AdventureGoals.GetTaskProgress(machine, task.goalType, task.symbol));
    }

    /// <summary>Winnings that the player gives back for a replay have yet to be won. What has completed the task stays.</summary>
    internal static void TakeBackWin(SlotMachine machine, decimal winnings)
    {
        if (RunningTask is not { } task) return;
        Instance!.currentChallenge!.TotalGains -= winnings;
        if (task is { Progress: < 1, goalType: AdventureModeEconomy.ChallengeGoalType.WIN_X or AdventureModeEconomy.ChallengeGoalType.WIN_X_DURING_FREE_SPINS })
            Instance.UpdateChallengeProgession(machine.levelName, -Math.Min(winnings, task.progression));
    }

    void LoadLobby() => KSGWrapper.LoadLevel(App.GamePathName + "_MainMenu");

    void LoadMapScene() => KSGWrapper.LoadLevel(MapScene);

    void OnMachinesCreated()
    {
        // with a late server the lobby is there first, where its machines would stand open for a moment
        if (!hasInit)
        {
            Init();
            return;
        }
        if (MachineButtonSliderController.Instance is not { } carousel) return;
        FD.Execute<AdventureModeManager>(nameof(TryAdventureButtonAddition), carousel.gridObject.Object);
        if (MachineStateManager_03.Instance is { allowMachineLaunching: true }) carousel.gridObject.Reposition();
    }

    void OnMachineVisitStarted() => adventureStartingProgress = RunningTask?.Progress ?? 0;

    void OnSceneLoaded(LoadedScene scene)
    {
        leaving?.Dispose();
        if (GameLevelLoadLogic.GetCurrentLoadedScene() is not (Game.GameScenes.game or Game.GameScenes.clubs)) UnloadChallengeMachine();
        if (GameLevelLoadLogic.InGame && !LevelManager.IsChallengeRunning) Record.lastPlayed = 0;
    }
}
