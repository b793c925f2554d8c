/*
 * Supplies medals for perks and weekend benefits, and three signs for sales. Medal lays a glyph on
 * a coloured disc and a small plate with a short text over its lower right, so a new benefit is
 * one more row in All. Seal is the common ground of the sale's tag and seal, the tag adding a
 * percent sign.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>The medals of the perks and of the weekend's benefits, and the signs of a sale.</summary>
static class SkinSales
{
    /// <summary>
    /// Some medals share a glyph, such as the trophy or the vault, and are told apart by colour and
    /// text. The weekend's four share one colour.
    /// </summary>
    public static IEnumerable<SkinSprite> All =>
    [
        Medal("perk_jackpot", "sack-dollar", "#D8102A", "5X"),
        Medal("perk_double_up", "dice", "#0E8A48", "+1"),
        Medal("perk_respin", "rotate-right", "#1E6AE0", "+1"),
        Medal("perk_vip_points", "crown", "#7A30D8", "2X"),
        Medal("perk_chance", "clover", "#0E8A48", "2X"),
        Medal("perk_xp", "star", "#1E6AE0", "2X"),
        Medal("perk_house_prize", "house", "#D8102A", "2X"),
        Medal("perk_tournament", "trophy", "#D8102A", "2X"),
        Medal("perk_tournament_entry", "trophy", "#D8660A", "50%"),
        Medal("perk_status_boost", "gem", "#C81A8A", "VIP"),
        Medal("perk_vault", "vault", "#1E6AE0", "2X"),
        Medal("perk_vault_purchase", "vault", "#0E8A48", "50%"),
        Medal("perk_power", "bolt", "#D8660A", "2H"),
        Medal("perk_level_boost", "coins", "#C81A8A", "2X"),
        Medal("perk_power_play", "shield-halved", "#D8660A", "2X"),
        Medal("perk_power_play_points", "shield-halved", "#D8660A", "PTS"),
        Medal("weekend_VaultPurchases", "vault", "#0A9AA8", "50%"),
        Medal("weekend_StatusBoost", "gem", "#0A9AA8", "VIP"),
        Medal("weekend_LevelReward", "coins", "#0A9AA8", "2X"),
        Medal("weekend_OpenJackpot", "sack-dollar", "#0A9AA8", "ALL"),
        SkinSprite.Picture("sale_tag", 220, () => [.. Seal(), Gloss(Lettering.Write("%", 60).Fitted(50, 50, 46, 46).Fattened(1), "#FFFFFF", 3)]),
        SkinSprite.Picture("sale_chest", 340, "chest"),
        SkinSprite.Picture("sale_seal", 260, Seal),
    ];

    /// <summary>
    /// The red plate lies 3 inside the golden one, and both are centred on (74, 83), where the text
    /// is fitted into 32 by 16. A longer text has to share that same room, so keep it to a few
    /// characters.
    /// </summary>
    static SkinSprite Medal(string name, string glyph, string colour, string tag) => SkinSprite.Picture(name, 300, () =>
    [
        .. PictureBook.Medal(IconShapes.Of(glyph, 50, 47, 46), colour),
        Gold(Box(50, 68, 48, 30, 12), 3),
        Gloss(Box(53, 71, 42, 24, 9), "#E01A38", 4, false),
        Gloss(Lettering.Write(tag, 30).Fitted(74, 83, 32, 16), "#FFFFFF", 1.5f),
    ]);

    /// <summary>
    /// The disc's radius of 37 stays below the star's inner 41, so gold shows all around, even
    /// between the points.
    /// </summary>
    static Form[] Seal() => [Gold(Star(50, 50, 49, 41, 16), 3), Gloss(Oval(50, 50, 37), "#E8102E", 12, false)];
}
