using System.Globalization;

namespace Brightwin;

/// <summary>What sends the player out of the game for a while.</summary>
public enum AppPauseIntent { None, HelpShift, Transaction, Ads, Facebook, SmsInviter, Ratings, FAQ }

/// <summary>Reports the sessions: each lasts from a start or a return until the next pause.</summary>
public static class TrackingComponent
{
    /// <summary>What the end of a session tells; ReportParts has the list.</summary>
    internal static readonly StepTable<Player, Dictionary<string, object?>> endFacts = new("a session ends");

    /// <summary>Null while no session runs, as before the player has consented.</summary>
    static readonly PerGame<DateTime?> started = new((DateTime?)null);

    static readonly PerGame<AppPauseIntent> currentIntent = new(AppPauseIntent.None);

    enum AppLaunchTriggers { Organic = 1, Push_Notification, Deeplink, MoreGames, GameOfTheWeek }

    /// <summary>The next end of a session reports it.</summary>
    public static ref AppPauseIntent CurrentIntent => ref currentIntent.Value;

    /// <param name="link">The link or notification that has brought the player, if any.</param>
    public static void TrackLogin(DeeplinkPayload? link)
    {
        // a link that comes while the game is open begins a session of its own
        TrackSessionEnd(byQuitButton: false);
        var now = DateTimeCheat.UtcNow;
        started.Value = now;
        var (trigger, value) = link switch
        {
            { NotificationType: { } type } => (AppLaunchTriggers.Push_Notification, type),
            { Rewards.Count: > 0 } or { Scene: not null } => (AppLaunchTriggers.Deeplink, link.Promo?.ToString() ?? link.Scene ?? "Currency_Reward"),
            _ => TriggerOfReferral(DeeplinkPlugin.GetMoreGamesReferal()),
        };

        App.Tracker.track(Events.SESSION_START, new()
        {
            ["local_time"] = StoredText.Of(DateTimeCheat.Now),
            ["login_trigger"] = trigger.ToString(),
            ["login_trigger_value"] = value,
            ["Time Started"] = StoredText.Of(now),
            ["login_referal"] = link?.Referal ?? "",
        });
        if (trigger == AppLaunchTriggers.Push_Notification) App.Tracker.track(Events.NOTIFICATION_OPEN + value, new() { ["Count"] = 1 });
        if (trigger == AppLaunchTriggers.Deeplink) App.Tracker.track(Events.PROMO_OPEN + (link?.Promo ?? default), new() { ["Count"] = 1 });
        DoubleUpManager.timesOfferedDoubleUp = DoubleUpManager.timesOptedForDoubleUp = 0;
    }

    public static void TrackSessionEnd(bool byQuitButton)
    {
        if (started.Value is not { } begun) return;
        started.Value = null;
        var facts = new Dictionary<string, object?>
        {
            [byQuitButton ? "Quit Button" : "Minimize App"] = true,
            ["Session Duration"] = (DateTimeCheat.UtcNow - begun).TotalSeconds.ToString("##,##0", CultureInfo.InvariantCulture),
            ["Intent"] = CurrentIntent.ToString(),
        };
        endFacts.Run(App.Player, facts);
        App.Tracker.track(Events.SESSION_ENDS, facts);
        CurrentIntent = AppPauseIntent.None;
    }

    /// <summary>Another of the maker's games names itself after the word for the window that has sent the player.</summary>
    static (AppLaunchTriggers, string) TriggerOfReferral(string referral) =>
        referral.Split("networkbonus", 2) is [_, var source] ? (AppLaunchTriggers.MoreGames, source)
        : referral.Split("gameoftheweek") is [_, .., var promoter] ? (AppLaunchTriggers.GameOfTheWeek, promoter)
        : (AppLaunchTriggers.Organic, "");

    internal static void AddDoubleUps(Player player, Dictionary<string, object?> facts)
    {
        facts["DoubleUp Shown"] = DoubleUpManager.timesOfferedDoubleUp;
        facts["DoubleUp Opted In"] = DoubleUpManager.timesOptedForDoubleUp;
    }
}
