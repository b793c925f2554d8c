using static Brightwin.StoredTimes;

namespace Brightwin;

/// <summary>Lucky days: once a day the player may draw one, with a hundred boosted spins.</summary>
public static class LuckyDay
{
    const string rollKey = "lucky_day_last_roll";
    const string chanceKey = "lucky_day_chance";
    const string activeKey = "lucky_day_active";
    const string spinsKey = "lucky_day_spins";
    const string purchaserKey = "lucky_day_purchaser";
    const string spentKey = "lucky_day_spent";
    const string wonKey = "lucky_day_won";
    const string machineKey = "lucky_day_last_machine";
    const int spinsOfLuckyDay = 100, firstChance = 16, bestChance = 4;

    static readonly PerGame<bool> luckyDay = new(false);
    static readonly PerGame<bool> isLuckySpin = new(false);
    static readonly PerGame<int> spinsLeft = new(0);

    public static bool isLuckyDay => luckyDay.Value;

    /// <summary>Boosted spins left of the lucky day.</summary>
    public static int luckySpins => spinsLeft.Value;

    public static bool hasLuckySpins() => isLuckyDay && luckySpins > 0;

    /// <summary>
    /// Goes on with the day, or draws a new one: one day in so many is lucky, in fewer after a lucky day with a purchase
    /// and in more after one without.
    /// </summary>
    public static void loadLuckyDay()
    {
        var now = DateTimeCheat.UtcNow;
        luckyDay.Value = Prefs.GetInt(activeKey) > 0;
        spinsLeft.Value = Prefs.GetInt(spinsKey);
        if (Prefs.HasKey(rollKey) && now - StoredTime(rollKey) <= TimeSpan.FromDays(1)) return;

        var chance = Math.Max(Prefs.GetInt(chanceKey, firstChance), bestChance);
        if (isLuckyDay) chance = Prefs.GetInt(purchaserKey) < 1 ? (int)Math.Min(chance * 2L, int.MaxValue) : Math.Max(chance / 2, bestChance);
        luckyDay.Value = RandomSet.singleInRange(1, chance) == 1;

        Store(rollKey, now);
        Prefs.SetInt(chanceKey, chance);
        Prefs.SetInt(activeKey, isLuckyDay ? 1 : 0);
        Prefs.SetInt(purchaserKey, 0);
        Prefs.SetString(spentKey, "0");
        Prefs.SetString(wonKey, "0");
        Prefs.SetString(machineKey, SlotMachine.Current.levelName);
        KeepLuckySpins(isLuckyDay ? spinsOfLuckyDay : 0);
    }

    /// <summary>Makes the spin in progress one of the lucky day's. It counts as it ends: one that nobody saw is drawn anew at the next visit.</summary>
    public static void deductLuckySpin()
    {
        if (!hasLuckySpins()) return;
        isLuckySpin.Value = true;
        Prefs.SetString(machineKey, SlotMachine.Current.levelName);
    }

    internal static void BeginSpin() => isLuckySpin.Value = false;

    internal static void EndSpin()
    {
        if (!isLuckySpin.Value || !hasLuckySpins()) return;
        KeepLuckySpins(luckySpins - 1);
        AddTo(spentKey, SlotMachine.Current.currentPlayPrice);
        luckyDayWin(SlotMachine.Current.finalCreditPayout);
    }

    public static void luckyDayWin(decimal amount)
    {
        AddTo(wonKey, amount);
        if (luckySpins > 0) return;

        TrackerManager.Instance.track("Lucky Day", new()
        {
            ["Spins"] = spinsOfLuckyDay,
            ["Spent"] = Prefs.GetString(spentKey),
            ["Won"] = Prefs.GetString(wonKey),
            ["Last Machine"] = Prefs.GetString(machineKey),
        });
    }

    public static void luckyDayPurchaseMade()
    {
        if (isLuckyDay) Prefs.SetInt(purchaserKey, 1);
    }

    /// <summary>For the debug pages: draws the next day now.</summary>
    public static void debugTryNextLuckyDay()
    {
        Store(rollKey, DateTimeCheat.UtcNow.AddDays(-100));
        loadLuckyDay();
    }

    /// <summary>For the debug pages: draws days until one is lucky.</summary>
    public static void debugMakeLuckyDay()
    {
        do debugTryNextLuckyDay();
        while (!isLuckyDay);
    }

    static void KeepLuckySpins(int left)
    {
        spinsLeft.Value = left;
        Prefs.SetInt(spinsKey, left);
    }

    static void AddTo(string key, decimal amount)
    {
        StoredText.TryDecimal(Prefs.GetString(key), out var sum);
        Prefs.SetString(key, StoredText.Of(sum + amount));
    }
}
