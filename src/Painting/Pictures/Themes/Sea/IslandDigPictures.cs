/*
 * Offers pictures of treasure hunting on an island, each stored under a key as a function that
 * assembles its forms when called. There are no helper methods here: every drawing is written out
 * in the map, apart from the pirate, whose figure comes from Person before his eyepatch and
 * earring are added. Coordinates belong to one picture at a time, and list order decides what
 * covers what, so moving a line within a picture changes what can be seen. Mirrored parts are
 * given for one side only, about x 50 unless another axis is passed.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>What is dug for on an island, and who digs.</summary>
static class IslandDigPictures
{
    /// <summary>
    /// Some values are tied together. The island's five palm leaves are one path turned about its
    /// own root at (48, 30), near the top of the trunk, so trunk, path and pivot must move
    /// together; the coconuts come last to cover the join. The compass needle starts at y 16, which
    /// is 52 - 36, the tip of the pale star beneath it. The keg's lettering is fitted to 44 by 18
    /// round (50, 50), inside a 52 by 28 label. On the skull rock, the sockets are mirrored before
    /// the central nose is added, so the nose is not doubled.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["spadeparrot"] = () =>
        [
            Silver(Path("M4 70 L30 66 L30 96 L4 92 C-2 86 -2 76 4 70Z"), 6), Matte(Tube("M28 81 L88 81", 7), "#A8642A", 3), Matte(Tube("M86 81 L97 72 L97 90Z", 4.4f), "#A8642A", 2),
            Gloss(Path("M58 60 C70 72 76 86 74 100 L62 92 L56 99 L48 70Z"), "#1C6AE8", 5), Gold(Tube("M45 70 L44 82 M55 70 L55 82", 4), 2),
            Gloss(Oval(51, 50, 21, 26).With(Oval(44, 22, 20, 19), Path("M46 6 L60 0 L57 8 L68 7 L60 16Z")), "#F0242A", 16),
            Gloss(Oval(63, 56, 12, 23, -18), "#1C6AE8", 7), Gloss(Oval(61, 49, 12, 15, -18), "#FFC81E", 6), Gloss(Oval(59, 41, 11, 9, -18), "#28B83A", 5),
            Matte(Oval(39, 22, 10, 11), "#FFFFFF", 4), .. Faces.Eye(40, 20, 6),
            Gloss(Path("M32 28 L20 30 C22 39 30 40 34 35Z"), "#2A2028", 3), Gloss(Path("M31 14 C16 10 8 24 14 38 C17 30 24 28 33 29Z"), "#FFE6A8", 6),
        ],
        ["digpirate"] = () =>
        [
            .. new Person { Hat = Hat.Tricorn, HatColour = "#241C2C", Coat = "#D81E28", Clothes = Clothes.Uniform, Beard = Beard.Long, Hair = "#D8641A", Mood = Mood.Laughing }.Bodies(),
            Gloss(Oval(60, 46, 7.4f, 6.6f).With(Tube("M42 34 L73 50", 2)), "#1A1420", 3), Gold(Tube(Oval(24, 60, 4.6f), 2), 1),
        ],
        ["digmap"] = () =>
        [
            Matte(Path("M10 14 L36 18 L62 12 L90 17 L87 44 L92 52 L88 86 L62 82 L38 89 L10 83 L14 56 L8 48Z"), "#F8DCA0", 6),
            Flat(Box(18, 23, 64, 55, 5), "#38C0D0"), Matte(Path("M26 54 C20 36 40 26 52 32 C66 24 80 38 74 52 C80 68 60 76 48 70 C36 76 24 68 26 54Z"), "#78C040", 4),
            Flat(Tube("M33 62 L36 57 M38 52 L41 47 M46 45 L50 47", 2.8f), "#5A2A10"), Gloss(Tube("M55 42 L70 58 M70 42 L55 58", 6), "#E8141E", 3),
            Matte(Box(2, 9, 13, 80, 6).Mirrored(), "#E0B468", 6),
        ],
        ["digkeg"] = () =>
        [
            Matte(Path("M24 8 L76 8 C92 34 92 68 76 94 L24 94 C8 68 8 34 24 8Z"), "#B8682A", 18), Flat(Tube("M38 10 C30 36 30 66 38 92", 1.4f).Mirrored(), "#5A2A10"),
            Steel(Box(15, 17, 70, 8, 3).With(Box(15, 76, 70, 8, 3)), 3), Matte(Box(24, 36, 52, 28, 4), "#FFF0C8", 3),
            Flat(Lettering.Write("RUM", 24, LetterStyle.Slab, 2).Fitted(50, 50, 44, 18), "#B8141E"),
        ],
        ["digskullrock"] = () =>
        [
            Matte(Oval(50, 90, 48, 9), "#F0D088", 5), Matte(Path("M14 50 L20 20 L42 6 L68 9 L86 28 L87 56 L74 68 L72 90 L28 90 L27 68Z").Softened(5), "#A8A4B0", 14),
            Flat(Oval(35, 46, 10, 11).Mirrored().With(Path("M50 56 L57 69 L43 69Z")), "#241C30"), Gloss(Oval(35, 48, 3.6f).Mirrored(), "#FF5A1A", 2, false),
            Flat(Tube("M39 77 L39 89 M50 77 L50 89 M61 77 L61 89", 3), "#241C30"), Gloss(Path("M18 26 C22 8 44 0 62 6 C54 10 52 18 44 16 C40 26 32 20 28 30Z"), "#38A83A", 5),
        ],
        ["digdoubloon"] = () =>
        [
            Gold(Star(50, 50, 52, 49, 11).Softened(6), 9), Gloss(Oval(50, 50, 39), "#E88A10", 3),
            Gold(Box(44, 17, 12, 66, 2).With(Box(17, 44, 66, 12, 2), Box(36, 16, 28, 7, 2), Box(36, 77, 28, 7, 2)), 3, false),
        ],
        ["digcompass"] = () =>
        [
            Gold(Oval(50, 52, 45), 8), Gloss(Oval(50, 52, 36), "#0E5A8A", 5), Matte(Star(50, 52, 27, 7, 4, -45), "#7AD8E8", 2), Matte(Star(50, 52, 36, 8, 4), "#FFF6E0", 3),
            Gloss(Path("M50 16 L56 50 L44 50Z"), "#F0242A", 3), Gold(Oval(50, 52, 6)),
        ],
        ["digisland"] = () =>
        [
            Gloss(Oval(50, 84, 49, 14), "#1EB8D8", 6), Matte(Oval(50, 78, 38, 15), "#F8D888", 9), Gloss(Tube("M57 72 L72 84 M72 72 L57 84", 4.6f), "#E8141E", 2),
            Matte(Tube("M36 76 C34 56 40 40 48 28", 8), "#A8642A", 4),
            .. new[] { -100, -55, 0, 50, 100 }.Select(turn => Gloss(Path("M48 30 C36 20 42 4 52 -4 C54 8 60 20 48 30Z").Turned(turn, 48, 30), "#28B03A", 4)),
            Gloss(Oval(44, 34, 5).With(Oval(53, 35, 5)), "#6A3A1A", 4),
        ],
    };
}
