/*
 * Holds marching band pictures, keyed by name and built from layered forms on request. Drum, Shako
 * and Bugle are pictures in their own right and are stacked again in the drum tower, so editing
 * one alters the tower too. Rocket is only a part, placed tilted over a burst of rays.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>What a marching band carries down the main street.</summary>
static class ParadePictures
{
    /// <summary>
    /// The tower leaves the usual square: centres at y 218, 138 and 50 make it about 266 high,
    /// listed from the bottom so that upper pieces overlap lower ones. The twelve rays cycle
    /// through three colours, which divide evenly, so no neighbours match where the circle closes.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["paradedrum"] = Drum,
        ["paradeshako"] = Shako,
        ["paradebugle"] = Bugle,
        ["paraderocket"] = () =>
        [
            .. Enumerable.Range(0, 12).Select(i =>
                Gloss(Path("M50 42 L45 10 C45 0 55 0 55 10Z").Turned(i * 30), i % 3 == 0 ? "#FF2A3A" : i % 3 == 1 ? "#FFD22A" : "#3A9AFF", 4)),
            .. Rocket().Placed(50, 54, 92, 32),
        ],
        ["paradeseven"] = () =>
        [
            Gold(Path(SevensPictures.Figure).Fattened(9)),
            Gloss(Path(SevensPictures.Figure), "#E8142A", 8, false),
            .. Enumerable.Range(0, 3).Select(i => Gloss(Star(28 + i * 21, 21, 8, 3.4f, 5), "#FFFFFF", 2, false)),
        ],
        ["drumtower"] = () =>
        [
            .. Bugle().Placed(50, 218, 96, -12),
            .. Drum().Placed(50, 138, 100),
            .. Shako().Placed(50, 50, 96),
        ],
    };

    /// <summary>
    /// The upper points of the gold lacing follow the curve of the top hoop and end just inside it,
    /// so the hoop has to be drawn later to cover them.
    /// </summary>
    static Form[] Drum() =>
    [
        Gloss(Box(6, 40, 88, 42).With(Oval(50, 82, 44, 15)), "#1A40B8", 14),
        Gold(Tube("M8 50 L16 84 L28 57 L39 90 L50 59 L61 90 L72 57 L84 84 L92 50", 3), 2),
        Gloss(Tube("M7 80 C14 99 86 99 93 80", 9), "#D8142A", 4),
        Gloss(Oval(50, 41, 48, 19), "#D8142A", 5),
        Matte(Oval(50, 39, 41, 13.5f), "#FFF8E8", 4),
        Gloss(Tube("M8 4 L40 32", 5).Mirrored(), "#C88A3A", 3),
        Gloss(Oval(39, 32, 7.5f).Mirrored(), "#FFD22A", 6),
    ];

    /// <summary>
    /// The plume reaches down to y 40, behind the cap, and the peak covers the cap's lower edge.
    /// </summary>
    static Form[] Shako() =>
    [
        Matte(Path("M50 40 C30 26 38 4 52 0 C66 10 66 28 50 40Z"), "#FFFFFF", 8),
        Gloss(Path("M20 34 C40 28 60 28 80 34 L75 84 L25 84Z"), "#1A40B8", 14),
        Gloss(Path("M20 34 C40 28 60 28 80 34 L79 43 C60 38 40 38 21 43Z"), "#D8142A", 4),
        Gloss(Path("M24 80 L76 80 L88 92 C66 100 34 100 12 92Z"), "#1A1A2A", 6),
        Gold(Tube("M24 68 C38 86 62 86 76 68", 4).With(Star(50, 58, 14, 6, 5)), 3),
    ];

    /// <summary>
    /// The banner goes first, so that the tubing crosses its upper edge.
    /// </summary>
    static Form[] Bugle() =>
    [
        .. Gloss(Polygon((24, 58), (62, 58), (62, 96), (43, 86), (24, 96)), "#D8142A", 4).Patterned(Pattern.Stripes, "#FFFFFF"),
        Gold(Tube(Box(18, 38, 48, 22, 11), 6)),
        Gold(Path("M2 32 L8 35 L56 35 C76 34 88 24 96 12 L96 64 C88 52 76 42 56 41 L8 41 L2 44Z"), 6),
    ];

    /// <summary>
    /// The stick starts at y 60, hidden by the body that ends at 72.
    /// </summary>
    static Form[] Rocket() =>
    [
        Matte(Box(48, 60, 4, 42), "#C88A3A", 2),
        .. Gloss(Box(37, 26, 26, 46, 2), "#FFFFFF", 10).Patterned(Pattern.Stripes, "#E8142A", 16),
        Gloss(Polygon((50, 0), (69, 29), (31, 29)), "#1A40B8", 8),
    ];
}
