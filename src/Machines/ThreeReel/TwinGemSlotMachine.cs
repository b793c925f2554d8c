/*
 * Runs a three-reel machine whose board may be replaced by a nudge. PrepMachine picks the set of
 * reels, TallyLines judges the lines through ThreeSymbolRule and Judge, and TallyFreespinFeature
 * draws for free spins. ActuateResults then looks for arrow bars beside the line: if there are
 * any, it drops the wins and the trigger, locks the other reels and inserts a respin.
 * SetFinalPayout passes this on in nudging, so that the next PrepMachine keeps the same reels.
 */
namespace Brightwin.Machines;

/// <summary>
/// One line on four sets of reels. Bars with an arrow are nudged onto it by a free respin, and five free spins on three
/// lines come by chance, without a symbol.
/// </summary>
public sealed class TwinGemSlotMachine : SlotMachine
{
    /// <summary>
    /// The first stands between the symbols on the strips of paid spins; the second pays even when
    /// it stands alone on a line.
    /// </summary>
    const string Blank = "01", floatingSymbol = "02";
    const int LineRow = 1, FreeSpinSet = 4, FreeSpins = 5, TriggerDraws = 10000;

    readonly RandomSet mainGameReelRoller = Odds.From(0, 45, 17, 18, 20);

    /// <summary>The pays of each key for a line with one or two wilds.</summary>
    readonly Dictionary<string, int[]> paysWithWild = [];

    ThreeSymbolRule rule;

    /// <summary>The set of reels of the last paid spin, which its nudge keeps.</summary>
    [Remembered] int nudgedReelData;

    /// <summary>How many reels the last board has sent on.</summary>
    int nudgeSteps;

    public TwinGemSlotMachine() => SetSlotResults([11, 7, 7]);

    public override decimal betBaseMult => 1;

    public override decimal scatterPayoutMult => 1;

    /// <summary>
    /// Three lines count from the moment a free spin is next until the last one has come to rest,
    /// and one line otherwise.
    /// </summary>
    public override int linesPlayed => IsInFreeSpins ? numberOfLines : 1;

    protected override int firstPayCount => 1;

    protected override string crowdedBlank => Blank;

    /// <summary>
    /// The second half covers the last free spin, when no further free-spin token is waiting but
    /// the engine is still busy with it.
    /// </summary>
    bool IsInFreeSpins => NextToken() == SpinType.FREESPIN || (spinType == SpinType.FREESPIN && !SlotsEngine.Instance.IsIdle);

    protected override bool changesAtStop => WillNudge;

    bool WillNudge => NudgeOf(0) != 0 || NudgeOf(1) != 0 || NudgeOf(2) != 0;

    protected override void InitMachineData()
    {
        type = MachineType.TwinGem;
        numberOfReels = 3;
        numberOfRows = 3;
        // The middle row must stay first, because TallyLines pays only the first line outside free
        // spins.
        lineStrings = Lines("111 000 222");
        // The rule keeps each answer by the three symbols, so Judge may depend only on them and on
        // the tables set here, not on the bet or the kind of spin.
        rule = new(this, Judge);

        hitrateAvg = 0.1597m;
        freespinSymbolsToTrigger = 1;
        freespinHitrate = 148;
        freespinRTP = 0.2621m;
        freespinSymbolInfo = "Trigger Freespins\n* no symbol -- 0.675% chance to trigger\n* 5 spins";
        minigameSymbolsToTrigger = 1;
        minigameHitrate = 87.79m;
        minigameRTP = 0.2454m;
        minigameSymbolInfo = "Get Wild on reel 3\n* wild multiplies payout by 2x";

        bigWinSmallFactor = 10;
        bigWinMediumFactor = 20;
        bigWinLargeFactor = 50;

        paytableStrings = ["12", "05", "04", "03", "05:04:03:ab:ANY", "02:02:02:02:ANY2", "02:02:-1:02:ANY1", "02:-1:-1:02:ANY0"];
        // Two levels: 03, 06 and 09 are all 1b, and 1b, 2b and 3b are all ab, so an arrow bar pays
        // like the plain one.
        symbolFamilies = FamilyTables.From("1b: 03 06 09", "2b: 04 07 10", "3b: 05 08 11", "ab: 1b 2b 3b");

        // A key with wi added holds the doubled pays of that key, such as 10 for 1b and 20 for
        // 1bwi. Three wilds have the row wi itself, with 800.
        payoutData = Pays(
            "01 01wi: 0 0 0", "02: 1 3 10", "02wi: 2 6 20",
            "03 06 09 1b: 0 0 10", "03wi 06wi 09wi 1bwi: 0 0 20", "04 07 10 2b: 0 0 20", "04wi 07wi 10wi 2bwi: 0 0 40",
            "05 08 11 3b: 0 0 40", "05wi 08wi 11wi 3bwi: 0 0 80",
            "ab: 0 0 3", "abwi: 0 0 6", "12: 0 0 80", "12wi: 0 0 160", "wi: 0 0 800", "wiwi: 0 0 1600", "wiwiwi: 0 0 2400");
        // Collects the doubled rows under their plain key, so that PayOfThree needs no joined
        // text. Keys without such a row are left out.
        foreach (var key in payoutData.Keys)
            if (payoutData.TryGetValue(key + SYMBOL_WILD, out var pays))
                paysWithWild[key] = pays;

        // Three strips make a set. The last three, for free spins, hold none of the arrow bars 06
        // to 11, so those spins draw no nudge.
        reelsData = Strips(
            "03 01 06 01 05 01 08 01 12 01 09 01 wi 01 07 01 05 01 11 01 04 01 10 01 04 01 03 01 02 01 03 01 04 01",
            "03 01 08 01 05 01 06 01 12 01 07 01 04 01 wi 01 09 01 03 01 11 01 04 01 10 01 02 01",
            "03 01 06 01 05 01 12 01 08 01 02 01 12 01 09 01 wi 01 12 01 07 01 02 01 12 01 11 01 12 01 04 01 10 01 03 01 04 01 12 01 12 01 03 01 12 01 04 01 05 01 12 01 12 01",
            "02 01 12 01 02 01 12 01",
            "03 01 06 01 04 01 08 01 12 01 09 01 05 01 03 01 07 01 02 01 11 01 04 01 10 01 wi 01",
            "03 01 08 01 05 01 11 01 12 01 10 01 02 01 wi 01 09 01 04 01 06 01 03 01 07 01 04 01",
            "12 01 09 01 03 01 06 01 03 01 07 01 05 01 08 01 04 01 03 01",
            "02 01 12 01 02 01 12 01",
            "03 01 07 01 05 01 09 01 12 01 08 01 03 01 06 01 03 01 04 01",
            "03 01 06 01 05 01 08 01 12 01 09 01 wi 01 07 01 02 01 11 01 04 01 10 01 04 01 03 01 05 01 03 01 04 01",
            "03 01 06 01 05 01 08 01 12 01 09 01 04 01 wi 01 07 01 02 01 11 01 04 01 10 01 03 01",
            "02 01 12 01 02 01 12 01 03 01",
            "03 01 03 03 01 12 12 12 01 05 05 05 01 04 04 01 04 04 01 05 05 05 01 03 03 03 01 03 03 01 03 03 01",
            "05 05 01 05 05 01 03 03 03 03 12 12 12 03 03 03 03 01 04 04 04 01 03 03 01 03 03 01 04 04 01 04 04 04 01 03 03 01 03 03 01 03 03 01 03 03 01 04 04",
            "04 04 01 12 12 12 04 04 01 04 04 01 04 12 12 12 01 05 05 01 05 12 12 01 12 12 01 03 03 01 03 03 01 03 03 01 12 12 12 01");
    }

    protected override void InitLinePageInfo()
    {
        paytableLineInfo.Add(new LineInfo(0, 1, "", Localization.Localize("twin_gem_one_line")));
        paytableLineInfo.Add(new LineInfo(0, numberOfLines, "", Localization.Localize("twin_gem_free_lines")));
    }

    protected override IEnumerable<MachineFeature> DeclareFeatures() =>
    [
        new("nudge", () => spinType == SpinType.RESPIN) { DrawUntil = () => WillNudge, Spins = 1 + MachineFeature.SpareSpins },
        new("free-spins", () => freespinFeatureTriggered) { DrawUntil = () => freespinFeatureTriggered && !WillNudge },
    ];

    protected override bool givesEarlySureWins => true;

    protected override void PrepMachine()
    {
        base.PrepMachine();
        // A respin after a nudge keeps the set, or its reels would turn on other strips than those
        // on which the arrow was seen. Free spins leave the remembered set alone.
        if (spinType != SpinType.FREESPIN && !nudging) nudgedReelData = mainGameReelRoller.roll();
        currentReelData = spinType == SpinType.FREESPIN ? FreeSpinSet : nudgedReelData;
    }

    /// <summary>
    /// Lines that don't pay are set to 0 outright and not judged, so they neither keep an old value
    /// nor mark winning cells.
    /// </summary>
    protected override void TallyLines()
    {
        var paying = spinType == SpinType.FREESPIN ? numberOfLines : 1;
        for (var line = 0; line < numberOfLines; line++)
            lineCreditValues[line] = line < paying ? GetLineValue(lineStrings[line], lineWinningSymbols[line]) : 0;
    }

    protected override decimal GetLineValue(int[] line, int[] winningSymbols) => rule.Mark(line, winningSymbols) * spinBetLevel;

    /// <summary>Three of a family, or else the cherries, for which no wild stands in.</summary>
    LinePay Judge(params ReadOnlySpan<string> symbols)
    {
        // The wild is a neutral start, as Join replaces it with the first other symbol. For 03 wi
        // 07 the key goes from wi to 1b, stays 1b at the wild and becomes ab with 2b; one wild
        // then makes the pay 6.
        var key = SYMBOL_WILD;
        foreach (var symbol in symbols) key = symbolFamilies.Join(key, symbolFamilies.Of(symbol));

        // Cherries are kept out here because their row with a wild would pay them too much: 02 wi
        // wi counts as one cherry and pays 1.
        if (key is not (null or floatingSymbol) && payoutData.ContainsKey(key) && PayOfThree(key, symbols.Count(SYMBOL_WILD)) is > 0 and var pay)
            return new(pay, ThreeSymbolRule.AllReels);

        var cherries = ThreeSymbolRule.ReelsWith(symbols, floatingSymbol);
        // The number of cherries picks the pay, 1, 3 or 10, wherever they stand, and only their
        // own reels are marked as winning.
        return cherries == 0 ? default : new(payoutData[floatingSymbol][int.PopCount(cherries) - 1], cherries);
    }

    /// <summary>
    /// One wild and two wilds double alike. Three leave wi as the key and take its own row.
    /// </summary>
    int PayOfThree(string key, int wilds) => (wilds is 1 or 2 ? paysWithWild[key] : payoutData[key])[^1];

    protected override void TallyFreespinFeature()
    {
        // The respin has to draw as well, since the trigger of the nudged board before it is
        // thrown away. Free spins draw nothing and so can't bring more of themselves.
        var canTrigger = isMainSpin || spinType == SpinType.RESPIN;
        freespinFeatureTriggered = canTrigger
            && (RandomSet.singleInRange(0, TriggerDraws - 1) < (int)(TriggerDraws / freespinHitrate) || SlotsEngine.Instance.debugForceFreespin);
        freespinsGained = freespinFeatureTriggered ? FreeSpins : 0;
        freespinHitCreditValue = 0;
        anyFeatureHit |= freespinFeatureTriggered;
    }

    /// <summary>The step along the strip that brings a reel's arrow bar onto the line.</summary>
    int NudgeOf(int reel)
    {
        // An arrow bar above the line needs a step back, one below it a step forward: 09 in the
        // top row gives -1 and 06 in the bottom row gives 1. One already on the line, between
        // blanks, gives 0.
        if (slotResults[reel, LineRow - 1] is "09" or "10" or "11") return -1;
        return slotResults[reel, LineRow + 1] is "06" or "07" or "08" ? 1 : 0;
    }

    /// <summary>A board that is nudged counts for nothing: its respin is judged in its place.</summary>
    protected override void ActuateResults()
    {
        for (var reel = 0; reel < numberOfReels; reel++) reelNudgeSteps[reel] = NudgeOf(reel);
        nudgeSteps = numberOfReels - reelNudgeSteps.AsSpan().Count(0);
        // Only reels without an arrow beside the line are held. With steps of -1, 0 and 0 the last
        // two stay locked; with no step at all every lock is released.
        for (var reel = 0; reel < numberOfReels; reel++) reelsLocked[reel] = nudgeSteps > 0 && reelNudgeSteps[reel] == 0;

        if (nudgeSteps > 0)
        {
            // Wins and trigger have to be dropped before the base acts on the results, or the
            // nudged board would count as well as its respin.
            InsertToken(SpinType.RESPIN, spinBetLevel, 1);
            lineCreditValues.Clear();
            lastWin = 0;
            freespinFeatureTriggered = false;
            freespinsGained = 0;
        }

        base.ActuateResults();
    }

    protected override void SetFinalPayout()
    {
        base.SetFinalPayout();
        // Read by the next PrepMachine. A board without a nudge sets it back to false, so the paid
        // spin after it rolls a new set.
        nudging = nudgeSteps > 0;
    }

    protected override void InitReelSpinModifiers()
    {
        base.InitReelSpinModifiers();
        AnticipateLinesFrom(1, 25, 3);
        AnticipateLinesFrom(2, 25, 6);
    }

    /// <summary>All three rows count here, and bars promise nothing.</summary>
    protected override decimal PotentialLinePayout(int beforeReel)
    {
        if (!isMainSpin) return 0;
        var total = 0;

        foreach (var line in lineStrings)
        {
            var (key, wilds) = ((string?)SYMBOL_WILD, 0);

            for (var reel = 0; reel < beforeReel; reel++)
            {
                var family = symbolFamilies.Of(slotResults[reel, line[reel]]);
                key = IsWild(family) || IsLineSymbol(family) ? symbolFamilies.Join(key, family) : null;
                if (IsWild(family)) wilds++;
            }

            if (key is not null) total += PayOfThree(key, wilds);
        }

        return total * spinBetLevel;
    }

    /// <summary>
    /// Free spins come from a draw, so there is no symbol to place.
    /// </summary>
    public override void AddFreespinScatter() { }

    /// <summary>
    /// The wild on the line of the last reel is what this machine counts as its mini-game.
    /// </summary>
    public override void AddMinigameScatter() => SetSymbol(numberOfReels - 1, LineRow, SYMBOL_WILD);

    public override void RunJackpotSystem()
    {
        SelectJackpot();
        RunJackpot3Reel1Line();
    }

    // it might cover the arrow
    protected override bool TakesIdleSymbol(int reel, int row) => NudgeOf(reel) == 0 && base.TakesIdleSymbol(reel, row);

    /// <summary>A jackpot symbol stands on the line between blanks, so that its reel isn't nudged.</summary>
    protected override void AddJackpotSymbols(int count, bool onLine)
    {
        // Without a jackpot hit, a board that pays or has a spin waiting is left alone, as new
        // symbols could break its win or cover the arrow of its nudge.
        if (!jackpotHit && (CalcPayout() > 0 || NextToken() != SpinType.NONE)) return;

        var reels = new RandomSet();
        reels.addIntRange(0, numberOfReels - 1);

        for (var placed = 0; placed < count; placed++)
        {
            var reel = guaranteesSymbols ? placed : reels.roll();
            BlankAroundLine(reel);
            PlaceJackpotSymbol(reel, LineRow);
        }

        // A hit may overwrite symbols that had already been judged, so the board is tallied again.
        if (jackpotHit) TallyAnew();
        AnticipateJackpot();
    }

    public override void SetLoss()
    {
        List<string> symbols = ["03", "04", "12"];

        for (var reel = 0; reel < 2; reel++)
        {
            var symbol = symbols[RandomSet.singleInRange(0, symbols.Count - 1)];
            // Taken out once drawn, so the second reel shows another symbol: after 03 only 04 and
            // 12 are left.
            symbols.Remove(symbol);
            BlankAroundLine(reel);
            SetSymbol(reel, LineRow, symbol);
        }
    }

    /// <summary>
    /// With blanks in both outer rows NudgeOf gives 0, so what is put on the line stays there.
    /// </summary>
    void BlankAroundLine(int reel)
    {
        SetSymbol(reel, LineRow - 1, Blank);
        SetSymbol(reel, LineRow + 1, Blank);
    }
}
