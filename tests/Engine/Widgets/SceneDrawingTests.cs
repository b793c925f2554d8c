/*
 * Draws small scenes off screen and compares single pixels with the colours expected there.
 * TestStage puts the origin in the middle of a 100 by 100 picture with y upwards, so a square of
 * size 20 at the origin covers -10 to 10. A change to a widget reaches the pixels only through a
 * Step, so each set of changes is followed by one before At is read. Two tests look beyond pixels,
 * at the memory used while drawing and at the log.
 */
using System.Numerics;

namespace Brightwin.Tests;

public class SceneDrawingTests
{
    const int Red = 0xff0000, Green = 0x00ff00, Blue = 0x0000ff, Black = 0;

    [Fact]
    public void Nearer_and_deeper_widgets_cover_others_also_while_they_move()
    {
        using var stage = new TestStage(draws: true);
        var red = TestStage.Square("red", 20, Color.Rgb(Red));
        var green = TestStage.Square("green", 20, Color.Rgb(Green));
        stage.Step();
        // Both squares share one place, so the one added later wins until z, and then the sorting
        // order, decides.
        Assert.Equal(Green, stage.At(0, 0));
        red.Object.LocalPosition = new(0, 0, -1);
        stage.Step();
        Assert.Equal(Red, stage.At(0, 0));
        green.sortingOrder = 1;
        stage.Step();
        Assert.Equal(Green, stage.At(0, 0));
        Assert.Equal(Black, stage.At(15, 0));
    }

    [Fact]
    public void Panels_clip_and_fade_what_is_below_them()
    {
        using var stage = new TestStage(draws: true);
        var outer = TestStage.Add<Panel>("outer");
        outer.clip = new(0, 0, 40, 100);
        var inner = TestStage.Add<Panel>("inner", outer.Object);
        // A clip is a centre and a size: outer spans x from -20 to 20, inner from -10 to 30 and y
        // from -10 to 10. Only the overlap, x from -10 to 20, may show, and each black point below
        // lies outside a different edge.
        inner.clip = new(10, 0, 40, 20);
        TestStage.Square("a", 90, Color.Rgb(Red), inner.Object);
        TestStage.Square("b", 6, Color.Rgb(Blue), at: new(40, 40, 0));
        stage.Step();
        Assert.Equal(Red, stage.At(15, 5));
        Assert.Equal(Black, stage.At(25, 5));
        Assert.Equal(Black, stage.At(-15, 5));
        Assert.Equal(Black, stage.At(15, 15));
        Assert.Equal(Blue, stage.At(40, 40));

        (outer.alpha, inner.alpha) = (0.5f, 0.5f);
        stage.Step();
        // Alphas multiply down the tree: 0.5 * 0.5 * 255 is about 64 over black.
        Assert.InRange(stage.At(15, 5) >> 16, 62, 65);
        inner.clip = new(0, 0, 40, 0.01f);
        stage.Step();
        Assert.Equal(Black, stage.At(0, 0));
    }

    [Fact]
    public void What_changes_its_picture_leaves_no_gap_and_what_comes_up_shows_nothing_old()
    {
        using var stage = new TestStage(draws: true);
        // Holds the sapphire back until SetResult, so the frames in between run with its picture
        // still unpainted.
        var painting = new TaskCompletionSource<Picture>();
        var gem = TestStage.Square("gem", 20, Color.White);
        gem.atlas = new("gems", [Picture.FromPixels(1, 1, [255, 0, 0, 255], "ruby"), LateAssets.Picture("sapphire", 1, 1, () => painting.Task)]);
        gem.sprite = "ruby";
        var card = TestStage.Add<Texture>("card", at: new(40, 0, 0));
        (card.Size, card.mainTexture) = (new(20, 20), gem.Picture);
        stage.Step();
        gem.sprite = "sapphire";
        card.mainTexture = gem.Picture;
        stage.Step();
        stage.Step();
        // Both the sprite and the texture go on showing the ruby while the new picture is awaited.
        Assert.Equal((Red, Red), (stage.At(0, 0), stage.At(40, 0)));

        gem.Object.SetActive(false);
        stage.Step();
        gem.Object.SetActive(true);
        stage.Step();
        // Once hidden and shown again, the widget has no earlier picture to hold on to, so it
        // stays empty until the sapphire is painted.
        Assert.Equal(Black, stage.At(0, 0));

        painting.SetResult(Picture.FromPixels(1, 1, [0, 0, 255, 255], "sapphire"));
        // Blocks until the arrival is through; without it the next Step could run before the
        // picture is there.
        Resources.Arrived.Wait();
        stage.Step();
        Assert.Equal(Blue, stage.At(0, 0));
    }

    [Fact]
    public void Sliced_sprites_keep_their_borders_flat_in_a_gradient()
    {
        using var stage = new TestStage(draws: true);
        var sprite = TestStage.Square("a", 60, Color.Rgb(Red));
        // The 256 bytes are 8 * 8 pixels of 4 bytes. Borders of 2 times the multiplier 5 are 10
        // units wide, so in a square reaching from -30 to 30 the centre spans -20 to 20.
        sprite.atlas = new("skin", [Picture.FromPixels(8, 8, Enumerable.Repeat((byte)255, 256).ToArray(), "white").WithBorders(new(2, 2, 2, 2))]);
        (sprite.type, sprite.borderSizeMultiplier) = (SpriteKind.Sliced, 5);
        (sprite.BeGradient, sprite.color01) = (E_Check.Yes, Color.Rgb(Blue));
        stage.Step();
        Assert.Equal(Blue, stage.At(0, 28));
        // At y = 21 the point is just inside the upper border, yet already has the full end
        // colour: the gradient runs only across the centre, halfway at y = 0.
        Assert.Equal(Blue, stage.At(25, 21));
        Assert.Equal(Red, stage.At(-25, -21));
        Assert.InRange(stage.At(0, 0) >> 16, 115, 140);

        sprite.fillCenter = false;
        stage.Step();
        Assert.Equal(Black, stage.At(0, 0));
    }

    [Fact]
    public void Masks_keep_lines_off_their_shapes()
    {
        using var stage = new TestStage(draws: true);
        // The hole spans -10 to 10. At (0, 0) the line is cut away and the window shows; at (20,
        // 0) the window, though it reaches there, is cut and the line shows. The hole's own white
        // appears at neither.
        TestStage.Square("line", 60, Color.Rgb(Red)).mask = MaskUse.Outside;
        TestStage.Square("window", 60, Color.Rgb(Green), at: new(0, -10, 0)).mask = MaskUse.Inside;
        TestStage.Square("hole", 20, Color.White).mask = MaskUse.Shape;
        TestStage.Square("other", 10, Color.Rgb(Blue), at: new(0, 40, 0));
        stage.Step();
        Assert.Equal((Green, Red, Blue), (stage.At(0, 0), stage.At(20, 0), stage.At(0, 40)));
    }

    [Fact]
    public void Cameras_draw_into_their_part_of_the_screen_and_into_pictures()
    {
        using var stage = new TestStage(draws: true);
        // Placed at x = 1000 so that the stage's camera, which sees 50 units to each side, doesn't
        // draw the same square.
        var inner = TestStage.Add<Camera>("inner", at: new(1000, 0, 0));
        (inner.orthographicSize, inner.depth, inner.background) = (5, 1, Color.Rgb(Green));
        inner.rect = new(0.5f, 0.5f, 0.5f, 0.5f);
        TestStage.Square("far", 5, Color.Rgb(Red), at: new(1000, 0, 0));
        stage.Step();
        // The upper right quarter is 50 pixels for 10 units, so the square of 5 units is 25 pixels
        // wide around (25, 25), and (45, 45) shows the background.
        Assert.Equal((Red, Green, Black), (stage.At(25, 25), stage.At(45, 45), stage.At(-25, 25)));

        inner.rect = new(0, 0, 1, 1);
        inner.target = Picture.Target(16, 16, "seen");
        var texture = TestStage.Add<Texture>("texture");
        (texture.Size, texture.mainTexture) = (new(40, 40), inner.target);
        stage.Step();
        // The texture spans -20 to 20 and shows the same 10 units, so the red square fills -10 to
        // 10 of it.
        Assert.Equal((Red, Green, Black), (stage.At(0, 0), stage.At(15, 15), stage.At(30, 30)));

        inner.Enabled = false;
        inner.background = Color.Rgb(Blue);
        stage.Step();
        // A disabled camera leaves its target as last drawn, so the new background appears only
        // after the call to Render.
        Assert.Equal(Green, stage.At(15, 15));
        inner.Render();
        stage.Step();
        Assert.Equal(Blue, stage.At(15, 15));
    }

    [Fact]
    public void Meshes_take_colours_corner_by_corner()
    {
        using var stage = new TestStage(draws: true);
        var renderer = TestStage.Add<MeshRenderer>("mesh");
        renderer.mesh = new();
        ReadOnlySpan<Vector3> corners = [new(-20, -20, 0), new(20, -20, 0), new(20, 20, 0), new(-20, 20, 0)];
        // Two triangles share the corners 0 and 2. Corners 0 and 1, the lower ones, are red and
        // the upper ones blue.
        foreach (var at in (ReadOnlySpan<int>)[0, 1, 2, 0, 2, 3]) renderer.mesh.Add(corners[at], Vector2.Zero, Color.Rgb(at < 2 ? Red : Blue));
        renderer.color = new(1, 1, 1, 0.5f);
        stage.Step();
        var (low, high) = (stage.At(0, -18), stage.At(0, 18));
        // At y = -18 the blend is 2 / 40 = 5% of the way up, so at half alpha over black red is
        // about 0.95 * 127 = 121 and blue about 6.
        Assert.True(low >> 16 > 110 && (low & 255) < 20, $"{low:x6}");
        Assert.True(high >> 16 < 20 && (high & 255) > 110, $"{high:x6}");
    }

    [Fact]
    public void Drawing_allocates_nothing()
    {
        using var stage = new TestStage(200, 200, draws: true);
        var panel = TestStage.Add<Panel>("panel");
        panel.clip = new(0, 0, 150, 150);
        var sprites = Enumerable.Range(0, 200).Select(i => TestStage.Square("s", 10, Color.Rgb(Red), panel.Object)).ToArray();
        var labels = Enumerable.Range(0, 10).Select(i => TestStage.Add<Label>("l", i % 2 == 0 ? panel.Object : null)).ToArray();
        foreach (var label in labels) (label.Size, label.effect) = (new(80, 20), TextEffect.Outline);

        long drawn = 0;
        Span<char> number = stackalloc char[8];
        // Takes the display off drawing by itself each frame, so that the Draw call below is the
        // one measured.
        Screen.Use(Screen.Display, everyFrame: false);
        for (var frame = 0; frame < 60; frame++)
        {
            // Positions and z change from frame to frame, so the draw order has to be worked out
            // again and can't just be reused.
            for (var i = 0; i < sprites.Length; i++) sprites[i].Object.LocalPosition = new(i % 50 + frame, i / 2, i * 7 % 5 * (frame % 3));
            foreach (var label in labels)
            {
                (frame % 10 * 1111).TryFormat(number, out var length);
                label.SetText(number[..length]);
            }
            stage.Step();
            var before = GC.GetAllocatedBytesForCurrentThread();
            Screen.Draw();
            // The first 40 frames may allocate while buffers and caches fill; only the last 20
            // count. Step and Present lie outside the measured span.
            if (frame >= 40) drawn += GC.GetAllocatedBytesForCurrentThread() - before;
            Screen.Display!.Present();
        }
        Assert.Equal(0, drawn);
    }

    [Fact]
    public void What_cannot_be_drawn_is_switched_off_and_logged()
    {
        using var stage = new TestStage(draws: true);
        var broken = TestStage.Add<Broken>("broken");
        TestStage.Square("a", 20, Color.Rgb(Red));
        stage.Step();
        // The second Step proves the renderer isn't tried again: one that still ran would log a
        // second exception.
        stage.Step();
        Assert.False(broken.Enabled);
        Assert.Single(Log.Lines, l => l.Kind == LogKind.Exception);
        Assert.Equal(Red, stage.At(0, 0));
    }

    sealed class Broken : Renderer
    {
        protected internal override void Draw(DrawPass pass) => throw new InvalidOperationException("on purpose");
    }
}
