/*
 * Produces the high-mountain pictures, from a tiger's face and a yak to a shrine, a gong and a
 * line of flags. A name in the table leads to a delegate that assembles its array of forms on each
 * call, with no state kept between calls. Animal heads come from a Beast configured by its
 * initialiser and turned into forms by Bodies, while the other subjects are composed from shapes
 * directly. Repeated parts such as roofs, petals and flags are generated from small arrays whose
 * order is also the painting order, back to front.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>The beasts and treasures of the highest mountains.</summary>
static class HighPassPictures
{
    /// <summary>
    /// The shrine's lower roof is laid first; the upper one lands at y 50 - 12 × 2.3 = 22.4 with
    /// size 74. Lotus petals go from the outermost, turned 72, to the upright one, paling from the
    /// plain pink to 0.8 lighter. Scaling by 0.76 and moving by 19.44 brings that outer petal's
    /// foot from 82 to 81.76, beside the pivot at 82, so petals meet at one point. Flags follow the
    /// string's sag: tops at 57.4, 61.6, 63, 61.6, 57.4, where the 2 is the middle index of five,
    /// so another flag needs new numbers.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["whitepaw"] = () =>
        [
            Matte(Star(50, 54, 51, 40, 14).Softened(3).Within(Box(0, 34, 100, 66)), "#DCE6F6", 8),
            .. new Beast { Fur = "#F8FAFF", Pale = "#FFFFFF", Second = "#1A1C2C", Iris = "#2AA8F0", Markings = Markings.Stripes, Mood = Mood.Fierce }.Bodies().Placed(50, 46, 104),
            Gloss(Oval(82, 86, 16, 13), "#F8FAFF", 8),
            Flat(Oval(82, 91, 6, 4.5f).With(Oval(72, 85, 2.8f), Oval(78, 80, 2.8f), Oval(86, 80, 2.8f), Oval(92, 85, 2.8f)), "#E8788A"),
        ],
        ["passshrine"] = () =>
        [
            Matte(Box(10, 88, 80, 10, 2), "#B8BCD0", 3),
            Matte(Box(20, 60, 60, 29).With(Box(31, 30, 38, 22)), "#FFF4E0", 4),
            Matte(Box(42, 68, 16, 21, 3), "#8A1428", 2),
            Gloss(Box(26, 68, 9, 11, 2).With(Box(38, 37, 8, 9, 2)).Mirrored(), "#FFC83A", 2),
            Gold(Tube("M50 3 L50 16", 4), 2),
            .. new[] { (Y: 0f, Size: 1f), (Y: -12f, Size: 0.74f) }.SelectMany(roof => new[]
            {
                Gloss(Path("M2 54 Q18 58 28 46 L72 46 Q82 58 98 54 Q94 65 82 65 L18 65 Q6 65 2 54Z"), "#C81E34", 5),
                Matte(Path("M20 53 L28 44 L72 44 L80 53 Q70 57 60 52 Q50 58 40 52 Q30 57 20 53Z"), "#FFFFFF", 3),
            }.Placed(50, 50 + roof.Y * 2.3f, 100 * roof.Size)),
        ],
        ["passyak"] = () =>
        [
            Matte(Path("M50 20 C82 18 92 50 94 90 L84 82 L80 98 L68 88 L62 100 L50 92Z").Mirrored(), "#3A2A28", 10),
            .. new Beast { Fur = "#5E4034", Pale = "#D8B8A0", Ears = Ears.Sideways, Snout = Snout.Cow, Horns = Horns.Bull }.Bodies().Placed(50, 48, 98),
            Matte(Path("M26 40 C24 12 76 12 74 40 L65 34 L59 42 L50 33 L41 42 L35 34Z"), "#F0E6D8", 5),
            Gloss(Path("M10 46 L18 68 L2 68Z").Mirrored(), "#D0142C", 3),
            Gold(Oval(10, 47, 4).Mirrored(), 3),
        ],
        ["passgong"] = () =>
        [
            Gloss(Box(8, 14, 9, 82, 2).With(Box(2, 90, 22, 8, 3)).Mirrored(), "#A01428", 4),
            Flat(Tube("M38 18 L42 34", 2.4f).Mirrored(), "#F0D8A0"),
            Gloss(Path("M0 4 C20 12 80 12 100 4 L95 20 L5 20Z"), "#C81E30", 5),
            Gold(Oval(50, 59, 31), 6),
            new(Oval(50, 59, 22), Finish.Metal, Ramp.Bronze, 4, false),
            Gold(Oval(50, 59, 10), 9),
            Matte(Tube("M70 76 L92 98", 5), "#6A3A1A", 2),
            Matte(Oval(70, 76, 9), "#F4F0E8", 7),
        ],
        ["snowlotus"] = () =>
        [
            Gloss(Oval(28, 82, 26, 10, 8).Mirrored(), "#1E9A6A", 6),
            .. new[] { 72, 46, 22, 0 }.Select(turn =>
                Gloss(Path("M50 82 C30 62 34 34 50 12 C66 34 70 62 50 82Z").Scaled(1, 1 - turn / 300f).Moved(0, turn * 0.27f).Turned(turn, 50, 82).Mirrored(), "#FF9AC0".Lighter(0.8f - turn / 90f), 8)),
            Gold(Oval(50, 72, 10, 8), 6),
        ],
        ["passcrane"] = () =>
        [
            Matte(Tube("M44 66 L44 98 L54 98 M52 66 L66 80 L48 84", 2.8f), "#E08A2A", 1),
            Gloss(Path("M28 48 L0 70 L14 68 L8 80 L36 66Z"), "#22222E", 4),
            Gloss(Path("M16 58 C30 36 66 38 72 52 C70 72 36 76 16 58Z"), "#FAFAFF", 10),
            Gloss(Path("M56 52 C52 24 30 10 6 6 L14 20 L6 22 L18 34 L12 38 L28 46 L26 52Z"), "#E4ECFA", 6),
            Gloss(Tube("M67 52 C84 40 58 30 68 14", 8), "#22222E", 4),
            Gold(Path("M76 8 L100 18 L76 17Z"), 2),
            Gloss(Oval(71, 12, 8.5f, 7.5f), "#FAFAFF", 5),
            Gloss(Oval(70, 6, 6, 3.4f), "#E8101E", 3),
            Flat(Oval(73, 12.5f, 1.7f), "#120808"),
        ],
        ["flagpeak"] = () =>
        [
            Gloss(Oval(74, 24, 18), "#F0402A", 10),
            Matte(Path("M0 92 L30 34 L38 44 L52 8 L100 92Z"), "#4A5A8A", 10),
            Matte(Path("M52 8 L72 43 L62 39 L56 52 L48 40 L38 44Z").With(Path("M30 34 L38 44 L32 54 L28 48 L20 53Z")), "#FFFFFF", 4, false),
            Flat(Tube("M2 54 C30 66 70 66 98 54", 1.6f), "#F4E8C8"),
            .. new[] { "#1C6CF0", "#FFFFFF", "#E8202A", "#2AB04A", "#FFD02A" }.Select((colour, i) =>
                Matte(Box(6 + i * 18.5f, 63 - (i - 2) * (i - 2) * 1.4f, 14, 15), colour, 2)),
        ],
    };
}
