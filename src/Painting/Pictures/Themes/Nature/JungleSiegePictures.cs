/*
 * Assembles the pictures of a jungle battle: a monkey at its catapult, other animals, and the
 * coconuts, fruit and scenery around them. The table holds a delegate per name, and invoking it
 * returns a newly built array of forms. There are no private helpers here, so each entry spells
 * out its own layers and borrows shared pieces from Things, Faces and Beast. Layers run from back
 * to front, and many joins rely on a later form hiding the end of an earlier one. Paired features
 * are drawn on one side and mirrored about x 50, so moving the half moves its twin the opposite
 * way.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>The jungle's beasts at war with coconuts.</summary>
static class JungleSiegePictures
{
    /// <summary>
    /// The catapult's cup follows the coconut and hides it below y 25, which makes it look held.
    /// The gorilla calls Faces twice because its stern eyes and fierce mouth need different moods.
    /// Bananas turn by 24, 0 and -24 about (68,16), which the move shifts to (78,14), under the
    /// stem box that comes last; they darken by 0.12, 0.06 and 0, so the rear one is deepest. The
    /// frog's eye bumps, red eyes and pupils share the centre (28,22) and must move together. The
    /// leaf's notches are cut before mirroring, so both halves get them.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["monkeycatapult"] = () =>
        [
            Gloss(Tube("M30 84 L84 30", 8), "#B8C83A", 4),
            Matte(Oval(84, 18, 14), "#6A3A1A", 11),
            Flat(Oval(80, 14, 2).With(Oval(88, 14, 2), Oval(84, 21, 2)), "#24100A"),
            Gloss(Path("M67 25 L100 25 C98 40 70 40 67 25Z"), "#E0B040", 4),
            Matte(Tube("M24 70 C2 72 0 50 8 48", 5).With(Oval(34, 62, 15, 17), Tube("M42 60 L58 56", 7)), "#8A4E24", 7),
            .. new Beast { Fur = "#8A4E24", Pale = "#F6C898", Ears = Ears.Sideways, Snout = Snout.Monkey, Mood = Mood.Laughing }.Bodies().Placed(35, 28, 66),
            Gloss(Tube("M18 18 C28 12 42 12 52 18", 5), "#E8202A", 2),
            Gloss(Tube("M8 80 L92 80 M62 80 L70 56 L80 80", 8), "#6AB02A", 4),
            Flat(Tube("M40 77 L40 83 M52 77 L52 83", 1.6f), "#2A5A10"),
            .. Things.Wheel("#6A3A1A", "#E0B040", 6).Placed(22, 86, 28),
            .. Things.Wheel("#6A3A1A", "#E0B040", 6).Placed(78, 86, 28),
        ],
        ["siegegorilla"] = () =>
        [
            Matte(Path("M0 100 C0 66 20 58 50 58 C80 58 100 66 100 100Z"), "#34343F", 12),
            Matte(Oval(17, 46, 7, 9).Mirrored(), "#8A8494", 4),
            Matte(Path("M50 2 C66 2 82 24 82 52 C82 78 66 88 50 88 C34 88 18 78 18 52 C18 24 34 2 50 2Z"), "#42424F", 16),
            Matte(Oval(39, 42, 15, 13).Mirrored().With(Oval(50, 66, 25, 19)), "#A8A0B0", 9, false),
            .. Faces.Eyes(50, 42, 44, Mood.Stern, "#C8701A"),
            Gloss(Oval(50, 56, 12, 7), "#5A5464", 5),
            Flat(Oval(45, 57, 3, 2.4f, 25).Mirrored(), "#14101A"),
            .. Faces.Mouth(50, 72, 34, Mood.Fierce),
            Matte(Path("M24 26 C24 -6 76 -6 76 26 L66 22 L58 27 L50 22 L42 27 L34 22Z"), "#8A5022", 9),
            Gloss(Oval(72, 6, 15, 5, -30), "#4AC02A", 3),
        ],
        ["siegetoucan"] = () =>
        [
            Gloss(Path("M16 70 L8 100 L28 98 L32 72Z"), "#22222E", 4),
            Matte(Tube("M2 88 L76 82", 7), "#8A5428", 3),
            Gloss(Oval(78, 78, 14, 6, -25), "#3AB02A", 3),
            Gloss(Path("M34 8 C54 8 56 30 54 48 C52 72 42 84 28 84 C8 82 8 56 12 36 C14 18 22 8 34 8Z"), "#26263A", 12),
            Gloss(Path("M36 14 C52 14 55 30 53 52 C46 62 32 56 28 40 C26 26 28 16 36 14Z"), "#FFE84A", 7, false),
            Gloss(Path("M50 30 L92 38 C80 46 62 46 50 42Z"), "#F0601A", 4),
            Gloss(Path("M48 12 C76 4 100 18 98 44 C86 32 64 32 50 33Z"), "#FF9A14", 8),
            Gloss(Path("M86 17 C95 23 99 33 98 44 C94 40 90 38 84 36Z"), "#D0142C", 3, false),
            Flat(Oval(38, 25, 8.5f), "#2AB8F0"),
            .. Faces.Eye(38, 25, 5.5f),
            Gloss(Oval(28, 85, 4, 6).With(Oval(40, 84, 4, 6)), "#2AB8F0", 3),
        ],
        ["siegebananas"] = () =>
        [
            .. new[] { -24, 0, 24 }.Select(turn =>
                Gloss(Path("M72 16 C88 52 62 88 16 82 L14 75 C46 68 62 48 64 16Z").Turned(-turn, 68, 16).Moved(10, -2), "#FFD824".Darker(0.06f - turn / 400f), 8)),
            Matte(Box(70, 2, 16, 18, 4), "#6A8A22", 4),
        ],
        ["siegefrog"] = () =>
        [
            Gloss(Oval(16, 70, 12, 20, -20).Mirrored(), "#2A9A2A", 8),
            Gloss(Oval(50, 68, 26, 24), "#4ACC2A", 14),
            Matte(Oval(50, 74, 15, 16), "#F4F8B8", 8, false),
            Gloss(Oval(20, 93, 5).With(Oval(30, 95, 5), Oval(39, 92, 5), Oval(30, 87, 7)).Mirrored(), "#FF8A14", 4),
            Gloss(Oval(50, 42, 37, 22).With(Oval(28, 22, 16).Mirrored()), "#4ACC2A", 13),
            Gloss(Oval(28, 22, 11.5f).Mirrored(), "#F0201E", 8),
            Flat(Oval(28, 22, 3.2f, 8).Mirrored(), "#120808"),
            .. Faces.Mouth(50, 47, 42),
        ],
        ["siegecoconut"] = () =>
        [
            .. Things.Flames().Placed(50, 42, 90),
            Matte(Oval(50, 60, 31), "#7A421C", 22),
            Flat(Tube("M26 58 C28 70 32 76 38 82 M74 58 C72 70 68 76 62 82", 1.6f), "#4A240C"),
            Flat(Oval(41, 52, 5, 6).Mirrored().With(Oval(50, 66, 5)), "#24100A"),
        ],
        ["siegefalls"] = () =>
        [
            Matte(Path("M22 100 L26 8 L44 2 L72 6 L80 100Z"), "#4A6A48", 10),
            Gloss(Path("M41 4 L59 4 C62 30 63 70 65 98 L35 98 C37 70 38 30 41 4Z"), "#8ADCF4", 5, false),
            Flat(Tube("M45 10 L43 50 M50 30 L50 84 M55 8 L57 60 M41 62 L40 92 M59 68 L60 92", 1), "#FFFFFF"),
            .. Things.Cloud().Placed(50, 96, 44),
        ],
        ["siegeleaf"] = () =>
        [
            Gloss(Path("M50 0 C76 16 92 40 86 66 C82 86 62 96 50 100Z").Without(Tube("M92 40 L68 50 M92 68 L68 72", 3)).Mirrored(), "#2A9A30", 14),
            Flat(Tube("M50 10 L50 96 M50 44 L68 26 M50 66 L74 56 M50 86 L70 80", 1.8f).Mirrored(), "#A8E860"),
        ],
    };
}
