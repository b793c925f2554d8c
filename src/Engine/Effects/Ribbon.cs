using System.Numerics;

namespace Brightwin.Engine;

/// <summary>A band through points that faces the camera, with soft edges and rounded bends. It keeps its room between frames.</summary>
sealed class Ribbon
{
    readonly record struct Joint(Vector3 Place, Vector3 Side, float Width, Color Color, float Along);

    Joint[] joints = [];
    Vertex[] corners = [];
    int jointCount, cornerCount;

    public void Clear() => jointCount = 0;

    /// <summary>Adds a point with its width and colour; along is the place on the picture, 0 to 1.</summary>
    public void Add(Vector3 place, float width, Color color, float along)
    {
        if (jointCount > 0 && Vector3.DistanceSquared(joints[jointCount - 1].Place, place) < 1e-12f) return;
        if (jointCount == joints.Length) Array.Resize(ref joints, Math.Max(16, jointCount * 2));
        joints[jointCount++] = new(place, default, width, color, along);
    }

    /// <param name="pass">The camera's drawing.</param>
    /// <param name="picture">Stretched along the band.</param>
    /// <param name="softness">Part of the width that fades out at each edge, 0 to 1.</param>
    /// <param name="material">How it is drawn.</param>
    public void Draw(DrawPass pass, Picture picture, float softness, Material? material)
    {
        if (jointCount < 2) return;

        FindSides(pass.Camera.Object.DirectionToWorld(Vector3.UnitZ));
        cornerCount = 0;
        var core = 1 - Math.Clamp(softness, 0, 1);
        for (var i = 1; i < jointCount; i++)
        {
            ref readonly var a = ref joints[i - 1];
            ref readonly var b = ref joints[i];
            if (core > 0) Strip(picture, pass.Alpha, a, b, -core, core, 1, 1);
            if (core >= 1) continue;
            Strip(picture, pass.Alpha, a, b, core, 1, 1, 0);
            Strip(picture, pass.Alpha, a, b, -1, -core, 0, 1);
        }
        pass.Batcher.Triangles(picture, Matrix4x4.Identity, corners.AsSpan(0, cornerCount), material);
    }

    // At a bend the side lies half way between both directions, and longer, so that the band keeps its width.
    void FindSides(Vector3 sight)
    {
        for (var i = 0; i < jointCount; i++)
        {
            var before = i > 0 ? Side(i - 1, sight) : Side(0, sight);
            var after = i < jointCount - 1 ? Side(i, sight) : before;
            var middle = before + after;
            var length = middle.LengthSquared();
            var side = length < 0.01f ? after : middle * Math.Min(2 / length, 2);
            joints[i] = joints[i] with { Side = side };
        }
    }

    Vector3 Side(int from, Vector3 sight)
    {
        var side = Vector3.Cross(joints[from + 1].Place - joints[from].Place, sight);
        return side == Vector3.Zero ? Vector3.UnitY : Vector3.Normalize(side);
    }

    void Strip(Picture picture, float alpha, in Joint a, in Joint b, float low, float high, float lowAlpha, float highAlpha)
    {
        if (corners.Length < cornerCount + 6) Array.Resize(ref corners, Math.Max(96, corners.Length * 2));
        var (lowA, highA) = (Corner(picture, a, low, alpha * lowAlpha), Corner(picture, a, high, alpha * highAlpha));
        var (lowB, highB) = (Corner(picture, b, low, alpha * lowAlpha), Corner(picture, b, high, alpha * highAlpha));
        ReadOnlySpan<Vertex> added = [lowA, highA, highB, lowA, highB, lowB];
        added.CopyTo(corners.AsSpan(cornerCount));
        cornerCount += 6;
    }

    static Vertex Corner(Picture picture, in Joint at, float across, float alpha) => new(
        at.Place + at.Side * (at.Width / 2 * across),
        picture.U0 + (picture.U1 - picture.U0) * at.Along,
        picture.V0 + (picture.V1 - picture.V0) * (0.5f - across / 2),
        at.Color.Fade(alpha).Pack());
}
