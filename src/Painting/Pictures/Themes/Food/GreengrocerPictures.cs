/*
 * Builds fruit pictures, looked up by name in All and made only when the function found there is
 * called. Simple fruits are written in the table, while the pineapple and the pomegranate have
 * methods because their leaves, cuts and seeds are computed. The melon slice and the crate's
 * fruits come from PictureBook by name at the time of the call, so those names must stay known
 * there.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>The best of a greengrocer's stall.</summary>
static class GreengrocerPictures
{
    /// <summary>
    /// The melon's stripes are mirrored about x 46, its own middle, not 50, and are cut to an oval
    /// one unit smaller than the fruit so they stop short of its edge.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["prizepineapple"] = Pineapple,
        ["stripedmelon"] = () =>
        [
            Gloss(Oval(46, 42, 42, 36), "#5AC83A", 26),
            Flat(Oval(46, 42, 41, 35).Within(Tube("M46 4 L46 80 M34 4 C16 26 16 58 34 80", 8).Mirrored(46)), "#14702A"),
            .. PictureBook.Open("melon").Placed(58, 72, 86, turn: -14),
        ],
        ["pomegranate"] = Pomegranate,
        ["blushingpeach"] = () =>
        [
            new(Path("M50 24 C72 10 96 30 91 56 C87 78 66 88 50 96 C34 88 13 78 9 56 C4 30 28 10 50 24Z"), Finish.Gloss, Ramp.Three("#FFE8A8", "#FF9A68", "#E03A4A"), 28),
            Flat(Tube("M50 26 C62 44 62 70 52 90", 2.2f), "#D0483A"),
            Gloss(Path("M50 22 C42 4 22 2 12 12 C22 26 38 28 50 22Z M50 22 C54 6 68 0 80 4 C76 18 62 24 50 22Z"), "#3DB52B", 5),
        ],
        ["greenpear"] = () =>
        [
            Matte(Tube("M50 18 C50 10 52 6 57 3", 4), "#6A4018", 2),
            Gloss(Path("M50 14 C66 14 64 34 72 46 C94 72 76 96 50 96 C24 96 6 72 28 46 C36 34 34 14 50 14Z"), "#A8D82A", 22),
            Gloss(Path("M53 14 C62 2 78 4 86 14 C76 22 62 22 53 14Z"), "#2A9A34", 4),
        ],
        ["fruitcrate"] = () =>
        [
            .. PictureBook.Open("orange").Placed(22, 44, 42),
            .. PictureBook.Open("lemon").Placed(78, 44, 42),
            .. PictureBook.Open("pomegranate").Placed(50, 38, 46),
            Matte(Box(2, 52, 96, 19, 2).With(Box(2, 74, 96, 19, 2)), "#D89A50", 3),
            Matte(Box(2, 50, 10, 45, 2).Mirrored(), "#A86A2A", 3),
        ],
    };

    /// <summary>
    /// Leaves run from the outermost to the upright one, which therefore lies on top; the fruit
    /// follows and hides their roots. Lightening falls from 0.25 at turn 0 to about 0.007 at 68,
    /// and would go negative beyond 70.
    /// </summary>
    static Form[] Pineapple()
    {
        // Used twice, as the body and as the limit for the cuts.
        var fruit = Box(21, 33, 58, 66, 27);
        var cuts = string.Join(' ', Enumerable.Range(0, 8).Select(i => $"M10 {i * 15 - 20} L90 {i * 15 + 44}"));
        return
        [
            .. from turn in new[] { 68, -68, 44, -44, 21, -21, 0 }
               select Gloss(Path("M50 42 C40 28 44 12 50 0 C56 12 60 28 50 42Z").Turned(turn, 50, 42), "#1A9A3A".Lighter(0.25f - Math.Abs(turn) / 280f), 4),
            Gloss(fruit, "#FFB814", 22),
            Flat(fruit.Within(Tube(cuts, 2).Mirrored()), "#B85A0A"),
        ];
    }

    /// <summary>
    /// Seven seeds start 15 above the centre (57, 62) and are turned about it in steps of about
    /// 51.4 degrees. The 360f keeps the fraction, so the ring closes evenly.
    /// </summary>
    static Form[] Pomegranate() =>
    [
        Gloss(Oval(50, 57, 42, 39).With(Path("M38 24 L32 4 L43 11 L50 0 L57 11 L68 4 L62 24Z")), "#D0143A", 24),
        Matte(Oval(57, 62, 26, 25), "#FFE8D0", 3),
        Gloss(Oval(57, 62, 6.5f), "#E8103A", 5),
        .. from seed in Enumerable.Range(0, 7) select Gloss(Oval(57, 47, 6, 7).Turned(seed * 360f / 7, 57, 62), "#C00A30", 5),
    ];
}
