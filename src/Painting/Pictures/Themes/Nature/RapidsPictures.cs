/*
 * Paints an autumn river, with an otter in a canoe, fish, birds, a beaver's dam and boating gear.
 * Names in the table lead to delegates that create their forms on demand, ordered back to front.
 * Paddle, Foam and Leaf are reusable parts drawn at full size and fitted in with Placed where
 * needed. Otter is public and takes an angle, so it can also be called directly with the paddle in
 * another position.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>White water in autumn, and those who live on it.</summary>
static class RapidsPictures
{
    /// <summary>
    /// Several of these colours cross subjects: Maple serves the leaf, the canoe and the
    /// kingfisher's feet, and Vest the life vest, the otter and the kingfisher's breast.
    /// </summary>
    const string Water = "#2A9AE8", Maple = "#D8301E", Wood = "#A8682A", Pelt = "#8A5630", Vest = "#FF7A14", Dark = "#22181A";

    /// <summary>
    /// Turning the paddles by 140 and -140 points their blades upward, and the leaf then covers the
    /// crossing. Dam logs are centred on x 50 because the width is 100 - 2 × X: an X of 24 gives
    /// 52, and 5 gives 90. The pale end cap turns about the same point as its log, so it stays on
    /// the end. Logs are 14 high but 12 apart, which leaves no gaps.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["canoeotter"] = () => Otter(paddleTurn: 0),
        ["riverpaddles"] = () => [.. Paddle("#FFC42A").Placed(50, 50, 118, 140), .. Paddle("#FFC42A").Placed(50, 50, 118, -140), .. Leaf().Placed(50, 54, 58)],
        ["rivermaple"] = Leaf,
        ["riversalmon"] = () =>
        [
            .. Foam().Placed(46, 52, 92),
            Gloss(Path("M22 62 L0 66 L14 74 L20 90 L30 68Z").With(Path("M34 26 L34 8 L56 16Z")), "#2A8A6A", 4),
            Gloss(Path("M18 70 C16 24 62 2 98 30 C90 52 66 50 52 52 C40 54 32 62 28 72Z"), "#F0504A", 13),
            Gloss(Path("M72 17 C82 19 92 24 99 31 L88 35 L95 40 C88 48 78 50 70 50 C64 40 64 28 72 17Z"), "#3AA078", 8),
            Gloss(Path("M60 42 L46 60 L64 54Z"), "#FFA890", 3),
            Flat(Oval(40, 32, 2).With(Oval(50, 25, 2), Oval(32, 44, 1.8f), Oval(56, 31, 1.8f), Oval(44, 40, 1.6f)), "#7A1420"),
            .. Faces.Eye(80, 29, 4.6f),
        ],
        ["riverkingfisher"] = () =>
        [
            Matte(Tube("M10 90 L88 82", 7), Wood, 3),
            Gloss(Path("M24 66 L6 96 L20 96 L38 76Z"), "#1450B8", 4),
            Gloss(Oval(44, 57, 22, 27, 20), Vest, 14),
            Gloss(Path("M40 36 C52 52 40 76 14 82 C14 60 22 42 40 36Z"), "#14A8E0", 8),
            Gloss(Path("M64 21 L100 32 L64 35Z"), Dark, 3),
            Gloss(Oval(48, 26, 21, 19), "#1480E0", 11),
            Flat(Oval(48, 30, 14, 4.6f, -8), Vest),
            Flat(Oval(58, 39, 8, 3.6f, -14).With(Oval(33, 34, 5, 3.6f)), "#FFFFFF"),
            .. Faces.Eye(56, 25, 5),
            Flat(Tube("M42 82 L42 88 M51 81 L52 87", 3), Maple),
        ],
        ["riverlifevest"] = () =>
        [
            Matte(Box(28, 8, 44, 70, 10), "#B8420A", 6),
            Gloss(Path("M24 5 L38 5 C38 22 44 30 49 34 L49 95 L14 95 C8 80 10 60 12 48 C24 44 26 24 24 5Z").Softened(4).Mirrored(), Vest, 12),
            Silver(Box(27, 20, 11, 14, 2).Mirrored(), 2),
            Gloss(Box(9, 56, 82, 7, 2).With(Box(9, 76, 82, 7, 2)), Dark, 2),
            Gloss(Box(41, 53, 18, 13, 3).With(Box(41, 73, 18, 13, 3)), "#FFE03A", 3),
        ],
        ["beaverdam"] = () =>
        [
            .. new Beast { Fur = Pelt, Pale = "#E8C090", Snout = Snout.Mouse }.Bodies().Placed(50, 26, 62),
            .. new (float X, float Y, float Turn)[] { (24, 57, -5), (14, 69, 4), (5, 81, -2) }.SelectMany(log => new[]
            {
                Matte(Box(log.X, log.Y - 7, 100 - 2 * log.X, 14, 6).Turned(log.Turn, 50, log.Y), Wood, 6),
                Matte(Oval(log.X + 5, log.Y, 5, 6.4f).Turned(log.Turn, 50, log.Y), "#F4D498", 2),
            }),
            Gloss(Path("M62 62 L72 62 C78 72 78 84 78 92 L62 92Z"), "#7AD4FF", 4),
            .. Foam(),
        ],
    };

    /// <summary>
    /// The paws are appended to the paddle before placing, so they keep their grip at any angle; a
    /// paddleTurn of 0 gives an actual turn of -62. The canoe hides the vest's lower part, and the
    /// foam comes last to cover the keel, which dips to about y 90.5 while the water starts at 88.
    /// </summary>
    public static Form[] Otter(float paddleTurn) =>
    [
        Gloss(Box(29, 46, 42, 34, 12), Vest, 9),
        Matte(Oval(28, 18, 6.5f).Mirrored(), Pelt, 4),
        Matte(Oval(50, 30, 27, 23), Pelt, 14),
        Matte(Oval(50, 41, 20, 12), "#F4DCB8", 7, false),
        .. Faces.Eyes(50, 25, 34),
        .. Faces.Mouth(50, 44, 16, Mood.Laughing),
        Gloss(Oval(50, 35, 6, 4), Dark, 3),
        Flat(Tube("M36 39 L19 36 M36 42 L20 45", 1).Mirrored(), "#FFFFFF"),
        Gloss(Path("M0 56 C10 72 90 72 100 56 C104 102 -4 102 0 56Z"), Maple, 10),
        Matte(Tube("M1 57 C12 72 88 72 99 57", 4), "#F4D498", 2),
        .. Paddle("#FFC42A").Append(Matte(Oval(50, 16, 8).With(Oval(50, 48, 8)), Pelt, 5)).Placed(58, 66, 76, paddleTurn - 62),
        .. Foam(),
    ];

    /// <summary>
    /// The blade begins at y 58 and the shaft ends at 64, an overlap of 6 units that hides the
    /// joint.
    /// </summary>
    static Form[] Paddle(string blade) =>
        [Matte(Box(47, 2, 6, 62).With(Box(42, 0, 16, 6, 3)), Wood, 3), Gloss(Path("M46 58 L54 58 C66 70 64 100 50 100 C36 100 34 70 46 58Z"), blade, 6)];

    /// <summary>
    /// Three crests are mirrored into six along the top of the water band. The band sits at the
    /// foot of the square, so a scene can use it unplaced.
    /// </summary>
    static Form[] Foam() =>
    [
        Gloss(Box(2, 88, 96, 11, 5), Water, 4),
        Gloss(Oval(10, 88, 8, 5).With(Oval(24, 90, 9, 5), Oval(41, 91, 10, 4)).Mirrored(), "#F0FCFF", 4),
    ];

    /// <summary>
    /// The half outline runs to x 51, one unit past the mirror axis, so the two halves overlap from
    /// 49 to 51 and no seam shows down the middle.
    /// </summary>
    static Form[] Leaf() =>
    [
        Gloss(Path("M51 2 L40 22 L30 17 L35 44 L22 32 L18 40 L4 37 L10 54 L3 58 L28 76 L25 84 L48 80 L48 98 L51 98Z").Mirrored(), Maple, 8),
        Flat(Tube("M50 78 L50 24 M50 72 L22 50", 2).Mirrored(), "#FFB45A"),
    ];
}
