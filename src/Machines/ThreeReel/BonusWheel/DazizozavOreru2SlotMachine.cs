/*
 * Gives the inherited wheel game its own strips, pays, wheel and way of judging lines.
 * InitMachineData sets up the shared board first and hands Judge to a ThreeSymbolRule, which
 * GetLineValue then asks for the pay and the winning cells. Judge prices cherries by the number of
 * reels and leaves other lines to RunOf.
 */
namespace Brightwin.Machines;

/// <summary>The second machine with a bonus wheel: blanks between its symbols, and cherries that pay anywhere on a line.</summary>
public sealed class DazizozavOreru2SlotMachine : ZadovivavIdedeSlotMachine
{
    const string SYMBOL_CHERRY = "05", SYMBOL_GAP = "04";

    ThreeSymbolRule rule;

    public override decimal expectedRTP => 0.9543m;

    protected override int firstPayCount => 1;

    protected override string crowdedBlank => SYMBOL_GAP;

    protected override int[] OpeningStops => [1, 13, 3];

    protected override void InitMachineData()
    {
        InitBoard();
        type = MachineType.DazizozavOreru2;
        rule = new(this, Judge);

        paytableStrings =
        [
            "wi", "10", "09", "10:09:10:a7:ANY", "08", "07", "06", "06:07:08:ab:ANY",
            "05:05:05:05:ANY2", "-1:05:05:05:ANY1", "-1:05:-1:05:ANY0", "04",
        ];

        // Columns stand for one, two and three reels; Judge and RunOf index them by count less
        // one.
        payoutData = Pays(
            "04 mg: 0 0 0", "05: 3 15 50", "ab: 0 0 8", "06: 0 0 15", "07: 0 0 20", "08: 0 0 40",
            "a7: 0 0 25", "09: 0 0 60", "10: 0 0 80", "wi: 0 0 5000");

        SetWeightedStrips(
            "08/2 04/6 07/2 04/2 wi/2 04/9 07/7 04/7 08/7 04/9 06/1 04/1 05/1 04/5 07/7 04/4 10/8 04/6 06/8 04/8 09/8 04/10",
            "07/7 04/2 08/1 04/2 wi/1 04/4 07/1 04/1 05/1 04/7 09/9 04/5 07/9 04/4 10/7 04/8 06/9 04/4 08/4 04/3 06/5 04/6",
            "06/1 04/1 mg/1 04/5 07/1 04/1 wi/1 04/7 06/12 04/10 08/11 04/7 10/10 04/8 07/1 04/1 05/1 04/8 09/10 04/9 07/12 04/8");

        SetWheel(
            values: [100, 8, 25, 7, 35, 14, 6, 75, 3, 12, 50, 10, 20, 5],
            weights: [1, 35, 15, 30, 8, 35, 30, 2, 2, 40, 6, 40, 25, 15]);
    }

    protected override decimal GetLineValue(int[] line, int[] winningSymbols)
    {
        var pay = rule.Mark(line, winningSymbols);
        if (pay == 0) return 0;

        // Only a line that wins on all its cells is listed. Arrays compare by reference, so line
        // must be the very array held in lineStrings.
        if (!winningSymbols.Contains(-1)) fullWinningLines.Add(Array.IndexOf(lineStrings, line));
        return pay * spinBetLevel;
    }

    /// <summary>A cherry takes the wilds of its line for itself, whatever else they could have made.</summary>
    LinePay Judge(params ReadOnlySpan<string> symbols)
    {
        if (!CanPay(symbols[0])) return default;
        if (!symbols.Contains(SYMBOL_CHERRY)) return RunOf(symbols);

        // Each set bit is a reel with a cherry or a wild. Cherry, wild, 07 sets two bits and pays
        // 15.
        var reels = ThreeSymbolRule.ReelsWith(symbols, SYMBOL_CHERRY) | ThreeSymbolRule.ReelsWith(symbols, SYMBOL_WILD);
        return new(payoutData[SYMBOL_CHERRY][int.PopCount(reels) - 1], reels);
    }

    LinePay RunOf(ReadOnlySpan<string> symbols)
    {
        var (key, count) = (SYMBOL_WILD, 0);

        foreach (var symbol in symbols)
        {
            if (!CanPay(symbol) || symbolFamilies.Join(key, symbol) is not { } joined) break;
            key = joined;
            count++;
        }

        // Judge has checked that the first symbol can pay, as a count of 0 would index -1. Three
        // joined reels give the mask 0b111, and under "ab" they pay 8.
        return new(payoutData[key][count - 1], (1 << count) - 1);
    }

    bool CanPay(string symbol) => IsLineSymbol(symbol) || IsWild(symbol);
}
