/*
 * Draws savanna animals and an acacia tree, handed out by key as functions that build their forms
 * when called. Some heads are configured through Beast and then placed among hand-drawn horns,
 * necks or manes, while the rhino and flamingo are drawn entirely from paths and simple shapes.
 * The tree has its own method because it appears both alone and, scaled down, before the sun.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>Who comes to drink on the savanna at dusk.</summary>
static class WaterholePictures
{
    /// <summary>
    /// Where an extra stands relative to the head decides what hides what: the giraffe's neck and
    /// horns and the zebra's mane come before it, so the head covers their bases, while the
    /// buffalo's horns come after and lie across its brow. That horn path closes on x 50, so its
    /// mirrored halves meet there, and a thin line is drawn down the join. Behind the acacia, the
    /// gold star's inner radius of 41 leaves a narrow rim round the sun's disc of 40.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["capebuffalo"] = () =>
        [
            .. new Beast { Fur = "#54443E", Pale = "#A88878", Ears = Ears.Sideways, Snout = Snout.Cow, Iris = "#E8801A", Mood = Mood.Stern }.Bodies().Placed(50, 54, 94),
            Gloss(Path("M50 16 C38 8 28 20 20 26 C10 30 8 16 16 3 C-4 14 -2 44 20 41 C32 39 38 32 50 34Z").Mirrored(), "#F0DCB0", 7), Flat(Tube("M50 17 L50 33", 1.4f), "#6A5030"),
        ],
        ["duskgiraffe"] = () =>
        [
            Matte(Path("M36 60 L64 60 L72 99 L28 99Z"), "#F0B43A", 8), Flat(Box(36, 86, 12, 10, 3).With(Box(53, 83, 12, 13, 4)), "#A8500E"),
            Matte(Tube("M41 26 L37 8", 6).Mirrored(), "#F0B43A", 3), Matte(Oval(37, 7, 5.6f).Mirrored(), "#6A3010", 4),
            .. new Beast { Fur = "#F0B43A", Second = "#A8500E", Markings = Markings.Spots, Ears = Ears.Sideways, Snout = Snout.Cow }.Bodies().Placed(50, 45, 82),
        ],
        ["duskzebra"] = () =>
        [
            Matte(Star(50, 24, 24, 16, 11), "#26222A", 4),
            .. new Beast { Fur = "#FAFAF6", Pale = "#6A6270", Second = "#1A161E", Markings = Markings.Stripes, Ears = Ears.Pointed, Snout = Snout.Cow }.Bodies().Placed(50, 52, 100),
        ],
        ["duskrhino"] = () =>
        [
            Matte(Oval(26, 20, 7, 14, -24).With(Oval(42, 18, 6, 13, 12)), "#7A84A0", 5),
            Gloss(Path("M72 56 C82 44 88 24 86 6 C100 26 100 50 92 66Z"), "#FFF0D0", 6), Gloss(Path("M56 46 C62 40 66 34 66 26 C74 36 76 46 72 56Z"), "#FFF0D0", 4),
            Matte(Path("M4 44 C14 22 46 22 58 42 C68 52 90 52 95 70 C98 90 72 92 54 88 C44 96 20 98 4 92Z"), "#8E9AB8", 18),
            Flat(Tube("M92 78 C80 84 68 80 62 74 M20 44 C12 58 14 74 24 86 M30 54 C26 64 28 74 34 80", 2).With(Oval(84, 67, 3.4f, 2.4f)), "#3A4058"), .. Faces.Eye(50, 56, 7),
        ],
        ["duskflamingo"] = () =>
        [
            Matte(Tube("M46 70 L46 98 M52 70 L66 82 L48 86", 3.4f), "#E8507A", 2),
            Gloss(Path("M4 50 C20 54 26 38 48 40 C76 42 78 72 48 74 C26 74 12 66 4 50Z").With(Tube("M62 58 C88 50 44 30 56 14 C60 8 68 8 72 13", 10), Oval(69, 14, 10)), "#FF7AA8", 8),
            Gloss(Path("M16 54 C32 56 36 44 54 50 C58 68 28 72 16 54Z"), "#F0407E", 6),
            Gloss(Path("M77 9 C92 12 94 24 88 35 C86 26 82 23 74 21Z"), "#FFF0E0", 3), Flat(Path("M84 24 L91 21 C92 27 90 32 88 35Z"), "#1A161E"), .. Faces.Eye(69, 12, 4),
        ],
        ["acacia"] = () => Acacia(),
        ["acaciasun"] = () =>
        [
            Gold(Star(50, 48, 52, 41, 18), 3), Gloss(Oval(50, 48, 40), "#FF7A14", 22), .. Acacia().Placed(50, 46, 68),
        ],
    };

    /// <summary>
    /// The three branches end at (28, 36), (76, 34) and (50, 26), inside the three foliage ovals
    /// that are painted over them. Move an oval and its branch end must follow, or a bare tip will
    /// show.
    /// </summary>
    static Form[] Acacia() =>
    [
        Matte(Tube("M48 96 C54 74 48 62 28 36 M51 70 C56 54 66 46 76 34 M50 64 L50 26", 5), "#3A1C0C", 2),
        Matte(Oval(50, 22, 34, 9).With(Oval(24, 33, 23, 6.5f), Oval(76, 32, 23, 6.5f)), "#2E3A10", 4),
    ];
}
