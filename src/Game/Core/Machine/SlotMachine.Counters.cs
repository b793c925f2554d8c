namespace Brightwin;

/// <summary>How many of the five special symbols the board shows.</summary>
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

    void NumberCounters()
    {
        counterOf = new byte[byte.MaxValue + 1];
        for (var i = 0; i < countedSymbols.Length; i++) counterOf[symbols.NumberOf(countedSymbols[i])] = (byte)(i + 1);
    }

    ref int CounterOf(string symbol) => ref counters[Array.IndexOf(countedSymbols, symbol) + 1];
}
