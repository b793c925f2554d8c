namespace Brightwin;

/// <summary>Leads into any machine, past all locks. Those that the lobby doesn't list come last.</summary>
public sealed class HackMachinesWindow : MachineListWindow
{
    public Template<DebugLevelSelectButton> buttonPrefab;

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
    LevelDefinition? levelDef;

    public Label levelNameLabel, reelsetLabel, minigameLabel;
    public Sprite buttonSprite;
    public SceneObject highlightSprite, lockSprite, needsDownloadRoot, downloadingRoot;

    public void Setup(LevelDefinition level, bool unavailable)
    {
        levelDef = level;
        Object.Name = "Pick_" + level.levelName;
        (levelNameLabel.text, reelsetLabel.text) = (level.displayName, level.Kind.Name);
        var isToCome = !level.IsAvailableRightNow && level.releaseDateTime > DateTimeCheat.Now;
        minigameLabel.text = isToCome ? $"[ff4040]{level.releaseDate}[-]" : level.miniGame == LevelManager.MiniGame.None ? "" : level.miniGame.ToString();
        lockSprite.SetActive(unavailable || isToCome);
        if (unavailable) buttonSprite.sprite = "button_black";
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

    void ButtonClicked()
    {
        if (!MachineLoader.MachineLoaded(levelDef!))
        {
            MachineLoader.Instance.LoadMachineBundle(levelDef!.levelName);
            UpdateLogic();
        }
        else if (DebugPanelInstantiator.MayChangeScene())
        {
            Object.GetAbove<HackMachinesWindow>()!.Hide();
            MachineLoader.Instance.TryLoadingMachine(levelDef!.levelName);
        }
    }
}
