/*
 * Plays paid spins on the three middle cells of a frozen board and turns twelve melted cells into
 * seven free spins. PrepMachine clears the last spin's melts and picks the strips, TallyLines pays
 * the short line, and ActuateResults melts a cell for each bonus symbol whose group still has ice.
 * The twelfth melt queues the free spins at the average bet, and the last free spin calls
 * ResetFreeze. The fields groups, frozenSymbols and meltedSymbolCount describe the same ice and
 * must change together.
 */
namespace Brightwin.Machines;

/// <summary>
/// One short line in a board of ice. Each bonus symbol on it melts a cell nearby; when all have melted, free spins play on
/// the whole board at the average bet of the thaw, and the ice returns. The thaw lasts for one visit.
/// </summary>
public sealed partial class VudezEviziSlotMachine : SlotMachine
{
    /// <summary>
    /// Twelve is the board's 15 cells less the 3 open ones, and also the size of the groups, 5 + 2
    /// + 5. If these differed, the free spins would come early or never.
    /// </summary>
    public const int meltedSymbolTargetCount = 12, FirstOpenReel = 1, LastOpenReel = 3;
    const string SYMBOL_CHERRY = "02";
    const int Reels = 5, Rows = 3, OpenCells = 3, OpenRow = 1, FreeSpins = 7;

    /// <summary>For each open cell those that it has yet to melt, numbered row by row.</summary>
    [Remembered] RandomSet[] groups = [Group(0, 1, 5, 10, 11), Group(2, 12), Group(3, 4, 9, 13, 14)];

    [Remembered] EarnedBet betOfThaw = new();

    public VudezEviziSlotMachine() => ResetFreeze();

    [field: Remembered] public bool[,] frozenSymbols { get; } = new bool[Reels, Rows];

    /// <summary>The cells that this spin has melted.</summary>
    public bool[,] meltedSymbols { get; } = new bool[Reels, Rows];

    [field: Remembered] public int meltedSymbolCount { get; private set; }

    public override decimal tableRTP => 0.969m;

    static RandomSet Group(params int[] cells)
    {
        var group = new RandomSet();
        foreach (var cell in cells) group.add(cell, 1);
        return group;
    }

    static bool IsOpen(int reel, int row) => row == OpenRow && reel is >= FirstOpenReel and <= LastOpenReel;

    void ResetFreeze()
    {
        foreach (var group in groups) group.reset();
        for (var reel = 0; reel < Reels; reel++)
            for (var row = 0; row < Rows; row++)
                frozenSymbols[reel, row] = !IsOpen(reel, row);
        meltedSymbolCount = 0;
    }

    protected override void PrepMachine()
    {
        base.PrepMachine();
        Array.Clear(meltedSymbols);
        if (spinType == SpinType.FREESPIN) currentReelData = 1;
    }

    protected override void TallyLines()
    {
        if (spinType == SpinType.FREESPIN)
        {
            base.TallyLines();
            return;
        }
        fullWinningLines.Clear();
        lineCreditValues.Clear();
        var (pay, winningReels) = GetShortLineValue();
        lineCreditValues[0] = pay * spinBetLevel;
        for (var reel = 0; reel < Reels; reel++)
        {
            var wins = (winningReels >> reel & 1) != 0;
            lineWinningSymbols[0][reel] = wins ? OpenRow : -1;
            slotWinningSymbols[reel, OpenRow] |= wins;
        }
    }

    /// <summary>The pay of the open cells, and a bit for each reel that wins it: a run from the left, or else the cherries.</summary>
    (int Pay, int Reels) GetShortLineValue()
    {
        var run = FollowOpenCells(OpenCells, out var key);
        // 02 02 05 gives a run of 2, a pay of 3 and the bits 0b11 << 1 = 6, for reels 1 and 2.
        // Three wilds make a full run but pay 0, and so fall through.
        if (run > 0 && openCellPays[key][run - 1] is var pay and > 0) return (pay, ((1 << run) - 1) << FirstOpenReel);

        var (count, reels, hasCherry) = (0, 0, false);
        for (var reel = FirstOpenReel; reel <= LastOpenReel; reel++)
        {
            if (slotResults[reel, OpenRow] is not (SYMBOL_CHERRY or SYMBOL_WILD)) continue;
            hasCherry |= slotResults[reel, OpenRow] == SYMBOL_CHERRY;
            (count, reels) = (count + 1, reels | 1 << reel);
        }
        // Wilds count only beside a cherry. With 05 02 wi the run of one 05 pays 0; then count is
        // 2, the pay 3 and the bits 4 | 8 = 12.
        return hasCherry ? (openCellPays[SYMBOL_CHERRY][count - 1], reels) : default;
    }

    /// <summary>
    /// Counts matching cells from the left. The key stays wild until a paying symbol sets it, so wi
    /// 05 05 gives 3 with key 05; a symbol without an entry, such as the bonus, ends the run.
    /// </summary>
    int FollowOpenCells(int cells, out string key)
    {
        key = SYMBOL_WILD;
        for (var run = 0; run < cells; run++)
        {
            var symbol = slotResults[FirstOpenReel + run, OpenRow];
            if (symbol == SYMBOL_WILD || symbol == key) continue;
            if (key != SYMBOL_WILD || !openCellPays.ContainsKey(symbol)) return run;
            key = symbol;
        }
        return cells;
    }

    protected override decimal PotentialLinePayout(int beforeReel)
    {
        if (spinType == SpinType.FREESPIN) return base.PotentialLinePayout(beforeReel);
        var seen = beforeReel - FirstOpenReel;
        // There is something to hope for only when one or two open cells are seen and all match:
        // 10 and wi before reel 3 give 2000 times the bet level.
        if (seen is < 1 or >= OpenCells || FollowOpenCells(seen, out var key) < seen) return 0;
        return openCellPays[key][^1] * spinBetLevel;
    }

    /// <summary>
    /// Bonus symbols win no free spins by their number on the board; ActuateResults grants them
    /// when the ice is gone.
    /// </summary>
    protected override void TallyFreespinFeature() => (freespinsGained, freespinHitCreditValue, freespinFeatureTriggered) = (0, 0, false);

    bool Melts(int reel) => slotResults[reel, OpenRow] == SYMBOL_FREESPIN && groups[reel - FirstOpenReel].count > 0;

    protected override void ActuateResults()
    {
        if (spinType == SpinType.FREESPIN && NextToken() != SpinType.FREESPIN) ResetFreeze();
        if (!isMainSpin) return;
        // Counted before the loop, since a roll may empty a group; so all melts of one spin are
        // added with the same number.
        var meltable = groups.Count(group => group.count > 0);
        for (var reel = FirstOpenReel; reel <= LastOpenReel; reel++)
        {
            if (!Melts(reel)) continue;
            Melt(groups[reel - FirstOpenReel].roll());
            betOfThaw.Add(spinBetLevel, meltable);
            scatterWinningSymbols[reel, OpenRow] = slotWinningSymbols[reel, OpenRow] = true;
        }

        freespinFeatureTriggered = meltedSymbolCount == meltedSymbolTargetCount;
        if (!freespinFeatureTriggered) return;
        // Fractions are cut off, 2.75 to 2. An average below 1 becomes 0, and then this spin's
        // level is used.
        var average = Math.Truncate(betOfThaw.Average);
        InsertToken(SpinType.FREESPIN, average > 0 ? average : spinBetLevel, FreeSpins);
        (freespinsGained, startingFreespinCount, freespinRetryCount) = (FreeSpins, FreeSpins, 0);
        betOfThaw.Clear();
    }

    void Melt(int cell)
    {
        // Cells are numbered row by row: 13 = 2 * 5 + 3 is row 2, reel 3. The arrays take the reel
        // first.
        var (row, reel) = Math.DivRem(cell, Reels);
        (frozenSymbols[reel, row], meltedSymbols[reel, row]) = (false, true);
        meltedSymbolCount++;
    }

    // whatever counts in a paid spin lies on the open cells
    protected override bool TakesIdleSymbol(int reel, int row) => IsOpen(reel, row) && !Melts(reel) && base.TakesIdleSymbol(reel, row);

    public override void RunJackpotSystem()
    {
        SelectJackpot();
        RunJackpot3Reel1Line();
    }

    protected override void AddJackpotSymbols(int count, bool onLine)
    {
        var reels = new RandomSet();
        reels.addIntRange(FirstOpenReel, LastOpenReel);
        for (var placed = 0; placed < count; placed++)
        {
            var reel = linesUpJackpotSymbols ? FirstOpenReel + placed : reels.roll();
            // A hit must show its symbols, so it overwrites even cells that count, and the wins
            // are tallied again below.
            if (jackpotHit || TakesIdleSymbol(reel, OpenRow)) PlaceJackpotSymbol(reel, OpenRow);
        }
        if (jackpotHit) TallyAnew();
        AnticipateJackpot(FirstOpenReel, LastOpenReel);
    }

    public override void AddMinigameScatter() { }

    public override void AddFreespinScatter()
    {
        if (spinType == SpinType.FREESPIN) return;
        // Melts up to three cells, one for each group with ice left; free spins follow only if
        // that brings the count to twelve.
        for (var reel = FirstOpenReel; reel <= LastOpenReel; reel++) SetSymbol(reel, OpenRow, SYMBOL_FREESPIN);
    }

    protected override IEnumerable<MachineFeature> DeclareFeatures() =>
    [
        new("melt", () => ReelsManager.CellsOf(meltedSymbols).Any()) { DrawUntil = () => Enumerable.Range(FirstOpenReel, OpenCells).Any(Melts), Spins = MachineFeature.SpareSpins },
        new("free-spins", () => freespinFeatureTriggered) { Switch = DebugSwitch.Freespin, Spins = 5 },
    ];
}
