/*
 * Paints a stadium by night in layers that are looked up by word in All and run against a
 * SceneryLine, which supplies numbers, colours, varied values and the canvas. Stands builds a
 * curved bowl from one height function, fills it row by row through Fan, then lays roof, boards
 * and lights over the crowd. RunningTrack nests ovals around a striped lawn, and Floodlight paints
 * one mast, which OnBothSides runs for the two sides. Later fills cover earlier ones, so the order
 * of the calls is part of the picture.
 */
using SkiaSharp;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>A stadium at night.</summary>
static class StadiumLayers
{
    const int Rows = 15;

    public static readonly IReadOnlyDictionary<string, Action<SceneryLine>> All = new Dictionary<string, Action<SceneryLine>>
    {
        ["stands"] = Stands,
        ["runningtrack"] = RunningTrack,
        ["floodlights"] = line => line.OnBothSides(() => Floodlight(line)),
    };

    // numbers: top and foot in the middle; colours: concrete, then what people wear
    static void Stands(SceneryLine line)
    {
        // At the outer edges the top lies 330 higher and the foot 150 lower than in the middle.
        const float rise = 330, fall = 150;
        float top = line.Y(0, 0.3f), foot = line.Y(1, 0.66f);

        // the bowl comes nearer towards the sides
        float Aside(float x) => MathF.Pow(Math.Abs(x / line.Width * 2 - 1), 2);
        // near runs from 0 at the top edge to 1 at the foot. Lerp does not clamp, so -0.13 lies
        // above the bowl and 1.09 below it, which the roof and the wall make use of.
        float HeightAt(float x, float near) => float.Lerp(top - rise * Aside(x), foot + fall * Aside(x), near);
        // Points run from one step left of the scene to one step right of it, so no end shows. The
        // second edge is walked backwards, or the outline would cross itself.
        SKPath Band(float from, float to) => Build(path => path.AddPoly(
        [
            .. Enumerable.Range(-1, 43).Select(i => new SKPoint(i * line.Width / 40, HeightAt(i * line.Width / 40, from))),
            .. Enumerable.Range(-1, 43).Reverse().Select(i => new SKPoint(i * line.Width / 40, HeightAt(i * line.Width / 40, to))),
        ], true));

        line.Fill(Band(0, 1), Ink.Down(top - rise, foot + fall, line.Colour.Darker(0.5f), line.Colour));
        // Rows go from the back to the front, so nearer people cover those behind them.
        for (var row = 0; row < Rows; row++)
        {
            // Row 0 lies at 0.04 and row 14 at 0.973, just inside the bowl.
            var near = (row + 0.6f) / Rows;
            line.Fill(Band(near, near + 0.035f), Ink.Solid(line.Colour.Darker(0.55f)));
            // The step depends on the size of the person just placed, so x moves on at the end of
            // the body. The varied start keeps the rows from lining up.
            for (var x = line.Between(-20, 0); x < line.Width + 20;)
            {
                // About 15 in the middle of the top row and 50 at the sides of the front row.
                var size = (0.55f + 0.8f * Aside(x)) * 34 * (0.8f + 0.3f * near);
                // From 0.94 up the seat stays empty, but x still moves on, which leaves a gap.
                if (line.Between(0, 1) < 0.94f) Fan(line, x, HeightAt(x, near) + line.Between(-3, 3), size, near);
                x += size * line.Between(0.92f, 1.12f);
            }
        }

        // the roof's edge, the board between the tiers, and the wall before the track
        line.Fill(Band(-0.13f, 0), Ink.Down(top - rise, top, SKColors.Black, line.Colour.Darker(0.7f)));
        Lights(-0.012f, 46, 5, SKColors.White);
        line.Fill(Band(0.45f, 0.53f), Ink.Solid(SKColors.Black.Faded(0.8f)));
        Lights(0.49f, 30, 6, Tint.Of("#FFC83A"));
        // The wall starts at 0.97, just above the front row's 0.973, and is painted after the
        // people to hide their lower halves.
        line.Fill(Band(0.97f, 1.09f), Ink.Down(foot, foot + fall, Tint.Of("#2A6AF0"), Tint.Of("#0E2A8A")));
        Lights(1.03f, 64, 8, Tint.Of("#8AE0FF"));

        void Lights(float at, float step, float size, SKColor colour)
        {
            for (var x = 0f; x < line.Width; x += step)
            {
                line.Glow(x, HeightAt(x, at), size * 4, colour.Faded(0.6f));
                line.Fill(Oval(x, HeightAt(x, at), size * (0.6f + 0.5f * Aside(x))), Ink.Solid(colour.Lighter(0.6f)));
            }
        }
    }

    /// <summary>
    /// y is the height of the shoulders: the head sits above it and the body hangs below. near sets
    /// just the shade here, as size already holds the distance.
    /// </summary>
    static void Fan(SceneryLine line, float x, float y, float size, float near)
    {
        string[] skins = ["#F8D0A8", "#E0A878", "#A86A42", "#6A4028"];
        // The back row is darkened by 0.39, the front row by 0.11.
        var shade = 0.4f - 0.3f * near;
        // The added 1 skips the concrete: with five colours, 0 to 3 becomes 1 to 4.
        var shirt = line.InTurn(1 + (int)line.Between(0, line.Colours.Length - 1)).Darker(shade);
        // The array is indexed directly, so this relies on Between staying below its upper bound
        // of 4.
        var skin = Tint.Of(skins[(int)line.Between(0, skins.Length)]).Darker(shade);
        // Raised arms come first, so that shirt and head cover where they begin.
        if (line.Between(0, 1) < 0.22f) line.Fill(Tube($"M{x - size * 0.3f} {y} L{x - size * 0.44f} {y - size * 0.85f} M{x + size * 0.3f} {y} L{x + size * 0.44f} {y - size * 0.85f}", size * 0.16f), Ink.Solid(skin));
        line.Fill(Box(x - size * 0.4f, y - size * 0.12f, size * 0.8f, size * 0.9f, size * 0.3f), Ink.Solid(shirt));
        line.Fill(Oval(x, y - size * 0.36f, size * 0.25f), Ink.Solid(skin));
        // somebody takes a picture
        if (line.Between(0, 1) > 0.012f) return;
        line.Glow(x, y - size * 0.4f, size * 2.4f, SKColors.White.Faded(0.9f));
        line.Fill(Star(x, y - size * 0.4f, size * 1.1f, size * 0.12f, 4, 0), Ink.Solid(SKColors.White));
    }

    // number: its far edge in the middle; colours: track, grass
    static void RunningTrack(SceneryLine line)
    {
        const float depth = 620, lane = 30;
        var (far, reach, middle) = (line.Y(0, 0.68f), line.Width * 0.86f, line.Width / 2);
        // The centre moves down by inside while the upright radius stays, so the upper edge lies
        // exactly inside below far. The sides draw in 2.4 times as fast.
        SKPath Lane(float inside) => Oval(middle, far + depth + inside, reach - inside * 2.4f, depth);

        line.Fill(Lane(0), Ink.Down(far, line.Height, line.Colour.Darker(0.35f), line.Colour, line.Colour.Lighter(0.08f)));
        // The lines lie 33.6, 74.4 and 122.4 below the far edge: gaps and strokes grow as the
        // lanes come nearer.
        for (var i = 1; i < 4; i++) line.Fill(Lane(i * lane * (1 + i * 0.12f)), Ink.Line(SKColors.White.Faded(0.85f), 3 + i * 0.6f));
        var (grass, second) = (Lane(4 * lane * 1.5f), line.Second(colour => colour));
        line.Fill(grass, Ink.Solid(second));
        line.Canvas.Clipped(grass, () =>
        {
            // Stepping by 2 leaves the plain grass between the lighter stripes. They widen from 70
            // to 190 towards the viewer, and the clip cuts them to the lawn.
            for (var i = -12; i < 12; i += 2)
                line.Fill(Polygon((middle + i * 70, far), (middle + (i + 1) * 70, far), (middle + (i + 1) * 190, line.Height), (middle + i * 190, line.Height)), Ink.Solid(second.Lighter(0.16f)));
        });
        // Drawn after the clip ends, so the stripes don't cover it and its full breadth of 6
        // shows.
        line.Fill(grass, Ink.Line(SKColors.White.Faded(0.9f), 6));
    }

    // numbers: distance from the sides, height of the lamps
    static void Floodlight(SceneryLine line)
    {
        const float lamp = 40, columns = 5, rows = 4;
        float x = line.Number(0, 0.12f) * line.Width, y = line.Y(1, 0.16f);
        var steel = Tint.Of("#5A6A92");
        for (var at = y; at < line.Height * 0.62f; at += 66)
            line.Fill(Tube($"M{x - 20} {at} L{x + 20} {at + 66} M{x + 20} {at} L{x - 20} {at + 66}", 5), Ink.Solid(steel.Darker(0.35f)));
        foreach (var side in new[] { -22, 14 }) line.Lit(Box(x + side, y, 8, line.Height * 0.62f - y), steel);

        // A wide and a narrow beam overlap, brightest where both fall. They come before the lamp
        // panel, which covers their start.
        line.Shine(Polygon((x - 90, y), (x + 90, y), (x + 1000, line.Height), (x + 60, line.Height)), Beam(0.34f));
        line.Shine(Polygon((x - 60, y), (x + 60, y), (x + 560, line.Height), (x + 200, line.Height)), Beam(0.3f));
        // The turn holds for the panel and its lamps alone; the mast and the beams stay as they
        // are.
        line.Canvas.Save();
        line.Canvas.RotateDegrees(-9, x, y);
        line.Lit(Box(x - lamp * columns / 2 - 10, y - lamp * rows / 2 - 10, lamp * columns + 20, lamp * rows + 20, 10), steel.Darker(0.4f));
        for (var i = 0; i < columns * rows; i++)
        {
            // columns is a float, so i / columns keeps its fraction and needs Floor. Lamp 7 gives
            // column 2 and row 1, which is x and y - 20 before the turn.
            float lampX = x + (i % columns - (columns - 1) / 2) * lamp, lampY = y + (MathF.Floor(i / columns) - (rows - 1) / 2) * lamp;
            line.Fill(Oval(lampX, lampY, lamp * 0.42f), Ink.Round(lampX, lampY, lamp * 0.44f, SKColors.White, Tint.Of("#F4FAFF"), Tint.Of("#A8D0FF")));
        }
        line.Canvas.Restore();
        line.Glow(x, y, 430, Tint.Of("#BFE0FF").Faded(0.95f));

        SKPaint Beam(float strength)
        {
            var beam = Ink.Down(y, line.Height * 0.9f, Tint.Of("#CFE6FF").Faded(strength), Tint.Of("#CFE6FF").Faded(0));
            beam.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 16);
            return beam;
        }
    }
}
