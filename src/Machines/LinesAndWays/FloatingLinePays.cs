namespace Brightwin.Machines;

/// <summary>
/// Pays lines of three: a run from the left or, where that pays nothing, the floating symbols and wilds anywhere on the
/// line. The machine's pays begin with that for one symbol.
/// </summary>
sealed class FloatingLinePays(SlotMachine machine, string floatingSymbol)
{
    const string Wild = SlotMachine.SYMBOL_WILD;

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
            if (!CanPay(symbol) || machine.symbolFamilies.Join(key, symbol) is not { } joined) break;
            key = joined;
            if (symbol == Wild) wilds++;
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

    static bool CanPay(string symbol) => symbol == Wild || char.IsAsciiDigit(symbol[0]);
}
