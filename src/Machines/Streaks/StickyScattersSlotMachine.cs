/*
 * Runs a five-reel machine whose outer reels lock symbols into the nine middle cells.
 * SetSlotResults puts the held symbols back before the base draws the rest. ActuateResults then
 * counts the old locks down, adds one for each pair, tallies again and queues a respin while three
 * or more cells stay locked. The state shared between spins is locks, lockedSymbols and
 * symbolsLocked, which must agree for a cell; scatterRoller is rebuilt on every countdown.
 */
namespace Brightwin.Machines;

/// <summary>
/// A high symbol that shows on both outer reels is locked into a middle cell for three more spins. While three cells are
/// locked, the spins are free.
/// </summary>
public sealed class StickyScattersSlotMachine : HeldCellsSlotMachine
{
    public const int LockSpins = 3, LocksForStreak = 3;
    const int Reels = 5, Rows = 3, MiddleReels = Reels - 2, LastReel = Reels - 1;

    /// <summary>The middle cells, row after row.</summary>
    [Remembered] RandomSet scatterRoller = new();

    /// <summary>What each locked cell holds, row after row; a jackpot may cover it for one spin.</summary>
    [Remembered] string[] lockedSymbols = [.. Enumerable.Repeat("", Reels * Rows)];

    public StickyScattersSlotMachine() : base(bonusReels: [], freeSpins: 0)
    {
        freespinSymbolsToTrigger = LocksForStreak;
        // Numbers 0 to 8 stand for the nine middle cells; CellOf turns them into reel and row.
        scatterRoller.addIntRange(0, MiddleReels * Rows - 1);
    }

    /// <summary>
    /// Keeps the value of the spin before until ActuateResults has compared it with the new count,
    /// which is how the start of a streak is noticed.
    /// </summary>
    public bool hotStreak { get; private set; }

    /// <summary>For each cell the spins for which it is still locked.</summary>
    [field: Remembered] public int[,] locks { get; } = new int[Reels, Rows];

    /// <summary>The pairs of this spin, and the cells that they have locked.</summary>
    public bool[,] featureThisSpin { get; } = new bool[Reels, Rows];

    public override decimal expectedRTP => 0.9631m;
    public override RespinCounting respinsCountAsFree => RespinCounting.InGoals;

    /// <summary>
    /// Reads the outer reels only, and locks are written only to middle cells, so the answer stays
    /// the same while ActuateResults places them.
    /// </summary>
    protected override bool changesAtStop => PartnerOf(0) >= 0 || PartnerOf(1) >= 0 || PartnerOf(2) >= 0;

    /// <summary>What a pair of this symbol locks; null for one that makes no pairs.</summary>
    static string? LockOf(string symbol) => symbol switch
    {
        SYMBOL_FREESPIN => SYMBOL_WILD,
        "06" or "07" or "08" or "09" or "10" => symbol,
        _ => null,
    };

    protected override void InitMachineData()
    {
        type = MachineType.StickyScatters;
        numberOfReels = Reels;
        numberOfRows = Rows;
        lineStrings = Lines(PayLines.TwentyFive);
        paytableStrings = [.. paytableStrings, "01", "00"];
        minigameSymbolsToTrigger = 1;
        freespinSymbolInfo = "Trigger Hotstreak\n* 3+ locked symbols\n* free spins until < 3 locks";
        minigameSymbolInfo = "";
        (bigWinSmallFactor, bigWinMediumFactor, bigWinLargeFactor) = (4, 6, 11);
        payoutData = Pays(
            "00 01: 2 8 25 100",
            "02: 0 10 25 100",
            "03: 0 10 30 100",
            "04: 0 15 40 100",
            "05: 0 15 40 125",
            "06: 0 20 50 250",
            "07: 0 20 60 250",
            "08: 0 25 60 400",
            "09: 0 25 75 800",
            "10: 0 30 100 800",
            "bo wi: 0 0 0 0");
        reelsData = Strips(
            "06 00 08 bo 03 09 02 05 09 04 06 bo 01 06 00 01 07 03 bo 08 07 02 05 10 03 04 06 10 05 07 03 02 06 04 10 05 01",
            "05 06 09 02 04 00 10 05 03 07 wi 03 07 04 02 05 07 09 02 wi 10 08 05 02 04 09 08 wi 01 05 07 04 00 06 01 00 06 01",
            "03 04 08 03 10 01 06 wi 07 01 04 09 08 04 05 07 04 08 02 05 06 10 05 00 wi 06 08 02 04 07 06 03 05 09 06 00 03 01 10 05 06 04 09",
            "02 01 07 wi 01 07 00 09 10 05 08 04 09 05 03 wi 09 06 04 10 05 08 03 04 10 05 03 09 08 04 00 06 05 04 08 01 00 08 10 01 03 07 01 06 04 03 08",
            "08 10 04 00 bo 07 05 08 10 04 09 00 bo 07 06 03 02 10 bo 01 00 07 09 02 03 06 01 09 05 07 04 09 10 03 06 02 10 03 02");
    }

    protected override void InitFocusPageInfo()
    {
        base.InitFocusPageInfo();
        AddFocusInfo(SYMBOL_FREESPIN, "creates_a_wild_locked_symbol", "BONUS");
    }

    protected override void InitReelSpinModifiers()
    {
        base.InitReelSpinModifiers();
        AnticipateLinesFrom(2, 57, 2);
        AnticipateLinesFrom(3, 25, 5);
        AnticipateLinesFrom(4, 5, 10);
    }

    protected override void SetSlotResults(int[]? debugStops)
    {
        // Held symbols must be on the board before the base fills it. They come from lockedSymbols
        // and not from the last board, where a jackpot may have covered them. The index is row * 5
        // + reel, so reel 3 in row 1 reads entry 8.
        for (var reel = 1; reel < LastReel; reel++)
            for (var row = 0; row < Rows; row++)
                if (symbolsLocked[reel, row] && lockedSymbols[row * Reels + reel] is { Length: > 0 } own)
                    slotResults[reel, row] = own;

        base.SetSlotResults(debugStops);
        // The count is cleared after the base has made it, so bonus symbols on the board add up to
        // no feature of their own.
        numFreespinSymbols = 0;
    }

    /// <summary>Bonus symbols pay nothing and win no free spins.</summary>
    protected override void TallyFreespinFeature() { }

    protected override void AddNearMisses() { }

    protected override void SetNearHit()
    {
        if (!isMainSpin || hotStreak) return;

        // A lock at 1 runs out in the coming countdown, so only those above 1 can help towards a
        // streak. Two such locks and one symbol on the first reel that could pair make 3, and the
        // last reel is anticipated.
        var possible = CountLocks(above: 1);
        for (var row = 0; row < Rows; row++)
        {
            if (LockOf(slotResults[0, row]) is null) continue;

            excitedSymbols[0, row] = true;
            possible++;
        }

        if (possible >= LocksForStreak) AnticipateFeature(LastReel, 5);
    }

    int CountLocks(int above)
    {
        var count = 0;
        foreach (var spins in locks) count += spins > above ? 1 : 0;
        return count;
    }

    /// <summary>The row of the last reel with which a row of the first makes a pair; -1 for none.</summary>
    int PartnerOf(int row)
    {
        var symbol = slotResults[0, row];
        if (LockOf(symbol) is null) return -1;

        for (var other = 0; other < Rows; other++)
            if (slotResults[LastReel, other] == symbol)
                return other;

        return -1;
    }

    protected override void ActuateResults()
    {
        // Counting down comes before locking, or a new lock would lose one of its three spins at
        // once.
        CountLocksDown();
        Array.Clear(featureThisSpin);
        if (changesAtStop)
        {
            for (var row = 0; row < Rows; row++) LockPairOf(row);
            // The new symbols change the board, so wins counted before they were placed no longer
            // fit it.
            TallyAnew();
        }

        var locked = CountLocks(above: 0);
        HoldBet(locked > 0);
        var goesOn = locked >= LocksForStreak;
        // Only the spin that opens a streak resets these. The test needs the old hotStreak, so the
        // assignment below has to follow it.
        if (goesOn && !hotStreak) (lastWin, startingFreespinCount, anyFeatureHit) = (0, 1, true);
        hotStreak = goesOn;
        // One respin is queued at a time, and the next spin decides afresh whether another
        // follows.
        if (hotStreak) InsertToken(SpinType.RESPIN, spinBetLevel, 1);
    }

    /// <summary>Leaves the cells in the roller that can take a new lock: not one that is freed just now, nor one of a jackpot's row.</summary>
    void CountLocksDown()
    {
        scatterRoller.reset();
        for (var cell = 0; cell < MiddleReels * Rows; cell++)
        {
            var (reel, row) = CellOf(cell);
            // The cell is taken out of the roller before its lock drops. A lock at 1 therefore
            // blocks its cell here, falls to 0 on the next line and frees it for the following
            // spin.
            if (locks[reel, row] > 0 || (jackpotHit && scatterWinningSymbols[reel, row])) scatterRoller.use(cell);
            if (locks[reel, row] > 0) symbolsLocked[reel, row] = --locks[reel, row] > 0;
        }
    }

    /// <summary>
    /// Counts along a row first: 5 gives 5 % 3 + 1 = 3 and 5 / 3 = 1, so reel 3 in row 1. The added
    /// 1 skips the first reel.
    /// </summary>
    static (int Reel, int Row) CellOf(int middleCell) => (middleCell % MiddleReels + 1, middleCell / MiddleReels);

    void LockPairOf(int firstRow)
    {
        if (PartnerOf(firstRow) is not (>= 0 and var lastRow)) return;

        var (reel, row) = CellOf(scatterRoller.roll());
        // One assignment feeds both the board and lockedSymbols, so what is shown now is what
        // later spins restore. LockOf cannot be null here, because PartnerOf has already turned
        // away symbols without a lock.
        SetSymbol(reel, row, lockedSymbols[row * Reels + reel] = LockOf(slotResults[0, firstRow])!);
        (locks[reel, row], symbolsLocked[reel, row]) = (LockSpins, true);
        featureThisSpin[0, firstRow] = featureThisSpin[LastReel, lastRow] = featureThisSpin[reel, row] = true;
    }

    protected override void SetFinalPayout()
    {
        base.SetFinalPayout();
        // The spin type is tested too, so the win of a respin that ends the streak is added even
        // when hotStreak is already false.
        if (hotStreak || spinType == SpinType.RESPIN) totalFreespinPayout += finalCreditPayout;
    }

    public override void AddMinigameScatter() { }

    public override void AddFreespinScatter()
    {
        // Within a streak the board is left as drawn.
        if (hotStreak) return;

        var pairing = allSymbols.FindAll(symbol => LockOf(symbol) is not null);
        var bag = new RandomSet();
        bag.addIntRange(0, pairing.Count - 1);
        for (var row = 0; row < Rows; row++)
        {
            var symbol = pairing[bag.roll()];
            // The same symbol goes on both outer reels of a row, so three rows make three pairs,
            // as many locks as a streak needs.
            SetSymbol(0, row, symbol);
            SetSymbol(LastReel, row, symbol);
        }
    }

    protected override IEnumerable<MachineFeature> DeclareFeatures() =>
    [
        new("lock", () => featureThisSpin.Cast<bool>().Contains(true)) { DrawUntil = () => changesAtStop, Spins = 1 + MachineFeature.SpareSpins },
        new("hot-streak", () => hotStreak) { Switch = DebugSwitch.Freespin },
    ];
}
