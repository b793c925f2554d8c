using System.Numerics;

namespace Brightwin.Engine;

public sealed partial class Camera
{
    // wide enough for whatever lies before or behind a flat screen
    const float FlatDepth = 10000;
    const float Nearest = 0.1f;

    /// <summary>The camera's area in pixels, from the left lower corner of the screen or of its target.</summary>
    public Extent PixelRect => target is null ? AreaOf(Screen.Width, Screen.Height) : AreaOf(target.Width, target.Height);

    public float Aspect => PixelRect is { Height: > 0 } area ? area.Width / area.Height : 1;

    /// <summary>The way the camera looks.</summary>
    public Vector3 Forward => Object.DirectionToWorld(Vector3.UnitZ);

    /// <summary>Width and height of what the camera sees at a distance, in world units.</summary>
    public Vector2 SizeAt(float distance)
    {
        var height = 2 * (orthographic ? orthographicSize : distance * MathF.Tan(fieldOfView * MathF.PI / 360));
        return new(height * Aspect, height);
    }

    /// <summary>A point of the world as parts of the camera's area, from its left lower corner; z is the distance from the camera.</summary>
    public Vector3 WorldToViewport(Vector3 world)
    {
        var away = world - Object.Position;
        var distance = Vector3.Dot(away, Forward);
        var size = SizeAt(distance);
        if (size.X == 0 || size.Y == 0) return new(0.5f, 0.5f, distance);

        var x = Vector3.Dot(away, Object.DirectionToWorld(Vector3.UnitX));
        var y = Vector3.Dot(away, Object.DirectionToWorld(Vector3.UnitY));
        return new(x / size.X + 0.5f, y / size.Y + 0.5f, distance);
    }

    public Vector3 ViewportToWorld(Vector3 point)
    {
        var size = SizeAt(point.Z);
        return Object.Position + Object.DirectionToWorld(new((point.X - 0.5f) * size.X, (point.Y - 0.5f) * size.Y, point.Z));
    }

    /// <summary>A point of the world in pixels, from the left lower corner of the screen; z is the distance from the camera.</summary>
    public Vector3 WorldToScreen(Vector3 world) => ViewportToScreen(WorldToViewport(world));

    public Vector3 ScreenToWorld(Vector3 pixels) => ViewportToWorld(ScreenToViewport(pixels));

    public Vector3 ViewportToScreen(Vector3 point)
    {
        var area = PixelRect;
        return new(area.Left + point.X * area.Width, area.Bottom + point.Y * area.Height, point.Z);
    }

    public Vector3 ScreenToViewport(Vector3 pixels)
    {
        var area = PixelRect;
        if (area.Width <= 0 || area.Height <= 0) return new(0.5f, 0.5f, pixels.Z);
        return new((pixels.X - area.Left) / area.Width, (pixels.Y - area.Bottom) / area.Height, pixels.Z);
    }

    internal Extent AreaOf(float width, float height) =>
        new(rect.X * width, rect.Y * height, (rect.X + rect.Z) * width, (rect.Y + rect.W) * height);

    /// <summary>From the world to the square of -1 to 1 that the camera's area shows.</summary>
    internal Matrix4x4 ViewOf(float aspect)
    {
        var look = Matrix4x4.CreateLookToLeftHanded(Object.Position, Forward, Object.DirectionToWorld(Vector3.UnitY));
        var lens = orthographic
            ? Matrix4x4.CreateOrthographicLeftHanded(2 * orthographicSize * aspect, 2 * orthographicSize, -FlatDepth, FlatDepth)
            : Matrix4x4.CreatePerspectiveFieldOfViewLeftHanded(fieldOfView * MathF.PI / 180, aspect, Nearest, FlatDepth);
        return look * lens;
    }
}
