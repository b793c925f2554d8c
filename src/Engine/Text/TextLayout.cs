using System.Numerics;
using System.Text;

namespace Brightwin.Engine;

public enum TextAlign { Left, Center, Right }

/// <summary>One sign in its place: the left end of its base line, in the units of the text.</summary>
struct PlacedSign
{
    public FontFace Face;
    public ushort Glyph;
    public bool Italic, HasColor, Space, Break;
    public Color Color;
    public float Advance, Indent, Size, Rise;
    public float X, Y;
}

/// <summary>
/// Measures a text and puts its signs in their places; needs no display. Setting a value costs nothing until the
/// next question, and an unchanged text is not measured again.
/// </summary>
public sealed partial class TextLayout
{
    readonly MarkupReader marks = new();
    char[] text = [];
    int length;
    string? asString = "";
    bool signsStale = true, placesStale = true;
    PlacedSign[] signs = [];
    int signCount;

    public string Text
    {
        get => asString ??= new(text, 0, length);
        set
        {
            value ??= "";
            if (SetText(value.AsSpan())) asString = value;
        }
    }

    public FontFace Font
    {
        get;
        set => Change(ref field, value, true);
    } = FontFace.SemiBold;

    /// <summary>Height of the font, in any unit; everything else is measured in the same.</summary>
    public float Size
    {
        get;
        set => Change(ref field, value, Markup == TextMarkup.Tags);
    } = 40;

    /// <summary>Room for a line; 0 = endless.</summary>
    public float Width
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Room for all lines when shrinking; 0 = endless.</summary>
    public float Height
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Goes on in the next line where the width ends.</summary>
    public bool Wrap
    {
        get;
        set => Change(ref field, value);
    } = true;

    /// <summary>0 = any number. Lines beyond it are left out, or avoided by shrinking.</summary>
    public int MaxLines
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Takes a smaller font until the text fits.</summary>
    public bool Shrink
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>The largest font that a shrinking text gets; 0 = its own size.</summary>
    public float MaxSize
    {
        get;
        set => Change(ref field, value);
    }

    public TextMarkup Markup
    {
        get;
        set => Change(ref field, value, true);
    }

    public TextAlign Align
    {
        get;
        set => Change(ref field, value);
    } = TextAlign.Center;

    /// <summary>The point of the text that lies at the origin: (0, 0) is the left lower corner, (1, 1) the right upper one.</summary>
    public Vector2 Pivot
    {
        get;
        set => Change(ref field, value);
    } = new(0.5f, 0.5f);

    /// <summary>From one line to the next, in font heights.</summary>
    public float LineSpacing
    {
        get;
        set => Change(ref field, value);
    } = 1.15f;

    /// <summary>Added between signs, in font heights.</summary>
    public float LetterSpacing
    {
        get;
        set => Change(ref field, value, true);
    }

    /// <summary>What the printed text covers.</summary>
    public Vector2 Measured
    {
        get
        {
            Update();
            return measured;
        }
    }

    public int LineCount
    {
        get
        {
            Update();
            return lineCount;
        }
    }

    /// <summary>The font height after shrinking.</summary>
    public float PrintedSize
    {
        get
        {
            Update();
            return printedSize;
        }
    }

    /// <summary>Pixel size and place of the last drawing: a text that moves is drawn in another way than a resting one.</summary>
    internal float DrawnSize { get; set; }

    internal Vector2 DrawnAt { get; set; }

    internal ReadOnlySpan<PlacedSign> Signs
    {
        get
        {
            Update();
            return signs.AsSpan(0, Math.Min(shownSigns, Revealed));
        }
    }

    /// <summary>How many signs are drawn; the others keep their room.</summary>
    public int Revealed { get; set; } = int.MaxValue;

    /// <summary>Sets a text without making a string; says whether it is another one.</summary>
    public bool SetText(ReadOnlySpan<char> value)
    {
        if (value.SequenceEqual(text.AsSpan(0, length))) return false;

        if (value.Length > text.Length) text = new char[Math.Max(16, value.Length * 2)];
        value.CopyTo(text);
        length = value.Length;
        asString = null;
        signsStale = true;
        return true;
    }

    void Change<T>(ref T field, T value, bool signsToo = false)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;

        field = value;
        placesStale = true;
        signsStale |= signsToo;
    }

    void Update()
    {
        if (!signsStale && !placesStale) return;

        if (signsStale) ReadSigns();
        Arrange();
        (signsStale, placesStale) = (false, false);
    }

    void ReadSigns()
    {
        if (signs.Length < length) signs = new PlacedSign[Math.Max(16, text.Length)];
        signCount = 0;
        marks.Start();
        var rest = text.AsSpan(0, length);
        var last = -1;
        FontFace? lastFace = null;
        while (!rest.IsEmpty)
        {
            var tag = marks.Read(rest, Markup, Size);
            if (tag > 0)
            {
                rest = rest[tag..];
                continue;
            }

            Rune.DecodeFromUtf16(rest, out var rune, out var used);
            rest = rest[used..];
            var code = rune.Value;
            if (IsUnseen(code)) continue;

            ref var sign = ref signs[signCount++];
            Fill(ref sign, code);
            if (sign.Face == lastFace && !sign.Break) signs[signCount - 2].Advance += lastFace.Kern(last, code) * sign.Size;
            (last, lastFace) = (code, sign.Break ? null : sign.Face);
        }
    }

    void Fill(ref PlacedSign sign, int code)
    {
        ref var look = ref marks.Look;
        var font = look.Bold && Font != FontFace.Icons ? FontFace.Bold : Font;
        var found = font.Find(code == '\t' || code == '\n' ? ' ' : code);
        sign = new()
        {
            Face = found.Face,
            Glyph = found.Glyph,
            Italic = look.Italic,
            HasColor = look.Color is not null,
            Color = look.Color ?? default,
            Size = look.Size,
            Rise = look.Rise,
            Break = code == '\n',
            // also after the wide spaces of other scripts
            Space = code is ' ' or '\t' or '\n' or 0x3000,
            Advance = code == '\n' ? 0 : (found.Advance + LetterSpacing) * look.Size,
            Indent = found.Indent * look.Size,
        };
    }

    static bool IsUnseen(int code) =>
        code is '\r' or 0x2060 or 0x200b or 0x200c or 0x200d or 0xfeff or (>= 0xfe00 and <= 0xfe0f);
}
