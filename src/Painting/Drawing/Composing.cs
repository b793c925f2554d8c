using SkiaSharp;

namespace Brightwin.Painting;

/// <summary>How whole pictures become parts of others.</summary>
static class Composing
{
    /// <summary>The picture with the middle of its square at that point, its square shrunk to that size.</summary>
    public static Form[] Placed(this IEnumerable<Form> bodies, float x, float y, float size, float turn = 0)
    {
        var scale = size / 100;
        return [.. bodies.Select(body => body with { Shape = body.Shape.Turned(turn).Moved(-50, -50).Scaled(scale, scale).Moved(x, y), Bevel = body.Bevel * scale })];
    }

    /// <summary>The picture as large as fits into that area.</summary>
    public static Form[] FittedInto(this IReadOnlyList<Form> bodies, SKRect area)
    {
        var own = bodies.Bounds();
        var scale = Math.Min(area.Width / own.Width, area.Height / own.Height);
        return bodies.Placed(area.MidX - (own.MidX - 50) * scale, area.MidY - (own.MidY - 50) * scale, 100 * scale);
    }

    /// <summary>The picture looking the other way.</summary>
    public static Form[] Flipped(this IEnumerable<Form> bodies) => [.. bodies.Select(body => body with { Shape = body.Shape.Scaled(-1, 1).Moved(100, 0) })];

    /// <summary>The picture cast in one metal, as a statue or a golden twin; what was flat paint stays.</summary>
    public static Form[] CastIn(this IEnumerable<Form> bodies, Ramp metal) =>
        [.. bodies.Select(body => body.Finish == Finish.Flat ? body : body with { Finish = Finish.Metal, Ramp = metal })];

    public static SKRect Bounds(this IEnumerable<Form> bodies) =>
        bodies.Where(body => !body.Shape.IsEmpty).Select(body => body.Shape.TightBounds).Aggregate(SKRect.Union);
}
