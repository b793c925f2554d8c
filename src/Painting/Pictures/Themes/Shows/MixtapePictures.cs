/*
 * Offers music pictures in neon colours through a table of functions that build their forms when
 * called. Most entries are written inline as layers from back to front, while the two sevens share
 * NeonSeven and differ in the two colours they pass.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>Music of the night drive: tape, record and neon.</summary>
static class MixtapePictures
{
    /// <summary>
    /// Paired parts are drawn on the left and mirrored about x 50; the cassette's reel has its star
    /// cut out first, so both reels get the hole. The record's grooves have radii 42, 36.5, 31 and
    /// 25.5, which stay outside the label of 19.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["mixtape"] = () =>
        [
            Gloss(Box(1, 17, 98, 66, 7), "#2A2440", 5),
            Matte(Box(8, 23, 84, 42, 4), "#FFF4E8", 2),
            Flat(Box(8, 27, 84, 5), "#FF2AA8"),
            Flat(Box(8, 33, 84, 3), "#FF9A1E"),
            Flat(Box(8, 57, 84, 6), "#14D8F0"),
            Matte(Box(20, 38, 60, 19, 9.5f), "#161020", 2),
            Flat(Box(41, 42, 18, 11, 1), "#8A5A3A"),
            Silver(Oval(30, 47.5f, 7.5f).Without(Star(30, 47.5f, 5.4f, 3, 6)).Mirrored(), 2),
            Gloss(Polygon((28, 69), (72, 69), (78, 83), (22, 83)), "#FF2AA8", 3),
            Flat(Oval(34, 77, 2.6f).With(Oval(44, 76, 1.8f)).Mirrored(), "#161020"),
            Silver(Oval(7, 77, 2.2f).Mirrored(), 2, false),
        ],
        ["neonheadphones"] = () =>
        [
            Silver(Tube("M14 58 C6 -6 94 -6 86 58", 6)),
            Gloss(Tube("M22 24 C36 5 64 5 78 24", 12), "#FF2AA8", 6),
            Gloss(Box(2, 48, 20, 36, 10).Mirrored(), "#14D8F0", 9),
            Gloss(Box(16, 42, 15, 48, 7).Mirrored(), "#FF2AA8", 7),
        ],
        ["nightrecord"] = () =>
        [
            Gloss(Oval(50, 50, 48), "#3A3060", 4),
            .. Enumerable.Range(0, 4).Select(i => Flat(Tube(Oval(50, 50, 42 - i * 5.5f), 0.9f), "#9A8AD8")),
            Gloss(Oval(50, 50, 19), "#FF9A1E", 4),
            Flat(Oval(50, 50, 3), "#161020"),
        ],
        ["streetboombox"] = () =>
        [
            Silver(Tube("M22 32 L22 16 L78 16 L78 32", 5)),
            Gloss(Box(1, 30, 98, 58, 7), "#8A2AE0", 6),
            Flat(Box(9, 35, 82, 8, 2), "#14D8F0"),
            Silver(Oval(22, 66, 17).Mirrored()),
            Gloss(Oval(22, 66, 13).Mirrored(), "#201838", 8),
            Gloss(Oval(22, 66, 5).Mirrored(), "#FF2AA8", 4),
            Gloss(Box(42, 54, 16, 22, 2), "#FFF4E8", 2),
        ],
        ["blueneonseven"] = () => NeonSeven("#0A3AC8", "#1EB4FF"),
        ["whiteneonseven"] = () => NeonSeven("#B4B8D8", "#FFFFFF"),
    };

    static Form[] NeonSeven(string ground, string light)
    {
        // One outline feeds the backing, fill, stripes and tubes, so they stay aligned when it
        // changes. The stripes start at y 44 and thicken from 1 to 4 units, the last ending at 88,
        // above the figure's foot at 91. The white line of 2 must follow the coloured one of 6 to
        // look like a lit tube with a glow.
        var figure = Path("M18 10 L92 10 L88 28 L54 91 L26 91 L60 32 L13 32Z");
        return
        [
            Gloss(figure.Fattened(12), "#1A1230", 4),
            Gloss(figure, ground, 8, false),
            .. Enumerable.Range(0, 6).Select(i => Flat(figure.Within(Box(0, 44 + i * 8, 100, 1 + i * 0.6f)), light)),
            Flat(Tube(figure, 6), light),
            Flat(Tube(figure, 2), "#FFFFFF"),
        ];
    }
}
