using System.Collections.Concurrent;
using System.Globalization;
using System.Numerics;
using System.Reflection;

namespace Brightwin.Engine;

/// <summary>Turns the texts of content files into values of the wanted types.</summary>
sealed class ValueReader(Faults faults)
{
    /// <summary>A longer enumeration isn't told in full.</summary>
    const int MostListed = 20;

    static readonly ConcurrentDictionary<Type, Func<string, object>?> parsers = new();
    static readonly char[]? blanks = null;

    public float Float(string text, ContentPlace place)
    {
        if (float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number)) return number;
        faults.Add(place, $"'{text}' is not a number");
        return 0;
    }

    /// <summary>Numbers with blanks between them; the answer always has the least count.</summary>
    public float[] Floats(string text, ContentPlace place, int least, int most)
    {
        var words = text.Split(blanks, StringSplitOptions.RemoveEmptyEntries);
        if (words.Length < least || words.Length > most)
        {
            faults.Add(place, $"'{text}' is not {(least == most ? least : $"{least} to {most}")} numbers");
            return new float[least];
        }
        return Array.ConvertAll(words, w => Float(w, place));
    }

    /// <summary>Reads what a slot takes: one value, or a list with blanks between the items.</summary>
    public object? Read(Slot slot, string text, ContentPlace place) =>
        slot.IsList ? slot.MakeList(Items(slot, text, place)) : Read(slot, slot.Type, text, place);

    /// <summary>The items of a list: words, vectors with commas between them, or the lines of a text that fills several, so that they can hold blanks.</summary>
    public List<object?> Items(Slot slot, string text, ContentPlace place)
    {
        var byLine = slot.Item == typeof(string) && text.Trim().Contains('\n');
        var byComma = slot.Item == typeof(Vector2) || slot.Item == typeof(Vector3) || slot.Item == typeof(Vector4);
        var items = text.Split(byLine ? ['\n'] : byComma ? [','] : blanks, StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
        return items.Select(item => Read(slot, slot.Item, item, place)).ToList();
    }

    object? Read(Slot slot, Type type, string text, ContentPlace place)
    {
        if (type == typeof(string)) return Text(slot, text, place);
        if (type == typeof(float)) return Float(text, place);
        if (type == typeof(bool)) return text == "true" || (text != "false" && Wrong(false, "true or false"));
        if (type.IsEnum) return Enumeration(slot, type, text, place);
        if (type == typeof(Vector2)) return Floats(text, place, 1, 2) is var v ? new Vector2(v[0], v[^1]) : default;
        if (type == typeof(Vector3)) return Vector(Floats(text, place, 1, 3));
        if (type == typeof(Vector4)) return Floats(text, place, 4, 4) is var w ? new Vector4(w[0], w[1], w[2], w[3]) : default;
        if (type == typeof(Color)) return text.StartsWith('#') && Color.TryParse(text, out var color) ? color : Wrong(Color.White, "a colour like #RRGGBB or #RRGGBBAA");
        if (Parser(type) is { } parse)
        {
            try
            {
                return parse(text);
            }
            catch (Exception e) when (e is FormatException or OverflowException or ArgumentException)
            {
                faults.Add(place, $"{slot.Name}: {(type.Assembly == typeof(int).Assembly ? $"'{text}' is not {Kind(type)}" : e.Message)}");
                return type.IsValueType ? Activator.CreateInstance(type) : null;
            }
        }
        if (slot.IsRecord) return Asset(slot, type, text, place);
        faults.Add(place, $"{slot.Name}: a content file cannot give a {type.Name}");
        return null;

        T Wrong<T>(T instead, string wanted)
        {
            faults.Add(place, $"{slot.Name}: '{text}' is not {wanted}");
            return instead;
        }
    }

    /// <summary>What a value of that type is called in a message.</summary>
    public static string Kind(Type type) => type switch
    {
        _ when type == typeof(DateTime) => "a date",
        _ when type == typeof(TimeSpan) => "a length of time",
        _ when type == typeof(float) || type == typeof(double) || type == typeof(decimal) => "a number",
        { IsPrimitive: true } when type != typeof(bool) => "a whole number",
        _ => "of the kind " + type.Name,
    };

    static Vector3 Vector(float[] v) => v.Length == 1 ? new(v[0]) : new(v[0], v[1], v.Length > 2 ? v[2] : 0);

    /// <summary>"@key" stands for a text of the language table; other names are looked up where the field says what it names.</summary>
    string Text(Slot slot, string text, ContentPlace place)
    {
        if (text.StartsWith('@'))
        {
            var key = text[1..];
            if (Texts.Find(key) is { } found) return found;
            faults.Add(place, $"{slot.Name}: there is no text @{key}{Faults.Near(key, Texts.Keys)}");
        }
        else if (text != "" && slot.Names is { } kind && KnownNames.Fault(kind, text) is { } fault) faults.Add(place, $"{slot.Name}: {fault}");
        return text;
    }

    object Enumeration(Slot slot, Type type, string text, ContentPlace place)
    {
        if (text != "" && !char.IsDigit(text[0]) && text[0] != '-' && Enum.TryParse(type, text.Replace('|', ','), out var value)) return value;
        var names = Enum.GetNames(type);
        faults.Add(place, $"{slot.Name}: {type.Name} has no {text}{Faults.Near(text, names, names.Length > MostListed ? "" : $"; it has {string.Join(", ", names)}")}");
        return Activator.CreateInstance(type)!;
    }

    object? Asset(Slot slot, Type type, string path, ContentPlace place)
    {
        if (path == "none") return null;
        if (Resources.Load(type, path) is { } found) return found;
        if (type == typeof(Waveform)) return Silence(slot, path, place);
        faults.Add(place, DataAssets.Load(path) is { } other ? $"{slot.Name}: {path}.xml is a {other.GetType().Name}, not a {type.Name}" : $"{slot.Name}: there is no {type.Name} at {path}");
        return null;
    }

    // where nobody makes sounds, the game is a silent one; else the name is wrong
    Waveform? Silence(Slot slot, string path, ContentPlace place)
    {
        if (KnownNames.Fault("sound", path) is not { } fault) return new Waveform([], name: path);
        faults.Add(place, $"{slot.Name}: {fault}");
        return null;
    }

    /// <summary>True for types that are written as one text: numbers, dates and classes with a static Parse.</summary>
    public static bool CanParse(Type type) => Parser(type) is not null;

    static Func<string, object>? Parser(Type type) => parsers.GetOrAdd(type, static type =>
    {
        if (type.GetMethod("Parse", BindingFlags.Public | BindingFlags.Static, [typeof(string), typeof(IFormatProvider)]) is { } withCulture)
            return text => withCulture.Invoke(null, BindingFlags.DoNotWrapExceptions, null, [text, CultureInfo.InvariantCulture], null)!;
        if (type.GetMethod("Parse", BindingFlags.Public | BindingFlags.Static, [typeof(string)]) is { } plain)
            return text => plain.Invoke(null, BindingFlags.DoNotWrapExceptions, null, [text], null)!;
        return null;
    });
}
