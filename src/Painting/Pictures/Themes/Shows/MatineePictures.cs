/*
 * Provides cinema foyer pictures by key, each built from layered forms when its function runs. The
 * popcorn machine shows how the parts combine: Glass gives the back, Heap is scaled into it, and
 * Cabinet closes over both, while the same three are also available separately. Popped is the
 * smallest unit, repeated in the heap and the tub.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>The foyer of a picture house.</summary>
static class MatineePictures
{
    /// <summary>
    /// Arrays followed by Placed are tilted as a whole, so their inner coordinates stay upright.
    /// The tub derives a turn from x, 32 * 7 = 224 degrees for example, which varies the corn yet
    /// repeats exactly on each call. The reel starts from a full disc and cuts one hole per step,
    /// 72 degrees apart.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["popcornmachine"] = () => [.. Glass(), .. Heap().Placed(50, 68, 56), .. Cabinet()],
        ["popcornglass"] = Glass,
        ["popcorncabinet"] = Cabinet,
        ["popcornheap"] = Heap,
        ["poppedcorn"] = Popped,
        ["cornkernel"] = () => [Gloss(Path("M50 98 C30 80 12 52 14 28 C18 -4 82 -4 86 28 C88 52 70 80 50 98Z"), "#FFB80A", 24), Matte(Path("M50 95 C42 84 38 70 40 58 C44 48 56 48 60 58 C62 70 58 84 50 95Z"), "#FFF4C8", 6, false)],
        ["popcorntub"] = () =>
        [
            .. new (float X, float Y)[] { (50, 14), (32, 22), (68, 22), (20, 36), (80, 36), (40, 34), (60, 34) }.SelectMany(at => Popped().Placed(at.X, at.Y, 30, turn: at.X * 7)),
            Gloss(Path("M14 42 L86 42 L74 99 L26 99Z"), "#FFFFFF", 7),
            Flat(Path("M16 44 L28 44 L35 97 L27 97Z M43 44 L50 44 L50 97 L45 97Z").Mirrored(), Plush),
        ],
        ["filmreel"] = () =>
        [
            Gloss(Tube("M46 86 C70 92 80 76 96 86", 15), "#3A2A30", 2), Flat(Box(66, 80, 7, 8).With(Box(77, 78, 7, 8), Box(88, 80, 7, 8)), "#FFD86A"),
            Gloss(Oval(46, 46, 41), "#5A2A1E", 4),
            Gold(Enumerable.Range(0, 5).Aggregate(Oval(46, 46, 45), (disc, i) => disc.Without(Oval(46, 20, 11.5f).Turned(i * 72, 46, 46))), 4),
            Gloss(Oval(46, 46, 7), Plush, 5),
        ],
        ["paperglasses"] = () => new[]
        {
            Matte(Tube("M6 40 L22 14 L32 18", 7).Mirrored(), "#D8D8E4", 3),
            Matte(Box(-2, 34, 104, 42, 7).Without(Oval(50, 78, 9, 19)), "#FFFFFF", 4),
            Gloss(Box(5, 41, 34, 27, 6), "#F01E2E", 9), Gloss(Box(61, 41, 34, 27, 6), "#14B8F0", 9),
        }.Placed(50, 52, 98, turn: -12),
        ["ushertorch"] = () => new[]
        {
            Gloss(Path("M36 38 L16 0 C36 -10 64 -10 84 0 L64 38Z"), "#FFF08A", 10, false),
            Gloss(Box(38, 54, 24, 50, 5), Plush, 9), Silver(Path("M28 34 L72 34 L72 44 L63 60 L37 60 L28 44Z").With(Box(36, 98, 28, 9, 3)), 6),
            Gold(Box(45, 68, 10, 16, 4), 3),
        }.Placed(50, 50, 94, turn: 40),
        ["sodacup"] = () =>
        [
            Gloss(Tube("M52 30 L58 6 L78 3", 6), "#FF4A6A", 3),
            Gloss(Path("M22 32 L78 32 L70 99 L30 99Z"), "#1E7AE8", 12),
            Flat(Path("M25 56 C40 44 58 66 75 52 L73 70 C58 84 42 62 27 74Z"), "#FFFFFF"), Gold(Star(50, 63, 13, 6, 5), 3),
            Gloss(Box(17, 27, 66, 9, 4).With(Box(26, 20, 48, 10, 4)), "#FFFFFF", 4),
        ],
        ["matineeticket"] = () => new[]
        {
            Gloss(Ticket.Turned(-26), Plush, 4), Gold(Ticket.Moved(0, 8), 4),
            Flat(Tube(Box(17, 40, 66, 36, 3), 2), "#8A1A10"), Gloss(Star(50, 59, 16, 7, 5).With(Star(27, 58, 6, 2.6f, 5).Mirrored()), Plush, 3),
        }.Placed(50, 48, 98, turn: -8),
    };

    /// <summary>
    /// A compile-time constant, so the table above may use it although it is declared later.
    /// </summary>
    const string Plush = "#D8142A";

    /// <summary>
    /// Builds a new path on each access, so the two tickets in the picture start from separate
    /// ones. The notches are circles centred on the side edges at x 2 and 98.
    /// </summary>
    static SkiaSharp.SKPath Ticket => Box(2, 25, 96, 50, 5).Without(Oval(2, 50, 9).Mirrored());

    /// <summary>
    /// The darker lower lobes overlap the pale upper ones to give shading, and the brown husk comes
    /// last.
    /// </summary>
    static Form[] Popped() =>
        [Matte(Oval(44, 30, 27).With(Oval(22, 54, 19), Oval(74, 40, 21)), "#FFF6D8", 16), Matte(Oval(44, 72, 22).With(Oval(72, 68, 17)), "#FFE8A0", 14), Matte(Oval(54, 54, 10, 7, -20), "#E8961E", 5, false)];

    /// <summary>
    /// Five rows of five, using integer division for the row. Odd rows shift right by 4 and odd
    /// indices drop by 4 to break up the grid: i = 7 lands at (52, 37). Steps of 67 degrees give 25
    /// different angles.
    /// </summary>
    static Form[] Heap() => [.. Enumerable.Range(0, 25).SelectMany(i => Popped().Placed(12 + i % 5 * 19 + i / 5 % 2 * 4 - 2, 16 + i / 5 * 17 + i % 2 * 4, 28, turn: i * 67))];

    /// <summary>
    /// The pane spans y 20 to 72, so the cabinet's roof and base overlap its edges by a little.
    /// </summary>
    static Form[] Glass() => [Gloss(Box(20, 20, 60, 52), "#5A2438", 3), Silver(Box(48.5f, 22, 3, 10).With(Path("M38 30 L62 30 L59 40 L41 40Z")), 3)];

    /// <summary>
    /// Leaves the middle open for whatever was drawn before it. The posts run from y 20 to 74, and
    /// the base at 71 and the roof down to 22 are drawn later to hide their ends.
    /// </summary>
    static Form[] Cabinet() =>
    [
        Flat(Tube("M28 44 L38 28", 1.6f), "#FFFFFF"),
        Gold(Box(17, 20, 5, 54).Mirrored(), 2),
        Gloss(Box(14, 71, 72, 29, 3), Plush, 6), Gold(Box(12, 69, 76, 4.4f, 2), 2), Gold(Star(50, 86, 10, 4.4f, 5), 2),
        Gloss(Path("M8 22 C14 2 86 2 92 22Z"), Plush, 7),
        Flat(Path("M44 8 L56 8 L58 21 L42 21Z").With(Path("M24 12 L33 9.5 L29 21 L17 21Z").Mirrored()), "#FFFFFF"),
        Gold(Box(6, 20, 88, 4.4f, 2).With(Oval(50, 4.5f, 4.5f)), 2),
    ];
}
