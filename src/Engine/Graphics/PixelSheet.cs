namespace Brightwin.Engine;

/// <summary>The pixels behind one or more pictures: what becomes one texture on each display.</summary>
public sealed class PixelSheet : IDisposable
{
    static int disposals;

    readonly Action? begin;
    byte[]? pixels;

    internal PixelSheet(int width, int height, byte[]? pixels)
    {
        (Width, Height) = (width, height);
        this.pixels = pixels;
        IsTarget = pixels is null;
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

    public bool IsDisposed { get; private set; }

    internal bool IsReady { get; } = true;

    /// <summary>Grows with each freed sheet, so that displays know when to look for copies to free.</summary>
    internal static int Disposals => Volatile.Read(ref disposals);

    internal ReadOnlySpan<byte> Pixels => pixels;

    internal void Begin() => begin?.Invoke();

    public void Dispose()
    {
        if (IsDisposed) return;

        IsDisposed = true;
        pixels = null;
        Interlocked.Increment(ref disposals);
    }
}
