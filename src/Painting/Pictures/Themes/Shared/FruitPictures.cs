/*
 * Builds the fruit pictures as arrays of Form values, each made when the function stored under its
 * name is called. The outlines are written inline, and the one shared part is the leaf, which
 * takes its shape from the caller and its colour from the helper. Forms are listed from back to
 * front, so a stalk or leaf placed before a fruit is partly hidden by it, and one placed after
 * lies on top.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>Fruit of the classic machines.</summary>
static class FruitPictures
{
    /// <summary>
    /// The ten grapes stand in rows of four, three, two and one. With radius 11 and 16 between
    /// neighbours they overlap by 6, and the lower rows cover the upper. The melon is three nested
    /// slices sharing the top edge at y = 34: they start at x = 4, 12 and 17, leaving 8 units of
    /// green and 5 of pale rind there.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["cherry"] = () =>
        [
            Matte(Tube("M52 14 C40 28 32 40 30 56 M52 14 C60 26 68 36 71 52", 4.5f), "#5E8C1E", 3),
            Leaf("M52 14 C62 0 84 2 92 16 C78 27 62 26 52 14Z"),
            Matte(Tube("M56 14 C66 12 76 13 85 16", 1.3f), "#237A1C", 1, false),
            Gloss(Oval(29, 71, 21), "#E8101E", 20),
            Gloss(Oval(71, 68, 21), "#E8101E", 20),
        ],
        ["lemon"] = () =>
        [
            Leaf("M70 22 C70 8 84 2 96 6 C94 20 84 28 70 22Z"),
            Gloss(Path("M8 66 C6 58 12 54 16 48 C24 28 46 16 66 21 C74 18 84 18 88 25 C92 32 88 38 86 44 C88 66 68 86 44 84 C32 84 26 80 20 75 C14 74 9 71 8 66Z"), "#FFD60A", 24),
        ],
        ["orange"] = () =>
        [
            Gloss(Oval(50, 56, 37, 36), "#FF8A00", 30),
            Matte(Oval(36, 66, 1.6f).With(Oval(48, 74, 1.6f), Oval(62, 68, 1.6f), Oval(70, 58, 1.6f), Oval(54, 62, 1.6f), Oval(30, 54, 1.4f), Oval(66, 80, 1.4f)), "#D96500", 1, false),
            Leaf("M50 22 C56 6 76 2 88 10 C82 26 64 32 50 22Z"),
            Matte(Oval(49, 22, 5, 3.5f), "#4E7A16", 2),
        ],
        ["plum"] = () =>
        [
            Matte(Tube("M50 24 C50 16 54 10 60 6", 4.5f), "#7A4A1C", 3),
            Gloss(Path("M50 24 C66 14 90 26 88 54 C86 78 66 92 50 90 C34 92 14 78 12 54 C10 26 34 14 50 24Z"), "#8A2BD8", 28),
            Matte(Tube("M50 26 C42 40 42 60 48 76", 2.4f), "#5B139C", 1, false),
            Leaf("M56 18 C62 6 80 4 92 12 C84 24 68 28 56 18Z"),
        ],
        ["grapes"] = () =>
        [
            Matte(Tube("M50 24 C49 16 52 10 56 5", 5), "#7A4A1C", 3),
            Leaf("M50 20 C36 2 16 8 10 18 C22 22 20 30 34 30 C42 30 48 26 50 20Z"),
            .. new[] { (26, 36), (42, 34), (58, 34), (74, 36), (34, 49), (50, 48), (66, 49), (42, 62), (58, 62), (50, 76) }
                .Select(at => Gloss(Oval(at.Item1, at.Item2, 11), "#7A2BE0", 10)),
        ],
        ["melon"] = () =>
        [
            Gloss(Path("M4 34 C10 96 90 96 96 34 Z"), "#1FA33A", 8),
            Matte(Path("M12 34 C18 84 82 84 88 34 Z"), "#EFFFD8", 2, false),
            Gloss(Path("M17 34 C24 78 76 78 83 34 Z"), "#F2283C", 10, false),
            Flat(Oval(34, 46, 2.2f, 4, 10).With(Oval(50, 44, 2.2f, 4), Oval(66, 46, 2.2f, 4, -10), Oval(42, 58, 2.2f, 4), Oval(58, 58, 2.2f, 4)), "#2A0B0B"),
        ],
    };

    /// <summary>
    /// Takes an outline in path notation, already in the picture's own coordinates, since nothing
    /// is moved or scaled here. A vein is not included; the cherry adds its own afterwards.
    /// </summary>
    static Form Leaf(string outline) => Gloss(Path(outline), "#3DB52B", 5);
}
