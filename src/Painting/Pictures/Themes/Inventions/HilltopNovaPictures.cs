/*
 * Builds an observatory and the sights of its sky, each from a function in All that runs on
 * request. The two giant stars share one drawing, Giant, and differ only in the three colours
 * passed to it. The other entries are listed directly as forms, back to front. Tilted objects are
 * laid out level and then turned, so the parts of one object must share the angle and the pivot.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>An observatory, and what is seen from it.</summary>
static class HilltopNovaPictures
{
    /// <summary>
    /// Each piece of the telescope's barrel is turned by -28 degrees about (50, 42); a piece with
    /// another pivot would slide out of line, while the tripod stays unturned. The planet's ring is
    /// painted whole, then its lower half again over the globe. Here the clipping comes before the
    /// turn, so the clip box stays level, and the stripes are likewise cut to radius 31 first. The
    /// dome's dark slit lies between the dome and the telescope, so the tube seems to come out of
    /// it.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["novaburst"] = () =>
        [
            Gloss(Star(50, 50, 46, 22, 12, -75), "#B84AF0", 4), Gloss(Star(50, 50, 53, 17, 8), "#FFB81E", 5),
            Gloss(Tube(Oval(50, 50, 47, 14, -22), 3.6f), "#8AE8FF", 2),
            Gloss(Star(50, 50, 33, 15, 12), "#FFF0A0", 6, false), Flat(Oval(50, 50, 13), "#FFFFFF"),
        ],
        ["bluegiant"] = () => Giant("#1A5AF0", "#4AB8FF", "#D8F6FF"),
        ["redgiant"] = () => Giant("#B80E1E", "#FF4A1E", "#FFC86A"),
        ["brasstelescope"] = () =>
        [
            Matte(Tube("M50 56 L28 96 M50 56 L72 96 M50 56 L50 94", 5), "#A8622A", 3), Steel(Oval(50, 56, 8), 4),
            Gold(Box(2, 37, 24, 9, 2).Turned(-28, 50, 42), 3), Gloss(Box(20, 32, 36, 19, 2).Turned(-28, 50, 42), "#F4F0E4", 8),
            Gloss(Box(50, 28, 40, 27, 2).Turned(-28, 50, 42), "#D8283A", 11),
            Gold(Box(47, 27, 6, 29, 2).With(Box(84, 25, 9, 33, 3)).Turned(-28, 50, 42), 3), Gloss(Oval(94, 41.5f, 4, 14).Turned(-28, 50, 42), "#9AE8FF", 3),
            Flat(Star(20, 18, 12, 3, 4), "#FFF0A0"),
        ],
        ["novaplanet"] = () =>
        [
            Gloss(Tube(Oval(50, 50, 47, 14), 7).Turned(-20), "#FFE0A0", 3), Gloss(Oval(50, 50, 32), "#1EC0A0", 22),
            Flat(Box(0, 28, 100, 5).With(Box(0, 40, 100, 7), Box(0, 72, 100, 4)).Within(Oval(50, 50, 31)).Turned(-20), "#0E8A80"),
            Gloss(Tube(Oval(50, 50, 47, 14), 7).Within(Box(-10, 50, 120, 50)).Turned(-20), "#FFE0A0", 3, false),
        ],
        ["novamoon"] = () =>
        [
            Gloss(Oval(48, 50, 44).Without(Oval(68, 40, 36)), "#E4E8F8", 12),
            Flat(Oval(18, 50, 5, 6).With(Oval(32, 74, 6, 5), Oval(54, 84, 4, 3), Oval(22, 32, 3)), "#98A4D0"), Gold(Star(70, 40, 19, 8, 5), 4),
        ],
        ["hilldome"] = () =>
        [
            Matte(Box(12, 58, 76, 38, 2), "#C8885A", 5), Gloss(Path("M10 58 C10 4 90 4 90 58Z"), "#E8F0FF", 20),
            Flat(Path("M48 18 C58 17 64 19 70 23 C77 34 78 46 78 58 L58 58 C58 42 56 28 48 18Z"), "#141A58"),
            Gold(Tube("M64 46 L86 16", 11), 5), Gloss(Oval(88, 13, 8, 4, 36), "#9AE8FF", 3), Gloss(Box(6, 55, 88, 8, 3), "#2A5AD8", 3),
            Gloss(Path("M42 96 L42 78 C42 66 58 66 58 78 L58 96Z").With(Box(21, 70, 11, 13, 4).Mirrored()), "#FFD85A", 3), Flat(Star(14, 14, 11, 3, 4), "#FFF0A0"),
        ],
    };

    /// <summary>
    /// The corona's inner radius, 38, equals that of the ball painted over it, so only the spikes
    /// out to 52 show; a larger ball needs a larger star. The hot colour is used for the surface
    /// streaks alone, and the white glint is the same for every star.
    /// </summary>
    static Form[] Giant(string corona, string ball, string hot) =>
    [
        Gloss(Star(50, 50, 52, 38, 18).Softened(1), corona, 5), Gloss(Oval(50, 50, 38), ball, 28),
        Flat(Tube("M24 58 C32 52 38 66 48 60 M54 74 C62 76 70 70 72 62 M58 44 C64 38 70 48 78 44", 3), hot), Flat(Star(38, 36, 20, 4, 4), "#FFFFFF"),
    ];
}
