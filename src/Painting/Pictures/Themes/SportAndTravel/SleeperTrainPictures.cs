/*
 * Builds the pictures of a night railway journey from code, as a table of named recipes. A caller
 * finds a name in All and invokes its function, which returns an array of forms laid out on a
 * canvas about 100 units wide. Larger parts come from private methods, whose arrays are spread
 * into a recipe, often after Placed has moved, resized or turned them. Forms are listed from back
 * to front, so changing the order of a list changes what hides what.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>A night train, its conductor and its fares.</summary>
static class SleeperTrainPictures
{
    /// <summary>
    /// Shared by the recipes and the part methods, so one edit recolours several pictures: Lamp,
    /// for example, colours the engine's windows, the carriages' windows, the lantern's glass and
    /// the stars.
    /// </summary>
    const string Green = "#14A868", Red = "#E0202E", Navy = "#1C3490", Dark = "#1C2038", Lamp = "#FFE68A", Cream = "#FFF2D0", Leather = "#C8642A";

    /// <summary>
    /// The index syntax means that a repeated key would silently replace the earlier entry instead
    /// of throwing. The tall express runs to about y 298, and gets its depth from three carriages
    /// at sizes 30, 48 and 70 before the engine at 96, the smallest first so that nearer ones cover
    /// farther ones. On the watch, mark number hour is turned 30 * hour degrees about the dial's
    /// centre (50, 60): hour 3 lands at 90 degrees and, divisible by 3, is red and 8 long instead
    /// of dark and 4.5.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["nightexpress"] = () => [Matte(Oval(56, 8, 11, 7).With(Oval(70, 9, 9, 7), Oval(82, 14, 7, 5), Oval(91, 20, 4)), "#F0F4FF", 5), .. Engine()],
        ["tallnightexpress"] = () =>
        [
            Matte(Box(2, 2, 96, 296, 8), "#14286A", 5),
            Flat(Star(16, 20, 5, 2, 4).With(Star(84, 92, 5, 2, 4), Star(12, 104, 4, 1.6f, 4), Star(60, 14, 4, 1.6f, 4)), Lamp),
            Gloss(Oval(80, 30, 13), "#F4F0D8", 6),
            Matte(Path("M2 150 L28 96 L46 128 L70 84 L98 140 L98 290 L2 290Z"), "#2A4A9A", 6),
            Steel(Tube("M58 120 L10 294 M64 120 L90 294", 4), 2), Matte(Tube("M52 142 L70 142 M46 162 L74 162 M38 184 L80 184", 4), "#8A5A2A", 2),
            .. Carriage().Placed(61, 128, 30), .. Carriage().Placed(57, 146, 48), .. Carriage().Placed(53, 172, 70),
            Matte(Oval(44, 176, 13, 11).With(Oval(32, 156, 14, 12), Oval(24, 132, 15, 12), Oval(30, 106, 13, 10), Oval(40, 86, 9, 7)), "#F0F4FF", 8),
            .. Engine().Placed(50, 226, 96),
        ],
        ["nightconductor"] = () =>
        [
            .. new Person { Hat = Hat.Peaked, Clothes = Clothes.Uniform, Coat = Green, HatColour = Red, Beard = Beard.Moustache, Hair = "#E8E8F0" }.Bodies(),
            .. Lantern().Placed(83, 74, 44, 8),
        ],
        ["guardswatch"] = () =>
        [
            Gold(Tube(Oval(50, 10, 8), 3.4f), 2),
            .. new (float X, float Y)[] { (62, 8), (70, 7), (78, 9), (85, 14), (90, 21), (93, 29) }.Select(link => Gold(Tube(Oval(link.X, link.Y, 3.4f), 2), 1)),
            Gold(Box(44, 14, 12, 10, 2), 3),
            Gold(Oval(50, 60, 38), 7),
            Matte(Oval(50, 60, 30), Cream, 4),
            .. Enumerable.Range(0, 12).Select(hour => Flat(Box(48.8f, 32, 2.4f, hour % 3 == 0 ? 8 : 4.5f).Turned(30 * hour, 50, 60), hour % 3 == 0 ? Red : Dark)),
            Flat(Tube("M50 60 L38 49 M50 60 L62 40", 3.6f), Navy),
            Gloss(Oval(50, 60, 4.5f), Red, 3),
        ],
        ["diningcar"] = () =>
        [
            .. new[] { 17f, 34, 66, 83 }.SelectMany(x => Wheel().Placed(x, 84, 19)),
            Gloss(Box(2, 26, 96, 52, 5), Navy, 6),
            Silver(Path("M0 30 C2 14 12 13 20 13 L80 13 C88 13 98 14 100 30Z"), 5),
            Gold(Box(2, 68, 96, 4), 1, false),
            .. new[] { 9f, 53 }.SelectMany(x => Table().Placed(x + 19, 49, 40)),
        ],
        ["sleeperticket"] = () => [.. Ticket("#38B8F0").Placed(52, 42, 88, -20), .. Ticket("#FFD65A").Placed(50, 60, 94, 6)],
        ["greensignal"] = () =>
        [
            Silver(Box(45, 60, 10, 38), 3),
            Gloss(Box(50, 14, 48, 15, 2).Turned(-16, 50, 22), Red, 3),
            Flat(Box(82, 14, 7, 15).Turned(-16, 50, 22), "#FFFFFF"),
            Silver(Box(26, 2, 46, 76, 22), 4),
            Gloss(Box(30, 6, 38, 68, 18), Dark, 4, false),
            Gloss(Oval(49, 22, 11), "#A01420", 7),
            Flat(Star(49, 52, 33, 15, 10), "#8AFFC0"),
            Gloss(Oval(49, 52, 16), "#14E878", 10),
        ],
        ["farecoin"] = () => [Silver(Star(50, 50, 45, 43, 36), 3), Silver(Oval(50, 50, 39), 4, false), Gloss(Oval(50, 50, 34), "#7A94D0", 12, false), Silver(Star(50, 52, 27, 12, 5).Softened(1.5f), 5, false)],
        ["farestar"] = () => [Gold(Star(50, 54, 54, 29, 5).Softened(3), 6), Gloss(Star(50, 54, 42, 22, 5).Softened(2), "#FFC01A", 12, false)],
        ["sleeperwheel"] = Wheel,
        ["shutsuitcase"] = () =>
        [
            Gloss(Tube("M36 28 L38 15 L62 15 L64 28", 6), "#6A2A10", 3),
            Gloss(Box(4, 26, 92, 66, 8), Leather, 8),
            Matte(Box(18, 26, 9, 66).Mirrored(), "#6A2A10", 2),
            Gold(Box(16, 42, 13, 10, 2).Mirrored(), 2),
            Gloss(Oval(50, 62, 17), Navy, 5),
            Gold(Star(50, 63, 13, 6, 5), 3, false),
        ],
        ["opensuitcase"] = () =>
        [
            Gloss(Box(5, 6, 90, 58, 8), Leather, 5),
            Gloss(Box(10, 11, 80, 50, 5), "#4A1470", 5, false),
            .. new (float X, float Y)[] { (50, 60), (33, 62), (67, 62), (19, 66), (81, 66), (42, 68), (59, 68) }.Select(coin => Gold(Oval(coin.X, coin.Y, 10, 7), 3)),
            Gloss(Box(3, 68, 94, 24, 6), Leather, 6),
            Matte(Box(18, 68, 9, 24).Mirrored(), "#6A2A10", 2),
            Gold(Box(44, 70, 12, 10, 2), 2),
        ],
    };

    /// <summary>
    /// The order hides the joins. The eight-pointed star has an inner radius of 9, under the gold
    /// disc of radius 12, so just its rays show. The red beam at y 73 to 82 covers the top edge of
    /// the cowcatcher at 80.
    /// </summary>
    static Form[] Engine() =>
    [
        Gloss(Path("M16 72 L16 32 C16 24 84 24 84 32 L84 72Z"), Green, 6),
        Flat(Box(20, 33, 11, 12, 2).Mirrored(), Lamp),
        Silver(Tube("M13 31 C24 20 76 20 87 31", 4), 2),
        Gloss(Path("M43 32 L43 20 L38 12 L62 12 L57 20 L57 32Z"), Dark, 4),
        Gold(Box(36, 9, 28, 5, 2), 2),
        Silver(Oval(50, 52, 25), 7),
        Gloss(Oval(50, 52, 19), Navy, 9),
        Flat(Star(50, 52, 22, 9, 8), "#FFD23A"),
        Gold(Oval(50, 52, 12), 3),
        Flat(Oval(50, 52, 9), "#FFFEF0"),
        Steel(Oval(16, 68, 8).Mirrored(), 4),
        Gloss(Path("M20 80 L80 80 L90 94 L50 99 L10 94Z"), Red, 4),
        Flat(Tube("M50 83 L50 97 M40 83 L36 95 M30 83 L23 93 M60 83 L64 95 M70 83 L77 93", 2), "#6A0814"),
        Gloss(Box(7, 73, 86, 9, 3), Red, 3),
        Silver(Oval(21, 77.5f, 6).Mirrored(), 3),
    ];

    /// <summary>The next one behind the engine, seen from the front.</summary>
    static Form[] Carriage() => [Gloss(Path("M10 90 L10 34 C10 14 90 14 90 34 L90 90Z"), Green, 8), Silver(Tube("M8 36 C22 12 78 12 92 36", 7), 3), Flat(Box(20, 40, 22, 22, 4).Mirrored(), Lamp)];

    /// <summary>
    /// One definition serves both the wheel picture and the dining car's four wheels, so they stay
    /// alike.
    /// </summary>
    static Form[] Wheel() => Things.Wheel(Red, "#FFC83A", 10);

    /// <summary>
    /// The handle's control points lie at y -4, but the curve itself peaks at 3.5, so a tube 7
    /// thick just reaches 0. Its ends at y 26 and the glass's edges disappear under the red caps,
    /// which must come last.
    /// </summary>
    static Form[] Lantern() =>
    [
        Gold(Tube("M32 26 C28 -4 72 -4 68 26", 7), 3),
        Gloss(Box(24, 28, 52, 56, 14), Lamp, 16),
        Gloss(Box(20, 20, 60, 14, 5).With(Box(18, 80, 64, 16, 5)), Red, 5),
    ];

    /// <summary>
    /// Seen through the dining car's windows. The lamp's stem runs from y 50 to 76, overlapping the
    /// shade and the tabletop, which are painted later and hide both ends.
    /// </summary>
    static Form[] Table() =>
    [
        Flat(Box(3, 8, 94, 82, 10), Lamp),
        Gloss(Path("M3 8 L30 8 C28 34 16 48 3 54Z").Mirrored(), Red, 5, false),
        Flat(Box(47, 50, 6, 26), "#8A4A14"),
        Gloss(Path("M40 30 L60 30 L70 54 L30 54Z"), Green, 6, false),
        Flat(Box(14, 74, 72, 16, 3), "#FFFFFF"),
    ];

    /// <summary>
    /// The notch is a circle centred on the left edge at x 2, so half of it bites into the card;
    /// Mirrored adds its twin at 98, the right edge.
    /// </summary>
    static Form[] Ticket(string colour) =>
    [
        Matte(Box(2, 24, 96, 52, 4).Without(Oval(2, 50, 8).Mirrored()), colour, 3),
        Flat(Box(14, 29, 54, 11, 2), Red),
        Flat(Tube("M16 50 L62 50 M55 45 L62 50 L55 55 M16 62 L50 62 M16 69 L38 69", 3), Navy),
        Flat(Tube("M73 28 L73 34 M73 40 L73 46 M73 53 L73 59 M73 66 L73 72", 1.6f), Dark),
        Flat(Star(83, 50, 7.5f, 3.4f, 5), Navy),
    ];
}
