/*
 * Supplies the signs for other games and for favourites, both on the medal from PictureBook.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>The signs of the other games and of the favourites.</summary>
static class SkinOtherGames
{
    /// <summary>
    /// For the favourites the medal gets a mere dot as its glyph, and the larger heart laid over
    /// the middle hides it.
    /// </summary>
    public static IEnumerable<SkinSprite> All =>
    [
        SkinSprite.Picture("more_games", 280, () => PictureBook.Medal(IconShapes.Of("gamepad", 50, 50, 52), "#0E8A9A")),
        SkinSprite.Picture("favorites", 160, () => [.. PictureBook.Medal(Oval(50, 50, 1), "#7A30D8"), Gloss(TreasurePictures.Heart().Fitted(50, 52, 52, 48), "#FF2A5A", 10)]),
    ];
}
