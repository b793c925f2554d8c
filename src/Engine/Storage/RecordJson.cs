using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Brightwin.Engine;

/// <summary>
/// Records as JSON text: public fields in order, then readable properties. [JsonIgnore] leaves a member out,
/// [JsonInclude] adds one that isn't public, [JsonPropertyName] renames it. Reading leaves no null where none belongs: such
/// a member keeps its default, and an empty entry is left out of its list.
/// </summary>
/// <remarks>The runtime's own serializer makes code for each type while it runs, which a program that was compiled ahead can't.</remarks>
public static class RecordJson
{
    /// <summary>A decimal beyond it is read as this much: sums and products of what was read must not overflow.</summary>
    public const decimal LargestDecimal = 1e22m;

    static readonly JsonDocumentOptions lenient = new() { AllowTrailingCommas = true, CommentHandling = JsonCommentHandling.Skip };

    /// <param name="points">Gives whole numbers of a type with decimals a ".0".</param>
    public static string Write(object? record, bool indent = false, bool points = true)
    {
        using var text = new MemoryStream();
        using (var writer = new Utf8JsonWriter(text, new() { Indented = indent, Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping })) new RecordWriter(writer, points).Write(record);
        return Encoding.UTF8.GetString(text.GetBuffer().AsSpan(0, (int)text.Length));
    }

    /// <summary>A new record from its text. Key case doesn't matter, unknown and read-only keys are skipped, bad text throws a <see cref="FormatException"/>.</summary>
    public static T Read<T>(string text) => (T)Read(text, typeof(T));

    public static object Read(string text, Type type)
    {
        try
        {
            using var document = JsonDocument.Parse(text, lenient);
            return RecordReader.Read(document.RootElement, type) ?? throw new FormatException("Found null.");
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException or FormatException or OverflowException or ArgumentException)
        {
            throw new FormatException($"Not the text of a {type.Name}: {e.Message}", e);
        }
    }
}
