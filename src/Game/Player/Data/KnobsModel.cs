/*
 * Answers typed questions about the configuration by looking a section up at each call, so a
 * changed text in Prefs counts from the next read on. Section and Raw try Stored first and then
 * the model's own data, whereas BuiltIn skips the stored copy. A stored section replaces the
 * built-in one as a whole: a key that it lacks takes the default in the getter, not the built-in
 * value. Parsed sections are shared through a cache per game, and the number tables are parsed
 * afresh from the built-in lists.
 */
using System.Globalization;

namespace Brightwin;

/// <summary>
/// The remote configuration: sections of short-coded keys. Some sections are read from the server's latest copy
/// when there is one, the others always from what comes with the game; what is missing has its default here.
/// </summary>
public sealed class KnobsModel(Dictionary<string, object?>? data) : DefaultModel(data)
{
    /// <summary>
    /// Serves both when the reward is missing and when it is negative.
    /// </summary>
    const decimal UsualBoxReward = 7_000_000;

    /// <summary>
    /// The parsed sections by name, each with the text it came from, which tells Stored whether the
    /// entry still holds.
    /// </summary>
    static readonly PerGame<Dictionary<string, StoredSection>> read = new(() => []);

    /// <summary>A section for who may ask before the configuration has been loaded.</summary>
    public static JsonDictionary Of(string section) => App.Knobs?.Section(section) ?? new(Stored(section));

    public JsonDictionary getInitialPlayerConfig() => Section("initial");

    public JsonDictionary getLevelUpRewards() => BuiltIn("level");

    public JsonDictionary getDailyConfiguration() => Section("daily");

    public JsonDictionary getCouponsDefinition() => BuiltIn("coupon");

    public JsonDictionary getLeaderboardConfiguration() => Section("leaderboard");

    public JsonDictionary getCreditsConfiguration() => BuiltIn("credits");

    /// <summary>The section of the credits; null when there is none.</summary>
    public JsonDictionary? getBonusCreditsConfiguration() => BuiltInOrNone("credits");

    public JsonDictionary getProgressiveJackpotConfiguration() => BuiltIn("progressive_jackpot");

    public JsonDictionary? getNewsFlashConfiguration() => BuiltInOrNone("news_flash");

    public JsonDictionary getLevelUpGiftConfiguration() => BuiltIn("level_up_gift");

    public JsonDictionary getBribeCycleConfiguration() => BuiltIn("bribe_cycle");

    /// <summary>
    /// Hands out the section's dictionary itself, which for a stored section is the cached one: a
    /// change made to it would show in later reads. Null when neither source has the section.
    /// </summary>
    public Dictionary<string, object?>? getFeatureConfiguration() => Raw("features");

    public Dictionary<string, object?>? getPerks() => Raw("perks");

    public JsonDictionary getUpdatePromptConfiguration() => Section("update_prompt");

    public Dictionary<string, object?>? getSeasonalSales() => Raw("seasonal");

    public Dictionary<string, object?>? getInstallRecapture() => Raw("installrecapture");

    public JsonDictionary getGameplayKnobs() => Section("gameplay");

    /// <summary>An object of the section "gameplay"; null when something else stands in its place, too: what it rules then has its defaults.</summary>
    public JsonDictionary? GetGameplayRules(string key) => getGameplayKnobs().getDictionary(key) is { } rules ? new(rules) : null;

    public JsonDictionary getSalesLogic() => Section("sales_logic");

    public JsonDictionary getPurchaseKnobs() => Section("purchase");

    public JsonDictionary getAmplitudeKnobs() => Section("amplitude");

    public JsonDictionary getEconomyKnobs() => Section("economy");

    /// <summary>The section wraps its values in one more object of the same name.</summary>
    public JsonDictionary GetFreeTimeKnobs() => new(Section("free_time").getDictionary("free_time"));

    public JsonDictionary GetGDPRKnobs() => Section("gdpr");

    /// <summary>All stored sections, or a copy of the built-in configuration while nothing is stored.</summary>
    public Dictionary<string, object?> getKnobsData()
    {
        // Only sections that are stored and hold an object get in. As soon as there is one, the
        // result has none of the built-in sections, nor the model's version.
        var stored = new Dictionary<string, object?>();
        foreach (var name in StorageManager.RequiredUpdatedKnobs)
            if (Stored(name) is { } section) stored[name] = section;
        // The copy is shallow: adding or removing a section leaves the model alone, but the
        // sections within are the model's own.
        return stored.Count > 0 ? stored : new(mainDataSource ?? []);
    }

    public int negativeRNGThreshold => getGameplayKnobs().getInt("nrng_threshold", 140);

    public int negativeRNGPercent => getGameplayKnobs().getInt("nrng_percent", 5);

    /// <summary>0 = no limit.</summary>
    public decimal maxBet => getGameplayKnobs().getDecimal("maxbet");

    public int rngPostUpdateSpins => getGameplayKnobs().getInt("rng_postupdate_spins", 30);

    /// <summary>
    /// Zero is a valid reward and is kept; a negative one, such as -1, gives 7,000,000 instead.
    /// </summary>
    public decimal mysteryBoxBaseValue => getGameplayKnobs().getDecimal("mysterybox_base_reward", UsualBoxReward) is >= 0 and var reward ? reward : UsualBoxReward;

    /// <summary>
    /// On unless the configuration says otherwise: only a key that is present can switch it off.
    /// </summary>
    public bool mysteryBoxEnabled => IsOn("mg_e", whenMissing: true);

    public bool showJackpotLobby => getGameplayKnobs().getBool("jl_ui");

    public JsonDictionary? getPowerPlayData() => getGameplayKnobs().getJsonDictionary("lpp");

    /// <summary>
    /// The 30 days hold only while the key is absent; a key that is there is read without that
    /// default.
    /// </summary>
    public int LapsedPurchaserDaysHideCSBtn => getGameplayKnobs() is var knobs && knobs.Contains("cu_lp_days") ? knobs.getInt("cu_lp_days") : 30;

    public bool DailyGoalForceCollection => IsOn("dg_fc", whenMissing: true);

    public Dictionary<string, object?>? GetBrightwinJackpotData() => getGameplayKnobs().getDictionary("bwj");

    public bool enableDonation => getGameplayKnobs().getBool("d_e");

    public Dictionary<string, object?>? npnrngKnobs => getGameplayKnobs().getDictionary("rng_deg");

    /// <summary>1 or 2; -1 when the server has not said.</summary>
    public int getLevelCurveEcon() => getGameplayKnobs() is var knobs && !knobs.Contains("lvl_c") ? -1 : knobs.getInt("lvl_c") == 2 ? 2 : 1;

    public bool ProfileWindowEnabled => IsOn("pp_e", whenMissing: true);

    public bool PlatformSignInEnabled => IsOn("asi", whenMissing: true);
    public bool tournamentsEnabled => IsOn("t_e", whenMissing: true);

    public bool SecretGiftEnabled => IsOn("sg_e", whenMissing: true);

    public JsonDictionary? GetDoubleLevelUpCoinsKnobs() => getGameplayKnobs().getJsonDictionary("d_luc");

    public int BonusCollectWheelVersion => getGameplayKnobs().getInt("bc_v", 1);

    public bool DailyGoalsEnabled => IsOn("dg_e", whenMissing: false);

    public JsonDictionary? GetDailyGoalsKnobs() => GetGameplayRules("dg_m");

    /// <summary>
    /// Asks the built-in section "gameplay" even when the server has sent one, so unlike the other
    /// gameplay values this can't be changed through the stored copy. The same goes for the refresh
    /// rate.
    /// </summary>
    public int GetFriendshipPrizeDenominator() => BuiltIn("gameplay").getInt("friendship_prize", 20);

    public int GetFriendshipPrizeRefreshRate() => BuiltIn("gameplay").getInt("friendship_prize_refresh", 300);

    public int GetFreeTimeInactiveDaysMin() => GetFreeTimeKnobs().getInt("inactive_days_min", 3);

    public int GetFreeTimeInactiveDaysMax() => GetFreeTimeKnobs().getInt("inactive_days_max", 5);

    public decimal GetFreeTimeBetValue() => GetFreeTimeKnobs().getDecimal("bet", 0.0015625m);

    public float GetFreeTimeDuration() => GetFreeTimeKnobs().getFloat("length", 60);

    public int GetFreeTimeRetriggerSpinsInitial() => GetFreeTimeKnobs().getInt("retrigger_spins", 250);

    public int GetFreeTimeRetriggerSpinsInc() => GetFreeTimeKnobs().getInt("retrigger_spins_inc", 15);

    public decimal GetFreeTimeRetriggerMinBet() => GetFreeTimeKnobs().getDecimal("min_bet_retrigger_spins", 0.003125m);

    public float GetFreeTimeReTriggerWindow() => GetFreeTimeKnobs().getFloat("window_retrigger_time", 2400);

    public bool useNewStore => getPurchaseKnobs().getBool("ne_st");

    public bool enableTrackDonationsComplete => getAmplitudeKnobs().getBool("dc_e");

    public decimal LevelUpBonusInitial => getEconomyKnobs().getDecimal("levelupbonus_initial");

    public decimal LevelUpBonusIncrement => getEconomyKnobs().getDecimal("levelupbonus_increment");

    public decimal LevelUpBonusMax => getEconomyKnobs().getDecimal("levelupbonus_max");

    /// <summary>
    /// Looks at the stored section alone: without one the default of 720 applies, even if the
    /// built-in data have a section of this name. The denominator below follows the same rule with
    /// 400.
    /// </summary>
    public int GetStoreGiftResetSeconds() => new JsonDictionary(Stored("store_gift")).getInt("reset_seconds", 720);

    public decimal GetStoreGiftDenominator() => new JsonDictionary(Stored("store_gift")).getDecimal("base_divide", 400);

    public string GetPrivacyPolicyURL() => GetGDPRKnobs().getString("p_p_url")!;

    /// <summary>The master switch of outcome control.</summary>
    public bool IsRNGGodEnabled => BuiltIn("rnggod").getBool("masterenable");

    public int highBalanceThreshold => BuiltIn("rnggod").getInt("highbalancethreshold");

    public float highBalanceDrain => BuiltIn("rnggod").getFloat("highbalancedrain");

    public int ftuxBetChangeCount => BuiltIn("ad_display").getInt("ftux_bet_change_count", 12);

    public int ftuxBetChangeDayTolerance => BuiltIn("ad_display").getInt("ftux_bet_change_day_tolerance", 5);

    /// <summary>
    /// The coupon getters share the built-in section, so a stored text named "coupon" has no effect
    /// on them.
    /// </summary>
    public bool getCouponsEnabled() => getCouponsDefinition().getBool("enabled");

    public int getCouponsRefreshTime() => getCouponsDefinition().getInt("refresh", 40);

    public int getPurchaseCouponRefreshTime() => getCouponsDefinition().getInt("purchase", 12);

    public int getMaximumCoupons() => getCouponsDefinition().getInt("max", 6);

    public int getFirstTimeBuyerCouponRefresh() => getCouponsDefinition().getInt("escalation", 48);

    public string getVipEmailAddress() => BuiltIn("vip").getString("email", "vip@brightwin.example")!;

    public int getScrapbookCompletionValue() => BuiltIn("scrapbook").getInt("completion_value");

    public bool isPlayerCardEnabled() => BuiltIn("playercard").getBool("enabled");

    public List<object?>? getPlayerCardConfiguration() => BuiltIn("playercard").getList("values");

    public int getPlayerCardBonusByIndex(int index) => PlayerCard(index).getInt("bonus");

    public int getPlayerCardAmountByIndex(int index) => PlayerCard(index).getInt("amount");

    /// <summary>Whether the built-in section of that name switches its feature on.</summary>
    public bool isFeatureEnabled(string featureKey) => BuiltIn(featureKey).getBool("enabled");

    public int[] getExperienceTable() => Table("level", "exptable");

    public int[] getBetTable() => Table("level", "bettable");

    public int[] getBetUnlockTable() => Table("level", "betunlock");

    /// <summary>
    /// Entries that aren't lists are left out, which moves the rows after them up by one index.
    /// </summary>
    public int[][] getStairwayValues() => [.. Entries("stairway", "payouts").OfType<List<object?>>().Select(Whole)];

    /// <summary>Experience from a level to the next. Every table goes on evenly beyond its end.</summary>
    public int getLevelUpExperienceNeeded(int currentLevel) => KestrelsoftUtils.ExtendIntegerTable(getExperienceTable(), currentLevel - 1);

    /// <param name="tipo">The reward's kind, as the section "level" calls it.</param>
    public int getLevelUpReward(string tipo, int level) => KestrelsoftUtils.ExtendIntegerTable(Table("level", tipo), level - 1);

    /// <summary>
    /// Rises by 25 a level from 0 at level 1: level 2 gives 25, level 20 gives 475, and from level
    /// 21 on it stays at 500. There is no lower limit, so level 0 would give -25.
    /// </summary>
    public int getLevelUpCreditsReward(int level) => Math.Min(25 * level - 25, 500);

    /// <summary>
    /// The table holds the lowest level for each bet, and reaching it is enough: an entry of 10
    /// opens the bet at level 10. An index outside the table throws.
    /// </summary>
    public bool isBetUnlocked(int index, int playerLevel) => playerLevel >= getBetUnlockTable()[index];

    /// <summary>
    /// An index outside the list throws, while an entry that is no object goes on as null.
    /// </summary>
    JsonDictionary PlayerCard(int index) => new(Entries("playercard", "values")[index] as Dictionary<string, object?>);

    int[] Table(string section, string key) => Whole(Entries(section, key));

    /// <summary>
    /// Fails loudly with the names of list and section, since level and payout rules can't be
    /// worked out from an empty table.
    /// </summary>
    List<object?> Entries(string section, string key) =>
        BuiltIn(section).getList(key) ?? throw new InvalidDataException($"The built-in knobs have no list \"{key}\" in \"{section}\".");

    /// <summary>
    /// The invariant culture makes the result the same on every device. A text that is no whole
    /// number within the range of int throws.
    /// </summary>
    static int[] Whole(List<object?> numbers) => [.. numbers.Select(number => int.Parse(Json.TextOf(number), CultureInfo.InvariantCulture))];

    /// <summary>
    /// The default stands in for an absent key only, so a stored false beats a default of true.
    /// With "t_e" missing tournaments are on; with "t_e" false they are off.
    /// </summary>
    bool IsOn(string key, bool whenMissing) => getGameplayKnobs() is var knobs && knobs.Contains(key) ? knobs.getBool(key) : whenMissing;

    JsonDictionary Section(string name) => new(Raw(name));

    /// <summary>
    /// Falls back to the built-in section also when the stored text turns out to be no JSON object,
    /// because Stored then gives null.
    /// </summary>
    Dictionary<string, object?>? Raw(string name) => Stored(name) ?? BuiltInRaw(name);

    JsonDictionary BuiltIn(string name) => new(BuiltInRaw(name));

    JsonDictionary? BuiltInOrNone(string name) => BuiltInRaw(name) is { } section ? new(section) : null;

    /// <summary>
    /// Null when the model has no data, no such entry, or one that isn't an object, such as the
    /// number under "version". After update or forceClean has brought new data, this reads those.
    /// </summary>
    Dictionary<string, object?>? BuiltInRaw(string name) => mainDataSource?.GetValueOrDefault(name) as Dictionary<string, object?>;

    /// <summary>The server's copy of a required section, or null. Parsed again only when its text has changed.</summary>
    static Dictionary<string, object?>? Stored(string name)
    {
        // The section's name is also its key in Prefs.
        var text = Prefs.GetString(name);
        // A text under a name that isn't on the required list is ignored, so that list decides
        // which sections the server can override.
        if (text == "" || !StorageManager.RequiredUpdatedKnobs.Contains(name)) return null;
        // Comparing references avoids going through the whole text at each read. An equal text in
        // another string object only costs one more parse.
        if (read.Value.TryGetValue(name, out var known) && ReferenceEquals(known.Text, text)) return known.Values;
        var values = Json.Deserialize(text) as Dictionary<string, object?>;
        // A null result is kept as well, so a text that holds no object isn't parsed again at each
        // read.
        read.Value[name] = new(text, values);
        return values;
    }

    /// <summary>
    /// Text is the very string object that was parsed, as the check in Stored compares by
    /// reference; Values is null when it held no JSON object.
    /// </summary>
    sealed record StoredSection(string Text, Dictionary<string, object?>? Values);
}
