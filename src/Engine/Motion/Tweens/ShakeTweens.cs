using System.Numerics;

namespace Brightwin.Engine;

/// <summary>Tweens that push an object about and bring it back to where it was.</summary>
public static class ShakeTweens
{
    /// <summary>Knocks the object off its place; it swings back and forth until it rests.</summary>
    /// <param name="it">The object.</param>
    /// <param name="push">How far the first swing goes.</param>
    /// <param name="seconds">Time until it rests.</param>
    /// <param name="vibrato">Swings a second.</param>
    /// <param name="elasticity">How far it swings to the other side, 0 to 1.</param>
    /// <param name="snapping">Keeps to whole units.</param>
    public static Tween PunchPosition(this SceneObject it, Vector3 push, float seconds, int vibrato = 10, float elasticity = 1, bool snapping = false) =>
        Place(it, seconds, Swing(push, seconds, vibrato, elasticity, snapping));

    public static Tween PunchScale(this SceneObject it, Vector3 push, float seconds, int vibrato = 10, float elasticity = 1) =>
        Size(it, seconds, Swing(push, seconds, vibrato, elasticity));

    public static Tween PunchRotation(this SceneObject it, Vector3 degrees, float seconds, int vibrato = 10, float elasticity = 1) =>
        Angle(it, seconds, Swing(degrees, seconds, vibrato, elasticity));

    /// <summary>Shakes the object about its place.</summary>
    /// <param name="it">The object.</param>
    /// <param name="strength">How far it goes on each axis.</param>
    /// <param name="seconds">Time until it rests.</param>
    /// <param name="vibrato">Swings a second.</param>
    /// <param name="randomness">0 shakes along one line, 180 all over the place.</param>
    /// <param name="snapping">Keeps to whole units.</param>
    /// <param name="fadeOut">Lets the shaking die away instead of stopping at its height.</param>
    public static Tween ShakePosition(this SceneObject it, Vector3 strength, float seconds, int vibrato = 10, float randomness = 90, bool snapping = false, bool fadeOut = true) =>
        Place(it, seconds, Shake(strength, seconds, vibrato, randomness, fadeOut, snapping)).Ease(Ease.Linear);

    public static Tween ShakeRotation(this SceneObject it, Vector3 degrees, float seconds, int vibrato = 10, float randomness = 90, bool fadeOut = true) =>
        Angle(it, seconds, Shake(degrees, seconds, vibrato, randomness, fadeOut)).Ease(Ease.Linear);

    static Tween Place(SceneObject it, float seconds, Func<float, Vector3> offset) =>
        new ValueTween<SceneObject, Vector3>(it, seconds, static o => o.LocalPosition, static (o, v) => o.LocalPosition = v, default, About(offset));

    static Tween Size(SceneObject it, float seconds, Func<float, Vector3> offset) =>
        new ValueTween<SceneObject, Vector3>(it, seconds, static o => o.LocalScale, static (o, v) => o.LocalScale = v, default, About(offset));

    static Tween Angle(SceneObject it, float seconds, Func<float, Vector3> offset) =>
        new ValueTween<SceneObject, Vector3>(it, seconds, static o => o.LocalRotation, static (o, v) => o.LocalRotation = v, default, About(offset));

    static Func<Vector3, Vector3, float, Vector3> About(Func<float, Vector3> offset) =>
        (from, _, part) => part is <= 0 or >= 1 ? from : from + offset(part);

    static Func<float, Vector3> Swing(Vector3 push, float seconds, int vibrato, float elasticity, bool snapping = false)
    {
        var swings = Swings(vibrato, seconds);
        return part =>
        {
            var height = MathF.Sin(MathF.PI * swings * part);
            if (height < 0) height *= elasticity;
            // full height at the top of the first swing, none at the end
            var top = 0.5f / swings;
            return Snap(push * (height * Math.Min(1, (1 - part) / (1 - top))), snapping);
        };
    }

    static Func<float, Vector3> Shake(Vector3 strength, float seconds, int vibrato, float randomness, bool fadeOut, bool snapping = false)
    {
        var stops = new Vector3[Swings(vibrato, seconds) + 1];
        var side = new Vector3(Chance.Range(0, 2) * 2 - 1, Chance.Range(0, 2) * 2 - 1, Chance.Range(0, 2) * 2 - 1);
        for (var i = 1; i < stops.Length - 1; i++)
        {
            var fade = fadeOut ? 1 - (i - 1) / (float)(stops.Length - 2) : 1;
            stops[i] = strength * side * fade * new Vector3(Part(randomness), Part(randomness), Part(randomness));
            side = -side;
        }
        return part =>
        {
            var at = part * (stops.Length - 1);
            var last = Math.Min((int)at, stops.Length - 2);
            return Snap(Vector3.Lerp(stops[last], stops[last + 1], Ease.QuadInOut.At(at - last)), snapping);
        };
    }

    static int Swings(int vibrato, float seconds) => Math.Max(2, (int)MathF.Round(vibrato * seconds));

    static float Part(float randomness) => 1 - Chance.Value * Math.Clamp(randomness, 0, 180) / 180;

    static Vector3 Snap(Vector3 offset, bool on) =>
        on ? new(MathF.Round(offset.X), MathF.Round(offset.Y), MathF.Round(offset.Z)) : offset;
}
