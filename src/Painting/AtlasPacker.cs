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

/// <summary>Sets sprites in rows, the high ones first.</summary>
static class AtlasPacker
{
    // room between neighbours, half of it filled with a sprite's own edge: scaled-down sprites then show nothing of their neighbours
    const int Gap = 8;
    const int Edge = 3;

    /// <summary>Packs the sprites and disposes their loose pictures.</summary>
    public static PaintedAtlas Pack(IEnumerable<LooseSprite> loose, int width = 2048)
    {
        var sprites = loose.OrderByDescending(sprite => sprite.Picture.Height).ThenBy(sprite => sprite.Sprite.Name, StringComparer.Ordinal).ToArray();
        width = Math.Max(width, sprites.Max(sprite => sprite.Picture.Width) + 2 * Gap);
        var placed = new Dictionary<string, PaintedSprite>();
        int x = Gap, y = Gap, row = 0;
        foreach (var (sprite, picture) in sprites)
        {
            if (x + picture.Width + Gap > width)
            {
                x = Gap;
                y += row + Gap;
                row = 0;
            }
            placed.Add(sprite.Name, sprite with { X = x, Y = y });
            x += picture.Width + Gap;
            row = Math.Max(row, picture.Height);
        }

        var atlas = Easel.Paint(width, y + row + Gap, canvas =>
        {
            foreach (var (sprite, picture) in sprites)
            {
                var place = placed[sprite.Name];
                using var shader = picture.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, SKSamplingOptions.Default, SKMatrix.CreateTranslation(place.X, place.Y));
                using var paint = new SKPaint { Shader = shader, BlendMode = SKBlendMode.Src };
                canvas.DrawRect(place.X - Edge, place.Y - Edge, place.Width + 2 * Edge, place.Height + 2 * Edge, paint);
                picture.Dispose();
            }
        });
        return new(atlas, placed);
    }
}
