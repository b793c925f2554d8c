/*
 * Draws the things found in a bank as named lists of forms, each built by a function when it is
 * asked for. Most entries are written out in place, while the three banknote symbols share one
 * method that fits a given number of notes into the square.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>The counter of a savings bank.</summary>
static class SavingsBankPictures
{
    /// <summary>
    /// The seven is drawn twice from the same figure, first fattened in gold and then in red, so
    /// the gold shows as an outline. Its coins rise in steps of 7 but are 8 high, so each overlaps
    /// the one below by 1.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["bowtiepiggy"] = () =>
        [
            Gold(Oval(50, 13, 12), 5),
            Gloss(Box(24, 78, 16, 19, 5).Mirrored(), "#F078A0", 6),
            Gloss(Path("M14 40 C6 26 8 14 12 10 C24 12 34 18 38 26Z").Mirrored(), "#F078A0", 7),
            Gloss(Oval(50, 54, 44, 35), "#FF9EC0", 26),
            Flat(Box(37, 22, 26, 4, 2), "#6A1436"),
            .. Faces.Eyes(50, 43, 46),
            Gloss(Oval(50, 61, 16, 11), "#F4709C", 7),
            Flat(Oval(44, 61, 2.8f, 4.4f).Mirrored(), "#6A1436"),
            Gloss(Polygon((50, 85), (29, 74), (29, 97)).Softened(4).Mirrored(), "#18B884", 5),
            Gloss(Oval(50, 85, 5.5f), "#0E8A60", 4),
        ],
        ["brassstamp"] = () =>
        [
            Gloss(Oval(50, 15, 17, 14).With(Path("M42 22 L58 22 L62 46 L38 46Z")), "#9A3A1E", 12),
            Gold(Box(30, 38, 40, 9, 3)),
            Matte(Box(9, 86, 82, 11, 2), "#D81E4A", 3),
            Gold(Box(4, 45, 92, 44, 7), 6),
            Gloss(Lettering.Write("2X", 100, LetterStyle.Slab).Fitted(50, 67, 70, 34), "#0E6A48", 3),
        ],
        ["saversseven"] = () =>
        [
            Gold(Path(SevensPictures.Figure).Fattened(9)),
            .. Gloss(Path(SevensPictures.Figure), "#E8143A", 8, false).Patterned(Pattern.Inline, "#FFC8D8", 17),
            .. Enumerable.Range(0, 5).Select(i => Gold(Box(68 + i % 2 * 2, 88 - i * 7, 29, 8, 4), 3)),
        ],
        ["banknotebar"] = () => Banknotes(1, "#3AB87A"),
        ["twobanknotes"] = () => Banknotes(2, "#2A8AD8"),
        ["threebanknotes"] = () => Banknotes(3, "#D84A98"),
        ["bankerslamp"] = () =>
        [
            Gold(Box(46, 30, 8, 60).With(Oval(50, 92, 26, 7), Oval(50, 62, 7))),
            Gold(Tube("M72 36 L72 56", 1.5f).With(Oval(72, 58, 3)), 2),
            Flat(Oval(50, 37, 34, 6), "#FFF4B0"),
            Gloss(Path("M6 38 C6 14 14 10 30 10 L70 10 C86 10 94 14 94 38Z"), "#0E9A5A", 16),
        ],
    };

    /// <summary>
    /// A count of zero gives an empty array and a negative one throws in Range. Keep the count at
    /// 10 or less: at 11 the notes are under 7 high and the coloured band's height turns negative.
    /// </summary>
    static Form[] Banknotes(int count, string colour)
    {
        // Shares 98 units among the notes, less a gap of 2, and caps a single note at 48. Two
        // notes are 47 high and three about 30.7.
        var height = Math.Min(48, 98f / count - 2);
        // Everything is measured from the note's middle, so the layout only has to supply that.
        // The bites are centred on the band's ends, x 5 and 95.
        Form[] Note(float middle) =>
        [
            Matte(Box(1, middle - height / 2, 98, height, 2), colour.Lighter(0.7f), 2),
            Flat(Box(5, middle - height / 2 + 3.5f, 90, height - 7).Without(Oval(5, middle, 6).Mirrored()), colour),
            Flat(Oval(50, middle, 36, height / 2 - 2), colour.Darker(0.45f)),
            Gloss(Lettering.Write("BAR", 24, LetterStyle.Slab, 2).Fitted(50, middle, 54, height * 0.52f), "#FFFBE8", 2, false),
        ];
        // Centres the stack on 50. The float divisor matters: two notes sit at 50 minus and plus
        // 24.5, filling y 2 to 98.
        return [.. Enumerable.Range(0, count).SelectMany(i => Note(50 + (i - (count - 1) / 2f) * (height + 2)))];
    }
}
