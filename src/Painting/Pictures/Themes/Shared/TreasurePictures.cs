/*
 * Draws the prizes that many pictures share, from plain coins to treasure chests, each looked up
 * by name. Objects that differ only in colour or metal share one builder, such as Gem, Coin or
 * Chip, so a change there reaches all their variants. Forms are listed from back to front, and
 * much of the drawing relies on later forms hiding parts of earlier ones. Other pictures borrow
 * from here too, so a change of outline can show well beyond this table.
 */
using SkiaSharp;
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>Coins, gems, stars and chests: prizes that every theme and the skin share.</summary>
static class TreasurePictures
{
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["star"] = () => PrizeStar("#FFC21A"),
        ["gem"] = () => Gem("#19B6FF"),
        ["ruby"] = () => Gem("#F01A3C"),
        ["emerald"] = () => Gem("#1CC45A"),
        ["amethyst"] = () => Gem("#A83CF0"),
        ["coin"] = () => Coin(Ramp.Gold, Star(50, 51, 25, 11.5f, 5).Softened(2)),
        ["silvercoin"] = () => Coin(Ramp.Silver, Star(50, 51, 25, 11.5f, 5).Softened(2)),
        ["chip"] = () => Chip("#D8102A"),
        ["goldchip"] = () => Chip("#F0A010"),
        ["bluechip"] = () => Chip("#1656E0"),
        ["cash"] = () =>
        [
            Matte(Box(16, 24, 80, 44, 4).Turned(-8), "#2E9A4A", 4),
            Matte(Box(8, 32, 80, 44, 4).Turned(-2), "#3CB85C", 4),
            Matte(Box(13, 37, 70, 34, 2).Without(Box(15.5f, 39.5f, 65, 29, 2)).Turned(-2), "#CFF5C8", 1, false),
            Gold(Oval(48, 54, 12), 4),
        ],
        ["chest"] = OpenChest,
        ["chest_closed"] = ClosedChest,
        ["heart"] = () => [Gloss(Heart(), "#F01A3C", 22)],
        ["gift"] = () =>
        [
            Gloss(Box(12, 42, 76, 50, 5), "#D81A6A", 7),
            Gold(Box(43, 42, 14, 50, 1), 3),
            Gloss(Box(6, 30, 88, 18, 5), "#F0348A", 6),
            Gold(Box(42, 30, 16, 18, 1), 3),
            Gold(Tube("M50 29 C34 30 24 22 28 13 C34 4 46 14 50 29 C54 14 66 4 72 13 C76 22 66 30 50 29", 7), 3),
        ],
        ["crown"] = () =>
        [
            Gold(Path("M8 28 C14 42 24 48 31 46 L50 14 L69 46 C76 48 86 42 92 28 L84 78 L16 78Z"), 8),
            Gold(Oval(50, 12, 7).With(Oval(8, 26, 6.5f), Oval(92, 26, 6.5f)), 6),
            Gold(Box(13, 74, 74, 14, 5), 5),
            Gloss(Oval(50, 60, 8, 10), "#E8102A", 6),
            Gloss(Oval(29, 65, 5, 6).With(Oval(71, 65, 5, 6)), "#1C8CF0", 4),
            Gloss(Oval(26, 81, 3).With(Oval(42, 81, 3), Oval(58, 81, 3), Oval(74, 81, 3)), "#1CC45A", 2, false),
        ],
    };

    /// <summary>
    /// The house ruby is built on this outline as well, with white dots placed by hand along it, so
    /// a new shape here means moving those dots.
    /// </summary>
    public static SKPath Heart() => Path("M50 92 C12 62 4 44 6 30 C10 8 38 4 50 26 C62 4 90 8 94 30 C96 44 88 62 50 92Z");

    /// <summary>
    /// The centre is at 54 because a five-pointed star reaches further up than down: the tip is at
    /// 5 and the lower points near 94. The inner star keeps about the same proportions, so the gold
    /// border stays even.
    /// </summary>
    public static Form[] PrizeStar(string colour) =>
    [
        Gold(Star(50, 54, 49, 24, 5).Softened(7), 13),
        Gloss(Star(50, 54, 33, 16, 5).Softened(5), colour, 9, false),
    ];

    /// <summary>
    /// A raised rim 10.5 wide is left where the inner disc of 35.5 lies on the outer one of 46. The
    /// inner disc uses the same metal with its dark tone lightened, so it stands apart from the rim
    /// and the stamp.
    /// </summary>
    static Form[] Coin(Ramp metal, SKPath stamp) =>
    [
        new(Oval(50, 50, 46), Finish.Metal, metal, 8),
        new(Oval(50, 50, 35.5f), Finish.Gloss, new(metal.Light, metal.Own, metal.Dark.Lighter(0.1f)), 4, true),
        new(stamp, Finish.Metal, metal, 5),
    ];

    static Form[] Chip(string colour)
    {
        // Six boxes, 60 degrees apart, are joined into one path so that they can be trimmed
        // together. The circle of 45 cuts their outer corners and leaves 2 of the chip's colour at
        // the edge. Their inner ends lie 31 from the centre, just where the gold disc begins.
        var marks = Enumerable.Range(0, 6).Select(i => Box(43, 3, 14, 16, 1).Turned(i * 60)).Aggregate((a, b) => a.With(b));
        return
        [
            Gloss(Oval(50, 50, 47), colour, 7),
            Gloss(marks.Within(Oval(50, 50, 45)), "#FFFFFF", 3, false),
            Gold(Oval(50, 50, 31), 4),
            Gloss(Oval(50, 50, 26.5f), colour, 7, false),
            Gold(Star(50, 51, 19, 9, 5).Softened(2), 4),
        ];
    }

    /// <summary>
    /// The first eight facets fill the outline exactly, sharing corners such as (38, 40) and (50,
    /// 92). Move a corner in every facet that uses it, or the base colour shows through the gap.
    /// The ninth is a glint laid over the others.
    /// </summary>
    static Form[] Gem(string colour)
    {
        var own = Tint.Of(colour);
        Form Facet(string outline, float light)
        {
            // The sign picks the direction: 0.45 lightens the gem's own colour by 0.45, while
            // -0.34 darkens it by 0.34.
            var shade = light > 0 ? own.Lighter(light) : own.Darker(-light);
            // One shade in all three places of the ramp keeps the facet a single even tone.
            return new(Path(outline), Finish.Flat, new(shade, shade, shade), 1, false);
        }
        return
        [
            Gloss(Path("M26 14 L74 14 L96 40 L50 92 L4 40Z"), colour, 3),
            Facet("M26 14 L38 40 L4 40Z", 0.45f),
            Facet("M26 14 L50 14 L38 40Z", 0.8f),
            Facet("M50 14 L62 40 L38 40Z", 0.3f),
            Facet("M50 14 L74 14 L62 40Z", 0.6f),
            Facet("M74 14 L96 40 L62 40Z", -0.12f),
            Facet("M4 40 L38 40 L50 92Z", 0.12f),
            Facet("M38 40 L62 40 L50 92Z", 0.42f),
            Facet("M62 40 L96 40 L50 92Z", -0.34f),
            Facet("M20 25 L30 22 L24 34Z", 0.95f),
        ];
    }

    /// <summary>
    /// The order gives the chest its depth: lid, dark inside, coins and gems, then the front. The
    /// front starts at 55 and its gold edge at 52, so they hide the lower part of the coins, whose
    /// centres lie between 42 and 51.
    /// </summary>
    static Form[] OpenChest() =>
    [
        Gloss(Path("M10 44 C10 12 90 12 90 44 L90 50 L10 50Z"), "#9A5220", 8),
        Gold(Path("M8 46 C8 8 92 8 92 46 L92 50 L8 50Z").Without(Path("M16 44 C18 20 82 20 84 44Z")), 3),
        Flat(Path("M14 44 L86 44 L84 60 L16 60Z"), "#3A1404"),
        .. new[] { (22, 47), (34, 43), (47, 45), (60, 42), (73, 45), (80, 49), (28, 51), (41, 51), (54, 50), (67, 51) }
            .Select(at => Gold(Oval(at.Item1, at.Item2, 8, 6.5f), 3)),
        Gloss(Star(47, 37, 8, 6, 4), "#FF2255", 3),
        Gloss(Star(64, 35, 6, 4.5f, 4), "#18C8FF", 3),
        Gloss(Box(8, 55, 84, 38, 5), "#A85A22", 6),
        Matte(Tube("M12 68 L88 68 M12 81 L88 81", 1.8f), "#5A2A08", 1, false),
        Gold(Box(6, 52, 88, 8, 3).With(Box(18, 53, 8, 42, 2), Box(74, 53, 8, 42, 2), Box(6, 88, 88, 7, 3)), 3),
        .. Keyhole(62),
    ];

    /// <summary>
    /// The straps on the lid are slanted at the top but end at the same 18 to 27 and 73 to 82 as
    /// those on the body, so they read as one piece. Move both together.
    /// </summary>
    static Form[] ClosedChest() =>
    [
        Gloss(Path("M8 50 C8 18 24 12 50 12 C76 12 92 18 92 50Z"), "#A85A22", 12),
        Matte(Tube("M14 36 L86 36 M20 24 L80 24", 1.8f), "#5A2A08", 1, false),
        Gloss(Box(8, 48, 84, 44, 5), "#A85A22", 6),
        Matte(Tube("M12 64 L88 64 M12 78 L88 78", 1.8f), "#5A2A08", 1, false),
        Gold(Path("M18 50 L18 18 L27 14 L27 50Z").With(Path("M82 50 L82 18 L73 14 L73 50Z"), Box(18, 50, 9, 44, 2), Box(73, 50, 9, 44, 2), Box(6, 46, 88, 9, 3), Box(6, 87, 88, 7, 3)), 3),
        .. Keyhole(56),
    ];

    /// <summary>
    /// Both chests pass the top of their gold edge plus 10: 52 gives 62 and 46 gives 56. The plate
    /// then reaches from y - 8 to y + 14 and overlaps that edge.
    /// </summary>
    static Form[] Keyhole(float y) =>
    [
        Gold(Box(40, y - 8, 20, 22, 5), 4),
        Flat(Oval(50, y, 3.4f).With(Polygon((48.4f, y), (51.6f, y), (53, y + 9), (47, y + 9))), "#2A1002"),
    ];
}
