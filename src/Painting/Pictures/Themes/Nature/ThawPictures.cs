/*
 * Supplies small pictures as lists of painted shapes, looked up by a string key in one shared map.
 * Looking a key up gives a function, and only calling that function builds the shapes, so filling
 * the map draws nothing. Within a picture the order of the list is the stacking order, with larger
 * backing shapes first and faces and trim after them. Coordinates are laid out for a square of
 * roughly 0 to 100, with a few shapes running slightly over its edge.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>Spring on the ice shelf.</summary>
static class ThawPictures
{
    /// <summary>
    /// Hex colours used by more than one picture below, so changing a value recolours several of
    /// them: Orange, for instance, is the penguin's beak and feet, the walrus's hat band, the
    /// igloo's flag, the fish's body and the sun's rays. They are private to this class, and a
    /// constant of the same name in another class is independent.
    /// </summary>
    const string Ice = "#9ADEFF", Snow = "#F6FBFF", Orange = "#FF8A14", Coat = "#262C48";

    /// <summary>
    /// Keys are case-sensitive, and repeating one in this initialiser would silently replace the
    /// earlier entry instead of failing. Off-centre figures need their own mirror axis: the penguin
    /// is built round x = 40 and the seal's head round 37, so the seal's cheek at 16 gets its
    /// partner at 2 * 37 - 16 = 58. In the sun, the half bridge spans x 44 to 52, past the default
    /// axis at 50, so the mirrored glasses join without a gap. The iceberg's shaded face repeats
    /// the ridge points of its body, so both paths must be edited together.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["dryerpenguin"] = () =>
        [
            Gloss(Oval(26, 94, 13, 5.5f).With(Oval(54, 94, 13, 5.5f)), Orange, 4),
            Gloss(Oval(9, 64, 7, 19, 22), Coat, 5),
            Gloss(Path("M40 4 C62 4 68 24 68 42 C78 70 70 94 40 94 C10 94 2 70 12 42 C12 24 18 4 40 4Z"), Coat, 16),
            Matte(Oval(30, 32, 13, 15).Mirrored(40).With(Oval(40, 66, 24, 26)), Snow, 10, false),
            .. Faces.Eyes(40, 29, 38, iris: "#2A7AE0"),
            Gloss(Path("M29 39 C34 34 46 34 51 39 L40 50Z").Softened(2), Orange, 4),
            Gloss(Tube("M13 50 C28 59 52 59 67 50", 8).With(Box(19, 54, 10, 22, 3)), "#E8283A", 4),
            Gloss(Box(70, 48, 9, 28, 4).Turned(-10, 74, 50), "#E0407A", 4),
            Gloss(Oval(73, 44, 12).With(Path("M72 33 L94 35 L94 48 L72 55Z")), "#FF5A9A", 8),
            Silver(Box(91, 33, 6, 17, 2).With(Oval(72, 44, 5)), 2),
            Gloss(Oval(70, 68, 12, 6, -14), Coat, 4),
            Gloss(Tube("M84 26 C78 20 90 16 84 8 M95 26 C89 20 101 16 95 8", 3), "#FFC83A", 1),
        ],
        ["thawwalrus"] = () =>
        [
            Matte(Path("M2 96 C4 70 14 58 16 42 C20 -2 80 -2 84 42 C86 58 96 70 98 96Z"), "#B0703E", 22),
            .. Faces.Eyes(50, 34, 44, Mood.Smiling),
            new(Path("M31 62 C29 80 33 94 39 102 C42 90 43 76 43 62Z").Mirrored(), Finish.Gloss, Ramp.Ivory, 5),
            Matte(Oval(37, 58, 17, 13).Mirrored(), "#F0C898", 9),
            Flat(Oval(29, 57, 1.4f).With(Oval(35, 63, 1.4f), Oval(37, 56, 1.4f), Oval(42, 62, 1.4f)).Mirrored(), "#6A3A1A"),
            Gloss(Oval(50, 48, 8, 5.5f), "#3A2020", 4),
            Matte(Path("M29 15 C32 -4 68 -4 71 15Z"), "#1E7AE8", 6),
            Matte(Box(26, 12, 48, 7, 3), Orange, 3),
        ],
        ["thawseal"] = () =>
        [
            Gloss(Path("M2 84 L16 76 L88 76 L98 86 L84 98 L14 98Z"), "#4AB8F8", 5),
            Matte(Oval(88, 48, 6, 13, 34).With(Oval(78, 44, 6, 12, -14)), "#C8D4E8", 4),
            Matte(Path("M14 60 C24 40 60 50 80 52 L88 56 C86 82 60 88 36 88 C18 86 10 74 14 60Z"), Snow, 14),
            Matte(Oval(52, 84, 14, 6, 18).With(Oval(15, 82, 12, 6, -18)), "#D8E2F2", 4),
            Matte(Oval(37, 40, 31, 28), Snow, 18),
            .. Faces.Eyes(37, 35, 42, Mood.Smiling, "#1A2040"),
            Flat(Oval(16, 49, 5, 3).Mirrored(37), "#FFB0C4"),
            .. Faces.Mouth(37, 56, 15, Mood.Laughing),
            Gloss(Oval(37, 49, 5, 3.6f), Coat, 3),
        ],
        ["thawigloo"] = () =>
        [
            Matte(Tube("M50 26 L50 2", 2.6f), "#6A3A1A", 1),
            Gloss(Path("M51 1 L76 9 L51 17Z"), Orange, 3),
            .. Gloss(Path("M3 86 C2 2 98 2 97 86Z"), "#DDF4FF", 22).Patterned(Pattern.Bricks, "#5AAEE8", 15),
            Gloss(Path("M26 92 C24 38 76 38 74 92Z"), Ice, 7),
            Gloss(Path("M36 92 C35 52 65 52 64 92Z"), "#FFA828", 8),
        ],
        ["thawfish"] = () =>
        [
            Gloss(Path("M72 50 L98 26 C92 42 92 58 98 74Z").With(Path("M32 28 C42 6 60 12 64 34Z"), Path("M40 72 L54 90 L60 68Z")), "#E8384A", 6),
            .. Gloss(Path("M2 52 C16 16 62 18 80 50 C62 82 18 84 2 52Z"), Orange, 16).Patterned(Pattern.Dots, "#FFE0A0", 13),
            .. Faces.Eye(21, 45, 7.5f),
            Flat(Tube("M7 58 C12 63 18 63 22 61 M35 36 C41 46 41 56 35 66", 2), "#8A3008"),
        ],
        ["frozencherries"] = () =>
        [
            Gloss(Box(7, 7, 86, 86, 14), Ice, 9),
            Gloss(Tube("M35 54 C38 38 48 28 58 20 C60 34 64 44 66 56", 3.6f).With(Oval(68, 22, 11, 5, 14)), "#2AA83A", 2),
            Gloss(Oval(34, 63, 16), "#E8143A", 12),
            Gloss(Oval(65, 66, 16), "#E8143A", 12),
            Flat(Tube("M16 36 L34 16 M16 22 L21 16", 3), "#FFFFFF"),
        ],
        ["thawsun"] = () =>
        [
            Gloss(Star(50, 50, 51, 33, 12).Softened(2), Orange, 5),
            Gloss(Oval(50, 50, 33), "#FFD428", 18),
            .. Faces.Mouth(50, 63, 26, Mood.Laughing),
            Gloss(Box(23, 36, 24, 16, 7).With(Box(44, 38, 8, 4)).Mirrored(), Coat, 5),
        ],
        ["thawberg"] = () =>
        [
            Gloss(Path("M2 90 L14 54 L26 58 L42 14 L56 30 L64 24 L82 62 L90 60 L98 90Z"), "#C8ECFF", 4, false),
            Flat(Path("M42 14 L56 30 L64 24 L82 62 L90 60 L98 90 L58 90 L62 62 L46 44Z"), "#7AC0F0"),
        ],
    };
}
