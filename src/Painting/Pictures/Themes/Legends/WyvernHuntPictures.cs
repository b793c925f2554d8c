/*
 * Describes a set of pictures as lists of painted shapes, each found by name in one table. A table
 * entry holds a function rather than a finished picture, so nothing is drawn up until a caller
 * picks a name and invokes what it finds. Shapes are given on a field of about 100 by 100 with y
 * growing downwards, and large backing shapes come before the details that lie on them. The
 * crossbow is built once by a helper and placed by two entries, while the outline of the net is
 * shared as path text.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>The green wyvern of the badlands, and those who follow its tracks.</summary>
static class WyvernHuntPictures
{
    /// <summary>
    /// Keys are matched exactly, case included, and a key written twice would silently replace the
    /// earlier entry, because the initialiser assigns through the indexer. Patterned yields several
    /// forms and so is spread with "..", where a bare Matte or Gloss adds one. In "bonearch" each
    /// step takes 0.2 off the scale and adds 26 across and 20 down. The scale and the drop belong
    /// together: a foot at 100 comes to 100 × 0.8 + 20 = 100, then 100 × 0.6 + 40 = 100.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["saltwyvern"] = () =>
        [
            Gloss(Path("M44 60 L22 4 C16 18 8 22 1 24 C8 34 8 44 3 54 C12 56 16 64 16 76 C26 70 34 72 44 78Z").Mirrored(), "#8A2AC8", 6),
            Flat(Tube("M22 6 L42 62 M22 8 L5 52 M22 8 L17 72", 2).Mirrored(), "#2A8A1E"),
            Gloss(Path("M30 99 C28 76 40 66 38 46 L64 50 C62 68 74 78 72 99Z"), "#3AB024", 12),
            .. Matte(Path("M44 99 C42 82 50 70 50 58 L60 58 C58 74 64 84 62 99Z"), "#E8F07A", 4).Patterned(Pattern.Bands, "#B8C040", 9),
            Matte(Path("M38 28 L24 6 L48 20Z").With(Path("M50 22 L44 0 L60 20Z")), "#FFF0D0", 3),
            Flat(Path("M54 42 L90 42 L84 60 L54 56Z"), "#8A0A1A"),
            Gloss(Path("M32 36 C34 16 60 14 68 26 L92 30 C98 34 97 42 92 44 L58 46 L86 58 C84 68 60 68 48 62 C36 58 31 48 32 36Z"), "#52D02A", 10),
            Flat(Path("M66 45 L70 52 L73 45Z M78 44 L82 52 L85 44Z"), "#FFFFFF"),
            .. Faces.Eye(56, 32, 6, "#E8600A"),
            Flat(Tube("M47 24 L64 30", 3).With(Oval(88, 35, 1.8f)), "#14500C"),
        ],
        ["wyvernhuntress"] = () =>
        [
            .. Crossbow().Placed(76, 34, 56, turn: 24),
            .. new Person { Haircut = Haircut.Long, Hair = "#2A1410", Complexion = "#C8844E", Lips = "#A8202E", Iris = "#3AA02A", Clothes = Clothes.Scarf, Coat = "#8A4A1E", Trim = "#E8481A", Hat = Hat.Feathered, HatColour = "#D8B070" }.Bodies().Placed(44, 52, 96),
            Flat(Tube("M27 57 L34 58 M54 58 L61 57", 2), "#FFF6E0"),
        ],
        ["trackercrossbow"] = () => Crossbow().Placed(50, 50, 104, turn: 38),
        ["trackernet"] = () =>
        [
            Gloss(Path(Net), "#1E6A8A", 10),
            Matte(Tube("M50 8 L14 76 M50 8 L34 88 M50 8 L66 88 M50 8 L86 76 M50 8 L50 90 M30 32 C42 40 58 40 70 32 M16 52 C34 66 66 66 84 52", 3).With(Tube(Path(Net), 4.4f)), "#F0D490", 2),
            Steel(Oval(10, 78, 8).With(Oval(33, 91, 8)).Mirrored(), 6),
            Gold(Tube(Oval(50, 9, 6), 4), 2),
        ],
        ["wyverntrack"] = () =>
        [
            Matte(Star(50, 52, 49, 43, 9).Softened(6), "#F0C070", 8),
            Gloss(Path("M50 86 C34 86 34 70 32 62 L18 38 L28 34 L43 54 L44 24 L50 22Z").Mirrored().Softened(4), "#8A3A14", 5),
            Gloss(Path("M18 36 L14 18 L28 31Z").Mirrored().With(Path("M44 21 L50 5 L56 21Z")), "#4A1A08", 2),
        ],
        ["wyvernegg"] = () =>
        [
            Matte(Tube("M12 84 L88 94 M14 95 L86 82", 7), "#F4E8CC", 3),
            .. Gloss(Path("M50 2 C72 2 84 36 84 56 C84 96 16 96 16 56 C16 36 28 2 50 2Z"), "#B03AE0", 20).Patterned(Pattern.Scales, "#7A1CB0", 15),
            Flat(Tube("M26 40 L38 48 L46 34 L58 48 L66 36 L78 44", 3.4f), "#C8FF3A"),
        ],
        ["wyvernskull"] = () =>
        [
            Gloss(Path("M34 34 C12 36 0 20 6 1 C12 16 22 20 38 20Z").Mirrored(), "#E8781A", 5),
            Matte(Path("M50 14 C72 14 82 30 78 48 L68 60 L64 88 L58 82 L54 94 L50 86 L46 94 L42 82 L36 88 L32 60 L22 48 C18 30 28 14 50 14Z"), "#FFF4DC", 12),
            Gloss(Path("M27 34 L45 43 C42 54 26 52 27 34Z").Mirrored(), "#4AD01A", 4),
            Flat(Oval(45, 66, 2, 5).Mirrored(), "#3A2410"),
        ],
        ["bonearch"] = () =>
        [
            .. Enumerable.Range(0, 3).Select(i => Matte(Path("M6 100 C0 50 20 12 62 6 C32 22 20 56 22 100Z").Scaled(1 - i * 0.2f, 1 - i * 0.2f).Moved(i * 26, i * 20), "#FFF4DC", 5)),
            Matte(Oval(50, 99, 50, 4), "#E0C08A", 3),
        ],
    };

    /// <summary>
    /// Used twice by "trackernet", filled as the mesh's backing and again as a tube for the rope
    /// round it, so both follow one edit. The cords, weights and top ring have their own
    /// coordinates and must be moved by hand to match.
    /// </summary>
    const string Net = "M50 8 C30 22 10 48 10 76 C30 96 70 96 90 76 C90 48 70 22 50 8Z";

    /// <summary>
    /// Drawn upright about x = 50, leaving position, size and turn to the caller's Placed. The
    /// string starts and ends at (6, 42) and (94, 42), just where the bow does, so those points
    /// must change together. The bolt's tip reaches y = -2, slightly outside the field.
    /// </summary>
    static Form[] Crossbow() =>
    [
        Flat(Tube("M6 42 L50 62 L94 42", 2), "#FFF4DC"),
        Matte(Path("M44 16 L56 16 L57 70 L62 97 L38 97 L43 70Z"), "#A85A20", 5),
        Gloss(Tube("M6 42 C24 14 76 14 94 42", 9), "#C8281E", 4),
        Silver(Tube("M50 12 L50 60", 3.4f).With(Path("M50 -2 L58 15 L42 15Z")), 2),
        Gold(Box(41, 62, 18, 8, 2), 3),
    ];
}
