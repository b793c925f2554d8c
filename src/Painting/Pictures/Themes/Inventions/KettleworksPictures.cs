/*
 * Builds steam-works pictures: a boiler, a riveted seven, and families of gauges and pipes. All
 * holds a function for each key, and the gauge and pipe entries merely pass a number and a colour
 * to Gauge or Pipes, which work out the layout from that number. Copper supplies the metal finish
 * for the boiler and for the seven's rim. A new gauge or pipe picture needs only another entry,
 * within the ranges those methods can lay out.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>Copper, rivets and steam.</summary>
static class KettleworksPictures
{
    /// <summary>
    /// The seven's copper rim is the red outline fattened by 8 and painted first, so the path text
    /// stands twice and both copies must change together. Its rivets are placed by hand and do not
    /// follow the outline. The boiler's seven rivets run from x 12 to 76.2 in steps of 10.7, within
    /// the gold base.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["copperboiler"] = () =>
        [
            .. Things.Cloud().Placed(82, 13, 38),
            Gloss(Tube("M24 44 C10 0 70 -2 64 40", 6), "#2A9A88", 4),
            Copper(Path("M68 76 C92 74 88 46 98 32 L86 28 C80 40 80 52 68 54Z"), 6),
            Copper(Path("M8 90 C-2 52 18 32 44 32 C70 32 88 52 80 90Z"), 24),
            Gold(Oval(44, 33, 18, 6).With(Oval(44, 24, 5.5f))),
            Gold(Box(4, 86, 80, 11, 4)),
            .. Enumerable.Range(0, 7).Select(i => Flat(Oval(12 + i * 10.7f, 91.5f, 1.8f), "#6E3000")),
            .. Faces.Face(44, 62, 42, Mood.Surprised),
        ],
        ["rivetedseven"] = () =>
        [
            Copper(Path("M10 8 L92 8 L92 28 L60 94 L26 94 L58 36 L10 36Z").Fattened(8), 4),
            Gloss(Path("M10 8 L92 8 L92 28 L60 94 L26 94 L58 36 L10 36Z"), "#D8181E", 5, false),
            Flat(Tube("M50 9 L50 35 M48 56 L77 56", 1.4f), "#5A0808"),
            .. new (float X, float Y)[] { (18, 15), (18, 29), (42, 15), (42, 29), (58, 15), (84, 15), (80, 34), (58, 49), (72, 49), (51, 63), (66, 63), (38, 87), (55, 87) }
                .Select(at => Gold(Oval(at.X, at.Y, 2.9f), 3)),
        ],
        ["gaugetwo"] = () => Gauge(2, "#1E9A4A"),
        ["gaugethree"] = () => Gauge(3, "#1E6AD8"),
        ["gaugefour"] = () => Gauge(4, "#8A2AC8"),
        ["gaugefive"] = () => Gauge(5, "#E01818"),
        ["pipebar"] = () => Pipes(1, "#2AA890"),
        ["twopipes"] = () => Pipes(2, "#D8702A"),
        ["threepipes"] = () => Pipes(3, "#4A6AA8"),
    };

    /// <summary>
    /// Calls the Form constructor directly to pair the metal finish with a colour ramp found by
    /// name. The name is plain text, so the compiler will not catch a misspelling.
    /// </summary>
    static Form Copper(SkiaSharp.SKPath shape, float bevel) => new(shape, Finish.Metal, Ramp.Named("Copper"), bevel);

    /// <summary>
    /// The needle turns by (factor - 3.5) * 42 degrees about its hub at (50, 42): factor 2 gives
    /// -63, 3 gives -21, 4 gives 21 and 5 gives 63. The ticks span -72 to 72, so a factor of 1 or
    /// 6, at 105 either way, would point beyond them. The hub is added after the turn and stays
    /// put.
    /// </summary>
    static Form[] Gauge(int factor, string colour) =>
    [
        Gold(Oval(50, 50, 49), 6),
        Matte(Oval(50, 50, 41), "#FFF8E4", 3),
        Flat(Oval(50, 50, 38).Without(Oval(50, 50, 29)).Within(Box(0, 0, 100, 48)), colour),
        .. Enumerable.Range(-3, 7).Select(i => Flat(Box(49.2f, 12, 1.6f, 9).Turned(i * 24), "#FFF8E4")),
        Gloss(Polygon((50, 12), (54, 44), (46, 44)).Turned((factor - 3.5f) * 42, 50, 42).With(Oval(50, 42, 5.5f)), "#2A2226", 3, false),
        Gloss(Lettering.Write(factor + "X", 100, LetterStyle.Slab).Fitted(50, 66, 56, 32), colour, 3),
    ];

    /// <summary>
    /// Stacks the pipes evenly about y 50. A count of zero gives an empty array, and a negative one
    /// makes Enumerable.Range throw.
    /// </summary>
    static Form[] Pipes(int count, string colour)
    {
        // Shares the height out with 6 units between pipes, but caps it at 38 so one or two do not
        // grow too fat. A count of 3 gives about 26.7. Above 16 the result would be negative.
        var height = Math.Min(38, 98f / count - 6);
        Form[] Pipe(float middle) =>
        [
            Gloss(Box(4, middle - height / 2, 92, height), colour, height / 2),
            Gold(Box(0, middle - height / 2 - 2, 11, height + 4, 3).Mirrored(), 3),
            Gloss(Lettering.Write("BAR", 24, LetterStyle.Slab, 2).Fitted(50, middle, 62, height * 0.62f), "#FFF8E4", 2),
        ];
        // Dividing by 2f keeps the half step that an even count needs: two pipes sit at 28 and 72,
        // three at about 17.3, 50 and 82.7. The collars stand out 2 units above and below, leaving
        // 2 between neighbours.
        return [.. Enumerable.Range(0, count).SelectMany(i => Pipe(50 + (i - (count - 1) / 2f) * (height + 6)))];
    }
}
