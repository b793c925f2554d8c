/*
 * Runs a slot machine whose board is 3 to 7 rows tall, drawn anew for each main or free spin.
 * InitMachineData cuts a set of lines for every height out of one list, and has to run before
 * linesInPlay is read. PrepMachine then rolls the field height and picks the strips that go with
 * it; the lines in play and the height of the reels follow from that one field.
 * ReraZadirReelsHandler reads it as currentReelsHeight and moves the board on the screen to it.
 * During sampling, LogSample sorts the results by height for ReturnReport.
 */
using System.Text;

namespace Brightwin.Machines;

/// <summary>Every spin draws the height of the board, 3 to 7 rows; each further row brings 22 more lines at the same price.</summary>
public sealed class ReraZadirSlotMachine : SlotMachine
{
    /// <summary>
    /// ReraZadirReelsHandler brings a grown board down to 4 rows before a free spin and to 3 before
    /// a paid one, so these limits also steer what the player sees.
    /// </summary>
    public const int LowestHeight = 3, LowestFreeHeight = 4, TallestHeight = 7;
    const int LinesOfLowest = 30, LinesPerRow = 22, FreeSpins = 8, TallStrips = 1, FreeStrips = 2;

    /// <summary>The lines of the tallest board, from the bottom up: a lower board plays the first of them.</summary>
    const string AllLines = "55555 44444 66666 45654 65456 44544 66566 56665 54445 54545 56565 45454 65656 55455 55655 "
        + "45554 65556 45666 65444 46464 64646 46664 64446 44644 66466 44566 66544 56545 54565 54645 "
        + "33333 34543 54345 33433 43334 43434 34343 44344 34443 34555 43534 55355 33533 54333 35353 "
        + "53535 35553 53335 33455 55433 45434 43454 22222 23432 43234 22322 32223 32323 23232 33233 "
        + "23332 23444 32423 44244 22422 43222 24242 42424 24442 42224 22344 44322 34323 32343 11111 "
        + "12321 23212 21232 32123 11211 21112 21212 12121 22122 12221 12333 21312 33133 11311 32111 "
        + "13131 31313 13331 31113 11233 33211 21012 00100 00000 01210 12101 10121 01110 01222 10001 "
        + "10101 01010 11011 02020 20202 10201 22022 00200 21000 02220 20002 00122 22100";

    /// <summary>
    /// One figure for each height, five here for 3 to 7 and four below for 4 to 7. If the range of
    /// heights changes, both lists must change with it, or a roll could name a height that has no
    /// set of lines.
    /// </summary>
    readonly RandomSet baseGameHeightRoller = Odds.From(LowestHeight, 30, 1, 1, 1, 1);
    readonly RandomSet bonusGameHeightRoller = Odds.From(LowestFreeHeight, 5, 1, 1, 1);
    /// <summary>
    /// Counted from 0: the second, third and fourth reels, which the text for the player calls 2, 3
    /// and 4.
    /// </summary>
    readonly int[] bonusReels = [1, 2, 3];

    // these three go by height
    readonly int[][][] lineSets = new int[TallestHeight + 1][][];
    /// <summary>
    /// One longer than the tallest height, so that a height is its own index. The places 0 to 2
    /// stay empty, and ByHeight skips them.
    /// </summary>
    readonly SpinSample[] sampleMGSets = SpinSample.Several(TallestHeight + 1), sampleFGSets = SpinSample.Several(TallestHeight + 1);

    /// <summary>
    /// Starts at a height that has a set of lines, so linesInPlay has an answer before the first
    /// spin is prepared.
    /// </summary>
    int height = LowestHeight;

    /// <summary>
    /// Already the new height while the screen still shows the old one; the reels handler compares
    /// the two to see whether the board must move.
    /// </summary>
    public override int currentReelsHeight => height;

    public override int[][] linesInPlay => lineSets[height];

    /// <summary>
    /// Stays at the 30 lines of the lowest board, so a spin on 118 lines costs no more than one on
    /// 30.
    /// </summary>
    public override decimal betBaseMult => LinesOfLowest;

    public override decimal scatterPayoutMult => LinesOfLowest;

    public override decimal expectedRTP => 0.9530m;

    protected override bool paysLeadingWilds => true;

    /// <summary>No wild lands on the first reel, so those alone never pay.</summary>
    public override IEnumerable<PayRow> PayRowsOf(string key) => key == SYMBOL_WILD ? [] : base.PayRowsOf(key);

    public override int ReelHeight(int reel) => height;

    public override int TallestForm(int reel) => TallestHeight;

    /// <summary>
    /// 3 rows give 30, 5 give 30 + 22 * 2 = 74, and 7 give 118, which is just as many as AllLines
    /// holds.
    /// </summary>
    public static int LineCountAt(int rows) => LinesOfLowest + LinesPerRow * (rows - LowestHeight);

    protected override void InitMachineData()
    {
        type = MachineType.ReraZadir;
        numberOfReels = 5;
        // Stays 7 whatever is drawn. ReraZadirBorder needs that: it takes numberOfRows - height as
        // the index of its colour, from the tallest board to the lowest.
        numberOfRows = TallestHeight;
        lineStrings = Lines(AllLines);
        for (var rows = LowestHeight; rows <= TallestHeight; rows++)
        {
            // AllLines counts rows on the tallest board, and a lower one starts again at 0. At 3
            // rows lift is 4, so 45654 becomes 01210. The order of AllLines matters for this: a
            // digit below lift among the first LineCountAt(rows) lines would become a negative
            // row.
            var lift = TallestHeight - rows;
            lineSets[rows] = [.. lineStrings.Take(LineCountAt(rows)).Select(line => line.Select(row => row - lift).ToArray())];
        }

        freespinSymbolsToTrigger = 3;
        minigameSymbolsToTrigger = 1;
        freespinSymbolInfo = "Trigger Freespins\n* 3 symbols in reels 2,3,4 trigger\n* 8 spins, no retrigger";
        minigameSymbolInfo = "Variate reels height";

        bigWinSmallFactor = 4.5m;
        bigWinMediumFactor = 7;
        bigWinLargeFactor = 15;

        payoutData = Pays(
            "02 03: 0 4 10 20",
            "04 05: 0 6 15 25",
            "06 07: 0 8 20 35",
            "08: 0 15 30 50",
            "09: 0 20 40 75",
            "10: 0 30 50 90",
            "wi: 0 40 65 150",
            "bo: 0 0 0 0");

        // Five strips, one for each reel, make a set. TallStrips and FreeStrips are the positions
        // of the second and third set, counted from 0, so the sets must keep their order.
        reelsData = Strips(
            // paid spins of three rows
            "09 04 07 04 02 06 07 06 08 04 06 05 08 09 10 03 05 04 10 02 10 07 04 07 05 10 03 08 03 07 04 03 03 08 06 02 05 06 05 06 08 09 05 02 10 09 09 06 05 03 02",
            "06 08 04 10 10 05 09 07 04 wi wi 05 08 03 10 bo 08 05 03 wi wi 02 06 07 08 03 10 05 02 09 03 07 04 wi wi 04 06 09 bo 07 02 04 09 06 05 bo 06 02 08 02 03 06 05 02",
            "04 03 bo 09 05 06 04 07 10 04 06 10 05 bo 06 wi wi 08 07 02 04 06 05 08 07 03 10 06 05 02 09 05 bo 03 02 02 09 03 wi wi bo wi wi 10 03 04 03 05 07 07 08 06",
            "10 08 09 06 wi wi 08 10 05 02 07 09 02 06 06 04 bo 07 03 09 05 09 02 08 02 04 03 10 bo 04 03 wi wi 03 06 wi wi 08 06 05 03 05 02 04 bo 03 08 07 05 06 07 bo 07",
            "07 06 wi wi 06 09 06 04 02 07 02 05 10 08 02 06 04 02 04 08 10 04 03 wi wi 07 03 10 05 03 08 08 03 07 09 06 09 06 03 09 05 wi wi 08 07",
            // taller paid spins
            "07 10 09 02 02 05 05 09 06 08 06 05 08 04 06 03 04 10 04 06 08 02 07 03 06 05 04 07 09 03 05 10 06 04 08 07 03 05 07 08 02 10 04 09 06 05 03",
            "08 06 03 09 wi wi 06 07 wi wi 03 08 05 06 10 04 05 wi wi 10 05 04 06 02 05 03 10 wi 02 08 03 08 04 04 08 09 06 05 04 06 02 07 10 07 09 09 05",
            "wi wi 06 10 05 wi wi 09 07 04 09 02 05 09 03 04 06 02 06 05 06 04 08 10 04 04 07 03 02 03 07 08 02 10 07 06 wi wi 05 06 05 03 08 05 10 07",
            "02 08 05 wi wi 10 09 03 10 03 08 04 05 07 09 07 09 06 04 03 02 06 09 05 03 05 07 08 06 02 05 08 10 07 02 04 06 wi wi 08 wi wi 06 06 07 04",
            "wi wi 02 03 07 02 04 05 04 02 10 05 wi wi 06 08 06 08 06 05 09 06 06 08 08 07 10 05 03 10 03 02 03 07 wi 05 08 09 07 09 06 09 04 03 07 wi wi 05 04",
            // free spins
            "09 07 10 10 09 06 10 08 06 10 09 07 05 08 06 07 08 10 06 09 08 05 04 10 07 05 08 06 04 07 05 04 04 05 04 06 04 05",
            "10 04 05 09 08 08 04 10 08 04 05 06 wi wi 06 07 wi wi 06 09 06 10 06 05 08 10 04 09 10 07 05 09 04 08 06 10 wi wi 05 04 05 07 wi",
            "08 05 04 09 07 06 05 06 10 06 04 wi 10 07 07 wi wi 04 05 10 04 10 04 08 05 04 09 05 08 10 wi wi 06 05 wi wi 10 07 06 09 07 06",
            "wi 04 10 07 wi wi 04 07 10 06 07 05 08 04 wi wi 05 10 06 07 10 08 09 05 04 08 04 06 09 09 08 wi wi 06 07 04 10 09 05 06 06 08 05 10",
            "wi wi 05 04 06 07 09 06 07 04 10 09 06 08 07 08 06 10 08 04 08 09 05 07 05 10 04 04 08 wi wi 04 wi 05 10 05 wi wi 10 06 07 06 09 05 10");
    }

    // every taller board only repeats the patterns of the lowest
    protected override void InitLinePageInfo()
    {
        var header = LocalizeNumber("up_to_x_lines", "UP TO {0} LINES", numberOfLines);
        paytableLineInfo.Add(new(0, LinesOfLowest, "", header) { lines = lineSets[LowestHeight], rows = LowestHeight });
    }

    /// <summary>
    /// A board of 7 rows is not enough for this feature; the spin has to pay as well.
    /// </summary>
    protected override IEnumerable<MachineFeature> DeclareFeatures() =>
        [.. base.DeclareFeatures(), new("tall-board", () => height == TallestHeight && CalcPayout() > 0)];

    protected override void PrepMachine()
    {
        // The base goes first, so that the strips chosen below are the ones that stay. A main spin
        // at the lowest height chooses none and keeps what the base has left.
        base.PrepMachine();
        var forced = SlotsEngine.Instance.debugForceMinigame;
        if (isMainSpin)
        {
            // Forcing the minigame means forcing a taller board: the draw then begins at 4, one
            // above the lowest, and for free spins at 5 instead of 4.
            height = forced ? Chance.Range(4, TallestHeight) : baseGameHeightRoller.roll();
            if (height > LowestHeight) currentReelData = TallStrips;
        }
        else if (spinType == SpinType.FREESPIN)
        {
            height = forced ? Chance.Range(5, TallestHeight) : bonusGameHeightRoller.roll();
            currentReelData = FreeStrips;
        }
    }

    protected override void TallyLines() => TallyAllLinesInPlay();

    protected override void TallyFreespinFeature()
    {
        freespinHitCreditValue = 0;
        // The kind of spin is not asked for. That free spins win no further ones, as the player is
        // told, rests on their strips, which hold no bo.
        freespinFeatureTriggered = numFreespinSymbols >= freespinSymbolsToTrigger;
        freespinsGained = freespinFeatureTriggered ? FreeSpins : 0;
        if (!freespinFeatureTriggered) return;
        MarkScatterWin(SYMBOL_FREESPIN);
        anyFeatureHit = true;
    }

    protected override void InitReelSpinModifiers()
    {
        base.InitReelSpinModifiers();
        AnticipateLines(7, 7, 7);
    }

    protected override void SetNearHit()
    {
        foreach (var reel in bonusReels)
        {
            // The tension for a reel is set before its own symbols are looked at, and the first
            // reel without success ends the loop. If only reel 1 succeeds, reel 2 still gets its
            // call, but reel 3 gets none.
            if (reel > 1) AnticipateBonus(reel, reel + 1);
            if (!ExciteSymbols(reel, SYMBOL_FREESPIN)) return;
        }
    }

    protected override void AddNearMisses() => AddFreespinNearMissToLoss();

    /// <summary>
    /// Two symbols, one short of the three that trigger.
    /// </summary>
    protected override void SetFreespinNearMiss() => AddBonusSymbols(bonusReels, freespinSymbolsToTrigger - 1);

    public override void AddFreespinScatter() => AddBonusSymbols(bonusReels, freespinSymbolsToTrigger);

    /// <summary>
    /// There is no symbol to place, since the minigame is the taller board that PrepMachine draws.
    /// </summary>
    public override void AddMinigameScatter() { }

    public override void ResetSampling()
    {
        base.ResetSampling();
        // The sets by height belong to this class alone, so they are emptied here along with the
        // totals of the base; otherwise an earlier run would leak into the next report.
        foreach (var sample in sampleMGSets.Concat(sampleFGSets)) sample.Clear();
    }

    protected override void LogSample()
    {
        base.LogSample();
        // Triggers are noted for paid spins only. A spin of any other kind than these two goes
        // into neither set.
        if (spinType == SpinType.NORMAL) sampleMGSets[height].Add(finalCreditPayout, 0, freespinFeatureTriggered, false);
        if (spinType == SpinType.FREESPIN) sampleFGSets[height].Add(finalCreditPayout, 0, false, false);
    }

    protected override string ReturnReport()
    {
        var text = new StringBuilder(report.Head());
        // Wins of paid and free spins are both measured against the spend of the whole sample, so
        // their shares can be added up.
        text.Append($"        MG total   :  {perc(sampleMG.Win, sampleSpend)}\n").Append(ByHeight(sampleMGSets, "          ", Share));
        text.Append($"        FG total   :  {perc(sampleFG.Win, sampleSpend)}\n").Append(ByHeight(sampleFGSets, "          ", Share));
        text.Append("\n    Main Game\n").Append(ByHeight(sampleMGSets, "        ", report.BetsPerSpin));
        // Spins for each trigger: 1,000 paid spins with 8 triggers make one in 125.
        text.Append($"        FG trig rate   :  every {div(sampleMG.Spins, sampleMG.PriTrigs, 2)}\n");
        return text.Append("    Free Game\n").Append(ByHeight(sampleFGSets, "        ", report.BetsPerSpin)).ToString();

        string Share(SpinSample sample) => perc(sample.Win, sampleSpend);
    }

    /// <summary>
    /// The position in the array is the height that gets printed. Heights without a spin are left
    /// out, so no figure is worked out from an empty sample.
    /// </summary>
    static string ByHeight(SpinSample[] samples, string indent, Func<SpinSample, string> figure) =>
        string.Concat(samples.Select((sample, rows) => sample.Spins > 0 ? $"{indent}{rows} tall     :  {figure(sample)}\n" : ""));
}
