/*
 * Defines a slot game of five reels and four rows with doubling wilds and free spins that can
 * prolong themselves. OneTimeSpinPrep advances currentFreespinMult at each free spin and clears it
 * at any other spin, and SetMultiplier applies it to the winnings, so the preparation has to come
 * first. TallyFreespinFeature lets the base class judge the trigger and then, within free spins,
 * replaces the number of spins gained by the number of bonus symbols. The two Add methods place
 * symbols on the board to force a feature.
 */
namespace Brightwin.Machines;

/// <summary>Forty lines on which each wild doubles; every free spin raises the multiplier, and every bonus symbol adds a spin.</summary>
public sealed class EgyptSlotMachine : ScatteredBonusSlotMachine
{
    /// <summary>
    /// Number of the running free spin within its round, counted from 1, and 0 outside a round. No
    /// cap applies: the twelfth free spin pays twelve times.
    /// </summary>
    [Remembered] int currentFreespinMult;

    public override decimal expectedRTP => 0.9322m;

    public override string[] explainedFirst => [SYMBOL_FREESPIN, SYMBOL_JACKPOT_STD, SYMBOL_WILD];

    protected override void InitMachineData()
    {
        type = MachineType.Egypt;
        numberOfReels = 5;
        numberOfRows = 4;
        // Each group of five digits is one line, with a row from 0 to 3 for each reel: 12321 runs
        // through row 1, 2, 3, 2 and 1. The pieces are joined, so the first must end in a space,
        // or two lines would merge.
        lineStrings = Lines("00000 11111 22222 33333 12321 21012 00123 33210 10001 23332 "
            + "01233 32100 10121 23212 01010 32323 12101 21232 01110 32223 "
            + "11233 22100 11011 22322 12223 21110 00100 33233 01223 32110 "
            + "00012 33321 10012 23321 01123 32210 10123 23210 01232 32101");
        paytableStrings = ["10", "09", "08", "07", "06", "05", "04", "03", "02", "01"];

        freespinSymbolsToTrigger = 3;
        minigameSymbolsToTrigger = 1;
        (bigWinSmallFactor, bigWinMediumFactor, bigWinLargeFactor) = (3, 8, 20);

        freespinSymbolInfo = "Trigger Freespins\n* 3+ symbols to trigger (7+ spins)\n* mult increases each spin";
        minigameSymbolInfo = "Get Wilds\n* wilds are x2 mult\n* wilds stack multiplicative";
        feature3Info = "Force retrigger\n* force two or more bonus symbol";

        // The four numbers of a row are the pays for two to five of a kind. By the info text wilds
        // multiply each other, so with factor 2 two wilds in a win give 4 and four give 16.
        payoutData = Pays(
            "01 02: 0 5 25 75",
            "03 04: 0 5 30 100",
            "05 06: 0 10 50 125",
            "07 08: 0 15 75 350",
            "09: 2 20 100 500",
            "10: 2 25 100 500",
            "wi: 10 100 1000 10000",
            "bo: 0 0 0 0").WithWildFactor(2, mostWilds: 4);

        // Two sets of five strips. A long strip is joined from several strings, each of which but
        // the last needs its closing space to keep the neighbouring symbols apart.
        reelsData = Strips(
            "08 04 07 wi 06 07 10 06 05 bo 07 09 05 08 03 10 04 06 05 10 03 04 bo 01 03 09 06 10 03 08 09 07 wi 01 10 07 08 09 07 05 09 04 08 01 "
                + "05 08 06 02 09 06 07 08 04 02 05 06 04 01 06 04 02 03 01 07 05 02 04 03 02 03",
            "07 10 06 wi 05 04 10 06 05 bo 07 09 05 08 03 10 04 06 05 10 03 04 01 07 03 09 06 10 02 08 09 07 wi 04 10 01 08 09 02 05 07 02 09 01 "
                + "08 05 06 05 08 06 07 08 02 03 05 04 09 07 03 08 04 07 10 06 wi 05 04 10 06 05 02 01 02 03 02 07 09 05 08 01 10 04 06 05 10 03 04 02 "
                + "07 03 09 06 10 03 08 09 07 04 10 07 08 09 03 06 bo 03 07 05 03 06 07 04 09 06 03 01 08 02 01 05 01 06 05 08 06 02 01 07 08 04 03 02 "
                + "bo 01 05 04 09 01 03 02 08 04 02 01 02 06 01 03 07 04 02 01 bo 04 01",
            "06 10 05 wi 03 04 10 06 05 bo 07 09 05 08 03 10 04 06 05 10 03 01 09 07 03 09 06 10 02 08 09 07 wi 04 10 07 02 01 03 08 09 07 05 bo "
                + "01 09 02 08 05 06 05 04 03 01 08 06 07 08 01 02 05 08 07 06 04 02 06 04 01 02 03 01 04 03 02 04",
            "06 10 07 wi 06 04 10 06 09 03 07 09 05 04 03 10 04 06 05 10 03 05 bo 07 03 09 06 10 01 08 09 07 04 10 07 08 09 07 05 06 02 09 01 08 "
                + "05 06 05 08 06 07 08 04 01 bo 05 08 06 02 03 10 04 02 09 01 08 02 01 02 04 03 01 02 03 01 02",
            "08 10 06 wi 07 06 10 06 05 04 07 09 05 08 03 10 04 06 05 10 03 04 05 07 02 09 06 10 03 08 09 07 wi 04 10 07 08 09 07 05 bo 04 09 01 "
                + "08 05 09 05 08 06 03 02 01 07 08 04 03 05 09 06 10 02 06 02 01 10 04 02 01 06 02 01 03 01 02 03 01 02",
            "08 04 07 09 06 07 10 06 05 bo 07 09 05 08 03 01 02 10 04 wi 06 05 10 03 04 02 07 03 09 06 10 01 08 09 07 04 10 07 08 09 07 05 04 09 "
                + "01 08 05 06 05 08 06 07 08 04 03 05 01 02 wi 06 04 02 06 04 02 01 03 02 03",
            "07 10 06 wi 05 04 10 06 05 02 07 09 05 08 03 10 04 wi 06 05 10 03 04 01 07 03 09 06 10 02 08 09 01 04 10 01 08 09 07 05 07 02 09 01 "
                + "08 05 06 05 08 06 07 08 02 03 05 04 09 07 03 08 04 07 10 06 wi 05 04 10 06 05 03 07 09 05 08 03 10 04 03 06 05 10 03 04 07 03 09 06 "
                + "10 03 08 09 07 04 10 07 08 09 07 05 07 01 02 01 06 04 09 03 08 05 06 02 01 02 05 08 06 07 02 01 03 06 01 02 08 04 03 05 02 04 09 07 "
                + "01 03 08 06 04 02 bo 01 06 03 02 01",
            "06 10 05 wi 03 04 10 06 05 bo 07 09 05 08 02 10 01 wi 06 05 10 03 02 09 07 01 09 06 10 02 08 09 07 01 10 07 08 09 07 05 04 02 09 01 "
                + "08 05 06 05 08 06 07 08 04 05 03 04 06 04 03 07 04 08 06 04",
            "06 10 07 wi 06 04 10 06 05 03 07 09 05 08 03 10 04 02 06 05 10 01 04 bo 07 01 09 06 10 01 08 09 07 02 10 07 08 09 07 05 06 04 09 03 "
                + "08 05 06 05 08 06 07 09 04 05 06 10 04 09 08 03 08 02 01 02",
            "08 10 06 wi 07 06 10 06 05 04 07 09 05 08 03 10 04 wi 06 05 10 03 04 05 07 03 09 06 10 03 08 09 07 04 10 07 08 09 07 05 bo 04 09 01 "
                + "08 05 06 05 08 06 07 08 04 09 05 01 06 10 02 06 10 04 02 01 02 09 02");
    }

    protected override IEnumerable<MachineFeature> DeclareFeatures() =>
    [
        .. base.DeclareFeatures(),
        new("doubling-wild", () => GetWinningSymbolCount(SYMBOL_WILD) > 0),
        ExtraSpins,
    ];

    /// <summary>
    /// Has to run once per spin, since a second call in the same free spin would skip a multiplier.
    /// The spin that starts the round leaves 0, so the first free spin gets 0 + 1 = 1.
    /// </summary>
    protected override void OneTimeSpinPrep() => currentFreespinMult = spinType == SpinType.FREESPIN ? currentFreespinMult + 1 : 0;

    /// <summary>
    /// A single symbol counts within a round, in step with TallyFreespinFeature, which grants a
    /// spin even for one.
    /// </summary>
    protected override int BonusSymbolsToWin => spinType == SpinType.FREESPIN ? 1 : base.BonusSymbolsToWin;

    protected override void TallyFreespinFeature()
    {
        base.TallyFreespinFeature();
        // Taken before the free spin branch below overwrites freespinsGained, so it keeps the
        // number that the base class awarded.
        if (freespinFeatureTriggered) startingFreespinCount = freespinsGained;
        if (spinType != SpinType.FREESPIN || numFreespinSymbols == 0) return;

        // Assigned, not added: two bonus symbols in a free spin give 2 spins, whatever the base
        // tally had put here.
        freespinsGained = numFreespinSymbols;
        MarkScatterWin(SYMBOL_FREESPIN);
        anyFeatureHit = true;
    }

    protected override void SetMultiplier() => creditWinningsMult = spinType == SpinType.FREESPIN ? currentFreespinMult : 1;

    protected override void SetNearHit() => AnticipateBonusOnAnyReel(3);

    public override void AddMinigameScatter()
    {
        // Places wilds, not minigame symbols, and does nothing once the board holds the three
        // bonus symbols that trigger free spins.
        if (numFreespinSymbols < freespinSymbolsToTrigger) AddOnePerReel(SYMBOL_WILD, [0, 1, 2, 3, 4], 3);
    }

    public override void AddFeature3()
    {
        // Works only within a round. The limit of 5 is above the number of reels listed, so the
        // list is what bounds the symbols placed.
        if (spinType == SpinType.FREESPIN) AddOnePerReel(SYMBOL_FREESPIN, [1, 2, 3], numberOfReels);
    }

    /// <summary>
    /// Zero and not 1, because OneTimeSpinPrep adds one before the first free spin pays.
    /// </summary>
    protected override void PrepareReplay() => currentFreespinMult = 0;
}
