/*
 * Drives a ScrollPanel by finger, wheel, scroll bar and code, and checks where its content comes
 * to rest. List builds rows of 100 each behind a window of 300; Top gives the upper edge of the
 * first row and Near compares with a small tolerance. At rest at the start Top is 150, half the
 * window, and with ten rows it can grow by 1000 - 300 = 700 to 850. Tests must step the table
 * after a release, because rolling on, springing back and centring take many frames.
 */
using System.Numerics;

namespace Brightwin.Tests;

public class ScrollTests
{
    const float RowHeight = 100;

    /// <summary>A list of rows below each other, seen through a window 300 high.</summary>
    static ScrollPanel List(Table table, int rows, Action<ScrollPanel>? set = null, SceneObject? parent = null)
    {
        var place = Table.Place("list", 0, 0, parent);
        // The object stays inactive until settings and rows are in place, so the panel starts with
        // its whole content there to measure.
        place.SetActive(false);
        place.Add<Panel>().clip = new(0, 0, 400, 300);
        var panel = place.Add<ScrollPanel>();
        set?.Invoke(panel);
        for (var i = 0; i < rows; i++)
        {
            // The target is smaller than its plate, which leaves gaps where the list itself can be
            // held.
            var row = Table.Target("row" + i, 0, -i * RowHeight, 300, 60, place);
            Table.Plate("plate", 0, 0, 400, RowHeight, row.Object);
        }
        place.SetActive(true);
        table.Steps(2);
        return panel;
    }

    /// <summary>
    /// The first row is centred on the panel's origin, so its upper edge lies half a row higher.
    /// </summary>
    static float Top(ScrollPanel panel) => panel.Object.LocalPosition.Y + RowHeight / 2;

    static void Near(float wanted, float got) => Assert.True(Math.Abs(wanted - got) < 0.6f, $"{wanted} expected, not {got}");

    [Fact]
    public void A_list_starts_at_its_top_follows_the_finger_and_clicks_no_row()
    {
        using var table = new Table();
        var panel = List(table, 10);
        Near(150, Top(panel));

        var row = panel.Object.Child("row1")!.Get<Ear>()!;
        table.Press(0, 0);
        table.Move(0, 8);
        // A way of 8 is too short to count as a drag, so a tap with an unsteady finger moves
        // nothing.
        Near(150, Top(panel));
        table.Move(0, 60);
        table.Move(40, 90);
        // The move to 60 only starts the drag; the content follows from there, by 90 - 60 = 30.
        // The sideways 40 is dropped.
        Near(180, Top(panel));
        Near(0, panel.Object.LocalPosition.X);
        table.Release(40, 90);
        Assert.DoesNotContain("click", row.Take());

        // it rolls on, comes to rest and keeps its place on the screen
        var before = Top(panel);
        table.Steps(200);
        Assert.True(Top(panel) > before + 5);
        Assert.Equal(Vector3.Zero, panel.Momentum);
        // The clip moves against the panel by the same amount, so the window stands still while
        // the content passes.
        Near(0, panel.Panel!.clip.Y + panel.Object.LocalPosition.Y);
    }

    [Fact]
    public void An_empty_edge_closes_again()
    {
        using var table = new Table();
        var finished = 0;
        var panel = List(table, 10);
        panel.OnDragFinished.Add(() => finished++);
        // between the rows, where only the list itself can be held
        table.Press(180, 100);
        table.Move(180, 80);
        table.Move(180, -100);
        // The finger goes down by 180 after the drag began, which would bring Top to -30. The list
        // gives way only in part beyond its edge.
        Assert.InRange(Top(panel), 20, 100);
        table.Release(180, -100);
        table.Steps(90);
        Near(150, Top(panel));
        Assert.Equal(1, finished);

        panel.SetDragAmount(0, 1);
        Near(850, Top(panel));
        panel.Move(new(0, 500, 0));
        // It returns true because the panel had to be brought back; instant leaves no spring to
        // wait for.
        Assert.True(panel.RestrictWithinBounds(instant: true));
        Near(850, Top(panel));
    }

    [Fact]
    public void A_list_below_a_scaled_root_keeps_to_the_finger()
    {
        using var table = new Table();
        Camera.All[0].orthographicSize = 1;
        table.Resize(1280, 720);
        var root = Table.Place("root");
        root.Add<UIRoot>();
        table.Steps(2);
        var panel = List(table, 10, parent: root);
        var row = panel.Object.Child("row1")!.Get<Ear>()!;
        // pixels of the smaller screen, from the middle of the larger one
        var (x, y) = (640 - 960, 360 - 540);
        table.Click(x, y);
        Assert.Contains("click", row.Take());
        table.Press(x, y);
        table.Move(x, y + 20);
        table.Move(x, y + 120);
        // The first 20 pixels start the drag. The next 100 are worth 150 units, since 720 pixels
        // show a height of 1080, and 150 + 150 = 300.
        Near(300, Top(panel));
    }

    [Fact]
    public void A_list_that_is_wholly_seen_stays()
    {
        using var table = new Table();
        var panel = List(table, 2);
        table.Press(0, 100);
        table.Move(0, 0);
        table.Release(0, 0);
        table.Steps(5);
        // Two rows are 200 high and fit into 300, so the drag has nothing to bring into view.
        Near(150, Top(panel));
    }

    [Fact]
    public void A_spring_glides_or_jumps()
    {
        using var table = new Table();
        var panel = List(table, 10);
        var arrived = 0;
        panel.SpringTo(new(0, 400, 0), 6, () => arrived++);
        table.Steps(10);
        Assert.InRange(panel.Object.LocalPosition.Y, 200, 390);
        table.Steps(120);
        // The spring must end exactly on its goal and report once, not merely come near.
        Assert.Equal((new(0, 400, 0), 1), (panel.Object.LocalPosition, arrived));
        // At this strength the way is done within one step; the callback may be left out.
        panel.SpringTo(new(0, 200, 0), 3000);
        table.Steps(1);
        Assert.Equal(200, panel.Object.LocalPosition.Y);
    }

    [Fact]
    public void Wheel_and_scroll_bar_move_the_list()
    {
        using var table = new Table();
        var grip = Table.Plate("grip", 300, 0, 20, 300, Table.Place("bar"));
        var bar = grip.Object.Parent!.Add<ScrollBar>();
        bar.foreground = grip;
        var panel = List(table, 10, p => p.verticalScrollBar = bar);
        // The window shows 300 of 1000, so the grip shrinks to 90 of 300. At the upper end its
        // middle is at 150 - 45 = 105.
        Near(90, grip.Size.Y);
        Near(105, grip.Object.LocalPosition.Y);

        table.Move(0, 0);
        table.Send(new(InputKind.Wheel, new(0, -1)));
        table.Steps(200);
        // One notch moves the list by about 140, which is a fifth of the 700 it can go, hence the
        // value of about 0.2.
        Assert.InRange(Top(panel), 288, 291);
        Assert.InRange(bar.value, 0.19f, 0.21f);
        for (var notch = 0; notch < 40; notch++) table.Send(new(InputKind.Wheel, new(0, -1)));
        for (var step = 0; step < 200; step++)
        {
            table.Steps(1);
            // Forty notches ask for far more than there is. Each step is checked, so running past
            // the end and coming back would be noticed.
            Assert.InRange(Top(panel), 288, 850.5f);
        }
        Assert.InRange(Top(panel), 848, 850.5f);
        panel.SetDragAmount(0, 0.2f);

        table.Press(300, grip.Object.LocalPosition.Y);
        // The pull goes far below the bar, and the value stops at 1.
        table.Move(300, -400);
        Assert.Equal(1, bar.value);
        Near(850, Top(panel));
    }

    [Fact]
    public void The_child_next_to_the_middle_comes_into_it()
    {
        using var table = new Table();
        var place = Table.Place("strip");
        place.SetActive(false);
        place.Add<Panel>().clip = new(0, 0, 600, 300);
        var panel = place.Add<ScrollPanel>();
        (panel.dragScale, panel.keepWithinPanel) = (new(1, 0, 0), false);
        var grid = Table.Place("grid", 0, 0, place);
        grid.Add<UIGrid>();
        for (var i = 0; i < 6; i++) Table.Plate("m" + i, 0, 0, 180, 180, grid);
        var center = grid.Add<CenterOnChild>();
        place.SetActive(true);
        table.Steps(100);
        table.Press(0, 0);
        table.Move(-100, 0);
        table.Move(-290, 0);
        // The finger almost rests before the release, so hardly any speed is left to carry the
        // strip past the nearest child.
        for (var i = 0; i < 8; i++) table.Move(-290, 0.01f * i);
        table.Release(-290, 0);
        table.Steps(120);
        Assert.NotNull(center.centeredObject);
        Near(0, center.centeredObject!.Position.X);
        // The last child can reach the middle only because keepWithinPanel is off; the strip then
        // leaves an empty space beside it.
        center.CenterOn(grid.Children[5]);
        table.Steps(150);
        Near(0, grid.Children[5].Position.X);
    }
}
