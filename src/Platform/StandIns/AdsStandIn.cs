namespace Brightwin.Platform;

/// <summary>What the ad service has in stock.</summary>
public enum AdsMood
{
    /// <summary>Only videos, so that scripts and tests meet no ad that they haven't asked for.</summary>
    Videos,

    Normal,
    None,

    /// <summary>Its ads seem ready and then can't be shown.</summary>
    Failing,
}

/// <summary>Advertises the game's own machines: on a banner, on a page to close, and in a video that pays when it is watched out.</summary>
public sealed class AdsStandIn : StandIn
{
    const string Video = "Rewarded", Page = "Interstitial";
    const float VideoSeconds = 5;

    SampleAd? banner;
    Action? bannerClicked;
    int adsShown;

    /// <summary>Videos are always in stock; a page has to be ordered.</summary>
    bool pageIsLoaded;

    protected override string[] Plugins => ["AdService"];

    public AdsMood Mood { get; set; }

    bool HasPages => Mood is AdsMood.Normal or AdsMood.Failing;

    /// <summary>Names of the machines whose pictures it may show; the host knows.</summary>
    public Func<IReadOnlyList<string>> Machines { get; set; } = () => [];

    /// <summary>What the game has said of the player's consent; null before it has said anything.</summary>
    public bool? HasConsent { get; private set; }

    public void initialize(string listener, string key) => Answer(listener, "OnSdkInitialized");

    public void setHasUserConsent(bool given) => HasConsent = given;

    public bool isRewardedReady(string adUnit) => Mood != AdsMood.None;

    public bool isInterstitialReady(string adUnit) => pageIsLoaded && HasPages;

    public void loadRewarded(string listener, string adUnit)
    {
        if (!isRewardedReady(adUnit)) Answer(listener, $"On{Video}LoadFailed", adUnit);
    }

    public void loadInterstitial(string listener, string adUnit)
    {
        pageIsLoaded = HasPages;
        if (!pageIsLoaded) Answer(listener, $"On{Page}LoadFailed", adUnit);
    }

    public void showRewarded(string listener, string adUnit) => Show(Video, listener, adUnit);

    public void showInterstitial(string listener, string adUnit)
    {
        pageIsLoaded = false;
        Show(Page, listener, adUnit);
    }

    public void createBanner(string listener, string adUnit)
    {
        bannerClicked = () => Answer(listener, "OnBannerClicked", adUnit);
        if (Mood == AdsMood.Normal) Answer(listener, "OnBannerLoaded", adUnit);
    }

    public bool showBanner(string adUnit)
    {
        if (Mood != AdsMood.Normal) return false;
        if (banner == null) banner = Open("AdBanner", bannerClicked);
        return true;
    }

    public void showMediationDebugger() => StandInSheet.Show(
        "Ad service",
        $"In stock: {Mood}. Shown in this run: {adsShown}. What shall it have from now on?",
        new("All", () => Mood = AdsMood.Normal), new("None", () => Mood = AdsMood.None), new("Failing", () => Mood = AdsMood.Failing), new("Close"));

    public void hideBanner(string adUnit)
    {
        if (banner != null) banner.Object.Destroy();
        banner = null;
    }

    public void destroyBanner(string adUnit)
    {
        hideBanner(adUnit);
        bannerClicked = null;
    }

    void Show(string kind, string listener, string adUnit)
    {
        void Tell(string message) => Answer(listener, message, adUnit);

        if (Mood == AdsMood.Failing)
        {
            Tell($"On{kind}FailedToDisplay");
            return;
        }
        StandInScreen.TakeInTurn(() => Open("AdPage", () => Tell($"On{kind}Clicked")).Get<AdPage>()!.Begin(
            kind == Video ? VideoSeconds : 0,
            watchedOut =>
            {
                if (watchedOut)
                {
                    Tell("OnRewardReceived");
                    Answer("NativeCallbacks", "setVideoWatcher");
                }
                Tell($"On{kind}Hidden");
            }));
    }

    SampleAd Open(string look, Action? clicked)
    {
        var made = Resources.Load<Template>("prefabs/StandIns/" + look)!.Copy();
        made.Keep();
        var ad = made.Get<SampleAd>()!;
        var machines = Machines();
        ad.Fill(machines.Count > 0 ? machines[adsShown++ % machines.Count] : null, clicked);
        return ad;
    }
}
