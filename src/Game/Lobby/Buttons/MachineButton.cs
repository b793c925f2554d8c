using System.Numerics;

namespace Brightwin;

/// <summary>Takes the tap on a machine: enters it, fetches it, or says why it can't be played yet.</summary>
public sealed class MachineButton : MachineDisplay
{
    /// <summary>Features that keep a machine closed say so themselves; LobbyRules has them.</summary>
    internal static readonly QuestionTable<MachineButton> answeredBy = new("a feature answers the tap on a machine");

    /// <summary>A tap after a longer drag, in pixels, was none.</summary>
    public float accidentalDragMagnitude = 16;

    /// <summary>Ignores taps on a button that the edge of the strip cuts off, or that has turned away from the camera by less than an angle to its side.</summary>
    public bool disallowClickIfPartiallyInView;
    public float maxAngle = 50;

    /// <summary>Counts the corners of its area for that, not only its middle.</summary>
    public bool useCorners;

    Vector2 draggedAmountSincePressed;

    /// <summary>Taps on it while it was locked.</summary>
    public int clicked { get; private set; }

    void OnPress(bool isHeld)
    {
        if (isHeld) draggedAmountSincePressed = Vector2.Zero;
    }

    void OnDrag(Vector2 way) => draggedAmountSincePressed += way;

    void OnClick() => FireAction(ignoreAccidentalDragClick: true);

    public void FireAction(bool ignoreAccidentalDragClick)
    {
        if (disallowClickIfPartiallyInView && ButtonSight.IsCutOff(Object, maxAngle, useCorners)) return;
        if (ignoreAccidentalDragClick && draggedAmountSincePressed.Length() > accidentalDragMagnitude) return;

        if (machineRoot.Downloading)
        {
            ConnectionlessPopupManager.EnableWindow<DownloadInProgressWindow>()?.Init(machineName);
            return;
        }

        if (answeredBy.IsTrueOf(this)) return;

        switch (machineRoot.currentState)
        {
            case MachineStateManager_03.MachineButtonState.leagueExclusiveHighlighted or MachineStateManager_03.MachineButtonState.leagueExclusiveNormal:
            case MachineStateManager_03.MachineButtonState.limitedTimeEventAvailable or MachineStateManager_03.MachineButtonState.leagueEventActive:
            case MachineStateManager_03.MachineButtonState.newmachine or MachineStateManager_03.MachineButtonState.available:
            case MachineStateManager_03.MachineButtonState.vipLevelAvailable or MachineStateManager_03.MachineButtonState.vipAvailable:
            case MachineStateManager_03.MachineButtonState.adventureUnlocked:
                Launch();
                break;
            case MachineStateManager_03.MachineButtonState.comingSoon:
                AnnounceOrLaunch();
                break;
            case var _ when LevelManager.getLevelDefinition(machineName, false) is null:
                D.LogClientError($"Somehow {machineName} (MachineName) was clicked and LevelManager couldn't find a LevelDefinition. Ignoring click.", Object);
                break;
            default:
                machineRoot.Object.SendDown("OnLockedClicked");
                clicked++;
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

/// <summary>The sign that a machine can be fetched. A tap on it counts however far the finger went.</summary>
public sealed class MachineDownloadButton : MachineDisplay
{
    public MachineButton machineButton;

    void OnClick() => machineButton.FireAction(ignoreAccidentalDragClick: false);
}
