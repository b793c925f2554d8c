/*
 * Lists the effect sprites for the reels, each with a name, a size and a way to paint it. Flame,
 * Beam and Door are passed as methods that paint straight on the sprite's canvas, while the
 * picture entries are lambdas that hand back forms. Flame and Beam use nothing but white at
 * varying opacity, so a tint sets their colour; door and cog bring colours of their own.
 */
using SkiaSharp;

namespace Brightwin.Painting;

/// <summary>What the effects on the reels are made of; white ones take any tint.</summary>
static class SkinReelEffects
{
    public static IEnumerable<SkinSprite> All =>
    [
        new("fx_flame", 96, 96, Flame),
        SkinSprite.Picture("fx_fire", 150, () => Things.Flames()),
        new("fx_beam", 96, 256, Beam),
        new("fx_door", 100, 200, Door),
        SkinSprite.Picture("fx_chevron", 140, () => [Form.Gloss(Shapes.Polygon((50, 20), (94, 58), (94, 80), (50, 46), (6, 80), (6, 58)), "#F0F0F0", 6)]),
        SkinSprite.Picture("fx_cog", 140, () =>
        [
            Form.Gold(Shapes.Star(50, 50, 58, 32, 10).Within(Shapes.Oval(50, 50, 46)).With(Shapes.Oval(50, 50, 37))),
            Form.Steel(Shapes.Oval(50, 50, 22)),
            Form.Gloss(Shapes.Oval(50, 50, 9), "#D8102A"),
        ]),
    ];

    static void Flame(SKCanvas canvas)
    {
        using var light = Ink.Down(6, 90, SKColors.White.Faded(0.35f), SKColors.White, SKColors.White.Faded(0.7f));
        light.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 3);
        canvas.DrawPath(Shapes.Path("M52 6 C44 26 72 38 72 62 C72 94 24 94 24 62 C24 52 30 46 33 36 C38 42 38 44 40 46 C38 30 42 16 52 6Z"), light);
    }

    static void Beam(SKCanvas canvas)
    {
        // Opacity climbs from nothing at the top to full at 256, while the polygon narrows from 76
        // wide to 10. It stops at 248, which leaves the blur 8 units to fade in before the
        // sprite's edge.
        using var light = Ink.Down(0, 256, SKColors.White.Faded(0), SKColors.White.Faded(0.55f), SKColors.White);
        light.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 4);
        canvas.DrawPath(Shapes.Polygon((10, 0), (86, 0), (53, 248), (43, 248)), light);
    }

    // the left leaf; the right one is its mirror image
    static void Door(SKCanvas canvas) => canvas.Draw(
    [
        Form.Matte(Shapes.Box(2, 2, 96, 196, 4), "#7A2A1A", 4),
        Form.Gold(Shapes.Box(14, 16, 64, 70, 5), 2),
        Form.Gloss(Shapes.Box(18, 20, 56, 62, 3), "#A8442A", 7, false),
        Form.Gold(Shapes.Box(14, 114, 64, 70, 5), 2),
        Form.Gloss(Shapes.Box(18, 118, 56, 62, 3), "#A8442A", 7, false),
        Form.Gold(Shapes.Oval(84, 100, 8)),
    ], Tint.Of("#2A0A06"), 1.6f);
}
