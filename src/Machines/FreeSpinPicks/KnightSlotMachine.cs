/*
 * Runs a slot game of five reels and three rows whose free spins fill some middle reels with
 * wilds. Each spin begins in SetSlotResults, where ChooseWildReels draws a wild pattern for a free
 * spin or clears the state of the round for any other. ActuateResults draws the multiplier when
 * free spins trigger, and SetMultiplier applies it to each free spin that follows. The multiplier
 * thus lasts until the next spin that is not free sets it back to 1.
 */
namespace Brightwin.Machines;

/// <summary>Twenty-five lines; its free spins turn whole reels wild and pay a multiplier drawn at their start.</summary>
public sealed class KnightSlotMachine : SlotMachine
{
    /// <summary>
    /// Holds the multipliers 2 to 5, filled in InitMachineData and drawn from once per trigger.
    /// </summary>
    [Remembered] RandomSet freegameMultRoller = new();
    /// <summary>
    /// Drawn from at every free spin, with replacement, so the odds stay the same and a pattern may
    /// repeat.
    /// </summary>
    readonly RandomSet wildStripRoller = new() { replacement = true };

    /// <summary>Wild reels of each pattern; pattern 0 has none and is that of every spin but the free ones.</summary>
    readonly int[][] wildStripTable = [[], [1], [2], [3], [1, 2], [1, 3], [2, 3], [1, 2, 3]];

    /// <summary>
    /// Index into wildStripTable, chosen anew at the start of each spin.
    /// </summary>
    int currentWildStrip;

    /// <summary>Prize shown beside the multiplier pick.</summary>
    public decimal freegamePrize { get; set; }

    /// <summary>Multiplier of the running free spins, else 1.</summary>
    [field: Remembered] public int freegameMult { get; set; } = 1;

    public override decimal freespinPrize => freegamePrize;

    public override int freespinPrizeMult => freegameMult;

    public override decimal shownMultiplier => freegameMult;

    public override decimal tableRTP => 0.9660m;

    protected override void InitMachineData()
    {
        type = MachineType.Knight;
        numberOfReels = 5;
        numberOfRows = 3;
        lineStrings = Lines(PayLines.TwentyFive);

        freespinSymbolsToTrigger = 3;
        minigameSymbolsToTrigger = 1;
        hitrateAvg = 0.5762m;
        freespinHitrate = 34.45m;
        freespinRTP = 0.3323m;
        minigameHitrate = 32.79m;
        minigameRTP = 0.2454m;

        bigWinSmallFactor = 2.5m;
        bigWinMediumFactor = 4;
        bigWinLargeFactor = 8;

        freespinSymbolInfo = "Trigger Freespins\n* 3 symbols on reels 1,2,3 to trigger 7 spins\n* pick mult";
        minigameSymbolInfo = "";

        payoutData = Pays(
            "02 03: 0 3 10 30",
            "04 05: 0 5 15 45",
            "06 07: 0 8 20 50",
            "08 09: 0 10 30 65",
            "10: 0 20 45 80",
            "wi: 0 0 0 0",
            "bo: 0 2 0 0");

        // Two sets of five strips. The trigger symbol bo stands on the first three strips only,
        // and the second set has none.
        reelsData = Strips(
            "05 08 04 07 09 05 05 bo 03 03 10 05 10 02 07 03 03 bo 06 06 09 04 04 08 06 02 03 10 10 04 04",
            "06 07 05 06 10 03 08 03 02 bo 10 04 02 10 09 wi 05 08 08 06 bo 09 04 07 07 wi 03",
            "09 09 06 bo 04 03 08 08 wi 09 09 03 10 10 02 10 10 07 07 05 bo 02 06 04 wi 03 03 08 08 02 04",
            "02 03 08 09 wi 06 05 07 10 03 09 04 04 wi 06 02 08 09 02 10 04 wi 05 10 04 04 07 03 03",
            "09 10 03 03 10 05 06 09 04 04 07 07 02 06 08 08 02 07 07 04 04 10 06 06 07 08 06 07 05 05",
            "05 08 04 07 09 05 05 07 03 03 10 06 05 02 07 03 03 07 06 06 09 04 04 08 06 02 03 10 04 04",
            "06 07 05 06 10 03 08 03 02 10 10 02 04 09 wi 08 08 06 09 04 07 07 03 05 06",
            "09 09 06 04 03 08 08 wi 09 09 03 10 02 10 06 07 07 05 02 04 wi 03 03",
            "02 03 08 09 06 05 07 10 03 09 04 04 wi 06 02 08 09 02 04 05 10 04 04 07 03 03",
            "09 03 03 10 05 06 09 04 04 07 07 02 06 08 08 02 07 07 04 04 10 06 06 07 08 06 07 05 05");

        // The weights add up to 100, so they read as percentages: 2 comes up in 42 of 100 rounds,
        // 5 in 5, and the average is 2.89.
        foreach (var (mult, weight) in new[] { (2, 42), (3, 32), (4, 21), (5, 5) }) freegameMultRoller.add(mult, weight);

        // These weights add up to 100 too. Pattern 0 is left out, so every free spin has at least
        // one wild reel. Reel 3 is in patterns 3, 5, 6 and 7 and is wild in 26 + 12 + 14 + 7 = 59
        // of 100 free spins.
        foreach (var (pattern, weight) in new[] { (1, 14), (2, 21), (3, 26), (4, 6), (5, 12), (6, 14), (7, 7) })
            wildStripRoller.add(pattern, weight);
    }

    protected override int freespinReelData => 1;

    protected override void SetSlotResults(int[]? debugStops)
    {
        // Must precede the test below, which would otherwise see the pattern of the previous spin.
        ChooseWildReels();

        if (currentWildStrip == 0)
        {
            base.SetSlotResults(debugStops);
            return;
        }

        BeginBoard();

        for (var reel = 0; reel < numberOfReels; reel++)
        {
            // A stop is drawn for wild reels as well, so stops has an entry for each reel and
            // debugStops keeps its meaning by reel.
            stops[reel] = DrawStop(reel, debugStops);
            if (Array.IndexOf(wildStripTable[currentWildStrip], reel) < 0) ShowStop(reel);
            else FillReel(reel, SYMBOL_WILD);
            // Counts after the reel is filled, so that the wilds are counted and not the symbols
            // of its strip.
            CountReel(reel);
        }
    }

    /// <summary>
    /// Clearing here, at the start of a spin, lets ActuateResults of the same spin draw a new
    /// multiplier that survives into the round.
    /// </summary>
    void ChooseWildReels()
    {
        if (spinType == SpinType.FREESPIN)
        {
            currentWildStrip = wildStripRoller.roll();
            return;
        }

        freegamePrize = 0;
        freegameMult = 1;
        currentWildStrip = 0;
    }

    protected override void TallyFreespinFeature()
    {
        base.TallyFreespinFeature();
        // Set after the base tally, so that 7 replaces its number.
        if (freespinFeatureTriggered) freespinsGained = 7;
    }

    protected override void SetMultiplier()
    {
        base.SetMultiplier();
        // The spin that triggers is not free, so the multiplier never touches its own win.
        if (spinType == SpinType.FREESPIN) creditWinningsMult = freegameMult;
    }

    protected override void ActuateResults()
    {
        base.ActuateResults();
        if (!freespinFeatureTriggered) return;
        // Puts all four multipliers back into the draw, so that earlier rounds do not change the
        // odds.
        freegameMultRoller.reset();
        freegameMult = freegameMultRoller.roll();
    }

    protected override void InitReelSpinModifiers()
    {
        base.InitReelSpinModifiers();
        AnticipateLines(12.5m, 5, 3.5m);
    }

    protected override void SetNearHit()
    {
        for (var reel = 0; reel <= 2; reel++)
        {
            if (reel > 0) AnticipateBonus(reel, 5 * reel);
            // The trigger needs all three reels, so the first one without a bonus symbol ends the
            // suspense. Reel 1 waits with 5 and reel 2 with 10.
            if (!ExciteSymbols(reel, SYMBOL_FREESPIN)) return;
        }
    }

    public override void AddMinigameScatter() { }

    public override void AddFreespinScatter()
    {
        if (spinType != SpinType.FREESPIN) AddOnePerReel(SYMBOL_FREESPIN, [0, 1, 2], freespinSymbolsToTrigger);
    }
}
