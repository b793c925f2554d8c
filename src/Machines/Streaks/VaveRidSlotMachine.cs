/*
 * Runs a machine where wilds earn respins and a meeting of the two kinds earns free spins.
 * PrepMachine picks the second strip set for respins, the only one with the second wild. After the
 * reels are counted, TallyFreespinFeature looks for a meeting row by row; ActuateResults then
 * queues another respin if there was none, and records which wilds walk off. The screen reads
 * those two grids and the merge position, so they have to describe the spin just ended.
 */
using System.Collections.Immutable;

namespace Brightwin.Machines;

/// <summary>Any wild gives a respin. A second kind of wild comes only in respins, and where the two meet they win free spins.</summary>
public sealed class VaveRidSlotMachine : SlotMachine
{
    public const string SYMBOL_WILD_ADAM = SYMBOL_WILD, SYMBOL_WILD_EVE = "wo";
    const int Reels = 5, Rows = 3, FreeSpins = 15, FarthestToMeet = 2;

    /// <summary>The wilds of each kind that have met nobody; those of the first reel never walk.</summary>
    public bool[,] adamsWalking { get; } = new bool[Reels, Rows];
    public bool[,] evesWalking { get; } = new bool[Reels, Rows];

    /// <summary>Where the two stood when they last met.</summary>
    public int vaveRidMergeRow { get; private set; }
    public int adamMergeReel { get; private set; }
    public int eveMergeReel { get; private set; }

    public override (string Symbol, string TextKey)[] symbolsInShort =>
    [
        (SYMBOL_WILD_ADAM, "reel_woodFolk_wi_info"),
        (SYMBOL_WILD_EVE, "reel_woodFolk_wo_info"),
        (SymbolTransitionInfo.AdditionalInfo, "reel_woodFolk_addinfo"),
    ];

    /// <summary>The lowest symbol stands on no strip.</summary>
    public override string[] paytableOrder => paytableStrings[..^1];

    /// <summary>
    /// A meeting ends the chain of respins, and free spins do not start one. Otherwise a single
    /// wild is enough, and in respins the second kind counts too.
    /// </summary>
    protected override bool changesAtStop => spinType != SpinType.FREESPIN && !freespinFeatureTriggered && numWildSymbols > 0;

    public override bool IsWild(string symbol) => symbol is SYMBOL_WILD_ADAM or SYMBOL_WILD_EVE;

    protected override void InitMachineData()
    {
        type = MachineType.VaveRid;
        numberOfReels = Reels;
        numberOfRows = Rows;
        lineStrings = Lines(PayLines.Thirty);
        freespinSymbolsToTrigger = minigameSymbolsToTrigger = 1;
        (hitrateAvg, freespinHitrate, freespinRTP, minigameHitrate, minigameRTP) = (0.4329m, 74.14m, 0.1897m, 87.79m, 0.2454m);
        payoutData = Pays(
            "02 03: 0 2 8 30",
            "04 05: 0 5 15 50",
            "06 07: 0 10 30 80",
            "08 09: 0 10 80 100",
            "10: 0 20 100 250",
            "wi wo: 0 0 0 0");
        var usual = Strips(
            "03 10 sc 05 08 wi 05 03 06 09 08 06 05 bo 03 05 bo 03 05 09 03 06 05 wi 06 05 04 06 03 07 08 03 07 06 10 04 07 09 04 06",
            "sc 03 07 09 06 wi 04 06 03 10 08 04 07 bo sc 04 03 07 09 mg 08 05 06 04 05 10 mg 07 06 04 mg 08 04 06 03 04 bo 03 05 06",
            "03 04 05 07 04 wi 08 04 03 07 09 06 08 bo 05 08 10 07 03 09 07 mg 08 03 10 sc mg 09 05 mg 03 05 08 03 04 05 06 04 05 sc",
            "sc 06 05 08 10 wi 04 10 03 09 05 03 sc bo 03 sc 09 07 mg 08 05 10 04 mg 06 04 03 06 04 10 07 bo 04 06 mg 07 05 04 08 03",
            "03 07 04 08 03 wi 09 04 07 06 08 03 06 bo 04 05 09 06 08 04 10 07 06 05 10 08 04 09 03 sc 07 05 09 03 08 06 04 03 07 05");
        // Five usual strips come first and their five respin versions after them; currentReelData
        // 1 selects the second group.
        reelsData = [.. usual, .. usual.Select(RespinStrip)];
    }

    /// <summary>
    /// Swaps symbols in place, so a respin strip is as long as its usual one. The first reel keeps
    /// its strip unchanged, the middle reels and the fourth trade in SYMBOL_SCATTER, and the last
    /// also SYMBOL_FREESPIN.
    /// </summary>
    static ImmutableArray<string> RespinStrip(ImmutableArray<string> usual, int reel) =>
        [.. usual.Select(symbol => (symbol, reel) is (SYMBOL_SCATTER, > 0) or (SYMBOL_FREESPIN, Reels - 1) ? SYMBOL_WILD_EVE : symbol)];

    protected override void PrepMachine()
    {
        base.PrepMachine();
        if (spinType == SpinType.RESPIN) currentReelData = 1;
    }

    protected override void SetSlotResults(int[]? debugStops)
    {
        base.SetSlotResults(null);
        // ActuateResults leaves both grids alone when there is no wild, so without this the
        // walkers of an earlier spin would remain.
        Array.Clear(adamsWalking);
        Array.Clear(evesWalking);
    }

    protected override void OnReelsCounted()
    {
        // With these counts at zero, the symbols on the strips trigger nothing by number; free
        // spins come from TallyFreespinFeature alone.
        numScatterSymbols = numFreespinSymbols = numMinigameSymbols = 0;
        if (spinType == SpinType.RESPIN) numWildSymbols += GetResultsSymbolCount(SYMBOL_WILD_EVE);
    }

    protected override void TallyFreespinFeature()
    {
        // The old result is cleared first, because changesAtStop reads the flag and the loop runs
        // only while it is false. The topmost row with a meeting wins, and lower rows are not
        // looked at.
        freespinsGained = 0;
        freespinFeatureTriggered = false;
        for (var row = 0; row < Rows && spinType == SpinType.RESPIN && !freespinFeatureTriggered; row++) MeetIn(row);
    }

    void MeetIn(int row)
    {
        // Reel 0 can stand for "none" because the search starts at reel 1. It keeps the rightmost
        // Adam and the leftmost Eve.
        var (adam, eve) = (0, 0);
        for (var reel = 1; reel < Reels; reel++)
        {
            if (slotResults[reel, row] == SYMBOL_WILD_ADAM) adam = reel;
            if (slotResults[reel, row] == SYMBOL_WILD_EVE && eve == 0) eve = reel;
        }

        // Adam on reel 1 meets Eve on reel 3, as 3 - 1 = 2, but not on reel 4, as 4 - 1 = 3. With
        // her on his left the difference is negative and passes.
        if (adam == 0 || eve == 0 || eve - adam > FarthestToMeet) return;

        freespinFeatureTriggered = anyFeatureHit = true;
        freespinsGained = FreeSpins;
        (vaveRidMergeRow, adamMergeReel, eveMergeReel) = (row, adam, eve);
        // Marking the pair as winners also keeps it out of the walking grids, which ActuateResults
        // fills from unmarked cells.
        foreach (var reel in (ReadOnlySpan<int>)[adam, eve]) slotWinningSymbols[reel, row] = scatterWinningSymbols[reel, row] = true;
    }

    protected override void ActuateResults()
    {
        base.ActuateResults();
        if (changesAtStop) InsertToken(SpinType.RESPIN, spinBetLevel, 1);
        if (numWildSymbols == 0) return;

        for (var reel = 1; reel < Reels; reel++)
        {
            for (var row = 0; row < Rows; row++)
            {
                // A marked cell gives a text that matches neither wild, so both grids get false
                // there.
                var walker = scatterWinningSymbols[reel, row] ? "" : slotResults[reel, row];
                (adamsWalking[reel, row], evesWalking[reel, row]) = (walker == SYMBOL_WILD_ADAM, walker == SYMBOL_WILD_EVE);
            }
        }
    }

    public override void AddFreespinScatter()
    {
        // One wild in the middle of the second reel is enough for a respin, which is where a
        // meeting can happen.
        if (isMainSpin) SetSymbol(1, 1, SYMBOL_WILD_ADAM);
    }

    public override void AddMinigameScatter() { }

    public override void AddScatter() { }

    protected override IEnumerable<MachineFeature> DeclareFeatures() =>
    [
        new("respin", () => NextToken() == SpinType.RESPIN) { Switch = DebugSwitch.Freespin },
        new("free-spins", () => freespinFeatureTriggered) { Inside = "respin" },
    ];
}
