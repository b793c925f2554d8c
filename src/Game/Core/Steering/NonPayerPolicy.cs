using System.Globalization;
using static Brightwin.StoredTimes;

namespace Brightwin;

/// <summary>
/// The policy for players who haven't bought anything for days: a high balance meets bad luck until it has dropped;
/// one that has come back must first last for some days. A low balance earns boosted spins once a day.
/// </summary>
public static class NonPayerPolicy
{
    const string lastPayKey = "npnrng_last_pay";
    const string startedKey = "npnrng_started";
    const string boostKey = "npnrng_boost_avail";
    const string cyclingKey = "npnrng_cycling";
    const string inCycleKey = "npnrng_in_cycle";
    const string cycleStartKey = "npnrng_cycle_start";

    static readonly PerGame<NonPayerRules> nonPayerRules = new(() => new());
    static readonly PerGame<bool> recentlyInEffect = new(false);
    static readonly PerGame<bool> recentlyActive = new(false);

    /// <summary>The rules, as the remote configuration has them.</summary>
    public static NonPayerRules NonPayers => nonPayerRules.Value;

    /// <summary>What the two tests for bad luck said after the last spin, for reports.</summary>
    public static bool npnrngRecentInEffect => recentlyInEffect.Value;

    public static bool nrngRecentActive => recentlyActive.Value;

    static double npnrngDaysSincePay() => DaysSince(lastPayKey);

    public static bool npnrngIsNonPayer() => npnrngDaysSincePay() >= NonPayers.daysWithoutPurchase;

    public static bool npnrngIsHighBalance() => App.Player.credits >= NonPayers.badLuckFromBalance;

    /// <summary>Whether the player's high balance meets bad luck now.</summary>
    public static bool npnrngInEffect()
    {
        if (!NonPayers.enabled || !npnrngIsHighBalance() || !npnrngIsNonPayer()) return false;
        return !Is(cyclingKey) || (Is(inCycleKey) && DaysSince(cycleStartKey) >= NonPayers.cycleDays);
    }

    /// <summary>Starts the policy's clocks on a device that has none.</summary>
    public static void loadNPNRNG()
    {
        if (!NonPayers.enabled) return;
        var now = DateTimeCheat.UtcNow;
        StoreIfMissing(lastPayKey, now);
        StoreIfMissing(boostKey, now);
        StoreIfMissing(cycleStartKey, now);
        RememberTests();
    }

    /// <summary>Moves the policy on after a spin.</summary>
    public static void npnrngCheckForProgress()
    {
        if (!NonPayers.enabled) return;
        if (npnrngIsNonPayer()) FollowBalance(npnrngIsHighBalance());

        var now = DateTimeCheat.UtcNow;

        if (now >= StoredTime(boostKey, TimeSpan.FromDays(1)) && App.Player.credits < NonPayers.boostBelowBalance)
        {
            Store(boostKey, now.AddDays(1));
            SlotsRNGGod.boostedSpins += NonPayers.boostedSpins;
        }

        RememberTests();
    }

    public static void npnrngPurchaseMade()
    {
        if (!NonPayers.enabled) return;
        Store(lastPayKey, DateTimeCheat.UtcNow);
        foreach (var key in (ReadOnlySpan<string>)[startedKey, inCycleKey, cyclingKey]) Set(key, false);
    }

    /// <summary>State of the policy in words, for the debug pages.</summary>
    public static string Debug_GetNPNRNGStatus()
    {
        if (!NonPayers.enabled) return "DISABLED";
        if (!npnrngIsNonPayer()) return $"in {Rounded(npnrngDaysSincePay())} / {NonPayers.daysWithoutPurchase} days";
        if (!Is(cyclingKey)) return npnrngIsHighBalance() ? "active" : "avail but low bal";
        if (!Is(inCycleKey)) return "cycling but low bal";
        var hoursLeft = (NonPayers.cycleDays - DaysSince(cycleStartKey)) * 24;
        return hoursLeft <= 0 ? "cycled, active" : $"in cycle, {Rounded(hoursLeft)} hours";
    }

    static void FollowBalance(bool isHigh)
    {
        if (isHigh && !Is(startedKey))
        {
            Set(startedKey, true);
            PlayStatistics.Current.TotalNRNGTimes++;
        }
        else if (!isHigh && Is(startedKey))
        {
            Set(cyclingKey, true);
        }

        if (!Is(cyclingKey) || isHigh == Is(inCycleKey)) return;
        Set(inCycleKey, isHigh);
        if (isHigh) Store(cycleStartKey, DateTimeCheat.UtcNow);
    }

    static void RememberTests() => (recentlyInEffect.Value, recentlyActive.Value) = (npnrngInEffect(), SlotsRNGGod.nrngActive());

    static bool Is(string key) => Prefs.GetInt(key) > 0;

    static void Set(string key, bool value) => Prefs.SetInt(key, value ? 1 : 0);

    static double DaysSince(string key) => (DateTimeCheat.UtcNow - StoredTime(key)).TotalDays;

    static string Rounded(double number) => Math.Round(number, 1).ToString(CultureInfo.InvariantCulture);

    /// <summary>Balances, days and chances of the policy.</summary>
    public sealed class NonPayerRules
    {
        public bool enabled { get; private set; }

        /// <summary>Credits from which a balance is high; the configuration calls it the low balance, "lb".</summary>
        public decimal badLuckFromBalance { get; private set; } = 200_000_000;

        /// <summary>Credits below which boosted spins are granted: the very low balance, "vlb".</summary>
        public decimal boostBelowBalance { get; private set; } = 1_250_000;

        public int daysWithoutPurchase { get; private set; } = 7;

        /// <summary>Chance of bad luck in percent, "mx".</summary>
        public int badLuckPercent { get; private set; } = 50;

        public int boostedSpins { get; private set; } = 30;

        /// <summary>Days that a high balance must last before it meets bad luck again.</summary>
        public int cycleDays { get; private set; } = 1;

        /// <summary>Takes what the configuration tells; it counts balances in the size of the smallest credit pack.</summary>
        internal void Read(JsonDictionary told)
        {
            var pack = CreditPacks.First;
            if (told.Contains("en")) enabled = string.Equals(told.getString("en"), "true", StringComparison.OrdinalIgnoreCase);
            badLuckFromBalance = told.getDecimal("lb", badLuckFromBalance / pack) * pack;
            boostBelowBalance = told.getDecimal("vlb", boostBelowBalance / pack) * pack;
            daysWithoutPurchase = told.getInt("dtn", daysWithoutPurchase);
            badLuckPercent = told.getInt("mx", badLuckPercent);
            boostedSpins = told.getInt("bsc", boostedSpins);
            cycleDays = told.getInt("c", cycleDays);
        }
    }
}
