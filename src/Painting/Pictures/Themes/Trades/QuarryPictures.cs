/*
 * Draws a quarry's animal, vehicles, tools and stones as named lists of forms. The dictionary
 * leads either to a lambda or straight to a helper method, and both build a fresh array when
 * called. Small helpers for rubble, sparks and dynamite draw at full size, and the pictures place
 * them smaller and turned. Forms are listed from back to front, so order decides what is hidden.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>A chalk quarry, and the badger who blasts it.</summary>
static class QuarryPictures
{
    /// <summary>
    /// Shared by the pictures and the helpers below, so that the badger's helmet, the truck and the
    /// dynamite's label keep one palette.
    /// </summary>
    const string Red = "#E8281A", Ochre = "#FFB814", Chalk = "#F0E8D8", Dark = "#24222A", Wood = "#B8742E";

    /// <summary>
    /// The geode's twelve crystals are one shape turned in steps of 30 about the middle, which
    /// closes the circle at 360; even ones are darker, odd ones lighter. Each starts at y 17, which
    /// is 33 from the centre and so on the edge of the dark hollow, and points inwards to y 40. The
    /// pick's handle, head and bands are placed as one group, because turning them singly would
    /// pull them apart.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["quarrybadger"] = Badger,
        ["quarrydynamite"] = () =>
        [
            Matte(Tube("M54 30 C56 12 68 24 80 13", 4), "#F0D8A0", 2),
            .. Bundle().Placed(44, 60, 84, 18),
            .. Spark().Placed(83, 14, 34),
        ],
        ["quarrytruck"] = () =>
        [
            .. Rubble().Placed(20, 28, 30), .. Rubble().Placed(50, 25, 28, 70), .. Rubble().Placed(35, 19, 32, 160),
            Gloss(Box(6, 60, 90, 12, 3), Dark, 3),
            Gloss(Path("M66 34 L86 34 L98 52 L98 68 L66 68Z").Softened(3), Red, 7),
            Gloss(Path("M72 39 L84 39 L91 51 L72 51Z"), "#9AE0FF", 3),
            Gloss(Path("M0 30 L60 30 L64 24 L84 24 L84 30 L68 33 L62 62 L12 62Z").Softened(2), Ochre, 8),
            Gloss(Tube("M20 37 L23 56 M35 37 L36 56 M50 37 L49 56", 4), "#D8880A", 2, false),
            Gloss(Oval(96, 59, 3.5f), "#FFF6B0", 2),
            Matte(Star(25, 76, 20, 17, 14).Mirrored(), Dark, 6),
            Gloss(Oval(25, 76, 9.5f).Mirrored(), Ochre, 5),
            Silver(Oval(25, 76, 4).Mirrored(), 2),
        ],
        ["quarrygeode"] = () =>
        [
            Matte(Star(50, 50, 50, 44, 9).Softened(8), "#9A8468", 10),
            Gloss(Star(50, 50, 40, 37, 9).Softened(8), "#F4ECFF", 3),
            Flat(Oval(50, 50, 33), "#3A0E78"),
            .. Enumerable.Range(0, 12).Select(i =>
                Gloss(Path("M43 17 L57 17 L56 30 L50 40 L44 30Z").Turned(i * 30), i % 2 == 0 ? "#A84AF8" : "#D890FF", 4)),
            .. Things.Jewel("#F050D8", 6).Placed(50, 50, 28),
            Flat(Star(30, 28, 12, 2, 4).With(Star(70, 66, 8, 1.6f, 4)), "#FFFFFF"),
        ],
        ["quarrydrill"] = () =>
        [
            .. Rubble().Placed(24, 86, 26), .. Rubble().Placed(76, 86, 24, 90),
            Flat(Star(50, 88, 18, 6, 8), "#FFE45A"),
            Silver(Path("M45 60 L55 60 L55 84 L50 96 L45 84Z")),
            Steel(Box(12, 12, 76, 8, 3)),
            Gloss(Box(6, 9, 22, 14, 6).Mirrored(), Dark, 5),
            Silver(Box(39, 52, 22, 16, 3)),
            Gloss(Path("M31 4 L69 4 L69 34 L62 56 L38 56 L31 34Z").Softened(5), "#1C8AE0", 11),
            Gloss(Box(31, 26, 38, 8), Ochre, 3),
            Flat(Tube("M22 38 L17 46 L23 52 L18 60", 3).Mirrored(), Chalk),
        ],
        ["quarrypick"] = () =>
        [
            .. Rubble().Placed(74, 76, 44),
            .. new[]
            {
                Matte(Box(44.5f, 8, 11, 92, 5), Wood, 5),
                Silver(Path("M2 36 C22 0 78 0 98 36 C72 20 28 20 2 36Z"), 6),
                Gloss(Box(41, 6, 18, 22, 3).With(Box(43, 74, 14, 22, 4)), Red, 4),
            }.Placed(48, 48, 100, 32),
        ],
    };

    /// <summary>
    /// One stone with a lighter upper face. Callers give it different turns, such as 70 and 160 in
    /// the truck, so that repeated stones do not look alike.
    /// </summary>
    public static Form[] Rubble() =>
    [
        Matte(Path("M6 60 L24 18 L62 6 L94 36 L88 80 L40 94Z"), "#D8CCB4", 10),
        Flat(Path("M24 20 L61 9 L70 40 L36 52Z"), "#FFFAF0"),
    ];

    /// <summary>
    /// Goes from the largest and darkest layer to the smallest and lightest, with outer radii 50,
    /// 36 and 12; in any other order the big star would cover the rest.
    /// </summary>
    public static Form[] Spark() =>
        [Flat(Star(50, 50, 50, 20, 8), "#FF7A14"), Flat(Star(50, 50, 36, 14, 8, 20), "#FFE03A"), Flat(Oval(50, 50, 12), "#FFFFFF")];

    /// <summary>
    /// The outer sticks are one box mirrored, covering x 16 to 40 and 60 to 84. The middle stick
    /// runs from 37 to 63, overlaps each by 3 and is drawn after them, so it seems to stand in
    /// front with no gap. The pale ends are centred on the sticks at x 28, 50 and 72, and must move
    /// with them.
    /// </summary>
    static Form[] Bundle() =>
    [
        Gloss(Box(16, 14, 24, 82, 7).Mirrored(), "#C81A14", 11),
        Gloss(Box(37, 8, 26, 92, 7), Red, 12),
        Matte(Oval(28, 18, 9, 3.4f).Mirrored().With(Oval(50, 13, 10, 3.6f)), "#F8DCA8", 2),
        Gloss(Box(14, 32, 72, 9, 3).With(Box(14, 72, 72, 9, 3)), Dark, 3),
        Gloss(Path("M50 44 L63 57 L50 70 L37 57Z").Softened(2), Ochre, 3),
        Flat(Box(48, 49, 4, 10, 2).With(Oval(50, 63, 2.2f)), Dark),
    ];

    /// <summary>
    /// Builds him from the body outwards: ears before the head that overlaps them, face before
    /// helmet, and paws after the plunger's bar so that they seem to grip it.
    /// </summary>
    static Form[] Badger()
    {
        // Kept in a variable because the outline is used twice, once for the white face and once
        // to trim the dark stripes. The stripes begin at x 24, y 14, outside the curved head, and
        // would stick out without that trim.
        var head = Path("M50 14 C70 14 80 28 83 46 C76 56 62 68 50 68 C38 68 24 56 17 46 C20 28 30 14 50 14Z");
        return
        [
            Matte(Path("M10 96 C8 60 28 52 50 52 C72 52 92 60 90 96Z"), "#70788A", 12),
            Matte(Oval(20, 24, 9).Mirrored(), Chalk, 4),
            Flat(Oval(21, 25, 5.5f).Mirrored(), Dark),
            Matte(head, "#FFFFFF", 12),
            Matte(head.Within(Path("M24 14 L42 14 C45 30 46 44 44 56 C34 52 24 40 24 14Z").Mirrored()), Dark, 2, false),
            .. Faces.Eye(37, 37, 5.6f), .. Faces.Eye(63, 37, 5.6f),
            .. Faces.Mouth(50, 60, 17, Mood.Laughing),
            Gloss(Oval(50, 52, 7, 5), Dark, 4),
            Gloss(Path("M27 23 C27 -6 73 -6 73 23Z"), Ochre, 10),
            Gloss(Box(22, 20, 56, 6, 3).With(Box(46, 0, 8, 22, 3)), "#FFD23A", 3),
            Silver(Box(47, 72, 6, 14), 2),
            Matte(Box(18, 70, 64, 6, 3), Wood, 3),
            Matte(Oval(24, 72, 9, 7).Mirrored(), Dark, 5),
            Gloss(Box(27, 82, 46, 20, 3), Red, 5),
            Flat(Path("M53 84 L44 93 L49 93 L47 100 L56 91 L51 91Z"), "#FFE45A"),
        ];
    }
}
