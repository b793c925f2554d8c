using System.Numerics;

namespace Brightwin.Engine;

/// <summary>Finds the collider in front at a point of the screen: by camera first, then in the order of drawing.</summary>
static class HitTest
{
    /// <param name="withNew">Off, it finds what was there before something came over it.</param>
    public static BoxCollider? At(Vector2 screen, out Camera? through, bool withNew = true)
    {
        var cameras = Camera.All;
        for (var i = cameras.Count - 1; i >= 0; i--)
        {
            through = cameras[i];
            if (through.target is null && through.PixelRect.Contains(screen) && FrontMost(screen, through, withNew) is { } found) return found;
        }
        through = null;
        return null;
    }

    static BoxCollider? FrontMost(Vector2 screen, Camera camera, bool withNew)
    {
        var sight = Sight.Through(screen, camera);
        var (eye, forward) = (camera.Object.Position, camera.Forward);
        BoxCollider? best = null;
        Layering front = default;
        foreach (var box in BoxCollider.Live)
        {
            if (!sight.Meets(box, out var at) || !camera.Draws(box.Object.Layer)) continue;
            if (!withNew && box.IsNew) continue;
            if (!IsHeard(box.Object) || !Clipping.ShowsAt(box.Object, at)) continue;

            var layering = Layering.Of(box.Object, Vector3.Dot(box.Object.ToWorld(box.center) - eye, forward));
            if (best is not null && !layering.IsInFrontOf(front)) continue;
            (best, front) = (box, layering);
        }
        return best;
    }

    // the nearest canvas decides
    static bool IsHeard(SceneObject target)
    {
        var canvas = target.GetAbove<Canvas>();
        return canvas == null || canvas.raycaster;
    }
}
