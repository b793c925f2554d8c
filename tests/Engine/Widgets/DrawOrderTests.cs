/*
 * Checks the order in which a camera's renderers are drawn, first to last, so that the last name
 * lies on top. Order asks the stage for the list directly, without a Step, so each change must
 * show up in the very next call.
 */
namespace Brightwin.Tests;

public class DrawOrderTests
{
    static string Order(TestStage stage) => string.Join(" ", Stage.Current.DrawnBy(stage.Camera).Select(r => r.Name));

    [Fact]
    public void Order_goes_by_layer_and_order_then_queue_then_z_then_depth_then_place_in_the_tree()
    {
        using var stage = new TestStage();
        var a = TestStage.Square("a", 1, Color.White);
        var b = TestStage.Square("b", 1, Color.White);
        var c = TestStage.Square("c", 1, Color.White);
        Assert.Equal("a b c", Order(stage));

        // From here each change sets a stronger criterion against the order left by the weaker
        // ones: depth, then z, queue, sorting order and sorting layer. Earlier settings stay in
        // place, so the sequence of statements matters.
        a.depth = 1;
        Assert.Equal("b c a", Order(stage));
        b.Object.LocalPosition = new(0, 0, -5);
        Assert.Equal("c a b", Order(stage));
        c.OwnMaterial.RenderQueue = 3001;
        Assert.Equal("a b c", Order(stage));
        a.sortingOrder = 1;
        Assert.Equal("b c a", Order(stage));
        b.sortingLayer = "foreground";
        Assert.Equal("c a b", Order(stage));
    }

    [Fact]
    public void Panels_and_canvases_bring_everything_below_them_forward()
    {
        using var stage = new TestStage();
        var front = TestStage.Add<Panel>("front");
        front.depth = 2;
        // By z alone, back at -50 would be nearest and drawn last; the panel's depth of 2
        // outweighs that. Inside the panel, the canvas's order of -1 puts card before popup.
        TestStage.Square("popup", 1, Color.White, front.Object, new(0, 0, 50));
        var canvas = TestStage.Add<Canvas>("canvas", front.Object);
        canvas.sortingOrder = -1;
        TestStage.Square("card", 1, Color.White, canvas.Object);
        TestStage.Square("back", 1, Color.White, at: new(0, 0, -50));
        Assert.Equal("back card popup", Order(stage));
    }

    [Fact]
    public void A_camera_draws_its_layers_only_and_sees_what_has_changed()
    {
        using var stage = new TestStage();
        var a = TestStage.Square("a", 1, Color.White);
        var b = TestStage.Square("b", 1, Color.White);
        b.Object.SetLayer("Reels");
        stage.Camera.layers = ["Reels"];
        Assert.Equal("b", Order(stage));

        a.Object.SetLayer("Reels");
        Assert.Equal("a b", Order(stage));
        b.Object.SetActive(false);
        Assert.Equal("a", Order(stage));
        a.Enabled = false;
        Assert.Equal("", Order(stage));
    }
}
