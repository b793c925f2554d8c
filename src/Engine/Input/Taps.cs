using System.Numerics;

namespace Brightwin.Engine;

/// <summary>A target that a tap at a point of the screen would reach now.</summary>
public readonly record struct Tap(SceneObject Target, Vector2 At);

/// <summary>Finds what can be tapped, and taps it, for scripts that play the game.</summary>
public static class Taps
{
    /// <summary>Seconds that a finger takes for a tap.</summary>
    public const float Moment = 0.1f;

    // the middle first, then ever nearer to the edges
    static readonly Vector2[] tries =
        [.. from x in Steps() from y in Steps() orderby Math.Max(Math.Abs(x), Math.Abs(y)), Math.Abs(x) + Math.Abs(y) select new Vector2(x, y)];

    /// <summary>Everything that answers a tap and lies open to the pointer, in no special order.</summary>
    public static List<Tap> All()
    {
        var found = new List<Tap>();
        foreach (var box in BoxCollider.Live)
            if (Answers(box.Object) && PointerRouter.Live(box.Object) != null && OpenPoint(box) is { } at) found.Add(new(box.Object, at));
        return found;
    }

    internal static bool Answers(SceneObject target) => Messages.Hears(target, "OnClick") || Messages.Hears(target, "OnPress");

    /// <summary>The tap that reaches an object of that name, or the first target below one.</summary>
    /// <param name="name">That of an object, or "Outer/Inner" for one below another.</param>
    public static Tap? Find(string name)
    {
        var names = name.Split('/');
        foreach (var place in World.Current.Objects())
            if (place.Name == names[0] && (names.Length == 1 ? place : place.FindBelow(names[1])) is { } found && On(found) is { } tap) return tap;
        return null;
    }

    /// <summary>The tap that reaches an object, or the first target below it.</summary>
    public static Tap? On(SceneObject place)
    {
        foreach (var box in place.GetAllBelow<BoxCollider>())
            if (box.Running && PointerRouter.Live(box.Object) != null && OpenPoint(box) is { } at) return new(box.Object, at);
        return null;
    }

    /// <summary>Whether a tap would reach this very object now. A key that stands for the tap asks this first.</summary>
    public static bool Reach(SceneObject target) => On(target)?.Target == target;

    /// <summary>What a tap at a point of the screen would reach, or null.</summary>
    public static SceneObject? At(Vector2 at) => HitTest.At(at, out _)?.Object;

    /// <summary>Presses and releases the pointer at a point of the screen within the next frame.</summary>
    public static void Click(Vector2 at)
    {
        Press(at);
        Release(at);
    }

    /// <summary>Presses a point of the screen for some time, as a finger does, unless the player is still busy with something else.</summary>
    public static void Touch(Vector2 at, float seconds = Moment)
    {
        if (!World.Current.Input.IsEmpty) return;
        Press(at);
        World.Current.Input.Add(new(InputKind.PointerReleased, at, After: seconds));
    }

    public static void Press(Vector2 at)
    {
        World.Current.Input.Add(new(InputKind.PointerMoved, at));
        World.Current.Input.Add(new(InputKind.PointerPressed, at));
    }

    public static void Release(Vector2 at) => World.Current.Input.Add(new(InputKind.PointerReleased, at));

    static Vector2? OpenPoint(BoxCollider box)
    {
        var camera = Camera.Of(box.Object.Layer);
        if (camera == null) return null;

        foreach (var part in tries)
        {
            var point = camera.WorldToScreen(box.Object.ToWorld(box.center + box.size * new Vector3(part, 0)));
            var at = new Vector2(point.X, point.Y);
            if (at.X >= 0 && at.X <= Screen.Width && at.Y >= 0 && at.Y <= Screen.Height && HitTest.At(at, out _) == box && !Pointer.IsMeantForAnother(box.Object, at)) return at;
        }
        return null;
    }

    static float[] Steps() => [-0.45f, -0.3f, -0.15f, 0, 0.15f, 0.3f, 0.45f];
}
