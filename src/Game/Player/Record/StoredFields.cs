/*
 * Turns marked fields into settings and back by reflection. Load and Save walk the entries that Of
 * collects once per type, and KeyOn gives the settings key of each. Write picks the stored form
 * from the value at hand, Read from the declared type of the field, so a change to one needs its
 * counterpart in the other. In the readers null means "unreadable": Load then leaves the field
 * alone, and inside a list or map only that item is dropped.
 */
using System.Collections;
using System.Collections.Concurrent;
using System.Globalization;
using System.Reflection;

namespace Brightwin;

/// <summary>Moves the marked fields of a record, also those of its base classes, between the record and the settings.</summary>
static class StoredFields
{
    /// <summary>
    /// GetFields on a derived type leaves out the private fields of its bases, so Of asks each
    /// level for its own; without DeclaredOnly, inherited public fields would turn up twice.
    /// </summary>
    const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>
    /// Ample for what WriteText formats: a long takes at most 20 characters, a decimal 31.
    /// TryFormat's result isn't looked at, and text that didn't fit would be stored as empty.
    /// </summary>
    const int LongestNumber = 64;

    static readonly ConcurrentDictionary<Type, Entry[]> known = new();

    /// <summary>A field whose key is missing or can't be read keeps its value.</summary>
    public static void Load(object record, string machine = "")
    {
        foreach (var entry in Of(record.GetType()))
        {
            var key = entry.KeyOn(machine);
            if (!Prefs.HasKey(key)) continue;
            if (Read(entry, key) is { } value) entry.Field.SetValue(record, value is DateTime noted && entry.Mark.IsPast ? StoredTimes.Passed(key, noted) : value);
            else Log.Warn($"The stored value \"{key}\" can't be read as {entry.Field.FieldType.Name}; its default is taken.");
        }
    }

    public static void Save(object record, string machine = "")
    {
        foreach (var entry in Of(record.GetType()))
        {
            var (key, value) = (entry.KeyOn(machine), entry.Field.GetValue(record));
            // A DateTime? is boxed as a plain DateTime or as null, so an empty one takes this
            // branch too and Write deletes its key.
            if (!entry.Mark.IsPast || value is not DateTime passed)
            {
                // that it has run out is news also when nobody has asked for it
                if (value is RunningTime running) running.LookAt(DateTimeCheat.UtcNow);
                Write(entry, key, value);
                continue;
            }

            if (passed.Kind == DateTimeKind.Local) Log.Error($"The date \"{key}\" is in local time; what has passed is stored in UTC.");
            // The settings get the noted date, while the record takes what Passed makes of it; the
            // two may differ.
            var noted = StoredTimes.Noted(key, passed);
            Write(entry, key, noted);
            // the clock may have been put back or forward while the game runs
            if (StoredTimes.Passed(key, noted) is var now && now != passed) entry.Field.SetValue(record, now);
        }
    }

    /// <summary>Deletes what a machine has stored, but for what belongs to the device.</summary>
    public static void Delete(Type record, string machine)
    {
        foreach (var entry in Of(record))
            if (!entry.Mark.StaysOnDevice) Prefs.DeleteKey(entry.KeyOn(machine));
    }

    /// <summary>
    /// Copies references, not contents: a list is shared by both records afterwards. Unmarked
    /// fields of the target stay as they are, and it must be of the source's type or derived from
    /// it.
    /// </summary>
    public static void Copy(object from, object to)
    {
        foreach (var entry in Of(from.GetType())) entry.Field.SetValue(to, entry.Field.GetValue(from));
    }

    /// <summary>
    /// Fields of the base come first. The recursion caches each base type as well, so records with
    /// a common base look it up only once.
    /// </summary>
    static Entry[] Of(Type type) => known.GetOrAdd(type, static type =>
    [
        .. type.BaseType is { } above ? Of(above) : [],
        .. from declared in type.GetFields(Own)
           let mark = declared.GetCustomAttribute<Stored>()
           where mark is not null
           select new Entry(declared, mark),
    ]);

    static void Write(Entry entry, string key, object? value)
    {
        // The order matters: int, decimal, DateTime and long are IConvertible too and must be
        // caught before that case. An int marked AsText falls through to it, as does an enum,
        // which doesn't match int when boxed.
        switch (value)
        {
            // With the key gone, the next Load keeps the value the field was created with, which
            // need not be null. A null string is stored as text instead.
            case null when entry.Field.FieldType != typeof(string): Prefs.DeleteKey(key); break;
            case int whole when !entry.Mark.AsText: Prefs.SetInt(key, whole); break;
            case float real: Prefs.SetFloat(key, real); break;
            case decimal or DateTime or long: WriteText(key, (ISpanFormattable)value); break;
            case null or IConvertible: Prefs.SetString(key, Json.TextOf(value)); break;
            default: Prefs.SetString(key, HoldsPlainValues(entry.Field.FieldType) ? Json.Serialize(value) : RecordJson.Write(value)); break;
        }
    }

    static void WriteText(string key, ISpanFormattable value)
    {
        Span<char> text = stackalloc char[LongestNumber];
        value.TryFormat(text, out var length, default, CultureInfo.InvariantCulture);
        Prefs.SetText(key, text[..length]);
    }

    /// <summary>Null when what is stored is no value of the field's type.</summary>
    static object? Read(Entry entry, string key)
    {
        // A nullable field is read as its underlying type; SetValue accepts the boxed result for
        // either.
        var type = Nullable.GetUnderlyingType(entry.Field.FieldType) ?? entry.Field.FieldType;
        if (type == typeof(int) && !entry.Mark.AsText) return Prefs.GetInt(key);
        if (type == typeof(float)) return Bounds.Real(Prefs.GetFloat(key));
        var text = Prefs.GetString(key);
        if (IsPlain(type)) return ReadPlain(text, type);
        return HoldsPlainValues(type) ? ReadMany(text, type) : ReadRecord(text, type);
    }

    static bool IsPlain(Type type) => typeof(IConvertible).IsAssignableFrom(type);

    /// <summary>A list of plain values, or a map of them by name. One unreadable value costs none of the others.</summary>
    static bool HoldsPlainValues(Type type) =>
        type.IsGenericType
        && IsPlain(type.GenericTypeArguments[^1])
        && (typeof(IList).IsAssignableFrom(type) || (typeof(IDictionary).IsAssignableFrom(type) && type.GenericTypeArguments[0] == typeof(string)));

    static object? ReadPlain(string text, Type type)
    {
        if (type == typeof(decimal)) return StoredText.TryDecimal(text, out var number) ? number : null;
        if (type == typeof(DateTime)) return StoredText.TryDate(text, out var date) ? date : null;
        // Takes names and numbers alike, even a number that no member has.
        if (type.IsEnum) return Enum.TryParse(type, text, out var named) ? named : null;

        try
        {
            // For a byte, "300" overflows and "abc" has the wrong format; both give null.
            return Convert.ChangeType(text, type, CultureInfo.InvariantCulture);
        }
        catch (Exception e) when (e is FormatException or OverflowException)
        {
            return null;
        }
    }

    static object? ReadMany(string text, Type type)
    {
        var item = type.GenericTypeArguments[^1];

        // The stored shape must fit the field: a JSON map for a list field ends in the default
        // case, as unreadable. The result is a new collection, which Load puts in place of the
        // record's own.
        switch (Json.DeserializeExactly(text), Activator.CreateInstance(type))
        {
            case (List<object?> stored, IList list):
                // From [1,"x",3] a List<int> gets 1 and 3, so later items move up.
                foreach (var one in stored)
                    if (ReadPlain(Json.TextOf(one), item) is { } value) list.Add(value);
                return list;
            case (Dictionary<string, object?> stored, IDictionary map):
                foreach (var (name, one) in stored)
                    if (ReadPlain(Json.TextOf(one), item) is { } value) map[name] = value;
                return map;
            default:
                return null;
        }
    }

    static object? ReadRecord(string text, Type type)
    {
        // Only a FormatException counts as unreadable; any other leaves Load and ends it before
        // the remaining fields.
        try
        {
            return RecordJson.Read(text, type);
        }
        catch (FormatException)
        {
            return null;
        }
    }

    sealed record Entry(FieldInfo Field, Stored Mark)
    {
        /// <summary>
        /// For machine "m1", "{machine}_bet" becomes "m1_bet"; without a machine the key is used as
        /// written.
        /// </summary>
        public string KeyOn(string machine) => machine == "" ? Mark.Key : Mark.Key.Replace("{machine}", machine);
    }
}
