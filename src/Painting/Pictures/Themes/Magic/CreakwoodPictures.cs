/*
 * Supplies haunted-house pictures by name, each built afresh as a list of forms when its function
 * is invoked. Most entries are plain coordinates, some lean on the shared Person, Beast, Faces and
 * Things builders, and the organ computes its pipes and keys in loops. The ghost has a helper of
 * its own, which serves as a picture by itself and as a part of two others. Three named colours
 * tie together pieces that are drawn in different places.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>A crooked house and those who haunt it, in all friendship.</summary>
static class CreakwoodPictures
{
    /// <summary>
    /// Spectral must stay common to the ghost and to the separate hand that "candleghost" lays over
    /// the candlestick, or the hand would no longer seem to belong to it. The other two are shared
    /// by the armour and the organ.
    /// </summary>
    const string Spectral = "#C4FFDA", Aubergine = "#6A2888", Glow = "#6AF08A";

    /// <summary>
    /// "watchingportrait" clips the sitter after Placed, so the clipping oval is in picture
    /// coordinates and must equal the green backing oval. In "manororgan" Range(-3, 7) means seven
    /// values, -3 to 3: pipe tops fall from y = 2 in the middle to 29 at the ends, and the case,
    /// starting at 56, hides their uneven feet. Each mouth is centred on its pipe, as 44.5 + 11 / 2
    /// = 50. The black keys skip 2 and 6 to form groups of two and three, then one more at x = 79.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["candleghost"] = () =>
        [
            .. Ghost().Placed(42, 50, 98),
            Gold(Box(81, 46, 6, 30, 2).With(Oval(84, 77, 11, 4), Oval(84, 47, 10, 3.4f)), 2),
            Gloss(Box(79.5f, 24, 9, 22, 2), "#B05AE0", 3),
            .. Things.Flames().Placed(84, 13, 22),
            Gloss(Oval(77, 62, 10, 6, -10), Spectral, 5),
        ],
        ["watchingportrait"] = () =>
        [
            Gold(Oval(50, 51, 43, 48).With(Oval(50, 5, 10, 6), Oval(16, 18, 7).Mirrored(), Oval(16, 84, 7).Mirrored()), 6),
            Matte(Oval(50, 51, 34, 39), "#14583E", 6),
            .. new Person { Complexion = "#DCD4F0", Haircut = Haircut.Bun, Hair = "#3A2A4A", Clothes = Clothes.Gown, Coat = "#B8184A", Iris = "#18C060", Mood = Mood.Stern }
                .Bodies().Placed(50, 54, 80).Select(body => body with { Shape = body.Shape.Within(Oval(50, 51, 34, 39)) }),
        ],
        ["hollowarmour"] = () =>
        [
            Gloss(Path("M48 20 C44 -4 80 -4 90 22 C78 12 66 14 58 24Z"), "#B03AE0", 6),
            .. Person.Shoulders(Clothes.Armour, Aubergine, Glow, "#202030"),
            Silver(Path("M25 68 C16 4 84 4 75 68 L50 78Z"), 15),
            Flat(Box(29, 36, 42, 14, 6), "#100A1C"),
            Flat(Oval(40, 43, 5, 4.4f).Mirrored(), Glow),
            Steel(Path("M22 50 L50 55 L78 50 L74 68 L50 79 L26 68Z"), 5),
            Flat(Tube("M36 59 L37 67 M45 61 L45 71", 2.4f).Mirrored(), "#100A1C"),
        ],
        ["manorcat"] = () =>
        [
            Gloss(Oval(50, 48, 47), "#FFB428", 10),
            .. new Beast { Fur = "#3A3450", Pale = "#6A6088", Ears = Ears.Pointed, Iris = "#6AE83A" }.Bodies().Placed(50, 48, 92),
            Gloss(Polygon((50, 92), (31, 83), (31, 101)).Softened(3).Mirrored(), "#C02AD8", 4),
            Gold(Oval(50, 92, 5), 3),
        ],
        ["manororgan"] = () =>
        [
            .. Enumerable.Range(-3, 7).Select(i => Gold(Box(44.5f + i * 11.5f, 2 + Math.Abs(i) * 9, 11, 60, 4), 5)),
            .. Enumerable.Range(-3, 7).Select(i => Flat(Oval(50 + i * 11.5f, 36 + Math.Abs(i) * 4, 2.6f, 3.6f), "#3A1402")),
            Gloss(Box(5, 56, 90, 41, 6), Aubergine, 8),
            Gloss(Box(11, 68, 78, 19, 2), "#F6FFF4", 2),
            .. Enumerable.Range(0, 8).Where(i => i is not (2 or 6)).Select(i => Flat(Box(16 + i * 9, 68, 5, 12), "#1A1024")),
            Gloss(Oval(22, 62, 2.8f).With(Oval(36, 62, 2.8f), Oval(50, 62, 2.8f)).Mirrored(), Glow, 2),
        ],
        ["manorlocket"] = () =>
        [
            Gold(Tube("M50 26 C40 4 16 2 6 12", 4).Mirrored().With(Tube(Oval(50, 22, 6), 4)), 2),
            Gold(Path("M50 36 C30 10 -2 32 12 60 C20 76 38 86 50 97 C62 86 80 76 88 60 C102 32 70 10 50 36Z"), 7),
            Gloss(Path("M50 47 C34 24 12 38 21 57 C27 69 40 77 50 86 C60 77 73 69 79 57 C88 38 66 24 50 47Z"), "#F0287A", 12),
            Flat(Star(34, 48, 9, 2, 4, 0), "#FFFFFF"),
        ],
        ["spiritjar"] = () =>
        [
            Gloss(Box(16, 20, 68, 77, 18), "#18A878", 10),
            .. Ghost().Placed(50, 58, 64),
            Gloss(Box(22, 6, 56, 16, 5), "#A84AD8", 5),
        ],
        ["manorghost"] = Ghost,
        ["crookedhouse"] = () =>
        [
            Matte(Path("M70 40 L74 20 L82 21 L80 46Z"), "#5A5470", 2),
            Matte(Path("M48 98 L50 54 L90 50 L86 98Z"), "#6A6084", 4),
            Matte(Path("M44 58 L66 30 L98 54Z"), "#4A1E68", 4),
            .. Matte(Path("M18 98 L12 34 L46 30 L54 98Z"), "#7A7094", 4).Patterned(Pattern.Planks, "#5A5074", 7),
            Matte(Path("M4 38 C16 28 20 12 18 -2 C30 12 40 24 54 32Z"), "#5A2478", 5),
            Gloss(Box(23, 42, 13, 15, 5).Turned(-6, 30, 50).With(Box(60, 62, 16, 14, 2).Turned(4, 68, 68), Oval(68, 46, 4), Oval(26, 25, 3.6f)), "#B8FF7A", 3),
            Matte(Box(28, 72, 16, 26, 7), "#2A1438", 2),
        ],
        ["baretree"] = () =>
        [
            Flat(Tube("M50 100 C46 74 56 62 48 44", 8).With(
                Tube("M48 46 C42 32 30 30 26 14 M49 48 C58 36 66 32 66 12 M51 70 C62 60 76 60 86 44 M49 62 C38 56 24 58 14 44", 4),
                Tube("M34 30 L40 8 M30 24 L14 22 M63 30 L80 20 M66 18 L58 2 M76 56 L94 58 M26 55 L24 40", 2)), "#1A1024"),
        ],
    };

    /// <summary>
    /// Only one arm is part of the body, at the left; "candleghost" adds the other hand itself. The
    /// cheek at x = 30 is mirrored to 70, so the figure has to be built about x = 50 here and moved
    /// afterwards with Placed. In "spiritjar" it is listed between jar and lid, which keeps it in
    /// front of the glass.
    /// </summary>
    static Form[] Ghost() =>
    [
        Gloss(Path("M18 44 C14 -6 84 -6 82 44 C82 62 84 76 90 90 C82 100 74 92 70 88 C66 100 54 100 50 90 C44 100 34 100 30 88 C24 96 14 98 8 90 C16 76 18 62 18 44Z")
            .With(Oval(13, 54, 13, 6.5f, 35)), Spectral, 20),
        Flat(Oval(30, 48, 5, 3.2f).Mirrored(), "#FFA8C8"),
        .. Faces.Face(50, 42, 42, Mood.Laughing),
    ];
}
