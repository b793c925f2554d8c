/*
 * Plays a five-reel slot whose wild reels are drawn one main spin ahead, so that the screen can
 * mark them before they come. The state is a place in the list of sets, wildReelsIndex, and the
 * price it was drawn for, lastBet. PrepMachine drops a set whose price does not match, or rolls a
 * fresh pair of reels for a free spin, and copies the result to wildReels for the running spin.
 * RunMachinePayout then draws the next set. So the index speaks of the running spin before the
 * payout and of the coming one after it, and code that reads it must know on which side it stands.
 */
namespace Brightwin.Machines;

/// <summary>Wild reels are drawn a spin ahead, for a spin at the same bet; another one has none. Every free spin has two.</summary>
[MachineOf(MachineType.Vuzivezoz)]
public sealed class TelegraphSlotMachine() : WholeWildReelsSlotMachine(freeSpins: 6, tensionPerReel: 2)
{
    /// <summary>
    /// Places 6 to 15 of the list hold the sets of two reels, after the empty set and the five
    /// single reels. The free-spin odds and the report both count on it, so an entry put in before
    /// them must move firstPair too.
    /// </summary>
    const int firstPair = 6, pairs = 10;

    /// <summary>The sets by the number of their reels; both tables draw places in this list.</summary>
    readonly int[] wildReelSets = [0, 1, 2, 4, 8, 16, 3, 5, 9, 17, 6, 10, 18, 12, 20, 24, 7, 11, 19, 13, 21, 25, 14, 22, 26, 28, 15, 23, 27, 29, 30, 31];

    /// <summary>
    /// One weight for each of the 32 places, from place 0 on. They add up to 43501, of which the
    /// empty set has 38000, so about one roll in eight brings a wild reel. A weight belongs to its
    /// set by position alone: reorder one list and the other must follow.
    /// </summary>
    readonly RandomSet wildReelRollerMG = Odds.From(0,
        38000, 800, 800, 900, 900, 1000, 80, 80, 80, 80, 80, 80, 80, 80, 80, 80, 20, 20, 20, 20, 40, 40, 20, 20, 40, 40, 4, 4, 4, 4, 4, 1);

    /// <summary>
    /// Ten weights from place 6 on, so a roll gives 6 to 15. A roll of 13, for instance, picks the
    /// set 12, which is 4 + 8: two bits, two reels.
    /// </summary>
    readonly RandomSet wildReelRollerFG = Odds.From(firstPair, 9, 9, 13, 15, 9, 13, 15, 12, 12, 14);

    /// <summary>The set of the running spin until its payout, then that of the next one.</summary>
    [Remembered] int wildReelsIndex;

    /// <summary>The play price for which the next set was drawn.</summary>
    [Remembered] decimal lastBet;

    /// <summary>
    /// A fixed figure that does not follow the tables. Other strips, pays or wild reel odds need it
    /// measured again.
    /// </summary>
    public override decimal expectedRTP => 0.9459m;

    /// <summary>
    /// Place 0 is the empty set, so any other place means that reels are promised.
    /// </summary>
    public override bool owesNextSpin => base.owesNextSpin || wildReelsIndex != 0;

    /// <summary>
    /// Must give the same amount as currentPlayPrice for the same bet: AnnounceReels stores that
    /// one in lastBet, and PrepMachine compares it with this one.
    /// </summary>
    decimal spinPrice => spinBetLevel * betBaseMult;

    /// <summary>Whether the next paid spin, at the selected bet, will use the set that was drawn ahead. A bet that only the last spin had still shows with its wins.</summary>
    public bool ShowTelegraph() => lastBet == currentPlayPrice && (NextToken() != SpinType.NONE || !SlotsEngine.Instance.PlaysOtherBet);

    /// <summary>
    /// The screen asks this for each reel to set its marks. The answer is about the next spin only
    /// after the payout; before it, the index still names the set in play.
    /// </summary>
    public bool IsWildNext(int reel) => ShowTelegraph() && Holds(wildReelSets[wildReelsIndex], reel);

    protected override void InitMachineData()
    {
        type = MachineType.Vuzivezoz;
        // The list of sets covers every combination of five reels, 32 in all. Another number of
        // reels would need new sets and new odds.
        numberOfReels = 5;
        numberOfRows = 4;
        lineStrings = Lines(PayLines.Fifty);

        minigameSymbolsToTrigger = 1;
        freespinSymbolInfo = "Trigger Freespins\n* 3 symbols on reels 1,3,5\n* 6 spins";
        minigameSymbolInfo = "";

        bigWinSmallFactor = 3;
        bigWinMediumFactor = 8;
        bigWinLargeFactor = 20;

        paytableStrings = ["10", "09", "08", "07", "06", "05", "04", "03"];

        payoutData = Pays(
            "03 04: 0 2 10 40",
            "05 06: 0 5 15 50",
            "07 08: 0 5 20 60",
            "09 10: 0 10 25 75",
            "wi: 0 20 60 200",
            "bo: 0 0 0 0");

        // Two groups of five strips. In the first group bo stands on the first, third and fifth
        // strip, the same reels to which AddFreespinScatter adds its symbols; in the second group
        // it stands on none.
        reelsData = Strips(
            "03 06 09 09 03 04 wi wi 04 03 07 10 10 06 04 07 09 bo 04 08 08 07 03 05 04 05 07 09 09 05 08 08 06 04 06 wi wi 05 04 08 08 bo "
                + "05 07 10 10 03 08 04 06 03 06 05 04 09 09 05 bo 07 06 05 06 07 10 10 05 06 bo 06 08 08 06 07 06 04 wi wi 05 07 05 08 08 03 07 "
                + "bo 04 07 04 08 04 10 10 05 bo 07 06 03 05 07 08 05 06 03 07 06 09 09 03 08 07 03",
            "03 06 09 09 04 03 wi wi 04 03 07 10 10 06 04 07 09 03 04 08 08 07 03 05 04 05 07 09 09 05 08 08 06 04 06 wi wi 05 04 08 08 03 "
                + "05 07 10 10 03 08 04 06 03 06 03 04 09 09 04 03 07 06 04 06 07 10 10 05 06 03 06 08 08 06 07 06 07 wi wi 05 07 05 08 08 07 08 "
                + "07 10 10 05 07 05 07 08 05 06 07 06 09 09 05 08",
            "03 06 09 09 04 03 wi wi 04 03 07 10 10 06 04 07 09 bo 04 08 08 07 03 05 04 05 07 09 09 05 08 08 06 04 06 wi wi 05 04 08 08 bo "
                + "05 07 10 10 03 08 04 06 03 06 05 03 09 09 03 bo 07 06 05 06 07 10 10 05 06 bo 06 08 08 06 07 06 04 wi wi 05 07 05 08 08 04 07 "
                + "bo 04 07 03 08 03 10 10 05 bo 07 06 04 05 07 08 05 06 07 03 09 09 05 08 07 04 06",
            "03 06 09 09 04 03 wi wi 04 03 07 10 10 06 04 07 09 03 04 08 08 07 03 05 04 05 07 09 09 05 08 08 06 04 06 wi wi 05 04 08 08 03 "
                + "05 07 10 10 03 08 04 06 03 06 03 04 09 09 04 03 07 06 04 06 07 10 10 05 06 03 06 08 08 06 07 06 04 wi wi 05 07 05 08 08 05 07 "
                + "08 07 10 10 05 07 06 07 08 05 06 07 06 09 09 05 08 07",
            "03 06 09 09 04 03 wi wi 04 03 07 10 10 06 04 07 09 bo 04 08 08 07 03 05 04 05 07 09 09 05 08 08 06 04 06 wi wi 05 04 08 08 bo "
                + "05 07 10 10 03 08 04 06 03 06 05 03 09 09 04 bo 07 06 05 06 07 10 10 05 06 bo 06 08 08 06 07 06 04 wi wi 05 07 05 08 08 04 07 "
                + "03 04 07 04 08 03 10 10 05 bo 07 06 03 05 07 08 05 03 07 06 09 09 05 08 07 03 06",
            "03 06 09 09 03 04 03 07 10 06 07 04 03 05 04 05 09 09 04 06 wi wi 04 08 05 10 10 03 08 04 06 03 06 04 09 09 05 05 07 10 10 05 "
                + "06 06 08 08 06 07 06 04 wi wi 05 07 05 08 08 03 07 04 07 04 08 04 10 10 05 07 06 03 05 07 08 05 06 03 07 06 09 09 03 08 07 03",
            "03 06 09 09 04 03 wi 04 03 07 10 06 04 07 03 04 03 05 04 05 09 09 05 04 06 wi wi 04 08 03 05 10 10 03 08 04 06 03 06 03 04 09 "
                + "09 04 03 04 06 07 10 10 05 06 03 06 08 08 06 07 06 07 wi wi 05 07 05 08 08 07 08 07 10 10 05 07 05 07 08 05 06 07 06 09 09 05 "
                + "08",
            "03 06 09 09 04 03 wi 03 07 10 06 07 04 03 05 04 05 09 09 04 06 wi wi 04 08 05 10 10 03 08 04 06 03 06 03 09 09 03 05 07 10 10 "
                + "05 06 06 08 08 06 07 06 04 wi wi 05 07 05 08 08 04 07 04 07 03 08 03 10 10 05 07 06 04 05 07 08 05 06 07 03 09 09 05 08 07 04 "
                + "06",
            "03 06 09 09 04 03 wi 03 07 04 10 06 07 03 04 03 05 04 05 09 09 05 04 06 wi wi 04 08 03 05 10 10 03 08 04 06 03 06 03 04 09 09 "
                + "04 03 04 07 10 10 05 06 03 06 08 08 06 07 06 04 wi wi 05 07 05 08 08 05 07 08 07 10 10 05 07 06 07 08 05 06 07 06 09 09 05 08 "
                + "07",
            "03 06 09 09 04 03 wi 03 07 10 06 07 04 03 05 04 05 09 09 05 04 06 wi wi 04 08 10 10 08 04 06 03 06 03 09 09 04 05 07 10 10 05 "
                + "06 06 08 08 06 07 06 04 wi wi 05 07 05 08 08 04 07 03 04 07 04 08 03 10 10 05 07 06 03 05 07 08 05 03 07 06 09 09 05 08 07 03 "
                + "06");
    }

    protected override void InitReelSpinModifiers()
    {
        base.InitReelSpinModifiers();
        AnticipateLines(15, 5, 3);
    }

    /// <summary>
    /// The price is checked before the index is used, so a main spin at another bet plays with the
    /// empty set. If the board is drawn again, a main spin keeps its set, as nothing is rolled for
    /// it here, while a free spin gets a new pair.
    /// </summary>
    protected override void PrepMachine()
    {
        base.PrepMachine();
        // a set that nobody knows yet would be worth more than one without wild reels, which is most often announced
        if (isMainSpin && spinPrice != lastBet) wildReelsIndex = 0;
        if (spinType == SpinType.FREESPIN) wildReelsIndex = wildReelRollerFG.roll();
        wildReels = wildReelSets[wildReelsIndex];
    }

    /// <summary>
    /// The next set is drawn after the base has paid this spin. Only the index changes: wildReels
    /// keeps the set that was played until the next PrepMachine. Storing the price beside it is
    /// what lets that PrepMachine accept the set.
    /// </summary>
    public override void RunMachinePayout()
    {
        base.RunMachinePayout();
        if (!isMainSpin) return;
        lastBet = spinPrice;
        wildReelsIndex = wildReelRollerMG.roll();
    }

    /// <summary>
    /// Left empty, so asking for a minigame symbol changes nothing on the board.
    /// </summary>
    public override void AddMinigameScatter() { }

    // in free spins too, which no strip of theirs can prolong
    public override void AddFreespinScatter() => AddOnePerReel(SYMBOL_FREESPIN, [0, 2, 4], freespinSymbolsToTrigger);

    // a set that was drawn ahead would hold through every draw, and could cover a bonus reel
    void ForgetNextSet() => lastBet = 0;

    /// <summary>
    /// Makes sure that the coming spin has a wild reel. Without the matching lastBet, PrepMachine
    /// would throw the set away. A set that is already there is kept; otherwise it rolls until one
    /// is not empty, about eight rolls on average.
    /// </summary>
    void AnnounceReels()
    {
        lastBet = currentPlayPrice;
        while (wildReelsIndex == 0) wildReelsIndex = wildReelRollerMG.roll();
    }

    /// <summary>
    /// "wild-reels" looks at the set in play and "announced-reels" at the index, which stands for
    /// the following spin once the payout has rolled it.
    /// </summary>
    protected override IEnumerable<MachineFeature> DeclareFeatures() =>
    [
        new("free-spins", () => freespinFeatureTriggered) { Before = ForgetNextSet },
        new("wild-reels", () => wildReels != 0) { Before = AnnounceReels },
        new("announced-reels", () => wildReelsIndex != 0) { DrawUntil = () => !anyFeatureHit, Spins = 80 },
    ];

    protected override string ReturnReport()
    {
        // The same ten places that the free-spin odds can give, so no line is spent on sets that
        // free spins do not use.
        var freeSets = wildReelSets[firstPair..(firstPair + pairs)];

        return report.Head()
            + ShareLines("MG", sampleMG, sampleMGWilds, wildReelSets)
            + ShareLines("FG", sampleFG, sampleFGWilds, freeSets)
            + "\n    Main Game\n" + AverageLines(sampleMGWilds, wildReelSets)
            + (sampleFG.Spins > 0 ? "    Free Game\n" + AverageLines(sampleFGWilds, freeSets) : "");
    }
}
