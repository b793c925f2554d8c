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
    ];

    static SkinSprite Plate(string name, string top, string bottom) => new("window_plate_" + name, 300, 300, canvas => SkinPlates.Window(canvas, top, bottom), 96, 96);

    static SkinSprite Ribbon(string name, string colour) => new("window_ribbon_" + name, 460, 124, canvas => SkinPlates.Ribbon(canvas, colour), 128, 40);
}
