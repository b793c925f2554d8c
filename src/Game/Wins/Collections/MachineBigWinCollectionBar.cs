namespace Brightwin;

/// <summary>The stars or diamonds on a machine's button in the lobby; a tap tells more.</summary>
public sealed class MachineBigWinCollectionBar : MachineDisplay
{
    public BigWinCollectionDisplay display;

    protected override void OnCreate() => NotificationCenter.Observe(this, BigWinCollectionsManager.OnBigWinsReloaded);

    void OnBigWinsReloaded() => display.Show(machineName);

    public override void onUpdate(MachineStateManager_03.MachineButtonState state) => display.Show(machineName);

    void OnClick()
    {
        // the machine that is being entered stays the one that wins count for
        if (MachineStateManager_03.Instance is not { levelIsLoading: true }) BigWinCollectionsManager.showCollectionInfo(machineName);
    }
}
