/*
 * Paints the parts of a theatre stage, each as a method that takes a SceneryLine and reads its
 * size, colours and numbers from it. All maps a layer's name to its method, or to a lambda for the
 * floor. Curtain paints the folds of one side, calls Cord for that side, and after both sides
 * calls Swags over their tops. The other layers stand alone. Within a method the order of the
 * fills matters, since a later one covers an earlier one.
 */
using SkiaSharp;

namespace Brightwin.Painting;

/// <summary>The show stage of the classic machines.</summary>
static class StageLayers
{
    /// <summary>
    /// Names are matched with their case. In this initializer form a name given twice silently
    /// keeps the later entry. The floor starts at no opacity at 72% of the height and reaches 0.88
    /// at the foot.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Action<SceneryLine>> All = new Dictionary<string, Action<SceneryLine>>
    {
        ["curtain"] = Curtain,
        ["spotlights"] = Spotlights,
        ["flames"] = Flames,
        ["bulbs"] = Bulbs,
        ["floor"] = line => line.FillAll(Ink.Down(line.Height * 0.72f, line.Height, line.Colour.Faded(0), line.Colour.Faded(0.88f))),
    };

    static void Curtain(SceneryLine line)
    {
        var colour = line.Colour;
        var fold = line.Width * 0.042f;
        const int folds = 6;
        foreach (var left in new[] { true, false })
        {
            // Counts down from the innermost fold, because a fold is 1.25 wide on a pitch of 1 and
            // each outer one must lap over its inner neighbour.
            for (var i = folds - 1; i >= 0; i--)
            {
                // The offsets mirror each other. With a width of 1000 the fold is 42, so the
                // outermost left fold spans -12.6 to 39.9 and the outermost right one 960.1 to
                // 1012.6.
                var x = left ? i * fold - fold * 0.3f : line.Width - (i + 1) * fold + fold * 0.05f;
                // The pull towards the side wall grows with the distance from it: nothing for the
                // outermost fold, 5 * 42 * 0.42 = 88.2 for the innermost at a width of 1000.
                var gather = (left ? -1 : 1) * i * fold * 0.42f;
                var cloth = Shapes.Build(path =>
                {
                    path.MoveTo(x, 0);
                    path.LineTo(x + fold * 1.25f, 0);
                    // The full gather is reached at 0.66 of the height, just by the cord at 0.65;
                    // further down the cloth swings back to about half of it. Moving one height
                    // means moving the other.
                    path.CubicTo(x + fold * 1.25f, line.Height * 0.35f, x + fold * 1.1f + gather, line.Height * 0.5f, x + fold * 1.05f + gather, line.Height * 0.66f);
                    path.CubicTo(x + fold * 1.1f + gather, line.Height * 0.8f, x + fold * 1.25f + gather * 0.6f, line.Height * 0.9f, x + fold * 1.3f + gather * 0.5f, line.Height + 10);
                    path.LineTo(x + gather * 0.5f, line.Height + 10);
                    path.CubicTo(x + gather * 0.6f, line.Height * 0.9f, x + gather, line.Height * 0.8f, x + gather, line.Height * 0.66f);
                    path.CubicTo(x + gather, line.Height * 0.5f, x, line.Height * 0.35f, x, 0);
                    path.Close();
                });
                line.Fill(cloth, Ink.Across(x, 0, x + fold * 1.25f, 0, colour.Darker(0.66f), colour.Brighter(0.55f), colour, colour.Darker(0.72f)));
            }
            // The cord must follow all the folds of its side, or they would cover it.
            Cord(line, left, line.Height * 0.65f, fold);
        }
        Swags(line, colour);
    }

    // holds the curtain back: a cord slung around it, a tassel at its end
    static void Cord(SceneryLine line, bool left, float y, float fold)
    {
        // Measures in folds from the side's own edge, so one set of numbers serves both sides: at
        // a width of 1000, Across(2) is 84 on the left and 916 on the right.
        float Across(float folds) => left ? folds * fold : line.Width - folds * fold;
        var cord = Shapes.Build(path =>
        {
            path.MoveTo(Across(-0.3f), y - fold * 0.7f);
            path.QuadTo(Across(2), y + fold * 0.55f, Across(3.75f), y - fold * 0.1f);
        });
        // The tassel comes first, so that the cord and the knot hide its upper end.
        Glaze.Fill(line.Canvas, Shapes.Polygon((Across(3.45f), y + fold * 0.1f), (Across(3.85f), y + fold * 0.1f), (Across(4.1f), y + fold * 1.7f), (Across(3.2f), y + fold * 1.7f)).Softened(8), Finish.Metal, Ramp.Gold, 9);
        Glaze.Fill(line.Canvas, Shapes.Tube(cord, fold * 0.26f), Finish.Metal, Ramp.Gold, fold * 0.12f);
        Glaze.Fill(line.Canvas, Shapes.Oval(Across(3.65f), y, fold * 0.32f), Finish.Metal, Ramp.Gold, fold * 0.2f);
    }

    static void Swags(SceneryLine line, SKColor colour)
    {
        const int count = 8;
        var breadth = line.Width / count;
        for (var i = 0; i < count; i++)
        {
            var x = i * breadth;
            // The sides and top run 6 and 10 past the swag's place, so neighbours overlap and the
            // top edge stays out of sight. The curve only gets halfway to its control point: a
            // depth of 0.20 hangs to (0.05 + 0.20) / 2 = 0.125 of the height.
            SKPath Drape(float depth) => Shapes.Build(path =>
            {
                path.MoveTo(x - 6, -10);
                path.LineTo(x + breadth + 6, -10);
                path.LineTo(x + breadth + 6, line.Height * 0.05f);
                path.QuadTo(x + breadth / 2, line.Height * depth, x - 6, line.Height * 0.05f);
                path.Close();
            });
            line.Fill(Drape(0.20f).Moved(0, 10), Ink.Solid(SKColors.Black.Faded(0.45f), 10));
            line.Fill(Drape(0.20f), Ink.Down(0, line.Height * 0.13f, colour.Darker(0.5f), colour.Brighter(0.45f), colour.Darker(0.25f)));
            // From deep to shallow, so that each smaller drape lies on the larger one and leaves
            // its lower rim showing as a fold.
            foreach (var depth in new[] { 0.16f, 0.11f, 0.06f })
                line.Fill(Drape(depth), Ink.Down(0, line.Height * depth * 0.7f, colour.Darker(0.55f), colour.Brighter(0.5f)));
            var hem = Shapes.Build(path =>
            {
                // Traces the lower edge of Drape(0.20f), so the two must change together.
                path.MoveTo(x - 6, line.Height * 0.05f);
                path.QuadTo(x + breadth / 2, line.Height * 0.20f, x + breadth + 6, line.Height * 0.05f);
            });
            Glaze.Fill(line.Canvas, Shapes.Tube(hem, 11), Finish.Metal, Ramp.Gold, 4);
        }
    }

    static void Spotlights(SceneryLine line)
    {
        // Each lean is added to the beam's place at the top to get its foot, and all point
        // inwards: the beam from 0.12 lands at 0.34, the one from 0.88 at 0.66.
        foreach (var (at, lean) in new[] { (0.12f, 0.22f), (0.30f, 0.10f), (0.70f, -0.10f), (0.88f, -0.22f) })
        {
            float x = at * line.Width, end = (at + lean) * line.Width, half = line.Width * 0.09f;
            var paint = Ink.Down(0, line.Height, line.Colour.Faded(0.55f), line.Colour.Faded(0.05f));
            paint.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 14);
            line.Shine(Shapes.Polygon((x - 16, -10), (x + 16, -10), (end + half, line.Height), (end - half, line.Height)), paint);
        }
    }

    static void Flames(SceneryLine line)
    {
        var second = line.Second(colour => colour.Lighter(0.5f));
        // Three rows from the tallest to the lowest, so the lower ones burn in front.
        foreach (var (colour, high, opacity) in new[] { (Tint.Mix(line.Colour, Tint.Of("#C80A0A"), 0.6f), 0.30f, 0.9f), (line.Colour, 0.21f, 0.95f), (second, 0.12f, 1f) })
        {
            const int tongues = 26;
            var step = line.Width / tongues;
            var fire = Shapes.Build(path =>
            {
                path.MoveTo(-step, line.Height + 10);
                // Runs from -1 up to and including the last number, so the fire reaches past both
                // sides and no flank of it shows.
                for (var i = -1; i <= tongues; i++)
                {
                    var x = i * step + line.Between(-0.25f, 0.25f) * step;
                    // the flames are higher at the sides, where nothing stands before them
                    var reach = line.Height * high * line.Between(0.5f, 1.1f) * (0.55f + 0.6f * MathF.Abs(x / line.Width - 0.5f) * 2);
                    // A tongue starts where the one before ended, climbs to its tip and drops to
                    // 12% of its reach. The outline stays closed although x is shifted at random.
                    path.CubicTo(x - step * 0.1f, line.Height - reach * 0.25f, x + step * 0.15f, line.Height - reach * 0.5f, x + step * 0.55f, line.Height - reach);
                    path.CubicTo(x + step * 0.5f, line.Height - reach * 0.5f, x + step * 0.95f, line.Height - reach * 0.4f, x + step, line.Height - reach * 0.12f);
                }
                path.LineTo(line.Width + step, line.Height + 10);
                path.Close();
            });
            var paint = Ink.Down(line.Height * (1 - high), line.Height, colour.Brighter(0.5f).Faded(opacity * 0.55f), colour.Faded(opacity));
            paint.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 2.5f);
            line.Fill(fire, paint);
        }
        for (var i = 0; i < 90; i++)
        {
            // Sparks lie between 50% and 98% of the way down, which is y 500 to 980 for a height
            // of 1000.
            float x = line.Between(0, line.Width), y = line.Height - line.Between(0.02f, 0.5f) * line.Height, size = line.Between(1.5f, 5);
            line.Fill(Shapes.Oval(x, y, size, size * 1.6f), Ink.Solid(second.Faded(line.Between(0.3f, 0.9f)), size * 0.4f));
        }
    }

    // numbers: height of the row, distance between them in shares of the width
    static void Bulbs(SceneryLine line)
    {
        // The spacing must be above zero, as only it moves x towards the width, where the loop
        // ends. The usual 0.025 gives 40 bulbs at any width, half a step in from either side.
        var step = line.Number(1, 0.025f) * line.Width;
        var y = line.Number(0, 0.1f) * line.Height;
        for (var x = step / 2; x < line.Width; x += step)
        {
            line.Shine(Shapes.Oval(x, y, 26), Ink.Round(x, y, 26, line.Colour.Faded(0.7f), line.Colour.Faded(0)));
            // The light's centre sits 2 left of and 3 above the middle, so the bulb looks round
            // and lit from the upper left.
            line.Fill(Shapes.Oval(x, y, 8), Ink.Round(x - 2, y - 3, 9, SKColors.White, line.Colour.Lighter(0.4f), line.Colour));
        }
    }
}
