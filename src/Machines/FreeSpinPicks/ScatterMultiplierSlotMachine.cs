/*
 * Defines a slot game that pays for scatters anywhere and lets free spins multiply those pays. In
 * a spin the scatters are tallied first; ActuateResults then raises freespinScatterMult by the
 * minigame symbols shown and multiplies the scatter pay by it. The multiplier grows through the
 * round, and PrepMachine sets it back to 1 at a spin that is not free. Two bonus symbols in a free
 * spin add one spin, while larger numbers are left to the base class.
 */
namespace Brightwin.Machines;

/// <summary>Forty lines with stacked scatters; symbols of its free spins raise a multiplier on the scatter pays.</summary>
public sealed class ScatterMultiplierSlotMachine : ScatteredBonusSlotMachine
{
    const int FewestScatters = 3, FewestBonusInRound = 2;

    /// <summary>Total bets for the fewest scatters; the table holds whole numbers only.</summary>
    const decimal PayOfFewestScatters = 0.5m;

    /// <summary>
    /// Applies to the scatter pay only; line wins are not multiplied by it here.
    /// </summary>
    [field: Remembered] public decimal freespinScatterMult { get; set; } = 1;

    public override decimal expectedRTP => 0.9733m;

    public override string[] explainedFirst => [SYMBOL_JACKPOT_STD, SYMBOL_WILD, SYMBOL_MINIGAME];

    public override decimal shownMultiplier => freespinScatterMult;

    protected override void InitMachineData()
    {
        type = MachineType.ScatterMultiplier;
        numberOfReels = 5;
        numberOfRows = 3;
        // The leading space keeps the first added line apart from the last of the thirty.
        lineStrings = Lines(PayLines.Thirty + " 01201 21021 10010 12212 00100 22122 12121 10101 00222 22000");
        paytableStrings = ["10", "09", "08", "07", "06", "05"];

        freespinSymbolsToTrigger = 3;
        minigameSymbolsToTrigger = 6;
        (bigWinSmallFactor, bigWinMediumFactor, bigWinLargeFactor) = (3, 8, 20);

        freespinSymbolInfo = "Trigger Freespins\n* 3/4/5 symbols trigger 7/10/15 spins\n* growing scatter multiplier";
        feature3Info = "Force retrigger\n* force two or more bonus symbol";
        minigameSymbolInfo = "";

        // The numbers of a row start at two of a kind. The sc row runs up to nine, the most that
        // three full reels can show, and has 0 for three scatters, whose half bet TallyScatter
        // pays.
        payoutData = Pays(
            "05 06: 0 5 15 50",
            "07 08: 0 8 50 100",
            "09 10: 0 15 100 250",
            "wi bo mg: 0 0 0 0",
            "sc: 0 0 1 2 5 15 50 100");

        // Two sets of five strips. mg stands only in the second set, on its three middle strips.
        reelsData = Strips(
            "05 07 05 09 08 05 10 05 07 09 06 06 06 09 05 05 bo 06 08 07 07 06 05 07 08 06 05 09 08",
            "08 10 08 05 06 sc sc sc 09 05 05 09 07 06 wi 08 08 09 bo 07 07 06 09 07 07 10 05 05 10 06 08 08 07 05 06 05 08",
            "06 07 06 08 08 sc sc sc 07 08 10 bo 06 09 05 05 10 06 07 09 06 10 08 07 wi 05 05 10 07 06 10 05 08",
            "08 09 08 05 06 sc sc sc 09 06 05 08 10 08 06 wi 08 06 09 08 05 10 07 05 10 bo 07 05 09 08 07 10 09 07 10 09",
            "05 09 bo 08 06 09 06 bo 05 06 10 05 05 09 06 08 10 08 05 09 07 08 bo 06 07 10 05 07 09 07 08 09",
            "05 07 05 09 08 bo 05 06 05 07 09 06 06 10 05 05 bo 06 08 10 07 07 09 06 05 09 07 08 10 06 05 08",
            "08 10 08 05 06 sc sc sc sc sc 09 05 05 09 06 wi 08 08 bo 06 09 07 07 bo 10 05 mg 05 10 06 mg 08 08 07 05",
            "06 07 06 08 08 sc sc sc sc sc sc 07 08 bo 06 09 05 05 09 06 mg 07 08 07 wi 05 05 mg 10 07 06 05 08",
            "08 09 08 05 06 sc sc sc sc sc 09 06 05 10 06 wi 08 06 08 mg 05 10 07 05 bo 07 05 09 08 08 06 mg 06 05 07 05",
            "05 09 bo 08 06 06 bo 05 06 10 05 05 09 06 08 10 08 05 bo 07 09 05 06 09 07 05 10 07 07 08 08");
    }

    /// <summary>
    /// Lists the features without those of the base class, so a new one has to be added here to be
    /// declared.
    /// </summary>
    protected override IEnumerable<MachineFeature> DeclareFeatures() =>
    [
        new("free-spins", () => freespinFeatureTriggered),
        new("scatter-pay", () => scatterCreditValue > 0),
        new("multiplier-up", ExistMultiplierupSymbol) { Inside = "free-spins" },
        ExtraSpins with { DrawUntil = () => numFreespinSymbols >= FewestBonusInRound },
    ];

    /// <summary>
    /// Adds the row for three scatters to the pay table shown, since payoutData holds 0 for it.
    /// </summary>
    public override IEnumerable<PayRow> PayRowsOf(string key) =>
        key == SYMBOL_SCATTER ? base.PayRowsOf(key).Prepend(new(FewestScatters, PayOfFewestScatters)) : base.PayRowsOf(key);

    public bool ExistMultiplierupSymbol() => spinType == SpinType.FREESPIN && numMinigameSymbols > 0;

    /// <summary>
    /// Goes reel by reel from the left and row by row within a reel. MultiplierUpSymbolHandler
    /// numbers cells in list order, so with this list a rise from 1 to 3 shows 2X on the first
    /// symbol and 3X on the second.
    /// </summary>
    public List<SymbolCoordinates> GetMultiplierUpSymbols() =>
    [
        .. from reel in Enumerable.Range(0, numberOfReels)
           from row in Enumerable.Range(0, numberOfRows)
           where slotResults[reel, row] == SYMBOL_MINIGAME
           select new SymbolCoordinates(reel, row),
    ];

    protected override void PrepMachine()
    {
        base.PrepMachine();
        if (spinType != SpinType.FREESPIN) freespinScatterMult = 1;
    }

    protected override void TallyScatter()
    {
        base.TallyScatter();
        // Other counts keep the pay that the base tally took from the table.
        if (numScatterSymbols != FewestScatters) return;
        // Cuts to whole credits before any multiplier: a product of 25 gives 12, and a multiplier
        // of 3 then makes 36, not 37.
        scatterCreditValue = decimal.Truncate(PayOfFewestScatters * spinBetLevel * scatterPayoutMult);
        MarkScatterWin(SYMBOL_SCATTER);
    }

    /// <summary>
    /// Left empty so that minigame symbols start no game; they only feed the multiplier.
    /// </summary>
    protected override void TallyMinigameFeature() { }

    protected override void ActuateResults()
    {
        if (spinType == SpinType.FREESPIN)
        {
            // Raised before it is used, so the symbols of a spin already count for its own
            // scatters: from 1, two symbols make this spin pay three times.
            freespinScatterMult += numMinigameSymbols;
            scatterCreditValue *= freespinScatterMult;
            // Exactly two, because three trigger free spins through the base class and a plain
            // assignment of 1 would overwrite that award.
            if (numFreespinSymbols == FewestBonusInRound) AddOneSpin();
        }

        base.ActuateResults();
    }

    void AddOneSpin()
    {
        freespinsGained = 1;
        MarkScatterWin(SYMBOL_FREESPIN);
        if (sampling) sampleFG.PriTrigs++;
    }

    protected override void SetNearHit()
    {
        if (spinType == SpinType.FREESPIN) return;
        var seen = 0;

        for (var reel = 0; reel < numberOfReels; reel++)
        {
            // Suspense begins once two reels have shown a bonus symbol, with 10 after two, 15
            // after three and 20 after four.
            if (seen >= 2) AnticipateBonus(reel, 5 * seen);
            if (ExciteSymbols(reel, SYMBOL_FREESPIN)) seen++;
            if (seen < reel - 2) return;
        }
    }

    public override void AddFeature3()
    {
        // Picks reels 1 and 2 or reels 1 to 3, so the forced symbols alone may give the single
        // extra spin or a full trigger.
        if (spinType == SpinType.FREESPIN) AddOnePerReel(SYMBOL_FREESPIN, Enumerable.Range(1, Chance.Value < 0.5f ? 2 : 3), numberOfReels);
    }

    protected override void PrepareReplay() => freespinScatterMult = 1;
}
