/*
 * Builds the tournament cups from one shape. Cup takes the colours of metal and foot, and All
 * chooses them along with the size; the large cup also gets a red star on its bowl.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>The cups of the tournaments.</summary>
static class SkinTournaments
{
    public static IEnumerable<SkinSprite> All =>
    [
        SkinSprite.Picture("tournament_cup", 360, () => [.. Cup("#FFC21E", "#1E5AE0"), Gloss(Star(50, 32, 15, 7, 5).Softened(1.5f), "#E01A38", 4)]),
        SkinSprite.Picture("cup_gold", 300, () => Cup("#FFC21E", "#C81A3A")),
        SkinSprite.Picture("cup_silver", 240, () => Cup("#C4D0E4", "#1E5AE0")),
        SkinSprite.Picture("cup_bronze", 120, () => Cup("#D8783A", "#0E8A48")),
    ];

    /// <summary>
    /// The handles come first, so that the bowl covers their ends, and they mirror each other about
    /// x 50. The metal is a plain colour under gloss, so another cup needs only two colours.
    /// </summary>
    static Form[] Cup(string metal, string foot) =>
    [
        Gloss(Tube("M28 18 C2 12 2 46 34 50", 6).With(Tube("M72 18 C98 12 98 46 66 50", 6)), metal, 3),
        Gloss(Path("M45 56 L55 56 L55 68 C55 74 64 74 66 81 L34 81 C36 74 45 74 45 68Z"), metal, 5),
        Gloss(Path("M22 9 L78 9 C79 44 68 62 50 63 C32 62 21 44 22 9Z"), metal, 14),
        Gloss(Box(18, 4, 64, 9, 4), metal, 4),
        Gloss(Box(25, 79, 50, 18, 4), foot, 5),
        Gloss(Box(38, 84, 24, 8, 2), metal, 2, false),
    ];
}
