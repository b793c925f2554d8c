/*
 * Paints towns and fairgrounds from layers chosen by name in All. Row sets out a line of plots and
 * hands each one, as a rectangle with a colour, to House, Tent or Dome, which fill it from the
 * foot up. Garland likewise strings a cord and calls back with each point and colour, for flags or
 * for Lantern. Skyline, Arches and Fence do their own layout. The painters share only the
 * lamplight colour.
 */
using SkiaSharp;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>Streets and fairs. The first number is the height at which a layer stands or hangs.</summary>
static class TownLayers
{
    /// <summary>
    /// The entries only refer to the painters and run none of them. That matters because static
    /// fields are set in the order they are written, and lamplight, which some painters read, comes
    /// after this one.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Action<SceneryLine>> All = new Dictionary<string, Action<SceneryLine>>
    {
        ["skyline"] = Skyline,
        ["houses"] = line => Row(line, 0.11f, House),
        ["tents"] = line => Row(line, 0.17f, Tent),
        ["domes"] = line => Row(line, 0.10f, Dome),
        ["arches"] = Arches,
        ["fence"] = Fence,
        ["bunting"] = line => Garland(line, 54, (at, colour) => line.Lit(Polygon((at.X - 23, at.Y), (at.X + 23, at.Y), (at.X, at.Y + 58)), colour)),
        ["lanterns"] = line => Garland(line, 130, (at, colour) => Lantern(line, at, colour)),
    };

    static readonly SKColor lamplight = Tint.Of("#FFD878");

    // numbers: foot, height; colours: walls, windows
    static void Skyline(SceneryLine line)
    {
        float foot = line.Y(0, 0.9f), highest = line.Y(1, 0.5f);
        // The body sets breadth before the step reads it. The next tower starts between 8 inside
        // and 10 beyond the right edge of this one.
        for (float x = -20, breadth; x < line.Width; x += breadth + line.Between(-8, 10))
        {
            breadth = line.Between(70, 140);
            var top = foot - highest * line.Between(0.4f, 1);
            // The tower is as tall as the whole scene, so it runs on below the foot. The piece on
            // its roof rises up to 40 above the top but is 50 high, so it reaches at least 10 into
            // the tower and never floats.
            var tower = Box(x, top, breadth, line.Height).With(Box(x + breadth * 0.25f, top - line.Between(0, 40), breadth * 0.5f, 50));
            line.Fill(tower, Ink.Across(x, 0, x + breadth, 0, line.Colour.Lighter(0.14f), line.Colour.Darker(0.25f)));
            for (var y = top + 18; y < foot; y += 30)
            {
                // Leaves 12 free on the left and more than 8 on the right: a tower 100 broad gets
                // windows at 12, 33, 54 and 75. A draw below 0.45 lights a window; the others stay
                // faintly visible.
                for (var at = x + 12; at < x + breadth - 18; at += 21)
                    line.Fill(Box(at, y, 10, 16), Ink.Solid(line.Second(_ => lamplight).Faded(line.Between(0, 1) < 0.45f ? 0.85f : 0.1f)));
            }
        }
    }

    // numbers: foot, height; the colours take turns
    static void Row(SceneryLine line, float share, Action<SceneryLine, SKRect, SKColor> build)
    {
        var (breadth, foot) = (line.Broad(share), line.Y(0, 0.9f));
        // The plots start 0.4 of a breadth outside the left edge, so the extra breadth in the
        // limit carries the row past the right one. With a width of 1000 and a breadth of 110, i
        // ends at 10. The breadth must be above zero for the loop to end.
        for (var i = 0; i * breadth < line.Width + breadth; i++)
        {
            var high = line.High(foot, line.Y(1, 0.34f)) * line.Between(0.72f, 1);
            build(line, SKRect.Create((i - 0.4f) * breadth, foot - high, breadth * 0.96f, high), line.InTurn(i));
        }
    }

    static void House(SceneryLine line, SKRect at, SKColor colour)
    {
        // The roof's height follows from the width of the plot, so all houses in a row have the
        // same pitch whatever their height.
        var eaves = at.Top + at.Width * 0.42f;
        // The chimney goes in first, so that the walls and roof cover its foot.
        line.Lit(Box(at.Right - 56, at.Top + 14, 24, 70), colour.Darker(0.45f));
        line.Lit(Box(at.Left, eaves, at.Width, at.Bottom - eaves), colour);
        line.Lit(Polygon((at.Left - 12, eaves + 4), (at.MidX, at.Top), (at.Right + 12, eaves + 4)), Tint.Mix(colour, Tint.Of("#6A2018"), 0.7f));
        // A window is 48 high, so stopping 56 above the ground keeps more than 8 of wall beneath
        // the lowest row. A house too low for that gets no windows.
        for (var y = eaves + 26; y < at.Bottom - 56; y += 76)
        {
            foreach (var x in new[] { at.MidX - 56, at.MidX + 20 })
            {
                line.Fill(Box(x, y, 36, 48, 4), Ink.Solid(line.Between(0, 1) < 0.6f ? lamplight : colour.Darker(0.6f)));
                // The edges of three boxes with a common corner make the frame, the upright at 18
                // and the crossbar at 22.
                line.Fill(Box(x, y, 18, 48).Plus(Box(x, y, 36, 22), Box(x, y, 36, 48)), Ink.Line(colour.Darker(0.5f), 3));
            }
        }
    }

    static void Tent(SceneryLine line, SKRect at, SKColor colour)
    {
        const int stripes = 8;
        var (eaves, step) = (at.Top + at.Height * 0.52f, at.Width / stripes);
        for (var i = 0; i < stripes; i++)
        {
            var (x, cloth) = (at.Left + i * step, i % 2 == 0 ? colour : Tint.Of("#F8ECD8"));
            // The wall is inset by 14 on each side, which makes the pitch of its strips step -
            // 3.5. At step - 3 each strip laps 0.5 over the next and no seam shows.
            line.Fill(Box(at.Left + 14 + i * (at.Width - 28) / stripes, eaves, step - 3, at.Bottom - eaves), Ink.Down(eaves, at.Bottom, cloth.Darker(0.55f), cloth.Darker(0.15f)));
            // The lower half of the circle hangs below the eaves as a scallop and covers the top
            // of the wall.
            line.Lit(Polygon((at.MidX, at.Top), (x + step, eaves), (x, eaves)).With(Oval(x + step / 2, eaves, step / 2)), cloth);
        }
        // The oval is centred on the ground line, and cutting it to the plot leaves the upper half
        // as the doorway.
        line.Fill(Oval(at.MidX, at.Bottom, 38, at.Height * 0.3f).Within(Box(at.Left, at.Top, at.Width, at.Height)), Ink.Solid(colour.Darker(0.8f)));
        line.Fill(Polygon((at.MidX - 2, at.Top + 4), (at.MidX - 2, at.Top - 44), (at.MidX + 44, at.Top - 32), (at.MidX + 2, at.Top - 20)), Ink.Solid(lamplight));
    }

    static void Dome(SceneryLine line, SKRect at, SKColor colour)
    {
        var size = at.Width * line.Between(0.55f, 0.9f);
        var onion = Path("M50 -14 C54 14 100 26 100 62 C100 78 92 88 86 92 L14 92 C8 88 0 78 0 62 C0 26 46 14 50 -14Z");
        // The walls start at 0.9 of the size while the onion, painted next, ends at 0.92, so the
        // joint is hidden.
        line.Lit(Box(at.MidX - size * 0.42f, at.Top + size * 0.9f, size * 0.84f, at.Height - size * 0.9f), colour);
        // The outline is drawn 100 wide, hence the division. Scaling must come before moving, or
        // the offset would be scaled too. The tip rises 14% of the size above the plot.
        Glaze.Fill(line.Canvas, onion.Scaled(size / 100, size / 100).Moved(at.MidX - size / 2, at.Top), Finish.Matte, Ramp.Of(Tint.Mix(colour, lamplight, 0.5f)), size * 0.4f);
        for (var y = at.Top + size * 1.1f; y < at.Bottom - 60; y += 90) line.Fill(Box(at.MidX - 15, y, 30, 54, 15), Ink.Solid(lamplight.Faded(0.85f)));
    }

    // numbers: top, how many
    static void Arches(SceneryLine line)
    {
        var (top, step) = (line.Y(0, 0.5f), line.Width / line.Number(1, 8));
        var wall = Box(0, top, line.Width, line.Height);
        // Openings take 72% of a step, leaving piers of 28%. The corner radius is half the
        // opening's width, which makes a round head; the great height pushes the rounded lower
        // corners out of the picture.
        for (var x = 0f; x < line.Width; x += step) wall = wall.Without(Box(x + step * 0.14f, top + 60, step * 0.72f, line.Height * 2, step * 0.36f));
        Glaze.Fill(line.Canvas, wall, Finish.Matte, Ramp.Of(line.Colour), 12);
        // Clipped, so that no bricks appear in the openings.
        line.Canvas.Clipped(wall, () => line.Fill(Patterns.Over(wall.Bounds, Pattern.Bricks, 60), Ink.Solid(line.Colour.Darker(0.5f).Faded(0.22f))));
        line.Lit(Box(0, top - 14, line.Width, 26), line.Colour.Lighter(0.12f));
    }

    // numbers: foot, height
    static void Fence(SceneryLine line)
    {
        float foot = line.Y(0, 0.92f), high = line.Y(1, 0.13f);
        // The rails come before the pickets, which are 30 wide every 48, so rails show only in the
        // gaps of 18.
        foreach (var share in new[] { 0.3f, 0.68f }) line.Lit(Box(0, foot - high * share, line.Width, high * 0.1f), line.Colour.Darker(0.25f));
        for (var x = 6f; x < line.Width; x += 48)
            line.Lit(Polygon((x, foot), (x, foot - high * 0.86f), (x + 15, foot - high), (x + 30, foot - high * 0.86f), (x + 30, foot)), line.Colour);
    }

    // numbers: height, sag; the colours take turns
    static void Garland(SceneryLine line, float step, Action<SKPoint, SKColor> hang)
    {
        var (y, sag) = line.Swag(line.Y(0, 0.1f), line.Y(1, 0.09f));
        var cord = Build(path =>
        {
            path.MoveTo(-40, y);
            // A quadratic curve sinks half as far as its control point, so twice the sag is
            // needed: a sag of 90 puts the control 180 down and the cord 90 down.
            for (var i = 1; i <= 3; i++) path.QuadTo((i - 0.5f) * line.Width / 3, y + 2 * sag, i * line.Width / 3, y);
        });
        line.Fill(cord, Ink.Line(SKColors.Black.Faded(0.6f), 3));
        foreach (var (i, place) in Patterns.Along(cord, step).Index()) hang(place.At, line.InTurn(i));
    }

    static void Lantern(SceneryLine line, SKPoint at, SKColor colour)
    {
        var y = at.Y + 38;
        line.Glow(at.X, y, 110, colour.Faded(0.55f));
        // Spans 2 to 74 below the cord, while the body painted over it spans 8 to 68, so 6 stays
        // visible as a cap at either end.
        line.Fill(Box(at.X - 13, at.Y + 2, 26, 72, 3), Ink.Solid(colour.Darker(0.7f)));
        line.Fill(Oval(at.X, y, 35, 30), Ink.Round(at.X, y, 36, lamplight.Lighter(0.5f), colour, colour.Darker(0.2f)));
        line.Fill(Oval(at.X, y, 12, 30).Plus(Oval(at.X, y, 25, 30)), Ink.Line(colour.Darker(0.5f).Faded(0.4f), 1.6f));
    }
}
