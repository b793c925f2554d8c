namespace Brightwin;

/// <summary>The way to be rid of the ads, beside the banner.</summary>
public sealed class AdsControlButton : Component
{
    AdsUIController? banner;

    public SceneObject button;

    protected override void OnStart()
    {
        banner = AdsUIController.Instance;
        if (banner is not null) banner.OnBannerChanged += Follow;
        Follow(banner is { BannerShowing: true });
    }

    protected override void OnDestroy()
    {
        if (banner is not null) banner.OnBannerChanged -= Follow;
    }

    void Follow(bool bannerShows) => button.SetActive(bannerShows && AdsManager.Instance.AdsControlEnabled());

    void ShowAdsControl()
    {
        PurchaseProxy.CurrentPurchasePoint = TrackerPurchasePoints.remove_ads_control_gameplay;
        AdsControlPopup.Show();
    }
}
