/*
 * Streams 16-bit stereo samples to disk behind 44 reserved bytes, and fills these in only on
 * disposal, when the amount of data is known. Float samples are converted in a reused buffer and
 * then take the same way as the 16-bit ones. Until Dispose has run, zeros stand where the header
 * belongs.
 */
using System.Buffers.Binary;
using System.Runtime.InteropServices;

namespace Brightwin.Engine;

/// <summary>Writes sound into a WAV file of two channels, as it comes.</summary>
public sealed class WaveFile : IDisposable
{
    const int HeaderLength = 44, Channels = 2, SampleLength = sizeof(short);

    readonly FileStream file;
    readonly int rate;
    short[] samples = [];

    public WaveFile(string path, int rate)
    {
        if (Path.GetDirectoryName(Path.GetFullPath(path)) is { } folder) Directory.CreateDirectory(folder);
        this.rate = rate;
        file = File.Create(path);
        file.Write(new byte[HeaderLength]);
    }

    /// <summary>Pairs of left and right samples.</summary>
    public void Write(ReadOnlySpan<short> pairs) => file.Write(MemoryMarshal.AsBytes(pairs));

    /// <summary>Pairs of left and right samples from -1 to 1; what lies beyond is cut off.</summary>
    public void Write(ReadOnlySpan<float> pairs)
    {
        // The buffer only grows, so it may be longer than the pairs; that is why just their part
        // of it is written.
        if (samples.Length < pairs.Length) samples = new short[pairs.Length];
        for (var i = 0; i < pairs.Length; i++) samples[i] = (short)MathF.Round(Math.Clamp(pairs[i], -1, 1) * short.MaxValue);
        Write(samples.AsSpan(0, pairs.Length));
    }

    public void Dispose()
    {
        var header = new byte[HeaderLength];
        "RIFF"u8.CopyTo(header);
        // The RIFF size doesn't count its own first eight bytes. Both sizes stop at int.MaxValue
        // instead of wrapping round.
        Put(4, (int)Math.Min(int.MaxValue, file.Length - 8));
        "WAVEfmt "u8.CopyTo(header.AsSpan(8));
        Put(16, 16);
        // Two 16-bit fields in one little-endian number: format 1, which is PCM, then the
        // channels, giving the bytes 01 00 02 00.
        Put(20, 1 | Channels << 16);
        Put(24, rate);
        Put(28, rate * Channels * SampleLength);
        Put(32, Channels * SampleLength | 8 * SampleLength << 16);
        "data"u8.CopyTo(header.AsSpan(36));
        Put(40, (int)Math.Min(int.MaxValue, file.Length - HeaderLength));
        file.Position = 0;
        file.Write(header);
        file.Dispose();

        void Put(int at, int number) => BinaryPrimitives.WriteInt32LittleEndian(header.AsSpan(at), number);
    }
}
