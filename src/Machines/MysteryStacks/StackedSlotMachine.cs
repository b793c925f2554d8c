/*
 * Sets up a five-reel, three-row machine: InitMachineData hands the inherited engine its lines,
 * pays and strips, and the other overrides adjust single steps of a spin. Minigame symbols stand
 * only on the strips of reels 0, 2 and 4. The array minigameReels repeats this for near hits and
 * forced symbols, so it must change together with the strips.
 */
namespace Brightwin.Machines;

/// <summary>Thirty lines with a stack of three wilds on every reel, free spins and the prize wheel.</summary>
public sealed class StackedSlotMachine : PrizeWheelSlotMachine
{
    readonly int[] minigameReels = [0, 2, 4];

    public override IReadOnlyList<int> WheelPrizes { get; } = [5, 12, 8, 20, 5, 15, 8, 40, 5, 12, 10, 25];

    protected override void InitMachineData()
    {
        type = MachineType.Stacked;
        numberOfReels = 5;
        numberOfRows = 3;
        lineStrings = Lines(PayLines.Thirty);
        paytableStrings = [.. paytableStrings, "01"];

        freespinSymbolsToTrigger = 3;
        minigameSymbolsToTrigger = 3;
        hitrateAvg = 0.3754m;
        freespinHitrate = 90.43m;
        minigameHitrate = 85.33m;
        minigameRTP = 0.1271m;
        freespinSymbolInfo = "Trigger Freespins\n* 3/4/5 symbols = 10/15/20 free spins";
        minigameSymbolInfo = "Trigger Minigame";

        // The four numbers are the pays for 2, 3, 4 and 5 alike, so three of "10" pay 25.
        payoutData = Pays(
            "01: 0 5 20 50",
            "02: 0 5 25 75",
            "03: 0 10 30 100",
            "04: 0 10 50 150",
            "05: 0 15 60 200",
            "06: 0 15 80 250",
            "07: 0 20 100 300",
            "08: 0 20 100 350",
            "09: 5 20 150 400",
            "10: 5 25 250 500",
            "wi: 10 50 250 2000",
            "bo: 0 1 5 50",
            "mg: 0 0 0 0");

        reelsData = Strips(
            "08 02 06 01 02 08 05 wi*3 02 03 06 08 10 02 mg 08 04 mg 06 03 02 07 08 05 01 bo 06 02 bo 01 04 02 03 09 06 01 02 03 "
                + "08 10 01 06 02 09 06 03",
            "04 05 03 06 04 09 01 wi*3 04 03 02 07 01 04 10 07 05 04 06 03 09 01 04 07 02 bo 03 08 bo 04 10 bo 07 05 bo 01 07 bo "
                + "08 04 03 07 02 03 01 07",
            "01 06 02 01 05 09 01 wi*3 07 01 05 03 06 01 mg 04 02 mg 01 07 mg 10 05 mg 01 03 04 09 bo 07 01 06 03 02 05 08 01 10 "
                + "04 03 08 02 07 05 04 03",
            "02 03 09 02 01 03 09 wi*3 05 06 02 08 09 03 05 10 02 09 05 07 03 02 08 05 09 04 02 01 bo 08 05 03 02 10 09 05 06 03 "
                + "08 05 09 07 02 04 08 05",
            "02 01 06 09 01 02 06 wi*3 07 02 01 08 04 10 mg 03 01 mg 02 04 mg 05 01 mg 03 07 mg 09 08 mg 04 05 06 10 01 04 09 bo "
                + "06 03 04 08 06 09 04 06");
    }

    protected override IEnumerable<MachineFeature> DeclareFeatures() => [.. base.DeclareFeatures(), ExtraSpins];

    protected override void TallyFreespinFeature()
    {
        base.TallyFreespinFeature();
        // The base tally has to run first, since it decides whether spins were won at all. Three
        // symbols then give 5 * 3 - 5 = 10 spins, four give 15 and five give 20, the numbers that
        // freespinSymbolInfo tells the player.
        if (freespinsGained > 0) freespinsGained = 5 * numFreespinSymbols - 5;
    }

    protected override void SetNearHit()
    {
        ExciteWhileThreeCanCome(SYMBOL_FREESPIN);

        // The first reel for which ExciteSymbols returns false ends the loop, so the reels after
        // it are not excited.
        foreach (var reel in minigameReels)
            if (!ExciteSymbols(reel, SYMBOL_MINIGAME))
                break;
    }

    public override void AddMinigameScatter() => AddOnePerReel(SYMBOL_MINIGAME, minigameReels, minigameSymbolsToTrigger);

    public override void AddFreespinScatter()
    {
        // A spin that is already free gets no forced symbols, so forcing cannot chain one round to
        // the next.
        if (spinType != SpinType.FREESPIN) AddOnePerReel(SYMBOL_FREESPIN, [0, 1, 2, 3, 4], freespinSymbolsToTrigger);
    }
}
