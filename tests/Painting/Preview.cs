using Brightwin.Painting;
using SkiaSharp;

namespace Brightwin.Tests;

/// <summary>Saves painted pictures to the folder named by BRIGHTWIN_PREVIEW, to be looked at; without it nothing is written.</summary>
static class Preview
{
    static readonly string? folder = Environment.GetEnvironmentVariable("BRIGHTWIN_PREVIEW");

    /// <summary>An atlas on a coloured ground, in pages that show each pixel.</summary>
    public static void SavePages(string name, SKBitmap atlas, int page = 760)
    {
        for (var top = 0; top < atlas.Height; top += page)
        {
            for (var left = 0; left < atlas.Width; left += 1024)
            {
                using var part = Easel.Paint(1024, page, canvas =>
                {
                    canvas.Clear(new SKColor(0xFF4A2A7A));
                    canvas.DrawBitmap(atlas, -left, -top, SKSamplingOptions.Default);
                });
                Save($"{name}-{top / page}-{left / 1024}", part);
            }
        }
    }

    public static void Save(string name, SKBitmap picture)
    {
        if (string.IsNullOrEmpty(folder)) return;
        Directory.CreateDirectory(folder);
        using var data = picture.Encode(SKEncodedImageFormat.Png, 100);
        File.WriteAllBytes(Path.Combine(folder, name + ".png"), data.ToArray());
    }
}
