/*
 * Plays a five-reel, three-row slot in which wilds grow over whole reels and hold them through a
 * chain of respins. A spin draws just the unlocked reels, Tally notes which of them show a wild,
 * and ActuateResults fills and locks those reels, queues one respin and judges the lines again.
 * The locks carry over from spin to spin until one grows no new reel. Two bit sets record the
 * grown reels, and LogSample files payouts under them for the report.
 */
namespace Brightwin.Machines;

/// <summary>Twenty-five lines that pay both ways. A wild stretches over its reel, stays, and the other reels spin again.</summary>
public sealed class GummyGrowSlotMachine : SlotMachine
{
    /// <summary>The lines from this one on are read from the last reel.</summary>
    const int REVERSE_LINES_INDEX = 25;

    /// <summary>Sets of reels, one bit a reel; the last reel has no wild.</summary>
    const int WildReelSets = 16;

    const string Patterns = "00000 11111 22222 01210 21012 00100 22122 11011 11211 00200 22022 02220 20002 12221 21112 "
        + "10001 01110 01010 10101 21212 12121 02020 20202 02120 20102";

    /// <summary>
    /// All three arrays are indexed by a set of reels, bit 0 being the first reel: two by
    /// wildReelsBits, the last by triggeringWildReelsBits. Wilds come on the middle three reels
    /// only, so the highest index in use is 2 + 4 + 8 = 14. A wild on the last reel would need
    /// index 16, past the end.
    /// </summary>
    readonly SpinSample[] sampleMGWilds = SpinSample.Several(WildReelSets);
    readonly SpinSample[] sampleRSWilds = SpinSample.Several(WildReelSets);
    readonly SpinSample[] sampleTrigWilds = SpinSample.Several(WildReelSets);

    /// <summary>The reels that have turned wild since the last paid spin began, and in that spin itself.</summary>
    int wildReelsBits, triggeringWildReelsBits;

    public override decimal betBaseMult => REVERSE_LINES_INDEX;

    public override decimal scatterPayoutMult => REVERSE_LINES_INDEX;

    public override int linesPlayed => REVERSE_LINES_INDEX;

    public override bool supportsJackpot => false;

    protected override void InitMachineData()
    {
        type = MachineType.GummyGrow;
        numberOfReels = 5;
        numberOfRows = 3;
        // The patterns are listed twice, so entry 25 + n runs over the same cells as entry n but
        // is read from the right.
        lineStrings = Lines($"{Patterns} {Patterns}");
        paytableStrings = ["10", "09", "08", "07", "06", "05", "04"];

        freespinSymbolsToTrigger = 1;
        minigameSymbolsToTrigger = 1;
        bigWinSmallFactor = 3;
        bigWinLargeFactor = 20;

        freespinSymbolInfo = "Trigger Expanding Wilds\n* wilds appear on reels 2,3,4\n* respin until no new wilds";
        minigameSymbolInfo = "";

        payoutData = Pays(
            "04 05: 0 6 15 30",
            "06 07: 0 10 20 50",
            "08: 0 12 25 60",
            "09: 0 15 35 100",
            "10: 0 20 50 200",
            "wi: 0 0 0 0");

        reelsData = Strips(
            "09 08 10 07 08 06 05 04 08 07 06 05 09 04 10 07 06 09 05 10 07 05 08 06 04 08 05 07 06 09 07 06 04",
            "05 04 06 05 09 06 07 10 04 06 09 04 05 07 08 06 07 wi 06 07 05 04 08 06 09 08 04 09 07 04 10 06 04 05 09 10 "
                + "08 05 06 04 09 08 05 09 07 10 08 05 10 04 08 06 05 04 09 05 08 10 04 06 08 07 09 08 04 06 07 04 10 09 08 04 "
                + "09 08 06 09 07 05 04 06 05 08 09 07 10 08 05 07 08 09 06 05 09 10 05 09 04 06 07 10 09 08 05 10 06 04 10 08 "
                + "07 06 10 07 08 06 09 04 08 06 04 05 09 04 10 05 06 07 08",
            "05 04 06 05 09 07 08 09 04 07 06 09 08 10 09 06 07 wi 06 07 05 04 10 09 08 04 05 06 04 09 08 07 09 06 05 04 "
                + "06 09 05 06 07 04 06 07 09 05 06 10 07 08 06 04 07 08 10 05 08 07 04 10 05 08 04 05 07 09 10 04 07 08 09 04 "
                + "07 06 10 05 09 06 05 08 07 04 09 05 10 08 07 06 05 07 06 10 04 09 05 04 07 10 06 05 10 04 08 07 09 08 07 04 "
                + "08 05 10 08 07 04 08 10 06 04 08 09 05 04 07 09 10 05 06",
            "05 08 09 04 06 05 10 08 04 10 05 08 10 06 09 06 07 wi 06 07 05 09 08 04 09 05 06 08 04 06 09 08 05 09 08 04 "
                + "09 07 08 10 05 08 09 05 06 09 10 08 07 10 08 06 05 07 08 04 06 09 08 06 05 08 07 09 05 08 10 04 08 09 05 07 "
                + "10 04 08 05 09 10 06 04 08 07 09 06 08 10 05 07 10 04 08 06 09 04 10 05 04 08 06 04 07 08 09 05 06 07 09 10 "
                + "05 04 09 06 05 07 09 08 05 07 08 04 10 05 08 10 09 05 04 08",
            "09 07 08 10 04 06 05 04 09 10 05 08 06 07 05 06 04 07 05 04 08 06 05 07 08 06 07 08 05 09 08 04 06");
    }

    // a line has one number, from whichever side it pays
    public override int NumberOfLine(int line) => line % REVERSE_LINES_INDEX + 1;

    protected override int FirstReelOf(int line) => line < REVERSE_LINES_INDEX ? 0 : numberOfReels - 1;

    protected override void InitLinePageInfo() =>
        paytableLineInfo.Add(new LineInfo(0, REVERSE_LINES_INDEX, "", LocalizeNumber("x_lines_both_ways", "{0} BOTH WAYS", REVERSE_LINES_INDEX)));

    protected override IEnumerable<MachineFeature> DeclareFeatures() =>
    [
        new("respin", () => isAnyReelExpanding) { Switch = DebugSwitch.Freespin },
        new("second-wild", () => spinType == SpinType.RESPIN && isAnyReelExpanding) { Inside = "respin", DrawUntil = () => numWildSymbols > 0 },
    ];

    protected override bool changesAtStop => reelsExpanding.Contains(true);

    protected override void PrepMachine()
    {
        base.PrepMachine();
        isAnyReelExpanding = false;
        // A respin keeps both sets, so they describe the whole chain. The locks are not touched
        // here, because SetSlotResults still needs them.
        if (spinType == SpinType.NORMAL) wildReelsBits = triggeringWildReelsBits = 0;
    }

    protected override void SetSlotResults(int[]? debugStops)
    {
        BeginBoard();

        for (var reel = 0; reel < numberOfReels; reel++)
        {
            if (reelsLocked[reel]) continue;
            stops[reel] = DrawStop(reel, debugStops);
            ShowStop(reel);
            CountReel(reel);
        }
    }

    public override void Tally()
    {
        FindExpandingReels();
        base.Tally();
    }

    // asked of the board as it is judged, so that a wild that was written into it grows too
    void FindExpandingReels()
    {
        for (var reel = 0; reel < numberOfReels; reel++)
        {
            // A locked reel is wild already; leaving it out keeps it from asking for yet another
            // respin. With three reels that can show a wild, a chain ends after three respins at
            // most.
            reelsExpanding[reel] = !reelsLocked[reel] && HasSymbolInReel(SYMBOL_WILD, reel);
            // The whole reel lights up, not just the wild. If it shows several wilds, the one in
            // the highest row number is kept as the starting point.
            for (var row = 0; reelsExpanding[reel] && row < numberOfRows; row++)
            {
                slotWinningSymbols[reel, row] = true;
                if (slotResults[reel, row] == SYMBOL_WILD) rowToExpandFrom[reel] = row;
            }
        }
    }

    /// <summary>
    /// Entries 0 to 24 are judged from the left, the others from the right. ActuateResults calls
    /// this again once reels have grown, so the reverse values are assigned and not added up.
    /// </summary>
    protected override void TallyLines()
    {
        TallyLinesUpTo(REVERSE_LINES_INDEX);
        for (var line = REVERSE_LINES_INDEX; line < numberOfLines; line++)
            lineCreditValues[line] = GetReverseLineValue(lineStrings[line], lineWinningSymbols[line]);
    }

    // five of a kind is paid by the forward line
    decimal GetReverseLineValue(int[] line, int[] winningSymbols)
    {
        Array.Fill(winningSymbols, -1);
        // The key starts as the wild, so wilds at the start of a run count for the line symbol
        // that follows. Read from the last reel inwards, 10 wi 10 07 gives key 10 and run 3.
        var (key, run) = (pays.Wild, 0);

        for (var reel = numberOfReels - 1; reel >= 0; reel--, run++)
        {
            var symbol = slotResults.Cells[reel * numberOfRows + line[reel]];
            if (symbol == key || symbol == pays.Wild) continue;
            // A second kind of symbol ends the run, and so does one that cannot form a line. The
            // break skips run++, so run counts matching reels only.
            if (key != pays.Wild || !pays.IsLineSymbol(symbol)) break;
            key = symbol;
        }

        var pay = run >= 2 && run < numberOfReels ? pays.OfRun(key, 0, run) : 0;
        if (pay == 0) return 0;

        // A run of 3 marks reels 2, 3 and 4. Nothing is marked for a line that pays nothing.
        for (var reel = numberOfReels - run; reel < numberOfReels; reel++)
        {
            slotWinningSymbols[reel, line[reel]] = true;
            winningSymbols[reel] = line[reel];
        }

        return pay * spinBetLevel;
    }

    protected override void ActuateResults()
    {
        for (var reel = 0; reel < numberOfReels; reel++)
            if (reelsExpanding[reel])
                Expand(reel);

        // The chain ends when no further reel has grown: the locks open and the next spin draws
        // all five reels.
        if (!isAnyReelExpanding)
        {
            Array.Clear(reelsLocked);
            return;
        }

        // The respin is played at the bet level of this spin. The lines are judged after all reels
        // have grown, since the new wilds can complete lines that the drawn board lacked.
        InsertToken(SpinType.RESPIN, spinBetLevel, 1);
        TallyLines();
    }

    /// <summary>
    /// Reels 1 and 3 give 2 + 8 = 10. In a respin only wildReelsBits gains the bit, so the
    /// triggering set keeps naming the reels that started the chain.
    /// </summary>
    void Expand(int reel)
    {
        reelsLocked[reel] = isAnyReelExpanding = true;
        wildReelsBits |= 1 << reel;
        if (spinType == SpinType.NORMAL) triggeringWildReelsBits |= 1 << reel;
        for (var row = 0; row < numberOfRows; row++) SetSymbol(reel, row, SYMBOL_WILD);
    }

    protected override void InitReelSpinModifiers()
    {
        base.InitReelSpinModifiers();
        AnticipateLines(11, 3, 3);
    }

    public override void AddMinigameScatter() { }

    public override void AddFreespinScatter() => AddOnePerReel(SYMBOL_WILD, [1, 2, 3], numWildSymbols + 1);

    protected override void LogSample()
    {
        base.LogSample();
        var isRespin = spinType == SpinType.RESPIN;
        if (!isRespin && spinType != SpinType.NORMAL) return;

        (isRespin ? sampleRSWilds : sampleMGWilds)[wildReelsBits].Add(finalCreditPayout, 0, false, false);
        // A respin adds its win but no spin to the set that triggered it, so the average per spin
        // there is that of a paid spin together with its respins.
        if (isRespin) sampleTrigWilds[triggeringWildReelsBits].Win += finalCreditPayout;
        else sampleTrigWilds[triggeringWildReelsBits].Add(finalCreditPayout, 0, false, false);
        if (!isAnyReelExpanding) return;

        var all = isRespin ? sampleMG_Respin : sampleMG;
        // PriTrigs counts the spins in which a reel grew. Such a spin is a hit even if it pays
        // nothing, which is why Hits goes up here at zero.
        all.PriTrigs++;
        if (finalCreditPayout == 0) all.Hits++;
    }

    public override void ResetSampling()
    {
        base.ResetSampling();
        foreach (var sample in sampleMGWilds.Concat(sampleRSWilds).Concat(sampleTrigWilds)) sample.Clear();
    }

    /// <summary>
    /// The average number of respins divides by paid.PriTrigs, because a chain starts with one paid
    /// spin that grew a reel.
    /// </summary>
    protected override string ReturnReport()
    {
        var (paid, respins) = (sampleMG, sampleMG_Respin);
        return report.Head()
            + $"        MG             :  {perc(paid.Win, sampleSpend)}\n" + ByReels(sampleMGWilds, Share)
            + $"        respin         :  {perc(respins.Win, sampleSpend)}\n" + ByReels(sampleRSWilds, Share)
            + $"\n    Main Game\n        hitrate        :  {MachineReport.HitRate(paid)}\n"
            + $"        wild trig rate :  every {div(paid.Spins, paid.PriTrigs, 2)}\n" + ByReels(sampleMGWilds, Average)
            + $"    Respins\n        avg # respins  :  {div(respins.Spins, paid.PriTrigs, 2)}\n"
            + $"        respin hitrate :  {MachineReport.HitRate(respins)}\n"
            + $"        respin retrig rate:  every {div(respins.Spins, respins.PriTrigs, 2)}\n" + ByReels(sampleRSWilds, Average)
            + "\n    Condensed Breakdown\n" + string.Concat(sampleTrigWilds.Select((sample, reels) => reels == 0 || sample.Spins > 0 ? Chain(reels, sample) : ""));

        string Share(int reels, SpinSample sample) => $"            {Pattern(reels)}      :  {perc(sample.Win, sampleSpend)}\n";

        string Average(int reels, SpinSample sample) => $"        {Pattern(reels)} avg pay  :  {report.BetsPerSpin(sample)}\n";

        string Chain(int reels, SpinSample sample) =>
            $"        {(reels == 0 ? "no wilds  " : Pattern(reels) + " trig")}     :  rtp = {perc(sample.Win, sampleSpend)},     {report.BetsPerSpin(sample)}\n";
    }

    static string ByReels(SpinSample[] samples, Func<int, SpinSample, string> line) =>
        string.Concat(samples.Select((sample, reels) => sample.Win > 0 ? line(reels, sample) : ""));

    /// <summary>
    /// Bit 0 is written first, so set 10 reads -w-w-.
    /// </summary>
    string Pattern(int reels) => string.Concat(Enumerable.Range(0, numberOfReels).Select(reel => (reels >> reel & 1) == 1 ? 'w' : '-'));
}
