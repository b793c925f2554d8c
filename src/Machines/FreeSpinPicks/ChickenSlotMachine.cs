/*
 * Sets up a slot game of five reels and three rows whose free spins pay by a climbing multiplier.
 * InitMachineData supplies the lines, pays and strips that the base class plays with, and the
 * overrides add what is particular to this game. The climb lives in freegameMult, which carries
 * over from spin to spin: ActuateResults starts and raises it, SetMultiplier turns it into the
 * multiplier of the winnings, and PrepareReplay puts it back to its start.
 */
namespace Brightwin.Machines;

/// <summary>Twenty-five lines; its eleven free spins pay once, twice, and so on up to ten times.</summary>
public sealed class ChickenSlotMachine() : BonusReelsSlotMachine([0, 1, 2], freeSpins: 11, tensionPerReel: 5)
{
    /// <summary>
    /// Counting from 1, the tenth free spin reaches this cap, so the eleventh pays ten times as
    /// well.
    /// </summary>
    const int HighestMultiplier = 10;

    /// <summary>Multiplier of the next free spin.</summary>
    [Remembered] int freegameMult;

    public override decimal expectedRTP => 0.9553m;

    protected override void InitMachineData()
    {
        type = MachineType.Chicken;
        numberOfReels = 5;
        numberOfRows = 3;
        lineStrings = Lines(PayLines.TwentyFive);

        minigameSymbolsToTrigger = 1;
        (bigWinSmallFactor, bigWinMediumFactor, bigWinLargeFactor) = (4, 6, 16);

        freespinSymbolInfo = "Trigger Freespins\n* 3 symbols on reels 1,2,3 to trigger 10 spins\n* multiplier increases each spin";
        minigameSymbolInfo = "Trigger Bonus\n* 2 symbols on reels 1,2 to trigger\n* pick prize";

        payoutData = Pays(
            "02 03: 0 1 10 25",
            "04 05: 0 2 15 40",
            "06 07: 0 5 20 100",
            "08: 0 5 20 125",
            "09: 2 15 50 200",
            "10: 5 20 100 350",
            "wi bo: 0 0 0 0");

        // Ten strips for five reels make two sets of five. In both sets bo stands only on the
        // first three strips, the reels named to the base constructor.
        reelsData = Strips(
            "08 06 04 07 05 09 04 10 bo 03 07 02 06 07 02 10 06 08 bo 09 06 04 09 03 05",
            "07 09 05 06 bo 03 10 09 02 wi 04 02 09 10 05 02 08 bo 07 08 04 07 bo 10 06 07 05 10 02 03",
            "07 06 bo 05 07 06 bo 07 08 02 10 04 wi 08 05 wi 03 07 05 10 02 03 10 bo 05 09 07 02 10 04",
            "08 02 03 07 02 06 10 05 08 06 10 wi 03 07 02 05 wi 09 07 05 08 09 06 wi 10 07 05 02 07 10 05 04",
            "09 10 03 06 10 05 07 06 09 10 04 08 09 03 07 04 02 08 05 07 10 06 09 04 06 07 05 10 04 05 07 04",
            "08 04 10 06 07 03 05 09 04 10 bo 03 07 02 06 07 03 02 08 04 10 06 08 bo 04 09 08 06 04 09 10 03 05 08 03 04",
            "05 07 09 06 03 bo 10 09 02 wi 04 02 09 05 02 08 10 wi 06 08 04 06 bo 03 06 07 05 02 10 03 06",
            "02 06 bo 05 06 bo 07 04 08 04 02 10 04 wi 08 05 03 wi 05 03 bo 04 05 09 04 02 10 04",
            "02 07 06 03 07 02 06 10 05 08 wi 03 10 07 05 10 06 09 07 05 08 07 06 wi 09 02 07 04 08 02",
            "09 03 06 05 07 06 09 04 08 09 03 07 04 10 02 08 05 07 06 09 04 06 10 07 05 10 04 05 07 04");
    }

    protected override IEnumerable<MachineFeature> DeclareFeatures() => [.. base.DeclareFeatures(), ExtraSpins];

    protected override int freespinReelData => 1;

    /// <summary>
    /// Outside free spins the factor is 1, so a value left over from an earlier round has no
    /// effect.
    /// </summary>
    protected override void SetMultiplier() => creditWinningsMult = spinType == SpinType.FREESPIN ? freegameMult : 1;

    protected override void ActuateResults()
    {
        base.ActuateResults();
        // The reset must come before the raise: a base spin that triggers leaves 1 for the first
        // free spin, while a free spin that triggers again ends at 2.
        if (freespinFeatureTriggered) freegameMult = 1;
        if (spinType == SpinType.FREESPIN) freegameMult = Math.Min(freegameMult + 1, HighestMultiplier);
    }

    protected override void InitReelSpinModifiers()
    {
        base.InitReelSpinModifiers();
        AnticipateLines(24, 10, 4.5m);
    }

    protected override void AddNearMisses() => AddFreespinNearMissToLoss();

    protected override void SetFreespinNearMiss() => AddBonusSymbols([2, 0], 2);

    /// <summary>
    /// Reel indexes start at 0, so these are reels 1 and 2 of the info text.
    /// </summary>
    public override void AddMinigameScatter() => AddBonusSymbols([0, 1], freespinSymbolsToTrigger);

    protected override void PrepareReplay() => freegameMult = 1;
}
