using System.Globalization;

namespace Brightwin;

/// <summary>The text forms of stored values: written the same on every device, read tolerantly.</summary>
public static class StoredText
{
    const DateTimeStyles Utc = DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal | DateTimeStyles.AllowWhiteSpaces;

    public static string Of(DateTime date) => date.ToString(CultureInfo.InvariantCulture);

    /// <summary>With the zeros that earlier sums have left behind its full stop: so machines keep their pots.</summary>
    public static string Of(decimal number) => number.ToString(CultureInfo.InvariantCulture);

    /// <summary>As exact, without those zeros: so reports tell an amount.</summary>
    public static string Told(decimal number) => number.ToString("0.############################", CultureInfo.InvariantCulture);

    public static string Of(bool flag) => flag ? "True" : "False";

    /// <summary>Without a fraction, halves rounded away from zero.</summary>
    public static string Whole(decimal number) => number.ToString("0", CultureInfo.InvariantCulture);

    public static bool TryDate(string? text, out DateTime date) => DateTime.TryParse(text, CultureInfo.InvariantCulture, Utc, out date);

    /// <summary>Also for amounts of the server; one beyond all <see cref="Bounds"/> counts as the most there is.</summary>
    public static bool TryDecimal(string? text, out decimal number)
    {
        var isRead = decimal.TryParse(text, NumberStyles.Any, CultureInfo.InvariantCulture, out number);
        number = Bounds.Amount(number);
        return isRead;
    }

    public static bool TryFlag(string? text, out bool flag) => bool.TryParse(text, out flag);
}
