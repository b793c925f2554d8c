/*
 * Holds the event names for two services, in the form that Tracker.AddEvents takes. Tracker.track
 * looks a name up exactly, so case, spaces and underscores must equal what the sender writes, or
 * the event is dropped without a message.
 */
namespace Brightwin;

/// <summary>The events that each service gets. One that stands in no list goes nowhere.</summary>
static class TrackedNames
{
    /// <summary>
    /// A new name here may also fall under a switch in AmplitudePlugin, which searches it without
    /// spaces and in small letters: "Slot Game Session Complete" contains "session", so it stops
    /// when that group is off.
    /// </summary>
    public static readonly IReadOnlyList<string> ForProductAnalytics =
    [
        "Login", "FTUX Real Purchase", "Coupon Received Coupons", "Received Level Gift", "Start Session", "End Session", "Transaction",
        "Free Credits", "Spin Complete", "Out of Credits", "Level Up", "Free Perk Awarded", "Big Win Star", "Max Bet", "Tournament Ended",
        "Max Bet Hit", "Club Rollover", "Wall Post", "Donation Complete", "Roro Vazezor Opportunity", "Roro Vazezor Start",
        "Roro Vazezor End", "Double Up Result", "DailyGoalsTurnover", "Tournament Jackpot", "Slot Game Session Complete",
        "Sweepstakes Game Session Complete", "Machine Manually Downloaded", "Deeplink Parsed", "Lucky Day", "Notification Upsell",
        "Multiplier Wheel Shown", "Multiplier Wheel Complete", "Jackpot Win", "Leagues Join Reward", "Leagues Join Club",
        "Leagues Kicked from Club", "Leagues Daily Rollover", "Leagues Season Rollover", "Leagues Season Reward",
        "Leagues Event Rewards Collect All", "Leagues Contribution", "Review Prompt", "Vip Points Collected", "Free Time Start",
        "Free Time End", "Perk Collected", "Ad Clicked", "Reward Collected",
    ];

    /// <summary>
    /// These names come in two styles, and neither is converted to the other. "user_retargetted"
    /// must keep its spelling: DeeplinkDelegate compares a link's campaign type with that text and
    /// sends it as the event name.
    /// </summary>
    public static readonly IReadOnlyList<string> ForAttribution =
    [
        "Purchase Intent", "Buy Button", "first_purchase", "repeat_purchaser", "purchase_199", "purchase_299", "purchase_499",
        "purchase_599", "purchase_999", "purchase_1199", "purchase_1499", "purchase_1999", "purchase_2499", "purchase_2999",
        "purchase_3499", "purchase_4999", "purchase_6999", "purchase_9999", "purchase_14999", "purchase_19999",
        "total_purchase_threshold_50", "total_purchase_threshold_100", "total_purchase_threshold_500", "total_purchase_threshold_1000",
        "retention_d1", "retention_d2", "retention_d3", "retention_d7", "user_retargetted", "insurance_purchase", "ad_seen_all",
        "ad_seen_rewarded_video", "ad_seen_interstitial", "rewarded_video", "rewarded_video_05", "rewarded_video_10", "rewarded_video_15",
        "rewarded_video_20", "rewarded_video_25", "ad_clicked", "ad_clicked_05", "ad_clicked_10", "ad_clicked_15", "ad_clicked_20",
        "ad_clicked_30",
    ];
}
