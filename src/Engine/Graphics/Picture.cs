using SkiaSharp;

namespace Brightwin.Engine;

/// <summary>Widths of the edges that keep their size when a picture is stretched, in its pixels.</summary>
public readonly record struct Borders(int Left, int Bottom, int Right, int Top)
{
    public bool None => Left == 0 && Bottom == 0 && Right == 0 && Top == 0;
}

/// <summary>A whole image or a named part of an atlas. Games and threads share it; each display makes its own copy at first use.</summary>
public sealed class Picture : IDisposable
{
    Picture(PixelSheet sheet, string name, int x, int y, int width, int height, Borders borders)
    {
        Sheet = sheet;
        Name = name;
        (X, Y, Width, Height) = (x, y, width, height);
        Borders = borders;
        U0 = x / (float)sheet.Width;
        V0 = y / (float)sheet.Height;
        U1 = (x + width) / (float)sheet.Width;
        V1 = (y + height) / (float)sheet.Height;
    }

    /// <summary>One white pixel, for plain coloured areas.</summary>
    public static Picture Blank { get; } = FromPixels(1, 1, [255, 255, 255, 255], "blank");

    /// <summary>The sheet that holds its pixels at present.</summary>
    public PixelSheet Sheet { get; private set; }

    public string Name { get; }

    /// <summary>Place of the left upper corner in the sheet, in pixels from its left upper corner.</summary>
    public int X { get; private set; }

    public int Y { get; private set; }

    public int Width { get; private set; }

    public int Height { get; private set; }

    public Borders Borders { get; private set; }

    /// <summary>False while the picture is still being made.</summary>
    public bool IsReady => Sheet.IsReady;

    /// <summary>Texture coordinates: U grows to the right, V downwards.</summary>
    internal float U0 { get; private set; }

    internal float V0 { get; private set; }

    internal float U1 { get; private set; }

    internal float V1 { get; private set; }

    /// <summary>Decodes a PNG, JPEG or WebP file.</summary>
    public static Picture FromFile(byte[] file, string name = "")
    {
        using var bitmap = SKBitmap.Decode(file) ??
            throw new InvalidDataException($"Picture '{name}' is no PNG, JPEG or WebP file ({file.Length} bytes)");
        return FromBitmap(bitmap, name);
    }

    /// <summary>Shares the bitmap's pixels where it can, so nothing may be painted on it afterwards. The first display that draws the picture takes them.</summary>
    public static Picture FromBitmap(SKBitmap bitmap, string name = "")
    {
        if (!PixelSheet.Fits(bitmap.Info, bitmap.RowBytes))
        {
            using var converted = new SKBitmap(new SKImageInfo(bitmap.Width, bitmap.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
            using var source = bitmap.PeekPixels();
            if (!source.ReadPixels(converted.Info, converted.GetPixels(), converted.RowBytes))
                throw new InvalidDataException($"Picture '{name}' has pixels that cannot be converted ({bitmap.ColorType})");
            return FromBitmap(converted, name);
        }
        bitmap.SetImmutable();
        return new(new PixelSheet(bitmap.Width, bitmap.Height, SKImage.FromBitmap(bitmap), once: true), name, 0, 0, bitmap.Width, bitmap.Height, default);
    }

    /// <summary>Owns what it is given.</summary>
    public static Picture FromPacked(PackedPicture packed, string name = "") => new(new PixelSheet(packed), name, 0, 0, packed.Width, packed.Height, default);

    /// <summary>Makes the pixels of packed ones now, so that the frame that first draws them needn't.</summary>
    public static void Unpack(IEnumerable<Picture> pictures) => Parallel.ForEach(pictures.Select(picture => picture.Sheet).Distinct(), sheet => sheet.Unpack());

    /// <summary>Takes premultiplied pixels of four bytes (red, green, blue, alpha), upper row first.</summary>
    public static Picture FromPixels(int width, int height, byte[] pixels, string name = "")
    {
        if (pixels.Length != width * height * 4)
            throw new ArgumentException($"Picture '{name}' of {width} x {height} needs {width * height * 4} bytes, not {pixels.Length}");
        var image = SKImage.FromPixelCopy(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul), pixels);
        return new(new PixelSheet(width, height, image), name, 0, 0, width, height, default);
    }

    /// <summary>An empty picture that cameras can draw into, see <see cref="Batcher.DrawInto"/>.</summary>
    public static Picture Target(int width, int height, string name = "") =>
        new(new PixelSheet(width, height, (SKImage?)null), name, 0, 0, width, height, default);

    /// <summary>A picture still to be made: it shows nothing, and asks for itself when it is first drawn. See <see cref="LateAssets"/>.</summary>
    internal static Picture Pending(string name, int width, int height, LateSheet late) =>
        new(new PixelSheet(width, height, late.Begin), name, 0, 0, width, height, default) { Late = late };

    /// <summary>What makes it, if it is made late.</summary>
    internal LateSheet? Late { get; private init; }

    /// <summary>Frees what was made for it, and is pending again.</summary>
    internal void Unmake()
    {
        Drop();
        Sheet = new(Width, Height, Late!.Begin);
    }

    /// <summary>Frees its pixels, unless they are those that many pictures share.</summary>
    internal void Drop()
    {
        if (Sheet.IsReady && Sheet != Sprites.Missing.Sheet && Sheet != Blank.Sheet) Sheet.Dispose();
    }

    /// <summary>Takes over what was made for a pending picture; any thread may do that.</summary>
    internal void Become(Picture made)
    {
        (X, Y, Width, Height, Borders) = (made.X, made.Y, made.Width, made.Height, made.Borders);
        (U0, V0, U1, V1) = (made.U0, made.V0, made.U1, made.V1);
        // the sheet goes last: a frame that is being drawn meanwhile still finds nothing to show
        Thread.MemoryBarrier();
        Sheet = made.Sheet;
    }

    /// <summary>A part of this picture, measured from its left upper corner.</summary>
    public Picture Part(string name, int x, int y, int width, int height, Borders borders = default)
    {
        if (x < 0 || y < 0 || width < 0 || height < 0 || x + width > Width || y + height > Height)
            throw new ArgumentException($"Part '{name}' ({x} {y} {width} {height}) reaches out of picture '{Name}' of {Width} x {Height}");
        return new(Sheet, name, X + x, Y + y, width, height, borders);
    }

    public Picture WithBorders(Borders borders) => new(Sheet, Name, X, Y, Width, Height, borders);

    /// <summary>Frees the whole sheet, other parts included; drawing them afterwards draws nothing.</summary>
    public void Dispose() => Sheet.Dispose();
}
