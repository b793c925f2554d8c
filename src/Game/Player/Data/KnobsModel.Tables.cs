/*
 * Reads free-time, coupon, player-card, level and similar values out of the configuration's
 * sections. The free-time getters go through GetFreeTimeKnobs and so can follow a stored section,
 * while the others ask BuiltIn and see only the data that the model itself holds. Tables pass from
 * List to Integers, which parses them again at each call, so a caller gets its own array.
 */
using System.Globalization;

namespace Brightwin;

public sealed partial class KnobsModel
{
    public int GetFreeTimeInactiveDaysMin() => GetFreeTimeKnobs().getInt("inactive_days_min", 3);

    public int GetFreeTimeInactiveDaysMax() => GetFreeTimeKnobs().getInt("inactive_days_max", 5);

    public decimal GetFreeTimeBetValue() => GetFreeTimeKnobs().getDecimal("bet", 0.0015625m);

    public float GetFreeTimeDuration() => GetFreeTimeKnobs().getFloat("length", 60);

    public int GetFreeTimeRetriggerSpinsInitial() => GetFreeTimeKnobs().getInt("retrigger_spins", 250);

    public int GetFreeTimeRetriggerSpinsInc() => GetFreeTimeKnobs().getInt("retrigger_spins_inc", 15);

    public decimal GetFreeTimeRetriggerMinBet() => GetFreeTimeKnobs().getDecimal("min_bet_retrigger_spins", 0.003125m);

    public float GetFreeTimeReTriggerWindow() => GetFreeTimeKnobs().getFloat("window_retrigger_time", 2400);

    public int ftuxBetChangeCount => BuiltIn("ad_display").getInt("ftux_bet_change_count", 12);

    public int ftuxBetChangeDayTolerance => BuiltIn("ad_display").getInt("ftux_bet_change_day_tolerance", 5);

    public bool getCouponsEnabled() => BuiltIn("coupon").getBool("enabled");

    public int getCouponsRefreshTime() => BuiltIn("coupon").getInt("refresh", 40);

    public int getPurchaseCouponRefreshTime() => BuiltIn("coupon").getInt("purchase", 12);

    public int getMaximumCoupons() => BuiltIn("coupon").getInt("max", 6);

    public int getFirstTimeBuyerCouponRefresh() => BuiltIn("coupon").getInt("escalation", 48);

    public string getVipEmailAddress() => BuiltIn("vip").getString("email", SupportAddress)!;

    public int getScrapbookCompletionValue() => BuiltIn("scrapbook").getInt("completion_value");

    public bool IsRNGGodEnabled => BuiltIn("rnggod").getBool("masterenable");

    public int highBalanceThreshold => BuiltIn("rnggod").getInt("highbalancethreshold");

    public float highBalanceDrain => BuiltIn("rnggod").getFloat("highbalancedrain");

    public bool isPlayerCardEnabled => BuiltIn("playercard").getBool("enabled");

    public List<object?>? getPlayerCardConfiguration() => BuiltIn("playercard").getList("values");

    public int[] getExperienceTable() => Integers("level", "exptable");

    public int[] getBetTable() => Integers("level", "bettable");

    public int[] getBetUnlockTable() => Integers("level", "betunlock");

    /// <summary>
    /// Each payout must itself be a list, since the cast in Integers throws for anything else; the
    /// rows may differ in length.
    /// </summary>
    public int[][] getStairwayValues() => List("stairway", "payouts").ConvertAll(Integers).ToArray();

    public int getPlayerCardBonusByIndex(int index) => CardValue(index, "bonus");

    public int getPlayerCardAmountByIndex(int index) => CardValue(index, "amount");

    public bool isFeatureEnabled(string featureKey) => BuiltIn(featureKey).getBool("enabled");

    /// <summary>
    /// Levels count from 1 and the table from 0, so level 1 reads the first entry.
    /// </summary>
    public int getLevelUpExperienceNeeded(int currentLevel) => KestrelsoftUtils.ExtendIntegerTable(getExperienceTable(), currentLevel - 1);

    public int getLevelUpReward(string tipo, int level) => KestrelsoftUtils.ExtendIntegerTable(Integers("level", tipo), level - 1);

    /// <summary>
    /// Level 1 gives 25 - 25 = 0, level 2 gives 25, and level 21 is the first to reach the cap with
    /// 525 - 25 = 500.
    /// </summary>
    public int getLevelUpCreditsReward(int level) => Math.Min(25 * level - 25, 500);

    /// <summary>
    /// The listed level itself is enough: with an entry of 10, level 10 has the bet and level 9 has
    /// not. The index must lie within the table.
    /// </summary>
    public bool isBetUnlocked(int index, int playerLevel) => playerLevel >= getBetUnlockTable()[index];

    int CardValue(int index, string key) => new JsonDictionary(List("playercard", "values")[index] as Dictionary<string, object?>).getInt(key);

    int[] Integers(string section, string key) => Integers(List(section, key));

    /// <summary>
    /// Parsing ignores the device's culture and takes whole numbers only: a text such as 2.5 throws
    /// and isn't rounded.
    /// </summary>
    static int[] Integers(object? list) =>
        [.. ((List<object?>)list!).Select(value => int.Parse(Json.TextOf(value), NumberStyles.Integer, CultureInfo.InvariantCulture))];

    /// <summary>
    /// Throws with both names, so that a missing table can't pass for an empty one.
    /// </summary>
    List<object?> List(string section, string key) =>
        BuiltIn(section).getList(key) ?? throw new InvalidOperationException($"The built-in configuration lacks the list \"{section}\".\"{key}\".");
}
