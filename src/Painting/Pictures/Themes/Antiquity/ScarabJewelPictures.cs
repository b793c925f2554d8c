/*
 * Builds named jewels in which most coloured parts are stones set in gold. Set makes the pair, a
 * fattened gold copy and then the stone itself on top, so its results are spread into the list and
 * must stay in that order. Scarab builds the whole beetle from two colours and serves two entries,
 * one of them shrunk over a star. Forms run from back to front.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>Goldsmiths' work in lapis and carnelian.</summary>
static class ScarabJewelPictures
{
    /// <summary>
    /// Constants, so they can be passed as plain colour text to the helpers in any entry.
    /// </summary>
    const string Lapis = "#1E48E0", Turquoise = "#22D0C8", Carnelian = "#E8401A";

    /// <summary>
    /// In the lotus, 78f makes the whole array float; with integers, turn / 230 would be 0 and no
    /// petal would shorten. The move cancels the scaling at y 84, so the foot stays put: at 78 the
    /// scale is about 0.66 and the move about 28.5, bringing the tip from 8 to about 34.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["wingedscarab"] = () => Scarab(Lapis, Turquoise),
        ["goldenscarab"] = () => [Gloss(Star(50, 50, 54, 42, 20), "#C8300E", 6), .. Scarab("#FFC414", "#FFE98A").Placed(50, 50, 92)],
        ["bluelotus"] = () =>
        [
            Gold(Path("M34 80 L66 80 L58 97 L42 97Z")),
            .. from turn in new[] { 78f, 52, 26, 0 }
               let petal = Path("M50 84 C30 62 36 30 50 8 C64 30 70 62 50 84Z").Scaled(1, 1 - turn / 230).Moved(0, 84 * turn / 230).Turned(turn, 50, 80).Mirrored()
               from body in Set(petal, turn == 78 ? "#1EA878" : turn == 26 ? "#2A6AF0" : "#6AC0FF", 9)
               select body,
            .. Set(Oval(50, 80, 8), Carnelian, 6),
        ],
        ["mothbrooch"] = () =>
        [
            Gold(Tube("M48 28 C44 14 38 8 30 7", 2.6f).Mirrored(), 2),
            .. Set(Path("M48 54 C30 50 12 62 16 80 C22 96 44 84 48 62Z").Mirrored(), Carnelian, 8),
            .. Set(Path("M48 42 C36 22 14 16 4 22 C2 44 20 60 48 56Z").Mirrored(), Turquoise, 9),
            .. Set(Oval(22, 37, 7).With(Oval(29, 73, 4.5f)).Mirrored(), Lapis, 5),
            Gold(Oval(50, 57, 6, 24).With(Oval(50, 31, 7)), 6),
        ],
        ["sealring"] = () =>
        [
            Gold(Oval(50, 64, 34, 33).Without(Oval(50, 66, 23, 22)), 6),
            .. Set(Oval(19, 48, 6).Mirrored(), Turquoise, 4),
            Gold(Oval(50, 31, 32, 27), 6),
            Gloss(Oval(50, 31, 26, 21), Carnelian, 12),
            Gold(Oval(50, 22, 7, 8).Without(Oval(50, 22, 3, 4)).With(Box(39, 29, 22, 4, 1), Box(47.5f, 29, 5, 18, 1)), 2, false),
        ],
        ["carneliansun"] = () =>
        [
            Gold(Star(50, 48, 50, 30, 12), 5),
            .. Enumerable.Range(0, 12).Select(i => Gloss(Oval(50, 16, 3, 7).Turned(i * 30, 50, 48), i % 2 == 0 ? Lapis : Turquoise, 3, false)),
            .. Set(Oval(50, 48, 22), Carnelian, 18),
        ],
        ["lapiscasket"] = () =>
        [
            Gold(Box(14, 80, 12, 14, 3).Mirrored()),
            .. Set(Box(10, 44, 80, 40, 3), Lapis, 8),
            .. Set(Path("M6 42 C14 10 86 10 94 42Z"), Turquoise, 12),
            Gold(Box(3, 39, 94, 8, 3).With(Box(24, 24, 6, 60).Mirrored())),
            .. Things.Jewel(Carnelian, 6).Placed(50, 46, 32),
        ],
    };

    /// <summary>A stone in its rim of gold.</summary>
    static Form[] Set(SkiaSharp.SKPath stone, string colour, float bevel) => [Gold(stone.Fattened(4.5f), 2), Gloss(stone, colour, bevel, false)];

    /// <summary>
    /// Feathers run from i = 4 to 0, growing from 15.6 to 22 in half-length as their turn goes from
    /// -22 to 62 degrees about (42, 58), so the longest lies on top. The wing cases are mirrored
    /// before Set, so both gold rims lie beneath both stones.
    /// </summary>
    static Form[] Scarab(string shell, string feather) =>
    [
        .. from i in Enumerable.Range(0, 5).Reverse()
           from body in Set(Oval(19 + i, 58, 22 - i * 1.6f, 5.4f).Turned(62 - i * 21, 42, 58).Mirrored(), i % 2 == 0 ? feather : shell, 4)
           select body,
        Gold(Tube("M42 40 L33 30 L40 19 M38 76 L29 86 L34 97", 3.6f).Mirrored(), 2),
        .. Set(Oval(50, 14, 11), Carnelian, 9),
        .. Set(Oval(50, 36, 9, 7), shell, 5),
        .. Set(Path("M49 55 L33 55 C30 74 38 88 49 91Z").Mirrored(), shell, 8),
        .. Set(Path("M34 52 C34 36 66 36 66 52Z"), shell, 7),
    ];
}
