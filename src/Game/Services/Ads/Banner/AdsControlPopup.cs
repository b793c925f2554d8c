/*
 * Fills the window with the price of the package that removes ads, the count of watched videos and
 * the time left without ads, and turns the two taps into a purchase or a video. OnEnable fetches
 * the package before UpdateLogic reads it. Both taps pass CheckConnection first, and a message
 * shown in place of the window gets Show as its callback, which brings the window back.
 */
namespace Brightwin;

/// <summary>Two ways to be rid of the ads: for good by a purchase, or for a day by watching videos.</summary>
public sealed class AdsControlPopup : FrameSkipper, HasEnd
{
    public Label removeAdsText, bonusCoinsText, watchVideosText, videoProgressText, noAdsBalanceText;
    public Slider videoProgress;

    PurchaseModel removeAdsPackage = null!;

    /// <summary>Any purchase takes the ads away.</summary>
    public bool IsOver => App.Player.TotalPurchase > 0;

    /// <summary>
    /// A period that has ended adds zero and takes nothing from the other: three hours left on one
    /// and an end an hour ago on the other make three hours, not two.
    /// </summary>
    static TimeSpan TimeWithoutAds => Until(AdsManager.LastPurchaseCooldownEnd) + Until(AdsManager.AdsCooldownEnd);

    public static void Show() => ConnectionlessPopupManager.EnableWindow<AdsControlPopup>();

    /// <summary>
    /// The first arm that fits wins, and smaller units are cut off, not rounded: 25 h 59 m gives
    /// "1d 1h", 59.5 minutes give "59m 30s", and zero gives "0s".
    /// </summary>
    public static string InTwoUnits(TimeSpan time) => time switch
    {
        { TotalDays: >= 1 } => $"{time.Days}d {time.Hours}h",
        { TotalHours: >= 1 } => $"{time.Hours}h {time.Minutes}m",
        { TotalMinutes: >= 1 } => $"{time.Minutes}m {time.Seconds}s",
        _ => $"{time.Seconds}s",
    };

    /// <summary>The count is kept here and not in the window, which a change of scene may have closed meanwhile.</summary>
    internal static void CountVideo()
    {
        AdsManager.AdsWatched++;
        if (ConnectionlessPopupManager.EnableWindow<AdsControlPopup>() is { Running: true } popup) popup.UpdateLogic();
    }

    protected override void OnEnable()
    {
        removeAdsPackage = RemoveAdsPurchaseHandler.GetDefaultPackage();
        watchVideosText.text = Localization.Format("watch_x_videos_upper", AdsManager.RequiredVideos);
        UpdateLogic();
    }

    protected override void UpdateLogic()
    {
        removeAdsText.text = $"{Localization.Localize("remove_ads_upper")} {Localization.Format("for_price", removeAdsPackage.LocalPrice)}";
        // what is on its way brings what it promised, and not what another would
        bonusCoinsText.text = App.Purchases.IsOrdered(PurchaseProxy.NoAds) ? "" : Localization.Format("plus_x_bonus", PackageOffer.Of(removeAdsPackage).Total.InFull());
        videoProgressText.text = $"{AdsManager.AdsWatched}/{AdsManager.RequiredVideos}";
        // The cast comes before the division, so 2 of 5 gives 0.4 and not a whole-number 0.
        videoProgress.value = (float)AdsManager.AdsWatched / AdsManager.RequiredVideos;
        noAdsBalanceText.text = InTwoUnits(TimeWithoutAds);
    }

    static TimeSpan Until(DateTime end) => end > DateTimeCheat.UtcNow ? end - DateTimeCheat.UtcNow : TimeSpan.Zero;

    void OnClickRemoveAds()
    {
        if (!CheckConnection()) return;
        // A point set by the button beside the banner is kept; any other is replaced, before the
        // purchase starts.
        if (PurchaseProxy.CurrentPurchasePoint != TrackerPurchasePoints.remove_ads_control_gameplay)
            PurchaseProxy.CurrentPurchasePoint = TrackerPurchasePoints.Remove_Ads;
        PurchaseProxy.PurchaseRemoveAds(removeAdsPackage.InternalId);
        Close();
    }

    void OnClickWatchVideos()
    {
        if (!CheckConnection()) return;
        if (BonusVideoController.VideoReady)
        {
            // The window stays open here, while the branch without a video closes it.
            BonusVideoController.Instance!.TryToPlayAd(VideoAdType.adControl);
            return;
        }
        VideoNotAvailablePopup.ShowPopup(Localization.Localize("video_not_available"), _ => Show());
        Close();
    }

    bool CheckConnection()
    {
        if (Network.IsReachable) return true;
        NoConnectionPopup.ShowPopup("AdsControl", Localization.Localize("no_internet"), _ => Show());
        Close();
        return false;
    }

    void Close() => Object.SetActive(false);
}
