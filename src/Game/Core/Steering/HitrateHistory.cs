namespace Brightwin;

/// <summary>
/// What a machine has brought lately beside what it was made to bring, for machines that steer by it: they tell it of each
/// event and let it advance with each spin. Every event is kept as its age in spins.
/// </summary>
public sealed class HitrateHistory(SlotMachine machine)
{
    const int WindowOfNewPlayers = 30;
    const decimal WindowInRates = 1.5m;

    /// <summary>Spins in which hits and misses are remembered.</summary>
    const int hitrateWindow = 35;

    /// <summary>Hits and misses that it takes to judge.</summary>
    const int hitrateFresh = 10;

    const decimal hitrateHighLimit = 1.2m, hitrateLowLimit = 0.85m;

    readonly List<int> freespinHistory = [], minigameHistory = [], hitrateHits = [], hitrateMisses = [];

    /// <summary>Spins until the lack of a feature means anything.</summary>
    int historyFresh = 30;

    bool PlaysAllLines => machine.spinLineLevel >= machine.numberOfLines;

    public void hitFreespin() => freespinHistory.Add(0);

    public void hitMinigame() => minigameHistory.Add(0);

    public bool isLowFreespin() => IsLow(freespinHistory);

    public bool isHighFreespin() => IsHigh(freespinHistory);

    public bool isLowMinigame() => IsLow(minigameHistory);

    public bool isHighMinigame() => IsHigh(minigameHistory);

    /// <summary>A spin has passed for the features.</summary>
    public void advanceHistories()
    {
        if (historyFresh > 0) historyFresh--;
        var isNew = SlotsRNGGod.isInFTUX();
        Age(freespinHistory, isNew ? WindowOfNewPlayers : WindowInRates * machine.freespinHitrate);
        Age(minigameHistory, isNew ? WindowOfNewPlayers : WindowInRates * machine.minigameHitrate);
    }

    /// <summary>A spin with all lines has won, or not.</summary>
    public void hitrateAdd(bool didhit)
    {
        if (!PlaysAllLines) return;
        Age(hitrateHits, hitrateWindow);
        Age(hitrateMisses, hitrateWindow);
        (didhit ? hitrateHits : hitrateMisses).Add(0);
    }

    /// <summary>What would bring the wins back to the machine's own rate.</summary>
    public SpinControl hitrateNext()
    {
        var known = hitrateHits.Count + hitrateMisses.Count;
        if (!PlaysAllLines || known < hitrateFresh) return SpinControl.NATURAL;
        var share = (decimal)hitrateHits.Count / known;
        if (share > machine.hitrateAvg * hitrateHighLimit) return SpinControl.DESIRE_MISS;
        return share < machine.hitrateAvg * hitrateLowLimit ? SpinControl.DESIRE_HIT : SpinControl.NATURAL;
    }

    bool IsLow(List<int> history) => historyFresh <= 0 && history.Count == 0;

    static bool IsHigh(List<int> history) => history.Count > 2;

    static void Age(List<int> history, decimal window)
    {
        for (var i = 0; i < history.Count; i++) history[i]++;
        history.RemoveAll(age => age >= window);
    }
}
