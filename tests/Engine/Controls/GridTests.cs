/*
 * Checks where UIGrid and UITable put their children, and when they do it. Make builds a grid with
 * cells of 100 by 50 and lays it out at once; Places turns the children's names and positions into
 * one string to compare. Y grows upwards, so later rows have lower values. Tests that set
 * repositionNow instead step the table, because that request waits for an update.
 */
using System.Numerics;

namespace Brightwin.Tests;

public class GridTests
{
    static UIGrid Make(int children, Action<UIGrid>? set = null)
    {
        var grid = Table.Place("grid").Add<UIGrid>();
        (grid.cellWidth, grid.cellHeight) = (100, 50);
        // Names run backwards from g, so the order of the children is the reverse of the order by
        // name and sorting becomes visible.
        for (var i = 0; i < children; i++) Table.Place(((char)('g' - i)).ToString(), 0, 0, grid.Object);
        // Settings have to be made before Reposition, which reads them.
        set?.Invoke(grid);
        grid.Reposition();
        return grid;
    }

    static string Places(UIGrid grid) => string.Join(" ", grid.Object.Children.Select(c => $"{c.Name}{c.LocalPosition.X},{c.LocalPosition.Y}"));

    /// <summary>
    /// A maxPerLine of 0 never breaks the line; for Vertical it counts the rows in a column.
    /// Centring shifts all cells by half the extent: four children in lines of three span 200 by
    /// 50, so Both moves them by -100 and 25, and d lands at -100,-25.
    /// </summary>
    [Theory]
    [InlineData(GridArrangement.Horizontal, 0, GridCenter.None, "g0,0 f100,0 e200,0 d300,0")]
    [InlineData(GridArrangement.Horizontal, 3, GridCenter.None, "g0,0 f100,0 e200,0 d0,-50")]
    [InlineData(GridArrangement.Vertical, 3, GridCenter.None, "g0,0 f0,-50 e0,-100 d100,0")]
    [InlineData(GridArrangement.Vertical, 3, GridCenter.Horizontal, "g-50,0 f-50,-50 e-50,-100 d50,0")]
    [InlineData(GridArrangement.Horizontal, 3, GridCenter.Both, "g-100,25 f0,25 e100,25 d-100,-25")]
    [InlineData(GridArrangement.Horizontal, 2, GridCenter.Vertical, "g0,25 f100,25 e0,-25 d100,-25")]
    public void Children_fill_lines_and_centre(GridArrangement arrangement, int perLine, GridCenter center, string wanted)
    {
        using var table = new Table();
        var grid = Make(4, g => (g.arrangement, g.maxPerLine, g.center) = (arrangement, perLine, center));
        Assert.Equal(wanted, Places(grid));
    }

    [Fact]
    public void Hidden_children_keep_no_cell_unless_asked()
    {
        using var table = new Table();
        var grid = Make(3);
        grid.Object.Children[0].SetActive(false);
        grid.Reposition();
        // The hidden g is left where it was and f takes the first cell, so both stand at 0,0.
        Assert.Equal("g0,0 f0,0 e100,0", Places(grid));
        grid.hideInactive = false;
        grid.Reposition();
        Assert.Equal("g0,0 f100,0 e200,0", Places(grid));

        (grid.hideInactive, grid.useGrandChildren) = (true, true);
        Table.Place("inner", 0, 0, grid.Object.Children[0]);
        Table.Place("inner", 0, 0, grid.Object.Children[2]);
        Table.Place("inner", 0, 0, grid.Object.Children[1]).SetActive(false);
        grid.Reposition();
        // Now a child counts by whether its grandchild is switched on. The hidden g takes cell 0
        // since its inner object is on, f is passed over and stays at its old 100, and e gets cell
        // 1, also 100.
        Assert.Equal("g0,0 f100,0 e100,0", Places(grid));
    }

    [Fact]
    public void Children_that_come_late_in_a_frame_are_drawn_in_their_places()
    {
        using var table = new Table();
        var grid = Make(2);
        table.Steps(2);
        // The tween is shorter than a frame, so its follow-up runs within the single step below. A
        // request made that late must still be met in the same step.
        Tweens.Value(0f, 1, 0.01f, _ => { }).Then(() =>
        {
            Table.Place("late", 0, 0, grid.Object);
            grid.repositionNow = true;
        });
        table.Steps(1);
        Assert.Equal("g0,0 f100,0 late200,0", Places(grid));
    }

    [Fact]
    public void Sorting_is_by_name_or_by_the_last_custom_order()
    {
        using var table = new Table();
        var grid = Make(3, g => g.sorted = true);
        // Sorting moves the places only; the children keep their order, so g is still listed
        // first.
        Assert.Equal("g200,0 f100,0 e0,0", Places(grid));

        grid.customSortingFunction += UIGrid.ByName;
        // A C# delegate with several handlers returns the result of the last, so ByName has no
        // effect. This one puts f first and calls the others equal, which keeps g before e.
        grid.customSortingFunction += (a, b) => (b.Name == "f").CompareTo(a.Name == "f");
        // With this set the children themselves are reordered, and Places lists f first.
        grid.setSiblingIndexWhenSorting = true;
        grid.Reposition();
        Assert.Equal("f0,0 g100,0 e200,0", Places(grid));
    }

    [Fact]
    public void A_grid_asked_twice_lays_out_once_at_its_next_update()
    {
        using var table = new Table();
        var grid = Table.Place("grid").Add<UIGrid>();
        var times = 0;
        grid.onReposition.Add(() => times++);
        Assert.Equal(0, times);
        table.Steps(1);
        Assert.Equal(1, times);
        // Two requests before one update make one layout: the count goes from 1 to 2 and not to 3,
        // even over two steps.
        grid.repositionNow = grid.repositionNow = true;
        table.Steps(2);
        Assert.Equal(2, times);

        var eager = Table.Place("eager");
        Table.Place("child", 7, 7, eager);
        eager.Add<UIGrid>().runOnStart = true;
        table.Steps(1);
        Assert.Equal(Vector3.Zero, eager.Children[0].LocalPosition);
    }

    [Fact]
    public void A_table_gives_each_column_its_widest_child()
    {
        using var table = new Table();
        var place = Table.Place("table");
        Vector2[] sizes = [new(100, 40), new(60, 20), new(50, 30), new(200, 10)];
        foreach (var size in sizes) Table.Plate("cell", 5, 5, size.X, size.Y, place);
        var layout = place.Add<UITable>();
        (layout.columns, layout.padding) = (2, new(10, 5));
        layout.Reposition();
        // Padding of 10 and 5 lies on both sides of each cell. The first column is 100 wide, so
        // the second begins at 120 and its children at 130: the one 60 wide is centred on 160, the
        // one 200 wide on 230. Rows are 40 and 30 high, with middles at 25 and 55 + 15 = 70.
        // Narrow children stand at the left of their column, low ones in the middle of their row.
        Assert.Equal(
            [new(60, -25), new(160, -25), new(35, -70), new(230, -70)],
            place.Children.Select(c => new Vector2(c.LocalPosition.X, c.LocalPosition.Y)));
    }
}
