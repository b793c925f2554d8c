/*
 * Checks how Zeve5SlotMachine pays for clusters, slows its reels and reports its wins. Each test
 * opens a World, then builds its machine, mostly through Show, which turns five words into rows of
 * symbols. The results are then read straight from the machine's fields or from the last lines of
 * the log.
 */
using Brightwin.Machines;

namespace Brightwin.Tests;

public class ClusterTests
{
    /// <summary>One word a row; x is the best symbol, 3 a low one, and dots take turns so that they form nothing.</summary>
    static Zeve5SlotMachine Show(string board) => new Zeve5SlotMachine().Show(SpinType.NORMAL,
    [
        .. board.Split(' ').Select((cells, row) =>
            string.Join(' ', cells.Select((cell, reel) => cell switch { 'x' => "10", '3' => "03", _ => (reel + row) % 2 == 0 ? "01" : "02" }))),
    ]);

    /// <summary>
    /// The third and fourth boards hold six x that meet only at a corner, so nothing is paid. In
    /// the sixth, two clusters of seven 3s pay 65 each and are not added up to fourteen.
    /// </summary>
    [Theory]
    [InlineData("x.... x.... x.... xxx.. .....", "100")]
    [InlineData("xxxxx ..... ..... ..... .....", "")]
    [InlineData("xxx.. ...xx ....x ..... .....", "")]
    [InlineData("..xxx xx... x.... ..... .....", "")]
    [InlineData("...xx 33.xx 33.xx 33... 3....", "100 65")]
    [InlineData("33.33 33.33 33.33 3...3 .....", "65 65")]
    [InlineData("xxxxx xxxxx xxxxx xxxxx xxxxx", "25000")]
    public void Six_that_touch_by_a_side_pay(string board, string pays)
    {
        using var world = new World();
        var machine = Show(board);
        Assert.Equal(pays, string.Join(' ', machine.lineCreditValues.Where(credits => credits > 0)));
        // Both lists run in step: the size of win n is the number of cells marked in grid n.
        Assert.Equal(machine.clusterWins.Select(win => win.Size), machine.winningCells.Select(Marked));
    }

    /// <summary>
    /// Eight x on two reels slow the third to 3; it brings none, so the cluster can't grow and the
    /// rest run at 1. Eight low symbols are marked too but slow nothing, and five x are not even
    /// marked.
    /// </summary>
    [Theory]
    [InlineData("xx... xx... xx... xx... .....", 8, new float[] { 1, 1, 3, 1, 1 })]
    [InlineData("33... 33... 33... 33... .x...", 8, new float[] { 1, 1, 1, 1, 1 })]
    [InlineData("xx... xx... x.... ..... .....", 0, new float[] { 1, 1, 1, 1, 1 })]
    [InlineData("..xx. ..xx. ..xx. ..... .....", 0, new float[] { 1, 1, 1, 1, 8 })]
    public void Reels_slow_down_for_what_landed_clusters_may_become(string board, int markedAfterTwoReels, float[] times)
    {
        using var world = new World();
        var machine = Show(board);
        Assert.Equal(times, machine.Times());
        Assert.Equal(markedAfterTwoReels, machine.potentialWinningSymbols[1].Sum(Marked));
    }

    [Fact]
    public void An_experience_symbol_ends_the_hope_that_it_covers()
    {
        using var world = new World();
        // Neither row of three makes six alone; only the last two reels could join them.
        var machine = Show("xxx.. ..... ..... ..... xxx..");
        Assert.Equal(6, machine.potentialWinningSymbols[2].Sum(Marked));
        while (machine.GetResultsSymbolCount("10") == 6) Assert.True(machine.AddGameFeatureSymbol("xp"));
        Assert.Equal(0, machine.potentialWinningSymbols[2].Sum(Marked));
    }

    [Fact]
    public void Forced_mega_reels_carry_the_best_symbols_and_are_reported_apart()
    {
        using var world = new World();
        SlotsEngine.Instance.debugForceFreespin = true;
        var machine = new Zeve5SlotMachine { sampling = true };
        machine.InsertToken(SpinType.NORMAL, 1, 50);
        while (machine.NextToken() != SpinType.NONE) machine.RunSampledSpin();

        Assert.Equal(["07", "08", "09", "10"], machine.sampleStatistics.sampleSymbolCount.Keys.Order());
        machine.PrintSampling();
        Assert.Contains($"main reels     :  0%\n        mega reels     :  {machine.samplingResultRTP}\n", machine.samplingResults);
    }

    [Fact]
    public void The_print_marks_each_cluster_as_the_board_fills()
    {
        using var world = new World();
        var machine = Show("33.xx 33.xx 33.xx ..... .....");
        machine.PrintWin();
        Assert.StartsWith("*03**03* 01 *10**10*\n", Log.Lines[^2].Text);
        Assert.Contains("\nline 0: 03  -  30\nline 1: 10  -  100\n", Log.Lines[^2].Text);
        // Cells of reels still turning print as __. Two reels already complete the six 3s.
        Assert.StartsWith("\n 03  __  __  __  __    *03**03* __  __  __ ", Log.Lines[^1].Text);
        Assert.Contains("   *03**03* 01 +10++10+\n", Log.Lines[^1].Text);
    }

    static int Marked(bool[,] cells) => cells.Cast<bool>().Count(marked => marked);
}
