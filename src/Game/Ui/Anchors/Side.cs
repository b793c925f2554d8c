using System.Numerics;

namespace Brightwin;

/// <summary>The points of a rectangle that something can be pinned to.</summary>
public enum Side { BottomLeft, Left, TopLeft, Top, TopRight, Right, BottomRight, Bottom, Center }

static class Sides
{
    public static Vector2 PointOf(this Extent area, Side side) => new(
        side switch
        {
            Side.BottomLeft or Side.Left or Side.TopLeft => area.Left,
            Side.BottomRight or Side.Right or Side.TopRight => area.Right,
            _ => area.Centre.X,
        },
        side switch
        {
            Side.TopLeft or Side.Top or Side.TopRight => area.Top,
            Side.BottomLeft or Side.Bottom or Side.BottomRight => area.Bottom,
            _ => area.Centre.Y,
        });

    public static Vector2 Round(this Vector2 point) => new(MathF.Round(point.X), MathF.Round(point.Y));

    /// <summary>Moves an object only when the way is more than rounding: each move costs all that lies below it.</summary>
    public static void Place(this SceneObject it, Vector3 local)
    {
        var now = it.LocalPosition;
        if (Differ(now.X, local.X) || Differ(now.Y, local.Y) || Differ(now.Z, local.Z)) it.LocalPosition = local;
    }

    static bool Differ(float a, float b) => MathF.Abs(a - b) > 0.00001f * MathF.Max(1, MathF.Abs(b));
}
