/*
 * Mixes and shades colours channel by channel. Lighter and Darker are a Mix with white or black
 * that has the colour's own alpha, so transparency stays as it was. Their text versions read the
 * colour with Of and write it back as "#aarrggbb", which Of can read again.
 */
using SkiaSharp;

namespace Brightwin.Painting;

/// <summary>Colour arithmetic in the words painters use.</summary>
static class Tint
{
    public static SKColor Mix(SKColor a, SKColor b, float share) => new(
        Blend(a.Red, b.Red, share),
        Blend(a.Green, b.Green, share),
        Blend(a.Blue, b.Blue, share),
        Blend(a.Alpha, b.Alpha, share));

    public static SKColor Lighter(this SKColor colour, float share) => Mix(colour, SKColors.White.WithAlpha(colour.Alpha), share);

    /// <summary>Lighter without turning pale: strong channels grow more than weak ones.</summary>
    public static SKColor Brighter(this SKColor colour, float share)
    {
        // The room left up to 255 is used by 15% for a channel of 0 and fully near 255. With a
        // share of 0.5, 200 becomes 222 and 50 becomes 82, where Lighter would give 227 and 152.
        byte Grow(byte channel) => (byte)(channel + (255 - channel) * share * (0.15f + 0.85f * channel / 255f));
        return new(Grow(colour.Red), Grow(colour.Green), Grow(colour.Blue), colour.Alpha);
    }

    public static SKColor Darker(this SKColor colour, float share) => Mix(colour, SKColors.Black.WithAlpha(colour.Alpha), share);

    /// <summary>The same colour, see-through: 0 is invisible, 1 is solid.</summary>
    public static SKColor Faded(this SKColor colour, float opacity) => colour.WithAlpha((byte)(Math.Clamp(opacity, 0, 1) * 255));

    public static string Lighter(this string hex, float share) => Of(hex).Lighter(share).ToString();

    public static string Darker(this string hex, float share) => Of(hex).Darker(share).ToString();

    public static SKColor Of(string hex) =>
        SKColor.TryParse(hex, out var colour) ? colour : throw new FormatException($"'{hex}' is no colour: expected #RRGGBB");

    /// <summary>
    /// Expects a share from 0 to 1 and cuts off fractions: halfway from 0 to 255 is 127.
    /// </summary>
    static byte Blend(byte a, byte b, float share) => (byte)(a + (b - a) * share);
}
