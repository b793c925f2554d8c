/*
 * Works out the results of a slot machine with five reels, three rows and ten lines, on top of a
 * base class that runs the spins. PrepMachine picks the strips and clears the last spin's state,
 * SetSlotResults gives new scatters their values, and ActuateResults holds or pays scatters, or
 * adds free spins and multiplies lines, before the base finishes. Respins and free spins wait as
 * tokens in a queue, and the next token decides whether a run of respins goes on. Cells marked in
 * symbolsLocked keep their values through the respins, while currentRespinValue gathers their
 * credits.
 */
namespace Brightwin.Machines;

/// <summary>
/// Six valued scatters are held for three respins, which every new one renews. In free spins equal symbols merge into
/// blocks that multiply the lines through them.
/// </summary>
public sealed class RuziredOredaSlotMachine() : HeldCellsSlotMachine([1, 2, 3], freeSpins: 10)
{
    public const int FullBoardBets = 1000;
    const int Reels = 5, Rows = 3, LineCount = 10, Respins = 3;
    /// <summary>
    /// Indexes of the sets of five strips in reelsData; 0 and 1 are for paid spins, so reordering
    /// the strips means changing these too.
    /// </summary>
    const int RespinStrips = 2, FreeSpinStrips = 3;

    readonly RandomSet reelPicker = Odds.From(0, 45, 55);
    /// <summary>
    /// Weights for the values 1 to 10 in total bets, adding up to 1010: 600 of them give 1, 3 give
    /// 10, and the zeros keep 7 and 9 from coming up.
    /// </summary>
    readonly RandomSet scatterValueRoller = Odds.From(1, 600, 230, 90, 50, 20, 10, 0, 7, 0, 3);
    readonly MergedBlocks blocks = new(Reels, Rows);

    /// <summary>Credits of the held scatters; after the last respin it stays until the next spin.</summary>
    [field: Remembered] public decimal currentRespinValue { get; private set; }

    /// <summary>What the scatter in each cell is worth, in total bets and in credits.</summary>
    public int[,] scatterValues { get; } = new int[Reels, Rows];
    public decimal[,] scatterDisplayValues { get; } = new decimal[Reels, Rows];

    /// <inheritdoc cref="MergedBlocks.Numbers"/>
    public int[,] oversizedBlocks => blocks.Numbers;
    public int[,] blockMultipliers => blocks.Multipliers;
    public int[] freespinLineMultipliers { get; } = new int[LineCount];

    public bool isBoardFull => numMinigameSymbols == Reels * Rows;

    /// <summary>The spin has brought scatters that are held from now on.</summary>
    public bool holdsMore => GetTokenCount(SpinType.RESPIN) == Respins;

    public override decimal expectedRTP => 0.9565m;

    decimal TotalBet => spinBetLevel * scatterPayoutMult;

    /// <summary>
    /// True only from the search in MultiplyLinesByBlocks until the next PrepMachine, which empties
    /// the blocks.
    /// </summary>
    public bool ExistMergingSymbol() => blocks.Count > 0;

    protected override void InitMachineData()
    {
        type = MachineType.RuziredOreda;
        numberOfReels = Reels;
        numberOfRows = Rows;
        lineStrings = Lines(PayLines.TwentyFive)[..LineCount];
        minigameSymbolsToTrigger = 6;
        freespinSymbolInfo = "Trigger Freespins\n* 3 symbols on reels 2,3,4 to trigger (10 spins)\n* symbols turn to large blocks";
        minigameSymbolInfo = "Trigger Locking Symbols\n* 6 or more scattered symbols\n* refer to doc for behavior";
        feature3Info = "Force retrigger\n* force two or more bonus symbol";
        feature4Info = "Force Merging 2x2, 3x2, 3x3, 3x4, 3x5";
        feature5Info = "Respin\n* Get all symbol SC";
        bigWinSmallFactor = 3;
        bigWinMediumFactor = 8;
        bigWinLargeFactor = 20;
        // Scatters have a row of zeros because their credits come from PayScatters, not from this
        // table.
        payoutData = Pays(
            "02 03: 2 5 15 100",
            "04 05: 0 8 25 200",
            "06 07: 0 10 40 350",
            "08 09: 0 15 60 500",
            "10: 2 20 90 3000",
            "01 wi bo: 0 0 0 0",
            "mg: 0 0 0 0 0 0 0 0 0 0 0 0 0 0");

        // paid spins with scatters, paid spins with bonus symbols, respins, free spins
        reelsData = Strips(
            "08 02 10 02 05 mg mg 09 04 06 07 07 06 02 08 03 05 10 04 04 07 03 02 09 09 06 06 08 04 05 10 07 07 04 06",
            "05 05 07 02 09 mg mg mg 06 07 08 wi 06 05 10 10 05 05 09 09 mg mg mg mg 03 06 07 08 08 04 04 09 02 07 06 08 08 03 03 10",
            "06 04 10 05 05 mg mg mg 07 10 03 09 wi 09 06 07 07 06 10 04 mg mg mg mg 04 08 03 02 09 04 09 05 06 06 08 03 09",
            "06 09 09 05 10 mg mg mg 03 03 07 wi 02 02 08 06 09 05 04 10 mg mg mg mg 10 04 08 09 06 06 09 09 03 02 07 05 05 10 06 05 08 04 04 07 07",
            "10 06 09 02 03 mg mg mg 08 07 03 10 08 06 09 08 02 07 07 05 05 08 04 06 09 03 03 08 07 04 06 08 08 03 03",
            "08 02 10 02 05 05 09 04 06 07 07 06 02 08 03 05 10 05 04 04 07 03 02 09 09 06 06 08 04 05 10 07 07 04 06",
            "05 05 07 02 09 bo 06 07 08 06 05 wi 10 10 05 05 bo 09 09 03 06 07 08 08 bo 04 04 09 bo 02 07 06 08 08 03 03 10",
            "06 04 10 05 05 bo 07 10 03 09 09 wi 06 07 07 06 10 04 04 bo 08 03 02 09 bo 04 09 05 06 06 08 03 09",
            "06 09 09 05 10 bo 03 03 07 02 02 wi 08 06 09 05 04 10 10 04 bo 08 09 06 bo 06 09 09 03 02 07 05 05 10 06 05 08 04 04 07 07",
            "10 06 09 02 03 08 07 03 10 08 06 09 08 02 07 07 05 05 08 04 06 09 03 03 08 07 04 06 08 08 03 03",
            "01*5 mg mg 01*61",
            "01*5 mg mg 01*63",
            "01*5 mg mg 01*59",
            "01*5 mg mg 01*68",
            "01*5 mg mg 01*59",
            "08 08 08 02 06 06 06 09 09 09 02 02 02 06 10 05 05 05 10 10 10 03 03 03 07 07 07 02 05 05 05 08 03 04 04 04 07 06 06 06 03 03 03",
            "05 05 05 bo 02 02 02 wi wi wi 05 05 05 10 10 10 04 09 09 09 03 03 03 08 08 04 04 09 06 06 06 08 08 08 03 03 03 07 07 07",
            "06 06 06 bo 05 05 05 wi wi wi wi 07 07 07 06 10 02 02 02 10 10 10 03 03 03 04 08 08 08 04 04 04 09 09 09 03",
            "09 09 09 bo 06 06 06 wi wi wi wi 05 05 05 06 09 09 09 02 02 07 07 07 02 02 02 08 03 03 03 10 10 10 04 04 04 08 08 08 05",
            "10 10 10 02 03 03 03 08 08 08 06 06 06 09 02 05 05 05 07 07 07 04 04 04 02 02 02 09 09 09");

        // the scatters of the board that greets the player need values too
        (spinBetLevel, spinLineLevel) = (SlotsEngine.betLevelSelection, LineCount);
    }

    /// <summary>Values the scatters of the board that greets the player anew: a visit gets its bet only after its machine.</summary>
    public void TakeSelectedBet()
    {
        spinBetLevel = SlotsEngine.betLevelSelection;
        // Only the credits are worked out again, the drawn values stay: a scatter worth 3 goes
        // from 6 to 15 credits when the total bet goes from 2 to 5.
        for (var reel = 0; reel < Reels; reel++)
            for (var row = 0; row < Rows; row++)
                scatterDisplayValues[reel, row] = scatterValues[reel, row] * TotalBet;
    }

    protected override void InitFocusPageInfo()
    {
        AddJackpotPageInfo();
        AddFocusInfo(SYMBOL_FREESPIN, "durodiriru_bonus_info", "BONUS");
        AddFocusInfo(SYMBOL_WILD, "paytable_scatter_links_wild_info", "WILD");
    }

    protected override void InitReelSpinModifiers()
    {
        base.InitReelSpinModifiers();
        AnticipateLines(11, 3, 3);
    }

    protected override int BonusSymbolsToWin => spinType == SpinType.FREESPIN ? 2 : base.BonusSymbolsToWin;

    /// <summary>
    /// Reels 0 and 1 have none; reels 2, 3 and 4 give 5, 10 and 15.
    /// </summary>
    protected override float? TensionOf(int reel) => reel > 1 ? 5 * (reel - 1) : null;

    protected override void PrepMachine()
    {
        base.PrepMachine();
        // Of the two paid sets, the first has mg but no bo and the second bo but no mg, so the
        // strips alone can't start respins and free spins together.
        currentReelData = spinType switch
        {
            SpinType.NORMAL or SpinType.BONUS => reelPicker.roll(),
            SpinType.RESPIN => RespinStrips,
            SpinType.FREESPIN => FreeSpinStrips,
            _ => 0,
        };
        // Respins keep adding to the sum of the spin that started them; any other spin starts from
        // zero.
        if (spinType != SpinType.RESPIN) currentRespinValue = 0;
        blocks.Clear();
        Array.Fill(freespinLineMultipliers, 1);
    }

    protected override void SetSlotResults(int[]? debugStops)
    {
        // The base must fill slotResults first, as DrawValue reads it. Held cells are passed over,
        // so a scatter keeps the value already counted in currentRespinValue.
        base.SetSlotResults(debugStops);
        for (var reel = 0; reel < Reels; reel++)
            for (var row = 0; row < Rows; row++)
                if (!symbolsLocked[reel, row])
                    DrawValue(reel, row);
    }

    /// <summary>
    /// Lifts the lock and draws the value anew, so the cell counts as new for HoldScatters, and a
    /// scatter that is replaced loses its value.
    /// </summary>
    public override void SetSymbol(int reel, int row, string symbol)
    {
        base.SetSymbol(reel, row, symbol);
        symbolsLocked[reel, row] = false;
        DrawValue(reel, row);
    }

    // it may have covered scatters, and the others are held all the same
    protected override void SetFreespinNearMiss()
    {
        base.SetFreespinNearMiss();
        if (!minigameFeatureTriggered) return;
        Array.Clear(slotWinningSymbols);
        Array.Clear(scatterWinningSymbols);
        MarkScatterWin(SYMBOL_MINIGAME);
    }

    void DrawValue(int reel, int row)
    {
        scatterValues[reel, row] = slotResults[reel, row] == SYMBOL_MINIGAME ? scatterValueRoller.roll() : 0;
        scatterDisplayValues[reel, row] = scatterValues[reel, row] * TotalBet;
    }

    protected override void ActuateResults()
    {
        // Holding comes before the test for payment, because new scatters put respins back in the
        // queue: a last respin that brings one goes on instead of paying. A paid spin only holds,
        // even with a full board.
        if (spinType == SpinType.RESPIN || (isMainSpin && minigameFeatureTriggered)) HoldScatters();
        if (spinType == SpinType.RESPIN && (isBoardFull || NextToken() != SpinType.RESPIN)) PayScatters();
        if (spinType == SpinType.FREESPIN)
        {
            AddFreeSpins();
            MultiplyLinesByBlocks();
        }

        base.ActuateResults();
    }

    /// <summary>
    /// Adds the new scatters to the sum, then locks them. The loop skips locked cells, so locking
    /// first would leave the new ones out.
    /// </summary>
    void HoldScatters()
    {
        for (var reel = 0; reel < Reels; reel++)
            for (var row = 0; row < Rows; row++)
                if (!symbolsLocked[reel, row])
                    currentRespinValue += scatterDisplayValues[reel, row];

        // Tops the queue up to three rather than adding three: with one respin left a new scatter
        // inserts two, and the spin that starts the feature inserts all three.
        if (LockCellsOf(SYMBOL_MINIGAME)) InsertToken(SpinType.RESPIN, spinBetLevel, Respins - GetTokenCount(SpinType.RESPIN));
    }

    /// <summary>
    /// Ends the respins. A full board can come with some still queued, so those are dropped first.
    /// </summary>
    void PayScatters()
    {
        while (NextToken() == SpinType.RESPIN) DropToken();
        ReleaseLocks();
        // With a total bet of 2 and scatters worth 24 bets the sum is 48 credits, and a full board
        // adds 1000 * 2 for 2048.
        minigameCreditValue = currentRespinValue + (isBoardFull ? FullBoardBets * TotalBet : 0);
    }

    void AddFreeSpins()
    {
        if (numFreespinSymbols < 2) return;

        // Two symbols give 5 spins and three give 10. The free spin strips have a single bo on
        // each of the three middle reels, so they bring no more than three.
        freespinsGained = 5 * (numFreespinSymbols - 1);
        MarkScatterWin(SYMBOL_FREESPIN);
    }

    /// <summary>
    /// Multiplies the line credits in place, so a second call in the same spin would raise them
    /// again.
    /// </summary>
    void MultiplyLinesByBlocks()
    {
        blocks.Find(slotResults, slotWinningSymbols);
        if (!ExistMergingSymbol()) return;

        for (var line = 0; line < spinLineLevel; line++)
        {
            var rows = lineWinningSymbols[line];
            // A negative row ends the line's win, so a block further along has no effect. The
            // largest multiplier counts, not the product: 2 and 3 on one line give 3.
            for (var reel = 0; reel < Reels && rows[reel] >= 0; reel++)
                freespinLineMultipliers[line] = Math.Max(freespinLineMultipliers[line], blockMultipliers[reel, rows[reel]]);
            lineCreditValues[line] *= freespinLineMultipliers[line];
        }
    }

    public override void AddMinigameScatter()
    {
        if (spinType == SpinType.RESPIN) return;

        // Bonus symbols become scatters first, so none is left to win free spins when the base
        // adds its scatters.
        for (var reel = 0; reel < Reels; reel++)
            for (var row = 0; row < Rows; row++)
                if (slotResults[reel, row] == SYMBOL_FREESPIN)
                    SetSymbol(reel, row, SYMBOL_MINIGAME);

        base.AddMinigameScatter();
    }

    public override void AddFeature3()
    {
        if (spinType == SpinType.FREESPIN) AddOnePerReel(SYMBOL_FREESPIN, [1, 2, 3], freespinSymbolsToTrigger);
    }

    public override void AddFeature4()
    {
        if (spinType != SpinType.FREESPIN) return;

        // The block is 2 to 5 reels wide and 2 or 3 rows high, and takes the symbol of cell 0,0,
        // which the loop itself leaves unchanged.
        var (width, height) = (Chance.Range(2, Reels + 1), Chance.Range(2, Rows + 1));
        for (var reel = 0; reel < width; reel++)
            for (var row = 0; row < height; row++)
                SetSymbol(reel, row, slotResults[0, 0]);
    }

    public override void AddFeature5()
    {
        if (spinType != SpinType.RESPIN) return;

        // Held cells are left out: SetSymbol would unlock them and draw another value, and
        // HoldScatters would count them twice.
        for (var reel = 0; reel < Reels; reel++)
            for (var row = 0; row < Rows; row++)
                if (!symbolsLocked[reel, row])
                    SetSymbol(reel, row, SYMBOL_MINIGAME);
    }

    /// <summary>
    /// What more-free-spins draws for depends on the queue: with 9 spins left it wants fewer than
    /// two bonus symbols, with 8 or fewer at least two.
    /// </summary>
    protected override IEnumerable<MachineFeature> DeclareFeatures() =>
    [
        new("free-spins", () => freespinFeatureTriggered),

        // not with the first of the ten, whose extra spins aren't called out
        new("more-free-spins", () => freespinsGained > 0) { Inside = "free-spins", DrawUntil = () => (numFreespinSymbols >= 2) == (GetTokenCount(SpinType.FREESPIN) < 9) },
        new("blocks", ExistMergingSymbol) { Inside = "free-spins", Switch = DebugSwitch.Feature4 },
        new("respins", () => minigameFeatureTriggered),
        new("full-board", () => isBoardFull) { Inside = "respins", Switch = DebugSwitch.Feature5 },
    ];
}
