/*
 * Runs a machine on which a win locks the losing cells and queues another spin for the rest. The
 * code relies on an order: OneTimeSpinPrep draws fgTriggering, SetSlotResults fills the board
 * around cells locked by the preceding spin, the tally finds wins, and ActuateResults sets locks,
 * token and multiplier for what follows. The locks therefore carry state from one spin to the
 * next, and fgStreak does so across free spins. Free spins come from the draw and a board without
 * a win, not from counted symbols.
 */
namespace Brightwin.Machines;

/// <summary>
/// A diamond of 144 lines. Winning cells are drawn anew for free while the others are held; a spin that wins nothing may
/// bring free spins, in which every win in a row raises the multiplier.
/// </summary>
public sealed class ZappingLinesSlotMachine : SlotMachine
{
    const int freeSpins = 8, highestMultiplier = 16, middleReel = 2;

    /// <summary>Chances that a spin is a triggering one, outside free spins and in them.</summary>
    const int fgTrigChance = 3235, fgRetrigChance = 1500, chanceOutOf = 100_000;

    /// <summary>The debug switch retriggers when so many free spins are left.</summary>
    const int forcedRetriggerAt = 3;

    /// <summary>Free spins in a row that have won.</summary>
    [Remembered] int fgStreak;

    /// <summary>The spin brings free spins, provided that it wins nothing.</summary>
    bool fgTriggering;

    public override decimal betBaseMult => 50;

    public override decimal scatterPayoutMult => 50;

    public override decimal expectedRTP => 0.9513m;

    // a jackpot's credits are set only after its board was tallied
    bool wonAnything => jackpotHit || CalcPayout() > 0;

    /// <summary>
    /// The middle reel has all 4 rows and each step away from it loses one: 2, 3, 4, 3, 2.
    /// </summary>
    public override int ReelHeight(int reel) => numberOfRows - Math.Abs(reel - middleReel);

    protected override void InitMachineData()
    {
        type = MachineType.ZappingLines;
        numberOfReels = 5;
        numberOfRows = 4;
        // EveryPath reads numberOfReels and, through ReelHeight, numberOfRows, so both have to be
        // set before this.
        lineStrings = EveryPath();

        freespinSymbolsToTrigger = 5;
        minigameSymbolsToTrigger = 1;
        freespinSymbolInfo = "Trigger Freespins\n* ~1:55 spins trigger 8 spins";
        minigameSymbolInfo = "Retrigger Freespins\n* ~1:41 free spins retrigger\n* hack happens at 3 spins left";

        paytableStrings = ["10", "09", "08", "07", "06", "05", "04", "03"];

        payoutData = Pays(
            "10: 0 8 28 35",
            "09: 0 7 25 30",
            "08: 0 5 18 28",
            "07: 0 5 18 28",
            "06: 0 4 10 25",
            "05: 0 3 10 25",
            "04: 0 3 8 20",
            "03: 0 2 8 20",
            "wi: 0 0 0 0");

        reelsData = Strips(
            "09 03 05 08 07 05 09 04 09 03 04 10 06 10 05 06 07 09 06 08 10 06 05 09 07 08 04 06",
            "08 05 07 09 06 08 03 wi 06 07 05 10 04 08 05 07 08 04 05 10 07 03 09 08 03 09 04",
            "06 07 04 06 09 10 03 04 wi 03 04 10 07 05 07 07 03 05 wi 08 05 09 08 03 06 09 05 07 06 10 09 06 05 08 08 09 03 06 04 08 09",
            "05 04 10 04 03 10 08 wi 07 08 05 06 09 07 wi 06 07 08 06 07 03 09 08 05 07 04 03 10 04 06 09 04 07 06",
            "03 08 07 05 03 10 09 06 05 08 04 03 10 05 06 09 04 08 05 07 06 09 10 06 05");
    }

    int[][] EveryPath()
    {
        int[][] paths = [[]];

        // Extends each path by each row of the next reel, so the count grows 1, 2, 6, 24, 72, 144.
        // A path holds one row index per reel.
        for (var reel = 0; reel < numberOfReels; reel++)
            paths = [.. from path in paths from row in Enumerable.Range(0, ReelHeight(reel)) select (int[])[.. path, row]];

        return paths;
    }

    protected override void InitLinePageInfo() => AddWaysPageInfo();

    protected override void OneTimeSpinPrep()
    {
        // the last spin's hit would count as a win of this one
        jackpotHit = false;

        var engine = SlotsEngine.Instance;
        // Draws 0 to 99,999, so "draw < 3235" holds in 3,235 of 100,000 cases, or 3.235 %. This
        // only marks the spin; a win on the board still withholds the free spins.
        var draw = RandomSet.singleInRange(0, chanceOutOf - 1);
        fgTriggering = spinType == SpinType.FREESPIN
            ? draw < fgRetrigChance || (engine.debugForceMinigame && GetTokenCount(SpinType.FREESPIN) == forcedRetriggerAt)
            : (draw < fgTrigChance && !engine.debugForceLoss) || engine.debugForceFreespin;
    }

    protected override void SetSlotResults(int[]? debugStops)
    {
        // Copied before anything is drawn, because ShowStop writes the whole reel, held cells
        // included.
        Span<byte> before = stackalloc byte[slotResults.Cells.Length];
        slotResults.Cells.CopyTo(before);
        BeginBoard();

        for (var reel = 0; reel < numberOfReels; reel++)
        {
            stops[reel] = DrawStop(reel, debugStops);
            ShowStop(reel);

            for (var row = 0; row < numberOfRows; row++)
            {
                var cell = reel * numberOfRows + row;
                // Cells are stored reel after reel, so reel 2, row 1 is cell 2 × 4 + 1 = 9. Held
                // cells are put back before CountReel, so that it counts the board as it will
                // stand.
                if (symbolsLocked[reel, row]) slotResults.Cells[cell] = before[cell];
            }

            CountReel(reel);
        }
    }

    protected override void TallyFreespinFeature()
    {
        freespinHitCreditValue = 0;
        // Covers only the start from outside free spins. In a free spin this leaves
        // freespinsGained at 0, and ActuateResults adds a retrigger.
        freespinFeatureTriggered = fgTriggering && spinType != SpinType.FREESPIN && !wonAnything;
        freespinsGained = freespinFeatureTriggered ? freeSpins : 0;
        anyFeatureHit = freespinFeatureTriggered;
        if (freespinFeatureTriggered) fgStreak = 0;
    }

    protected override void TallyMinigameFeature() { }

    protected override void ActuateResults()
    {
        // Locks of the preceding spin are dropped first, so a spin that wins nothing leaves the
        // next one a free board.
        Array.Clear(symbolsLocked);
        Array.Clear(reelsLocked);
        var isFreeSpin = spinType == SpinType.FREESPIN;

        if (wonAnything)
        {
            HoldWhatDidNotWin();
            InsertToken(isFreeSpin ? SpinType.FREESPIN : SpinType.RESPIN, spinBetLevel, 1);
            // The first win in a row gives 1, the second 2, and from the sixteenth on it stays 16,
            // though fgStreak counts further. A free spin without a win sets the streak back to 0.
            if (isFreeSpin) creditWinningsMult = Math.Min(++fgStreak, highestMultiplier);
        }
        else if (isFreeSpin)
        {
            if (fgTriggering) freespinsGained = freeSpins;
            fgStreak = 0;
        }

        base.ActuateResults();
        // A draw that has brought spins is used up. After a win it stays set until a losing board
        // uses it or OneTimeSpinPrep draws again.
        if (freespinsGained > 0) fgTriggering = false;
    }

    void HoldWhatDidNotWin()
    {
        for (var reel = 0; reel < numberOfReels; reel++)
        {
            reelsLocked[reel] = true;

            for (var row = 0; row < ReelHeight(reel); row++)
            {
                symbolsLocked[reel, row] = !slotWinningSymbols[reel, row];
                // Starts as true and turns false at the first winning cell, so a reel is locked
                // only if all its cells are held.
                reelsLocked[reel] &= symbolsLocked[reel, row];
            }
        }
    }

    public override void AddMinigameScatter() { }

    public override void AddFreespinScatter() { }

    /// <summary>
    /// The DrawUntil conditions follow the rules above: respin and streak need a winning board,
    /// both kinds of free spins one without a win. A multiplier above 1 takes at least a second win
    /// in a row.
    /// </summary>
    protected override IEnumerable<MachineFeature> DeclareFeatures() =>
    [
        new("respin", () => NextToken() == SpinType.RESPIN) { DrawUntil = () => wonAnything },
        new("free-spins", () => freespinFeatureTriggered) { Switch = DebugSwitch.Freespin, DrawUntil = () => !wonAnything },
        new("streak", () => creditWinningsMult > 1) { Inside = "free-spins", DrawUntil = () => wonAnything },
        ExtraSpins with
        {
            Switch = DebugSwitch.Minigame,
            DrawUntil = () => !wonAnything,
        },
    ];
}
