/*
 * Checks what a finished board pays and which cells it marks as winning. Show tallies a written
 * board at bet level 2, so the credits expected there are twice the table's pay, while Spin plays
 * at level 1. The set-up action runs last in InitMachineData and so overrides the default lines,
 * strips and pays; AddPays lets its own row win over an older one for the same symbol.
 */
namespace Brightwin.Tests;

public class TallyTests
{
    /// <summary>
    /// Five different symbols without a wild or scatter, so a line along this row pays nothing.
    /// </summary>
    const string nothing = "03 04 05 06 07";

    /// <summary>
    /// Pays are listed for runs of two to five. Three 05 pay 15 x 2 = 30. A run helped by wilds
    /// takes its own row if there is one: 04 04 wi 04 pays 7 x 2 = 14 from "04wi", not 15 x 2.
    /// Mixed 06, 07 and 08 pay as their family "ab".
    /// </summary>
    [Theory]
    [InlineData("05 05 05 03 05", 30, 3)]
    [InlineData("wi 05 05 05 05", 100, 5)]
    [InlineData("04 04 wi 04 07", 14, 4)]
    [InlineData("wi wi 03 wi 07", 18, 4)]
    [InlineData("wi wi wi wi wi", 600, 5)]
    [InlineData("06 07 08 03 03", 8, 3)]
    [InlineData("06 06 07 08 wi", 12, 5)]
    [InlineData("03 sc 03 03 03", 0, 0)]
    [InlineData("xp 03 03 03 03", 0, 0)]
    public void A_line_pays_its_run_from_the_first_reel(string middle, int credits, int cells)
    {
        using var world = new World();
        var machine = new TestMachine(m =>
        {
            m.AddPays("05: 0 15 30 50", "04wi: 0 0 7 0", "03wiwiwi: 0 0 9 0", "ab: 0 4 5 6");
            m.symbolFamilies = "06 07 08 ab".Split(' ').ToDictionary(code => code, _ => "ab");
        });

        machine.Show(SpinType.NORMAL, "04 03 04 03 04", middle, "04 03 04 03 04");

        Assert.Equal(credits, machine.lineCreditValues[0]);
        Assert.Equal(cells, machine.lineWinningSymbols[0].Count(row => row == 1));
        Assert.Equal(cells, Enumerable.Range(0, 5).Count(reel => machine.slotWinningSymbols[reel, 1]));
        // Only a run over all five reels makes the line, index 0, a full one.
        Assert.Equal(cells == 5 ? [0] : [], machine.fullWinningLines);
    }

    /// <summary>The tally passes over lines that it thinks can't pay.</summary>
    [Fact]
    public void No_line_that_pays_is_passed_over()
    {
        using var world = new World();
        var machine = new TestMachine(m =>
        {
            // Lines that share their first cells, and pays from two of a kind on, give a wrong
            // shortcut many chances to show.
            m.SetLines("11111 00000 22222 01210 21012 00122 22100 10001");
            m.AddPays("03: 2 5 15 50", "04wi: 3 5 15 50", "ab: 1 4 5 6", "wi: 0 100 200 300");
            m.symbolFamilies = "06 07 08 ab".Split(' ').ToDictionary(code => code, _ => "ab");
        });

        for (var spin = 0; spin < 1000; spin++)
        {
            machine.Spin();
            Assert.Equal(machine.LineByLine(), machine.lineCreditValues);
        }
    }

    [Fact]
    public void A_run_of_wilds_pays_as_wilds_whichever_begins_it()
    {
        using var world = new World();
        // "bo" pays nothing itself, so 300 x 2 shows that the run counts as five "wi".
        var machine = new TestMachine { SecondWild = "bo" }.Show(SpinType.NORMAL, nothing, "bo wi wi wi wi", nothing);
        Assert.Equal(600, machine.lineCreditValues[0]);
    }

    [Fact]
    public void Changed_data_counts_from_the_next_spin_and_another_size_needs_a_rebuild()
    {
        using var world = new World();
        var machine = new TestMachine(m => m.SetStrip("03"));
        Assert.Equal(150, machine.Spin().finalCreditPayout);

        // Three lines now pay 7 each, 21 in all. The pay for 11 has to be there before the strip
        // brings that symbol.
        machine.AddPays("03: 0 0 0 7", "11: 0 0 0 9");
        Assert.Equal(21, machine.Spin().finalCreditPayout);
        machine.SetStrip("11");
        Assert.Equal(27, machine.Spin().finalCreditPayout);

        Assert.Throws<InvalidOperationException>(() => machine.numberOfRows = 4);
        // The line along row 3 exists only with four rows, so size and lines change together; it
        // is the one line left and pays 9.
        machine.Rebuild(() =>
        {
            machine.numberOfRows = 4;
            machine.SetLines("33333");
        });
        Assert.Equal(9, machine.Spin().finalCreditPayout);
    }

    [Fact]
    public void Only_played_lines_pay()
    {
        using var world = new World();
        var machine = new TestMachine();
        machine.SetLineLevel(2);
        machine.Show(SpinType.NORMAL, "03 03 03 03 03", "03 03 03 03 03", "03 03 03 03 03");
        // Five 03 pay 50 x 2 on each of the two chosen lines; the third holds the same run but
        // isn't played.
        Assert.Equal([100, 100, 0], machine.lineCreditValues);
    }

    [Fact]
    public void Ways_count_every_cell_of_their_reels()
    {
        using var world = new World();
        var machine = new TestMachine(m => m.waysPay = true);

        // 03 or a wild fills 2, 2 and 1 cells of the first three reels: 4 ways, each paying 5 x 2.
        // The 05 on the first reel finds no partner and stays unmarked.
        machine.Show(SpinType.NORMAL, "03 03 wi 04 04", "wi 03 10 05 05", "05 09 10 06 06");
        Assert.Equal([5 * 4 * 2, 0, 0], machine.lineCreditValues);
        Assert.True(machine.waysWinningSymbols[0][0, 1]);
        Assert.False(machine.slotWinningSymbols[0, 2]);

        // The first reel has only wilds and a scatter. Wilds alone start no way, neither for
        // themselves nor for the 10 on the third reel.
        machine.Show(SpinType.NORMAL, "wi wi wi 04 04", "wi wi 10 05 05", "sc 09 10 06 06");
        Assert.Equal(0, machine.Payout());
    }

    [Fact]
    public void Bonus_symbols_start_the_free_spins_once_and_lengthen_them()
    {
        using var world = new World();
        var machine = new TestMachine();
        string[] board = ["bo 04 05 06 07", "03 bo 05 06 07", "03 04 bo sc sc"];

        machine.Show(SpinType.NORMAL, board);
        Assert.Equal((true, 10, true), (machine.freespinFeatureTriggered, machine.freespinsGained, machine.scatterWinningSymbols[1, 1]));

        // During free spins the same board adds another 10 without triggering the feature again.
        machine.Show(SpinType.FREESPIN, board);
        Assert.Equal((false, 10), (machine.freespinFeatureTriggered, machine.freespinsGained));
    }

    [Fact]
    public void A_machine_without_triggers_never_triggers()
    {
        using var world = new World();
        // Zero turns the trigger off; it doesn't mean that zero symbols are enough.
        var machine = new TestMachine(m => m.freespinSymbolsToTrigger = 0);
        machine.Show(SpinType.NORMAL, nothing, "bo bo bo mg mg", nothing);
        Assert.False(machine.anyFeatureHit);
        Assert.Equal((0, 0m), (machine.freespinsGained, machine.Payout()));
    }

    [Fact]
    public void A_pay_that_the_table_leaves_out_is_zero_and_reported()
    {
        using var world = new World();
        // This row replaces the default one for "sc" as a whole, so it covers two and three
        // symbols, and four have no pay left.
        var machine = new TestMachine(m => m.AddPays("sc: 0 1"));

        machine.Show(SpinType.NORMAL, nothing, "sc sc sc 06 07", nothing);
        Assert.Equal(1 * 2 * 3, machine.scatterCreditValue);

        machine.Show(SpinType.NORMAL, nothing, "sc sc sc sc 07", nothing);
        Assert.Equal(0, machine.scatterCreditValue);
        Assert.Contains(Log.Lines, line => line.Kind == LogKind.Error && line.Text.Contains("4 of \"sc\""));
    }
}
