using System.Collections;
using System.Globalization;

namespace Brightwin;

/// <summary>The machines whose window the player hasn't seen yet: his way home or a restart may take it away before its turn.</summary>
public sealed class UntoldMachines : StoredRecord<UntoldMachines>
{
    /// <summary>Those that have opened the machines, in their order.</summary>
    [Stored("machines_untold")] public List<int> levels = [];
}

/// <summary>Celebrates a machine that a level has opened, leads into it, and shows the one that opens next.</summary>
public sealed class MachineUnlockedShowNextWindow : FrameSkipper, HasSample
{
    internal static readonly QuestionTable<string> forClubsOnly = new("a machine is for members of a club");

    const int Rank = WindowAttributes.DefaultPriorityIndex + 10;

    public Texture gameTexture;
    public Texture nextGameTexture;

    /// <summary>The stage behind the card: the machine's scenery, its hero and its title.</summary>
    public MachinePicture[] stage = [];

    /// <summary>Where the game shows logos in place of the cards.</summary>
    public Sprite machineSprite, nextMachineSprite;

    /// <summary>The games that have this window; all others do without it.</summary>
    public List<GameMachineUnlockSettings> gameSettings = [];

    /// <summary>Tells when the machine can be played, if that is still to come.</summary>
    public Label dateLockLabel;
    public Label nextMachineLevelLabel;

    /// <summary>The machine's name in the player's language, for its card is in English. Its parent shows only with such a name.</summary>
    public Label subtitleLabel;

    /// <summary>Comes up when the machine has had its moment.</summary>
    public SceneObject nextMachineGroup;

    public SceneObject nextMachineAvailGroup;

    /// <summary>Stands there when no further level opens a machine.</summary>
    public SceneObject nextMachineNoGroup;

    public SceneObject playNowButton;

    /// <summary>Says so while the machine that he wants to play has to be fetched.</summary>
    public Label playNowLabel;

    /// <summary>Stands in that button's place while the machine is the clubs' alone.</summary>
    public SceneObject clubsOnly;

    public SceneObject closeButton;
    public SceneObject machineShine;

    string unlockedGame = "";
    bool isTransitioning, hasEntered;

    public sealed class GameMachineUnlockSettings
    {
        public GlobalGameNames.GameNames gameName;

        public bool useSprites;
    }

    public bool EnabledInThisGame => gameSettings.Exists(settings => settings.gameName == App.game);

    static UntoldMachines Untold => UntoldMachines.Current;

    static bool HasSpinsToSee => FreeSpinUI.IsRoundOpen || SlotsEngine.Instance.HasState(SlotsEngine.State.SPINNING);

    /// <summary>Opens the window if the level has opened a machine.</summary>
    public static void TryShow(int playerLevel)
    {
        if (!GameVariant.Current.machineUnlockedWindow || ConnectionlessPopupManager.Unwatched) return;
        if (SpinTournament.tournamentMode || SpinTournament.wasPlayingTournamentMode || LevelManager.getNewlyUnlockedMachine(playerLevel) is not { } unlocked) return;
        if (LevelManager.isMachineComingsoon(unlocked) || Perks.IsOn(SaleType.TimedSale5_UnlockMachines)) return;
        if (!Untold.levels.Contains(playerLevel)) Untold.levels.Add(playerLevel);
        Untold.Save();
        ShowUntold();
    }

    /// <summary>Opens the window if the player hasn't been told yet of a machine that a level has opened.</summary>
    public static void ShowUntold()
    {
        // the catalogue may have changed since, or the player have found the machine himself
        Untold.levels.RemoveAll(level => LevelManager.getNewlyUnlockedMachine(level) is var machine && (machine is null || machine == LevelManager.currentLevelName));
        if (Untold.levels.Count == 0) return;
        if (FreeSpinUI.Instance is { Running: true } round && HasSpinsToSee) round.StartRoutine(ShowAfterRound());
        else if (ConnectionlessPopupManager.GetWindow<MachineUnlockedShowNextWindow>() is { EnabledInThisGame: true })
            ConnectionlessPopupManager.EnableWindow<MachineUnlockedShowNextWindow>(Rank);
    }

    /// <summary>PLAY NOW would lead away from spins that the player has won and not yet seen.</summary>
    static IEnumerator ShowAfterRound()
    {
        while (HasSpinsToSee) yield return null;
        ShowUntold();
    }

    public GameMachineUnlockSettings? GetGameSettings(GlobalGameNames.GameNames game)
    {
        var settings = gameSettings.Find(entry => entry.gameName == game);
        if (settings is null) Log.Error($"Didn't find a game setting for {game} in machine unlock.");
        return settings;
    }

    public void SetGame(string unlocked, string? next)
    {
        unlockedGame = unlocked;
        if (LevelManager.getLevelDefinition(unlocked, false) is null)
        {
            Log.Error("Could not find level definition " + unlocked);
            return;
        }
        ShowMachine(unlocked, gameTexture, machineSprite);
        foreach (var piece in stage) piece.Show(unlocked);
        ShowSubtitle(unlocked);
        ShowReturn(unlocked);
        var level = LevelManager.getLevelDefinition(next ?? "", true);
        nextMachineAvailGroup.SetActive(level is not null);
        nextMachineNoGroup.SetActive(level is null);
        if (level is null) return;
        ShowMachine(level.levelName, nextGameTexture, nextMachineSprite);
        nextMachineLevelLabel.text = level.unlockLevel.ToString(CultureInfo.InvariantCulture);
    }

    void ShowMachine(string machine, Texture card, Sprite logo)
    {
        var usesLogo = GetGameSettings(App.game) is { useSprites: true };
        (card.Enabled, logo.Enabled) = (!usesLogo, usesLogo);
        if (usesLogo) (logo.atlas, logo.sprite) = (MachineLogos.Atlas, machine);
        else card.picture = machine + "_tile";
    }

    void ShowReturn(string machine)
    {
        var isToCome = LevelManager.isMachineComingsoon(machine);
        dateLockLabel.Object.SetActive(isToCome);
        if (isToCome)
            dateLockLabel.text = $"{Localization.Localize("come_back_on")} {LevelManager.getLevelDefinition(machine, false)!.releaseDate} {Localization.Localize("to_play_exclamation")}";
    }

    void ShowSubtitle(string machine)
    {
        var name = LevelManager.getLevelDefinition(machine, false)?.TranslatedName;
        subtitleLabel.Object.Parent!.SetActive(name is not null);
        if (name is null) return;
        subtitleLabel.text = name;
        subtitleLabel.Object.GetOrAdd<TypewriterEffect>();
    }

    protected override void OnCreate() => NotificationCenter.Observe(this, LoadRemoteAsset.AssetLoadingProgress);

    /// <summary>Makes way for the window that tells of a failed download.</summary>
    void AssetLoadingProgress(Notification news)
    {
        if (news.Get<string>("machineName") == unlockedGame && news.Get<string>("error") is not null) Object.SetActive(false);
    }

    protected override void OnEnable()
    {
        (isTransitioning, hasEntered) = (false, false);
        TellFirst();
        UpdateLogic();
    }

    void TellFirst()
    {
        if (Untold.levels is not [var level, ..]) return;
        Untold.levels.Remove(level);
        Untold.Save();
        SetGame(LevelManager.getNewlyUnlockedMachine(level)!, LevelManager.getNextToBeUnlockedMachine(level));
    }

    protected override void OnDisable()
    {
        if (!Quitting.HasBegun) ShowUntold();
    }

    /// <summary>Called at the end of the machine's entrance.</summary>
    public void onUnlockedAniFinished()
    {
        hasEntered = true;
        UpdateLogic();
    }

    public void onPlayButtonClicked()
    {
        if (isTransitioning) return;
        if (ButtonBackToMenu.AsksBefore(() => MachineStateManager_03.LaunchMachineFromAnyScene(unlockedGame)))
        {
            // the question comes after this window
            Object.SetActive(false);
            return;
        }
        isTransitioning = MachineStateManager_03.LaunchMachineFromAnyScene(unlockedGame);
        if (isTransitioning) GameControlUI.Instance?.HideStatusBar(ToggleStatusBarBase.ControlsType.BottomStatusBar, false);
        UpdateLogic();
    }

    // a club may take the player in meanwhile, or lose him
    protected override void UpdateLogic()
    {
        playNowButton.SetActive(hasEntered && LevelManager.getLevelDefinition(unlockedGame, false) is { IsAvailableRightNow: true });
        playNowLabel.text = Localization.Localize(MachineLoader.Instance.machineDownloading == unlockedGame ? "loading_upper" : "play_now_upper");
        clubsOnly.SetActive(hasEntered && forClubsOnly.IsTrueOf(unlockedGame));
        closeButton.SetActive(hasEntered);
        nextMachineGroup.SetActive(hasEntered);
        machineShine.SetActive(!hasEntered);
    }

    public void FillWithSample()
    {
        const int level = 2;
        App.Player.level = Math.Max(App.Player.level, level);
        SetGame(LevelManager.getNewlyUnlockedMachine(level)!, LevelManager.getNextToBeUnlockedMachine(level));
    }
}
