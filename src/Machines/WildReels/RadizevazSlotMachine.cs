/*
 * Sets up and resolves the spins of a five-reel machine. SetSlotResults draws the reels that are
 * not locked and notes fresh wilds in reelsExpanding. While any are noted, TallyFreespinFeature
 * grants nothing, and ActuateResults fills and locks their reels, tallies the lines again and,
 * outside free spins, adds a respin. Locks therefore pass from spin to spin until a spin that is
 * neither free nor a respin, the win of free spins or a replay clears them. The methods at the end
 * steer the draws for new players and forced losses.
 */
namespace Brightwin.Machines;

/// <summary>A wild grows over its reel, holds it and gives a respin. Free spins come by chance, and keep every wild reel.</summary>
public sealed class RadizevazSlotMachine : SlotMachine
{
    const int freeSpins = 10, firstWildReel = 1, lastWildReel = 3;
    const int chanceScale = 10000, helpingRedraws = 3000, mostWildRedraws = 1000;

    /// <summary>
    /// Redraws that TestRNGControl has asked for because of wilds; it must start at zero for each
    /// spin, or the cap would be used up by earlier ones.
    /// </summary>
    int wildRedraws;

    public override decimal expectedRTP => 0.9267m;

    protected override bool linesUpJackpotSymbols => base.linesUpJackpotSymbols && !SlotsEngine.Instance.debugForceMinigame;

    bool hasNewWild => Array.Exists(reelsExpanding, static expands => expands);

    bool isMainGame => isMainSpin || spinType == SpinType.RESPIN;

    protected override void InitMachineData()
    {
        type = MachineType.Radizevaz;
        numberOfReels = 5;
        numberOfRows = 3;
        lineStrings = Lines(PayLines.TwentyFive);

        freespinSymbolsToTrigger = 1;
        minigameSymbolsToTrigger = 1;
        freespinHitrate = 70;
        freespinSymbolInfo = "Trigger Freespins\n* no symbol -- 1.4% chance to trigger\n* 10 spins, wilds stay expanded";
        minigameSymbolInfo = "Trigger Expanding Wilds\n* wilds appear on reels 2,3,4\n* respin until no new wilds";

        bigWinSmallFactor = 3;
        bigWinMediumFactor = 6;
        bigWinLargeFactor = 14;

        paytableStrings = ["10", "09", "08", "07", "06", "05", "04", "03", "02", "01"];

        payoutData = Pays(
            "01 02: 0 2 5 20",
            "03: 0 2 8 25",
            "04: 0 5 8 30",
            "05: 0 5 10 50",
            "06 07: 0 8 10 70",
            "08 09: 0 10 15 100",
            "10: 0 15 35 300",
            "wi: 0 0 0 0");

        // The wild stands once on each of the three middle strips and on neither outer one.
        // firstWildReel and lastWildReel must match this, and rowToExpandFrom has room for just
        // one wild row a reel.
        reelsData = Strips(
            "04 07 03 06 04 08 03 05 09 02 05 06 01 10 05 06 03 05 07 08 02 01 07 01",
            "05 06 04 10 05 02 07 08 01 09 03 01 09 04 09 04 05 07 03 02 08 wi 02 08 05 07 03 04 08 05 06 10 01 07 04 06 03 05 10 07 01 09 "
                + "10",
            "08 05 06 05 06 07 03 wi 07 03 02 07 08 01 02 10 04 08 01 09 10 05 06 03 05 10 07 03 04 08 05 06 03 01 08 03 07 01 02 06 10 01 "
                + "07",
            "01 10 02 07 02 07 10 04 06 05 09 02 08 03 wi 08 03 08 04 06 05 09 04 05 06 01 07 02 06 07",
            "08 09 02 05 09 04 03 10 05 06 08 03 07 01 03 06 10 01 07 04 06 05");
    }

    protected override void InitReelSpinModifiers()
    {
        base.InitReelSpinModifiers();
        AnticipateLines(11, 3, 3);
    }

    protected override void OneTimeSpinPrep() => wildRedraws = 0;

    protected override void SetSlotResults(int[]? debugStops)
    {
        BeginBoard();
        Array.Clear(reelsExpanding);
        if (spinType is not (SpinType.FREESPIN or SpinType.RESPIN)) Array.Clear(reelsLocked);

        // A locked reel is passed over, so its entry in reelsExpanding stays false and the wild it
        // already holds earns no further respin.
        for (var reel = 0; reel < numberOfReels; reel++)
            if (!reelsLocked[reel])
                DrawReel(reel, debugStops);

        // a new player who is nearly out of credits gets a wild on every reel that can have one
        if (!wish.wantsFeature) return;
        for (var reel = firstWildReel; reel <= lastWildReel; reel++) AddMinigameScatter();
    }

    void DrawReel(int reel, int[]? debugStops)
    {
        stops[reel] = DrawStop(reel, debugStops);
        ShowStop(reel);
        CountReel(reel);
        if (!isMainGame && spinType != SpinType.FREESPIN) return;

        for (var row = 0; row < numberOfRows; row++)
            if (slotResults[reel, row] == SYMBOL_WILD)
                ExpandFrom(reel, row);
    }

    // a reel that counts as winning gets no jackpot symbols
    void ExpandFrom(int reel, int wildRow)
    {
        reelsExpanding[reel] = true;
        rowToExpandFrom[reel] = wildRow;
        for (var row = 0; row < numberOfRows; row++) slotWinningSymbols[reel, row] = true;
    }

    // a wild would grow over the symbols that the player has to see
    protected override void AddJackpotSymbols(int count, bool onLine)
    {
        if (jackpotHit) TakeWildsAway();
        base.AddJackpotSymbols(count, onLine);
    }

    /// <summary>
    /// Puts "01", the last of paytableStrings, where each new wild stood. With reelsExpanding
    /// cleared, hasNewWild is false and ActuateResults neither grows a reel nor adds a respin;
    /// clearing the winning marks opens those reels to jackpot symbols, so this has to come before
    /// the base call.
    /// </summary>
    void TakeWildsAway()
    {
        for (var reel = firstWildReel; reel <= lastWildReel; reel++)
            if (reelsExpanding[reel])
                SetSymbol(reel, rowToExpandFrom[reel], paytableStrings[^1]);
        Array.Clear(reelsExpanding);
        Array.Clear(slotWinningSymbols);
    }

    /// <summary>
    /// Adds one wild a call, on the first middle reel without one, and does nothing once all three
    /// have theirs. That is why SetSlotResults calls it three times: with a wild already on reel 1,
    /// the calls fill reels 2 and 3 and the last changes nothing.
    /// </summary>
    public override void AddMinigameScatter()
    {
        for (var reel = firstWildReel; reel <= lastWildReel; reel++)
        {
            if (HasSymbolInReel(SYMBOL_WILD, reel)) continue;
            var row = RandomSet.singleInRange(0, numberOfRows - 1);
            SetSymbol(reel, row, SYMBOL_WILD);
            ExpandFrom(reel, row);
            return;
        }
    }

    /// <summary>
    /// Free spins come from a draw and not from symbols, so there is nothing to place.
    /// </summary>
    public override void AddFreespinScatter() { }

    protected override void TallyFreespinFeature()
    {
        freespinHitCreditValue = 0;
        // A new wild puts the free spins off, even forced ones: its respin comes first and draws
        // for them again. During free spins isMainGame is false, so they cannot win more.
        freespinFeatureTriggered = isMainGame && !hasNewWild && (DrawsFreeSpins() || SlotsEngine.Instance.debugForceFreespin);
        freespinsGained = freespinFeatureTriggered ? freeSpins : 0;
        anyFeatureHit |= freespinFeatureTriggered;
    }

    /// <summary>
    /// One chance in freespinHitrate: 10000 / 70 is cut to 142, so the numbers 0 to 141 out of
    /// 10000 hit, which is 1.42%.
    /// </summary>
    bool DrawsFreeSpins() => RandomSet.singleInRange(0, chanceScale - 1) < (int)(chanceScale / freespinHitrate);

    protected override void ActuateResults()
    {
        base.ActuateResults();
        // The free spins begin with no reel held, not even those that the respins before them had
        // locked.
        if (freespinFeatureTriggered) Array.Clear(reelsLocked);
        if (!hasNewWild) return;

        for (var reel = 0; reel < numberOfReels; reel++)
        {
            if (!reelsExpanding[reel]) continue;
            reelsLocked[reel] = isAnyReelExpanding = true;
            for (var row = 0; row < numberOfRows; row++) SetSymbol(reel, row, SYMBOL_WILD);
        }

        if (isMainSpin) lastWin = 0;
        // Each respin needs a newly wild reel and only three can turn wild, so at most three
        // follow one paid spin.
        if (isMainGame) InsertToken(SpinType.RESPIN, spinBetLevel, 1);
        // Has to come after the loop, so that the lines count whole wild reels and not the single
        // wilds that were drawn.
        TallyLines();
    }

    protected override void PrepareReplay() => Array.Clear(reelsLocked);

    protected override void AnalyzeRNGControl()
    {
        base.AnalyzeRNGControl();
        wish.control |= runRadizevazFTUX();
    }

    /// <summary>
    /// Takes the inherited help for new players out; AnalyzeRNGControl adds this machine's own in
    /// its place.
    /// </summary>
    protected override SpinControl runFTUX() => SpinControl.NATURAL;

    /// <summary>Lets new players win more often; one who is nearly out of credits gets the feature, or a sure win.</summary>
    SpinControl runRadizevazFTUX()
    {
        if (isSpinChosen || (!SlotsRNGGod.isInFTUX() && !SlotsRNGGod.isInFTUXDropoff())) return SpinControl.NATURAL;
        // Counts down even if the check of the credits below then gives no help.
        if (SlotsRNGGod.extraFTUXSpins > 0) SlotsRNGGod.extraFTUXSpins--;
        if (App.Player.credits >= 2 * Economy.initialCredits) return SpinControl.NATURAL;

        var lowest = lowestPlayPrice;
        // With a lowest price of 10, a player with 49 credits is nearly out and one with 50 is
        // not.
        var isNearlyOut = SlotsRNGGod.isInFTUX() && App.Player.credits < 5 * lowest;
        if (!isNearlyOut || spinType is not (SpinType.NORMAL or SpinType.RESPIN)) return WishForHit();
        if (spinType == SpinType.RESPIN || currentPlayPrice > PlayPriceForBetLevel(Economy.getBet(2))) return wish.Save(lowest, 1000 * currentPlayPrice, helpingRedraws);

        // Makes SetSlotResults put a wild on each middle reel. Respins and dearer bets have left
        // through wish.Save above, so only a cheap normal spin gets this.
        wish.wantsFeature = true;
        return SpinControl.NATURAL;
    }

    static SpinControl WishForHit()
    {
        if (!GameVariant.Current.growingWildsHelpNewPlayers) return SpinControl.NATURAL;
        // Level 9 wishes for a hit in 40 of 100 spins; a level outside 7 to 12 gets 100, so the
        // wish is certain.
        var percent = App.Player.level switch { 7 or 8 => 70, 9 or 10 => 40, 11 or 12 => 20, _ => 100 };
        return RandomSet.singleInRange(1, 100) <= percent ? SpinControl.DESIRE_HIT : SpinControl.NATURAL;
    }

    // a wild pays only after it has grown, and a forced loss must not
    protected override void TestRNGControl()
    {
        base.TestRNGControl();
        // The count rises only for a forced loss that shows a wild. It allows 999 more draws; at
        // the thousandth the board is left as it is, so the redraws come to an end.
        if (numWildSymbols > 0 && (wish.control & SpinControl.FORCE_LOSS) != 0 && ++wildRedraws < mostWildRedraws) wish.rngRetriesLeft = 1;
    }

    protected override IEnumerable<MachineFeature> DeclareFeatures() =>
    [
        new("respin", () => hasNewWild),
        new("second-respin", () => hasNewWild) { Inside = "respin" },
        new("free-spins", () => freespinFeatureTriggered),
        new("free-spins-after-respin", () => freespinFeatureTriggered) { Inside = "respin" },
    ];
}
