/*
 * Scores a board row by row and runs the hot streak as a chain of single respins. PrepMachine
 * picks the strips; GetLineValue then pays each row and notes in badSymbolReels where it was cut.
 * Pair, near-hit and jackpot checks read those notes, so they need the rows valued first.
 * ActuateResults turns the streak on or off and queues the next respin. The jackpot methods write
 * into slotResults afterwards and must not spoil a row that pays or a streak that was won.
 */
namespace Brightwin.Machines;

/// <summary>
/// Each row pays the sum of its scores times its multipliers, unless it holds a blank. Two bonus symbols in a whole row
/// start a hot streak, in which a row keeps what stands before its blank.
/// </summary>
public sealed class PitsSlotMachine : SlotMachine
{
    public const string SYMBOL_BLANK = "00";
    public const int NoBlank = -1;
    const int Reels = 5, Rows = 4;

    /// <summary>Bonus and jackpot symbols land on these two only.</summary>
    const int LeftReel = 1, RightReel = 3;

    /// <summary>From the stop of the spin that starts a streak to the stop of the respin that ends it.</summary>
    [field: Remembered] public bool hotStreak { get; private set; }

    /// <summary>For each row that pays nothing the reel of its first blank.</summary>
    public int[] badSymbolReels { get; } = new int[Rows];

    public override decimal betBaseMult => 60;
    public override decimal scatterPayoutMult => 1;
    public override int jackpotRowLength => 2;
    public override bool playsStreaks => true;
    public override RespinCounting respinsCountAsFree => RespinCounting.InGoals;

    public override (string Symbol, string TextKey)[] symbolHints =>
        [("13", "reel_pits_5x_info"), (SYMBOL_FREESPIN, "reel_pits_bo_info"), (SYMBOL_BLANK, "reel_pits_bad_info")];

    protected override int firstPayCount => 1;

    /// <summary>
    /// Outside a streak TallyFreespinFeature leaves the count at 0 or 2, so this means a pair in a
    /// whole row.
    /// </summary>
    bool ShowsTrigger => numFreespinSymbols >= freespinSymbolsToTrigger;

    /// <summary>
    /// Matches 01 to 09; neither the blank 00 nor bo fits the pattern.
    /// </summary>
    static bool IsScore(string symbol) => symbol is ['0', not '0'];

    /// <summary>The blank is one too: it multiplies by 0.</summary>
    static bool IsMultiplier(string symbol) => symbol is SYMBOL_BLANK or ['1', _];

    /// <summary>
    /// Each symbol has a single number in the pay table, which serves as points for a score, as a
    /// factor for a multiplier (13 gives 5) and as the prize of a pair for bo.
    /// </summary>
    int ValueOf(string symbol) => payoutData[symbol][0];

    protected override void InitMachineData()
    {
        type = MachineType.Pits;
        numberOfReels = Reels;
        numberOfRows = Rows;
        // Each line stays on one row, so a line's number is also its row's. GetLineValue, SumOf
        // and PayOfLine all rely on this.
        lineStrings = Lines("00000 11111 22222 33333");
        freespinSymbolsToTrigger = 2;
        minigameSymbolsToTrigger = 1;
        (hitrateAvg, freespinHitrate, freespinRTP, minigameHitrate, minigameRTP) = (0.4329m, 74.14m, 0.1897m, 87.79m, 0.2454m);
        freespinSymbolInfo = "Trigger Hotstreak\n* 2 symbols in line on reels 2,4 to trigger\n* free spins, until 2 symbols scatter";
        minigameSymbolInfo = "";
        (bigWinSmallFactor, bigWinMediumFactor, bigWinLargeFactor) = (3, 5.5m, 11);
        paytableStrings = ["09", "08", "07", "06", "05", "04", "03", "02", "01"];
        payoutData = Pays("00: 0", "01: 1", "02 10: 2", "03 11: 3", "04 12: 4", "05 13: 5", "06: 6", "07: 7", "08: 8", "09: 9", "bo: 150");

        // paid spins, then the richer and the longer-lasting set of the streak
        reelsData = Strips(
            "02 10 00 03 01 00 04 12 02 00 11 01 05 00 10 02 13 00 00 01 02 11 00 10 00 03 01 13 04 00 01 01 00",
            "04 01 11 00 02 bo 01 10 00 05 02 bo 01 00 10 03 00 00 05 13 00 01 bo 03 04 00 10 12 00 01 02 00 bo",
            "03 02 11 00 01 04 05 00 10 12 01 00 00 03 10 04 00 02 03 00 00 13 01 10 05 00 02 01 00 02 13 01 00 02 01 03 00",
            "01 13 01 00 02 bo 05 00 03 10 00 01 04 11 00 00 01 bo 11 03 00 02 bo 10 04 00 00 03 01 12 00 00",
            "10 01 05 00 05 13 00 03 02 00 04 12 11 00 02 01 02 00 00 01 13 03 04 00 01 01 00 00 00 00",
            "06 10 00 07 05 00 08 12 06 00 11 00 05 09 00 10 06 13 00 00 05 06 11 00 10 00 07 10 05 08 00 05 05 00 00",
            "08 05 11 00 00 06 bo 05 10 00 09 11 06 bo 13 05 00 10 07 00 00 09 13 00 05 07 08 00 00 10 12 00 05 06 00 00",
            "07 06 11 00 05 08 09 00 10 12 05 00 00 07 10 08 00 06 07 00 00 13 05 10 09 00 06 05 00 06 13 05 00 06 05 07 00",
            "05 13 05 00 06 bo 09 00 07 10 00 05 08 bo 11 00 00 05 bo 11 07 00 06 10 08 00 00 07 05 12 00 00",
            "10 05 09 00 09 13 00 07 06 00 08 12 00 11 00 06 05 06 00 00 05 13 07 08 00 05 05 00 00",
            "02 10 00 03 01 00 04 12 02 00 11 01 05 00 10 02 13 00 00 01 02 11 00 10 00 03 01 13 04 00 01 01 00",
            "04 01 11 00 02 bo 01 10 00 05 02 bo 01 00 10 03 00 00 05 13 00 01 bo 03 04 00 10 12 00 01 02 00",
            "03 02 11 00 01 04 05 00 10 12 01 00 00 03 10 04 00 02 03 00 00 13 01 10 05 00 02 01 00 02 10 01 00 02 01 03 00",
            "01 13 01 00 02 bo 05 00 03 10 00 01 04 11 00 00 01 11 03 00 02 bo 10 04 00 00 03 01 12 00 00",
            "10 01 05 00 05 13 00 03 02 00 04 12 11 00 02 01 02 00 00 01 10 03 04 00 01 01 00 00 00");
    }

    public override IEnumerable<PayRow> PayRowsOf(string key) =>
        key == SYMBOL_FREESPIN ? [new(freespinSymbolsToTrigger, ValueOf(key))] : base.PayRowsOf(key);

    protected override void InitFocusPageInfo()
    {
        paytableFocusPageInfo.Add(new("10", Localization.Localize("10_symbol_pits_info"), Localization.Localize("MULTIPLIERS")));
        paytableFocusPageInfo.Add(new(SYMBOL_BLANK, Localization.Localize("00_symbol_pits_info"), Localization.Localize("STOPPER")));
        AddJackpotPageInfo();
    }

    protected override void InitReelSpinModifiers()
    {
        base.InitReelSpinModifiers();
        AnticipateLinesFrom(2, 25, 2);
        AnticipateLinesFrom(3, 25, 5);
        AnticipateLinesFrom(4, 5, 10);
    }

    protected override void PrepMachine()
    {
        // Drawn anew for each respin: 7825 of the 10,000 values, or 78.25 %, lead to set 1 and the
        // rest to set 2.
        currentReelData = !hotStreak ? 0 : RandomSet.singleInRange(0, 9999) < 7825 ? 1 : 2;
        anyFeatureHit = false;
        finalCreditPayout = jackpotCreditValue = 0;
        // Respins of a streak add to the same totals, so only a spin outside one clears them.
        if (hotStreak) return;

        totalRespinPayout = totalFreespinPayout = streakOpeningWin = 0;
        freespinRetryCount = 0;
    }

    protected override decimal GetLineValue(int[] line, int[] winningSymbols)
    {
        // A reel that doesn't count keeps -1; one that does gets the row's number.
        Array.Fill(winningSymbols, -1);
        var row = line[0];
        var blank = FirstBlankIn(row);
        // In a streak the count ends before the blank; otherwise it takes in the whole row and the
        // blank's factor of 0 wipes it out. The row 08 10 07 00 05 pays (8 + 7) x 2 = 30 times the
        // bet level in a streak, and nothing outside.
        var reach = hotStreak && blank != NoBlank ? blank : Reels;
        var (sum, product) = Score(row, reach);
        // A row that pays is noted as NoBlank even if a streak cut it short. A row without any
        // score pays nothing either, and is also NoBlank when it holds no blank.
        badSymbolReels[row] = sum * product > 0 ? NoBlank : blank;
        if (sum * product == 0) return 0;

        for (var reel = 0; reel < reach; reel++)
        {
            // Other symbols, such as bo, neither add to the sum nor light up.
            if (!IsScore(slotResults[reel, row]) && !IsMultiplier(slotResults[reel, row])) continue;

            slotWinningSymbols[reel, row] = true;
            winningSymbols[reel] = row;
        }

        return sum * product * spinBetLevel;
    }

    /// <summary>
    /// How the prize of a row comes about, such as "5X (8 + 7) × 50,000 = 3,750,000"; empty where it pays none. A pair of
    /// bonus symbols is a summand of its own.
    /// </summary>
    public string SumOf(int row)
    {
        var (line, pair) = (lineCreditValues[row], PrizeOfPairIn(row));
        var words = pair == 0 ? "" : Localization.Localize("sum_of_pair").Replace("{0}", pair.InFull());
        // A pair may pay in a row that has no scores, and then its words are the whole text.
        if (line == 0) return words;

        var paying = Enumerable.Range(0, Reels).Where(reel => slotWinningSymbols[reel, row]).Select(reel => slotResults[reel, row]).ToList();
        var flags = string.Concat(paying.Where(IsMultiplier).Select(symbol => ValueOf(symbol) + "X "));
        var balls = string.Join(" + ", paying.Where(IsScore).Select(ValueOf));
        // Brackets are needed only around several scores; a single one stands bare, as in 2X 8.
        if (balls.Contains('+')) balls = $"({balls})";
        if (pair > 0) words = " + " + words;
        return $"{flags}{balls} × {spinBetLevel.InFull()}{words} = {(line + pair).InFull()}";
    }

    /// <summary>
    /// The pair's prize is kept in scatterCreditValue and not in the line's own value, so it is
    /// added here.
    /// </summary>
    public override decimal PayOfLine(int line) => base.PayOfLine(line) + PrizeOfPairIn(line);

    /// <summary>A cell that is lit whenever the row is: one that its sum counts, or one of a pair that pays alone.</summary>
    public int LitReelOf(int row) => lineCreditValues[row] > 0 ? Array.IndexOf(lineWinningSymbols[row], row) : LeftReel;

    int FirstBlankIn(int row)
    {
        for (var reel = 0; reel < Reels; reel++)
            if (slotResults[reel, row] == SYMBOL_BLANK)
                return reel;

        return NoBlank;
    }

    (int Sum, int Product) Score(int row, int reels)
    {
        // With no scores the sum stays 0, so multipliers alone pay nothing. The same holds for a
        // streak row whose blank is on the first reel, where reels is 0.
        var (sum, product) = (0, 1);
        for (var reel = 0; reel < reels && product > 0; reel++)
        {
            var symbol = slotResults[reel, row];
            if (IsScore(symbol)) sum += ValueOf(symbol);
            else if (IsMultiplier(symbol)) product *= ValueOf(symbol);
        }

        return (sum, product);
    }

    /// <summary>As if a score of 5 came where there is none yet, and the best multiplier on every other reel.</summary>
    protected override decimal PotentialLinePayout(int beforeReel)
    {
        if (!isMainSpin) return 0;

        var total = 0;
        for (var row = 0; row < Rows; row++)
        {
            var (sum, product) = Score(row, beforeReel);
            // After 07 10 on two reels, the other three give 7 x 2 x 5 x 5 x 5 = 1750. After 10 11
            // the next reel brings the 5 and two multiply: 5 x 6 x 25 = 750. A row that already
            // has a blank stays at 0, as its product is 0.
            for (var reel = beforeReel; reel < Reels; reel++) (sum, product) = sum == 0 ? (5, product) : (sum, product * 5);
            total += sum * product;
        }

        return total * spinBetLevel;
    }

    /// <summary>In a streak the bonus symbols of the whole board count, and otherwise only a pair in a whole row.</summary>
    protected override void TallyFreespinFeature()
    {
        // Cleared before the streak is checked, because PrizeOfPairIn takes 0 to mean that pairs
        // pay nothing.
        scatterCreditValue = 0;
        if (hotStreak) return;

        numFreespinSymbols = 0;
        for (var row = 0; row < Rows; row++)
        {
            if (!HasWholePair(row)) continue;

            // Set and not added up: two rows with pairs still count as 2 symbols and start one
            // streak, yet each adds its prize, together 300 times the bet level.
            numFreespinSymbols = freespinSymbolsToTrigger;
            anyFeatureHit = true;
            scatterCreditValue += PrizeOfPair;
            MarkPair(row);
        }
    }

    decimal PrizeOfPair => ValueOf(SYMBOL_FREESPIN) * spinBetLevel;

    // in a streak pairs pay nothing
    decimal PrizeOfPairIn(int row) => scatterCreditValue > 0 && HasWholePair(row) ? PrizeOfPair : 0;

    /// <summary>
    /// Outside a streak NoBlank really means a row without blanks. In a streak it also covers
    /// paying rows that were cut, which is why PrizeOfPairIn looks at scatterCreditValue first.
    /// </summary>
    bool HasWholePair(int row) => badSymbolReels[row] == NoBlank && IsBonus(LeftReel, row) && IsBonus(RightReel, row);

    bool IsBonus(int reel, int row) => slotResults[reel, row] == SYMBOL_FREESPIN;

    void MarkPair(int row)
    {
        foreach (var reel in (ReadOnlySpan<int>)[LeftReel, RightReel]) slotWinningSymbols[reel, row] = scatterWinningSymbols[reel, row] = true;
    }

    /// <summary>
    /// NoBlank is -1 and would pass the comparison, so it is ruled out first. A blank on reel 2
    /// cuts reel 3 but not reel 1; a blank on the reel itself counts as well.
    /// </summary>
    bool IsCutUpTo(int reel, int row) => badSymbolReels[row] != NoBlank && badSymbolReels[row] <= reel;

    protected override void SetNearHit()
    {
        for (var row = 0; row < Rows; row++)
        {
            if (!IsBonus(LeftReel, row)) continue;

            excitedSymbols[LeftReel, row] = !IsCutUpTo(LeftReel, row);
            excitedSymbols[RightReel, row] = IsBonus(RightReel, row) && !IsCutUpTo(RightReel, row);
            // Only the topmost row with a bonus symbol on the left reel is marked.
            return;
        }
    }

    protected override void ActuateResults()
    {
        TallyLines();
        if (ShowsTrigger)
        {
            // Has to come before the switch, since hotStreak still tells here whether this spin
            // was part of a streak.
            if (hotStreak) MarkScatterWin(SYMBOL_FREESPIN);
            SetHotStreak(!hotStreak);
            freespinRetryCount = 0;
        }

        // Reads the state after the switch. The spin that starts a streak queues the first respin,
        // each one that doesn't end it queues one more, and the last queues none.
        if (hotStreak) InsertToken(SpinType.RESPIN, spinBetLevel, 1);
    }

    /// <summary>
    /// Both starting and ending go through here, so that the held bet always goes with the streak.
    /// </summary>
    void SetHotStreak(bool on)
    {
        hotStreak = on;
        if (on) (lastWin, startingFreespinCount) = (0, 1);
        HoldBet(on);
    }

    /// <summary>Each respin is judged by itself, and the streak's total never.</summary>
    protected override void SetBigWin() => bigWin = spinType is SpinType.NORMAL or SpinType.BONUS or SpinType.RESPIN
        && !jackpotHit && finalCreditPayout >= bigWinSmallFactor * spinBetLevel * betBaseMult;

    public override void RetryFreespins()
    {
        // ActuateResults sets the count to 0 whenever a streak starts or ends, which opens the way
        // for another retry.
        if (freespinRetryCount > 0) return;

        base.RetryFreespins();
        totalRespinPayout = 0;
        SetHotStreak(true);
    }

    public override void RunJackpotSystem()
    {
        SelectJackpot();
        if (!GotSymbols(200)) return;

        var draw = DrawJackpot(550);
        var isPair = draw < 0 || forcesJackpot;
        // A drawn pair wins only if the jackpot is open to the price of this play. This must be
        // settled before AddJackpotSymbols, which goes by jackpotHit.
        jackpotHit = isPair && ProgressiveJackpot.IsAvailableForTotalBet(currentPlayPrice);
        // Without a pair, a band of 3,000,000 draws still brings two symbols, and the other draws
        // bring one.
        AddJackpotSymbols(isPair || draw is >= 6_999_450 and < 9_999_450 ? 2 : 1, isPair);
        if (jackpotHit) jackpotCreditValue = ProgressiveJackpot.Win(selectedJackpot);
    }

    protected override void AddJackpotSymbols(int count, bool onLine)
    {
        if (jackpotHit)
        {
            // Prefers a row that a blank has spoilt, so that no paying row is overwritten; any row
            // will do if there is none.
            FillJackpotRow(DrawRow(row => badSymbolReels[row] != NoBlank) ?? RandomSet.singleInRange(0, Rows - 1));
        }
        else
        {
            var first = RandomSet.singleInRange(0, 1) == 0 ? LeftReel : RightReel;
            AddIdleJackpotSymbol(first);
            // The two reels add up to 4, so taking away the first leaves the other: 4 - 1 = 3.
            if (count > 1) AddIdleJackpotSymbol(LeftReel + RightReel - first);
        }

        AnticipateAnew();
        for (var row = 0; row < Rows; row++)
        {
            // Adds to the marks that are already set and doesn't clear them.
            excitedSymbols[LeftReel, row] |= IsJackpotSymbol(slotResults[LeftReel, row]) && !IsCutUpTo(LeftReel, row);
            excitedSymbols[RightReel, row] |= jackpotHit && IsJackpotSymbol(slotResults[RightReel, row]);
        }
    }

    void FillJackpotRow(int row)
    {
        for (var reel = 0; reel < Reels; reel++)
            slotResults[reel, row] = reel is LeftReel or RightReel ? GetJackpotSymbol(reel == RightReel) : lineSymbols[RandomSet.singleInRange(1, 5)];

        MarkPair(row);
        // The whole row was replaced, blank included, so the earlier counts no longer hold.
        TallyAnew();
    }

    /// <summary>Without its stopper the row would pay.</summary>
    protected override bool TakesIdleSymbol(int reel, int row) => slotResults[reel, row] != SYMBOL_BLANK && base.TakesIdleSymbol(reel, row);

    // written past the counts: covering a bonus symbol of another row mustn't call off a streak that has been won
    void AddIdleJackpotSymbol(int reel)
    {
        // A row qualifies if its bonus symbol here isn't needed for a trigger, or if it is cut by
        // a blank on another reel. Covering its first blank would bring it to life. If no row
        // fits, no symbol is placed.
        if (DrawRow(at => (IsBonus(reel, at) && !ShowsTrigger) || (badSymbolReels[at] != NoBlank && badSymbolReels[at] != reel)) is not { } row) return;

        slotResults[reel, row] = SYMBOL_JACKPOT_STD;
    }

    /// <summary>
    /// Gives null when no row fits, which lets each caller decide what to do then.
    /// </summary>
    static int? DrawRow(Func<int, bool> fits) =>
        Enumerable.Range(0, Rows).Where(fits).ToList() is [_, ..] rows ? rows[RandomSet.singleInRange(0, rows.Count - 1)] : null;

    public override void AddFreespinScatter()
    {
        // In a streak two bonus symbols would end it, so none are planted there.
        if (hotStreak || spinType == SpinType.RESPIN) return;

        var row = RandomSet.singleInRange(0, Rows - 1);
        for (var reel = 0; reel < Reels; reel++)
        {
            // Blanks in the chosen row give way to line symbols, because a pair counts only in a
            // row without any.
            if (reel is LeftReel or RightReel) slotResults[reel, row] = SYMBOL_FREESPIN;
            else if (slotResults[reel, row] == SYMBOL_BLANK) slotResults[reel, row] = lineSymbols[RandomSet.singleInRange(1, 9)];
        }
    }

    public override void AddMinigameScatter() { }

    protected override IEnumerable<MachineFeature> DeclareFeatures() => [new("hot-streak", () => hotStreak) { Switch = DebugSwitch.Freespin }];
}
