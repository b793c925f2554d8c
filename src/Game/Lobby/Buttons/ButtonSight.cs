using System.Numerics;

namespace Brightwin;

/// <summary>Tells whether a button can be seen well enough for a tap to be meant for it.</summary>
static class ButtonSight
{
    /// <summary>Corners that may lie off the screen.</summary>
    const int SpareCorners = 3;

    public static bool IsCutOff(SceneObject button, float maxAngle, bool useCorners)
    {
        if (CameraManager.MainCamera is not { } camera) return false;
        var place = Part(camera, button.Position);
        if (!IsOnScreen(place)) return true;

        var aside = camera.Object.DirectionToWorld(Vector3.UnitX) * (place.X > 0.5f ? -1 : 1);
        var facing = button.DirectionToWorld(Vector3.UnitZ);
        if (MathF.Acos(Math.Clamp(Vector3.Dot(aside, facing), -1, 1)) * 180 / MathF.PI < maxAngle) return true;
        return useCorners && button.Get<BoxCollider>() is { } area && CornersOf(area).Count(corner => !IsOnScreen(Part(camera, button.ToWorld(corner)))) > SpareCorners;
    }

    static IEnumerable<Vector3> CornersOf(BoxCollider area) =>
        from x in new[] { -0.5f, 0.5f }
        from y in new[] { -0.5f, 0.5f }
        from z in new[] { -0.5f, 0.5f }
        select area.center + area.size * new Vector3(x, y, z);

    /// <summary>Where the camera shows a point, in parts of the screen.</summary>
    static Vector2 Part(Camera camera, Vector3 point)
    {
        var pixel = camera.WorldToScreen(point);
        return new(pixel.X / Screen.Width, pixel.Y / Screen.Height);
    }

    static bool IsOnScreen(Vector2 part) => part is { X: >= 0 and <= 1, Y: >= 0 and <= 1 };
}
