/*
 * Builds the pictures of a casino terrace as arrays of Form listed from back to front, reached by
 * name through All. Croupier, Wheel, Stack and Die draw their subject once in a square of about
 * 100 units, and the entries shrink, move or tilt the result with Placed. A change to one of these
 * helpers therefore shows in several pictures at once.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>The croupier, his table and the yacht in the bay.</summary>
static class TerracePictures
{
    /// <summary>
    /// Patterned gives several forms rather than one, hence the spread in front of it. tallcroupier
    /// works on a panel about 300 units high: legs, arms and shirt come first, the croupier's
    /// figure covers the collar, and the wheel comes last so that it hides the legs.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["terracecroupier"] = () =>
        [
            Gold(Oval(50, 46, 46), 4),
            .. Gloss(Oval(50, 46, 41), "#1E8AE0", 12).Patterned(Pattern.Stars, "#8AD4FF", 16),
            .. Croupier().Placed(50, 56, 88),
            .. Stack("#1E7AE8").Placed(84, 80, 34),
        ],
        ["tallcroupier"] = () =>
        [
            .. Matte(Box(2, 2, 96, 296, 8), "#1460B8", 5).Patterned(Pattern.Stars, "#5AB0F0", 24),
            Matte(Tube("M41 170 L39 220 M59 170 L61 220", 17), "#1E1A34", 5),
            Matte(Tube("M20 112 L12 168", 14).Mirrored(), "#F4F4FA", 6),
            Gloss(Path("M16 102 L84 102 L78 184 L22 184Z").Softened(6), "#FFFFFF", 12),
            Gold(Oval(50, 130, 3.4f).With(Oval(50, 148, 3.4f), Oval(50, 166, 3.4f)), 2),
            .. Croupier().Placed(50, 62, 98),
            .. Stack("#D8142E").Placed(20, 188, 34), .. Stack("#14A04A").Placed(80, 188, 34),
            .. Wheel().Placed(50, 234, 84),
        ],
        ["terracewheel"] = Wheel,
        ["terracechips"] = () => [.. Stack("#1E7AE8").Placed(50, 36, 66), .. Stack("#14A04A").Placed(26, 64, 56), .. Stack("#D8142E").Placed(70, 68, 62)],
        ["terracedice"] = () => [.. Die("#FFF8EC", "#C8102E").Placed(68, 34, 58, turn: 18), .. Die("#E0142E", "#FFFFFF").Placed(36, 62, 66, turn: -14)],
        ["terraceyacht"] = () =>
        [
            Gold(Tube("M52 4 L52 72", 3), 2),
            Gloss(Path("M48 6 C38 30 24 52 10 64 L48 64Z"), "#FFFFFF", 8),
            .. Gloss(Path("M56 10 C82 22 92 46 88 62 L56 64Z"), "#E0203A", 9).Patterned(Pattern.Bands, "#FFF0C8", 14),
            Gloss(Path("M6 69 L97 67 L80 88 L18 88Z"), "#143A8A", 6),
            Gloss(Tube("M6 90 C16 82 22 96 34 89 C44 82 52 96 64 89 C74 82 82 96 94 88", 9), "#2AC0F8", 4),
        ],
        ["terracecoupe"] = () =>
        [
            Silver(Tube("M50 52 L50 90", 5).With(Oval(50, 92, 22, 5)), 3),
            Gloss(Path("M10 22 L90 22 C88 68 12 68 10 22Z"), "#FFD25A", 14),
            Gloss(Oval(50, 22, 40, 7), "#FFF6D0", 4),
            Gloss(Oval(36, 8, 4).With(Oval(54, 5, 3), Oval(40, 40, 3), Oval(58, 44, 2.4f)), "#FFFBE8", 2),
            Gloss(Oval(80, 18, 10), "#E0102E", 8),
        ],
    };

    /// <summary>
    /// Both croupier pictures take their figure from here, so a change of dress reaches both.
    /// </summary>
    static Form[] Croupier() => new Person { Hair = "#1E1418", Beard = Beard.Moustache, Clothes = Clothes.Suit, Coat = "#FFFFFF", Trim = "#C8102E" }.Bodies();

    /// <summary>
    /// Nine wedges stand 40 degrees apart but are only about 20 wide, so the dark disc beneath
    /// shows through as the pockets between them. Only wedge 0 is green.
    /// </summary>
    static Form[] Wheel() =>
    [
    Gloss(Oval(50, 50, 49), "#8A3A14", 7),
    Flat(Oval(50, 50, 40), "#1A1420"),
    .. Enumerable.Range(0, 9).Select(i => Flat(Path("M50 50 L43 10 L57 10Z").Turned(i * 40), i == 0 ? "#14B04A" : "#E0142E")),
    Gloss(Oval(50, 50, 25), "#C8782A", 12),
    Gold(Tube("M35 35 L65 65 M65 35 L35 65", 4).With(Oval(50, 50, 8)), 3),
    Gloss(Oval(76, 29, 5.5f), "#FFFFFF", 4),
    ];

    /// <summary>
    /// Chips are laid from the bottom up, at heights 76, 62, 48 and 34, so that each covers the
    /// back of the one below. The paler inset at 33 must stay on the top chip if the count or the
    /// step changes.
    /// </summary>
    static Form[] Stack(string colour) =>
    [
    .. Enumerable.Range(0, 4).SelectMany(i => Gloss(Oval(50, 76 - i * 14, 44, 22), colour, 5).Patterned(Pattern.Stripes, "#FFFFFF", 26)),
    Gloss(Oval(50, 33, 29, 13), colour.Lighter(0.2f), 4),
    ];

    /// <summary>
    /// Mirroring turns the two pips at x = 29 into four, with the others at 71. The fifth lies on
    /// the mirror line and is added afterwards, so the face shows a five.
    /// </summary>
    static Form[] Die(string colour, string pips) =>
    [
    Gloss(Box(6, 6, 88, 88, 18), colour, 14),
    Flat(Oval(29, 29, 9).With(Oval(29, 71, 9)).Mirrored().With(Oval(50, 50, 9)), pips),
    ];
}
