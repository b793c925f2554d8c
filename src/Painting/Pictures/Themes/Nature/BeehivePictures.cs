/*
 * Builds the pictures of the hive: the queen, her workers, honey things and the wax cells. A
 * caller picks a function by name, and calling it makes the list of forms from back to front. One
 * small bee serves as a picture of its own and as decoration on the pot and the hat, and one cell
 * builder takes the filling colour for most of the comb. Repeated parts such as coils, leaves and
 * dipper rings come from short number lists.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>The queen bee, her combs and her keeper's things.</summary>
static class BeehivePictures
{
    /// <summary>
    /// The number lists are cast to arrays because a bracketed list has no type of its own to
    /// select from. The skep's coils are 19 units high but step up by only 15.5, with tops at 70,
    /// 54.5, 39, 23.5 and 8, so each overlaps the next by 3.5 and no gap shows. Their corner radius
    /// of 9.5 is half that height, which makes the ends fully round. The queen's stripes are cut
    /// from a copy of her body oval, so both ovals must change together.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["queenbee"] = () =>
        [
            Gloss(Oval(20, 44, 21, 12, 32).With(Oval(20, 64, 16, 9, -18)).Mirrored(), "#C8ECFF", 6),
            Gloss(Path("M45 90 L50 100 L55 90Z"), "#2A1A10", 2),
            Gloss(Oval(50, 72, 21, 22), "#FFC21A", 14),
            Flat(Oval(50, 72, 21, 22).Within(Box(0, 68, 100, 7).With(Box(0, 82, 100, 7))), "#2A1A10"),
            Matte(Star(50, 58, 24, 18, 14).Within(Box(0, 50, 100, 16)).Softened(2), "#FFF6E8", 4),
            Flat(Tube("M38 24 C34 14 28 12 24 12", 2.4f).With(Oval(23, 12, 4)).Mirrored(), "#2A1A10"),
            Gloss(Oval(50, 39, 23, 20), "#FFD23A", 14),
            Flat(Oval(34, 46, 4, 3).Mirrored(), "#FF7A8A"),
            .. Faces.Face(50, 41, 32),
            Gold(Path("M36 23 L33 5 L43 13 L50 1 L57 13 L67 5 L64 23Z"), 3),
            Gloss(Oval(50, 17, 3.4f), "#F0287A", 3),
        ],
        ["honeypot"] = () =>
        [
            Gloss(Path("M26 22 L74 22 C98 42 94 82 72 96 L28 96 C6 82 2 42 26 22Z"), "#2A7AD8", 18),
            Gloss(Box(20, 12, 60, 14, 7), "#5AA0F0", 5),
            Gloss(Path("M24 14 C30 2 70 2 76 14 C82 22 78 44 72 44 C64 44 68 30 60 30 C54 30 58 54 49 54 C40 54 46 30 38 30 C32 30 34 40 27 40 C20 38 20 22 24 14Z"), "#FFB40A", 7),
            Matte(Oval(50, 72, 22, 15), "#FFF4D8", 4),
            .. Bee().Placed(50, 72, 32),
        ],
        ["pinkclover"] = () =>
        [
            Matte(Tube("M50 50 C52 70 48 84 42 97", 6), "#2A8A2A", 3),
            .. ((float[])[-70, 0, 70]).Select(turn => Gloss(Oval(50, 86, 12, 14).Turned(turn, 50, 62), "#3AB83A", 8)),
            Gloss(Star(50, 36, 36, 27, 16).Softened(3), "#E8308A", 10),
            Gloss(Star(50, 33, 25, 17, 12).Softened(2), "#FF6AB0", 8),
            Gloss(Star(50, 30, 13, 8, 8).Softened(1.5f), "#FFC0DC", 5),
        ],
        ["honeydipper"] = () =>
        [
            Matte(Tube("M88 8 L44 46", 9).With(Oval(89, 8, 8)), "#B8702A", 4),
            Gloss(Path("M16 56 L52 58 C46 72 38 72 38 84 C46 98 20 102 26 86 C30 74 18 72 16 56Z"), "#FFB40A", 7),
            .. ((float[])[17, 22, 22, 17]).Select((radius, i) => Gloss(Oval(50 - i * 9, 38 + i * 7.5f, 6, radius, -40), i < 2 ? "#D8903A" : "#FFB40A", 5)),
        ],
        ["keeperhat"] = () =>
        [
            .. Matte(Path("M12 40 L88 40 C90 62 80 84 68 94 L32 94 C20 84 10 62 12 40Z"), "#8AC8D8", 8).Patterned(Pattern.Checks, "#5A9AB0", 6),
            Matte(Box(28, 88, 44, 9, 4), "#FFF6E8", 3),
            Matte(Oval(50, 38, 48, 11), "#F0CC7A", 6),
            Matte(Path("M26 36 C24 0 76 0 74 36 C62 42 38 42 26 36Z"), "#F8DC94", 10),
            Gloss(Path("M26 27 C38 33 62 33 74 27 L74 36 C62 42 38 42 26 36Z"), "#E8308A", 3),
            .. Bee().Placed(70, 64, 34, turn: -15),
        ],
        ["strawskep"] = () =>
        [
            Matte(Box(6, 86, 88, 11, 3), "#8A4A1E", 4),
            .. ((float[])[40, 40, 36, 29, 18]).Select((half, i) => Matte(Box(50 - half, 70 - i * 15.5f, 2 * half, 19, 9.5f), i % 2 == 0 ? "#E8A82A" : "#F4C450", 8)),
            Flat(Path("M39 88 C37 62 63 62 61 88Z"), "#3A1A08"),
        ],
        ["workerbee"] = Bee,
        ["fullcell"] = () => [.. Cell("#FFA80A"), Gloss(Path("M50 22 C58 38 68 46 68 58 C68 80 32 80 32 58 C32 46 42 38 50 22Z"), "#FFE27A", 12)],
        ["royalcell"] = () => [.. Cell("#F0308A"), Gold(Path("M28 66 L23 32 L39 46 L50 24 L61 46 L77 32 L72 66Z"), 5), Gloss(Oval(50, 56, 5), "#2AC8F0", 4)],
        ["emptycell"] = () => [Matte(Star(50, 50, 50, 50, 3).Softened(3), "#B87A14", 6), Matte(Star(50, 50, 41, 41, 3).Softened(3), "#4A2A08", 3)],
        ["darkcell"] = () => Cell("#A84A08"),
    };

    /// <summary>
    /// A three-pointed star whose outer and inner radii are equal has six corners at one distance
    /// from the middle, so it comes out as a hexagon; unequal radii would bring back the star. The
    /// gold one is 10 units larger all round and shows as the rim. Callers add what lies in the
    /// cell after these two forms.
    /// </summary>
    static Form[] Cell(string filling) => [Gold(Star(50, 50, 52, 52, 3).Softened(3), 5), Gloss(Star(50, 50, 42, 42, 3).Softened(3), filling, 16)];

    /// <summary>
    /// The wings come first and tuck behind the body. Two upright bars, at x 24 to 35 and 46 to 57,
    /// are cut to the body oval so that the stripes end at its edge; resize one oval without the
    /// other and they would spill over or fall short. The eye sits to the right, so the bee faces
    /// that way.
    /// </summary>
    static Form[] Bee() =>
    [
        Gloss(Oval(40, 26, 13, 21, -25).With(Oval(60, 26, 11, 19, 20)), "#D8F0FF", 6),
        Gloss(Oval(48, 60, 38, 26), "#FFC21A", 14),
        Flat(Oval(48, 60, 38, 26).Within(Box(24, 0, 11, 100).With(Box(46, 0, 11, 100))), "#2A1A10"),
        .. Faces.Eye(73, 54, 7),
    ];
}
