using System.Text;

namespace Brightwin.Machines;

/// <summary>Five by five; pays clusters of six or more, and now and then spins Mega Reels that carry only the best symbols.</summary>
public sealed partial class Zeve5SlotMachine : SlotMachine
{
    const int MegaStrips = 1;
    const int MostClusters = Clusters.Cells / Clusters.Smallest;

    /// <summary>Of the clusters in a print, and last of a cell that belongs to none.</summary>
    static readonly string[] blockMarkers = ["*", "+", "~", "/", " "];

    readonly RandomSet megaRoller = Odds.Of((0, 60), (MegaStrips, 4));
    readonly SpinSample sampleNormal = new(), sampleMega = new();

    /// <summary>A cluster that pays.</summary>
    public readonly record struct ClusterWin(string Symbol, int Size, decimal Credits);

    public bool usingMegaReels => currentReelData == MegaStrips;

    public List<ClusterWin> clusterWins { get; } = new(MostClusters);

    /// <summary>The cells of each of those wins; the grids beyond them are empty.</summary>
    public bool[][,] clusterWinningSymbols { get; } = Grids(MostClusters);

    /// <summary>For the moment at which each reel but the last has stopped: the landed cells of each cluster that has six of them.</summary>
    public bool[][][,] potentialWinningSymbols { get; } = [.. Enumerable.Range(1, Clusters.Side - 1).Select(_ => Grids(MostClusters))];

    public override IEnumerable<bool[,]> winningCells => clusterWinningSymbols.Take(clusterWins.Count);

    public override bool drawsWinLines => false;

    static bool[][,] Grids(int count) => [.. Enumerable.Range(0, count).Select(_ => new bool[Clusters.Side, Clusters.Side])];

    protected override IEnumerable<MachineFeature> DeclareFeatures() =>
    [
        new("mega-reels", () => usingMegaReels),
        new("two-clusters", () => !usingMegaReels && clusterWins.Count >= 2),
    ];

    protected override void PrepMachine()
    {
        base.PrepMachine();
        currentReelData = megaRoller.roll();
        if (SlotsEngine.Instance.debugForceFreespin) currentReelData = MegaStrips;
    }

    protected override void TallyLines()
    {
        clusterWins.Clear();
        lineCreditValues.Clear();
        foreach (var grid in clusterWinningSymbols) Array.Clear(grid);

        Span<uint> found = stackalloc uint[MostClusters];
        var count = Clusters.Find(slotResults.Cells, found);

        for (var place = 0; place < count; place++)
        {
            clusterWins.Add(WinOf(found[place], Clusters.Size(found[place])));
            lineCreditValues[place] = clusterWins[place].Credits;
            Clusters.Mark(found[place], clusterWinningSymbols[place]);
            Clusters.Mark(found[place], slotWinningSymbols);
        }
    }

    /// <summary>What the symbol on these cells pays in a cluster of that size.</summary>
    ClusterWin WinOf(uint cells, int size)
    {
        var (row, reel) = Clusters.FirstCell(cells);
        var symbol = slotResults[reel, row];
        return new(symbol, size, pays.Of(symbol, size) * spinBetLevel);
    }

    protected override void InitReelSpinModifiers()
    {
        base.InitReelSpinModifiers();
        AnticipateLinesFrom(1, 100, 2);
        AnticipateLinesFrom(2, 65, 3);
        AnticipateLinesFrom(3, 25, 5);
        AnticipateLinesFrom(4, 3, 8);
    }

    /// <summary>What the clusters with six landed cells would pay if all reels to come showed the best symbol of the last landed one.</summary>
    protected override decimal PotentialLinePayout(int beforeReel)
    {
        if (beforeReel < 1) return 0;
        var marks = potentialWinningSymbols[beforeReel - 1];
        foreach (var grid in marks) Array.Clear(grid);

        Span<byte> hoped = stackalloc byte[Clusters.Cells];
        slotResults.Cells.CopyTo(hoped);
        hoped[(beforeReel * numberOfRows)..].Fill(hoped[(beforeReel - 1) * numberOfRows + BestRowOf(beforeReel - 1)]);

        Span<uint> found = stackalloc uint[MostClusters];
        var (total, promising) = (0m, 0);

        foreach (var cluster in found[..Clusters.Find(hoped, found)])
        {
            var landed = Clusters.OnFirstReels(cluster, beforeReel);
            if (Clusters.Size(landed) < Clusters.Smallest) continue;
            total += WinOf(landed, Clusters.Size(cluster)).Credits;
            Clusters.Mark(landed, marks[promising++]);
        }

        return total;
    }

    int BestRowOf(int reel)
    {
        var best = 0;

        for (var row = 1; row < numberOfRows; row++)
            if (RankOf(slotResults[reel, row]) > RankOf(slotResults[reel, best]))
                best = row;

        return best;
    }

    // the experience symbol has none
    static int RankOf(string code) => char.IsAsciiDigit(code[0]) ? (code[0] - '0') * 10 + code[1] - '0' : 0;

    public override void PrintWin()
    {
        base.PrintWin();
        PrintProgression();
    }

    /// <summary>For staff: writes the board as it filled, reel by reel, with a mark around the cells of each cluster.</summary>
    public void PrintProgression()
    {
        var text = new StringBuilder("\n");
        for (var row = 0; row < numberOfRows; row++)
        {
            for (var landed = 1; landed < numberOfReels; landed++)
                text.Append(Row(row, landed, potentialWinningSymbols[landed - 1])).Insert(text.Length, " __ ", numberOfReels - landed).Append("   ");
            text.Append(Row(row, numberOfReels, clusterWinningSymbols)).Append('\n');
        }
        Log.Warn(text.ToString());

        string Row(int row, int reels, bool[][,] clusters) => string.Concat(Enumerable.Range(0, reels).Select(reel =>
            PayoutBreakdown.Framed(slotResults[reel, row], Array.FindLastIndex(clusters, cells => cells[reel, row]) is >= 0 and var cluster ? blockMarkers[cluster] : blockMarkers[^1])));
    }

    public override void AddFreespinScatter() { }

    public override void AddMinigameScatter() { }

    public override void ResetSampling()
    {
        base.ResetSampling();
        sampleNormal.Clear();
        sampleMega.Clear();
    }

    protected override void LogSample()
    {
        base.LogSample();
        (usingMegaReels ? sampleMega : sampleNormal).Add(finalCreditPayout, 0, false, false);
    }

    protected override string ReturnReport() => report.Head()
        + $"        main reels     :  {perc(sampleNormal.Win, sampleSpend)}\n"
        + $"        mega reels     :  {perc(sampleMega.Win, sampleSpend)}\n\n"
        + Rates("Main Reels", sampleNormal)
        + Rates("Mega Reels", sampleMega);

    string Rates(string heading, SpinSample sample) => $"    {heading}\n"
        + $"        hitrate        :  {perc(sample.Hits, sample.Spins)}, every {div(sample.Spins, sample.Hits, 2)}\n"
        + $"        avg pay        :  {report.BetsPerSpin(sample)}\n";
}
