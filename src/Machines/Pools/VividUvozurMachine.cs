/*
 * Sets up a five-reel machine paying by ways, on which wilds draw for jackpots and also stand in
 * for bonus symbols. TallyFreespinFeature turns the run of trigger reels from the left into free
 * spins, ActuateResults then draws the jackpot, and SetFinalPayout holds the bet if free spins
 * come next. isJackpotSure carries a request from the declared features to the next
 * ActuateResults. The near-miss code uses the same TriggerReels count as the tally, so the two
 * agree on what a trigger is.
 */
namespace Brightwin.Machines;

/// <summary>243 ways. Every wild that lands may win one of four jackpots, and helps the bonus symbols to their free spins.</summary>
[MachineOf(MachineType.VividUvozur)]
public sealed class VividUvozurMachine() : PoolsSlotMachine("wi_jp_save", 0, UsualContribs(4))
{
    /// <summary>
    /// A wild wins in 100,000 of 9,362,999 draws, about 1 in 94.
    /// </summary>
    const int WILD_JP_CHANCE = 100_000, WILD_JP_OUTOF = 9_362_999, SpinsPerReel = 5;

    static readonly IReadOnlyList<int> JACKPOT_PAYS = [10, 20, 75, 250];

    /// <summary>
    /// Weights of tiers 0 to 3, in the order of JACKPOT_PAYS. They sum to 5452, so the top tier
    /// comes in 2 of 5452 jackpots.
    /// </summary>
    readonly RandomSet jackpotRoller = Odds.From(0, 3250, 2000, 200, 2);

    /// <summary>
    /// Good for one result: ActuateResults clears it whether or not a wild was there to use it.
    /// </summary>
    bool isJackpotSure;

    public override decimal betBaseMult => 88;

    public override decimal scatterPayoutMult => 1;

    public override bool supportsJackpot => true;

    protected override bool changesAtStop => numWildSymbols > 0;

    public override decimal FixedBets(int tier) => JACKPOT_PAYS[tier];

    protected override void InitMachineData()
    {
        type = MachineType.VividUvozur;
        numberOfReels = 5;
        numberOfRows = 3;
        waysPay = true;
        freespinSymbolsToTrigger = 3;
        minigameSymbolsToTrigger = 1;
        freespinSymbolInfo = "Trigger Freespins\n* 3/4/5 symbols left-to-right trigger\n* 10/15/20 spins\n* trig symbs can be Bonus AND/OR Wild!";
        minigameSymbolInfo = "";
        (bigWinSmallFactor, bigWinMediumFactor, bigWinLargeFactor) = (4.5m, 7, 15);

        lineStrings = Lines("00000 11111 22222");
        paytableStrings = ["10", "09", "08", "07", "06", "05", "04", "03", "02", "01", "00"];
        payoutData = Pays("00 01 02 03 04 05: 0 5 10 50", "06: 0 10 20 75", "07: 0 25 35 125", "08: 0 30 40 225", "09: 0 50 75 300", "10: 0 100 175 500", "wi bo: 0 0 0 0");

        // Two sets of five strips: the first for paid spins, the second, picked by
        // freespinReelData, for free spins.
        reelsData = Strips(
            "00 10 10 10 01 09 02 10 05 04 bo 07 03 09 00 09 01 08 06 08 02 07 bo 06 09 08 06 09 09 06 08 06 06 05 08 07 07 04 03 07 02 07 06 06",
            "00 10 10 10 01 09 02 wi 05 04 bo 07 03 09 00 09 01 08 06 08 07 bo 06 09 08 10 09 09 06 08 wi 08 07 08 02 wi 04 03 07 05 07 06 06",
            "00 08 10 10 10 01 09 02 00 wi 05 04 07 03 09 09 01 08 10 08 02 07 bo 06 09 08 06 09 09 06 08 wi 06 07 07 08 02 07 04 03 07 05 07 06 06 04",
            "00 08 10 10 10 01 09 02 00 wi 05 04 07 03 09 09 01 08 06 08 02 07 bo 06 09 08 06 09 09 06 08 wi 06 07 07 08 02 07 04 03 07 05 07 06 06",
            "00 08 10 10 10 01 09 00 wi 05 04 07 03 09 09 01 08 06 08 02 07 bo 06 00 08 06 09 06 08 05 wi 04 07 07 05 08 02 07 04 03 07 06 07 06 07 05 03 08 02 07 04",
            "10 10 10 09 bo 07 09 06 08 08 08 07 06 09 10 10 09 09 06 08 06 08 07 07 07 06 06 07 06 07",
            "10 10 10 09 bo 07 09 06 08 08 08 07 wi 09 10 10 09 09 06 06 wi 08 07 07 07 06 06 07 06 09",
            "10 10 10 06 wi 07 09 06 08 08 08 07 07 06 10 10 09 09 06 07 06 06 08 07 07 07 06 06 07 06",
            "10 10 10 06 wi 07 09 06 08 08 08 07 bo 06 10 10 09 09 06 07 wi 06 08 07 07 07 06 06 07 06",
            "10 10 10 09 wi 07 09 06 08 08 08 07 bo 06 10 10 06 06 wi 06 08 07 09 08 09 09 08 08 09 08");
    }

    protected override void InitReelSpinModifiers()
    {
        base.InitReelSpinModifiers();
        AnticipateLastReels(7, 7);
    }

    protected override IEnumerable<MachineFeature> DeclareFeatures() =>
        [.. base.DeclareFeatures(), WildJackpot("pool"), WildJackpot("free-pool") with { Inside = "free-spins" }];

    /// <summary>
    /// Before makes the draw certain, but ActuateResults draws per wild, so DrawUntil must also ask
    /// for one. Results that gain free spins are turned down, which leaves the jackpot alone on
    /// show.
    /// </summary>
    MachineFeature WildJackpot(string name) => new(name, () => jackpotAwards.Count > 0)
    {
        Before = () => isJackpotSure = true,
        DrawUntil = () => numWildSymbols > 0 && freespinsGained == 0,
    };

    protected override int freespinReelData => 1;

    /// <summary>Reels from the left that each show a bonus symbol or a wild.</summary>
    int TriggerReels()
    {
        // Stops at the first reel with neither symbol: a bonus on reel 0, a wild on reel 1,
        // nothing on reel 2 and a bonus on reel 3 give 2.
        var reels = 0;
        while (reels < numberOfReels && (HasSymbolInReel(SYMBOL_FREESPIN, reels) || HasSymbolInReel(SYMBOL_WILD, reels))) reels++;
        return reels;
    }

    protected override void TallyFreespinFeature()
    {
        var reels = TriggerReels();
        // Three reels give 5 * 2 = 10 spins, four give 15 and five give 20.
        freespinsGained = reels < freespinSymbolsToTrigger ? 0 : SpinsPerReel * (reels - 1);
        // Within free spins a new run still gains spins but does not count as a trigger.
        freespinFeatureTriggered = freespinsGained > 0 && spinType != SpinType.FREESPIN;
        if (freespinsGained == 0) return;

        // Both kinds are marked, since the run may be made of either or a mix.
        MarkScatterWin(SYMBOL_FREESPIN);
        MarkScatterWin(SYMBOL_WILD);
        anyFeatureHit = true;
    }

    protected override decimal PotentialLinePayout(int beforeReel) => PromisedWays(beforeReel);

    protected override void SetNearHit()
    {
        for (var reel = 0; reel < numberOfReels; reel++)
        {
            if (reel >= freespinSymbolsToTrigger - 1) AnticipateFeature(reel, reel < numberOfReels - 1 ? 5 : 10);
            // The single | is needed: with || a reel showing a bonus symbol would skip the call
            // for its wilds. A reel with neither ends the run, so later reels can't complete it
            // and are left alone.
            if (!(ExciteSymbols(reel, SYMBOL_FREESPIN) | ExciteSymbols(reel, SYMBOL_WILD))) return;
        }
    }

    protected override void AddNearMisses() => AddFreespinNearMissToLoss();

    /// <summary>A bonus symbol that would complete a run of trigger reels is taken back, for it would pay nothing.</summary>
    protected override void SetFreespinNearMiss()
    {
        // Goes over reels 0, 2 and 4 and stops once two bonus symbols are on the board.
        for (var reel = 0; reel < numberOfReels && numFreespinSymbols < freespinSymbolsToTrigger - 1; reel += 2)
        {
            if (HasSymbolInReel(SYMBOL_FREESPIN, reel)) continue;
            var row = RandomSet.singleInRange(0, numberOfRows - 1);
            var covered = slotResults[reel, row];
            SetSymbol(reel, row, SYMBOL_FREESPIN);
            // Bonus symbols on reels 0 and 2 with a wild on reel 1 would make a run of 3, so the
            // second is swapped back for what it covered, and reel 4 is tried next.
            if (TriggerReels() >= freespinSymbolsToTrigger) SetSymbol(reel, row, covered);
        }
    }

    protected override void ActuateResults()
    {
        // Without a wild nothing is drawn, even if a jackpot is sure. Several winning wilds still
        // give one jackpot, as the loop just sets a flag and WinJackpot is called once after it.
        for (var wild = 0; wild < numWildSymbols; wild++)
            minigameFeatureTriggered |= RandomSet.singleInRange(1, WILD_JP_OUTOF) <= WILD_JP_CHANCE || isJackpotSure;
        isJackpotSure = false;
        if (minigameFeatureTriggered) minigameHitCreditValue = WinJackpot(jackpotRoller.roll());
        base.ActuateResults();
    }

    protected override void SetFinalPayout()
    {
        base.SetFinalPayout();
        HoldBetForFreeSpins();
    }

    public override void RetryFreespins()
    {
        base.RetryFreespins();
        HoldBetForFreeSpins();
    }

    /// <summary>The jackpots on show are those of the selected bet, and must stay those that the free spins play for.</summary>
    void HoldBetForFreeSpins() => HoldBet(NextToken() == SpinType.FREESPIN);

    public override void AddFreespinScatter() => AddBonusSymbols([0, 2, 4], freespinSymbolsToTrigger);
}
