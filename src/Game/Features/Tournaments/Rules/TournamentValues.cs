using System.Globalization;

namespace Brightwin;

/// <summary>Reads the values of tournaments out of JSON. What isn't of the wanted kind is a <see cref="FormatException"/>.</summary>
static class TournamentValues
{
    public static int Whole(object? value) =>
        int.TryParse(Json.TextOf(value), CultureInfo.InvariantCulture, out var whole) ? whole : throw Wrong(value, "a whole number");

    public static decimal Amount(object? value) => StoredText.TryDecimal(Json.TextOf(value), out var amount) ? amount : throw Wrong(value, "a number");

    public static DateTime Date(object? value) => StoredText.TryDate(Json.TextOf(value), out var date) ? date : throw Wrong(value, "a date");

    public static bool Flag(object? value) => StoredText.TryFlag(Json.TextOf(value), out var flag) ? flag : throw Wrong(value, "True or False");

    public static string Text(object? value) => value as string ?? throw Wrong(value, "a text");

    public static List<object?> Items(object? value) => value as List<object?> ?? throw Wrong(value, "a list");

    public static Dictionary<string, object?> Fields(object? value) => value as Dictionary<string, object?> ?? throw Wrong(value, "an object");

    /// <summary>A JSON number without a fraction; a text won't do.</summary>
    public static int Integer(object? value) => value as int? ?? throw Wrong(value, "an integer");

    /// <summary>Hands the items of an array to their readers in turn. A short array leaves the later readers out.</summary>
    public static void ReadInOrder(List<object?> items, params Action<object?>[] readers)
    {
        foreach (var (item, read) in items.Zip(readers)) read(item);
    }

    /// <summary>The entries of a list that can be read. Each of the others is logged, and so is a value that is no list.</summary>
    public static List<T> Readable<T>(object? list, string what, Func<object?, T> read)
    {
        if (list is not List<object?>) Log.Warn($"The list of {what} can't be read and counts as empty.");
        var entries = new List<T>();

        foreach (var entry in list as List<object?> ?? [])
        {
            try
            {
                entries.Add(read(entry));
            }
            catch (FormatException e)
            {
                Log.Warn($"One of the {what} is left out: {e.Message}");
            }
        }

        return entries;
    }

    /// <summary>Reads the list under a key of the settings; what can't be read is left out.</summary>
    public static List<T> Stored<T>(string key, string what, Func<object?, T> read) =>
        Readable(Json.Deserialize(Prefs.GetString(key, "[]")), what, read);

    static FormatException Wrong(object? value, string wanted) => new($"expected {wanted}, found {Json.Serialize(value)}.");
}
