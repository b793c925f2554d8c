/*
 * Lists the large parts of a fair's wheel, its gondolas, two companions and a stop button. The
 * drawings come from FunfairPictures and the picture book, except the button.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>What turns beside the reels of the fair, and what dresses its bonus wheel.</summary>
[OfMachines]
static class SkinFunfair
{
    /// <summary>
    /// There is one gondola for each paint in FunfairPictures.Paints, numbered by its place there,
    /// so changing that list changes these names too.
    /// </summary>
    public static IEnumerable<SkinSprite> All =>
    [
        SkinSprite.Large("fair_ring", 480, FunfairPictures.Ring),
        SkinSprite.Large("fair_legs", 400, FunfairPictures.Legs),
        .. FunfairPictures.Paints.Select((colour, i) => SkinSprite.Picture("fair_gondola" + i, 96, () => FunfairPictures.Gondola(colour))),
        SkinSprite.Large("fair_friend0", 380, () => PictureBook.Open("fairhorse")),
        SkinSprite.Large("fair_friend1", 380, () => PictureBook.Open("fairballoons")),
        SkinSprite.Large("fair_stop", 256, () => [Gold(Oval(50, 50, 56), 5), Gloss(Oval(50, 50, 49), "#E8142A", 24)]),
    ];
}
