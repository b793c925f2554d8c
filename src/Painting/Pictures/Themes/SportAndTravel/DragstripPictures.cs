/*
 * Builds drag-racing pictures as arrays of Form, listed from back to front and reached by name
 * through All. Dial and Needle are separate drawings that share a centre, so a picture can show
 * them apart or lay one over the other at a chosen angle. Tyre and Plug are likewise drawn upright
 * and fitted in with Placed.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>Hot rods and what belongs to a race.</summary>
static class DragstripPictures
{
    /// <summary>
    /// In flamingdial the dial and needle need the same position and size, or the needle leaves its
    /// centre. The hot rod's tyres differ in size, yet both touch the ground near 85: 72 + 0.48 *
    /// 27 and 74 + 0.48 * 23. The flag paints only the dark squares, where column + row is even, as
    /// one wavy strip moved down 13 a row and cut into columns of 15.2; 4 * 13 and 5 * 15.2 fill
    /// the cloth's 52 by 76.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["flamingdial"] = () =>
        [
            .. Things.Flames().Placed(26, 36, 60, turn: -24),
            .. Things.Flames().Placed(74, 36, 60, turn: 24),
            .. Things.Flames().Placed(50, 30, 62),
            .. Dial().Placed(50, 60, 78),
            .. Needle().Placed(50, 60, 78, turn: 62),
        ],
        ["revdial"] = Dial,
        ["revneedle"] = Needle,
        ["hotrod"] = () =>
        [
            .. Things.Flames().Placed(34, 32, 56, turn: -48),
            Silver(Box(66, 42, 14, 10, 2).With(Box(64, 37, 19, 6, 2)), 2),
            Gloss(Path(Coupe), "#E8141E", 8),
            Gloss(Path("M27 42 L39 42 L39 51 L19 51Z M42 42 L50 42 L57 51 L42 51Z"), "#8AD8FF", 2),
            Gloss(Path("M97 57 L97 70 L44 70 C52 68 50 66 36 65 C46 61 54 64 60 62 C56 60 52 60 46 57 C58 54 64 59 72 57 L68 54Z"), "#FFC414", 2, false),
            Silver(Tube("M70 64 C68 72 64 75 38 75 M62 64 C61 70 58 73 52 75", 3), 2),
            Silver(Box(90, 69, 10, 4, 2).With(Box(0, 68, 9, 4, 2)), 2),
            .. Tyre().Placed(22, 72, 27),
            .. Tyre().Placed(81, 74, 23),
        ],
        ["racehelmet"] = () =>
        [
            Gloss(Path(Helmet), "#FF6A0A", 22),
            Gloss(Path(Helmet).Within(Tube("M14 30 C34 10 72 12 88 52", 10)), "#FFFFFF", 3, false),
            Gloss(Path("M7 38 C24 34 46 38 62 48 C64 58 58 64 48 65 L4 61 C3 52 4 45 7 38Z"), "#1A3A7A", 8),
            Flat(Tube("M14 44 C24 42 32 43 40 46", 2.6f), "#9AD8FF"),
            Silver(Oval(63, 54, 5.5f), 3),
            Gloss(Star(77, 68, 10, 4.4f, 5), "#B8FF2A", 2, false),
            Flat(Tube("M13 72 L26 73 M15 78 L26 79", 2.4f), "#3A1402"),
        ],
        ["sparkplug"] = () => [Gloss(Star(24, 77, 24, 10, 9), "#4AC8FF", 5), Flat(Star(24, 77, 13, 5, 9), "#FFFFFF"), .. Plug().Placed(55, 45, 108, turn: 42)],
        ["chequeredflag"] = () =>
        [
            Matte(Path("M20 12 C44 -2 66 26 96 12 L96 64 C66 78 44 50 20 64Z"), "#FFFFFF", 6),
            .. from column in Enumerable.Range(0, 5)
               from row in Enumerable.Range(0, 4)
               where (column + row) % 2 == 0
               select Flat(Path("M20 12 C44 -2 66 26 96 12 L96 25 C66 39 44 11 20 25Z").Moved(0, row * 13).Within(Box(20 + column * 15.2f, 0, 15.2f, 100)), "#16161E"),
            Silver(Tube("M18 10 L14 96", 6), 3),
            Gloss(Oval(18, 7, 6), "#FF6A0A", 4),
        ],
        ["startlights"] = () =>
        [
            Steel(Box(45, 4, 10, 94, 2), 3),
            Gloss(Box(14, 4, 72, 80, 10), "#2A2C38", 5),
            .. new[] { "#FF2A1E", "#FFB414", "#4AF01E" }.SelectMany((colour, i) => new[]
            {
                Silver(Oval(33, 19 + i * 25, 13).Mirrored(), 2),
                Gloss(Oval(33, 19 + i * 25, 10.5f).Mirrored(), colour, 8, false),
            }),
        ],
    };

    /// <summary>
    /// The lower edge at 74 is partly covered by the tyres, which hotrod draws after the body.
    /// </summary>
    const string Coupe = "M1 68 C1 58 6 54 12 52 L24 39 C34 36 46 36 53 39 L63 51 L92 53 C99 56 100 64 98 74 L3 74Z";
    /// <summary>
    /// racehelmet uses this twice, as the shell and as the mask for the white stripe, so the stripe
    /// keeps to the shell when the outline changes.
    /// </summary>
    const string Helmet = "M50 7 C80 7 97 30 96 56 C96 68 92 78 86 84 L22 93 C10 90 4 80 5 66 C0 34 18 7 50 7Z";

    /// <summary>
    /// Rings are stacked from the largest to the smallest; another order would bury the inner ones.
    /// </summary>
    static Form[] Tyre() => [Matte(Oval(50, 50, 48), "#24242E", 14), Flat(Oval(50, 50, 33), "#F4F4F0"), Silver(Oval(50, 50, 24), 10), Gloss(Oval(50, 50, 8), "#FF6A0A", 5)];

    /// <summary>
    /// Three arcs of radius 33 about (50, 50) form the scale, each starting where the last one
    /// ended. Nine ticks stand 30 degrees apart from -120 to 120. The red arc begins about 59
    /// degrees right of the top, so a needle turned by 62 has just entered it.
    /// </summary>
    static Form[] Dial() =>
    [
        Silver(Oval(50, 50, 48), 6),
        Matte(Oval(50, 50, 40), "#1A1C26", 4),
        Flat(Tube("M21 66 A33 33 0 0 1 50 17", 7), "#8AE814"),
        Flat(Tube("M50 17 A33 33 0 0 1 78 33", 7), "#FFC414"),
        Flat(Tube("M78 33 A33 33 0 0 1 79 66", 7), "#F0201E"),
        .. Enumerable.Range(-4, 9).Select(i => Flat(Box(49, 22, 2, 7).Turned(i * 30), "#FFFFFF")),
    ];

    /// <summary>
    /// Points straight up from a hub at (50, 50), the middle of the dial, so turning it about that
    /// point sweeps the scale.
    /// </summary>
    static Form[] Needle() => [Gloss(Path("M45 58 L50 14 L55 58Z"), "#FF6A0A", 2, false), Silver(Oval(50, 50, 7), 4)];

    /// <summary>
    /// Drawn upright with the electrode at the bottom; sparkplug turns it by 42 degrees, which
    /// brings that end to the spark at the lower left. The gold collar comes after the white body
    /// and the steel thread and hides the gap between them.
    /// </summary>
    static Form[] Plug() =>
    [
        Silver(Box(45, 2, 10, 12, 3), 3),
        Gloss(Box(41, 12, 18, 40, 4).With(Box(38, 16, 24, 5, 2.5f), Box(38, 23, 24, 5, 2.5f), Box(38, 30, 24, 5, 2.5f)), "#FAF8F0", 6),
        Flat(Box(41, 39, 18, 5), "#E8201E"),
        Steel(Box(40, 64, 20, 20, 2), 4),
        Flat(Tube("M41 70 L59 68 M41 75 L59 73 M41 80 L59 78", 1.3f), "#22242E"),
        Gold(Box(33, 49, 34, 17, 3), 5),
        Steel(Tube("M57 84 L57 93 L48 93 M49 84 L49 87", 3), 1),
    ];
}
