/*
 * Builds space pictures, each from a function in All that runs when its key is asked for. Depth
 * comes from painting order alone: a ring is painted whole, the dark or coloured globe goes over
 * it, and the near half of the ring is painted once more on top. Ring supplies that tilted band
 * for both the black hole and the ringed world. Rock is a picture in its own right and also the
 * body of the burning meteor.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>What drifts at the edge of a black hole.</summary>
static class BlackHolePictures
{
    /// <summary>
    /// The clip for the near half of a ring is a box whose top edge runs through the centre at y
    /// 50, turned by the same -20 degrees as the ring, so it cuts along the ring's long axis;
    /// change one angle and the other must follow. The swirl repeats one curved arm eight times at
    /// 45 degree steps, orange for even i and violet for odd. The astronaut's head goes on after
    /// the visor, and the pale glint last, so the face seems to be behind glass. The probe is drawn
    /// upright and tilted as a group.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["blackhole"] = () =>
        [
            Gloss(Oval(50, 50, 37), "#8A2AF0", 10), Gloss(Oval(50, 50, 31), "#FF8A1E", 5, false),
            Gloss(Ring(52, 17, 8), "#FF7A14", 4), Flat(Oval(50, 50, 26.5f), "#FFF0C0"), Flat(Oval(50, 50, 24), "#06020E"),
            Gloss(Ring(52, 17, 8).Within(Box(-10, 50, 120, 40).Turned(-20)), "#FF9A1E", 4, false),
            Flat(Ring(48, 13.6f, 2).Within(Box(-10, 50, 120, 40).Turned(-20)), "#FFF6D0"),
            Gloss(Star(14, 16, 10, 3, 4).With(Star(86, 86, 8, 2.4f, 4)), "#E8D0FF", 2),
        ],
        ["blackholeswirl"] = () =>
        [
            .. Enumerable.Range(0, 8).Select(i => Gloss(Path("M50 24 C66 18 88 26 99 50 C88 36 74 36 66 42Z").Turned(i * 45), i % 2 == 0 ? "#FF8A1E" : "#A04AFF", 4, false)),
            Flat(Oval(50, 50, 27), "#FFF0C0"), Flat(Oval(50, 50, 24.5f), "#06020E"),
        ],
        ["meteorrock"] = Rock,
        ["wildmeteor"] = () => [.. Things.Flames().Placed(57, 42, 104, turn: 40), .. Rock().Placed(42, 62, 60)],
        ["astronaut"] = () =>
        [
            Gloss(Path("M6 100 C6 80 22 72 38 70 L62 70 C78 72 94 80 94 100Z"), "#F0F0FA", 10),
            Gloss(Box(14, 86, 14, 8, 2).Mirrored(), "#FF6A14", 2), Steel(Box(38, 84, 24, 16, 3), 3),
            Flat(Oval(45, 92, 3), "#3AE86A"), Flat(Oval(55, 92, 3), "#FF3A4A"),
            Silver(Tube("M84 34 L90 8", 2.4f), 1), Gloss(Oval(90, 7, 4), "#FF3A4A", 3),
            Gloss(Box(9, 32, 82, 20, 6), "#FF6A14", 4), Gloss(Oval(50, 41, 37), "#F0F0FA", 16),
            Gloss(Oval(50, 43, 29, 25), "#2A1A6A", 8), Matte(Oval(50, 46, 20), "#D89060", 12),
            .. Faces.Face(50, 46, 32, Mood.Laughing), Flat(Tube("M27 38 C29 30 34 25 41 23", 2.6f), "#C8E8FF"),
        ],
        ["threeeyes"] = () =>
        [
            Gloss(Path("M18 100 C18 84 32 78 50 78 C68 78 82 84 82 100Z"), "#8A2AF0", 8), Gold(Star(50, 93, 7, 3, 5), 2),
            Gloss(Tube("M34 46 C32 36 22 34 19 24 M50 42 L50 18", 7).Mirrored().With(Oval(50, 61, 36, 24)), "#5AD82A", 16),
            .. Faces.Eye(18, 21, 13, "#C8148A"), .. Faces.Eye(50, 14, 14, "#C8148A"), .. Faces.Eye(82, 21, 13, "#C8148A"),
            .. Faces.Mouth(50, 62, 46, Mood.Laughing), Flat(Oval(23, 56, 3).With(Oval(29, 49, 2)).Mirrored(), "#2E9A1A"),
        ],
        ["spaceprobe"] = () => new[]
        {
            Silver(Box(4, 58, 92, 4), 2),
            Gloss(Box(-6, 42, 32, 36, 2).Mirrored(), "#2A6AF0", 3),
            Flat(Tube("M5 43 L5 77 M15 43 L15 77 M-5 54 L25 54 M-5 66 L25 66", 1.2f).Mirrored(), "#B8DCFF"),
            Gold(Box(34, 42, 32, 40, 5), 7), Steel(Path("M42 82 L58 82 L63 95 L37 95Z"), 3), Gloss(Oval(50, 62, 8), "#FF3A4A", 6),
            Silver(Tube("M50 26 L50 6", 2.6f).With(Oval(50, 5, 4)), 2), Gloss(Path("M22 18 L78 18 C74 48 26 48 22 18Z"), "#F0F0FA", 8),
        }.Placed(50, 50, 92, turn: -22),
        ["icecomet"] = () =>
        [
            Gloss(Path("M14 54 C36 28 58 12 84 2 L70 22 L99 6 L80 36 L98 28 C84 54 66 74 46 88Z"), "#2A8AF0", 8),
            Gloss(Path("M22 56 C40 38 56 28 78 20 C70 42 58 62 44 78Z"), "#8AE8FF", 6, false),
            Gloss(Oval(30, 70, 25), "#E0FAFF", 18), Flat(Oval(22, 74, 5).With(Oval(38, 80, 3.6f), Oval(36, 62, 4)), "#8AC8F0"),
        ],
        ["ringedworld"] = () =>
        [
            Gloss(Ring(52, 16, 7), "#FFD86A", 3), Gloss(Oval(50, 50, 33), "#E84AA8", 26),
            Flat(Oval(50, 50, 32).Within(Box(0, 30, 100, 5).With(Box(0, 42, 100, 7)).Turned(-20)), "#FF9AD0"),
            Gloss(Ring(52, 16, 7).Within(Box(-10, 50, 120, 40).Turned(-20)), "#FFD86A", 3),
        ],
    };

    /// <summary>
    /// Cuts a smaller oval from a larger one at the same tilt, taking 1.5 bands off the width but
    /// only 0.8 off the height, so the ring is thicker at its ends and looks seen at a slant.
    /// Ring(52, 17, 8) has inner radii 40 and 10.6. The band must stay small enough for both inner
    /// radii to be above zero.
    /// </summary>
    static SkiaSharp.SKPath Ring(float width, float height, float band) => Oval(50, 50, width, height, -20).Without(Oval(50, 50, width - band * 1.5f, height - band * 0.8f, -20));

    /// <summary>
    /// The dark craters come before the smaller orange glows, two of which lie almost concentric
    /// with the larger craters and leave a dark rim. The meteorrock entry uses this method itself
    /// as its function; wildmeteor places the result in front of the flames.
    /// </summary>
    static Form[] Rock() =>
    [
        Matte(Path("M30 8 L64 4 L90 26 L96 60 L74 92 L36 96 L8 72 L6 34Z").Softened(8), "#7A5A6A", 22),
        Flat(Oval(34, 36, 12).With(Oval(66, 64, 14), Oval(32, 72, 7), Oval(68, 28, 6)), "#3E2436"),
        Flat(Oval(35, 38, 7).With(Oval(67, 66, 9)), "#FF7A14"),
    ];
}
