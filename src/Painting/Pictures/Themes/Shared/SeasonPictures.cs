/*
 * Draws seasonal decorations as stacks of forms, listed from back to front and looked up by name.
 * Repeated parts such as branches, panels and slices are generated from small lists of numbers
 * rather than written out one by one.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>What shops put into their windows through the year.</summary>
static class SeasonPictures
{
    /// <summary>
    /// Each tree tier holds a top, a half width and a bottom. The first, 60, 46 and 92, starts at
    /// 52 and spreads from 4 to 96. Tiers go from the lowest up, so each covers the top of the one
    /// beneath: the second reaches down to 70, well past 52. Parasol panel i spans 2 + 16i to 18 +
    /// 16i, so neighbours meet and the sixth ends at 98. The pumpkin's eye is mirrored before nose
    /// and mouth are joined to it, as those are already whole.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["festivetree"] = () =>
        [
            Matte(Box(43, 84, 14, 15, 2), "#7A4420", 4),
            .. new[] { (60f, 46f, 92f), (34, 37, 70), (12, 27, 46) }.SelectMany((tier, i) => new[]
            {
                Gloss(Path($"M50 {tier.Item1 - 8} Q{50 + tier.Item2 * 0.5f} {tier.Item3 - 12} {50 + tier.Item2} {tier.Item3 - 4} Q{50 + tier.Item2 * 0.5f} {tier.Item3 + 6} 50 {tier.Item3} Q{50 - tier.Item2 * 0.5f} {tier.Item3 + 6} {50 - tier.Item2} {tier.Item3 - 4} Q{50 - tier.Item2 * 0.5f} {tier.Item3 - 12} 50 {tier.Item1 - 8}Z"), i % 2 == 0 ? "#1E9A4A" : "#27AE56", 9),
                Gold(Tube($"M{50 - tier.Item2 * 0.66f} {tier.Item3 - 9} Q50 {tier.Item3 + 2} {50 + tier.Item2 * 0.66f} {tier.Item3 - 12}", 2.2f), 1, false),
            }),
            .. new[] { (30f, 78f, "#E8203A"), (66, 80, "#3A9AF0"), (48, 84, "#FFC81E"), (36, 56, "#3A9AF0"), (62, 58, "#E8203A"), (46, 38, "#FFC81E"), (58, 36, "#E050C8") }.Select(ball => Gloss(Oval(ball.Item1, ball.Item2, 4.6f), ball.Item3, 4)),
            Gold(Star(50, 7, 11, 5, 5).Softened(1), 4),
        ],
        ["lanternpumpkin"] = () =>
        [
            Matte(Path("M46 26 C46 12 52 6 62 5 L66 13 C58 15 56 20 57 27Z"), "#4A8A2A", 4),
            Gloss(Oval(22, 62, 20, 31).With(Oval(78, 62, 20, 31)), "#E8701A", 12),
            Gloss(Oval(36, 61, 21, 35).With(Oval(64, 61, 21, 35)), "#F58220", 12),
            Gloss(Oval(50, 61, 18, 36), "#FF9430", 12),
            Flat(Polygon((26, 54), (36, 38), (45, 54)).Mirrored().With(Polygon((46, 64), (50, 57), (54, 64)), Path("M20 68 L31 74 L37 69 L44 76 L50 71 L56 76 L63 69 L69 74 L80 68 C74 90 26 90 20 68Z")), "#FFE85A"),
        ],
        ["parasol"] = () =>
        [
            Silver(Box(48, 20, 4, 79, 2), 2),
            .. Enumerable.Range(0, 6).Select(i => Gloss(Path($"M50 4 Q{2 + i * 16} 18 {2 + i * 16} 46 Q{10 + i * 16} 52 {18 + i * 16} 46 Q{18 + i * 16} 18 50 4Z"), i % 2 == 0 ? "#E8304A" : "#FFB03A", 6)),
            Gold(Oval(50, 4, 4), 3),
        ],
        ["beachball"] = () =>
        [
            Gloss(Oval(50, 50, 47), "#FFF8EC", 24),
            .. new[] { ("#E8304A", 0f), ("#2A9AE8", 120), ("#FFC81E", 240) }.Select(slice => Gloss(Path("M50 50 C30 40 20 20 26 9 C42 0 62 2 74 10 C76 24 64 42 50 50Z").Turned(slice.Item2), slice.Item1, 12, false)),
            Gloss(Oval(50, 50, 8), "#FFFFFF", 5),
        ],
    };
}
