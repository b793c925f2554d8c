/*
 * Builds the picture of the reels' window from back to front: shadow and contour of the whole
 * frame, drums, ribs between them, the moulding's shade, and at last the moulding. All steps take
 * their places from one FrameShape, so they fit boards whose columns differ in height. The order
 * matters, for each layer hides the rough edges of the one before.
 */
using SkiaSharp;

namespace Brightwin.Painting;

/// <summary>Paints the reels' window: the drums behind the symbols, and the moulding around them.</summary>
static class FramePainter
{
    const float Rib = 8;

    /// <summary>From this lightness on, in percent, a drum looks dirty where it turns black.</summary>
    const int LightDrum = 65;

    public static SKBitmap Paint(MachineArt art, FrameShape shape) => Easel.Paint(shape.PictureWidth, shape.PictureHeight, canvas =>
    {
        var metal = Ramp.Named(art.frame);
        var dark = Tint.Of(art.dark);

        var outer = shape.Ring(Moulding.Breadth);
        using (var shadow = Ink.Solid(SKColors.Black.Faded(0.72f), 14)) canvas.DrawPath(outer.Moved(0, 10), shadow);
        using (var contour = Ink.Rim(dark.Darker(0.45f), 5)) canvas.DrawPath(outer, contour);
        Drums(canvas, art, shape);
        Ribs(canvas, shape, metal);
        Shade(canvas, shape, IsLight(art) ? 0.42f : 0.62f);
        new Moulding(canvas, art, shape).Paint();
    });

    static void Drums(SKCanvas canvas, MachineArt art, FrameShape shape)
    {
        var colours = art.reel.Split(' ').Select(Tint.Of).ToArray();
        // A single colour serves as both top and bottom.
        var (top, bottom) = (colours[0], colours[^1]);
        var isLight = IsLight(art);
        var (above, below) = isLight ? (Tint.Mix(top, bottom, 0.8f), Deep(bottom)) : (top.Darker(0.42f), bottom.Darker(0.46f));
        // Deep twice leaves 0.82 * 0.82, about 0.67, of the lightness: a light drum gets a tinted
        // edge instead of a black one.
        var rim = isLight ? Deep(Deep(bottom)).Faded(0.4f) : SKColors.Black.Faded(0.34f);
        var clear = rim.Faded(0);
        // The clip reaches 4 beyond the board, under the moulding, so that no gap opens along its
        // inner edge.
        canvas.Clipped(shape.Ring(4), () =>
        {
            foreach (var reel in shape.Reels())
            {
                // Half a rib more above and below lets stacked drums meet beneath the rib that
                // covers their joint.
                var area = SKRect.Inflate(reel, 0, Rib / 2);
                using var drum = Ink.Down(reel.Top, reel.Bottom, above, top, Tint.Mix(top, bottom, 0.5f).Lighter(0.06f), bottom, below);
                canvas.DrawRect(area, drum);
                using var sides = Ink.Across(reel.Left, 0, reel.Right, 0, rim, clear, SKColors.White.Faded(0.09f), clear, rim);
                canvas.DrawRect(area, sides);
            }
        });
    }

    static bool IsLight(MachineArt art)
    {
        // Only the upper colour decides; ToHsl gives lightness from 0 to 100.
        art.reel.Split(' ').Select(Tint.Of).First().ToHsl(out _, out _, out var lightness);
        return lightness >= LightDrum;
    }

    /// <summary>The same colour in the shade: stronger as well as darker, or it would turn grey.</summary>
    static SKColor Deep(SKColor colour)
    {
        colour.ToHsl(out var hue, out var strength, out var lightness);
        return SKColor.FromHsl(hue, strength, lightness * 0.82f);
    }

    static void Ribs(SKCanvas canvas, FrameShape shape, Ramp metal)
    {
        // Reels come column after column, so a remainder of 0 is the top reel of a column, which
        // needs no rib above it. With three stacked, reels 1, 2, 4 and 5 get one.
        foreach (var reel in shape.Reels().Where((_, index) => index % shape.Stacked > 0))
            Glaze.Fill(canvas, Shapes.Box(reel.Left, reel.Top - Rib / 2, reel.Width, Rib), Finish.Metal, metal, 3.5f);
        // Each column but the first has a rib on its left edge. Where it is higher than its
        // neighbour, half the rib would stick out of the board, hence the cut to Ring(0).
        foreach (var column in Enumerable.Range(1, shape.Heights.Count - 1).Select(shape.Column))
            Glaze.Fill(canvas, Shapes.Box(column.Left - Rib / 2, column.Top, Rib, column.Height).Within(shape.Ring(0)), Finish.Metal, metal, 3.5f);
    }

    // the moulding stands before the drums and throws its shadow on them
    static void Shade(SKCanvas canvas, FrameShape shape, float strength) => canvas.Clipped(shape.Ring(0), () =>
    {
        // The line's middle runs 5 outside the board and half its width is 13, so it reaches 8
        // inwards. Moved down by 7 it covers 15 at the top but only 1 at the bottom, before the
        // blur.
        using var shade = Ink.Line(SKColors.Black.Faded(strength), 26, 12);
        canvas.DrawPath(shape.Ring(5).Moved(0, 7), shade);
    });
}
