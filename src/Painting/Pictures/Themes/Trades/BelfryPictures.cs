/*
 * Composes the pictures of a bell tower, from the bell and its ringer to a dove and a stained
 * window. Callers pick a function from All by name and invoke it to get a new array of forms. Bell
 * and Dove are entries in their own right and also parts of the yoked bell, so an edit to either
 * shows in both places. Within an array, later forms lie on top.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>The great bell, its ringer and what lives in the tower.</summary>
static class BelfryPictures
{
    /// <summary>
    /// The yoke turns 14 degrees about its own centre, (54, 14), to match the bell's tilt; change
    /// both angles together. The ringer's sleeve and hand follow the rope so that he seems to grip
    /// it. In the rose window eight petals at 45 degree steps close the circle, the even count
    /// keeps red and blue alternating all round, and the extra 22.5 degrees puts the green dots
    /// between petals.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["greatbell"] = Bell,
        ["yokedbell"] = () =>
        [
            .. Things.Wheel("#8A4A1E", "#B8742E").Placed(50, 38, 76),
            .. Bell().Placed(48, 56, 88, turn: 14),
            Matte(Box(14, 8, 80, 12, 3).Turned(14, 54, 14), "#7A3A14", 4),
            .. Dove().Placed(80, 78, 42),
        ],
        ["bellringer"] = () =>
        [
            .. new Person { Haircut = Haircut.Bald, Hair = "#E8E0D8", Beard = Beard.Short, Mood = Mood.Laughing, Clothes = Clothes.Robe, Coat = "#8A3A1A", Trim = "#F0C060" }.Bodies().Placed(44, 52, 98),
            Matte(Tube("M82 2 L82 96", 4.4f), "#E8C880", 2),
            .. Gloss(Box(75, 22, 14, 42, 7), "#E8202E", 5).Patterned(Pattern.Stripes, "#FFFFFF", 10),
            Matte(Tube("M70 94 L80 74", 14), "#8A3A1A", 6),
            Matte(Oval(82, 68, 9), "#F6BE92", 6),
        ],
        ["belfrydove"] = Dove,
        ["rosewindow"] = () =>
        [
            Matte(Oval(50, 50, 49), "#B8B0A8", 5),
            Flat(Oval(50, 50, 43), "#1A1440"),
            .. Enumerable.Range(0, 8).Select(i => Gloss(Path("M50 38 C36 26 40 12 50 8 C60 12 64 26 50 38Z").Turned(i * 45), i % 2 == 0 ? "#E8204A" : "#1C7AF0", 5)),
            .. Enumerable.Range(0, 8).Select(i => Gloss(Oval(50, 13, 4).Turned(22.5f + i * 45), "#3AD86A", 3)),
            Gloss(Oval(50, 50, 11), "#FFD21A", 8),
        ],
        ["bellrope"] = () =>
        [
            .. Matte(Tube("M84 4 L30 74", 9), "#E8C070", 4).Patterned(Pattern.Stripes, "#B8883A", 6),
            .. Gloss(Tube("M70 22 L46 53", 30), "#E8202E", 10).Patterned(Pattern.Bands, "#2A5AE0", 16),
            Gold(Path("M26 68 L38 78 L32 98 L24 88 L16 94 L15 84 L4 82Z"), 4),
            Gloss(Oval(32, 72, 8), "#E8202E", 5),
        ],
        ["towercock"] = () =>
        [
            Steel(Tube("M50 60 L50 98 M14 82 L80 82", 4).With(Path("M76 74 L96 82 L76 90Z")), 2),
            .. ((string[])["#14A890", "#1C6AE8", "#14A890"]).Select((colour, i) => Gloss(Path("M40 54 C10 58 2 30 12 14 C20 32 30 38 44 40Z").Turned(i * 20 - 16, 42, 50), colour, 4)),
            Gloss(Star(68, 13, 13, 8, 6).Softened(2), "#E8202E", 3),
            Gold(Path("M30 42 C44 46 54 40 58 22 C62 10 78 12 78 22 L88 27 L78 30 C84 56 66 70 52 70 C38 70 30 58 30 42Z"), 8),
            Flat(Oval(70, 22, 2.2f), "#2A1408"),
        ],
    };

    /// <summary>
    /// The clapper spans y 81 to 99 and comes first, so the body and the gold rim, which ends at
    /// 87, leave just its lower part showing.
    /// </summary>
    static Form[] Bell() =>
    [
        Steel(Oval(50, 90, 9), 5),
        Gold(Tube(Oval(50, 11, 7), 5), 2),
        Gloss(Path("M50 13 C72 13 76 32 77 50 C78 66 86 72 94 82 L6 82 C14 72 22 66 23 50 C24 32 28 13 50 13Z"), "#D0761A", 16),
        Gold(Box(4, 77, 92, 10, 5), 4),
        Gold(Path("M28 25 C40 28 60 28 72 25 L74 30 C60 33 40 33 26 30Z"), 2),
    ];

    /// <summary>
    /// Far wing, body, then near wing: this order gives the bird its depth. The feather lines must
    /// follow the near wing or it would cover them.
    /// </summary>
    static Form[] Dove() =>
    [
        Matte(Path("M52 50 C52 30 60 14 76 4 C80 20 76 40 66 52Z"), "#B8C8F0", 6),
        Matte(Path("M28 68 L2 74 L8 84 L18 92 L38 76 C62 82 80 68 84 50 C90 34 68 28 64 46 C50 50 38 58 28 68Z"), "#FFFFFF", 10),
        Matte(Path("M58 60 C30 62 14 40 10 10 C22 18 26 16 34 24 C50 28 60 42 58 60Z"), "#EEF2FF", 8),
        Flat(Tube("M22 30 L42 48 M26 44 L42 54", 1.8f), "#A8B8E0"),
        Gloss(Path("M84 40 L96 45 L84 49Z"), "#FF8A2A", 2),
        Gloss(Oval(92, 56, 4, 9, 20).With(Oval(86, 66, 3.4f, 8, 50)), "#3AB83A", 3),
        Flat(Oval(77, 41, 2.2f), "#1A1030"),
    ];
}
