using System.Numerics;

namespace Brightwin.Engine;

/// <summary>Moves one value of an owner from where it is to an end value.</summary>
sealed class ValueTween<TOwner, T>(
    TOwner owner, float seconds, Func<TOwner, T> read, Action<TOwner, T> write, T to, Func<T, T, float, T> mix)
    : Tween(owner as EngineObject, seconds) where TOwner : class
{
    T from = default!;

    protected override void Begin() => from = read(owner);

    protected override void Show(float part) => write(owner, mix(from, to, part));
}

/// <summary>Values between two others; both ends are met exactly.</summary>
static class Mix
{
    public static readonly Func<float, float, float, float> Floats = static (from, to, part) => from * (1 - part) + to * part;

    public static readonly Func<double, double, float, double> Doubles = static (from, to, part) => from * (1 - part) + to * part;

    public static readonly Func<Vector3, Vector3, float, Vector3> Vectors = static (from, to, part) => from * (1 - part) + to * part;

    /// <summary>Degrees around each axis, the shorter way round.</summary>
    public static readonly Func<Vector3, Vector3, float, Vector3> ShortTurns = static (from, to, part) =>
        part == 1 ? to : from + new Vector3(Shorter(to.X - from.X), Shorter(to.Y - from.Y), Shorter(to.Z - from.Z)) * part;

    static float Shorter(float degrees) => MathF.IEEERemainder(degrees, 360);
}
