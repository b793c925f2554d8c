/*
 * Runs a five-reel machine with two extras: pairs of "07" or "08" on the outer reels pay a drawn
 * prize, and free spins multiply line runs that hold a wild. PrepMachine rolls the multiplier of a
 * free spin from the table that currentFreespin points to, and factorOfRunWithWild hands it to the
 * line tally. ActuateResults then moves the counter, so the next free spin draws from a larger
 * pool. TallyMinigameFeature finds the pairs, marks them, and keeps their rows for the screen.
 */
namespace Brightwin.Machines;

/// <summary>
/// Thirty lines, and prizes for two lions or two crabs on the outer reels. Each free spin draws a multiplier for the lines
/// with a wild, from a pool that grows.
/// </summary>
public sealed class GoldenDragonSlotMachine() : BonusRunSlotMachine(freeSpins: 8)
{
    public const string lionSymb = "07", crabSymb = "08";
    const int SmallestPool = 3;

    /// <summary>
    /// Ascending, because freegameLineMultList shows a prefix of it. Each prefix must hold the same
    /// values as the roller of that pool: the first three match the first roller, and all six match
    /// the last.
    /// </summary>
    readonly int[] allLineMults = [2, 3, 5, 6, 8, 10];

    /// <summary>
    /// The weights add up to 1000 and give an average factor of 2.352.
    /// </summary>
    readonly RandomSet lionPrizeRoller = Odds.Of(
        (1, 487), (2, 200), (3, 180), (4, 100), (5, 10), (10, 10), (20, 5), (30, 5), (35, 1), (40, 1), (50, 1));

    /// <summary>
    /// The weights add up to 1000 here too, with an average factor of 2.94.
    /// </summary>
    readonly RandomSet crabPrizeRoller = Odds.Of(
        (1, 479), (2, 200), (3, 272), (4, 10), (5, 7), (10, 7), (20, 5), (30, 5), (40, 5), (50, 5), (60, 1), (70, 1), (80, 1), (90, 1), (100, 1));

    /// <summary>One for each of the first free spins; the last serves all later ones.</summary>
    readonly RandomSet[] freespinMultRollers =
    [
        Odds.Of((2, 60), (3, 30), (5, 10)),
        Odds.Of((2, 60), (3, 25), (5, 8), (6, 7)),
        Odds.Of((2, 52), (3, 25), (5, 10), (6, 7), (8, 6)),
        Odds.Of((2, 50), (3, 24), (5, 8), (6, 7), (8, 6), (10, 5)),
    ];

    /// <summary>Free spins played since the trigger.</summary>
    [Remembered] int currentFreespin;

    /// <summary>
    /// Keeps its last value after the round, which does no harm to the pays, as factorOfRunWithWild
    /// reads it in free spins alone.
    /// </summary>
    public int freegameLineMult { get; set; }

    /// <summary>The pool of the free spin that turns, or else of the next one.</summary>
    public ReadOnlySpan<int> freegameLineMultList => allLineMults.AsSpan(0, SmallestPool + Pool);

    /// <summary>Rows of the prize symbols that were marked last on the outer reels; they stay until the next prize.</summary>
    public int featurePrizeRowFirstReel { get; set; }

    public int featurePrizeRowLastReel { get; set; }

    public override decimal expectedRTP => 0.9605m;

    public override decimal freespinPrize => freespinHitCreditValue;

    protected override bool paysLeadingWilds => true;

    protected override int factorOfRunWithWild => spinType == SpinType.FREESPIN ? freegameLineMult : 1;

    /// <summary>
    /// Turns the count of played spins into a roller index: 0, 1, 2, then 3 for all later spins.
    /// The list on show thus grows from three values to six and stops there.
    /// </summary>
    int Pool => Math.Min(currentFreespin, freespinMultRollers.Length - 1);

    int LastReel => numberOfReels - 1;

    protected override void InitMachineData()
    {
        type = MachineType.GoldenDragon;
        numberOfReels = 5;
        numberOfRows = 3;
        lineStrings = Lines(PayLines.Thirty);

        minigameSymbolsToTrigger = 3;
        (bigWinSmallFactor, bigWinMediumFactor, bigWinLargeFactor) = (3.5m, 8, 12);

        freespinSymbolInfo = "Trigger Freespins\n* 3+ consecutive symbols from left reel trigger 8 spins\n* each spin increases possible mults";
        minigameSymbolInfo = "Trigger Miniscatter\n* 3rd or 4th highest symbol on reels 1 & 5\n* random prize from prize pool";

        payoutData = Pays(
            "02: 2 5 25 100",
            "03 04: 0 5 25 100",
            "05: 0 5 30 125",
            "06 07: 0 10 40 150",
            "08 09: 0 15 75 250",
            "10: 2 20 100 500",
            "wi: 2 25 125 750",
            "bo: 0 1 5 10");

        // Two sets of five strips; free spins turn the second. It has more wilds on the first two
        // reels and one more bonus symbol on the third, and its last two strips equal those of the
        // first set.
        reelsData = Strips(
            "02 10 05 04 bo 02 09 07 02 06 bo 03 05 09 bo 02 10 03 08 05 09 wi 02 04 06 05 03 08",
            "10 07 04 08 06 04 wi 07 05 09 04 bo 06 09 05 10 04 bo 05 07 04 09 06 04 03 07 09 04 02 06 bo 03 08 02 03",
            "06 04 10 05 wi 03 07 10 05 bo 07 02 06 09 02 07 04 wi 06 08 05 02 bo 07 02 bo 03 05 09 03 07 08 02",
            "04 10 09 03 bo 02 08 wi 07 09 04 07 03 06 05 08 06 04 wi 07 10 04 05 bo 08 10 05 02 08 07 05 03 08 02 03 06 09 04 07 03 08",
            "10 09 02 06 09 bo 10 02 06 wi 09 06 05 04 10 wi 03 06 07 04 06 bo 03 02 wi 06 10 05 07 06 04 08 05 04",
            "02 10 05 04 bo 02 09 07 02 06 bo 03 05 09 bo 02 10 03 wi 08 05 09 wi 02 04 06 05 03 08",
            "10 07 04 08 06 04 wi 07 05 09 04 bo 06 09 05 10 04 bo 05 07 04 09 06 04 wi 03 07 09 04 02 wi 06 03 08 02 03 08",
            "06 04 10 05 wi 03 07 10 05 bo 07 02 06 bo 09 02 07 04 wi 03 08 05 02 bo 07 02 bo 03 05 09 03 07 08 02 06 04",
            "04 10 09 03 bo 02 08 wi 07 09 04 07 03 06 05 08 06 04 wi 07 10 04 05 bo 08 10 05 02 08 07 05 03 08 02 03 06 09 04 07 03 08",
            "10 09 02 06 09 bo 10 02 06 wi 09 06 05 04 10 wi 03 06 07 04 06 bo 03 02 wi 06 10 05 07 06 04 08 05 04");
    }

    protected override IEnumerable<MachineFeature> DeclareFeatures() =>
    [
        .. base.DeclareFeatures(),
        new("pair-prize", () => minigameCreditValue > 0),
        new("multiplying-wilds", () => GetWinningSymbolCount(SYMBOL_WILD) > 1) { Inside = "free-spins" },
        ExtraSpins,
    ];

    protected override void PrepMachine()
    {
        base.PrepMachine();
        // Rolled while currentFreespin still counts the spins before this one, so the first free
        // spin uses the first roller.
        if (spinType == SpinType.FREESPIN) freegameLineMult = freespinMultRollers[Pool].roll();
    }

    protected override void TallyMinigameFeature()
    {
        (minigameHitCreditValue, minigameFeatureTriggered) = (0, false);
        // Both pairs may pay on one board, and their factors are added before the bet is applied:
        // 3 for the lions and 2 for the crabs pay 5 times the bet level and scatter multiplier.
        minigameCreditValue = (TallyPair(lionSymb, lionPrizeRoller) + TallyPair(crabSymb, crabPrizeRoller)) * spinBetLevel * scatterPayoutMult;
    }

    bool HasPair(string symbol) => HasSymbolInReel(symbol, 0) && HasSymbolInReel(symbol, LastReel);

    /// <summary>
    /// Draws a prize just when both outer reels show the symbol; otherwise it leaves marks and rows
    /// as they were. The crabs are tallied after the lions, so with two pairs the rows kept are
    /// those of the crabs.
    /// </summary>
    int TallyPair(string symbol, RandomSet prizes)
    {
        if (!HasPair(symbol)) return 0;
        MarkScatterWin(symbol, 0);
        MarkScatterWin(symbol, LastReel);
        featurePrizeRowFirstReel = LastRowOf(symbol, 0);
        featurePrizeRowLastReel = LastRowOf(symbol, LastReel);
        return prizes.roll();
    }

    /// <summary>
    /// Searches from the bottom row up, so a symbol in rows 0 and 2 gives 2. The symbol must be on
    /// the reel, which HasPair has checked; without it the row would fall to -1 and the lookup
    /// would throw.
    /// </summary>
    int LastRowOf(string symbol, int reel)
    {
        var row = numberOfRows - 1;
        while (slotResults[reel, row] != symbol) row--;
        return row;
    }

    /// <summary>A factor that this board's prize might have had, for the screen to shuffle through; 0 without a prize.</summary>
    public decimal GetRandomMiniGameMultiplier() =>
        (HasPair(lionSymb) ? lionPrizeRoller.roll(unweighted: true) : 0) + (HasPair(crabSymb) ? crabPrizeRoller.roll(unweighted: true) : 0);

    protected override void ActuateResults()
    {
        base.ActuateResults();
        // The triggering spin is no free spin, so the round starts at 0. More spins won within the
        // round are not a trigger, so they keep the counter and the larger pool.
        if (freespinFeatureTriggered) currentFreespin = 0;
        if (spinType == SpinType.FREESPIN) currentFreespin++;
    }

    protected override void InitReelSpinModifiers()
    {
        base.InitReelSpinModifiers();
        AnticipateLines(35, 13, 5);
    }

    // a bonus symbol must not cover a lion or a crab that has paid
    protected override void AddNearMisses()
    {
        if (minigameCreditValue == 0) AddFreespinNearMissToLoss();
    }

    /// <summary>
    /// Picks one of the two symbols by the parity of a random number and completes its pair. A reel
    /// that already shows the symbol is left alone, so no second copy covers another cell there.
    /// </summary>
    public override void AddMinigameScatter()
    {
        var symbol = rand.Next() % 2 == 0 ? lionSymb : crabSymb;

        foreach (var reel in (int[])[0, LastReel])
            if (!HasSymbolInReel(symbol, reel))
                SetSymbol(reel, RandomRow(), symbol);
    }

    /// <summary>
    /// A round that is played again must start from the smallest pool, like the first time.
    /// </summary>
    protected override void PrepareReplay() => currentFreespin = 0;
}
