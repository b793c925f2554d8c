/*
 * Builds pictures on a Dutch theme from a few reusable parts, and offers them by key as functions
 * that draw on demand. Tower and Sails are drawn upright in their own square and combined by the
 * map, which scales and turns them into place; being public, they can also be used elsewhere. Cup
 * is the flower outline behind the single tulip, the wheel and the clog, while Tulip feeds both
 * the bunch and the sevens. Parts listed later cover earlier ones.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>A mill among tulips, its blue tiles and wooden shoes.</summary>
static class TulipPictures
{
    /// <summary>
    /// Shared by the map and the helper methods, so a new value here reaches the mill, flowers,
    /// clog, wheel and tiles wherever the name is used.
    /// </summary>
    const string Delft = "#1A48B8", Orange = "#FF7A14", Leaf = "#2AA838";

    /// <summary>
    /// The mill lists its sails after the tower so that they cross in front, and turns them by 45
    /// to stand as an X. The wheel sets six cups 60 degrees apart and picks the colour by even or
    /// odd index; the count must stay even, because with five the cups at index 4 and 0 would be
    /// orange neighbours. Bunch and Clog are stored as method references, while entries with
    /// arguments need a lambda.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["tulipmill"] = () => [.. Tower().Placed(50, 62, 76), .. Sails().Placed(50, 40, 98, 45)],
        ["tulipbunch"] = Bunch,
        ["tulipclog"] = Clog,
        ["tulipwheel"] = () =>
        [
            Gloss(Oval(50, 50, 53), Delft, 6),
            Gloss(Oval(50, 50, 45), "#FFFFFF", 4, false),
            .. Enumerable.Range(0, 6).Select(i => Gloss(Cup().Fitted(50, 22, 25, 29).Turned(i * 60), i % 2 == 0 ? Orange : "#E81840", 8)),
            Gold(Oval(50, 50, 11), 8),
        ],
        ["tuliporangeseven"] = () => Seven(Orange, "#E81840"),
        ["tulipblueseven"] = () => Seven("#2A68E8", "#FFD22A"),
        ["tuliptile"] = () => Tiles(1, Leaf),
        ["tuliptwotiles"] = () => Tiles(2, "#E85A0A"),
        ["tulipthreetiles"] = () => Tiles(3, Delft),
    };

    /// <summary>
    /// The door runs from y 78 to 108 with corners of 8, and clipping it at 100 removes just the
    /// rounded foot, leaving an arched top on a straight threshold. The brick wall is spread
    /// because patterning yields several forms, not one.
    /// </summary>
    public static Form[] Tower() =>
    [
        .. Matte(Polygon((36, 24), (64, 24), (78, 100), (22, 100)), "#C8502A", 12).Patterned(Pattern.Bricks, "#8A3018", 12),
        Gloss(Path("M31 27 C32 -2 68 -2 69 27Z"), Delft, 10),
        Matte(Box(18, 66, 64, 5, 2), "#FFFFFF", 2),
        Gloss(Box(42, 78, 16, 30, 8).Within(Box(0, 0, 100, 100)), Leaf, 4),
        Gloss(Box(45, 46, 10, 13, 5), "#BFE4FF", 3),
    ];

    /// <summary>
    /// One arm is drawn pointing up and repeated at 0, 90, 180 and 270 degrees. Its canvas, lattice
    /// and spar must share the same angle or they come apart. The spar ends at y 50, the turning
    /// point, and the hub comes last to cover the four ends. The result is 4 * 3 + 1 = 13 forms.
    /// </summary>
    public static Form[] Sails() =>
    [
        .. Enumerable.Range(0, 4).SelectMany(i => new[]
        {
            Matte(Box(51, 1, 15, 36, 1).Turned(i * 90), "#FFF8E8", 2),
            Flat(Tube("M51 10 L66 10 M51 19 L66 19 M51 28 L66 28 M58.5 1 L58.5 37", 0.9f).Turned(i * 90), "#B87A3A"),
            Matte(Box(48, -1, 4, 51, 1).Turned(i * 90), "#7A4420", 2),
        }),
        Gloss(Oval(50, 50, 6), Orange, 5),
    ];

    /// <summary>
    /// The lower curve has end points at y 6 and control points at 62, so it bottoms out at (6 + 3
    /// * 62 + 3 * 62 + 6) / 8 = 48. Tulip relies on that depth.
    /// </summary>
    static SkiaSharp.SKPath Cup() => Path("M28 6 L40 18 L50 2 L60 18 L72 6 C84 62 16 62 28 6Z").Softened(2);

    /// <summary>
    /// The stem starts at y 44, inside the cup that reaches down to about 48, so no gap shows
    /// between them. The veins take a darkened form of the given colour and therefore follow it.
    /// </summary>
    static Form[] Tulip(string colour) =>
    [
        Matte(Box(47, 44, 6, 56, 3), Leaf, 3),
        Gloss(Path("M50 98 C28 92 20 72 20 54 C38 62 48 78 50 98Z").Mirrored(), Leaf, 6),
        Gloss(Cup(), colour, 14),
        Flat(Tube("M40 19 C46 28 50 36 50 46 M60 19 C56 24 53 28 49 35", 1.6f), colour.Darker(0.35f)),
    ];

    /// <summary>
    /// The two outer flowers lean 26 degrees either way and come first; the larger upright one is
    /// last, so it overlaps both.
    /// </summary>
    static Form[] Bunch() => [.. Tulip("#FFD22A").Placed(30, 58, 80, -26), .. Tulip("#E81840").Placed(70, 58, 80, 26), .. Tulip(Orange).Placed(50, 50, 98)];

    /// <summary>
    /// The order seats the cherries in the shoe: stalks first, with their lower ends at y 36 inside
    /// the fruit, then the cherries, then the clog over their lower halves.
    /// </summary>
    static Form[] Clog() =>
    [
        Matte(Tube("M44 4 Q26 14 24 36 M44 4 Q54 16 54 36", 4), "#1E7A28", 2),
        Gloss(Path("M44 6 C54 -4 72 -2 80 10 C68 20 54 16 44 6Z"), Leaf, 5),
        Gloss(Oval(22, 43, 18), "#E00A28", 18),
        Gloss(Oval(55, 41, 18), "#E00A28", 18),
        Gloss(Path("M2 54 C20 60 42 60 52 48 C66 58 86 60 102 46 C104 80 80 92 50 90 L34 86 L32 93 L6 93 C0 82 -2 66 2 54Z"), "#FFC82A", 12),
        Flat(Tube("M52 54 C48 66 48 76 52 86", 3), Delft),
        Flat(Cup().Fitted(72, 72, 16, 18), Delft),
    ];

    /// <summary>
    /// The same outline is used twice, first fattened in white and then at its own size in colour,
    /// which leaves a white rim. Both come from SevensPictures.Figure, so a change there alters
    /// these pictures too.
    /// </summary>
    static Form[] Seven(string colour, string flower) =>
    [
        Gloss(Path(SevensPictures.Figure).Fattened(9), "#FFFFFF", 4),
        Gloss(Path(SevensPictures.Figure), colour, 8, false),
        .. Tulip(flower).Placed(78, 68, 64, 14),
    ];

    /// <summary>
    /// Draws count rows of three lettered tiles, nine forms a row. Zero gives an empty array, and a
    /// negative count makes Enumerable.Range throw. Beyond ten rows the height falls below 7 and
    /// the white face would get a negative height.
    /// </summary>
    static Form[] Tiles(int count, string colour)
    {
        // Rows are capped at 34 high and shrink only when they would not fit: one or two rows keep
        // 34, while three get 92 / 3 - 2, about 28.7. The float divisor avoids integer division.
        var height = Math.Min(34, 92f / count - 2);
        // Tiles are 34 wide and start at x -1, 33 and 67, so neighbours touch. The white face is
        // inset by 3.5 on every side, and the letter is centred at 16, 50 or 84. The column also
        // indexes the three-letter word, so it must stay within 0 to 2.
        Form[] Tile(int column, float top) =>
        [
            Gloss(Box(-1 + column * 34, top, 34, height, 3), colour, 3),
            Flat(Box(2.5f + column * 34, top + 3.5f, 27, height - 7, 6), "#FFFFFF"),
            Flat(Lettering.Write("BAR"[column].ToString(), 24, LetterStyle.Slab).Fitted(16 + column * 34, top + height / 2, 20, height * 0.58f), colour),
        ];
        // Rows step by height plus a gap of 2, and the 51 includes half that gap so that the block
        // centres on 50. Two rows start at 15 and 51 and end at 85; three run from 5 to 95.
        return
        [
            .. from row in Enumerable.Range(0, count)
               from column in Enumerable.Range(0, 3)
               from body in Tile(column, 51 + (row - count / 2f) * (height + 2))
               select body,
        ];
    }
}
