/*
 * Plays paid spins on the first five strips and free spins on the second five. Only the first set
 * holds bo, on reels 1, 3 and 5, and only the second holds mg, the stars. ActuateResults adds the
 * stars of each free spin to a remembered total, and SetFinalPayout turns that total into credits
 * on the last one. That pay is kept apart in finalFreespinExtraBonus, so that big wins can be
 * judged without it.
 */
namespace Brightwin.Machines;

/// <summary>Twenty-five lines on which each wild triples; its free spins collect stars, which pay when the round ends.</summary>
[MachineOf(MachineType.AtlantisCity)]
public sealed class AtlantisSlotMachine() : BonusReelsSlotMachine([0, 2, 4], freeSpins: 10, tensionPerReel: 2.5f)
{
    /// <summary>
    /// In bets, scaled like PayOfStar, so winning the round is worth as much as two stars.
    /// </summary>
    const int BetsOfPrize = 2;

    /// <summary>Stars collected in the round.</summary>
    [field: Remembered] public int totalFreespinBonusSymbols { get; private set; }

    /// <summary>What the stars pay with the last spin of the round; 0 in any other spin.</summary>
    public decimal finalFreespinExtraBonus { get; private set; }

    /// <summary>What came with the last round that was won.</summary>
    public decimal freegamePrize { get; private set; }

    public override decimal expectedRTP => 0.9570m;

    public override int? payingSymbolsOfRound => totalFreespinBonusSymbols;

    public override decimal freespinPrize => freegamePrize;

    public decimal PayOfStar => spinBetLevel * scatterPayoutMult;

    decimal PayoutWithoutStars => finalCreditPayout - finalFreespinExtraBonus;

    protected override void InitMachineData()
    {
        type = MachineType.AtlantisCity;
        numberOfReels = 5;
        numberOfRows = 3;
        lineStrings = Lines(PayLines.TwentyFive);

        // One star is enough to count, as stars are collected singly.
        minigameSymbolsToTrigger = 1;
        (bigWinSmallFactor, bigWinMediumFactor, bigWinLargeFactor) = (4, 9, 14);

        freespinSymbolInfo = "Trigger Freespins\n* 3 symbols on reels 1,3,5 to trigger 10 spins\n* pick mult";
        minigameSymbolInfo = "Add Some Wilds\n* wilds multiply line they are on";

        // Wilds stand on reels 2 and 4 only, so a line holds at most two, and a win with both pays
        // 3 * 3 = 9 times.
        payoutData = Pays(
            "02 03: 0 2 10 30",
            "04 05: 0 5 15 50",
            "06 07: 0 8 20 80",
            "08: 0 10 30 100",
            "09: 0 10 50 150",
            "10: 0 15 80 300",
            "wi bo mg: 0 0 0 0").WithWildFactor(3, mostWilds: 2);

        reelsData = Strips(
            "05 04 08 07 bo 09 05 10 03 06 bo 04 05 10 02 07 04 06 bo 10 04 06 02 03 09 02 08",
            "06 07 05 02 06 10 03 08 02 09 10 04 02 10 03 wi 07 08 05 06 08 04 07 wi 03 09 05 06",
            "10 09 bo 10 06 03 08 04 09 07 02 04 08 09 03 10 bo 05 09 02 10 07 03 06 04",
            "02 09 08 03 06 05 07 10 03 09 04 wi 06 05 09 08 wi 07 04 05 10",
            "09 10 03 06 10 05 bo 03 07 09 04 08 02 03 07 bo 08 02 09 05 bo 06 10 03 06 10 02 07",
            "05 04 08 09 05 10 03 06 04 05 10 mg 02 07 04 06 04 06 02 03 09 02 08 03 10 06 02 03 07",
            "06 07 05 02 06 10 03 08 02 09 mg 10 04 02 10 03 wi 07 08 05 06 03 08 04 07 wi 03 09 05 06 02 07 03",
            "09 10 02 03 08 04 mg 07 02 04 08 03 10 05 09 02 10 07 03 06 04 05 06 02 03 09 06 02",
            "02 09 08 03 06 05 07 mg 10 03 09 04 wi 06 05 09 08 wi 07 04 05 10 03 07 08 04",
            "09 10 03 06 mg 10 05 03 07 09 04 08 02 03 07 08 02 09 05 06 10 03 10 06 02 07");
    }

    protected override IEnumerable<MachineFeature> DeclareFeatures() =>
    [
        new("free-spins", () => freespinFeatureTriggered),
        new("stars", () => numMinigameSymbols > 0) { Inside = "free-spins" },
    ];

    protected override void PrepMachine()
    {
        base.PrepMachine();
        // Set after the base call, so that this choice of strips stands.
        if (spinType == SpinType.FREESPIN) currentReelData = 1;
        // Cleared before each spin; otherwise the star pay of a finished round would still count
        // in PayoutWithoutStars and SetBigWin.
        finalFreespinExtraBonus = 0;
    }

    protected override void TallyMinigameFeature()
    {
        // Stars pay nothing here; they are only marked and animated, while ActuateResults counts
        // them.
        if (spinType != SpinType.FREESPIN || numMinigameSymbols == 0) return;
        MarkScatterWin(SYMBOL_MINIGAME);
        for (var reel = 0; reel < numberOfReels; reel++) ExciteSymbols(reel, SYMBOL_MINIGAME);
    }

    protected override void ActuateResults()
    {
        base.ActuateResults();
        // Has to happen before SetFinalPayout, or the stars of the last spin would go unpaid.
        if (spinType == SpinType.FREESPIN) totalFreespinBonusSymbols += numMinigameSymbols;
        if (!freespinFeatureTriggered) return;

        // Sets the credit of the trigger and the prize shown for the round to one amount; the star
        // count then starts from zero for the new round.
        freespinHitCreditValue = freegamePrize = BetsOfPrize * spinBetLevel * scatterPayoutMult;
        totalFreespinBonusSymbols = 0;
    }

    protected override void SetFinalPayout()
    {
        base.SetFinalPayout();
        // Goes on only in the last free spin, when no further one waits. With 7 stars collected it
        // then adds 7 * PayOfStar.
        if (spinType != SpinType.FREESPIN || NextToken() == SpinType.FREESPIN) return;

        finalFreespinExtraBonus = PayOfStar * totalFreespinBonusSymbols;
        // The pay goes into the round's total and into this spin's payout alike;
        // PayoutWithoutStars takes it off the latter again.
        totalFreespinPayout += finalFreespinExtraBonus;
        finalCreditPayout += finalFreespinExtraBonus;
    }

    protected override void SetBigWin()
    {
        base.SetBigWin();
        // Can only withdraw a big win, never grant one: without the stars, the spin must still
        // reach 4 bets by itself.
        if (finalFreespinExtraBonus > 0) bigWin &= PayoutWithoutStars >= bigWinSmallFactor * spinBetLevel * betBaseMult;
    }

    /// <summary>
    /// Leaves out the stars only when asked to treat a respin as a free spin; otherwise the base
    /// value stands, stars included.
    /// </summary>
    public override decimal GetBigWinPayoutValue(bool treatRespinAsFreeSpin) =>
        treatRespinAsFreeSpin ? PayoutWithoutStars : base.GetBigWinPayoutValue(false);

    protected override void InitReelSpinModifiers()
    {
        base.InitReelSpinModifiers();
        AnticipateLines(36, 12, 9);
    }

    protected override void AddNearMisses() => AddFreespinNearMissToLoss();

    /// <summary>
    /// Despite its name this adds wilds rather than stars, as minigameSymbolInfo says.
    /// </summary>
    public override void AddMinigameScatter() => AddOnePerReel(SYMBOL_WILD, [1], numberOfReels);

    /// <summary>
    /// The replayed spins collect their stars again, so the count must start from zero or they
    /// would be added twice.
    /// </summary>
    protected override void PrepareReplay() => totalFreespinBonusSymbols = 0;
}
