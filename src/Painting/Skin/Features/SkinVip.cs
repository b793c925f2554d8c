/*
 * Builds one medal picture per tier and one cushion to lay a medal on. A tier's place in the table
 * is its rank, and All passes that rank to Medal, which looks up the colours there and uses the
 * rank itself to choose rays and crown. The forms come back to front, so their order decides what
 * covers what.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>The medals of the VIP tiers: a stone in a setting that grows richer, over a band with the tier's name; and the cushion for them.</summary>
static class SkinVip
{
    /// <summary>
    /// Ranks count from zero, so rays begin with platinum (4) and the crown with diamond (8).
    /// Inserting a tier earlier in the table shifts both.
    /// </summary>
    const int FirstWithRays = 4, FirstWithCrown = 8;

    /// <summary>
    /// The order is the rank. The name serves twice, in the sprite's name after "text_" and, in
    /// capitals, as the lettering on the band.
    /// </summary>
    static readonly (string Name, string Stone, string Band, Ramp Setting)[] tiers =
    [
        ("quartz", "#F2A8D8", "#9A4A8A", Ramp.Rose),
        ("bronze", "#D8843A", "#8A4414", Ramp.Bronze),
        ("silver", "#C4D2E4", "#4E5E80", Ramp.Silver),
        ("gold", "#FFC61E", "#B4600A", Ramp.Gold),
        ("platinum", "#B8F0F0", "#2A7A94", Ramp.Steel),
        ("emerald", "#14C85A", "#0A7A38", Ramp.Gold),
        ("ruby", "#F01A3C", "#A80E28", Ramp.Gold),
        ("sapphire", "#1E6AFF", "#143CB4", Ramp.Gold),
        ("diamond", "#9AE4FF", "#1E86D0", Ramp.Silver),
        ("onyx", "#34304A", "#221E34", Ramp.Gold),
        ("master", "#A83AF8", "#6A14B8", Ramp.Gold),
    ];

    public static IEnumerable<SkinSprite> All =>
    [
        .. tiers.Select((tier, rank) => SkinSprite.Picture("text_" + tier.Name, 200, () => [.. Medal(rank)])),
        SkinSprite.Picture("vip_cushion", 360, Cushion),
    ];

    /// <summary>A medal lies on it; half as high as wide.</summary>
    static Form[] Cushion() =>
    [
        Gold(Oval(6, 36, 6).With(Oval(6, 72, 6)).Mirrored(), 3),
        Gloss(Path("M7 36 C30 30 70 30 93 36 C88 48 88 60 93 72 C70 80 30 80 7 72 C12 60 12 48 7 36Z").Fattened(3), "#A8142E", 16),
        Gold(Tube("M9 58 C30 67 70 67 91 58", 2.4f), 1.5f),
    ];

    static IEnumerable<Form> Medal(int rank)
    {
        var (name, stone, band, setting) = tiers[rank];
        // Below the rays the rim gains four points a rank: 8 for quartz, 12, 16, then 20 for gold.
        // From rank 4 it stays at 12 points, but they are cut deeper, 46 to 36 instead of 43 to
        // 39.
        var rim = rank >= FirstWithRays ? Star(50, 47, 46, 36, 12, 0).Softened(2) : Star(50, 47, 43, 39, 8 + 4 * rank, 0).Softened(4);
        yield return new(rim, Finish.Metal, setting, 6);
        yield return Gloss(Oval(50, 47, 31), "#24104A", 8);
        // The stone's lower half comes first as two triangles meeting at x = 50. The middle facets
        // at the end lie over that seam and over the upper half, so they must stay last.
        yield return Gloss(Polygon((27, 42), (50, 42), (50, 72)), stone, 3);
        yield return Gloss(Polygon((73, 42), (50, 42), (50, 72)), stone, 3);
        yield return Gloss(Polygon((36, 28), (64, 28), (73, 42), (27, 42)), stone, 4);
        yield return Gloss(Polygon((39, 42), (61, 42), (50, 72)), stone, 5);
        yield return Gloss(Polygon((50, 28), (61, 42), (39, 42)), stone, 4);
        if (rank >= FirstWithCrown) yield return Gold(Path("M35 22 L32 4 L42 12 L50 0 L58 12 L68 4 L65 22Z"), 4);
        yield return new(Box(2, 72, 96, 26, 9), Finish.Metal, setting, 3);
        yield return Gloss(Box(5, 75, 90, 20, 7), band, 5, false);
        yield return Flat(Lettering.Write(name.ToUpperInvariant(), 30).Fitted(50, 85, 80, 13), "#FFFFFF");
    }
}
