using Brightwin.Painting;
using SkiaSharp;

namespace Brightwin.Tests;

/// <summary>Saves painted pictures to the folder named by BRIGHTWIN_PREVIEW, to be looked at; without it nothing is written.</summary>
static class Preview
{
    static readonly string? folder = Environment.GetEnvironmentVariable("BRIGHTWIN_PREVIEW");

    public static void Save(string name, SKBitmap picture)
    {
        if (string.IsNullOrEmpty(folder)) return;
        Directory.CreateDirectory(folder);
        using var data = picture.Encode(SKEncodedImageFormat.Png, 100);
        File.WriteAllBytes(Path.Combine(folder, name + ".png"), data.ToArray());
    }
}
