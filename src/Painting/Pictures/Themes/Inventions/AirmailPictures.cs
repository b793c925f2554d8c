/*
 * Builds the pictures of an airmail theme from vector shapes laid out on a square of roughly 100
 * by 100 units. All maps a key to a function, so no shapes are made until a caller looks up a key
 * and runs it, and each run builds them afresh. The order of the resulting array is the painting
 * order, back to front. Letter, Sock and Aunt give parts in their own full-size coordinates; where
 * a part must be smaller, moved or tilted, the entry does that with Placed.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>The post that an aunt brings on wings of her own making.</summary>
static class AirmailPictures
{
    /// <summary>
    /// The aunt's coat and trim, the letter's stripes, the parcel and the postbox draw on these, so
    /// one change recolours them together. The balloon spells out its own colours and does not
    /// follow.
    /// </summary>
    const string Red = "#E0202A", Blue = "#1C54C0", Paper = "#FFFAF0", Brown = "#D09A52", Dark = "#2A2030";

    /// <summary>
    /// Index initialisers let a repeated key silently replace the earlier entry, so keys must be
    /// kept distinct by hand. The stamp's edge comes from folding seven steps over one box: at runs
    /// 14, 26 and so on to 86, and each step bites a hole at that distance on all four sides, 28 in
    /// all. The windsock's pale bands are the Sock outline clipped to x 38 to 53 and 68 to 83, so
    /// they end exactly at the cloth's edge.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["airmailaunt"] = () => [.. Things.Wings(Paper).Placed(50, 56, 104), .. Aunt(Mood.Laughing).Placed(50, 48, 88), .. Letter().Placed(78, 76, 36, 14)],
        ["mailballoon"] = () =>
        [
            Flat(Tube("M38 66 L42 84 M62 66 L58 84", 1.6f), "#4A2A14"),
            Gloss(Path("M38 70 C2 42 18 2 50 2 C82 2 98 42 62 70Z"), "#E0202A", 22),
            Gloss(Path("M43 70 C22 40 32 2 50 2 C68 2 78 40 57 70Z"), "#FFF8EC", 14),
            Gloss(Path("M48 70 C40 40 43 2 50 2 C57 2 60 40 52 70Z"), "#1C5CD8", 6),
            Matte(Box(40, 76, 13, 10, 1).Turned(-14, 46, 82), "#FFFFFF", 1),
            .. Matte(Box(38, 83, 24, 15, 3), "#C88A3A", 3).Patterned(Pattern.Checks, "#9A6224", 5),
        ],
        ["airletter"] = () => Letter().Placed(50, 48, 96, -8),
        ["carrierpigeon"] = () =>
        [
            Gloss(Path("M52 46 C46 26 52 10 64 2 C70 16 70 32 66 46Z"), "#8A94B4", 6),
            Gloss(Path("M30 54 L0 56 L4 66 L2 74 L34 68Z"), "#6A7498", 4),
            Gloss(Oval(50, 58, 30, 17, -14), "#C0C8E0", 12),
            Gloss(Oval(70, 48, 12, 14, 20), "#2AB890", 7),
            Gloss(Path("M84 34 L99 41 L84 44Z"), "#FFA82A", 2),
            Gloss(Oval(76, 36, 12), "#C0C8E0", 8),
            Gloss(Path("M58 54 C54 26 32 10 8 10 L16 22 L10 25 L22 35 L18 39 L30 46 C34 58 48 62 58 54Z"), "#F0F2FC", 8),
            .. Faces.Eye(79, 34, 4.2f),
            Gloss(Box(65, 19, 19, 8, 3).With(Box(72, 25, 18, 3, 1)), Red, 3),
            Flat(Tube("M54 72 L56 80 M62 70 L66 78", 2.6f), "#F0604A"),
            .. Letter().Placed(64, 85, 40, 8),
        ],
        ["airparcel"] = () =>
        [
            Matte(Path("M6 34 L28 14 L94 14 L74 34Z"), "#ECC080", 3),
            Matte(Path("M74 34 L94 14 L94 72 L74 94Z"), "#A87030", 3),
            Matte(Box(6, 34, 68, 60), Brown, 4),
            Gloss(Tube("M34 93 L34 34 L56 14 M7 58 L74 58 L93 38", 4.4f), Red, 2),
            Gloss(Tube("M45 24 C20 -2 14 28 45 24 C76 30 70 -4 45 24", 4), Red, 2),
            Matte(Box(42, 66, 27, 21, 2), Paper, 2),
            Flat(Tube("M47 72 L64 72 M47 77 L60 77 M47 82 L62 82", 2), Blue),
            Gloss(Box(11, 39, 16, 14), Blue, 2),
        ],
        ["airstamp"] = () => new[]
        {
            Matte(Enumerable.Range(0, 7).Select(i => 14 + i * 12f).Aggregate(Box(8, 4, 84, 92), (stamp, at) =>
                stamp.Without(Oval(at, 4, 3.6f).With(Oval(at, 96, 3.6f), Oval(8, at, 3.6f), Oval(92, at, 3.6f)))), Paper, 2),
            Gloss(Box(18, 14, 64, 72), "#8A3AC0", 5),
            Flat(Oval(50, 50, 27), "#FFC83A"),
            Gloss(Path("M50 22 L46 28 L46 42 L22 54 L22 60 L46 54 L47 68 L38 74 L38 78 L50 75Z").Mirrored().Turned(35), Red, 4),
        }.Placed(50, 50, 94, 7),
        ["airwindsock"] = () =>
        [
            .. Things.Cloud().Placed(62, 80, 64),
            Silver(Box(9, 8, 7, 90, 3), 3),
            Gold(Oval(12.5f, 8, 7)),
            Gloss(Sock(), "#FF5A14", 10),
            Gloss(Sock().Within(Box(38, 0, 15, 99).With(Box(68, 0, 15, 99))), Paper, 5, false),
            Gloss(Oval(22, 35, 6, 21), "#9A2A08", 3),
        ],
        ["airpostbox"] = () =>
        [
            Gloss(Box(24, 20, 52, 72), Red, 16),
            Gloss(Path("M18 26 C18 -4 82 -4 82 26Z"), Red, 10),
            Gloss(Box(19, 86, 62, 13, 3).With(Box(33, 34, 34, 8, 3)), Dark, 3),
            Gold(Box(17, 23, 66, 5, 2), 2),
            .. Letter().Placed(50, 60, 30),
        ],
    };

    /// <summary>
    /// Returns the figure unplaced and leaves the mood to the caller. The airmailaunt entry asks
    /// for laughing, then sets her in front of the wings and behind the letter.
    /// </summary>
    public static Form[] Aunt(Mood mood) =>
    [
        .. new Person
        {
            Haircut = Haircut.Curly, Hair = "#D8D8E8", Hat = Hat.Goggles, HatColour = "#8A4A22", Clothes = Clothes.Scarf,
            Coat = Blue, Trim = Red, Lips = "#D8305A", Mood = mood,
        }.Bodies(),
    ];

    /// <summary>
    /// The mouth is the left edge, running from y 14 to 56 at x 22. The dark oval of the opening is
    /// centred at (22, 35) with a half-height of 21 to match it, so the two must change together.
    /// </summary>
    static SkiaSharp.SKPath Sock() => Path("M22 14 C50 18 76 30 98 42 L94 58 C70 54 48 54 22 56Z");

    /// <summary>
    /// Serves as a whole picture at size 96 and as a small item in other entries. The flap lines
    /// and the seal come after the stripes so that they lie on top.
    /// </summary>
    static Form[] Letter()
    {
        // The inner box is inset by 7 on every side, which leaves the border where stripes may
        // show. Stripe i is a slanted band 9 wide moved by 8 + 16i, so i = 0 is red at 8 and i = 1
        // is blue at 24, with 7 units of paper between them. The sheet is cut anew for each
        // stripe, which relies on Without leaving its source path unchanged.
        var (sheet, inside) = (Box(2, 18, 96, 64, 4), Box(9, 25, 82, 50));
        return
        [
            Matte(sheet, Paper, 3),
            .. Enumerable.Range(0, 9).Select(i =>
                Flat(sheet.Without(inside).Within(Path("M0 10 L9 10 L-27 90 L-36 90Z").Moved(8 + i * 16, 0)), i % 2 == 0 ? Red : Blue)),
            Flat(Tube("M11 27 L50 57 L89 27 M11 73 L38 49 M89 73 L62 49", 1.8f), "#A8A0A8"),
            Gloss(Star(50, 55, 12, 10, 10).Softened(2), Red, 5),
        ];
    }
}
