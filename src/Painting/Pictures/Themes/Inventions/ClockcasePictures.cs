/*
 * Builds pictures of a clock's works and the animals living in it, looked up by key in All and
 * made when the stored function runs. Wedge is both the cheese picture and the piece held by the
 * mouse in the nightcap. Nibbler stands outside the table and gives a side-view mouse with eye and
 * mouth open. ShutEye and ShutMouth are patches in the same coordinates: painted after Nibbler and
 * placed exactly as it is, they close one or the other without redrawing the mouse.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>Life inside a tall clock.</summary>
static class ClockcasePictures
{
    /// <summary>
    /// Fur colours the head in Nibbler and also the patches that hide its eye and mouth, so those
    /// patches blend in only while all of them use this one constant.
    /// </summary>
    const string Cheese = "#FFD028", Hole = "#D8920A", Fur = "#B8B0BC", Pink = "#FFB0C0", Night = "#2A6AD8", Walnut = "#8A4A1E", Dark = "#1E1014";

    /// <summary>
    /// The cog starts as a ten-pointed star reaching 58, is clipped to radius 48 so the points
    /// become blunt teeth, is filled to radius 38, and only then loses its centre hole, which the
    /// filling would otherwise close. Clock marks turn by i * 30 and are long when i divides by 3:
    /// i = 3 gives a mark 8 long at 90 degrees, i = 4 one 4 long at 120. The pendulum's parts swing
    /// together by -14 degrees, while its motion lines stay outside that group. The cat's stripes
    /// are clipped to its face.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["nightcapmouse"] = () =>
        [
            .. Person.Shoulders(Clothes.Shirt, Night, "#FFFFFF", Fur),
            .. new Beast { Fur = Fur, Pale = Pink, Ears = Ears.Wide, Snout = Snout.Mouse, Iris = "#5A3A1A" }.Bodies().Placed(50, 48, 84),
            .. Hats.Of(Hat.Nightcap, Night, "#FFFFFF").Placed(50, 38, 76),
            .. Wedge().Placed(82, 76, 36, -10),
        ],
        ["clockcheese"] = Wedge,
        ["clockcog"] = () => [Gold(Star(50, 50, 58, 34, 10).Within(Oval(50, 50, 48)).With(Oval(50, 50, 38)).Without(Oval(50, 50, 14)), 8)],
        ["keyholecat"] = () =>
        [
            Gold(Oval(50, 50, 49), 6),
            Matte(Oval(50, 50, 42), "#E8842A", 12),
            Flat(Oval(50, 50, 42).Within(Path("M44 6 L50 26 L56 6Z M24 12 L36 28 L34 6Z M8 70 L32 72 L14 82Z M30 92 L42 78 L40 96Z").Mirrored()), "#8A3A0E"),
            Flat(Path("M10 54 C26 20 72 20 90 46 C76 80 30 82 10 54Z"), Dark),
            Gloss(Path("M16 53 C30 27 70 26 84 47 C72 74 32 76 16 53Z"), "#8AE02A", 12, false),
            Flat(Path("M50 30 C60 42 60 58 50 71 C40 58 40 42 50 30Z"), Dark),
            Flat(Oval(42, 41, 5, 4), "#FFFFFF"),
        ],
        ["clockpendulum"] = () =>
        [
            Flat(Tube("M6 56 C6 66 9 76 15 84 M15 52 C15 60 16 66 19 72", 3), "#FFF0B8"),
            .. new[]
            {
                Silver(Tube("M43 8 L43 46 M50 4 L50 46", 4).Mirrored(), 2),
                Gold(Box(35, 2, 30, 9, 3).With(Box(37, 24, 26, 6, 3))),
                Gold(Oval(50, 68, 31), 10),
                Gloss(Oval(50, 68, 21), Night, 10),
                Gold(Star(50, 68, 17, 7, 8), 3),
            }.Placed(54, 50, 100, -14),
        ],
        ["windingkey"] = () => new[]
        {
            Silver(Box(43, 44, 14, 44, 3), 6),
            Gold(Oval(26, 26, 23).Without(Oval(24, 25, 10)).Mirrored().With(Box(38, 22, 24, 28, 6)), 7),
            Gold(Box(38, 54, 24, 7, 3).With(Box(39, 82, 22, 17, 3)), 4),
            Gloss(Oval(50, 33, 8), "#E0204A", 6),
        }.Placed(50, 50, 96, 20),
        ["clockcandle"] = () =>
        [
            Gold(Oval(83, 74, 12).Without(Oval(83, 74, 6.5f)), 3),
            Gloss(Box(35, 36, 26, 46, 4), "#D8343A", 10),
            Gloss(Box(33, 34, 30, 8, 4).With(Tube("M38 40 L38 54 M54 40 L54 48", 7)), "#FF7A70", 4),
            Gold(Path("M10 80 L86 80 C80 100 16 100 10 80Z").With(Box(30, 72, 36, 10, 3)), 5),
            Gloss(Path("M50 0 C66 18 62 33 48 33 C34 33 34 18 50 0Z"), "#FF9A14", 6),
            Flat(Oval(48, 24, 4.5f, 7), "#FFF6B0"),
        ],
        ["strikingclock"] = () =>
        [
            Gloss(Path("M8 98 L8 36 C8 -8 92 -8 92 36 L92 98Z"), Walnut, 8),
            Gold(Oval(50, 50, 38), 5),
            Matte(Oval(50, 50, 32), "#FFF6DC", 5),
            .. Enumerable.Range(0, 12).Select(i => Flat(Box(48.6f, 20, 2.8f, i % 3 == 0 ? 8 : 4).Turned(i * 30), Dark)),
            Flat(Tube("M50 50 L50 31 M50 50 L40 27", 3.2f), Dark),
            Gold(Oval(50, 50, 4.5f).With(Box(3, 91, 94, 8, 3)), 3),
        ],
    };

    /// <summary>A mouse from the side, its mouth open to the right.</summary>
    public static Form[] Nibbler() =>
    [
        Matte(Tube("M16 74 C0 70 14 50 3 42", 3), Pink, 2),
        Matte(Oval(36, 68, 25, 19), Fur, 12),
        Matte(Oval(28, 87, 9, 4).With(Oval(54, 86, 8, 4)), Pink, 3),
        Matte(Path("M42 46 C50 28 76 36 94 56 C92 80 44 82 42 46Z"), Fur, 11),
        Matte(Oval(48, 30, 16), Fur, 6),
        Matte(Oval(49, 31, 10), Pink, 3, false),
        Gloss(Oval(93, 55, 5), "#E8507A", 4),
        Flat(Oval(78, 66, 8, 5), "#5A0A14"),
        Flat(Box(78, 61, 5, 5), "#FFFFFF"),
        .. Faces.Eye(70, 49, 6),
    ];

    /// <summary>What covers that mouse's eye when it is shut.</summary>
    public static Form[] ShutEye() => [Flat(Oval(70, 49, 7), Fur), Flat(Tube("M64 49 C67 53 73 53 76 49", 2), Dark)];

    /// <summary>
    /// The fur oval has the centre of Nibbler's mouth, (78, 66), and is slightly larger, 8.6 by 5.8
    /// against 8 by 5, so no dark rim is left around it. The curved line goes on top as the closed
    /// lips.
    /// </summary>
    public static Form[] ShutMouth() => [Flat(Oval(78, 66, 8.6f, 5.8f), Fur), Flat(Tube("M70 63 C75 67 81 67 86 64", 2), Dark)];

    /// <summary>
    /// The pale upper face is painted first and the front face over it. Their edges overlap by 1 to
    /// 2 units, which keeps a gap from showing along the seam.
    /// </summary>
    static Form[] Wedge()
    {
        // Kept in a variable because the holes are clipped to the very outline that is filled. The
        // hole at (46, 83) with radius 7 would reach y 90, past the lower edge there at about 85,
        // and so looks sliced through.
        var side = Path("M3 48 L97 40 L97 80 L3 90Z").Softened(3);
        return
        [
            Gloss(Path("M3 49 L60 10 C80 12 94 26 97 42Z"), "#FFE878", 6),
            Gloss(side, Cheese, 8),
            Flat(side.Within(Oval(24, 66, 9).With(Oval(54, 58, 6), Oval(76, 68, 10), Oval(46, 83, 7), Oval(90, 49, 4))), Hole),
            Flat(Oval(58, 28, 8, 4).With(Oval(38, 38, 5, 2.5f), Oval(78, 34, 4, 2)), "#E8B020"),
        ];
    }
}
