using System.Collections;

namespace Brightwin;

/// <summary>Leads into any machine, past all locks. Those that the lobby doesn't list come last.</summary>
public sealed class HackMachinesWindow : MachineListWindow
{
    public Template<DebugLevelSelectButton> buttonPrefab;

    /// <summary>Covers the screen once a machine is chosen.</summary>
    public SceneObject fullFadeScreenPanel;

    /// <summary>The machine that was chosen last.</summary>
    public Label debugNextLevelLabel;

    public void LevelSelected()
    {
        debugNextLevelLabel.text = DebugLevelSelectButton.nextLevelToLoad;
        fullFadeScreenPanel.SetActive(true);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        fullFadeScreenPanel.SetActive(false);
    }

    protected override void Fill()
    {
        var catalogue = LevelManager.Instance!;
        foreach (var level in catalogue.levels.Union(catalogue.AllMachines))
        {
            var button = buttonPrefab.Copy(grid.Object);
            button.Setup(level, unavailable: !catalogue.levels.Contains(level));
            List(button.Object, $"{level.displayName} {level.levelName} {level.Kind.Name}");
        }
    }
}

/// <summary>One machine of the picker. A first tap fetches its pack if it lacks that.</summary>
public sealed class DebugLevelSelectButton : FrameSkipper
{
    const float SecondsToEnter = 0.3f;

    static readonly PerGame<string> chosen = new("");

    LevelDefinition? levelDef;

    public Label levelNameLabel, reelsetLabel, minigameLabel;
    public Sprite buttonSprite, minigameBackground;
    public Button button;
    public SceneObject highlightSprite, lockSprite, needsDownloadRoot, downloadingRoot;

    /// <summary>The machine that was chosen last, on whichever button.</summary>
    public static ref string nextLevelToLoad => ref chosen.Value;

    public void Setup(LevelDefinition level, bool unavailable)
    {
        levelDef = level;
        Object.Name = "Pick_" + level.levelName;
        (levelNameLabel.text, reelsetLabel.text) = (level.displayName, level.Kind.Name);
        var isToCome = !level.IsAvailableRightNow && level.releaseDateTime > DateTimeCheat.Now;
        minigameLabel.text = isToCome ? $"[ff4040]{level.releaseDate}[-]" : level.miniGame == LevelManager.MiniGame.None ? "" : level.miniGame.ToString();
        minigameBackground.Object.SetActive(minigameLabel.text != "");
        if (isToCome) minigameBackground.color = Color.Black;
        lockSprite.SetActive(unavailable || isToCome);
        if (unavailable) buttonSprite.sprite = "button_black";
        else Dress(level.buttons ?? level.machineLevelColor);
        UpdateLogic();
    }

    // asked of the loader, so that a download that has failed shows as needed again
    protected override void UpdateLogic()
    {
        if (levelDef is null) return;
        var isDownloading = MachineLoader.IsDownloading(levelDef.levelName);
        downloadingRoot.SetActive(isDownloading);
        needsDownloadRoot.SetActive(!isDownloading && !MachineLoader.MachineLoaded(levelDef));
        highlightSprite.SetActive(levelDef.levelName == LevelManager.currentLevelName);
    }

    void Dress(Color color)
    {
        (buttonSprite.color, button.defaultColor) = (color, color);
        button.hover = HSBColor.ChangeHSB(color, brightness: 1.2f);
        button.pressed = HSBColor.ChangeHSB(color, saturation: 0.8f, brightness: 1.5f);
    }

    void OnPicked()
    {
        if (!MachineLoader.MachineLoaded(levelDef!))
        {
            MachineLoader.Instance.LoadMachineBundle(levelDef!.levelName);
            UpdateLogic();
        }
        else if (DebugPanelInstantiator.MayChangeScene())
        {
            SlotsEngine.Instance.CancelAutoAndPending();
            nextLevelToLoad = levelDef!.levelName;
            Object.GetAbove<HackMachinesWindow>()!.LevelSelected();
            StartRoutine(ButtonClicked());
        }
    }

    // the cover would stay for good over a game that the staff have paused
    IEnumerator ButtonClicked()
    {
        yield return Wait.RealSeconds(SecondsToEnter);
        Object.GetAbove<HackMachinesWindow>()!.Hide();
        // by its entry: the catalogue finds no machine by name that is still to come
        if (LevelManager.Instance!.SetCurrentLevel(levelDef, true)) LevelManager.Instance.StartTransitionToLevel();
    }
}
