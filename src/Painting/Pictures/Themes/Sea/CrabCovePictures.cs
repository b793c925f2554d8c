/*
 * Holds harbour pictures as functions under string keys, so that choosing one and drawing it are
 * separate steps. Crab is the shared figure: it stands alone, sits beside the skipper and fills
 * the sticker, at a different size each time. The lobster-pot outline is shared in the same way
 * within one picture. Forms are layered in list order, which is why waves follow the hull and buoy
 * they partly hide.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>A skipper in oilskins, his boat and his catch.</summary>
static class CrabCovePictures
{
    /// <summary>
    /// The trap depends on its order: dark inside, glowing eyes, netting over the eyes, then the
    /// frame and base to hide the net's cut ends. The netting lines are drawn long and clipped to
    /// the outline, so they need not stop exactly at the edge. The skipper's hat comes after the
    /// placed person and uses the picture's own coordinates, so moving the person does not carry
    /// the hat along. Four full-width spokes turned in steps of 45 degrees give the helm its eight
    /// arms.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["coveskipper"] = () =>
        [
            .. new Person { Hair = "#E8701A", Beard = Beard.Long, Mood = Mood.Laughing, Complexion = "#F4AE88", Coat = "#FFC80A", Trim = "#1C4A8A", Clothes = Clothes.Scarf }.Bodies().Placed(46, 52, 96),
            Gloss(Path("M24 30 C24 2 68 2 68 30 C76 34 82 44 82 54 C70 30 22 30 10 54 C10 44 16 34 24 30Z"), "#FFD21A", 8),
            Flat(Tube("M25 28 C38 22 54 22 67 28", 2), "#C8860A"),
            .. Crab().Placed(78, 80, 46, turn: 14),
        ],
        ["kingcrab"] = Crab,
        ["covetrawler"] = () =>
        [
            Matte(Tube("M26 60 L26 8 M26 50 L4 24 M26 12 L4 24", 3), "#F0A81A", 2),
            Gloss(Path("M27 6 L44 11 L27 17Z"), "#E8281E", 2),
            Gloss(Box(58, 14, 11, 20, 2), "#FFC80A", 4),
            Matte(Box(42, 32, 36, 30, 3), "#FFFFFF", 5),
            Gloss(Box(38, 27, 44, 7, 3), "#1C5CC8", 3),
            Gloss(Box(48, 39, 10, 10, 2).With(Box(63, 39, 10, 10, 2)), "#4AB8F0", 3),
            Gloss(Path("M4 60 C40 64 70 60 98 48 C94 68 86 82 78 88 L16 88 C8 80 4 70 4 60Z"), "#D8281E", 9),
            Flat(Tube("M8 67 C40 71 68 67 92 57", 3), "#FFFFFF"),
            Gloss(Path("M0 86 C10 76 16 90 26 84 C36 76 42 90 52 84 C62 76 68 90 78 84 C88 76 92 86 100 84 C96 102 4 102 0 86Z"), "#1E9AE0", 5),
        ],
        ["covebuoy"] = () =>
        [
            Flat(Star(50, 16, 19, 8, 8), "#FFE87A"),
            Gloss(Oval(50, 16, 8), "#FFC80A", 6),
            .. Gloss(Path("M41 23 L59 23 L70 70 L30 70Z"), "#F0381E", 7).Patterned(Pattern.Bands, "#FFFFFF", 22),
            Gloss(Box(18, 66, 64, 22, 10), "#F0381E", 8),
            Gloss(Path("M4 86 C14 76 22 90 32 84 C42 76 50 90 60 84 C72 76 80 90 96 84 C90 102 10 102 4 86Z"), "#1E9AE0", 5),
        ],
        ["covegull"] = () =>
        [
            Matte(Box(32, 80, 34, 19, 3), "#8A5A2E", 4),
            Flat(Tube("M45 66 L45 81 L51 81 M55 66 L55 81 L61 81", 3), "#FF9A1A"),
            Matte(Path("M4 54 L40 40 C52 36 50 28 52 18 C56 0 82 2 80 22 C78 34 82 42 76 56 C68 74 36 76 4 54Z"), "#FFFFFF", 11),
            Matte(Path("M0 46 C24 44 46 34 60 44 C62 62 30 66 0 46Z"), "#7A94B8", 6),
            Flat(Path("M0 46 L18 44 L18 56Z"), "#22283A"),
            Gloss(Path("M78 16 C90 16 98 20 98 27 L78 26Z"), "#FFC80A", 3),
            .. Faces.Eye(68, 16, 4.4f),
        ],
        ["crabtrap"] = () =>
        [
            Flat(Path(Trap), "#12303A"),
            Flat(Oval(42, 58, 3.4f).With(Oval(56, 58, 3.4f)), "#FFE87A"),
            Matte(Tube("M4 50 L50 96 M18 30 L78 90 M36 20 L96 80 M62 20 L96 54 M96 50 L50 96 M82 30 L22 90 M64 20 L4 80 M38 20 L4 54", 2.2f).Within(Path(Trap)), "#3AC8A8", 1, false),
            Matte(Tube(Path(Trap), 6).With(Tube("M30 82 C28 40 36 22 50 20 C64 22 72 40 70 82", 4.4f)), "#C8803A", 3),
            Matte(Box(2, 78, 96, 12, 3), "#8A4E22", 4),
            Gloss(Oval(84, 26, 10, 12), "#FF5A1A", 8),
        ],
        ["covehelm"] = () =>
        [
            .. Enumerable.Range(0, 4).Select(i => Matte(Tube("M50 5 L50 95", 8).Turned(i * 45), "#B8702A", 4)),
            Gloss(Tube(Oval(50, 50, 31), 11), "#C8481E", 5),
            Gold(Oval(50, 50, 13), 6),
        ],
        ["covesticker"] = () =>
        [
            Gold(Star(50, 50, 50, 41, 14), 4),
            Gloss(Oval(50, 50, 36), "#14509A", 8),
            .. Crab().Placed(50, 48, 62),
        ],
    };

    /// <summary>
    /// One outline serves as the trap's dark filling, the clip for its netting and the path of its
    /// frame, which keeps the three in line when the shape changes. The base board is placed
    /// separately, from y 78, across the outline's foot at 82.
    /// </summary>
    const string Trap = "M8 82 C4 10 96 10 92 82Z";

    /// <summary>
    /// Legs and claws are described for the left side and mirrored. The notch is cut from the claw
    /// before mirroring, so both claws receive it. The arms end at (18, 40), behind the claws
    /// painted after them, and the legs start under the shell. The shell is a bumpy star of radius
    /// 31 clipped by an oval 24 high from its centre: it keeps its bumps at the sides but is
    /// trimmed to y 38 to 86. The crown's base at 41 overlaps that top edge, so it rests on the
    /// shell without a gap.
    /// </summary>
    static Form[] Crab() =>
    [
        Gloss(Tube("M30 62 L10 58 L3 72 M30 68 L14 72 L10 88 M34 74 L24 82 L25 96 M30 54 L18 40", 6).Mirrored(), "#E8481E", 3),
        Gloss(Oval(17, 26, 15, 18).Without(Path("M18 28 L10 2 L28 4Z")).Mirrored(), "#F8381E", 8),
        Gloss(Star(50, 62, 31, 27, 13).Within(Oval(50, 62, 34, 24)).Softened(1.5f), "#F0301A", 12),
        .. Faces.Face(50, 61, 34, Mood.Laughing),
        Gold(Path("M38 41 L35 23 L44 31 L50 19 L56 31 L65 23 L62 41Z"), 3),
    ];
}
