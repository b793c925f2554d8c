/*
 * Checks how win lines are laid through the cells, coloured and hidden. MakeLines places the cells
 * first, then sets up the manager and runs one frame before a test may use it.
 */
using System.Numerics;

namespace Brightwin.Tests;

public class LinesTests
{
    static LinesManager MakeLines(ReelsDesk desk)
    {
        desk.PlaceCells();
        // The manager finds its root by this tag; the last test leaves it out and expects only a
        // log line.
        var root = new SceneObject("Lines") { Tag = "Lines" };
        var lines = root.Add<LinesManager>();
        lines.lineColor = [Color.White, Color.Black, Color.Clear];
        lines.Init();
        desk.World.Step();
        return lines;
    }

    [Fact]
    public void A_line_runs_through_its_cells_and_beyond_both_ends_also_when_they_move()
    {
        using var desk = new ReelsDesk();
        var lines = MakeLines(desk);

        Assert.Equal(SlotMachine.Current.numberOfLines, lines.lines.Length);
        Assert.All(lines.lines, line => Assert.False(line.Object.Active));

        lines.ShowLine(0);
        var points = lines.lines[0].Get<LineRenderer>()!.points;
        var rows = SlotMachine.Current.lineStrings[0];
        // Five cells lie at X 0 to 4, and the line runs on by 2 at both ends.
        Assert.Equal([-2, 0, 1, 2, 3, 4, 6], points.Select(p => p.X));
        // Row r lies at Y = -(r + 1), so Y = -1 is row 0. The outer points repeat the first and
        // last rows, which keeps the ends level.
        Assert.Equal([rows[0], .. rows, rows[^1]], points.Select(p => (int)-p.Y - 1));

        // The line is already shown when it moves, so its points must follow in the next frame.
        lines.Object.Position += new Vector3(0, 5, 0);
        desk.World.Step();
        Assert.Equal([rows[0], .. rows, rows[^1]], points.Select(p => (int)-(p.Y - 5) - 1));

        lines.HideAllLines();
        Assert.False(lines.lines[0].Object.Active);
    }

    [Fact]
    public void Colours_go_round_by_line_number_and_mechanical_wins_have_none()
    {
        using var desk = new ReelsDesk(look: level => level.respinsWinStyle = LinesManager.WINLINE_STYLE.MECHANICAL);
        var lines = MakeLines(desk);

        // The colour is the line number modulo the three colours: 1 gives Black, 3 gives White,
        // and 4 is Black again.
        Assert.Equal([Color.Black, Color.Clear, Color.White, Color.Black], Enumerable.Range(1, 4).Select(lines.GetLineColor));
        Assert.True(lines.IsMechanicalWinType(SpinType.RESPIN));
        Assert.False(lines.IsMechanicalWinType(SpinType.FREESPIN));
    }

    [Fact]
    public void Without_a_root_there_are_no_lines()
    {
        using var desk = new ReelsDesk();
        desk.PlaceCells();
        new SceneObject("Lines").Add<LinesManager>().Init();
        Assert.Contains(Log.Lines, line => line.Text.StartsWith("Unable to find lines root"));
    }
}
