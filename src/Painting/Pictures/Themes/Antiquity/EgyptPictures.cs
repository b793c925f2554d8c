/*
 * Holds the pictures of an Egyptian theme as a table from name to builder, the same kind of
 * builder that PictureBook.Open runs to get a picture's forms. Nothing is drawn when the table is
 * set up: each call of a builder makes its forms anew, from back to front in a square of 100. Most
 * builders are plain lists written in place, while Pharaoh is a method because it uses one outline
 * several times.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>The tomb: gods, beasts and signs of the Nile.</summary>
static class EgyptPictures
{
    /// <summary>
    /// Within a picture the order of the forms hides the joins: the scarab's legs come first and
    /// its body covers their roots, and the urn covers the ends of its handles. Some shapes depend
    /// on each other's numbers. The two sides of the pyramid share the edge from 46 10 to 58 88,
    /// and its gold tip follows the same slopes, so all three must change together. The glints in
    /// the eyes of bastet are placed singly, each 2 left of its pupil, because mirroring would put
    /// the second on the other side.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["ankh"] = () =>
        [
            Gold(Oval(50, 28, 21, 25).Without(Oval(50, 29, 10.5f, 14)).With(Path("M43 48 L57 48 L62 96 L38 96Z"), Path("M48 50 L14 43 L14 65 L48 58 L86 65 L86 43 L52 50Z")), 6),
            Gloss(Oval(50, 54, 7).With(Box(47, 66, 6, 22, 3)), "#12B5B0", 4, false),
            Gloss(Oval(23, 54, 4).With(Oval(77, 54, 4)), "#D8232A", 3, false),
        ],
        ["horus"] = () =>
        [
            Gold(Tube("M6 26 C26 8 62 6 94 26", 8)),
            Gold(Tube("M36 60 C36 74 34 82 30 92", 8)),
            Gold(Tube("M56 60 C62 80 76 88 86 82 C94 76 88 66 80 70", 7)),
            Gold(Path("M2 46 C22 22 66 20 98 46 C70 66 30 68 2 46Z"), 5),
            Matte(Path("M12 46 C28 30 62 28 86 46 C64 58 32 60 12 46Z"), "#F6F2E2", 4, false),
            Gloss(Oval(48, 44, 14.5f), "#0E9FC9", 9, false),
            Flat(Oval(48, 44, 7), "#0A1428"),
            Flat(Oval(43, 38, 3.4f), "#FFFFFF"),
        ],
        ["scarab"] = () =>
        [
            Gold(Tube("M24 50 C10 42 8 30 14 22 M76 50 C90 42 92 30 86 22 M24 62 C10 62 6 70 6 80 M76 62 C90 62 94 70 94 80 M30 78 C22 84 20 90 22 96 M70 78 C78 84 80 90 78 96", 6), 3),
            Gloss(Oval(50, 13, 12), "#FF3B1D", 9),
            Gold(Oval(50, 13, 15).Without(Oval(50, 13, 11)), 2),
            Gold(Oval(50, 32, 17, 11), 8),
            Gloss(Path("M50 38 C72 36 84 52 78 72 C72 90 58 94 50 94 C42 94 28 90 22 72 C16 52 28 36 50 38Z"), "#0A9C94", 16),
            Gold(Tube("M50 40 L50 93", 4), 2),
            Gold(Tube("M25 52 C40 46 60 46 75 52", 4), 2),
            Matte(Tube("M38 56 C32 68 34 80 42 90 M62 56 C68 68 66 80 58 90", 2.4f), "#06605B", 1, false),
        ],
        ["pyramid"] = () =>
        [
            Gloss(Oval(74, 26, 17), "#FF9A1A", 14),
            Gloss(Path("M46 10 L98 88 L58 88Z"), "#B4651A", 4),
            Gloss(Path("M46 10 L58 88 L2 88Z"), "#F5BE4A", 4),
            Matte(Tube("M36.5 27 L49 29 M28 42 L51.5 45 M19 58 L54 62 M10 74 L56 77 M52 28 L59 30 M53 44 L70 48 M55 60 L80 64 M57 76 L90 78", 1.8f), "#8A4B10", 1, false),
            Gold(Path("M46 10 L57 26.5 L48.5 27.5 L35 27Z"), 3),
        ],
        ["urn"] = () =>
        [
            Gold(Tube("M30 30 C12 30 12 54 28 56 M70 30 C88 30 88 54 72 56", 6), 3),
            Gloss(Path("M34 18 L66 18 C64 28 78 34 78 52 C78 72 64 80 62 90 L38 90 C36 80 22 72 22 52 C22 34 36 28 34 18Z"), "#C8502A", 18),
            Gold(Box(30, 12, 40, 9, 4)),
            Gold(Box(33, 87, 34, 8, 4)),
            Gold(Path("M24 42 L76 42 L78 50 L22 50Z"), 2, false),
            Gloss(Path("M22 53 L78 53 L77 62 L23 62Z"), "#12A5B5", 2, false),
            Gold(Tube("M26 57.5 L32 54 L38 60 L44 54 L50 60 L56 54 L62 60 L68 54 L74 57.5", 2), 1, false),
        ],
        ["pharaoh"] = Pharaoh,
        ["bastet"] = () =>
        [
            Gloss(Path("M14 98 C16 82 26 74 36 70 L64 70 C74 74 84 82 86 98Z"), "#2E3350", 8),
            Gold(Path("M22 76 C34 90 66 90 78 76 L90 92 C66 106 34 106 10 92Z"), 4),
            Gloss(Path("M19 84 C36 95 64 95 81 84 L84 88 C66 99 34 99 16 88Z"), "#12A5B5", 2, false),
            Gloss(Path("M50 24 C58 24 64 25 69 29 L80 2 C87 16 88 34 84 46 C82 64 66 78 50 79 C34 78 18 64 16 46 C12 34 13 16 20 2 L31 29 C36 25 42 24 50 24Z"), "#343A5C", 18),
            Matte(Path("M22 11 L29 31 C24 33 21 36 19 40 C17 30 18 20 22 11Z").Mirrored(), "#D88A9A", 3, false),
            Gold(Path("M50 18 C57 24 57 32 50 38 C43 32 43 24 50 18Z"), 4),
            Gold(Oval(86, 34, 5).Without(Oval(86, 34, 2.6f)), 2),
            Gloss(Path("M23 47 C29 38 40 40 45 50 C38 55 28 55 23 47Z").Mirrored(), "#2CE6C0", 4),
            Flat(Oval(35, 47.6f, 2.3f, 5.4f).Mirrored(), "#0A1020"),
            Flat(Oval(33, 45, 1.5f).With(Oval(63, 45, 1.5f)), "#FFFFFF"),
            Gold(Path("M44.5 58 L55.5 58 L50 64Z"), 2, false),
            Flat(Tube("M50 64 L50 67 C47 71 43 71 40 69 M50 67 C53 71 57 71 60 69", 1.7f), "#C8A040"),
        ],
    };

    static Form[] Pharaoh()
    {
        // Kept apart because it is both the gold cloth and the edge to which the stripes are
        // clipped.
        var hood = Path("M50 4 C74 4 84 22 86 44 C88 60 94 72 98 86 L74 92 L70 62 L30 62 L26 92 L2 86 C6 72 12 60 14 44 C16 22 26 4 50 4Z");
        // Each stripe lies 12 below the one before: the first starts at height 30 and the sixth at
        // 90, while a seventh, at 102, would miss the cloth. They start at -4, outside the hood,
        // and Within trims them to its edge. The numbers put into the path are whole; a fraction
        // could be written with a decimal comma under some cultures and spoil the path.
        Form Stripe(int i) => Gloss(hood.Within(Tube($"M-4 {30 + i * 12} C14 {20 + i * 12} 22 {24 + i * 11} 30 {28 + i * 12}", 4.6f).Mirrored()), "#1846C8", 2, false);
        // The face follows the stripes and the beard, so that it hides the inner ends of the upper
        // stripes and, with its chin at 80, the top of the beard at 74. The headband and the
        // ornament come after the face, since they lie on the forehead, and the dark lines round
        // the eyes come after the whites and pupils to frame them.
        return
        [
            Gold(hood, 7),
            .. Enumerable.Range(0, 6).Select(Stripe),
            Gold(Box(44, 74, 12, 24, 5)),
            Matte(Tube("M45 82 L55 80 M45 88 L55 86 M45 94 L55 92", 1.6f), "#6E3000", 1, false),
            new(Path("M50 18 C66 18 74 28 73 46 C72 64 62 78 50 80 C38 78 28 64 27 46 C26 28 34 18 50 18Z"), Finish.Gloss, Ramp.Three("#FFF0B8", "#F2B23A", "#8A4A08"), 13),
            Gloss(Path("M26 28 C34 16 66 16 74 28 L73 35 C60 27 40 27 27 35Z"), "#1846C8", 3),
            Gold(Path("M46 22 C42 10 46 2 50 0 C54 2 58 10 54 22Z"), 3),
            Flat(Path("M32 46 C36 40 44 41 47 46 C43 50 36 50 32 46Z").Mirrored(), "#FFFFFF"),
            Flat(Oval(40, 45.6f, 3).Mirrored(), "#101828"),
            Flat(Tube("M30 46 C36 38 44 39 48 46 M31 46 L25 48", 2.2f).With(Tube("M33 37 C38 33 44 34 47 37", 2.6f)).Mirrored(), "#16204A"),
            Flat(Tube("M50 48 L48 58 L52 58", 1.6f), "#8A4A08"),
            Gloss(Path("M42 66 C46 63 48 64 50 65 C52 64 54 63 58 66 C54 71 46 71 42 66Z"), "#B8472A", 2, false),
        ];
    }
}
