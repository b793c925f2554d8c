/*
 * Composes the hearts for donations and friendship from one two-layer heart, gold below and a
 * smaller coloured one above, which leaves a golden rim.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>The signs of donations and of friendship.</summary>
static class SkinGifts
{
    /// <summary>
    /// The blue heart is listed first, so the red one overlaps it; they lean 14 degrees to opposite
    /// sides.
    /// </summary>
    public static IEnumerable<SkinSprite> All =>
    [
        SkinSprite.Picture("donation_heart", 340, () => [.. Heart("#F01A48"), Gold(Oval(50, 46, 19), 5), Gold(Star(50, 46, 13, 6, 5), 3)]),
        SkinSprite.Picture("friendship_hearts", 300, () => [.. Heart("#1E8AF8").Placed(64, 40, 62, turn: 14), .. Heart("#F01A48").Placed(38, 58, 68, turn: -14)]),
    ];

    static Form[] Heart(string colour) =>
        [Gold(TreasurePictures.Heart().Fitted(50, 51, 96, 90), 6), Gloss(TreasurePictures.Heart().Fitted(50, 50, 81, 74), colour, 16)];
}
