using SkiaSharp;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>What a surface may be decorated with.</summary>
public enum Pattern { None, Stripes, Bands, Half, Checks, Dots, Stars, Scales, Planks, Bricks, Zigzag, Waves, Rivets, Inline, Honeycomb }

/// <summary>Lays a pattern over a shape.</summary>
static class Patterns
{
    /// <summary>The body, and the pattern on it in that colour.</summary>
    public static Form[] Patterned(this Form body, Pattern pattern, string colour, float step = 14) =>
        pattern == Pattern.None ? [body] : [body, Form.Gloss(On(body.Shape, pattern, step), colour, step * 0.16f, false)];

    /// <param name="step">After how much it repeats.</param>
    public static SKPath On(SKPath shape, Pattern pattern, float step) => pattern switch
    {
        Pattern.Rivets => Joined(Along(Inset(shape, step * 0.3f), step * 0.8f).Select(place => Oval(place.At.X, place.At.Y, step * 0.13f))),
        Pattern.Inline => Tube(Inset(shape, step * 0.3f), step * 0.14f),
        _ => shape.Within(Over(shape.TightBounds, pattern, step)),
    };

    /// <summary>The pattern, reaching a little beyond that area.</summary>
    public static SKPath Over(SKRect area, Pattern pattern, float step)
    {
        if (pattern == Pattern.Half) return Box(area.Left - 1, area.MidY, area.Width + 2, area.Height);
        return Joined(
            from row in Enumerable.Range(-1, (int)(area.Height / step) + 3)
            from column in Enumerable.Range(-1, (int)(area.Width / step) + 3)
            select Cell(pattern, row % 2 == 0).Scaled(step / 10, step / 10).Moved(area.Left + column * step, area.Top + row * step));
    }

    /// <summary>Points at even distances on each line of an outline, with its direction there in degrees.</summary>
    public static IEnumerable<(SKPoint At, float Turn)> Along(SKPath outline, float step)
    {
        using var measure = new SKPathMeasure(outline);
        do
        {
            // an even count, so that colours can take turns
            var count = 2 * (int)MathF.Round(measure.Length / step / 2);
            for (var i = 0; i < count; i++)
            {
                if (measure.GetPositionAndTangent(measure.Length * (i + 0.5f) / count, out var at, out var way))
                    yield return (at, float.RadiansToDegrees(MathF.Atan2(way.Y, way.X)));
            }
        }
        while (measure.NextContour());
    }

    /// <summary>The same on a closed line between these of its corners, which are given in any order and stay free.</summary>
    public static IEnumerable<(SKPoint At, float Turn)> Between(IEnumerable<SKPoint> corners, SKPath outline, float step)
    {
        using var measure = new SKPathMeasure(outline);
        var ends = corners.Select(corner => Enumerable.Range(0, (int)measure.Length).MinBy(way => SKPoint.Distance(At(way).At, corner))).Order().ToList();
        for (var side = 0; side < ends.Count; side++)
        {
            var length = side + 1 < ends.Count ? ends[side + 1] - ends[side] : ends[0] + measure.Length - ends[side];
            var count = 2 * Math.Max(1, (int)MathF.Round(length / step / 2));
            for (var i = 1; i < count; i++) yield return At((ends[side] + length * i / count) % measure.Length);
        }

        (SKPoint At, float Turn) At(float way)
        {
            measure.GetPositionAndTangent(way, out var at, out var heading);
            return (at, float.RadiansToDegrees(MathF.Atan2(heading.Y, heading.X)));
        }
    }

    /// <summary>Many shapes as one, much quicker than their union.</summary>
    public static SKPath Joined(IEnumerable<SKPath> shapes) => new SKPath().Plus(shapes);

    public static SKPath Inset(SKPath shape, float by) => shape.Without(Tube(shape, 2 * by));

    // one repeat, 10 x 10
    static SKPath Cell(Pattern pattern, bool isEvenRow)
    {
        var shift = isEvenRow ? 0 : 5;
        return pattern switch
        {
            Pattern.Stripes => Polygon((10, 0), (15, 0), (5, 10), (0, 10)),
            Pattern.Bands => Box(0, 0, 10, 4.5f),
            Pattern.Checks => Joined([Box(0.1f, 0.1f, 4.8f, 4.8f), Box(5.1f, 5.1f, 4.8f, 4.8f)]),
            Pattern.Dots => Oval(shift, 5, 2.3f),
            Pattern.Stars => Star(shift, 5, 3.8f, 1.6f, 5),
            Pattern.Scales => Path("M-5 0 C-5 10 5 10 5 0 L4.2 0 C4.2 8.2 -4.2 8.2 -4.2 0Z").Moved(shift, 0),
            Pattern.Planks => Box(0, 0, 10, 0.9f),
            Pattern.Bricks => Joined([Box(0, 0, 10, 0.6f), Box(0, 5, 10, 0.6f), Box(2, 0.6f, 0.6f, 4.4f), Box(7, 5.6f, 0.6f, 4.4f)]),
            Pattern.Zigzag => Polygon((0, 0), (5, 4), (10, 0), (10, 3.6f), (5, 7.6f), (0, 3.6f)),
            Pattern.Waves => Path("M0 3 Q2.5 0 5 3 T10 3 L10 5.4 Q7.5 8.4 5 5.4 T0 5.4Z"),
            Pattern.Honeycomb => Polygon((0, -1.2f), (4.5f, 2), (4.5f, 8), (0, 11.2f), (-4.5f, 8), (-4.5f, 2)).Moved(shift, 0),
            _ => new(),
        };
    }
}
