/*
 * Builds barbecue pictures as arrays of coloured shapes, looked up by name. A lookup in All yields
 * a function, and the shapes are made only when that function is called, so loading the table
 * draws nothing. Within a picture the forms run from back to front, so moving an entry changes
 * what covers what. Most coordinates lie in a square of about 100 by 100 with y growing downwards,
 * and Placed fits a ready-made group such as flames or a sauce bottle into it.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>A kettle grill on the lawn, and what goes onto it.</summary>
static class BarbecuePictures
{
    /// <summary>
    /// Several entries lean on list order or on paired numbers. The kettle's flames come before the
    /// bowl, whose top at y 46 hides their feet, and the rim from y 41 to 49 then covers that edge.
    /// Rib bones and meat are two runs with the same step of 17 across and 1.5 down, so the last
    /// pair sits 51 right and 4.5 down; change one step and the bones leave their meat.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["kettlegrill"] = () =>
        [
            Silver(Tube("M36 72 L24 97 M64 72 L76 97 M30 87 L70 87", 4.4f), 2),
            .. Things.Flames().Placed(50, 26, 64),
            .. Things.Flames().Placed(24, 34, 36, turn: -16),
            .. Things.Flames().Placed(76, 34, 36, turn: 16),
            Gloss(Path("M8 46 L92 46 C92 92 8 92 8 46Z"), "#D8141E", 16),
            Silver(Box(2, 41, 96, 8, 4), 3),
            .. Faces.Face(50, 62, 36, Mood.Laughing),
        ],
        ["smokedribs"] = () =>
        [
            Gloss(Oval(50, 66, 49, 28), "#F4F6FF", 6),
            Gloss(Oval(16, 70, 13, 8, 20).With(Oval(82, 78, 13, 7, -20)), "#4AB82A", 4),
            .. Enumerable.Range(0, 4).Select(i => Matte(Tube("M28 14 L22 80", 7).With(Oval(28, 13, 6)).Moved(i * 17, i * 1.5f), "#FFF0D0", 3)),
            .. Enumerable.Range(0, 4).Select(i => Gloss(Tube("M27 32 C22 46 22 58 23 68", 20).Moved(i * 17, i * 1.5f), "#B03410", 9)),
            Flat(Tube("M20 42 L82 48 M19 57 L80 63", 2.6f), "#4A1004"),
        ],
        ["grillskewer"] = () =>
        [
            Silver(Tube("M8 92 L95 5", 4).With(Tube(Oval(8, 92, 5), 3)), 2),
            Gloss(Box(12, 58, 30, 28, 9).Turned(45, 27, 72), "#A0441A", 9),
            Gloss(Box(34, 40, 14, 38, 6).Turned(-45, 41, 59), "#3AB82A", 6),
            Gloss(Oval(53, 47, 15), "#E8201A", 12),
            Gloss(Box(58, 16, 14, 38, 6).Turned(-45, 65, 35), "#FFC814", 6),
            Gloss(Box(64, 9, 27, 26, 9).Turned(45, 77, 22), "#A0441A", 9),
        ],
        ["grillsauces"] = () =>
        [
            .. Bottle("#F8C010", "#D8141E").Placed(68, 52, 90, turn: 12),
            .. Bottle("#D8141E", "#F8C010").Placed(34, 50, 98, turn: -8),
        ],
        ["grillapron"] = () =>
        [
            Matte(Tube("M36 26 C32 -2 68 -2 64 26 M22 52 C8 46 2 58 6 72 M78 52 C92 46 98 58 94 72", 4), "#F4F6FF", 2),
            .. Matte(Path("M33 22 L67 22 C68 40 72 48 80 50 L84 97 L16 97 L20 50 C28 48 32 40 33 22Z"), "#F4F6FF", 7).Patterned(Pattern.Checks, "#2A7AE0", 16),
            Silver(Tube("M56 70 L60 52", 3).With(Box(54, 38, 14, 16, 3)), 2),
            Matte(Path("M32 66 L68 66 C68 94 32 94 32 66Z"), "#D8141E", 5),
        ],
        ["grillburger"] = () =>
        [
            Gloss(Box(10, 70, 80, 20, 10), "#E8A03A", 8),
            Gloss(Box(5, 57, 90, 17, 8), "#6A2A10", 6),
            Gloss(Path("M10 54 L90 54 L72 62 L60 72 L44 61 L26 68Z"), "#FFC814", 3),
            Gloss(Tube("M8 50 C16 58 20 44 28 52 C36 58 42 44 50 52 C58 58 64 44 72 52 C80 58 84 44 92 50", 7), "#4AC02A", 3),
            Gloss(Path("M9 46 C8 0 92 0 91 46Z"), "#F0A434", 16),
            Flat(Oval(34, 26, 3, 1.6f, -20).With(Oval(52, 20, 3, 1.6f), Oval(66, 30, 3, 1.6f, 20), Oval(48, 34, 3, 1.6f)), "#FFF6DC"),
        ],
    };

    /// <summary>
    /// Drawn upright in its own full square, so that callers can shrink and lean it with Placed.
    /// The cap's collar ends at y 28 and the body starts at 27, an overlap of one that leaves no
    /// gap. Both arguments are colour strings, so swapping them still compiles.
    /// </summary>
    static Form[] Bottle(string sauce, string cap) =>
    [
        Gloss(Path("M47 1 L53 1 L57 20 L43 20Z").With(Box(37, 18, 26, 10, 3)), cap, 3),
        Gloss(Box(30, 27, 40, 70, 11), sauce, 12),
        Matte(Oval(50, 62, 15, 19), "#FFF6E0", 3),
        .. Things.Flames().Placed(50, 61, 25),
    ];
}
