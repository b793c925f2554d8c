/*
 * Paints a wheel as separate layers: straight wedges, the band and beads of the rim, a still
 * reflection, peg, hub and pointer. Wedge gives the strips one common size, and Lacquer, Gloss,
 * Seams and Sides fill them. Rim and Band share the radii below and build their rings with Ring,
 * so that they fit when laid on the same middle.
 */
using SkiaSharp;

namespace Brightwin.Painting;

/// <summary>
/// A large wheel in its parts. The wedges are painted straight, their outer end on top, and bent by the game to any width;
/// what is grey takes a tint.
/// </summary>
static class SkinPrizeWheel
{
    /// <summary>
    /// The shading at the sides is at most 26 wide and so stays within WedgeSide, clear of the 32
    /// left in the middle.
    /// </summary>
    const int WedgeWidth = 96, WedgeHeight = 256, WedgeSide = 32;
    /// <summary>
    /// The rim's 470 leaves 10 free up to the edge of the 960 picture, room for the dark contour.
    /// </summary>
    const float Middle = 480, DiscRadius = 392, RimRadius = 470, BeadWidth = 17;

    /// <summary>
    /// The jackpot wedge needs its lacquer first, since that fills the whole strip and would hide
    /// the seams. The band is painted in the rim's measures but at half scale, so it fits a 480
    /// picture.
    /// </summary>
    public static IEnumerable<SkinSprite> All =>
    [
        Wedge("wedge_fill", canvas => Lacquer(canvas, "#C4C4C4", "#FFFFFF", "#FFFFFF", "#D4D4D4", "#8C8C8C", "#484848")),
        Wedge("wedge_jackpot", canvas =>
        {
            Lacquer(canvas, "#F09A0C", "#FFF6BE", "#FFD83A", "#FFAE14", "#FFE070", "#B85A00");
            Seams(canvas, Tint.Of("#FFE9A0"));
        }),
        Wedge("wedge_gloss", Gloss),
        Wedge("wedge_frame", canvas => Seams(canvas, SKColors.White)),
        Wedge("wedge_light", canvas =>
        {
            using var wash = Ink.Down(0, WedgeHeight, SKColors.White.Faded(0.34f), SKColors.White.Faded(0.08f));
            canvas.DrawRect(0, 0, WedgeWidth, WedgeHeight, wash);
            Sides(canvas, 26, SKColors.White, SKColors.White.Faded(0.4f), SKColors.White.Faded(0.12f), SKColors.White.Faded(0));
        }),
        Wedge("wedge_plain", canvas => canvas.Clear(SKColors.White)),
        new("wheel_band", 480, 480, canvas => canvas.At(0, 0, 0.5f, () => Band(canvas))),
        new("wheel_rim", 960, 960, Rim),
        new("wheel_glass", 400, 400, Glass),
        SkinSprite.Picture("wheel_peg", 40, () => [Form.Gold(Shapes.Oval(50, 50, 46), 40)]),
        SkinSprite.Picture("wheel_hub", 280, () =>
        [
            Form.Gold(Shapes.Star(50, 50, 54, 46, 20).Softened(2), 4),
            Form.Gold(Shapes.Oval(50, 50, 44), 5),
            Form.Gloss(Shapes.Oval(50, 50, 37), "#D8102A", 14),
            Form.Gold(Shapes.Star(50, 51, 28, 13, 5).Softened(3), 7),
        ]),
        SkinSprite.Picture("wheel_pointer", 200, () =>
        [
            Form.Gold(Shapes.Path("M50 102 L22 36 C12 6 30 -4 50 -4 C70 -4 88 6 78 36Z"), 6),
            Form.Gloss(Shapes.Path("M50 84 L31 34 C24 12 36 5 50 5 C64 5 76 12 69 34Z"), "#E8101E", 9, false),
            Form.Gold(Shapes.Oval(50, 24, 8), 5),
        ]),
    ];

    static SkinSprite Wedge(string name, Action<SKCanvas> draw) => new(name, WedgeWidth, WedgeHeight, draw, WedgeSide, WedgeSide);

    /// <summary>
    /// Colours run from the wedge's outer end, on top, to its tip. The darkened sides go over them
    /// to give the wedge a rounded look.
    /// </summary>
    static void Lacquer(SKCanvas canvas, params string[] inwards)
    {
        using var fill = Ink.Down(0, WedgeHeight, [.. inwards.Select(Tint.Of)]);
        canvas.DrawRect(0, 0, WedgeWidth, WedgeHeight, fill);
        Sides(canvas, 24, SKColors.Black.Faded(0.5f), SKColors.Black.Faded(0.14f), SKColors.Black.Faded(0));
    }

    /// <summary>
    /// The sheen starts and ends transparent, so it shows no edge at 14 or 120 and can lie over a
    /// wedge of any colour.
    /// </summary>
    static void Gloss(SKCanvas canvas)
    {
        var (lit, none) = (SKColors.White.Faded(0.3f), SKColors.White.Faded(0));
        using var sheen = Ink.Down(14, 120, none, lit, lit.Faded(0.14f), lit.Faded(0.05f), none);
        canvas.DrawRect(0, 0, WedgeWidth, WedgeHeight, sheen);
    }

    // each wedge carries half of the rod between it and its neighbour
    static void Seams(SKCanvas canvas, SKColor metal) =>
        Sides(canvas, 8, metal, metal, metal.Darker(0.25f), metal.Darker(0.6f), SKColors.Black.Faded(0));

    /// <summary>
    /// The colours go from the edge inwards. On the right the gradient runs backwards, from 96 to
    /// 96 - width, which makes the two sides mirror images.
    /// </summary>
    static void Sides(SKCanvas canvas, float width, params SKColor[] inwards)
    {
        using (var left = Ink.Across(0, 0, width, 0, inwards)) canvas.DrawRect(0, 0, width, WedgeHeight, left);
        using var right = Ink.Across(WedgeWidth, 0, WedgeWidth - width, 0, inwards);
        canvas.DrawRect(WedgeWidth - width, 0, width, WedgeHeight, right);
    }

    /// <summary>
    /// The first radius must be the smaller; otherwise the hole would swallow the whole disc.
    /// </summary>
    static SKPath Ring(float from, float to) => Shapes.Oval(Middle, Middle, to).Without(Shapes.Oval(Middle, Middle, from));

    /// <summary>
    /// Runs from 396 to 466, so its edges lie under the beads, which cover 392 to 409 and 453 to
    /// 470.
    /// </summary>
    static void Band(SKCanvas canvas) =>
        Glaze.Fill(canvas, Ring(DiscRadius + 4, RimRadius - 4), Finish.Gloss, Ramp.Three("#FFFFFF", "#D8D8D8", "#606060"), 30);

    static void Rim(SKCanvas canvas)
    {
        // Each bead has its contour drawn before its gold, so the gold covers whatever of the dark
        // line falls inside.
        foreach (var bead in new[] { Ring(DiscRadius, DiscRadius + BeadWidth), Ring(RimRadius - BeadWidth, RimRadius) })
        {
            using (var around = Ink.Rim(SkinParts.Contour, 3)) canvas.DrawPath(bead, around);
            Glaze.Fill(canvas, bead, Finish.Metal, Ramp.Gold, BeadWidth / 2);
        }
    }

    /// <summary>The light that stands still while the disc turns: the rim's shadow and a reflection.</summary>
    static void Glass(SKCanvas canvas) => canvas.Clipped(Shapes.Oval(200, 200, 199), () =>
    {
        // The circle sits 3 lower than the glass and is cut off by the clip, so the shadow is
        // deeper at the top, about 8 before blurring, than at the bottom, about 2.
        using (var shadow = Ink.Line(SKColors.Black.Faded(0.6f), 14, 5)) canvas.DrawCircle(200, 203, 201, shadow);
        using (var low = Ink.Down(220, 400, SKColors.Black.Faded(0), SKColors.Black.Faded(0.22f))) canvas.DrawRect(0, 0, 400, 400, low);
        using var reflection = Ink.Across(70, 20, 190, 190, SKColors.White.Faded(0.24f), SKColors.White.Faded(0));
        // Taking the large circle away from the lower right leaves a crescent at the upper left,
        // where the gradient is brightest.
        canvas.DrawPath(Shapes.Oval(200, 200, 186).Without(Shapes.Oval(290, 360, 270)), reflection);
    });
}
