using System.Globalization;

namespace Brightwin;

/// <summary>Boards that nearly won: who may see them, and how they are placed.</summary>
public abstract partial class SlotMachine
{
    const string lastNearMissKey = "LastTriggerTime_NearMissFreeSpins";
    const string nearMissCountKey = "LifeTimeNearMissTriggers";

    /// <summary>When a near miss of the free spins was last shown. A time that can't be read counts as long ago.</summary>
    public DateTime lastTriggerTime_NearMissFreeSpins
    {
        get
        {
            var text = Prefs.GetString(lastNearMissKey);
            if (DateTime.TryParseExact(text, "O", CultureInfo.InvariantCulture, DateTimeStyles.RoundtripKind, out var time)) return time;

            if (text != "") Log.Warn($"The stored time \"{text}\" of {lastNearMissKey} can't be read: it counts as 100 days ago.");
            return lastTriggerTime_NearMissFreeSpins = DateTimeCheat.UtcNow.AddDays(-100);
        }
        set => Prefs.SetString(lastNearMissKey, value.ToString("O", CultureInfo.InvariantCulture));
    }

    public int LifeTimeNearMissTriggers
    {
        get => Prefs.GetInt(nearMissCountKey);
        set => Prefs.SetInt(nearMissCountKey, value);
    }

    /// <summary>
    /// Whether a losing player may see free spins nearly won: nobody who paid lately, is new or can afford a spin,
    /// and once a day at most. A yes is counted, so a sample never gets one.
    /// </summary>
    protected virtual bool IsNearMissFreeSpinEligible()
    {
        if (sampling || NearMissPurchaseDays() is not { } days) return false;
        if (!StoreController.IsEnoughLapsedDaysFromLastPurchase(days)) return false;
        if (SlotsRNGGod.isInFTUX() || SlotsRNGGod.isInFTUXDropoff() || !IsGoodTiming()) return false;

        SlotsGameSessionEventTracker.NearMissFreeSpinTriggered();
        LifeTimeNearMissTriggers++;
        return true;
    }

    /// <summary>State of the near-miss policy in words, for the debug pages.</summary>
    public virtual string Debug_GetNearMissFreeSpinStatus()
    {
        if (NearMissPurchaseDays() is not { } days) return "DISABLED";
        if (SlotsRNGGod.isInFTUX() || SlotsRNGGod.isInFTUXDropoff()) return "IN FTUX";

        if (!StoreController.IsEnoughLapsedDaysFromLastPurchase(days))
        {
            var passed = (int)(DateTimeCheat.UtcNow - StoreController.lastPurchaseDate).TotalDays;
            return $"last purchase {passed + 1} / {days} days";
        }

        var hours = (DateTimeCheat.UtcNow - lastTriggerTime_NearMissFreeSpins).TotalHours;
        return hours >= 24 ? "available" : $"in {Math.Round(24 - hours, 1).ToString(CultureInfo.InvariantCulture)}hours";
    }

    /// <summary>Days without a purchase that the policy asks for; none while it is off.</summary>
    static int? NearMissPurchaseDays()
    {
        const string enabled = "en", days = "p_l_d";
        const int defaultDays = 7;

        if (App.Knobs?.getGameplayKnobs().getJsonDictionary("n_m") is not { } knob) return defaultDays;
        if (!knob.Contains(enabled) || !knob.Contains(days)) return null;
        if (string.Equals(knob.getString(enabled), "false", StringComparison.OrdinalIgnoreCase)) return null;
        return knob.getInt(days, defaultDays);
    }

    /// <summary>Shows the near miss on a losing paid spin of a player who may see one.</summary>
    protected void AddFreespinNearMissToLoss()
    {
        if (spinType != SpinType.NORMAL || freespinFeatureTriggered) return;
        if (Array.Exists(lineCreditValues, credits => credits > 0)) return;
        if (!IsNearMissFreeSpinEligible()) return;

        lastTriggerTime_NearMissFreeSpins = DateTimeCheat.UtcNow;
        SetFreespinNearMiss();
    }

    protected virtual void SetFreespinNearMiss() => SpreadOverReels(SYMBOL_FREESPIN, freespinSymbolsToTrigger - 1);

    /// <summary>
    /// Adds a symbol to reels that show none, until the board shows the wanted number. The walk starts anywhere and
    /// goes in strides; it visits every reel once.
    /// </summary>
    void SpreadOverReels(string symbol, int wanted)
    {
        if (!IsSymbolAvailable(symbol) || spinType == SpinType.FREESPIN) return;

        var stride = RandomSet.singleInRange(1, 4);
        var reel = RandomSet.singleInRange(0, numberOfReels - 1);
        var visited = new bool[numberOfReels];

        for (var visits = 0; visits < numberOfReels && CounterOf(symbol) < wanted; visits++)
        {
            while (visited[reel]) reel = (reel + 1) % numberOfReels;
            visited[reel] = true;
            if (!HasSymbolInReel(symbol, reel)) SetSymbol(reel, RandomRow(reel), symbol);
            reel = (reel + stride) % numberOfReels;
        }
    }
}
