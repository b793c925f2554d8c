using System.Numerics;

namespace Brightwin;

/// <summary>Takes the tap on a machine: enters it, fetches it, or says why it can't be played yet.</summary>
public sealed class MachineButton : MachineDisplay
{
    /// <summary>A tap after a longer drag, in pixels, was none.</summary>
    public float accidentalDragMagnitude = 16;

    Vector2 draggedAmountSincePressed;

    void OnPress(bool isHeld)
    {
        if (isHeld) draggedAmountSincePressed = Vector2.Zero;
    }

    void OnDrag(Vector2 way) => draggedAmountSincePressed += way;

    void OnClick()
    {
        if (draggedAmountSincePressed.Length() <= accidentalDragMagnitude) FireAction();
    }

    void FireAction()
    {
        if (machineRoot.Downloading)
        {
            ConnectionlessPopupManager.EnableWindow<DownloadInProgressWindow>()?.Init(machineName);
            return;
        }

        switch (machineRoot.currentState)
        {
            case MachineStateManager_03.MachineButtonState.leagueExclusiveHighlighted or MachineStateManager_03.MachineButtonState.leagueExclusiveNormal:
                if (LeagueExclusiveMachinesManager.IsClosedToPlayer(machineName)) UGUIWindowManager.Instance?.ShowUGUIMonolith<LeagueExclusiveInfoPopup>();
                else Launch();
                break;
            case MachineStateManager_03.MachineButtonState.limitedTimeEventAvailable or MachineStateManager_03.MachineButtonState.leagueEventActive:
            case MachineStateManager_03.MachineButtonState.newmachine or MachineStateManager_03.MachineButtonState.available:
            case MachineStateManager_03.MachineButtonState.vipLevelAvailable or MachineStateManager_03.MachineButtonState.adventureUnlocked:
                Launch();
                break;
            case MachineStateManager_03.MachineButtonState.adventureLocked:
                MachineAdventureDisplay.ExplainLock();
                break;
            case MachineStateManager_03.MachineButtonState.lockedVipLevel:
                ConnectionlessPopupManager.EnableWindow<VipLockedMachine>()?.Init(machineName);
                break;
            case MachineStateManager_03.MachineButtonState.comingSoon:
                AnnounceOrLaunch();
                break;
            case MachineStateManager_03.MachineButtonState.lockedLevel:
                machineRoot.Object.SendDown("OnLockedClicked");
                break;
        }
    }

    void Launch()
    {
        if (machineRoot.AvailableAndDownloaded) MachineStateManager_03.Instance?.ClickAMachine(machineName);
        else MachineLoader.Instance.LoadMachineBundle(machineName);
    }

    /// <summary>The release may have come since the button was last updated.</summary>
    void AnnounceOrLaunch()
    {
        if (LevelManager.getLevelDefinition(machineName, true) is not { } level) return;
        if (DateTimeCheat.UtcNow >= level.releaseDateTime) Launch();
        else ConnectionlessPopupManager.EnableWindow<MachineComingSoonWindow>()?.InitTimer(level.releaseDateTime);
    }
}
