/*
 * Lists the sprites for the fields and pieces of a track. The square and the multiplier are built
 * here from shapes on a grid of about 100 units, with the smaller shapes listed after the larger
 * ones they lie on; the other entries only name a picture.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>The track around the chartmaker's reels.</summary>
[OfMachines]
static class SkinSailingTrack
{
    public static IEnumerable<SkinSprite> All =>
    [
        SkinSprite.Picture("track_square", 96, () =>
        [
            Gloss(Box(2, 2, 96, 96, 12), "#1C6AB8", 8),
            Flat(Tube("M20 42 Q30 30 40 42 Q50 30 60 42 M40 68 Q50 56 60 68 Q70 56 80 68", 3.4f), "#6AB8F0"),
        ]),
        SkinSprite.Picture("track_ship", 180, "threemaster"),
        SkinSprite.Picture("track_rose", 110, "chartrose"),
        SkinSprite.Picture("track_chest", 110, "chartchest"),
        SkinSprite.Picture("track_bottle", 110, "chartbottle"),
        SkinSprite.Picture("track_multiplier", 110, () => [Gold(Star(50, 50, 50, 41, 12), 4), Gloss(Oval(50, 50, 37), "#8A28D8", 8)]),
    ];
}
