namespace Brightwin.Machines;

/// <summary>What a line pays in bets, and its winning reels as bits from the left.</summary>
public readonly record struct LinePay(int Pay, int Reels)
{
    public bool Covers(int reel) => (Reels >> reel & 1) == 1;
}

/// <summary>Pays the lines of a three-reel machine by a rule of its own, which is asked once for each three symbols.</summary>
public sealed class ThreeSymbolRule(SlotMachine machine, ThreeSymbolRule.Judge judge)
{
    /// <summary>A <see cref="LinePay"/> on every reel.</summary>
    public const int AllReels = 0b111;

    readonly Dictionary<int, LinePay> known = [];

    public delegate LinePay Judge(params ReadOnlySpan<string> symbols);

    /// <summary>The reels that show this symbol, as bits from the left.</summary>
    public static int ReelsWith(ReadOnlySpan<string> symbols, string wanted)
    {
        var reels = 0;
        for (var reel = 0; reel < symbols.Length; reel++)
            if (symbols[reel] == wanted)
                reels |= 1 << reel;

        return reels;
    }

    /// <summary>Marks the winning cells of a line on the machine's board, and gives its pay in bets.</summary>
    public int Mark(int[] line, int[] winningSymbols)
    {
        var won = Of(line);

        for (var reel = 0; reel < line.Length; reel++)
        {
            var wins = won.Pay > 0 && won.Covers(reel);
            winningSymbols[reel] = wins ? line[reel] : -1;
            if (wins) machine.slotWinningSymbols[reel, line[reel]] = true;
        }

        return won.Pay;
    }

    LinePay Of(int[] line)
    {
        var board = machine.slotResults;
        var key = 0;
        for (var reel = 0; reel < line.Length; reel++) key = key << 8 | board.Cells[reel * board.Rows + line[reel]];
        if (!known.TryGetValue(key, out var won)) known[key] = won = judge(board[0, line[0]], board[1, line[1]], board[2, line[2]]);
        return won;
    }
}
