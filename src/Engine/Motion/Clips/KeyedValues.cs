/*
 * Turns texts of "time:value" words into keys sorted by time, and tells which colour or picture
 * holds at a moment. KeyedText.Read splits and checks the words, the constructors sort the keys
 * through InOrder, and the At methods search them from the front. They rely on that order and on
 * at least one key, which Read ensures by throwing on an empty text. Curve.Parse reads its numbers
 * through the same helper.
 */
using System.Globalization;

namespace Brightwin.Engine;

/// <summary>Colours over time, one running into the next.</summary>
public sealed class ColorCurve((float Time, Color Color)[] keys)
{
    readonly (float Time, Color Color)[] keys = KeyedText.InOrder(keys);

    public float Length => keys[^1].Time;

    public Color At(float time)
    {
        if (time <= keys[0].Time) return keys[0].Color;
        if (time >= keys[^1].Time) return keys[^1].Color;
        // Time now lies strictly between the first and last key, so the search ends inside the
        // array. It passes keys that share a time, so the two chosen always differ in time and the
        // division is never by zero.
        var next = 1;
        while (keys[next].Time <= time) next++;
        var (a, b) = (keys[next - 1], keys[next]);
        return Color.Lerp(a.Color, b.Color, (time - a.Time) / (b.Time - a.Time));
    }

    /// <summary>Reads "0:#FFFFFF 0.5:#FF000080".</summary>
    public static ColorCurve Parse(string text) => new(KeyedText.Read(text, "a colour like #FF8800", static word =>
        (Color.TryParse(word, out var color) && word.StartsWith('#'), color)));
}

/// <summary>Pictures over time, each shown until the next one.</summary>
public sealed class SpriteFrames((float Time, string Name)[] keys)
{
    readonly (float Time, string Name)[] keys = KeyedText.InOrder(keys);

    public float Length => keys[^1].Time;

    public string At(float time)
    {
        // A time before the first key shows the first picture. With "0:coin_1 0.1:coin_2", 0.05
        // gives coin_1 and 0.1 already coin_2.
        var shown = 0;
        while (shown < keys.Length - 1 && keys[shown + 1].Time <= time) shown++;
        return keys[shown].Name;
    }

    /// <summary>Reads "0:coin_1 0.1:coin_2".</summary>
    public static SpriteFrames Parse(string text) => new(KeyedText.Read(text, "the name of a picture", static word => (word != "", word)));
}

/// <summary>Reads texts of the form "time:value time:value".</summary>
static class KeyedText
{
    public static (float Time, T Value)[] Read<T>(string text, string wanted, Func<string, (bool Good, T Value)> read)
    {
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
        if (words.Length == 0) throw new FormatException($"\"{text}\" has no keys: write time:value, where the value is {wanted}.");
        return Array.ConvertAll(words, word =>
        {
            var at = word.IndexOf(':');
            // Splits at the first colon only; a word that starts with one has no time and is
            // refused.
            if (at > 0 && Number(word[..at]) is (true, var time) && read(word[(at + 1)..]) is (true, var value)) return (time, value);
            throw new FormatException($"\"{word}\" is no key: write time:value, where the value is {wanted}.");
        });
    }

    /// <summary>
    /// The invariant culture reads "0.5" alike on every machine. NaN and infinity are refused, as
    /// they would spoil sorting and blending.
    /// </summary>
    public static (bool Good, float Value) Number(string text) =>
        (float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) && float.IsFinite(number), number);

    /// <summary>
    /// Sorts into a new array; keys of equal time keep their written order.
    /// </summary>
    public static (float Time, T Value)[] InOrder<T>((float Time, T Value)[] keys) => [.. keys.OrderBy(static k => k.Time)];
}
