using SkiaSharp;

namespace Brightwin.Painting;

/// <summary>Paints the reels' window: moulding with lamps, jewelled corners, and the drums behind the symbols.</summary>
static class FramePainter
{
    /// <summary>What the frame adds on each side of the window.</summary>
    public const int Margin = 64;

    const float Moulding = 34;

    public static SKBitmap Paint(MachineArt art, int columns, int width, int height) => Easel.Paint(width + 2 * Margin, height + 2 * Margin, canvas =>
    {
        var window = SKRect.Create(Margin, Margin, width, height);
        var metal = Ramp.Named(art.frame);
        var dark = Tint.Of(art.dark);

        var outer = Ring(window, Moulding);
        using (var shadow = Ink.Solid(SKColors.Black.Faded(0.72f), 14)) canvas.DrawPath(outer.Moved(0, 10), shadow);
        using (var contour = Ink.Rim(dark.Darker(0.45f), 5)) canvas.DrawPath(outer, contour);
        Drums(canvas, art, window, columns);
        for (var i = 1; i < columns; i++)
            Glaze.Fill(canvas, Shapes.Box(window.Left + i * width / (float)columns - 4, window.Top, 8, height), Finish.Metal, metal, 3.5f);
        Shade(canvas, window);

        Glaze.Fill(canvas, outer.Without(Ring(window, 0)), Finish.Metal, metal, 9);
        using (var groove = Ink.Line(metal.Dark.Faded(0.85f), 3))
        {
            canvas.DrawPath(Ring(window, Moulding * 0.76f), groove);
            canvas.DrawPath(Ring(window, Moulding * 0.24f), groove);
        }
        Glaze.Fill(canvas, Ring(window, Moulding * 0.74f).Without(Ring(window, Moulding * 0.26f)), Finish.Gloss, Ramp.Of(dark.Lighter(0.14f)), 7);
        Lamps(canvas, window, Tint.Of(art.accent));
        foreach (var x in new[] { window.Left - Moulding * 0.42f, window.Right + Moulding * 0.42f })
            foreach (var y in new[] { window.Top - Moulding * 0.42f, window.Bottom + Moulding * 0.42f })
                Jewel(canvas, x, y, art, metal);
    });

    static SKPath Ring(SKRect window, float grown) => Shapes.Box(window.Left - grown, window.Top - grown, window.Width + 2 * grown, window.Height + 2 * grown, 14 + grown * 0.7f);

    static void Drums(SKCanvas canvas, MachineArt art, SKRect window, int columns)
    {
        var colours = art.reel.Split(' ').Select(Tint.Of).ToArray();
        var (top, bottom) = (colours[0], colours[^1]);
        var breadth = window.Width / columns;
        canvas.Clipped(Ring(window, 4), () =>
        {
            for (var i = 0; i < columns; i++)
            {
                var x = window.Left + i * breadth;
                using var drum = Ink.Down(window.Top, window.Bottom, top.Darker(0.42f), top, Tint.Mix(top, bottom, 0.5f).Lighter(0.06f), bottom, bottom.Darker(0.46f));
                canvas.DrawRect(x, window.Top - 5, breadth, window.Height + 10, drum);
                using var sides = Ink.Across(x, 0, x + breadth, 0, SKColors.Black.Faded(0.34f), SKColors.Black.Faded(0), SKColors.White.Faded(0.09f), SKColors.Black.Faded(0), SKColors.Black.Faded(0.34f));
                canvas.DrawRect(x, window.Top - 5, breadth, window.Height + 10, sides);
            }
        });
    }

    // the moulding stands before the drums and throws its shadow on them
    static void Shade(SKCanvas canvas, SKRect window) => canvas.Clipped(Ring(window, 0), () =>
    {
        using var shade = Ink.Line(SKColors.Black.Faded(0.62f), 26, 12);
        canvas.DrawPath(Ring(window, 5).Moved(0, 7), shade);
    });

    static void Lamps(SKCanvas canvas, SKRect window, SKColor colour)
    {
        const float step = 46, out_ = Moulding / 2;
        var across = (int)((window.Width + Moulding) / step);
        var down = (int)((window.Height + Moulding) / step);
        var places = new List<SKPoint>();
        for (var i = 1; i < across; i++)
        {
            var x = window.Left - out_ + i * (window.Width + Moulding) / across;
            places.Add(new(x, window.Top - out_));
            places.Add(new(x, window.Bottom + out_));
        }
        for (var i = 1; i < down; i++)
        {
            var y = window.Top - out_ + i * (window.Height + Moulding) / down;
            places.Add(new(window.Left - out_, y));
            places.Add(new(window.Right + out_, y));
        }
        foreach (var place in places)
        {
            using (var glow = Ink.Round(place.X, place.Y, 17, colour.Lighter(0.5f).Faded(0.7f), colour.Faded(0))) canvas.DrawCircle(place, 17, glow);
            using var lamp = Ink.Round(place.X - 1.5f, place.Y - 2, 8, SKColors.White, colour.Lighter(0.45f), colour);
            canvas.DrawCircle(place, 6.4f, lamp);
        }
    }

    static void Jewel(SKCanvas canvas, float x, float y, MachineArt art, Ramp metal) => canvas.At(x - 30, y - 30, 0.6f, () => canvas.Draw(
    [
        new(Shapes.Star(50, 50, 50, 36, 8, 22.5f).Softened(8), Finish.Metal, metal, 9),
        Form.Gloss(Shapes.Oval(50, 50, 25), art.face, 18),
    ], Tint.Of(art.dark).Darker(0.45f), 4));
}
