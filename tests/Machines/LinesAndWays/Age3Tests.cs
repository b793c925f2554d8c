/*
 * Pins what Age3SlotMachine pays on its middle line and how its weight tables turn a draw into a
 * board. Shown boards are read back through the line values and the winning cells. The weights are
 * read straight from the tables.
 */
using Brightwin.Machines;

namespace Brightwin.Tests;

public class Age3Tests
{
    [Theory]
    [InlineData("03 04 03", 2, "1")]
    [InlineData("04 05 04", 5, "0 2")]
    [InlineData("04 04 04", 15, "0 1 2")]
    [InlineData("03 04 wi", 10, "1 2")]
    [InlineData("wi wi 04", 60, "0 1 2")]
    [InlineData("wi 06 04", 10, "0 2")]
    [InlineData("bo 04 04", 0, "")]
    [InlineData("wi 03 03", 0, "")]
    [InlineData("06 wi 08", 20, "0 1 2")]
    [InlineData("09 wi 10", 250, "0 1 2")]
    [InlineData("wi wi 05", 80, "0 1 2")]
    [InlineData("wi wi wi", 5000, "0 1 2")]
    public void A_line_pays_its_run_or_else_its_floating_symbols(string middleRow, int pay, string reels)
    {
        using var world = new World();
        var machine = new Age3SlotMachine().Show(SpinType.NORMAL, "03 03 03", middleRow, "03 03 03");
        // A negative entry means that the reel has no part in the win, so "03 04 wi" gives reels 1
        // and 2.
        var winning = Enumerable.Range(0, 3).Where(reel => machine.lineWinningSymbols[0][reel] >= 0);
        Assert.Equal((pay, reels), ((int)machine.lineCreditValues[0], string.Join(' ', winning)));
    }

    [Theory]
    [InlineData(0, 999_600, "318 15 48 493 4 317")]
    [InlineData(1, 1_000_000, "315 17 48 493 16 314")]
    [InlineData(2, 1_000_000, "310 19 48 493 18 309")]
    [InlineData(3, 1_000_000, "247 67 36 667 66 246")]
    public void Every_draw_finds_a_board_by_its_weight(int table, int total, string telling)
    {
        using var world = new World();
        var machine = new Age3SlotMachine();
        var weights = machine.weightTables[table];
        // Of the tables tested, just 0 and 3 serve normal or free spins.
        Assert.Equal(table is 0 or 3, new[] { SpinType.NORMAL, SpinType.FREESPIN }.Any(type => machine.Show(type).stopWeights == weights));

        Assert.Equal((total, telling), (weights.Total, string.Join(' ', new[] { 0, 6, 12, 2240, 9710, 9999 }.Select(board => weights[board]))));
        // Draws count from 1. In table 0, where board 0 weighs 318, draws 1 to 318 give board 0,
        // 319 gives board 1 and the total gives the last board.
        Assert.Equal([0, 0, 1, 9999], new[] { 1, weights[0], weights[0] + 1, total }.Select(weights.BoardAt));
    }
}
