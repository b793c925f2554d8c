/*
 * Builds named garden pictures from layered forms, with one function per picture in All and
 * private methods for the longer drawings. A call builds its forms from back to front, so
 * backgrounds and side parts are listed before whatever must cover them. Many paths describe only
 * one side and rely on Mirrored for the other, which keeps the two halves equal. The three colour
 * constants tie the pictures to one palette.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>A palace garden.</summary>
static class PalaceGardenPictures
{
    /// <summary>
    /// Shared by several drawings, so a change here is not local to one picture.
    /// </summary>
    const string Blue = "#1456D8", Rose = "#F0508C", Marigold = "#FFB014";

    /// <summary>
    /// The mango calls the Form constructor directly because its skin needs a ramp of three
    /// colours, where the helpers take one. In the lotus, petals run from the outermost pair to the
    /// centre, and the float divisor keeps the fraction: a turn of 72 lightens the rose by 0, 38 by
    /// about 0.19 and 0 by 0.4. A turn beyond 72 would make that amount negative.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["fannedpeacock"] = Peacock,
        ["paintedelephant"] = Elephant,
        ["sitar"] = () => Sitar().Placed(50, 50, 122, turn: 40),
        ["mango"] = () =>
        [
            Matte(Tube("M56 20 C56 14 58 9 62 5", 4), "#6A4018", 2),
            new(Path("M56 16 C82 14 94 40 86 62 C78 86 48 98 24 92 C12 88 12 78 20 70 C30 58 26 20 56 16Z"), Finish.Gloss, Ramp.Three("#FFF08A", "#FFA014", "#D8281A"), 26),
            Gloss(Path("M57 14 C40 0 14 10 4 34 C26 36 46 30 57 14Z"), "#2A9A34", 5),
            Flat(Tube("M54 15 C38 16 22 22 10 31", 1.3f), "#12561A"),
        ],
        ["gardenfountain"] = () =>
        [
            Gloss(Tube("M50 32 C48 -2 22 4 20 38 M26 46 C14 48 10 60 10 72", 5).Mirrored(), "#5AD8FF", 3),
            Matte(Box(44, 26, 12, 52, 3).With(Oval(50, 25, 8), Oval(50, 62, 9, 6)), "#FFF0E4", 5),
            Gloss(Path("M22 41 L78 41 C74 58 26 58 22 41Z"), Rose, 6),
            Gold(Box(19, 38, 62, 6, 3), 2),
            Gloss(Oval(50, 75, 44, 7), "#2AB4F0", 4),
            Gloss(Path("M5 78 L95 78 C92 92 80 97 50 97 C20 97 8 92 5 78Z"), Rose, 7),
            Gold(Box(2, 76, 96, 6, 3).With(Oval(50, 89, 3.4f), Oval(30, 88, 3).Mirrored()), 2),
        ],
        ["palacegates"] = Gates,
        ["roselotus"] = () =>
        [
            Gloss(Oval(50, 84, 47, 12), "#1A9A54", 6),
            .. from turn in new[] { 72, -72, 38, -38, 0 }
               select Gloss(Path("M50 84 C26 66 32 40 50 20 C68 40 74 66 50 84Z").Scaled(1, 0.86f).Moved(0, 8).Turned(turn * 0.78f, 50, 82), Rose.Lighter(0.4f - Math.Abs(turn) / 180f), 10),
            Gold(Oval(50, 76, 8, 6), 4),
        ],
    };

    /// <summary>
    /// Nine plumes stand 27 degrees apart, listed from 108 on either side down to 0, so the upright
    /// one lies on top. SelectMany keeps each plume's four forms together, so a nearer plume covers
    /// the whole of the one behind it.
    /// </summary>
    static Form[] Peacock() =>
    [
        .. new[] { 108, -108, 81, -81, 54, -54, 27, -27, 0 }.SelectMany(Plume),
        Gloss(Oval(50, 74, 25, 22), "#B8C81E", 8),
        Gloss(Tube("M50 30 L50 19 M47 30 L42 21", 1.6f).With(Oval(50, 18, 2.8f), Oval(41, 20, 2.8f)).Mirrored(), "#FFE05A", 1),
        Gloss(Path("M50 27 C62 27 63 40 58 48 C56 58 68 68 66 84 C64 100 36 100 34 84 C32 68 44 58 42 48 C37 40 38 27 50 27Z"), Blue, 10),
        .. Faces.Eye(45, 37, 4),
        .. Faces.Eye(55, 37, 4),
        Gloss(Path("M45.5 42 L54.5 42 L50 52Z"), Marigold, 2),
    ];

    /// <summary>
    /// All four layers turn about the same point, (50, 57); a different pivot for one would slide
    /// the eye off its feather.
    /// </summary>
    static Form[] Plume(int turn) =>
    [
        Gloss(Path("M50 60 C40 44 38 30 38 18 C40 2 60 2 62 18 C62 30 60 44 50 60Z").Scaled(1, 0.92f).Moved(0, 4).Turned(turn, 50, 57), "#0E9A62", 5),
        Gold(Oval(50, 21, 7.5f, 9).Turned(turn, 50, 57), 2, false),
        Flat(Oval(50, 22, 5.2f, 6.2f).Turned(turn, 50, 57), "#22D0E8"),
        Flat(Oval(50, 23, 3, 3.6f).Turned(turn, 50, 57), "#14208A"),
    ];

    /// <summary>
    /// Ears and tusks come before the head so that their roots are hidden. The trunk is joined to
    /// the head as one shape and curls to one side, so that shape is not mirrored.
    /// </summary>
    static Form[] Elephant() =>
    [
        Matte(Path("M34 24 C14 8 -2 22 2 44 C4 62 18 74 32 62Z").Mirrored(), "#8A92B4", 8),
        Matte(Path("M28 30 C16 20 7 30 9 44 C11 56 19 63 27 57Z").Mirrored(), "#F49AB4", 4, false),
        Gloss(Path("M34 60 C28 72 24 80 16 84 C28 88 40 78 43 64Z").Mirrored(), "#FFF6DC", 3),
        Matte(Oval(50, 40, 26, 29).With(Tube("M50 56 L50 80 C50 96 68 96 70 84", 15)), "#A4ACCC", 12),
        Flat(Tube("M44 62 L50 66 L56 62 M44 76 L50 80 L56 76", 2.4f), Rose),
        Flat(Tube("M44 69 L50 73 L56 69", 2.4f), Marigold),
        Gloss(Path("M28 22 C36 6 64 6 72 22 L50 44Z"), "#D8143C", 4),
        Gold(Tube("M28 22 L50 44 L72 22", 3.4f), 2),
        Gloss(Oval(50, 24, 5, 6.5f), "#22D0E8", 4),
        .. Faces.Eye(36, 44, 5),
        .. Faces.Eye(64, 44, 5),
    ];

    /// <summary>
    /// Drawn upright and tilted 40 degrees only by its entry in All. The pegs reach x 46 while the
    /// neck starts at 44, so their ends tuck beneath it. Of the strings, the one at 47.5 gains a
    /// twin at 52.5 and the one at 50 falls on itself, giving three.
    /// </summary>
    static Form[] Sitar() =>
    [
        Gloss(Oval(59, 17, 9), "#B8481A", 7),
        Gold(Tube("M37 9 L46 9 M37 17 L46 17 M38 34 L46 34 M38 42 L46 42", 4), 2),
        Gloss(Oval(50, 77, 23, 20), "#D8641A", 14),
        Matte(Oval(50, 77, 17, 14.5f), "#FFC864", 3, false),
        Gloss(Box(44, 2, 12, 66, 3), "#7A2A14", 3),
        Gold(Tube("M45 24 L55 24 M45 32 L55 32 M45 40 L55 40 M45 48 L55 48 M45 56 L55 56", 1.5f), 1, false),
        Flat(Oval(39, 76, 3.2f, 5).Mirrored(), Rose),
        Gloss(Box(43, 80, 14, 5, 1.5f), "#FFF6DC", 2),
        Flat(Tube("M47.5 6 L47.5 82 M50 6 L50 82", 0.7f).Mirrored(), "#FFFFFF"),
    ];

    static Form[] Gates()
    {
        // One path serves as the blue fill, the limit that trims the bars and the line of the gold
        // rim, so the three always agree. The bars start above the arch on purpose-made excess
        // that Within cuts away.
        var opening = Path("M22 98 L22 46 C22 32 42 30 50 18 C58 30 78 32 78 46 L78 98Z");
        return
        [
            Matte(Path("M14 98 L14 34 C20 18 40 16 50 3 C60 16 80 18 86 34 L86 98Z"), Rose, 5),
            Matte(Box(3, 32, 14, 66, 2).Mirrored(), "#FFC0D0", 4),
            Gold(Path("M10 8 C14 18 20 20 19 27 L17 33 L3 33 L1 27 C0 20 6 18 10 8Z").Mirrored(), 4),
            Gloss(opening, "#0E7AC8", 4),
            Gold(opening.Within(Tube("M31 20 L31 98 M40 20 L40 98 M50 16 L50 98 M20 48 L50 48 M20 88 L50 88", 3).Mirrored()).With(Tube(opening, 3.4f)), 2),
            Gold(Oval(50, 67, 11), 4),
            Gloss(Oval(50, 67, 6), "#0E9A62", 4),
        ];
    }
}
