using System.Collections.Concurrent;
using System.Runtime.InteropServices;
using HarfBuzzSharp;
using SkiaSharp;
using Buffer = HarfBuzzSharp.Buffer;

namespace Brightwin.Engine;

/// <summary>The distances that a typeface wants between pairs of signs, each asked for once.</summary>
sealed class FontKerning(SKTypeface typeface)
{
    static readonly Feature[] pairsOnly =
    [
        new(new Tag('k', 'e', 'r', 'n'), 1),
        new(new Tag('l', 'i', 'g', 'a'), 0),
        new(new Tag('c', 'a', 'l', 't'), 0),
        new(new Tag('c', 'l', 'i', 'g'), 0),
    ];

    readonly ConcurrentDictionary<long, float> pairs = new();
    readonly Lazy<Font> font = new(() => Open(typeface));
    readonly Buffer buffer = new();

    public float Between(int first, int second)
    {
        if (first <= ' ' || second <= ' ' || IsDigit(first) || IsDigit(second)) return 0;

        var key = (long)first << 32 | (uint)second;
        return pairs.TryGetValue(key, out var known) ? known : pairs.GetOrAdd(key, Measure(first, second));
    }

    static bool IsDigit(int code) => code is >= '0' and <= '9';

    float Measure(int first, int second)
    {
        lock (buffer)
        {
            var pair = Advance(first, second);
            return pair is null ? 0 : (pair.Value - (Advance(first) ?? 0)) / 1000f;
        }
    }

    /// <summary>The way from the first sign to the next; null when the font joins them.</summary>
    int? Advance(params ReadOnlySpan<int> codes)
    {
        buffer.ClearContents();
        buffer.AddUtf32(codes);
        buffer.GuessSegmentProperties();
        font.Value.Shape(buffer, pairsOnly);
        return buffer.Length == codes.Length ? buffer.GlyphPositions[0].XAdvance : null;
    }

    static Font Open(SKTypeface typeface)
    {
        // a typeface is used until the end, and mostly lies in memory as a whole
        var stream = typeface.OpenStream(out var index);
        var (bytes, length) = (stream.GetMemoryBase(), (int)stream.Length);
        if (bytes == 0) stream.Read(bytes = Marshal.AllocHGlobal(length), length);
        using var blob = new Blob(bytes, length, MemoryMode.ReadOnly, stream.Dispose);
        using var face = new Face(blob, index);
        var font = new Font(face);
        font.SetScale(1000, 1000);
        return font;
    }
}
