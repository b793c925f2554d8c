namespace Brightwin;

/// <summary>Writes wins, losses and near misses into the board that a machine has drawn.</summary>
public sealed class BoardWriter(SlotMachine machine)
{
    /// <summary>Draws that a filling may take before it keeps the board as it is.</summary>
    const int mostTries = 10000;

    /// <summary>Fills the board so that no line shows one symbol on its first two reels.</summary>
    internal void SetLoss()
    {
        var set = LineSymbolSet();

        for (var row = 0; row < machine.numberOfRows; row++)
        {
            machine.SetSymbol(0, row, machine.lineSymbols[set.roll()]);
            machine.SetSymbol(1, row, machine.lineSymbols[set.roll()]);
        }

        set.reset();
        set.replacement = true;

        for (var reel = 2; reel < machine.numberOfReels; reel++)
            for (var row = 0; row < machine.numberOfRows; row++)
                machine.SetSymbol(reel, row, machine.lineSymbols[set.roll()]);
    }

    /// <summary>Fills a reel, counted from 0, with symbols that the reel before doesn't show, so that no run reaches it.</summary>
    internal void SetMaxLineLength(int n)
    {
        var set = LineSymbolSet();
        UseUp(set, n - 1);
        for (var row = 0; row < machine.numberOfRows; row++) machine.SetSymbol(n, row, machine.lineSymbols[set.roll()]);
    }

    /// <summary>Writes a run of one symbol on a line that is played. Wilds may stand in for it, but not at its end.</summary>
    /// <param name="minSymbolIndex">Place among the line symbols from which on the symbol is drawn.</param>
    /// <param name="wildRate">Chance of a wild, from 0 to 1.</param>
    internal void AddLineWin(int length, int minSymbolIndex, int maxSymbolIndex, float wildRate)
    {
        var symbol = machine.lineSymbols[RandomSet.singleInRange(minSymbolIndex, maxSymbolIndex)];
        var line = DrawPlayedLine();
        for (var reel = 0; reel < length; reel++)
            machine.SetSymbol(reel, line[reel], reel < length - 1 && SlotMachine.rand.NextDouble() < wildRate ? SlotMachine.SYMBOL_WILD : symbol);
    }

    /// <summary>
    /// Puts a symbol that counts as a win of its own on a cell that takes one and doesn't show what a feature counts; false
    /// when there is none.
    /// </summary>
    internal bool AddGameFeatureSymbol(string symbol)
    {
        var free = new RandomSet();

        for (var reel = 0; reel < machine.numberOfReels; reel++)
            for (var row = 0; row < machine.ReelHeight(reel); row++)
                if (machine.TakesIdleSymbol(reel, row) && !CountsForFeature(machine.GetSymbol(reel, row)))
                    free.add(reel * machine.numberOfRows + row, 1);

        if (free.count == 0) return false;
        var (onReel, inRow) = Math.DivRem(free.roll(), machine.numberOfRows);
        machine.SetSymbol(onReel, inRow, symbol);
        machine.slotWinningSymbols[onReel, inRow] = machine.scatterWinningSymbols[onReel, inRow] = true;
        return true;
    }

    bool CountsForFeature(string symbol) => machine.IsWild(symbol) || !machine.IsLineSymbol(symbol);

    /// <summary>Lets a line show one symbol on all reels but the first or the second, mostly one that pays well.</summary>
    internal void SetLineNearMiss()
    {
        var set = new RandomSet();
        for (var symbol = 0; symbol < machine.lineSymbols.Count; symbol++) set.add(symbol, symbol);
        UseUp(set, 0);
        UseUp(set, 1);

        var missed = machine.lineSymbols[set.roll()];
        var skipped = RandomSet.singleInRange(0, 1);
        var line = DrawPlayedLine();
        for (var reel = 0; reel < machine.numberOfReels; reel++)
            if (reel != skipped) machine.SetSymbol(reel, line[reel], missed);
    }

    /// <summary>
    /// Puts a symbol on each of these reels that shows none, in a random one of its first rows, until the board shows the
    /// wanted number.
    /// </summary>
    internal void AddOnePerReel(string symbol, IEnumerable<int> reels, int wanted, int rows = int.MaxValue)
    {
        foreach (var reel in reels)
        {
            if (machine.CounterOf(symbol) >= wanted) return;
            if (!machine.HasSymbolInReel(symbol, reel)) machine.SetSymbol(reel, RandomRow(reel, rows), symbol);
        }
    }

    /// <summary>
    /// Adds a symbol to reels that show none, until the board shows the wanted number. The walk starts anywhere and
    /// goes in strides; it visits every reel once.
    /// </summary>
    internal void SpreadOverReels(string symbol, int wanted)
    {
        if (!machine.IsSymbolAvailable(symbol) || machine.spinType == SpinType.FREESPIN) return;

        var stride = RandomSet.singleInRange(1, 4);
        var reel = RandomSet.singleInRange(0, machine.numberOfReels - 1);
        var visited = new bool[machine.numberOfReels];

        for (var visits = 0; visits < machine.numberOfReels && machine.CounterOf(symbol) < wanted; visits++)
        {
            while (visited[reel]) reel = (reel + 1) % machine.numberOfReels;
            visited[reel] = true;
            if (!machine.HasSymbolInReel(symbol, reel)) machine.SetSymbol(reel, RandomRow(reel), symbol);
            reel = (reel + stride) % machine.numberOfReels;
        }
    }

    /// <summary>Puts a symbol on random cells until the board shows the wanted number, or as many as it takes.</summary>
    internal void FillTo(string symbol, int wanted)
    {
        if (!machine.IsSymbolAvailable(symbol)) return;

        for (var tries = 0; tries < mostTries && machine.CounterOf(symbol) < wanted; tries++)
        {
            var reel = RandomSet.singleInRange(0, machine.numberOfReels - 1);
            var row = RandomRow(reel);
            if (machine.slotResults[reel, row] != symbol) machine.SetSymbol(reel, row, symbol);
        }
    }

    /// <summary>One whose symbol may go, if there is any.</summary>
    int RandomRow(int reel, int rows = int.MaxValue)
    {
        var height = Math.Min(rows, machine.ReelHeight(reel));
        var free = Enumerable.Range(0, height).Where(row => !MustStay(reel, row)).ToArray();
        return free.Length == 0 ? RandomSet.singleInRange(0, height - 1) : free[RandomSet.singleInRange(0, free.Length - 1)];
    }

    /// <summary>What is held from an earlier spin stays in sight, and so does the row of a jackpot that is won.</summary>
    bool MustStay(int reel, int row) =>
        machine.symbolsLocked[reel, row] || (machine.jackpotHit && SlotMachine.IsJackpotSymbol(machine.slotResults[reel, row]));

    int[] DrawPlayedLine() => machine.lineStrings[RandomSet.singleInRange(0, machine.spinLineLevel - 1)];

    RandomSet LineSymbolSet()
    {
        var set = new RandomSet();
        set.addIntRange(0, machine.lineSymbols.Count - 1);
        return set;
    }

    /// <summary>Takes the symbols of a reel out of the set, and lets symbols of the set stand where it shows wilds.</summary>
    void UseUp(RandomSet set, int reel)
    {
        for (var row = 0; row < machine.numberOfRows; row++)
        {
            if (machine.IsWild(machine.slotResults[reel, row])) machine.SetSymbol(reel, row, machine.lineSymbols[set.roll()]);
            else set.use(machine.lineSymbols.IndexOf(machine.slotResults[reel, row]));
        }
    }
}
