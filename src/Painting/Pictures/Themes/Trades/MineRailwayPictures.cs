/*
 * Maps picture names to functions that build layered vector art for a mining theme. A lookup in
 * the dictionary yields a function, and calling it returns a new array of forms in painting order,
 * so whatever stands in front must come later in its list. Coordinates run over a square of about
 * 100 units with its middle at 50, 50. Shared motifs come from Things and Faces, and the crystals
 * from a private helper, each drawn at full size and then shrunk into position.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>A mole, his cart and what he digs with.</summary>
static class MineRailwayPictures
{
    /// <summary>
    /// The jewels of the mole cart come first so that his body and the cart cover their lower
    /// parts, while the wheels come last to stand before the cart. The mine entrance joins two
    /// shapes into one dark hole: an oval from y 16 to 96 is cut off at 94, then a box from y 56 to
    /// 94 squares its foot. Entries are set through the indexer, so a repeated name would silently
    /// replace the earlier picture instead of throwing.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["cartmole"] = () =>
        [
            .. Things.Jewel("#B04AF0", 6).Placed(17, 50, 24, turn: -20),
            .. Things.Jewel("#FFC83A", 5).Placed(84, 50, 22, turn: 15),
            Matte(Path("M24 62 C20 30 32 16 50 16 C68 16 80 30 76 62Z"), "#5E4C62", 16),
            Matte(Oval(50, 46, 14, 10), "#C8A8A8", 7, false),
            .. Faces.Eye(40, 34, 5),
            .. Faces.Eye(60, 34, 5),
            Flat(Tube("M41 48 C46 53 54 53 59 48 M35 43 L22 40 M35 46 L22 48 M65 43 L78 40 M65 46 L78 48", 1.3f), "#2A1420"),
            Gloss(Box(46, 51, 8, 6, 1), "#FFFFFF", 1, false),
            Gloss(Oval(50, 42, 7, 5.5f), "#FF6A96", 5),
            Gloss(Path("M27 24 C27 -2 73 -2 73 24 L80 27 L20 27Z"), "#FFC414", 9),
            Silver(Oval(50, 13, 7.5f), 2),
            Flat(Oval(50, 13, 5), "#FFFBD8"),
            Gloss(Path("M9 62 L91 62 L82 88 L18 88Z"), "#B8501E", 7),
            Steel(Box(4, 58, 92, 8, 3).With(Tube("M30 66 L32 86 M70 66 L68 86", 4)), 2),
            Matte(Oval(27, 60, 8, 6).With(Oval(22, 65, 2, 4), Oval(27, 66, 2, 4), Oval(32, 65, 2, 4)).Mirrored(), "#FF9AB0", 3),
            .. Things.Wheel("#3A3A48", "#FFC83A", 6).Placed(27, 88, 23),
            .. Things.Wheel("#3A3A48", "#FFC83A", 6).Placed(73, 88, 23),
        ],
        ["tntcrate"] = () =>
        [
            Matte(Tube("M50 14 C52 4 64 4 72 9", 2.4f), "#F0E0B8", 1),
            .. new (float X, float Top)[] { (22, 22), (78, 22), (36, 16), (64, 16), (50, 12) }.Select(stick => Gloss(Box(stick.X - 7, stick.Top, 14, 36, 4), "#E8201E", 6)),
            Gloss(Star(77, 10, 12, 5, 8), "#FFE23A", 3, false),
            Matte(Box(5, 38, 90, 57, 3), "#D89A48", 5),
            Matte(Box(5, 38, 90, 9, 2).With(Box(5, 86, 90, 9, 2)), "#9A5A24", 3),
            Gloss(Box(11, 50, 78, 33, 3), "#C8141E", 3),
            Flat(Tube("M18 57 L34 57 M26 57 L26 76 M42 76 L42 57 L58 76 L58 57 M66 57 L82 57 M74 57 L74 76", 5.5f), "#FFF6D8"),
            Steel(Oval(11, 42.5f, 2).With(Oval(11, 90.5f, 2)).Mirrored(), 1, false),
        ],
        ["minelantern"] = () =>
        [
            Steel(Tube("M32 26 C28 -4 72 -4 68 26", 3.5f), 2),
            Gloss(Tube("M34 28 C16 30 17 50 19 80 L30 82", 5).Mirrored(), "#1A8A5A", 3),
            Gloss(Oval(50, 54, 24, 27), "#FFD83A", 16),
            .. Things.Flames().Placed(50, 56, 32),
            Flat(Tube("M29 40 L71 68 M71 40 L29 68", 1.5f), "#5A3A14"),
            Gloss(Path("M42 14 L58 14 L61 22 L71 32 L29 32 L39 22Z"), "#1A9A62", 6),
            Gloss(Path("M32 76 L68 76 L80 86 L80 96 L20 96 L20 86Z").Softened(3), "#1A9A62", 7),
            Gold(Oval(50, 86, 5), 3),
        ],
        ["minepick"] = () =>
        [
            Matte(Tube("M68 26 L14 90", 11), "#D08A3A", 5),
            Matte(Tube("M27 75 L14 90", 13), "#C8281E", 5),
            Silver(Path("M14 12 C42 0 66 8 78 22 C92 34 100 56 94 80 C88 58 78 46 64 36 C52 24 38 15 14 12Z"), 7),
            Gold(Box(57, 14, 22, 26, 4).Turned(40, 68, 27), 4),
        ],
        ["amethystvein"] = () =>
        [
            .. Crystal("#8A34D8").Placed(25, 58, 60, turn: -30),
            .. Crystal("#9A3AE8").Placed(76, 56, 64, turn: 28),
            .. Crystal("#B858FF").Placed(50, 44, 86),
            Matte(Path("M10 94 L16 78 L34 76 L48 82 L66 74 L84 78 L92 94Z").Softened(3), "#7A6458", 7),
        ],
        ["mineentrance"] = () =>
        [
            Matte(Oval(50, 56, 36, 40).Within(Box(0, 0, 100, 94)).With(Box(14, 56, 72, 38)), "#2A1408", 3),
            .. Things.Jewel("#2AD87A", 6).Placed(33, 70, 26, turn: -18),
            .. Things.Jewel("#F02A4A", 6).Placed(67, 70, 26, turn: 18),
            .. Things.Jewel("#FFC83A", 8).Placed(50, 58, 38),
            Flat(Star(63, 47, 11, 2.5f, 4).With(Star(34, 56, 7, 2, 4)), "#FFFBD8"),
            Matte(Tube("M17 22 L12 92", 13).Mirrored().With(Tube("M20 40 L36 22", 7).Mirrored()), "#B87430", 4),
            Matte(Box(2, 10, 96, 16, 3), "#D08A3A", 5),
            Steel(Oval(17, 18, 3).Mirrored(), 2),
        ],
    };

    /// <summary>
    /// Builds one upright crystal from a body and two flat facets, lighter on the left and darker
    /// on the right, both derived from the one colour given. The facets stay about one unit inside
    /// the body's outer edge: at y 24 the body begins at x 30 and the left facet at 31. The strip
    /// between them, about x 44 to 58 near the foot, keeps the plain colour. Move the body's
    /// corners and the facets must follow.
    /// </summary>
    static Form[] Crystal(string colour) =>
    [
        Gloss(Path("M50 2 L70 24 L66 96 L34 96 L30 24Z"), colour, 4),
        Flat(Path("M50 4 L43 27 L44 95 L35 95 L31 24Z"), colour.Lighter(0.4f)),
        Flat(Path("M50 4 L69 24 L65 95 L58 95 L59 27Z"), colour.Darker(0.3f)),
    ];
}
