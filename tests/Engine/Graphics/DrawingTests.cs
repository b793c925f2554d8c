/*
 * Draws shapes and pictures through a Batcher into an off-screen display of 100 x 80 pixels and
 * reads single pixels back. xUnit makes a new instance for each test case, so each starts on a
 * fresh display and disposes it afterwards. Drawing counts y from below while pixels are read from
 * the top, which is why some checks write 80 - y. Reading a pixel also shows what is still queued;
 * Flush is needed where a test looks at Calls.
 */
using System.Numerics;

namespace Brightwin.Tests;

public sealed class DrawingTests : IDisposable
{
    readonly Display display = Display.OffScreen(100, 80);

    Batcher Batcher => display.Batcher;

    public void Dispose() => display.Dispose();

    [Fact]
    public void Alpha_and_added_light_mix_in_one_call()
    {
        Batcher.Clear(Color.Rgb(0x404040));
        Batcher.Quad(null, new Extent(0, 0, 20, 80), new Color(1, 0, 0, 0.5f));
        Batcher.Quad(null, new Extent(20, 0, 40, 80), new Color(1, 0, 0, 0.5f), new Material("Particles/Additive"));
        Batcher.Flush();

        Assert.Equal(1, Batcher.Calls);
        // Half of red over 0x40 gives 0x20 + 0x80 = 0xa0 and halves the other channels to 0x20.
        // Added light keeps the ground: 0x40 + 0x80 = 0xc0, with green and blue still at 0x40.
        Same(0xa02020, 10, 40);
        Same(0xc04040, 30, 40);
        Same(0x404040, 50, 40);
    }

    [Fact]
    public void Clips_lie_inside_one_another_and_count_from_below()
    {
        Batcher.PushClip(new Extent(10, 0, 60, 30));
        // The two clips share x 10 to 30 and y 20 to 30. The checks below take one point inside
        // and one beyond each of the four sides.
        Batcher.PushClip(new Extent(0, 20, 30, 80));
        Batcher.Quad(null, new Extent(0, 0, 100, 80), Color.White);
        Batcher.PopClip();
        Batcher.PopClip();
        // A clip lower than a pixel counts as hidden, and what is drawn under it must not appear.
        Batcher.PushClip(new Extent(0, 0, 100, 0.01f));
        Assert.True(Batcher.IsHidden);
        Batcher.Quad(null, new Extent(0, 0, 100, 80), Color.White);
        Batcher.PopClip();

        Same(0xffffff, 20, 80 - 25);
        Same(0, 20, 80 - 10);
        Same(0, 5, 80 - 25);
        Same(0, 40, 80 - 25);
        Same(0, 20, 80 - 35);
    }

    [Fact]
    public void Only_what_lies_outside_the_view_is_left_out_however_it_is_turned()
    {
        Batcher.View = Matrix4x4.CreateTranslation(-30, 8, 0) * Matrix4x4.CreateRotationZ(0.6f) * Matrix4x4.CreateScale(0.1f, 0.2f, 1);
        // The view moves this quad to about (30, 0), turns it to (25, 17) and scales it to (2.5,
        // 3.4), outside the visible range of -1 to 1, so it costs no call.
        Batcher.Quad(null, new Extent(60, -8, 61, -7), Color.White);
        Batcher.Flush();
        Assert.Equal(0, Batcher.Calls);

        Matrix4x4.Invert(Batcher.View, out var back);
        foreach (var (x, y) in new[] { (2, 2), (97, 2), (2, 77), (97, 77) })
        {
            // Takes a pixel back to the world: (2, 2) is (-0.96, 0.95) in the view's range, and
            // the inverse undoes the turn. A quad of one unit spans several pixels here, enough to
            // cover the one that is read.
            var corner = Vector2.Transform(new(x / 50f - 1, 1 - y / 40f), back);
            Batcher.Quad(null, Extent.Around(corner, Vector2.One), Color.White);
            Same(0xffffff, x, y);
        }
    }

    [Fact]
    public void Sliced_pictures_keep_their_borders()
    {
        var picture = Ring().WithBorders(new(2, 2, 2, 2));
        Batcher.Sliced(picture, Matrix4x4.Identity, new(0, 0, 100, 80), Vector2.One, Color.White);
        // The frame stays two pixels wide. Stretched as a whole, it would be 2 / 8 of 100 = 25
        // wide, and the points at 20 and 80 would be red instead of blue.
        Same(0xff0000, 1, 40);
        Same(0x0000ff, 20, 40);
        Same(0x0000ff, 80, 40);
        Same(0xff0000, 50, 78);

        Batcher.Clear(Color.Black);
        Batcher.Sliced(picture, Matrix4x4.Identity, new(0, 0, 100, 80), Vector2.One, Color.White, centre: false);
        Same(0, 50, 40);
        Same(0xff0000, 98, 40);
    }

    /// <summary>
    /// Each case names one point that must be filled and one that must stay empty, with y from the
    /// top. Horizontal fills from the left and vertical from below. The full circle starts at the
    /// top and runs clockwise, so 0.25 is the upper right quarter; inverted, it runs the other way
    /// and fills the upper left.
    /// </summary>
    [Theory]
    [InlineData(FillKind.Horizontal, 0.25f, false, 10, 40, 90, 40)]
    [InlineData(FillKind.Horizontal, 0.25f, true, 90, 40, 10, 40)]
    [InlineData(FillKind.Vertical, 0.25f, false, 50, 70, 50, 10)]
    [InlineData(FillKind.Radial360, 0.25f, false, 75, 20, 25, 20)]
    [InlineData(FillKind.Radial360, 0.75f, false, 25, 60, 25, 20)]
    [InlineData(FillKind.Radial360, 0.25f, true, 25, 20, 75, 20)]
    [InlineData(FillKind.Radial180, 0.5f, false, 25, 40, 75, 40)]
    [InlineData(FillKind.Radial90, 0.5f, false, 10, 10, 90, 70)]
    public void Filled_pictures_show_their_part(FillKind kind, float amount, bool inverted, int x, int y, int emptyX, int emptyY)
    {
        Batcher.Filled(Picture.Blank, Matrix4x4.Identity, new(0, 0, 100, 80), kind, amount, inverted, Color.White);
        Same(0xffffff, x, y);
        Same(0, emptyX, emptyY);
    }

    [Fact]
    public void Drawn_pictures_stand_upright_and_the_screen_goes_on()
    {
        using var target = Picture.Target(20, 20);
        Batcher.DrawInto(target);
        // Clear keeps to the clip, so the upper half of the target alone turns green.
        Batcher.PushClip(new Extent(0, 10, 20, 20));
        Batcher.Clear(Color.Rgb(0x00ff00));
        Batcher.PopClip();
        Batcher.Quad(null, new Extent(0, 0, 20, 5), Color.Rgb(0xff0000));
        Batcher.DrawInto(null);
        // The target is drawn 4 times as high, so its 5 red rows fill the lowest 20 pixels and its
        // 10 green rows the upper 40. Between them nothing was painted and the screen stays black.
        Batcher.Quad(target, new Extent(0, 0, 100, 80), Color.White);

        Same(0x00ff00, 50, 10);
        Same(0xff0000, 50, 75);
        Same(0, 50, 50);
    }

    [Fact]
    public void Masks_show_inside_or_outside_their_shape()
    {
        foreach (var inside in new[] { true, false })
        {
            Batcher.Clear(Color.Black);
            // What is drawn between BeginMask and UseMask is the shape; what follows is cut by it
            // until EndMask. The second round shows that EndMask leaves nothing behind.
            Batcher.BeginMask();
            Batcher.Quad(null, new Extent(0, 0, 50, 80), Color.White);
            Batcher.UseMask(inside);
            Batcher.Quad(null, new Extent(0, 0, 100, 80), Color.White);
            Batcher.EndMask();
            Same(inside ? 0xffffff : 0, 25, 40);
            Same(inside ? 0 : 0xffffff, 75, 40);
        }
    }

    [Fact]
    public void Later_things_cover_earlier_ones_though_calls_are_joined()
    {
        var ring = Ring();
        Batcher.Quad(null, new Extent(0, 0, 50, 80), Color.Rgb(0x00ff00));
        Batcher.Quad(ring, new Extent(0, 0, 40, 80), Color.White);
        Batcher.Quad(null, new Extent(60, 0, 100, 80), Color.Rgb(0x00ff00));
        Batcher.Quad(null, new Extent(10, 0, 30, 80), Color.Rgb(0x00ff00));
        Batcher.Flush();

        // The ring has its own picture, and the last plate must lie above it, so the plain quads
        // need a call on either side of the ring. The third one touches no ring and adds no call.
        Assert.Equal(3, Batcher.Calls);
        Same(0x00ff00, 20, 40);
        // The ring's frame is 2 / 8 of 40 = 10 wide here, so x = 3 still shows it beside the plate
        // that starts at 10.
        Same(0xff0000, 3, 40);
        Same(0x00ff00, 80, 40);
    }

    [Fact]
    public void Nearer_meshes_cover_farther_ones_in_any_order()
    {
        Batcher.DepthTest = true;
        Batcher.Clear(Color.Black);
        // The greater z is nearer. Drawn first, this quad would be covered if order decided
        // instead of depth.
        Batcher.Quad(null, Matrix4x4.CreateTranslation(0, 0, 10), new(0, 0, 100, 80), Color.Rgb(0x00ff00));
        Batcher.Quad(null, Matrix4x4.CreateTranslation(0, 0, -10), new(0, 0, 100, 80), Color.Rgb(0xff0000));
        Same(0x00ff00, 50, 40);
    }

    [Fact]
    public void A_material_draws_with_the_values_of_its_moment()
    {
        var material = new Material();
        material.SetColor("_Color", Color.Rgb(0xff0000));
        Batcher.Quad(null, new Extent(0, 0, 50, 80), Color.White, material);
        // The first quad may still be queued, yet it must keep the red it was given.
        material.SetColor("_Color", Color.Rgb(0x0000ff));
        Batcher.Quad(null, new Extent(50, 0, 100, 80), Color.White, material);
        Same(0xff0000, 25, 40);
        Same(0x0000ff, 75, 40);

        material = new("Fire/Dissolve");
        material.SetFloat("_Progress", 1);
        Batcher.Clear(Color.Black);
        Batcher.Quad(null, new Extent(0, 0, 100, 80), Color.White, material);
        Same(0, 50, 40);
    }

    [Fact]
    public void Repeated_pictures_run_on_with_their_offset()
    {
        var stripes = Picture.FromPixels(2, 1, [255, 0, 0, 255, 0, 0, 255, 255]);
        stripes.Sheet.Repeat = true;
        var material = new Material();
        material.SetScale("_MainTex", new(2, 1));
        material.SetOffset("_MainTex", new(0.5f, 0));
        Batcher.Quad(stripes, new Extent(0, 0, 100, 80), Color.White, material);
        // Pixel 12 reads the picture at 12.5 / 100 * 2 + 0.5 = 0.75, the middle of the blue half.
        // Pixel 37 reads 1.25, which repeats as 0.25 and is red.
        Same(0x0000ff, 12, 40);
        Same(0xff0000, 37, 40);
        Same(0x0000ff, 62, 40);
    }

    [Fact]
    public void A_large_picture_freed_while_the_driver_still_copies_it_is_seen_whole()
    {
        const int size = 1500;
        var pixels = new byte[size * size * 4];
        Array.Fill(pixels, (byte)255);
        using var picture = Picture.FromPixels(size, size, pixels);
        Batcher.Quad(picture, new Extent(0, 0, 100, 80), Color.White);
        // The quad is queued but not yet read back, so freeing the picture must not take its
        // pixels away. The using frees it a second time, which has to be harmless.
        picture.Dispose();

        Same(0xffffff, 5, 5);
        Same(0xffffff, 95, 75);
        display.Present();
    }

    [Fact]
    public void Freed_pictures_draw_nothing_and_their_others_stay()
    {
        var (first, second) = (Ring(), Ring());
        Batcher.Quad(first, new Extent(0, 0, 50, 80), Color.White);
        Batcher.Quad(second, new Extent(50, 0, 100, 80), Color.White);
        first.Dispose();
        // Ends the frame in which the picture was freed, so the quads below test a later frame.
        display.Present();
        Batcher.Clear(Color.Black);
        Batcher.Quad(first, new Extent(0, 0, 50, 80), Color.White);
        Batcher.Quad(second, new Extent(50, 0, 100, 80), Color.White);
        Same(0, 25, 40);
        Same(0x0000ff, 75, 40);
    }

    /// <summary>A red frame of two pixels around a blue middle.</summary>
    static Picture Ring()
    {
        var pixels = new byte[8 * 8 * 4];
        for (var i = 0; i < 64; i++)
        {
            var middle = i % 8 is >= 2 and < 6 && i / 8 is >= 2 and < 6;
            // Red is byte 0 of a pixel and blue byte 2. For i = 18, column 2 and row 2 lie in the
            // middle, so byte 74 is set.
            pixels[i * 4 + (middle ? 2 : 0)] = 255;
            pixels[i * 4 + 3] = 255;
        }
        return Picture.FromPixels(8, 8, pixels, "ring");
    }

    void Same(int rgb, int x, int yFromTop)
    {
        var (wanted, found) = (Color.Rgb(rgb), display.PixelAt(x, yFromTop));
        // The differences of all three channels together may reach about 7 steps of 255, which
        // forgives rounding. Alpha is not compared.
        var far = Math.Abs(wanted.R - found.R) + Math.Abs(wanted.G - found.G) + Math.Abs(wanted.B - found.B);
        Assert.True(far < 0.03f, $"At {x} {yFromTop}: expected {wanted}, found {found}");
    }
}
