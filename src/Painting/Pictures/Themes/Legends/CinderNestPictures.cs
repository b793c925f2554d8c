/*
 * Makes the firebird pictures, keyed by name, from hand-drawn paths and the shared flame and face
 * builders. Egg and Nest are building blocks drawn on the full square and then shrunk with Placed:
 * Egg goes into the single egg and into Nest, and Nest is both a picture of its own and the top of
 * the spire. A change to Egg therefore shows in three pictures.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>The firebird, and what lies around its nest.</summary>
static class CinderNestPictures
{
    /// <summary>
    /// The phoenix's tail is the ordinary flame turned by 180 degrees so that its tongues point
    /// down, listed first so that the body covers its root.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["cinderphoenix"] = () =>
        [
            .. Things.Flames("#F0300A", "#FFB414").Placed(50, 76, 50, turn: 180),
            Gloss(Path("M46 62 C30 72 16 66 8 56 L16 55 C8 50 3 44 2 36 L10 39 C3 28 1 16 5 3 C14 24 34 28 46 42Z").Mirrored(), "#FF9A14", 5),
            Gloss(Path("M46 60 C34 62 26 58 20 50 L26 49 C18 42 10 26 5 3 C16 24 34 28 46 40Z").Mirrored(), "#E0141E", 7),
            Gloss(Path("M50 16 C48 6 40 2 32 3 C38 6 39 9 38 11 C34 10 31 11 28 14 C36 14 40 18 42 24Z"), "#FFC81E", 3),
            Gloss(Path("M50 12 C62 12 64 24 58 32 C66 44 64 62 50 78 C36 62 34 46 43 34 C36 24 40 12 50 12Z"), "#E81E22", 10),
            Gloss(Path("M50 40 C59 46 58 60 50 70 C42 60 41 46 50 40Z"), "#FFC83A", 6, false),
            Gold(Path("M58 17 C68 16 73 22 71 29 C67 25 63 26 58 27Z"), 2), .. Faces.Eye(52, 21, 4.2f, "#B86A00"),
        ],
        ["cinderegg"] = () => [.. Things.Flames("#E8200A", "#FF7A14").Placed(50, 46, 98), .. Egg().Placed(50, 58, 76)],
        ["cindernest"] = Nest,
        ["cinderspire"] = () => [Matte(Path("M42 24 L58 24 L57 40 L62 52 L60 64 L70 100 L30 100 L38 70 L37 56 L43 44Z"), "#2A1A20", 6), .. Nest().Placed(50, 16, 32)],
        ["cinderfeather"] = () =>
        [
            .. Things.Flames().Placed(66, 32, 62, turn: 24),
            Gloss(Path("M20 80 C12 56 26 40 36 32 L38 42 C46 22 70 8 94 5 C92 24 86 38 76 50 L66 50 L70 57 C58 74 40 82 20 80Z"), "#E0182A", 10),
            Gloss(Oval(64, 34, 15, 9, -45), "#FFC81E", 6, false), Gloss(Oval(65, 33, 7, 4.6f, -45), "#14B8B0", 4, false),
            Gold(Tube("M7 95 C20 78 36 60 54 44", 4), 2),
        ],
        ["cinderbrazier"] = () =>
        [
            .. Things.Flames().Placed(50, 30, 62), Gold(Tube("M32 68 C32 82 24 86 18 94 M68 68 C68 82 76 86 82 94 M50 70 L50 94", 6), 3),
            Gloss(Path("M12 50 L88 50 C86 84 14 84 12 50Z"), "#1E8A8A", 11), Gold(Box(7, 46, 86, 9, 4), 3), Gloss(Oval(50, 65, 7), "#E8141E", 5),
        ],
        ["cindersun"] = () =>
        [
            Gloss(Star(50, 50, 50, 30, 12, -75), "#F0400A", 4), Gold(Star(50, 50, 52, 27, 12), 4), Gloss(Oval(50, 50, 31), "#C8101E", 5),
            Gloss(Oval(50, 50, 27), "#FFC81E", 18), .. Faces.Face(50, 50, 36),
        ],
    };

    /// <summary>
    /// Fills the square from y = 2 to y = 98 so that callers can size it by Placed alone. The
    /// zigzag is a flat stroke over the shell and is not clipped to it.
    /// </summary>
    static Form[] Egg() =>
    [
        Gloss(Path("M50 2 C72 2 88 38 88 62 C88 86 70 98 50 98 C30 98 12 86 12 62 C12 38 28 2 50 2Z"), "#FFE27A", 28),
        Flat(Tube("M16 52 L30 42 L40 56 L52 40 L64 56 L74 42 L85 52 M52 40 L48 26 L55 17", 5), "#F0400A"),
    ];

    /// <summary>
    /// Depth runs from the flames to the two side eggs, which lean outwards by 18 degrees, then the
    /// larger middle egg, the bowl and the twigs. The bowl must follow the eggs to make them sit
    /// inside it: the middle egg's foot reaches about y = 67, while the bowl's edge at the centre
    /// is at 63.5.
    /// </summary>
    static Form[] Nest() =>
    [
        .. Things.Flames().Placed(50, 32, 66), .. Egg().Placed(31, 50, 36, turn: -18), .. Egg().Placed(69, 50, 36, turn: 18), .. Egg().Placed(50, 47, 42),
        Matte(Path("M5 56 C30 66 70 66 95 56 C94 102 6 102 5 56Z"), "#8A4A1E", 12),
        Matte(Tube("M2 54 C30 74 64 74 92 62 M8 70 C36 84 70 78 98 54 M18 82 C44 90 70 86 92 72 M24 62 L44 88 M74 64 L58 88", 3), "#D8963A", 2),
    ];
}
