/*
 * Builds named pictures as arrays of layered forms, drawn on a grid of roughly 0 to 100 with y
 * running downwards. All maps each name to a function, so no shape is made until a caller looks
 * the name up and invokes what it finds. Array order is layer order: a later form covers an
 * earlier one. Laurels and Bars hold the parts that several entries share, and the numeral or bars
 * in the middle come from PictureBook.Open, which takes a picture name with its arguments in
 * brackets.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>Old Rome: its standard, its laurels and its games.</summary>
static class ForumPictures
{
    /// <summary>
    /// Because entries are set through the indexer, a repeated name silently replaces the earlier
    /// one instead of throwing. The eagle is composed at full size and only then placed at size 88,
    /// so its inner numbers belong to the grid before shrinking. The chariot's gold rim retraces
    /// the curve of its red body, so the two paths must be edited together.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["eaglestandard"] = () => Composing.Placed(
        [
            Matte(Box(47, 50, 6, 52), "#6A3A1A", 3),
            .. Things.Wings("#F0B428").Placed(50, 32, 100),
            Gold(Oval(50, 38, 12, 19).With(Path("M42 50 L36 60 L64 60 L58 50Z")), 9),
            Gloss(Path("M55 9 C66 8 71 14 68 22 C64 18 60 18 55 19Z"), "#FF8A14", 3),
            Gloss(Path("M41 28 C38 10 44 3 52 4 C60 5 60 14 59 28 L54 24 L50 31 L46 24Z"), "#FFF2C8", 6),
            Flat(Oval(53, 12, 2).With(Tube("M49 8 L57 11", 1.4f)), "#3A1410"),
            Gloss(Path("M22 62 L78 62 L78 92 L50 86 L22 92Z"), "#C8101E", 6),
            Gold(Box(16, 58, 68, 6, 3), 3),
            Gold(Lettering.Write("VII", 24, LetterStyle.Slab, 3).Fitted(50, 75, 38, 16), 2),
        ], 50, 55, 88),
        ["laurelsevenred"] = () => [.. Laurels("#F0B428"), .. PictureBook.Open("seven(#D8101E,Gold,Sharp)").Placed(50, 48, 76)],
        ["laurelsevenblue"] = () => [.. Laurels("#3A9A34"), .. PictureBook.Open("seven(#2A4AD0,Silver,Sharp)").Placed(50, 48, 76)],
        ["columnbar"] = () => Bars(1, "#1E8A5A"),
        ["columnbars2"] = () => Bars(2, "#1C5CB8"),
        ["columnbars3"] = () => Bars(3, "#7A28A8"),
        ["forumchariot"] = () =>
        [
            Matte(Tube("M50 70 L84 70 L97 52", 6), "#7A4218", 3),
            Gloss(Path("M6 70 L6 50 C30 50 40 34 50 16 C66 14 76 26 76 44 C76 58 72 68 64 72Z"), "#C8101E", 12),
            Gold(Tube("M6 50 C30 50 40 34 50 16 C66 14 76 26 76 44 C76 58 72 68 64 72 L6 70Z", 5), 3),
            Gold(Star(60, 38, 10, 5, 8), 3),
            .. Things.Wheel("#6A3A1A", "#F0B428").Placed(36, 72, 54),
        ],
        ["forumhelmet"] = () =>
        [
            .. Gloss(Path("M6 44 C4 -12 96 -12 94 44 L72 42 L28 42Z"), "#E0141E", 8).Patterned(Pattern.Stripes, "#A00A14", 9),
            Matte(Oval(50, 62, 22, 26), "#3A1A14", 6),
            Gold(Path("M22 56 C18 12 82 12 78 56 L80 80 L60 98 L58 72 L70 62 L55 58 L50 76 L45 58 L30 62 L42 72 L40 98 L20 80Z"), 10),
            Gold(Tube("M23 52 L50 44 L77 52", 5), 3),
        ],
        ["forumcypress"] = () => [Matte(Box(48, 86, 4, 14), "#5A3414", 2), Matte(Path("M50 0 C58 24 66 70 56 92 L44 92 C34 70 42 24 50 0Z"), "#245A2E", 9)],
    };

    /// <summary>
    /// Lays seven leaf pairs from i = 6 down to 0, so the pair turned furthest, at 120 degrees,
    /// lies underneath and the unturned one on top. The remainder is taken before the
    /// multiplication, so even pairs keep the given colour and odd ones are darkened by 0.14.
    /// </summary>
    static Form[] Laurels(string colour) =>
    [
        .. Enumerable.Range(0, 7).Reverse().Select(i =>
            Gloss(Oval(42, 95, 9.5f, 4, -28).With(Oval(42, 88, 9, 3.8f, 32)).Turned(i * 20).Mirrored(), colour.Darker(i % 2 * 0.14f), 3)),
        Gloss(Path("M50 91 L36 100 L38 86Z").Mirrored(), "#C8101E", 2),
    ];

    /// <summary>Bars between two columns, under a gable.</summary>
    static Form[] Bars(int count, string colour) =>
    [
        Matte(Box(8, 16, 84, 78), colour.Darker(0.55f), 2),
        Matte(Box(1, 18, 10, 76).Mirrored(), "#F4EAD4", 4),
        Flat(Tube("M4.5 24 L4.5 88 M7.5 24 L7.5 88", 0.9f).Mirrored(), "#A8946C"),
        Matte(Box(-1, 93, 102, 6, 2), "#E4D4B0", 3),
        Matte(Path("M-1 17 L50 1 L101 17Z"), "#F4EAD4", 4),
        Gloss(Path("M26 14 L50 6 L74 14Z"), colour, 2, false),
        .. PictureBook.Open($"bars({count},{colour},Gold)").Placed(50, 55, 80),
    ];
}
