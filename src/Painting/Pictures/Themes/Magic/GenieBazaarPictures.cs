/*
 * Draws a genie and bazaar goods, each picture being a function in a table that returns its forms
 * when invoked. The lamp, the jar and the slipper come from helpers that work at full size, and
 * the entries repeat, recolour, flip and scale them. Where copies overlap, the one meant to stand
 * further back is listed first.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>The genie of the lamp, and the wares of a night bazaar.</summary>
static class GenieBazaarPictures
{
    /// <summary>
    /// In "lampgenie" the tail comes before the figure, which covers its upper end, and the folded
    /// arms come after so that they cross the chest. Flipped turns the lamp's spout to the right,
    /// towards the tail's lower end at x 62 to 74.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["lampgenie"] = () =>
        [
            Gloss(Path("M30 66 C30 92 60 78 62 90 L74 88 C80 74 70 74 70 66Z"), "#A04AF0", 8),
            .. new Person { Complexion = "#3AC8D8", Haircut = Haircut.Bald, Hair = "#1C1440", Beard = Beard.Moustache, Mood = Mood.Laughing, Iris = "#F0A014", Clothes = Clothes.Robe, Coat = "#8A2AD8", Hat = Hat.Turban, HatColour = "#FFB81A", Trim = "#E8205A" }.Bodies().Placed(50, 38, 78),
            Gold(Tube(Oval(31, 46, 4), 1.8f).Mirrored(), 1),
            Gloss(Tube("M22 66 C24 78 46 76 66 70 M78 66 C76 78 56 76 36 70", 9), "#3AC8D8", 4),
            .. Lamp().Flipped().Placed(50, 88, 42),
        ],
        ["genielamp"] = Lamp,
        ["flyingcarpet"] = () =>
        [
            Gold(Tube("M6 50 L0 58 M12 60 L5 68 M19 70 L12 78 M26 80 L19 88 M76 14 L83 7 M83 24 L90 17 M89 34 L96 27 M94 44 L100 38", 3.4f), 2),
            Gloss(Path("M4 44 C26 14 50 42 74 10 L98 50 C74 84 52 56 30 88Z"), "#D81C3A", 8),
            Gold(Tube("M15 46 C32 27 52 48 72 24 L87 49 C70 69 52 48 32 74Z", 3), 2, false),
            Gloss(Path("M30 52 L48 39 L72 46 L54 58Z"), "#14B8B0", 4),
            Gold(Oval(51, 49, 4.6f), 3),
        ],
        ["bazaarscimitar"] = () =>
        [
            Silver(Path("M28 64 C50 50 64 30 64 2 L76 14 L94 10 C92 46 66 70 38 76Z"), 7),
            Flat(Tube("M42 66 C62 56 76 40 80 22", 1.6f), "#FFFFFF"),
            Gloss(Tube("M30 73 L12 88", 11), "#8A2AD8", 4),
            Gold(Tube("M16 58 C28 54 34 84 46 88", 7).With(Oval(9, 91, 7)), 4),
            Gloss(Oval(31, 71, 6), "#E8205A", 5),
        ],
        ["spicejars"] = () =>
        [
            .. Jar("#8A2AD8", "#5AC02A").Placed(50, 32, 62),
            .. Jar("#14A8B0", "#FFB414").Placed(26, 68, 60),
            .. Jar("#2A5AE0", "#E8301A").Placed(74, 68, 60),
        ],
        ["bazaarslippers"] = () =>
        [
            .. Slipper("#B8147A").Placed(54, 30, 88),
            .. Slipper("#F0308A").Placed(48, 64, 96),
        ],
    };

    /// <summary>
    /// The spout is at the left and the handle at the right, so the shape is not symmetrical and a
    /// caller that needs it the other way round must flip it. The handle comes first so that the
    /// bowl covers its ends.
    /// </summary>
    static Form[] Lamp() =>
    [
        Gold(Tube("M74 50 C100 30 102 70 72 68", 6), 3),
        Gold(Path("M42 74 L60 74 L70 88 L32 88Z"), 4),
        Gold(Path("M1 34 L12 32 C18 46 26 48 34 44 L72 44 C88 62 72 78 52 78 C26 78 14 60 1 34Z"), 12),
        Gold(Path("M36 44 C38 26 66 26 68 44Z").With(Oval(52, 25, 6)), 6),
        Gloss(Oval(52, 60, 8, 7), "#E8205A", 6),
        Gloss(Oval(35, 58, 4).With(Oval(68, 58, 4)), "#14C8C0", 3),
    ];

    /// <summary>
    /// Both colours are passed on unchanged as the fills of the jar and the heap. The heap and the
    /// jar's shoulders meet along y = 42 from x 20 to 80, and the gold band, at y 36 to 47, is
    /// listed after them to hide that seam.
    /// </summary>
    static Form[] Jar(string glaze, string spice) =>
    [
        Matte(Path("M20 42 L50 2 L80 42Z").Softened(8), spice, 12),
        Gloss(Path("M20 42 L80 42 C98 66 80 96 66 96 L34 96 C20 96 2 66 20 42Z"), glaze, 16),
        Gold(Box(14, 36, 72, 11, 5), 4),
        Flat(Tube("M20 70 L30 62 L40 72 L50 62 L60 72 L70 62 L80 70", 4), "#FFF0C8"),
    ];

    /// <summary>
    /// The gold trim closely follows the curve of the opening, from about (50, 41) to (95, 45), and
    /// the sole at y = 74. It is a separate path, so reshaping the silk means reshaping the trim
    /// too.
    /// </summary>
    static Form[] Slipper(string silk) =>
    [
        Gloss(Path("M96 44 C98 60 96 72 88 74 L36 74 C8 74 -2 44 12 32 C16 28 22 30 22 34 C14 42 22 52 34 48 L50 40 C62 56 80 56 96 44Z"), silk, 9),
        Gold(Tube("M50 41 C62 56 80 56 95 45 M30 74 L88 74", 4).With(Oval(22, 32, 6)), 2),
        Gloss(Oval(44, 59, 6), "#14C8C0", 4),
    ];
}
