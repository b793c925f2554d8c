/*
 * Draws, pays and samples a game of five reels by four rows whose bonus is played on two wheels.
 * TallyFreespinFeature draws both stops and notes which reels take part; ActuateResults then has
 * PayWedges add up their wedges before the base goes on. The screen reads the same stops, reels
 * and total, so what it shows agrees with what was paid. GoesUp and wheelResults work from this
 * state and describe the latest tally only.
 */
using System.Text;

namespace Brightwin.Machines;

/// <summary>
/// Fifty lines. Three bonus symbols turn two wheels that lie across the reels: each reel with such a symbol wins the
/// wedge above it, and an empty wedge of the first wheel sends it up to the second.
/// </summary>
public sealed class VertRampSlotMachine : SlotMachine
{
    /// <summary>
    /// Both lists of wheelData need this many entries, since stops are drawn and offsets wrapped by
    /// this number and not by the length of the list.
    /// </summary>
    public const int Wedges = 20;

    /// <summary>Spins are turns of a wheel, hits its lit wedges.</summary>
    readonly SpinSample sampleWheel1 = new(), sampleWheel2 = new();

    /// <summary>The wedges of both wheels, in play prices.</summary>
    public IReadOnlyList<IReadOnlyList<int>> wheelData { get; } =
    [
        [3, 0, 7, 0, 8, 12, 0, 15, 10, 5, 0, 3, 12, 5, 10, 6, 0, 0, 0, 6],
        [10, 75, 14, 25, 12, 35, 15, 45, 20, 35, 12, 55, 15, 40, 18, 25, 100, 15, 20, 30],
    ];

    /// <summary>The wedge of each wheel that stands above the first reel.</summary>
    public int[] wheelStop { get; } = new int[2];

    /// <summary>The reels that light a wedge in this spin.</summary>
    public bool[] featureActiveReels { get; } = new bool[5];

    /// <summary>Not the flag of the free spins: that one would open a round without any, and end auto-spin.</summary>
    public bool wheelsTriggered { get; private set; }

    public override bool bonusHit => wheelsTriggered;

    /// <summary>
    /// Worked out anew from the lit reels and the lower stop, so it holds from one tally to the
    /// next.
    /// </summary>
    public bool reachesSecondWheel => Enumerable.Range(0, numberOfReels).Any(GoesUp);

    public override decimal expectedRTP => 0.9518m;

    public override string[] paytableOrder => [.. paytableStrings, "01"];

    protected override void InitMachineData()
    {
        type = MachineType.VertRamp;
        numberOfReels = 5;
        numberOfRows = 4;
        freespinSymbolsToTrigger = 3;
        minigameSymbolsToTrigger = 1;
        bigWinSmallFactor = 3;
        bigWinMediumFactor = 8;
        bigWinLargeFactor = 20;
        freespinSymbolInfo = "Trigger Wheels\n* 3+ scatter symbols\n* rectangular wedges\n* i don't know";
        minigameSymbolInfo = "";
        lineStrings = Lines("00000 11111 22222 33333 00012 33321 11123 22210 01222 32111 21000 12333 01210 32123 21012 12321 01233 32100 33210 00123 "
            + "10123 23210 32101 01232 00122 33211 11233 22100 12101 21232 10121 23212 01110 32223 10001 23332 12221 21112 12121 21212 "
            + "01010 32323 23232 10101 22122 11211 11011 22322 33233 00100");
        payoutData = Pays(
            "01 02: 0 5 10 30",
            "03 04: 0 10 25 45",
            "05 06: 0 20 30 60",
            "07 08: 0 30 60 90",
            "09: 0 40 70 120",
            "10: 2 50 100 250",
            "wi bo: 0 0 0 0");
        // The first strip has no wild. On each strip the bonus symbols stand more than four places
        // apart, so a reel shows one at most, and three of them mean three lit reels. SetNearHit
        // counts on that.
        reelsData = Strips(
            "04 02 06 03 05 05 05 03 08 10 10 10 10 02 08 09 05 08 02 01 03 01 05 08 06 05 04 04 05 06 05 04 09 09 08 07 09 10 10 10 08 07 09 05 03 08 01 02 03 10 08 07 04 08 bo 01 06 06 04 07 01 09 05 08 10 02 03 bo 01 07 07 03 02 01 04 07 02 06 06 04 07 05 bo 05 09 05 02 06 06 04 04 07 06 06 06 06 04 04 07",
            "04 02 wi wi 05 05 05 03 08 10 10 10 10 02 08 09 05 wi wi 04 03 01 05 08 06 05 04 04 05 06 05 04 09 09 08 07 09 10 10 10 08 07 09 05 03 wi 08 01 02 08 wi 07 04 08 bo 01 06 06 04 07 01 09 05 08 02 03 08 bo 01 03 07 09 09 03 02 04 07 02 06 06 04 07 05 bo 04 05 09 05 06 03 06 06 04 04 03 06 06 06 06 01 01 02",
            "04 02 wi wi 05 05 05 03 08 10 10 10 10 02 08 09 05 wi wi 04 03 01 05 08 06 05 04 04 05 06 05 01 09 09 08 07 09 10 10 10 08 07 09 05 03 wi 01 02 03 05 wi 07 04 08 03 01 06 06 04 07 01 09 05 08 02 03 07 bo 01 07 07 03 02 01 06 04 07 02 06 06 04 07 03 bo 01 05 09 05 02 03 06 06 04 04 03 06 06 06 06 07 02",
            "04 02 wi wi 05 05 05 03 08 10 10 10 10 02 08 09 05 wi wi 08 03 01 05 08 06 05 04 04 05 06 05 01 09 09 08 07 09 10 10 10 08 07 09 05 03 wi 08 01 03 08 05 07 04 08 03 01 06 06 04 07 01 09 05 08 02 03 02 bo 01 07 07 03 02 01 03 04 07 02 06 06 07 04 07 bo 02 05 09 05 07 06 06 06 04 04 02 06 06 06 06",
            "04 02 wi wi 05 05 05 03 08 10 10 10 10 02 08 09 05 wi wi 07 03 01 05 08 06 05 04 04 05 06 05 01 09 09 08 07 09 10 10 10 08 07 09 05 03 wi 08 01 02 08 05 07 04 08 03 01 06 06 04 07 01 09 05 08 02 03 06 bo 01 07 07 03 02 01 wi 04 07 02 06 06 04 07 03 bo 02 05 09 05 08 07 06 06 04 04 03 06 06 06 06 02 01");
    }

    /// <summary>
    /// The two exclude each other: a spin that reaches the upper wheel is not told as a plain wheel
    /// as well.
    /// </summary>
    protected override IEnumerable<MachineFeature> DeclareFeatures() =>
    [
        new("wheel", () => wheelsTriggered && !reachesSecondWheel),
        new("second-wheel", () => reachesSecondWheel),
    ];

    /// <summary>Credits of the wedge that stands so many places after a wheel's stop.</summary>
    public decimal wheelResults(int wheelnum, int offset)
    {
        // Any wheel number below 0 is taken as the lower wheel and any above 1 as the upper.
        var wheel = Math.Clamp(wheelnum, 0, 1);
        // Wraps at both ends. Stop 18 with offset 4 gives wedge 2; stop 3 with offset -5 gives -2,
        // which the added Wedges turns into 18.
        var wedge = ((wheelStop[wheel] + offset) % Wedges + Wedges) % Wedges;
        return wheelData[wheel][wedge] * spinBetLevel * betBaseMult;
    }

    /// <summary>Whether a reel has lit an empty wedge, and wins on the second wheel.</summary>
    public bool GoesUp(int reel) => featureActiveReels[reel] && wheelResults(0, reel) == 0;

    protected override void TallyFreespinFeature()
    {
        // Both stops are drawn on each tally, triggered or not, and even if the upper wheel won't
        // be needed.
        for (var wheel = 0; wheel < wheelStop.Length; wheel++) wheelStop[wheel] = RandomSet.singleInRange(0, Wedges - 1);
        freespinHitCreditValue = 0;
        wheelsTriggered = numFreespinSymbols >= freespinSymbolsToTrigger;
        // Written for all reels also when nothing was triggered. Otherwise the lit reels of an
        // earlier spin would stay, and reachesSecondWheel could be true without a feature.
        for (var reel = 0; reel < numberOfReels; reel++) featureActiveReels[reel] = wheelsTriggered && HasSymbolInReel(SYMBOL_FREESPIN, reel);
        if (!wheelsTriggered) return;

        MarkScatterWin(SYMBOL_FREESPIN);
        anyFeatureHit = true;
    }

    protected override void ActuateResults()
    {
        // Comes before the base call, so that the base already finds the credits of the wheels in
        // freespinHitCreditValue.
        if (wheelsTriggered) PayWedges();
        base.ActuateResults();
    }

    /// <summary>
    /// Adds to a sum that TallyFreespinFeature has set to zero, so it may run only once for each
    /// tally.
    /// </summary>
    void PayWedges()
    {
        var upgradesBefore = sampleWheel2.Hits;
        for (var reel = 0; reel < numberOfReels; reel++)
        {
            if (!featureActiveReels[reel]) continue;
            var goesUp = GoesUp(reel);
            // The upper wheel is read at the same reel, not at a place of its own. With stops 0
            // and 4 and reels 0, 1 and 3 lit, the lower wedges are 3, 0 and 0. Reel 0 wins 3,
            // while reels 1 and 3 go up to wedges 5 and 7 for 35 and 45, which makes 83 play
            // prices.
            var credits = wheelResults(goesUp ? 1 : 0, reel);
            freespinHitCreditValue += credits;
            if (!sampling) continue;

            // A reel that goes up has lit a wedge on both wheels and counts as a hit for each, but
            // its credits go to the upper one alone.
            sampleWheel1.Hits++;
            if (goesUp) sampleWheel2.Hits++;
            (goesUp ? sampleWheel2 : sampleWheel1).Win += credits;
        }
        if (sampling) sampleWheel1.Spins++;
        // Counts one turn of the upper wheel however many reels went up. Outside of sampling the
        // hits don't change, so nothing is added.
        if (sampleWheel2.Hits > upgradesBefore) sampleWheel2.Spins++;
    }

    protected override void SetNearHit()
    {
        var seen = 0;
        // Goes on only while three symbols are still within reach at one a reel: reel 3 needs one
        // seen before it, and reel 4 needs two. The anticipation grows with the symbols seen, not
        // with the reel.
        for (var reel = 0; reel < numberOfReels && seen >= reel - 2; reel++)
        {
            if (reel > 0) AnticipateBonus(reel, 2 * seen);
            if (!ExciteSymbols(reel, SYMBOL_FREESPIN)) continue;
            for (var row = 0; row < numberOfRows; row++) seen += slotResults[reel, row] == SYMBOL_FREESPIN ? 1 : 0;
        }
    }

    protected override void InitReelSpinModifiers()
    {
        base.InitReelSpinModifiers();
        AnticipateLines(11, 3, 3);
    }

    protected override void SetFreespinNearMiss() { }

    public override void AddMinigameScatter() { }

    public override void AddFreespinScatter()
    {
        var reels = new RandomSet();
        reels.addIntRange(0, numberOfReels - 1);
        // All five reels are offered, and as many symbols asked for as the trigger needs.
        AddOnePerReel(SYMBOL_FREESPIN, reels.stream(numberOfReels), freespinSymbolsToTrigger);
    }

    public override void ResetSampling()
    {
        base.ResetSampling();
        sampleWheel1.Clear();
        sampleWheel2.Clear();
    }

    protected override string ReturnReport()
    {
        var (first, second) = (sampleWheel1, sampleWheel2);
        var text = new StringBuilder(report.Head());
        // The wins of the main game include those of the wheels, which are taken off here because
        // they get lines of their own.
        text.Append($"        MG             :  {perc(sampleMG.Win - first.Win - second.Win, sampleSpend)}\n");
        report.AddShare(text, "        wheel          :  ", first.Win);
        report.AddShare(text, "        upgraded wheel :  ", second.Win);
        text.Append($"\n    MG hitrate     :  {MachineReport.HitRate(sampleMG)}\n\n");
        // A wheel that never turned is left out, which also avoids a division by zero in the rates
        // and averages.
        if (first.Spins > 0) text.Append($"    wheel trig rate:  every {div(sampleMG.Spins, first.Spins, 2)}\n{Averages(first)}");
        if (second.Spins > 0) text.Append($"    wheel upgd rate:  every {div(first.Spins, second.Spins, 2)} wheel spins\n{Averages(second)}");
        return text.ToString();

        // The pay is the average for one lit wedge, not for a whole turn. It is divided by the
        // play price of the moment, so the sample has to be taken at a single bet level.
        string Averages(SpinSample wheel) => $"      avg # wedges :  {div(wheel.Hits, wheel.Spins, 2)}\n"
            + $"      avg total pay:  {div(wheel.Win / (spinBetLevel * betBaseMult), wheel.Hits, 2)}x bet\n\n";
    }
}
