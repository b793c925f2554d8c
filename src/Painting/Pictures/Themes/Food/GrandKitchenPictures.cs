/*
 * Builds pictures of a cook, his pans and his dishes, each made afresh when its function is
 * fetched from All and called. There are no helpers here: an entry spells out its own shapes,
 * borrowing only a whole person, faces or eyes from elsewhere. The shapes are listed from back to
 * front, and many joints are hidden by a later shape laid across them, so the order matters as
 * much as the coordinates.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>A chef and his dishes.</summary>
static class GrandKitchenPictures
{
    /// <summary>
    /// In the chef's picture the hand follows the spoon so that it closes over the handle. The
    /// lobster's tail runs from the fan towards the body: centres at y 80, 72 and 64 with
    /// half-widths 8, 9.5 and 11, each ring overlapping the one before. The soufflé's flutes run
    /// from i = -3 to 3 and step 9 at the top but 8 at the bottom, so they lean inwards with the
    /// dish; the last goes from x 77 to 74. Its rim comes last and covers the joint at y 58. The
    /// hanging pan's wire starts at y -1000, far outside the usual square.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["starchef"] = () =>
        [
            .. new Person { Hat = Hat.Chef, Beard = Beard.Moustache, Hair = "#2A1A14", Mood = Mood.Laughing, Clothes = Clothes.Scarf, Coat = "#FFFFFF", Trim = "#E0281E" }.Bodies(),
            Silver(Tube("M87 92 L87 44", 4.5f), 2),
            Silver(Oval(87, 36, 12, 13), 8),
            Gloss(Oval(87, 35, 8, 9), "#E8401E", 4, false),
            Matte(Oval(87, 80, 8, 7), "#F6BE92", 4),
            Gold(Star(28, 89, 9, 4, 5), 2),
        ],
        ["chefstar"] = () => [Gloss(Oval(50, 50, 44), "#D8241E", 6), Gold(Star(50, 52, 52, 24, 5).Softened(4), 14), .. Faces.Face(50, 53, 26)],
        ["lobsterplatter"] = () =>
        [
            Silver(Oval(50, 56, 49, 42), 4),
            Gloss(Oval(50, 56, 42, 35), "#FFFFFF", 4, false),
            Matte(Oval(22, 72, 12, 7, 30).With(Oval(28, 82, 10, 6, -20)), "#3AA834", 3),
            Gloss(Path("M66 84 A13 13 0 0 0 88 68Z"), "#FFDC1E", 3),
            Gloss(Tube("M42 50 L28 52 L24 60 M42 56 L32 60 L30 67 M42 44 C30 44 24 40 23 32", 4.5f).Mirrored(), "#D8281A", 2),
            Flat(Tube("M47 28 C46 14 42 6 36 2", 1.5f).Mirrored(), "#A8140A"),
            Gloss(Path("M24 38 C8 34 4 14 16 3 L22 20 L30 6 C40 16 38 34 24 38Z").Mirrored(), "#F0381E", 8),
            Gloss(Path("M50 80 L64 94 C56 99 44 99 36 94Z"), "#F0381E", 4),
            .. Enumerable.Range(0, 3).Select(i => Gloss(Oval(50, 80 - i * 8, 8 + i * 1.5f, 6), "#E8301A", 4)),
            Gloss(Oval(50, 44, 12.5f, 19), "#F0381E", 10),
            .. Faces.Eye(45, 31, 3.4f),
            .. Faces.Eye(55, 31, 3.4f),
        ],
        ["souffle"] = () =>
        [
            Matte(Path("M18 58 L14 34 L86 34 L82 58Z"), "#FFD870", 8),
            Matte(Oval(30, 30, 20, 13).With(Oval(70, 30, 20, 13), Oval(50, 25, 26, 16)), "#D0842A", 11),
            Matte(Oval(50, 20, 17, 7).With(Oval(36, 25, 8, 4), Oval(64, 24, 9, 4)), "#FFF8EA", 3, false),
            Matte(Oval(61, 11, 8, 4, -30), "#3AA834", 2),
            Gloss(Oval(49, 12, 8), "#E01848", 6),
            Gloss(Path("M15 58 L85 58 L80 94 L20 94Z").Softened(3), "#2A6AD8", 8),
            .. Enumerable.Range(-3, 7).Select(i => Flat(Tube($"M{50 + i * 9} 66 L{50 + i * 8} 89", 2), "#BCD8FF")),
            Gloss(Box(11, 53, 78, 9, 4), "#FFFFFF", 3),
        ],
        ["copperpan"] = () =>
        [
            Matte(Tube("M24 32 C16 22 32 16 24 6 M40 30 C32 20 48 14 40 4 M56 32 C48 22 64 16 56 6", 4), "#FFFFFF", 2),
            Gold(Tube("M70 54 L94 34", 9), 3),
            new(Path("M4 48 L76 48 L74 80 C73 88 68 92 60 92 L20 92 C12 92 7 88 6 80Z"), Finish.Metal, Ramp.Named("Copper"), 14),
            Silver(Oval(40, 48, 38, 11), 3),
            Gloss(Oval(40, 49, 32, 7.5f), "#E0301A", 3, false),
            Matte(Oval(36, 48, 6, 2.6f, -15).With(Oval(46, 49, 5, 2.4f, 20)), "#3AA834", 1, false),
        ],
        ["hangingpan"] = () =>
        [
            Steel(Tube("M50 -1000 L50 6", 1.2f), 1),
            Gold(Tube("M50 6 L50 44", 8), 3),
            new(Oval(50, 68, 30), Finish.Metal, Ramp.Named("Copper"), 5),
            Gloss(Oval(50, 68, 23), "#D8763A", 6, false),
        ],
        ["cloche"] = () =>
        [
            Gold(Oval(50, 17, 8).With(Box(46, 20, 8, 10)), 5),
            Silver(Path("M9 74 C9 10 91 10 91 74Z"), 22),
            Gold(Box(7, 68, 86, 7, 3), 2),
            Silver(Path("M1 77 L99 77 L88 88 L12 88Z").Softened(2), 4),
            Flat(Star(30, 45, 10, 2, 4), "#FFFFFF"),
        ],
    };
}
