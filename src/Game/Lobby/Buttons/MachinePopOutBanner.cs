namespace Brightwin;

/// <summary>Comes up for a moment when a locked machine is tapped.</summary>
public sealed class MachinePopOutBanner : MachineDisplay
{
    public SceneObject bannerRoot;

    /// <summary>Says which level is meant: the player's own or that of a VIP.</summary>
    public Label kindLabel;

    public float timeToHideBanner = 3.5f;

    public override void onUpdate(MachineStateManager_03.MachineButtonState state)
    {
        kindLabel.text = Localization.Localize(state == MachineStateManager_03.MachineButtonState.vipLocked ? "vip_upper" : "level_upper");
        hideBanner();
    }

    void OnLockedClicked()
    {
        hideBanner();
        bannerRoot.SetActive(true);
        CallLater(nameof(hideBanner), timeToHideBanner);
    }

    void hideBanner()
    {
        CancelCalls();
        bannerRoot.SetActive(false);
    }
}
