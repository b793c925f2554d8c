using Brightwin.Painting;
using SkiaSharp;

namespace Brightwin.Tests;

public class PictureBookTests
{
    [Fact]
    public void EveryPictureFillsItsSquare()
    {
        const int cell = 190;
        var names = PictureBook.Names.ToArray();
        const int columns = 8;
        using var sheet = Easel.Empty(columns * cell, (names.Length + columns - 1) / columns * cell);
        using var canvas = new SKCanvas(sheet);
        canvas.Clear(new SKColor(0xFF23305A));
        var misfits = new List<string>();
        for (var i = 0; i < names.Length; i++)
        {
            var bodies = PictureBook.Open(names[i]);
            var bounds = bodies.Select(body => body.Shape.TightBounds).Aggregate(SKRect.Union);
            if (Math.Max(bounds.Width, bounds.Height) < 75 || !new SKRect(-9, -12, 109, 109).Contains(bounds)) misfits.Add($"{names[i]}: {bounds}");
            canvas.At(i % columns * cell + 18, i / columns * cell + 18, 1.54f, () => canvas.Draw(bodies, new SKColor(0xFF1A0A14)));
        }
        Preview.Save("pictures", sheet);
        Assert.Empty(misfits);
    }
}
