namespace Brightwin;

/// <summary>The way to be rid of the ads, beside the banner.</summary>
public sealed class AdsControlButton : Component
{
    public SceneObject button;

    protected override void OnStart() => OnUpdate();

    // the server may switch it off while the banner shows
    protected override void OnUpdate() => button.SetActive(AdsUIController.Instance is { BannerShowing: true } && AdsManager.Instance.AdsControlEnabled());

    void ShowAdsControl()
    {
        PurchaseProxy.CurrentPurchasePoint = TrackerPurchasePoints.remove_ads_control_gameplay;
        AdsControlPopup.Show();
    }
}
