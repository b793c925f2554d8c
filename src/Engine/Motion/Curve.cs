using System.Numerics;

namespace Brightwin.Engine;

/// <summary>A value over time, drawn through keys. Before the first key and after the last one it stays level.</summary>
public sealed class Curve
{
    readonly Vector2[] keys;
    readonly float[]? slopes;

    /// <param name="keys">Time and value of each key, in any order.</param>
    /// <param name="smooth">Rounds the corners at the keys; it never swings past them.</param>
    public Curve(Vector2[] keys, bool smooth = false)
    {
        if (keys.Length == 0) throw new ArgumentException("A curve needs at least one key.");
        this.keys = [.. keys.OrderBy(static k => k.X)];
        if (smooth) slopes = SlopesOf(this.keys);
    }

    /// <summary>A straight curve, written as time and value in turn.</summary>
    public static Curve Line(float fromTime, float fromValue, float toTime, float toValue) =>
        new([new(fromTime, fromValue), new(toTime, toValue)]);

    public IReadOnlyList<Vector2> Keys => keys;

    public bool IsSmooth => slopes is not null;

    /// <summary>Time of the last key.</summary>
    public float Length => keys[^1].X;

    public float At(float time)
    {
        if (time <= keys[0].X) return keys[0].Y;
        if (time >= keys[^1].X) return keys[^1].Y;
        var next = 1;
        while (keys[next].X <= time) next++;

        var (a, b) = (keys[next - 1], keys[next]);
        var width = b.X - a.X;
        var t = (time - a.X) / width;
        if (slopes is null) return a.Y + (b.Y - a.Y) * t;

        var t2 = t * t;
        var t3 = t2 * t;
        return (2 * t3 - 3 * t2 + 1) * a.Y + (t3 - 2 * t2 + t) * width * slopes[next - 1]
            + (3 * t2 - 2 * t3) * b.Y + (t3 - t2) * width * slopes[next];
    }

    // Level at peaks and valleys, else the gentler of what both neighbours ask for.
    static float[] SlopesOf(Vector2[] keys)
    {
        var slopes = new float[keys.Length];
        for (var i = 1; i < keys.Length - 1; i++)
        {
            var (before, after) = (Steepness(keys[i - 1], keys[i]), Steepness(keys[i], keys[i + 1]));
            if (before * after > 0) slopes[i] = 2 * before * after / (before + after);
        }
        return slopes;
    }

    static float Steepness(Vector2 a, Vector2 b) => b.X > a.X ? (b.Y - a.Y) / (b.X - a.X) : 0;

    /// <summary>Reads "0:1 0.5:0": time and value of each key. The word "smooth" anywhere rounds the corners.</summary>
    public static Curve Parse(string text)
    {
        var smooth = text.Contains("smooth");
        var read = KeyedText.Read(smooth ? text.Replace("smooth", "") : text, "a number", KeyedText.Number);
        return new Curve(Array.ConvertAll(read, static k => new Vector2(k.Time, k.Value)), smooth);
    }

    public override string ToString() =>
        (IsSmooth ? "smooth " : "") + string.Join(' ', keys.Select(static k => FormattableString.Invariant($"{k.X:G7}:{k.Y:G7}")));
}
