/*
 * Builds the grassland pictures, animals together with a storm cloud and a whirlwind, as arrays of
 * forms painted from first to last. Looking up a name yields a delegate, and the forms are created
 * when it is invoked. Buffalo is shared by two entries that differ in colours and, for the golden
 * one, in a sunburst set behind a slightly smaller head. The remaining entries list their own
 * shapes or take parts from Things, Faces and Beast.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>The grassland's animals, and its weather.</summary>
static class PrairieStormPictures
{
    /// <summary>
    /// Shared by several pictures, so a new value recolours them together: Cream is on both
    /// pronghorn and hawk, Black on the pronghorn and in Buffalo.
    /// </summary>
    const string Cream = "#FFF2DC", Black = "#241820";

    /// <summary>
    /// The twister's range is reversed so the small bottom ring comes first and the wide top one
    /// overlaps the rest. Ring 5 sits at y 81 with a half-width of 7, ring 0 at y 16 with 42; a
    /// seventh ring would have a width of zero. The sine sways the centres by at most 7 units about
    /// x 50. The prairie dog's mound follows its body to hide the feet.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["stormbuffalo"] = () => Buffalo("#4A2812", "#8A5226", "#B88A6A"),
        ["goldenbuffalo"] = () => [Gloss(Star(50, 50, 54, 40, 16), "#FFF2A0", 6), .. Buffalo("#E08A08", "#FFC82A", "#FFE9A0").Placed(50, 50, 92)],
        ["pronghorn"] = () =>
        [
            Gloss(Tube("M41 32 C37 20 36 10 42 4 M38 19 L30 14", 6).Mirrored(), Black, 3),
            Matte(Oval(22, 33, 16, 7, 32).Mirrored(), "#D8862E", 5),
            Matte(Oval(22, 33, 10, 3.4f, 32).Mirrored(), Cream, 2, false),
            Matte(Path("M34 66 L66 66 L76 99 L24 99Z"), "#D8862E", 8),
            Flat(Tube("M29 90 C40 97 60 97 71 90", 5), Cream),
            Matte(Path("M50 25 C68 25 74 38 71 52 C68 66 62 72 60 84 C56 91 44 91 40 84 C38 72 32 66 29 52 C26 38 32 25 50 25Z"), "#E8983A", 14),
            Matte(Path("M31 57 C38 58 43 66 44 84 L40 83 C38 72 33 66 31 57Z").Mirrored(), Cream, 3, false),
            Matte(Path("M50 50 C54 58 56 70 56 80 L44 80 C44 70 46 58 50 50Z"), "#6A3A1A", 4, false),
            Gloss(Oval(50, 81, 8, 5.4f), Black, 4),
            .. Faces.Eye(38, 47, 6.4f, "#4A2A14"),
            .. Faces.Eye(62, 47, 6.4f, "#4A2A14"),
        ],
        ["prairiedog"] = () =>
        [
            Matte(Oval(50, 68, 25, 30), "#C8924A", 16),
            Matte(Oval(50, 72, 15, 19), "#F6DCA8", 8, false),
            .. new Beast { Fur = "#D8A258", Pale = "#FFF0D0", Snout = Snout.Mouse, Ears = Ears.None }.Bodies().Placed(50, 27, 72),
            Matte(Oval(29, 11, 5).Mirrored(), "#B07A3A", 3),
            Matte(Oval(38, 66, 9, 5, 35).Mirrored(), "#B07A3A", 4),
            Matte(Path("M2 99 C10 80 30 84 50 87 C70 84 90 80 98 99Z"), "#8A4E24", 7),
            Gloss(Tube("M12 90 L6 70 M15 89 L17 68", 3).Mirrored(), "#7AB83A", 2),
        ],
        ["redtailhawk"] = () =>
        [
            .. Things.Wings("#8A4A22").Placed(50, 48, 104),
            Gloss(Path("M44 64 L56 64 L70 94 C58 100 42 100 30 94Z"), "#E0501A", 6),
            Matte(Oval(50, 56, 15, 22), Cream, 10),
            Flat(Tube("M43 56 L45 60 L47 56 M48 64 L50 68 L52 64 M53 56 L55 60 L57 56", 1.6f), "#8A4A22"),
            Gold(Oval(43, 78, 5, 4).Mirrored(), 3),
            Matte(Oval(50, 30, 18, 17), "#A05A28", 10),
            .. Faces.Eyes(50, 28, 30, Mood.Stern, "#F0B014"),
            Gloss(Path("M43 35 C46 30 54 30 57 35 C56 42 53 46 50 50 C47 46 44 42 43 35Z"), "#FFC414", 4),
        ],
        ["thunderhead"] = () =>
        [
            .. Things.Cloud("#5A6E96").Placed(50, 35, 104),
            .. Things.Cloud("#A8BCE0").Placed(44, 42, 76),
            Gloss(Path("M50 24 L72 24 L58 48 L74 48 L34 100 L44 62 L28 62Z"), "#FFE83A", 5),
        ],
        ["twister"] = () =>
        [
            Gloss(Oval(50, 50, 47), "#F0A83A", 14),
            .. Enumerable.Range(0, 6).Reverse().Select(i =>
                Gloss(Oval(50 + 7 * MathF.Sin(i * 1.1f), 16 + i * 13, 42 - i * 7, 11 - i * 0.7f, -6), i % 2 == 0 ? "#D8E4F8" : "#7A8EB8", 7)),
        ],
    };

    /// <summary>
    /// The horns precede the hide so that the face covers their roots, and the woolly forelock
    /// follows to overlap the brow. The forelock takes the wool colour lightened by 0.1, which
    /// keeps it apart from the mane behind. Horns use the Form constructor directly to choose the
    /// ivory ramp.
    /// </summary>
    static Form[] Buffalo(string wool, string hide, string muzzle) =>
    [
        Matte(Star(50, 52, 47, 41, 18).Softened(4).With(Path("M34 84 L50 102 L66 84Z")), wool, 14),
        new(Path("M30 42 C6 46 -4 24 10 4 C10 20 18 27 32 27Z").Mirrored(), Finish.Gloss, Ramp.Ivory, 6),
        Matte(Path("M50 26 C70 26 77 38 75 52 C73 64 68 72 66 84 L34 84 C32 72 27 64 25 52 C23 38 30 26 50 26Z"), hide, 14),
        Matte(Oval(50, 24, 14, 13).With(Oval(35, 28, 11, 10).Mirrored(), Oval(50, 37, 9, 8)), wool.Lighter(0.1f), 7),
        Gloss(Oval(50, 77, 18, 12), muzzle, 9),
        Flat(Oval(42, 75, 3.4f, 4.6f, 25).Mirrored().With(Tube("M42 84 L58 84", 1.8f)), Black),
        .. Faces.Eyes(50, 53, 46, Mood.Stern, "#C8500A", Black),
    ];
}
