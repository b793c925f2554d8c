/*
 * Composes the winged horse pictures from two shared parts, Head and Wing, plus shapes written out
 * per picture. Head takes its coat and mane colours as arguments, so the horses, the unicorn and
 * the foal share one outline. All maps each name to a function that places these parts and adds
 * what is special to that picture. Most sizes assume a square of 100 units, but the rearing horse
 * is laid out about 300 units tall.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>Winged horses, and what they are fond of.</summary>
static class CloudPasturePictures
{
    /// <summary>
    /// The rearing horse lists one wing before its body and one after, which makes a far wing and a
    /// near one. In the rainbow, the horizontal radii are 44, 36, 28 and 20: steps of 8 under
    /// strokes 8.5 wide, so neighbouring bands overlap by half a unit and no gap shows. Clipping at
    /// y = 72 leaves only the arches, whose cut ends go behind the clouds listed last.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["wingedhorse"] = () => [.. Head("#FFFFFF", "#7A8AF8").Placed(60, 48, 88), .. Wing().Placed(27, 72, 60, turn: 8)],
        ["rearinghorse"] = () =>
        [
            .. Wing().Placed(42, 72, 74, turn: 26),
            Gloss(Path("M24 196 C0 196 8 230 -2 262 C10 258 12 252 14 248 C14 260 12 268 10 274 C30 258 20 226 32 210Z"), "#7A8AF8", 7),
            Matte(Tube("M52 206 L66 232 L56 262 L60 278", 11).With(Tube("M64 132 L88 122 L94 142", 9)), "#D8DCF4", 5),
            Matte(Oval(50, 166, 24, 52, 16).With(Oval(40, 204, 21, 25), Tube("M40 214 L46 240 L32 260 L34 282", 12), Tube("M62 152 L88 156 L86 180", 10)), "#FFFFFF", 14),
            Gold(Box(26, 280, 17, 10, 3).With(Box(53, 276, 16, 9, 3), Box(80, 178, 13, 10, 3), Box(89, 140, 12, 9, 3)), 3),
            .. Head("#FFFFFF", "#7A8AF8").Placed(62, 92, 84),
            .. Wing().Placed(29, 134, 66, turn: -4),
            .. Things.Cloud("#FFD8C8").Placed(50, 296, 70),
        ],
        ["dawnunicorn"] = () => [Gold(Path("M54 24 L86 -2 L66 32Z"), 4), .. Head("#F0E0FF", "#FF5AB0"), Gloss(Star(88, 22, 9, 3, 4), "#FFE83A", 2)],
        ["cloudfoal"] = () =>
        [
            .. Wing().Placed(34, 32, 46),
            Gloss(Path("M22 52 C4 46 2 66 4 80 C14 74 14 64 24 62Z"), "#FFF0C0", 4),
            Matte(Oval(42, 60, 24, 15).With(Tube("M26 66 L22 92 M36 68 L38 92 M56 68 L56 92 M62 62 L76 70 L74 82", 7.5f)), "#E8924A", 9),
            Gold(Box(17, 90, 10, 7, 2).With(Box(33, 90, 10, 7, 2), Box(51, 90, 10, 7, 2), Box(69, 80, 10, 7, 2)), 2),
            .. Head("#E8924A", "#FFF0C0").Placed(69, 32, 64),
        ],
        ["goldenshoe"] = () =>
        [
            Gold(Tube("M28 14 C6 50 14 86 50 86 C86 86 94 50 72 14", 19).With(Box(14, 4, 26, 11, 3).Mirrored()), 8),
            Gloss(Oval(23, 30, 3.6f).With(Oval(18, 50, 3.6f), Oval(25, 72, 3.6f)).Mirrored(), "#5A6AF0", 3),
            Gloss(Path("M50 84 L32 74 L32 98Z").Mirrored().With(Oval(50, 85, 6)), "#FF5AB0", 4),
        ],
        ["dawnapple"] = () =>
        [
            Matte(Tube("M50 30 C50 18 48 12 42 5", 5), "#7A4A22", 2),
            Gloss(Path("M50 28 C74 12 96 30 91 58 C86 86 68 100 50 92 C32 100 14 86 9 58 C4 30 26 12 50 28Z"), "#F0283A", 26),
            Gloss(Oval(68, 13, 18, 8, -20), "#4AC83A", 6),
        ],
        ["cloudrainbow"] = () =>
        [
            .. new[] { "#FF4A6A", "#FFB42A", "#5AD85A", "#5A8AFF" }.Select((colour, i) => Gloss(Tube(Oval(50, 62, 44 - i * 8, 52 - i * 8), 8.5f).Within(Box(-5, 0, 110, 72)), colour, 3)),
            Gold(Star(50, 62, 15, 7, 5), 4), .. Things.Cloud().Placed(21, 74, 48), .. Things.Cloud().Placed(79, 74, 48),
        ],
    };

    /// <summary>Head and neck from the side, looking to the right.</summary>
    static Form[] Head(string coat, string mane) =>
    [
        Gloss(Path("M54 14 C30 6 14 24 14 38 L6 42 L12 52 L2 64 L10 68 L2 86 L14 84 L12 96 L40 70Z").Softened(2), mane, 8),
        Matte(Path("M20 98 C18 64 24 36 40 24 L40 4 L53 18 C68 22 76 38 93 56 C100 68 88 80 76 73 C70 68 62 68 56 63 C56 76 62 86 68 98Z").Softened(2), coat, 14),
        Matte(Oval(85, 65, 11, 10), "#FFB8B0", 6, false), Flat(Oval(88, 61, 2.2f, 3).With(Tube("M77 68 C80 72 85 73 89 71", 1.4f)), "#6A2A3A"),
        Gold(Tube("M79 48 L70 67 M73 58 L44 46", 3), 1.5f),
        .. Faces.Eye(60, 38, 6.5f, "#3A2A8A"),
        Gloss(Path("M46 16 C58 10 70 18 72 32 C64 26 56 28 46 26Z"), mane, 4),
    ];

    /// <summary>
    /// Fans five feathers about (78, 84) at -82, -67, -52, -37 and -22 degrees. For each step the
    /// centre drops by 3 and the half-length shrinks by 3, so the root stays at y = 86 (42 + 44, or
    /// 54 + 32 for the last) while the length falls from 88 to 64. Reverse lists the shortest
    /// first, leaving the longest on top. The white oval comes last to hide the roots where they
    /// meet.
    /// </summary>
    static Form[] Wing() =>
    [
        .. Enumerable.Range(0, 5).Select(i => Gloss(Oval(78, 42 + i * 3, 9, 44 - i * 3).Turned(-82 + i * 15, 78, 84), i % 2 == 0 ? "#FFE0C8" : "#FFFFFF", 6)).Reverse(),
        Gloss(Oval(66, 70, 15, 22, -40), "#FFFFFF", 10),
    ];
}
