using System.Numerics;

namespace Brightwin.Engine;

/// <summary>Tweens that bring an object to another place, in the world or below its parent ("Local").</summary>
public static class MoveTweens
{
    public static Tween MoveTo(this SceneObject it, Vector3 target, float seconds) =>
        new ValueTween<SceneObject, Vector3>(it, seconds, static o => o.Position, static (o, v) => o.Position = v, target, Mix.Vectors).OnThisShape();

    public static Tween MoveLocalTo(this SceneObject it, Vector3 target, float seconds) =>
        new ValueTween<SceneObject, Vector3>(it, seconds, static o => o.LocalPosition, static (o, v) => o.LocalPosition = v, target, Mix.Vectors);

    public static Tween MoveLocalXTo(this SceneObject it, float x, float seconds) =>
        Axis(it, seconds, static o => o.LocalPosition.X, static (o, v) => o.LocalPosition = o.LocalPosition with { X = v }, x);

    public static Tween MoveLocalYTo(this SceneObject it, float y, float seconds) =>
        Axis(it, seconds, static o => o.LocalPosition.Y, static (o, v) => o.LocalPosition = o.LocalPosition with { Y = v }, y);

    /// <summary>Flies from where the object is through all points at an even pace, on a smooth bend or straight from point to point.</summary>
    public static Tween MoveAlong(this SceneObject it, IReadOnlyList<Vector3> points, float seconds, bool smooth = true) =>
        new ValueTween<SceneObject, Vector3>(it, seconds, static o => o.Position, static (o, v) => o.Position = v, default, Flight(points, smooth)).OnThisShape();

    /// <summary>Flies through all points, which lie in the space of the parent.</summary>
    public static Tween MoveLocalAlong(this SceneObject it, IReadOnlyList<Vector3> points, float seconds, bool smooth = true) =>
        new ValueTween<SceneObject, Vector3>(it, seconds, static o => o.LocalPosition, static (o, v) => o.LocalPosition = v, default, Flight(points, smooth));

    static Func<Vector3, Vector3, float, Vector3> Flight(IReadOnlyList<Vector3> points, bool smooth)
    {
        FlightPath? path = null;
        return (from, _, part) => (path ??= new([from, .. points], smooth)).At(part);
    }

    static Tween Axis(SceneObject it, float seconds, Func<SceneObject, float> read, Action<SceneObject, float> write, float to) =>
        new ValueTween<SceneObject, float>(it, seconds, read, write, to, Mix.Floats);
}
