/*
 * Builds vector pictures of street-music subjects as arrays of Form, found by name in All. A
 * lookup gives back a function, and the shapes are made only when it is called, so filling the
 * dictionary draws nothing. Within an array the forms run from back to front, so moving an entry
 * changes what covers what. Squeezebox is a separate method whose parts share one pivot, and Curls
 * supplies the fluffy outlines of the poodle.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>Buskers' instruments, and who listens to them.</summary>
static class StreetMusicPictures
{
    const string Burgundy = "#B0163A", Ivory = "#FFF6E0", Black = "#221A22";

    /// <summary>
    /// A repeated key would replace the earlier entry without an error. The Form[] cast in
    /// buskerfiddle gives the collection a type, without which Placed could not be called on it;
    /// the bow stays outside and so is not turned. In barrelorgan the pipes start 4 lower per step
    /// from the middle and are 4 shorter, so their feet stay level at 62: for i = 3 that is 44 +
    /// 18. The beret opens the coin picture anew for each of its five spots.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["squeezebox"] = Squeezebox,
        ["buskerfiddle"] = () =>
        [
            Gloss(Tube("M8 22 L94 84", 3.4f), "#6A3414", 2),
            Flat(Tube("M7 26 L90 87", 1.6f), Ivory),
            .. ((Form[])
            [
                Gloss(Oval(50, 47, 19, 15).With(Oval(50, 79, 24, 20), Box(36, 50, 28, 24)).Without(Oval(29, 61, 7).Mirrored()), "#E0701A", 10),
                Flat(Tube("M40 62 C36 66 42 74 37 79", 2).Mirrored(), Black),
                Gloss(Tube("M42 10 L58 10 M42 16 L58 16", 3.4f), Black, 2),
                Gloss(Box(46, 4, 8, 16, 2).With(Oval(50, 4, 6)), "#B8520E", 4),
                Gloss(Path("M46.5 18 L53.5 18 L55 62 L45 62Z M45 79 L55 79 L52 96 L48 96Z"), Black, 2),
                Matte(Box(43, 71, 14, 3, 1), Ivory, 1),
                Flat(Tube("M48.5 18 L47.5 80", 0.8f).Mirrored(), Ivory),
            ]).Placed(50, 50, 110, turn: 32),
        ],
        ["barrelorgan"] = () =>
        [
            Gold(Tube("M82 48 L92 48 L92 34 L98 34", 4)),
            Gloss(Box(10, 22, 74, 54, 4), "#14807A", 8),
            Gloss(Path("M6 26 C20 20 30 4 47 4 C64 4 74 20 88 26Z"), Burgundy, 7),
            Gold(Oval(47, 16, 5)),
            Flat(Box(18, 30, 58, 32, 3), Black),
            .. Enumerable.Range(-3, 7).Select(i => Gold(Box(44 + i * 8, 32 + Math.Abs(i) * 4, 6, 30 - Math.Abs(i) * 4, 2), 3, false)),
            Gloss(Box(7, 63, 80, 12, 3), Burgundy, 4),
            .. Things.Wheel(Burgundy, "#FFC83A").Placed(26, 83, 32),
            .. Things.Wheel(Burgundy, "#FFC83A").Placed(68, 83, 32),
        ],
        ["buskerberet"] = () =>
        [
            Matte(Oval(50, 68, 47, 23).With(Box(47, 86, 6, 12, 3)), "#3A62D0", 14),
            Matte(Oval(50, 58, 34, 13), Burgundy, 4),
            Flat(Oval(50, 58, 29, 9), Black),
            .. from at in new (float X, float Y)[] { (33, 53), (67, 53), (50, 51), (36, 24), (64, 14) }
               from body in PictureBook.Open("coin").Placed(at.X, at.Y, 26)
               select body,
        ],
        ["cafepoodle"] = () =>
        [
            Matte(Curls(50, 82, 16), Ivory, 8),
            Matte(Curls(17, 58, 14).With(Curls(21, 42, 10)).Mirrored(), "#F8D8DC", 9),
            Matte(Path("M50 24 C66 24 72 36 70 50 C68 62 62 76 50 76 C38 76 32 62 30 50 C28 36 34 24 50 24Z"), "#FCE8D4", 12),
            Matte(Curls(50, 18, 15).With(Curls(38, 23, 9).Mirrored()), Ivory, 9),
            Gloss(Oval(50, 71, 4.6f, 6), "#F0607A", 3),
            Matte(Oval(44.5f, 64, 7.5f, 6).Mirrored(), "#FFFFFF", 4),
            Gloss(Oval(50, 58, 6, 4.4f), Black, 4),
            .. Faces.Eye(40.5f, 45, 6, "#4A2A14"),
            .. Faces.Eye(59.5f, 45, 6, "#4A2A14"),
            Gloss(Path("M50 85 L32 76 L32 95Z").Softened(3).Mirrored(), Burgundy, 5),
            Gold(Oval(50, 85, 5)),
        ],
        ["streetsong"] = () =>
        [
            Gloss(Star(50, 50, 49, 43, 16).Softened(3), "#14807A", 12),
            Gold(Oval(32, 68, 12, 9, -20).With(Oval(64, 61, 12, 9, -20), Path("M38 68 L38 22 L76 13 L76 60 L70 60 L70 28 L44 34 L44 68Z")), 5),
        ],
    };

    /// <summary>
    /// Joins a middle disc with eight lobes set 45 degrees apart. A lobe's centre lies 0.72 of the
    /// radius out and its own radius is 0.42, so the outline reaches 1.14 times the radius passed
    /// in: about 18.2 for a radius of 16.
    /// </summary>
    static SkiaSharp.SKPath Curls(float x, float y, float radius) =>
        Oval(x, y, radius * 0.8f).With([.. Enumerable.Range(0, 8).Select(i => Oval(x, y - radius * 0.72f, radius * 0.42f).Turned(i * 45, x, y))]);

    // the bellows fan out around a point far below
    static Form[] Squeezebox()
    {
        // Bellows and ends turn about the same point, (50, 150). The outermost pleats stop at 3 *
        // 4.4 = 13.2 degrees, so the ends at 19 sit beyond them.
        const float pivot = 150, end = 19;
        // Odd negative i gives -1 for i % 2, which is still not 0, so the colours alternate across
        // the middle. The keys take -end and the buttons +end, which puts them on opposite sides.
        return
        [
            .. Enumerable.Range(-3, 7).Select(i => Gloss(Path("M50 12 L56 17 L53.6 72 L50 77 L46.4 72 L44 17Z").Turned(i * 4.4f, 50, pivot), i % 2 == 0 ? "#E8304A" : Ivory, 4)),
            Gloss(Box(40, 14, 21, 66, 5).Turned(-end, 50, pivot).Mirrored(), Burgundy, 7),
            Matte(Box(41, 20, 13, 54, 2).Turned(-end, 50, pivot), "#FFFFFF", 2),
            .. Enumerable.Range(0, 6).Select(i => Flat(Box(46, 24 + i * 8.4f, 8, 4).Turned(-end, 50, pivot), Black)),
            .. Enumerable.Range(0, 10).Select(i => Gold(Oval(46 + i % 2 * 8, 25 + i * 4.8f, 2.7f).Turned(end, 50, pivot), 2, false)),
        ];
    }
}
