using SkiaSharp;

namespace Brightwin.Engine;

/// <summary>
/// A picture at a half, a quarter and so on down to one pixel, for places that show it small. They are made with the picture, on
/// whatever thread that is: a driver without a graphics card would make them while the game waits.
/// </summary>
static class SmallerCopies
{
    static readonly SKSamplingOptions average = new(SKFilterMode.Linear);

    public static SKBitmap[] Of(SKImage picture)
    {
        var copies = new SKBitmap[int.Log2(Math.Max(picture.Width, picture.Height))];
        for (var i = 0; i < copies.Length; i++)
        {
            copies[i] = new(picture.Info.WithSize(Math.Max(1, picture.Width >> (i + 1)), Math.Max(1, picture.Height >> (i + 1))));
            using var larger = i == 0 ? picture.PeekPixels() : copies[i - 1].PeekPixels();
            using var smaller = copies[i].PeekPixels();
            larger.ScalePixels(smaller, average);
        }
        return copies;
    }
}
