/*
 * Lists the small pictures of free-spin features. Most are opened by name, while the phoenix ball
 * and ring are put together here from plain shapes.
 */
namespace Brightwin.Painting;

/// <summary>What counts and climbs during free spins: eggs, stars, balls of fire.</summary>
[OfMachines]
static class SkinFreeSpinPicks
{
    /// <summary>
    /// The ring's hole has radius 38 and its star dips to 44, so the gold is nowhere thinner than
    /// about 6.
    /// </summary>
    public static IEnumerable<SkinSprite> All =>
    [
        SkinSprite.Picture("aether_orb", 96, "aetherorb"),
        SkinSprite.Picture("reed_barge", 128, "reedbarge"),
        SkinSprite.Picture("sunken_star", 128, "sunkenstar"),
        SkinSprite.Picture("yard_egg", 96, "yardegg"),
        SkinSprite.Picture("yard_egg_golden", 96, "yardgoldenegg"),
        SkinSprite.Picture("nova_free", 96, "redgiant"),
        SkinSprite.Picture("nova_super", 96, "bluegiant"),
        SkinSprite.Picture("phoenix_ball", 160, () => [Form.Gloss(Shapes.Oval(50, 50, 48), "#F0F0F0", 34)]),
        SkinSprite.Picture("phoenix_ring", 160, () => [Form.Gold(Shapes.Star(50, 50, 52, 44, 16).Without(Shapes.Oval(50, 50, 38)), 3)]),
    ];
}
