using System.Text;

namespace Brightwin.Machines;

/// <summary>
/// Enough jackpot symbols are held for three respins, in which every other cell becomes one more of them or a blank. Each
/// new one brings the three back, and the jackpots are paid when they have run out.
/// </summary>
/// <param name="respinOdds">The chance of a free cell in a respin.</param>
public abstract class HoldAndRespinSlotMachine(string storageKey, int firstTier, decimal[] jackpotContrib, (int Symbols, int Positions) respinOdds)
    : PoolsSlotMachine(storageKey, firstTier, jackpotContrib)
{
    public const int Respins = 3;

    protected const string SYMBOL_BLANK = "bl";

    const int minBetLevelTier = 4, MostCells = 25;

    /// <summary>Rounds by the number of symbols with which they began, and by that with which they ended.</summary>
    readonly SpinSample[] sampleRSTrigs = SpinSample.Several(MostCells + 1), sampleRSJackpots = SpinSample.Several(MostCells + 1);

    int sampleRSTrig_SymbolCount;

    /// <summary>The jackpot symbols that count on this board.</summary>
    public int numFeatureSymbols { get; private set; }

    /// <summary>The board starts the respins, or has brought new symbols into them.</summary>
    public bool respinRefresh { get; private set; }

    public override decimal MinJackpotBet => Economy.getBet(minBetLevelTier) * numberOfLines;

    protected override bool EveryBetContributes => false;

    /// <summary>The strip that turns in respins on every reel; their results don't come from it.</summary>
    protected static IEnumerable<string> RespinStrips(string symbol) => Enumerable.Repeat("bl bl bl bl ** bl bl bl bl bl bl bl ** bl bl ** bl bl bl bl ** ** bl bl bl ** bl bl bl ** bl ** bl bl bl bl bl ** bl ** bl bl bl bl bl bl ** bl bl bl bl bl bl ** ** ** bl bl bl".Replace("**", symbol), 5);

    public abstract bool IsFeatureSymbol(string symbol);

    /// <summary>Whether jackpot symbols count in this row now.</summary>
    public virtual bool IsRowInPlay(int row) => true;

    /// <summary>Whether a paid board with enough jackpot symbols leads to respins.</summary>
    protected abstract bool StartsRespins();

    /// <summary>Gives every cell without a jackpot symbol its result.</summary>
    protected abstract void FillFreeCells();

    /// <summary>Wins what the symbols on the board are worth.</summary>
    protected abstract decimal WinJackpots();

    protected bool DrawsFeatureSymbol() => RandomSet.singleInRange(0, respinOdds.Positions - 1) < respinOdds.Symbols;

    protected bool Counts(int reel, int row) => IsRowInPlay(row) && IsFeatureSymbol(slotResults[reel, row]);

    protected int CountFeatureSymbols()
    {
        var count = 0;
        for (var reel = 0; reel < numberOfReels; reel++)
            for (var row = 0; row < numberOfRows; row++)
                if (Counts(reel, row)) count++;
        return count;
    }

    protected override void InitMachineData()
    {
        numberOfReels = 5;
        freespinSymbolsToTrigger = 3;
        bigWinSmallFactor = 3;
        bigWinLargeFactor = 20;
    }

    protected override void InitReelSpinModifiers()
    {
        base.InitReelSpinModifiers();
        AnticipateLastReels(11, 3);
    }

    protected override IEnumerable<MachineFeature> DeclareFeatures() => [new("respins", () => respinRefresh)];

    protected override void PrepMachine()
    {
        base.PrepMachine();
        if (spinType == SpinType.RESPIN) currentReelData = 1;
    }

    protected override void SetSlotResults(int[]? debugStops)
    {
        if (spinType != SpinType.RESPIN)
        {
            base.SetSlotResults(debugStops);
            return;
        }

        BeginBoard();
        FillFreeCells();
    }

    protected override void TallyFreespinFeature() { }

    protected override void TallyMinigameFeature()
    {
        minigameCreditValue = minigameHitCreditValue = 0;
        numFeatureSymbols = CountFeatureSymbols();
        minigameFeatureTriggered = isMainSpin && numFeatureSymbols >= minigameSymbolsToTrigger;
        respinRefresh = minigameFeatureTriggered ? StartsRespins() : spinType == SpinType.RESPIN && MarkNewSymbols(excitedSymbols);
        if (!minigameFeatureTriggered) return;

        anyFeatureHit = true;
        MarkNewSymbolsAsWinning();
    }

    protected override void SetNearHit()
    {
        if (!isMainSpin) return;
        var seen = 0;

        for (var reel = 0; reel < numberOfReels; reel++)
        {
            if (seen >= minigameSymbolsToTrigger - 1) AnticipateFeature(reel, seen);
            for (var row = 0; row < numberOfRows; row++)
            {
                if (!Counts(reel, row)) continue;
                excitedSymbols[reel, row] = true;
                seen++;
            }
        }
    }

    protected override void ActuateResults()
    {
        if (respinRefresh)
        {
            MarkNewSymbolsAsWinning();
            MarkNewSymbols(symbolsLocked);
            InsertToken(SpinType.RESPIN, spinBetLevel, Respins - GetTokenCount(SpinType.RESPIN));
        }
        else if (minigameFeatureTriggered || (spinType == SpinType.RESPIN && NextToken() != SpinType.RESPIN))
        {
            Array.Clear(symbolsLocked);
            MarkNewSymbolsAsWinning();
            minigameHitCreditValue = WinJackpots();
        }
    }

    /// <summary>Puts a symbol on random cells of a paid board until it triggers.</summary>
    protected void ForceSymbols(string symbol)
    {
        while (isMainSpin && CountFeatureSymbols() < minigameSymbolsToTrigger)
        {
            var row = RandomSet.singleInRange(0, numberOfRows - 1);
            if (IsRowInPlay(row)) SetSymbol(RandomSet.singleInRange(0, numberOfReels - 1), row, symbol);
        }
    }

    void MarkNewSymbolsAsWinning()
    {
        MarkNewSymbols(slotWinningSymbols);
        MarkNewSymbols(scatterWinningSymbols);
    }

    /// <summary>Marks the jackpot symbols that aren't held; false when there is none.</summary>
    bool MarkNewSymbols(bool[,] marks)
    {
        var any = false;
        for (var reel = 0; reel < numberOfReels; reel++)
            for (var row = 0; row < numberOfRows; row++)
                if (!symbolsLocked[reel, row] && Counts(reel, row)) any = marks[reel, row] = true;
        return any;
    }

    /// <summary>What has grown in the pools stays out of the return.</summary>
    protected override void LogSample()
    {
        base.LogSample();
        var isRespin = spinType == SpinType.RESPIN;
        (isRespin ? sampleMG_Respin : sampleMG).SecWin -= progressivePart;

        if (!isRespin && respinRefresh)
        {
            sampleRSTrigs[sampleRSTrig_SymbolCount = numFeatureSymbols].Hits++;
            // such a spin counts as a hit only by what it pays itself
            if (finalCreditPayout == 0) sampleMG.Hits--;
        }
        if (!isRespin || minigameHitCreditValue == 0) return;

        var fixedPart = minigameHitCreditValue - progressivePart;
        sampleRSJackpots[numFeatureSymbols].Add(fixedPart, 0, false, false);
        sampleRSTrigs[sampleRSTrig_SymbolCount].Win += fixedPart;
        if (numFeatureSymbols == sampleRSTrig_SymbolCount) sampleRSTrigs[numFeatureSymbols].Spins++;
    }

    public override void ResetSampling()
    {
        base.ResetSampling();
        foreach (var sample in sampleRSTrigs.Concat(sampleRSJackpots)) sample.Clear();
    }

    protected override string ReturnReport() => Report("", "");

    /// <param name="paidShares">Lines on what the return of the paid spins is made of.</param>
    /// <param name="paidRates">Lines on how often they win a jackpot.</param>
    protected string Report(string paidShares, string paidRates) => new StringBuilder()
        .Append($"^v^v^v  Sampled {sampleMG.Spins} Spins in {type} v^v^v^\n")
        .Append("**** SAMPLED WITHOUT PROGRESSIVE PORTION OF JACKPOTS ****\n")
        .Append($"    machine RTP  --  {samplingResultRTP}\n")
        .Append($"        MG         :  {perc(sampleMG.Total, sampleSpend)}\n{paidShares}")
        .Append($"        respins    :  {perc(sampleMG_Respin.Total, sampleSpend)}\n{JackpotShares(sampleRSJackpots)}\n")
        .Append($"    base hitrate   :  {perc(sampleMG.Hits, sampleMG.Spins)}, every {div(sampleMG.Spins, sampleMG.Hits, 2)}\n{paidRates}")
        .Append(LinesByCount(sampleRSTrigs, (count, rounds) => $"    rs trig  {count} symb :  every {div(sampleMG.Spins, rounds.Hits, 2)},  "
            + $"{div(rounds.Win / TotalBet, rounds.Hits, 2)}x bet,   {perc(rounds.Spins, rounds.Hits)} end with starting symb count"))
        .ToString();

    protected int sampledRounds => sampleRSTrigs.Sum(rounds => rounds.Hits);

    protected string JackpotShares(SpinSample[] byCount) => LinesByCount(byCount, (count, wins) => $"          jackpot  {count} symb :  {perc(wins.Win, sampleSpend)}");

    protected static string LinesByCount(SpinSample[] byCount, Func<int, SpinSample, string> line) =>
        string.Concat(byCount.Index().Where(entry => entry.Item.Hits > 0).Select(entry => line(entry.Index, entry.Item) + "\n"));
}
