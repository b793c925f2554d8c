/*
 * Draws a volcano in several states, with props from its island, as arrays of forms laid out on a
 * square of about 100 units. A caller looks up a name in the table and invokes the stored
 * delegate, which builds a new array on that call. Entries either list their forms directly or
 * combine the private helpers with shared ones from Things and Faces. Array order is back to
 * front, so moving an element changes what covers what.
 */
using SkiaSharp;
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>The volcano and its island.</summary>
static class GrumblingPeakPictures
{
    /// <summary>
    /// The index initialiser overwrites on a repeated key, so a duplicated name silently replaces
    /// the earlier picture instead of throwing. In "grumblingpeak" the flames come first, so the
    /// summit hides their base, and mountain and lava are placed as one group to keep the lava on
    /// the crater. Composing.Placed is called as a plain static method there because a bare
    /// collection expression has no type to hang an extension call on.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["calmpeak"] = () => Peak(Mood.Stern),
        ["ragingpeak"] = () => [.. Peak(Mood.Fierce), .. Lava()],
        ["grumblingpeak"] = () => [.. Things.Flames().Placed(50, 21, 46), .. Composing.Placed([.. Peak(Mood.Stern), .. Lava()], 50, 56, 98)],
        ["lavabomb"] = () => [.. Things.Flames().Placed(50, 46, 104), .. Ember().Placed(50, 66, 58)],
        ["peakember"] = Ember,
        ["shoreiguana"] = () =>
        [
            Gloss(Path("M56 30 L50 14 L44 28 L34 16 L32 32 L20 26 L22 42 L8 42 L16 56 L40 50Z"), "#FF7A14", 3),
            Gloss(Tube("M24 60 C2 72 8 96 34 94 C52 93 58 88 74 94", 8), "#1EA878", 4),
            Gloss(Path("M62 46 C60 68 80 68 84 46Z"), "#FFB414", 6),
            Gloss(Oval(42, 54, 28, 19, -32).With(Path("M52 30 C62 14 86 20 97 34 C100 46 80 52 56 52Z")), "#3AC84A", 13),
            Gloss(Tube("M52 58 L58 72 L70 78 M58 72 L60 81 M28 66 L36 76 L46 82 M36 76 L34 84", 6), "#2EB05A", 3),
            Flat(Tube("M26 48 L33 58 M35 41 L42 52 M45 36 L50 45", 3).With(Tube("M72 42 C80 44 90 42 96 38", 1.6f)), "#0E6A48"),
            .. Faces.Eye(73, 30, 7, "#C8480E"),
        ],
        ["obsidian"] = () =>
        [
            .. Shard().Placed(24, 64, 64, turn: -26), .. Shard().Placed(78, 62, 68, turn: 24), .. Shard().Placed(50, 46, 96),
            Gloss(Oval(50, 92, 40, 8), "#FF6A14", 5), Flat(Star(42, 28, 11, 2, 4, 0), "#FFFFFF"),
        ],
        ["hibiscus"] = () =>
        [
            Gloss(Oval(20, 80, 24, 11, -40).With(Oval(82, 80, 22, 10, 40)), "#1EA84A", 7),
            .. Things.Blossom("#FF2A5A", "#A0082E", 5).Placed(50, 47, 94),
            Gloss(Tube("M50 47 C58 36 68 28 78 22", 4), "#FFE0A0", 2), Gloss(Oval(80, 19, 4.4f).With(Oval(72, 18, 3.2f), Oval(82, 27, 3.2f)), "#FFD21E", 3),
        ],
        ["outrigger"] = () =>
        [
            Gloss(Path("M42 66 C22 44 20 20 28 2 C44 18 66 20 88 12 C80 38 62 56 42 66Z"), "#FFE8B8", 8),
            Flat(Tube("M31 34 C44 42 58 42 70 38", 6), "#E8401A"),
            Gloss(Path("M4 84 C16 76 22 88 34 82 C46 76 54 88 66 82 C78 76 86 86 98 80 L92 97 L10 97Z"), "#1EB8C8", 6),
            Matte(Path("M2 52 C14 68 84 68 98 52 C94 88 8 88 2 52Z"), "#B8601E", 7),
            Matte(Tube("M40 68 L30 88 M64 68 L56 88", 3.4f), "#E0A850", 2), Matte(Tube("M16 87 C30 92 58 92 72 87", 6), "#8A4214", 3),
        ],
    };

    /// <summary>
    /// Branches restart at a joint already used, so (50,34), (40,50) and (56,62) each occur twice;
    /// move both copies together or the crack comes apart.
    /// </summary>
    const string Cracks = "M44 16 L50 34 L40 50 L18 48 M40 50 L56 62 L50 84 M56 62 L70 50 L85 54 M50 34 L70 26";

    /// <summary>The lava that has run down from the crater.</summary>
    public static SKPath Stream => Path("M33 21 C40 16 60 16 67 21 C70 36 76 54 83 68 C84 76 77 76 75 68 C70 56 68 44 63 36 C61 42 56 42 55 34 C53 42 46 42 45 33 C42 40 38 38 37 35 C32 46 30 54 26 61 C23 68 18 66 20 59 C26 48 31 34 33 21Z");

    /// <summary>
    /// The mood goes to both eyes and mouth, which keeps the expression consistent. The crater is
    /// centred at (50,22) with a half-width of 17, giving edges at x 33 and 67, where Stream begins
    /// and ends.
    /// </summary>
    static Form[] Peak(Mood mood) =>
    [
        Matte(Path("M34 22 L66 22 C72 50 82 72 99 92 L1 92 C18 72 28 50 34 22Z").Softened(2), "#6E5660", 20),
        Gloss(Oval(50, 22, 17, 5), "#FF6A14", 3),
        .. Faces.Eyes(50, 54, 40, mood, "#F08A14", "#1E1218"), .. Faces.Mouth(50, 73, 28, mood),
        Gloss(Oval(11, 90, 11, 7).With(Oval(26, 93, 10, 5)).Mirrored(), "#1EA84A", 5),
    ];

    /// <summary>
    /// Must follow Peak under the same placement, since its coordinates are the crater's. The
    /// bright pool is 13 wide from the centre against the rim's 17, so 4 units of rim stay visible
    /// at either side.
    /// </summary>
    static Form[] Lava() =>
    [
        Gloss(Stream, "#FF7A0A", 4),
        Gloss(Oval(50, 22, 13, 3.4f), "#FFE23A", 2, false),
    ];

    /// <summary>
    /// Stroking Cracks twice, at 9 and then 3.6, leaves 2.7 units of orange on both sides of the
    /// yellow core; the reverse order would bury the core.
    /// </summary>
    static Form[] Ember() =>
    [
        Gloss(Star(50, 50, 52, 42, 11).Softened(2), "#FF5A0A", 8),
        Matte(Path("M30 16 L58 10 L84 30 L88 62 L66 88 L34 86 L12 60 L14 34Z").Softened(4), "#3A2228", 18),
        Flat(Tube(Cracks, 9), "#FF5A0A"), Flat(Tube(Cracks, 3.6f), "#FFE23A"),
    ];

    /// <summary>
    /// The two flat facets lie inside the dark outline and share the edge from (50,3) to (48,36),
    /// so that edge has to be changed in both.
    /// </summary>
    static Form[] Shard() =>
    [
        Gloss(Path("M50 0 L72 28 L66 98 L34 98 L28 30Z"), "#2A1E48", 3),
        Flat(Path("M50 3 L48 36 L46 96 L36 96 L30 31Z"), "#7A62C8"), Flat(Path("M50 3 L70 29 L48 36Z"), "#4A3A8A"),
    ];
}
