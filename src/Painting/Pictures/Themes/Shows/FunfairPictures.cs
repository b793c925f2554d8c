/*
 * Supplies fairground pictures as arrays of forms laid out on a square of roughly 100 units, with
 * later forms lying over earlier ones. A caller looks up a key in the table and invokes the
 * function found there, so forms are built on demand and no drawing state is kept between calls.
 * Larger pictures reuse smaller ones through Placed, which sets a finished array at a given centre
 * and size: the big wheel carries gondolas and the carousel carries horses. Ring and Legs are
 * public parts without a key of their own.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>Rides and sweets of a fair at dusk.</summary>
static class FunfairPictures
{
    const string Red = "#E8142A", Cream = "#FFF2D8", Blue = "#1E58E0";

    /// <summary>
    /// Users index this list modulo its length, so its order sets the colour sequence: the seven
    /// gondolas of the big wheel take entries 0, 1, 2, 3, 0, 1, 2.
    /// </summary>
    public static readonly IReadOnlyList<string> Paints = [Red, "#FFC21A", "#1E9AF0", "#2AC860"];

    /// <summary>
    /// The initialiser assigns through the indexer, so a repeated key silently replaces the earlier
    /// entry instead of throwing. Keys are case-sensitive.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["fairbigwheel"] = BigWheel,
        ["fairhorse"] = Horse,
        ["fairprizewheel"] = PrizeWheel,
        ["fairballoons"] = Balloons,
        ["fairtoffeecherries"] = ToffeeCherries,
        ["faircarousel"] = Carousel,
        ["fairredseven"] = () => LitSeven(Red),
        ["fairblueseven"] = () => LitSeven(Blue),
        ["faircanebar"] = () => CaneBars(1, "#18A858"),
        ["fairtwocanes"] = () => CaneBars(2, "#8A30D8"),
        ["fairthreecanes"] = () => CaneBars(3, Red),
    };

    /// <summary>Spokes and rim with their bulbs, around the middle of the square.</summary>
    public static Form[] Ring() =>
    [
        Gloss(Patterns.Joined(Enumerable.Range(0, 8).Select(i => Box(49.2f, 1, 1.6f, 98).Turned(i * 22.5f))), Cream, 1, false),
        Gloss(Tube(Oval(50, 50, 30), 3), "#1E9AF0", 2, false),
        Gloss(Tube(Oval(50, 50, 49), 5), Red, 3),
        .. Enumerable.Range(0, 32).Select(i => Flat(Oval(50, 1, 1.4f).Turned(i * 11.25f), "#FFF6B0")),
        .. Enumerable.Range(0, 16).Select(i => Flat(Oval(50, 20, 1.3f).Turned(i * 22.5f), "#FFF6B0")),
    ];

    /// <summary>They bear the hub at the top of the square.</summary>
    public static Form[] Legs() =>
    [
        Gloss(Box(32, 58, 36, 3).With(Box(24, 80, 52, 3)), Red, 2),
        Gloss(Tube("M50 2 L18 96", 5).Mirrored(), Cream, 3),
        .. Gloss(Box(6, 92, 88, 10, 3), Red, 3).Patterned(Pattern.Stripes, Cream, 10),
        Gold(Oval(50, 2, 8)),
    ];

    /// <summary>
    /// Drawn to fill its own square, with the hanger starting at y 0. The pane spans x 23 to 77,
    /// exactly between the two posts, so they have to move together.
    /// </summary>
    public static Form[] Gondola(string colour) =>
    [
        Gold(Box(47, 0, 6, 20).With(Box(17, 34, 6, 30).Mirrored()), 3),
        Flat(Box(23, 36, 54, 28), "#FFE89A"),
        Gloss(Path("M8 40 C12 4 88 4 92 40Z"), colour, 10),
        Gloss(Path("M8 60 L92 60 C92 110 8 110 8 60Z"), colour, 14),
        Flat(Star(50, 78, 13, 5.5f, 5), Cream),
    ];

    /// <summary>
    /// Disc, spokes, rim and bulbs share the centre (50, 46), which is passed to Turned because the
    /// default pivot is the middle of the square. Four full-length bars make eight spokes.
    /// </summary>
    static Form[] BigWheel() =>
    [
        Gloss(Oval(50, 46, 38), "#58C0FF", 20),
        Flat(Patterns.Joined(Enumerable.Range(0, 4).Select(i => Box(48.3f, 8, 3.4f, 76).Turned(i * 45, 50, 46))), "#FFFFFF"),
        Gloss(Tube(Oval(50, 46, 38), 8), Red, 4),
        .. Enumerable.Range(0, 16).Select(i => Flat(Oval(50, 8, 2).Turned(i * 22.5f, 50, 46), "#FFF6B0")),
        Gloss(Tube("M50 46 L30 97", 7).Mirrored(), Cream, 4),
        Gloss(Box(20, 93, 60, 9, 3), Red, 3),
        Gold(Oval(50, 46, 10), 7),
        .. Enumerable.Range(0, 7).SelectMany(i =>
        {
            // Seven steps run from -135 to 135 degrees and leave out 180, where a gondola would
            // cover the foot of the stand.
            var angle = float.DegreesToRadians(-135 + i * 45);
            // Zero degrees points up and y grows downwards, hence sine for x and minus cosine for
            // y: i = 3 gives (50, 9), i = 0 about (21, 79). The orbit is centred four units below
            // the hub, so the gondolas sit slightly low on the rim.
            return Gondola(Paints[i % Paints.Count]).Placed(50 + 41 * MathF.Sin(angle), 50 - 41 * MathF.Cos(angle), 26);
        }),
    ];

    /// <summary>
    /// The pole comes first so that the body hides its middle, and the greyer far legs precede the
    /// white near ones. The gold hooves repeat the end points of both leg paths, so a moved leg
    /// needs its hoof moved too.
    /// </summary>
    static Form[] Horse() =>
    [
        .. Gold(Box(46, -4, 7, 108, 3)).Patterned(Pattern.Stripes, Red, 12),
        Gloss(Path("M18 48 C2 40 -2 62 2 80 C10 72 16 66 22 58Z"), "#FF5A9A", 6),
        Gloss(Tube("M66 62 L86 64 L84 78 M34 66 L32 80 L22 90", 8), "#D8D8F0", 4),
        Gloss(Path("M74 6 C56 4 48 26 50 46 L66 40Z"), "#FF5A9A", 7),
        Gloss(Oval(44, 57, 28, 16).With(
            Path("M54 50 C58 34 60 20 70 12 L72 1 L79 10 C88 14 94 26 99 34 C100 44 90 46 86 41 L78 35 C78 46 76 58 66 68Z"),
            Tube("M62 64 L76 78 L68 90 M26 62 L18 78 L8 88", 9)), "#FFFFFF", 9),
        Gold(Oval(68, 91, 5.5f).With(Oval(7, 89, 5.5f), Oval(84, 80, 5), Oval(21, 91, 5)), 3),
        Gold(Path("M29 42 L57 42 L56 62 C50 72 36 72 30 62Z")),
        Gloss(Path("M31 38 C38 44 48 44 55 38 L53 59 C48 66 38 66 33 59Z"), Blue, 6),
        Gloss(Tube("M60 40 C66 48 72 50 77 48 M92 27 L86 39", 3.6f), Red, 2, false),
        .. Faces.Eye(80, 21, 3.8f),
    ];

    /// <summary>
    /// A wedge is 28 wide at 52 from the centre, just over 30 degrees, so twelve of them close the
    /// circle without gaps. Odd wedges are cream, and halving the even index steps through the
    /// paints one by one. The bulbs are offset by 15 degrees to sit on the seams.
    /// </summary>
    static Form[] PrizeWheel() =>
    [
        Gold(Oval(50, 50, 54), 5),
        .. Enumerable.Range(0, 12).Select(i =>
            Gloss(Oval(50, 50, 45).Within(Polygon((50, 50), (36, -2), (64, -2))).Turned(i * 30), i % 2 == 1 ? Cream : Paints[i / 2 % Paints.Count], 3, false)),
        .. Enumerable.Range(0, 12).Select(i => Flat(Oval(50, 0.5f, 2.6f).Turned(i * 30 + 15), "#FFFFFF")),
        Gold(Oval(50, 50, 17)),
        Gloss(Star(50, 50, 14, 6, 5), Red, 4, false),
    ];

    /// <summary>
    /// The strings are laid down first and start inside the balloons, which cover their upper ends.
    /// </summary>
    static Form[] Balloons() =>
    [
        Matte(Tube("M26 56 L50 96 L74 56 M50 60 L50 96", 2), "#C8A060", 1),
        Gloss(Oval(24, 34, 20, 24, -18), "#1E9AF0", 20),
        Gloss(Oval(76, 34, 20, 24, 18), "#2AC860", 20),
        Gloss(Oval(50, 38, 23, 28).With(Polygon((50, 62), (55, 72), (45, 72))), "#FFB414", 22),
        Flat(Star(50, 38, 14, 6, 5), Cream),
        Gloss(Path("M50 86 L34 78 L34 96Z").Mirrored(), Red, 4),
    ];

    static Form[] ToffeeCherries()
    {
        // The toffee outline is written around the origin and then moved to the cherry's centre.
        // Its clipping circle is one unit larger than the cherry, so no red edge shows below the
        // wavy line.
        Form[] Dipped(float x, float y) =>
        [
            Gloss(Oval(x, y, 23), "#E00A28", 22),
            Gloss(Oval(x, y, 24).Within(Path("M-26 2 C-16 -6 -10 12 0 4 C10 -4 16 10 26 2 L26 30 L-26 30Z").Moved(x, y)).With(Oval(x, y + 22, 20, 5)), "#E8901E", 9),
            Flat(Oval(x - 10, y + 14, 1.8f).With(Oval(x + 2, y + 17, 1.8f), Oval(x + 12, y + 12, 1.8f)), Cream),
        ];
        // The stems end at y 54 and 52, inside the cherries whose tops reach 47 and 43, so the
        // cherries must follow them.
        return
        [
            Matte(Tube("M54 10 Q30 26 26 54 M54 10 Q72 26 74 52", 5), "#2A8A28", 3),
            Gloss(Path("M54 10 C64 -4 86 -2 96 12 C82 24 64 22 54 10Z"), "#3DC02B", 5),
            .. Dipped(74, 66),
            .. Dipped(26, 70),
        ];
    }

    static Form[] Carousel()
    {
        var roof = Polygon((50, 8), (100, 34), (0, 34));
        // Order builds depth: backdrop, column, horses, posts, deck, then roof. Nine scallops of
        // radius 5.6 at steps of 11.1 run from x 0 to 100 and hide the roof's lower edge.
        return
        [
            Flat(Box(10, 36, 80, 54), "#FFC868"),
            Gloss(Box(43, 36, 14, 54), "#B8142A", 6, false),
            .. Horse().Placed(27, 64, 36),
            .. Horse().Placed(72, 66, 36),
            Gold(Box(6, 36, 4, 54).Mirrored(), 2),
            .. Gloss(Box(0, 88, 100, 10, 3), Blue, 3).Patterned(Pattern.Stars, Cream, 9),
            Gold(Box(49, -4, 2, 14).With(Polygon((50, -4), (64, 0), (50, 4))), 2),
            Gloss(roof, Red, 6),
            .. Enumerable.Range(0, 4).Select(i => Flat(Polygon((50, 9), (11 + i * 22.2f, 34), (22 + i * 22.2f, 34)), Cream)),
            .. Enumerable.Range(0, 9).Select(i => Gloss(Oval(5.6f + i * 11.1f, 36, 5.6f), i % 2 == 0 ? Red : Cream, 4)),
        ];
    }

    /// <summary>A striped seven in a rim of bulbs.</summary>
    static Form[] LitSeven(string colour)
    {
        var figure = Path("M10 8 L92 8 L92 28 C76 46 66 68 64 94 L30 94 C32 70 44 50 56 36 L10 36Z");
        // The bars are 140 long so that, once turned, they still cross the whole figure before
        // being clipped to it. The bulbs follow an outline fattened by 7, about halfway across the
        // gold rim of 15, and Take stops at 24 but accepts fewer.
        return
        [
            Gold(figure.Fattened(15), 5),
            Gloss(figure, colour, 8, false),
            Flat(figure.Within(Patterns.Joined(Enumerable.Range(0, 6).Select(i => Box(-20, i * 21 - 6, 140, 5.5f).Turned(-35)))), Cream),
            .. Patterns.Along(figure.Fattened(7), 15).Take(24).Select(place => Flat(Oval(place.At.X, place.At.Y, 2.3f), "#FFFFFF")),
        ];
    }

    static Form[] CaneBars(int count, string colour)
    {
        // Bars share 104 units less a gap of 2 each, capped at 46: one or two bars get 46, three
        // get about 32.7. The float literal prevents integer division.
        var height = Math.Min(46, 104f / count - 2);
        // Panel and lettering are fractions of the captured height, so they shrink along with the
        // bar.
        Form[] Bar(float middle) =>
        [
            .. Gloss(Box(-4, middle - height / 2, 108, height, height / 2), colour, 8).Patterned(Pattern.Stripes, "#FFFFFF", 14),
            Gloss(Box(15, middle - height * 0.36f, 70, height * 0.72f, 6), colour.Darker(0.3f), 3),
            Flat(Lettering.Write("BAR", 24, LetterStyle.Slab, 2).Fitted(50, middle, 58, height * 0.52f), Cream),
        ];
        // Centres spread evenly about 50: two bars land at 26 and 74, three at about 15.3, 50 and
        // 84.7. Dividing by 2f keeps the half step that an even count needs. A count of zero
        // yields an empty array.
        return [.. Enumerable.Range(0, count).SelectMany(i => Bar(50 + (i - (count - 1) / 2f) * (height + 2)))];
    }
}
