using System.Runtime.InteropServices;
using Silk.NET.OpenGL;
using SkiaSharp;

namespace Brightwin.Engine;

/// <summary>How a sign is painted. Lengths are in quarter pixels, so that near sizes share a picture.</summary>
readonly record struct GlyphKey(int Face, ushort Glyph, ushort Size, ushort Outline, ushort Blur, byte Shift, bool Italic);

/// <summary>A painted sign: its page, its place there, and where it goes from the pen; X to the right, Top above the base line.</summary>
readonly record struct GlyphImage(GpuTexture? Page, float U0, float V0, float U1, float V1, int X, int Top, int Width, int Height);

/// <summary>Paints signs at the size at which they appear and keeps them in pages on the graphics card.</summary>
sealed unsafe class GlyphAtlas(GL gl, TextureStore textures) : IDisposable
{
    const int PageSize = 1024;
    const int MostPages = 24;

    /// <summary>For fewer signs it takes longer to wake other cores than to draw them.</summary>
    const int WorthSharing = 16;

    /// <summary>As many as a player meets in a sitting: to grow, so large a table would have to be copied in the middle of the game.</summary>
    const int UsualImages = 4000;

    readonly Dictionary<GlyphKey, GlyphImage> images = new(UsualImages);
    readonly List<GpuTexture> pages = [];
    readonly List<Drawing> undrawn = [];
    readonly SKBitmap sheet = new(new SKImageInfo(PageSize, PageSize, SKColorType.Alpha8));
    SKRectI unsent;
    int x, y, rowHeight;

    /// <summary>Signs painted so far; an unchanged text adds none.</summary>
    public int Painted { get; private set; }

    public ref readonly GlyphImage Find(in GlyphKey key, FontFace face)
    {
        ref var image = ref CollectionsMarshal.GetValueRefOrAddDefault(images, key, out var known);
        if (!known) image = Paint(key, face);
        return ref image;
    }

    /// <summary>Starts over when too many sizes have piled up; only between frames.</summary>
    public void Trim()
    {
        if (pages.Count <= MostPages) return;

        foreach (var page in pages) textures.Free(page);
        pages.Clear();
        images.Clear();
        undrawn.Clear();
        unsent = default;
    }

    GlyphImage Paint(in GlyphKey key, FontFace face)
    {
        Painted++;
        var path = face.Outline(key.Glyph, key.Size / 4f);
        if (path is null || path.IsEmpty) return default;

        if (key.Italic) path.Transform(SKMatrix.CreateSkew(-0.2f, 0));
        path.Transform(SKMatrix.CreateTranslation(key.Shift / 4f, 0));
        var (outline, blur) = (key.Outline / 4f, key.Blur / 4f);
        var bounds = path.Bounds;
        var edge = outline + blur * 1.5f + 1;
        var (left, top) = ((int)MathF.Floor(bounds.Left - edge), (int)MathF.Floor(bounds.Top - edge));
        var width = (int)MathF.Ceiling(bounds.Right + edge) - left;
        var height = (int)MathF.Ceiling(bounds.Bottom + edge) - top;
        if (width >= PageSize || height >= PageSize)
        {
            path.Dispose();
            return default;
        }

        var place = Reserve(width, height);
        undrawn.Add(new(path, place, left, top, outline, blur));
        unsent = unsent.IsEmpty ? place : SKRectI.Union(unsent, place);
        const float size = PageSize;
        return new(pages[^1], place.Left / size, place.Top / size, place.Right / size, place.Bottom / size, left, -top, width, height);
    }

    /// <summary>A sign that has its place and waits to be drawn there.</summary>
    readonly record struct Drawing(SKPath Path, SKRectI Place, int Left, int Top, float Outline, float Blur);

    void Draw(Drawing sign)
    {
        using var path = sign.Path;
        using var canvas = new SKCanvas(sheet);
        canvas.ClipRect(sign.Place);
        canvas.Translate(sign.Place.Left - sign.Left, sign.Place.Top - sign.Top);

        using var softness = sign.Blur > 0 ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, sign.Blur / 2) : null;
        using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White, MaskFilter = softness };
        if (sign.Outline > 0) (paint.Style, paint.StrokeJoin, paint.StrokeWidth) = (SKPaintStyle.StrokeAndFill, SKStrokeJoin.Round, sign.Outline * 2);
        canvas.DrawPath(path, paint);
    }

    /// <summary>Room on the last page, or on a new one when that is full.</summary>
    SKRectI Reserve(int width, int height)
    {
        if (x + width + 1 > PageSize) (x, y, rowHeight) = (0, y + rowHeight + 1, 0);
        if (pages.Count == 0 || y + height + 1 > PageSize)
        {
            Send();
            sheet.Erase(SKColors.Transparent);
            pages.Add(textures.NewCoverage(PageSize, PageSize));
            (x, y, rowHeight) = (0, 0, 0);
        }

        var place = SKRectI.Create(x, y, width, height);
        x += width + 1;
        rowHeight = Math.Max(rowHeight, height);
        return place;
    }

    /// <summary>Brings what was painted since to the graphics card, all at once: for each sign alone the driver would first finish what it draws.</summary>
    public void Send()
    {
        if (unsent.IsEmpty) return;

        // a window that opens brings hundreds at once; each has a place of its own, so all cores draw them
        if (undrawn.Count < WorthSharing) undrawn.ForEach(Draw);
        else Parallel.ForEach(undrawn, Draw);
        undrawn.Clear();
        gl.BindTexture(TextureTarget.Texture2D, pages[^1].Id);
        gl.PixelStore(PixelStoreParameter.UnpackAlignment, 1);
        textures.Stage(sheet.GetPixelSpan()[(unsent.Top * PageSize)..(unsent.Bottom * PageSize)]);
        gl.TexSubImage2D(TextureTarget.Texture2D, 0, 0, unsent.Top, PageSize, (uint)unsent.Height, PixelFormat.Red, PixelType.UnsignedByte, null);
        textures.EndStage();
        unsent = default;
    }

    public void Dispose()
    {
        foreach (var page in pages) textures.Free(page);
        sheet.Dispose();
    }
}
