using System.Numerics;

namespace Brightwin.Engine;

/// <summary>The mouse, which is the game's one finger as well. Positions are pixels from the screen's left lower corner.</summary>
public static class Pointer
{
    static readonly PerGame<PointerState> state = new(() => new());
    static readonly PerGame<int> dragThreshold = new(10);

    internal static PointerState State => state.Value;

    public static Vector2 Position => State.Position;

    public static bool IsHeld => State.Held;

    /// <summary>True in the frame in which the button went down.</summary>
    public static bool WasPressed => State.Pressed;

    /// <summary>True in the frame in which the button came up.</summary>
    public static bool WasReleased => State.Released;

    /// <summary>True while an object acts on a press or a click; what merely happens in the same frame does not come of it.</summary>
    public static bool IsHeard => State.IsHeard;

    /// <summary>0, or 1 from the press to the frame of the release.</summary>
    public static int TouchCount => State.Touch is null ? 0 : 1;

    public static Touch GetTouch(int index) =>
        index == 0 && State.Touch is { } touch ? touch : throw new ArgumentOutOfRangeException(nameof(index), $"There is no touch {index}: ask for TouchCount first.");

    /// <summary>Where the screen was touched last.</summary>
    public static Vector2 LastTouch => State.LastTouch;

    /// <summary>The object that lies in front under the pointer; none over empty ground.</summary>
    public static SceneObject? Over => Living(State.Over);

    /// <summary>The object that holds the present press.</summary>
    public static SceneObject? Holder => Living(State.Holder);

    /// <summary>Pixels that a press may wander before it drags something and is no click any more.</summary>
    public static int DragThreshold
    {
        get => dragThreshold.Value;
        set => dragThreshold.Value = value;
    }

    /// <summary>The object that was pressed last, to which the keyboard belongs. It hears "OnSelect" with true, the one before with false.</summary>
    public static SceneObject? Selected
    {
        get => Living(State.Selected);
        set
        {
            var before = Selected;
            if (before == value) return;

            State.Selected = value;
            if (before != null) before.Send("OnSelect", false);
            if (value != null && Selected == value) value.Send("OnSelect", true);
        }
    }

    /// <summary>Raised after an object has heard a click or a press of its own.</summary>
    public static event Action<SceneObject> Tapped
    {
        add => State.Tapped += value;
        remove => State.Tapped -= value;
    }

    /// <summary>Lets an object hear a click that the player makes with a key.</summary>
    public static void ClickByKey(SceneObject target)
    {
        Selected = target;
        State.Tell(target, "OnClick");
        State.Tapped?.Invoke(target);
    }

    /// <summary>Where the pointer meets the plane of an object, in that object's space; without one, the plane and space of the world.</summary>
    public static Vector3 On(SceneObject? plane)
    {
        var camera = State.Camera == null ? Camera.Of(plane == null ? "Default" : plane.Layer) : State.Camera;
        return camera == null ? Vector3.Zero : Sight.Through(Position, camera).MeetPlaneOf(plane);
    }

    /// <summary>Keeps the present press from dragging the scroll panels around its object.</summary>
    public static void HoldDrag() => State.KeepsDrag = true;

    /// <summary>What lies below a place stands for other things from now on: the second of two quick taps isn't meant for them.</summary>
    public static void Renew(SceneObject place)
    {
        if (State.LastClick is ({ } clicked, var spot, var seen) && IsWithin(clicked, place)) State.LastClick = (null, spot, seen);
    }

    /// <summary>
    /// A tap must not buy or bet what has come over its target while the finger was on its way. The first of two quick ones may
    /// also close a window: the second is meant for what the first has hit, and not for what has come to light on that spot.
    /// </summary>
    internal static bool IsMeantForAnother(SceneObject? target, Vector2 at)
    {
        const float secondsOfDoubleTap = 0.4f, sameSpot = 24;
        // a row may come over its list, or a button over the ground that closes its window: there the player can mean either
        if (target?.Get<BoxCollider>() is { IsNew: true } && HitTest.At(at, out _, withNew: false)?.Object is { } before
            && PointerRouter.Live(before) != null && Taps.Answers(before) && !IsWithin(target, before.Parent)) return true;
        return State.LastClick is var (clicked, spot, seen) && !ReferenceEquals(clicked, target)
            && World.Current.Seen - seen < secondsOfDoubleTap && Vector2.Distance(at, spot) < sameSpot;
    }

    static bool IsWithin(SceneObject target, SceneObject? place)
    {
        for (SceneObject? at = target; at is not null; at = at.Parent)
            if (at == place) return true;
        return false;
    }

    static SceneObject? Living(SceneObject? found) => found == null ? null : found;
}

/// <summary>What the pointer does in the present frame.</summary>
sealed class PointerState
{
    public Vector2 Position, LastTouch;
    public bool Held, Pressed, Released, IsHeard, KeepsDrag;
    public Touch? Touch;
    public SceneObject? Over, Holder, Selected;
    public Action<SceneObject>? Tapped;

    /// <summary>Without a target when that stands for something else by now.</summary>
    public (SceneObject? Target, Vector2 At, double Seen)? LastClick;

    /// <summary>The camera through which the pointer last met something.</summary>
    public Camera? Camera;

    public void Tell(SceneObject target, string message, object? argument = null)
    {
        IsHeard = true;
        target.Send(message, argument);
        IsHeard = false;
    }
}
