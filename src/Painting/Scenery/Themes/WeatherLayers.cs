/*
 * Paints skies and what moves in them, one layer for each name in All. Rain, snow and confetti
 * share Falling, which scatters pieces that the entry's own function builds at the origin. The
 * other methods compose one picture each, from the back to the front, so glows and grounds go
 * before the sharp lines drawn over them.
 */
using SkiaSharp;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>What falls, flashes or shimmers in the air, and what is beyond it.</summary>
static class WeatherLayers
{
    public static readonly IReadOnlyDictionary<string, Action<SceneryLine>> All = new Dictionary<string, Action<SceneryLine>>
    {
        ["glow"] = line => line.Glow(line.Number(0, 0.5f) * line.Width, line.Y(1, 0.5f), line.Y(2, 0.6f), line.Colour.Faded(0.8f)),
        ["rain"] = line => Falling(line, 300, size => Box(0, 0, 2, size * 60).Turned(12, 0, 0), 0.35f),
        ["snow"] = line => Falling(line, 220, size => Oval(0, 0, size * 6), 0.8f),
        ["confetti"] = line => Falling(line, 160, size => Box(0, 0, size * 22, size * 11).Turned(line.Between(0, 180), 0, 0), 0.9f),
        ["lightning"] = Lightning,
        ["aurora"] = Aurora,
        ["rainbow"] = Rainbow,
        ["planet"] = Planet,
        ["grid"] = Grid,
    };

    // number: how many; the colours take turns
    static void Falling(SceneryLine line, int usualCount, Func<float, SKPath> piece, float opacity)
    {
        // A piece gets a size from 0.4 to 1 and must be built around the origin, because the move
        // afterwards gives it its place.
        for (var i = 0; i < line.Count(usualCount); i++)
            line.Fill(piece(line.Between(0.4f, 1)).Moved(line.Between(0, line.Width), line.Between(0, line.Height)), Ink.Solid(line.InTurn(i).Faded(opacity)));
    }

    // numbers: x, where it strikes
    static void Lightning(SceneryLine line)
    {
        const int steps = 12;
        var x = line.Number(0, 0.1f) * line.Width;
        // Each point steps sideways from the last by changing x inside the query. ToArray is
        // essential: the query would otherwise run again at each use and give a different bolt.
        var points = Enumerable.Range(0, steps + 1).Select(i => new SKPoint(x += line.Between(-44, 44), line.Y(1, 0.75f) * i / steps)).ToArray();
        var bolt = Build(path =>
        {
            path.AddPoly(points, false);
            // Of 13 points, numbers 3 and 6 lie a quarter and half of the way down; one branch
            // goes right from the first, the other left from the second.
            foreach (var (from, side) in new[] { (points[3], 1), (points[6], -1) })
                path.AddPoly([from, from + new SKPoint(side * 60, 40), from + new SKPoint(side * 70, 110), from + new SKPoint(side * 130, 170)], false);
        });
        line.Glow(points[2].X, points[2].Y, 480, line.Colour.Faded(0.5f));
        line.Shine(bolt, Ink.Line(line.Colour, 20, 12));
        line.Fill(bolt, Ink.Line(SKColors.White, 5));
    }

    // number: its lower edge; a veil for each colour
    static void Aurora(SceneryLine line)
    {
        foreach (var (i, colour) in line.Colours.Index())
        {
            // Drawn once for each veil, not for each strip, since neighbouring strips must follow
            // the same wave.
            var phase = line.Between(0, 6);
            for (var x = 0; x < line.Width; x += 8)
            {
                // A long wave of 80 with a ripple of 18 on it; each further colour hangs 80
                // higher.
                var hem = line.Y(0, 0.42f) - i * 80 + MathF.Sin(x / 260f + phase) * 80 + MathF.Sin(x / 90f + phase) * 18;
                var high = 260 + MathF.Sin(x / 37f) * 30 + line.Between(0, 40);
                line.Shine(Box(x, hem - high, 8, high), Ink.Down(hem - high, hem, colour.Faded(0), colour.Faded(0.12f), colour.Faded(0.3f), colour.Faded(0.7f), colour.Faded(0)));
            }
        }
    }

    // numbers: x, height of its middle, radius
    static void Rainbow(SceneryLine line)
    {
        // From the outside in: each band's radius is 22 less than the last while its line is 24
        // wide, so they overlap by 2 and leave no gaps.
        string[] bands = ["#FF3A3A", "#FF9A2A", "#FFE83A", "#4AD84A", "#3A9AFF", "#9A4AF0"];
        foreach (var (i, band) in bands.Index())
            line.Fill(Oval(line.Number(0, 0.5f) * line.Width, line.Y(1, 0.95f), line.Y(2, 0.85f) - i * 22), Ink.Line(Tint.Of(band).Faded(0.55f), 24, 5));
    }

    // numbers: x, y, radius; colours: the ball, and its ring if it has one
    static void Planet(SceneryLine line)
    {
        float x = line.Number(0, 0.1f) * line.Width, y = line.Y(1, 0.3f), radius = line.Y(2, 0.1f);
        var ball = Oval(x, y, radius);
        line.Glow(x, y, radius * 2, line.Colour.Faded(0.5f));
        line.Fill(ball, Ink.Solid(line.Colour));
        line.Fill(Patterns.On(ball, Pattern.Bands, radius * 0.45f).Turned(-18, x, y), Ink.Solid(line.Colour.Lighter(0.35f), 3));
        // The shade is clear around a point to the upper left and darkens away from it, which
        // turns the flat disc into a ball. It has to follow the bands to shade them too.
        line.Fill(ball, Ink.Round(x - radius * 0.5f, y - radius * 0.5f, radius * 1.8f, SKColors.Black.Faded(0), SKColors.Black.Faded(0.15f), SKColors.Black.Faded(0.85f)));
        if (line.Colours.Length < 2) return;

        var ring = Oval(x, y, radius * 1.9f, radius * 0.48f).Without(Oval(x, y, radius * 1.4f, radius * 0.3f));
        // Cuts the upper half of the ball out of the ring, so the ring passes behind the planet
        // above and in front of it below. The cut is made before the tilt, which matches that of
        // the bands.
        line.Fill(ring.Without(ball.Within(Box(x - radius, y - radius, radius * 2, radius))).Turned(-18, x, y), Ink.Solid(line.Colours[1].Faded(0.85f)));
    }

    // number: horizon; colours: lines, ground
    static void Grid(SceneryLine line)
    {
        var horizon = line.Y(0, 0.62f);
        var net = Build(path =>
        {
            // 33 lines fan out from 62 apart at the horizon to 300 apart at the foot.
            for (var i = -16; i <= 16; i++) path.AddPoly([new(line.Width / 2 + i * 62, horizon), new(line.Width / 2 + i * 300, line.Height)], false);
            // Squaring i widens the gaps towards the viewer, and i = 8 gives 64 / 64, the bottom
            // edge. Very thin rectangles serve as lines.
            for (var i = 0; i < 9; i++) path.AddRect(SKRect.Create(-10, horizon + (line.Height - horizon) * i * i / 64, line.Width + 20, 0.1f));
        });
        line.Fill(Box(0, horizon, line.Width, line.Height), Ink.Solid(line.Second(colour => colour.Darker(0.88f))));
        line.Shine(net, Ink.Line(line.Colour, 8, 6));
        line.Fill(net, Ink.Line(line.Colour.Lighter(0.4f), 2.4f));
    }
}
