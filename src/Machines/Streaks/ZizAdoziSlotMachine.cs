/*
 * Plays a nine-cell game in which each cell is a reel and a line is a list of cell numbers.
 * SetSlotResults lands the reels and at once overwrites each bonus symbol in slotResults, while
 * bonusSymbols remembers its cell. The tally therefore reads the replacements, yet GetSymbol goes
 * on showing the bonus until ActuateResults raises bonusSymbolsFlipped. GetLineValue prices the
 * lines, TallyMinigameFeature pays for sevens or a uniform board, and TallyFreespinFeature decides
 * on the respin. PrepMachine has to lower the flags before the next spin.
 */
namespace Brightwin.Machines;

/// <summary>
/// Nine reels of one cell each, three to a row. Beside its lines it pays for sevens anywhere and for a board of one
/// kind. Bonus symbols flip into others, and earn respins for as long as they keep coming.
/// </summary>
public sealed class ZizAdoziSlotMachine : SlotMachine
{
    public const string SYMBOL_SEVEN = "10", Treasures = "af", Bars = "ab";
    const int Cells = 9, CentreCell = 4;

    /// <summary>Stands before a symbol or family in the key of what the whole board pays for it.</summary>
    const string OfBoard = "a";

    /// <summary>
    /// Rolls an index into bonusSymbolReplacements, so the nine weights and the nine symbols must
    /// stay in step. The weights add up to 100: a bonus turns into "05" 22 times in 100 and into a
    /// seven 5 times.
    /// </summary>
    readonly RandomSet bonusSymbolRoller = Odds.From(0, 2, 16, 20, 22, 18, 7, 5, 5, 5);
    readonly string[] bonusSymbolReplacements = ["02", "03", "04", "05", "06", "07", "08", "09", "10"];

    /// <summary>The cells on which a bonus symbol has landed in this spin. The tally sees what they flip into.</summary>
    public bool[] bonusSymbols { get; } = new bool[Cells];

    /// <summary>False until the reels have stopped.</summary>
    public bool bonusSymbolsFlipped { get; private set; }

    public bool respinTriggered { get; private set; }
    public int numSevens { get; private set; }

    public override int jackpotRowLength => Cells;

    /// <summary>The pays of the whole board have a page of their own, and the cherries a rule.</summary>
    public override string[] paytableOrder => ["10", "09", "08", "07", "09:08:07:ab:ANY", "06", "05", "04", "03"];

    public override (string Symbol, string TextKey)[] symbolHints =>
        [(SYMBOL_FREESPIN, "reel_zizAdozi_bo_info"), (SYMBOL_SEVEN, "reel_zizAdozi_topsymbol"), (SymbolTransitionInfo.AdditionalInfo, "reel_zizAdozi_addInfo")];

    protected override int firstPayCount => 1;
    protected override bool changesAtStop => respinTriggered;

    /// <summary>The kind as which a symbol fills the board together with others.</summary>
    public static string SpecialFamilyOf(string symbol) => symbol switch
    {
        "02" or "03" or "04" or "05" or "06" => Treasures,
        "07" or "08" or "09" => Bars,
        _ => symbol,
    };

    public override decimal tableRTP => 0.975m;

    /// <summary>The sevens, or the whole board, have one win together.</summary>
    protected override void InitMachineData()
    {
        type = MachineType.ZizAdozi;
        numberOfReels = Cells;
        numberOfRows = 1;

        // a line names its three cells, counted row after row
        lineStrings = Lines("012 345 678 048 642 036 147 258");
        freespinSymbolsToTrigger = minigameSymbolsToTrigger = 3;
        (hitrateAvg, freespinHitrate, freespinRTP, minigameHitrate, minigameRTP) = (0.4329m, 74.14m, 0.1897m, 87.79m, 0.2454m);
        freespinSymbolInfo = "";
        minigameSymbolInfo = "Trigger Streak feature\n* 2+ bonus symbols anywhere = 1 respin\n* 1+ bonus symbol on respin = 1 respin";
        (bigWinSmallFactor, bigWinMediumFactor, bigWinLargeFactor) = (50, 75, 100);
        // Only bars mix on a line. Treasures join on a full board alone, through SpecialFamilyOf.
        symbolFamilies = new Dictionary<string, string> { ["07"] = Bars, ["08"] = Bars, ["09"] = Bars };
        // Two-character keys pay a line by its number of matching cells. Three-character keys pay
        // by the board: one number for a full board, but nine for "a10", indexed by the count of
        // sevens less one, so three sevens pay 5.
        payoutData = Pays(
            "02: 2 5 10",
            "03 ab: 0 0 10",
            "04: 0 0 16",
            "05: 0 0 20",
            "06: 0 0 25",
            "07: 0 0 60",
            "08: 0 0 120",
            "09: 0 0 250",
            "10: 0 0 400",
            "bo: 0 0 0",
            "aaf: 20",
            "a03 a04 a05 a06 aab: 100",
            "a07: 120",
            "a02: 130",
            "a08: 140",
            "a09: 150",
            "a10: 0 2 5 20 100 500 1000 2000 3000");
        reelsData = Strips(
            "02 10 08 03 07 05 08 07 bo 04 07 05 08 03 06 07 08 04 05 09 07 03 08 04 07 09 06 04 08 03 06 07 05 09 08 06 07 08 07 08",
            "06 04 08 06 03 bo 05 07 03 05 06 07 04 05 09 04 03 02 04 10 06 07 03 05",
            "03 08 05 06 bo 03 05 10 04 09 05 04 07 03 04 05 03 04 05 03 04 02 03 04 05",
            "05 08 04 06 bo 03 04 06 10 03 06 09 05 03 07 06 05 02 03 06 03",
            "06 04 08 06 03 05 07 05 03 bo 04 06 07 04 05 09 04 03 08 02 03 04 10 03 04 08 05 04 03",
            "02 10 09 08 03 09 07 09 05 08 09 bo 04 09 07 08 07 09 06 07 08 07 08",
            "05 08 04 06 bo 05 03 04 06 10 03 05 06 09 05 03 07 04 06 05 02 03 04 06 03 04 06",
            "02 10 09 08 03 bo 09 07 09 05 08 09 bo 04 09 07 08 07 06 08 07 08 09",
            "03 08 06 05 bo 03 05 06 10 04 06 05 09 04 05 07 03 04 06 05 03 04 06 05 03 04 02 03 04 05 06 05 04");
    }

    /// <summary>Total bets that a board full of a symbol or family pays.</summary>
    public int PayOfBoard(string symbol) => payoutData.TryGetValue(OfBoard + symbol, out var pays) ? pays[^1] : 0;

    /// <summary>
    /// Symbols and families have two characters, and the prefix makes three. A line key of three
    /// characters would be taken for a board pay.
    /// </summary>
    static bool IsBoardPay(string key) => key.Length == 3;

    public override IEnumerable<PayRow> PayRowsOf(string key) =>
        IsBoardPay(key) && payoutData[key] is [var pay] ? [new(Cells, pay)] : base.PayRowsOf(key);

    /// <summary>
    /// Follows the tally, which multiplies board pays by betBaseMult as well as the bet level, and
    /// line pays by the level alone.
    /// </summary>
    public override decimal CreditsPerPay(string key) => IsBoardPay(key) ? currentPlayPrice : SlotsEngine.betLevelSelection;

    protected override void InitFocusPageInfo()
    {
        var jackpot = $"{Cells} {Localization.Localize("js_paytable_info", "[2BE915]Jackpot[-] Symbols wins a Jackpot")}";
        paytableFocusPageInfo.Add(new(SYMBOL_JACKPOT_STD, jackpot, Localization.Localize("jackpot", "JACKPOT")));
        paytableFocusPageInfo.Add(new("02", "", Localization.Localize("CHERRY", "CHERRY")));
        paytableFocusPageInfo.Add(new("10:a10", "", Localization.Localize("scatter_upper", "SCATTER")));
    }

    protected override void InitLinePageInfo()
    {
        base.InitLinePageInfo();
        var lines = lineStrings.Select(line => string.Concat(line.Select(cell => (char)('a' + cell))));
        paytableLineInfo[0] = paytableLineInfo[0] with { picture = "lines_333_" + string.Join('_', lines) };
    }

    protected override bool givesEarlySureWins => true;

    protected override void PrepMachine()
    {
        base.PrepMachine();
        // A flag left up would show the replacements before the reels have stopped, and a stale
        // jackpotHit would deny the respin.
        bonusSymbolsFlipped = jackpotHit = false;
    }

    protected override void SetSlotResults(int[]? debugStops)
    {
        base.SetSlotResults(debugStops);
        // Marks of the last spin must go before Flip sets new ones, or GetSymbol would show bonus
        // symbols where none has landed.
        Array.Clear(bonusSymbols);
        for (var cell = 0; cell < Cells; cell++)
            if (slotResults[cell, 0] == SYMBOL_FREESPIN)
                Flip(cell);
    }

    void Flip(int cell) => (bonusSymbols[cell], slotResults[cell, 0]) = (true, bonusSymbolReplacements[bonusSymbolRoller.roll()]);

    public override string GetSymbol(int reel, int row) =>
        row == 0 && bonusSymbols[reel] && !bonusSymbolsFlipped ? SYMBOL_FREESPIN : base.GetSymbol(reel, row);

    protected override decimal GetLineValue(int[] line, int[] winningSymbols)
    {
        // Indexed by cell: -1 stands for a cell that doesn't win, 0 (the only row) for one that
        // does.
        Array.Fill(winningSymbols, -1);
        var (run, pay) = RunOn(line);
        if (pay == 0) return 0;

        foreach (var cell in line.AsSpan(0, run)) (slotWinningSymbols[cell, 0], winningSymbols[cell]) = (true, 0);
        return pay * spinBetLevel;
    }

    /// <summary>The cells that match from a line's first one on, and their pay; different bars match as any bar.</summary>
    (int Length, int Pay) RunOn(int[] line)
    {
        // Example: 07 08 09 turns the key from "07" into "ab" at the second cell, reaches run 3
        // and pays 10. 02 02 05 stops at run 2 and pays 5; 03 03 05 stops there too but finds 0.
        var key = slotResults[line[0], 0];
        var run = 1;
        for (; run < line.Length; run++)
        {
            var symbol = slotResults[line[run], 0];
            if (symbol == key) continue;
            // Once the key is "ab" it equals no single bar, but SpecialFamilyOf returns "ab"
            // unchanged, so a third bar still passes.
            if (SpecialFamilyOf(symbol) != Bars || SpecialFamilyOf(key) != Bars) break;

            key = Bars;
        }

        return (run, payoutData.TryGetValue(key, out var pays) ? pays[run - 1] : 0);
    }

    /// <summary>
    /// The limits stand here and not in freespinSymbolsToTrigger: two bonus symbols on other spins,
    /// one on a respin. A jackpot rules the respin out.
    /// </summary>
    protected override void TallyFreespinFeature() => respinTriggered = !jackpotHit && numFreespinSymbols >= (spinType == SpinType.RESPIN ? 1 : 2);

    protected override void TallyMinigameFeature()
    {
        numSevens = GetResultsSymbolCount(SYMBOL_SEVEN);
        // Sevens go first, so nine of them pay 3000 from their list and aren't paid again as a
        // board of one kind.
        var bySevens = numSevens > 1;
        var pay = bySevens ? payoutData[OfBoard + SYMBOL_SEVEN][numSevens - 1] : GetSymbolSimilar() is not "" and var kind ? PayOfBoard(kind) : 0;
        minigameHitCreditValue = pay == 0 ? 0 : pay * spinBetLevel * betBaseMult;
        // Without a pay no cell is marked. Sevens light up only their own cells, a uniform board
        // all nine.
        for (var cell = 0; cell < Cells && pay > 0; cell++)
            if (!bySevens || slotResults[cell, 0] == SYMBOL_SEVEN)
                MarkWin(cell);
    }

    void MarkWin(int cell) => slotWinningSymbols[cell, 0] = scatterWinningSymbols[cell, 0] = true;

    /// <summary>The symbol or family that fills the whole board; "" when none does.</summary>
    public string GetSymbolSimilar()
    {
        // Starts as the first symbol and widens to its family at the first difference. All 07
        // gives "07", 07 among 08 gives "ab", and 03 beside 07 gives "" because their families
        // differ. A seven is its own family, so a single one among treasures spoils the board.
        var kind = slotResults[0, 0];
        for (var cell = 1; cell < Cells; cell++)
        {
            var symbol = slotResults[cell, 0];
            if (symbol == kind) continue;

            kind = SpecialFamilyOf(kind);
            if (SpecialFamilyOf(symbol) != kind) return "";
        }

        return kind;
    }

    protected override void ActuateResults()
    {
        if (respinTriggered) InsertToken(SpinType.RESPIN, spinBetLevel, 1);
        bonusSymbolsFlipped = true;
    }

    public override void RunJackpotSystem()
    {
        SelectJackpot();
        if (!GotSymbols(450)) return;

        // Arms are tried from the top, so each limit closes a band: a draw of 7000000 fails
        // 6649780, passes 8149780 and gives 3 symbols. Only a negative draw asks for all nine
        // cells.
        var count = DrawJackpot(220) switch
        {
            < 0 => Cells,
            < 4_649_780 => 1,
            < 6_649_780 => 2,
            < 8_149_780 => 3,
            < 9_149_780 => 4,
            < 9_649_780 => 5,
            < 9_849_780 => 6,
            < 9_949_780 => 7,
            < 9_999_780 => 8,
            _ => 1,
        };
        ShowJackpotSymbols(count, onLine: true, fullRow: Cells);
    }

    protected override void AddJackpotSymbols(int count, bool onLine)
    {
        var cells = new RandomSet();
        cells.addIntRange(0, Cells - 1);
        for (var placed = 0; placed < count; placed++)
        {
            // Guaranteed symbols take the cells in order from 0, so a count of nine covers the
            // board.
            var cell = guaranteesSymbols ? placed : cells.roll();
            // A jackpot overwrites whatever the cell holds. Otherwise TakesIdleSymbol may refuse
            // it, and fewer than count symbols appear.
            if (jackpotHit || TakesIdleSymbol(cell, 0)) slotResults[cell, 0] = GetJackpotSymbol(cell == CentreCell);
            if (jackpotHit) MarkWin(cell);
        }

        // The symbols just overwritten may have belonged to wins that were already tallied.
        if (jackpotHit) TallyAnew();
    }

    /// <summary>
    /// Nothing pays here: the cherry stands on cell 5, which starts no line, 08 09 in the middle
    /// row are just two bars and pay 0, and a single seven pays 0 too.
    /// </summary>
    public override void SetLoss() => Fill("03 04 07 08 09 02 05 10 06");

    /// <summary>Writes the cells in reading order; none of them has been a bonus symbol.</summary>
    void Fill(string board)
    {
        foreach (var (cell, symbol) in board.Split(' ').Index()) slotResults[cell, 0] = symbol;
        Array.Clear(bonusSymbols);
        Array.Clear(slotWinningSymbols);
        Array.Clear(scatterWinningSymbols);
        // A count left over from the landed reels would still earn a respin in
        // TallyFreespinFeature.
        numFreespinSymbols = 0;
    }

    public override void AddMinigameScatter()
    {
        // Cells that have already flipped stay out, so that none is counted as a bonus symbol
        // twice.
        var plain = new RandomSet();
        for (var cell = 0; cell < Cells; cell++)
            if (!bonusSymbols[cell])
                plain.add(cell, 1);

        foreach (var cell in plain.stream(RandomSet.singleInRange(1, 3)))
        {
            Flip(cell);
            // Counted by hand, since Flip leaves a replacement in slotResults and no bonus symbol
            // to find there.
            numFreespinSymbols++;
        }
    }

    public override void AddFreespinScatter() { }

    protected override IEnumerable<MachineFeature> DeclareFeatures() =>
    [
        new("hot-streak", () => respinTriggered),
        new("sevens", () => numSevens > 1),
        new("all-treasures", () => GetSymbolSimilar() == Treasures),
        new("all-bars", () => GetSymbolSimilar() == Bars) { Change = () => Fill("07 08 09 09 07 08 08 07 07") },
    ];
}
