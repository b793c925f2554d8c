/*
 * Builds drinks, and the cover that hides them, as lists of forms on a grid of about 100 units.
 * Drink picks a glass by number and passes it the colours; Martini, Tall, Tumbler and Wine hold
 * the shapes. Each list puts the vessel before its content, and all glass, ice included, goes
 * through the Glass helper and its one ramp.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>What the bar serves.</summary>
static class SkinDrinks
{
    static readonly Ramp glass = Ramp.Three("#FFFFFF", "#C8E8F8", "#7A9AB8");

    /// <summary>
    /// Five numbers have a case; any other, 5 and negative ones included, gives the blue tall
    /// drink, so no number throws.
    /// </summary>
    public static Form[] Drink(int which) => which switch
    {
        0 => Martini("#2FD06A", "#E8102A"),
        1 => Tall("#FF9A1A", "#FF3A4A"),
        2 => Tumbler("#D8801A"),
        3 => Martini("#FF4AA8", "#FFD01A"),
        4 => Wine("#A80A2E"),
        _ => Tall("#1E9AFF", "#FFD01A"),
    };

    /// <summary>The silver bell that hides a drink until it is chosen.</summary>
    public static Form[] Cover() =>
    [
        Silver(Oval(50, 15, 8), 6),
        Silver(Path("M6 80 C6 42 24 22 50 22 C76 22 94 42 94 80Z"), 22),
        Silver(Box(0, 78, 100, 12, 6), 5),
        Gold(Path("M8 70 C20 74 80 74 92 70 L93 75 C80 79 20 79 7 75Z"), 2, false),
    ];

    /// <summary>
    /// The drink's outline keeps about 3 units inside the glass: at height 23 the wall is near 14
    /// and the drink starts at 17. Change both paths together.
    /// </summary>
    static Form[] Martini(string drink, string fruit) =>
    [
        Glass(Box(47, 56, 6, 34)),
        Glass(Oval(50, 92, 24, 6)),
        Glass(Path("M6 14 L94 14 L53 60 L47 60Z")),
        Gloss(Path("M17 23 L83 23 L52 57 L48 57Z"), drink, 6, false),
        Matte(Tube("M34 40 L80 4", 3), "#E8C890", 2),
        Gloss(Oval(68, 14, 9), fruit, 7),
    ];

    /// <summary>
    /// The second colour lies over the first from 62 down and ends on the same base line, so its
    /// slanted sides have to follow those of the drink.
    /// </summary>
    static Form[] Tall(string drink, string lower) =>
    [
        Matte(Tube("M58 60 L72 0 L86 -4", 5), "#F02A6A", 2),
        Glass(Path("M22 14 L78 14 L70 96 L30 96Z")),
        Gloss(Path("M27 26 L73 26 L66 91 L34 91Z"), drink, 9, false),
        Gloss(Path("M30.5 62 L69.5 62 L66 91 L34 91Z"), lower, 6, false),
        Glass(Box(36, 32, 14, 14, 3).Turned(12, 43, 39)),
        Glass(Box(52, 42, 13, 13, 3).Turned(-16, 58, 48)),
        Gloss(Oval(24, 18, 15), "#FFB01A", 4),
        Gloss(Oval(24, 18, 11), "#FFE05A", 3, false),
        Flat(Tube("M24 8 L24 28 M14 18 L34 18 M17 11 L31 25 M31 11 L17 25", 1.3f), "#FFB01A"),
    ];

    static Form[] Tumbler(string drink) =>
    [
        Glass(Path("M12 28 L88 28 L80 92 L20 92Z")),
        Gloss(Path("M18 48 L82 48 L77 84 L23 84Z"), drink, 8, false),
        Glass(Box(28, 40, 21, 21, 4).Turned(10, 38, 50)),
        Glass(Box(52, 46, 20, 20, 4).Turned(-14, 62, 56)),
    ];

    /// <summary>
    /// Foot and stem have the same measures as in Martini.
    /// </summary>
    static Form[] Wine(string drink) =>
    [
        Glass(Box(47, 56, 6, 34)),
        Glass(Oval(50, 92, 24, 6)),
        Glass(Path("M24 4 L76 4 C84 34 76 60 50 62 C24 60 16 34 24 4Z")),
        Gloss(Path("M23 24 L77 24 C78 44 70 56 50 57 C30 56 22 44 23 24Z"), drink, 12, false),
    ];

    static Form Glass(SkiaSharp.SKPath shape) => new(shape, Finish.Gloss, glass, 5);
}
