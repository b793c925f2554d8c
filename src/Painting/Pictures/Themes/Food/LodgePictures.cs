/*
 * Builds pictures of an alpine inn, its host and its goat, each made when its function in All is
 * called. The tankard and the bell are drawn once, in a full square of their own, and reused: the
 * tankard alone or beside the host, the bell large by itself or small under the goat. People and
 * animals are described by properties and turned into shapes by Bodies, after which extra shapes
 * are laid over them by fixed coordinates.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>An inn on the alpine pasture: its host, his goat and his table.</summary>
static class LodgePictures
{
    /// <summary>
    /// The lute is drawn upright, with its neck reaching up to y -14, and only then fitted and
    /// tilted as a whole, so its parts need no slant of their own. It uses new[] because a
    /// bracketed collection expression has no type on which Placed could be called. For the stew,
    /// the flames come before the pot, which covers their tops.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["dwarfhost"] = () =>
        [
            .. new Person
            {
                // These choices must be set before Bodies turns them into shapes. The nose, the
                // gold box and the tankard that follow are placed by plain numbers, so they do not
                // move if the person's shape changes.
                Hat = Hat.Feathered, HatColour = "#2A7A3A", Trim = "#F4F0E0", Coat = "#2A4AC0", Haircut = Haircut.Wild, Hair = "#E0661A",
                Beard = Beard.Long, Mood = Mood.Laughing,
            }.Bodies(),
            Gloss(Oval(50, 55, 6.5f, 5.5f), "#F08A6A", 5),
            Gold(Box(43, 86, 14, 6, 3), 2),
            .. Tankard().Placed(83, 70, 44, turn: 12),
        ],
        ["lodgetankard"] = Tankard,
        ["bellgoat"] = () =>
        [
            Gloss(Tube("M30 62 C34 84 66 84 70 62", 9), "#D0202A", 4),
            .. new Beast { Fur = "#F6F2EA", Pale = "#F2C8B8", Ears = Ears.Sideways, Snout = Snout.Cow, Horns = Horns.Goat, Mood = Mood.Laughing }.Bodies().Placed(50, 40, 82),
            Gloss(Path("M40 14 L46 26 L50 18 L55 27 L60 14 C54 10 46 10 40 14Z"), "#C89A5A", 3),
            .. Things.Blossom("#2A5AF0", "#FFD83A", 5).Placed(74, 24, 22),
            .. Bell().Placed(50, 90, 28),
        ],
        ["goatbell"] = () =>
        [
            Gloss(Tube("M40 26 C22 -4 78 -4 60 26", 10), "#D0202A", 4),
            .. Bell().Placed(50, 54, 84),
            .. Things.Blossom("#2A5AF0", "#FFFFFF", 5).Placed(50, 52, 32),
        ],
        ["lodgestew"] = () =>
        [
            Matte(Tube("M32 34 C22 24 40 18 32 6 M52 32 C42 22 60 14 52 2", 5), "#F4F4FA", 3),
            Matte(Tube("M62 44 L86 8", 7), "#C88A44", 3),
            Steel(Tube(Oval(10, 58, 7), 4).Mirrored(), 2),
            .. Things.Flames().Placed(30, 88, 26),
            .. Things.Flames().Placed(70, 88, 26),
            Gloss(Path("M14 46 L86 46 C94 76 76 92 50 92 C24 92 6 76 14 46Z"), "#C8622A", 18),
            Gloss(Oval(50, 46, 40, 12), "#8A3C18", 4),
            Gloss(Oval(50, 46, 34, 8), "#F0A020", 5, false),
            Gloss(Oval(34, 45, 6, 4).With(Oval(64, 47, 6, 4)), "#F0481A", 3),
            Gloss(Oval(48, 43, 4, 3).With(Oval(52, 50, 4, 2.6f), Oval(75, 45, 3, 2.4f)), "#4AB02A", 2),
        ],
        ["lodgelute"] = () => new[]
        {
            Matte(Box(44, -4, 12, 56, 2), "#5A2E14", 3),
            Gold(Box(36, -10, 28, 3.4f, 2).With(Box(36, -4, 28, 3.4f, 2)), 2),
            Matte(Box(42, -14, 16, 16, 3), "#8A4A1E", 4),
            Gloss(Path("M50 32 C62 38 78 62 78 80 C78 112 22 112 22 80 C22 62 38 38 50 32Z"), "#F0A844", 14),
            Gold(Oval(50, 68, 12), 2, false),
            Flat(Oval(50, 68, 9), "#3A1A0A"),
            Matte(Box(39, 88, 22, 6, 2), "#5A2E14", 2),
            Flat(Tube("M47 0 L46 90 M50 0 L50 90 M53 0 L54 90", 0.9f), "#FFF6DC"),
        }.Placed(49, 52, 98, turn: 38),
        ["lodgehouse"] = () =>
        [
            Matte(Box(66, 12, 12, 30), "#8A8A96", 3),
            Matte(Box(16, 68, 68, 28, 2), "#F2E8D4", 4),
            .. Matte(Path("M14 70 L14 46 L50 18 L86 46 L86 70Z"), "#B06A2A", 5).Patterned(Pattern.Planks, "#7A4218", 9),
            Gloss(Tube("M4 52 L50 14 L96 52", 11), "#C8301E", 4),
            Gloss(Box(28, 48, 14, 15, 2).With(Box(23, 75, 13, 12, 2)).Mirrored(), "#FFD040", 4),
            Matte(Box(42, 73, 16, 23, 5), "#5A2E14", 3),
        ],
    };

    /// <summary>
    /// The handle comes first so that the body hides its ends. The foam is one joined shape and
    /// comes last: it covers the mug's top edge at y 26, and its narrow box forms a drip down to y
    /// 52, across the upper silver band, which spans y 38 to 46.
    /// </summary>
    static Form[] Tankard() =>
    [
        Silver(Tube("M70 38 C98 32 98 80 70 76", 9), 4),
        .. Gloss(Path("M16 26 L72 26 L76 94 L12 94Z"), "#C07A2E", 12).Patterned(Pattern.Inline, "#8A4E1A", 14),
        Silver(Box(12, 38, 64, 8, 3).With(Box(9, 82, 70, 12, 3)), 3),
        .. Things.Blossom("#2A5AF0", "#FFD83A", 5).Placed(44, 64, 30),
        Gloss(Oval(22, 24, 13).With(Oval(40, 16, 15), Oval(58, 18, 13), Oval(70, 26, 9), Box(18, 22, 52, 11, 5), Box(20, 26, 10, 26, 5)), "#FFF8E4", 8),
    ];

    /// <summary>
    /// The clapper spans y 80 to 100 and is listed first, so the bell hides its upper part and only
    /// the piece below the lip shows. The lip repeats the curve of the bell's lower edge one unit
    /// higher; reshape them together.
    /// </summary>
    static Form[] Bell() =>
    [
        Steel(Oval(50, 90, 10), 6),
        Gold(Path("M30 12 C40 6 60 6 70 12 C76 40 82 64 90 84 C70 92 30 92 10 84 C18 64 24 40 30 12Z"), 14),
        Gold(Tube("M11 83 C30 91 70 91 89 83", 7), 3),
    ];
}
