using System.Numerics;

namespace Brightwin.Engine;

/// <summary>A rectangle by its edges; the top lies above the bottom.</summary>
public readonly record struct Extent(float Left, float Bottom, float Right, float Top)
{
    /// <summary>The square of side 1 around the middle, which every widget fills.</summary>
    public static Extent Unit => new(-0.5f, -0.5f, 0.5f, 0.5f);

    public static Extent Around(Vector2 centre, Vector2 size) =>
        new(centre.X - size.X / 2, centre.Y - size.Y / 2, centre.X + size.X / 2, centre.Y + size.Y / 2);

    public float Width => Right - Left;

    public float Height => Top - Bottom;

    public Vector2 Centre => new((Left + Right) / 2, (Bottom + Top) / 2);

    public bool Contains(Vector2 point) => point.X >= Left && point.X <= Right && point.Y >= Bottom && point.Y <= Top;

    public Extent Moved(Vector2 way) => new(Left + way.X, Bottom + way.Y, Right + way.X, Top + way.Y);

    public Extent Intersect(Extent other) =>
        new(Math.Max(Left, other.Left), Math.Max(Bottom, other.Bottom), Math.Min(Right, other.Right), Math.Min(Top, other.Top));
}
