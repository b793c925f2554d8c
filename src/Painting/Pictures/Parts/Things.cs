/*
 * Builds ready-made parts, each as forms listed from back to front in a square of 100. The methods
 * keep no state and do not call one another; callers choose colours and sometimes a count, from
 * which the angles and widths are worked out.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>Parts that pictures of many themes share; each fills the square, and is put in its place with <c>Placed</c>.</summary>
static class Things
{
    /// <summary>
    /// The inner flames are scaled and then moved back to the middle: 50 * 0.8 + 10 = 50 and 50 *
    /// 0.58 + 21 = 50. A new scale needs a new shift.
    /// </summary>
    public static Form[] Flames(string outer = "#FF5A08", string inner = "#FFB414") =>
    [
        Gloss(Path(SevensPictures.Blaze), outer, 12),
        Gloss(Path(SevensPictures.Blaze).Scaled(0.80f, 0.80f).Moved(10, 17), inner, 10, false),
        Gloss(Path(SevensPictures.Blaze).Scaled(0.58f, 0.58f).Moved(21, 34), inner.Lighter(0.55f), 10, false),
    ];

    /// <summary>A spread pair that leaves the middle to a body.</summary>
    public static Form[] Wings(string colour) =>
    [
        .. Enumerable.Range(0, 5).Reverse().Select(i =>
            Gloss(Oval(17 + i * 1.5f, 52, 27 - i * 2.2f, 6.5f).Turned(58 - i * 20, 42, 52).Mirrored(), colour.Darker(i * 0.07f), 5)),
        Gloss(Path("M46 58 C34 60 22 48 20 28 C30 36 42 38 46 46Z").Mirrored(), colour.Lighter(0.25f), 6),
    ];

    /// <summary>A cut stone with that many corners.</summary>
    public static Form[] Jewel(string colour, int corners)
    {
        (float, float) Corner(int i, float radius)
        {
            // Corners are counted from the top. With 8 or 12 they turn by half a step, so that a
            // flat side lies on top; 4 stays on its point.
            var angle = MathF.Tau * i / corners - MathF.PI / 2 + (corners % 4 == 0 && corners > 4 ? MathF.PI / corners : 0);
            return (50 + radius * MathF.Cos(angle), 50 + radius * MathF.Sin(angle));
        }
        Form Facet(int i)
        {
            var facet = Polygon(Corner(i, 50), Corner(i + 1, 50), Corner(i + 1, 28), Corner(i, 28));
            // Light falls from the upper left and is 0 at the centre. With four corners the upper
            // left facet has its middle at 25 25 and gets (100 - 17.5 - 32.5) / 90 = 0.56, the
            // lower right one -0.56.
            var light = (100 - facet.Bounds.MidX * 0.7f - facet.Bounds.MidY * 1.3f) / 90;
            return Flat(facet, light > 0 ? colour.Lighter(light) : colour.Darker(-light));
        }
        var all = Enumerable.Range(0, corners);
        return
        [
            Gloss(Polygon([.. all.Select(i => Corner(i, 50))]), colour, 3),
            .. all.Select(Facet),
            Gloss(Polygon([.. all.Select(i => Corner(i, 28))]), colour.Lighter(0.14f), 5, false),
            Flat(Star(37, 35, 13, 2, 4, 0), "#FFFFFF"),
        ];
    }

    /// <summary>
    /// One box crosses the whole wheel and makes two spokes, so the count should be even: 8 gives
    /// four boxes, 45 degrees apart. Their ends, 42 from the centre, lie under the tyre, which
    /// covers 36 to 48.
    /// </summary>
    public static Form[] Wheel(string tyre, string hub, int spokes = 8) =>
    [
        .. Enumerable.Range(0, spokes / 2).Select(i => Gloss(Box(47, 8, 6, 84).Turned(i * 360f / spokes), hub, 3)),
        Gloss(Oval(50, 50, 48).Without(Oval(50, 50, 36)), tyre, 6),
        Gloss(Oval(50, 50, 11), hub, 8),
    ];

    /// <summary>
    /// Petals narrow as their number grows: 6 get 16.7, while 5 would get 20 and are held to 19.
    /// </summary>
    public static Form[] Blossom(string petal, string heart, int petals = 6) =>
    [
        .. Enumerable.Range(0, petals).Select(i => Gloss(Oval(50, 25, Math.Min(19, 100f / petals), 24).Turned(i * 360f / petals), petal, 10)),
        Gloss(Oval(50, 50, 15), heart, 12),
    ];

    /// <summary>
    /// Clipping the smaller circle to the lower half of the square gives the liquid its level
    /// surface at 50.
    /// </summary>
    public static Form[] Bottle(string liquid, string cork = "#B07A3A") =>
    [
        Matte(Box(40, 1, 20, 16, 4), cork, 4),
        Gloss(Oval(50, 64, 34).With(Box(39, 14, 22, 26), Box(35, 12, 30, 7, 3)), "#C8E8F8", 6),
        Gloss(Oval(50, 64, 29).Within(Box(0, 50, 100, 50)), liquid, 16, false),
        Flat(Oval(40, 70, 3).With(Oval(58, 62, 2.2f), Oval(54, 80, 2.6f)), liquid.Lighter(0.6f)),
    ];

    /// <summary>
    /// The puffs are joined into one shape, so the bevel follows the common edge.
    /// </summary>
    public static Form[] Cloud(string colour = "#F4F6FF") =>
        [Gloss(Box(2, 50, 96, 28, 14).With(Oval(30, 48, 18), Oval(55, 40, 22), Oval(78, 54, 15)), colour, 12)];
}
