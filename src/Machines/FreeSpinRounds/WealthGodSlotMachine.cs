/*
 * Plays a game paid by ways whose free spins grow in value as the round goes on. OneTimeSpinPrep
 * numbers the free spins, RoundMultiplier derives the step from that number, and SetMultiplier
 * applies it to the win. TallyFreespinFeature turns the count of bonus symbols into the spins won
 * and into freespinMaxMult, the cap of the steps. The number and the cap are both remembered, and
 * the multiplier is worked out from them afresh each time.
 */
namespace Brightwin.Machines;

/// <summary>243 ways; the multiplier of its free spins steps up every five spins, as far as the number of bonus symbols that won them.</summary>
public sealed class WealthGodSlotMachine : SlotMachine
{
    /// <summary>
    /// Whole-number division makes the steps: free spins 1 to 5 give 2 + 0 = 2, spins 6 to 10 give
    /// 3, and spin 11 gives 4 if the cap allows it.
    /// </summary>
    public const int FirstMultiplier = 2, SpinsPerStep = 5;

    /// <summary>
    /// Equals the bonus symbols that triggered the round. While it is still 0, the outer Math.Max
    /// in RoundMultiplier keeps the result at 2.
    /// </summary>
    [field: Remembered] public int freespinMaxMult { get; set; }

    /// <summary>From 1 in a round, else 0.</summary>
    [field: Remembered] public int freespinNumber { get; set; }

    /// <summary>The multiplier that the round has reached.</summary>
    public int RoundMultiplier => Math.Max(Math.Min(FirstMultiplier + (freespinNumber - 1) / SpinsPerStep, freespinMaxMult), FirstMultiplier);

    public override decimal shownMultiplier => isInRound ? RoundMultiplier : 1;

    public override decimal betBaseMult => 30;

    public override decimal scatterPayoutMult => 1;

    protected override void InitMachineData()
    {
        type = MachineType.WealthGod;
        numberOfReels = 5;
        numberOfRows = 3;
        waysPay = true;
        lineStrings = Lines("00000 11111 22222");
        paytableStrings = ["10", "09", "08", "07", "06", "05", "04", "03"];

        freespinSymbolsToTrigger = 3;
        minigameSymbolsToTrigger = 1;
        (bigWinSmallFactor, bigWinMediumFactor, bigWinLargeFactor) = (6, 8, 15);

        freespinSymbolInfo = "Trigger Freespins\n* 3/4/5 symbols trigger 10/15/25 spins\n* mult increases every 5 spins";
        minigameSymbolInfo = "";

        payoutData = Pays(
            "03 04: 2 5 10 75",
            "05 06: 0 5 15 75",
            "07 08: 0 10 25 200",
            "09 10: 0 10 30 500",
            "wi: 0 0 0 0",
            "bo: 0 30 60 150");

        reelsData = Strips(
            "10 04 05 bo 07 03 06 08 03 04 bo 06 05 07 04 06 07 03 04 05 08 03 09 03",
            "03 04 10 bo 07 05 06 09 08 04 wi 05 10 09 04 05 08 06 07 05 08 03 06 05",
            "05 09 10 04 07 bo 08 06 09 10 03 08 09 07 05 10 07 05 wi 03 10 09 06 07 08 05 10 04 09",
            "07 06 04 05 07 bo 08 10 03 wi 05 03 07 09 06 10 05 04 07 06 08 09 06 07 05",
            "05 03 08 09 04 08 03 06 08 07 03 bo 10 06 03 04 08 05 07 08 06 04 08 03",
            "10 04 05 bo 07 03 06 08 03 04 06 05 07 04 06 07 03 04 05 08 03 06 09 03",
            "03 04 10 bo 03 07 04 05 06 09 08 03 04 wi 05 04 10 03 09 04 05 08 06 03 07 05 08 03 06 05",
            "05 09 10 04 07 bo 08 06 09 10 03 08 09 07 05 10 07 05 wi 03 10 09 06 07 08 05 10 04 09",
            "07 06 04 09 05 07 bo 08 10 03 wi 10 05 03 07 09 06 10 05 04 10 07 06 10 04 08 09 06 07 05 10 04 03 09 04 10",
            "05 03 08 09 04 08 03 06 08 07 03 bo 10 06 03 04 08 05 07 08 06 04 08 03");
    }

    protected override IEnumerable<MachineFeature> DeclareFeatures() => [.. base.DeclareFeatures(), ExtraSpins];

    /// <summary>
    /// Must run once per spin and before the multiplier is read: a second run would bring the next
    /// step forward by one spin. A spin of another type sets the number back to 0.
    /// </summary>
    protected override void OneTimeSpinPrep() => freespinNumber = spinType == SpinType.FREESPIN ? freespinNumber + 1 : 0;

    protected override int freespinReelData => 1;

    protected override void TallyFreespinFeature()
    {
        base.TallyFreespinFeature();
        // Three symbols give 10 spins, enough for multipliers 2 and 3; four give 15, up to 4; five
        // give 25, which reach 5 at spin 16 and stay there.
        if (freespinsGained > 0) freespinsGained = numFreespinSymbols switch { 3 => 10, 4 => 15, _ => 25 };
        // Spins gained without a trigger leave the cap as it was.
        if (freespinFeatureTriggered) freespinMaxMult = numFreespinSymbols;
    }

    protected override void SetMultiplier() => creditWinningsMult = spinType == SpinType.FREESPIN ? RoundMultiplier : 1;

    protected override decimal PotentialLinePayout(int beforeReel) => PromisedWays(beforeReel);

    protected override void InitReelSpinModifiers()
    {
        base.InitReelSpinModifiers();
        AnticipateLines(9, 9, 9);
    }

    protected override void SetNearHit() => AnticipateBonusOnAnyReel(2);

    protected override void AddNearMisses() => AddFreespinNearMissToLoss();

    /// <summary>
    /// Asks for 3 - 1 = 2 bonus symbols, one short of a round.
    /// </summary>
    protected override void SetFreespinNearMiss() => AddBonusSymbols([0, 1], freespinSymbolsToTrigger - 1);

    public override void AddFreespinScatter() => AddBonusSymbols([0, 2, 4], freespinSymbolsToTrigger);

    /// <summary>
    /// The first replayed spin becomes number 1 again and starts at multiplier 2. The cap stays, so
    /// the replay can climb as high as the round did.
    /// </summary>
    protected override void PrepareReplay() => freespinNumber = 0;
}
