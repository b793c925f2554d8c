/*
 * Turns an amount into a short text by counting its whole digits: each three beyond the first
 * three lead one entry further in the tiers, which hold letter and colour. Abbreviate divides by
 * the tier's power of ten, keeps the decimals that the significant digits leave room for, and lets
 * Suffix add the letter. GetMetricColor finds its tier in the same way, so its colour matches the
 * letter in the text.
 */
using System.Globalization;

namespace Brightwin;

/// <summary>Shortens large amounts: 12345 reads 12.3K.</summary>
public static class MetricSystem
{
    /// <summary>Letter and colour for each three digits more.</summary>
    static readonly IReadOnlyList<(string Letter, string Color)> tiers =
    [
        ("", "000000"), ("K", "aca4f4"), ("M", "7bdaff"), ("B", "b6ffac"), ("T", "ebff43"), ("q", "ff9854"), ("Q", "fe615e"), ("s", "ff9cc7"), ("S", "c6c6c6"),
    ];

    /// <param name="round">Rounds halves to the even neighbour; otherwise digits are cut off.</param>
    /// <param name="maxValueWithoutAbbr">Amounts below it are written in full.</param>
    /// <param name="useRichText">Colours the letter for canvas texts instead of labels.</param>
    public static string Abbreviate(decimal number, int maxSigFigs = 3, bool round = true, bool useColor = true, decimal maxValueWithoutAbbr = 0,
        bool useRichText = false, bool withSpaces = false, bool toWhole = false)
    {
        if (number == 0) return "0";
        // With the default limit of 0 this takes the negative amounts, in which CountDigits would
        // find no digits.
        if (number < maxValueWithoutAbbr) return number.ToString("###", CultureInfo.InvariantCulture);

        var digits = CountDigits(number);
        var tier = TierOf(digits);
        var whole = digits - 3 * tier;
        // Trailing zeros don't count as significant: 12345 has 2 whole digits and gets 3 - 2 = 1
        // decimal, while 12000 has only 2 significant digits and gets none.
        var decimals = Math.Max(Math.Min(digits - CountTrailingZeros(number), maxSigFigs) - whole, 0);
        var scaled = number / PowerOfTen(3 * tier);
        scaled = round ? Math.Round(scaled, decimals) : Cut(scaled, decimals);
        if (toWhole) scaled = decimal.Truncate(scaled);

        // The # places drop zeros that rounding leaves: 1001 is scaled to 1.001, rounded to 1.00
        // and reads 1K.
        return scaled.ToString("0." + new string('#', decimals), CultureInfo.InvariantCulture) + Suffix(tier, useColor, useRichText, withSpaces);
    }

    /// <summary>The colour that an amount's letter has; white for 0.</summary>
    public static Color GetMetricColor(decimal number)
    {
        return number == 0 ? Color.White : HexToColor(tiers[TierOf(CountDigits(number))].Color);
    }

    /// <summary>A colour from six hexadecimal digits.</summary>
    public static Color HexToColor(string hex) =>
        Color.TryParse(hex, out var color) ? color : throw new FormatException($"Expected a colour such as 7BDAFF, found \"{hex}\".");

    public static string ColorToHex(Color color)
    {
        // Clamped first, so that each part fits two digits: 0.5 gives 127.5, which rounds to 128
        // and reads 80.
        static int Part(float part) => (int)MathF.Round(Math.Clamp(part, 0, 1) * 255);
        return $"{Part(color.R):X2}{Part(color.G):X2}{Part(color.B):X2}";
    }

    static string Suffix(int tier, bool useColor, bool useRichText, bool withSpaces)
    {
        if (tier == 0) return "";
        var (letter, color) = tiers[tier];
        if (withSpaces) letter = " " + letter;
        if (!useColor) return letter;
        return useRichText ? $"<color=#{color}>{letter}</color>" : $"[{color}]{letter}[-]";
    }

    /// <summary>
    /// Three digits give tier 0 and four give tier 1. Beyond 27 digits the last tier stays, with
    /// more whole digits before its letter; an amount below 1 has no digits and gets tier 0.
    /// </summary>
    static int TierOf(int digits) => Math.Clamp((digits - 1) / 3, 0, tiers.Count - 1);

    static int CountDigits(decimal number)
    {
        var digits = 0;
        for (var rest = number; rest >= 1; rest /= 10) digits++;
        return digits;
    }

    static int CountTrailingZeros(decimal number)
    {
        var zeros = 0;
        for (var rest = number; rest >= 1 && rest % 10 == 0; rest /= 10) zeros++;
        return zeros;
    }

    static decimal Cut(decimal number, int decimals) => decimal.Truncate(number * PowerOfTen(decimals)) / PowerOfTen(decimals);

    static decimal PowerOfTen(int power)
    {
        var result = 1m;
        for (var i = 0; i < power; i++) result *= 10;
        return result;
    }
}
