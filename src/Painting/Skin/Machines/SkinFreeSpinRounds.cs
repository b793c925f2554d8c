/*
 * Lists the pictures for choosing and counting free spins, and builds the prize wheel with its
 * banks and stickers. The three prize colours are shared by Wheel and Bank, so a prize looks the
 * same on the wheel and where it is collected.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>What rounds of free spins are chosen, counted and banked with.</summary>
[OfMachines]
static class SkinFreeSpinRounds
{
    const string Mini = "#14A890", Major = "#7A46E8", Mega = "#E8348E";

    public static IEnumerable<SkinSprite> All =>
    [
        SkinSprite.Picture("party_cupcake", 256, "partycupcake"),
        SkinSprite.Picture("party_present", 256, "partypresent"),
        SkinSprite.Picture("party_cake", 256, "leaningcake"),
        SkinSprite.Picture("parcel_0", 256, "greenparcel"),
        SkinSprite.Picture("parcel_1", 256, "blueparcel"),
        SkinSprite.Picture("parcel_2", 256, "glowingparcel"),
        SkinSprite.Picture("uncle_ingot", 96, "goldingot"),
        SkinSprite.Picture("court_disc", 320, () => [Gold(Star(50, 50, 50, 46, 24), 2), Gloss(Oval(50, 50, 44), "#D8240E", 3), Matte(Oval(50, 50, 38), "#2A0C0C", 4)]),
        SkinSprite.Picture("dream_wheel", 224, Wheel),
        .. Bank("Mini", Mini),
        .. Bank("Major", Major),
        .. Bank("Mega", Mega),
    ];

    /// <summary>
    /// One prize gives two sprites, a square bank and a round sticker. The kind becomes the end of
    /// both names, capital included.
    /// </summary>
    static SkinSprite[] Bank(string kind, string colour) =>
    [
        SkinSprite.Picture("dream_bank_" + kind, 200, () => [Silver(Box(2, 2, 96, 96, 20), 3), Gloss(Box(6, 6, 88, 88, 16), colour, 8)]),
        SkinSprite.Picture("dream_sticker_" + kind, 128, () => [Silver(Star(50, 50, 50, 42, 14), 3), Gloss(Oval(50, 50, 39), colour, 8)]),
    ];

    /// <summary>
    /// Each triangle has its tip in the middle and is 57.8 wide at a height of 50, which makes 60
    /// degrees, so six turned copies close the circle. Within cuts their straight outer ends round.
    /// Mini gets three segments, Major two and Mega one.
    /// </summary>
    static Form[] Wheel() =>
    [
        Silver(Oval(50, 50, 50), 3),
        .. new[] { Mini, Major, Mini, Major, Mini, Mega }.Select((colour, segment) =>
            Gloss(Polygon((50, 50), (21.1f, 0), (78.9f, 0)).Within(Oval(50, 50, 46)).Turned(60 * segment), colour, 3)),
        Gold(Star(50, 50, 13, 7, 6), 3),
    ];
}
