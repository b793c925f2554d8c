namespace Brightwin;

/// <summary>The policy on ads: which kind this player may be shown at this moment. It shows none itself.</summary>
public sealed class AdsManager : MonoSingletonSelfGenerating<AdsManager>
{
    /// <summary>Months without ads after a purchase.</summary>
    public const int CooldownMonths = 1;

    /// <summary>Hours without ads that <see cref="RequiredVideos"/> earn.</summary>
    public const int CooldownHours = 24;

    public const int RequiredVideos = 5;

    const string ADS_WATCHED_COUNT_PREF = "wg_ads_watched_count", ADS_WATCHED_COOLDOWN_PREF = "wg_ads_watched_cooldown", EarnedAtKey = "wg_ads_watched_at";

    /// <summary>What videos have earned.</summary>
    sealed class TimeWithoutAds : StoredRecord<TimeWithoutAds>
    {
        [Stored("wg_ads_watched_running")] public RunningTime running = StoredTimes.Running(EarnedAtKey);
    }

    public AdKnobs Knobs { get; } = new();

    public AdConfig getVideoConfig => Knobs.videoConfig;

    public bool PostStoreVideoAdEnabled => VideoEnabled() && Knobs.postStoreVideoAd;

    /// <summary>No scene is without ads of itself; the kinds of ads ask where the player is.</summary>
    public static bool AdsAllowedByScene => true;

    public static decimal GetVideoAdRewardValue => Instance.Knobs.videoAdRewardValue;

    public static string RemoveAdsPricePoint => Instance.Knobs.remAdsPricePoint;

    /// <summary>False during a time without ads, whether it was bought or earned.</summary>
    public static bool AdsAllowed => !isInPurchaseCooldown && !isInVideoCooldown;

    public static bool isInPurchaseCooldown => LastPurchaseCooldownEnd > DateTimeCheat.UtcNow;

    public static bool isInVideoCooldown => AdsCooldownEnd > DateTimeCheat.UtcNow;

    public static DateTime LastPurchaseCooldownEnd
    {
        get
        {
            var bought = PurchaseTimes.NotedPurchase;
            return DateTimeCheat.UtcNow + PurchaseTimes.Left(bought.AddMonths(CooldownMonths) - bought, PurchaseTimes.Current.withoutAds);
        }
    }

    /// <summary>End of the time without ads that videos have earned.</summary>
    public static DateTime AdsCooldownEnd
    {
        get
        {
            if (!StoredText.TryDate(Prefs.GetString(ADS_WATCHED_COOLDOWN_PREF), out var end)) return DateTime.MinValue;
            if (!StoredText.TryDate(Prefs.GetString(EarnedAtKey), out var earned) || earned > end) return end;
            return DateTimeCheat.UtcNow + Moments.Left(earned, end - earned, TimeWithoutAds.Current.running);
        }
        private set
        {
            Prefs.SetString(ADS_WATCHED_COOLDOWN_PREF, StoredText.Of(value));
            StoredTimes.Store(EarnedAtKey, DateTimeCheat.UtcNow);
            AdsUIController.Instance?.HideUnlessAllowed();
        }
    }

    /// <summary>Videos watched towards the next time without ads, which begins as the count is full.</summary>
    public static int AdsWatched
    {
        get => Prefs.GetInt(ADS_WATCHED_COUNT_PREF);
        set
        {
            if (value == RequiredVideos) GrantHoursWithoutAds();
            Prefs.SetInt(ADS_WATCHED_COUNT_PREF, value == RequiredVideos ? 0 : value);
            PrefsSerializationManager.SavePlayerPrefs();
        }
    }

    /// <summary>Months without ads on top of those that run, for players whom an update has cost theirs.</summary>
    public static void AddAdsWatchedFromVersionUpdate()
    {
        AdsCooldownEnd = RunningEnd.AddMonths(CooldownMonths);
        PrefsSerializationManager.SavePlayerPrefs();
    }

    /// <summary>Reports hours without ads.</summary>
    /// <param name="baseAmount">What it would have been without a bonus.</param>
    public static void TrackAdsWatchedReward(int amountCollected, int baseAmount)
    {
        var facts = new Dictionary<string, object?> { ["Amount Collected"] = amountCollected };
        if (baseAmount < amountCollected) facts["Base Reward"] = baseAmount;
        facts["Source"] = "Remove Ads";
        facts["Type"] = "No Ads";
        App.Tracker.track(Events.ADS_CONTROL_REWARD_COLLECTED, facts);
    }

    /// <summary>Also true for whom an award has freed from ads.</summary>
    public static bool PlayerIsPurchaser() => App.Player.TotalPurchase > 0 || App.Player.no_ads > 1;

    public static bool PlayerShouldSeeAds() => AdsAllowed && !PlayerIsPurchaser();

    public bool VideoEnabled() => Knobs.videoConfig.IsOpenToPlayer;

    public bool BannerEnabled() => Knobs.bannerConfig.IsOpenToPlayer && App.Player.TotalPurchase <= 0;

    public bool AdsControlEnabled() => BannerEnabled() && Knobs.adsControlGameSceneButtonEnabled;

    public bool InterstitialEnabled() => Knobs.interstitialConfig.IsOpenToPlayer && PlayerShouldSeeAds();

    /// <summary>A yes for a change of scene begins the pause until the next one, whether or not an ad follows.</summary>
    public bool InterstitialEnabled(InterstitialContext context)
    {
        var config = Knobs.interstitialConfig;
        if (!config.AllowedContext.Contains(context) || !InterstitialEnabled()) return false;
        if (context != InterstitialContext.OnLevelComplete) return true;
        if ((DateTimeCheat.UtcNow - config.LastInterstitial).Duration().TotalSeconds < config.InterstitialSeconds) return false;

        config.LastInterstitial = DateTimeCheat.UtcNow;
        return true;
    }

    protected override void OnCreate()
    {
        Object.Keep();
        NotificationCenter.Observe(this, News.OnDataReady);
        Knobs.Read();
    }

    void OnDataReady() => Knobs.Read();

    static DateTime RunningEnd => isInVideoCooldown ? AdsCooldownEnd : DateTimeCheat.UtcNow;

    static void GrantHoursWithoutAds()
    {
        AdsCooldownEnd = RunningEnd.AddHours(CooldownHours);
        TrackAdsWatchedReward(CooldownHours, CooldownHours);
    }
}

/// <summary>Asks for an ad as the game starts.</summary>
public sealed class AdsComponent : AppComponent
{
    public AdsComponent(string gameName, string gameObjectName) : base(gameName, gameObjectName) => componentName = nameof(AdsComponent);

    public override bool RunInMainThread => true;

    public override void initializeOnMainThread() => ApplovinMaxPlugin.Instance?.ShowInterstitial(InterstitialContext.OnAppStart, MaxInterstitialTag.None);
}
