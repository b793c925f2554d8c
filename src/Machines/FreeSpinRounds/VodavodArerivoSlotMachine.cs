/*
 * Plays a five-reel line game that counts losses in a row at one bet level and pays cash back from
 * the fifth on. ActuateResults lets the base class settle the spin, then updates numMisses and
 * missBetLevel, which carry over from spin to spin, and fills minigameHitCreditValue once the
 * streak is long enough. CashBack works out the sum to show from the same two fields. In free
 * spins SetMultiplier raises the multiplier once for each wild.
 */
namespace Brightwin.Machines;

/// <summary>Thirty lines that pay cash back from the fifth loss in a row on; in its free spins every wild triples the win.</summary>
public sealed class VodavodArerivoSlotMachine() : BonusReelsSlotMachine([2, 3, 4], freeSpins: 8, tensionPerReel: 5)
{
    public const int LossesForCashBack = 5, WildFactor = 3;
    const int PricesPaidBack = 5;

    /// <summary>
    /// Rewritten after every spin, won or lost, so it holds the bet level of the latest one.
    /// </summary>
    [Remembered] decimal missBetLevel;

    /// <summary>Losses in a row at one bet, the last spin included.</summary>
    [field: Remembered] public int numMisses { get; set; }

    public override decimal expectedRTP => 0.9467m;

    /// <summary>The wilds tell the multiplier as they land; nothing may give it away before.</summary>
    public override decimal shownMultiplier => 1;

    /// <summary>
    /// Needs the finished totals, so it holds only after the spin has been settled. Cash-back isn't
    /// among the conditions: a spin that pays it still counts as a loss, and the streak runs on.
    /// </summary>
    bool IsLoss => isMainSpin && !freespinFeatureTriggered && jackpotCreditValue == 0
        && lineCreditValues.Total == 0;

    protected override void InitMachineData()
    {
        type = MachineType.VodavodArerivo;
        numberOfReels = 5;
        numberOfRows = 3;
        lineStrings = Lines(PayLines.Thirty);

        minigameSymbolsToTrigger = 1;
        (bigWinSmallFactor, bigWinMediumFactor, bigWinLargeFactor) = (5.5m, 9, 15);

        freespinSymbolInfo = "Trigger Freespins\n* 3 symbols on reels 3,4,5 to trigger 8 spins\n* wilds multiply 3x\n* each freespin symbol grants another spin";
        minigameSymbolInfo = "Force Loss\n* 5 consecutive losses give payback reward";

        payoutData = Pays(
            "02 03: 0 5 10 50",
            "04 05: 0 5 20 100",
            "06 07: 0 10 50 120",
            "08: 0 30 80 150",
            "09: 2 30 80 150",
            "10: 2 50 100 300",
            "wi: 0 0 0 0",
            "bo: 0 0 0 0");

        // Ten strips for five reels make two sets, and free spins use the second. In both, wilds
        // lie only on reels 1 to 3 and bonus symbols only on reels 2 to 4, counted from 0.
        reelsData = Strips(
            "02 10 05 02 09 04 07 02 06 03 05 09 02 10 03 08 05 09 02 04 06 05 03 08",
            "10 07 04 08 06 04 wi 07 05 09 04 06 09 05 10 04 05 07 04 09 06 wi 04 03 07 09 04 02 06 03 08 02 03",
            "06 04 10 05 wi 03 07 10 05 bo 07 02 bo 06 09 02 07 04 wi 06 08 05 02 bo 07 02 03 bo 05 09 03 07 08 02",
            "04 10 09 03 bo 02 08 wi 07 09 04 bo 07 03 06 05 08 06 04 wi 07 10 04 05 bo 08 10 05 02 08 07 05 03 08 02 03 06 09 04 07 03 08",
            "10 09 02 06 09 bo 06 02 10 09 06 05 bo 04 10 03 06 07 04 06 bo 03 02 06 10 05 07 06 04 08 05 04",
            "02 10 05 02 09 04 05 07 02 06 03 05 09 02 05 10 03 08 05 02 09 05 04 06 05 03 08 04",
            "10 07 04 08 06 04 wi 07 05 wi 09 04 06 09 05 10 04 05 07 04 09 06 04 03 07 05 09 04 02 06 03 08 02 03",
            "06 04 10 05 07 03 wi 10 05 07 02 bo 06 09 wi 02 07 04 06 08 05 02 04 07 03 02 bo 05 09 03 07 05 08 02",
            "04 10 09 03 02 08 wi 07 09 04 bo 07 03 06 05 08 06 wi 04 07 10 04 05 bo 08 10 05 02 08 07 05 03 08 02 03 06 09 04 07 03 08",
            "10 09 02 06 09 bo 06 02 05 10 09 06 05 04 10 03 06 07 05 04 06 bo 03 02 06 10 05 07 06 05 04 08 05 04");
    }

    protected override IEnumerable<MachineFeature> DeclareFeatures() =>
    [
        new("cash-back", () => minigameHitCreditValue > 0) { DrawUntil = () => IsLoss, Spins = LossesForCashBack },
        .. base.DeclareFeatures(),
        new("tripling-wilds", () => numWildSymbols > 1 && HasWin) { Inside = "free-spins" },
        new("wilds-for-nothing", () => numWildSymbols > 1 && !HasWin && freespinsGained == 0) { Inside = "free-spins" },
        ExtraSpins,
    ];

    /// <summary>What the loss that completes a streak pays, and each one after it: at the bet of the streak, or else at the selected one.</summary>
    public decimal CashBack => PricesPaidBack * (numMisses > 0 ? PlayPriceForBetLevel(missBetLevel) : currentPlayPrice);

    protected override int freespinReelData => 1;

    protected override void SetMultiplier()
    {
        base.SetMultiplier();
        if (spinType != SpinType.FREESPIN) return;
        for (var wild = 0; wild < numWildSymbols; wild++) IncreaseMultiplier(WildFactor);
    }

    protected override void ActuateResults()
    {
        base.ActuateResults();
        // Has to come before missBetLevel is overwritten, or a change of bet would go unnoticed.
        // After four losses at level 1, a loss at level 2 makes the count 1, not 5.
        if (spinBetLevel != missBetLevel) numMisses = 0;
        missBetLevel = spinBetLevel;
        numMisses = IsLoss ? numMisses + 1 : 0;
        // Paying doesn't reset the count, so the fifth loss pays and so does the sixth, until a
        // spin that is no loss or a new bet level ends the streak.
        if (numMisses >= LossesForCashBack) minigameHitCreditValue = PricesPaidBack * spinBetLevel * betBaseMult;
        HoldBet(numMisses > 0);
    }

    protected override void InitReelSpinModifiers()
    {
        base.InitReelSpinModifiers();
        AnticipateLines(22, 8, 5);
    }

    /// <summary>
    /// Shifts the numbering to the first bonus reel: reel 2 gets what the base class gives for 0,
    /// and reel 4 what it gives for 2.
    /// </summary>
    protected override float? TensionOf(int reel) => base.TensionOf(reel - 2);

    protected override void AddNearMisses() => AddFreespinNearMissToLoss();

    public override void AddMinigameScatter()
    {
        // Forces one loss, which moves the streak on by one; from zero it takes five such spins to
        // reach the cash-back.
        if (spinType != SpinType.FREESPIN) SetLoss();
    }

    protected override void LogSample()
    {
        // The flag is up only while the base class logs, so that the sample shows the cash-back as
        // a feature hit.
        minigameFeatureTriggered = minigameHitCreditValue > 0;
        base.LogSample();
        minigameFeatureTriggered = false;
    }
}
