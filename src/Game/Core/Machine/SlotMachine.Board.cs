namespace Brightwin;

/// <summary>Questions about the board, and how many of the five special symbols it shows.</summary>
public abstract partial class SlotMachine
{
    static readonly string[] countedSymbols = [SYMBOL_SCATTER, SYMBOL_FREESPIN, SYMBOL_MINIGAME, SYMBOL_WILD, SYMBOL_XP];

    /// <summary>Entry 0 takes every symbol that nobody counts.</summary>
    readonly int[] counters = new int[countedSymbols.Length + 1];

    /// <summary>The counter of each symbol number.</summary>
    byte[] counterOf = [];

    public int numScatterSymbols { get => counters[1]; set => counters[1] = value; }

    public int numFreespinSymbols { get => counters[2]; set => counters[2] = value; }

    public int numMinigameSymbols { get => counters[3]; set => counters[3] = value; }

    public int numWildSymbols { get => counters[4]; set => counters[4] = value; }

    public int numRubySymbols { get => counters[5]; set => counters[5] = value; }

    /// <summary>Rows of a reel that are in play. Those below are filled from the strip as well, and count for nothing.</summary>
    public virtual int ReelHeight(int reel) => numberOfRows;

    public bool IsOnBoard(int reel, int row) => row < ReelHeight(reel);

    /// <summary>The reels from the left on which lines run and jackpot symbols land.</summary>
    public virtual int reelsInPlay => numberOfReels;

    /// <summary>The lines of this spin, where they change with the board; line i is that of lineCreditValues[i].</summary>
    public virtual int[][] linesInPlay => lineStrings;

    /// <summary>The reel from which a line is read.</summary>
    protected internal virtual int FirstReelOf(int line) => 0;

    /// <summary>The symbols' numbers in the rows of a reel that are in play.</summary>
    Span<byte> CellsInPlay(int reel) => slotResults.Cells.AsSpan(reel * numberOfRows, ReelHeight(reel));

    /// <summary>The most rows that a reel ever has in play.</summary>
    public virtual int TallestForm(int reel) => ReelHeight(reel);

    /// <summary>Rows of a reel for which the screen is laid out.</summary>
    public virtual int RowsLaidOut(int reel) => Math.Min(TallestForm(reel), currentReelsHeight);

    /// <summary>The symbol at a row; rows outside the board continue along the strip.</summary>
    public virtual string GetSymbol(int reel, int row)
    {
        if (row >= 0 && row < numberOfRows) return slotResults[reel, row];
        var strip = StripOf(reel);
        var position = (stops[reel] + row) % strip.Length;
        return symbols[strip[position < 0 ? position + strip.Length : position]];
    }

    /// <summary>What a reel that bounces shows above the board, at row -1, and below it.</summary>
    public virtual string GetEdgeSymbol(int reel, int row) => GetSymbol(reel, row);

    public virtual int GetResultsSymbolCount(string symbol) => CountSymbols(symbol, onlyWinning: false);

    public virtual int GetWinningSymbolCount(string symbol) => CountSymbols(symbol, onlyWinning: true);

    /// <summary>How many of a symbol this spin has brought. Those on a held reel have been there before.</summary>
    internal int CountLanded(string symbol)
    {
        var (count, number) = (0, symbols.NumberOf(symbol));
        for (var reel = 0; reel < numberOfReels; reel++) count += reelsLocked[reel] ? 0 : CellsInPlay(reel).Count(number);
        return count;
    }

    void NumberCounters()
    {
        counterOf = new byte[byte.MaxValue + 1];
        for (var i = 0; i < countedSymbols.Length; i++) counterOf[symbols.NumberOf(countedSymbols[i])] = (byte)(i + 1);
    }

    internal ref int CounterOf(string symbol) => ref counters[Array.IndexOf(countedSymbols, symbol) + 1];

    int CountSymbols(string symbol, bool onlyWinning)
    {
        var count = 0;

        for (var reel = 0; reel < numberOfReels; reel++)
            for (var row = 0; row < ReelHeight(reel); row++)
                if (slotResults[reel, row] == symbol && (!onlyWinning || slotWinningSymbols[reel, row]))
                    count++;

        return count;
    }

    /// <summary>The symbol that stands at a row of the strip while the reel spins.</summary>
    public virtual string GetBlurSymbol(int reel, int row)
    {
        var strip = StripOf(reel);
        return symbols[strip[row % strip.Length]];
    }

    /// <summary>Size of the win: 0 for none, 3 for the largest.</summary>
    public virtual int GetBigWinNumber(bool treatRespinAsFreespin)
    {
        var price = spinBetLevel * betBaseMult;
        if (price == 0) return 0;

        var ratio = GetBigWinPayoutValue(treatRespinAsFreespin) / price;
        return ratio >= bigWinLargeFactor ? 3 : ratio >= bigWinMediumFactor ? 2 : ratio >= bigWinSmallFactor ? 1 : 0;
    }

    /// <summary>The win that counts for the big-win show: the spin's own, or the whole series of respins.</summary>
    public virtual decimal GetBigWinPayoutValue(bool treatRespinAsFreeSpin) =>
        finalCreditPayout > totalRespinPayout || treatRespinAsFreeSpin ? finalCreditPayout : totalRespinPayout;
}
