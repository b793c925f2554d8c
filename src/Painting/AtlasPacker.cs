using SkiaSharp;

namespace Brightwin.Painting;

/// <summary>A painted sprite on its way into an atlas; the place in its record is filled in by the packer.</summary>
sealed record LooseSprite(PaintedSprite Sprite, SKBitmap Picture)
{
    public LooseSprite(string name, SKBitmap picture, int left = 0, int top = 0, int right = 0, int bottom = 0)
        : this(new PaintedSprite(name, 0, 0, picture.Width, picture.Height, left, top, right, bottom), picture)
    {
    }
}

/// <summary>Sets sprites in rows, the high ones first, on as many pages as they need.</summary>
static class AtlasPacker
{
    /// <summary>No page is wider or higher: every graphics card takes that.</summary>
    public const int PageSize = 2048;

    // room between neighbours, half of it filled with a sprite's own edge: scaled-down sprites then show nothing of their neighbours
    const int Gap = 8;
    const int Edge = 3;
    const int Largest = PageSize - 2 * Gap;

    /// <summary>Packs the sprites and disposes their loose pictures.</summary>
    public static PaintedAtlas Pack(IEnumerable<LooseSprite> loose)
    {
        var sprites = loose.OrderByDescending(sprite => sprite.Picture.Height).ThenBy(sprite => sprite.Sprite.Name, StringComparer.Ordinal);
        var placed = Place(sprites).ToArray();
        var pages = placed.GroupBy(sprite => sprite.Sprite.Page).Select(PaintPage).ToArray();
        return new(pages, placed.ToDictionary(sprite => sprite.Sprite.Name, sprite => sprite.Sprite));
    }

    static IEnumerable<LooseSprite> Place(IEnumerable<LooseSprite> sprites)
    {
        int x = Gap, y = Gap, row = 0, page = 0;
        foreach (var (sprite, picture) in sprites)
        {
            if (picture.Width > Largest || picture.Height > Largest)
                throw new InvalidDataException($"Sprite {sprite.Name} measures {picture.Width} x {picture.Height}: a page takes {Largest} x {Largest}");
            if (x + picture.Width + Gap > PageSize) (x, y, row) = (Gap, y + row + Gap, 0);
            if (y + picture.Height + Gap > PageSize) (x, y, row, page) = (Gap, Gap, 0, page + 1);
            yield return new(sprite with { X = x, Y = y, Page = page }, picture);
            x += picture.Width + Gap;
            row = Math.Max(row, picture.Height);
        }
    }

    static SKBitmap PaintPage(IEnumerable<LooseSprite> sprites)
    {
        var width = sprites.Max(loose => loose.Sprite.X + loose.Sprite.Width) + Gap;
        var height = sprites.Max(loose => loose.Sprite.Y + loose.Sprite.Height) + Gap;
        return Easel.Paint(width, height, canvas =>
        {
            foreach (var (place, picture) in sprites)
            {
                var moved = SKMatrix.CreateTranslation(place.X, place.Y);
                using var shader = picture.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, SKSamplingOptions.Default, moved);
                using var paint = new SKPaint { Shader = shader, BlendMode = SKBlendMode.Src };
                canvas.DrawRect(place.X - Edge, place.Y - Edge, place.Width + 2 * Edge, place.Height + 2 * Edge, paint);
                picture.Dispose();
            }
        });
    }
}
