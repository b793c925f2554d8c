using SkiaSharp;

namespace Brightwin.Painting;

/// <summary>A round outline for winning symbols, and the light around it; both take the colour of the win.</summary>
[OfMachines]
static class SkinRoundBoxes
{
    public static IEnumerable<SkinSprite> All =>
    [
        new("win_circle", 220, 220, canvas => SkinEffects.WinOutline(canvas, Shapes.Oval(110, 110, 101))),
        new("win_circle_halo", 200, 200, canvas =>
        {
            using var halo = Ink.Line(SKColors.White, 14, 7);
            canvas.DrawCircle(100, 100, 76, halo);
        }),
    ];
}
