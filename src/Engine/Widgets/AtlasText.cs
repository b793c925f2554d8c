/*
 * Turns atlas sprites into a JSON array and back. Write and Read mirror each other through small
 * helpers for areas and numbers, so a property name changed on one side must change on the other.
 * No state is kept between calls.
 */
using System.Globalization;
using System.Numerics;
using System.Text;
using System.Text.Json;

namespace Brightwin.Engine;

/// <summary>The sprite list of an atlas as JSON text, the form in which it travels beside its picture.</summary>
public static class AtlasText
{
    public static string Write(IEnumerable<AtlasSprite> sprites)
    {
        using var stream = new MemoryStream();
        // The writer has its own block so that it is disposed before the stream is read: that
        // flushes what it still buffers, without which the text would be cut short.
        using (var json = new Utf8JsonWriter(stream))
        {
            json.WriteStartArray();
            foreach (var sprite in sprites)
            {
                json.WriteStartObject();
                json.WriteString("name", sprite.Name);
                WriteArea(json, "outer", sprite.Outer);
                WriteArea(json, "inner", sprite.Inner);
                json.WriteBoolean("rotated", sprite.Rotated);
                WriteNumber(json, "paddingLeft", sprite.PaddingLeft);
                WriteNumber(json, "paddingRight", sprite.PaddingRight);
                WriteNumber(json, "paddingTop", sprite.PaddingTop);
                WriteNumber(json, "paddingBottom", sprite.PaddingBottom);
                json.WriteEndObject();
            }
            json.WriteEndArray();
        }
        return Encoding.UTF8.GetString(stream.ToArray());
    }

    /// <summary>Throws a <see cref="FormatException"/> when the text is no such list or a value is missing.</summary>
    public static List<AtlasSprite> Read(string text)
    {
        try
        {
            using var document = JsonDocument.Parse(text);
            // ToList runs the lazy query here, inside the try and while the document is open;
            // returned unevaluated, it would read a disposed document and its errors would miss
            // the catch.
            return document.RootElement.EnumerateArray().Select(ReadSprite).ToList();
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException or KeyNotFoundException or FormatException)
        {
            throw new FormatException("This text is no sprite list: " + e.Message, e);
        }
    }

    static AtlasSprite ReadSprite(JsonElement sprite) => new(
        sprite.GetProperty("name").ToString(),
        ReadArea(sprite.GetProperty("outer")),
        ReadArea(sprite.GetProperty("inner")),
        bool.Parse(sprite.GetProperty("rotated").ToString()),
        ReadNumber(sprite, "paddingLeft"),
        ReadNumber(sprite, "paddingRight"),
        ReadNumber(sprite, "paddingTop"),
        ReadNumber(sprite, "paddingBottom"));

    static Vector4 ReadArea(JsonElement area) =>
        new(ReadNumber(area, "x"), ReadNumber(area, "y"), ReadNumber(area, "w"), ReadNumber(area, "h"));

    /// <summary>
    /// Parses the element's text, so 12.5 and "12.5" both give 12.5, with a point as decimal sign
    /// whatever the machine's culture.
    /// </summary>
    static float ReadNumber(JsonElement of, string key) =>
        float.Parse(of.GetProperty(key).ToString(), NumberStyles.Float, CultureInfo.InvariantCulture);

    static void WriteArea(Utf8JsonWriter json, string key, Vector4 area)
    {
        json.WriteStartObject(key);
        WriteNumber(json, "x", area.X);
        WriteNumber(json, "y", area.Y);
        WriteNumber(json, "w", area.Z);
        WriteNumber(json, "h", area.W);
        json.WriteEndObject();
    }

    static void WriteNumber(Utf8JsonWriter json, string key, float value)
    {
        json.WritePropertyName(key);
        // Keeps seven significant digits: 1234.5678 is written as 1234.568. NaN and infinity have
        // no JSON form, so the writer throws on them.
        json.WriteRawValue(value.ToString("G7", CultureInfo.InvariantCulture));
    }
}
