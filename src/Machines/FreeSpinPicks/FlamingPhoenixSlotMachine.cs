/*
 * Sets up a slot game of five reels and three rows whose free spin multiplier grows with wins and
 * not with time. SetMultiplier applies currentFreespinMult during free spins, SetFinalPayout moves
 * it one step up once the payout of a free spin is known, and ActuateResults sets it back to 1
 * when free spins trigger. The value carries over between spins, so a losing free spin leaves it
 * where it was.
 */
namespace Brightwin.Machines;

/// <summary>Thirty lines; each free spin that pays raises the multiplier of the next ones by a step.</summary>
public sealed class FlamingPhoenixSlotMachine() : BonusReelsSlotMachine([0, 1, 2, 3, 4], freeSpins: 8, tensionPerReel: 2)
{
    /// <summary>
    /// Takes the values 1, 2, 3, 5 and 8. It must start at 1, since the switch in SetFinalPayout
    /// would send an unlisted value such as 0 straight to 8.
    /// </summary>
    [Remembered] int currentFreespinMult = 1;

    protected override void InitMachineData()
    {
        type = MachineType.FlamingPhoenix;
        numberOfReels = 5;
        numberOfRows = 3;
        lineStrings = Lines(PayLines.Thirty);

        minigameSymbolsToTrigger = 3;
        freespinHitrate = 46.66m;
        minigameHitrate = 85.33m;
        (bigWinSmallFactor, bigWinMediumFactor, bigWinLargeFactor) = (5, 9, 16);

        freespinSymbolInfo = "Trigger Freespins\n* 5 symbols trigger 8 spins\n* each win increases multiplier";
        minigameSymbolInfo = "";

        payoutData = Pays(
            "02: 0 15 30 100",
            "03: 0 15 40 120",
            "04: 0 25 50 150",
            "05: 0 25 60 250",
            "06: 0 30 75 350",
            "07: 0 35 100 400",
            "08: 0 45 120 500",
            "09: 0 50 150 600",
            "10: 5 75 180 1000",
            "wi bo: 0 0 0 0");

        // Two sets of five strips. Each strip carries bo, as the five symbols of the trigger may
        // come from all five reels.
        reelsData = Strips(
            "08 06 04 bo 07 05 09 08 03 10 bo 03 07 02 bo 06 08 05 07 bo 05 02 10 bo 06 08 05 bo 09 05 bo 09 03 bo 08 05 03",
            "07 04 09 bo 05 06 bo 03 10 09 02 wi 04 02 08 bo 10 05 02 08 bo 04 09 bo 07 04 10 bo 04 06 07 05 bo 10 02 03",
            "07 06 bo 04 09 05 07 06 bo 04 07 08 02 bo 10 04 08 bo 05 03 07 bo 04 05 wi 10 02 bo 04 03 10 bo 05 04 07 02 04 10",
            "08 02 bo 03 07 bo 02 06 10 bo 05 08 06 bo 10 03 10 07 02 05 09 07 05 08 09 06 04 10 07 05 02 wi 07 05",
            "09 10 03 bo 06 10 05 08 bo 07 06 09 bo 10 04 bo 09 03 07 08 04 06 07 05 10 02 09 04 06 07 05 10 04 05 07 04",
            "08 06 04 bo 07 05 09 08 03 10 bo 03 07 02 bo 06 08 05 07 bo 05 02 10 bo 06 08 05 bo 09 05 09 03 05 08 03",
            "07 04 09 bo 05 06 bo 03 10 09 02 wi 04 02 08 bo 10 05 02 08 bo 07 04 09 bo 07 04 10 bo 04 06 wi 07 05 10 02 03",
            "07 06 bo 04 05 07 06 bo 04 07 08 02 bo 10 04 08 bo 05 03 07 bo 04 05 wi 10 02 bo 04 03 10 bo 05 04 09 wi 04 07 wi 02 10 04",
            "08 02 bo 03 07 bo 02 06 10 bo 05 08 06 bo 10 04 03 07 02 05 09 04 07 05 08 09 06 04 10 07 05 02 wi 07 10 05 04",
            "09 10 03 bo 06 10 05 bo 07 06 09 bo 10 04 bo 08 09 03 07 04 02 08 05 07 10 06 09 04 06 07 05 10 04 05 07 04");
    }

    protected override IEnumerable<MachineFeature> DeclareFeatures() => [.. base.DeclareFeatures(), ExtraSpins];

    protected override int freespinReelData => 1;

    /// <summary>
    /// A base spin pays once, whatever step the last round ended on.
    /// </summary>
    protected override void SetMultiplier() => creditWinningsMult = spinType == SpinType.FREESPIN ? currentFreespinMult : 1;

    protected override void ActuateResults()
    {
        base.ActuateResults();
        // Applies to a trigger inside a round too, which therefore gives up the steps climbed so
        // far.
        if (freespinFeatureTriggered) currentFreespinMult = 1;
    }

    protected override void SetFinalPayout()
    {
        base.SetFinalPayout();
        // Needs the base call first, which settles finalCreditPayout. Four paying free spins climb
        // from 1 to 2, 3, 5 and 8; further wins stay at 8.
        if (spinType == SpinType.FREESPIN && finalCreditPayout > 0) currentFreespinMult = currentFreespinMult switch { 1 => 2, 2 => 3, 3 => 5, _ => 8 };
    }

    protected override void InitReelSpinModifiers()
    {
        base.InitReelSpinModifiers();
        AnticipateLines(42, 10.5m, 5);
    }

    protected override void AddNearMisses() => AddFreespinNearMissToLoss();

    protected override void PrepareReplay() => currentFreespinMult = 1;
}
