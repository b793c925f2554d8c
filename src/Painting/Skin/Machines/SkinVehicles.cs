/*
 * Paints two vehicles and the dial and needle of a rev counter, all through Fill on canvases of
 * one size.
 */
using SkiaSharp;

namespace Brightwin.Painting;

/// <summary>The vehicles that bring wilds, and the rev counter.</summary>
[OfMachines]
static class SkinVehicles
{
    const int Side = 300;

    public static IEnumerable<SkinSprite> All =>
    [
        new("vehicle_cart", Side, Side, canvas => Fill(canvas, PictureBook.Open("cartmole"))),
        new("vehicle_hotrod", Side, Side, canvas => Fill(canvas, PictureBook.Open("hotrod"))),
        new("rev_dial", Side, Side, canvas => Fill(canvas, PictureBook.Open("revdial"))),
        new("rev_needle", Side, Side, canvas => Fill(canvas, PictureBook.Open("revneedle"))),
    ];

    /// <summary>
    /// Centres the picture at 150, 150 with a size of 276, so dial and needle keep a common centre
    /// and scale.
    /// </summary>
    static void Fill(SKCanvas canvas, Form[] picture) => canvas.Picture(picture, Side / 2, Side / 2, Side * 0.92f);
}
