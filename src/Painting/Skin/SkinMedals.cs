namespace Brightwin.Painting;

/// <summary>Glyphs of the icon typeface as gold medals, "icon_trophy": those that windows show often.</summary>
static class SkinMedals
{
    static readonly string[] glyphs =
    [
        "envelope", "users", "trophy", "gift", "store", "bell", "user", "gear", "volume-high", "music", "bolt", "fire", "gem", "coins", "clock",
        "calendar-days", "lock", "key", "map", "flag", "star", "heart", "medal", "ticket", "dice", "book", "circle-info", "globe", "video",
        "cart-shopping", "rocket", "shield", "wand-magic-sparkles", "piggy-bank", "bullseye", "crown", "ranking-star", "puzzle-piece", "martini-glass", "magnifying-glass",
    ];

    static readonly string[] colours = ["#C81A3A", "#1E6AE0", "#7A30D8", "#0E8A48", "#D8660A", "#0E8A9A"];

    public static IEnumerable<SkinSprite> All => glyphs.Select(Of);

    /// <summary>Any glyph as a medal; its colour follows from its name.</summary>
    public static SkinSprite Of(string glyph)
    {
        var colour = colours[glyph.Aggregate(7, (sum, letter) => sum * 31 + letter & 0xFFFFF) % colours.Length];
        return SkinSprite.Picture("icon_" + glyph, Skin.MedalSize, () => PictureBook.Medal(IconShapes.Of(glyph, 50, 50, 48), colour));
    }
}
