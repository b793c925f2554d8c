/*
 * Builds the rich text that debug windows show about window queues, notifications, ads, analytics,
 * fonts and the screen. Nothing is kept between calls: a method reads the services as they are and
 * returns a finished string, so KSGHUDWindow can take it as its callback and ask again in every
 * frame. That window keeps only the end of a text longer than its MostLetters, so the builders
 * with long logs shorten these themselves before they put headings above them. The ads text is
 * joined from five smaller ones, of which some can also be asked for alone.
 */
using System.Text;
using System.Text.RegularExpressions;

namespace Brightwin;

/// <summary>What the HUDs say about windows, ads, analytics and the other services.</summary>
public static class AppTraces
{
    /// <summary>
    /// Both are measured against KSGHUDWindow.MostLetters, which is 11,000: a log cut to about
    /// 10,000 letters leaves some 1,000 for the names and colour tags around it. The 40 are set
    /// aside for the heading of each tracker. Raising either without a look at that limit lets the
    /// window cut off the top.
    /// </summary>
    const int LettersOfHeading = 40, LettersOfLog = 10_000;

    static AdsManager Ads => AdsManager.Instance;

    /// <summary>
    /// Only the log is shortened, since the names above it, with their opening tags, must outlast
    /// the window's own clipping. Without a manager both parts come out empty.
    /// </summary>
    public static string getQueuedWindowsString() => $"{GetWindowNames()}\n<color=#D5CF01><size=8>{Newest(OtherWindowsManager.Instance?.GetLog() ?? "")}</size></color>";

    internal static string GetWindowNames() => OtherWindowsManager.Instance is not { } queue
        ? ""
        : $"<color=#AAFFBB>Active: </color>{queue.GetActiveWindowsCount()}  <color=#77BB55>Queued: </color>{queue.GetQueuedWindowsCount()}"
        + $"\n\n<color=#AAFFBB>{queue.GetActiveWindowNames()}</color>\n<color=#77BB66>{queue.GetQueuedWindowNames()}</color>";

    /// <summary>
    /// The status is added after the log has been shortened, so it stays at the end, which is the
    /// part that the window keeps.
    /// </summary>
    public static string getLocalNotifcationsString() =>
        $"<color=#BDFD08><size=8>{Newest(Listing.Lines(LocalNotificationsPlugin.Trace.Lines))}\n{StatusOfReminders()}</size></color>";

    public static string getLastHitWindowString() => "LastHit: " + (Pointer.Over?.Path.Replace("\"", "") ?? "None");

    public static string getKnobsData() => PrettyPrint.printJSON(App.Knobs?.getKnobsData());

    public static string getAdsInfoWindowString() => Listing.Lines([ScreenInfo(), AdsVideos(), VideoAdInfo(), AdInfo(), NoAdsInfo()]);

    /// <summary>The newest of each service, as many as the window shows: of a longer text it would leave these out.</summary>
    public static string getDataInDBEvents()
    {
        var text = new StringBuilder("Tracked Events\n");
        foreach (var tracker in App.Tracker.Trackers)
        {
            text.Append($"\n {tracker.pluginName.ToUpperInvariant()}: \n");
            // The window's letters are shared out evenly: with four trackers each gets 11,000 / 4
            // - 40 = 2,710. Without trackers the loop doesn't run, so nothing is divided by zero.
            var room = KSGHUDWindow.MostLetters / App.Tracker.Trackers.Count - LettersOfHeading;
            // The test takes each line's length, colour tags included, from the room as it goes,
            // so the query may be run through only once. It stops at the first line that doesn't
            // fit, even if a shorter one follows, and counts on a Stash that begins with the
            // newest.
            foreach (var line in tracker.Stash.Select(sent => $"\n--> {InColour(sent)}\n").TakeWhile(line => (room -= line.Length) >= 0)) text.Append(line);
        }
        return text.ToString();
    }

    /// <summary>Events carry the colours of the game's labels, which this window's label would show as text.</summary>
    static string InColour(TrackedEvent sent) => Regex.Replace($"{sent}", @"\[([0-9a-f]{6})\]", "<color=#$1>").Replace("[-]", "</color>");

    public static string getSecretGiftLogicTraceString()
    {
        var level = PlayerLevelUpEconomy.GetNextLevelOccurrence(App.Player.level, PlayerLevelUpEconomy.LevelUpRewardType.SECRET_GIFT);
        // The largest int is the answer for no such level, so it has to be caught before an amount
        // is asked for.
        var next = level == int.MaxValue
            ? "No level gives one"
            : new Listing { { "next at level", level }, { "amount", $"{PlayerLevelUpEconomy.GetSecretGiftAmountForLevel(level):#,##0}" } }.ToString();
        return $"{next}\n{Economy.BetPlacedDebugLog()}";
    }

    public static string RatingInfo() =>
        $"Rate: Available = Unlocked:{ReviewPromptManager.IsUnlocked}, HasRated: {ReviewPromptManager.HasRatedApp}";

    /// <summary>A service that has nothing to complain of says nothing.</summary>
    public static string StatusOf(PluginObserverManager.ObserverType type) =>
        Listing.Lines(PluginObserverManager.Instance.Status(type).Select(one => $"{one.Key}: {(one.Value == "" ? "Working correctly" : one.Value)}"));

    internal static string FontInfo() =>
        $"({FontFace.InUse.Count})\n" + Listing.Lines(FontFace.InUse.Select(face => face.IsBorrowed ? $"<color=#FFCCDD>{face.Name} (dynamic)</color>" : face.Name));

    internal static string ScreenInfo() => $"{Screen.Width}x{Screen.Height} <color=#999999>AR: {Screen.Aspect:n3}</color>";

    /// <summary>The end of a log, so that the window doesn't cut off what stands before it.</summary>
    static string Newest(string log) => log.Length > LettersOfLog ? log[log.IndexOf('\n', log.Length - LettersOfLog)..] : log;

    static string StatusOfReminders() => "<color=#54ECF6>======================= STATUS =======================\nAvailable(): True\n\t - enabled: True\n\t - initialized: True"
        + $"\nIsNotificationEnabled(): {LocalNotificationsPlugin.AllOn}\n\t - see Available \n\t - notification_status: {LocalNotificationsPlugin.AllOn}</color>";

    static string AdsVideos() =>
        $"Ad Networks Status\n\n{StatusOf(PluginObserverManager.ObserverType.AdNetwork)}\n"
        + $"\n\nNon Buyer Score: {AdsNonBuyerScore.Instance.Score}{(AdsNonBuyerScore.Instance.ShowAnAd ? ", unlikely to buy" : "")}"
        + $"\nVideos watched: {AdReports.TimesSeenRewardVideo}  Ads clicked: {AdReports.TimesAdClicked}\n{Ads.Knobs.interstitialConfig}";

    internal static string VideoAdInfo() =>
        $"<color=#44ffff>%%%%%%% VIDEOS INFO %%%%%%%</color> \n AdsManager.Instance.VideoEnabled(): {Ads.VideoEnabled()}"
        + $"\n ***** AdsManager.Instance.PlayerIsPurchaser(): {AdsManager.PlayerIsPurchaser()}\n SponsorPayPlugin.OffersAvailable: {SponsorPayPlugin.OffersAvailable}";

    /// <summary>
    /// The "!" in the labels is applied to the values too: for a purchaser the first line reads
    /// False, and True on all three means that none of these checks holds.
    /// </summary>
    internal static string AdInfo() =>
        $"<color=#44ffff>####### ADS INFO #######</color> \n  !AdsManager.Instance.PlayerIsPurchaser() {!AdsManager.PlayerIsPurchaser()}"
        + $"\n  !AllowedDevices.isLowEndDevice() {!CompanyDevices.isLowEndDevice()}"
        + $"\n  !AllowedDevices.isRunningOutOfMemory() {!CompanyDevices.isRunningOutOfMemory()}\nApp.Player.TotalPurchase: {App.Player.TotalPurchase}\n";

    /// <summary>
    /// The time of the last showing is kept as a whole number and becomes a date only here.
    /// </summary>
    static string NoAdsInfo() =>
        $"<color=#44ffff>##### REMOVE ADS INFO ######</color> \n  PricePoint: {AdsManager.RemoveAdsPricePoint}"
        + $"\n  Spins: {Prefs.GetInt("noads_spin_count")}/{Ads.Knobs.spinsToShowNoAds}\n  Cooldown Days: {Ads.Knobs.cooldownDaysToShowNoAds} "
        + $"LastSeen: {JsonDictionary.ConvertToUTC(Prefs.GetInt("noads_last_seen"))}";
}
