/*
 * Builds pictures of tin toys and arcade machines as arrays of Form, listed from back to front and
 * reached by name through All. Most entries point straight at a method that draws one subject.
 * Cabinet is public and draws a machine with blank reels, which other code can fill as the
 * tincabinet entry does. Ticket draws one ticket flat, and Tickets repeats it as a strip coming
 * off a roll.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>The tin toys and penny machines of an arcade on a pier.</summary>
static class TinToyPictures
{
    const string Teal = "#14B0B0", Red = "#E8182E", Yellow = "#FFC82A", Cream = "#FFF4DC";

    /// <summary>
    /// The sevens in tincabinet have to match the reels drawn by Cabinet. Those are 24.4 wide and
    /// start at 13.4, so their centres are 25.6, 50 and 74.4, the same as 50 + i * 24.4 for i from
    /// -1 to 1. A change to the reel width or start must be made in both places. The figure is
    /// fitted into 21 by 40, which leaves a margin inside a reel of 24.4 by 60.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["tinrobot"] = Robot,
        ["tinmonkey"] = Monkey,
        ["tintop"] = Top,
        ["tinsteamer"] = Steamer,
        ["tintickets"] = Tickets,
        ["tincabinet"] = () =>
        [
            .. Cabinet(),
            .. Enumerable.Range(-1, 3).Select(i => Gloss(Path(SevensPictures.Figure).Fitted(50 + i * 24.4f, 50, 21, 40), Red, 3)),
            .. Enumerable.Range(-1, 3).Select(i => Flat(Star(50 + i * 18, 7, 7, 3, 5), Yellow)),
        ],
    };

    /// <summary>Three empty reels between a sign and a tray.</summary>
    public static Form[] Cabinet() =>
    [
        Silver(Tube("M92 62 L101 60 L101 30", 3.4f), 2),
        Gloss(Oval(101, 26, 5.5f), Red, 5),
        Gloss(Box(6, 10, 88, 94, 7), Teal, 5),
        Gloss(Box(14, -3, 72, 19, 8), Red, 4),
        Silver(Box(10.5f, 17.5f, 79, 65, 4), 2),
        .. Enumerable.Range(0, 3).Select(i => Matte(Box(13.4f + i * 24.4f, 20, 24.4f, 60, 1.5f), Cream, 2, false)),
        Gloss(Box(12, 85, 76, 16, 4), "#0A2A30", 2, false),
        .. Enumerable.Range(0, 2).Select(i => Gloss(Oval(19 + i * 62, 6.5f, 2.4f), Yellow, 2, false)),
    ];

    /// <summary>
    /// The two rings at the right get their holes cut in one step, after bar and rings are joined,
    /// and the body drawn later hides the bar's inner end. The teeth run from 38.3 to 61.6, inside
    /// the mouth's 36 to 64.
    /// </summary>
    static Form[] Robot() =>
    [
        Gold(Box(72, 56, 16, 5).With(Oval(92, 51, 8), Oval(92, 66, 8)).Without(Oval(92, 51, 3).With(Oval(92, 66, 3))), 3),
        Silver(Tube("M30 58 L14 54 L10 40", 8)),
        Gloss(Oval(10, 33, 9).Without(Box(7, 20, 6, 13)), Red, 4),
        Silver(Box(33, 80, 12, 14).Mirrored()),
        Gloss(Box(26, 91, 21, 9, 4).Mirrored(), Red, 4),
        Gloss(Box(26, 48, 48, 36, 6), Teal, 8),
        Matte(Box(34, 55, 32, 21, 3), Cream, 2),
        .. new[] { Red, Yellow, "#1E7AF0" }.Select((colour, i) => Gloss(Oval(40 + i * 10, 65.5f, 4), colour, 4, false)),
        Silver(Box(48.5f, 4, 3, 10), 2),
        Gloss(Oval(50, 3, 5).With(Box(19, 22, 8, 14, 3).Mirrored()), Red, 4),
        Silver(Box(25, 11, 50, 37, 8), 9),
        Gloss(Oval(39, 25, 8).Mirrored(), Yellow, 5),
        Flat(Oval(39, 25, 3.6f).Mirrored(), "#10202A"),
        Flat(Box(36, 37, 28, 7, 3), "#10202A"),
        .. Enumerable.Range(0, 4).Select(i => Flat(Box(38.3f + i * 6.1f, 38.2f, 5, 4.6f, 1), "#FFFFFF")),
    ];

    /// <summary>
    /// Ears come before the head so that it overlaps their inner edges, and the tilted gold discs
    /// come last because they must cover the ends of the arms. Mirroring also reverses their tilt
    /// of -14 degrees.
    /// </summary>
    static Form[] Monkey() =>
    [
        .. Gloss(Box(30, 56, 40, 42, 12), Red, 10).Patterned(Pattern.Bands, Cream, 12),
        Matte(Tube("M32 64 L16 76", 10).Mirrored(), "#8A4A20", 5),
        Matte(Oval(21, 36, 11).Mirrored(), "#8A4A20", 6),
        Flat(Oval(20, 36, 6).Mirrored(), "#F4C090"),
        Matte(Oval(50, 38, 27, 25), "#8A4A20", 16),
        Matte(Oval(41, 34, 12, 13).Mirrored().With(Oval(50, 48, 19, 12)), "#F8D0A0", 6, false),
        .. Faces.Face(50, 40, 36, Mood.Laughing),
        Gloss(Polygon((41, -1), (59, -1), (64, 17), (36, 17)), Red, 5),
        Gold(Oval(17, 76, 13, 22, -14).Mirrored(), 8),
        Gold(Oval(16, 76, 4, 7, -14).Mirrored(), 3),
    ];

    static Form[] Top()
    {
        // This outline is also the mask for the yellow band and the blue cap, so both follow a
        // change of its curve. The band's path runs from -4 to 104, past the body, so that its
        // ends are cut flush with the edge.
        var body = Path("M50 26 C66 30 98 40 98 54 C98 68 62 80 50 94 C38 80 2 68 2 54 C2 40 34 30 50 26Z");
        // The stars rise by 1.5 times the square of their distance from the middle, which bends
        // the row along the band: y is 62 at the centre, 60.5 beside it and 56 at the ends.
        Form[] top =
        [
            Silver(Box(47, 8, 6, 94, 3), 3),
            Gloss(Oval(50, 8, 11, 8), Red, 7),
            Gloss(body, Red, 16),
            Gloss(body.Within(Tube("M-4 48 C20 66 80 66 104 48", 15)), Yellow, 4, false),
            Gloss(body.Within(Oval(50, 32, 34, 13)), "#1E7AF0", 5, false),
            .. Enumerable.Range(-2, 5).Select(i => Flat(Star(50 + i * 18, 62 - i * i * 1.5f, 6, 2.6f, 5), "#0E7A88")),
        ];
        // The tilt is applied to the finished toy, so the parts above can be laid out upright.
        return top.Placed(50, 50, 100, 14);
    }

    /// <summary>
    /// The hull follows the cabin and hides its lower edge. The wave uses relative commands, where
    /// each t mirrors the curve before it, so crests and troughs alternate; six pieces of 16 run
    /// from x = 2 to 98.
    /// </summary>
    static Form[] Steamer() =>
    [
        .. Things.Cloud().Placed(26, 10, 40),
        Gloss(Box(34, 20, 13, 26).With(Box(54, 20, 13, 26)), Yellow, 6),
        Flat(Box(34, 25, 13, 5).With(Box(54, 25, 13, 5)), Red),
        Gloss(Box(20, 42, 58, 22, 4), Cream, 5),
        .. Enumerable.Range(0, 4).Select(i => Gloss(Oval(30 + i * 13, 52, 4), "#1E7AF0", 3, false)),
        Gloss(Path("M0 62 L70 62 L102 54 L86 88 L10 88Z"), Red, 9),
        Flat(Tube("M6 70 L70 70 L92 64", 3), Cream),
        Gloss(Tube("M2 90 q8 -8 16 0 t16 0 t16 0 t16 0 t16 0 t16 0", 9), "#2AB8F0", 4),
    ];

    /// <summary>
    /// The second ticket lies 49 to the right and 6 lower, which matches a slope of 7 degrees (49 *
    /// tan 7 is about 6), so the two read as one straight strip. Changing the angle means changing
    /// the 6.
    /// </summary>
    static Form[] Tickets() =>
    [
        Matte(Oval(44, 36, 36), "#FF8A1E", 8),
        Flat(Tube(Oval(44, 36, 27).Plus(Oval(44, 36, 19)), 1.6f), "#B8500A"),
        Silver(Oval(44, 36, 10)),
        .. Enumerable.Range(0, 2).SelectMany(i => Ticket().Placed(26 + i * 49, 76 + i * 6, 52, 7)),
    ];

    /// <summary>
    /// The notches are circles centred on the left and right edges, so only half of each bites into
    /// the card.
    /// </summary>
    static Form[] Ticket() =>
    [
        Matte(Box(0, 18, 100, 64, 4).Without(Oval(0, 50, 10).Mirrored()), Yellow, 4),
        Flat(Tube(Box(17, 27, 66, 46, 4), 4), Red),
        Flat(Star(50, 51, 19, 8, 5), Red),
    ];
}
