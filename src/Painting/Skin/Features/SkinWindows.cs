using SkiaSharp;

namespace Brightwin.Painting;

/// <summary>Plates and ribbons of the families of windows that don't wear the house's purple.</summary>
static class SkinWindows
{
    public static IEnumerable<SkinSprite> All =>
    [
        Plate("clubs", "#A82A50", "#34081E"),
        Plate("vip", "#453C50", "#0A070E"),
        Plate("race", "#E8801E", "#6A2204"),
        Ribbon("black", "#2A2230"),
        Ribbon("purple", "#7A2AD0"),
        new("window_dusk", 360, 360, Dusk, 170, 170),
    ];

    static SkinSprite Plate(string name, string top, string bottom) => new("window_plate_" + name, 300, 300, canvas => SkinPlates.Window(canvas, top, bottom), 96, 96);

    static SkinSprite Ribbon(string name, string colour) => new("window_ribbon_" + name, 460, 124, canvas => SkinPlates.Ribbon(canvas, colour), 128, 40);

    /// <summary>Dims the scenery behind a window: where texts stand, much, and towards the sides less.</summary>
    static void Dusk(SKCanvas canvas)
    {
        const float atTheEdge = 0.2f;
        canvas.Clear(SKColors.White.Faded(atTheEdge));
        using var soft = Ink.Solid(SKColors.White, 30);
        canvas.DrawPath(Shapes.Box(76, -90, 208, 540), soft);
    }
}
