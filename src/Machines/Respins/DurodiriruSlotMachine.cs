/*
 * Boxes stay closed while a spin is tallied and open when the reels stop. TallyMinigameFeature
 * draws the one symbol that all of them reveal but books no pay; ActuateResults then has FlipBoxes
 * write it into the board, pay it by its number and tally the lines again. In free spins
 * symbolsLocked carries the boxes along: FlipBoxes locks them, PrepMachine closes them again, and
 * the last spin releases them.
 */
namespace Brightwin.Machines;

/// <summary>Boxes flip to one drawn symbol, which then pays by its number on the whole board. In free spins they stay and flip anew.</summary>
public sealed class DurodiriruSlotMachine() : HeldCellsSlotMachine([1, 2, 3], freeSpins: 7)
{
    /// <summary>
    /// Must equal the length of the rows in featurePayoutData. The board has 20 cells, so higher
    /// counts are cut to the last column instead of running off the row.
    /// </summary>
    const int MostPaidCells = 11;

    /// <summary>The boxes of the spin that won the free spins: those begin with them, and so does their replay.</summary>
    bool[,] boxesOfRound = new bool[0, 0];

    /// <summary>Total bets for 1, 2, ... cells of the revealed symbol.</summary>
    public IReadOnlyDictionary<string, int[]> featurePayoutData { get; private set; }

    /// <summary>What the boxes of this spin reveal; null when there are none.</summary>
    public string? selectedFeatureSymbol { get; set; }

    /// <summary>The cells that were boxes until the reels stopped.</summary>
    public bool[,] flippingSymbols => field ??= new bool[numberOfReels, numberOfRows];

    /// <summary>Cells of the revealed symbol that are paid for.</summary>
    public int numFeatureSymbols { get; private set; }

    protected override bool changesAtStop => minigameFeatureTriggered;

    public override (string Symbol, string TextKey)[] symbolsInShort =>
        [(SYMBOL_MINIGAME, "reel_durodiriru_sc_info1"), (SYMBOL_FREESPIN, "reel_durodiriru_sc_info2"), (SYMBOL_JACKPOT_STD, "")];

    public override decimal tableRTP => 0.975m;

    protected override void InitMachineData()
    {
        type = MachineType.Durodiriru;
        numberOfReels = 5;
        numberOfRows = 4;
        lineStrings = Lines(PayLines.Fifty);
        paytableStrings = ["10", "09", "08", "07", "06", "05", "04", "03"];

        minigameSymbolsToTrigger = 1;
        hitrateAvg = 0.4478m;
        freespinHitrate = 58.88m;
        freespinRTP = 0.3417m;
        minigameHitrate = 85.33m;
        minigameRTP = 0.1271m;
        freespinSymbolInfo = "Trigger Freespins\n* 3 symbols on reels 2,3,4 to trigger (7 spins)";
        minigameSymbolInfo = "Trigger Scatter Symbols\n* symbols on reels 2,3,4\n* 1+ symbols trigger\n* flip and pay scatter";

        bigWinSmallFactor = 3;
        bigWinMediumFactor = 8;
        bigWinLargeFactor = 20;

        payoutData = Pays(
            "03 04: 0 10 30 100",
            "05 06: 0 15 40 120",
            "07 08: 0 20 50 150",
            "09: 0 30 60 200",
            "10: 0 50 80 300",
            "mg bo: 0 0 0 0");

        // Entry n - 1 is for n cells: three pay nothing, four pay 1. Rows are looked up by the
        // drawn symbol, so each one that can be drawn needs a row.
        featurePayoutData = Pays(
            "03: 0 0 0 1 2 3 4 10 20 50 100",
            "04 05: 0 0 0 1 2 3 4 10 20 50 120",
            "06 07: 0 0 0 1 2 3 4 10 20 50 150",
            "08: 0 0 0 1 2 3 4 10 20 50 200",
            "09: 0 0 0 1 2 3 4 10 20 50 300",
            "10: 0 0 0 1 2 3 4 10 20 50 500");

        // Five strips for main spins, then five for free spins. The second set has its boxes in
        // pairs and no bonus symbols, so its strips bring no further free spins.
        reelsData = Strips(
            "09 04 08 03 06 08 09 03 05 04 09 05 03 08 06 03 08 10 05 06 09 03 07 10 08 05 06 10 05 07 10 04 08 07 10",
            "07 06 08 04 05 mg 04 03 07 04 bo 05 06 04 bo 08 05 07 04 05 10 08 04 03 10 05 08 07 04 03 09 06 03 08 04 10 03 09",
            "03 04 08 07 05 mg 06 08 07 10 bo 09 08 03 bo 05 04 08 07 04 06 bo 05 04 10 06 05 09 10 07 03 06 04 08 07 04 10",
            "04 05 08 04 03 mg 05 08 06 04 bo 08 07 05 bo 03 04 09 05 08 03 10 05 03 10 09 06 04 10 05 07 10 04 03 05 08",
            "04 07 09 03 04 09 03 07 05 09 06 07 04 05 09 03 07 09 08 05 10 04 03 08 09 06 04 03 10 06 07 04 05 10 09",
            "09 04 08 03 06 08 09 03 05 04 09 05 03 08 06 03 08 10 05 06 09 03 05 10 08 05 06 10 05 07 10 04 08 05 10",
            "07 06 08 04 05 mg*2 04 03 07 04 05 07 06 04 08 05 07 04 05 10 08 04 03 10 05 08 07 04 03 09 06 03 08 04 10 03 09",
            "03 04 08 07 05 mg*2 06 08 07 04 09 08 03 05 04 08 07 04 06 09 05 04 10 06 05 09 04 07 03 06 04 08 07 04 10",
            "04 05 08 04 03 mg*2 05 06 08 04 07 08 05 03 04 09 05 08 03 10 05 03 10 09 06 04 10 05 07 10 04 03 05 08",
            "04 07 09 03 04 09 03 07 05 09 06 07 04 05 09 03 07 09 08 05 10 04 03 08 09 06 04 03 10 06 07 04 05 10 09");
    }

    protected override void InitFocusPageInfo()
    {
        AddJackpotPageInfo();
        AddFocusInfo(SYMBOL_FREESPIN, "durodiriru_bonus_info", "BONUS");
        AddFocusInfo(SYMBOL_MINIGAME, "durodiriru_scatter_info", "scatter_upper");
    }

    protected override void PrepMachine()
    {
        base.PrepMachine();
        selectedFeatureSymbol = null;
        numFeatureSymbols = 0;
        Array.Clear(flippingSymbols);
        if (spinType != SpinType.FREESPIN) return;

        currentReelData = 1;

        // The last flip left its revealed symbol in the held cells. They become boxes again here,
        // so that they count as such and can reveal another symbol.
        for (var reel = 0; reel < numberOfReels; reel++)
            for (var row = 0; row < numberOfRows; row++)
                if (symbolsLocked[reel, row])
                    slotResults[reel, row] = SYMBOL_MINIGAME;
    }

    /// <summary>What the boxes pay is known only when they have flipped; until then they block the lines.</summary>
    protected override void TallyMinigameFeature()
    {
        minigameHitCreditValue = 0;
        minigameFeatureTriggered = numMinigameSymbols >= minigameSymbolsToTrigger;
        // Null tells ActuateResults that there is nothing to flip.
        selectedFeatureSymbol = minigameFeatureTriggered ? RandomLineSymbol() : null;
        if (minigameFeatureTriggered) MarkScatterWin(SYMBOL_MINIGAME);
    }

    // a bonus symbol could take the place of the only box
    protected override void AddNearMisses()
    {
        if (!minigameFeatureTriggered) base.AddNearMisses();
    }

    /// <summary>
    /// Reel 2 gives 6, reel 3 gives 12 and reel 4 gives 18.
    /// </summary>
    protected override float? TensionOf(int reel) => reel > 1 ? 6 * (reel - 1) : null;

    protected override void ActuateResults()
    {
        base.ActuateResults();
        if (selectedFeatureSymbol is { } revealed) FlipBoxes(revealed);
        // Copied after the flip, because FlipBoxes is what locks the boxes of the winning spin.
        if (freespinFeatureTriggered) boxesOfRound = (bool[,])symbolsLocked.Clone();
        // No free spin follows, so the round is over and its locks must not reach the next main
        // spin.
        if (spinType == SpinType.FREESPIN && NextToken() != SpinType.FREESPIN) ReleaseLocks();
    }

    /// <summary>
    /// Gives the replay its own copy, so that boxes locked during it do not get into the stored
    /// start.
    /// </summary>
    protected override void PrepareReplay() => symbolsLocked = (bool[,])boxesOfRound.Clone();

    void FlipBoxes(string revealed)
    {
        // Must come before the loop, which overwrites the symbol that is looked for here.
        if (spinType == SpinType.FREESPIN || freespinFeatureTriggered) LockCellsOf(SYMBOL_MINIGAME);

        for (var reel = 0; reel < numberOfReels; reel++)
        {
            for (var row = 0; row < numberOfRows; row++)
            {
                flippingSymbols[reel, row] = slotResults[reel, row] == SYMBOL_MINIGAME;
                if (flippingSymbols[reel, row]) slotResults[reel, row] = revealed;
            }
        }

        MarkScatterWin(revealed);
        // Counts the whole board, not just the boxes: three boxes that reveal 10 beside two open
        // 10s make five, and entry 4 pays 2 total bets.
        numFeatureSymbols = Math.Min(GetResultsSymbolCount(revealed), MostPaidCells);

        // a bonus or jackpot symbol may have covered the only box
        var pay = numFeatureSymbols == 0 ? 0 : featurePayoutData[revealed][numFeatureSymbols - 1];
        minigameHitCreditValue = pay * spinBetLevel * scatterPayoutMult;
        // The earlier tally saw closed boxes; the revealed symbols can now complete lines.
        TallyLines();
    }

    public override void AddMinigameScatter()
    {
        const int side = 3;
        var cells = new RandomSet();
        cells.addIntRange(0, side * side - 1);

        for (var added = 0; added < 2; added++)
        {
            // Splits a roll of 0 to 8 into a column and a row: 7 gives column 2, row 1, which
            // lands on reel 3. Adding one keeps to the middle reels, where the strips have boxes
            // too.
            var (column, row) = Math.DivRem(cells.roll(), side);
            SetSymbol(column + 1, row, SYMBOL_MINIGAME);
        }
    }

    /// <summary>
    /// For "boxes", two boxes and three open cells of the drawn symbol make five after the flip,
    /// where four already pay. The box count is tested first, since only with boxes has a symbol
    /// been drawn.
    /// </summary>
    protected override IEnumerable<MachineFeature> DeclareFeatures() =>
    [
        new("free-spins", () => freespinFeatureTriggered),
        new("held-boxes", () => minigameFeatureTriggered) { Inside = "free-spins" },
        new("boxes", () => minigameHitCreditValue > 0)
        {
            DrawUntil = () => !anyFeatureHit && numMinigameSymbols > 1 && GetResultsSymbolCount(selectedFeatureSymbol!) > 2,
        },
    ];
}
