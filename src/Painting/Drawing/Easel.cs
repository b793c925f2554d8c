using SkiaSharp;

namespace Brightwin.Painting;

/// <summary>Bitmaps to paint on, and how one is put onto another.</summary>
static class Easel
{
    static readonly SKSamplingOptions smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    public static SKBitmap Empty(int width, int height)
    {
        var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Bgra8888, SKAlphaType.Premul));
        bitmap.Erase(SKColors.Transparent);
        return bitmap;
    }

    /// <summary>A finished picture: nothing can be painted on it afterwards, so whoever puts it onto others needs no copy of it.</summary>
    public static SKBitmap Paint(int width, int height, Action<SKCanvas> paint)
    {
        var bitmap = Empty(width, height);
        using (var canvas = new SKCanvas(bitmap)) paint(canvas);
        bitmap.SetImmutable();
        return bitmap;
    }

    public static void Put(this SKCanvas canvas, SKBitmap bitmap, SKRect place, SKPaint? paint = null)
    {
        using var image = SKImage.FromBitmap(bitmap);
        canvas.DrawImage(image, place, smooth, paint);
    }

    /// <summary>Paints with the origin moved and scaled, then puts the canvas back.</summary>
    public static void At(this SKCanvas canvas, float x, float y, float scale, Action paint)
    {
        canvas.Save();
        canvas.Translate(x, y);
        canvas.Scale(scale);
        paint();
        canvas.Restore();
    }

    public static void Clipped(this SKCanvas canvas, SKPath shape, Action paint)
    {
        canvas.Save();
        canvas.ClipPath(shape, SKClipOperation.Intersect, true);
        paint();
        canvas.Restore();
    }
}
