/*
 * Provides a set of garden pictures under string keys, each drawn only when its stored function is
 * called. A drawing is a flat list of forms ordered from back to front; where a helper yields
 * several forms, as the blossoms, faces and brick pattern do, they are spread into that list.
 * Repeated details such as rope flowers and ivy leaves are generated from positions or angles
 * instead of being written out.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>The hedgehog who keeps the key, and what lies behind the ivy.</summary>
static class WalledGardenPictures
{
    /// <summary>
    /// Several numbers depend on one another. The swing's blossoms follow its ropes: the left rope
    /// runs from (26, 12) to (20, 80), passing x 24 at y 36 and x 22 at y 58, so moving a rope
    /// means moving its flowers. The rose's inner blossom is turned by 36, half of 360 / 5, to set
    /// it between the outer petals. The door's ivy turns by i * 20 - 100 about (50, 46), giving
    /// -100 to 20 degrees, and i % 2 * 5 staggers alternate leaves between y 4 and 9.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["keyhedgehog"] = () =>
        [
            Gloss(Star(50, 48, 50, 36, 17), "#7A4420", 8),
            Matte(Star(50, 50, 40, 29, 15, -78), "#B8783A", 5, false),
            Matte(Oval(27, 32, 7).Mirrored(), "#F0B8A0", 4),
            Matte(Path("M50 36 C60 24 80 34 78 54 C76 72 60 80 50 80 C40 80 24 72 22 54 C20 34 40 24 50 36Z"), "#FFE4BC", 12),
            .. Faces.Eyes(50, 49, 40),
            Gloss(Oval(50, 61, 6, 4.6f), "#2A1820", 4),
            .. Faces.Mouth(50, 69, 18),
            Gold(Tube(Oval(20, 86, 9), 6).With(Tube("M30 86 L90 86 M76 86 L76 96 M87 86 L87 96", 6)), 3),
            Matte(Oval(40, 84, 6).Mirrored(), "#FFE4BC", 4),
        ],
        ["gardenrobin"] = () =>
        [
            Matte(Tube("M10 94 L90 92 M44 76 L42 92 M56 76 L56 92", 4), "#6A4020", 2),
            Gloss(Path("M70 52 L98 30 L99 46 L80 68Z"), "#6A4424", 4),
            Gloss(Path(Robin), "#9A6A38", 16),
            Gloss(Path(Robin).Within(Oval(26, 52, 26, 34)), "#F8541A", 12, false),
            Gloss(Path("M52 40 C70 36 82 50 86 62 C66 70 50 60 52 40Z"), "#7A4C28", 6),
            Gold(Path("M18 24 L2 31 L17 36Z"), 2),
            .. Faces.Eye(31, 26, 5.4f),
            Gloss(Oval(80, 86, 11, 5, -30), "#3AA82A", 3),
        ],
        ["gardencan"] = () =>
        [
            Gloss(Tube("M74 42 C104 34 102 78 76 80 M40 36 C40 8 74 8 72 36", 6), "#1490A8", 3),
            Gloss(Path("M36 82 L10 40 L16 35 L40 62Z"), "#1490A8", 4),
            Gold(Oval(12, 35, 12, 6, -38), 4),
            Gloss(Path("M36 34 L76 34 L82 92 L30 92Z").Softened(5), "#24B8D0", 12),
            .. Things.Blossom("#FFFFFF", "#FFC814", 7).Placed(56, 64, 32),
            Gloss(Oval(4, 54, 2.6f, 4).With(Oval(11, 64, 2.6f, 4), Oval(4, 74, 2.6f, 4)), "#8AE0FF", 2),
        ],
        ["gardenswing"] = () =>
        [
            Matte(Tube("M26 12 L20 80 M74 12 L80 80", 4.4f), "#F0DCA0", 2),
            Matte(Tube("M3 16 C30 6 66 14 97 7", 11), "#7A4A24", 5),
            Gloss(Box(8, 76, 84, 14, 4), "#E8486A", 5),
            Gloss(Oval(10, 24, 10, 6, 50).With(Oval(44, 20, 11, 6, 30), Oval(60, 6, 11, 6, -20), Oval(90, 18, 10, 6, -50)), "#3AB02A", 4),
            .. new[] { (24, 36), (22, 58), (76, 36), (78, 58) }.SelectMany(at => Things.Blossom("#FFB0D0", "#FFC814", 5).Placed(at.Item1, at.Item2, 20)),
        ],
        ["gardensundial"] = () =>
        [
            Matte(Path("M38 50 L62 50 C56 64 58 76 64 84 L76 88 L76 97 L24 97 L24 88 L36 84 C42 76 44 64 38 50Z"), "#C8C0B0", 7),
            Matte(Oval(50, 42, 47, 21), "#B0A898", 5),
            Gold(Oval(50, 37, 42, 17), 5),
            Flat(Tube("M14 37 L22 37 M24 26 L30 29 M24 48 L30 45 M50 52 L50 48", 2).Mirrored(), "#5A3408"),
            Gloss(Path("M36 40 L66 2 L66 38Z"), "#1A9A8A", 4),
            Gloss(Oval(32, 82, 9, 6, 30).With(Oval(42, 72, 7, 5, -30), Oval(68, 90, 9, 5, -20)), "#3AA82A", 3),
        ],
        ["gardenrose"] = () =>
        [
            Gloss(Oval(20, 76, 22, 12, -38).Mirrored(), "#2A9A34", 6),
            .. Things.Blossom("#E8184E", "#E8184E", 5).Placed(50, 46, 92),
            .. Things.Blossom("#FF4A7A", "#FF4A7A", 5).Placed(50, 46, 64, turn: 36),
            Gloss(Oval(50, 46, 17), "#FF86A8", 10),
            Flat(Tube("M50 46 C56 44 54 38 48 39 C38 42 42 56 53 55 C60 53 62 46 60 41", 2.2f), "#A00A34"),
        ],
        ["gardendoor"] = () =>
        [
            .. Matte(Path("M8 98 L8 42 C8 -12 92 -12 92 42 L92 98Z"), "#C85A3A", 5).Patterned(Pattern.Bricks, "#7A2A1A", 10),
            Gloss(Path("M21 98 L21 44 C21 4 79 4 79 44 L79 98Z"), "#1E9A4A", 6),
            Flat(Tube("M36 22 L36 96 M50 16 L50 96 M64 22 L64 96", 1.4f), "#0C5424"),
            Gold(Tube(Oval(67, 56, 6), 3).With(Box(21, 40, 22, 5, 2)), 2),
            .. Enumerable.Range(0, 7).Select(i => Gloss(Star(50, 4 + i % 2 * 5, 10, 6, 5).Softened(2).Turned(i * 20 - 100, 50, 46), i % 2 == 0 ? "#5AC83A" : "#2A8A2A", 3)),
        ],
    };

    /// <summary>
    /// The bird's outline is used twice: whole for the brown body, then clipped by an oval for the
    /// orange breast. Sharing the path keeps the breast's edge exactly on the body's edge, so the
    /// bird can be reshaped here without colour spilling outside it, though the clipping oval,
    /// wing, beak and eye have their own coordinates and would need checking. As a constant it is
    /// fixed at compile time, so standing after the map that uses it does no harm.
    /// </summary>
    const string Robin = "M16 30 C16 6 52 4 56 30 C74 34 86 48 82 62 C74 88 14 90 14 48Z";
}
