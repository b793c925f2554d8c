/*
 * Runs a board of five reels and three rows on which jackpot symbols count wherever they stand, by
 * plugging its choices into the flow of the base class. When a paid spin shows enough of them,
 * `StartsRespins` draws the cell to be kept empty and tells whether a respin symbol is present;
 * the base then either inserts respins or pays at once through `WinJackpots`. In a respin,
 * `FillFreeCells` builds the board before the base counts it again. `respinForcedBlankIndex` links
 * the two steps and has to outlast the triggering spin. Sampling keeps jackpots won without
 * respins apart from those won after them.
 */
namespace Brightwin.Machines;

/// <summary>
/// Three or more jackpot symbols win the jackpot of their number. With a respin symbol among them they are held first,
/// and their number can grow; one cell always stays empty.
/// </summary>
public sealed class JackpotRespinSlotMachine() : HoldAndRespinSlotMachine("at_f2_save", FewestSymbols, [0, 0, .. UsualContribs(8), 0.003m, 0.003m], (2, 53))
{
    public const string SYMBOL_FEATURE_JACKPOT = "jj", SYMBOL_RESPIN_JACKPOT = "jr";

    /// <summary>
    /// `MostSymbols` is one below `Cells` because of the cell that stays empty. `Cells` must equal
    /// reels times rows as set in `InitMachineData`, since the loops below turn a cell number into
    /// reel and row by division.
    /// </summary>
    const int FewestSymbols = 3, MostSymbols = 14, Cells = 15;

    /// <summary>
    /// Indexed by the number of symbols, 0 to 15, for jackpots that a paid spin wins without
    /// respins.
    /// </summary>
    readonly SpinSample[] sampleMGJackpots = SpinSample.Several(Cells + 1);

    /// <summary>The cell that stays empty in the running respins: reel + row * 5.</summary>
    [field: Remembered] public int respinForcedBlankIndex { get; private set; }

    public override decimal expectedRTP => 0.9173m;

    /// <summary>
    /// Both kinds count towards the number and are held alike; only `StartsRespins` tells them
    /// apart.
    /// </summary>
    public override bool IsFeatureSymbol(string symbol) => symbol is SYMBOL_FEATURE_JACKPOT or SYMBOL_RESPIN_JACKPOT;

    /// <summary>
    /// The `jj` row of the pay table has thirteen numbers, for two symbols up to fourteen: three
    /// are worth 1 total bet, five are worth 5 and fourteen are worth 250. A tier outside 3 to 14
    /// gives 0 without a look at the table.
    /// </summary>
    public override decimal FixedBets(int tier) => tier is < FewestSymbols or > MostSymbols ? 0 : pays.Of(SYMBOL_FEATURE_JACKPOT, tier);

    public override string JackpotName(int tier) => LocalizeNumber("jackpot_of_cells", "{0} HONEY CELLS", tier);

    /// <summary>The jackpots have a page of their own.</summary>
    public override IEnumerable<PayRow> PayRowsOf(string key) => IsFeatureSymbol(key) ? [] : base.PayRowsOf(key);

    protected override void InitMachineData()
    {
        base.InitMachineData();
        type = MachineType.JackpotRespin;
        numberOfRows = 3;
        // The base compares its count with this to trigger the feature, to prolong reels on a near
        // hit and to end `ForceSymbols`.
        minigameSymbolsToTrigger = FewestSymbols;
        freespinSymbolInfo = "Trigger Respins\n* jackpot with respin symbol\n* locks jackpot symbols\n* 3 respins (refreshed by symbol)";
        minigameSymbolInfo = "Trigger Jackpot\n* 3+ symbols give jackpot";

        lineStrings = Lines("00000 11111 22222 01210 21012 10001 12221 00122 22100 12101 10121 00200 22022 01010 21212 "
            + "11011 11211 02120 20102 02220 20002 12021 10201 01110 21112");
        paytableStrings = ["10", "09", "08", "07", "06", "05", "04", "03", "02", "01"];
        payoutData = Pays("bl wi jr: 0 0 0 0", "01 02: 0 5 10 30", "03 04: 0 10 25 45", "05 06: 0 20 30 60", "07 08: 0 30 60 90", "09: 0 40 70 120",
            "10: 2 50 150 250", "jj: 0 1 3 5 8 12 17 24 35 50 75 125 250");

        // The order matters: the first five strips are the set for paid spins, and the five from
        // `RespinStrips` form set 1, which the base selects in a respin. `jr` stands once on each
        // paid strip and not at all on the others, so only a paid board can bring it.
        reelsData = Strips(
        [
            "06 05 10 10 10 09 02 08 03 02 03 05 01 03 06 07 05 01 03 05 03 05 08 05 03 05 jj jr 06 10 08 05 06 10 09 08 04 05 07 04 01 07 10 07 09 06 09 09 10 jj 09 08 03 06 10 02 01 04 06 08 jj 04 05 01 05 08 02 01 08 01 02 04 01 02 06 04 02 04 05 02 06 04 04 05 04 06 04 07 08 10 07 06 04 08 09 07 06 07 06 07 06 05 10 10 10 09 02 08 03 02 03 05 01 03 06 07 05 01 03 05 03 05 08 05 03 05 jj jj 06 10 08 05 06 10 09 08 04 05 07 04 01 07 10 07 09 06 09 09 10 jj 09 08 03 06 10 02 01 04 06 08 jj 04 05 01 05 08 02 01 08 01 06 04 01 02 06 04 02 04 05 02 06 04 04 05 04 06 04 07 08 10 07 06 04 08 09 07",
            "05 07 10 10 10 06 02 05 01 wi wi wi 02 03 06 07 05 01 04 wi 09 03 08 09 03 10 jj jj jr 03 05 06 08 05 09 08 10 05 10 04 06 01 03 02 03 05 06 wi 06 01 05 jj jj 01 06 04 wi 04 02 01 05 02 06 01 jj 05 03 08 09 07 05 04 08 03 02 04 01 06 jj jj 02 03 04 08 09 08 05 08 04 06 04 07 08 10 07 06 04 09 08 09 07 06 07 06 09 04 05 09 02 05 07 10 10 10 06 02 05 01 wi wi wi 02 03 06 07 05 01 04 wi 09 03 08 09 03 10 jj jj jj 03 05 06 08 05 09 08 10 05 10 04 06 01 03 02 03 05 06 wi 06 01 05 jj jj 01 06 04 wi 04 02 01 05 02 06 01 jj 05 03 08 09 07 05 04 08 03 09 04 01 06 jj jj 02 03 04 08 09 08 05 08 04 06 04 07 08 10 07 06 04 09 08 09 07 06",
            "02 05 10 10 10 02 04 09 02 wi wi wi 08 03 06 07 05 01 02 06 02 02 03 09 08 07 jj jr jj 05 06 08 05 02 10 09 wi 07 09 03 jj jj 01 05 06 wi 03 09 07 05 03 07 05 05 wi 03 04 05 01 06 05 04 01 07 01 04 08 06 08 01 02 04 01 04 05 03 06 10 04 09 10 05 06 04 06 04 07 08 10 07 06 04 08 09 07 01 07 06 05 06 03 01 02 03 01 03 06 02 05 10 10 10 02 04 09 02 wi wi wi 08 03 06 07 05 01 02 06 02 02 03 09 08 07 jj jj jj 05 06 08 05 02 10 09 wi 07 09 03 jj jj 01 05 06 wi 03 09 07 05 03 07 05 05 wi 03 04 05 01 06 05 04 01 07 01 04 08 06 08 01 02 04 01 04 05 03 06 10 04 09 10 05 06 04 06 04 07 08 10 07 06 04 08 09 07 01 07 06 05 06 03 01 02",
            "06 04 10 10 10 04 02 05 06 wi wi wi 06 03 06 07 05 01 02 wi 06 02 09 08 03 02 jj jj jr 02 05 06 08 05 01 09 08 01 03 05 02 03 01 02 08 05 06 02 03 07 08 jj jj 05 10 05 wi 03 05 04 05 01 06 jj jj 01 09 07 03 08 05 07 08 01 02 04 01 06 jj jj 05 03 09 05 10 04 09 08 04 06 04 07 08 10 07 06 04 07 08 09 07 06 07 06 10 09 07 06 04 10 10 10 04 02 05 06 wi wi wi 06 03 06 07 05 01 02 wi 06 02 09 08 03 02 jj jj jj 02 05 06 08 05 01 09 08 01 03 05 02 03 01 02 08 05 06 02 03 07 08 jj jj 05 10 05 wi 03 05 04 05 01 06 jj jj 01 09 07 03 08 05 07 08 01 02 04 01 06 jj jj 05 03 09 05 10 04 09 08 04 06 04 07 08 10 07 06 04 07 08 09 07 06 07 06 10 09",
            "08 05 10 10 10 04 05 08 05 wi wi wi 06 03 06 07 05 01 06 07 05 06 wi 03 04 07 jj jr 05 05 06 08 05 03 06 08 01 02 04 02 03 04 01 06 03 wi 05 09 03 04 02 09 08 03 wi 02 06 05 01 06 jj 02 01 03 02 01 09 07 05 02 09 07 08 04 05 10 05 09 10 08 02 01 09 04 06 04 07 08 10 07 06 04 08 09 07 06 07 06 01 07 04 08 10 08 05 10 10 10 04 05 08 05 wi wi wi 06 03 06 07 05 01 06 07 05 06 wi 03 04 07 jj jj 05 05 06 08 05 03 06 08 01 02 04 02 03 04 01 06 03 wi 05 09 03 04 02 09 08 03 wi 02 06 05 01 06 jj 02 01 03 02 01 09 07 05 02 09 07 08 04 05 10 05 09 10 08 02 01 09 04 06 04 07 08 10 07 06 04 08 09 07 06 07 06 01 07 04 08 10 08 05 10 10 10 04 05 08 05 wi wi wi 06 03 06 07 05 01 06 07 05 06 wi 03 04 07 jj jj 05 05 06 08 05 03 06 08 01 02 04 02 03 04 01 06 03 wi 05 09 03 04 02 09 08 03 wi 02 06 05 01 06 jj 02 01 03 02 01 09 07 05 02 09 07 08 04 05 10 05 09 10 08 02 01 09 04 06 04 07 08 10 07 06 04 08 09 07 06 07 06 01 07 04 08 10",
            .. RespinStrips(SYMBOL_FEATURE_JACKPOT),
        ]);
    }

    /// <summary>
    /// The pool feature covers jackpots won by the paid spin itself. Its draw asks for at least
    /// five symbols and no respins, because a board that starts respins has no award yet: the base
    /// pays it only when they have run out.
    /// </summary>
    protected override IEnumerable<MachineFeature> DeclareFeatures() =>
    [
        .. base.DeclareFeatures(),
        new("pool", () => isMainSpin && jackpotAwards.Count > 0) { DrawUntil = () => numFeatureSymbols >= 5 && !respinRefresh },
    ];

    /// <summary>
    /// Called by the base once `numFeatureSymbols` is up to date and has reached the trigger. The
    /// empty cell is drawn even if the answer is false; it then has no effect, as no respin
    /// follows.
    /// </summary>
    protected override bool StartsRespins()
    {
        // Picks one of the free cells by its rank, all equally likely. With 3 symbols there are 12
        // free cells, so the rank is 0 to 11; `Math.Max` keeps the range valid on a full board.
        var freeCell = RandomSet.singleInRange(0, Math.Max(Cells - numFeatureSymbols - 1, 0));
        var hasRespinSymbol = false;

        for (var cell = 0; cell < Cells; cell++)
        {
            var (row, reel) = Math.DivRem(cell, numberOfReels);
            hasRespinSymbol |= slotResults[reel, row] == SYMBOL_RESPIN_JACKPOT;
            // The rank goes down only on free cells, because `&&` skips the decrement on the
            // others. Rank 2 therefore picks the third free cell, after which the rank is negative
            // and can't match again.
            if (!Counts(reel, row) && freeCell-- == 0) respinForcedBlankIndex = cell;
        }
        return hasRespinSymbol;
    }

    /// <summary>
    /// The base calls this in respins in place of a normal reel result, and afterwards compares the
    /// board with `symbolsLocked` to find what is new.
    /// </summary>
    protected override void FillFreeCells()
    {
        var count = CountFeatureSymbols();

        // The count includes the symbols already held, so filling stops at fourteen, the highest
        // tier with a value.
        for (var cell = 0; cell < Cells && count < MostSymbols; cell++)
        {
            // This loop goes down each reel in turn, while the remembered index goes along the
            // rows, so the two numbers can't be compared directly. Cell 4 here is reel 1, row 1,
            // which is index 6 there.
            var (reel, row) = Math.DivRem(cell, numberOfRows);
            if (Counts(reel, row)) continue;
            // The empty cell is tested first and uses up no draw; any other free cell gets a
            // symbol with a chance of 2 in 53.
            var fills = reel + row * numberOfReels != respinForcedBlankIndex && DrawsFeatureSymbol();
            slotResults[reel, row] = fills ? SYMBOL_FEATURE_JACKPOT : SYMBOL_BLANK;
            if (fills) count++;
        }
    }

    /// <summary>
    /// `numFeatureSymbols` was counted on this same board, so symbols added by respins have already
    /// raised the tier.
    /// </summary>
    protected override decimal WinJackpots() => WinJackpot(numFeatureSymbols);

    public override void AddMinigameScatter() => ForceSymbols(SYMBOL_FEATURE_JACKPOT);

    /// <summary>
    /// A board with two `jj` gets one `jr`, which is enough for `StartsRespins` to answer true.
    /// </summary>
    public override void AddFreespinScatter() => ForceSymbols(SYMBOL_RESPIN_JACKPOT);

    protected override void LogSample()
    {
        base.LogSample();
        // Jackpots that end a round of respins are sampled by the base, so only normal spins are
        // added here. The part grown in the pools is taken off, as in the base, to leave the fixed
        // value.
        if (spinType == SpinType.NORMAL && minigameHitCreditValue > 0) sampleMGJackpots[numFeatureSymbols].Add(minigameHitCreditValue - progressivePart, 0, false, false);
    }

    public override void ResetSampling()
    {
        base.ResetSampling();
        foreach (var sample in sampleMGJackpots) sample.Clear();
    }

    /// <summary>
    /// The last figure sets the rounds of respins against the triggers counted in
    /// `sampleMG.SecTrigs`.
    /// </summary>
    protected override string ReturnReport() => Report(
            $"          base           :  {perc(sampleMG.Win, sampleSpend)}\n{JackpotShares(sampleMGJackpots)}",
            LinesByCount(sampleMGJackpots, (count, wins) => $"    jackpot  {count} symb :  every {div(sampleMG.Spins, wins.Hits, 2)}"))
        + $"total respin features triggered / total jackpot wins count: {perc(sampledRounds, sampleMG.SecTrigs)}\n";
}
