using System.Runtime.InteropServices;

namespace Brightwin.Painting;

/// <summary>A sound as 16-bit samples, the channels taking turns. Those of a tune are megabytes, which go with it and not with the next collection.</summary>
public sealed class PaintedSound : IDisposable
{
    readonly Scratch memory;

    internal PaintedSound(int rate, int channels, Scratch memory) => (Rate, Channels, this.memory) = (rate, channels, memory);

    public int Rate { get; }

    public int Channels { get; }

    public ReadOnlySpan<short> Samples => MemoryMarshal.Cast<float, short>(memory.Numbers);

    public float Seconds => Samples.Length / (float)(Rate * Channels);

    public void Dispose() => memory.Dispose();
}
