namespace Brightwin;

/// <summary>Writes symbols into the drawn board: debug forcing, tournament spins and machine features.</summary>
public abstract partial class SlotMachine
{
    /// <summary>Draws that a filling may take before it keeps the board as it is.</summary>
    const int mostTries = 10000;

    /// <summary>Changes one cell and keeps the symbol counts right; a code that the machine lacks changes nothing.</summary>
    public virtual void SetSymbol(int reel, int row, string symbol)
    {
        if (!IsSymbolAvailable(symbol)) return;
        if (IsOnBoard(reel, row))
        {
            CounterOf(slotResults[reel, row])--;
            CounterOf(symbol)++;
        }
        slotResults[reel, row] = symbol;
    }

    /// <summary>Replaces everything that would start a feature.</summary>
    protected virtual void WipeBonusSymbols()
    {
        for (var reel = 0; reel < numberOfReels; reel++)
            for (var row = 0; row < numberOfRows; row++)
                if (slotResults[reel, row] is SYMBOL_FREESPIN or SYMBOL_MINIGAME)
                    SetSymbol(reel, row, RandomLineSymbol());
    }

    /// <summary>Fills the board so that no line shows one symbol on its first two reels.</summary>
    public virtual void SetLoss()
    {
        var set = LineSymbolSet();

        for (var row = 0; row < numberOfRows; row++)
        {
            SetSymbol(0, row, lineSymbols[set.roll()]);
            SetSymbol(1, row, lineSymbols[set.roll()]);
        }

        set.reset();
        set.replacement = true;

        for (var reel = 2; reel < numberOfReels; reel++)
            for (var row = 0; row < numberOfRows; row++)
                SetSymbol(reel, row, lineSymbols[set.roll()]);
    }

    /// <summary>Fills a reel, counted from 0, with symbols that the reel before doesn't show, so that no run reaches it.</summary>
    public virtual void SetMaxLineLength(int n)
    {
        var set = LineSymbolSet();
        UseUp(set, n - 1);
        for (var row = 0; row < numberOfRows; row++) SetSymbol(n, row, lineSymbols[set.roll()]);
    }

    /// <summary>Writes a run of one symbol on a line that is played. Wilds may stand in for it, but not at its end.</summary>
    /// <param name="minSymbolIndex">Place among the line symbols from which on the symbol is drawn.</param>
    /// <param name="wildRate">Chance of a wild, from 0 to 1.</param>
    public virtual void AddLineWin(int length, int minSymbolIndex, int maxSymbolIndex, float wildRate)
    {
        var symbol = lineSymbols[RandomSet.singleInRange(minSymbolIndex, maxSymbolIndex)];
        var line = DrawPlayedLine();
        for (var reel = 0; reel < length; reel++)
            SetSymbol(reel, line[reel], reel < length - 1 && rand.NextDouble() < wildRate ? SYMBOL_WILD : symbol);
    }

    /// <summary>Puts a symbol that counts as a win of its own on a cell that neither wins nor is held; false when there is none.</summary>
    public virtual bool AddGameFeatureSymbol(string symbol)
    {
        var free = new RandomSet();

        for (var reel = 0; reel < numberOfReels; reel++)
            for (var row = 0; row < ReelHeight(reel) && !reelsLocked[reel]; row++)
                if (!slotWinningSymbols[reel, row] && !symbolsLocked[reel, row])
                    free.add(reel * numberOfRows + row, 1);

        if (free.count == 0) return false;
        var (onReel, inRow) = Math.DivRem(free.roll(), numberOfRows);
        SetSymbol(onReel, inRow, symbol);
        slotWinningSymbols[onReel, inRow] = scatterWinningSymbols[onReel, inRow] = true;
        return true;
    }

    public virtual void AddMinigameScatter() => FillTo(SYMBOL_MINIGAME, minigameSymbolsToTrigger);

    public virtual void AddFreespinScatter()
    {
        if (spinType != SpinType.FREESPIN) FillTo(SYMBOL_FREESPIN, freespinSymbolsToTrigger);
    }

    public virtual void AddScatter() => FillTo(SYMBOL_SCATTER, 3);

    public virtual void SetWildCount(int count) => FillTo(SYMBOL_WILD, count);

    public virtual void AddFeature3() { }

    public virtual void AddFeature4() { }

    public virtual void AddFeature5() { }

    /// <summary>
    /// Puts a symbol on each of these reels that shows none, in a random one of its first rows, until the board shows the
    /// wanted number.
    /// </summary>
    protected void AddOnePerReel(string symbol, IEnumerable<int> reels, int wanted, int rows = int.MaxValue)
    {
        foreach (var reel in reels)
        {
            if (CounterOf(symbol) >= wanted) return;
            if (!HasSymbolInReel(symbol, reel)) SetSymbol(reel, RandomRow(reel, rows), symbol);
        }
    }

    /// <summary>Adds bonus symbols, one a reel, for near misses and forcing; free spins get none.</summary>
    protected void AddBonusSymbols(IEnumerable<int> reels, int wanted, int rows = int.MaxValue)
    {
        if (spinType != SpinType.FREESPIN) AddOnePerReel(SYMBOL_FREESPIN, reels, wanted, rows);
    }

    /// <summary>Puts a symbol on random cells until the board shows the wanted number, or as many as it takes.</summary>
    void FillTo(string symbol, int wanted)
    {
        if (!IsSymbolAvailable(symbol)) return;

        for (var tries = 0; tries < mostTries && CounterOf(symbol) < wanted; tries++)
        {
            var reel = RandomSet.singleInRange(0, numberOfReels - 1);
            var row = RandomRow(reel);
            if (slotResults[reel, row] != symbol) SetSymbol(reel, row, symbol);
        }
    }

    int RandomRow(int reel, int rows = int.MaxValue) => RandomSet.singleInRange(0, Math.Min(rows, ReelHeight(reel)) - 1);

    int[] DrawPlayedLine() => lineStrings[RandomSet.singleInRange(0, spinLineLevel - 1)];

    RandomSet LineSymbolSet()
    {
        var set = new RandomSet();
        set.addIntRange(0, lineSymbols.Count - 1);
        return set;
    }

    /// <summary>Takes the symbols of a reel out of the set, and lets symbols of the set stand where it shows wilds.</summary>
    void UseUp(RandomSet set, int reel)
    {
        for (var row = 0; row < numberOfRows; row++)
        {
            if (IsWild(slotResults[reel, row])) SetSymbol(reel, row, lineSymbols[set.roll()]);
            else set.use(lineSymbols.IndexOf(slotResults[reel, row]));
        }
    }
}
