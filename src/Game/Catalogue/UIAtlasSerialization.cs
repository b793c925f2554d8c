/*
 * Turns the sprites of an atlas into a list of JSON records and back. Each record holds a name,
 * two nested rectangles, a rotation flag and four paddings. Writer and reader share the key names
 * only as literals, so a key must be changed on both sides. Reading builds the whole list before
 * Atlas.Fill is called, which is why a bad record can't leave the atlas half cut.
 */
using System.Globalization;
using System.Numerics;

namespace Brightwin;

/// <summary>The sprites of an atlas as JSON: a list that travels beside the picture from which they are cut.</summary>
public static class UIAtlasSerialization
{
    public static string GetSerializedSpriteData(Atlas atlas) => Json.Serialize(GetSerializedSpriteList(atlas.Pictures.Select(AtlasSprite.Of)));

    /// <summary>Cuts the atlas anew. A list with a fault throws, and the atlas stays as it is.</summary>
    public static void SetSpriteDataFromSerializedData(Atlas atlas, Picture sheet, string json) =>
        atlas.Fill(sheet, GetDeserializedSpriteList(Json.DeserializeExactly(json) as List<object?> ?? throw new FormatException("The sprites of an atlas are no list.")));

    public static List<object?> GetSerializedSpriteList(IEnumerable<AtlasSprite> sprites) =>
        [.. sprites.Select(sprite => new Dictionary<string, object?>
        {
            ["name"] = sprite.Name,
            ["outer"] = GetSerializedRect(sprite.Outer),
            ["inner"] = GetSerializedRect(sprite.Inner),
            ["rotated"] = sprite.Rotated,
            ["paddingLeft"] = sprite.PaddingLeft,
            ["paddingRight"] = sprite.PaddingRight,
            ["paddingTop"] = sprite.PaddingTop,
            ["paddingBottom"] = sprite.PaddingBottom,
        })];

    /// <summary>
    /// Each key written above is required: a missing one throws KeyNotFoundException, while
    /// additional ones are ignored.
    /// </summary>
    public static List<AtlasSprite> GetDeserializedSpriteList(IEnumerable<object?> sprites) =>
        [.. sprites.Select(Entries).Select(sprite => new AtlasSprite(
            Json.TextOf(sprite["name"]),
            GetDeserializedRect(sprite["outer"]),
            GetDeserializedRect(sprite["inner"]),
            bool.Parse(Json.TextOf(sprite["rotated"])),
            Number(sprite, "paddingLeft"), Number(sprite, "paddingRight"), Number(sprite, "paddingTop"), Number(sprite, "paddingBottom")))];

    /// <param name="area">Its corner, width and height.</param>
    public static Dictionary<string, object?> GetSerializedRect(Vector4 area) => new() { ["x"] = area.X, ["y"] = area.Y, ["w"] = area.Z, ["h"] = area.W };

    /// <summary>
    /// Width and height land in Z and W: x 2, y 4, w 30, h 10 becomes (2, 4, 30, 10).
    /// </summary>
    public static Vector4 GetDeserializedRect(object? area)
    {
        var parts = Entries(area);
        return new(Number(parts, "x"), Number(parts, "y"), Number(parts, "w"), Number(parts, "h"));
    }

    /// <summary>
    /// A null fails the cast as well and throws the same FormatException.
    /// </summary>
    static Dictionary<string, object?> Entries(object? value) => value as Dictionary<string, object?> ?? throw new FormatException("A sprite of an atlas is no record.");

    /// <summary>
    /// Parsing the text spares a cast to one number type, and the invariant culture keeps "1.5" the
    /// same where a comma is the decimal sign.
    /// </summary>
    static float Number(Dictionary<string, object?> from, string key) => float.Parse(Json.TextOf(from[key]), CultureInfo.InvariantCulture);
}
