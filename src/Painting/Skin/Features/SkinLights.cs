using SkiaSharp;

namespace Brightwin.Painting;

/// <summary>The bulbs of light chasers: the dark one stays, the lit one lies over it.</summary>
static class SkinLights
{
    public static IEnumerable<SkinSprite> All =>
    [
        SkinSprite.Picture("bulb_off", 48, () => [Form.Gold(Shapes.Oval(50, 50, 46), 8), Form.Gloss(Shapes.Oval(50, 50, 33), "#8A4A10", 12)]),
        new("bulb_on", 96, 96, canvas =>
        {
            using var halo = Ink.Round(48, 48, 48, Tint.Of("#FFD84A"), Tint.Of("#FFC02A").Faded(0.7f), Tint.Of("#FF9A10").Faded(0.2f), Tint.Of("#FF9A10").Faded(0));
            canvas.DrawCircle(48, 48, 48, halo);
            using var core = Ink.Round(48, 48, 16, SKColors.White, SKColors.White, Tint.Of("#FFF0A0"));
            canvas.DrawCircle(48, 48, 15, core);
        }),
    ];
}
