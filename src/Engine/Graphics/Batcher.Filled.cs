using System.Numerics;

namespace Brightwin.Engine;

/// <summary>The way in which a filled picture grows.</summary>
public enum FillKind
{
    Horizontal,
    Vertical,

    /// <summary>Around the left lower corner.</summary>
    Radial90,

    /// <summary>Around the middle of the lower edge.</summary>
    Radial180,

    /// <summary>Around the middle, clockwise from the top.</summary>
    Radial360,
}

public sealed unsafe partial class Batcher
{
    /// <summary>Shows a part of a picture from 0, nothing, to 1, all of it; inverted, it grows from the other end.</summary>
    public void Filled(Picture picture, in Matrix4x4 world, in Extent local, FillKind kind, float amount, bool inverted, in Corners colors, Material? material = null)
    {
        amount = Math.Clamp(amount, 0, 1);
        if (amount == 0) return;

        if (amount == 1)
        {
            Quad(picture, world, local, colors, material);
            return;
        }
        if (kind is FillKind.Horizontal or FillKind.Vertical)
        {
            var (from, to) = inverted ? (1 - amount, 1f) : (0f, amount);
            var place = kind == FillKind.Horizontal ? new Extent(from, 0, to, 1) : new Extent(0, from, 1, to);
            Cut(picture, world, local, place, place, colors.Part(place.Left, place.Bottom, place.Right, place.Top), material);
            return;
        }

        var pivot = kind switch
        {
            FillKind.Radial90 => Vector2.Zero,
            FillKind.Radial180 => new(0.5f, 0),
            _ => new(0.5f, 0.5f),
        };
        // clockwise angles from the top, in quarter turns
        var (start, sweep) = kind switch
        {
            FillKind.Radial90 => (0f, 1f),
            FillKind.Radial180 => (-1f, 2f),
            _ => (0f, 4f),
        };
        if (inverted) start += sweep * (1 - amount);
        Fan(picture, world, local, pivot, start, start + sweep * amount, colors, material);
    }

    void Fan(Picture picture, in Matrix4x4 world, in Extent local, Vector2 pivot, float start, float end, in Corners colors, Material? material)
    {
        Span<Vertex> triangle = stackalloc Vertex[3];
        triangle[0] = Corner(picture, local, pivot, colors);
        var from = start;
        while (from < end - 1e-6f)
        {
            var to = Math.Min(end, NextCorner(pivot, from));
            triangle[1] = Corner(picture, local, Edge(pivot, from), colors);
            triangle[2] = Corner(picture, local, Edge(pivot, to), colors);
            Triangles(picture, world, triangle, material);
            from = to;
        }
    }

    /// <summary>The next angle at which the ray from the pivot passes a corner of the unit square.</summary>
    static float NextCorner(Vector2 pivot, float angle)
    {
        var next = float.MaxValue;
        for (var corner = 0; corner < 4; corner++)
        {
            var way = new Vector2(corner & 1, corner >> 1) - pivot;
            if (way.LengthSquared() < 1e-6f) continue;

            var at = MathF.Atan2(way.X, way.Y) * 2 / MathF.PI;
            while (at <= angle + 1e-4f) at += 4;
            next = Math.Min(next, at);
        }
        return next;
    }

    static Vector2 Edge(Vector2 pivot, float angle)
    {
        var (x, y) = MathF.SinCos(angle * MathF.PI / 2);
        var far = Math.Min(Reach(pivot.X, x), Reach(pivot.Y, y));
        return Vector2.Clamp(pivot + new Vector2(x, y) * far, Vector2.Zero, Vector2.One);
    }

    static float Reach(float from, float way) =>
        Math.Abs(way) < 1e-6f ? float.MaxValue : ((way > 0 ? 1 : 0) - from) / way;

    static Vertex Corner(Picture picture, in Extent local, Vector2 at, in Corners colors) => new(
        new(local.Left + at.X * local.Width, local.Bottom + at.Y * local.Height, 0),
        picture.U0 + at.X * (picture.U1 - picture.U0),
        picture.V1 + at.Y * (picture.V0 - picture.V1),
        colors.At(at.X, at.Y));
}
