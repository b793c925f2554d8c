/*
 * Builds the weather witch's pictures from layered forms, by name and on demand. Most outlines are
 * written out in place, while the lightning bolt is shared by the witch and the bottle. Some
 * pictures are drawn at full size first and then placed as a whole, so the coordinates inside them
 * are those before shrinking or turning.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>The weather witch and her household.</summary>
static class StormWitchPictures
{
    /// <summary>
    /// The witch calls the placing method by its class name because a bare bracketed list has no
    /// type of its own to call it on; the broom uses a typed array and can chain the call. The
    /// vane's dragon is built directly by the form constructor, with its type taken from the array,
    /// to name a copper ramp. In the bottle the cloud comes last and covers the top of the bolt.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["thundercrone"] = () => Composing.Placed(
        [
            .. new[] { 50, 78, 106 }.Select(turn => Gloss(Bolt.Scaled(0.5f, 0.52f).Turned(180, 25, 26).Moved(25, -4).Turned(turn, 50, 48).Mirrored(), "#FFE83A", 4)),
            .. new Person
            {
                // The nose added after this figure has a darker green chosen to go with the
                // complexion, so the two should change together.
                Hat = Hat.Pointed, HatColour = "#3A1A6A", Trim = "#FFE83A", Clothes = Clothes.Robe, Coat = "#5A2A9A", Haircut = Haircut.Long,
                Hair = "#E8ECFF", Complexion = "#A8D08A", Iris = "#F0B414", Mood = Mood.Laughing,
            }.Bodies(),
            Matte(Path("M48 47 C54 48 64 56 62 62 C58 59 52 60 46 58Z"), "#90BC70", 4),
            Flat(Oval(56, 54, 1.5f), "#4A6A2A"),
        ], 50, 54, 92),
        ["stormcrow"] = () =>
        [
            Gold(Tube("M44 72 L42 90 L32 94 M56 72 L56 90 L66 94", 3.4f), 2),
            Gloss(Path("M30 52 L0 78 L12 78 L8 88 L42 70Z"), "#2A2A52", 5),
            Gloss(Oval(50, 54, 29, 21, -30).With(Oval(66, 27, 18), Path("M54 16 L48 2 L60 9 L62 0 L68 10Z")), "#3A3A6E", 14),
            Gloss(Path("M58 42 C62 60 44 74 14 72 L24 64 L18 62 C30 46 46 36 58 42Z"), "#5A4AA8", 7),
            Gloss(Path("M78 20 C90 20 98 26 100 33 L80 36Z"), "#FFB414", 4),
            .. Faces.Eye(68, 25, 6.5f, "#C8101E"),
            Flat(Tube("M60 16 L76 22", 2.6f), "#120820"),
        ],
        ["stormbroom"] = () => new[]
        {
            Matte(Tube("M50 60 C46 36 56 16 48 -12", 7), "#9A5A28", 4),
            Matte(Path("M41 56 L59 56 C72 72 76 90 76 106 L65 100 L59 110 L50 102 L41 110 L35 100 L24 106 C24 90 28 72 41 56Z"), "#F0B838", 9),
            Flat(Tube("M45 68 L37 98 M50 68 L50 98 M55 68 L63 98", 1.4f), "#A06A14"),
            Gloss(Box(37, 55, 26, 10, 3), "#9A3AF0", 3),
            Gold(Star(76, 30, 10, 3.4f, 4).With(Star(26, 22, 7, 2.4f, 4)), 2),
        }.Placed(53, 47, 90, turn: 40),
        ["stormvane"] = () =>
        [
            Steel(Box(47.5f, 44, 5, 52).With(Box(20, 80, 60, 4, 2), Oval(18, 82, 6).Mirrored(), Oval(50, 94, 12, 5)), 3),
            Gold(Path("M100 62 L82 52 L82 59 L22 59 L14 52 L0 52 L8 62 L0 72 L14 72 L22 65 L82 65 L82 72Z"), 3),
            Gloss(Oval(65, 5, 7, 5).With(Oval(72, 22, 3, 5)), "#E8202A", 3),
            Gold(Path("M70 11 L81 15 L70 18Z"), 2),
            new(Path("M58 10 C66 4 74 10 70 22 C76 40 62 50 50 50 C40 50 34 44 32 36 L18 40 L26 28 L12 26 L24 18 L16 8 C34 4 40 20 44 28 C54 30 56 22 58 10Z"), Finish.Metal, Ramp.Named("Copper"), 7),
            Flat(Oval(65, 14, 1.7f), "#120808"),
        ],
        ["bottledstorm"] = () =>
        [
            Matte(Box(39, 0, 22, 16, 4), "#B07A3A", 4),
            Gloss(Oval(50, 62, 37).With(Box(38, 14, 24, 22), Box(33, 11, 34, 8, 3)), "#A8DCF8", 6),
            Gloss(Oval(50, 62, 32), "#2A2A9A", 14, false),
            Gloss(Bolt.Fitted(50, 73, 30, 40), "#FFE83A", 3),
            .. Things.Cloud("#D8D0F0").Placed(50, 50, 54),
        ],
    };

    /// <summary>
    /// Stands in a box 100 units high with its point at the foot. For the witch it is halved,
    /// turned 180 degrees about (25, 26) and moved by (25, -4), which carries the point from (30,
    /// 100) through (15, 52) and (35, 0) to (60, -4). The point thus faces outwards when the bolt
    /// is swung about (50, 48), and three swings with their mirror images make a fan of six.
    /// </summary>
    static SkiaSharp.SKPath Bolt => Path("M44 0 L78 0 L58 36 L80 36 L30 100 L44 54 L22 54Z");
}
