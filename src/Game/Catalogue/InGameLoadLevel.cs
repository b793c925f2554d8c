namespace Brightwin;

/// <summary>Leads from machine to machine without the lobby between them.</summary>
public static class InGameLoadLevel
{
    const float SecondsToGoOver = 1.5f;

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
