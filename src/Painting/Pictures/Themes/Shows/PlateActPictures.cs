/*
 * Draws a plate-spinning circus act and its props, with a table that maps keys to functions
 * building the forms on demand. Pictures nest: Saucer is balanced twice by Acrobat, and Acrobat in
 * turn rides on the stilt picture, which adds another saucer above. Placed moves and scales these
 * finished arrays, so a change in a small part carries through to the larger ones. Within an
 * array, later forms cover earlier ones.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>A circus act with a great deal of china.</summary>
static class PlateActPictures
{
    /// <summary>
    /// Skin colours the acrobat's hands, which are drawn apart from the Person; no complexion is
    /// set there, so this tone has to suit the figure's own.
    /// </summary>
    const string China = "#F8FAFF", Cobalt = "#2458D0", Plum = "#B02AB8", Pink = "#FF5A8A", Sun = "#FFC42A", Skin = "#F6BE92", Dark = "#262030";

    /// <summary>
    /// The stilt picture is about three squares high, with the wheel centred at y 256. Its acrobat
    /// comes last, centred at y 100, to cover the top of the trousers at 140 and the foot of the
    /// pole at 70. The frill is a fourteen-pointed star clipped to a band from y 172 to 194, so
    /// only a strip of its points shows. In the teapot tower the pots shrink from 76 to 54 to 36
    /// and are listed from the bottom up, the middle one flipped.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["plateacrobat"] = Acrobat,
        ["stiltacrobat"] = () =>
        [
            .. Things.Wheel(Pink, Sun, 12).Placed(50, 256, 80),
            Silver(Box(47, 190, 6, 66), 3),
            Gloss(Tube("M42 180 L24 214 L38 244 M58 180 L72 222 L62 262", 13), China, 6),
            Gloss(Oval(34, 248, 11, 6).With(Oval(67, 266, 11, 6)), Plum, 4),
            Gloss(Path("M26 140 L74 140 L64 182 L36 182Z"), Plum, 10),
            Gloss(Star(50, 182, 40, 30, 14).Within(Box(0, 172, 100, 22)), Pink, 5),
            Gold(Star(50, 160, 10, 4.5f, 5), 3),
            Gold(Tube("M50 70 L50 24", 2.6f), 1),
            .. Saucer().Placed(50, 22, 70, -6),
            .. Acrobat().Placed(50, 100, 100),
        ],
        ["chinaplate"] = () =>
        [
            Gold(Oval(50, 50, 49), 3),
            Gloss(Oval(50, 50, 46), China, 8, false),
            .. Enumerable.Range(0, 12).Select(i => Flat(Oval(50, 12, 5.5f, 3.6f).Turned(i * 30), Cobalt)),
            Flat(Oval(50, 50, 30).Without(Oval(50, 50, 27)), Cobalt),
            .. Things.Blossom(Cobalt, Sun).Placed(50, 50, 42),
        ],
        ["balancingseal"] = () =>
        [
            Gloss(Box(14, 84, 72, 15, 3), Pink, 5),
            Flat(Path("M16 97 L25 86 L33 97 L42 86 L50 97Z").Mirrored(), Sun),
            Gloss(Path("M66 28 C78 44 80 70 68 85 L26 85 C16 82 6 72 4 58 L14 64 L18 54 C20 68 30 68 38 62 C46 54 40 38 52 32Z"), "#7A98C0", 12),
            Gloss(Path("M60 62 C68 70 80 72 92 68 C88 82 66 84 56 74Z"), "#5A78A4", 5),
            Gloss(Star(57, 53, 18, 13, 12).Within(Box(30, 49, 60, 9)), Sun, 2),
            .. Faces.Eye(56, 40, 4.4f),
            Flat(Oval(66, 29, 3.6f).With(Tube("M67 36 L80 33 M68 39 L81 40", 1)), Dark),
            Gloss(Oval(68, 13, 14), China, 9),
            Gloss(Oval(68, 13, 14).Within(Oval(68, 13, 5, 16, 25)), "#F0303A", 4, false),
        ],
        ["teapottower"] = () => [.. Teapot(Cobalt).Placed(50, 72, 76), .. Teapot(Pink).Flipped().Placed(47, 37, 54, -9), .. Teapot("#1EB090").Placed(53, 12, 36, 12)],
        ["circusunicycle"] = () =>
        [
            .. Things.Wheel("#F0303A", China, 12).Placed(50, 66, 68),
            Silver(Box(46.5f, 12, 7, 54, 3), 3),
            Gold(Tube("M34 76 L66 56", 4).With(Oval(50, 66, 6)), 3),
            Gloss(Box(24, 73, 16, 6, 2).With(Box(60, 53, 16, 6, 2)), Cobalt, 2),
            Gloss(Path("M26 4 C40 10 60 10 76 4 C78 22 30 26 26 4Z"), Sun, 6),
        ],
        ["ringmastershat"] = () => new[]
        {
            Gloss(Oval(50, 80, 47, 14), "#C8183A", 7),
            Gloss(Path("M20 14 L80 14 L74 76 C62 84 38 84 26 76Z"), "#E8244A", 16),
            Gloss(Oval(50, 14, 30, 8), "#FF5A70", 4),
            Gold(Path("M24 57 C38 64 62 64 76 57 L74 74 C62 81 38 81 26 74Z")),
            Gloss(Star(50, 42, 14, 6, 5), China, 3),
        }.Placed(50, 50, 98, -10),
        ["plumbigtop"] = () =>
        [
            Gloss(Path("M50 20 L50 0 L70 6 L52 12 L52 20Z"), Sun, 2),
            Matte(Path("M14 52 L86 52 L92 94 L8 94Z"), China, 5),
            Flat(Path("M22 54 L32 54 L29 93 L17 93Z").Mirrored(), Pink),
            Flat(Path("M50 58 C48 74 42 86 36 94 L50 94Z").Mirrored(), "#FFB42A"),
            Gloss(Path("M50 14 C40 34 20 46 2 54 L50 54Z").Mirrored(), Pink, 8),
            Flat(Path("M50 16 L22 53 L36 53Z M50 16 L45 53 L50 53Z").Mirrored(), China),
            Gold(Oval(10, 55, 8, 6).With(Oval(26, 55, 8, 6), Oval(42, 55, 8, 6)).Mirrored(), 3),
        ],
    };

    /// <summary>A plate from the side, as it spins.</summary>
    public static Form[] Saucer() =>
        [Gloss(Oval(50, 59, 24, 11), "#C8D4F0", 4), Gloss(Oval(50, 48, 48, 16), China, 6), Flat(Oval(50, 48, 39, 12).Without(Oval(50, 47, 29, 7.5f)), Cobalt)];

    /// <summary>
    /// The sticks and sleeves come before the person, so the body covers the shoulders, and the
    /// hands come after the sticks they grip. The sticks end at (16, 14) and, mirrored, (84, 14),
    /// close to the saucer centres at (18, 13) and (82, 13); moving one means moving the other. The
    /// saucers are placed separately rather than mirrored, with opposite tilts of 10 degrees.
    /// </summary>
    static Form[] Acrobat() =>
    [
        Gold(Tube("M12 76 L16 14", 2.6f).Mirrored(), 1),
        Gloss(Tube("M32 90 L14 88 L12 74", 9).Mirrored(), Plum, 4),
        .. new Person { Haircut = Haircut.Bun, Hair = "#D8541E", Clothes = Clothes.Gown, Coat = Plum, Lips = "#E0204A", Hat = Hat.Tiara, Mood = Mood.Laughing }
            .Bodies().Placed(50, 56, 84),
        Matte(Oval(12, 71, 6).Mirrored(), Skin, 4),
        .. Saucer().Placed(18, 13, 38, -10),
        .. Saucer().Placed(82, 13, 38, 10),
    ];

    /// <summary>
    /// The colour goes to handle, spout, lid and heart, while the body stays china white, so pots
    /// differ only in their trim. Handle and spout start inside the body's outline and are drawn
    /// before it, which hides the joins; a narrower body would expose them.
    /// </summary>
    static Form[] Teapot(string colour) =>
    [
        Gloss(Tube("M24 44 C0 32 0 72 26 68", 7).With(Path("M72 50 C84 52 84 38 90 30 L100 32 C92 46 94 68 72 74Z")), colour, 4),
        Gloss(Oval(50, 57, 31, 26).With(Box(34, 76, 32, 9, 3)), China, 14),
        Gloss(Oval(50, 33, 18, 7).With(Oval(50, 24, 5)), colour, 4),
        Flat(Path("M50 71 C26 56 40 40 50 53 C60 40 74 56 50 71Z"), colour),
    ];
}
