/*
 * Runs a five-reel machine whose free spins come in three sets that trade count for multiplier: 10
 * spins at 2 to 4, 7 at 3 to 6, or 5 at 4 to 10. A trigger draws a set in TallyFreespinFeature,
 * and SetMultiplier rolls from that set's table during the round. SelectFeatureSet lets the player
 * change the set and the spins that wait. The base actuation of a triggering spin is put off from
 * ActuateResults to SetFinalPayout, where the count follows the set then in force.
 */
namespace Brightwin.Machines;

/// <summary>Twenty-five lines; the player chooses between many free spins and high multipliers, which two wilds bring.</summary>
[MachineOf(MachineType.BirthdayParty)]
public sealed class BirthdaySlotMachine() : BonusReelsSlotMachine([0, 1, 2, 3, 4], freeSpins: 10, tensionPerReel: 2)
{
    public const int WildsThatMultiply = 2;

    /// <summary>
    /// Row by selectedFeatureSet, so it needs as many rows as spinCounts, and the values of a row
    /// must match wildMultipliersValues. The averages rise as the spins fall: about 2.08, 3.52 and
    /// 5.45.
    /// </summary>
    readonly RandomSet[] wildMultipliers =
    [
        Odds.Of((2, 9300), (3, 645), (4, 55)),
        Odds.Of((3, 700_000), (4, 189_389), (6, 110_611)),
        Odds.Of((4, 630_000), (6, 192_787), (10, 177_213)),
    ];

    /// <summary>By feature set, like the spins.</summary>
    public int[][] wildMultipliersValues { get; } = [[2, 3, 4], [3, 4, 6], [4, 6, 10]];

    /// <summary>
    /// Its length also bounds the clamp in SelectFeatureSet and the draw on a trigger.
    /// </summary>
    public int[] spinCounts { get; } = [10, 7, 5];

    /// <summary>A trigger draws one; it stands unless the player chooses another.</summary>
    [field: Remembered] public int selectedFeatureSet { get; private set; }

    public override decimal expectedRTP => 0.9462m;

    /// <summary>The panel reveals the multiplier; nothing may give it away before.</summary>
    public override decimal shownMultiplier => 1;

    protected override void InitMachineData()
    {
        type = MachineType.BirthdayParty;
        numberOfReels = 5;
        numberOfRows = 3;
        lineStrings = Lines(PayLines.TwentyFive);

        minigameSymbolsToTrigger = 1;
        (bigWinSmallFactor, bigWinMediumFactor, bigWinLargeFactor) = (2.5m, 5, 18);

        freespinSymbolInfo = "Trigger Freespins\n* 5 symbols to trigger\n* choose # spins/mult";
        minigameSymbolInfo = "";

        payoutData = Pays(
            "02 03: 2 5 10 30",
            "04 05 06: 0 5 15 50",
            "07: 0 8 20 80",
            "08: 0 10 30 100",
            "09: 2 10 30 350",
            "10: 2 10 30 800",
            "wi: 5 20 500 5000",
            "bo: 0 0 0 10");

        // One strip per reel, in reel order; free spins turn the same five.
        reelsData = Strips(
            "05 08 04 wi 07 10 05 09 bo 06 10 bo 04 03 wi 06 07 02 bo 10 06 07 02 bo 06 08 wi 02 09 03 bo 02 04 10 03",
            "06 07 05 bo 06 03 08 wi 09 02 10 04 bo 02 10 05 02 bo 08 04 wi 06 08 04 wi 03 10 bo 05 04 07 bo 05 10 02 03 08",
            "09 05 bo 06 07 06 bo 07 08 03 04 wi 08 04 wi 03 05 09 02 03 bo 05 09 04 02 bo 10 06 bo 09 04",
            "02 bo 03 08 02 bo 07 03 bo 05 08 06 10 wi 03 07 02 04 wi 09 04 bo 07 05 04 bo 09 06 07 02 10 07 04 02 09 04",
            "09 10 03 wi 06 10 05 bo 06 07 09 bo 04 08 10 02 wi 03 07 bo 02 08 05 bo 07 06 10");
    }

    protected override IEnumerable<MachineFeature> DeclareFeatures() =>
    [
        new("free-spins", () => freespinFeatureTriggered) { Taps = ["choiceButtons2"] },
        new("random-pick", () => freespinFeatureTriggered) { Taps = ["randomPick"] },
        new("wild-multiplier", () => creditWinningsMult > 1 && HasWin) { Inside = "free-spins" },
        new("wilds-for-nothing", () => creditWinningsMult > 1 && !HasWin) { Inside = "free-spins" },
        // the second pair lands while the first one's multiplier is still on its way
        new("four-wilds", () => creditWinningsMult > 1 && numWildSymbols >= 4) { Inside = "free-spins", Change = () => AddOnePerReel(SYMBOL_WILD, [0, 1, 2, 3], 4) },
        ExtraSpins,
    ];

    /// <summary>
    /// Out-of-range numbers are clamped: -1 selects set 0 and 7 selects set 2. The waiting spins
    /// are replaced just when a free spin is next; otherwise the selection alone changes, and
    /// SetFinalPayout reads it for a round that isn't queued yet.
    /// </summary>
    public void SelectFeatureSet(int num)
    {
        selectedFeatureSet = Math.Clamp(num, 0, spinCounts.Length - 1);
        if (NextToken() == SpinType.FREESPIN) ReplaceFreeSpins(spinCounts[selectedFeatureSet]);
    }

    protected override void TallyFreespinFeature()
    {
        // Must come first, as the next two lines read the trigger and the gain that it leaves. A
        // gain without a trigger draws no new set, so the set in play stays and sets the count.
        base.TallyFreespinFeature();
        if (freespinFeatureTriggered) selectedFeatureSet = RandomSet.singleInRange(0, spinCounts.Length - 1);
        if (freespinsGained > 0) freespinsGained = spinCounts[selectedFeatureSet];
    }

    /// <summary>
    /// One roll serves the whole spin, so three wilds bring no more than two. With set 1, two wilds
    /// give 3, 4 or 6; one wild gives 1.
    /// </summary>
    protected override void SetMultiplier() =>
        creditWinningsMult = spinType == SpinType.FREESPIN && numWildSymbols >= WildsThatMultiply ? wildMultipliers[selectedFeatureSet].roll() : 1;

    // those of a new round are queued with the payout, and the player chooses once it has been told
    protected override void ActuateResults()
    {
        if (!freespinFeatureTriggered) base.ActuateResults();
    }

    protected override void SetFinalPayout()
    {
        if (freespinFeatureTriggered)
        {
            // Read again because the set may have been changed since the tally, and the base step
            // that follows must see the count that belongs to it.
            freespinsGained = spinCounts[selectedFeatureSet];
            base.ActuateResults();
        }
        base.SetFinalPayout();
    }

    protected override void InitReelSpinModifiers()
    {
        base.InitReelSpinModifiers();
        AnticipateLines(96, 32, 5);
    }

    protected override void AddNearMisses() => AddFreespinNearMissToLoss();

    public override void AddMinigameScatter() { }
}
