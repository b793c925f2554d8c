using System.Numerics;

namespace Brightwin.Machines;

/// <summary>A way along straight sides, cut into steps of equal length.</summary>
public sealed class RacetrackCourse
{
    readonly Vector2[] points;

    /// <summary>The step, with its fraction, at which each point is reached.</summary>
    readonly float[] reachedAt;

    public RacetrackCourse(Vector2[] points, int totalSteps)
    {
        this.points = points;
        var lengths = new float[points.Length];
        for (var i = 1; i < points.Length; i++) lengths[i] = lengths[i - 1] + Vector2.Distance(points[i - 1], points[i]);
        reachedAt = [.. lengths.Select(length => length / lengths[^1] * totalSteps)];
    }

    /// <summary>Where a runner stands after so many steps, and the way he faces. Beyond the finish he stays at it.</summary>
    public (Vector2 Place, Vector2 Heading) At(float step)
    {
        step = Math.Clamp(step, 0, reachedAt[^1]);
        var end = 1;
        while (reachedAt[end] < step) end++;
        var share = (step - reachedAt[end - 1]) / (reachedAt[end] - reachedAt[end - 1]);
        return (Vector2.Lerp(points[end - 1], points[end], share), Vector2.Normalize(points[end] - points[end - 1]));
    }

    /// <summary>The end of each leg of a move: the corners on the way, then its goal.</summary>
    public float[] LegsOf(float from, float to) => [.. reachedAt[1..^1].Where(corner => corner > from && corner < to), to];
}
