/*
 * Builds pictures of kites and beach things as arrays of Form, listed from back to front and
 * reached by name through All. Rainbow gives the colours for the pictures made of turned blades,
 * Sling is the cloth of the deck chair, and Bow makes one ribbon of a kite's tail. Bow returns a
 * single Form, so it stands in a list without a spread, unlike Faces and Patterned.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>What flies over the dunes on a windy day.</summary>
static class KitePictures
{
    /// <summary>
    /// The tail and bows of diamondkite are placed directly, outside the group that is turned by 18
    /// degrees, so they have to be moved by hand if the kite moves; the tail starts behind the
    /// kite, which hides its end. The chair's red stripes are 12 wide and begin at 20, 44 and 68,
    /// which leaves white gaps of 12 between them. Writing 20f makes that whole array float.
    /// sunkite sets twelve rays 30 degrees apart, and the disc drawn afterwards covers their inner
    /// ends.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["dunepinwheel"] = () => [.. Rainbow.Select((cloth, i) => Gloss(Path("M50 50 L50 0 C66 6 72 20 66 34Z").Turned(i * 45), cloth, 5)), Gold(Oval(50, 50, 8), 5)],
        ["fishkite"] = () =>
        [
            .. ((Form[])
            [
                Gloss(Path("M30 50 L0 24 C8 40 8 60 0 76Z").With(Path("M44 32 L48 12 L68 28Z"), Path("M46 68 L50 86 L66 72Z")), "#FFC81E", 5),
                .. Gloss(Path("M20 50 C34 24 70 20 94 36 L94 64 C70 80 34 76 20 50Z"), "#F0302A", 14).Patterned(Pattern.Scales, "#FF9A6A", 13),
                Matte(Path("M68 27 C78 28 88 32 94 36 L94 64 C88 68 78 72 68 73 C62 58 62 42 68 27Z"), "#FFF6E8", 7), Gold(Oval(94, 50, 5, 16), 3), Flat(Oval(95, 50, 2.4f, 11), "#5A1420"),
                .. Faces.Eye(77, 45, 7.4f, "#1C5CD0"),
            ]).Placed(50, 50, 102, turn: -24),
        ],
        ["dunechair"] = () =>
        [
            Matte(Tube("M74 58 L90 94 M26 58 L10 94", 6), "#A8642A", 3),
            Matte(Tube("M22 6 L30 95 M78 6 L70 95", 7), "#D8924A", 3),
            Gloss(Path(Sling), "#FFFFFF", 6),
            .. new[] { 20f, 44, 68 }.Select(x => Gloss(Path(Sling).Within(Box(x, 0, 12, 100)), "#E8281E", 5, false)),
            Matte(Box(14, 3, 72, 9, 4).With(Box(10, 64, 80, 9, 4)), "#D8924A", 3),
        ],
        ["diamondkite"] = () =>
        [
            Flat(Tube("M38 70 C30 92 56 96 66 88 C76 80 84 88 92 92", 2), "#5A3A2A"), Bow(52, 92, "#F0302A"), Bow(72, 85, "#2A7AF0"), Bow(90, 90, "#FFD01E"),
            .. ((Form[])
            [
                Gloss(Path("M50 0 L16 34 L50 34Z"), "#8A3AE8", 5), Gloss(Path("M50 0 L84 34 L50 34Z"), "#FFD01E", 5),
                Gloss(Path("M50 92 L16 34 L50 34Z"), "#FF7A14", 6), Gloss(Path("M50 92 L84 34 L50 34Z"), "#14C0C8", 6),
            ]).Placed(48, 42, 92, turn: 18),
        ],
        ["sunkite"] = () =>
        [
            .. Enumerable.Range(0, 12).Select(i => Gloss(Path("M50 -2 L61 24 L39 24Z").Turned(i * 30), i % 2 == 0 ? "#FF6A14" : "#F03A9A", 3)),
            Gloss(Oval(50, 50, 31), "#FFD81E", 16), .. Faces.Face(50, 50, 40, Mood.Laughing),
        ],
        ["dunegull"] = () =>
        [
            Gloss(Path("M50 56 C42 30 24 18 0 30 C18 34 26 46 36 66Z").Mirrored(), "#B8C8E0", 6), Gloss(Path("M0 30 C6 26 12 25 18 25 L15 36Z").Mirrored(), "#2A3450", 2),
            Gloss(Tube("M44 78 L42 92", 4).Mirrored(), "#FF9A1A", 2), Gloss(Oval(50, 64, 19, 20).With(Oval(50, 42, 15)), "#FFFFFF", 12),
            .. Faces.Eye(43, 39, 4.6f), .. Faces.Eye(57, 39, 4.6f), Gloss(Path("M43 47 L50 44 L57 47 L50 60Z"), "#FFB414", 3),
        ],
        ["kitespool"] = () =>
        [
            Matte(Tube("M14 86 L86 14", 9), "#F0302A", 4), Matte(Oval(50, 50, 38), "#D8964A", 6), Matte(Oval(50, 50, 30), "#4AB8F0", 9),
            Flat(Tube(Oval(50, 50, 24), 1.4f).With(Tube(Oval(50, 50, 18), 1.4f)), "#FFFFFF"), Gold(Oval(50, 50, 10), 6), Gloss(Tube("M76 64 C96 70 76 88 96 94", 2.4f), "#4AB8F0", 1),
        ],
        ["dunepail"] = () =>
        [
            Gloss(Tube("M60 40 L78 6", 8).With(Box(70, 0, 20, 9, 4).Turned(28, 80, 4)), "#FFD01E", 3), Matte(Oval(50, 40, 31, 15), "#F8DC98", 9),
            .. Gloss(Path("M17 42 L83 42 L74 96 L26 96Z").Softened(4), "#22B84A", 12).Patterned(Pattern.Dots, "#E8FFE0", 17), Gloss(Box(12, 38, 76, 10, 5), "#14883A", 4),
        ],
        ["kitestreamers"] = () => [.. Rainbow.Select((cloth, i) => Gloss(Path("M50 0 C62 0 74 5 82 14 C72 9 62 8 50 9 L54 4.5Z").Turned(i * 45), cloth, 2))],
    };

    /// <summary>
    /// Serves as both the white cloth and the mask for the stripes, which therefore narrow with the
    /// sides.
    /// </summary>
    const string Sling = "M20 8 L80 8 C76 34 78 48 84 68 C70 80 30 80 16 68 C22 48 24 34 20 8Z";

    /// <summary>
    /// The eight colours go with the step of 45 degrees used by dunepinwheel and kitestreamers,
    /// since 8 * 45 is a full turn. A ninth would land on the first blade unless the step changed
    /// too. Each read builds a new array.
    /// </summary>
    static string[] Rainbow => ["#F02238", "#FF7A14", "#FFD01E", "#28C84A", "#14C0C8", "#2A62F0", "#8A3AE8", "#F03A9A"];

    /// <summary>
    /// The two ovals sit 10 apart in height with a half-height of 6, so they overlap in the middle
    /// and form one shape around (x, y).
    /// </summary>
    static Form Bow(float x, float y, string colour) => Gloss(Oval(x - 1, y - 5, 5, 6).With(Oval(x + 1, y + 5, 5, 6)), colour, 2);
}
