using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>The mill beside the reels, and what dresses its bonus wheel.</summary>
[OfMachines]
static class SkinTulipMill
{
    public static IEnumerable<SkinSprite> All =>
    [
        SkinSprite.Large("mill_tower", 420, TulipPictures.Tower),
        SkinSprite.Large("mill_sails", 720, TulipPictures.Sails),
        SkinSprite.Large("mill_tulips", 380, () => PictureBook.Open("tulipbunch")),
        SkinSprite.Large("mill_plate", 256, () => [Matte(Oval(50, 50, 56), "#E8F0FF", 6)]),
    ];
}
