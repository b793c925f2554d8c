/*
 * Builds gum and jelly sweets as lists of shapes, made when a function from All is called.
 * Two-coloured sweets lay a second colour over the same outline, cut by Within to the part it
 * should cover. Sugar tries 60 fixed points on a spiral around (50, 50) and keeps those inside the
 * given outline, so it suits shapes near the middle and gives the same grains at each call.
 */
using SkiaSharp;
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>Sweets of gum and jelly.</summary>
static class GumSweetPictures
{
    /// <summary>
    /// The lemon's segments are first fanned about (50, 37) at -66, -22, 22 and 66 degrees, then
    /// leaned by the same -18 as the rind; both leans must agree. Berry rows are centred by (Count
    /// - 1) / 2f, so a row of four lies at x 20, 40, 60 and 80.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["gummybear"] = () => Bear(100),
        ["tallgummybear"] = () => Bear(300),
        ["gummyring"] = () =>
        [
            Gloss(Ring, "#FFC81E", 15),
            Gloss(Ring.Within(Path("M0 0 L100 0 L100 40 C70 62 30 40 0 62Z")), "#FF4A3A", 14, false),
            .. Sugar(Ring),
        ],
        ["colabottle"] = () => Cola().Placed(50, 50, 104, turn: 18),
        ["jellyworm"] = () =>
        [
            Gloss(Worm, "#FF3A8A", 10),
            Gloss(Worm.Within(Box(34, 0, 32, 100)), "#2AB8FF", 9, false),
            Gloss(Oval(81, 24, 16), "#FF3A8A", 12),
            .. Faces.Face(81, 24, 20),
        ],
        ["sugaredberry"] = () =>
        [
            Gloss(Oval(36, 15, 17, 7, 25).Mirrored().With(Tube("M50 4 L50 20", 6)), "#4AC828", 5),
            .. from row in new (int Count, float Y)[] { (2, 83), (3, 68), (4, 51), (3, 33) }
               from i in Enumerable.Range(0, row.Count)
               select Gloss(Oval(50 + (i - (row.Count - 1) / 2f) * 20, row.Y, 13), "#9A24D0", 10),
            .. Sugar(Oval(50, 56, 32)),
        ],
        ["limedrop"] = () => [Gloss(Path(Drop), "#2AC86A", 22), .. Sugar(Path(Drop))],
        ["lemonslicegum"] = () =>
        [
            Gloss(Path("M6 34 A44 46 0 0 0 94 34Z").Turned(-18), "#FFC80A", 7),
            .. Enumerable.Range(0, 4).Select(i => Gloss(Path("M50 44 L39 71 C46 74 54 74 61 71Z").Turned(-66 + i * 44, 50, 37).Turned(-18), "#FFF48A", 4, false)),
        ],
        ["bluejellybean"] = () => [Gloss(Tube("M28 32 C30 58 46 70 72 68", 40), "#2A8AFF", 18)],
        ["mouldedjelly"] = () => Mould("#FF3A7A"),
        ["mouldedlimejelly"] = () => Mould("#7ADC1E"),
        ["mouldedlemonjelly"] = () => Mould("#FFC81E"),
    };

    /// <summary>
    /// Kept as path text, from which the entry makes one path for the gum and another to bound the
    /// sugar.
    /// </summary>
    const string Drop = "M50 10 C76 10 85 44 89 80 C89 93 11 93 11 80 C15 44 24 10 50 10Z";

    /// <summary>
    /// The hole is truly cut out, so Sugar drops the grains that would fall into it.
    /// </summary>
    static SKPath Ring => Oval(50, 50, 46).Without(Oval(50, 50, 16));

    /// <summary>
    /// Ends at (81, 30), where the head, a circle of radius 16 around (81, 24), covers the tip.
    /// </summary>
    static SKPath Worm => Tube("M12 84 C6 40 34 22 42 52 C50 92 82 90 81 30", 21);

    /// <summary>Only his body grows with the height.</summary>
    static Form[] Bear(float height)
    {
        // Head, ears, arms, feet and body share this colour so that they merge into one piece.
        const string gum = "#FF2A5A";
        // Head and arms stay put while these follow the height: 100 gives 70 and 89, 300 gives 170
        // and 289. The pale belly then runs from y 58 to height - 14, so the height must exceed 72
        // for it to have any size.
        var (belly, feet) = ((48 + height - 8) / 2, height - 11);
        return
        [
            Gloss(Box(25, 42, 50, height - 48, 22), gum, 20),
            Gloss(Oval(50, belly + 2, 14, (height - 72) / 2), "#FF8AA0", 10, false),
            Gloss(Oval(21, 60, 13, 9, -30).Mirrored(), gum, 8),
            Gloss(Oval(29, feet, 14, 10).Mirrored(), gum, 9),
            Gloss(Oval(27, 12, 11).Mirrored(), gum, 8),
            Gloss(Oval(50, 31, 28, 24), gum, 18),
            Gloss(Oval(50, 39, 12, 9), "#FF9AB0", 6, false),
            .. Faces.Eye(39, 26, 5.5f),
            .. Faces.Eye(61, 26, 5.5f),
            Flat(Oval(50, 35, 4, 3).With(Tube("M44 41 C47 45 53 45 56 41", 1.8f)), "#6A0420"),
        ];
    }

    /// <summary>
    /// The drink is the bottle's own outline cut at y 40, so it follows the sides exactly.
    /// </summary>
    static Form[] Cola()
    {
        var bottle = Path("M41 4 L59 4 L59 22 C61 32 72 36 72 50 C72 60 68 64 68 70 C68 78 73 82 72 90 C70 98 30 98 28 90 C27 82 32 78 32 70 C32 64 28 60 28 50 C28 36 39 32 41 22Z");
        return
        [
            Gloss(bottle, "#FFD890", 12),
            Gloss(bottle.Within(Box(0, 40, 100, 60)), "#8A3410", 13, false),
            Flat(Tube("M42 66 L40 88 M50 66 L50 90 M58 66 L60 88", 1.6f), "#C8702A"),
            Gloss(Box(38, 2, 24, 8, 4), "#FFE8B8", 3),
        ];
    }

    /// <summary>
    /// Tiers go from the tallest at the back to the lowest in front, and their ribs all reach down
    /// to y 98. Ribs are 22 wide but 18 apart, so neighbours overlap by 4; five of them span x 3 to
    /// 97. Dividing by 2f matters for the pair, whose offsets are -0.5 and 0.5.
    /// </summary>
    static Form[] Mould(string colour) =>
    [
        .. from tier in new (int Ribs, float Top)[] { (2, 18), (3, 38), (5, 62) }
           from i in Enumerable.Range(0, tier.Ribs)
           select Gloss(Box(39 + (i - (tier.Ribs - 1) / 2f) * 18, tier.Top, 22, 98 - tier.Top, 11), colour, 10, false),
        Matte(Oval(50, 17, 14, 7).With(Oval(50, 10, 8, 6)), "#FFFBF0", 5, false),
    ];

    /// <summary>Grains strewn over a shape, in a spiral so that they lie evenly.</summary>
    static IEnumerable<Form> Sugar(SKPath over) =>
        from grain in Enumerable.Range(1, 60)
        let x = 50 + MathF.Sqrt(grain) * 5.6f * MathF.Cos(grain * 2.4f)
        let y = 50 + MathF.Sqrt(grain) * 5.6f * MathF.Sin(grain * 2.4f)
        where over.Contains(x, y)
        select Flat(Box(x - 1, y - 1, 2, 2).Turned(grain * 37, x, y), "#FFF6F0");
}
