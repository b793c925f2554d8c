namespace Brightwin;

/// <summary>Writes symbols into the drawn board: debug forcing, near misses, tournament spins and machine features.</summary>
public abstract partial class SlotMachine
{
    /// <summary>Draws that a filling may take before it keeps the board as it is.</summary>
    const int mostTries = 10000;

    /// <summary>Changes one cell and keeps the symbol counts right; a code that the machine lacks changes nothing.</summary>
    public virtual void SetSymbol(int reel, int row, string symbol)
    {
        if (!IsSymbolAvailable(symbol)) return;
        if (row < ReelHeight(reel))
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
    /// Puts a symbol on each of these reels that shows none, in a random row, until the board shows the wanted number.
    /// </summary>
    protected void AddOnePerReel(string symbol, IEnumerable<int> reels, int wanted)
    {
        foreach (var reel in reels)
        {
            if (CounterOf(symbol) >= wanted) return;
            if (!HasSymbolInReel(symbol, reel)) SetSymbol(reel, RandomRow(reel), symbol);
        }
    }

    /// <summary>The same with bonus symbols, for near misses and forcing: free spins get none.</summary>
    protected void AddBonusSymbols(IEnumerable<int> reels, int wanted)
    {
        if (spinType != SpinType.FREESPIN) AddOnePerReel(SYMBOL_FREESPIN, reels, wanted);
    }

    /// <summary>Shows the near miss on a losing paid spin of a player who may see one.</summary>
    protected void AddFreespinNearMissToLoss()
    {
        if (spinType != SpinType.NORMAL || freespinFeatureTriggered) return;
        if (Array.Exists(lineCreditValues, credits => credits > 0)) return;
        if (!sampling && NearMissPolicy.TakeNearMiss(lowestPlayPrice)) SetFreespinNearMiss();
    }

    protected virtual void SetFreespinNearMiss() => SpreadOverReels(SYMBOL_FREESPIN, freespinSymbolsToTrigger - 1);

    /// <summary>
    /// Adds a symbol to reels that show none, until the board shows the wanted number. The walk starts anywhere and
    /// goes in strides; it visits every reel once.
    /// </summary>
    void SpreadOverReels(string symbol, int wanted)
    {
        if (!IsSymbolAvailable(symbol) || spinType == SpinType.FREESPIN) return;

        var stride = RandomSet.singleInRange(1, 4);
        var reel = RandomSet.singleInRange(0, numberOfReels - 1);
        var visited = new bool[numberOfReels];

        for (var visits = 0; visits < numberOfReels && CounterOf(symbol) < wanted; visits++)
        {
            while (visited[reel]) reel = (reel + 1) % numberOfReels;
            visited[reel] = true;
            if (!HasSymbolInReel(symbol, reel)) SetSymbol(reel, RandomRow(reel), symbol);
            reel = (reel + stride) % numberOfReels;
        }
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

    int RandomRow(int reel) => RandomSet.singleInRange(0, ReelHeight(reel) - 1);

    RandomSet LineSymbolSet()
    {
        var set = new RandomSet();
        set.addIntRange(0, lineSymbols.Count - 1);
        return set;
    }
}
