/*
 * Assembles the new year pictures by name from a few small emblems: Coin, Ingot, Cracker and Plum.
 * Each emblem is drawn once on the full square and then placed at the size and tilt a picture
 * needs. Red is the shared colour that ties the robe, fruit bowl, lantern and crackers together.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>The god of wealth, and all that brings luck at new year.</summary>
static class IngotUnclePictures
{
    /// <summary>
    /// The firecracker loop places a left and a right cracker at y = 30, 50 and 70; the cast to
    /// Form[] gives the collection expression the type that SelectMany needs. The plum branch's
    /// blossom points follow the branch path, for example (18, 28) at a twig's end, so moving a
    /// twig means moving its blossom.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["ingotuncle"] = () =>
        [
            Gold(Oval(13, 22, 12, 7, 12).Mirrored(), 4),
            .. new Person { Haircut = Haircut.Bald, Beard = Beard.Long, Hair = "#241820", Mood = Mood.Laughing, Iris = "#3A2214", Clothes = Clothes.Robe, Coat = Red }.Bodies().Placed(50, 50, 96),
            Gloss(Path("M25 31 C24 14 34 14 36 12 C38 -2 62 -2 64 12 C66 14 76 14 75 31Z"), Red, 8), Gold(Box(23, 26, 54, 7, 3), 3), Gloss(Oval(50, 19, 6), "#1EB878", 4),
            .. Ingot().Placed(80, 76, 40, turn: -12), .. Ingot().Placed(19, 79, 32, turn: 12),
        ],
        ["goldingot"] = () =>
        [
            Gloss(Star(50, 50, 52, 40, 14), Red, 5), .. Ingot().Placed(50, 47, 92),
        ],
        ["cointoad"] = () =>
        [
            .. Coin().Placed(24, 88, 24), .. Coin().Placed(76, 88, 24), Gloss(Oval(17, 68, 14, 18, -20).Mirrored(), "#14904A", 9),
            Gloss(Oval(50, 56, 37, 31).With(Oval(30, 26, 14), Oval(70, 26, 14)), "#2AB85A", 18), Gloss(Oval(50, 73, 22, 13), "#E8F0A0", 6, false),
            .. Faces.Eye(30, 25, 9, "#D8200E"), .. Faces.Eye(70, 25, 9, "#D8200E"), Flat(Tube("M22 47 C36 59 64 59 78 47", 3), "#0A4020"), .. Coin().Placed(50, 63, 32),
        ],
        ["luckytangerines"] = () =>
        [
            Gloss(Oval(34, 16, 17, 7, 24).With(Oval(68, 13, 18, 7, -20)), "#1E9A3A", 5), Gloss(Oval(50, 38, 23, 20), "#FF9A14", 16),
            Gloss(Oval(28, 60, 23, 20), "#FF800A", 16), Gloss(Oval(72, 60, 23, 20), "#FF800A", 16),
            Gloss(Path("M4 68 L96 68 C92 86 76 90 68 91 L70 98 L30 98 L32 91 C24 90 8 86 4 68Z"), Red, 8), Gold(Box(2, 66, 96, 6, 3), 3), .. Coin().Placed(50, 83, 17),
        ],
        ["firecrackers"] = () =>
        [
            Gold(Tube("M50 4 L50 84", 3), 2), .. Enumerable.Range(0, 3).SelectMany(pair => (Form[])[.. Cracker().Placed(29, 30 + 20 * pair, 46, turn: -24), .. Cracker().Placed(71, 30 + 20 * pair, 46, turn: 24)]),
            Gloss(Polygon((50, 0), (62, 11), (50, 22), (38, 11)), Red, 4), Gold(Star(50, 86, 15, 6, 8), 3),
        ],
        ["luckylantern"] = () =>
        [
            Gold(Tube("M50 2 L50 96 M44 82 L42 97 M56 82 L58 97", 3), 2), Gloss(Oval(50, 45, 45, 33), Red, 24),
            Flat(Tube(Oval(50, 45, 31, 32), 1.4f), "#FFC03A"), Gold(Box(32, 8, 36, 9, 3).With(Box(32, 73, 36, 9, 3)), 3), .. Coin().Placed(50, 44, 38),
        ],
        ["plumblossom"] = () => Plum(),
        ["plumbranch"] = () =>
        [
            Matte(Tube("M8 100 C20 70 40 60 44 30 M26 70 C50 70 66 56 82 50 M38 50 L18 28 M44 30 L62 10", 3.4f), "#4A2418", 2),
            .. new (int X, int Y)[] { (18, 28), (62, 11), (43, 32), (82, 50), (60, 62), (28, 60), (54, 44) }.SelectMany(at => Plum().Placed(at.X, at.Y, 20)),
        ],
    };

    /// <summary>
    /// A constant, so the functions in All can use it although it is declared below them.
    /// </summary>
    const string Red = "#E01A14";

    /// <summary>
    /// Fixes the colours in one place, so the single blossom matches the seven on the branch.
    /// </summary>
    static Form[] Plum() => Things.Blossom("#FFB0CC", "#FFD83A", 5);

    /// <summary>
    /// The square hole, 37 to 63 on both axes, is painted on and not cut out, so nothing behind the
    /// coin shows through.
    /// </summary>
    static Form[] Coin() => [Gold(Oval(50, 50, 48), 12), Flat(Box(37, 37, 26, 26), "#8A1A0A")];

    /// <summary>
    /// Lies on its side; callers tilt it by turning. The band at 12 to 24 is mirrored to 76 to 88.
    /// </summary>
    static Form[] Cracker() => [Gloss(Box(6, 35, 88, 30, 6), Red, 12), Gold(Box(12, 35, 12, 30).Mirrored(), 4)];

    /// <summary>
    /// The front of the boat must come last: its upper edge dips to y = 53 at the middle and hides
    /// the lower part of the dome, which reaches down to 64.
    /// </summary>
    static Form[] Ingot() =>
    [
        Gold(Oval(50, 42, 44, 12), 4), Gloss(Oval(50, 42, 23, 22), "#FFD83A", 16),
        Gloss(Path("M2 32 C24 60 76 60 98 32 C96 64 80 82 50 82 C20 82 4 64 2 32Z"), "#FFB814", 12),
    ];
}
