/*
 * Builds the pictures of an archery contest, each made by running the function stored under its
 * key in All. Arrow is the common part: it lies level and points right, and the archer, the target
 * and the quiver each place it at their own angle. Its forms come in the order feathers, shaft,
 * head, and the target depends on that order. Elsewhere too the order of forms decides what is
 * hidden, as with the shafts that vanish into the quiver.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>An archery contest.</summary>
static class ArcheryPictures
{
    /// <summary>
    /// Green ties together the archer's coat, some of the feathers, the wreath and the tent's
    /// pennant, so changing it recolours all of those. Red and Straw also double as feather
    /// colours.
    /// </summary>
    const string Red = "#E0242A", Straw = "#E8C060", Leather = "#9A5420", Green = "#2E9A3A";

    /// <summary>
    /// The target takes only the first two forms of Arrow, leaving out the head as if it were
    /// buried in the straw; reordering Arrow would drop the wrong piece. The quiver's arrows come
    /// before its leather so their lower ends are covered, and the whole group is then tilted by 20
    /// degrees. The wreath uses 360f so that its 14 leaves are evenly spaced at about 25.7 degrees;
    /// integer division would round the angles down unevenly. The silver arrow has its own shapes
    /// and does not follow changes to Arrow. The tent's seven scallops begin and end in yellow.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["hoodedarcher"] = () =>
        [
            .. Arrow(Red).Placed(20, 52, 62, turn: 72),
            .. Arrow(Straw).Placed(13, 60, 58, turn: 62),
            .. new Person { Hat = Hat.Hood, Coat = Green, Trim = Leather, Hair = "#C8601A", Beard = Beard.Moustache, Iris = "#2A8A3A" }.Bodies().Placed(47, 52, 96),
            Matte(Tube("M26 80 L56 100", 7), Leather, 3),
            Flat(Tube("M78 4 L78 97", 1.4f), "#FFF6DC"),
            Gloss(Tube("M78 3 C82 16 95 26 94 50 C95 74 82 84 78 98", 6), "#C8822E", 3),
            Matte(Oval(92, 60, 7, 8), "#F6BE92", 5),
        ],
        ["strawtarget"] = () =>
        [
            Matte(Tube("M34 70 L22 97", 7).Mirrored(), Leather, 3),
            Matte(Star(48, 48, 46, 43, 30), Straw, 8),
            Matte(Oval(48, 48, 37), "#FFF8E8", 4),
            Gloss(Oval(48, 48, 29), "#2A7AE0", 4, false),
            Gloss(Oval(48, 48, 20), Red, 4, false),
            Gloss(Oval(48, 48, 10), "#FFD014", 6, false),
            .. Arrow(Green)[..2].Placed(69, 27, 66, turn: 135),
        ],
        ["fullquiver"] = () => ((Form[])
        [
            Matte(Tube("M62 44 C92 48 88 80 60 86", 5), "#5A2E12", 3),
            .. Arrow(Straw).Placed(37, 40, 78, turn: 82),
            .. Arrow(Green).Placed(63, 40, 78, turn: 98),
            .. Arrow(Red).Placed(50, 36, 80, turn: 90),
            Gloss(Path("M31 38 L69 38 L64 94 C58 101 42 101 36 94Z"), Leather, 12),
            Gold(Box(28, 35, 44, 8, 3).With(Box(34, 84, 32, 6, 2))),
            Gloss(Path("M50 50 L59 63 L50 77 L41 63Z"), Green, 5),
        ]).Placed(50, 50, 100, turn: 20),
        ["silverarrow"] = () =>
        [
            Gloss(Oval(50, 52, 35), "#B01828", 16),
            .. Enumerable.Range(0, 14).Select(i => Gloss(Oval(50, 16, 9, 4.4f, -25).Turned(i * 360f / 14, 50, 52), Green, 3)),
            .. ((Form[])
            [
                Silver(Path("M2 38 L20 38 L30 50 L20 62 L2 62 L10 50Z"), 5),
                Silver(Box(8, 47, 72, 6, 3), 3),
                Silver(Path("M70 37 L100 50 L70 63 L76 50Z"), 6),
            ]).Placed(50, 51, 122, turn: -45),
        ],
        ["huntinghorn"] = () =>
        [
            Matte(Tube("M18 50 C24 4 62 2 76 36", 4), Red, 2),
            new(Path("M4 36 L11 33 C22 62 52 60 68 26 L96 52 C70 96 14 92 4 36Z"), Finish.Gloss, Ramp.Ivory, 12),
            Gold(Tube("M23 53 L15 63 M50 49 L58 78", 6).With(Oval(7, 33, 7, 4.5f, -20))),
            Gold(Oval(82, 39, 22, 9, 43)),
            Flat(Oval(83, 38, 17, 5, 43), "#3A1E0A"),
        ],
        ["tourneytent"] = () =>
        [
            Gloss(Path("M50 1 L74 7 L50 14Z"), Green, 3),
            Gold(Box(48.5f, 0, 3, 22), 2),
            Gloss(Path("M16 48 L84 48 L92 94 L8 94Z"), "#FFF6E0", 8),
            Matte(Path("M26 48 L37 48 L33 94 L20 94Z").Mirrored(), Red, 3, false),
            Flat(Path("M50 54 C52 72 56 84 64 94 L36 94 C44 84 48 72 50 54Z"), "#3A1410"),
            Gloss(Path("M50 16 C60 32 76 42 92 48 L8 48 C24 42 40 32 50 16Z"), Red, 10),
            .. Enumerable.Range(0, 7).Select(i => Gloss(Oval(14 + i * 12, 49, 6, 5), i % 2 == 0 ? "#FFD014" : Green, 3)),
        ],
    };

    /// <summary>Flies to the right: feathers, shaft and head.</summary>
    public static Form[] Arrow(string feathers) =>
    [
        Gloss(Path("M2 39 L20 39 L32 50 L20 61 L2 61 L10 50Z"), feathers, 5),
        Gloss(Box(6, 47.5f, 84, 5, 2), "#E0B070", 2),
        Silver(Path("M82 42 L100 50 L82 58 L86 50Z"), 3),
    ];
}
