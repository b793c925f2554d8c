/*
 * Builds party pictures, each as a function that returns its shapes from back to front. The table
 * All is the way in; its entries share three colours and call small helpers for the cake tiers,
 * candles, balloon segments and hat outline. Tier and Candle fill a square of their own and are
 * scaled and tilted into the cake by Placed, whereas Balloon and Cone already work in the
 * coordinates of the finished picture.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>A birthday table.</summary>
static class ExtraCandlesPictures
{
    /// <summary>
    /// The cake leans because its tiers shrink from 92 to 68 to 46 while their turn grows from 0 to
    /// 7 to 15; the candles are placed by hand to match, so moving a tier means moving its candles
    /// too. On the cone, six tufts at x 20 to 80 in steps of 12 cover the lower edge at y 88.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["leaningcake"] = () =>
        [
            Silver(Oval(50, 92, 47, 7), 3), .. Tier(Pink).Placed(50, 68, 92), .. Tier(Lemon).Placed(54, 46, 68, turn: 7), .. Tier(Sky).Placed(60, 30, 46, turn: 15),
            .. Candle().Placed(54, 11, 22, turn: 4), .. Candle().Placed(65, 12, 24, turn: 16), .. Candle().Placed(75, 17, 22, turn: 30), .. Candle().Placed(17, 47, 24, turn: -10),
        ],
        ["partypresent"] = () =>
        [
            Gloss(Box(14, 44, 72, 52, 5), Sky, 10), Flat(Oval(26, 60, 5).With(Oval(32, 84, 5)).Mirrored(), Lemon), Gloss(Box(42, 44, 16, 52), Pink, 3),
            Gloss(Box(8, 30, 84, 18, 5), "#7AD0FF", 6), Gloss(Box(41, 30, 18, 18), Pink, 3),
            Gloss(Path("M50 30 C40 0 10 0 16 20 C20 30 36 32 50 30Z").Mirrored(), Pink, 7), Gloss(Oval(50, 27, 8), "#FF3A8A", 6),
        ],
        ["balloondog"] = () =>
        [
            .. new[] { Oval(16, 40, 6, 16, -24), Oval(20, 80, 8, 17, 18), Oval(33, 81, 8, 17, -8), Oval(58, 81, 8, 17, 8), Oval(71, 80, 8, 17, -18), Oval(44, 59, 22, 10) }.Select(Balloon),
            .. new[] { Oval(66, 47, 8, 13, 10), Oval(53, 19, 8, 17, -28), Oval(66, 16, 8, 16, 4), Oval(81, 34, 16, 9, 8) }.Select(Balloon),
            Gloss(Oval(96, 37, 3.4f), "#5A1A8A", 2), .. Faces.Eye(76, 31, 4.4f),
        ],
        ["partycone"] = () =>
        [
            Gloss(Cone(), Lemon, 14), Gloss(Tube("M20 50 L80 30 M10 78 L90 52", 9).Within(Cone()), Sky, 2, false),
            .. Enumerable.Range(0, 6).Select(tuft => Gloss(Oval(20 + 12 * tuft, 89, 8), Pink, 6)), Gloss(Star(50, 14, 15, 8, 9), "#FF3A8A", 4),
            Gloss(Tube("M12 20 C26 24 8 36 22 42", 3.4f).Mirrored(), "#3AC87A", 2),
        ],
        ["partycupcake"] = () =>
        [
            Gloss(Path("M18 62 L82 62 L72 97 L28 97Z"), Sky, 6), Flat(Tube("M32 68 L37 94 M44 68 L46 94", 2).Mirrored(), "#1A6AB8"),
            Gloss(Oval(50, 58, 39, 12), Pink, 9), Gloss(Oval(50, 44, 29, 11), "#FFB0D8", 9), Gloss(Oval(50, 32, 18, 9), "#FFF0F6", 7), Gloss(Oval(50, 17, 11), "#E8142E", 9),
            Flat(Tube("M24 58 L30 61 M48 63 L55 62 M70 58 L75 55 M36 46 L41 48 M62 47 L67 44", 3), Lemon),
        ],
        ["partyballoons"] = () =>
        [
            Flat(Tube("M26 56 L50 96 M74 56 L50 96 M50 50 L50 96", 1.6f), "#8A5AA8"),
            Gloss(Oval(24, 40, 21, 25, -16), Sky, 18), Gloss(Oval(76, 40, 21, 25, 16), Lemon, 18), Gloss(Oval(50, 29, 23, 28).With(Polygon((50, 54), (55, 62), (45, 62))), "#FF4A98", 20),
        ],
    };

    /// <summary>
    /// Constants, so the functions in the table above can use them whatever the order of
    /// declaration.
    /// </summary>
    const string Pink = "#FF78B8", Lemon = "#FFDC32", Sky = "#3AB0F8";

    /// <summary>
    /// Gives the dog's segments one colour and depth, so they read as one balloon.
    /// </summary>
    static Form Balloon(SkiaSharp.SKPath shape) => Gloss(shape, "#B85AF8", 8);

    /// <summary>
    /// Serves both as the hat's body and as the limit for its stripes, so the stripes end exactly
    /// at the hat's edge.
    /// </summary>
    static SkiaSharp.SKPath Cone() => Path("M50 14 L82 88 L18 88Z");

    /// <summary>
    /// Icing and drips are joined into one path and so shaded as one piece. The drips sit at x 15,
    /// 29 and so on to 85, with heights alternating between 6 and 10, so their tips reach y 56 and
    /// 60 in turn.
    /// </summary>
    static Form[] Tier(string sponge) =>
    [
        Gloss(Box(8, 42, 84, 34, 6), sponge, 8),
        Gloss(Box(6, 38, 88, 12, 6).With([.. Enumerable.Range(0, 6).Select(drip => Oval(15 + 14 * drip, 50, 7, 6 + drip % 2 * 4))]), "#FFFAF0", 4),
    ];

    /// <summary>
    /// The flame's lowest point and the stick's top are both at y 44, so the two must move
    /// together.
    /// </summary>
    static Form[] Candle() => [Gloss(Box(40, 44, 20, 56, 4), "#B85AF8", 6), Gloss(Path("M50 0 C74 26 68 44 50 44 C32 44 26 26 50 0Z"), "#FFA014", 10)];
}
