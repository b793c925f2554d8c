using SkiaSharp;

namespace Brightwin.Engine;

/// <summary>A PNG that is unpacked when somebody wants its pixels, which a game without a display never does.</summary>
/// <param name="shrunk">How many times smaller than in the file it is wanted.</param>
public sealed class PackedPicture(SKData png, float shrunk = 1) : IDisposable
{
    readonly SKSizeI size = SizeOf(png);

    public int Width => (int)(size.Width / shrunk);

    public int Height => (int)(size.Height / shrunk);

    /// <summary>The same file, which has one owner: whoever has this one.</summary>
    public PackedPicture Shrunk(float times) => new(png, shrunk * times);

    public SKBitmap Unpack()
    {
        using var codec = Open(png);
        var whole = SKBitmap.Decode(codec, new SKImageInfo(size.Width, size.Height, SKColorType.Bgra8888, SKAlphaType.Premul))
            ?? throw new InvalidDataException("the picture cannot be decoded");
        if (shrunk == 1) return whole;
        using (whole) return whole.Resize(whole.Info.WithSize(Width, Height), new SKSamplingOptions(SKFilterMode.Linear));
    }

    public void Dispose() => png.Dispose();

    static SKSizeI SizeOf(SKData png)
    {
        using var codec = Open(png);
        return codec.Info.Size;
    }

    static SKCodec Open(SKData png) => SKCodec.Create(png) ?? throw new InvalidDataException("the picture cannot be read");
}
