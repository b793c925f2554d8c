/*
 * Turns the state that a machine's last spin left behind into text, so it has to be asked before
 * the next spin overwrites that state. PartsOfPayout splits the payout by source, while Board
 * draws the symbols row by row and lists the paying lines, taking the symbol of each from
 * FirstSymbolOf.
 */
using System.Globalization;
using System.Text;
using static Brightwin.SlotMachine;

namespace Brightwin;

/// <summary>For staff: the board of a machine's last spin, and what its payout was made of.</summary>
public sealed class PayoutBreakdown(SlotMachine machine)
{
    internal string PartsOfPayout()
    {
        var text = new StringBuilder();
        Add("\n   Lines     : ", machine.lineCreditValues.Sum());
        Add("\n   Scatter   : ", machine.scatterCreditValue);
        Add("\nFreespin Trig: ", machine.freespinHitCreditValue);
        Add("\n   Feature   : ", machine.minigameHitCreditValue + machine.minigameCreditValue);
        Add("\n   Jackpot   : ", machine.jackpotCreditValue);
        if (machine.creditWinningsMult != 1) text.Append("\n   Multiplier: x").Append(machine.creditWinningsMult.ToString(CultureInfo.InvariantCulture));
        return text.ToString();

        void Add(string label, decimal credits)
        {
            // Parts without credits get no line; the others are rounded to whole credits, so
            // 1234.6 reads "1,235".
            if (credits > 0) text.Append(label).Append(credits.ToString("#,##0", CultureInfo.InvariantCulture));
        }
    }

    /// <summary>The board with its wins and what they pay, in bet levels.</summary>
    internal string Board()
    {
        var text = new StringBuilder();
        for (var row = 0; row < machine.numberOfRows; row++)
        {
            for (var reel = 0; reel < machine.numberOfReels; reel++)
                text.Append(Framed(machine.slotResults[reel, row], machine.slotWinningSymbols[reel, row] ? "*" : " "));
            text.Append('\n');
        }

        // Only line wins are listed, so they need not add up to the payout below them.
        for (var win = 0; win < machine.lineCreditValues.Count; win++)
            if (machine.lineCreditValues[win] > 0)
                text.Append($"line {win}: {FirstSymbolOf(win)}  -  {div(machine.lineCreditValues[win], machine.spinBetLevel, 2)}\n");
        return text.Append($"payout: {div(machine.finalCreditPayout, machine.spinBetLevel, 2)}").ToString();
    }

    public static string Framed(string symbol, string mark) => mark + symbol + mark;

    string FirstSymbolOf(int win)
    {
        if (machine.winningCells?.ElementAt(win) is not { } cells)
        {
            var first = machine.FirstReelOf(win);
            return machine.slotResults[first, machine.linesInPlay[win][first]];
        }

        // Enumerating the array runs through all rows of a reel before the next reel, so with 3
        // rows place 7 is reel 2, row 1. At least one cell must be marked, as -1 leads to no valid
        // row.
        var place = cells.Cast<bool>().ToList().IndexOf(true);
        return machine.slotResults[place / machine.numberOfRows, place % machine.numberOfRows];
    }
}
