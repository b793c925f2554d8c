using static Brightwin.MachineStateManager_03;

namespace Brightwin;

/// <summary>A machine's button in the lobby: shows what belongs to the machine's state and tells its displays.</summary>
public sealed class MachineDisplayRoot_03 : Component
{
    string machineName = "";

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
        if (currentState != MachineButtonState.uninitialized) updateButtonDisplay(currentState);
    }

    public void updateButtonDisplay(MachineButtonState state)
    {
        currentState = state;
        t_comingSoonLabel.SetActive(state == MachineButtonState.comingSoon);
        t_newMachineLabel.SetActive(state == MachineButtonState.newmachine);
        c_leftLockSquare.SetActive(state == MachineButtonState.lockedLevel && !Downloading);
        c_popOutYellowBanner.SetActive(state == MachineButtonState.lockedLevel);
        var isPlain = state is not (MachineButtonState.comingSoon or MachineButtonState.limitedTimeEventAvailable or MachineButtonState.adventureLocked);
        b_infoButton.SetActive(AvailableAndDownloaded && isPlain);
        b_bigWinCollection.SetActive(isPlain && !MachineLeagueDisplay.ShowsBanner(this));
        b_limitedTimeEvent.SetActive(state == MachineButtonState.limitedTimeEventAvailable);
        foreach (var listener in updateListeners) listener.onUpdate(state);
    }
}
