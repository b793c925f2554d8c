/*
 * Builds skate-park pictures as arrays of Form, reached by name through All. The functions stored
 * there run only when called, and the forms they return are ordered from back to front, so a new
 * detail belongs after whatever it should lie on. Nearly all the shapes are written out in place
 * with fixed coordinates, and only Board is a helper. Symmetrical subjects such as the ramp and
 * the radio are given as one half or one side, and Mirrored adds the other.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>A skate park and what is carried to it.</summary>
static class HalfpipePictures
{
    /// <summary>
    /// In airskater the shoes are tilted by -14 degrees to lie along the board, which is turned by
    /// the same amount, so both angles must change together. flamedeck is laid out upright and
    /// turned as a whole; the cast to Form[] is what lets Placed be called on the list. The radio's
    /// speakers are three ovals around the same centre, (22, 64), and moving one means moving the
    /// other two. Both the plywood and its coloured edge end at x = 50, so their mirrored halves
    /// meet without a gap.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["airskater"] = () =>
        [
            .. Board().Placed(50, 80, 84, turn: -14),
            Matte(Tube("M48 52 L30 58 L33 74 M54 52 L70 54 L66 67", 11), "#2A5AC8", 5), Gloss(Oval(31, 77, 10, 5, -14).With(Oval(69, 68, 10, 5, -14)), "#F0303A", 3),
            Matte(Tube("M42 36 L24 38 L10 26 M60 34 L76 28 L88 12", 6.4f), "#C8885A", 3), Matte(Oval(9, 24, 5).With(Oval(89, 10, 5)), "#C8885A", 3),
            Matte(Path("M30 32 L50 28 L70 26 L72 36 L63 40 L63 55 L39 56 L39 43 L31 43Z").Softened(3), "#9A3AE8", 7), Flat(Star(51, 45, 8, 3.4f, 5), "#FFE02A"),
            Matte(Oval(50, 20, 14), "#C8885A", 9), .. Faces.Face(50, 22, 19, Mood.Laughing), Gloss(Path("M34 17 C32 -5 68 -5 66 17 C58 11 42 11 34 17Z"), "#1ED8D0", 6),
        ],
        ["flamedeck"] = () =>
        [
            .. ((Form[])
            [
                Gloss(Box(27, 18, 46, 11, 4).With(Box(27, 71, 46, 11, 4)), "#FFE02A", 4), Matte(Box(33, -6, 34, 112, 17), "#E8B878", 3), Gloss(Box(36, -3, 28, 106, 14), "#E8208A", 6, false),
                Gloss(Path("M54 30 L40 53 L49 53 L45 72 L61 46 L52 46Z"), "#2AF0E8", 2), Silver(Box(32, 21, 36, 5, 2).With(Box(32, 74, 36, 5, 2), Oval(50, 23, 6), Oval(50, 77, 6)), 2),
            ]).Placed(50, 50, 108, turn: 42),
        ],
        ["spraycan"] = () =>
        [
            Matte(Oval(76, 18, 20, 16).With(Oval(62, 14, 10, 7), Oval(86, 36, 7), Path("M44 12 L64 8 L66 22Z")), "#FF4AB8", 8), Matte(Box(31, 7, 14, 12, 2), "#FFFFFF", 3),
            Silver(Oval(38, 32, 21, 15).With(Box(16, 88, 44, 9, 3)), 6), Gloss(Box(16, 30, 44, 61, 4), "#8A2AE8", 14),
            Gloss(Path("M16 48 L60 44 L60 66 C56 66 56 78 51 78 C46 78 48 66 43 66 C38 66 40 84 33 84 C27 84 30 68 16 68Z"), "#2AE8D8", 4),
        ],
        ["hightop"] = () =>
        [
            Matte(Path("M10 14 C22 22 34 18 46 10 C50 34 60 50 84 56 C96 60 98 70 97 78 L8 78Z"), "#F0401E", 12), Matte(Path("M76 54 C94 56 99 66 97 78 L70 78 C68 68 70 60 76 54Z"), "#FFFFFF", 6),
            Matte(Tube("M38 24 L50 20 M41 34 L54 29 M47 44 L59 38 M55 52 L66 45", 3.6f), "#FFFFFF", 2), Gloss(Path("M10 50 L36 58 L30 64 L60 70 L9 70Z"), "#FFD81E", 3),
            Matte(Box(4, 73, 95, 16, 6), "#FFFFFF", 5), Flat(Box(7, 80, 89, 3), "#2A5AC8"),
        ],
        ["rampradio"] = () =>
        [
            Silver(Tube("M24 34 L24 18 L76 18 L76 34", 5), 2), Gloss(Box(2, 30, 96, 56, 7), "#14C0C0", 8), Flat(Box(10, 35, 80, 8, 2), "#241C38"), Flat(Box(34, 35, 3, 8), "#FF4A4A"),
            Gloss(Oval(22, 64, 16).Mirrored(), "#FFD81E", 4), Gloss(Oval(22, 64, 12).Mirrored(), "#241C38", 7), Silver(Oval(22, 64, 4.6f).Mirrored(), 4),
            Gloss(Box(41, 52, 18, 22, 2), "#E8208A", 3),
        ],
        ["rampwheel"] = () =>
        [
            Gloss(Star(50, 50, 52, 40, 12), "#FF4AB8", 5), Gloss(Oval(50, 50, 38), "#FFE02A", 18), Gloss(Oval(50, 50, 22), "#8A2AE8", 4), Silver(Oval(50, 50, 14), 5),
            Flat(Star(50, 50, 7, 6, 3), "#241C38"),
        ],
        ["plywoodramp"] = () =>
        [
            Matte(Path("M0 26 L14 26 C16 60 32 76 50 76 L50 96 L0 96Z").Mirrored(), "#E0A860", 4), Flat(Tube("M5 34 L5 92 L22 70 M5 60 L30 92", 2).Mirrored(), "#8A5424"),
            Gloss(Tube("M0 26 L14 26 C16 60 32 76 50 76", 5).Mirrored(), "#1ED8D0", 2), Silver(Tube("M2 24 L2 10 L12 10 L12 24", 2).Mirrored(), 1), Flat(Star(50, 87, 8, 3.4f, 5), "#9A3AE8"),
        ],
    };

    /// <summary>
    /// The deck is half a tube that ends on the centre line, so its mirrored copy completes it. The
    /// wheels come first and are partly covered by the deck.
    /// </summary>
    static Form[] Board() => [Gloss(Oval(27, 60, 6).Mirrored(), "#FFE02A", 4), Gloss(Tube("M2 42 C8 51 12 51 20 51 L50 51", 7).Mirrored(), "#FF4AB8", 3)];
}
