/*
 * Follows ReelWinCycler through time: wins first show together, for about 3 seconds, and then take
 * turns of about 2 seconds. Tests add wins as pay lines with Win or as cells with AddWinProperty,
 * run the desk, and read the lit boxes, lines and prize labels. The checks are placed between two
 * changes, so a new duration in the cycler would shift them all.
 */
namespace Brightwin.Tests;

public class WinCyclerTests
{
    [Fact]
    public void Wins_show_together_and_then_in_turn()
    {
        using var desk = new WinsDesk();
        desk.Boxes.showAllWinLinesOnWin = true;
        desk.Win(1, 2, 3);
        desk.Run(2.9f);
        Assert.Equal(("012", "012", "012", "1 2 3"), (desk.Lit(0), desk.Lit(1), desk.Lit(2), desk.LinesOnShow));

        // Turns begin with the second win, not the first. The checks fall at 3.2, 5.2, 7.2 and
        // 9.2, as each pass takes 0.3 + 1.7 = 2.
        foreach (var line in new[] { 2, 3, 1, 2 })
        {
            desk.Run(0.3f);
            // Lines count from 1 but lineStrings from 0. The row of the first cell stands for the
            // whole win, and the other two rows must be dark.
            var row = SlotMachine.Current.lineStrings[line - 1][0];
            Assert.Equal((line.ToString(), "012"), (desk.LinesOnShow, desk.Lit(row)));
            Assert.Equal("", desk.Lit((row + 1) % 3) + desk.Lit((row + 2) % 3));
            desk.Run(1.7f);
        }

        desk.Cycler.HideWinnings();
        desk.Run(0.1f);
        Assert.Equal(("", 0, ""), (desk.LinesOnShow, desk.Cycler.ReelWinPropCount, desk.Lit(0) + desk.Lit(1) + desk.Lit(2)));
    }

    [Fact]
    public void A_single_win_stays_and_lights_no_empty_cell()
    {
        using var desk = new WinsDesk();
        var row = SlotMachine.Current.lineStrings[1][1];
        // Empties the middle one of the three winning cells, which leaves reels 0 and 2 to be lit.
        SlotMachine.Current.slotResults[1, row] = "bl";
        desk.Win(2);
        desk.Run(9);
        Assert.Equal(("2", "02"), (desk.LinesOnShow, desk.Lit(row)));
    }

    [Fact]
    public void A_win_with_actions_hears_of_each_of_its_turns()
    {
        using var desk = new WinsDesk();
        var heard = "";
        desk.Win(1);
        // A turn writes "(" as it begins and ")" as it ends. "()()" means that turns don't overlap
        // and that hiding leaves none open.
        desk.Cycler.AddWinProperty([new(0, 0)], () => heard += "(", () => heard += ")", true, "", 0, Color.White, true);
        desk.Run(7.5f);
        desk.Cycler.HideWinnings();
        Assert.Equal("()()", heard);
    }

    [Fact]
    public void A_win_without_cells_is_passed_over()
    {
        using var desk = new WinsDesk();
        void Add(int reel, string name) => desk.Cycler.AddWinProperty(reel < 0 ? [] : [new(reel, 0)], Color.White, true, name, 0, true);
        Add(0, "a");
        Add(-1, "empty");
        Add(2, "c");
        desk.Run(0.5f);
        // Without lines this just starts the show of the wins added above.
        desk.Win();
        desk.Run(3.2f);
        Assert.Equal(("2", "c"), (desk.Lit(0), desk.Boxes.GetWinBoxHighlighter(2, 0)!.valueLabel.text));
        desk.Run(2);
        Assert.Equal("0", desk.Lit(0));
    }

    [Fact]
    public void The_prize_of_a_symbol_that_was_marked_before_doesnt_come_and_go()
    {
        using var desk = new WinsDesk();
        // Three wins mark the same cell, and the last has a prize. Its label must stay on during
        // the turns of the other two as well.
        foreach (var prize in new[] { 0, 0, 500 }) desk.Cycler.AddWinProperty([new(2, 0)], Color.White, false, "", prize, true);
        desk.Win();

        for (var turn = 0; turn < 4; turn++)
        {
            desk.Run(3.2f);
            var label = desk.Boxes.GetWinBoxHighlighter(2, 0)!.valueLabel;
            Assert.Equal((true, "500"), (label.Object.Active, label.text));
        }
    }

    [Fact]
    public void Prizes_on_marked_symbols_take_turns_without_a_pause()
    {
        using var desk = new WinsDesk();
        desk.Cycler.AddWinProperty([new(0, 1), new(1, 1), new(2, 1)], Color.White, false, "", 0, true);
        desk.Win();
        // These come after the show has begun. Exactly one of the two prizes must be on at each
        // check, so the marking win above gets no turn in which both would be off.
        foreach (var reel in new[] { 1, 2 }) desk.Cycler.AddWinProperty([new(reel, 1)], Color.White, true, "", 500, true);
        desk.Run(3.2f);
        for (var turn = 0; turn < 4; turn++, desk.Run(2))
            Assert.Single([1, 2], reel => desk.Boxes.GetWinBoxHighlighter(reel, 1)!.valueLabel.Object.Active);
    }

    [Fact]
    public void Within_free_spins_all_wins_go_after_their_first_display()
    {
        using var desk = new WinsDesk();
        var round = new SceneObject("round").Add<FreeSpinUI>();
        round.status = FreeSpinStatus.InProgress;
        SlotMachine.Current.InsertToken(SpinType.FREESPIN, 1, 2);
        desk.Win(1, 2);
        desk.Run(2.5f);
        // a celebration that covers them takes none of their time
        var telling = WinTelling.Instance!;
        // The wins have had 2.5 of their time. The 5 under the celebration don't count, so they
        // are still lit after it, and 1 more takes them past their end.
        telling.OnBigWinBegun();
        desk.Run(5);
        telling.OnBigWinComplete();
        Assert.Equal("012", desk.Lit(1));
        desk.Run(1);
        Assert.Equal("", desk.Lit(0) + desk.Lit(1) + desk.Lit(2) + desk.LinesOnShow);
    }
}
