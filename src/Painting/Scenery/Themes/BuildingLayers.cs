/*
 * Paints pyramids, a castle, a pair of carved columns and a pair of torches onto the canvas of a
 * scene line. Each painter in the table gets the whole line, takes its colours and numbers from
 * there and paints in order, so that what comes later covers what came before. Pyramids leaves the
 * masonry to Stones, and Castle hands its list to Tower. A paint given to Fill, Shine or ShineAll
 * is disposed there, so each call needs a new one, while a shape can be used again.
 */
using SkiaSharp;

namespace Brightwin.Painting;

/// <summary>What people put into a landscape.</summary>
static class BuildingLayers
{
    public static readonly IReadOnlyDictionary<string, Action<SceneryLine>> All = new Dictionary<string, Action<SceneryLine>>
    {
        ["pyramids"] = Pyramids,
        ["castle"] = Castle,
        ["columns"] = Columns,
        ["torches"] = Torches,
    };

    /// <summary>
    /// Only the line's first colour counts here, not its numbers. The two small ones come first,
    /// for the large ones with the lower foot stand before them.
    /// </summary>
    static void Pyramids(SceneryLine line)
    {
        foreach (var (at, foot, size) in new[] { (0.30f, 0.80f, 0.16f), (0.71f, 0.80f, 0.13f), (0.11f, 0.84f, 0.26f), (0.89f, 0.84f, 0.29f) })
        {
            // The ridge meets the ground 0.3 of a half right of the tip, so the sunny face is 1.3
            // halves broad and the shady one 0.7. In a scene 1920 wide the last pyramid has half =
            // 0.29 * 1920 * 0.62 = 345 and is 380 high.
            float x = at * line.Width, bottom = foot * line.Height, half = size * line.Width * 0.62f, top = bottom - half * 1.1f, edge = x + half * 0.3f;
            var sunny = Shapes.Polygon((x - half, bottom), (x, top), (edge, bottom));
            var shady = Shapes.Polygon((x + half, bottom), (x, top), (edge, bottom));
            line.Fill(sunny, Ink.Down(top, bottom, line.Colour.Lighter(0.42f), line.Colour.Lighter(0.1f)));
            line.Fill(shady, Ink.Down(top, bottom, line.Colour.Darker(0.1f), line.Colour.Darker(0.5f)));
            Stones(line, sunny, x - half, edge, top, bottom, 7);
            Stones(line, shady, edge, x + half, top, bottom, -7);
            line.Fill(Shapes.Polygon((x, top - 2), (x + half * 0.17f, top + half * 0.19f), (x + half * 0.05f, top + half * 0.2f), (x - half * 0.17f, top + half * 0.18f)), Ink.Across(x - half * 0.15f, 0, x + half * 0.15f, 0, Tint.Of("#FFF2B0"), Tint.Of("#F0A020"), Tint.Of("#8A4A08")));
        }
    }

    /// <summary>
    /// Draws courses 19 high from the foot upwards across the whole breadth of the face, and lets
    /// the clip cut them to its triangle. Odd rows start 22 further right, half the distance
    /// between joints.
    /// </summary>
    static void Stones(SceneryLine line, SKPath side, float left, float right, float top, float bottom, float slope) => line.Canvas.Clipped(side, () =>
    {
        using var joint = Ink.Line(line.Colour.Darker(0.55f).Faded(0.28f), 2);
        var row = 0;
        for (var y = bottom; y > top; y -= 19, row++)
        {
            line.Canvas.DrawLine(left, y, right, y + slope, joint);
            for (var x = left + row % 2 * 22; x < right; x += 44) line.Canvas.DrawLine(x, y, x, y - 19, joint);
        }
    });

    static void Castle(SceneryLine line)
    {
        var roof = line.Second(colour => colour.Lighter(0.1f));
        // Left edge, breadth and height as shares of the scene: slim towers at the back, then the
        // two broad walls, then the towers before them.
        foreach (var (at, breadth, high, pointed) in new[]
        {
            (0.24f, 0.05f, 0.30f, false), (0.78f, 0.05f, 0.34f, false), (0.19f, 0.045f, 0.44f, true), (0.83f, 0.05f, 0.50f, true),
            (0.00f, 0.30f, 0.21f, false), (0.72f, 0.30f, 0.21f, false), (0.06f, 0.065f, 0.58f, true), (0.90f, 0.07f, 0.66f, true), (0.005f, 0.05f, 0.40f, true), (0.965f, 0.05f, 0.42f, true),
        }) Tower(line, at * line.Width, breadth * line.Width, high * line.Height, pointed, roof);
    }

    /// <summary>
    /// All towers draw from the one random sequence of the line, so one draw more or less in here
    /// changes the stones and windows of every later tower too.
    /// </summary>
    static void Tower(SceneryLine line, float x, float breadth, float high, bool pointed, SKColor roof)
    {
        var foot = line.Height * 0.94f;
        var top = foot - high;
        // Reaches a tenth of the scene's height below the foot at 0.94, so its lower end lies
        // outside the picture.
        var wall = Shapes.Box(x, top, breadth, high + line.Height * 0.1f);
        var collar = Shapes.Box(x - breadth * 0.1f, top - 8, breadth * 1.2f, 30, 3);
        // Counts the gaps, and there is one tooth more: a breadth of 96 gives 3 gaps and 4 teeth,
        // one of 576 gives 18 and 19. Taking off the 18 of a tooth's own breadth makes the last
        // one end flush with the collar.
        var teeth = Math.Max(3, (int)(breadth / 32));
        for (var i = 0; i <= teeth; i++) collar = collar.With(Shapes.Box(x - breadth * 0.1f + i * (breadth * 1.2f - 18) / teeth, top - 28, 18, 26));

        SKPaint Stone(float light) => Ink.Across(x - breadth * 0.1f, 0, x + breadth * 1.1f, 0, line.Colour.Darker(0.2f), line.Colour.Lighter(0.26f + light), line.Colour.Lighter(light), line.Colour.Darker(0.55f));
        line.Fill(wall, Stone(0));
        line.Canvas.Clipped(wall, () =>
        {
            for (var i = 0; i < high * breadth / 3200; i++)
            {
                float stoneX = x + line.Between(0, breadth - 26), stoneY = top + 30 + MathF.Floor(line.Between(0, high / 17)) * 17;
                line.Fill(Shapes.Box(stoneX, stoneY, 26, 14, 3), Ink.Solid((i % 2 == 0 ? SKColors.White : SKColors.Black).Faded(i % 2 == 0 ? 0.07f : 0.16f)));
            }
        });
        if (pointed)
        {
            float middle = x + breadth / 2, tip = top - 16 - breadth * 1.75f;
            line.Fill(Shapes.Polygon((x - breadth * 0.16f, top - 10), (middle, tip), (x + breadth * 1.16f, top - 10)), Ink.Across(x, 0, x + breadth, 0, roof.Lighter(0.34f), roof, roof.Darker(0.55f)));
            line.Fill(Shapes.Polygon((middle, tip - 46), (middle + 46, tip - 34), (middle, tip - 20)), Ink.Solid(Tint.Of("#E8203A")));
            line.Fill(Shapes.Box(middle - 2, tip - 48, 4, 54), Ink.Solid(line.Colour.Darker(0.4f)));
        }
        // Painted after the roof, so that the battlements stand before its eaves.
        line.Fill(collar, Stone(0.08f));
        for (var y = top + 62; y < foot - 60; y += 104)
        {
            var count = Math.Max(1, (int)(breadth / 110));
            for (var i = 0; i < count; i++)
            {
                // About 22 windows in 100 are left out.
                if (line.Between(0, 1) < 0.22f) continue;
                var windowX = x + breadth * (i + 0.5f) / count;
                line.Shine(Shapes.Oval(windowX, y + 14, 38), Ink.Round(windowX, y + 14, 38, Tint.Of("#FFB040").Faded(0.5f), Tint.Of("#FFB040").Faded(0)));
                // The second box squares the lower corners, so that only the top stays an arch.
                line.Fill(Shapes.Box(windowX - 9, y, 18, 32, 9).With(Shapes.Box(windowX - 9, y + 14, 18, 20)), Ink.Down(y, y + 34, Tint.Of("#FFF2B0"), Tint.Of("#FF9A2A")));
            }
        }
    }

    static void Columns(SceneryLine line)
    {
        string[] signs = ["sun", "eye", "cat", "crow", "ankh", "fish", "feather", "dragon", "water"];
        foreach (var right in new[] { false, true })
        {
            float breadth = line.Width * 0.085f, x = right ? line.Width - breadth * 0.9f : -breadth * 0.1f;
            Glaze.Fill(line.Canvas, Shapes.Box(x, line.Height * 0.12f, breadth, line.Height), Finish.Matte, Ramp.Of(line.Colour), breadth * 0.45f);
            var column = Shapes.Box(x, line.Height * 0.12f, breadth, line.Height);
            foreach (var (y, colour) in new[] { (0.155f, "#1A66C0"), (0.172f, "#D8402A"), (0.93f, "#D8402A"), (0.947f, "#1A66C0") })
                line.Fill(Shapes.Box(x, line.Height * y, breadth, line.Height * 0.0135f), Ink.Solid(Tint.Of(colour)));
            line.Fill(column, Ink.Across(x, 0, x + breadth, 0, SKColors.Black.Faded(0.62f), SKColors.Black.Faded(0.05f), SKColors.White.Faded(0.12f), SKColors.Black.Faded(0.1f), SKColors.Black.Faded(0.72f)));
            for (var i = 0; i < 8; i++)
            {
                // Nine signs for eight places: the left column runs from sun to dragon, the right
                // one starts at ankh, wraps round and ends with cat, so the same sign never stands
                // twice at one height.
                var sign = IconShapes.Of(signs[(i + (right ? 4 : 0)) % signs.Length], x + breadth / 2, line.Height * (0.235f + i * 0.092f), breadth * 0.42f);
                line.Fill(sign.Moved(2, 2), Ink.Solid(line.Colour.Lighter(0.5f).Faded(0.6f)));
                line.Fill(sign, Ink.Solid(line.Colour.Darker(0.62f).Faded(0.75f)));
            }
            Glaze.Fill(line.Canvas, Shapes.Box(x - breadth * 0.14f, line.Height * 0.085f, breadth * 1.28f, line.Height * 0.065f, 12), Finish.Metal, Ramp.Gold, 14);
        }
    }

    // numbers: distance from the sides, height
    static void Torches(SceneryLine line)
    {
        foreach (var side in new[] { -1, 1 })
        {
            float y = line.Height * line.Number(1, 0.5f), size = line.Height * 0.11f;
            // Measured inwards from either edge: 0.06 gives 115 and 1805 in a scene 1920 wide. The
            // flame reaches 0.28 of its size to each side, so at least 0.3 keeps it whole in a
            // narrow one.
            var x = line.Width / 2 + side * (line.Width / 2 - Math.Max(line.Across(line.Number(0, 0.06f)), size * 0.3f));
            line.ShineAll(Ink.Round(x, y - size * 0.6f, size * 3.4f, Tint.Of("#FFB040").Faded(0.55f), Tint.Of("#FF7A1A").Faded(0.16f), Tint.Of("#FF7A1A").Faded(0)));
            line.Canvas.At(x - size * 0.5f, y - size, size / 100, () => line.Canvas.Draw(
            [
                Form.Matte(Shapes.Polygon((42, 90), (58, 90), (56, 1200), (44, 1200)), "#6A3A1A", 5),
                Form.Gloss(Shapes.Path("M50 -10 C58 12 78 26 78 54 C78 80 66 92 50 92 C34 92 22 80 22 54 C22 34 44 22 50 -10Z"), "#FF5A08", 14, false),
                Form.Gloss(Shapes.Path("M50 26 C56 40 66 48 66 64 C66 82 60 90 50 90 C40 90 34 82 34 64 C34 50 46 44 50 26Z"), "#FFD23A", 12, false),
                Form.Gold(Shapes.Path("M26 84 L74 84 L66 106 L34 106Z"), 5),
            ], SKColors.Black.Faded(0.8f), 2.4f));
        }
    }
}
