using System.Collections.Concurrent;
using SkiaSharp;

namespace Brightwin.Engine;

/// <summary>A sign of a typeface: its number there, the way to the next one and the room before it, in font heights.</summary>
sealed record FontSign(FontFace Face, ushort Glyph, float Advance, float Indent = 0);

/// <summary>A typeface with its measures. Signs that it lacks come from the machine's other fonts. Any thread may use it.</summary>
public sealed class FontFace
{
    static readonly ConcurrentDictionary<SKTypeface, FontFace> faces = new();
    static int count;

    readonly ConcurrentDictionary<int, FontSign> signs = new();
    readonly FontSign?[] plainSigns = new FontSign?[128];
    readonly FontKerning kerning;
    readonly SKFont measure;
    readonly float digit;

    FontFace(SKTypeface typeface)
    {
        Typeface = typeface;
        Id = Interlocked.Increment(ref count);
        kerning = new(typeface);
        measure = new(typeface, 1000) { Hinting = SKFontHinting.None, Subpixel = true, LinearMetrics = true };
        digit = AdvanceOf(measure.GetGlyph('0'));
        CapHeight = measure.Metrics.CapHeight is > 0 and var height ? height / 1000 : 0.7f;
    }

    public static FontFace Regular => Of(Fonts.Regular);

    public static FontFace Medium => Of(Fonts.Medium);

    public static FontFace SemiBold => Of(Fonts.SemiBold);

    public static FontFace Bold => Of(Fonts.Bold);

    public static FontFace Icons => Of(Fonts.Icons);

    /// <summary>All that texts have needed so far, the first one first.</summary>
    public static IReadOnlyList<FontFace> InUse => [.. faces.Values.OrderBy(face => face.Id)];

    public SKTypeface Typeface { get; }

    public string Name => $"{Typeface.FamilyName} {(SKFontStyleWeight)Typeface.FontWeight}";

    /// <summary>Whether it is one of the machine's own, for signs that the game's typefaces lack.</summary>
    public bool IsBorrowed => !Fonts.IsOurs(Typeface);

    /// <summary>Height of a capital letter, in font heights.</summary>
    public float CapHeight { get; }

    internal int Id { get; }

    public static FontFace Of(SKTypeface typeface) => faces.GetOrAdd(typeface, face => new(face));

    internal FontSign Find(int code)
    {
        if ((uint)code >= 128) return signs.TryGetValue(code, out var known) ? known : signs.GetOrAdd(code, Look);

        return plainSigns[code] ??= signs.GetOrAdd(code, Look);
    }

    /// <summary>How much closer or farther two neighbours stand, in font heights.</summary>
    internal float Kern(int first, int second) => kerning.Between(first, second);

    internal SKPath? Outline(ushort glyph, float size)
    {
        using var font = new SKFont(Typeface, size) { Hinting = SKFontHinting.None, Subpixel = true };
        return font.GetGlyphPath(glyph);
    }

    FontSign Look(int code)
    {
        var glyph = measure.GetGlyph(code);
        var advance = AdvanceOf(glyph);
        // equally wide figures keep a running number from trembling
        if (code is >= '0' and <= '9' && glyph != 0) return new(this, glyph, digit, (digit - advance) / 2);
        if (glyph != 0) return new(this, glyph, advance);

        var other = InstalledFonts.With(code);
        return other is null || other == Typeface ? new(this, 0, advance) : Of(other).Find(code);
    }

    float AdvanceOf(ushort glyph)
    {
        Span<float> widths = stackalloc float[1];
        lock (measure) measure.GetGlyphWidths([glyph], widths, []);
        return widths[0] / 1000;
    }
}
