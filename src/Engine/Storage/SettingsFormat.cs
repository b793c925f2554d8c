/*
 * Turns the settings dictionary into UTF-8 JSON and back, keeping the type of each value through
 * the text of its number. Write runs when SettingsWriter saves a state, Read when SettingsStore
 * opens its files. Read reports damage as a FormatException, on which SafeFile sets the file aside
 * and the store turns to an older state.
 */
using System.Buffers;
using System.Globalization;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Brightwin.Engine;

/// <summary>The settings file: one JSON object; whole numbers are integers, numbers with a point or exponent are floats.</summary>
static class SettingsFormat
{
    static readonly JsonWriterOptions options = new() { Indented = true, Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    public static ReadOnlySpan<byte> Write(IReadOnlyDictionary<string, object> values)
    {
        var buffer = new ArrayBufferWriter<byte>(16 * 1024);
        using (var json = new Utf8JsonWriter(buffer, options))
        {
            json.WriteStartObject();
            foreach (var (key, value) in values)
            {
                // JSON has no word for infinity: such a value lasts until the game closes
                if (value is float number && !float.IsFinite(number)) continue;
                json.WritePropertyName(key);
                // Anything but string, int or float fails at the cast below, and the whole save
                // with it.
                if (value is string text) json.WriteStringValue(text);
                else if (value is int whole) json.WriteNumberValue(whole);
                else WriteFloat(json, (float)value);
            }
            json.WriteEndObject();
        }
        // Taken only after the writer is disposed, for that flushes its last bytes into the
        // buffer.
        return buffer.WrittenSpan;
    }

    /// <summary>Throws a <see cref="FormatException"/> for anything but a complete settings file.</summary>
    public static Dictionary<string, object> Read(ReadOnlySpan<byte> content)
    {
        var values = new Dictionary<string, object>();
        try
        {
            var json = new Utf8JsonReader(content);
            json.Read();
            if (json.TokenType != JsonTokenType.StartObject) throw new FormatException("Expected an object of settings.");
            while (json.Read() && json.TokenType == JsonTokenType.PropertyName)
            {
                var key = json.GetString()!;
                json.Read();
                // A key that occurs twice keeps its last value.
                values[key] = ReadValue(ref json, key);
            }
            // Throws when anything but white space follows the closing brace.
            json.Read();
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException)
        {
            throw new FormatException("Not a complete settings file: " + e.Message, e);
        }
        return values;
    }

    static object ReadValue(ref Utf8JsonReader json, string key)
    {
        switch (json.TokenType)
        {
            case JsonTokenType.String:
                return json.GetString()!;
            // 3 becomes an int and 3.0 a float; 3000000000 is too large for an int and becomes a
            // float, too.
            case JsonTokenType.Number when json.TryGetInt32(out var whole) && !json.ValueSpan.ContainsAny(".eE"u8):
                return whole;
            case JsonTokenType.Number:
                return json.GetSingle();
            default:
                throw new FormatException($"The setting \"{key}\" is neither text nor number.");
        }
    }

    static void WriteFloat(Utf8JsonWriter json, float value)
    {
        var text = value.ToString("R", CultureInfo.InvariantCulture);
        // 5f gives "5" and is written as 5.0; as a bare 5 it would come back as an int, and
        // GetFloat would answer with its default. 1E+20 stays as it is.
        json.WriteRawValue(text.AsSpan().ContainsAny('.', 'E') ? text : text + ".0");
    }
}
