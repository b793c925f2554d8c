/*
 * Paints a block of ice, the water it leaves and a flying shard. Block and Water share Width and
 * Height and use partly transparent ink for their large surfaces, so a symbol behind them shows
 * through. Each of the three methods builds its paths and hands them, back to front, to Paint.
 */
using SkiaSharp;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>A cell under ice, and the water that is left of it. The symbol is seen through both.</summary>
[OfMachines]
static class SkinThaw
{
    const int Width = 225, Height = 210;

    public static IEnumerable<SkinSprite> All =>
    [
        new("ice_block", Width, Height, Block),
        new("ice_water", Width, Height, Water),
        new("ice_shard", 64, 64, Shard),
        SkinSprite.Picture("thaw_penguin", 300, "dryerpenguin"),
    ];

    static void Block(SKCanvas canvas)
    {
        var block = Box(2, 2, Width - 4, Height - 4, 20);
        Paint(canvas, block, Ink.Across(0, 0, Width, Height, Tint.Of("#E8FAFF").Faded(0.9f), Tint.Of("#9ADCFF").Faded(0.74f), Tint.Of("#4AA4EC").Faded(0.88f)));
        // The slanted bands start at -10, outside the block, and the clip cuts them off at its
        // rounded corners.
        canvas.Clipped(block, () =>
        {
            Paint(canvas, Path("M-10 130 L130 -10 L170 -10 L-10 170Z M-10 186 L186 -10 L196 -10 L-10 196Z"), Ink.Solid(SKColors.White.Faded(0.3f)));
            // Taking away a copy moved by 10 both ways leaves a strip along the top and left
            // edges, the lit side; the next line moves it the other way for shade at the bottom
            // and right.
            Paint(canvas, block.Without(block.Moved(10, 10)), Ink.Solid(SKColors.White.Faded(0.85f)));
            Paint(canvas, block.Without(block.Moved(-10, -10)), Ink.Solid(Tint.Of("#2A78CC").Faded(0.65f)));
            Paint(canvas, Path("M222 96 L184 122 L176 156 L146 176 M184 122 L156 116 M176 156 L196 184"), Ink.Line(SKColors.White.Faded(0.8f), 2.2f));
        });
        Paint(canvas, block, Ink.Line(Tint.Of("#1A5AA8"), 3));
        Paint(canvas, Star(40, 38, 22, 3.5f, 4, 0), Ink.Solid(SKColors.White));
    }

    static void Shard(SKCanvas canvas)
    {
        var shard = Path("M6 44 L26 4 L58 22 L40 60Z");
        Paint(canvas, shard, Ink.Across(0, 0, 64, 64, Tint.Of("#F4FDFF"), Tint.Of("#8AD4FF"), Tint.Of("#3A94E4")));
        Paint(canvas, Path("M26 4 L30 38 L6 44Z"), Ink.Solid(SKColors.White.Faded(0.6f)));
        Paint(canvas, shard, Ink.Line(Tint.Of("#1A5AA8"), 3));
    }

    static void Water(SKCanvas canvas)
    {
        Paint(canvas, Box(2, 2, Width - 4, Height - 4, 10), Ink.Down(2, Height, Tint.Of("#FFF0A8").Faded(0.34f), Tint.Of("#8AE0FF").Faded(0.3f)));
        // Each T mirrors the last control point, so the surface swings around 184: the first arc
        // rises to 176, the next dips to 192, and so on.
        var puddle = Path("M2 184 Q30 168 58 184 T114 184 T170 184 T223 184 L223 208 L2 208Z");
        Paint(canvas, puddle, Ink.Down(172, Height, Tint.Of("#9AE4FF"), Tint.Of("#1E8AE0")));
        foreach (var (x, y) in new[] { (22, 30), (198, 52), (206, 124), (18, 112) })
            Paint(canvas, Path("M0 -16 C12 2 8 10 0 10 C-8 10 -12 2 0 -16Z").Moved(x, y), Ink.Solid(Tint.Of("#B8ECFF")));
    }

    /// <summary>
    /// Takes over the ink and disposes it after drawing, so every call needs an ink of its own.
    /// </summary>
    static void Paint(SKCanvas canvas, SKPath shape, SKPaint ink)
    {
        using (ink) canvas.DrawPath(shape, ink);
    }
}
