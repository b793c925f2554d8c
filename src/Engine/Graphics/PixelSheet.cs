using SkiaSharp;

namespace Brightwin.Engine;

/// <summary>The pixels behind one or more pictures: what becomes one texture on each display.</summary>
public sealed class PixelSheet : IDisposable
{
    static int disposals;

    readonly Lock gate = new();
    readonly Action? begin;
    readonly bool once;
    PackedPicture? packed;
    SKImage? pixels;
    SKBitmap[] smaller = [];
    int readers;

    /// <param name="pixels">Premultiplied, in a kind of <see cref="Fits"/>; none = a sheet to draw into. They lie outside the managed heap.</param>
    /// <param name="once">The first display that takes them keeps the only copy: an atlas needn't lie in memory twice.</param>
    internal PixelSheet(int width, int height, SKImage? pixels, bool once = false)
    {
        (Width, Height) = (width, height);
        (this.pixels, this.once) = (pixels, once);
        if (pixels is not null) smaller = SmallerCopies.Of(pixels);
        IsTarget = pixels is null;
    }

    internal PixelSheet(PackedPicture packed)
    {
        (Width, Height) = (packed.Width, packed.Height);
        (this.packed, once) = (packed, true);
    }

    /// <summary>A sheet without pixels that stands for one still to come.</summary>
    internal PixelSheet(int width, int height, Action begin)
    {
        (Width, Height) = (width, height);
        this.begin = begin;
        IsReady = false;
    }

    public int Width { get; }

    public int Height { get; }

    /// <summary>Coordinates beyond the edge start over at the other edge instead of repeating the last pixel.</summary>
    public bool Repeat { get; set; }

    public bool IsTarget { get; }

    /// <summary>Set by each draw; who wants to know whether it is still shown resets it.</summary>
    internal bool WasSeen { get; set; }

    public bool IsDisposed { get; private set; }

    internal bool IsReady { get; } = true;

    /// <summary>Grows with each freed sheet, so that displays know when to look for copies to free.</summary>
    internal static int Disposals => Volatile.Read(ref disposals);

    /// <summary>False once a display has taken the only copy.</summary>
    internal bool HasPixels => pixels is not null || packed is not null;

    /// <summary>Whether graphics cards take these pixels as they are.</summary>
    internal static bool Fits(SKImageInfo kind, int rowBytes) =>
        kind is { ColorType: SKColorType.Rgba8888 or SKColorType.Bgra8888, AlphaType: not SKAlphaType.Unpremul } && rowBytes == kind.Width * 4;

    /// <summary>
    /// Hands the pixels to a display: the whole picture, then its smaller copies, each with how often it was halved. They stay where
    /// they are until it calls <see cref="EndReading"/>.
    /// </summary>
    internal void Give(Action<SKPixmap, int> take)
    {
        lock (gate)
        {
            UnpackHere();
            if (pixels is null) throw new InvalidOperationException("Another display has taken these pixels.");
            readers++;
            using (var held = pixels.PeekPixels()) take(held, 0);
            for (var i = 0; i < smaller.Length; i++)
            {
                using var held = smaller[i].PeekPixels();
                take(held, i + 1);
            }
        }
    }

    /// <summary>The display has a copy of the pixels.</summary>
    internal void EndReading()
    {
        lock (gate)
        {
            readers--;
            if (once || IsDisposed) LetGo();
        }
    }

    internal void Unpack()
    {
        lock (gate) UnpackHere();
    }

    void UnpackHere()
    {
        if (packed is null) return;
        using (packed)
        {
            using var unpacked = packed.Unpack();
            unpacked.SetImmutable();
            pixels = SKImage.FromBitmap(unpacked);
        }
        packed = null;
        smaller = SmallerCopies.Of(pixels);
    }

    void LetGo()
    {
        if (readers > 0) return;
        packed?.Dispose();
        packed = null;
        pixels?.Dispose();
        Array.ForEach(smaller, copy => copy.Dispose());
        (pixels, smaller) = (null, []);
    }

    internal void Begin() => begin?.Invoke();

    public void Dispose()
    {
        if (IsDisposed) return;

        IsDisposed = true;
        lock (gate) LetGo();
        Interlocked.Increment(ref disposals);
    }
}
