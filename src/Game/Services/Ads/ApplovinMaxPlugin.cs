using System.Numerics;

namespace Brightwin;

/// <summary>The only class that talks to the ad service. The service's events are messages to this object.</summary>
public sealed class ApplovinMaxPlugin : MonoSingleton<ApplovinMaxPlugin>, PluginObserver
{
    const string Plugin = "AdService";
    const float SecondsBeforeStart = 5, SecondsBeforeFirstVideo = 5, RetryLoadAd = 2;
    const int MinutesUntilCalledBack = 5;

    /// <summary>The banner's part of the screen's height.</summary>
    const float BannerShare = 0.092f;

    Action<bool>? IncentivizedVideoCallback;
    MaxInterstitialTag currInterstitialsTag;
    bool initialized, bannersFetched, awaitsReward;

    /// <summary>A video or a full-screen ad has gone: true when it was seen, false when it could not be shown.</summary>
    public event Action<bool>? AdEnded;

    public MaxVideoAdTag CurrentVideoAdTag { get; private set; }

    /// <summary>Lets the staff see the game as it is without videos.</summary>
    public bool hack_noVideoAdsAvailable { get; set; }

    /// <summary>The strip at the top that the banner takes, in pixels; empty until one has shown.</summary>
    public Vector4 BannerDimensions { get; private set; }

    public string pluginName => "Videos";

    public bool isInitialized => initialized;

    public bool isWorking => IsVideoAvailable();

    public string errorMessage => !initialized ? "Not initialized!" : isWorking ? "" : "None is ready";

    static AndroidConfig Units => App.Configuration!.appConfig.Free_Android!;

    public PluginObserverManager.ObserverType getType() => PluginObserverManager.ObserverType.AdNetwork;

    /// <param name="callback">Told once for each video that began whether it has earned its reward.</param>
    public void SetIncentivizedVideoCallback(Action<bool> callback) => IncentivizedVideoCallback = callback;

    public bool IsVideoAvailable() => !hack_noVideoAdsAvailable && Native.AskFlag(Plugin, "isRewardedReady", Units.rewardedVideAdUnitId);

    /// <summary>Starts the ad service, once.</summary>
    public void InitializeMediation()
    {
        if (!initialized) Native.Call(Plugin, "initialize", Name, App.Configuration!.appConfig.APPLOVIN_SDK_KEY);
    }

    public bool ShowVideo(MaxVideoAdTag tag)
    {
        if (!IsVideoAvailable())
        {
            LoadRewardedVideo();
            CurrentVideoAdTag = MaxVideoAdTag.none;
            return false;
        }

        (CurrentVideoAdTag, awaitsReward) = (tag, true);
        Show("showRewarded", Units.rewardedVideAdUnitId);
        App.Tracker.track(Events.AD_SEEN_ALL);
        return true;
    }

    public bool ShowInterstitial(InterstitialContext context, MaxInterstitialTag adTag)
    {
        var isShown = AdsManager.Instance.InterstitialEnabled(context) && CheckInterstitialAvailable();
        D.Log(DFilters.dev.NA, DFilters.s.AD_WRAPPER, D.vLog, Object, context, isShown ? ": an ad shows" : ": no ad");
        if (!isShown) return false;

        currInterstitialsTag = adTag;
        AdReports.InterstitialSeen();
        Show("showInterstitial", Units.interstitialAdUnitId);
        return true;
    }

    /// <summary>The ad service's own test screen, which only opens on the company's devices.</summary>
    public void ShowAdMediationSuite()
    {
        if (CompanyDevices.CompanyDevice) Native.Call(Plugin, "showMediationDebugger");
    }

    /// <summary>False when this player gets no banner, or the service has none.</summary>
    public bool ShowBanner()
    {
        if (!AdsManager.Instance.BannerEnabled()) return false;
        BannerDimensions = new(0, 0, 0, BannerShare * Screen.Height);
        if (!bannersFetched) Native.Call(Plugin, "createBanner", Name, Units.bannerAdUnitId);
        bannersFetched = true;
        return Native.AskFlag(Plugin, "showBanner", Units.bannerAdUnitId);
    }

    /// <param name="destroy">Gives the banner up; the next one is made anew.</param>
    public void HideBanner(bool destroy = false)
    {
        Native.Call(Plugin, destroy ? "destroyBanner" : "hideBanner", Units.bannerAdUnitId);
        bannersFetched &= !destroy;
    }

    /// <summary>The service silences the game by itself while an ad plays.</summary>
    public void PauseMusic(bool pause) { }

    /// <summary>One of the networks asks for it on phones of another maker.</summary>
    public void SetFANTrackingFlag(object obj) { }

    protected override void InitMonoSingleton()
    {
        Object.Keep();
        NotificationCenter.Observe(this, GdprPopup.GDPRConsent);
        AdEnded += _ => CallOffReminder();
        PluginObserverManager.Instance.AddObserver(this);
        CallLater(nameof(InitializeMediation), SecondsBeforeStart);
    }

    // the game may have been closed under an ad
    protected override void OnStart() => CallOffReminder();

    protected override void OnPause(bool paused)
    {
        if (!paused) CallOffReminder();
    }

    void OnSdkInitialized()
    {
        initialized = true;
        GDPRConsent();
        CallLater(nameof(LoadRewardedVideo), SecondsBeforeFirstVideo);
    }

    void GDPRConsent()
    {
        if (initialized) Native.Call(Plugin, "setHasUserConsent", !App.Player.Properties.ShouldShowGdprConsent);
    }

    void Show(string method, string adUnit)
    {
        TrackingComponent.CurrentIntent = AppPauseIntent.Ads;
        InterstitialAdsManager.ShowingVideoOrInterstitial = true;
        CallOffReminder();
        LocalNotificationsPlugin.PostNotification(
            NotificationType.AD_CLICK_RECAPTURE,
            DateTimeCheat.UtcNow.AddMinutes(MinutesUntilCalledBack),
            Localization.Localize("ad_click_recapture_notification"),
            new() { ["notification_type"] = "postad" },
            officeHours: false);
        Native.Call(Plugin, method, Name, adUnit);
    }

    /// <summary>The reminder is for a player who leaves through an ad and stays away.</summary>
    static void CallOffReminder() => LocalNotificationsPlugin.KillNotification(NotificationType.AD_CLICK_RECAPTURE);

    bool CheckInterstitialAvailable()
    {
        if (Native.AskFlag(Plugin, "isInterstitialReady", Units.interstitialAdUnitId)) return true;
        LoadInterstitial();
        return false;
    }

    void LoadInterstitial() => Native.Call(Plugin, "loadInterstitial", Name, Units.interstitialAdUnitId);

    void LoadRewardedVideo() => Native.Call(Plugin, "loadRewarded", Name, Units.rewardedVideAdUnitId);

    void Retry(string load)
    {
        if (!IsCallWaiting(load)) CallLater(load, RetryLoadAd);
    }

    void OnBannerLoaded() => App.Tracker.track(Events.AD_SEEN_ALL);

    void OnBannerClicked(string adUnit) => AdReports.Clicked("Banner", adUnit, AdReports.BannerEntryPoint);

    void OnInterstitialLoadFailed() => Retry(nameof(LoadInterstitial));

    void OnInterstitialFailedToDisplay() => EndInterstitial(wasSeen: false);

    void OnInterstitialHidden() => EndInterstitial(wasSeen: true);

    void OnInterstitialClicked(string adUnit) => AdReports.Clicked("Interstitial", adUnit, AdReports.InWords(currInterstitialsTag));

    void EndInterstitial(bool wasSeen)
    {
        LoadInterstitial();
        AdEnded?.Invoke(wasSeen);
    }

    void OnRewardedLoadFailed() => Retry(nameof(LoadRewardedVideo));

    void OnRewardedFailedToDisplay() => EndVideo(wasSeen: false);

    void OnRewardedHidden() => EndVideo(wasSeen: true);

    void OnRewardedClicked(string adUnit) => AdReports.Clicked("Rewarded", adUnit, AdReports.InWords(CurrentVideoAdTag));

    void OnRewardReceived()
    {
        if (!awaitsReward) return;
        TellResult(isRewarded: true);
        AdReports.VideoRewarded();
    }

    void EndVideo(bool wasSeen)
    {
        if (awaitsReward) TellResult(isRewarded: false);
        LoadRewardedVideo();
        AdEnded?.Invoke(wasSeen);
    }

    void TellResult(bool isRewarded)
    {
        awaitsReward = false;
        IncentivizedVideoCallback?.Invoke(isRewarded);
    }
}
