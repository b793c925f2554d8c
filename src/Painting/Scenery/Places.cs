using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Brightwin.Painting;

/// <summary>The scenes in which families of windows stand: a data asset, content/data/Places.xml.</summary>
public sealed class Places
{
    /// <summary>Enough for the largest window: it lies dimmed behind texts.</summary>
    public const int Width = 1440, Height = 810;

    public Place[] place = [];

    static Places All => Resources.Load<Places>("data/Places") ?? new();

    public static IEnumerable<string> Names => All.place.Select(place => place.name);

    public static Place? Find(string name)
    {
        if (Array.Find(All.place, place => place.name == name) is not { } found) return null;
        return found.before == "" ? found : new() { name = name, scene = Find(found.before)!.scene + "\n" + found.scene };
    }
}

/// <summary>One of them, in the lines of <see cref="Scenery"/>.</summary>
public sealed class Place
{
    /// <summary>What the frame of a window calls it.</summary>
    public string name = "";

    /// <summary>The place that this one is at another time of the year: what it adds lies before that.</summary>
    public string before = "";

    public string scene = "";
}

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
