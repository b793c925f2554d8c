using System.Numerics;

namespace Brightwin.Engine;

/// <summary>A way through several points, walked at an even pace.</summary>
public sealed class FlightPath
{
    const int SamplesPerSegment = 10;

    readonly Vector3[] points;
    readonly float[] reached;

    /// <param name="through">At least one point; the way begins at the first.</param>
    /// <param name="smooth">Bends softly through the points (Catmull-Rom) instead of going straight to each.</param>
    public FlightPath(IReadOnlyList<Vector3> through, bool smooth = true)
    {
        points = smooth && through.Count > 2 ? Bend(through) : [.. through];
        reached = new float[points.Length];
        for (var i = 1; i < points.Length; i++) reached[i] = reached[i - 1] + Vector3.Distance(points[i - 1], points[i]);
    }

    public float Length => reached[^1];

    /// <summary>The place at a part of the way; beyond both ends it goes straight on.</summary>
    public Vector3 At(float part)
    {
        if (points.Length == 1 || Length == 0) return points[^1];
        if (part == 1) return points[^1];

        var wanted = part * Length;
        var next = 1;
        while (next < points.Length - 1 && reached[next] <= wanted) next++;
        var step = reached[next] - reached[next - 1];
        return step == 0 ? points[next] : points[next - 1] + (points[next] - points[next - 1]) * ((wanted - reached[next - 1]) / step);
    }

    static Vector3[] Bend(IReadOnlyList<Vector3> through)
    {
        var all = new List<Vector3> { through[0] };
        var last = through.Count - 1;
        for (var i = 0; i < last; i++)
        {
            var (a, b) = (through[i], through[i + 1]);
            var before = i > 0 ? through[i - 1] : a + a - b;
            var after = i + 2 <= last ? through[i + 2] : b + b - a;
            for (var sample = 1; sample <= SamplesPerSegment; sample++)
                all.Add(sample == SamplesPerSegment ? b : Between(before, a, b, after, sample / (float)SamplesPerSegment));
        }
        return [.. all];
    }

    static Vector3 Between(Vector3 before, Vector3 a, Vector3 b, Vector3 after, float t) =>
        0.5f * (2 * a + (b - before) * t + (2 * before - 5 * a + 4 * b - after) * t * t + (3 * (a - b) + after - before) * t * t * t);
}
