/*
 * Walks an object graph and sends it to the JSON writer, with Write choosing the form by runtime
 * type and calling itself for entries and members. RecordMember decides which members appear, in
 * what order and under which key. RecordReader reads these forms back, so a change to one side
 * needs a look at the other.
 */
using System.Collections;
using System.Globalization;
using System.Text.Json;

namespace Brightwin.Engine;

/// <summary>Writes a record, and all that it holds, as JSON.</summary>
sealed class RecordWriter(Utf8JsonWriter writer, bool points)
{
    public void Write(object? value)
    {
        // The order matters: strings, booleans, dates and reals are all IConvertible and must be
        // caught before the whole numbers, and maps before lists.
        switch (value)
        {
            case null: writer.WriteNullValue(); break;
            case string text: writer.WriteStringValue(text); break;
            case bool yes: writer.WriteBooleanValue(yes); break;
            case DateTime date: writer.WriteStringValue(date); break;
            case decimal or float or double: WriteReal(((IFormattable)value).ToString(null, CultureInfo.InvariantCulture)); break;
            // whole numbers, and enumerations by theirs
            case IConvertible number: writer.WriteNumberValue(number.ToDecimal(CultureInfo.InvariantCulture)); break;
            case IDictionary map: WriteMap(map); break;
            case IEnumerable list: WriteList(list); break;
            // Takes in TimeSpan, for instance: an hour and a half becomes "01:30:00", which the
            // reader parses again.
            case IFormattable other: writer.WriteStringValue(other.ToString(null, CultureInfo.InvariantCulture)); break;
            default: WriteMembers(value); break;
        }
    }

    /// <summary>
    /// With points on, 3 is written as 3.0, while 3.5 and 1E+20 already show that they are real and
    /// stay as they are.
    /// </summary>
    void WriteReal(string number)
    {
        // no JSON number says "NaN" or "Infinity"
        if (!char.IsAsciiDigit(number[^1])) writer.WriteStringValue(number);
        else writer.WriteRawValue(!points || number.AsSpan().ContainsAny('.', 'E') ? number : number + ".0");
    }

    void WriteMap(IDictionary map)
    {
        writer.WriteStartObject();
        foreach (DictionaryEntry entry in map)
        {
            // Keys of JSON are text, so the int 12 becomes "12", independent of the system's
            // language.
            writer.WritePropertyName(Convert.ToString(entry.Key, CultureInfo.InvariantCulture)!);
            Write(entry.Value);
        }
        writer.WriteEndObject();
    }

    void WriteList(IEnumerable list)
    {
        writer.WriteStartArray();
        foreach (var item in list) Write(item);
        writer.WriteEndArray();
    }

    void WriteMembers(object record)
    {
        writer.WriteStartObject();
        foreach (var member in RecordMember.Of(record.GetType()))
        {
            if (!member.CanGet) continue;
            var value = member.Get(record);
            // Has to be decided before the key is written, since a key without a value is no valid
            // JSON.
            if (member.LeavesOut(value)) continue;
            writer.WritePropertyName(member.Name);
            Write(value);
        }
        writer.WriteEndObject();
    }
}
