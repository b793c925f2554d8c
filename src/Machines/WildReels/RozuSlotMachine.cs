/*
 * Runs the rules of a slot with five reels and three rows, whose wilds can be dropped onto a board
 * that has already been drawn. PrepMachine clears the marks of the last spin, SetSlotResults draws
 * the board and puts held wilds back, and ActuateResults lets the base settle it before wilds may
 * be added. DropWilds serves paid and free spins alike and records its cells in beeWilds, which
 * the reel animation reads afterwards. Those marks hold from ActuateResults until the next
 * PrepMachine.
 */
namespace Brightwin.Machines;

/// <summary>Wilds may drop onto a spin that has won nothing. In free spins they drop too, and every wild stays.</summary>
public sealed class RozuSlotMachine() : BonusReelsSlotMachine([0, 1, 2], roundLength, tensionPerReel: 5)
{
    const int roundLength = 8, dropChance = 2500, chanceScale = 10000;

    /// <summary>Wilds for one reel.</summary>
    readonly RandomSet mainGameWildRoller = Odds.From(0, 71, 25, 3, 1), freeGameWildRoller = Odds.From(0, 841, 159);

    /// <summary>
    /// Lasts for one spin: PrepMachine resets it, so AddMinigameScatter has to be called after that
    /// and before ActuateResults.
    /// </summary>
    bool debugForceBeeWilds;

    /// <summary>Whether a wild has dropped in this spin.</summary>
    public bool beeWildsTriggered { get; private set; }

    /// <summary>The cells on which one has.</summary>
    public bool[,] beeWilds { get; } = new bool[5, 3];

    public override (string Symbol, string TextKey)[] symbolsInShort =>
        [(SYMBOL_FREESPIN, "reel_rozu_bo_info"), (SymbolTransitionInfo.AdditionalInfo, "reel_rozu_addinfo")];

    public override decimal expectedRTP => 0.9649m;

    /// <summary>
    /// Judges the board as last tallied, so GiveSecondChance must read it before dropped wilds are
    /// counted.
    /// </summary>
    bool hasWonNothing => !freespinFeatureTriggered && jackpotCreditValue <= 0 && lineCreditValues.Total == 0;

    protected override void InitMachineData()
    {
        type = MachineType.Rozu;
        numberOfReels = 5;
        numberOfRows = 3;
        // Each group is one line, with a row from 0 to 2 for each reel.
        lineStrings = Lines("11111 00000 22222 01210 21012 00122 22100 10121 12101 10012 "
            + "12210 01112 21110 00121 22101 11012 11210 10122 12100 00012 "
            + "22210 01021 21201 02200 20022 00222 22000 11221 11001 02021 "
            + "20201 10010 12212 00200 22022 01121 21101 01110 21112 00221 "
            + "22001 10022 12200 00211 22011 01002 21220 10211 12011 20121");

        minigameSymbolsToTrigger = 3;
        freespinSymbolInfo = "Trigger Freespins\n* 3 symbols trigger 8 spins\n* wilds stick and sometimes appear";
        minigameSymbolInfo = "No-Win Bonus\n* sometimes triggers when no win\n* wilds randomly appear";

        bigWinSmallFactor = 2.5m;
        bigWinMediumFactor = 5;
        bigWinLargeFactor = 15;

        paytableStrings = ["10", "09", "08", "07", "06", "05", "04", "03", "02", "01", "00"];

        payoutData = Pays(
            "00 01: 0 5 25 100",
            "02: 0 5 25 300",
            "03: 0 5 30 300",
            "04 05: 0 10 40 500",
            "06 07: 0 15 75 800",
            "08: 0 20 100 1000",
            "09: 2 25 125 2000",
            "10: 2 30 150 3000",
            "wi: 0 0 0 0",
            "bo: 0 2 0 0");

        // Two sets of five strips; the second has no bo, so free spins can't draw the trigger. In
        // both, the first strip lacks wi, just as DropWilds skips that reel.
        reelsData = Strips(
            "06 00 08 00 bo 03 09 00 04 05 09 02 01 bo 06 01 05 00 bo 08 00 07 03 02 10 05 03 04 06 05 03 07 01 02 08 04 05",
            "09 02 05 07 bo 03 05 04 07 03 06 04 02 bo 08 09 02 wi 00 03 05 08 bo 02 04 09 01 05 07 00 04 10 01 06 00 01",
            "03 04 bo 08 01 10 03 wi 01 04 09 07 04 05 02 07 05 04 06 05 00 02 07 08 00 04 05 03 07 09 00 bo 03 01 05 06 04 09",
            "02 01 07 wi 01 07 00 02 10 04 05 09 02 05 08 03 09 08 04 02 05 08 04 01 06 05 04 08 00 09 04 06 03 08 01 04 10 07 01 02 05 08",
            "08 07 04 00 07 05 02 wi 08 10 04 09 07 03 06 02 03 10 01 02 09 06 00 09 05 04 09 01 03 06 02",
            "06 00 08 00 03 09 00 04 05 09 02 01 06 01 05 00 08 00 07 03 02 10 05 03 04 06 05 03 07 01 02 08 04 05",
            "09 02 05 07 03 05 04 07 03 06 04 02 08 09 02 wi 00 03 05 08 02 04 09 01 05 07 00 04 10 01 06 00 01",
            "03 04 08 01 10 03 wi 01 04 09 07 04 05 02 07 05 04 06 05 00 02 07 08 00 04 05 03 07 09 00 03 01 05 06 04 09",
            "02 01 07 wi 01 07 00 02 10 04 05 09 02 05 08 03 09 08 04 02 05 08 04 01 06 05 04 08 00 09 04 06 03 08 01 04 10 07 01 02 05 08",
            "08 07 04 00 07 05 02 wi 08 10 04 09 07 03 06 02 03 10 01 02 09 06 00 09 05 04 09 01 03 06 02");
    }

    protected override void InitReelSpinModifiers()
    {
        base.InitReelSpinModifiers();
        AnticipateLines(81, 26, 5);
    }

    protected override void PrepMachine()
    {
        base.PrepMachine();
        if (spinType == SpinType.FREESPIN) currentReelData = 1;
        Array.Clear(beeWilds);
        beeWildsTriggered = debugForceBeeWilds = false;
    }

    protected override void SetSlotResults(int[]? debugStops)
    {
        base.SetSlotResults(debugStops);
        // Has to follow the base, whose fresh board would otherwise cover the held wilds.
        FillLockedCells(SYMBOL_WILD);
    }

    protected override void AddNearMisses() => AddFreespinNearMissToLoss();

    public override void AddMinigameScatter() => debugForceBeeWilds = true;

    protected override void ActuateResults()
    {
        base.ActuateResults();
        if (spinType == SpinType.FREESPIN) EndFreeSpin();
        else GiveSecondChance();
        // The base settled the board without the dropped wilds, so its lines are counted again.
        if (beeWildsTriggered) TallyLines();
    }

    void EndFreeSpin()
    {
        // With 5 spins left this is the 3rd of 8. Wilds drop on the 3rd, 5th and 7th.
        var place = roundLength - GetTokenCount(SpinType.FREESPIN);
        if (place > 1 && place % 2 == 1) DropWilds(freeGameWildRoller);
        // Locks after the drop, so that new wilds stay too; the 8th spin releases them all.
        if (place < roundLength) LockCellsOf(SYMBOL_WILD);
        else Array.Clear(symbolsLocked);
    }

    void GiveSecondChance()
    {
        // The debug switch overrides both the draw and mustLose, but the next check still applies
        // to it.
        var isArmed = (RandomSet.singleInRange(0, chanceScale) < dropChance && !mustLose) || debugForceBeeWilds;
        if (!isArmed || !isMainSpin || !hasWonNothing) return;

        // All four reels may roll 0, at 0.71 each in about a quarter of cases; only a forced drop
        // rolls again.
        do DropWilds(mainGameWildRoller);
        while (debugForceBeeWilds && !beeWildsTriggered);
    }

    /// <summary>Each reel but the first gets as many as the table says, one below the other and on at the top.</summary>
    void DropWilds(RandomSet table)
    {
        for (var reel = 1; reel < numberOfReels; reel++)
        {
            var count = table.roll();
            if (count == 0) continue;
            beeWildsTriggered = true;

            // Two wilds from row 2 take rows 2 and 0.
            for (var row = RandomRow(); count-- > 0; row = (row + 1) % numberOfRows)
            {
                SetSymbol(reel, row, SYMBOL_WILD);
                beeWilds[reel, row] = true;
            }
        }
    }

    // what dropped wilds win in a paid spin counts as that of the second feature
    protected override void LogSample()
    {
        // The base books the spin first, then its payout moves over. The whole of it is due to the
        // wilds, since they drop in a paid spin only when it had won nothing.
        base.LogSample();
        if (!beeWildsTriggered || spinType == SpinType.FREESPIN) return;
        sampleMG.Win -= finalCreditPayout;
        sampleMG.SecWin += finalCreditPayout;
        sampleMG.SecTrigs++;
        if (finalCreditPayout > 0) sampleMG.Hits--;
    }

    protected override IEnumerable<MachineFeature> DeclareFeatures() =>
    [
        .. base.DeclareFeatures(),
        new("meteors", () => beeWildsTriggered) { DrawUntil = () => hasWonNothing, Switch = DebugSwitch.Minigame },
    ];
}
