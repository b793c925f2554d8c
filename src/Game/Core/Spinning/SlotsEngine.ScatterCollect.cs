namespace Brightwin;

/// <summary>
/// Scatter collect: a few symbols to be collected in large numbers for a prize that grows with the bets. A machine
/// draws the goals and says when to collect.
/// </summary>
public sealed partial class SlotsEngine
{
    /// <summary>Symbols collected at once, by the place of the bet on the ladder.</summary>
    static readonly IReadOnlyList<int> scCollectMults = [0, 0, 1, 1, 1, 1, 2, 2, 2, 2, 2, 3, 3, 3, 3, 4, 4, 4, 4, 4, 4, 4, 5];

    /// <summary>Range and unit of the number wanted of each symbol.</summary>
    static readonly IReadOnlyList<(int From, int To, int Unit)> goals = [(2, 7, 50), (2, 7, 50), (5, 10, 50), (5, 10, 100), (8, 12, 100)];

    readonly List<string> symbolsToCollect = [];
    readonly List<int> wanted = [], collected = [];
    readonly int[] scMultTallies = new int[6];
    decimal scPrize;

    public IReadOnlyList<string> scSymbols => symbolsToCollect;

    public IReadOnlyList<int> scTargets => wanted;

    public IReadOnlyList<int> scCounts => collected;

    int scCollectMult => scCollectMults[Math.Min(betLevelIndex, scCollectMults.Count - 1)];

    /// <summary>Draws three to five goals.</summary>
    public void scGenerate()
    {
        symbolsToCollect.Clear();
        wanted.Clear();
        collected.Clear();
        Array.Clear(scMultTallies);

        var symbols = new RandomSet();
        symbols.addIntRange(0, machine.allSymbols.Count - 3);

        foreach (var (from, to, unit) in goals.Take(RandomSet.singleInRange(3, goals.Count)))
        {
            symbolsToCollect.Add(machine.allSymbols[symbols.roll()]);
            wanted.Add(RandomSet.singleInRange(from, to) * unit);
            collected.Add(0);
        }

        scPrize = wanted.Max() * 10;
    }

    public void scIncrementPrize(decimal price)
    {
        scPrize += price * RandomSet.singleInRange(5000, 35_000) / 10_000_000;
        scMultTallies[Math.Max(scCollectMult, 1)]++;
    }

    /// <summary>Collects what the board shows.</summary>
    public void scIncrementSymbols()
    {
        for (var reel = 0; reel < machine.numberOfReels; reel++)
        {
            for (var row = 0; row < machine.numberOfRows; row++)
            {
                var goal = symbolsToCollect.IndexOf(machine.slotResults[reel, row]);
                if (goal >= 0) collected[goal] = Math.Min(collected[goal] + scCollectMult, wanted[goal]);
            }
        }
    }

    public bool scIsComplete() => !collected.Where((count, goal) => count < wanted[goal]).Any();

    /// <summary>The number collected at once most often; the higher of equal ones.</summary>
    public int scPrizeMult() => Array.LastIndexOf(scMultTallies, scMultTallies.Max());

    public decimal scFinalPrize() => scPrize * scPrizeMult();
}
