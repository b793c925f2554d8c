/*
 * Builds the set of player properties that goes with analytics events. Gather makes an empty
 * dictionary and lets the step table run its steps on it with the current player; each Add method
 * here has the shape of such a step and fills in one group of facts. These methods write to the
 * dictionary but read none of its entries, so they don't depend on one another's order. A key
 * assigned twice keeps the later value without an error.
 */
using System.Globalization;
using Facts = System.Collections.Generic.Dictionary<string, object?>;

namespace Brightwin;

/// <summary>What the product analytics learn of the player with every event.</summary>
static class PlayerFacts
{
    const int CentsInDollar = 100;

    /// <summary>ReportParts has the list.</summary>
    internal static readonly StepTable<Player, Facts> parts = new("the player is described");

    public static Facts Gather()
    {
        // A new dictionary for each call, so what a caller adds to it doesn't reach the next
        // event.
        var facts = new Facts();
        parts.Run(App.Player, facts);
        return facts;
    }

    internal static void AddIdentity(Player player, Facts facts)
    {
        facts["bucket"] = player.playerBucket;
        facts["idfa"] = DeviceProperties.Idfa;
        facts["google_ad_id"] = DeviceIdPlugin.GetGoogleAdId();
        facts[ErrorReporter.CrashFlag] = ErrorReporter.HasEverReported;
        facts["imported_user"] = player.Properties.Imported ? 1 : 0;
        facts["imported_old_support_id"] = player.Properties.OldSupportId;
        facts["Amount of Coins Last Transfer"] = StoredText.Told(player.Properties.coinsLastTransfer);
        facts["low_end_device"] = CompanyDevices.isLowEndDevice();
        facts["troll"] = player.IsTroll;
        facts["Last Seen"] = player.Properties.LastSeenDateString;
        // Left out when nothing is stored, so the fact's absence itself tells that there is no
        // stored error.
        if (Prefs.HasKey("dlc_error")) facts["dlc_error"] = Prefs.GetString("dlc_error");
    }

    internal static void AddSettings(Player player, Facts facts)
    {
        // A missing setting counts as on, through the default of 1; the same holds for music.
        facts["Sound On"] = Prefs.GetInt(SoundStateManager.SoundKey, 1) == 1;
        facts["Music On"] = Prefs.GetInt(SoundStateManager.MusicKey, 1) == 1;
        facts["Notifications On"] = LocalNotificationsPlugin.AllOn;
        // 2 stays 2; any other value gives 1, and so do knobs that are null.
        facts["Level Curve Econ"] = App.Knobs?.getLevelCurveEcon() == 2 ? 2 : 1;
        facts["OOC Flow Version"] = player.Properties.OOCVersionUsed;
    }

    internal static void AddStanding(Player player, Facts facts)
    {
        facts["balance"] = StoredText.Told(player.credits);
        facts["level"] = player.level;
        facts["vip_level"] = VipHandler.GetVIPLevel();
        // Reads "0" where no machine has been stored.
        facts["last_machine_played"] = Prefs.GetString("amp_prop_lmp", "0");
        facts["current_jackpot_level"] = JackpotLevels.CurrentJackpotLevelIndex;
        facts["highest_jackpot_level"] = JackpotLevels.HighestJackpotLevelIndex;
    }

    internal static void AddPurchases(Player player, Facts facts)
    {
        // Worked out for non-buyers too, but reported only where TotalPurchase is above 0, with
        // "-" otherwise. 90 seconds after a purchase it reads 1.50, with a decimal point whatever
        // the device's language.
        var minutes = (DateTimeCheat.UtcNow - player.last_purchase).TotalMinutes;
        facts["total_purchase"] = player.TotalPurchase;
        facts["Minutes Since Last Purchase"] = player.TotalPurchase > 0 ? minutes.ToString("#0.00", CultureInfo.InvariantCulture) : "-";
        facts["total_transactions"] = player.NumPurchase;
        // a fixed figure: the start isn't timed
        facts["Load Time"] = "10.00";
        // Dollars become cents: 4.99 is multiplied to 499. By contrast, total_purchase above is
        // passed on unscaled.
        facts["total_average_transaction"] = Bounds.Whole((decimal)player.TransactionsAverageAmount * CentsInDollar);
        facts["last_purchase_amount"] = Bounds.Whole((decimal)player.LastPurchasePrice * CentsInDollar);
        // One purchase makes a buyer, a second one a repeat purchaser.
        facts["buyer"] = StoredText.Of(player.NumPurchase > 0);
        facts["repeat_purchaser"] = player.NumPurchase > 1;
        facts["Remaining Credits Purchased"] = player.Properties.CreditsPurchased;
    }

    internal static void AddAds(Player player, Facts facts)
    {
        // True for a stored 1 alone.
        facts["alt_payer"] = Prefs.GetInt("altPayer") == 1;
        facts["non_buyer_score"] = AdsNonBuyerScore.Instance.Score;
        facts["non_buyer_latest_event"] = AdsNonBuyerScore.Instance.CurrentAction.ToString();
        facts["AdsCount"] = player.AdsCount;
        facts["Lifetime Videos Watched"] = VideoCoins.Current.TotalVideosWatched;
    }

    /// <summary>
    /// These figures are copied from the player; nothing is added up here, so a total is as current
    /// as the player's own counter.
    /// </summary>
    internal static void AddFreeCredits(Player player, Facts facts)
    {
        facts["average_daily_free_credits"] = player.AverageDailyFreeCredits;
        facts["total_free_credits"] = player.TotalFreeCreditsCollected;
        facts["total_bonus_wheel"] = player.total_bonus_wheel;
        facts["total_bonus_collect"] = player.total_bonus_collect;
        facts["total_treasure"] = player.total_treasure;
        facts["total_secret_gift"] = player.total_secret_gift;
        facts["total_clubs"] = player.total_clubs;
        facts["total_level_up"] = player.total_level_up;
        facts["total_tournaments"] = player.total_tournaments;
        facts["total_rating_flow"] = player.total_rating_flow;
        facts["total_awards"] = player.total_awards;
        facts["total_daily_goals"] = player.total_daily_goals;
    }

    /// <summary>
    /// Three sources meet here: the player, NearMissPolicy and PlayStatistics. Lifetime Spins comes
    /// from the player and total_spins from PlayStatistics, so they are read from separate counts
    /// and one shouldn't be taken for the other.
    /// </summary>
    internal static void AddSpins(Player player, Facts facts)
    {
        var counts = PlayStatistics.Current;
        facts["Lifetime Spins"] = player.LifetimePlays;
        facts["avg_bet_new"] = player.AvgBetNew;
        facts["paid_spins_new"] = player.PaidSpinsNew;
        facts["Lifetime Near Miss Trigger"] = NearMissPolicy.LifeTimeNearMissTriggers;
        facts["Lifetime Luck Taps"] = counts.TotalLuckTaps;
        facts["Lifetime NRNG Trigger"] = counts.TotalNRNGTimes;
        facts["total_spins"] = counts.TotalSpins;
        facts["average_bet"] = counts.AverageBet;
        facts["average_normalized_bet"] = counts.AverageNormalizedBet;
        facts["big_wins"] = counts.BigWins;
        facts["rtp"] = counts.RTP;
        facts["freespin_feature_hits"] = counts.FreespinFeatureHits;
        facts["freespin_rtp"] = counts.FreespinRTP;
        facts["jackpot_wins"] = counts.JackpotWins;
    }
}
