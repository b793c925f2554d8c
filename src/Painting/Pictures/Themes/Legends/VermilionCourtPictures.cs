/*
 * Holds the golden dragon's court as picture functions looked up by name. Most scenes are written
 * out in All, using shared faces and figures for the living creatures. Body gives the carp's
 * outline for both painting and clipping, and Storey is one floor of the palace, stacked at three
 * sizes. Vermilion is the common accent colour.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>The golden dragon and his court.</summary>
static class VermilionCourtPictures
{
    /// <summary>
    /// The dragon's mouth and teeth precede the muzzle, which covers the tooth roots at y = 62 and
    /// lets the tips show down to 76. The lion's mane takes two passes on purpose: discs 24 wide
    /// stand about 20 apart and overlap, so drawing disc and swirl together would let a later disc
    /// cover its neighbour's swirl. The palace storeys run from top to bottom, because each lower
    /// roof must hide the foot of the wall above it; the top wall ends at y = 33 and the next roof
    /// starts near 27.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["orbdragon"] = () =>
        [
            Gloss(Star(50, 42, 46, 32, 13).Softened(3), Vermilion, 6), Gloss(Tube("M38 24 L26 3 M32 14 L18 13", 5).Mirrored(), "#FFF0D0", 3),
            Gloss(Path("M50 16 C72 16 80 30 76 44 C74 52 72 56 72 62 L28 62 C28 56 26 52 24 44 C20 30 28 16 50 16Z"), "#FFC01E", 14),
            .. Faces.Eyes(50, 37, 42, Mood.Fierce, "#14A060", Vermilion), Flat(Oval(50, 66, 20, 12), "#6A0A0A"),
            Gloss(Polygon((32, 62), (36, 76), (41, 62)).Mirrored(), "#FFFFFF", 2), Gloss(Oval(50, 55, 24, 11), "#FFD84A", 8), Flat(Oval(42, 52, 3.2f, 2.4f).Mirrored(), "#7A3A00"),
            Gold(Tube("M29 56 C10 50 18 76 4 76", 3.2f).Mirrored(), 2), Gloss(Oval(50, 84, 15), "#1EC8A0", 13),
            Gold(Tube("M26 92 L38 82 M28 95 L39 92", 5.5f).Mirrored(), 3),
        ],
        ["courtempress"] = () =>
        [
            Gold(Path("M50 34 L14 24 L22 8 L38 12 L50 0Z").Mirrored(), 4), Gloss(Tube("M17 26 L17 52", 4).With(Oval(17, 55, 4.4f)).Mirrored(), Vermilion, 3),
            .. new Person { Hat = Hat.Tiara, Haircut = Haircut.Bun, Hair = "#1A1420", Complexion = "#FFDCC0", Clothes = Clothes.Robe, Coat = Vermilion, Iris = "#4A2A14", Lips = "#D8101E" }.Bodies().Placed(50, 54, 92),
            Gloss(Path("M76 97 L54 74 C64 58 90 58 99 76Z"), "#1EB888", 4), Flat(Tube("M76 96 L64 68 M76 96 L77 64 M76 96 L90 68", 1.2f), "#FFE08A"),
        ],
        ["courtcarp"] = () =>
        [
            Gloss(Path("M30 72 C18 66 6 70 2 80 C12 80 16 84 18 98 C30 94 36 86 36 76Z").With(Oval(34, 26, 8, 17, 40), Oval(72, 58, 7, 16, -24)), "#FFB41E", 4),
            Gloss(Body(), "#FFF4E8", 14), Gloss(Oval(72, 18, 14, 11).With(Oval(40, 42, 17, 12), Oval(40, 68, 12, 7), Oval(68, 44, 9)).Within(Body()), Vermilion, 3, false),
            .. Faces.Eye(78, 24, 5.5f), Gold(Tube("M91 24 C98 32 92 38 97 46", 2.2f), 1), Gloss(Oval(14, 44, 5).With(Oval(20, 14, 4), Oval(66, 86, 6), Oval(84, 78, 4)), "#6AD8F0", 4),
        ],
        ["courtcrab"] = () =>
        [
            Gloss(Tube("M28 66 L10 68 L5 80 M30 74 L16 80 L14 92 M38 80 L28 88 L29 96 M28 56 L17 40", 5.5f).Mirrored(), "#D8300E", 3),
            Gloss(Oval(18, 24, 15, 19).Without(Polygon((20, 26), (14, 0), (34, 4))).Mirrored(), Vermilion, 8),
            Gloss(Oval(50, 63, 30, 22).With(Tube("M41 46 L40 36 M59 46 L60 36", 4)), "#FF5A1E", 14), .. Faces.Eye(40, 35, 6.5f), .. Faces.Eye(60, 35, 6.5f),
            .. Faces.Mouth(50, 54, 24), Gold(Oval(50, 74, 12).Without(Box(46, 70, 8, 8)), 3),
        ],
        ["guardianlion"] = () =>
        [
            .. Enumerable.Range(0, 12).Select(curl => Gloss(Oval(50, 12, 12).Turned(curl * 30), "#148AA8", 8)),
            .. Enumerable.Range(0, 12).Select(curl => Flat(Tube("M45 12 C45 5 56 5 56 11 C56 15 50 15 50 12", 1.6f).Turned(curl * 30), "#FFE08A")),
            .. new Beast { Fur = "#3AC8A0", Pale = "#E8FFF0", Iris = "#E8A014", Mood = Mood.Fierce }.Bodies().Placed(50, 46, 80),
            Gloss(Tube("M28 78 C40 88 60 88 72 78", 6), Vermilion, 3), Gold(Oval(50, 90, 8), 6),
        ],
        ["courtroofs"] = () =>
        [
            .. Storey().Placed(50, 20, 50), .. Storey().Placed(50, 42, 74), .. Storey().Placed(50, 70, 100), Gold(Oval(50, 5, 4), 3),
        ],
        ["courtcloud"] = () =>
        [
            Gloss(Oval(50, 42, 20).With(Oval(26, 56, 16), Oval(70, 56, 16), Oval(48, 62, 20, 12), Path("M76 58 C88 62 94 58 99 52 C98 68 84 73 68 71Z")), "#FFD88A", 8),
            Flat(Tube("M40 46 C38 30 62 30 60 44 C58 52 48 50 50 43 M18 58 C18 46 36 46 34 58 C33 63 26 62 27 57", 2.4f), "#D8701A"),
        ],
    };

    /// <summary>
    /// Used by the creatures as well as by the walls in Storey, so changing it recolours the whole
    /// court.
    /// </summary>
    const string Vermilion = "#E8280E";

    /// <summary>
    /// Builds a new path on each call, so the carp's painted body and the clip for its red patches
    /// are separate objects with the same outline. The clip is what stops a patch from running past
    /// the fish's edge.
    /// </summary>
    static SkiaSharp.SKPath Body() => Path("M92 20 C88 2 52 6 36 32 C26 48 26 64 28 80 L38 78 C48 64 90 60 92 20Z");

    /// <summary>
    /// The roof follows the wall and reaches down to y = 55, overlapping the wall's top at 50. Only
    /// its left half is drawn, closed along x = 50, so that mirroring leaves no seam gap. Mirrored
    /// comes before With, so it doubles the window alone, and the centred door is added once.
    /// </summary>
    static Form[] Storey() =>
    [
        Gloss(Box(20, 50, 60, 26), Vermilion, 3), Flat(Box(26, 58, 10, 18).Mirrored().With(Box(44, 58, 12, 18)), "#2A0A0A"),
        Gold(Path("M50 30 L28 30 C22 42 12 46 1 42 C4 52 12 55 20 55 L50 55Z").Mirrored(), 4),
    ];
}
