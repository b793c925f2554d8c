namespace Brightwin;

/// <summary>A machine's tile in the machine screen: leads from machine to machine without the lobby between them.</summary>
public sealed class InGameLoadLevel : Component
{
    const float SecondsToGoOver = 1.5f;

    /// <summary>The machine that the tile leads to.</summary>
    public string levelNombre = "";

    public Texture? decal;

    /// <summary>Marks a machine that the player's VIP level doesn't open yet.</summary>
    public SceneObject? VipLabel;

    public void SetLevel(string levelName)
    {
        levelNombre = levelName;
        VipLabel?.SetActive(!isUnlockedVipMachine());
        if (decal == null || LevelManager.getLevelDefinition(levelName, true) is not { } level) return;
        decal.picture = level.gameLogo;
        decal.MakePixelPerfect();
        decal.alpha = isUnlockedVipMachine() ? 1 : 0.6f;
    }

    public bool isUnlockedVipMachine() => LevelManager.getLevelDefinition(levelNombre, false) is { IsVipLocked: false };

    void OnClick()
    {
        if (isUnlockedVipMachine()) LoadNewMachineFromMachine(levelNombre);
    }

    /// <summary>
    /// Goes over to another machine. While the reels turn it only stops them, and the player has to choose again; free
    /// spins and respins are played to their end first.
    /// </summary>
    public static void LoadNewMachineFromMachine(string levelName)
    {
        var engine = SlotsEngine.Instance;
        if (levelName == "" || engine.machine.NextToken() is SpinType.FREESPIN or SpinType.RESPIN) return;
        if (MachineLoader.WaitsForPack(levelName)) return;
        if (ReelsManager.Instance is { } reels && reels.GetSpinState() != ReelsManager.SpinState.Idle)
        {
            if (ButtonAutoSpin.Instance is { autoSpinActive: true } button) button.CancelAutoSpin();
            else reels.StopButtonPressed();
            return;
        }

        engine.CancelAutoAndPending();
        if (LevelManager.Instance is not { } catalogue || !catalogue.SetCurrentLevel(levelName, true)) return;
        catalogue.loadLevelDelay = SecondsToGoOver;
        catalogue.StartTransitionToLevel();
        GameControlUI.Instance?.HideStatusBar(ToggleStatusBarBase.ControlsType.BottomStatusBar, false);
        NotificationCenter.Post("OnLevelLoadingSoon", data: []);
    }
}
