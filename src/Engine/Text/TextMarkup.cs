using System.Globalization;

namespace Brightwin.Engine;

/// <summary>Which marks in a text change its look instead of being shown.</summary>
public enum TextMarkup
{
    None,

    /// <summary>"[rrggbb]" opens a colour, "[-]" closes it.</summary>
    Brackets,

    /// <summary>The tags b, i, color, size and voffset in angle brackets.</summary>
    Tags,
}

/// <summary>Keeps foreign words from acting as markup.</summary>
public static class Markup
{
    /// <summary>Takes no room, is never drawn, and ends what would be a tag.</summary>
    internal const char Joiner = '\u2060';

    /// <summary>A text that shows literally, whatever it holds, inside a marked-up one.</summary>
    public static string Escape(string text) =>
        text.AsSpan().IndexOfAny('[', '<') < 0 ? text : text.Replace("[", "[" + Joiner).Replace("<", "<" + Joiner);
}

/// <summary>The look that open tags give to the signs after them.</summary>
struct SignLook
{
    public Color? Color;
    public float Size;
    public float Rise;
    public bool Bold;
    public bool Italic;
}

/// <summary>Reads tags one after the other and remembers what is open.</summary>
sealed class MarkupReader
{
    readonly record struct Open(string Tag, SignLook Before);

    static readonly string[] names = ["b", "i", "color", "size", "voffset"];

    readonly Stack<Open> open = new();

    public SignLook Look;

    public void Start()
    {
        open.Clear();
        Look = new() { Size = 1 };
    }

    /// <summary>The length of the tag at the start of a text, after taking it in; 0 when there is none.</summary>
    public int Read(ReadOnlySpan<char> text, TextMarkup markup, float fontSize) => markup switch
    {
        TextMarkup.Brackets when text[0] == '[' => ReadBracket(text),
        TextMarkup.Tags when text[0] == '<' => ReadTag(text, fontSize),
        _ => 0,
    };

    int ReadBracket(ReadOnlySpan<char> text)
    {
        if (text.StartsWith("[-]"))
        {
            if (open.Count > 0) Look = open.Pop().Before;
            return 3;
        }
        if (text.Length < 8 || text[7] != ']' || !Color.TryParse(text[1..7], out var color)) return 0;

        open.Push(new("color", Look));
        Look.Color = color;
        return 8;
    }

    int ReadTag(ReadOnlySpan<char> text, float fontSize)
    {
        var end = text.IndexOf('>');
        if (end < 2) return 0;

        var tag = text[1..end];
        if (tag[0] == '/') return Close(tag[1..]) ? end + 1 : 0;

        var sign = tag.IndexOf('=');
        var name = NameOf(sign < 0 ? tag : tag[..sign]);
        var value = sign < 0 ? default : tag[(sign + 1)..].Trim('"');
        if (name is null) return 0;

        var before = Look;
        if (!Apply(name, value, fontSize))
        {
            Look = before;
            return 0;
        }

        open.Push(new(name, before));
        return end + 1;
    }

    bool Apply(string name, ReadOnlySpan<char> value, float fontSize)
    {
        switch (name)
        {
            case "b":
                Look.Bold = true;
                return value.IsEmpty;
            case "i":
                Look.Italic = true;
                return value.IsEmpty;
            case "color":
                if (!Color.TryParse(value, out var color)) return false;
                Look.Color = color;
                return true;
            case "size":
                if (!Number(value.TrimEnd('%'), out var size) || size <= 0) return false;
                Look.Size = value.EndsWith("%") ? size / 100 : size / fontSize;
                return true;
            default:
                if (!value.EndsWith("em") || !Number(value[..^2], out var rise)) return false;
                Look.Rise = rise;
                return true;
        }
    }

    bool Close(ReadOnlySpan<char> tag)
    {
        if (NameOf(tag) is not { } name) return false;
        if (open.Count > 0 && open.Peek().Tag == name) Look = open.Pop().Before;
        return true;
    }

    static string? NameOf(ReadOnlySpan<char> tag)
    {
        foreach (var name in names)
            if (tag.SequenceEqual(name)) return name;
        return null;
    }

    static bool Number(ReadOnlySpan<char> text, out float value) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out value);
}
