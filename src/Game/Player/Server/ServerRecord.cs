/*
 * Wraps one parsed JSON object of a server reply and offers its values by type. The scalar readers
 * build on TryText and return false with 0, false or an empty text when there is nothing to read;
 * lists and maps are matched by their type instead. Callers should use a value only after true.
 */
using System.Globalization;

namespace Brightwin;

/// <summary>
/// Reads the server's view of the player. Every value is read from its text; one that is missing, null or
/// unreadable changes nothing.
/// </summary>
public readonly struct ServerRecord(Dictionary<string, object?> values)
{
    public bool Has(string key) => values.TryGetValue(key, out var value) && value is not null;

    public bool TryText(string key, out string text)
    {
        text = Has(key) ? Json.TextOf(values[key]) : "";
        return Has(key);
    }

    public bool TryDecimal(string key, out decimal number)
    {
        number = 0;
        return TryText(key, out var text) && StoredText.TryDecimal(text, out number);
    }

    public bool TryInt(string key, out int number)
    {
        number = 0;
        // Any also takes separators and exponents: "1,000" and "1e3" both give 1000, while "2.5"
        // fails.
        return TryText(key, out var text) && int.TryParse(text, NumberStyles.Any, CultureInfo.InvariantCulture, out number);
    }

    public bool TryFloat(string key, out float number)
    {
        number = 0;
        var isRead = TryText(key, out var text) && float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out number);
        // Parsing can succeed with NaN, so the number goes through Bounds before a caller sees it.
        number = Bounds.Real(number);
        return isRead;
    }

    public bool TryFlag(string key, out bool flag)
    {
        flag = false;
        return TryText(key, out var text) && StoredText.TryFlag(text, out flag);
    }

    public bool TryTexts(string key, out List<string> texts)
    {
        texts = values.GetValueOrDefault(key) is List<object?> list ? list.ConvertAll(Json.TextOf) : [];
        return values.GetValueOrDefault(key) is List<object?>;
    }

    public Dictionary<string, object?>? Map(string key) => values.GetValueOrDefault(key) as Dictionary<string, object?>;
}
