using System.Globalization;
using static Brightwin.StoredTimes;

namespace Brightwin;

/// <summary>
/// Who may see free spins nearly won: nobody who paid lately, is new or can afford a spin, and once a day at most,
/// whatever the machine.
/// </summary>
public static class NearMissPolicy
{
    const string lastNearMissKey = "LastTriggerTime_NearMissFreeSpins";
    const string nearMissCountKey = "LifeTimeNearMissTriggers";

    static readonly PerGame<bool> triggered = new(false);

    /// <summary>When a near miss of the free spins was last shown; 100 days ago for a player who has seen none.</summary>
    static DateTime lastTriggerTime_NearMissFreeSpins
    {
        get
        {
            StoreIfMissing(lastNearMissKey, DateTimeCheat.UtcNow.AddDays(-100));
            return StoredTime(lastNearMissKey);
        }
        set => Store(lastNearMissKey, value);
    }

    public static int LifeTimeNearMissTriggers
    {
        get => Prefs.GetInt(nearMissCountKey);
        private set => Prefs.SetInt(nearMissCountKey, value);
    }

    /// <summary>This visit to a machine has shown one; its report clears it.</summary>
    public static ref bool NearMissFreeSpinTriggered => ref triggered.Value;

    /// <summary>Takes the day's near miss if the player may see one now.</summary>
    /// <param name="lowestPrice">What the cheapest spin costs.</param>
    public static bool TakeNearMiss(decimal lowestPrice)
    {
        if (PurchaseDays() is not { } days || !PurchaseHistory.IsEnoughLapsedDaysFromLastPurchase(days)) return false;
        if (SlotsRNGGod.isInFTUX() || SlotsRNGGod.isInFTUXDropoff() || App.Player.credits >= lowestPrice) return false;
        var now = DateTimeCheat.UtcNow;
        if (now - lastTriggerTime_NearMissFreeSpins < TimeSpan.FromHours(24)) return false;

        NearMissFreeSpinTriggered = true;
        LifeTimeNearMissTriggers++;
        lastTriggerTime_NearMissFreeSpins = now;
        return true;
    }

    /// <summary>State of the policy in words, for the debug pages.</summary>
    public static string Debug_GetNearMissFreeSpinStatus()
    {
        if (PurchaseDays() is not { } days) return "DISABLED";
        if (SlotsRNGGod.isInFTUX() || SlotsRNGGod.isInFTUXDropoff()) return "IN FTUX";

        if (!PurchaseHistory.IsEnoughLapsedDaysFromLastPurchase(days))
        {
            var passed = (int)(DateTimeCheat.UtcNow - PurchaseHistory.lastPurchaseDate).TotalDays;
            return $"last purchase {passed + 1} / {days} days";
        }

        var hours = (DateTimeCheat.UtcNow - lastTriggerTime_NearMissFreeSpins).TotalHours;
        return hours >= 24 ? "available" : $"in {Math.Round(24 - hours, 1).ToString(CultureInfo.InvariantCulture)}hours";
    }

    /// <summary>Days without a purchase that the policy asks for; none while it is off.</summary>
    static int? PurchaseDays()
    {
        const string enabled = "en", days = "p_l_d";
        const int defaultDays = 7;

        if (App.Knobs?.GetGameplayRules("n_m") is not { } knob) return defaultDays;
        if (!knob.Contains(enabled) || !knob.Contains(days)) return null;
        if (string.Equals(knob.getString(enabled), "false", StringComparison.OrdinalIgnoreCase)) return null;
        return knob.getInt(days, defaultDays);
    }
}
