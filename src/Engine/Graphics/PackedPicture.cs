using SkiaSharp;

namespace Brightwin.Engine;

/// <summary>A PNG that is unpacked when somebody wants its pixels, which a game without a display never does.</summary>
public sealed class PackedPicture : IDisposable
{
    readonly SKData png;
    readonly SKSizeI size;
    readonly float shrunk = 1;

    public PackedPicture(SKData png)
    {
        this.png = png;
        using var codec = Open();
        size = codec.Info.Size;
    }

    PackedPicture(SKData png, SKSizeI size, float shrunk) => (this.png, this.size, this.shrunk) = (png, size, shrunk);

    public int Width => (int)(size.Width / shrunk);

    public int Height => (int)(size.Height / shrunk);

    /// <summary>So many times smaller; it takes this one's place.</summary>
    public PackedPicture Shrunk(float times) => new(png, size, shrunk * times);

    /// <summary>One that can be disposed for itself, of the same bytes. The first must not be disposed then.</summary>
    public PackedPicture Copy() => new(SKData.Create(png.Data, (int)png.Size, static (_, first) => GC.KeepAlive(first), png), size, shrunk);

    public SKBitmap Unpack()
    {
        using var codec = Open();
        var whole = SKBitmap.Decode(codec, new SKImageInfo(size.Width, size.Height, SKColorType.Bgra8888, SKAlphaType.Premul))
            ?? throw new InvalidDataException("the picture cannot be decoded");
        if (shrunk == 1) return whole;
        using (whole) return whole.Resize(whole.Info.WithSize(Width, Height), new SKSamplingOptions(SKFilterMode.Linear));
    }

    public void Dispose() => png.Dispose();

    SKCodec Open() => SKCodec.Create(png) ?? throw new InvalidDataException("the picture cannot be read");
}
