/*
 * Plays a five-reel slot in which bonus symbols collect one star per reel over many paid spins.
 * ActuateResults locks the stars and, once all five are held, AwardFreeSpins queues five free
 * spins and draws the multiplier. In each free spin SetSlotResults turns one reel wild and
 * releases its star, and SetFinalPayout moves on to the next reel to the left. The remembered
 * stars, wild reel, multiplier and bet tie these spins together, so they must change in step.
 */
namespace Brightwin.Machines;

/// <summary>
/// Thirty lines and a star for each reel, which a bonus symbol locks. Five stars give five free spins at the average bet
/// of the stars, in which a wild reel walks from right to left; the last one multiplies the round.
/// </summary>
public sealed class RozaZudeSlotMachine : SlotMachine
{
    const int Reels = 5, HighestMultiplier = 5;

    [Remembered] EarnedBet betOfStars = new();

    /// <summary>The reel that is wild in the running free spin, or in the next one once that is paid.</summary>
    [field: Remembered] public int freespinWildReel { get; set; } = -1;

    [field: Remembered] public int freespinTotalMult { get; set; } = 1;

    /// <summary>
    /// True means that the reel has its star. A round of free spins starts with all five true and
    /// sets one back to false in each spin, so collecting starts afresh when it is over.
    /// </summary>
    [field: Remembered] public bool[] freespinStarsLocked { get; set; } = new bool[Reels];

    public override IEnumerable<(string Name, string Value)> DebugFacts => [("locked:\n", PrettyPrint.printJSON(freespinStarsLocked))];

    /// <summary>
    /// The bonus symbol substitutes like a wild, besides bringing a star.
    /// </summary>
    public override bool IsWild(string symbol) => symbol is SYMBOL_WILD or SYMBOL_FREESPIN;

    /// <summary>Bonus symbols pay as wilds only.</summary>
    public override IEnumerable<PayRow> PayRowsOf(string key) => key == SYMBOL_FREESPIN ? [] : base.PayRowsOf(key);

    public override decimal tableRTP => 0.930m;

    protected override void InitMachineData()
    {
        type = MachineType.RozaZude;
        numberOfReels = Reels;
        numberOfRows = 3;
        lineStrings = Lines(PayLines.Thirty);
        paytableStrings = [.. paytableStrings, "01"];

        freespinSymbolsToTrigger = 1;
        minigameSymbolsToTrigger = 1;
        hitrateAvg = 0.6350m;
        freespinHitrate = 90.7m;
        freespinRTP = 0.3475m;
        minigameHitrate = 44.79m;
        minigameRTP = 0.2454m;

        freespinSymbolInfo = "Trigger Freespin Star Lock\n* 5 free spins\n* wild stack on each reel";
        minigameSymbolInfo = "";

        payoutData = Pays(
            "01 02: 0 5 7 10",
            "03 04: 0 7 10 15",
            "05: 0 10 15 25",
            "06: 2 12 20 30",
            "07: 3 15 25 40",
            "08: 4 20 35 50",
            "09: 5 25 40 60",
            "10: 6 30 50 75",
            "wi bo: 10 50 75 150");

        // Each of the first five strips holds a single bo, so a reel shows one star at most. The
        // last five, chosen by freespinReelData, hold none.
        reelsData = Strips(
            "01 08 02 07 05 09 bo 03 10 01 04 03 08 01 05 04 01 07 02 05 01 02 06 09 02 04 08 10 05 wi 04 10 01 08 04 02 "
                + "03 05 09 02 07 08 04 06 01 02 04 08 06 04 07 05 03 wi 09 07 03 08 07 10 08 03 10 01 05 09 02 06 01 09 08 06 "
                + "10 03 07 06 05 04 10 wi 09 04 07 01 09 06 10 08 03 04 07 01 05 02 03 01 09 02 05 07 10 02 05 08 10 09 06 wi "
                + "03 04 05 10 09 02 03 04 01 07 08 06",
            "01 05 04 07 10 06 bo 05 07 08 01 10 08 07 06 03 04 01 08 02 01 wi 03 02 05 01 02 03 04 06 01 10 07 03 04 06 "
                + "05 02 09 10 05 06 02 03 06 04 09 03 wi 01 10 07 03 08 01 06 10 09 07 04 05 03 09 07 08 04 03 09 10 08 06 09 "
                + "08 02 05 04 01 02 05 wi 04 08 10 05 09 10 08 03 02 05 03 04 08 09 07 06 08 09 01 06 10 07 06 03 01 08 04 07 "
                + "10 03 04 wi 09 06 02 01 05 08 06 02",
            "08 10 05 03 06 02 bo 01 10 07 04 10 05 08 09 02 04 05 02 07 04 05 01 09 04 05 07 09 04 08 05 04 06 01 wi 05 "
                + "02 01 09 02 06 08 04 03 07 06 09 01 06 03 02 09 06 07 08 10 03 06 05 04 08 03 05 06 10 07 08 10 02 06 10 08 "
                + "01 02 05 01 03 02 08 wi 07 09 02 07 08 02 09 10 02 09 04 03 10 08 01 04 06 03 02 04 07 01 05 04 01 06 08 05 "
                + "02 10 09 08 03 04 01 07 03 04 07 09",
            "08 03 02 10 06 07 bo 01 02 08 05 01 10 07 08 01 09 02 08 05 04 07 10 03 02 06 04 02 03 01 04 05 06 08 04 06 "
                + "02 05 01 04 02 09 07 03 06 10 02 08 05 06 09 wi 04 07 08 10 04 08 07 05 04 03 01 04 02 09 04 02 01 10 08 07 "
                + "04 03 05 07 02 06 05 wi 10 09 05 03 10 05 04 01 07 08 06 03 08 01 06 03 08 01 02 07 06 09 08 10 09 07 10 04 "
                + "05 10 02 09 07 01 10 09 05 08 04 03",
            "09 06 08 05 03 07 bo 05 08 10 04 05 09 08 07 04 10 07 06 02 01 03 05 02 09 07 06 05 08 04 01 09 08 04 05 07 "
                + "01 08 03 01 04 08 02 09 10 03 04 06 08 09 06 07 01 02 04 09 02 07 01 02 04 08 07 06 03 07 06 03 02 10 03 09 "
                + "10 01 04 10 08 03 02 wi 04 10 02 06 03 07 10 02 08 06 10 05 02 10 05 01 02 07 05 03 02 06 04 09 01 08 10 02 "
                + "08 07 10 03 05 06 09 04 03 07 01 08",
            "01 08 02 07 05 09 01 03 10 02 08 01 02 07 09 03 05 01 03 09 07 08 10 01 02 04 05 06 09 05 04 07 02 04 01 08 "
                + "02 09 05 02 01 03 07 06 01 02 06 05 03 01 08 02 03 05 10 06 08 03 01 04 10 07 02 01 06 08 03 02 07 09 01 02 "
                + "04 05 08 01 09 07 04 wi 03 10 04 08 01 05",
            "03 08 04 09 07 01 wi 05 02 03 09 02 10 05 02 03 06 08 10 02 05 03 10 02 01 03 06 09 08 07 10 09 04 02 09 07 "
                + "01 06 04 05 03 02 01 05 04 09 02 08 03 05 08 07 04 01 07 05 09 03 05 09 01 06 08 07 02 03 04 10 06 08 07 02 "
                + "04 10 07 03 08 04 02 wi 01 08 09 06 07 05",
            "02 06 10 09 02 01 wi 06 05 10 01 08 09 07 05 04 02 03 05 09 01 03 09 02 01 03 07 02 10 09 08 02 01 04 07 09 "
                + "04 02 07 08 05 09 10 06 01 10 04 07 02 08 01 04 05 01 10 07 03 04 10 07 01 09 07 10 01 05 08 09 07 01 03 02 "
                + "04 10 07 09 05 08 03 wi 02 06 08 01 05 04",
            "02 06 04 02 05 08 wi 07 02 01 07 08 02 05 04 09 06 02 03 07 08 09 02 03 09 05 03 07 10 04 08 05 04 09 10 03 "
                + "02 09 04 01 09 05 08 03 09 06 02 01 08 07 10 02 08 05 07 02 05 08 10 01 07 09 10 02 03 09 10 06 01 09 05 08 "
                + "07 05 02 08 03 04 08 wi 09 01 02 07 08 05",
            "02 03 09 10 01 05 09 01 10 02 05 07 08 03 05 08 04 09 03 05 01 09 05 02 10 07 03 02 07 01 03 07 01 05 08 01 "
                + "09 02 10 08 04 02 09 04 10 02 08 10 06 07 03 10 05 09 10 02 06 10 01 03 09 02 10 03 07 04 05 10 03 04 06 03 "
                + "01 04 03 10 09 08 02 wi 07 01 06 05 04 09");
    }

    protected override IEnumerable<MachineFeature> DeclareFeatures() =>
    [
        new("star", () => FoundStars.Any()) { DrawUntil = () => FoundStars.Any(), Spins = 1 + MachineFeature.SpareSpins },
        new("free-spins", () => freespinFeatureTriggered)
        {
            DrawUntil = () => FoundStars.Any(reel => !freespinStarsLocked[reel]),
            Spins = Reels + MachineFeature.SpareSpins,
        },
    ];

    /// <summary>
    /// Evaluated anew at each use, so it reflects the board at that moment and includes reels whose
    /// star is already locked.
    /// </summary>
    IEnumerable<int> FoundStars => Enumerable.Range(0, Reels).Where(reel => HasSymbolInReel(SYMBOL_FREESPIN, reel));

    protected override int freespinReelData => 1;

    protected override void SetSlotResults(int[]? debugStops)
    {
        base.SetSlotResults(debugStops);
        // Bonus symbols act as wilds, so they are added to the count of wilds as well.
        numWildSymbols += numFreespinSymbols;
        if (spinType != SpinType.FREESPIN || freespinWildReel < 0) return;

        // This has to follow the base call, which draws the board that the wild reel is written
        // over. The check above keeps -1, the value for no wild reel, from being used as an index.
        for (var row = 0; row < numberOfRows; row++) SetSymbol(freespinWildReel, row, SYMBOL_WILD);
        freespinStarsLocked[freespinWildReel] = false;
    }

    // the stars decide, once the reels have stopped
    protected override void TallyFreespinFeature()
    {
        // The base method is not called, so the number of bonus symbols on the board triggers
        // nothing. AwardFreeSpins sets these three, or ActuateResults the flag, when the last star
        // is locked.
        freespinsGained = 0;
        freespinHitCreditValue = 0;
        freespinFeatureTriggered = false;
    }

    protected override void ActuateResults()
    {
        if (!isMainSpin) return;

        // Counted once before the loop, so stars found in the same spin are all entered with the
        // same number: with three missing and two found, both are added with 3.
        var missing = freespinStarsLocked.Count(locked => !locked);
        for (var reel = 0; reel < Reels; reel++)
            if (!freespinStarsLocked[reel] && HasSymbolInReel(SYMBOL_FREESPIN, reel))
                LockStar(reel, missing);

        // An index below zero means that no unlocked star is left.
        freespinFeatureTriggered = Array.IndexOf(freespinStarsLocked, false) < 0;
        if (freespinFeatureTriggered) AwardFreeSpins();
    }

    /// <summary>
    /// Records the bet level of this spin with the star, so the free spins are later played at a
    /// bet drawn from all the spins that earned them. The bonus cell lights up both as a win and as
    /// a scatter.
    /// </summary>
    void LockStar(int reel, int missing)
    {
        freespinStarsLocked[reel] = true;
        betOfStars.Add(spinBetLevel, missing);

        for (var row = 0; row < numberOfRows; row++)
            if (slotResults[reel, row] == SYMBOL_FREESPIN)
                slotWinningSymbols[reel, row] = scatterWinningSymbols[reel, row] = true;
    }

    void AwardFreeSpins()
    {
        // The average is rounded up, so 2.4 becomes 3. It has to be read before Clear empties the
        // record for the next collection.
        var bet = Math.Ceiling(betOfStars.Average);
        betOfStars.Clear();
        // There is one free spin for each reel, so the wild reel can walk from 4 down to 0.
        freespinsGained = startingFreespinCount = Reels;
        freespinRetryCount = 0;
        InsertToken(SpinType.FREESPIN, bet, Reels);

        freespinWildReel = Reels - 1;
        freespinTotalMult = RandomSet.singleInRange(1, HighestMultiplier);
        freespinHitCreditValue = bet * scatterPayoutMult;
        anyFeatureHit = true;
    }

    protected override void SetFinalPayout()
    {
        base.SetFinalPayout();
        // The old value is compared and then lowered. Reels 4 to 1 return here with the next reel
        // set; at reel 0 the code goes on to the multiplier and leaves -1 behind. Spins of other
        // types do not reach the decrement.
        if (spinType != SpinType.FREESPIN || freespinWildReel-- != 0) return;

        // the results name the total, and a replay takes it back: it must be all that the round has paid
        var extra = totalFreespinPayout * (freespinTotalMult - 1);
        // With 200 paid in the round and a multiplier of 3, extra is 400: the last spin pays 400
        // more and the total becomes 600. A multiplier of 1 adds nothing.
        finalCreditPayout += extra;
        totalFreespinPayout += extra;
    }

    /// <summary>
    /// Does nothing once freespinRetryCount is above zero; AwardFreeSpins resets that count for
    /// each new round. The round that was played has released the stars and walked the wild reel
    /// off the board, so both are put back to where the award had them. The multiplier is not drawn
    /// again here.
    /// </summary>
    public override void RetryFreespins()
    {
        if (freespinRetryCount > 0) return;
        base.RetryFreespins();
        Array.Fill(freespinStarsLocked, true);
        freespinWildReel = Reels - 1;
    }

    public override void AddMinigameScatter() { }
}
