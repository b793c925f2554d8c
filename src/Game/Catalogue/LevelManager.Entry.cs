using System.Collections;

namespace Brightwin;

/// <summary>The way into a machine: it becomes the current one, then the screen goes over to it.</summary>
public sealed partial class LevelManager
{
    const int SpinsOnNewMachine = 15;

    /// <summary>What follows from a machine that becomes the current one; SceneSteps has the list.</summary>
    internal static readonly StepTable<LevelManager, LevelDefinition> machineChosen = new("a machine is chosen");

    /// <summary>Name that leads to the machines' scene.</summary>
    public string sceneToLoad = "Brightwin_Game";

    /// <summary>Seconds that the curtain needs to cover the screen.</summary>
    public float loadLevelDelay = 0.33f;

    /// <summary>True while the screen goes over to a machine. No spin starts meanwhile, and no other machine is entered.</summary>
    public static bool transitionStarted => GameLevelLoadLogic.EntersMachine;

    /// <summary>Whether the player got boosted spins for a first visit to this machine.</summary>
    public static bool wasNewMachineBonus => state.Value.newMachineBonus;

    /// <summary>
    /// The door into a machine, from whatever screen. When it can't be entered, has to be fetched first, or the machine that would be
    /// left asks the player to stay, all stays as it was and the answer is false.
    /// </summary>
    public bool Enter(string machineName)
    {
        if (MachineLoader.WaitsForPack(machineName) || ButtonBackToMenu.AsksBefore(() => Enter(machineName))) return false;
        if (!SetCurrentLevel(machineName, true)) return false;
        StartTransitionToLevel();
        return true;
    }

    /// <summary>Begins the visit to the open machine from its entry. It goes by its definition, for the machine may be one that is still to come.</summary>
    public void EnterAnew()
    {
        SlotsEngine.Instance.CancelAutoAndPending();
        if (SetCurrentLevel(CurrentLevel, true)) StartTransitionToLevel();
    }

    /// <summary>Makes the machine of that name the current one, or the first for an unknown name.</summary>
    public bool SetCurrentLevel(string levelName, bool setLastLevel) => SetCurrentLevel(Played(levelName), setLastLevel);

    /// <summary>Makes a machine the current one. When it can't be, all stays as it was and the answer is false.</summary>
    public bool SetCurrentLevel(LevelDefinition? level, bool setLastLevel)
    {
        if (level is null)
        {
            D.LogClientError("LevelManager - Can't SetCurrentLevel:: level is null");
            return false;
        }
        if (transitionStarted || !LevelAtlasLoader.LoadAtlases(level)) return false;

        // on the way from machine to machine the visit ends here, while what it tells is still that of the machine left
        if (GameLevelLoadLogic.InGame)
        {
            SlotsEngine.Instance.PlayOutBeforeLeaving();
            KSGWrapper.QuitLevel(GameLevelLoadLogic.LoadedLevel);
        }
        SlotsEngine.Instance.SetMachine(level.machineType, level.factoryMode, (decimal)level.price, level.levelName);
        SlotMachine.Current.title = level.displayName;
        machineChosen.Run(this, level);
        BoardLayout.Apply(level, SlotMachine.Current);
        LevelAtlasLoader.Begin(level.framePicture);
        if (setLastLevel)
        {
            state.Value.last = level;
            BigWinCollectionsManager.lastMachineName = level.levelName;
        }
        CurrentLevel = level;
        SaveLastPlayedLevel();
        BoostFirstVisit(level.levelName);
        return true;
    }

    /// <summary>A machine on which the player has won nothing yet begins with boosted spins; those of another new one end.</summary>
    internal static void BoostFirstVisit(string machine)
    {
        var isNew = state.Value.newMachineBonus = App.Player.Properties.MachineTotals.GetValueOrDefault(machine) <= 0;
        if (isNew) SlotsRNGGod.firstVisitSpins = SpinsOnNewMachine;
        else if (SlotsRNGGod.firstVisitSpins == SpinsOnNewMachine) SlotsRNGGod.firstVisitSpins = 0;
    }

    /// <summary>Opens the scene of the current machine as soon as the screen is covered.</summary>
    public void StartTransitionToLevel()
    {
        if (transitionStarted) return;
        GameLevelLoadLogic.EntersMachine = true;
        CancelCalls();
        CallLater(nameof(LoadLevelDelayed), loadLevelDelay);
        // with data the screen between shows the machine's logo by itself
        NotificationCenter.Post(News.OnLevelLoadingSoon, data: []);
    }

    /// <summary>Goes from the lobby, once it stands, straight into the machine of the player's last visit. A closed one answers as it does to a tap.</summary>
    public IEnumerator LoadLastLevelImmediately()
    {
        while (!MainSceneLoaderWindow.hasLoadedMainMenuOnce) yield return null;
        var last = LoadLastPlayedLevel().levelName;
        // he may also only have read about it
        if (MachineStateManager_03.Instance?.TileOf(last) is { Object.Active: true } tile) tile.FireAction(ignoreAccidentalDragClick: false);
        else MachineStateManager_03.LaunchMachineFromAnyScene(last);
    }

    public void LoadLevelDelayed()
    {
        GameLevelLoadLogic.EntersMachine = false;
        KSGWrapper.LoadLevel(sceneToLoad);
        if (App.Player is { level: 1, experience: < 1 }) App.Tracker.superProperty("FirstMachinePlayed", currentLevelName);
    }
}
