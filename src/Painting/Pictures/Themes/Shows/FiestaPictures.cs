/*
 * Draws the props of a fiesta, from the piñata to the instruments, looked up by name. Forms are
 * stacked from back to front, and paper trimmings come from Patterned or from clipping. The piñata
 * combines two helpers: Donkey gives the whole silhouette and Fringe the area it is cut to for
 * each paper colour.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>The donkey piñata and the band of a courtyard fiesta.</summary>
static class FiestaPictures
{
    /// <summary>
    /// Each piñata colour fills the donkey down to 99 - 11i, so the first reaches 99 and the eighth
    /// only 22. As every later one is shorter and covers the last, a strip about 11 high with a
    /// scalloped edge remains of each; in reverse order the first colour would hide them all. The
    /// guitar is drawn upright and then turned by 35 as a whole, which needs an explicit Form array
    /// to call Placed on. The sombrero's bobbles hang in an arc, at 88 in the middle and 74.5 at
    /// the ends.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["donkeypinata"] = () =>
        [
            Gloss(Path("M84 50 C98 48 100 66 96 78 L88 62Z"), "#FFD21A", 3),
            Matte(Path("M20 16 L19 0 L30 14Z").With(Path("M31 14 L38 0 L41 18Z")).Fattened(3), "#FF3A9A", 3),
            .. ((string[])["#14C8C8", "#FF3A9A", "#FFD21A", "#14C8C8", "#FF7A14", "#FF3A9A", "#8A3AE0", "#FFD21A"]).Select((colour, i) =>
                Matte(Donkey().Within(Fringe(99 - i * 11)), colour, 4)),
            Matte(Box(1, 24, 15, 18, 7), "#FFF4E0", 5),
            Flat(Oval(7, 30, 1.6f).With(Tube("M6 37 C10 39 13 38 15 36", 1.6f)), "#3A1410"),
            .. Faces.Eye(26, 25, 6),
        ],
        ["fiestaguitar"] = () => new Form[]
        {
            Matte(Box(45, 8, 10, 50), "#5A2A14", 3),
            Matte(Box(41, -6, 18, 18, 4), "#C8501A", 3),
            Gloss(Oval(50, 80, 29, 24).With(Oval(50, 52, 21, 17)).Softened(5), "#FF9A1A", 10),
            Gloss(Oval(50, 58, 12), "#14C8C8", 3),
            Flat(Oval(50, 58, 8), "#2A1008"),
            Matte(Box(39, 82, 22, 6, 2), "#5A2A14", 2),
            Flat(Tube("M47 0 L47 84 M50 0 L50 84 M53 0 L53 84", 0.9f), "#FFF6E0"),
        }.Placed(50, 50, 104, turn: 35),
        ["sombrero"] = () =>
        [
            .. Enumerable.Range(0, 7).Select(i => Gloss(Oval(11 + i * 13, 88 - (i - 3) * (i - 3) * 1.5f, 4.6f), i % 2 == 0 ? "#FF3A9A" : "#14C8C8", 4)),
            Matte(Oval(50, 60, 49, 14), "#C88A1A", 5),
            Matte(Path("M30 64 C34 -6 66 -6 70 64Z"), "#FFCC3A", 10),
            .. Gloss(Path("M33 40 L67 40 L70 58 L30 58Z"), "#E8207A", 3).Patterned(Pattern.Zigzag, "#FFFFFF", 9),
            .. Matte(Path("M1 58 C20 70 80 70 99 58 C96 92 4 92 1 58Z"), "#FFCC3A", 7).Patterned(Pattern.Zigzag, "#0EA890", 12),
        ],
        ["maracas"] = () => [.. Maraca("#14C8C8", "#FFD21A").Placed(36, 50, 96, turn: -24), .. Maraca("#F0286A", "#FFFFFF").Placed(64, 50, 96, turn: 24)],
        ["paperflower"] = () =>
        [
            Gloss(Oval(18, 82, 20, 9, -40).Mirrored(), "#1EA84A", 5),
            .. Things.Blossom("#FF3A9A", "#FF3A9A", 9).Placed(50, 48, 94),
            .. Things.Blossom("#FF8A1A", "#FF8A1A", 8).Placed(50, 48, 66, turn: 20),
            .. Things.Blossom("#FFE23A", "#14C8C8", 6).Placed(50, 48, 40),
        ],
        ["fiestacactus"] = () =>
        [
            .. Gloss(Tube("M50 72 L50 14", 22).With(Tube("M46 52 C24 54 20 46 20 30 M54 44 C76 46 80 38 80 22", 14)), "#2AB84A", 8).Patterned(Pattern.Dots, "#D8F8A0", 9),
            .. Things.Blossom("#FF3A9A", "#FFD21A").Placed(58, 9, 20),
            .. Gloss(Path("M26 70 L74 70 L67 98 L33 98Z"), "#E8601A", 6).Patterned(Pattern.Zigzag, "#FFE8B0", 12),
        ],
    };

    /// <summary>
    /// Head, neck, body and legs are joined into one outline so that a strip of paper runs across
    /// them unbroken. The legs end at 97, within reach of the lowest fringe at 99.
    /// </summary>
    static SkiaSharp.SKPath Donkey() => Box(6, 14, 38, 27, 10).With(Box(24, 24, 21, 40), Oval(56, 62, 35, 21), Box(27, 66, 15, 31, 3), Box(69, 66, 15, 31, 3));

    /// <summary>All above a row of scallops.</summary>
    static SkiaSharp.SKPath Fringe(float bottom) => Box(0, 0, 100, bottom - 3).With([.. Enumerable.Range(0, 14).Select(i => Oval(3 + i * 7.4f, bottom - 3, 3.8f))]);

    /// <summary>
    /// Here pattern is the colour of the zigzag, not its kind. The handle starts at 50 and the
    /// head, listed after it, reaches down to 56, so the joint is hidden.
    /// </summary>
    static Form[] Maraca(string colour, string pattern) =>
    [
        Matte(Tube("M50 50 L50 96", 8), "#E8B060", 4),
        .. Gloss(Oval(50, 29, 22, 27), colour, 14).Patterned(Pattern.Zigzag, pattern, 15),
    ];
}
