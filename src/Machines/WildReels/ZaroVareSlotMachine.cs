/*
 * Runs a token counter for each reel through the life of a spin. OneTimeSpinPrep picks the
 * counters and turns full ones into wild reels, the base class draws the board, ActuateResults
 * adds the tokens shown and counts wild spins down, and RunMachinePayout drops a round's counters
 * after its last free spin. Everything goes through wildReelTokens, which gives the round's array
 * while there is one and the bet's otherwise. Setting countersOfRound therefore redirects all
 * reads and writes at once, so the moment at which it is set or cleared matters.
 */
using System.Text;

namespace Brightwin.Machines;

/// <summary>Tokens fill a counter for each reel, and a full reel is wild for three spins.</summary>
public sealed class ZaroVareSlotMachine() : WholeWildReelsSlotMachine(freeSpins: 10, tensionPerReel: 2)
{
    public const string SYMBOL_SPECIAL1 = "s1", SYMBOL_SPECIAL2 = "s2", SYMBOL_SPECIAL3 = "s3";
    /// <summary>
    /// The two cannot differ: TakeWildReelsFrom turns a full counter into minus the number of
    /// tokens it took, 3 into -3, and each spin then counts one up towards 0.
    /// </summary>
    public const int FullReel = 3, WildSpins = FullReel;

    /// <summary>The counters of the paid spins. Each bet has its own: a full one would be worth more at a higher bet than it has cost.</summary>
    [Remembered] Dictionary<decimal, int[]> countersOfBets = [];

    /// <summary>
    /// After TakeCountersOf this is the very array that countersOfBets holds, so changes to its
    /// elements need no writing back.
    /// </summary>
    int[] countersOfBet = new int[5];

    /// <summary>Those of a round of free spins, from its trigger to its last payout, whatever happens to the bet meanwhile.</summary>
    [Remembered] int[]? countersOfRound;

    /// <summary>For each reel its tokens; below 0, the spins for which it is still wild.</summary>
    public int[] wildReelTokens => countersOfRound ?? countersOfBet;

    /// <summary>Those that the player sees: a round's own only once it has been announced.</summary>
    public int[] tokensInSight => freespinFeatureTriggered ? countersOfBet : wildReelTokens;

    /// <summary>
    /// From 1 or 2 tokens nothing is owed yet. A counter of 3 has its wild spins still to come, and
    /// one of -1 or -2 has some left.
    /// </summary>
    public override bool owesNextSpin => base.owesNextSpin || Array.Exists(wildReelTokens, static tokens => tokens is < 0 or >= FullReel);

    public override decimal expectedRTP => 0.9493m;

    public override decimal tableRTP => 0.968m;

    // the wild reels are worth far more than the thirty lines
    public override decimal betBaseMult => 100;

    /// <summary>
    /// Depends on the token that comes next, so the answer changes once another free spin is
    /// inserted.
    /// </summary>
    bool isLastFreeSpin => spinType == SpinType.FREESPIN && NextToken() != SpinType.FREESPIN;

    public static int TokensOf(string symbol) => symbol switch { SYMBOL_SPECIAL1 => 1, SYMBOL_SPECIAL2 => 2, SYMBOL_SPECIAL3 => 3, _ => 0 };

    protected override void InitMachineData()
    {
        type = MachineType.ZaroVare;
        numberOfReels = 5;
        numberOfRows = 3;
        lineStrings = Lines(PayLines.Thirty);

        minigameSymbolsToTrigger = 1;
        freespinSymbolInfo = "Trigger Freespins\n* 3 symbols on reels 1,3,5 to trigger (10 spins)\n* stack tokens feature enabled";
        minigameSymbolInfo = "Trigger Stack Tokens\n* tokens advance wild stack feature\n* 3 tokens on a reel gives 3 spins with wilds\n* refreshed with another reel";

        bigWinSmallFactor = 3;
        bigWinMediumFactor = 8;
        bigWinLargeFactor = 20;

        paytableStrings = ["10", "09", "08", "07", "06", "05", "04", "03", "02", "01"];

        // Whole reels can be wild from the first one on, so a line may consist of wilds alone;
        // that is why "wi" has pays of its own.
        payoutData = Pays(
            "00 01: 0 1 3 10",
            "02 03 04 05: 0 2 5 15",
            "06 07 08 09: 0 5 10 20",
            "10: 2 5 20 50",
            "wi: 2 10 25 100",
            "bo s1 s2 s3: 0 0 0 0");

        // Ten strips for five reels: the first five serve paid spins, the second five free spins,
        // as freespinReelData is 1. "bo" stands only on the first, third and fifth strip, the
        // reels that the base class is given for the bonus. The free strips have none, so they
        // cannot trigger another round.
        reelsData = Strips(
            "02 wi wi 01 10 10 06 bo 07 03 wi wi 02 04 06 bo 01 08 bo 06 07 04 bo 08 s1 06 05 s3 04 01 wi wi 02 07 06 s2 05 09 07 bo 01 10 "
                + "10 bo 09 09 02 bo 03 10 10 01 s2 03 10 10 05 s1 08 04 bo 07 05 s2 09 09 07 03 bo 01 08 05 03 09 09 08 06 s3 04 07 02 03 09 09 "
                + "01 08 05 s1 07 04 08 05 wi wi 02 07 08 03 06 04 05 04 03 05 03 02",
            "02 wi wi 01 10 10 06 04 07 03 wi wi 02 04 06 05 03 08 02 06 07 04 05 08 s1 06 05 s3 04 01 wi wi 02 07 06 s2 05 09 07 06 01 10 "
                + "10 08 09 09 05 08 03 10 10 01 s2 03 10 10 05 s1 08 01 08 04 05 s2 09 09 07 03 04 08 05 03 06 01 09 09 06 s3 04 07 03 02 09 09 "
                + "01 02 s1 04 05 03 07 08 03 wi wi 04 02",
            "02 wi wi 01 10 10 06 bo 07 03 wi wi 02 04 06 bo 01 08 bo 06 07 04 bo 08 s1 06 05 s2 04 01 wi wi 02 07 06 s2 05 09 07 bo 01 10 "
                + "10 bo 09 09 02 bo 03 10 10 01 s2 04 10 10 05 s1 08 04 bo 07 05 s3 09 09 07 03 04 08 05 03 06 01 09 09 08 s3 02 04 07 03 09 09 "
                + "01 08 s1 02 07 04 08 bo 03 wi wi 03 05 02 08 03 02 06 03 02 05",
            "02 wi wi 01 10 10 06 04 07 03 wi wi 02 04 06 05 03 08 02 06 07 04 05 08 s1 06 05 s2 04 01 wi wi 02 07 06 s2 05 09 07 06 01 10 "
                + "10 08 09 09 05 08 03 10 10 01 s2 04 10 10 05 s1 08 04 08 04 07 05 s3 09 09 07 03 04 08 05 06 01 09 09 06 s3 04 07 03 02 09 09 "
                + "01 02 s1 03 02 07 02 03 08 wi wi 01 03",
            "02 wi wi 10 10 06 bo 07 03 wi wi 02 04 06 bo 01 08 bo 06 07 04 bo 08 s1 06 05 s2 04 01 wi wi 02 07 06 s2 05 09 07 bo 01 10 10 "
                + "02 09 09 02 bo 03 10 10 01 s2 04 10 10 05 s1 08 04 03 bo 06 05 s3 07 09 09 07 01 bo 03 08 05 03 01 09 09 08 s3 02 04 08 03 02 "
                + "09 09 01 08 05 02 07 04 08 bo 07 03 05 02 07 06 04 07 05 03 06 02 04 08 03",
            "02 wi wi 03 10 10 06 s2 07 03 wi wi 02 04 06 05 10 08 s2 06 07 04 03 08 s3 06 05 s2 04 09 wi wi 02 07 06 s2 05 09 07 10 10 08 "
                + "s2 09 09 02 wi wi 10 10 08 s3 03 10 10 05 s1 08 04 wi wi 05 s1 06 09 09 07 03 s3 07 08 05 03 09 09 08 06 s3 04 07 02 03 09 09 "
                + "07 08 05 wi wi 10 04 08 05 04 06 02 07 wi wi 03 06 04 05 wi wi 05 03 02 08",
            "02 wi wi 03 10 10 06 s2 07 03 wi wi 02 04 06 10 03 08 s2 06 07 04 05 08 s3 06 05 s2 04 09 wi wi 02 07 06 s2 05 09 07 06 05 10 "
                + "10 08 s2 09 09 05 wi wi 10 10 08 s3 03 10 10 05 s1 08 wi wi 04 05 s1 06 09 09 07 03 04 08 05 03 06 08 09 09 06 s3 04 07 08 03 "
                + "02 09 09 07 wi wi 08 04 05 09 03 07 08 03 wi wi 04 02",
            "02 wi wi 03 10 10 06 s2 07 03 wi wi 02 04 06 05 10 08 s2 06 07 04 03 08 s3 06 05 s2 04 09 wi wi 02 07 06 s2 05 09 07 05 10 10 "
                + "08 s2 09 09 02 wi wi 10 10 08 s3 04 10 10 05 s1 08 04 wi wi 05 s1 06 09 09 07 03 04 08 s3 03 06 07 09 09 08 s3 02 04 07 06 03 "
                + "09 09 07 08 wi wi 07 08 04 08 s1 03 05 07 wi wi 05 02 08 03 wi wi 03 02 05",
            "02 wi wi 03 10 10 06 s2 07 03 wi wi 02 04 06 05 03 08 s2 06 07 04 05 08 s3 06 05 s2 04 09 wi wi 02 07 06 s2 05 09 07 06 05 10 "
                + "10 08 s2 09 09 05 wi wi 10 10 08 s3 04 10 10 05 s1 08 wi wi 04 07 05 s1 06 09 09 07 03 04 08 05 07 06 08 09 09 06 s3 04 07 09 "
                + "03 02 09 09 wi wi 07 06 03 02 09 07 02 03 wi wi 05 08 03",
            "02 wi wi 10 10 06 s2 07 03 wi wi 02 04 06 05 10 08 s2 06 07 04 03 09 08 s3 06 05 s2 04 09 wi wi 02 07 06 s2 05 09 07 06 05 10 "
                + "10 08 s2 09 09 02 wi wi 10 10 08 s3 04 10 10 05 s1 08 wi wi 02 06 05 s1 06 09 09 07 05 s3 03 08 05 03 07 09 09 08 s3 02 04 08 "
                + "03 02 09 09 wi wi 05 02 07 06 04 08 s1 07 wi wi 02 07 08 06 04 07 05 03 wi wi 04 08 03");
    }

    protected override void InitReelSpinModifiers()
    {
        base.InitReelSpinModifiers();
        AnticipateLines(11, 3, 3);
    }

    protected override void OneTimeSpinPrep()
    {
        // Any other kind of spin ends a round that was left over. This has to come before
        // TakeWildReelsFrom, which would otherwise read and change the round's counters instead of
        // those of the bet.
        if (spinType != SpinType.FREESPIN) countersOfRound = null;
        TakeCountersOf(spinBetLevel);
        TakeWildReelsFrom(wildReelTokens, FullReel);
    }

    /// <summary>Turns to the counters of a bet, which are empty at first.</summary>
    public void TakeCountersOf(decimal bet)
    {
        // A new array is stored at once, so its tokens are kept from the first spin on. Decimals
        // compare by value: 1.0 and 1.00 share their counters.
        if (!countersOfBets.TryGetValue(bet, out var counters)) countersOfBets[bet] = counters = new int[5];
        countersOfBet = counters;
    }

    /// <summary>
    /// True when the shown tokens would change a counter. It has to be asked before ActuateResults
    /// stores the sums, since afterwards the same tokens would be added a second time. A wild reel
    /// without tokens makes no difference here, as its countdown is not part of CounterWithTokens.
    /// </summary>
    public override bool bringsMoreThanLines => base.bringsMoreThanLines || Enumerable.Range(0, numberOfReels).Any(reel => CounterWithTokens(reel) != wildReelTokens[reel]);

    /// <summary>A reel's counter with the tokens that the reel shows; asked before the reels have stopped.</summary>
    public int CounterWithTokens(int reel)
    {
        var counter = wildReelTokens[reel];
        for (var row = 0; row < numberOfRows; row++) counter += TokensOf(slotResults[reel, row]);
        // Surplus tokens are lost: 2 in the counter and an "s3" on the reel make 5, kept as 3.
        return Math.Min(counter, FullReel);
    }

    protected override void ActuateResults()
    {
        var staysWild = false;

        for (var reel = 0; reel < numberOfReels; reel++)
        {
            wildReelTokens[reel] = CounterWithTokens(reel);
            // Only running reels count down. One that filled at 3 starts as -3 in the next spin
            // and ends its three spins at -2, -1 and 0; at 0 it no longer stays wild and can
            // collect again.
            if (wildReelTokens[reel] < 0) staysWild |= ++wildReelTokens[reel] < 0;
        }

        // Comes after the loop, so that the tokens of the triggering spin go to the bet's
        // counters. Set earlier, the round's array would take them and the bet would lose them.
        if (freespinFeatureTriggered) PrepareRound();
        base.ActuateResults();
        // A reel still wild after the last free spin gets one more, and this repeats until its
        // counter reaches 0. A reel that has only just filled stands at 3, not below 0, and does
        // not prolong the round.
        if (staysWild && isLastFreeSpin) InsertToken(SpinType.FREESPIN, spinBetLevel, 1);
    }

    /// <summary>In free spins one token fills a reel.</summary>
    void PrepareRound()
    {
        countersOfRound = new int[5];
        // Starts each reel at 2, so even an "s1" brings it to 3 and makes it wild from the next
        // free spin on.
        Array.Fill(countersOfRound, FullReel - 1);
    }

    public override void RunMachinePayout()
    {
        base.RunMachinePayout();
        // From here on wildReelTokens gives the bet's counters again, with what they held after
        // the trigger. If ActuateResults has added a spin, isLastFreeSpin is false and the round's
        // counters stay.
        if (isLastFreeSpin) countersOfRound = null;
    }

    /// <summary>
    /// A replay has no triggering spin before it, so the round's counters are set up here.
    /// </summary>
    protected override void PrepareReplay() => PrepareRound();

    public override void AddMinigameScatter()
    {
        if (spinType == SpinType.FREESPIN) return;

        for (var reel = 0; reel < numberOfReels; reel++)
        {
            // A reel that shows a token keeps its symbols. On the others a draw of 1 adds nothing,
            // so a call may leave the board as it was.
            var hasToken = Enumerable.Range(0, numberOfRows).Any(row => TokensOf(slotResults[reel, row]) > 0);
            if (!hasToken && RandomSet.singleInRange(1, 3) >= 2) SetSymbol(reel, RandomRow(), "s" + RandomSet.singleInRange(1, FullReel));
        }
    }

    /// <summary>
    /// Filling and being wild fall into two successive spins, hence the 2 in Spins. The draw is
    /// accepted if a reel is already wild or if the second reel, index 1, would be full with the
    /// tokens it shows, provided that anyFeatureHit is false.
    /// </summary>
    protected override IEnumerable<MachineFeature> DeclareFeatures() =>
    [
        .. base.DeclareFeatures(),
        new("wild-reel", () => wildReels != 0)
        {
            DrawUntil = () => !anyFeatureHit && (wildReels != 0 || CounterWithTokens(1) == FullReel),
            Spins = 2 + MachineFeature.SpareSpins,
        },
    ];

    protected override string ReturnReport()
    {
        var text = new StringBuilder(report.Head());
        text.Append($"        MG total       :  {perc(sampleMG.Win, sampleSpend)}\n");
        text.Append($"        FG total       :  {perc(sampleFG.Win, sampleSpend)}\n\n");
        AddGame("Main", sampleMG, sampleMGWilds, $"FG trig rate   :  every {div(sampleMG.Spins, sampleMG.PriTrigs, 2)}");
        // Free spins divided by the triggers of the paid game, so spins added for reels that were
        // still wild raise this average.
        AddGame("Free", sampleFG, sampleFGWilds, $"avg spins      :  {div(sampleFG.Spins, sampleMG.PriTrigs, 2)}");
        return text.ToString();

        void AddGame(string game, SpinSample total, SpinSample[] bySet, string rate)
        {
            text.Append($"    {game} Game\n        no active feature:  {perc(bySet[0].Spins, total.Spins)}\n        {rate}\n");
            // Set numbers are bit patterns: 0 is the game without wild reels, and 10 has bits 1
            // and 3, written "-w-w-". Sets that never came up get a line too.
            for (var set = 0; set < Sets; set++)
                text.Append($"        {Pattern(set)} avg pay  :  {report.BetsPerSpin(bySet[set])}      {perc(bySet[set].Win, sampleSpend)} rtp\n");
        }
    }
}
