/*
 * Pictures fire, air, earth and water as a quartered stone, as spirits with faces and as floating
 * islands. Each picture is a function in the table, and builds its forms only when invoked. Wave,
 * gust, boulder and island are helpers drawn at full size, which the entries scale down and
 * combine, while flames and clouds come from Things. The same wave, for instance, is a badge on
 * the stone, the body of a spirit and the sea on an island.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>The four elements: their stone, their spirits and their floating islands.</summary>
static class QuarteredStonePictures
{
    /// <summary>
    /// "quarteredstone" clips one disc with four boxes that stop at 48 and start again at 52, which
    /// leaves a cross 4 wide between the quarters. Fire is top left, air top right, earth bottom
    /// left and water bottom right, and "aetherorb" keeps that layout. "gustspirit" is centred on x
    /// = 42, so its cheeks are mirrored there: 27 becomes 2 × 42 - 27 = 57. Flames and wave come
    /// before their island so that the ground covers their base, but the waterfall comes after it
    /// to run down the rock.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["quarteredstone"] = () =>
        [
            Matte(Oval(50, 50, 49), "#A8A490", 8),
            Gloss(Oval(50, 50, 42).Within(Box(0, 0, 48, 48)), "#C81E14", 5), Gloss(Oval(50, 50, 42).Within(Box(52, 0, 48, 48)), "#D8ECF8", 5),
            Gloss(Oval(50, 50, 42).Within(Box(0, 52, 48, 48)), "#4A9A2A", 5), Gloss(Oval(50, 50, 42).Within(Box(52, 52, 48, 48)), "#1458D0", 5),
            .. Things.Flames("#FFA014", "#FFF06A").Placed(32, 31, 30), .. Gust("#4A7AA8").Placed(68, 32, 28),
            .. Boulder().Placed(32, 67, 25), .. Wave().Placed(68, 67, 27), Gold(Oval(50, 50, 7), 5),
        ],
        ["flamespirit"] = () =>
        [
            .. Things.Flames("#F0300A", "#FF8A14").Placed(50, 50, 104),
            Gloss(Path("M50 30 C60 44 76 52 74 72 C72 96 28 96 26 72 C24 54 42 46 50 30Z"), "#FFD23A", 14, false),
            .. Faces.Eyes(50, 64, 40, Mood.Fierce, "#D8300A", "#8A1404"), .. Faces.Mouth(50, 81, 22, Mood.Laughing),
        ],
        ["wavespirit"] = () =>
        [
            .. Wave().Placed(50, 50, 102), .. Faces.Face(40, 64, 38),
            Gloss(Oval(88, 56, 4, 5).With(Oval(78, 62, 3, 4)), "#9AE8FF", 3),
        ],
        ["gustspirit"] = () =>
        [
            .. Things.Cloud("#F0F8FF").Placed(42, 40, 88), Gloss(Oval(42, 50, 29, 27), "#F0F8FF", 16, false),
            .. Faces.Eyes(42, 42, 38, Mood.Stern, "#3AA8E8", "#6A88A8"), Flat(Oval(27, 57, 7, 5).Mirrored(42), "#FFB8C8"), Flat(Oval(45, 61, 4.4f, 5), "#2A4468"),
            .. Gust("#8ADCF8").Placed(74, 73, 52, turn: 18),
        ],
        ["rockspirit"] = () =>
        [
            Matte(Oval(15, 80, 15, 17).Mirrored(), "#7A6650", 9),
            Matte(Path("M26 14 L70 10 L86 36 L82 78 L64 94 L34 94 L17 76 L14 38Z").Softened(4), "#A08868", 16),
            Gloss(Path("M14 36 C10 16 26 4 48 6 C70 0 90 14 86 34 C78 26 74 34 66 25 C58 32 52 24 46 28 C36 20 28 34 14 36Z"), "#58B02A", 7),
            .. Faces.Eyes(50, 50, 50, Mood.Stern, "#3AD84A", "#4A3A28"), Matte(Path("M46 52 L54 52 L59 68 L41 68Z"), "#8A7254", 4),
            Flat(Tube("M34 80 L44 77 L56 80 L66 77 M76 58 L70 66 L75 72", 3), "#3A2A1A"), .. Things.Blossom("#FFFFFF", "#FFC81E").Placed(70, 13, 20),
        ],
        ["aetherorb"] = () =>
        [
            Gold(Star(50, 50, 52, 30, 8), 4), Gloss(Oval(50, 50, 35), "#B02AE8", 24), Flat(Star(50, 50, 26, 6, 4), "#FFE8FF"),
            Gloss(Oval(22, 22, 9), "#F0300A", 7), Gloss(Oval(78, 22, 9), "#E8F4FF", 7), Gloss(Oval(22, 78, 9), "#58B02A", 7), Gloss(Oval(78, 78, 9), "#1A78F0", 7),
        ],
        ["risingrune"] = () =>
        [
            Gold(Oval(50, 50, 47), 5), Gloss(Oval(50, 50, 40), "#0E4A2A", 10),
            Gloss(Path("M50 4 L86 46 L64 46 L64 88 L36 88 L36 46 L14 46Z").Softened(2), "#7AF03A", 9),
        ],
        ["fireisle"] = () => [.. Things.Flames().Placed(50, 27, 56), .. Isle("#4A3034", "#F0500A")],
        ["windisle"] = () => [.. Isle("#8A94A8", "#F4F8FF"), .. Things.Cloud().Placed(34, 26, 48), .. Gust("#FFFFFF").Placed(68, 28, 46)],
        ["waterisle"] = () => [.. Wave().Placed(50, 28, 52), .. Isle("#4A5A7A", "#1A9AF0"), Gloss(Tube("M72 56 C78 66 77 80 77 96", 7), "#8AE0FF", 3)],
        ["earthisle"] = () =>
        [
            .. Isle("#9A6A3A", "#58B82A"), Matte(Path("M46 22 L54 22 L57 52 L43 52Z"), "#7A4A22", 3), .. Boulder().Placed(76, 45, 20),
            Gloss(Oval(50, 16, 17, 14).With(Oval(33, 27, 14, 11), Oval(67, 27, 14, 11), Oval(50, 28, 14, 9)), "#2E9A32", 9),
            Gloss(Oval(36, 26, 3).With(Oval(52, 14, 3), Oval(64, 28, 3)), "#FF4A2A", 2, false),
        ],
    };

    /// <summary>
    /// The ground oval spans x 4 to 96 at y = 54, just enough to cover the rock's flat top from 5
    /// to 95, so it has to come last. The cracks take a darker tone of the rock colour passed in,
    /// and so suit whatever rock the caller chooses.
    /// </summary>
    static Form[] Isle(string rock, string ground) =>
    [
        Matte(Path("M5 54 L95 54 L84 72 L72 76 L62 90 L50 99 L40 84 L28 82 L18 68Z").Softened(1.5f), rock, 12),
        Flat(Tube("M30 62 L36 74 M52 66 L50 86 M72 62 L66 72", 2), rock.Darker(0.35f)), Gloss(Oval(50, 54, 46, 8), ground, 6),
    ];

    /// <summary>
    /// The white foam is a second path laid along the crest of the blue one, so both need changing
    /// if the wave's outline moves.
    /// </summary>
    static Form[] Wave() =>
    [
        Gloss(Path("M6 92 C-2 50 18 8 56 8 C80 8 94 24 90 42 C82 32 68 34 66 48 C64 68 80 80 97 78 C96 98 40 99 6 92Z"), "#1A86F0", 18),
        Gloss(Path("M16 32 C26 6 60 -2 82 12 C96 22 98 38 90 47 C88 36 82 40 78 31 C72 36 66 32 64 25 C56 31 50 27 48 21 C40 30 34 28 32 25 C28 32 22 34 16 32Z"), "#E8FAFF", 5),
    ];

    /// <summary>
    /// Three strokes share one tube and so one colour. The caller picks it to stand out: the
    /// stone's pale quarter gets a dark blue, the windy island white.
    /// </summary>
    static Form[] Gust(string colour) =>
    [
        Gloss(Tube("M6 36 L52 36 C74 36 72 8 54 12 M10 54 L76 54 C100 54 98 26 82 30 M6 72 L56 72 C78 72 76 98 58 92", 9), colour, 4),
    ];

    /// <summary>
    /// The flat, darker facet starts just under the stone's peak, at (44, 14) against (44, 10), and
    /// stays inside the outline, which Softened has rounded.
    /// </summary>
    static Form[] Boulder() =>
    [
        Matte(Path("M4 88 L18 40 L44 10 L70 26 L96 88Z").Softened(4), "#B8A488", 10), Flat(Path("M44 14 L68 28 L91 85 L56 85Z"), "#7A6650"),
    ];
}
