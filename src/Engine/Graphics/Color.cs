/*
 * Holds colours as floats with straight alpha and converts them to the packed bytes of a vertex.
 * Arithmetic does not limit the parts, so values above 1 last until Pack clamps them.
 */
using System.Globalization;
using System.Runtime.CompilerServices;

namespace Brightwin.Engine;

/// <summary>A colour of four parts from 0 to 1, not premultiplied.</summary>
public record struct Color(float R, float G, float B, float A = 1)
{
    public static Color White => new(1, 1, 1);

    public static Color Black => new(0, 0, 0);

    /// <summary>
    /// Equal to default(Color), where the constructor's alpha of 1 does not apply.
    /// </summary>
    public static Color Clear => new(0, 0, 0, 0);

    /// <summary>A colour from 0xRRGGBB.</summary>
    public static Color Rgb(int rgb, float alpha = 1) =>
        new((rgb >> 16 & 255) / 255f, (rgb >> 8 & 255) / 255f, (rgb & 255) / 255f, alpha);

    /// <summary>Reads 6 or 8 hexadecimal digits, with or without "#" before them.</summary>
    public static bool TryParse(ReadOnlySpan<char> text, out Color color)
    {
        if (text.StartsWith("#")) text = text[1..];
        color = default;
        if (text.Length is not (6 or 8)) return false;
        // This style refuses signs, spaces and a "0x" prefix; on failure the colour stays
        // transparent black.
        if (!uint.TryParse(text, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var value)) return false;

        var alpha = text.Length == 8 ? (value & 255) / 255f : 1;
        // Alpha comes last: "#ff800080" gives 0xff8000 after the shift, and alpha 128 / 255.
        color = Rgb((int)(text.Length == 8 ? value >> 8 : value), alpha);
        return true;
    }

    /// <summary>
    /// Blends unpremultiplied parts: halfway from White to Clear is grey 0.5 with alpha 0.5.
    /// </summary>
    public static Color Lerp(Color from, Color to, float t)
    {
        t = Math.Clamp(t, 0, 1);
        return new(from.R + (to.R - from.R) * t, from.G + (to.G - from.G) * t, from.B + (to.B - from.B) * t, from.A + (to.A - from.A) * t);
    }

    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    /// <summary>
    /// Scales alpha as well, unlike Shade.
    /// </summary>
    public static Color operator *(Color color, float factor) => new(color.R * factor, color.G * factor, color.B * factor, color.A * factor);

    /// <summary>Brighter or darker, with the same alpha.</summary>
    public readonly Color Shade(float factor) => new(R * factor, G * factor, B * factor, A);

    public readonly Color Fade(float alpha) => new(R, G, B, A * alpha);

    /// <summary>The colour as four premultiplied bytes, the way vertices hold it.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public readonly uint Pack()
    {
        // Alpha is clamped before it multiplies, or an alpha of 2 would brighten the colour. Red
        // at alpha 0.5 packs to 0x80000080, with red in the lowest byte.
        var alpha = Math.Clamp(A, 0, 1);
        return Part(R * alpha) | Part(G * alpha) << 8 | Part(B * alpha) << 16 | Part(alpha) << 24;
    }

    /// <summary>
    /// The cast cuts off decimals, so adding 0.5 rounds to the nearest: 0.5 becomes 128.
    /// </summary>
    static uint Part(float value) => (uint)(Math.Clamp(value, 0, 1) * 255 + 0.5f);
}
