using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Brightwin.Painting;

/// <summary>Paints a place as it looks best behind texts: its lights are held down, so that less is left to dim, and its colours are stronger, for the dark takes from them.</summary>
static class PlacePainter
{
    const float LightHeldDown = 0.5f, Strength = 1.3f;

    public static SKBitmap Paint(string scene, int width, int height)
    {
        var picture = Scenery.Paint(scene, width, height);
        using var pixels = picture.PeekPixels();
        HoldDown(MemoryMarshal.Cast<byte, uint>(pixels.GetPixelSpan<byte>()));
        return picture;
    }

    [MethodImpl(Loops.AtOnce)]
    static void HoldDown(Span<uint> pixels)
    {
        foreach (ref var pixel in pixels)
        {
            float blue = pixel & 255, green = pixel >> 8 & 255, red = pixel >> 16 & 255;
            var grey = 0.3f * red + 0.59f * green + 0.11f * blue;
            var share = 1 - LightHeldDown * MathF.Pow(grey / 255, 1.5f);
            pixel = 0xFF000000 | Channel(red) << 16 | Channel(green) << 8 | Channel(blue);

            uint Channel(float own) => (uint)Math.Clamp((grey + (own - grey) * Strength) * share, 0, 255);
        }
    }
}
