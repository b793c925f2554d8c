/*
 * Drops a number of wilds on the board at random spins, with the odds of the number set by how
 * fast the player spins. OnTimeProcess and OneTimeSpinPrep keep the tachometer current,
 * TallyMinigameFeature decides whether there is a drop, and ActuateResults rolls the count for
 * currentPlaySpeed and lands the wilds before the base class goes on. While sampling, the
 * tachometer is left alone and paid spins go through four fixed speeds, which ReturnReport uses to
 * estimate the return at each.
 */
using System.Text;

namespace Brightwin.Machines;

/// <summary>Thirty lines on which wilds drop now and then: the more of them, the faster the player spins.</summary>
public sealed class ConstantDrainSlotMachine : LandingWildsSlotMachine
{
    /// <summary>
    /// A drop comes once in 20 paid spins and once in 3 free ones, on average.
    /// </summary>
    const int SpinsForDrop = 20, FreeSpinsForDrop = 3;
    const float AutoSpinReading = 0.65f;

    const string OddReels = "09 08 wi 07 09 10 07 wi 10 04 bo 07 08 wi 09 06 bo 07 09 wi 04 10 08 05 10 05 04 06 05 04 06 08 05 04 06 05";
    const string EvenReels = "05 08 wi 07 09 05 09 wi 06 04 10 07 08 wi 07 06 10 07 09 wi 04 10 08 09 10 04 04 06 05 08 06 05";
    /// <summary>
    /// The odd strip three times over, less one bonus symbol in the last part: 5 on 107 stops
    /// instead of 6 on 108, which makes the trigger a little rarer.
    /// </summary>
    const string LastReel = "09 08 wi 07 09 10 07 wi 10 04 bo 07 08 wi 09 06 bo 07 09 wi 04 10 08 05 10 05 04 06 05 04 06 08 05 04 06 05 "
        + "09 08 wi 07 09 10 07 wi 10 04 bo 07 08 wi 09 06 bo 07 09 wi 04 10 08 05 10 05 04 06 05 04 06 08 05 04 06 05 "
        + "09 08 wi 07 09 10 07 wi 10 04 bo 07 08 wi 09 06 07 09 wi 04 10 08 05 10 05 04 06 05 04 06 08 05 04 06 05";
    const string OddFreeReels = "09 08 wi 07 09 10 07 wi 10 04 bo 07 08 wi 09 06 bo 07 09 wi 04 10 08 05 10 05 wi 06 05 06 08 04 06";
    /// <summary>
    /// Like EvenReels it has no bonus symbol, since only the first, third and fifth reels count for
    /// the trigger.
    /// </summary>
    const string EvenFreeReels = "05 08 wi 07 09 05 09 wi 06 04 10 07 08 wi 07 06 10 07 09 wi 04 10 wi 09 10 04 wi 06 05 08 06";

    /// <summary>For each speed the weights of 1 to 20 wilds.</summary>
    static readonly int[][] wildCountWeights =
    [
        [65, 75, 95, 95, 95, 75, 75, 30, 30, 10, 10, 10, 10, 4, 4, 4, 4, 3, 3, 2],
        [55, 65, 85, 95, 95, 75, 75, 30, 30, 10, 10, 10, 10, 4, 4, 4, 4, 3, 3, 2],
        [45, 55, 75, 80, 70, 65, 60, 30, 30, 10, 10, 10, 10, 4, 4, 4, 4, 3, 3, 2],
        [0, 50, 75, 85, 95, 95, 75, 75, 30, 30, 10, 10, 10, 10, 4, 4, 4, 4, 3, 3],
        [450, 355, 250, 95, 95, 75, 75, 30, 30, 10, 10, 10, 10, 4, 4, 4, 4, 3, 3, 2],
    ];

    /// <summary>
    /// sampleSpeed is the index here and is also cast to PlaySpeed, so the order has to follow that
    /// enum.
    /// </summary>
    static readonly string[] sampledSpeeds = ["25% tach RTP", "50% tach RTP", "auto RTP    ", "turbo RTP   "];

    /// <summary>
    /// The first weight of a row stands for one wild. The fourth row begins with 0, so that speed
    /// drops at least two; the fifth puts 1055 of its 1519 on one to three wilds.
    /// </summary>
    readonly RandomSet[] wildCountRollers = [.. wildCountWeights.Select(weights => Odds.From(1, weights))];

    /// <summary>The paid spins with a drop, by their speed.</summary>
    readonly SpinSample[] sampleMGFeatures = SpinSample.Several(sampledSpeeds.Length);

    /// <summary>Sampled paid spins take the four speeds in turn.</summary>
    int sampleSpeed;

    /// <summary>Stands still during free spins.</summary>
    [field: Remembered] public SpinTachometer tachometer { get; private set; } = new();

    /// <summary>
    /// Free spins come first, even while sampling, so their drops don't depend on how fast the paid
    /// spins were.
    /// </summary>
    public PlaySpeed currentPlaySpeed => spinType == SpinType.FREESPIN ? PlaySpeed.FREESPINS : sampling ? (PlaySpeed)sampleSpeed : tachometer.Speed;

    public string debugPrintMeter => tachometer.ToString();

    public override IEnumerable<(string Name, string Value)> DebugFacts => [("tach", debugPrintMeter)];

    public override decimal expectedRTP => 0.9429m;

    protected override bool paysLeadingWilds => true;

    protected override int FreeSpins => 9;

    protected override void InitMachineData()
    {
        base.InitMachineData();
        type = MachineType.ConstantDrain;
        lineStrings = Lines(PayLines.Thirty);
        freespinSymbolInfo = "Trigger Freespins\n* 3 bonus symbols on reels 1,3,5 to trigger\n* 9 spins, can retrigger";

        payoutData = Pays(
            "04 05: 0 1 4 15",
            "06 07: 0 2 5 25",
            "08 09: 0 5 10 35",
            "10: 0 10 15 45",
            "wi: 0 20 30 65",
            "bo: 0 0 0 0");

        // The first five strips are the paid set and the next five the free one; the long last
        // reel is in the paid set only.
        reelsData = Strips(
            OddReels, EvenReels, OddReels, EvenReels, LastReel,
            OddFreeReels, EvenFreeReels, OddFreeReels, EvenFreeReels, OddFreeReels);
    }

    protected override IEnumerable<MachineFeature> DeclareFeatures() => [.. base.DeclareFeatures(), ExtraSpins];

    public override void OnTimeProcess() => ProcessSpinTimes();

    // the clock stands while the player can't spin by himself
    void ProcessSpinTimes()
    {
        var engine = SlotsEngine.Instance;
        // NextToken covers the wait before a free spin, when spinType may still be that of a paid
        // one.
        if (sampling || engine.IsHeldBack || spinType == SpinType.FREESPIN || NextToken() == SpinType.FREESPIN) return;

        // Time is counted before the pins, so that auto and turbo have the last word on the
        // reading; with both states on, turbo is pinned after auto.
        tachometer.Advance(Time.Delta);
        if (engine.HasState(SlotsEngine.State.AUTOSPIN)) tachometer.Pin(PlaySpeed.AUTO, AutoSpinReading);
        if (engine.HasState(SlotsEngine.State.TURBOSPIN)) tachometer.Pin(PlaySpeed.TURBO, 1);
    }

    protected override void OneTimeSpinPrep()
    {
        if (sampling)
        {
            // Only a main spin moves the speed on, so the free spins that it wins don't upset the
            // even turns.
            if (isMainSpin) sampleSpeed = (sampleSpeed + 1) % sampledSpeeds.Length;
            return;
        }

        tachometer.CountSpin();
        // Brings the meter up to date after the count, as ActuateResults reads the speed later in
        // this spin.
        ProcessSpinTimes();
    }

    protected override void TallyMinigameFeature()
    {
        minigameFeatureTriggered = RandomSet.singleInRange(1, spinType == SpinType.FREESPIN ? FreeSpinsForDrop : SpinsForDrop) == 1;
        // Or-ed in, so that a hit already noted for another feature isn't lost.
        anyFeatureHit |= minigameFeatureTriggered;
    }

    protected override void ActuateResults()
    {
        if (minigameFeatureTriggered)
        {
            // The count is rolled first and the wilds are landed before the base call, so that it
            // finds them on the board.
            wildCountRoll = wildCountRollers[(int)currentPlaySpeed].roll();
            ChooseLandings();
            LandWilds();
        }

        base.ActuateResults();
    }

    protected override void InitReelSpinModifiers()
    {
        base.InitReelSpinModifiers();
        AnticipateLines(11, 3, 3);
    }

    protected override void SetNearHit()
    {
        var found = 0;
        for (var reel = 0; reel < Reels; reel += 2)
        {
            // found holds only the reels before this one, so the first reel never waits. With
            // bonus symbols on reels 0 and 2, reel 2 is called with 2 and reel 4 with 4.
            if (found > 0) AnticipateBonus(reel, 2 * found);
            if (ExciteSymbols(reel, SYMBOL_FREESPIN)) found++;
        }
    }

    // the wilds of the feature may have covered the bonus symbols by now
    protected override bool retriggersSampledFreespins => freespinsGained > 0;

    protected override void LogSample()
    {
        base.LogSample();
        if (spinType == SpinType.NORMAL && minigameFeatureTriggered) sampleMGFeatures[sampleSpeed].Add(finalCreditPayout, 0, false, false);
    }

    public override void ResetSampling()
    {
        base.ResetSampling();
        // The last of the four speeds, so the first sampled main spin wraps round to the first: (3
        // + 1) % 4 = 0.
        sampleSpeed = (int)PlaySpeed.TURBO;
        foreach (var sample in sampleMGFeatures) sample.Clear();
    }

    protected override string ReturnReport()
    {
        // Index 0 holds the spins on which no wilds were dropped.
        var (paidPlain, freePlain) = (sampleWildCounts[0].Win, sampleFreespinWildCounts[0].Win);
        var text = new StringBuilder(report.Head().Replace("machine RTP", "machine even-mixed RTP"))
            .Append($"    MG w/o feat             --  {perc(paidPlain, sampleSpend)}\n")
            .Append($"    FG w/o feat             --  {perc(freePlain, sampleSpend)}\n")
            .Append($"    FG feat                 --  {perc(sampleFG.Win - freePlain, sampleSpend)}\n\n");

        foreach (var (name, sample) in sampledSpeeds.Zip(sampleMGFeatures))
        {
            // Each speed has a quarter of the paid spins, so its win times four stands for a
            // player who keeps to that speed. A win of 50 in a spend of 1000 counts as 200, or
            // 20%.
            var dropped = sampledSpeeds.Length * sample.Win;
            // Paid spins without a drop and free spins are taken as the same for all four speeds.
            text.Append($"    {name}  --  {perc(dropped + paidPlain + sampleFG.Win, sampleSpend)}\n");
            text.Append($"        feature RTP  :  {perc(dropped, sampleSpend)}\n\n");
        }

        return text
            .Append($"    Main Game\n        FG trig rate  :  every {div(sampleMG.Spins, sampleMG.PriTrigs, 2)}\n")
            .Append(LinesByCount(sampleWildCounts, 1, ReportLine))
            .Append($"    Free Game\n        FG retrig rate:  every {div(sampleFG.Spins, sampleFG.PriTrigs, 2)}\n")
            .Append(LinesByCount(sampleFreespinWildCounts, 1, ReportLine))
            .ToString();
    }

    /// <summary>
    /// A count that has won nothing gives an empty string and so leaves no line in the report.
    /// </summary>
    string ReportLine(int wilds, SpinSample sample) => sample.Win > 0 ? $"        {wilds} wild        :  {report.BetsPerSpin(sample)}\n" : "";
}
