/*
 * Provides the northern warrior, her gear and her ship as functions looked up by name. Shield and
 * Axe are pictures in their own right and are also placed, smaller, in the warrior's hands; Shield
 * is repeated along the ship's side too. Sail and Horn hold outlines as path text, so one outline
 * can be both painted and used to clip the details laid on it.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>A warrior of the north, her ship and her gear.</summary>
static class FjordPictures
{
    /// <summary>
    /// The warrior's axe is listed before her and the shield after her, so one is behind and the
    /// other in front. The ship's four shields sit at x = 36, 50, 64 and 78, each 15 units in size,
    /// so they just touch. The wave comes last to cover the keel.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["fjordwarden"] = () =>
        [
            .. Axe().Placed(21, 44, 54, turn: -26),
            .. new Person { Haircut = Haircut.Braids, Hair = "#E8842A", Iris = "#1A9A8A", Lips = "#C8484A", Clothes = Clothes.Robe, Coat = "#24509A", Trim = "#E4E0D4" }.Bodies(),
            Flat(Tube("M31 55 L40 57 M31 59 L39 60.5", 1.8f).Mirrored(), "#2A62C8"),
            Steel(Path("M25 37 C24 18 38 8 50 3 C62 8 76 18 75 37 C60 32 40 32 25 37Z"), 12),
            Gold(Tube("M25 36 C40 31 60 31 75 36", 5).With(Tube("M50 6 L50 42", 4)), 2),
            .. Shield().Placed(75, 77, 48),
        ],
        ["wardenshield"] = Shield,
        ["beardedaxe"] = Axe,
        ["longship"] = () =>
        [
            Matte(Tube("M56 4 L56 66", 3.5f), "#6A4020", 2),
            Matte(Path(Sail), "#F6EEDC", 10),
            Matte(Path(Sail).Within(Box(28, 0, 11, 70).With(Box(50, 0, 12, 70), Box(73, 0, 12, 70))), "#D0242A", 4, false),
            Matte(Tube("M31 11 L83 11", 3.5f), "#6A4020", 2),
            Gloss(Path("M14 26 L25 26 C19 48 24 62 38 64 L80 64 C88 62 91 54 90 44 L97 42 C101 68 92 88 72 90 L36 90 C12 86 7 52 14 26Z"), "#9A5A24", 9),
            Flat(Tube("M22 76 C34 84 72 84 90 74", 1.4f), "#4A2408"),
            Gold(Path("M27 30 C30 20 27 13 22 11 L25 3 L16 9 C10 10 6 13 1 16 L2 21 L11 21 L4 26 L7 29 L14 27 L14 33Z"), 4),
            Flat(Oval(16, 15, 2), "#C8101E"),
            .. Enumerable.Range(0, 4).SelectMany(i => Shield().Placed(36 + i * 14, 68, 15)),
            Gloss(Path("M2 92 C10 80 18 84 22 89 C30 80 40 82 46 89 C54 80 64 82 70 89 C80 79 92 82 98 92 C80 100 20 100 2 92Z"), "#1AB0A0", 5),
        ],
        ["fjordraven"] = () =>
        [
            Gloss(Oval(50, 48, 45), "#7AD8C8", 6),
            Matte(Tube("M16 92 L84 90", 6), "#7A4A24", 3),
            Matte(Tube("M44 72 L42 89 M55 72 L55 89", 3), "#3A3A48", 1),
            Gloss(Path("M22 24 C26 8 48 8 52 26 C68 32 78 52 98 80 L86 78 L90 88 L64 74 C44 82 26 68 26 48 L21 46 L25 40 L20 36Z"), "#1C2244", 14),
            Gloss(Path("M42 38 C60 32 76 50 88 72 L74 66 L76 73 L62 64 L62 70 C48 64 38 52 42 38Z"), "#34449A", 7),
            Steel(Path("M27 19 C16 18 6 23 1 31 C10 30 18 32 26 33Z"), 3),
            .. Faces.Eye(35, 23, 4.6f, "#C88A14"),
        ],
        ["meadhorn"] = () =>
        [
            Gloss(Path(Horn), "#F0DCB0", 14),
            Gloss(Path(Horn).Within(Oval(96, 66, 32)), "#6A3A1E", 7, false),
            Gold(Path(Horn).Within(Tube("M4 31 L56 31", 9).With(Tube("M32 88 L58 56", 7))), 3),
            Gold(Oval(93, 53, 5)),
            Gold(Oval(30, 22, 24, 7), 3),
            Matte(Oval(18, 17, 10, 8).With(Oval(31, 12, 11, 9), Oval(43, 17, 9, 7), Tube("M13 20 L12 34", 7)), "#FFFBEA", 5),
            Gloss(Oval(32, 52, 6), "#1AB0A0", 4),
        ],
    };

    /// <summary>
    /// Parsed twice for the longship: once for the cloth, and once cut by three upright boxes into
    /// red stripes, which keeps the stripes inside the curved edges.
    /// </summary>
    const string Sail = "M33 12 L81 12 C88 28 88 44 83 56 C68 51 48 51 33 56 C28 42 28 26 33 12Z";
    /// <summary>
    /// The dark tip and the gold bands are this same outline cut by an oval and by two strokes, so
    /// a change here carries them along.
    /// </summary>
    const string Horn = "M8 22 L52 22 C50 52 56 68 72 68 C82 68 88 62 92 52 C98 76 84 94 60 94 C26 94 8 66 8 22Z";

    /// <summary>
    /// Quarter turns of one blade make the four blue arms, and the boss comes last to cover the
    /// point at (50, 50) where they meet. The twelve studs stand 30 degrees apart at y = 5.5, which
    /// is 44.5 from the centre and midway across the rim between radii 41 and 48.
    /// </summary>
    static Form[] Shield() =>
    [
        Steel(Oval(50, 50, 48), 5),
        Matte(Oval(50, 50, 41), "#F2EAD4", 10),
        .. Enumerable.Range(0, 4).Select(i => Matte(Path("M50 50 C46 34 38 22 24 19 C34 11 46 8 57 10 C64 22 62 38 50 50Z").Turned(i * 90), "#1C58C0", 3, false)),
        .. Enumerable.Range(0, 12).Select(i => Gold(Oval(50, 5.5f, 2).Turned(i * 30), 1, false)),
        Gold(Oval(50, 50, 14), 10),
    ];

    /// <summary>
    /// The steel socket is listed last because it has to lie over both the shaft and the blade to
    /// join them. The grip follows the shaft's line but is wider, 11 against 9, so it wraps it.
    /// </summary>
    static Form[] Axe() =>
    [
        Matte(Tube("M66 8 L30 94", 9), "#9A5A24", 4),
        Matte(Tube("M40 70 L31 92", 11), "#24509A", 4),
        Silver(Path("M72 14 L66 32 C54 27 44 30 42 42 L36 60 C18 52 10 28 20 4 C34 14 52 12 72 14Z"), 7),
        Flat(Tube("M23 13 C19 28 23 44 33 52", 2.2f), "#FFFFFF"),
        Gold(Tube("M34 24 L40 18 L44 26 L51 19", 2.2f), 1, false),
        Steel(Path("M58 10 L84 16 L80 34 L52 30Z").Softened(3), 4),
    ];
}
