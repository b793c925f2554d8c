/*
 * Builds the texts that debug windows show about the player: a chosen summary, a dump of the
 * stored records, the experience on this level and a table of the levels ahead. The summary and
 * the experience are fixed lists of values, while the dump finds its members by reflection through
 * AddMembers, which leaves out the names in secrets. Bare names that aren't declared here come
 * from the static imports of Listing and SlotsRNGGod. Nothing is cached, so each call shows the
 * state of that moment.
 */
using System.Collections;
using System.Reflection;
using static Brightwin.Listing;
using static Brightwin.SlotsRNGGod;

namespace Brightwin;

/// <summary>What the HUDs say about the player.</summary>
public static class PlayerTraces
{
    /// <summary>
    /// The table runs from the player's level up to and including this one: at level 97 the count
    /// is 101 - 97 = 4, for 97 to 100. From level 101 on the count is held at zero, since
    /// Enumerable.Range throws on a negative one, and the table is empty.
    /// </summary>
    const int LastLevelInTable = 100;

    /// <summary>They restore the player's progress or sign him in.</summary>
    static readonly IReadOnlyList<string> secrets = [nameof(Brightwin.Player.linkCode), nameof(PlayerProperties.fb_access_token)];

    static Player Player => App.Player;
    static LoginStreak Streak => ChallengeTracker.Instance.Streak;

    /// <summary>
    /// The names must all differ, or a later value would take an earlier one's place. A value that
    /// ends with a line break leaves an empty line and so closes a group. Of two kinds of boosted
    /// spins only the larger counts, and the lucky ones are added: 5, 8 and 2 show as 10. The login
    /// day counts from one, so a day and a half after the start of the streak it reads 2.5.
    /// </summary>
    public static string getPlayerInfoString() => new Listing
    {
        { "last load", Ago(DateTimeCheat.UtcNow - Player.lastLoad) },
        { "times gone OOC", OOCFlow.GetTimesGoneOOC },
        { "should see OOC FTUX", OOCFlow.IsFirstTimer },
        { "in RNG FTUX", YesOrNo(isInFTUX()) },
        { "in RNG FTUX dropoff", YesOrNo(!isInFTUX() && isInFTUXDropoff()) },
        { "RNG", isActive() ? "Activated" : "Deactivated" },
        { "RNG boosted spins", Math.Max(boostedSpins, firstVisitSpins) + LuckyDay.luckySpins },
        { "mini boosted spins", fifthBoostedSpins },
        {
            "early session spins", GameVariant.Current.sessionsEarnBoosts
                ? $"{PlayerEngagement.earlySessionDesireSpins} ({PlayerEngagement.earlySessionDesireChance()}% desire)"
                : PlayerEngagement.earlySessionSpins
        },
        { "next bonus wheel boosted", YesOrNo(OwedWins.returningUserBonusWheelBoost) + "\n" },
        { "current FTUX Hitrate Boost %", getFTUXHitrateBoost() },
        { "precognition", Precognition.precogActive ? "active" : $"next chance in {Precognition.spinsToPrecog} quiet spins" },
        { "engagement spins", $"{PlayerEngagement.engagementRating / 2}/60" },
        { "engagement incentive day", PlayerEngagement.incentiveDay },
        { " extra FTUX spins", $"{extraFTUXSpins}\n" },
        { "lucky day", YesOrNo(LuckyDay.isLuckyDay) + NextLuckyDayTry() },
        { "lucky day chances", $"1/{Prefs.GetInt("lucky_day_chance", 16)}" },
        { "lucky day purchase made", YesOrNo(Prefs.GetInt("lucky_day_purchaser") > 0) + "\n" },
        { "device id", Player.uuid },
        { "last/curr app ver", $"{lastAppVersion} / {Prefs.GetString("last_app_version")}" },
        { "long session enable", YesOrNo(LongSessions.longSessionEnable) },
        { "long session timer", LongSessions.longSessionTimerStr() },
        { "login streak (days)", Math.Round((Streak.loginStreakNext - Streak.loginStreakStart).TotalDays) },
        { "curr login day", Math.Round((DateTimeCheat.UtcNow - Streak.loginStreakStart).TotalDays + 1, 5) },
        { "days since creation", $"{Math.Round((DateTimeCheat.UtcNow - Player.created_at).TotalDays)}\n" },
        { "lifetime wins", Math.Round(PlayStatistics.Current.TotalWon) },
        { "lifetime spend", Math.Round(PlayStatistics.Current.TotalSpent) },
        { "lifetime rtp", $"{Math.Round(PlayStatistics.Current.RTP * 100, 1)}%\n" },
        { "DubUp 2x wins", DoubleUps(DoubleUpCounts.Current.DoubleUp2XWins, DoubleUpCounts.Current.DoubleUp2XTotal, DoubleUpState.TwoMaxRatio) },
        { "DubUp 4x wins", DoubleUps(DoubleUpCounts.Current.DoubleUp4XWins, DoubleUpCounts.Current.DoubleUp4XTotal, DoubleUpState.FourMaxRatio) + "\n" },
        { "tourney difficulty", SimTournamentManager.currentTourneyDifficulty },
        { "Newb Donation got", DonationRecord.Current.ReceivedNewbDonation },
        { "Num Donations got", DonationRecord.Current.NumDonationsCollected },
        { "neg RNG active", YesOrNo(nrngActive()) },
        { "neg RNG thresh", negativeRNGThreshold * CreditPacks.First },
        { "neg RNG chance", $"{negativeRNGPercent}%" },
        { "nonpayer NRNG", NonPayerPolicy.Debug_GetNPNRNGStatus() },
        { "  low", NonPayerPolicy.NonPayers.badLuckFromBalance },
        { "  very low", NonPayerPolicy.NonPayers.boostBelowBalance },
        { "  chance", $"{NonPayerPolicy.NonPayers.badLuckPercent}%" },
        { "near miss at OOC", NearMissPolicy.Debug_GetNearMissFreeSpinStatus() },
    }.ToString();

    public static string getPlayerAllInfoString()
    {
        // Everything goes into one listing, where an equal name would overwrite. Records therefore
        // put their class name in front, as several may have members of the same name; the
        // player's own members go without.
        var listing = new Listing();
        // a look at one may load another
        foreach (var record in StoredRecords.All.ToList()) AddMembers(listing, record, record.GetType().Name + ".");
        // last, for a long text loses its beginning
        AddMembers(listing, Player);
        return listing.ToString();
    }

    public static string getPlayeXPInfoString() => new Listing
    {
        { "Current Level", Player.level },
        { "Current Xp (on this level)", $"{Player.experience:#,##0}" },
        { "Xp Required to Level Up", $"{Economy.xpNeeded:#,##0}" },
        { "Last Xp gained", $"{PlayerScore.LastAddedXp:#,##0}" },
        { "Xp throttle", Economy.xpThrottle },
        { "Max Xp gain allowed (base)", $"{Economy.largestGain:#,##0}" },
    }.ToString();

    /// <summary>Experience and reward of each level from the player's own on.</summary>
    public static string getPlayerLevelEconString() => Lines(
        from level in Enumerable.Range(Player.level, Math.Max(0, LastLevelInTable + 1 - Player.level))
        let reward = PlayerLevelUpEconomy.GetRewardForLevel(level)
        select $"{level}, Xp {Economy.GetNextXPNeeded(level):#,##0}, <size=8>{reward.levelUpRewardType}</size>, {reward.amount:#,##0}");

    /// <param name="of">Stands before the names, which several records may have.</param>
    static void AddMembers(Listing listing, object record, string of = "")
    {
        // This also finds methods and constructors. They are neither field nor property, so their
        // value stays null and no branch below adds them.
        foreach (var member in record.GetType().GetMembers(BindingFlags.Public | BindingFlags.Instance).Where(member => !secrets.Contains(member.Name)))
        {
            // Reading a property runs its getter, with whatever that sets off. A public indexer
            // would throw here, as it is given no index, so the records must not have one.
            var value = (member as FieldInfo)?.GetValue(record) ?? (member as PropertyInfo)?.GetValue(record);
            // The order of the cases matters. The player's properties are spread out into the same
            // listing, without a prefix and through the same filter of names. A list of strings is
            // caught as a list and printed whole, while another sequence of strings shows just its
            // last one. Null adds no line.
            if (value is PlayerProperties) AddMembers(listing, value);
            else if (value is IDictionary or IList) listing.Add(of + member.Name + "\n", PrettyPrint.printJSON(value));
            // an object without words of its own would only tell the name of its class
            else if ((value is IEnumerable<string> lines ? lines.LastOrDefault() : value) is { } shown && $"{shown}" != $"{shown.GetType()}") listing.Add(of + member.Name, shown);
        }
    }

    /// <summary>
    /// The largest unit that isn't zero wins and the rest is dropped: 26 hours read "1 days ago"
    /// and 90 minutes "1 hours ago". An age below zero, from a clock that was set back, falls
    /// through to the seconds.
    /// </summary>
    static string Ago(TimeSpan age) => age switch
    {
        { Days: > 0 } => $"{age.Days} days ago\n",
        { Hours: > 0 } => $"{age.Hours} hours ago\n",
        { Minutes: > 0 } => $"{age.Minutes} minutes ago\n",
        _ => $"{age.Seconds} seconds ago\n",
    };

    static string NextLuckyDayTry()
    {
        // Without a readable date of the last roll there is nothing to count from, and the line
        // ends after yes or no.
        if (!StoredText.TryDate(Prefs.GetString("lucky_day_last_roll"), out var rolled)) return "";
        // The next try comes a full day after the last roll, not at midnight: 20 hours after it
        // this shows 4:0:0. Once the day is over the parts turn negative.
        var left = rolled.AddDays(1) - DateTimeCheat.UtcNow;
        return $" (next try {left.Hours}:{left.Minutes}:{left.Seconds})";
    }

    static string DoubleUps(decimal wins, decimal total, float mostShare)
    {
        // At least one is taken as the total, so that a player without any tries gets 0% and no
        // division by zero. With 3 wins of 8 the share is 0.375, shown as 37.5%, and it is marked
        // only when it lies above the limit, not when it equals it.
        var share = (float)(wins / Math.Max(total, 1));
        return $"{wins} / {total} ({share * 100:0.#}%){(share > mostShare ? " (over!)" : "")}";
    }
}
