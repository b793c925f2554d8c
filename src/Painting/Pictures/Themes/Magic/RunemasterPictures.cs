/*
 * Builds the vector pictures of the arch-wizard theme, each as an array of forms on a canvas about
 * 100 units square. A caller looks a picture up by name in the table and calls the function it
 * finds, and only then are outlines made and given their finish. Forms are listed from back to
 * front, so moving an entry changes what covers what. The staff, the rune strokes and the
 * hourglass outline are kept apart from the table because several forms or pictures draw on them.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>The arch-wizard of the stone circle, and his instruments.</summary>
static class RunemasterPictures
{
    /// <summary>
    /// Adding an entry under a name already in the table silently replaces the earlier one, since
    /// index initialisers assign instead of adding. In the rune wheel a wedge opens 21 units to
    /// either side at a height of 50, about 45.6 degrees in all, so eight wedges set 45 degrees
    /// apart overlap by a hair and leave no gaps. The eight must stay an even number for the two
    /// colours to alternate all the way round. In the rune ring, 20 signs at 18 degrees fill the
    /// full 360, and their height of 6.5 is midway between the circles of radius 48 and 39.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["runemaster"] = () =>
        [
            Gloss(Oval(50, 50, 48), "#12B8E8", 5),
            Flat(Star(50, 50, 45, 30, 16), "#9AF4FF"),
            .. new Person { Haircut = Haircut.Long, Hair = "#F4F6FF", Beard = Beard.Long, Mood = Mood.Stern, Iris = "#14B8E8", Clothes = Clothes.Robe, Coat = "#1C34C0", Trim = "#D8E4F8", Hat = Hat.Pointed }.Bodies().Placed(50, 54, 92),
            Gold(Star(54, 17, 6, 2.4f, 5), 2),
            .. Staff().Placed(86, 64, 62),
        ],
        ["runestaff"] = () => Staff().Placed(50, 50, 112, turn: 32),
        ["runeorrery"] = () =>
        [
            Gold(Path("M44 60 L56 60 L55 84 L76 96 L24 96 L45 84Z"), 5),
            Gloss(Oval(50, 42, 38), "#16207A", 10),
            Gold(Tube(Oval(50, 42, 39), 5), 3),
            Silver(Tube(Oval(50, 42, 47, 15, -22), 3.4f), 2),
            Silver(Tube(Oval(50, 42, 33, 12, 48), 3), 2),
            Gloss(Oval(50, 42, 14), "#FFB414", 12),
            Gloss(Oval(90, 28, 8), "#F0483A", 7),
            Gloss(Oval(13, 58, 9), "#2AD0F0", 8),
            Gloss(Oval(69, 67, 6), "#6AE04A", 5),
        ],
        ["runehourglass"] = () =>
        [
            Gloss(Path(Glass), "#C8ECFF", 9),
            Gloss(Path(Glass).Within(Box(0, 28, 100, 22).With(Path("M20 90 L50 66 L80 90Z"), Box(48.5f, 48, 3, 24))), "#C838F0", 6, false),
            Silver(Tube("M20 12 L20 88", 5).Mirrored(), 3),
            Gold(Box(12, 2, 76, 12, 5).With(Box(12, 86, 76, 12, 5)), 4),
            Gloss(Oval(50, 8, 5).With(Oval(50, 92, 5)), "#14B8E8", 4),
        ],
        ["runegriffin"] = () =>
        [
            .. Things.Wings("#E89A24").Placed(50, 50, 104),
            Gloss(Path("M26 98 C26 74 34 66 50 66 C66 66 74 74 74 98Z"), "#C8781A", 10),
            Gloss(Path("M34 22 L30 3 L46 14 C62 8 74 18 74 34 L72 60 L78 80 L64 74 L58 88 L48 76 L36 86 L34 72 L22 76 C30 58 26 36 34 22Z"), "#F8F4E8", 12),
            Gold(Path("M62 30 C80 24 96 36 92 58 C88 50 84 48 80 49 L82 53 L62 52 C58 44 58 36 62 30Z"), 5),
            .. Faces.Eye(52, 32, 6.5f, "#1478E8"),
            Flat(Tube("M43 22 L61 29", 3.4f), "#5A3A1A"),
        ],
        ["sealedrune"] = () =>
        [
            Silver(Box(3, 3, 94, 94, 14), 5),
            Gloss(Box(10, 10, 80, 80, 9), "#3A1C9A", 10),
            Flat(Tube(Oval(50, 50, 33), 2.6f), "#3AE0FF"),
            .. Enumerable.Range(0, 4).Select(i => Gloss(Oval(18, 18, 4).Turned(i * 90), "#3AE0FF", 3)),
            Gloss(Rune(0), "#8AF4FF", 4),
        ],
        ["runewheel"] = () =>
        [
            Silver(Oval(50, 50, 49), 4),
            .. Enumerable.Range(0, 8).Select(i => Gloss(Oval(50, 50, 43).Within(Path("M50 50 L29 0 L71 0Z").Turned(i * 45)), i % 2 == 0 ? "#E8285A" : "#1C6AF0", 3, false)),
            Gold(Oval(50, 50, 29), 3),
            .. Enumerable.Range(0, 8).Select(i => Gloss(Oval(50, 50, 25).Within(Path("M50 50 L29 0 L71 0Z").Turned(i * 45 + 22)), i % 2 == 0 ? "#FFC81A" : "#8A2AE0", 3, false)),
            Gloss(Oval(50, 50, 9), "#6AF0FF", 7),
            Gold(Path("M41 0 L59 0 L50 17Z"), 3),
        ],
        ["runecrystal"] = () =>
        [
            Gold(Star(50, 48, 50, 26, 8), 5),
            .. Things.Jewel("#14D0F0", 6).Placed(50, 48, 70),
        ],
        ["runemenhir"] = () =>
        [
            Matte(Path("M28 100 L24 40 L34 6 L58 0 L72 18 L76 100Z").Softened(5), "#5A6A98", 9),
            Flat(Rune(1).Fitted(50, 32, 20, 28), "#6AF0FF"),
            Flat(Rune(2).Fitted(50, 70, 17, 24), "#6AF0FF"),
        ],
        ["runering"] = () =>
        [
            Flat(Tube(Oval(50, 50, 48), 1).With(Tube(Oval(50, 50, 39), 0.7f), Tube(Oval(50, 50, 36.5f), 0.3f)), "#6AF0FF"),
            .. Enumerable.Range(0, 20).Select(i => Flat(Rune(i).Fitted(50, 6.5f, 5.5f, 5.5f).Turned(i * 18), "#C8FAFF")),
        ],
    };

    /// <summary>
    /// Drawn once whole for the glass and once cut down to the sand, so the sand follows the wall
    /// wherever this outline is changed. The waist lies at y 50 between x 46 and 54; the upper sand
    /// ends at that height and the falling stream, 3 units wide, passes through it.
    /// </summary>
    const string Glass = "M26 12 L74 12 C76 36 56 42 54 50 C56 58 76 64 74 88 L26 88 C24 64 44 58 46 50 C44 42 24 36 26 12Z";

    /// <summary>
    /// Picks one of four stroke drawings by remainder, so a running index can be passed straight
    /// in: 5 gives the same sign as 1, and the ring's 20 signs show each drawing five times. A
    /// negative remainder such as -1 falls to the last case. The strokes are thickened to 7 units
    /// before the caller fits them to size, so the line is part of the shape that gets fitted.
    /// </summary>
    static SkiaSharp.SKPath Rune(int number) => Tube((number % 4) switch
    {
        0 => "M35 75 L35 25 L65 51 M65 75 L65 25 L35 51",
        1 => "M40 25 L40 75 M40 48 L62 34 M40 64 L66 48",
        2 => "M50 26 L68 50 L50 74 L32 50Z M50 48 L50 52",
        _ => "M32 28 L32 72 L68 28 L68 72Z",
    }, 7);

    /// <summary>
    /// The orb comes after the claws and hides their inner edges, and the gold bands come last to
    /// cross the shaft. The claw outline starts and ends on x 50, which lets its mirrored half meet
    /// it without a gap.
    /// </summary>
    static Form[] Staff() =>
    [
        Matte(Tube("M50 40 C46 60 54 76 50 97", 9), "#9A5A28", 4),
        Silver(Path("M50 48 C24 42 24 14 38 3 C32 20 38 34 50 35Z").Mirrored(), 4),
        Gloss(Oval(50, 19, 13), "#2AE0FF", 11),
        Gold(Box(42, 45, 16, 8, 3).With(Box(43, 76, 15, 5, 2)), 3),
    ];
}
