using System.Collections;
using System.Globalization;
using System.Reflection;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Brightwin.Engine;

/// <summary>
/// Records as JSON text: public fields in order, then readable properties. [JsonIgnore] leaves a member out,
/// [JsonInclude] adds one that isn't public, [JsonPropertyName] renames it. Reading leaves no null where none belongs: such
/// a member keeps its default, and an empty entry is left out of its list.
/// </summary>
public static class RecordJson
{
    /// <summary>A decimal beyond it is read as this much: sums and products of what was read must not overflow.</summary>
    public const decimal LargestDecimal = 1e22m;

    static readonly JsonSerializerOptions compact = Options(indented: false);
    static readonly JsonSerializerOptions indented = Options(indented: true);

    public static string Write(object? record, bool indent = false) =>
        JsonSerializer.Serialize(record, record?.GetType() ?? typeof(object), indent ? indented : compact);

    /// <summary>A new record from its text. Key case doesn't matter, unknown and read-only keys are skipped, bad text throws a <see cref="FormatException"/>.</summary>
    public static T Read<T>(string text) => (T)Read(text, typeof(T));

    public static object Read(string text, Type type)
    {
        try
        {
            return JsonSerializer.Deserialize(text, type, compact) ?? throw new FormatException($"Expected a {type.Name}, found null.");
        }
        catch (JsonException e)
        {
            throw new FormatException($"Not the text of a {type.Name}: {e.Message}", e);
        }
    }

    static JsonSerializerOptions Options(bool indented) => new()
    {
        WriteIndented = indented,
        IncludeFields = true,
        PropertyNameCaseInsensitive = true,
        AllowTrailingCommas = true,
        ReadCommentHandling = JsonCommentHandling.Skip,
        NumberHandling = JsonNumberHandling.AllowReadingFromString,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        Converters = { new PointedDecimal(), new PointedFloat(), new PointedDouble() },
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { FieldsFirst, KeepNullsOut } },
    };

    static void FieldsFirst(JsonTypeInfo type)
    {
        if (type.Kind != JsonTypeInfoKind.Object) return;
        foreach (var property in type.Properties)
            property.Order = property.AttributeProvider is FieldInfo ? 0 : 1;
    }

    static void KeepNullsOut(JsonTypeInfo type)
    {
        if (type is { Kind: JsonTypeInfoKind.Enumerable, ElementType.IsValueType: false }) type.OnDeserialized = DropNulls;
        foreach (var property in type.Properties)
            if (property is { IsSetNullable: false, PropertyType.IsValueType: false, Set: { } set })
                property.Set = (record, value) =>
                {
                    if (value is not null) set(record, value);
                };
    }

    static void DropNulls(object read)
    {
        if (read is not IList { IsFixedSize: false } list) return;
        for (var i = list.Count - 1; i >= 0; i--)
            if (list[i] is null) list.RemoveAt(i);
    }

    static string WithPoint(string number) => number.AsSpan().ContainsAny('.', 'E') ? number : number + ".0";

    static decimal ReadDecimal(ref Utf8JsonReader reader)
    {
        if (reader.TokenType != JsonTokenType.String || !decimal.TryParse(reader.GetString(), NumberStyles.Float, CultureInfo.InvariantCulture, out var read))
            read = reader.TokenType == JsonTokenType.Number ? reader.GetDecimal() : throw new JsonException("Expected a number.");
        return Math.Clamp(read, -LargestDecimal, LargestDecimal);
    }

    static double ReadDouble(ref Utf8JsonReader reader) =>
        reader.TokenType == JsonTokenType.String && double.TryParse(reader.GetString(), NumberStyles.Float, CultureInfo.InvariantCulture, out var read)
            ? read
            : reader.TokenType == JsonTokenType.Number ? reader.GetDouble() : throw new JsonException("Expected a number.");

    sealed class PointedDecimal : JsonConverter<decimal>
    {
        public override decimal Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => ReadDecimal(ref reader);

        public override void Write(Utf8JsonWriter writer, decimal value, JsonSerializerOptions options) =>
            writer.WriteRawValue(WithPoint(value.ToString(CultureInfo.InvariantCulture)));
    }

    sealed class PointedFloat : JsonConverter<float>
    {
        public override float Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            reader.TokenType == JsonTokenType.Number ? reader.GetSingle() : (float)ReadDouble(ref reader);

        public override void Write(Utf8JsonWriter writer, float value, JsonSerializerOptions options)
        {
            if (float.IsFinite(value)) writer.WriteRawValue(WithPoint(value.ToString("R", CultureInfo.InvariantCulture)));
            else writer.WriteStringValue(value.ToString(CultureInfo.InvariantCulture));
        }
    }

    sealed class PointedDouble : JsonConverter<double>
    {
        public override double Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => ReadDouble(ref reader);

        public override void Write(Utf8JsonWriter writer, double value, JsonSerializerOptions options)
        {
            if (double.IsFinite(value)) writer.WriteRawValue(WithPoint(value.ToString("R", CultureInfo.InvariantCulture)));
            else writer.WriteStringValue(value.ToString(CultureInfo.InvariantCulture));
        }
    }
}
