using System.Numerics;

namespace Brightwin.Engine;

/// <summary>
/// The part of the world in which a collider lies, kept until it moves. A screen has hundreds, and a tap is far from most of them:
/// this says so at once, where an exact answer leads through the spaces of all their parents.
/// </summary>
readonly record struct WorldBounds
{
    /// <summary>Far beyond what rounding can do, as a part of the numbers.</summary>
    const float Margin = 0.001f;

    const float Deepest = 1e5f;

    public static readonly WorldBounds None = new() { moveCount = -1 };

    readonly Vector3 size, center, low, high;
    readonly bool isFacing;

    int moveCount { get; init; }

    public WorldBounds(BoxCollider box)
    {
        ref readonly var matrix = ref box.Object.Matrix;
        (size, center, moveCount) = (box.size, box.center, box.Object.MoveCount);
        // one that is tilted, or scaled to nothing, has rules of its own
        isFacing = matrix is { M13: 0, M23: 0, M31: 0, M32: 0, M33: not 0 and > -Deepest and < Deepest } && matrix.M11 * matrix.M22 != matrix.M12 * matrix.M21;
        var middle = Vector3.Transform(center, matrix);
        var half = Vector3.Abs(size) / 2;
        var reach = new Vector3(
            half.X * Math.Abs(matrix.M11) + half.Y * Math.Abs(matrix.M21), half.X * Math.Abs(matrix.M12) + half.Y * Math.Abs(matrix.M22), half.Z * Math.Abs(matrix.M33));
        reach += (Vector3.Abs(middle) + reach + Vector3.One) * Margin;
        (low, high) = (middle - reach, middle + reach);
    }

    public bool AreOf(BoxCollider box) => moveCount == box.Object.MoveCount && size == box.size && center == box.center;

    /// <summary>False when a line from a point surely passes by.</summary>
    public bool MayMeet(Vector3 from, Vector3 way)
    {
        if (!isFacing || Math.Abs(way.Z) < 0.5f) return true;

        var (near, far) = (from + way * ((low.Z - from.Z) / way.Z), from + way * ((high.Z - from.Z) / way.Z));
        return Math.Max(near.X, far.X) >= low.X && Math.Min(near.X, far.X) <= high.X && Math.Max(near.Y, far.Y) >= low.Y && Math.Min(near.Y, far.Y) <= high.Y;
    }
}
