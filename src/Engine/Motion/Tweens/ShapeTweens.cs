using System.Numerics;
using System.Runtime.CompilerServices;

namespace Brightwin.Engine;

/// <summary>
/// Tweens that scale or turn an object below its parent. A bare "new(...)" as their value means a vector, hence the
/// priorities.
/// </summary>
public static class ShapeTweens
{
    [OverloadResolutionPriority(1)]
    public static Tween ScaleTo(this SceneObject it, Vector3 scale, float seconds) =>
        new ValueTween<SceneObject, Vector3>(it, seconds, static o => o.LocalScale, static (o, v) => o.LocalScale = v, scale, Mix.Vectors);

    public static Tween ScaleTo(this SceneObject it, float scale, float seconds) => it.ScaleTo(new Vector3(scale), seconds);

    /// <summary>Turns to an angle the shorter way round; degrees around each axis.</summary>
    [OverloadResolutionPriority(1)]
    public static Tween TurnTo(this SceneObject it, Vector3 degrees, float seconds) => Turn(it, degrees, seconds, Mix.ShortTurns);

    public static Tween TurnTo(this SceneObject it, float degrees, float seconds) => it.TurnTo(Flat(it, degrees), seconds);

    /// <summary>Turns to an angle and counts whole turns: from 0 to 720 goes round twice.</summary>
    [OverloadResolutionPriority(1)]
    public static Tween SpinTo(this SceneObject it, Vector3 degrees, float seconds) => Turn(it, degrees, seconds, Mix.Vectors);

    public static Tween SpinTo(this SceneObject it, float degrees, float seconds) => it.SpinTo(Flat(it, degrees), seconds);

    /// <summary>Turns on by an angle from where the object stands when the movement begins.</summary>
    [OverloadResolutionPriority(1)]
    public static Tween TurnBy(this SceneObject it, Vector3 degrees, float seconds) =>
        Turn(it, degrees, seconds, static (from, by, part) => from + by * part);

    public static Tween TurnBy(this SceneObject it, float degrees, float seconds) => it.TurnBy(new Vector3(0, 0, degrees), seconds);

    static Vector3 Flat(SceneObject it, float degrees) => it.LocalRotation with { Z = degrees };

    static Tween Turn(SceneObject it, Vector3 degrees, float seconds, Func<Vector3, Vector3, float, Vector3> mix) =>
        new ValueTween<SceneObject, Vector3>(it, seconds, static o => o.LocalRotation, static (o, v) => o.LocalRotation = v, degrees, mix);
}
