/*
 * Checks how objects of the interface find their place: at a side of the screen, at a widget, over
 * an object seen by another camera, or below a named mount point. Each test makes a World, sets up
 * the objects and their anchors, and lets one world.Step do the placing before it compares
 * positions. Anchors follow later changes, so some tests alter a setting or a target and step
 * again.
 */
using System.Numerics;

namespace Brightwin.Tests;

public class AnchorTests
{
    static UIAnchor Make(SceneObject parent, Side side)
    {
        var anchor = new SceneObject("pinned", parent).Add<UIAnchor>();
        anchor.side = side;
        return anchor;
    }

    /// <summary>
    /// The screen test measures through Camera.All[0], which is the camera made here.
    /// </summary>
    static SceneObject MakeRoot()
    {
        new SceneObject("camera").Add<Camera>();
        return new SceneObject("root").Add<UIRoot>().Object;
    }

    /// <summary>
    /// The expected places fit a screen of 1280 by 720 with y counted upwards. The relative offset
    /// is a share of the screen and the pixel offset is added to it: 1280 - 0.1 * 1280 = 1152
    /// across and 720 - 20 = 700 up.
    /// </summary>
    [Theory]
    [InlineData(Side.TopRight, -0.1f, 0, 0, -20, 1152, 700)]
    [InlineData(Side.Left, 0, 0, 40, 0, 40, 360)]
    [InlineData(Side.Bottom, 0, 0.5f, 0, 0, 640, 360)]
    public void An_anchor_keeps_to_its_place_on_the_screen(Side side, float partX, float partY, float x, float y, float screenX, float screenY)
    {
        using var world = new World();
        var anchor = Make(MakeRoot(), side);
        (anchor.relativeOffset, anchor.pixelOffset) = (new(partX, partY), new(x, y));
        world.Step();
        var place = Camera.All[0].WorldToScreen(anchor.Object.Position);
        Assert.Equal(screenX, place.X, 0.02f);
        Assert.Equal(screenY, place.Y, 0.02f);
    }

    [Fact]
    public void An_anchor_pins_to_a_widget_within_its_limits_and_at_its_depth()
    {
        using var world = new World();
        var root = MakeRoot();
        var plate = new SceneObject("plate", root).Add<Sprite>();
        plate.Object.LocalPosition = new(100, 50, 0);
        plate.Size = new(400, 200);
        var anchor = Make(root, Side.TopLeft);
        (anchor.widgetContainer, anchor.lockZ) = (plate, true);
        anchor.Object.LocalPosition = new(0, 0, 5);
        var anchored = 0;
        anchor.onAnchor += () => anchored++;
        world.Step();
        Assert.True(anchored > 0);
        // The plate's top left corner is its centre less half its width and plus half its height:
        // 100 - 200 = -100 and 50 + 100 = 150. The depth of 5 is the anchor's own, kept by lockZ.
        Near(new(-100, 150, 5), anchor.Object.LocalPosition);

        // the offset moves the container as well
        anchor.pixelOffset = new(10, 0);
        world.Step();
        // The 10 pixels therefore count twice, from -100 to -80.
        Near(new(-80, 150, 5), anchor.Object.LocalPosition);

        (anchor.limits.enabled, anchor.limits.minimum, anchor.limits.maximum) = (true, new(-50, -50), new(50, 50));
        world.Step();
        // The limits clamp each axis by itself: -80 rises to -50 and 150 falls to 50.
        Near(new(-50, 50, 5), anchor.Object.LocalPosition);
    }

    [Fact]
    public void A_screen_object_stays_over_an_object_of_the_world()
    {
        using var world = new World();
        var camera = new SceneObject("camera").Add<Camera>();
        camera.layers = ["Default"];
        var far = new SceneObject("world camera").Add<Camera>();
        (far.layers, far.orthographicSize) = (["Scenery"], 10);
        // The layer decides which camera the target is seen through: only the far one draws
        // "Scenery". Its size of 10 turns 5 units into 0.5 for the badge.
        var target = new SceneObject("target") { Layer = "Scenery", LocalPosition = new(5, 0, 0) };
        var anchor = new SceneObject("badge").Add<WorldToScreenSpaceAnchor>();
        (anchor.anchorTo, anchor.doOnce, anchor.ignoreZ) = (target, false, true);
        world.Step();
        Near(new(0.5f, 0, 0), anchor.Object.LocalPosition);
        // With doOnce off, the badge has to follow the target on the next step too.
        target.LocalPosition = new(-5, 2, 0);
        world.Step();
        Near(new(-0.5f, 0.2f, 0), anchor.Object.LocalPosition);
    }

    static void Near(Vector3 expected, Vector3 found) => Assert.True(Vector3.Distance(expected, found) < 0.01f, $"{found} is not {expected}");

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_part_hangs_itself_below_its_mount_point_whichever_comes_first(bool pointFirst)
    {
        using var world = new World();
        void MakePoint() => new SceneObject("point").Add(new UIMountPoint { id = "here" });
        var mounted = new List<SceneObject>();
        UIAttachToMountPoint.attachToMountSuccess += mounted.Add;

        if (pointFirst) MakePoint();
        // All settings are made before the part joins an object, so they hold whether it finds its
        // point at once or has to wait for one.
        var part = new UIAttachToMountPoint { idToAttachTo = "here", customScale = new(2), resetPos = true, positionOffset = new(5, 0, 0) };
        new SceneObject("part").Add(part);
        if (!pointFirst) MakePoint();
        world.Step();

        // A part that was never mounted has no parent and gives a null name here, which fails the
        // comparison instead of throwing.
        Assert.Equal(("point", new Vector3(2), new Vector3(5, 0, 0)), (part.Object.Parent?.Name, part.Object.LocalScale, part.Object.LocalPosition));
        Assert.Equal([part.Object], mounted);
    }
}
