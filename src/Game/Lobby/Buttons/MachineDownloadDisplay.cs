/*
 * Chooses between the download sign and the progress bar from what machineRoot reports, on full
 * updates, and moves only the bar on soft ones.
 */
namespace Brightwin;

/// <summary>On the button of a machine that isn't there yet: the sign that it can be fetched, or how far that has come.</summary>
public sealed class MachineDownloadDisplay : MachineDisplay
{
    public SceneObject b_downloadButton, c_downloadProgress;
    public Slider c_downloadProgress_slider;
    public Label c_downloadProgress_label;

    public override void onUpdate(MachineStateManager_03.MachineButtonState state)
    {
        // During a download the root passes uninitialized, which counts as offered here;
        // AwaitingDownload is false then and keeps the sign hidden.
        var isOffered = state is not (MachineStateManager_03.MachineButtonState.comingSoon or MachineStateManager_03.MachineButtonState.lockedLevel
            or MachineStateManager_03.MachineButtonState.limitedTimeEventAvailable or MachineStateManager_03.MachineButtonState.limitedTimeEventLocked
            or MachineStateManager_03.MachineButtonState.adventureLocked);
        b_downloadButton.SetActive(machineRoot.AwaitingDownload && isOffered);
        c_downloadProgress.SetActive(machineRoot.Downloading);
        // The root sends no soft update after a full one, so the bar gets its first value here.
        softUpdate(state);
    }

    public override void softUpdate(MachineStateManager_03.MachineButtonState state)
    {
        if (!machineRoot.Downloading) return;
        c_downloadProgress_slider.value = machineRoot.DownloadProgress;
        // A progress of 0.256 reads 26%.
        c_downloadProgress_label.text = $"{machineRoot.DownloadProgress * 100:0}%";
    }
}
