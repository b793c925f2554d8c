/*
 * Turns the server's ad section into three AdConfig objects and some loose settings, which
 * AdsManager consults. Read() sets the video buttons first, then hands the section to
 * Read(section), which goes through it in a fixed order and writes values as it goes. A
 * FormatException or OverflowException ends that pass: what was written stays, and the rest keeps
 * its earlier values. AdsManager calls Read() when it is created and again on each OnDataReady.
 */
using System.Globalization;

namespace Brightwin;

/// <summary>Where the machine screen offers credits for a video.</summary>
public enum GameVideoButton { Nowhere, BesideReels, BesideStore }

/// <summary>What the server says about ads. A value that a later section doesn't mention stays as it was.</summary>
public sealed class AdKnobs
{
    const string Section = "ad_display";
    const string ADS_UNLOCK_LVL = "25", REWARDED_VIDEO_LAPSED_DAYS = "8";

    public readonly AdConfig videoConfig = new(), bannerConfig = new(), interstitialConfig = new();

    /// <summary>Level at which the game of the week opens.</summary>
    public int playerLevel_gotw = 12;

    public string remAdsPricePoint = "11.99";
    public int spinsToShowNoAds = 100;
    public int cooldownDaysToShowNoAds = 7;
    public decimal videoAdRewardValue;

    /// <summary>All that the server says of the windows around videos.</summary>
    public Dictionary<string, object?> videoPopupValues { get; set; } = [];

    /// <summary>A video is offered when the store closes without a purchase.</summary>
    public bool postStoreVideoAd = true;

    public bool adsControlGameSceneButtonEnabled;

    /// <summary>The lobby offers a video beside the way into the store.</summary>
    public bool lobbyVideoButton;

    public GameVideoButton gameVideoButton;

    /// <summary>Reads the section, up to the first value that is missing or makes no sense.</summary>
    public void Read()
    {
        var section = KnobsModel.Of(Section);
        // With fewer than two keys the section counts as empty: both buttons go off and all else
        // stays.
        var isEmpty = section.getKeys().Count < 2;
        // the buttons for videos go by this section alone, and don't wait for the rest to be complete
        ReadButtons(isEmpty ? null : section.getJsonDictionary("video_ads"));
        if (isEmpty) return;

        try
        {
            Read(section);
        }
        catch (Exception e) when (e is FormatException or OverflowException)
        {
            Log.Exception(e, $"The knobs \"{Section}\" were read only in part");
        }
    }

    void ReadButtons(JsonDictionary? videos)
    {
        // Both buttons are set afresh on each read: a missing or unreadable "fb_l" gives false, a
        // missing or unreadable "gsb_ver" gives 0, which is Nowhere, and "2" gives BesideStore.
        lobbyVideoButton = bool.TryParse(videos?.getString("fb_l"), out var inLobby) && inLobby;
        gameVideoButton = (GameVideoButton)WholeOr(videos?.getString("gsb_ver"), 0);
    }

    /// <summary>
    /// The order matters on a failure: if "banner_ads" lacks "level", the banner's Enabled has
    /// already changed, but interstitials, videos and the reward are not reached.
    /// </summary>
    void Read(JsonDictionary section)
    {
        if (section.getString("android_playerLevel_gotw", null) is not null) playerLevel_gotw = section.getInt("android_playerLevel_gotw");
        // Both numbers are parsed up here, so a bad one stops the read before any AdConfig is
        // touched.
        var idleMinutes = Lenient(Text(section, "android_minutes_displayAd", "-1"));
        var spins = Lenient(Text(section, "android_games_to_show", "-1"));

        if (section.getJsonDictionary("banner_ads") is { } banner) ReadSwitchAndLevel(banner, bannerConfig);
        if (section.Contains("ac_gsb")) adsControlGameSceneButtonEnabled = bool.Parse(Text(section, "ac_gsb", "false"));
        remAdsPricePoint = section.getSafeString("raf_p", remAdsPricePoint)!;
        if (section.getJsonDictionary("n_a") is { } prompt)
        {
            spinsToShowNoAds = prompt.getInt("sts", spinsToShowNoAds);
            cooldownDaysToShowNoAds = prompt.getInt("p_c", cooldownDaysToShowNoAds);
        }
        if (section.getJsonDictionary("interstitial_ads") is { } interstitials) ReadInterstitials(interstitials, spins, idleMinutes);
        if (section.getJsonDictionary("video_ads") is { } videos) ReadVideos(videos);
        ReadReward(section.getData());
    }

    static void ReadSwitchAndLevel(JsonDictionary kind, AdConfig config)
    {
        config.Enabled = bool.Parse(Required(kind, "enabled", "true"));
        config.UnlockLevel = Lenient(Required(kind, "level", ADS_UNLOCK_LVL));
    }

    void ReadInterstitials(JsonDictionary kind, int spins, int idleMinutes)
    {
        // A missing "interstitial_ads" is skipped by the caller, but a missing "on_level" inside
        // it ends the read.
        var onLevel = kind.getJsonDictionary("on_level") ?? throw Missing("on_level");
        // False here only keeps the scene change off the list below; it doesn't switch full-screen
        // ads off.
        var atSceneChange = bool.Parse(Text(onLevel, "enabled", "true"));
        interstitialConfig.InterstitialSeconds = Lenient(Text(onLevel, "seconds", "60"));
        interstitialConfig.UnlockLevel = Strict(Text(onLevel, "level", ADS_UNLOCK_LVL));
        interstitialConfig.InterstitialSpins = spins;
        interstitialConfig.InterstitialIdleMinutes = idleMinutes;

        // Built apart and assigned last, so a bad switch leaves the earlier list whole. With spins
        // 20 and idleMinutes -1, OnSpinComplete is added and OnIdle is not.
        List<InterstitialContext> allowed = [];
        if (bool.Parse(Text(kind, "on_quit", "true"))) allowed.Add(InterstitialContext.OnAppQuit);
        if (bool.Parse(Text(kind, "on_minimize", "true"))) allowed.Add(InterstitialContext.OnMinimize);
        if (atSceneChange) allowed.Add(InterstitialContext.OnLevelComplete);
        if (spins > 0) allowed.Add(InterstitialContext.OnSpinComplete);
        if (idleMinutes > 0) allowed.Add(InterstitialContext.OnIdle);
        interstitialConfig.AllowedContext = allowed;
    }

    void ReadVideos(JsonDictionary kind)
    {
        ReadSwitchAndLevel(kind, videoConfig);
        videoConfig.PayEnabled = bool.Parse(Required(kind, "pay_enabled", App.Player.playerBucket == "A" ? "false" : "true"));
        videoConfig.RewardedVideoLapsedDays = Strict(Required(kind, "laps_days", REWARDED_VIDEO_LAPSED_DAYS));
        if (kind.getDictionary("popup") is not { } values) return;

        videoPopupValues = values;
        // Text other than true or false, such as "1", turns the offer off here instead of ending
        // the read.
        if (new JsonDictionary(values).getString("en", null) is { } text) postStoreVideoAd = bool.TryParse(text, out var isOn) && isOn;
    }

    /// <summary>
    /// A missing reward keeps the earlier amount, while a negative or unreadable one sets it to 0;
    /// neither ends the read.
    /// </summary>
    void ReadReward(Dictionary<string, object?> section)
    {
        if (!section.TryGetValue("video_ad_reward", out var reward)) Log.Error("not finding video_ad_reward");
        else if (StoredText.TryDecimal(reward as string, out var credits) && credits >= 0) videoAdRewardValue = credits;
        else
        {
            videoAdRewardValue = 0;
            Log.Error("unable to parse video ad reward of " + Json.TextOf(reward));
        }
    }

    static string Text(JsonDictionary values, string key, string usual) => values.getString(key, usual)!;

    /// <summary>
    /// The key itself must be there, or the exception ends the read; whenNull doesn't stand in for
    /// an absent key.
    /// </summary>
    static string Required(JsonDictionary values, string key, string whenNull) => values.getData().ContainsKey(key) ? Text(values, key, whenNull) : throw Missing(key);

    static FormatException Missing(string key) => new($"Expected the key \"{key}\".");

    /// <summary>
    /// Takes thousands separators and a zero fraction: "1,000" gives 1000 and "5.0" gives 5, while
    /// "5.5" throws an OverflowException.
    /// </summary>
    static int Lenient(string text) => int.Parse(text, NumberStyles.Any, CultureInfo.InvariantCulture);

    static int WholeOr(string? text, int otherwise) => int.TryParse(text, NumberStyles.Any, CultureInfo.InvariantCulture, out var number) ? number : otherwise;

    /// <summary>
    /// Takes only digits with a leading sign and surrounding blanks; "1,000" throws a
    /// FormatException.
    /// </summary>
    static int Strict(string text) => int.Parse(text, NumberStyles.Integer, CultureInfo.InvariantCulture);
}
