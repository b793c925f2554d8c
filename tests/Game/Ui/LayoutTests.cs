/*
 * Checks components that place or size things: a grid, a scale taken from the screen's shape, a
 * picture's limits and a plate behind a label. Each test builds a small scene in its own World,
 * lets the component work through Reposition or a few steps, and compares positions, scales or
 * sizes. Fields that a component needs when it wakes are set before its object is active or before
 * the first step.
 */
using System.Numerics;

namespace Brightwin.Tests;

public class LayoutTests
{
    /// <summary>
    /// Reads the order from where the children stand, not from the list of children, so a child
    /// that has not slid to its place shows up as a wrong letter.
    /// </summary>
    static string Order(UIGridPlus grid) => string.Concat(grid.Object.Children.OrderBy(c => c.LocalPosition.X).Where(c => c.ActiveSelf).Select(c => c.Name));

    [Fact]
    public void A_grid_orders_its_children_by_when_they_were_first_seen()
    {
        using var world = new World();
        var grid = new SceneObject("grid").Add<UIGridPlus>();
        (grid.sortByVisibility, grid.tweenToSpot) = (true, true);
        var children = "CAB".Select(name => new SceneObject(name.ToString(), grid.Object)).ToArray();
        // C is made first but hidden during the first layout, so A and B are seen before it and C
        // comes last.
        children[0].SetActive(false);
        void Show()
        {
            grid.Reposition();
            // Children slide to their spots; 0.6 s lets the slide end before positions are read.
            for (var i = 0; i < 6; i++) world.Step(0.1f);
        }
        Show();
        Assert.Equal("AB", Order(grid));
        children[0].SetActive(true);
        Show();
        Assert.Equal("ABC", Order(grid));
        children[1].SetActive(false);
        Show();
        children[1].SetActive(true);
        Show();
        // A was away for one layout and still comes first: the order remembers the first sight,
        // otherwise this would read BCA.
        Assert.Equal("ABC", Order(grid));
        // C is third, two cells of 200 from the start.
        Assert.Equal(400, children[0].LocalPosition.X);
    }

    [Fact]
    public void A_child_that_is_sent_back_as_it_begins_to_slide_stays()
    {
        using var world = new World();
        var grid = new SceneObject("grid").Add<UIGridPlus>();
        grid.tweenToSpot = true;
        var (first, second) = (new SceneObject("A", grid.Object), new SceneObject("B", grid.Object));
        grid.Reposition(evenBeforeStart: true);
        first.SetActive(false);
        // No step has run since the first call, so B still stands at 0 while a slide to the second
        // cell is pending. With A hidden its spot is 0 again, and the pending slide must be
        // dropped although B is already there.
        grid.Reposition(evenBeforeStart: true);
        for (var i = 0; i < 6; i++) world.Step(0.1f);
        Assert.Equal(0, second.LocalPosition.X);
    }

    /// <summary>
    /// The scale stays at 1 for a narrow screen and 1.2 for a wide one; 1.165 lies between and
    /// gives 1.1.
    /// </summary>
    [Theory]
    [InlineData(1.165f, 1.1f)]
    [InlineData(0.75f, 1)]
    [InlineData(2, 1.2f)]
    public void The_shape_of_the_screen_decides_the_scale(float aspect, float expected)
    {
        using var world = new World();
        Screen.Resize((int)(1000 * aspect), 1000);
        var scaled = new SceneObject("scaled").Add<ScaleBasedOnAspectRatio>();
        world.Step();
        Assert.Equal(expected, scaled.Object.LocalScale.X, 0.001f);
    }

    /// <summary>
    /// 400 by 300 is halved to fit, 100 by 50 is left alone, and with the minimum also limited it
    /// is doubled until its width is 200.
    /// </summary>
    [Theory]
    [InlineData(400, 300, false, 200, 150)]
    [InlineData(100, 50, false, 100, 50)]
    [InlineData(100, 50, true, 200, 100)]
    public void A_picture_keeps_its_proportion_within_the_limits(int width, int height, bool enlarge, float shownWidth, float shownHeight)
    {
        using var world = new World();
        var picture = new SceneObject("picture").Add<Texture>();
        picture.mainTexture = Picture.FromPixels(width, height, new byte[width * height * 4], "picture");
        picture.Object.Add<LimitWidgetSize>().alsoLimitMinimumSize = enlarge;
        world.Step();
        Assert.Equal(new Vector2(shownWidth, shownHeight), picture.Size);
    }

    [Fact]
    public void A_plate_grows_with_the_lines_of_its_label()
    {
        using var world = new World();
        var label = new SceneObject("text").Add<Label>();
        (label.maxLines, label.text, label.Object.LocalScale) = (0, "one\ntwo", new(24));
        var plate = new SceneObject("plate") { LocalScale = new(300, 80, 1) };
        // The plate sleeps until label and framesToSkip are set, so the component doesn't wake
        // without a label.
        plate.SetActive(false);
        var stretch = plate.Add<UIStretchRelativeToLabel>();
        (stretch.label, stretch.framesToSkip) = (label, -1);
        plate.SetActive(true);
        // Two lines fit the plate's own 80. A third adds one line of the label's scale, 80 + 24 =
        // 104, and a single line doesn't shrink it below 80.
        foreach (var (text, height) in new[] { ("one\ntwo", 80), ("one\ntwo\nthree", 104), ("one", 80) })
        {
            label.text = text;
            world.Step();
            world.Step();
            Assert.Equal(new Vector3(300, height, 1), plate.LocalScale);
        }
    }
}
