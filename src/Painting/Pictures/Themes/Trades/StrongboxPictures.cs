/*
 * Draws an open strongbox, its door and the treasures kept inside as named lists of forms. Each
 * dictionary entry is a function that returns a new array, with the back layers first. Most
 * treasures are metal shapes finished with a jewel from Things, placed last so that nothing covers
 * it.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>An open strongbox, and what lies in the others.</summary>
static class StrongboxPictures
{
    /// <summary>
    /// The necklace turns one pearl about 50, 42 in eleven equal steps of about 32.7. Neighbours
    /// end up 18 apart, which is a pearl's width, so they just touch; change the count and the
    /// radius must change too. The float in the angle keeps the fraction. On the door, the spokes,
    /// ring and hub share the centre 50, 48 and must move together.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["vaultbox"] = () =>
        [
            Steel(Box(4, 10, 74, 80, 8), 6),
            Flat(Box(13, 19, 56, 62, 4), "#4A0818"),
            Gold(Path("M15 80 L20 64 L38 64 L41 80Z").With(Path("M43 80 L46 64 L64 64 L68 80Z")), 4),
            .. Things.Jewel("#F0103A", 8).Placed(41, 44, 42),
            Silver(Path("M72 14 L98 3 L98 97 L72 86Z").Softened(2), 5),
            Gold(Oval(86, 50, 8, 15), 5),
        ],
        ["vaultdoor"] = () =>
        [
            Steel(Box(4, 4, 92, 92, 8), 7),
            Flat(Oval(14, 14, 3).With(Oval(14, 86, 3)).Mirrored(), "#1E2430"),
            Gold(Tube(Star(50, 48, 32, 1, 3), 6).With(Tube(Star(50, 48, 32, 1, 3, 90), 6), Tube(Oval(50, 48, 22), 7)), 3),
            Gloss(Oval(50, 48, 11), "#E0102E", 7),
        ],
        ["vaultring"] = () =>
        [
            Gold(Tube(Oval(50, 66, 26), 11), 5),
            Gold(Path("M32 28 L68 28 L58 46 L42 46Z"), 3),
            .. Things.Jewel("#2A9AF8", 8).Placed(50, 23, 46),
        ],
        ["vaultpearls"] = () =>
        [
            .. Enumerable.Range(0, 11).Select(i => Gloss(Oval(50, 10, 9).Turned(i * 360f / 11, 50, 42), "#FFECF4", 8)),
            Gold(Oval(50, 82, 15, 16), 4),
            .. Things.Jewel("#B03AF0", 6).Placed(50, 82, 24),
        ],
        ["vaultcup"] = () =>
        [
            Gold(Tube("M24 18 C-2 16 6 48 32 48", 6).Mirrored(), 3),
            Gold(Path("M20 6 L80 6 C82 42 68 56 56 62 L56 76 L68 84 L32 84 L44 76 L44 62 C32 56 18 42 20 6Z"), 11),
            Gloss(Box(24, 82, 52, 15, 3), "#14784A", 4),
            .. Things.Jewel("#18C860", 6).Placed(50, 31, 30),
        ],
        ["vaultcrown"] = () =>
        [
            Gloss(Oval(50, 50, 36, 30), "#C8102E", 14),
            Gold(Path("M12 78 L4 30 L30 54 L50 16 L70 54 L96 30 L88 78Z"), 7),
            Gloss(Oval(6, 28, 6).Mirrored().With(Oval(50, 13, 8)), "#FFF4F8", 5),
            .. Matte(Box(8, 74, 84, 17, 8), "#FFFFFF", 5).Patterned(Pattern.Dots, "#20202A", 13),
            .. Things.Jewel("#2A6AF0", 6).Placed(50, 56, 24),
        ],
    };
}
