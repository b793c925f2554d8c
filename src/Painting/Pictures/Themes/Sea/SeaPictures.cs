/*
 * Maps the names of sea creatures and objects to functions that build their pictures as arrays of
 * Form values. Filling the dictionary stores only the functions, so shapes are built when a caller
 * looks up a name and invokes the result, and every call makes a new array. Shorter pictures are
 * written inline, while those that reuse an outline are mostly methods of their own. Coordinates
 * lie on a grid of about 100 by 100 with y growing downwards. Forms are listed from back to front,
 * so moving one within an array changes what covers what.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>The reef and who lives there.</summary>
static class SeaPictures
{
    /// <summary>
    /// Keys are matched exactly, case included, and writing a key twice in this initializer would
    /// silently keep the later picture. Legs and claws that call Mirrored are drawn for the left
    /// half only, so edit that side and the right one follows; the octopus adds its middle arm
    /// after Mirrored because it lies on x = 50. The starfish dots follow its arms, 72 degrees
    /// apart and starting straight up: arm 0, dot 1 has reach 20.5 and lands at (50, 33.5) with
    /// radius 2.9, and dot 3 has reach 37.5 and lands at (50, 16.5) with radius 1.9.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["fish"] = Fish,
        ["turtle"] = Turtle,
        ["octopus"] = () =>
        [
            Gloss(Tube("M34 60 C26 78 10 72 8 84 C8 92 16 92 18 88", 10).With(Tube("M42 64 C40 82 28 84 30 94", 10)).Mirrored().With(Tube("M50 64 L50 92", 10)), "#C22BC0", 6),
            Gloss(Path("M50 4 C78 4 86 28 80 46 C77 58 72 66 64 70 L36 70 C28 66 23 58 20 46 C14 28 22 4 50 4Z"), "#E04ADF", 24),
            .. Faces.Eye(38, 44, 9.5f),
            .. Faces.Eye(62, 44, 9.5f),
            Flat(Tube("M41 58 C46 64 54 64 59 58", 2.4f), "#5A0A5E"),
            Matte(Oval(34, 18, 4, 3).With(Oval(62, 14, 3.4f, 2.6f), Oval(68, 24, 2.6f)), "#F58AF2", 2, false),
            Matte(Oval(28, 55, 4.5f, 3).With(Oval(72, 55, 4.5f, 3)), "#FF8AC8", 2, false),
        ],
        ["starfish"] = () =>
        [
            Gloss(Star(50, 54, 52, 25, 5).Softened(14), "#FF4E6A", 14),
            .. from arm in Enumerable.Range(0, 5)
               from dot in Enumerable.Range(1, 3)
               let angle = (-90 + arm * 72) * MathF.PI / 180
               let reach = 12 + dot * 8.5f
               select Gloss(Oval(50 + reach * MathF.Cos(angle), 54 + reach * MathF.Sin(angle), 3.4f - dot * 0.5f), "#FFD9A0", 2, false),
            .. Faces.Eye(42, 49, 5.4f),
            .. Faces.Eye(58, 49, 5.4f),
            Flat(Tube("M44 59 C47 64 53 64 56 59", 2.2f), "#7A0A22"),
        ],
        ["clam"] = Clam,
        ["trident"] = () =>
        [
            Gold(Tube("M50 14 L50 96", 7).With(Tube("M24 24 C22 52 34 54 50 54 C66 54 78 52 76 24", 7), Path("M50 2 L60 22 L40 22Z"), Path("M23 8 L34 28 L13 28Z"), Path("M77 8 L87 28 L66 28Z"))),
            Gloss(Oval(50, 54, 7), "#16C8E8", 5),
            Gold(Oval(50, 94, 5)),
        ],
        ["crab"] = () =>
        [
            Gloss(Tube("M26 68 L10 74 L6 84 M30 76 L18 84 L16 94 M24 60 L8 62 L2 70", 5.5f).Mirrored(), "#D83A14", 3),
            Gloss(Tube("M28 54 C18 50 14 44 16 36", 8).Mirrored(), "#E8481C", 4),
            Gloss(Path("M22 8 C8 8 2 20 6 30 C10 40 26 42 32 32 C36 26 36 18 31 12 L24 24Z").Mirrored(), "#F2561E", 9),
            Gloss(Tube("M40 48 L38 34", 4.5f).Mirrored(), "#E8481C", 2),
            Gloss(Path("M50 42 C72 42 84 54 82 66 C80 80 66 88 50 88 C34 88 20 80 18 66 C16 54 28 42 50 42Z"), "#F2561E", 18),
            .. Faces.Eye(37, 31, 8),
            .. Faces.Eye(63, 31, 8),
            Flat(Tube("M39 68 C44 75 56 75 61 68", 2.6f), "#7A1604"),
            Matte(Oval(30, 62, 5, 3.4f).With(Oval(70, 62, 5, 3.4f)), "#FF9A6A", 2, false),
        ],
        ["seahorse"] = Seahorse,
    };

    /// <summary>
    /// The fish faces left, with its eye at x = 20 and its tail fin reaching x = 97.
    /// </summary>
    static Form[] Fish()
    {
        // Kept in a variable because the same outline is both painted and used to cut the white
        // bands; a changed outline then carries its bands with it.
        var body = Path("M6 50 C18 22 54 18 74 44 C76 46 76 54 74 56 C54 84 18 78 6 50Z");
        // Tail and fins come before the body so that it hides their roots: the tail starts at x =
        // 70, while the body runs on to about 75. The bands are drawn taller than needed and
        // trimmed by Within.
        return
        [
            Gloss(Path("M70 50 C80 36 92 26 97 30 C92 42 92 58 97 72 C92 76 80 64 70 50Z"), "#FF6A00", 5),
            Gloss(Path("M30 28 C40 8 58 12 62 32Z M34 74 C42 90 54 88 58 70Z"), "#FF6A00"),
            Gloss(body, "#FF7F11", 18),
            Matte(body.Within(Tube("M33 16 C40 40 40 60 32 86", 10)), "#FFFFFF", 5, false),
            Matte(body.Within(Tube("M60 20 C64 40 64 60 59 82", 8)), "#FFFFFF", 4, false),
            Gloss(Path("M44 52 C54 46 60 52 58 62 C50 64 44 60 44 52Z"), "#FFA02E", 4),
            .. Faces.Eye(20, 43, 7),
            Flat(Tube("M8 55 C12 58 16 58 18 56", 1.8f), "#7A2600"),
        ];
    }

    static Form[] Turtle()
    {
        // The gold rim is cut from this oval, but the plates and the inner oval repeat its centre
        // (47, 54) as plain numbers, so moving the shell means moving those too.
        var shell = Oval(47, 54, 31, 29);
        // Taking an oval of 27 by 25 out of the 31 by 29 shell leaves a gold rim 4 units wide. The
        // seven plates sit in rows of two, three and two, 18 apart, with the outer rows shifted by
        // 9 to fall between the middle ones. A plate's second radius is 0.866 of its first, so the
        // central one uses 11 and about 9.5.
        return
        [
            Gloss(Path("M62 32 C70 10 86 6 94 14 C92 28 82 40 70 46Z M62 76 C72 94 86 96 92 90 C90 76 80 68 70 66Z M28 34 C18 18 8 20 4 26 C8 38 16 44 24 46Z M28 74 C20 88 10 90 6 84 C8 74 16 68 24 66Z"), "#59C24A", 6),
            Gloss(Oval(86, 54, 13, 11), "#6FD45C", 9),
            Gloss(shell, "#1F8F63", 12),
            Gold(shell.Without(Oval(47, 54, 27, 25)), 3, false),
            .. new[] { (47f, 54f, 11f), (29f, 54f, 7.5f), (65f, 54f, 7.5f), (38f, 38f, 7.5f), (56f, 38f, 7.5f), (38f, 70f, 7.5f), (56f, 70f, 7.5f) }
                .Select(plate => Gloss(Star(plate.Item1, plate.Item2, plate.Item3, plate.Item3 * 0.866f, 3, 0), "#8BE04E", 4, false)),
            .. Faces.Eye(89, 49, 5),
            Flat(Tube("M88 60 C92 61 95 59 97 56", 1.6f), "#1A5A1A"),
        ];
    }

    static Form[] Clam()
    {
        // Shared by the painted lid and its ribs, which fan out past the edge and are cut back to
        // this outline.
        var lid = Path("M8 50 C4 20 30 4 50 4 C70 4 96 20 92 50 C80 58 20 58 8 50Z");
        // The dark opening covers the lower ends of the lid's ribs, and the lower shell then
        // covers part of the opening. The lower ribs are not clipped, so their ends must be kept
        // inside by hand: the middle one stops at y = 91, short of the edge at 94. The pearl comes
        // last to lie over both halves, and calls the Form constructor directly because it takes a
        // ramp of three colours.
        return
        [
            Gloss(lid, "#B56BE8", 10),
            Matte(lid.Within(Tube("M50 56 L50 2 M46 56 L28 6 M54 56 L72 6 M40 56 L10 22 M60 56 L90 22", 2.6f)), "#7B35B5", 1, false),
            Flat(Path("M10 52 C30 44 70 44 90 52 C80 66 20 66 10 52Z"), "#3A0E55"),
            Gloss(Path("M6 56 C24 66 76 66 94 56 C92 82 70 94 50 94 C30 94 8 82 6 56Z"), "#C987F5", 10),
            Matte(Tube("M50 68 L50 91 M36 67 L30 88 M64 67 L70 88", 2.6f), "#7B35B5", 1, false),
            new(Oval(50, 50, 15), Finish.Gloss, Ramp.Three("#FFFFFF", "#EFEAFA", "#9A92C0"), 14),
        ];
    }

    /// <summary>
    /// The curled tail and back fin start underneath the body, which is painted after them to hide
    /// the joins. The ridges across the belly are not clipped to the body, so reshaping it means
    /// adjusting their end points as well.
    /// </summary>
    static Form[] Seahorse() =>
    [
        Gloss(Path("M68 40 C86 38 92 50 84 60 C80 66 74 66 68 62Z"), "#FF9A2E", 5),
        Gloss(Tube("M56 70 C50 80 42 84 36 80 C28 74 34 64 42 68 C46 70 45 75 41 75", 8), "#F2B01A", 4),
        Gloss(Path("M42 14 C52 6 66 10 70 22 C73 30 70 36 70 44 C74 58 70 72 58 78 C48 82 44 74 44 66 C44 56 50 50 48 42 C46 38 42 37 38 37 L18 40 C12 40 11 31 17 30 L34 26 C36 20 38 17 42 14Z"), "#FFC61E", 12),
        Matte(Tube("M50 46 C56 49 62 49 69 46 M49 54 C56 58 63 58 70 55 M47 62 C54 67 62 67 68 64 M47 70 C53 74 58 74 63 72", 2), "#C87A08", 1, false),
        Gloss(Path("M44 14 L44 0 L52 7 L58 -1 L61 8 L70 4 L68 18Z"), "#FF9A2E", 4),
        .. Faces.Eye(49, 24, 7.5f),
        Matte(Oval(42, 34, 3.4f, 2.2f), "#FF8A5A", 2, false),
    ];
}
