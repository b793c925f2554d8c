namespace Brightwin;

/// <summary>Comes up for a moment when a locked machine is tapped.</summary>
public sealed class MachinePopOutBanner : MachineDisplay
{
    public SceneObject bannerRoot;
    public float timeToHideBanner = 3.5f;

    public override void onUpdate(MachineStateManager_03.MachineButtonState state) => hideBanner();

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
