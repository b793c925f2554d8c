using System.Runtime.InteropServices;

namespace Brightwin.Painting;

/// <summary>A sound as 16-bit samples, the channels taking turns.</summary>
public sealed record PaintedSound(int Rate, int Channels, short[] Samples)
{
    public float Seconds => Samples.Length / (float)(Rate * Channels);

    /// <summary>The sound as a file of the WAVE format.</summary>
    public byte[] ToWave()
    {
        var size = Samples.Length * 2;
        var file = new MemoryStream(size + 44);
        using var writer = new BinaryWriter(file);
        writer.Write("RIFF"u8);
        writer.Write(36 + size);
        writer.Write("WAVEfmt "u8);
        writer.Write(16);
        writer.Write((short)1);
        writer.Write((short)Channels);
        writer.Write(Rate);
        writer.Write(Rate * Channels * 2);
        writer.Write((short)(Channels * 2));
        writer.Write((short)16);
        writer.Write("data"u8);
        writer.Write(size);
        writer.Write(MemoryMarshal.AsBytes(Samples.AsSpan()));
        return file.ToArray();
    }
}
