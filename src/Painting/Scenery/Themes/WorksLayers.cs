/*
 * Paints two layers of scenery, a wall of small doors and weights on chains. All ties each layer's
 * name to the method that paints it, so a caller looks up a name and hands over the SceneryLine to
 * be filled. Neither method keeps anything between calls.
 */
using SkiaSharp;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>What locksmiths and clockmakers build.</summary>
static class WorksLayers
{
    public static readonly IReadOnlyDictionary<string, Action<SceneryLine>> All = new Dictionary<string, Action<SceneryLine>>
    {
        ["lockers"] = Lockers,
        ["clockweights"] = ClockWeights,
    };

    // a wall of small doors; colours: doors, their fittings
    static void Lockers(SceneryLine line)
    {
        const int width = 160, height = 108;
        var fitting = line.Second(colour => colour.Lighter(0.5f));
        line.FillAll(Ink.Solid(line.Colour.Darker(0.75f)));
        for (var x = 0; x < line.Width; x += width)
        {
            for (var y = 0; y < line.Height; y += height)
            {
                // Between picks a new darkness for each door, so that the repeated tile doesn't
                // look stamped.
                line.Lit(Box(x + 5, y + 5, width - 10, height - 10, 8), line.Colour.Darker(line.Between(0, 0.25f)));
                line.Fill(Box(x + 14, y + 14, width - 28, height - 28, 5), Ink.Line(line.Colour.Lighter(0.3f).Faded(0.5f), 2));
                line.Lit(Box(x + 28, y + 42, 54, 24, 4).With(Oval(x + 116, y + 54, 15)), fitting);
                line.Fill(Oval(x + 116, y + 50, 4).With(Box(x + 114, y + 50, 4, 13)), Ink.Solid(SKColors.Black.Faded(0.8f)));
            }
        }
    }

    // they hang on chains at both sides; colour: their metal
    static void ClockWeights(SceneryLine line) => line.OnBothSides(() =>
    {
        foreach (var (x, top) in new[] { (250f, 300f), (345f, 190f) })
        {
            // Links are 30 high but come every 26, so they overlap by 4, and y % 52 makes every
            // second one darker. For top = 300 the last starts at 286 and ends at 316, where the
            // weight, painted afterwards, covers its end.
            for (var y = 0f; y < top; y += 26) line.Fill(Box(x - 7, y, 14, 30, 7), Ink.Line(line.Colour.Darker(y % 52 == 0 ? 0.1f : 0.4f), 4));
            Glaze.Fill(line.Canvas, Box(x - 30, top, 60, 170, 22).With(Oval(x, top + 176, 12)), Finish.Metal, Ramp.Of(line.Colour), 24);
        }
    });
}
