using System.Numerics;

namespace Brightwin;

/// <summary>Lets an object of one camera meet an object of another on the screen.</summary>
public static class AcrossCameras
{
    /// <summary>The camera above an object, else the one that draws its layer.</summary>
    public static Camera? CameraOf(SceneObject shown) => shown.GetAbove<Camera>() ?? Camera.Of(shown.Layer);

    /// <summary>The place in the world at which the other object, at its own depth, would cover the middle of this one.</summary>
    public static Vector3 SeenBeside(this SceneObject place, SceneObject other)
    {
        // an amount may hang on its end
        var middle = place.Get<Widget>() is { } shown ? place.ToWorld(new(shown.Area.Centre, 0)) : place.Position;
        if (CameraOf(place) is not { } from || CameraOf(other) is not { } to) return middle with { Z = other.Position.Z };
        var onScreen = from.WorldToScreen(middle);
        return to.ScreenToWorld(onScreen with { Z = to.WorldToScreen(other.Position).Z });
    }

    /// <summary>Whether its middle lies on the screen, in no panel that has faded away. Windows may still cover it.</summary>
    public static bool IsInSight(this SceneObject place)
    {
        if (!place.Active || CameraOf(place) is not { } camera) return false;
        for (var at = place; at is not null; at = at.Parent)
            if (at.Get<Panel>() is { alpha: 0 }) return false;
        var seen = camera.WorldToScreen(place.Position);
        return seen.X >= 0 && seen.X <= Screen.Width && seen.Y >= 0 && seen.Y <= Screen.Height;
    }
}
