namespace Brightwin.Machines;

/// <summary>What a line pays in bets, and its winning reels as bits from the left.</summary>
public readonly record struct LinePay(int Pay, int Reels)
{
    public bool Covers(int reel) => (Reels >> reel & 1) == 1;
}

/// <summary>
/// Pays lines of three: a run from the left or, where that pays nothing, the floating symbols and wilds anywhere on the
/// line. The machine's pays begin with that for one symbol.
/// </summary>
sealed class FloatingLinePays(SlotMachine machine, string floatingSymbol)
{
    const string Wild = SlotMachine.SYMBOL_WILD;
    const int MostSymbols = 48;

    /// <summary>Every line that was judged, by the numbers of its symbols.</summary>
    readonly LinePay?[] known = new LinePay?[MostSymbols * MostSymbols * MostSymbols];

    public LinePay Of(SymbolGrid board, int[] line)
    {
        var key = 0;
        for (var reel = 0; reel < line.Length; reel++) key = key * MostSymbols + board.Cells[reel * board.Rows + line[reel]];
        return known[key] ??= Judge(board[0, line[0]], board[1, line[1]], board[2, line[2]]);
    }

    public LinePay Judge(params ReadOnlySpan<string> symbols)
    {
        if (!CanPay(symbols[0])) return default;
        var run = RunOf(symbols);
        return run.Pay > 0 ? run : FloatingOf(symbols);
    }

    LinePay RunOf(ReadOnlySpan<string> symbols)
    {
        var (key, length, wilds) = (Wild, 0, 0);

        foreach (var symbol in symbols)
        {
            if (!CanPay(symbol)) break;

            if (symbol == Wild) wilds++;
            else if (key == Wild || key == symbol) key = symbol;
            else if (FamilyOf(key) == FamilyOf(symbol)) key = FamilyOf(key);
            else break;
            length++;
        }

        return length < 2 ? default : Win(key, wilds, length, reels: (1 << length) - 1);
    }

    LinePay FloatingOf(ReadOnlySpan<string> symbols)
    {
        var (count, wilds, reels) = (0, 0, 0);

        for (var reel = 0; reel < symbols.Length; reel++)
        {
            if (symbols[reel] == Wild) wilds++;
            else if (symbols[reel] != floatingSymbol) continue;
            count++;
            reels |= 1 << reel;
        }

        return count == 0 ? default : Win(floatingSymbol, wilds, count, reels);
    }

    LinePay Win(string key, int wilds, int count, int reels)
    {
        var withWilds = key + string.Concat(Enumerable.Repeat(Wild, wilds));
        var pay = (machine.payoutData.GetValueOrDefault(withWilds) ?? machine.payoutData[key])[count - 1];
        return pay > 0 ? new(pay, reels) : default;
    }

    string FamilyOf(string symbol) => machine.symbolFamilies.GetValueOrDefault(symbol, symbol);

    static bool CanPay(string symbol) => symbol == Wild || char.IsAsciiDigit(symbol[0]);
}
