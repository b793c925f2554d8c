using System.Text;

namespace Brightwin.Machines;

/// <summary>
/// Five reels of four rows on which wilds land after the reels have stopped. Bonus symbols on the first, third and fifth
/// reel start free spins on strips of their own.
/// </summary>
public abstract class LandingWildsSlotMachine : SlotMachine
{
    protected const int Reels = 5, Rows = 4, Cells = Reels * Rows;

    protected readonly SpinSample[] sampleWildCounts = SpinSample.Several(Cells + 1), sampleFreespinWildCounts = SpinSample.Several(Cells + 1);

    [Remembered] int[] positions = [.. Enumerable.Range(0, Cells)];

    public enum WildLanding { NoWild, Wild, BigWild, BigWildSplash }

    /// <summary>What has landed on each cell in this spin.</summary>
    public WildLanding[,] wildLandings { get; } = new WildLanding[Reels, Rows];

    /// <summary>Wilds that land in this spin, without those that they splash.</summary>
    public int wildCountRoll { get; set; }

    protected override bool changesAtStop => wildCountRoll > 0;

    protected abstract int FreeSpins { get; }

    protected override void InitMachineData()
    {
        numberOfReels = Reels;
        numberOfRows = Rows;
        freespinSymbolsToTrigger = 3;
        minigameSymbolsToTrigger = 1;
        minigameSymbolInfo = "";
        bigWinSmallFactor = 3;
        bigWinLargeFactor = 20;
    }

    protected override IEnumerable<MachineFeature> DeclareFeatures() =>
        [.. base.DeclareFeatures(), new("wilds", () => minigameFeatureTriggered)];

    protected override void PrepMachine()
    {
        base.PrepMachine();
        if (spinType == SpinType.FREESPIN) currentReelData = 1;
        wildCountRoll = 0;
        Array.Clear(wildLandings);
    }

    protected override void TallyFreespinFeature()
    {
        base.TallyFreespinFeature();
        if (freespinsGained > 0) freespinsGained = FreeSpins;
    }

    /// <summary>Marks as many different cells as wilds land, as far as there are that many beside what has won a prize.</summary>
    protected void ChooseLandings()
    {
        for (var (landed, tried) = (0, 0); landed < wildCountRoll && tried < Cells; tried++)
        {
            var drawn = RandomSet.singleInRange(tried, Cells - 1);
            (positions[tried], positions[drawn]) = (positions[drawn], positions[tried]);
            var (row, reel) = Math.DivRem(positions[tried], Reels);
            if (HasWonPrize(reel, row)) continue;
            wildLandings[reel, row] = WildLanding.Wild;
            landed++;
        }
    }

    /// <summary>The symbols that win free spins or a jackpot stay in sight: they are the reason that lights up.</summary>
    bool HasWonPrize(int reel, int row) =>
        slotResults[reel, row] is var shown && ((freespinsGained > 0 && shown == SYMBOL_FREESPIN) || (jackpotHit && IsJackpotSymbol(shown)));

    /// <summary>Turns the marked cells wild and judges the lines again.</summary>
    protected void LandWilds()
    {
        for (var reel = 0; reel < Reels; reel++)
        {
            for (var row = 0; row < Rows; row++)
            {
                if (HasWonPrize(reel, row)) wildLandings[reel, row] = WildLanding.NoWild;
                if (wildLandings[reel, row] != WildLanding.NoWild) SetSymbol(reel, row, SYMBOL_WILD);
            }
        }

        TallyLines();
    }

    public override void AddMinigameScatter() { }

    public override void AddFreespinScatter() => AddOnePerReel(SYMBOL_FREESPIN, [0, 2, 4], int.MaxValue);

    protected override void LogSample()
    {
        base.LogSample();
        var byCount = spinType == SpinType.FREESPIN ? sampleFreespinWildCounts : sampleWildCounts;
        byCount[wildCountRoll].Add(finalCreditPayout, 0, freespinFeatureTriggered, false);
    }

    public override void ResetSampling()
    {
        base.ResetSampling();
        foreach (var sample in sampleWildCounts.Concat(sampleFreespinWildCounts)) sample.Clear();
    }

    /// <summary>A line of the report for each number of wilds that has landed.</summary>
    protected static string LinesByCount(SpinSample[] byCount, int fewest, Func<int, SpinSample, string> line)
    {
        var text = new StringBuilder();
        for (var count = fewest; count < byCount.Length; count++)
            if (byCount[count].Spins > 0)
                text.Append(line(count, byCount[count]));

        return text.ToString();
    }
}
