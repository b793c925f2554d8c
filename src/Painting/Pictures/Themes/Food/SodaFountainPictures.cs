/*
 * Builds soda fountain pictures, fetched by name from All and made on each call. The sundae,
 * shake, straws and wafers have methods of their own; the table passes them a colour or a count,
 * and the wild entry reuses the shake at a smaller size. Shapes are listed from back to front.
 * Patterned yields a group of forms, so its result is spread into the list where a single form is
 * simply named.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>What stands on the counter of a soda fountain.</summary>
static class SodaFountainPictures
{
    /// <summary>
    /// Shared so that ice cream, sauce, glass and lettering match across the pictures.
    /// </summary>
    const string Strawberry = "#FF6A9A", Vanilla = "#FFF0C8", Chocolate = "#7A3E1E", Glass = "#BFE8F8";

    /// <summary>
    /// The three straw entries differ only in colour, the three wafer entries in count and filling,
    /// so a change to either method reaches three pictures.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["sodasundae"] = Sundae,
        ["sodashake"] = Shake,
        // flat enough to lie close above its like
        ["sodawild"] = () =>
        [
            Gold(Path("M16 34 L104 26 L102 72 L14 78Z").Softened(3), 5),
            Gloss(Path("M20 38 L100 31 L98 68 L18 74Z").Softened(3), "#E8286E", 5),
            Flat(Lettering.Write("WILD", 24, LetterStyle.Bubble, 2).Fitted(66, 51, 60, 27), Vanilla),
            .. Shake().Placed(14, 50, 62),
        ],
        ["sodastool"] = () =>
        [
            Silver(Box(45, 24, 10, 68).With(Oval(50, 93, 24, 6)), 5),
            Silver(Tube(Oval(50, 66, 18, 4), 3), 2),
            Silver(Box(21, 16, 58, 12, 5), 4),
            Gloss(Box(19, 4, 62, 16, 8), "#E8143C", 8),
        ],
        ["sodaredstraw"] = () => StrawSeven("#F01438"),
        ["sodabluestraw"] = () => StrawSeven("#1E7AF0"),
        ["sodamintstraw"] = () => StrawSeven("#10B080"),
        ["sodawafer"] = () => Wafers(1, "#E8386E"),
        ["sodatwowafers"] = () => Wafers(2, "#129A78"),
        ["sodathreewafers"] = () => Wafers(3, Chocolate),
    };

    /// <summary>
    /// The stem starts at the cherry's centre and rises 12, with the fruit laid over it; at radius
    /// 8, only the top 4 or so stay visible.
    /// </summary>
    static Form[] Cherry(float x, float y) => [Matte(Tube($"M{x} {y} q2 -10 10 -12", 2.4f), "#2A8A28", 2), Gloss(Oval(x, y, 8), "#E80A28", 8)];

    /// <summary>
    /// The bowl comes after the scoops and hides them below y 54, so they seem to sit in it. The
    /// cherry comes last, on top of the sauce.
    /// </summary>
    static Form[] Sundae() =>
    [
        .. Matte(Polygon((62, 40), (80, 6), (98, 22)), "#F0B860", 3).Patterned(Pattern.Checks, "#D89438", 9),
        Gloss(Box(44, 76, 12, 18).With(Oval(50, 95, 22, 5)), Glass, 5),
        Matte(Oval(31, 48, 19), Strawberry, 16),
        Matte(Oval(69, 48, 19), "#7AE0B8", 16),
        Matte(Oval(50, 33, 20), Vanilla, 16),
        Gloss(Path("M31 28 C34 8 66 8 69 28 C68 38 62 36 61 30 C60 44 52 44 51 32 C48 38 42 40 41 30 C38 36 32 36 31 28Z"), Chocolate, 6),
        Gloss(Path("M8 54 L92 54 C88 92 12 92 8 54Z"), Glass, 12),
        Flat(Tube("M26 61 L32 74 M42 61 L44 78", 2.4f).Mirrored(), "#FFFFFF"),
        .. Cherry(50, 11),
    ];

    /// <summary>
    /// Here the glass comes before its filling, unlike in the sundae: the strawberry shape is inset
    /// by about 5, leaving the glass as a border around it.
    /// </summary>
    static Form[] Shake() =>
    [
        .. Gloss(Tube("M60 40 L70 6 L86 2", 7), "#FFFFFF", 3).Patterned(Pattern.Stripes, "#1E7AF0", 10),
        Matte(Oval(34, 32, 13).With(Oval(64, 32, 13), Oval(49, 24, 16)), "#FFFFFF", 10),
        Gloss(Path("M20 36 L80 36 L66 88 L74 98 L26 98 L34 88Z"), Glass, 5),
        Gloss(Path("M25 41 L75 41 L63 85 L37 85Z"), Strawberry, 12, false),
        .. Faces.Face(50, 59, 32, Mood.Laughing),
        .. Cherry(46, 10),
    ];

    /// <summary>
    /// The slanting stem comes first, then the bar across its top. Four slim boxes, turned 0, 36,
    /// 72 and 108 degrees about (73, 26), fan out over the corner like the folds of a bent straw.
    /// </summary>
    static Form[] StrawSeven(string colour) =>
    [
        .. Gloss(Tube("M80 19 L42 87", 24), colour, 11).Patterned(Pattern.Bands, "#FFFFFF", 19),
        .. Gloss(Tube("M18 17 L78 17", 24), colour, 11).Patterned(Pattern.Stripes, "#FFFFFF", 21),
        .. Enumerable.Range(0, 4).Select(i => Gloss(Box(69, 2, 9, 28, 4.5f).Turned(i * 36, 73, 26), colour, 4)),
    ];

    /// <summary>
    /// Stacks count wafers evenly about y 50, with a gap of 2 between neighbours.
    /// </summary>
    static Form[] Wafers(int count, string filling)
    {
        // One or two wafers get the full 42; three get 94 / 3 - 2, about 29.3, so that the stack
        // fits from y 4 to 96. The 94f keeps the division from being cut to a whole number.
        var height = Math.Min(42, 94f / count - 2);
        // Filling and lettering are fractions of the height, so they shrink along with the wafer.
        Form[] Wafer(float middle) =>
        [
            .. Matte(Box(-2, middle - height / 2, 104, height, 4), "#F4C070", 3).Patterned(Pattern.Checks, "#D89438", 9),
            Gloss(Box(12, middle - height * 0.38f, 76, height * 0.76f, height * 0.3f), filling, 5),
            Flat(Lettering.Write("BAR", 24, LetterStyle.Bubble, 2).Fitted(50, middle, 60, height * 0.54f), Vanilla),
        ];
        // For two wafers the middles are 50 - 22 and 50 + 22, that is 28 and 72. A count of 0
        // gives an empty array.
        return [.. Enumerable.Range(0, count).SelectMany(i => Wafer(50 + (i - (count - 1) / 2f) * (height + 2)))];
    }
}
