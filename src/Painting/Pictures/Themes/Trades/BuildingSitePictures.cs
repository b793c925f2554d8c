/*
 * Draws a high-rise building site: a worker on a beam, a crane hook, tools and the tower itself.
 * All pairs names with functions that build the forms on demand. The two longest drawings have
 * methods of their own, which the table refers to directly, and the rest are written in place.
 * Forms later in a list cover earlier ones, and several drawings rely on this to hide joins.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>A skyscraper going up, and the tools of those who build it.</summary>
static class BuildingSitePictures
{
    /// <summary>
    /// Yellow ties together the helmets, the rivet gun's bands and the hook's block. Hand colours
    /// the hands that BeamRider paints itself, apart from the Person.
    /// </summary>
    const string Yellow = "#FFC414", Rust = "#D2481A", Denim = "#2A6AC8", Dark = "#22262E", Hand = "#E8A070";

    /// <summary>
    /// The tower's query crosses three columns with four rows for 12 windows; at 7 wide, the
    /// columns centre on 39.5, 50 and 60.5, even about the middle.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["beamrider"] = BeamRider,
        ["cranehook"] = CraneHook,
        ["safetyhelmet"] = () =>
        [
            Gloss(Path("M12 68 C8 6 92 6 88 68Z"), Yellow, 24),
            Gloss(Tube("M30 34 C26 44 25 54 25 64", 5).Mirrored(), "#F0A408", 3, false),
            Gloss(Path("M42 18 C46 15 54 15 58 18 L60 66 L40 66Z"), "#FFD84A", 5),
            Gloss(Path("M1 72 C8 60 92 60 99 72 C96 90 4 90 1 72Z"), Yellow, 8),
            Silver(Oval(50, 52, 12)),
            Gloss(Oval(50, 52, 8), "#9AE4FF", 6, false),
        ],
        ["lunchtin"] = () =>
        [
            Steel(Tube("M34 28 L34 12 L66 12 L66 28", 6)),
            Gloss(Box(6, 50, 88, 42, 6), Rust, 10),
            Gloss(Path("M6 54 C6 32 14 25 26 25 L74 25 C86 25 94 32 94 54Z"), "#F0602A", 14),
            Silver(Box(4, 51, 92, 6, 3), 3),
            Silver(Box(21, 43, 12, 23, 3).Mirrored()),
            Flat(Box(25, 56, 4, 6, 1).Mirrored(), Dark),
            Matte(Oval(50, 75, 13, 9), "#FFF2D0", 3),
            Flat(Star(50, 75, 7, 3, 5), Denim),
        ],
        ["rivetgun"] = () =>
        [
            Gloss(Tube("M24 84 C24 100 52 98 58 86 C62 78 76 78 84 90", 6), "#E02A1A", 3),
            Gloss(Path("M16 40 L40 40 L34 84 L12 84Z").Softened(4), Dark, 7),
            Steel(Tube("M38 62 C50 62 52 54 50 46", 4)),
            Silver(Box(62, 27, 26, 13, 2)),
            Gloss(Box(6, 17, 60, 32, 12), Denim, 13),
            Gloss(Box(48, 15, 6, 36, 2).With(Box(58, 17, 6, 32, 2)), Yellow, 3),
            Gloss(Path("M86 21 C102 22 102 45 86 46Z"), "#FF7A14", 6),
            Flat(Star(90, 10, 9, 2, 4).With(Star(90, 58, 7, 2, 4)), "#FFF2A0"),
        ],
        ["risingtower"] = () =>
        [
            Gloss(Oval(50, 52, 46), "#FFB43A", 16),
            Gloss(Box(12, 52, 24, 44).Mirrored(), "#2A4E8A", 5),
            Silver(Path("M48 20 L50 0 L52 20Z"), 2),
            Gloss(Box(31, 38, 38, 58).With(Box(36, 25, 28, 14), Box(43, 15, 14, 12)), "#4A8AE0", 6),
            .. from x in new[] { 36f, 46.5f, 57 } from y in new[] { 43f, 54, 65, 76 } select Flat(Box(x, y, 7, 7), "#FFF2A0"),
            Flat(Box(41, 29, 7, 6).With(Box(17, 58, 9, 6), Box(17, 69, 9, 6)).Mirrored(), "#FFF2A0"),
        ],
    };

    /// <summary>
    /// The order makes him sit: the beam covers his lower body, then separate legs, boots and hands
    /// are painted over the beam. The rivets' y of 80.5 is the beam's middle, 72 + 17 / 2.
    /// </summary>
    static Form[] BeamRider() =>
    [
        Steel(Tube("M10 74 L16 0", 2.6f).Mirrored(), 1),
        .. new Person { Hat = Hat.Helmet, HatColour = Yellow, Trim = "#FF8A14", Coat = "#F06A14", Beard = Beard.Moustache, Mood = Mood.Laughing }.Bodies().Placed(50, 37, 76),
        Gloss(Box(0, 72, 100, 17), Rust, 3),
        Gloss(Box(0, 69, 100, 5, 1).With(Box(0, 87, 100, 5, 1)), "#F0682A", 2),
        Silver(Oval(6, 80.5f, 2.4f).With(Oval(15, 80.5f, 2.4f), Oval(24, 80.5f, 2.4f)).Mirrored(), 2, false),
        Gloss(Tube("M40 72 L39 90", 13).Mirrored(), Denim, 6),
        Gloss(Oval(37, 95, 10, 5.5f).Mirrored(), "#6A3A1A", 4),
        Matte(Oval(22, 69, 6.5f, 5).Mirrored(), Hand, 4),
    ];

    /// <summary>
    /// The hook's shank, the collar and the block overlap in that order, so each join is covered by
    /// the next piece.
    /// </summary>
    static Form[] CraneHook()
    {
        // Kept in a variable because the same rounded outline is both filled and used to clip the
        // warning stripes.
        var block = Path("M22 14 L78 14 L72 44 L28 44Z").Softened(6);
        // The stripes run from y 48 to 10, past the block's 44 and 14, so that clipping with
        // Within leaves them ending exactly at its edges.
        return
        [
            Steel(Tube("M34 0 L34 16 M44 0 L44 16", 3.4f).Mirrored(), 2),
            Silver(Tube("M50 44 L50 56 C74 60 76 92 50 92 C38 92 30 84 29 72", 13).With(Path("M22 74 L27 58 L36 72Z")), 7),
            Gloss(Box(40, 42, 20, 10, 3), Rust, 4),
            Gloss(block, Yellow, 8),
            Flat(block.Within(Tube("M14 48 L36 10 M32 48 L54 10 M50 48 L72 10 M68 48 L90 10", 7)), Dark),
            Gloss(Oval(50, 28, 9), Rust, 6),
            Silver(Oval(50, 28, 4), 3, false),
        ];
    }
}
