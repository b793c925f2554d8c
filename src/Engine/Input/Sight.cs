using System.Numerics;

namespace Brightwin.Engine;

/// <summary>The line of sight from a camera through a point of the screen.</summary>
readonly record struct Sight(Vector3 From, Vector3 To)
{
    const float Thin = 1e-6f;

    public static Sight Through(Vector2 screen, Camera camera) =>
        new(camera.ScreenToWorld(new(screen, 0)), camera.ScreenToWorld(new(screen, 1)));

    /// <summary>Where the line meets the plane in which an object lies, in the object's space; without one, the world's.</summary>
    public Vector3 MeetPlaneOf(SceneObject? plane)
    {
        var (start, way) = SeenFrom(plane);
        if (Math.Abs(way.Z) > Thin) start -= way * (start.Z / way.Z);
        return start with { Z = 0 };
    }

    /// <summary>Tells whether the line meets a collider, and where in the world.</summary>
    public bool Meets(BoxCollider box, out Vector3 at)
    {
        at = default;
        if (!box.Bounds.MayMeet(From, To - From)) return false;

        var (start, way) = SeenFrom(box.Object);
        var (low, high) = (box.center - box.size / 2, box.center + box.size / 2);
        float enter = float.NegativeInfinity, leave = float.PositiveInfinity;
        var met = Cut(start.X, way.X, low.X, high.X, ref enter, ref leave)
            && Cut(start.Y, way.Y, low.Y, high.Y, ref enter, ref leave)
            // an object scaled flat has no depth of its own to miss
            && (Math.Abs(way.Z) <= Thin || Cut(start.Z, way.Z, low.Z, high.Z, ref enter, ref leave));
        if (met && Math.Abs(way.Z) > Thin) start += way * ((enter + leave) / 2);
        at = met ? box.Object.ToWorld(start) : default;
        return met;
    }

    (Vector3 From, Vector3 Way) SeenFrom(SceneObject? place)
    {
        if (place == null) return (From, To - From);

        var start = place.ToLocal(From);
        return (start, place.ToLocal(To) - start);
    }

    // keeps the part of the line that lies between two parallel planes
    static bool Cut(float start, float way, float low, float high, ref float enter, ref float leave)
    {
        if (Math.Abs(way) <= Thin) return start >= low && start <= high;

        var (a, b) = ((low - start) / way, (high - start) / way);
        enter = Math.Max(enter, Math.Min(a, b));
        leave = Math.Min(leave, Math.Max(a, b));
        return enter <= leave;
    }
}
