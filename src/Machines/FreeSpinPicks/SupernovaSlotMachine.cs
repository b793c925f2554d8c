/*
 * Runs a slot machine in three modes: paid spins at 1x, free spins at 10x and super spins at 100x.
 * OneTimeSpinPrep fixes the multiplier of a spin and uses up a super spin, and PrepMachine picks
 * the strips. TallyFreespinFeature then notes whether a free spin has won super spins, and
 * ActuateResults turns that note into the mode of the spins that follow. The count and the mode
 * are marked Remembered, while the multiplier and the note are worked out again for each spin.
 */
namespace Brightwin.Machines;

/// <summary>Fifty lines; its free spins pay ten times, and bonus symbols within them bring super spins that pay a hundred times.</summary>
public sealed class SupernovaSlotMachine() : BonusReelsSlotMachine([0, 1, 2], freeSpins: 10, tensionPerReel: 0)
{
    /// <summary>
    /// SupernovaFreeSpinUI compares the count with this number to see that no super spin has begun.
    /// </summary>
    public const int SuperSpins = 5;
    const int FreeMultiplier = 10, SuperMultiplier = 100;

    /// <summary>
    /// Set by the tally of a free spin that wins super spins, and cleared when ActuateResults has
    /// made them the current mode.
    /// </summary>
    bool freespinFeatureDoubleTriggered;
    decimal supernovaMultiplier = 1;

    /// <summary>Super spins that haven't begun yet.</summary>
    [field: Remembered] public int superSpinCount { get; private set; }

    /// <summary>From the end of the spin that wins super spins to the end of the last one.</summary>
    [field: Remembered] public bool superSpinEngaged { get; private set; }

    public override (string Symbol, string TextKey)[] symbolsInShort =>
        [(SYMBOL_WILD, "all_wilds_info"), (SYMBOL_FREESPIN, "reel_supernova_bo_info1"), (SYMBOL_FREESPIN, "reel_supernova_bo_info2")];

    public override decimal expectedRTP => 0.9364m;

    public override int freespinPrizeMult => FreeMultiplier;

    /// <summary>
    /// Speaks of the spin being played, while superSpinEngaged may already speak of the next: after
    /// the last super spin's ActuateResults this is still true and superSpinEngaged is false.
    /// </summary>
    public bool IsSuperSpin => supernovaMultiplier == SuperMultiplier;

    protected override SpinSample sampleOfFreeSpin => IsSuperSpin ? sampleFG_Respin : sampleFG;

    protected override void InitMachineData()
    {
        type = MachineType.Supernova;
        numberOfReels = 5;
        numberOfRows = 4;
        lineStrings = Lines(PayLines.Fifty);
        paytableStrings = ["10", "09", "08", "07", "06", "05", "04", "03", "02", "01"];

        minigameSymbolsToTrigger = 1;
        (bigWinSmallFactor, bigWinMediumFactor, bigWinLargeFactor) = (2, 5, 15);

        freespinSymbolInfo = "Trigger Freespins\n* 3 bonus symbols = 10 spins with 10x\n* 3 more symbols = 5 spins with 100x";
        minigameSymbolInfo = "";

        payoutData = Pays(
            "01 02: 0 2 5 15",
            "03 04: 0 3 8 20",
            "05: 0 5 8 25",
            "06 07: 0 5 10 30",
            "08: 0 5 15 40",
            "09: 0 8 25 75",
            "10: 0 10 35 100",
            "bo wi: 0 0 0 0");

        // Fifteen strips make three sets of five reels, for paid, free and super spins in this
        // order; PrepMachine picks the second or third by index 1 or 2. The symbol bo stands only
        // on the first three reels of the first two sets. The third set has none, so its strips
        // can't bring further super spins.
        reelsData = Strips(
            "07 02 06 01 04 08 08 08 08 01 05 03 02 07 01 bo 06 01 04 06 01 04 03 06 04 bo 02 03 05 06",
            "05 04 06 02 03 08 08 08 08 02 01 05 07 02 bo 03 01 04 wi 02 06 03 05 02 wi 03 06 02 01 bo 03 06 05 02 01 07 04 01 06 02",
            "01 02 05 06 03 08 08 08 08 04 06 05 03 02 bo 05 07 06 03 wi 01 03 05 04 bo 06 04 03 07 wi 01 05 04 02 06 05",
            "02 03 06 02 01 08 08 08 08 03 06 04 01 02 06 05 03 wi 01 02 03 07 06 03 wi 01 07 04 02 wi 03 05 02 01 03 06",
            "02 07 05 01 02 08 08 08 08 01 05 07 04 03 07 04 wi 05 02 03 07 wi 01 05 07 06 03 02 01 06 07 02 01 04 05 02 07 03",
            "07 02 06 01 04 09 09 09 09 01 05 03 bo 02 08 07 01 bo 06 08 01 04 06 08 01 04 bo 03 06 04 bo 02 03 05 06 08 01 04 06 01 02 07 05 03",
            "05 04 06 02 03 09 09 09 09 02 01 05 07 02 bo 03 01 04 wi wi wi wi wi 02 06 03 05 08 02 bo 03 06 08 02 01 bo 03 06 05 02 bo 01 07 04 bo 01 06 02",
            "01 02 05 06 03 09 09 09 09 04 06 05 03 02 bo 05 07 06 03 wi wi wi wi wi wi 01 03 05 04 bo 06 04 08 03 bo 07 08 01 05 04 02 08 06 05",
            "02 03 06 02 01 09 09 09 09 03 06 04 01 02 06 05 03 wi wi wi wi 01 02 03 07 06 04 03 01 07 04 02 07 03 05 07 02 08 05 07 01 03 06 05 07 04 05 07 04 05 07 08",
            "02 07 05 01 02 09 09 09 09 01 05 07 04 03 07 04 wi wi wi wi 05 02 03 07 01 05 07 06 03 08 02 01 06 07 02 08 01 04 05 02 07 03 08",
            "07 02 06 01 04 10 10 10 10 03 01 05 07 03 02 09 07 01 03 06 01 04 07 03 09 06 01 04 07 03 08 07 04 09 06 03 07 02 08 03 05 06 03",
            "05 04 06 02 03 10 10 10 10 10 02 01 05 07 02 08 03 01 04 wi wi wi wi 02 06 09 03 05 02 09 03 06 02 08 09 01 03 06 05 08 02 01 07 04 08 01 06 02",
            "01 02 05 06 03 10 10 10 10 10 10 04 06 05 03 02 05 07 06 03 wi wi wi wi 01 09 03 08 05 04 09 06 04 03 09 08 07 01 05 04 02 06 05",
            "02 03 06 02 01 10 10 10 10 10 10 10 03 06 04 01 02 06 05 03 wi wi wi wi 01 02 03 08 07 06 03 09 01 07 08 04 09 02 03 05 02 09 01 03 06 09",
            "02 07 05 01 02 10 10 10 10 10 10 01 05 07 04 03 07 04 wi wi wi wi 05 02 03 07 09 08 01 05 07 06 03 09 02 01 06 07 08 02 01 04 08 05 02 07 03");
    }

    protected override IEnumerable<MachineFeature> DeclareFeatures() =>
        [.. base.DeclareFeatures(), new("super-spins", () => superSpinEngaged) { Inside = "free-spins", DrawUntil = () => freespinFeatureDoubleTriggered }];

    protected override void OneTimeSpinPrep()
    {
        // The multiplier has to be set before the next line, for IsSuperSpin reads it. With 5
        // super spins won, the first one leaves 4 and the fifth leaves 0.
        supernovaMultiplier = spinType != SpinType.FREESPIN ? 1 : superSpinEngaged ? SuperMultiplier : FreeMultiplier;
        if (IsSuperSpin) superSpinCount--;
    }

    protected override void PrepMachine()
    {
        base.PrepMachine();
        // Comes after the base call, so that this choice of strips is the one that stands. Other
        // spins keep what the base has set.
        if (spinType == SpinType.FREESPIN) currentReelData = superSpinEngaged ? 2 : 1;
    }

    protected override void TallyFreespinFeature()
    {
        base.TallyFreespinFeature();
        // The base has to tally first, for this reads the gain that it leaves. The note is written
        // anew at each tally, so a spin without a gain also clears it.
        freespinFeatureDoubleTriggered = spinType == SpinType.FREESPIN && freespinsGained > 0;
        // Whatever the base has granted, a win within free spins becomes 5; a win in a paid spin
        // keeps the number from the base.
        if (freespinFeatureDoubleTriggered) freespinsGained = SuperSpins;
    }

    protected override void SetMultiplier() => creditWinningsMult = supernovaMultiplier;

    protected override void ActuateResults()
    {
        // The mode ends once the count is 0, which is after the fifth super spin. Otherwise a
        // noted win starts it, with the 5 that the tally left in freespinsGained. As the count was
        // lowered at the start of the spin, the winning spin itself uses up none of them.
        if (superSpinEngaged) superSpinEngaged = superSpinCount > 0;
        else if (freespinFeatureDoubleTriggered) (freespinFeatureDoubleTriggered, superSpinEngaged, superSpinCount) = (false, true, freespinsGained);
        base.ActuateResults();
    }

    protected override void SetNearHit() => AnticipateBonusOnFirstThreeReels();

    protected override void InitReelSpinModifiers()
    {
        base.InitReelSpinModifiers();
        AnticipateLines(6, 3, 2);
    }

    protected override void AddNearMisses() => AddFreespinNearMissToLoss();

    /// <summary>
    /// Overridden to do nothing, so a call leaves the reels as they are.
    /// </summary>
    public override void AddMinigameScatter() { }

    /// <summary>Also works in one of five free spins, but never in a super spin.</summary>
    public override void AddFreespinScatter()
    {
        // Nothing is added when this spin has already won super spins.
        if (freespinFeatureDoubleTriggered || IsSuperSpin) return;
        // A draw from 0 to 4 must give 0 in a free spin; in other spins the first condition holds
        // and no number is drawn. The symbols go on the first three reels, the only ones whose
        // strips carry bo.
        if (spinType != SpinType.FREESPIN || RandomSet.singleInRange(0, 4) == 0) AddOnePerReel(SYMBOL_FREESPIN, [0, 1, 2], freespinSymbolsToTrigger);
    }
}
