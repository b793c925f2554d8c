/*
 * Sets up a slot game whose free spins fill a collection of bonus symbols. A main spin empties the
 * collection and may start a round in TallyFreespinFeature. In each free spin ActuateResults calls
 * CollectSymbols, which grants spins for the targets crossed and then adds the new symbols.
 * SetMultiplier derives the multiplier from the same total, accumulatedFreespinSymbols.
 */
namespace Brightwin.Machines;

/// <summary>Thirty lines; its free spins collect bonus symbols for more spins and a higher multiplier.</summary>
public sealed class ReelsOneSlotMachine : PrizeWheelSlotMachine
{
    /// <summary>
    /// Last target and also the cap of the collection, so once it is full no target can be crossed
    /// again.
    /// </summary>
    const int mostCollected = 13;

    /// <summary>Collected symbols that add two spins each time.</summary>
    readonly int[] collectTargets = [3, 8, mostCollected];

    public override IReadOnlyList<int> WheelPrizes { get; } = [10, 20, 15, 30, 10, 25, 12, 75, 10, 20, 15, 40];

    protected override void InitMachineData()
    {
        type = MachineType.ReelsOne;
        numberOfReels = 5;
        numberOfRows = 3;
        lineStrings = Lines(PayLines.Thirty);

        freespinSymbolsToTrigger = 3;
        minigameSymbolsToTrigger = 3;
        freespinHitrate = 74.14m;
        minigameHitrate = 87.79m;
        freespinSymbolInfo = "Trigger Freespins\n* 3+ symbols = 10 free spins\n* collect symbols for more spins";
        minigameSymbolInfo = "Trigger Minigame";

        payoutData = Pays(
            "03: 0 5 15 50",
            "04: 0 5 40 100",
            "05: 0 10 50 200",
            "06: 0 10 60 300",
            "07: 0 15 75 500",
            "08: 0 20 100 600",
            "09: 0 25 150 800",
            "10: 0 50 250 1000",
            "wi: 5 100 500 5000",
            "sc: 0 1 5 100",
            "bo: 0 1 5 10",
            "mg: 0 0 0 0");

        reelsData = Strips(
            "03 10 sc 05 08 wi 05 03 06 09 08 06 05 bo 03 05 bo 03 05 09 03 06 05 wi 06 05 04 06 03 07 08 03 07 06 10 04 07 09 04 06",
            "sc 03 07 09 06 wi 04 06 03 10 08 04 07 bo sc 04 03 07 09 mg 08 05 06 04 05 10 mg 07 06 04 mg 08 04 06 03 04 bo 03 05 06",
            "03 04 05 07 04 wi 08 04 03 07 09 06 08 bo 05 08 10 07 03 09 07 mg 08 03 10 sc mg 09 05 mg 03 05 08 03 04 05 06 04 05 sc",
            "sc 06 05 08 10 wi 04 10 03 09 05 03 sc bo 03 sc 09 07 mg 08 05 10 04 mg 06 04 03 06 04 10 07 bo 04 06 mg 07 05 04 08 03",
            "03 07 04 08 03 wi 09 04 07 06 08 03 06 bo 04 05 09 06 08 04 10 07 06 05 10 08 04 09 03 sc 07 05 09 03 08 06 04 03 07 05");
    }

    protected override IEnumerable<MachineFeature> DeclareFeatures() =>
    [
        .. base.DeclareFeatures(),
        ExtraSpins with { DrawUntil = () => Array.Exists(collectTargets, IsReached) },
    ];

    /// <summary>Bonus symbols start the round in a base spin; during the round they are only collected.</summary>
    protected override void TallyFreespinFeature()
    {
        // The base tally is not called, so these three are cleared here; otherwise results of the
        // last spin would linger, and CollectSymbols adds to freespinsGained.
        freespinsGained = 0;
        freespinHitCreditValue = 0;
        freespinFeatureTriggered = false;

        if (isMainSpin)
        {
            accumulatedFreespinSymbols = 0;
            if (numFreespinSymbols < freespinSymbolsToTrigger) return;

            freespinFeatureTriggered = true;
            anyFeatureHit = true;
            freespinsGained = 10;
            // Pays for the trigger itself: by the bo row of the table three symbols give 1, four
            // give 5 and five give 10, times bet level and scatter factor.
            freespinHitCreditValue = pays.Of(SYMBOL_FREESPIN, numFreespinSymbols) * spinBetLevel * scatterPayoutMult;
        }

        MarkScatterWin(SYMBOL_FREESPIN);
    }

    protected override void SetMultiplier()
    {
        base.SetMultiplier();
        // Whole-number division puts the steps at the first two targets: 0 to 2 symbols give 1, 3
        // to 7 give 2, and 8 or more give 3. A full collection gives 20 / 5 = 4, which the clamp
        // lowers to 3.
        if (spinType == SpinType.FREESPIN) creditWinningsMult = Math.Clamp((accumulatedFreespinSymbols + 7) / 5, 1, 3);
    }

    protected override void ActuateResults()
    {
        // Collects before the base call, so that the spins gained are already in place when it
        // runs.
        if (spinType == SpinType.FREESPIN) CollectSymbols();
        base.ActuateResults();
    }

    void CollectSymbols()
    {
        // One spin can cross several targets: from 2 collected, six symbols reach 8, pass 3 and 8,
        // and add 4 spins. A whole round can add 6.
        foreach (var target in collectTargets)
            if (IsReached(target))
                freespinsGained += 2;

        // Must follow the loop, since IsReached compares the total before this spin with the
        // symbols of this spin.
        accumulatedFreespinSymbols = Math.Min(accumulatedFreespinSymbols + numFreespinSymbols, mostCollected);
    }

    bool IsReached(int target) => reachThreshold(accumulatedFreespinSymbols, numFreespinSymbols, target);

    /// <summary>
    /// True only for the step that crosses the target: 2 + 1 reaches 3, but 3 + 1 does not reach it
    /// again.
    /// </summary>
    public static bool reachThreshold(int old, int inc, int targ) => old < targ && old + inc >= targ;

    protected override void SetNearHit()
    {
        ExciteWhileThreeCanCome(SYMBOL_FREESPIN);

        // mg stands only on the strips of reels 1 to 3 and all three are needed, so the first reel
        // without one ends the excitement.
        for (var reel = 1; reel <= 3; reel++)
            if (!ExciteSymbols(reel, SYMBOL_MINIGAME))
                break;
    }

    public override void AddMinigameScatter() => AddOnePerReel(SYMBOL_MINIGAME, [1, 2, 3], minigameSymbolsToTrigger);

    public override void AddFreespinScatter()
    {
        if (spinType != SpinType.FREESPIN) AddOnePerReel(SYMBOL_FREESPIN, [0, 1, 2, 3, 4], freespinSymbolsToTrigger);
    }

    protected override void PrepareReplay() => accumulatedFreespinSymbols = 0;
}
