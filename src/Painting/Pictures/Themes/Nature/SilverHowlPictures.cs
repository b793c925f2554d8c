/*
 * Depicts wolves against the moon, along with the charms that go with them, as arrays of forms. A
 * caller picks a delegate from the table by name and invokes it to get a newly built array. Three
 * of the wolves are Beast heads that share pointed ears, a dog's snout and cheek markings, and
 * differ in colours, mood and surroundings; the howling one is drawn entirely from paths.
 * Backgrounds such as moons and neck fur come first, since later forms cover earlier ones.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>The wolves of the moonlit ridge, and their charms.</summary>
static class SilverHowlPictures
{
    /// <summary>
    /// Neck fur is a star cut by Within, which drops the points above the head. The dark wolf is
    /// placed at 82, against the she-wolf's 96, so the moon shows around him. Crescents are one
    /// oval cut by another: in the moonstone, radius 20 loses a radius 18 circle whose centre is 10
    /// away, leaving 20 + 10 - 18 = 12 at the thickest. The antler charm casts its angles to
    /// float[] because Select needs a typed source; its silver disc reaches y 73 and hides the
    /// feather tips starting at 71. In "spiritpaw" only the toes are mirrored, as the pad is
    /// already whole.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["howlingwolf"] = () =>
        [
            Gloss(Oval(50, 46, 46), "#FFF4C8", 10),
            Flat(Oval(20, 36, 7).With(Oval(82, 52, 6), Oval(36, 14, 4)), "#EAD8A0"),
            Matte(Path("M38 40 L16 32 L28 54Z"), "#3A4A80", 3),
            Matte(Path("M10 99 L18 84 L12 82 L24 66 L19 64 C28 50 34 38 48 30 L70 8 L78 14 L68 32 L84 25 L86 31 C76 42 72 48 73 58 L80 70 L75 70 L82 86 L76 85 L78 99Z"), "#5A6EB0", 12),
            Matte(Path("M84 31 C74 42 70 48 71 58 L77 69 L72 69 L78 84 L73 83 L74 98 L52 98 L56 86 L48 86 L56 72 L50 70 C56 50 66 40 84 31Z"), "#E8F0FF", 6, false),
            Matte(Path("M44 38 L24 24 L32 50Z"), "#6A80C4", 3),
            Gloss(Oval(74, 10, 5.4f, 4.4f, 35), "#14142A", 3),
            Flat(Tube("M48 40 C53 40 56 37 57 32", 2.6f), "#14142A"),
        ],
        ["shewolf"] = () =>
        [
            Matte(Star(50, 60, 46, 36, 13).Within(Box(0, 44, 100, 60)), "#B8CCF0", 8),
            .. new Beast { Fur = "#E8EEFA", Pale = "#FFFFFF", Iris = "#14A8F0", Ears = Ears.Pointed, Snout = Snout.Dog, Markings = Markings.Cheeks }.Bodies().Placed(50, 48, 96),
            Gloss(Oval(50, 27, 7).Without(Oval(53, 24, 6)), "#8A5AF0", 2),
        ],
        ["darkwolf"] = () =>
        [
            // the red moon lifts him off the dark reels, and tells him from the other wolves
            Gloss(Oval(50, 50, 49), "#FF6A1E", 8),
            Flat(Oval(16, 34, 6).With(Oval(85, 30, 5), Oval(50, 8, 4)), "#D84A0E"),
            Matte(Star(50, 62, 42, 31, 15).Within(Box(0, 42, 100, 60)), "#1E2856", 7),
            .. new Beast { Fur = "#3E4C88", Pale = "#D8E0F8", Iris = "#FFC81A", Ears = Ears.Pointed, Snout = Snout.Dog, Markings = Markings.Cheeks, Mood = Mood.Fierce }.Bodies().Placed(50, 52, 82),
        ],
        ["wolfcub"] = () =>
        [
            Matte(Path("M66 92 C96 92 100 66 92 52 C84 68 78 74 66 76Z"), "#9A8A80", 5),
            Matte(Oval(50, 78, 24, 20), "#B0A094", 10),
            Matte(Oval(36, 92, 11, 7).Mirrored(), "#FFF6EC", 4),
            .. new Beast { Fur = "#B8A494", Pale = "#FFF6EC", Iris = "#3AB8C8", Ears = Ears.Pointed, Snout = Snout.Dog, Markings = Markings.Cheeks, Mood = Mood.Laughing }.Bodies().Placed(48, 40, 80, turn: -10),
        ],
        ["moonstone"] = () =>
        [
            Silver(Star(50, 50, 50, 39, 8).Softened(2), 5),
            Gloss(Oval(50, 50, 32, 35), "#6AC0FF", 22),
            Flat(Oval(50, 50, 20).Without(Oval(58, 44, 18)), "#F4FBFF"),
            Flat(Star(62, 44, 8, 2, 4), "#FFFFFF"),
        ],
        ["antlercharm"] = () =>
        [
            Matte(Tube("M44 54 C20 48 12 30 14 6 M20 38 L3 32 M16 24 L30 10 M30 48 L36 28", 6).Mirrored(), "#F4E0B8", 3),
            .. ((float[])[-26, 0, 26]).Select(turn => Gloss(Oval(50, 85, 6, 14).Turned(turn, 50, 52), turn == 0 ? "#E8484A" : "#14B8C0", 4)),
            Silver(Oval(50, 56, 17), 4),
            Gloss(Oval(50, 56, 11), "#14C8B0", 8),
        ],
        ["spiritpaw"] = () =>
        [
            Silver(Oval(50, 50, 48), 5),
            Gloss(Oval(50, 50, 41), "#5A2AC8", 12),
            Gloss(Path("M50 46 C62 46 64 56 70 62 C76 78 58 76 50 74 C42 76 24 78 30 62 C36 56 38 46 50 46Z").With(Oval(41, 31, 7, 10, -8).With(Oval(26, 45, 6, 9, -28)).Mirrored()), "#B8F4FF", 5),
        ],
    };
}
