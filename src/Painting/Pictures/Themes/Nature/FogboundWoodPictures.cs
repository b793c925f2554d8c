/*
 * Builds the pictures of a misty wood, from the stag to the bellflower, as lists of forms kept
 * under names and made when called. Nearly everything is drawn in place, with beasts, flames,
 * faces and clouds taken from shared builders. Depth comes from the order of the list alone: what
 * is meant to look hidden or rooted stands before the form that covers it.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>The white stag, and what else shows between the trunks of a misty wood.</summary>
static class FogboundWoodPictures
{
    /// <summary>
    /// The stag's antlers start at (42, 36), inside the head outline, and are listed before it so
    /// that the head covers their roots. Each owl eye stacks circles of radius 17, 11 and 6; the
    /// pupil sits at x 36 instead of 35, so after mirroring both look 1 unit inwards yet stay
    /// within the iris. The bell's clapper comes before the flower but reaches down to y 81, below
    /// the hem at 72, so its lower part still shows. The moon's cloud is last, to drift across its
    /// face.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["fogstag"] = () =>
        [
            Gloss(Oval(50, 54, 45), "#1E7A6A", 6),
            Gold(Tube("M42 36 C30 28 12 26 5 4 M32 30 L34 6 M20 24 L20 2 M13 19 L2 24 M33 16 L42 8", 4.6f).Mirrored(), 3),
            Matte(Path("M36 70 L64 70 L72 94 C58 101 42 101 28 94Z"), "#DCE4EC", 9),
            Matte(Oval(23, 44, 15, 7, 22).Mirrored(), "#F8FAFF", 5),
            Matte(Oval(23, 44, 9, 3.4f, 22).Mirrored(), "#F0B8B0", 2, false),
            Matte(Path("M50 31 C66 31 71 42 69 54 C67 66 61 72 60 82 C58 91 42 91 40 82 C39 72 33 66 31 54 C29 42 34 31 50 31Z"), "#FFFFFF", 13),
            Gloss(Oval(40, 54, 4.6f, 5.4f, -20).Mirrored(), "#14202C", 4),
            Gloss(Path("M43 78 L57 78 L50 87Z").Softened(3), "#2A2A38", 3),
            Gold(Star(50, 43, 6, 2, 4), 2),
        ],
        ["fogowl"] = () =>
        [
            Matte(Tube("M6 92 L94 86", 8), "#6A4A2C", 4),
            Gloss(Path("M22 22 L16 2 L38 13 L62 13 L84 2 L78 22 C92 50 82 88 50 88 C18 88 8 50 22 22Z"), "#B8702A", 14),
            .. Matte(Oval(50, 68, 19, 19), "#FFE8B8", 8).Patterned(Pattern.Scales, "#D8A860", 9),
            Gloss(Oval(19, 62, 9, 22, -10).Mirrored(), "#7A4418", 6),
            Matte(Oval(35, 34, 17).Mirrored(), "#FFF6E0", 6),
            Gloss(Oval(35, 34, 11).Mirrored(), "#FFB414", 6),
            Gloss(Oval(36, 34, 6).Mirrored(), "#120C10", 5),
            Gold(Path("M44 42 L56 42 L50 56Z").With(Oval(40, 88, 6, 4).Mirrored()), 3),
        ],
        ["foglynx"] = () =>
        [
            Matte(Path("M18 50 L1 84 L18 78 L20 94 L40 84Z").Mirrored(), "#F4EEE0", 5),
            .. new Beast { Fur = "#D8A060", Ears = Ears.Pointed, Markings = Markings.Spots, Iris = "#5AD05A", Mood = Mood.Stern }.Bodies().Placed(50, 54, 92),
            Flat(Tube("M19 12 L15 1", 3.4f).Mirrored(), "#241810"),
        ],
        ["fogwisp"] = () =>
        [
            .. Things.Flames("#14B8D8", "#7AF8E0"),
            .. Faces.Face(50, 68, 38, Mood.Surprised),
            Gold(Star(12, 22, 9, 3, 4).With(Star(90, 34, 7, 2.4f, 4)), 2),
        ],
        ["fogstone"] = () =>
        [
            Matte(Path(Boulder), "#8A96A8", 14),
            Gloss(Path(Boulder).Within(Path("M0 0 L100 0 L100 44 C84 56 80 34 68 40 C58 46 54 28 44 34 C34 42 24 34 20 52 L0 56Z")), "#5AB02A", 6),
            Flat(Tube("M50 64 C56 64 56 56 49 56 C38 56 38 74 51 74 C66 74 68 56 60 50", 3.4f), "#FFE88A"),
            Matte(Box(80, 80, 7, 15, 3), "#FFF0D8", 2),
            Gloss(Path("M69 83 C70 66 97 66 98 83Z"), "#E8302A", 6),
        ],
        ["fogmoon"] = () =>
        [
            Gloss(Oval(50, 46, 44), "#FFE48A", 14),
            Flat(Oval(34, 30, 8).With(Oval(64, 24, 5), Oval(68, 46, 9)), "#F0C458"),
            .. Things.Cloud("#D8ECE8").Placed(44, 62, 84),
        ],
        ["fogbell"] = () =>
        [
            Matte(Tube("M18 96 C8 40 22 4 52 6 C60 7 62 12 62 20", 5), "#3A9A3A", 3),
            Gloss(Oval(22, 62, 20, 7, -60), "#5AC03A", 5),
            Gold(Oval(62, 72, 9), 7),
            Gloss(Path("M62 16 C84 16 80 48 96 66 L78 62 L70 72 L62 63 L54 72 L46 62 L28 66 C44 48 40 16 62 16Z").Softened(2), "#A05AF0", 12),
        ],
    };

    /// <summary>
    /// Used for the bare stone and again for the moss, which is this same outline cut by a wavy
    /// region. That region runs from x 0 to 100, wider than the stone, so the moss keeps to the
    /// stone's edge at the top and sides and only its lower border is its own. Reshape the stone
    /// here and the moss follows, but the spiral and the toadstool have fixed places and do not.
    /// </summary>
    const string Boulder = "M8 92 C4 60 18 14 46 8 C72 4 90 50 90 92Z";
}
