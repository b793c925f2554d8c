/*
 * Runs a machine with two multipliers that climb on wins, one for respins and one for free spins.
 * PrepMachine picks the strips for the kind of spin, and SetMultiplier applies the multiplier that
 * waits for that kind. After the payout is known, SetFinalPayout raises the one for later free
 * spins or grants a respin through GrantRespin. The respin ladder falls back to 1 with a new main
 * spin, the free-spin one with a new trigger or a replay.
 */
namespace Brightwin.Machines;

/// <summary>Fifty lines; every win earns a respin at a higher multiplier, and every free spin that pays raises that of the next ones.</summary>
public sealed class PhoenixDeluxeSlotMachine() : BonusReelsSlotMachine([0, 1, 2, 3, 4], freeSpins: 8, tensionPerReel: 2)
{
    /// <summary>
    /// The top of both ladders, which climb differently: free spins go 1, 2, 3, 4, 5, while respins
    /// go 2, 3, 5 and skip 4.
    /// </summary>
    const int HighestMultiplier = 5;

    /// <summary>From this multiplier on a respin is tense from its start.</summary>
    const int TenseRespinMult = 3;

    /// <summary>Of the next spin of that kind.</summary>
    [Remembered] int currentRespinMult = 1, currentFreespinMult = 1;

    public override decimal expectedRTP => 0.9380m;

    protected override void InitMachineData()
    {
        type = MachineType.PhoenixDeluxe;
        numberOfReels = 5;
        numberOfRows = 4;
        lineStrings = Lines(PayLines.Fifty);

        minigameSymbolsToTrigger = 3;
        (bigWinSmallFactor, bigWinMediumFactor, bigWinLargeFactor) = (4.5m, 8, 15);

        freespinSymbolInfo = "Trigger Freespins\n* 5 symbols trigger 8 spins\n* each win increases multiplier";
        minigameSymbolInfo = "";

        payoutData = Pays(
            "02 03: 0 5 10 50",
            "04: 0 5 15 50",
            "05: 0 10 25 75",
            "06 07: 0 10 50 75",
            "08: 0 10 50 80",
            "09: 0 10 60 80",
            "10: 5 20 75 100",
            "wi: 0 0 0 0",
            "bo: 0 0 0 0");

        // Three sets of five strips, in the order that PrepMachine counts on: main spins, respins,
        // free spins. Respin strips have no bonus symbols, so they can't bring a trigger by
        // themselves. In free spins the three middle reels have four wilds in a row, enough to
        // fill all four rows.
        reelsData = Strips(
            "08 06 04 bo 07 05 09 08 bo 09 10 10 10 10 03 bo 07 05 06 08 bo 07 09 05 02 bo 06 08 05 03 09 02 05 09 03 08 05 03",
            "09 04 07 bo 05 06 08 04 03 09 02 10 10 10 10 wi 04 02 08 bo 05 02 08 04 07 bo 07 03 06 bo 04 07 05 08 02",
            "07 06 bo 04 09 05 07 06 bo 04 10 10 10 10 bo 02 04 08 03 05 09 07 04 wi 05 07 02 bo 04 03 08 09 05 07 02",
            "08 02 bo 06 07 05 bo 06 02 05 10 10 10 10 bo 08 03 06 bo 07 02 05 09 07 05 09 08 03 04 07 05 02 wi 07",
            "09 03 bo 06 05 08 bo 07 06 04 10 10 10 10 05 bo 04 08 09 05 07 04 bo 06 07 02 08 05 09 04 06 07 03 09 07 04",
            "08 06 04 02 07 05 02 09 08 03 04 02 09 10 10 10 10 03 07 04 05 02 06 04 08 02 07 09 04 02 05 06 08 05 03 09 02 05 09 03 08 05 02",
            "09 04 07 05 06 04 03 06 02 10 10 10 10 wi 04 02 08 06 05 02 07 09 04 06 05 08 07 03 05 06 04 07 05 02 07 09 05 06 05",
            "07 06 04 09 05 07 06 04 10 10 10 10 02 04 08 03 05 07 04 05 wi 02 07 04 03 08 04 05 07 02 04",
            "08 02 06 07 05 06 02 05 10 10 10 10 08 03 06 wi 07 02 05 09 07 05 09 08 03 04 07 05 02 07",
            "09 03 06 08 05 07 06 04 10 10 10 10 05 04 08 09 05 07 04 06 07 02 08 05 09 04 06 07 03 09 07 04",
            "08 06 04 bo 02 07 05 bo 02 09 08 bo 03 04 02 09 10 10 10 10 03 07 04 05 02 bo 06 04 08 02 07 09 bo 04 02 05 06 08 05 03 09 02 05 09 "
                + "03 08 05 02",
            "09 04 07 bo 05 06 04 bo 03 06 02 10 10 10 10 04 02 08 06 05 wi wi wi wi 02 07 09 bo 04 06 05 bo 08 07 03 05 06 bo 04 07 05 02 07 09 "
                + "05 06 05",
            "07 06 04 bo 09 05 07 bo 06 04 10 10 10 10 02 04 08 03 bo 05 07 04 05 wi wi wi wi 02 07 04 03 08 bo 04 05 07 02 04",
            "08 02 06 bo 07 05 06 bo 02 05 10 10 10 10 08 03 06 wi wi wi wi 07 02 05 bo 09 07 05 09 08 03 bo 04 07 05 02 07",
            "09 03 06 bo 08 05 07 bo 06 04 10 10 10 10 05 04 08 09 bo 05 07 04 06 bo 07 02 08 05 09 04 02 06 07 03 09 07 04");
    }

    /// <summary>
    /// A respin is told by the token that waits next, the second one by a respin that itself pays.
    /// The search for the first skips boards with a feature hit, because a trigger grants no
    /// respin.
    /// </summary>
    protected override IEnumerable<MachineFeature> DeclareFeatures() =>
    [
        .. base.DeclareFeatures(),
        ExtraSpins,
        new("respin", () => NextToken() == SpinType.RESPIN) { DrawUntil = () => !anyFeatureHit && CalcPayout() > 0 },
        new("second-respin", () => spinType == SpinType.RESPIN && CalcPayout() > 0) { Inside = "respin" },
    ];

    protected override void PrepMachine()
    {
        base.PrepMachine();
        // A main spin ends any chain of respins, so its own win must lead to a respin at 2 again.
        if (isMainSpin) currentRespinMult = 1;
        currentReelData = spinType switch { SpinType.RESPIN => 1, SpinType.FREESPIN => 2, _ => 0 };
    }

    protected override void SetMultiplier() =>
        creditWinningsMult = spinType switch { SpinType.RESPIN => currentRespinMult, SpinType.FREESPIN => currentFreespinMult, _ => 1 };

    protected override void ActuateResults()
    {
        base.ActuateResults();
        // Clears what an earlier round has left. It is tied to the trigger, so wins within the
        // round go on raising the multiplier.
        if (freespinFeatureTriggered) currentFreespinMult = 1;
    }

    protected override void SetFinalPayout()
    {
        // The base must settle finalCreditPayout first, as both rewards depend on it. A spin
        // without a payout stops here: a respin chain gets no further token, and the free-spin
        // multiplier stays where it is, without falling.
        base.SetFinalPayout();
        if (finalCreditPayout <= 0) return;
        if (spinType == SpinType.FREESPIN) currentFreespinMult = Math.Min(currentFreespinMult + 1, HighestMultiplier);
        // Free spins raise their multiplier instead of earning respins, and a win that triggers
        // free spins gets no respin either.
        if ((isMainSpin || spinType == SpinType.RESPIN) && !freespinFeatureTriggered) GrantRespin();
    }

    /// <summary>
    /// The multiplier set here is for the respin just queued, not for the spin that earned it. A
    /// main win gives a respin at 2; if that pays, the next is at 3, then 5, and 5 again for as
    /// long as the chain wins. The payout of the main win is added to the respin total here; that
    /// of a winning respin is not.
    /// </summary>
    void GrantRespin()
    {
        InsertToken(SpinType.RESPIN, spinBetLevel, 1);
        currentRespinMult = currentRespinMult switch { 1 => 2, 2 => 3, _ => HighestMultiplier };
        if (spinType != SpinType.RESPIN) totalRespinPayout += finalCreditPayout;
    }

    protected override void InitReelSpinModifiers()
    {
        base.InitReelSpinModifiers();
        AnticipateLines(42, 10.5m, 5);
    }

    /// <summary>
    /// Adds tension to respins from multiplier 3 on, on top of what the base has set. Reels within
    /// the longest run turn longer, and the later ones are tied to the end of that run. With a run
    /// of 3 at multiplier 3, the first reel's time is set to 3, the next two gain 5 and 6, and the
    /// last two get stopAfterReel 3.
    /// </summary>
    protected override void SetNearHit()
    {
        base.SetNearHit();
        if (spinType != SpinType.RESPIN || currentRespinMult < TenseRespinMult) return;

        var highestSymbolCount = LongestRun();

        for (var reel = 0; reel < numberOfReels; reel++)
        {
            // A reference, so that the changes below reach the array itself.
            ref var modifier = ref reelSpinModifiers[reel];
            (modifier.effect, modifier.effectTiming) = (ReelSpinEffect.FEATURE, ReelSpinEffectTiming.ON_SPIN);

            // Assigned, where the next branch adds to what is there. The second reel gets its
            // extra time even if the run is shorter than 2.
            if (reel == 0) modifier.timeMultiplier = currentRespinMult;
            else if (reel == 1 || reel < highestSymbolCount) modifier.timeMultiplier += reel + 1 + currentRespinMult;
            else modifier.stopAfterReel = highestSymbolCount;
        }
    }

    protected override void AddNearMisses() => AddFreespinNearMissToLoss();

    /// <summary>
    /// The first free spin of a replayed round must pay at 1, whatever the round before has
    /// reached.
    /// </summary>
    protected override void PrepareReplay() => currentFreespinMult = 1;
}
