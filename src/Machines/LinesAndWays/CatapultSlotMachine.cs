/*
 * Builds a slot machine on one number, cannonSets, from which the reels in play, the line count
 * and the strip set all follow. PrepMachine clears it outside free spins, then picks the strips
 * and locks the closed reels by it. The tally judges the bonus symbols, and ActuateResults moves
 * the stage up or back to 0 for the spin that follows. The reel and line counts change as soon as
 * the stage does, while strips and locks wait for the next PrepMachine.
 */
namespace Brightwin.Machines;

/// <summary>Three reels and five lines; in free spins three more bonus symbols open the fourth reel, and then the fifth.</summary>
public sealed class CatapultSlotMachine : SlotMachine
{
    /// <summary>
    /// The last stage doubles as the index of the last strip set, so a further stage needs five
    /// more strips as well as its own line count.
    /// </summary>
    const int baseReels = 3, baseLines = 5, freeSpins = 15, lastStage = 3;

    readonly int[] bonusReels = [0, 1, 2];

    /// <summary>The stage: 0 in paid spins, 1 as free spins begin, 2 with four reels, 3 with five. It is the strip set too.</summary>
    [field: Remembered] public int cannonSets { get; set; }

    /// <summary>
    /// Stages 0 and 1 both give three reels, since 0 + 2 and 1 + 2 do not exceed the base; stage 2
    /// gives four and stage 3 gives five.
    /// </summary>
    public override int reelsInPlay => Math.Max(baseReels, cannonSets + 2);

    public override int numberOfLines => cannonSets switch { 2 => 10, lastStage => 20, _ => baseLines };

    // until the first spin it counts those of the last stage too
    public override int linesPlayed => spinType == SpinType.NONE ? baseLines : numberOfLines;

    public override int jackpotRowLength => baseReels;

    public override decimal betBaseMult => 5;

    public override (string Symbol, string TextKey)[] symbolsInShort =>
        [(SYMBOL_FREESPIN, "reel_catapult_bo_info"), (SymbolTransitionInfo.AdditionalInfo, "reel_catapult_addinfo")];

    public override decimal expectedRTP => 0.9475m;

    /// <summary>Whether bonus symbols bring anything: the last free spin has none after it for which a reel could open.</summary>
    public bool bonusCounts => spinType != SpinType.FREESPIN || NextToken() == SpinType.FREESPIN;

    /// <summary>
    /// Depends on NextToken during free spins, so the answer holds only for the moment of asking.
    /// On the last free spin it is false however many bonus symbols have landed.
    /// </summary>
    bool showsThreeBonus => bonusCounts && numFreespinSymbols >= freespinSymbolsToTrigger;

    protected override void InitMachineData()
    {
        type = MachineType.Catapult;
        numberOfReels = 5;
        numberOfRows = 3;
        // The order matters, because a smaller line count uses the front of this list. The first
        // five differ within their first three digits (111, 000, 222, 012, 210), so three reels
        // never play the same way twice.
        lineStrings = Lines("11111 00000 22222 01210 21012 10001 12221 00122 22100 12101 "
            + "10121 00200 22022 01010 21212 11011 11211 02120 20102 02220");

        freespinSymbolsToTrigger = 3;
        minigameSymbolsToTrigger = 1;
        freespinSymbolInfo = "Trigger Freespins\n* 3 symbols = 15 free spins\n* 3 symbols again unlocks a reel";
        minigameSymbolInfo = "";

        bigWinSmallFactor = 4;
        bigWinMediumFactor = 10;
        bigWinLargeFactor = 15;

        paytableStrings = ["10", "09", "08", "07", "06", "05", "04", "03"];

        payoutData = Pays(
            "03: 1 5 25 75",
            "04: 1 5 25 75",
            "05: 0 5 25 100",
            "06: 0 5 30 100",
            "07: 0 10 40 150",
            "08: 0 10 50 200",
            "09: 2 15 75 200",
            "10: 2 15 100 1000",
            "02 wi bo: 0 0 0 0");

        // Twenty strips make four sets of five reels, one set for each stage. The bonus symbol is
        // on the first three reels only, and the last set has none, as no reel is left to open.
        // The first reel carries three of them in the paid set and six in the set of stage 1.
        reelsData = Strips(
            "09 03 bo 06 05 bo 08 06 07 bo 04 03 09 04 06 07 05 09 06 05 10 04 07 10",
            "08 05 wi 09 10 wi 06 08 05 10 07 06 bo 05 07 06 03 08 05 07 wi 04 08 10 bo 03 09 04 bo 07 03 04",
            "09 04 wi 07 05 wi 08 10 06 08 10 05 bo 07 08 03 06 bo 08 07 wi 08 06 07 bo 10 03 07 10 04 09 03 04 07 06",
            "05 08 wi 10 06 05 08 07 04 06 07 08 03 05 09 08 06 09 07 05 wi 08 04 05 07 10 06 05 07 09 03 04 10 07 03",
            "05 wi 08 10 06 wi 05 08 07 06 10 03 07 05 wi 06 10 03 05 08 10 04 07 09 05 08 07 04 05 08 07 03 04 07 09 06",
            "09 03 bo 06 05 bo 08 06 07 bo 04 03 bo 09 04 06 bo 07 05 09 bo 06 05 10 04 07 10",
            "08 05 wi 09 10 wi 06 08 05 bo 10 07 06 bo 05 07 bo 06 03 bo 08 05 07 wi 04 08 10 bo 03 09 04 bo 07 03 04",
            "09 04 wi 07 05 wi 08 10 06 bo 08 10 05 bo 07 08 03 06 bo 08 07 wi 08 06 07 bo 10 03 07 bo 10 04 bo 09 03 04 07 06",
            "05 08 wi 10 06 05 08 07 04 06 07 08 03 05 09 08 06 09 07 05 wi 08 04 05 07 10 06 05 07 09 03 04 10 07 03",
            "05 wi 08 10 06 wi 05 08 07 06 10 03 07 05 wi 06 10 03 05 08 10 04 07 09 05 08 07 04 05 08 07 03 04 07 09 06",
            "09 03 bo 06 05 bo 08 06 07 bo 04 03 bo 09 04 06 bo 07 05 09 06 bo 05 10 04 07 10",
            "08 05 wi 09 10 wi 06 08 05 bo 10 07 06 bo 05 07 06 03 bo 08 05 07 wi 04 08 10 bo 03 09 04 bo 07 03 bo 04",
            "09 04 wi 07 05 wi 08 10 06 bo 08 10 05 bo 07 08 03 06 bo 08 07 wi 08 06 07 bo 10 03 07 bo 10 04 09 03 04 07 06",
            "05 08 wi 10 06 wi 08 07 04 06 07 08 03 05 09 08 06 10 07 wi 08 04 07 10 06 07 09 03 04 10 07 03",
            "05 wi 08 10 06 wi 05 08 07 06 10 03 07 05 wi 06 10 03 05 08 10 04 07 09 05 08 07 04 05 08 07 03 04 07 09 06",
            "09 03 10 06 05 09 10 03 06 07 10 03 04 09 04 06 09 07 03 05 10 04 06 08 05 03 07",
            "08 05 wi 09 10 wi 06 08 05 10 07 06 10 09 05 07 06 03 09 08 05 07 wi 04 08 10 03 04 07 03 04",
            "09 04 wi 07 05 wi 08 10 05 08 10 06 05 07 09 06 03 08 06 09 08 05 03 08 07 05 06 10 03 07 10 04 06 07 09 04 07 06",
            "05 08 wi 10 06 05 08 07 04 06 07 08 03 05 09 08 06 09 07 05 wi 08 04 05 07 10 06 05 07 09 03 04 10 07 03",
            "05 wi 08 10 06 wi 05 08 07 06 10 03 07 05 wi 06 10 03 05 08 10 04 07 09 05 08 07 04 05 08 07 03 04 07 09 06");

        // all that is sized by the number of lines on entry must have room for every one of them
        cannonSets = lastStage;
    }

    protected override void InitFocusPageInfo()
    {
        var jackpot = $"{baseReels} " + Localization.Localize("js_paytable_info", "[2BE915]Jackpot[-] Symbols wins a Jackpot");
        paytableFocusPageInfo.Add(new(SYMBOL_JACKPOT_STD, jackpot, Localization.Localize("jackpot", "JACKPOT")));
        paytableFocusPageInfo.Add(WildPageInfo);
    }

    protected override void InitLinePageInfo() => paytableLineInfo.AddRange(
        LinesPage(baseLines, baseReels, "5 LINES"),
        LinesPage(10, 4, "FREE SPINS with 4 REELS - 10 LINES"),
        LinesPage(20, 5, "FREE SPINS with 5 Reels - 20 LINES"));

    /// <summary>
    /// Cuts each line to the reels shown: 01210 becomes 012 for three reels and 0121 for four.
    /// </summary>
    LineInfo LinesPage(int count, int reels, string header) => new(0, count, "", header) { lines = [.. lineStrings.Select(line => line[..reels])] };

    protected override void PrepMachine()
    {
        // The stage must be settled before the strips and locks are read from it. At stage 2 the
        // fourth reel (index 3) is free and the fifth stays locked.
        base.PrepMachine();
        if (spinType != SpinType.FREESPIN) cannonSets = 0;
        currentReelData = cannonSets;
        for (var reel = baseReels; reel < numberOfReels; reel++) reelsLocked[reel] = reel >= reelsInPlay;
    }

    protected override void TallyLines() => TallyAllLinesInPlay();

    protected override void TallyFreespinFeature()
    {
        // Three bonus symbols pay no credits of their own. During free spins they add no spins
        // either: they are still marked as a win, and their effect is the stage that
        // ActuateResults opens.
        freespinHitCreditValue = 0;
        freespinFeatureTriggered = showsThreeBonus && spinType != SpinType.FREESPIN;
        freespinsGained = freespinFeatureTriggered ? freeSpins : 0;
        anyFeatureHit |= freespinFeatureTriggered;
        if (showsThreeBonus) MarkScatterWin(SYMBOL_FREESPIN);
    }

    protected override void ActuateResults()
    {
        base.ActuateResults();
        // The end of the free spins comes first, so the stage falls to 0 instead of rising. A paid
        // spin is at stage 0 and passes to the second branch, where three bonus symbols lead to
        // stage 1.
        if (cannonSets >= 1 && NextToken() != SpinType.FREESPIN) cannonSets = 0;
        else if (showsThreeBonus) OpenNextStage();
    }

    public override void RetryFreespins()
    {
        // Once a retry has been counted, neither the base retry nor the step to the next stage
        // happens.
        if (freespinRetryCount > 0) return;
        base.RetryFreespins();
        OpenNextStage();
    }

    /// <summary>
    /// Stops at the last stage, beyond which there is neither a reel to open nor a strip set to
    /// select.
    /// </summary>
    void OpenNextStage() => cannonSets = Math.Min(cannonSets + 1, lastStage);

    protected override void InitReelSpinModifiers()
    {
        base.InitReelSpinModifiers();
        AnticipateLinesFrom(1, 11, 2);
        AnticipateLinesFrom(2, 5, 4);
    }

    protected override void SetNearHit()
    {
        if (bonusCounts) AnticipateBonusOnFirstThreeReels();
    }

    protected override void AddNearMisses() => AddFreespinNearMissToLoss();

    protected override void SetFreespinNearMiss()
    {
        // One short of the trigger: two bonus symbols over the first three reels, and only outside
        // free spins.
        if (spinType != SpinType.FREESPIN) AddOnePerReel(SYMBOL_FREESPIN, bonusReels, freespinSymbolsToTrigger - 1);
    }

    public override void AddMinigameScatter() { }

    public override void AddFreespinScatter()
    {
        // Nothing is added at the last stage, in keeping with its strips, which hold no bonus
        // symbol.
        if (cannonSets < lastStage) AddOnePerReel(SYMBOL_FREESPIN, bonusReels, freespinSymbolsToTrigger);
    }

    public override void RunJackpotSystem()
    {
        SelectJackpot();
        RunJackpot3ReelMultiLine();
    }

    protected override IEnumerable<MachineFeature> DeclareFeatures() =>
    [
        .. base.DeclareFeatures(),
        new("fourth-reel", () => cannonSets == 2) { Inside = "free-spins", Switch = DebugSwitch.Freespin },
        new("fifth-reel", () => cannonSets == lastStage) { Inside = "fourth-reel", Switch = DebugSwitch.Freespin },
    ];
}
