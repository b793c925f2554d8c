/*
 * Runs a sticky round on a board of five reels and four rows from one counter, spinsTilUnlock.
 * SetSlotResults draws around the locked cells, TallyMinigameFeature turns the number of scatters
 * into the prize, and ActuateResults moves the counter and derives the locks and the held bet from
 * it. Tally and counter both judge the board by numMinigameSymbols, which must be up to date
 * before either runs.
 */
namespace Brightwin.Machines;

/// <summary>Scatters stick for five paid spins at a locked bet; ten or more of them on the board pay a prize.</summary>
public sealed class RiveruzSlotMachine : HeldCellsSlotMachine
{
    public const int SymbolsForBonus = 10;
    const int RoundSpins = 5;

    // no strip has a bonus symbol yet: free spins can't come
    public RiveruzSlotMachine() : base(bonusReels: [], freeSpins: 0) => freespinSymbolsToTrigger = 3;

    /// <summary>Total bets for 10, 11, ... scatters.</summary>
    public IReadOnlyList<int> scatterPayouts { get; } = [2, 3, 5, 10, 15, 30, 50, 100, 200, 500, 1000];

    /// <summary>Spins for which the scatters still stick; 0 outside a round.</summary>
    [field: Remembered] public int spinsTilUnlock { get; private set; }

    public override decimal expectedRTP => 0.9470m;

    bool paysScatters => numMinigameSymbols >= SymbolsForBonus;

    public override decimal PayOfScatter(string symbol) => symbol == SYMBOL_MINIGAME ? minigameHitCreditValue : 0;

    protected override void InitMachineData()
    {
        type = MachineType.Riveruz;
        numberOfReels = 5;
        numberOfRows = 4;
        lineStrings = Lines(PayLines.Fifty);
        paytableStrings = [.. paytableStrings, "01"];

        minigameSymbolsToTrigger = SymbolsForBonus;
        freespinSymbolInfo = "";
        minigameSymbolInfo = "Trigger Sticky Symbols\n* 1+ scatter symbols begins\n* 5 spins or 10+ symbols ends\n* payouts for 10+ symbols";

        bigWinSmallFactor = 3.5m;
        bigWinMediumFactor = 6;
        bigWinLargeFactor = 12;

        payoutData = Pays(
            "01: 5 10 25 100",
            "02: 5 15 30 100",
            "03 04: 0 15 30 200",
            "05 06: 0 20 40 300",
            "07: 0 30 50 400",
            "08: 0 30 60 500",
            "09: 0 40 80 800",
            "10: 0 50 300 3000",
            "wi mg: 0 0 0 0");

        reelsData = Strips(
            "07 02 06 01 04 mg*4 06 07 01 10*4 03 02 07 09 03 01 06 01 04 06 08 03 04 07 01 03 08 06 02 04 08 03 05 06 03 08 09 03 08",
            "05 04 06 02 03 mg*4 02 01 05 10*4 02 03 09 04 wi*4 02 06 03 05 09 02 03 08 06 02 01 08 03 06 05 02 01 07 04 01 06 02 08 01 07 09",
            "01 02 06 05 03 mg*4 04 06 05 10*5 02 07 06 03 wi*4 01 03 02 06 05 02 04 09 03 02 08 04 03 07 01 05 02 09 04 02 06 05 09 02 08",
            "02 03 06 02 01 mg*4 03 06 04 10*4 02 06 05 03 wi*4 01 02 03 07 06 08 01 09 03 01 08 07 09 04 02 08 03 05 08 09 02 01 03 06 09",
            "02 05 07 01 02 mg*4 01 07 05 10*4 03 07 04 05 wi*4 02 03 07 01 05 07 06 03 08 02 01 06 09 07 04 02 01 09 08 04 05 02 09 03 08 07");
    }

    protected override void InitReelSpinModifiers()
    {
        base.InitReelSpinModifiers();
        AnticipateLines(36, 12, 6);
    }

    // a jackpot may have covered some of the held ones for one spin
    protected override void SetSlotResults(int[]? debugStops)
    {
        // The base draw puts back whatever stood in a locked cell before the spin, so the scatters
        // have to be written after it.
        base.SetSlotResults(debugStops);
        FillLockedCells(SYMBOL_MINIGAME);
    }

    protected override void AddNearMisses() { }

    protected override void TallyMinigameFeature()
    {
        // PayOfScatter reads this value, so a spin without a prize must not keep the last one.
        minigameHitCreditValue = 0;
        if (!paysScatters) return;

        // The 5 × 4 board holds at most 20 scatters, so the index stays within 0 to 10, the eleven
        // payouts. Twelve scatters give index 2: 5 × spinBetLevel × scatterPayoutMult.
        minigameHitCreditValue = scatterPayouts[numMinigameSymbols - SymbolsForBonus] * spinBetLevel * scatterPayoutMult;
        MarkScatterWin(SYMBOL_MINIGAME);
    }

    protected override void ActuateResults()
    {
        base.ActuateResults();

        // The order matters: a prize ends the round at once, a running round counts down, and only
        // a spin that finds 0 can begin one. A first scatter sets 5, and the next five spins leave
        // 4, 3, 2, 1 and 0; the last of them releases its scatters without starting again.
        if (paysScatters) spinsTilUnlock = 0;
        else if (spinsTilUnlock > 0) spinsTilUnlock--;
        else if (numMinigameSymbols > 0) spinsTilUnlock = RoundSpins;

        // Uses the counter as just moved, so cells and bet are held and let go together.
        if (spinsTilUnlock > 0) LockCellsOf(SYMBOL_MINIGAME);
        else ReleaseLocks();
        HoldBet(spinsTilUnlock > 0);
    }

    public override void AddMinigameScatter()
    {
        // Both draws may hit one cell, or a cell that already has a scatter, so fewer than two may
        // be added.
        for (var added = 0; added < 2; added++) SetSymbol(RandomSet.singleInRange(0, numberOfReels - 1), RandomRow(), SYMBOL_MINIGAME);
    }

    protected override IEnumerable<MachineFeature> DeclareFeatures() =>
    [
        new("sticky-scatters", () => spinsTilUnlock > 0) { DrawUntil = () => numMinigameSymbols > 0 && !paysScatters, Spins = 2 },
        new("scatter-prize", () => paysScatters),
    ];
}
