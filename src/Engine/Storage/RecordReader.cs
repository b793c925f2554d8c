/*
 * Turns a parsed JSON element into an object of the wanted type by recursion. Read picks the way
 * by type: simple values directly, then arrays, maps, lists, and at last records, whose members
 * RecordMember supplies. Every nested value comes back through Read, so the rules for null and
 * numbers hold at all depths. Callers get exceptions of different kinds; RecordJson gathers the
 * usual ones into a FormatException.
 */
using System.Collections;
using System.Globalization;
using System.Text.Json;

namespace Brightwin.Engine;

/// <summary>Makes records, and all that they hold, from JSON. What doesn't fit throws one of several exceptions.</summary>
static class RecordReader
{
    public static object? Read(JsonElement from, Type declared)
    {
        var type = Nullable.GetUnderlyingType(declared) ?? declared;
        // Type and declared differ only for a nullable value type: null is fine for int? and for
        // classes, but throws for int.
        if (from.ValueKind == JsonValueKind.Null) return type == declared && type.IsValueType ? throw new FormatException($"Expected a {type.Name}, found null.") : null;

        if (type == typeof(string)) return from.GetString();
        if (type == typeof(bool)) return from.GetBoolean();
        if (type == typeof(DateTime)) return from.GetDateTime();
        if (type == typeof(TimeSpan)) return TimeSpan.Parse(from.GetString()!, CultureInfo.InvariantCulture);
        if (type.IsEnum) return Enum.ToObject(type, from.GetInt64());
        // Numbers may also stand in quotes, which is how the writer puts a double that is NaN or
        // infinite.
        if (type.IsPrimitive || type == typeof(decimal)) return ReadNumber(from.ValueKind == JsonValueKind.String ? from.GetString()! : from.GetRawText(), type);
        if (type.IsArray) return ReadArray(from, type.GetElementType()!);

        // Maps must be tested first, since every IDictionary is an IEnumerable too.
        return type.IsAssignableTo(typeof(IDictionary)) ? ReadMap(from, type)
            : type.IsAssignableTo(typeof(IEnumerable)) ? ReadList(from, type)
            : ReadMembers(from, type);
    }

    static object ReadNumber(string text, Type type)
    {
        // The float style allows exponents, so 1e3 is 1000. 5e25 is cut to 1e22, while a number
        // too large for a decimal throws before the clamp.
        if (type == typeof(decimal)) return Math.Clamp(decimal.Parse(text, NumberStyles.Float, CultureInfo.InvariantCulture), -RecordJson.LargestDecimal, RecordJson.LargestDecimal);
        var number = Convert.ChangeType(text, type, CultureInfo.InvariantCulture);
        // 1e39 parses as an infinite float and is refused here; a double isn't checked.
        return number is float real && !float.IsFinite(real) ? throw new FormatException($"Expected a number, found {text}.") : number;
    }

    /// <summary>
    /// Drops null entries of reference types. Those of int? stay, because a nullable value type is
    /// still a value type.
    /// </summary>
    static IEnumerable<object?> Items(JsonElement from, Type item) =>
        from.EnumerateArray().Select(one => Read(one, item)).Where(value => value is not null || item.IsValueType);

    static Array ReadArray(JsonElement from, Type item)
    {
        var items = Items(from, item).ToArray();
        var array = Array.CreateInstance(item, items.Length);
        items.CopyTo(array, 0);
        return array;
    }

    static object ReadList(JsonElement from, Type type)
    {
        var made = Activator.CreateInstance(type)!;
        // The parameter of Add tells the type of the entries, so the collection needs a single
        // public Add and a constructor without parameters.
        var add = type.GetMethod("Add")!;
        var item = add.GetParameters()[0].ParameterType;
        foreach (var value in Items(from, item))
        {
            if (made is IList list) list.Add(value);
            else add.Invoke(made, [value]);
        }
        return made;
    }

    static IDictionary ReadMap(JsonElement from, Type type)
    {
        // Entries go in through the indexer, so a key that repeats keeps its last value instead of
        // throwing. Keys are converted from text: "12" becomes 12 in a map with int keys.
        var map = (IDictionary)Activator.CreateInstance(type)!;
        var types = type.GetMethod("Add")!.GetParameters();
        foreach (var entry in from.EnumerateObject())
            map[Convert.ChangeType(entry.Name, types[0].ParameterType, CultureInfo.InvariantCulture)] = Read(entry.Value, types[1].ParameterType);
        return map;
    }

    static object ReadMembers(JsonElement from, Type type)
    {
        var values = new Dictionary<string, JsonElement>(StringComparer.OrdinalIgnoreCase);
        foreach (var entry in from.EnumerateObject()) values[entry.Name] = entry.Value;

        // Must come before the loop: the values that the constructor takes leave the dictionary
        // and aren't set a second time.
        var record = Make(type, values);
        foreach (var member in RecordMember.Of(type))
            if (member.CanSet && (values.TryGetValue(member.Name, out var value) || values.TryGetValue(member.OwnName, out value))) member.Set(record, Read(value, member.Type));
        return record;
    }

    /// <summary>A record with its values in brackets is given those that are there; they are then missing among the others.</summary>
    static object Make(Type type, Dictionary<string, JsonElement> values)
    {
        var constructors = type.GetConstructors();
        // Only a class with exactly one public constructor, and that with parameters, is made
        // through it. All else needs a constructor without parameters, which may be private, or is
        // a struct.
        if (type.IsValueType || constructors.Length != 1 || constructors[0].GetParameters() is not { Length: > 0 } parameters) return Activator.CreateInstance(type, nonPublic: true)!;
        return constructors[0].Invoke([.. parameters.Select(parameter =>
            values.Remove(parameter.Name!, out var value) ? Read(value, parameter.ParameterType)
            : parameter.HasDefaultValue ? parameter.DefaultValue
            : parameter.ParameterType.IsValueType ? Activator.CreateInstance(parameter.ParameterType) : null)]);
    }
}
