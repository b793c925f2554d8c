/*
 * Paints a caption as letters on a coloured ground or, for BannerShape.Bare, as letters alone.
 * Paint takes the ground's forms from Ground and sends both them and the letters through one local
 * function that bends or tilts them, so text and ground keep together. The ground is drawn first,
 * then the letters' edge, then their metal fill.
 */
using SkiaSharp;
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>What the caption of a special symbol is written on.</summary>
public enum BannerShape { Ribbon, Pill, Plank, Scroll, Slant, Arc, Bare }

/// <summary>Paints a caption into the lowest quarter of the square of 100.</summary>
static class Banners
{
    /// <summary>
    /// Halfway down the grounds: a box from 71 with a height of 23.5 has its middle at 82.75.
    /// </summary>
    const float Middle = 82.8f;

    public static void Paint(SKCanvas canvas, MachineArt art, string text, string colour, SKColor ink)
    {
        var metal = Ramp.Named(art.frame);
        if (art.banner == BannerShape.Bare)
        {
            var large = Lettering.Write(text, 20, art.letters).Fitted(50, Middle - 1, 92, 23);
            canvas.Draw([Gloss(large.Fattened(5.5f), colour, 2), Gloss(large, "#FFF3C0", 2, false)], ink, 2.2f);
            return;
        }

        // The bend for Arc lowers x = 50 by 2 and lifts x = 2 by 48 * 48 / 260 - 2, about 6.9.
        SKPath Shaped(SKPath shape) => art.banner switch
        {
            BannerShape.Arc => shape.Bent(point => new(point.X, point.Y + 2 - (point.X - 50) * (point.X - 50) / 260)),
            BannerShape.Slant => shape.Turned(-7, 50, Middle).Moved(0, -2),
            _ => shape,
        };
        canvas.Draw([.. Ground(art.banner, colour, metal).Select(body => body with { Shape = Shaped(body.Shape) })], ink, 2.2f);
        var letters = Shaped(Lettering.Write(text, 20, LetterStyle.Round, 0.4f).Fitted(50, Middle, 68, 12));
        using (var edge = Ink.Rim(Tint.Of(colour).Darker(0.7f), 1.1f)) canvas.DrawPath(letters, edge);
        Glaze.Fill(canvas, letters, Finish.Metal, Ramp.Three("#FFFFFF", "#FFF3C0", "#E8A83A"), 1.4f);
    }

    static Form[] Ground(BannerShape shape, string colour, Ramp metal)
    {
        // The field is inset by 3, which leaves that much of the metal showing as a rim.
        Form[] Rimmed(SKPath outline) => [new(outline, Finish.Metal, metal, 3), Gloss(Patterns.Inset(outline, 3), colour, 4, false)];
        // In Arc the 9 sinks only the control points. After Paint's bend the upper edge has its
        // ends near 65.1 and its control at 83.1, so its middle lies at 74.1: about 2 below 72, as
        // far as the letters sink there.
        return shape switch
        {
            BannerShape.Pill => Rimmed(Box(3, 71, 94, 23.5f, 11.7f)),
            BannerShape.Slant => Rimmed(Polygon((9, 71), (99, 71), (91, 94.5f), (1, 94.5f))),
            BannerShape.Plank => [Matte(Path("M3 72 L96 70 L93 79 L98 84 L95 95 L5 96 L7 88 L2 82Z"), colour, 3), new(Oval(10, 83, 2.2f).Mirrored(), Finish.Metal, metal, 2)],
            BannerShape.Scroll => [Matte(Box(8, 72, 84, 21.5f), colour, 4), new(Box(2, 68, 10, 29, 4).Mirrored(), Finish.Metal, metal, 5)],
            // curved edges, for only the points of an outline are bent
            BannerShape.Arc => [Gloss(Path("M2 72 Q50 72.1 98 72 L93 83 L98 94 Q50 94.1 2 94 L7 83Z").Bent(point => point with { Y = point.Y + (point.X == 50 ? 9 : 0) }), colour, 4)],
            _ => [Gloss(Polygon((2, 75), (98, 75), (92, 85), (98, 95.5f), (2, 95.5f), (8, 85)), colour.Darker(0.32f), 3), .. Rimmed(Box(8, 71, 84, 23.5f, 6.5f))],
        };
    }
}
