using static Brightwin.MachineStateManager_03;

namespace Brightwin;

/// <summary>A machine's button in the lobby: shows what belongs to the machine's state and tells its displays.</summary>
public sealed class MachineDisplayRoot_03 : Component
{
    string machineName = "";
    bool lastDownloadingState;

    public MachineDisplay[] updateListeners = [];

    public SceneObject t_comingSoonLabel;
    public SceneObject t_newMachineLabel;

    /// <summary>Says at which level the machine opens.</summary>
    public SceneObject c_leftLockSquare;

    /// <summary>Says the same in words when a locked machine is tapped.</summary>
    public SceneObject c_popOutYellowBanner;

    public SceneObject b_infoButton;
    public SceneObject b_bigWinCollection;
    public SceneObject b_limitedTimeEvent;

    public MachineButtonState currentState { get; private set; }

    /// <summary>Marks a button whose state has changed since the machines were last put in order.</summary>
    public bool machineStateChanged { get; set; }

    public bool Downloading => MachineLoader.IsDownloading(machineName);

    /// <summary>The machine's pack is missing, and nobody fetches it.</summary>
    public bool AwaitingDownload => !Downloading && !AvailableAndDownloaded;

    public bool AvailableAndDownloaded => MachineLoader.MachineLoaded(machineName);

    /// <summary>The banner of a club machine stands in the place of the tile's stars.</summary>
    internal bool ShowsBanner => currentState == MachineButtonState.leagueExclusiveHighlighted && !AwaitingDownload;

    /// <summary>Shrinks away. If the machine comes back meanwhile, it gets another button.</summary>
    public bool isGoing { get; private set; }

    /// <summary>From 0 to 1.</summary>
    public float DownloadProgress { get; private set; }

    public string MachineName
    {
        get => machineName;
        set
        {
            machineName = value;
            Object.Name = "MachineDisplayRoot_" + value;
            foreach (var listener in updateListeners) (listener.machineName, listener.machineRoot) = (value, this);
        }
    }

    /// <summary>The download has begun, come further, or ended in whatever way.</summary>
    public void ShowDownload(float progress)
    {
        DownloadProgress = progress;
        if (currentState != MachineButtonState.uninitialized) updateButtonDisplay(currentState, soft: lastDownloadingState && Downloading);
    }

    /// <param name="soft">Nothing has changed but the progress of the download.</param>
    public void updateButtonDisplay(MachineButtonState state, bool soft = false)
    {
        (currentState, lastDownloadingState) = (state, Downloading);
        if (soft)
        {
            foreach (var listener in updateListeners) listener.softUpdate(state);
            return;
        }

        // a machine on its way shows how far it is, and nothing else
        if (Downloading) state = MachineButtonState.uninitialized;
        t_comingSoonLabel.SetActive(state == MachineButtonState.comingSoon);
        t_newMachineLabel.SetActive(state == MachineButtonState.newmachine);
        c_leftLockSquare.SetActive(state == MachineButtonState.lockedLevel);
        c_popOutYellowBanner.SetActive(state is MachineButtonState.lockedLevel or MachineButtonState.vipLocked);
        var isPlain = state is not (MachineButtonState.uninitialized or MachineButtonState.comingSoon or MachineButtonState.adventureLocked
            or MachineButtonState.limitedTimeEventAvailable or MachineButtonState.limitedTimeEventLocked or MachineButtonState.limitedTimeEventUnavailable);
        b_infoButton.SetActive(AvailableAndDownloaded && isPlain && !ShowsBanner);
        b_bigWinCollection.SetActive(isPlain && state != MachineButtonState.availableWMachineLevel && !ShowsBanner);
        b_limitedTimeEvent.SetActive(state is MachineButtonState.limitedTimeEventAvailable or MachineButtonState.limitedTimeEventLocked);
        foreach (var listener in updateListeners) listener.onUpdate(state);
    }

    /// <summary>Lets the button shrink away; the others close up.</summary>
    public void MarkToDestroy()
    {
        const float seconds = 0.35f;
        if (isGoing) return;
        isGoing = true;
        Object.ScaleTo(0.01f, seconds).Then(() => MachineStateManager_03.Instance?.RemoveMachine(this));
    }
}
