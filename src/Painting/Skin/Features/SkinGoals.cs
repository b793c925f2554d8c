using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>The medals of the daily goals' tiers: a star in a wreath of their metal, on a ribbon.</summary>
static class SkinGoals
{
    static readonly (string Name, Ramp Metal, string Ribbon)[] tiers =
        [("bronze", Ramp.Bronze, "#14A850"), ("silver", Ramp.Silver, "#1E6AFF"), ("gold", Ramp.Gold, "#E0142E")];

    public static IEnumerable<SkinSprite> All => tiers.Select(tier => SkinSprite.Picture(tier.Name + "_medal", 220, () =>
    [
        Gloss(Path("M24 52 L8 95 L27 89 L39 100 L52 68Z").Mirrored(), tier.Ribbon, 5),
        new(Star(50, 43, 44, 39, 16, 0).Softened(3), Finish.Metal, tier.Metal, 6),
        Gloss(Oval(50, 43, 31), tier.Ribbon, 9),
        new(Star(50, 45, 28, 13, 5).Softened(1.5f), Finish.Metal, tier.Metal, 7),
    ]));
}
