/*
 * Keeps two running counts in Prefs and sends the tracking events for ads; ApplovinMaxPlugin calls
 * it as ads show, are clicked or earn a reward. VideoRewarded and Clicked raise their stored count
 * first and pass the result to Track, which sends an extra event at chosen counts.
 */
namespace Brightwin;

/// <summary>Counts the ads that were seen and clicked, and reports them with their milestones.</summary>
static class AdReports
{
    const string TIMES_SEEN_REWARDED_VIDEO = "times_seen_rewarded_video", TIMES_AD_CLICKED = "times_ad_clicked";

    /// <summary>Videos that were watched to their reward, ever.</summary>
    public static int TimesSeenRewardVideo { get => Prefs.GetInt(TIMES_SEEN_REWARDED_VIDEO); set => Prefs.SetInt(TIMES_SEEN_REWARDED_VIDEO, value); }

    /// <summary>Ads of all kinds that were clicked, ever.</summary>
    public static int TimesAdClicked { get => Prefs.GetInt(TIMES_AD_CLICKED); set => Prefs.SetInt(TIMES_AD_CLICKED, value); }

    public static string BannerEntryPoint =>
        GameLevelLoadLogic.InGame ? "Banner Game Scene" : $"FallBack Tracking {GameLevelLoadLogic.GetCurrentLoadedScene()}";

    public static string InWords(Enum place) => place.ToString().Replace('_', ' ');

    public static void InterstitialSeen()
    {
        App.Player.AdsCount++;
        App.Tracker.track(Events.AD_SEEN_ALL);
        App.Tracker.track(Events.AD_SEEN_INTERSTITIAL);
    }

    /// <summary>
    /// Sends no AD_SEEN_ALL, because ShowVideo has already tracked it when the video began.
    /// </summary>
    public static void VideoRewarded()
    {
        App.Tracker.track(Events.AD_SEEN_REWARDED_VIDEO);
        Track(Events.REWARDED_VIDEO, ++TimesSeenRewardVideo, [5, 10, 15, 20, 25]);
    }

    public static void Clicked(string kind, string adUnit, string entryPoint)
    {
        // Set on a click without a purchase so far; nothing here clears it.
        if (App.Player.TotalPurchase <= 0) Prefs.SetInt("altPayer", 1);
        Track(Events.AD_CLICKED_ADJUST, ++TimesAdClicked, [5, 10, 15, 20, 30]);
        App.Tracker.track(Events.AD_CLICKED, new() { ["TYPE"] = kind, ["tag"] = adUnit, ["Entry Point"] = entryPoint });
    }

    static void Track(string eventName, int count, int[] milestones)
    {
        App.Tracker.track(eventName);
        // Only an exact hit counts: at 5 the extra event ends in "_05", and at 6 there is none.
        if (milestones.Contains(count)) App.Tracker.track($"{eventName}_{count:00}");
    }
}
