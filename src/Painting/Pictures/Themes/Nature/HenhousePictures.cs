/*
 * Builds the farmyard pictures, birds, eggs, corn, a barn and a basket, as arrays of forms ordered
 * back to front. The table maps a name to a delegate, and nothing is drawn up until that delegate
 * is invoked. Two helpers feed it: Egg supplies both the single eggs and those in the basket, and
 * Kernel supplies the grains that a query lays out over the corn cob. Symmetrical parts are
 * written for one side and completed by Mirrored.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>The farmyard and its fowl.</summary>
static class HenhousePictures
{
    /// <summary>
    /// The hen's eyes are separate calls because they differ in size and height, 9 against 10.4, so
    /// mirroring one would lose the startled look. In "eggbasket" the handle comes first and the
    /// basket front last, hiding the lower part of the eggs; the handle's control points at y -8
    /// only pull its curve up to y 8.5. In "yardcorn" the husk is mirrored before it is turned,
    /// because its halves match about the upright axis, and it then covers the lowest kernels.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["flusteredhen"] = () =>
        [
            Gloss(Path("M34 72 C16 76 6 66 4 58 L12 58 C4 52 1 44 2 38 L11 42 C6 34 6 26 9 20 C18 38 28 44 38 50Z").Mirrored(), "#F0E4D0", 6),
            Gloss(Oval(50, 10, 7, 10).Plus(Oval(39, 15, 6, 9, -30).Mirrored()), "#F0242A", 5), Gloss(Oval(50, 72, 29, 25).Plus(Oval(50, 40, 22, 24)), "#FFFFFF", 16),
            .. Faces.Eye(40, 35, 9), .. Faces.Eye(60, 34, 10.4f), Gloss(Oval(46, 64, 5, 8).Mirrored(), "#F0242A", 4),
            Gloss(Path("M42 49 L58 49 L50 63Z"), "#C8500A", 2), Gloss(Path("M39 48 C44 41 56 41 61 48 L50 54Z"), "#FFB414", 3),
        ],
        ["yardrooster"] = () =>
        [
            Gloss(Path("M40 62 C24 44 10 56 6 76 C-2 56 2 44 12 40 C4 38 2 32 2 26 C8 26 10 26 14 28 C10 22 10 16 12 10 C34 14 44 34 46 54Z"), "#0E8A6A", 7),
            Matte(Tube("M48 78 L46 95 L55 95 M60 78 L62 95 L71 95", 3.6f), "#F0A014", 2), Gloss(Oval(54, 62, 27, 21), "#C8481A", 14),
            Gloss(Oval(68, 8, 5, 8).Plus(Oval(59, 12, 5, 8, -35), Oval(77, 11, 5, 7, 30)), "#F0242A", 4),
            Gloss(Path("M68 13 C82 13 82 28 80 36 L83 56 L74 52 L70 60 L63 52 L55 56 L52 48 C58 36 54 13 68 13Z"), "#FFB82A", 9),
            Gloss(Oval(48, 65, 16, 10, 14), "#2A4AA0", 7), Gloss(Oval(81, 37, 4.4f, 8), "#F0242A", 3), Gold(Path("M79 21 L96 26 L79 31Z"), 2), .. Faces.Eye(71, 23, 5),
        ],
        ["yardchick"] = () =>
        [
            Gloss(Oval(17, 56, 13, 7, 40).Mirrored(), "#FFC814", 5), Gloss(Tube("M50 16 L44 4 M50 16 L55 3", 4), "#FFC814", 2), Gloss(Oval(50, 46, 32, 33), "#FFDC2A", 22),
            .. Faces.Eye(38, 38, 7.4f), .. Faces.Eye(62, 38, 7.4f), Gloss(Path("M41 49 L50 44 L59 49 L50 58Z"), "#FF7A14", 3), Flat(Oval(29, 51, 5, 3.4f).Mirrored(), "#FFA05A"),
            Gloss(Path("M16 62 L27 70 L38 62 L50 72 L62 62 L73 70 L84 62 C86 108 14 108 16 62Z"), "#FFF8EC", 11),
        ],
        ["eggbasket"] = () =>
        [
            Matte(Tube("M14 58 C10 -8 90 -8 86 58", 6), "#B8702A", 3),
            .. Egg("#E0A068").Placed(50, 38, 38), .. Egg("#FFFFFF").Placed(31, 48, 40, turn: -16), .. Egg("#FFF0D8").Placed(69, 48, 40, turn: 16), .. Egg("#FFFFFF").Placed(50, 54, 36),
            Matte(Path("M9 58 L91 58 L80 96 L20 96Z").Softened(3), "#D8963A", 8),
            Flat(Tube("M15 74 L85 74 M18 85 L82 85 M30 62 L34 94 M50 62 L50 94 M70 62 L66 94", 2), "#8A4A1A"), Gloss(Box(5, 55, 90, 10, 5), "#E02A24", 4),
        ],
        ["yardcorn"] = () =>
        [
            Gloss(Oval(50, 44, 19, 46).Turned(24), "#F0A814", 12),
            .. from row in Enumerable.Range(0, 8) from column in Enumerable.Range(-1, 3) select Kernel(row, column),
            Gloss(Path("M50 98 C24 92 28 62 12 42 C40 48 54 72 50 98Z").Mirrored().Turned(24), "#48B02A", 8),
        ],
        ["yardbarn"] = () =>
        [
            Matte(Path("M12 96 L12 44 L26 18 L50 7 L74 18 L88 44 L88 96Z"), "#D82A20", 6), Matte(Tube("M6 50 L24 16 L50 4 L76 16 L94 50", 7), "#FFF8EC", 3),
            Flat(Box(29, 56, 42, 39), "#9A1612"), Flat(Tube("M29 95 L29 56 L71 56 L71 95 L29 56 M29 95 L71 56", 3.6f), "#FFF8EC"),
            Matte(Box(39, 24, 22, 22, 2), "#FFF8EC", 2), Gloss(Box(42, 27, 16, 16, 1), "#FFC81E", 3, false), Gloss(Oval(10, 92, 10, 7).Mirrored(), "#F0C848", 5),
        ],
        ["yardegg"] = () => Egg("#FFF8EC"),
        ["yardgoldenegg"] = () => Egg("#FFB814"),
    };

    /// <summary>
    /// The widest point is at y 62, below the middle, so the broad end sits down. The outline
    /// nearly fills the square, from 12 to 88 across and 2 to 98 down, and callers shrink it with
    /// Placed.
    /// </summary>
    static Form[] Egg(string colour) =>
    [
        Gloss(Path("M50 2 C72 2 88 38 88 62 C88 86 70 98 50 98 C30 98 12 86 12 62 C12 38 28 2 50 2Z"), colour, 28),
    ];

    /// <summary>
    /// Columns run -1, 0, 1, as the second argument of Range is a count, and rows run 0 to 7,
    /// making 24 kernels. Spacing grows as 6, 8, 10 and then stops at 11, following the cob's
    /// taper: in row 3 the outer kernel reaches 50 + 11 + 5.2 = 66.2, inside the cob's edge at 69.
    /// The turn of 24 must equal that of cob and husk, or the grains slide off.
    /// </summary>
    static Form Kernel(int row, int column) =>
        Gloss(Oval(50 + column * Math.Min(6 + row * 2, 11), 11 + row * 9, 5.2f, 4.4f).Turned(24), "#FFE03A", 3, false);
}
