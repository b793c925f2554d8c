using System.Globalization;

namespace Brightwin.Desktop;

/// <summary>The words after a command: plain ones in order, and options such as --seed 5 or --natural.</summary>
public sealed class Arguments(string[] words)
{
    readonly List<string> left = [.. words];

    /// <summary>The next plain word. Take the options before the plain words.</summary>
    public string Word(string meaning)
    {
        if (left.Count == 0 || left[0].StartsWith("--")) throw new ArgumentException($"{meaning} isn't given.");
        var word = left[0];
        left.RemoveAt(0);
        return word;
    }

    /// <summary>The next plain word, or the default when there is none.</summary>
    public string Word(string meaning, string whenMissing) => left.Count == 0 ? whenMissing : Word(meaning);

    /// <summary>Whether an option without value is given.</summary>
    public bool Flag(string name) => left.Remove("--" + name);

    /// <summary>The value of an option, or the default when it isn't given.</summary>
    public T Option<T>(string name, T whenMissing) where T : IParsable<T>
    {
        var text = Take(name);
        if (text is null) return whenMissing;
        return T.TryParse(text, CultureInfo.InvariantCulture, out var value) ? value : throw new ArgumentException($"--{name} can't be \"{text}\".");
    }

    public T Choice<T>(string name, T whenMissing) where T : struct, Enum =>
        Take(name) is { } text ? ParseName<T>(text) : whenMissing;

    /// <summary>The variant of the game that --variant names, else the shipped one.</summary>
    public string Variant()
    {
        var name = Option("variant", GameVariant.Shipped);
        var known = GameVariant.NamesIn(ContentFolder.Own).ToList();
        return known.Contains(name) ? name : throw new ArgumentException($"There is no variant \"{name}\". Known: {string.Join(", ", known)}.");
    }

    /// <summary>The size of the display that --size asks for.</summary>
    public (int Width, int Height) Size(string whenMissing = "1280x720")
    {
        var text = Option("size", whenMissing);
        var sides = text.Split('x');
        if (sides.Length == 2 && Pixels(sides[0]) is { } width && Pixels(sides[1]) is { } height) return (width, height);
        throw new ArgumentException($"--size can't be \"{text}\": it is two numbers from 16 to 8192, such as 1280x720.");
    }

    /// <summary>A value by its name, with a message that lists the names when it is unknown.</summary>
    public static T ParseName<T>(string text) where T : struct, Enum
    {
        if (Enum.TryParse<T>(text, ignoreCase: true, out var value) && Enum.IsDefined(value)) return value;
        throw new ArgumentException($"There is no {typeof(T).Name} \"{text}\". Known: {string.Join(", ", Enum.GetNames<T>())}.");
    }

    /// <summary>Complains about whatever nobody asked for.</summary>
    public void End()
    {
        if (left.Count > 0) throw new ArgumentException($"\"{left[0]}\" is not understood here.");
    }

    static int? Pixels(string text) =>
        int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out var pixels) && pixels is >= 16 and <= 8192 ? pixels : null;

    string? Take(string name)
    {
        var at = left.IndexOf("--" + name);
        if (at < 0) return null;
        if (at + 1 >= left.Count) throw new ArgumentException($"--{name} needs a value.");
        var value = left[at + 1];
        left.RemoveRange(at, 2);
        return value;
    }
}
