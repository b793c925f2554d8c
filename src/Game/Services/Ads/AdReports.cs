namespace Brightwin;

/// <summary>Counts the ads that were seen and clicked, and reports them with their milestones.</summary>
static class AdReports
{
    public const string AnySeen = "ad_seen_all";

    const string TIMES_SEEN_REWARDED_VIDEO = "times_seen_rewarded_video", TIMES_AD_CLICKED = "times_ad_clicked";

    public static string BannerEntryPoint =>
        GameLevelLoadLogic.InGame ? "Banner Game Scene" : $"FallBack Tracking {GameLevelLoadLogic.GetCurrentLoadedScene()}";

    public static string InWords(Enum place) => place.ToString().Replace('_', ' ');

    public static void InterstitialSeen()
    {
        App.Player.AdsCount++;
        App.Tracker.track(AnySeen);
        App.Tracker.track("ad_seen_interstitial");
    }

    public static void VideoRewarded()
    {
        App.Tracker.track("ad_seen_rewarded_video");
        Count(TIMES_SEEN_REWARDED_VIDEO, "rewarded_video", [5, 10, 15, 20, 25]);
    }

    public static void Clicked(string kind, string adUnit, string entryPoint)
    {
        if (App.Player.TotalPurchase <= 0) Prefs.SetInt("altPayer", 1);
        Count(TIMES_AD_CLICKED, "ad_clicked", [5, 10, 15, 20, 30]);
        App.Tracker.track("Ad Clicked", new() { ["TYPE"] = kind, ["tag"] = adUnit, ["Entry Point"] = entryPoint });
    }

    static void Count(string key, string eventName, int[] milestones)
    {
        var count = Prefs.GetInt(key) + 1;
        Prefs.SetInt(key, count);
        App.Tracker.track(eventName);
        if (milestones.Contains(count)) App.Tracker.track($"{eventName}_{count:00}");
    }
}
