/*
 * Sets up a board of three reels by three rows and works out what its spins win. A tally draws one
 * wedge of the wild wheel, lets the base count the plain ways, and then raises each win by the
 * wilds that take part in it. The wheel on the screen reads the drawn wedge from wildIndex and
 * only shows it, so the pay is settled before it turns. When spins are sampled, LogSample sorts
 * them by kind and by wild, and ReturnReport turns these samples into text.
 */
using System.Text;

namespace Brightwin.Machines;

/// <summary>Twenty-seven ways. The wild of the middle reel counts as many symbols as its wheel says.</summary>
public sealed class ThreeReelWaysSlotMachine : WeightedStopsSlotMachine
{
    const int FreeSpins = 8, WildReel = 1;

    /// <summary>
    /// A wedge is known by its index here, to the roller, the tally and the wheel on the screen
    /// alike. The roller has to stay within 0 to 7, and a change of the order also changes which
    /// value each of its odds belongs to.
    /// </summary>
    readonly int[] wildValues = [20, 2, 7, 5, 10, 4, 8, 6];
    readonly RandomSet wildValueRoller = Odds.From(0, 2, 5, 45, 60, 7, 25, 20, 75);

    /// <summary>Paid and free spins, each without and with a wild on the board.</summary>
    readonly SpinSample[] samplesByWild = SpinSample.Several(4);

    /// <summary>The wedge that the last tally drew.</summary>
    public int wildIndex { get; set; }

    public override decimal expectedRTP => 0.9504m;

    public override decimal betBaseMult => 30;

    public override decimal scatterPayoutMult => 1;

    public override bool supportsJackpot => false;

    /// <summary>The wedges in the order of the wheel.</summary>
    public int[] GetWildValues() => [.. wildValues];

    protected override void InitMachineData()
    {
        type = MachineType.ThreeReelWays;
        numberOfReels = 3;
        numberOfRows = 3;
        waysPay = true;
        freespinSymbolsToTrigger = 3;
        minigameSymbolsToTrigger = 1;
        bigWinSmallFactor = 4.5m;
        bigWinMediumFactor = 7;
        bigWinLargeFactor = 15;
        freespinSymbolInfo = "Trigger Freespins\n* 3 symbols trigger 8 spins";
        minigameSymbolInfo = "Force wild symbol to appear";
        paytableStrings = ["10", "09", "08", "07", "06", "05"];
        lineStrings = Lines("000 111 222");
        payoutData = Pays("05: 0 5", "06: 0 10", "07: 0 20", "08: 0 30", "09: 0 40", "10: 0 50", "wi bo: 0 0");
        // Six strips for three reels. The wild stands only in the second and the fifth, both for
        // the middle reel, which is also where AddMinigameScatter puts one.
        SetWeightedStrips(
            "09/1 10/1 10/1 10/3 05/1 09/1 09/2 09/6 08/4 07/3 08/2 05/3 07/4 06/4 05/4 08/3 07/4 bo/3 05/2 06/2 09/2 06/2",
            "09/1 10/1 10/1 10/1 05/1 09/1 09/2 09/5 08/4 07/6 08/1 05/1 wi/1 06/4 05/4 05/4 06/4 bo/4 07/2 06/2 09/2 06/2",
            "09/1 10/1 10/1 10/2 05/2 09/1 09/2 09/6 08/6 07/3 08/2 05/3 06/4 06/4 05/4 05/5 bo/4 07/2 06/2 09/2 05/2 06/2",
            "09/4 10/4 10/4 10/2 05/2 09/2 09/2 09/2 08/2 07/2 08/2 05/1 07/1 06/1 05/1 08/2 07/2 bo/1 05/2 06/2 09/2 06/2",
            "09/4 10/4 10/2 10/2 05/2 09/2 09/2 09/2 08/2 07/2 08/3 05/5 wi/3 06/1 05/1 05/1 06/1 bo/1 07/1 06/1 09/1 06/2",
            "09/3 10/3 10/3 10/2 05/2 09/2 09/2 09/2 08/2 07/2 08/2 05/1 06/1 06/2 05/2 05/2 bo/2 07/2 06/2 09/1 05/2 06/2");
    }

    protected override void InitFocusPageInfo()
    {
        Tell(SYMBOL_WILD, "wild_wheel_title", "paytable_3reel_ways_pg1");
        Tell(SYMBOL_FREESPIN, "kite_free_spins_title", "paytable_3reel_ways_pg2_1");
        Tell(SYMBOL_FREESPIN, "more_free_spins_title", "paytable_3reel_ways_pg2_2");

        void Tell(string symbol, string header, string text) =>
            paytableFocusPageInfo.Add(new(symbol, Localization.Localize(text, ""), Localization.Localize(header, "")));
    }

    protected override IEnumerable<MachineFeature> DeclareFeatures() =>
    [
        .. base.DeclareFeatures(),
        new("wild-wheel", () => numWildSymbols > 0 && lineCreditValues[0] > 0),
        ExtraSpins,
    ];

    protected override int freespinReelData => 1;

    protected override void TallyWays()
    {
        // Drawn on each tally, even if no wild lands, and before the wins are raised, since
        // CountWildsAsMany reads the value through this index.
        wildIndex = wildValueRoller.roll();
        base.TallyWays();
        if (numWildSymbols == 0) return;

        // The wins are read from the front up to the first that pays nothing, so paying wins have
        // to stand together at the start of the list.
        for (var win = 0; win < lineCreditValues.Count && lineCreditValues[win] > 0; win++)
            for (var reel = 0; reel < numberOfReels; reel++)
                CountWildsAsMany(win, reel);
    }

    // the plain ways have counted each wild of the reel once
    void CountWildsAsMany(int win, int reel)
    {
        // Takes the reel's plain count out of the win and puts the weighted one in its place. Say
        // a win of 40 has a wild worth 7 and one other symbol on this reel: plain is 2 and
        // weighted is 8, so it becomes 40 / 2 * 8 = 160. A reel with no part in the win leaves
        // both at 0, and the comparison below then keeps it from dividing by zero.
        var (plain, weighted) = (0, 0);
        for (var row = 0; row < numberOfRows; row++)
        {
            if (!waysWinningSymbols[win][reel, row]) continue;
            plain++;
            weighted += slotResults[reel, row] == SYMBOL_WILD ? wildValues[wildIndex] : 1;
        }
        if (weighted != plain) lineCreditValues[win] = lineCreditValues[win] / plain * weighted;
    }

    protected override void TallyFreespinFeature()
    {
        base.TallyFreespinFeature();
        // Whatever count above zero the base has found, the gain is a flat 8, for a first trigger
        // and for one within free spins; zero stays zero.
        if (freespinsGained > 0) freespinsGained = FreeSpins;
    }

    protected override decimal PotentialLinePayout(int beforeReel) => 0;

    protected override void SetNearHit()
    {
        // A reel is anticipated only if ExciteSymbols has returned true for those before it, so
        // the second argument is 2 for the middle reel and 4 for the last. The first false ends
        // the loop, as the trigger needs three symbols.
        for (var reel = 0; reel < numberOfReels; reel++)
        {
            if (reel > 0) AnticipateBonus(reel, 2 * reel);
            if (!ExciteSymbols(reel, SYMBOL_FREESPIN)) return;
        }
    }

    protected override void AddNearMisses() => AddFreespinNearMissToLoss();

    /// <summary>
    /// One symbol short of the trigger, so 2 over the three reels, where AddFreespinScatter asks
    /// for 3.
    /// </summary>
    protected override void SetFreespinNearMiss() => AddBonusSymbols([0, 1, 2], freespinSymbolsToTrigger - 1);

    public override void AddFreespinScatter() => AddBonusSymbols([0, 1, 2], freespinSymbolsToTrigger);

    public override void AddMinigameScatter() => AddOnePerReel(SYMBOL_WILD, [WildReel], 1);

    protected override void LogSample()
    {
        base.LogSample();
        if (spinType is not (SpinType.NORMAL or SpinType.FREESPIN)) return;
        // Gives 0 for a paid spin, 1 for a paid one with a wild, 2 for a free one and 3 for a free
        // one with a wild. The labels in ReturnReport are paired with the samples by position and
        // have to keep this order.
        var kind = (spinType == SpinType.FREESPIN ? 2 : 0) + (numWildSymbols > 0 ? 1 : 0);
        samplesByWild[kind].Add(finalCreditPayout, 0, freespinsGained > 0, false);
    }

    public override void ResetSampling()
    {
        base.ResetSampling();
        foreach (var sample in samplesByWild) sample.Clear();
    }

    protected override string ReturnReport()
    {
        var text = new StringBuilder(report.Head());
        string[] shares = ["        MG             :  ", "        wild feature   :  ", "        FG             :  ", "        FG wild feature:  "];
        foreach (var (label, sample) in shares.Zip(samplesByWild)) report.AddShare(text, label, sample.Win);

        text.Append("\n    Main Game\n");
        AddRates(samplesByWild[0], samplesByWild[1], sampleMG, "        FG trig rate   :  every ", " of MG spins have a wild");
        // Without free spins in the sample there is nothing to average, so the report ends after
        // the main game.
        if (sampleFG.Spins == 0) return text.ToString();

        text.Append($"\n    Free Game\n        avg spins      :  {div(sampleFG.Spins, sampleMG.PriTrigs, 2)}\n");
        AddRates(samplesByWild[2], samplesByWild[3], sampleFG, "        FG retrig rate :  every ", " of FG spins have a wild");
        return text.ToString();

        void AddRates(SpinSample plain, SpinSample wild, SpinSample all, string triggerLabel, string wildEnd)
        {
            // Each line is written only if its own count is above zero, which also keeps the
            // trigger rate from being divided by zero.
            if (plain.Hits > 0) text.Append($"        base hitrate   :  {MachineReport.HitRate(plain)}\n");
            if (all.PriTrigs > 0) text.Append($"{triggerLabel}{div(all.Spins, all.PriTrigs, 2)}\n");
            if (wild.Spins > 0) text.Append($"        wild spins     :  {perc(wild.Spins, all.Spins)}{wildEnd}\n");
            if (wild.Hits > 0) text.Append($"        hitrate w/wild :  {MachineReport.HitRate(wild)}\n        avg payout w/wi:  {report.BetsPerSpin(wild)}\n");
        }
    }
}
