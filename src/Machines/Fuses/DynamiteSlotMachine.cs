/*
 * Plays a line game in which bonus symbols burn a fuse over many spins, and the full fuse starts
 * six free spins. ActuateResults splits the work: BurnFuse adds the steps of an ordinary spin and
 * calls StartRound at the end of the fuse, while ThrowWilds scatters wilds in a free spin and
 * tallies the lines again. StartRound leaves the round its locked cells, its number of wilds and
 * its bet level. After the last free spin ThrowWilds empties the fuse and unlocks the cells, and
 * RetryFreespins can set the same round up once more.
 */
namespace Brightwin.Machines;

/// <summary>
/// Fifty lines and a fuse that every bonus symbol burns one step. At its end come free spins, in which the last bonus
/// symbols stay as wilds and twice as many are blasted onto the reels.
/// </summary>
public sealed class DynamiteSlotMachine : SlotMachine
{
    const int SpinsOfRound = 6, WildsPerBonusSymbol = 2;

    /// <summary>
    /// The first reel is left out: its strips carry no bonus symbol, and no wild is thrown there.
    /// </summary>
    static readonly int[] bonusReels = [1, 2, 3, 4];

    public int fuseLength { get; set; } = 52;

    /// <summary>
    /// Runs from 0 to fuseLength. It stays full throughout the round and drops to 0 only after the
    /// last free spin.
    /// </summary>
    [field: Remembered] public int fuseProgress { get; set; }

    /// <summary>Wilds that each free spin of the round throws; they may fall on one another.</summary>
    [field: Remembered] public int wildsToAdd { get; private set; }

    /// <summary>Where those of this spin fell.</summary>
    public bool[,] wildsAdded { get; set; } = new bool[5, 4];

    /// <summary>The sum of the bets at which the steps of this fuse were burnt.</summary>
    [Remembered] decimal featurePaid;

    /// <summary>Their average, at which the round is played.</summary>
    decimal featureBetLevel;

    public override (string Symbol, string TextKey)[] symbolsInShort =>
        [(SYMBOL_FREESPIN, "dynamite_pt_bonus_1")];

    public override decimal expectedRTP => 0.9705m;

    protected override void InitMachineData()
    {
        type = MachineType.Dynamite;
        numberOfReels = 5;
        numberOfRows = 4;
        lineStrings = Lines(PayLines.Fifty);

        freespinSymbolsToTrigger = 3;
        minigameSymbolsToTrigger = 1;

        bigWinSmallFactor = 3;
        bigWinMediumFactor = 4.5m;
        bigWinLargeFactor = 12;

        freespinSymbolInfo = "Trigger Freespins\n* 52 bonus symbs = 6 spins\n* bonus symbs become locked wilds";
        minigameSymbolInfo = "";

        payoutData = Pays(
            "02: 0 10 15 40",
            "03: 0 10 15 50",
            "04: 0 10 20 60",
            "05: 0 15 25 60",
            "06: 0 15 35 70",
            "07: 0 20 35 70",
            "08: 0 20 50 80",
            "09: 0 25 50 80",
            "10: 2 30 70 100",
            "wi bo: 0 0 0 0");

        // In the first set, two bonus symbols on a strip lie at least four places apart, so four
        // rows show at most one per reel and a spin brings at most four. The second set, for free
        // spins, has neither wilds nor bonus symbols: there the wilds come from locked cells and
        // throws.
        reelsData = Strips(
            "08 09 02 04 07 06 10 10 10 03 08 09 05 02 03 08 04 05 07 09 04 07 09 05 06 08 07 09 05 04 07 08 06 07 03",
            "05 08 07 wi 05 02 06 10 10 10 bo 09 06 08 wi 04 07 09 04 05 08 07 06 04 03 04 07 08 06 02 07 09 03 02 08 03 02 05 09",
            "05 09 03 wi 07 03 08 09 wi 06 02 03 08 04 10 10 10 06 07 03 04 06 07 bo 06 02 08 bo 06 05 08 07 05 bo 08 02 05 03 07 08 06 09",
            "04 07 06 wi 09 02 03 wi 04 09 08 bo 10 10 10 03 07 wi 05 08 06 07 wi 05 06 07 05 bo 06 02 08 07 06 03 05 bo 09 02 03 05 08 06 03",
            "09 04 03 wi 02 04 06 wi 08 09 05 bo 04 10 10 10 03 02 09 06 05 08 bo 09 07 02 06 bo 07 05 08 04 05",
            "08 09 02 07 06 10 10 03 08 09 05 02 03 08 04 05 07 02 09 04 07 05 06 08 07 02 05 04 07 08 06 07 03",
            "05 08 07 05 02 06 10 10 06 08 04 07 09 04 05 08 07 06 04 09 03 04 07 08 06 02 07 09 03 02 08 03 02 05 09",
            "05 09 03 07 03 08 09 06 08 04 10 10 06 07 04 06 07 06 02 08 06 05 08 07 05 08 02 05 03 07 08 06 09",
            "04 07 06 09 02 03 04 09 08 05 10 10 03 07 05 08 06 07 05 06 07 06 02 08 07 06 03 05 09 02 03 05 08 06 03",
            "09 04 03 02 04 06 08 09 05 04 10 10 03 02 09 06 05 08 09 07 02 06 07 05 08 04 05");
    }

    /// <summary>
    /// The cut to half, 26 of 52, leaves more steps than one spin can burn, so this draw can't end
    /// the fuse.
    /// </summary>
    protected override IEnumerable<MachineFeature> DeclareFeatures() =>
    [
        new("fuse", () => numFreespinSymbols > 1) { Before = () => fuseProgress = Math.Min(fuseProgress, fuseLength / 2) },
        new("free-spins", () => freespinFeatureTriggered) { Switch = DebugSwitch.Freespin },
    ];

    protected override void InitFocusPageInfo()
    {
        base.InitFocusPageInfo();
        var text = Localization.Localize("dynamite_pt_bonus_1", "Makes progress on the Bonus Meter");
        paytableFocusPageInfo.Add(new(SYMBOL_FREESPIN, text, Localization.Localize("BONUS", "BONUS")));
    }

    /// <summary>
    /// Without the cast, whole-number division would give 0 until the fuse is full; 13 of 52 gives
    /// 0.25.
    /// </summary>
    public override void AddSessionFacts(Dictionary<string, object?> facts) =>
        facts["Dynamite fuse progress"] = (float)fuseProgress / fuseLength;

    protected override void PrepMachine()
    {
        base.PrepMachine();
        if (spinType == SpinType.FREESPIN) currentReelData = 1;
        Array.Clear(wildsAdded);
    }

    protected override void SetSlotResults(int[]? debugStops)
    {
        base.SetSlotResults(debugStops);
        // Comes after the draw, which would otherwise cover the wilds.
        FillLockedCells(SYMBOL_WILD);
    }

    // whether they start the round is settled when the reels have stopped
    protected override void TallyFreespinFeature()
    {
        // The number of bonus symbols in a single spin starts nothing here. StartRound sets these
        // fields again when the fuse has burnt down.
        freespinsGained = 0;
        freespinHitCreditValue = 0;
        freespinFeatureTriggered = false;
        MarkScatterWin(SYMBOL_FREESPIN);
    }

    protected override void AddNearMisses() => AddFreespinNearMissToLoss();

    protected override void SetFreespinNearMiss()
    {
        if (spinType == SpinType.FREESPIN) return;
        // Stops one step short of the end: at 49 of 52 it asks for 52 - 1 - 49 = 2 symbols, which
        // bring the fuse to 51.
        AddOnePerReel(SYMBOL_FREESPIN, bonusReels, fuseLength - 1 - fuseProgress);
        // they burn the fuse like any others
        MarkScatterWin(SYMBOL_FREESPIN);
    }

    protected override void InitReelSpinModifiers()
    {
        base.InitReelSpinModifiers();
        AnticipateLines(16.5m, 5.5m, 3);
    }

    protected override void SetNearHit()
    {
        if (!isMainSpin) return;
        // A local count, since the fuse itself burns only in ActuateResults. At 50 of 52, bonus
        // symbols on reels 1 and 2 bring it to 52, so reels 3 and 4 are anticipated.
        var burnt = fuseProgress;

        foreach (var reel in bonusReels)
        {
            if (burnt >= fuseLength) AnticipateFeature(reel, 5);
            if (ExciteSymbols(reel, SYMBOL_FREESPIN)) burnt++;
        }
    }

    protected override void ActuateResults()
    {
        if (spinType == SpinType.FREESPIN) ThrowWilds();
        else BurnFuse();
    }

    void BurnFuse()
    {
        wildsToAdd = 0;
        // Burns no more than is left: at 50 of 52, three symbols burn two steps. So featurePaid
        // covers exactly fuseLength steps by the end, and dividing by that length gives a true
        // average.
        var steps = Math.Clamp(fuseLength - fuseProgress, 0, numFreespinSymbols);
        featurePaid += spinBetLevel * steps;
        fuseProgress += steps;
        if (fuseProgress >= fuseLength) StartRound();
    }

    void StartRound()
    {
        freespinFeatureTriggered = anyFeatureHit = true;
        freespinsGained = startingFreespinCount = SpinsOfRound;
        freespinRetryCount = 0;
        // Counts all bonus symbols of the spin, even those beyond the end of the fuse: three give
        // six wilds a spin and three locked cells, though only two steps were left.
        wildsToAdd = WildsPerBonusSymbol * numFreespinSymbols;
        Array.Clear(symbolsLocked);
        LockCellsOf(SYMBOL_FREESPIN);

        // Rounds to a whole level, halves to the even one: 26 steps at level 1 and 26 at level 2
        // make 78 / 52 = 1.5, so the round is played at 2. The sum may be cleared only after this.
        featureBetLevel = Math.Round(featurePaid / fuseLength, MidpointRounding.ToEven);
        featurePaid = 0;
        InsertToken(SpinType.FREESPIN, featureBetLevel, SpinsOfRound);
    }

    void ThrowWilds()
    {
        // A throw may hit a cell that is already wild, or be lost on a jackpot symbol, so
        // wildsToAdd is an upper limit.
        for (var i = 0; i < wildsToAdd; i++)
        {
            var reel = RandomSet.singleInRange(bonusReels);
            var row = RandomSet.singleInRange(0, numberOfRows - 1);

            // the row that has won a pot stays in sight
            if (jackpotHit && IsJackpotSymbol(slotResults[reel, row])) continue;
            SetSymbol(reel, row, SYMBOL_WILD);
            wildsAdded[reel, row] = true;
        }

        // The wilds have changed the reels since the lines were last tallied, so they are tallied
        // again.
        TallyLines();
        // Another free spin is waiting, so the fuse and the locked cells must stay as they are.
        if (NextToken() == SpinType.FREESPIN) return;
        fuseProgress = 0;
        Array.Clear(symbolsLocked);
    }

    public override void RetryFreespins()
    {
        // One replay per round; StartRound sets the count back to 0.
        if (freespinRetryCount > 0) return;
        freespinRetryCount++;
        totalFreespinPayout = 0;
        InsertToken(SpinType.FREESPIN, featureBetLevel, startingFreespinCount);
        // The end of the round had emptied the fuse.
        fuseProgress = fuseLength;

        var reels = new RandomSet();
        foreach (var reel in bonusReels) reels.add(reel, 1);

        // Gets the number of bonus symbols back from the wilds: 6 / 2 = 3. Their old cells were
        // unlocked at the end of the round, so new ones are rolled. They show as bonus symbols
        // until the next draw fills them with wilds.
        for (var i = 0; i < wildsToAdd / WildsPerBonusSymbol; i++)
        {
            var (reel, row) = (reels.roll(), RandomSet.singleInRange(0, numberOfRows - 1));
            symbolsLocked[reel, row] = true;
            slotResults[reel, row] = SYMBOL_FREESPIN;
        }
    }

    public override void AddMinigameScatter() { }

    public override void AddFreespinScatter()
    {
        if (spinType == SpinType.FREESPIN) return;
        // Acts as if the whole fuse had been burnt at the present bet, so the average comes out as
        // that bet. BurnFuse then finds no steps left and starts the round at once.
        featurePaid = spinBetLevel * fuseLength;
        fuseProgress = fuseLength;
        AddOnePerReel(SYMBOL_FREESPIN, bonusReels[..RandomSet.singleInRange(3, 4)], bonusReels.Length);
    }
}
