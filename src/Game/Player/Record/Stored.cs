using System.Collections;
using System.Globalization;
using System.Reflection;

namespace Brightwin;

/// <summary>
/// Names the settings key of a field. Whole numbers and floats are stored as such, everything else as text:
/// decimals, flags and dates in the forms of <see cref="StoredText"/>, lists and maps as JSON.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class Stored(string key) : Attribute
{
    public string Key => key;

    /// <summary>A whole number that is stored as text.</summary>
    public bool AsText { get; init; }
}

/// <summary>Moves the marked fields of a record between the record and the settings.</summary>
static class StoredFields
{
    const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    static readonly PerGame<Dictionary<Type, List<Entry>>> known = new(() => []);

    /// <summary>A field whose key is missing or can't be read keeps its value.</summary>
    public static void Load(object record)
    {
        foreach (var entry in Of(record.GetType()))
        {
            if (!Prefs.HasKey(entry.Key)) continue;
            if (Read(entry, out var value)) entry.Field.SetValue(record, value);
            else Log.Warn($"The stored value \"{entry.Key}\" can't be read as {entry.Field.FieldType.Name}; its default is taken.");
        }
    }

    public static void Save(object record)
    {
        foreach (var entry in Of(record.GetType())) Write(entry, entry.Field.GetValue(record));
    }

    public static void Copy(object from, object to)
    {
        foreach (var entry in Of(from.GetType())) entry.Field.SetValue(to, entry.Field.GetValue(from));
    }

    static List<Entry> Of(Type type)
    {
        if (known.Value.TryGetValue(type, out var entries)) return entries;
        entries = [];
        foreach (var declared in type.GetFields(Own))
            if (declared.GetCustomAttribute<Stored>() is { } mark) entries.Add(new(declared, mark.Key, mark.AsText));
        return known.Value[type] = entries;
    }

    static void Write(Entry entry, object? value)
    {
        switch (value)
        {
            case int whole when !entry.AsText: Prefs.SetInt(entry.Key, whole); break;
            case float real: Prefs.SetFloat(entry.Key, real); break;
            case ICollection many: Prefs.SetString(entry.Key, Json.Serialize(many)); break;
            default: Prefs.SetString(entry.Key, Json.TextOf(value)); break;
        }
    }

    static bool Read(Entry entry, out object? value)
    {
        var type = entry.Field.FieldType;
        if (type == typeof(int) && !entry.AsText) return IsThere(Prefs.GetInt(entry.Key), out value);
        if (type == typeof(float)) return IsThere(Prefs.GetFloat(entry.Key), out value);
        var text = Prefs.GetString(entry.Key);
        if (type == typeof(string)) return IsThere(text, out value);
        return typeof(ICollection).IsAssignableFrom(type) ? ReadMany(text, type, out value) : ReadOne(text, type, out value);
    }

    static bool ReadOne(string text, Type type, out object? value)
    {
        value = null;
        if (type == typeof(decimal) && StoredText.TryDecimal(text, out var number)) value = number;
        else if (type == typeof(int) && int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var whole)) value = whole;
        else if (type == typeof(bool) && StoredText.TryFlag(text, out var flag)) value = flag;
        else if (type == typeof(DateTime) && StoredText.TryDate(text, out var date)) value = date;
        return value is not null;
    }

    static bool ReadMany(string text, Type type, out object? value)
    {
        value = null;
        var item = type.GetGenericArguments()[^1];
        var many = (ICollection)Activator.CreateInstance(type)!;
        var read = Json.Deserialize(text);
        if (read is not (List<object?> or Dictionary<string, object?>) || read is IList != many is IList) return false;
        if (read is List<object?> values)
        {
            foreach (var one in values)
                if (ReadItem(one, item, out var typed)) ((IList)many).Add(typed);
        }
        else
        {
            foreach (var (name, one) in (Dictionary<string, object?>)read)
                if (ReadItem(one, item, out var typed)) ((IDictionary)many)[name] = typed;
        }
        value = many;
        return true;
    }

    static bool ReadItem(object? one, Type type, out object? typed)
    {
        typed = Json.TextOf(one);
        return type == typeof(string) || ReadOne((string)typed, type, out typed);
    }

    static bool IsThere(object found, out object? value)
    {
        value = found;
        return true;
    }

    sealed record Entry(FieldInfo Field, string Key, bool AsText);
}
