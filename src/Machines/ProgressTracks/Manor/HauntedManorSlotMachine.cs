/*
 * Sets up a slot machine of five reels and three rows, and changes its strips and winnings with
 * the feature in play. ActuateResults turns a trigger into a number of spins and a feature mode;
 * on the free spins that follow, PrepMachine uses that mode as the number of the strip set and
 * SetMultiplier uses it to triple the wins. The mode keeps its value after the round, so the
 * methods here that read it also check that free spins are running. The scatter methods and
 * SetNearHit work with the feature symbols of the main strips.
 */
namespace Brightwin.Machines;

/// <summary>Two kinds of free spins: ten on low symbols with tripled wins, or five on strips without feature symbols.</summary>
public sealed class HauntedManorSlotMachine : SlotMachine
{
    /// <summary>
    /// The info texts in InitMachineData repeat the ten spins and the factor of three in words, so
    /// they must change along with these.
    /// </summary>
    const int ItemSpins = 10, ItemMultiplier = 3, SpiritSpins = 5;
    const float TensionPerSymbol = 5;

    /// <summary>Its number is that of its strip set. Nothing leads to the last.</summary>
    public enum FeatureMode { Main, ItemCollect, SpiritCollect, CompletionBonus }

    /// <summary>The feature that was started last; it counts only in free spins.</summary>
    [field: Remembered] public FeatureMode featureMode { get; private set; }

    /// <summary>
    /// Goes by the round, while SetMultiplier goes by the type of the spin. Both take
    /// ItemMultiplier, which keeps the shown factor and the paid one alike.
    /// </summary>
    public override decimal shownMultiplier => isInRound && featureMode == FeatureMode.ItemCollect ? ItemMultiplier : 1;

    // lines 0.3524, the spins of the lockets 0.4757, those of the spirits 0.0261
    public override decimal tableRTP => 0.8542m;

    protected override void InitMachineData()
    {
        type = MachineType.HauntedManor;
        numberOfReels = 5;
        numberOfRows = 3;
        // Adds twenty lines to those of the constant. Each has a digit per reel, from 0 to 2 for
        // the three rows; the leading space parts the first from the constant's last.
        lineStrings = Lines(PayLines.Thirty + " 01201 21021 10010 12212 00100 22122 12121 10101 00222 22000 01021 21201 11022 11200 02102 20120 02211 20011 12010 10212");
        hitrateAvg = 0.4478m;
        (freespinSymbolsToTrigger, freespinHitrate, freespinRTP) = (3, 58.88m, 0.3417m);
        (minigameSymbolsToTrigger, minigameHitrate, minigameRTP) = (3, 85.33m, 0.1271m);
        (bigWinSmallFactor, bigWinMediumFactor, bigWinLargeFactor) = (3, 8, 20);
        freespinSymbolInfo = "Trigger Freespins\n* # spins based on # items collected\n* expanding wilds\n* collect spirits";
        minigameSymbolInfo = "Trigger Item Collect\n* 3 symbols trigger 10 spins\n* collect items\n* all wins x3";
        // Symbols before a colon share the figures after it. The wild and both feature symbols pay
        // nothing by this table.
        payoutData = Pays(
            "02: 0 0 0 0",
            "03: 0 10 20 65",
            "04 05: 0 15 25 70",
            "06: 0 20 35 75",
            "07 08: 0 20 40 80",
            "09: 0 30 60 90",
            "10: 0 40 70 100",
            "wi bo mg: 0 0 0 0");
        // Four sets of five strips, one strip per reel, in the order of FeatureMode. The second
        // set holds just 03 to 06, and the third has neither mg nor bo. Adding, removing or moving
        // a strip shifts the later sets, and PrepMachine would then pick wrong ones.
        reelsData = Strips(
            "07 04 03 mg 06 10 05 03 09 04 07 08 05 mg 09 06 03 08 05 mg 04 08 05 09 03 04 08 05 04",
            "05 09 08 03 bo 04 06 03 07 bo 05 06 08 03 04 06 wi 09 10 04 07 08 04 bo 09 03 07 05 06 10 05 03 10 04 03 07 06 05 03 10 04",
            "08 03 06 05 mg 03 09 06 08 03 05 04 mg 03 10 wi 07 04 03 10 06 04 07 bo 03 10 06 04 bo 10 03 09 05 04 07 06 04",
            "04 10 05 03 bo 09 08 04 05 bo 10 07 06 04 09 06 wi 10 05 04 08 bo 04 07 05 06 bo 07 04 08 06 03 10 07 03 08 06 09 03",
            "10 05 04 08 05 mg 04 07 09 06 04 07 mg 05 05 09 03 07 10 05 04 09 mg 07 03 06 09 03 08 05 09 03 07 04 10 08 06 03",
            "05 04 03 04 06 05 05 03 06 04 04 06 05 03 05 06 03 05 05 06 04 06 05 03 03 04 06 05 04",
            "05 06 03 03 04 06 03 04 05 05 06 05 03 04 06 04 04 05 04 06 05 03 04 05 03 04 06 05 06 06 05 03 04 04 03 04 06 05 03 04 04",
            "03 03 06 05 03 03 06 05 03 05 04 05 03 04 04 06 04 03 05 06 04 06 05 03 05 06 04 04 06 03 06 05 04 04 06 04",
            "04 03 05 03 03 03 04 05 03 04 03 06 04 03 06 04 04 05 04 03 05 04 03 05 06 04 04 04 06 06 03 04 06 04 03 04 06 04 03",
            "03 05 04 03 05 03 04 03 04 06 04 04 04 05 05 03 03 05 05 05 04 04 04 03 03 06 06 03 06 05 06 03 04 04 04 04 06 03",
            "07 04 03 08 06 10 05 03 09 04 07 08 05 08 09 06 03 08 05 08 04 08 05 09 03 04 08 05 04",
            "05 09 08 03 08 04 06 03 07 08 05 06 08 03 04 06 wi 04 06 04 07 08 04 09 03 07 05 06 10 05 03 10 04 03 07 06 05 03 10 04",
            "08 03 06 05 07 03 09 06 08 03 05 04 08 03 10 07 wi 10 07 10 06 04 07 08 03 10 06 04 08 10 03 09 05 04 07 06 04",
            "04 10 05 03 07 09 08 04 05 07 10 07 06 09 04 06 wi 04 06 04 08 09 04 07 05 06 08 07 04 08 06 03 10 07 03 08 06 09 03",
            "10 05 04 08 05 07 04 07 09 06 04 07 09 05 05 09 03 07 10 05 04 09 09 07 03 06 09 03 08 05 09 03 07 04 10 08 06 03",
            "02 04 03 02 06 02 05 03 02 04 02 02 05 06 02 06 03 02 05 03 02 04 02 05 03 06 03 04 02 05 04 02 06 06",
            "05 02 02 03 02 04 wi 06 03 02 02 05 06 02 02 04 06 wi 02 02 04 03 02 02 04 02 03 02 02 05 06 02 05 03 02 04 03 wi 06 06 05 03 "
                + "04",
            "02 03 06 05 02 03 02 wi 06 02 03 05 04 wi 02 03 02 wi 02 04 03 02 wi 06 04 02 02 03 02 06 04 02 02 03 02 05 04 02 06 04 06",
            "04 02 02 03 05 02 02 04 wi 05 02 02 04 wi 06 02 02 06 wi 02 05 04 02 02 04 02 05 06 02 02 04 02 03 06 03 06 03",
            "02 05 04 02 05 02 04 02 02 06 04 02 02 05 05 02 03 02 02 05 04 02 02 06 03 02 02 03 02 05 06 03 06 04 06 03 06");
    }

    protected override void InitReelSpinModifiers()
    {
        base.InitReelSpinModifiers();
        AnticipateLines(11, 3, 3);
    }

    protected override void PrepMachine()
    {
        base.PrepMachine();
        // Relies on the order of the enum: SpiritCollect is 2 and so selects the third set. Other
        // spins keep what the base has prepared.
        if (spinType == SpinType.FREESPIN) currentReelData = (int)featureMode;
    }

    protected override void SetMultiplier() =>
        creditWinningsMult = spinType == SpinType.FREESPIN && featureMode == FeatureMode.ItemCollect ? ItemMultiplier : 1;

    protected override void SetNearHit()
    {
        // The strips of both free spin modes hold no bo, so there is nothing to build tension for.
        if (spinType == SpinType.FREESPIN) return;
        var found = 0;
        for (var reel = 0; reel < numberOfReels; reel++)
        {
            // Tested before this reel is counted, so the tension comes from the reels to its left.
            // With finds on reels 1 and 2, reel 3 gets 5 * 2 = 10.
            if (found >= 2) AnticipateBonus(reel, TensionPerSymbol * found);
            if (ExciteSymbols(reel, SYMBOL_FREESPIN)) found++;
        }
    }

    protected override void ActuateResults()
    {
        // The order decides when both features trigger at once: the second line overwrites the
        // first, which leaves five spins of SpiritCollect. Both stand before the base call so that
        // it runs with the new values.
        if (minigameFeatureTriggered) (freespinsGained, featureMode) = (ItemSpins, FeatureMode.ItemCollect);
        if (freespinFeatureTriggered) (freespinsGained, featureMode) = (SpiritSpins, FeatureMode.SpiritCollect);
        base.ActuateResults();
    }

    public override void AddMinigameScatter()
    {
        // These are the reels whose main strips carry mg. Three symbols are needed at one per
        // reel, so each of the three reels must take part.
        if (isMainSpin) AddOnePerReel(SYMBOL_MINIGAME, [0, 2, 4], minigameSymbolsToTrigger);
    }

    public override void AddFreespinScatter()
    {
        // Here the main strips with bo are those of reels 1, 2 and 3; the list must follow any
        // change to the strips.
        if (isMainSpin) AddOnePerReel(SYMBOL_FREESPIN, [1, 2, 3], freespinSymbolsToTrigger);
    }
}
