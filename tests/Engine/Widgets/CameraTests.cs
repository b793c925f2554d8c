/*
 * Checks how cameras map points, which camera is picked for a tag or layer, and how the camera's
 * size and rect drive what is built on it. TestStage supplies a first camera whose visible height
 * equals the screen's height in pixels, so expected values can be worked out by hand. Roots,
 * canvases and viewports take up new settings during Step, which is why each check follows one.
 */
using System.Numerics;

namespace Brightwin.Tests;

public class CameraTests
{
    /// <summary>
    /// Rotation and projection round their floats, so points are compared by distance and not for
    /// equality.
    /// </summary>
    static void Near(Vector3 wanted, Vector3 got) => Assert.True((wanted - got).Length() < 0.01f, $"{wanted} expected, not {got}");

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Points_survive_the_way_to_the_screen_and_back(bool orthographic)
    {
        using var stage = new TestStage(800, 400);
        var camera = stage.Camera;
        camera.orthographic = orthographic;
        camera.rect = new(0.5f, 0, 0.5f, 1);
        camera.Object.LocalPosition = new(3, 4, -20);
        camera.Object.LocalRotation = new(0, 30, 10);

        var ahead = camera.Object.Position + camera.Forward * 7;
        // The rect is the right half of 800 by 400, pixels 400 to 800, so its middle is (600,
        // 200); the third value is the distance ahead, 7.
        Near(new(600, 200, 7), camera.WorldToScreen(ahead));
        var up = camera.WorldToScreen(ahead + camera.Object.DirectionToWorld(Vector3.UnitY));
        Assert.True(up.Y > 200, "the screen's y grows upwards");
        foreach (var point in new Vector3[] { new(1, 2, 3), new(-4, 0, 9) })
        {
            Near(point, camera.ScreenToWorld(camera.WorldToScreen(point)));
            Near(point, camera.ViewportToWorld(camera.WorldToViewport(point)));
        }
    }

    [Fact]
    public void Cameras_are_found_by_tag_and_by_the_layer_they_draw()
    {
        using var stage = new TestStage();
        var reels = TestStage.Add<Camera>("reels");
        (reels.depth, reels.layers) = (-1, ["Reels"]);
        Assert.Null(Camera.Main);
        stage.Camera.Object.Tag = "MainCamera";

        Assert.Equal(stage.Camera, Camera.Main);
        Assert.Equal(reels, Camera.Of("Reels"));
        Assert.Equal(stage.Camera, Camera.Of("Other"));
        // The lower depth comes first in All: reels has -1.
        Assert.Equal([reels, stage.Camera], Camera.All);
        reels.Enabled = false;
        // With reels disabled, the lookup falls back to the stage's camera, which draws that layer
        // too.
        Assert.Equal(stage.Camera, Camera.Of("Reels"));
    }

    [Theory]
    [InlineData(0, 1, 1, 0x0000ff)]
    [InlineData(0, 1, 0, 0xffffff)]
    [InlineData(0.5f, 0.5f, 1, 0xffffff)]
    public void A_camera_hides_only_what_its_background_covers(float left, float width, float alpha, int seen)
    {
        using var stage = new TestStage(draws: true);
        TestStage.Square("behind", 100, Color.White);
        var front = TestStage.Add<Camera>("front");
        (front.depth, front.layers, front.background, front.rect) = (1, ["None"], new(0, 0, 1, alpha), new(left, 0, width, 1));
        stage.Step();
        // The point is pixel 30 of 100 across, so a background starting at 0.5 doesn't reach it,
        // and one with alpha 0 leaves the white square showing.
        Assert.Equal(seen, stage.At(-20, 0));
    }

    [Theory]
    [InlineData(1920, 1080, 1080)]
    [InlineData(2400, 1080, 1080)]
    [InlineData(1024, 768, 1440)]
    public void Root_and_canvas_always_show_the_whole_reference_area(int width, int height, float activeHeight)
    {
        using var stage = new TestStage(width, height);
        stage.Camera.orthographicSize = 1;
        var root = TestStage.Add<UIRoot>("root");
        var canvas = TestStage.Add<Canvas>("canvas");
        stage.Step();

        // The camera sees 2 units of height, shared among activeHeight. At 1024 by 768, keeping a
        // width of 1920 in view takes 1920 * 768 / 1024 = 1440.
        Assert.Equal(2 / activeHeight, root.Object.LocalScale.X);
        Assert.Equal(2 / activeHeight, canvas.Object.Scale.X, 5);
        Near(new(0, 0, 100), canvas.Object.Position);

        var changes = 0;
        root.OnScaleChange.Add(() => changes++);
        stage.Step();
        Screen.Resize(500, 500);
        stage.Step();
        stage.Step();
        // Steps at an unchanged screen size tell nothing; only the resize counts, and only once.
        Assert.Equal(1, changes);
    }

    [Fact]
    public void A_viewport_follows_its_corners()
    {
        using var stage = new TestStage(200, 100);
        var camera = TestStage.Add<Camera>("inner");
        var viewport = camera.Object.Add<UIViewport>();
        viewport.sourceCamera = stage.Camera;
        viewport.topLeft = new SceneObject("a") { LocalPosition = new(-50, 25, 0) };
        viewport.bottomRight = new SceneObject("b") { LocalPosition = new(50, 0, 0) };
        viewport.fullSize = 4;
        stage.Step();
        // On a screen of 200 by 100, the left edge is (100 - 50) / 200 = 0.25, the lower edge 50 /
        // 100 = 0.5, the width 100 / 200 and the height 25 / 100.
        Assert.Equal(new Vector4(0.25f, 0.5f, 0.5f, 0.25f), camera.rect);
        // The full size of 4 is scaled by the rect's height, 4 * 0.25 = 1, or with sizeByWidth by
        // its width, 4 * 0.5 = 2.
        Assert.Equal(1, camera.orthographicSize);

        viewport.sizeByWidth = true;
        stage.Step();
        Assert.Equal(2, camera.orthographicSize);
    }
}
