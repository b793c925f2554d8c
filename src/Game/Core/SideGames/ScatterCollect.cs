namespace Brightwin;

/// <summary>
/// Three to five goals beside the machine: so many of a symbol, of which a higher bet counts more at once. The bets feed
/// the prize, and the step at which most were made multiplies it. A machine that wants the game calls its steps, or lets
/// it follow every spin.
/// </summary>
public sealed class ScatterCollect(SlotsEngine engine)
{
    const int HighestStep = 5;

    /// <summary>What a symbol counts, by the place of the bet on its ladder.</summary>
    static readonly IReadOnlyList<int> scCollectMults =
        [0, 0, 1, 1, 1, 1, 2, 2, 2, 2, 2, 3, 3, 3, 3, 4, 4, 4, 4, 4, 4, 4, 5, 5, 5, 5, 5, 5, 5, 5, 5];

    readonly List<string> symbols = [];
    readonly List<int> targets = [], counts = [];

    /// <summary>How many bets were made at each step.</summary>
    readonly int[] scMultTallies = new int[HighestStep + 1];

    decimal scPrize;

    /// <summary>Each spin counts until the goals are met, and then the prize is paid.</summary>
    public bool FollowsSpins { get; set; }

    public IReadOnlyList<string> scSymbols => symbols;

    public IReadOnlyList<int> scTargets => targets;

    public IReadOnlyList<int> scCounts => counts;

    int scCollectMult => scCollectMults[Math.Min(engine.betLevelIndex, scCollectMults.Count - 1)];

    /// <summary>Draws new goals, and begins the prize anew.</summary>
    public void scGenerate()
    {
        var goals = RandomSet.singleInRange(3, 5);
        var bag = new RandomSet();
        // the list ends with the game's own symbols, which may stand on the strips as well: experience and three jackpots, the two rarest last
        var all = engine.machine.allSymbols;
        for (var symbol = 0; symbol < all.Count - 2; symbol++)
            if (all.IndexOf(all[symbol]) == symbol && (symbol != all.Count - 4 || Economy.rubySymbolsPerSpinPercent > 0)) bag.add(symbol, 1);

        symbols.Clear();
        targets.Clear();
        counts.Clear();
        Array.Clear(scMultTallies);

        AddGoal(2, 7, 50);
        AddGoal(2, 7, 50);
        AddGoal(5, 10, 50);
        if (goals > 3) AddGoal(5, 10, 100);
        if (goals > 4) AddGoal(8, 12, 100);
        scPrize = targets.Max() * 10;

        void AddGoal(int lowest, int highest, int unit)
        {
            symbols.Add(all[bag.roll()]);
            targets.Add(RandomSet.singleInRange(lowest, highest) * unit);
            counts.Add(0);
        }
    }

    public void scIncrementPrize(decimal bet)
    {
        scPrize += bet * RandomSet.singleInRange(5_000, 35_000) / 10_000_000;
        scMultTallies[Math.Max(scCollectMult, 1)]++;
    }

    /// <summary>Counts the symbols of the board.</summary>
    public void scIncrementSymbols()
    {
        var machine = engine.machine;

        for (var reel = 0; reel < machine.numberOfReels; reel++)
        {
            for (var row = 0; row < machine.numberOfRows; row++)
            {
                var goal = symbols.IndexOf(machine.slotResults[reel, row]);
                if (goal >= 0) counts[goal] = Math.Min(counts[goal] + scCollectMult, targets[goal]);
            }
        }
    }

    public bool scIsComplete() => counts.Zip(targets).All(goal => goal.First >= goal.Second);

    /// <summary>The step at which most bets were made, of equal ones the higher.</summary>
    public int scPrizeMult() => Array.LastIndexOf(scMultTallies, scMultTallies.Max());

    public decimal scFinalPrize() => scPrize * scPrizeMult();

    internal static void FollowSpin(SlotsEngine engine, SlotMachine machine)
    {
        var game = engine.ScatterCollect;
        if (!game.FollowsSpins) return;
        if (machine.spinType == SpinType.NORMAL) game.scIncrementPrize(machine.currentPlayPrice);
        game.scIncrementSymbols();
        if (!game.scIsComplete()) return;
        game.FollowsSpins = false;
        Wallet.Pay(decimal.Truncate(game.scFinalPrize()), CreditSource.Untracked("ScatterCollect"));
    }

    /// <summary>For staff: writes the goals into the log.</summary>
    public void scPrint() => Log.Warn(ListGoals());

    public string ListGoals()
    {
        var goals = string.Concat(symbols.Select((symbol, goal) => $" '{symbol}' {counts[goal]}/{targets[goal]} "));
        return $"  [ {goals} ]x{scCollectMult}    prize: {decimal.Truncate(scPrize)}     tallies: {Json.Serialize(scMultTallies)}";
    }
}
