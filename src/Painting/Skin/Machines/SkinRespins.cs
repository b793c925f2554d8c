namespace Brightwin.Painting;

/// <summary>The ring of runes that turns behind the wizard's reels and around his wheel.</summary>
[OfMachines]
static class SkinRespins
{
    public static IEnumerable<SkinSprite> All => [SkinSprite.Large("rune_ring", 800, () => PictureBook.Open("runering"))];
}
