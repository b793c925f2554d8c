using SkiaSharp;

namespace Brightwin.Painting;

/// <summary>Where a sprite lies in its atlas, and the borders that keep their size when it is stretched (all 0: none).</summary>
public sealed record PaintedSprite(string Name, int X, int Y, int Width, int Height, int Left = 0, int Top = 0, int Right = 0, int Bottom = 0, int Page = 0)
{
    /// <summary>The sprite as the engine draws it.</summary>
    public Picture On(Picture page) => page.Part(Name, X, Y, Width, Height, new(Left, Bottom, Right, Top));
}

/// <summary>Named sprites that were just painted, on one page or several: premultiplied BGRA, rows from the top.</summary>
public sealed class PaintedAtlas(IReadOnlyList<SKBitmap> pages, IReadOnlyDictionary<string, PaintedSprite> sprites) : IDisposable
{
    public IReadOnlyList<SKBitmap> Pages => pages;

    public IReadOnlyDictionary<string, PaintedSprite> Sprites => sprites;

    /// <summary>A copy of one sprite's pixels.</summary>
    public SKBitmap Cut(string name)
    {
        var sprite = sprites[name];
        return Easel.Paint(sprite.Width, sprite.Height, canvas => canvas.DrawBitmap(pages[sprite.Page], -sprite.X, -sprite.Y, SKSamplingOptions.Default));
    }

    /// <summary>An atlas of one picture under that name.</summary>
    public static PaintedAtlas Of(string name, SKBitmap picture) =>
        new([picture], new Dictionary<string, PaintedSprite> { [name] = new(name, 0, 0, picture.Width, picture.Height) });

    public void Dispose()
    {
        foreach (var page in pages) page.Dispose();
    }
}
