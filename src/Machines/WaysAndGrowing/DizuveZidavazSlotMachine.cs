/*
 * Runs a five-reel machine whose six rows are two separate sets of three on a paid spin and one
 * fused board on a free spin. SetSlotResults draws a stop for each set, fills the board and calls
 * CountSets, which splits the bonus and wild counts between the sets. TallyFreespinFeature,
 * AddFreespinScatter and the sampling rest on those counts or on the spins they yield. IsSplit
 * decides how the board is drawn and counted, while spinType picks the lines. Code that changes
 * the board should go through SetSymbol, which counts again.
 */
namespace Brightwin.Machines;

/// <summary>Two boards of three rows, one above the other, each with its own stops, lines and bonus symbols. Free spins fuse them into one.</summary>
public sealed class DizuveZidavazSlotMachine : SlotMachine
{
    public const int FIRST_BOTTOM_ROW = 3;
    /// <summary>
    /// Reels are numbered from 0, so the bonus reels 1 to 3 are the second, third and fourth, the
    /// ones whose strips carry bo.
    /// </summary>
    const int LinesOfSet = 25, SpinsPerSet = 10, SpinsAgain = 5, FirstBonusReel = 1, LastBonusReel = 3;

    const string TopLines = "00000 11111 22222 01210 21012 10001 12221 00122 22100 12101 10121 01110 21112 01010 21212 "
        + "11011 11211 00200 22022 02220 20002 12021 10201 02020 20202";

    /// <summary>
    /// Fifty lines with rows 0 to 5, as many as the two sets of 25 have together, so the number of
    /// lines in play is the same on paid and free spins.
    /// </summary>
    const string FusedLines = "00000 11111 22222 33333 44444 55555 01210 12321 23432 34543 21012 32123 43234 54345 10101 "
        + "21212 32323 43434 54545 01010 12121 23232 34343 45454 00122 11233 22344 33455 22100 33211 "
        + "44322 55433 10001 21112 32223 43334 54445 01110 12221 23332 34443 45554 00100 11011 55455 "
        + "44544 00012 55543 34555 21000";

    public int[][] freespinLineStrings { get; } = Lines(FusedLines);

    /// <summary>Stops of the bottom set; those of the base are the top set's, and the fused board's.</summary>
    public int[] stopsBottom { get; } = new int[5];

    /// <summary>On a paid spin the counts of the base are those of the top set, and these are those of the bottom set.</summary>
    public int numFreespinSymbolsBottom { get; set; }

    public int numWildSymbolsBottom { get; set; }

    public override int[][] linesInPlay => spinType == SpinType.FREESPIN ? freespinLineStrings : lineStrings;

    /// <summary>
    /// The bet is reckoned on 25 lines, although 50 are in play.
    /// </summary>
    public override decimal betBaseMult => LinesOfSet;

    public override decimal scatterPayoutMult => LinesOfSet;

    public override decimal expectedRTP => 0.9537m;

    public override bool supportsJackpot => false;

    /// <summary>Whether the two sets are drawn and counted apart.</summary>
    bool IsSplit => isMainSpin;

    protected override void InitMachineData()
    {
        type = MachineType.DizuveZidavaz;
        numberOfReels = 5;
        numberOfRows = 6;
        var top = Lines(TopLines);
        lineStrings = [.. top, .. top.Select(line => line.Select(row => row + FIRST_BOTTOM_ROW).ToArray())];

        // Needed within one set on a paid spin: two symbols above and two below trigger nothing.
        freespinSymbolsToTrigger = 3;
        minigameSymbolsToTrigger = 3;
        freespinSymbolInfo = "Trigger Freespins\n* 3 symbols on reels 2,3,4\n* fuse both sets into one 6x5\n* 10 spins (retrigger +5)";
        minigameSymbolInfo = "";

        bigWinSmallFactor = 3;
        bigWinMediumFactor = 8;
        bigWinLargeFactor = 20;

        paytableStrings = ["10", "09", "08", "07", "06", "05", "04", "03", "02", "01"];

        payoutData = Pays(
            "01 02 03 04: 0 5 15 30",
            "05: 0 8 18 40",
            "06 07: 0 10 20 50",
            "08: 0 12 25 60",
            "09: 0 15 35 75",
            "10: 0 20 50 125",
            "wi bo: 0 0 0 0");

        // Five strips for each kind of spin, in reel order. OnStrip finds one at reel +
        // currentReelData * 5, so both groups must keep five strips.
        reelsData = Strips(
            // paid spins
            "07 01 10 06 05 02 09 07 05 01 10 08 05 04 06 08 01 07 03 09 04 02 08 04 09 03 06 10 02 03 08 05 07 04 08 03 05 04 06 07 06 09 07 05 06",
            "07 06 03 04 05 02 05 09 10 06 07 08 04 06 bo 01 06 09 07 07 bo 08 10 03 wi 07 wi 05 01 08 06 02 05 wi 04 wi 09 08 05 03 08 09 06 07 01 05 03 04 02 04 bo 10",
            "06 04 04 06 wi 08 10 05 06 04 04 06 08 05 08 09 wi 07 bo 02 04 wi 05 09 05 03 bo 03 09 01 02 07 05 01 07 03 07 05 07 06 08 03 wi 01 10 06 bo 07 09 02 10 08",
            "09 wi 05 07 03 01 07 04 09 04 03 10 04 07 08 07 04 10 bo 02 03 06 04 06 08 06 02 wi 07 08 09 05 10 bo 06 05 08 01 01 07 05 03 09 05 08 wi bo 06 06 05 02 wi",
            "07 05 07 06 04 10 04 01 02 06 wi 09 06 08 04 06 10 07 06 08 03 08 05 05 06 04 wi 03 wi 05 08 09 wi 01 09 02 07 05 07 03 09 07 01 04 05 03 02 08 10",
            // free spins
            "10 04 04 03 08 01 06 04 07 05 03 09 09 08 06 07 08 10 06 03 02 01 08 02 10 07 02 09 08 07 10 08 06 05 01 06 07 05 07 09",
            "04 08 10 02 04 wi wi 06 01 bo 03 10 07 10 08 06 wi wi 01 09 07 08 02 bo 01 06 07 04 09 05 wi wi 08 05 bo 03 09 07 06 07 bo 06 08 03 10 02 07 08 05 09",
            "bo 08 08 06 10 07 01 05 02 06 02 08 07 09 09 wi wi bo 04 06 03 01 10 05 07 bo 10 09 08 07 02 04 07 04 08 10 06 01 06 07 09 03 08 wi wi 03 05 wi wi",
            "01 06 07 06 09 06 bo 02 08 03 07 wi wi 08 07 08 09 06 07 07 wi wi 04 bo 08 01 04 05 04 bo 03 10 02 08 09 02 09 10 bo 01 03 07 10 10 08 05 06 wi wi 05",
            "06 05 09 02 06 01 08 07 05 06 02 03 03 wi 08 07 10 02 06 07 08 01 07 09 08 04 01 10 07 10 09 06 03 04 wi 09 08 04 10 05 08 07 wi wi");
    }

    protected override void InitLinePageInfo()
    {
        base.InitLinePageInfo();
        var header = Localization.Localize("free_spin_lines", "FREE SPIN LINES");
        paytableLineInfo.Add(new(0, freespinLineStrings.Length, "", header) { lines = freespinLineStrings });
    }

    protected override IEnumerable<MachineFeature> DeclareFeatures() => [.. base.DeclareFeatures(), ExtraSpins];

    /// <summary>
    /// Sends free spins to the second group, strips 5 to 9.
    /// </summary>
    protected override int freespinReelData => 1;

    protected override void SetSlotResults(int[]? debugStops)
    {
        BeginBoard();
        for (var reel = 0; reel < numberOfReels; reel++)
        {
            stops[reel] = DrawStop(reel, debugStops);
            // Drawn on free spins too, where the fused board does not show it.
            stopsBottom[reel] = DrawStop(reel, debugStops);
            // Comes before the loop below, which on a split board writes rows 3 to 5 anew from the
            // bottom stop: with that stop at 10 they show places 10, 11 and 12. On a fused board
            // the loop ends at once and the reel stays as shown.
            ShowStop(reel);
            for (var row = FIRST_BOTTOM_ROW; IsSplit && row < numberOfRows; row++)
                slotResults[reel, row] = OnStrip(reel, stopsBottom[reel] + row - FIRST_BOTTOM_ROW);
        }
        CountSets();
    }

    /// <summary>What a row of the top set shows; beyond the set it goes on along the strip.</summary>
    public string GetTopSymbol(int reel, int row) =>
        row is >= 0 and < FIRST_BOTTOM_ROW ? slotResults[reel, row] : OnStrip(reel, stops[reel] + row);

    /// <summary>What a row of the bottom set shows; its rows begin with <see cref="FIRST_BOTTOM_ROW"/>.</summary>
    public string GetBotSymbol(int reel, int row) =>
        row >= FIRST_BOTTOM_ROW && row < numberOfRows ? slotResults[reel, row] : OnStrip(reel, stopsBottom[reel] + row - FIRST_BOTTOM_ROW);

    string OnStrip(int reel, int place)
    {
        var strip = reelsData[reel + currentReelData * numberOfReels];
        // The strip is a ring, and the second remainder brings negative places back into range: on
        // a strip of 45, place -1 gives (-1 + 45) % 45 = 44.
        return strip[(place % strip.Length + strip.Length) % strip.Length];
    }

    public override void SetSymbol(int reel, int row, string symbol)
    {
        base.SetSymbol(reel, row, symbol);
        // Keeps the counts true to the board; AddFreespinScatter relies on this to come to its
        // end.
        CountSets();
    }

    void CountSets()
    {
        // On a fused board the split lies at row 6, so the first counts cover the whole board and
        // the bottom ones cover no rows and are 0.
        var split = IsSplit ? FIRST_BOTTOM_ROW : numberOfRows;
        (numFreespinSymbols, numFreespinSymbolsBottom) = (Count(SYMBOL_FREESPIN, 0, split), Count(SYMBOL_FREESPIN, split, numberOfRows));
        (numWildSymbols, numWildSymbolsBottom) = (Count(SYMBOL_WILD, 0, split), Count(SYMBOL_WILD, split, numberOfRows));
    }

    int Count(string symbol, int fromRow, int toRow)
    {
        var count = 0;
        for (var reel = 0; reel < numberOfReels; reel++)
            for (var row = fromRow; row < toRow; row++)
                if (slotResults[reel, row] == symbol)
                    count++;
        return count;
    }

    protected override void TallyLines()
    {
        TallyAllLinesInPlay();
        // Has to follow the tally, so that a free spin leaves this list empty whatever the tally
        // put there.
        if (spinType == SpinType.FREESPIN) fullWinningLines.Clear();
    }

    protected override void TallyFreespinFeature()
    {
        var (top, bottom) = (numFreespinSymbols >= freespinSymbolsToTrigger, numFreespinSymbolsBottom >= freespinSymbolsToTrigger);
        var isFree = spinType == SpinType.FREESPIN;
        // These are reset before the early return, so a spin without enough symbols does not keep
        // the values of the one before.
        freespinHitCreditValue = 0;
        freespinsGained = 0;
        // Stays false on a free spin, even when that spin gains further spins.
        freespinFeatureTriggered = (top || bottom) && !isFree;
        if (!top && !bottom) return;

        // A paid spin gives 10 for one set and 20 for both; a free spin adds 5, however many
        // symbols it shows.
        freespinsGained = isFree ? SpinsAgain : top && bottom ? 2 * SpinsPerSet : SpinsPerSet;
        // Adds to the flag rather than setting it, so a feature found earlier in the tally is
        // kept.
        anyFeatureHit |= freespinFeatureTriggered;
        // Marks bonus symbols just in a set that reached the number. With three above and two
        // below, the lower two stay unmarked; on a fused board the result for top holds for all
        // six rows.
        for (var reel = 0; reel < numberOfReels; reel++)
            for (var row = 0; row < numberOfRows; row++)
                if (slotResults[reel, row] == SYMBOL_FREESPIN && (IsSplit && row >= FIRST_BOTTOM_ROW ? bottom : top))
                    slotWinningSymbols[reel, row] = scatterWinningSymbols[reel, row] = true;
    }

    protected override void TallyMinigameFeature() { }

    protected override void InitReelSpinModifiers()
    {
        base.InitReelSpinModifiers();
        AnticipateLines(11, 3, 3);
    }

    /// <summary>
    /// Builds suspense on a split board alone; otherwise the loop does not run. Each set has its
    /// own running count.
    /// </summary>
    protected override void SetNearHit()
    {
        var (top, bottom) = (0, 0);
        for (var reel = FirstBonusReel; IsSplit && reel <= LastBonusReel; reel++)
        {
            // Tested before this reel's own symbols are counted, so it speaks of the reels to its
            // left: one bonus symbol on each of reels 1 and 2 makes reel 3 anticipate with a count
            // of 2.
            if (top >= 2) AnticipateFeature(reel, top);
            if (bottom >= 2) AnticipateFeature(reel, bottom);
            for (var row = 0; row < numberOfRows; row++)
            {
                if (slotResults[reel, row] != SYMBOL_FREESPIN) continue;
                excitedSymbols[reel, row] = true;
                if (row < FIRST_BOTTOM_ROW) top++;
                else bottom++;
            }
        }
    }

    public override void AddFreespinScatter()
    {
        // Fills the top set alone, drawing among nine places until it holds three bonus symbols. A
        // draw that hits a place already taken leaves the count as it was, and the loop draws
        // again. On a fused board nothing is placed.
        while (IsSplit && numFreespinSymbols < freespinSymbolsToTrigger)
            SetSymbol(RandomSet.singleInRange(FirstBonusReel, LastBonusReel), RandomSet.singleInRange(0, FIRST_BOTTOM_ROW - 1), SYMBOL_FREESPIN);
    }

    protected override void LogSample()
    {
        base.LogSample();
        // A gain of 20 comes from both sets triggering on one paid spin; the other gains are 10
        // and 5.
        if (freespinsGained == 2 * SpinsPerSet) sampleMG.PriTrigs++;
    }
}
