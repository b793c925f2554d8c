namespace Brightwin.Painting;

/// <summary>The cabinet of a small machine.</summary>
[OfMachines]
static class SkinMiniReels
{
    public static IEnumerable<SkinSprite> All => [SkinSprite.Large("toy_cabinet", 560, TinToyPictures.Cabinet)];
}
