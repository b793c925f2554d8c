/*
 * Builds a set of named pictures from plain geometry, with rings, fans and steps computed from
 * small number ranges instead of being written out shape by shape. All holds functions, so the
 * work happens on each call and the caller gets a newly built array. Forms are listed from back to
 * front, which is why eyes and trim come near the end. The three named colours are shared, so
 * changing one recolours several pictures at once.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>A stepped temple above the clouds, and what is carved on it.</summary>
static class JaguarStepsPictures
{
    /// <summary>
    /// Colours alternate by remainder tests against zero, which also work for negative turns. In
    /// the mask, -64 / 20 gives -3 and a remainder of -1, so that feather is gold, while -42 gives
    /// -2 and 0, so coral. Its outer feathers come first and the upright one last, on top. In the
    /// temple each tier drops 13 and spreads 6 on either side: the first spans y 30 to 43, the
    /// fifth 82 to 95. Stair lines move left 0.6 as they widen 1.2, which keeps them centred on x =
    /// 50.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["jademask"] = () =>
        [
            .. new[] { -64, 64, -42, 42, -20, 20, 0 }.Select(turn => Gloss(Oval(50, 20, 8, 21).Turned(turn, 50, 52), turn / 20 % 2 == 0 ? Coral : "#FFC02A", 5)),
            Gold(Oval(13, 66, 10).Mirrored(), 4), Gloss(Oval(13, 66, 5).Mirrored(), Coral, 3),
            .. new Beast { Fur = Jade, Pale = "#B8F0D0", Second = "#0A5A40", Markings = Markings.Spots, Iris = "#FFC81E", Mood = Mood.Fierce }.Bodies().Placed(50, 58, 86),
            Gold(Path("M26 30 L74 30 L70 39 L30 39Z"), 3), Gloss(Polygon((50, 24), (58, 34), (50, 43), (42, 34)), Coral, 4),
        ],
        ["plumedserpent"] = () =>
        [
            Gloss(Tube("M52 46 C20 50 12 84 44 86 C70 88 66 66 82 68 C92 70 92 82 90 90", 17), Jade, 8),
            Flat(Tube("M27 58 L37 66 M24 78 L35 74 M46 79 L45 93 M62 74 L70 84", 3.4f), "#FFC02A"),
            .. new[] { -150, -120, -90, -60, -30, 0 }.Select(turn => Gloss(Oval(52, 13, 7, 15).Turned(turn, 52, 34), turn % 60 == 0 ? Coral : "#2A9AF0", 4)),
            Flat(Path("M60 34 L92 32 L86 52 L58 46Z"), "#7A0A14"), Gloss(Polygon((76, 32), (80, 45), (84, 32)).With(Polygon((85, 32), (89, 42), (92, 31))), "#FFFFFF", 2),
            Gloss(Path("M38 32 C38 12 70 14 78 20 C96 18 98 30 93 35 L66 37 L66 44 L88 50 C84 60 42 58 38 32Z"), Jade, 8),
            .. Faces.Eye(62, 27, 6.5f, "#D88A00"),
        ],
        ["calendarstone"] = () =>
        [
            Gloss(Star(50, 50, 52, 36, 8), Coral, 4), Matte(Oval(50, 50, 42), Stone, 7),
            .. Enumerable.Range(0, 12).Select(day => Gloss(Box(45, 11, 10, 9, 2).Turned(day * 30), day % 2 == 0 ? Jade : "#2A9AF0", 2)),
            Gloss(Oval(50, 50, 27), Coral, 3), Gold(Oval(50, 50, 23), 10), .. Faces.Face(50, 50, 30, Mood.Stern),
        ],
        ["cacaopod"] = () =>
        [
            Gloss(Oval(24, 20, 9, 21, -52).With(Oval(52, 12, 7, 17, 70)), "#1EA84A", 5),
            Gloss(Path("M36 14 C62 26 60 72 30 97 C2 72 6 28 36 14Z"), "#F08A14", 14),
            Flat(Tube("M33 22 C20 44 20 68 29 88 M37 22 C44 46 40 68 32 88", 2), "#A8480A"),
            Gloss(Path("M72 26 C100 42 98 78 70 98 C44 78 46 42 72 26Z"), "#C8341E", 6), Matte(Oval(71, 63, 14, 26), "#FFF0D0", 4),
            .. new[] { 46, 57, 68, 79 }.Select(y => Gloss(Oval(71, y, 9, 5), "#6A3014", 4)),
        ],
        ["quetzal"] = () =>
        [
            Gloss(Tube("M42 60 C30 84 14 92 6 76 M46 62 C44 92 28 100 18 94", 7), "#14B8A0", 3),
            Matte(Tube("M24 72 L94 66", 6), "#8A5A2A", 3),
            Gloss(Star(60, 20, 19, 13, 11).With(Oval(56, 46, 21, 26, 15)), "#14B858", 12),
            Gloss(Path("M58 40 C70 36 78 40 76 50 C72 66 60 72 50 71Z"), "#F0202A", 7, false),
            Gloss(Path("M50 32 C60 46 46 66 22 68 C28 52 34 36 50 32Z"), "#0E8A8A", 7),
            Gold(Path("M73 18 L90 25 L73 30Z"), 3), .. Faces.Eye(64, 21, 5.5f),
        ],
        ["steppedtemple"] = () =>
        [
            .. Enumerable.Range(0, 5).Select(step => Matte(Polygon((30 - 6 * step, 30 + 13 * step), (26 - 6 * step, 43 + 13 * step), (74 + 6 * step, 43 + 13 * step), (70 + 6 * step, 30 + 13 * step)), Stone, 3)),
            Gloss(Polygon((43, 30), (57, 30), (63, 95), (37, 95)), Coral, 2),
            .. Enumerable.Range(0, 9).Select(step => Flat(Box(43 - 0.6f * step, 36 + 6.5f * step, 14 + 1.2f * step, 1.6f), "#8A1A10")),
            Matte(Box(35, 12, 30, 19), Stone, 3), Flat(Box(45, 18, 10, 13), "#0A3A2C"), Gloss(Box(31, 5, 38, 9, 2), Jade, 3),
        ],
    };

    /// <summary>
    /// Being constants, these can stand below the table that uses them without any concern for
    /// initialisation order.
    /// </summary>
    const string Jade = "#1EB878", Coral = "#F0503A", Stone = "#E8D8A8";
}
