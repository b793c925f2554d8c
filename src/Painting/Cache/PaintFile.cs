/*
 * Turns a painted atlas or sound into one block of bytes and back, for PaintCache to store and
 * load. The writers hand their content to Seal, which puts its SHA-256 sum in front; the readers
 * go through Open, which checks that sum before any number is read. The bytes name neither their
 * fields nor their kind, so a reader must take the values in the very order in which its writer
 * put them.
 */
using System.Runtime.InteropServices;
using System.Security.Cryptography;
using SkiaSharp;

namespace Brightwin.Painting;

/// <summary>How painted things lie on disk: a checksum, then an atlas as its sprites and a PNG a page, or a sound as its samples; long ones are packed.</summary>
static class PaintFile
{
    /// <summary>Whoever changes the form of these files gives it the next number: all is painted anew then.</summary>
    public const string Form = "2";

    const int SumLength = 32;

    /// <summary>The file, outside the managed heap, where its megabytes would lie until they are collected.</summary>
    public static SKData Write(PaintedAtlas atlas)
    {
        // A sprite takes nine numbers of 4 bytes and at most 5 for its name's length, so 64 are
        // enough; UTF-8 needs no more than 3 bytes for a char.
        const int roomForNumbers = 64, bytesInALetter = 3;

        var pages = atlas.Pages.Select(Encode).ToArray();
        // The sum must never be too small, for the stream in Seal cannot grow. A sprite with a
        // name of 5 letters reserves 64 + 15 = 79 bytes and writes 1 + 5 + 36 = 42.
        var file = Seal(pages.Sum(png => png.Size + sizeof(int)) + roomForNumbers + atlas.Sprites.Keys.Sum(name => roomForNumbers + bytesInALetter * name.Length), writer => Write(writer, atlas, pages));
        Array.ForEach(pages, png => png.Dispose());
        return file;
    }

    static SKData Encode(SKBitmap page)
    {
        using var pixels = page.PeekPixels();
        return pixels.Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.Sub, 1)) ?? throw new InvalidDataException("the picture cannot be encoded");
    }

    static void Write(BinaryWriter writer, PaintedAtlas atlas, SKData[] pages)
    {
        writer.Write(atlas.Sprites.Count);
        foreach (var (name, sprite) in atlas.Sprites)
        {
            writer.Write(name);
            // ReadAtlas passes the numbers to the sprite's constructor in this order, as arguments
            // are evaluated from left to right.
            int[] numbers = [sprite.X, sprite.Y, sprite.Width, sprite.Height, sprite.Left, sprite.Top, sprite.Right, sprite.Bottom, sprite.Page];
            foreach (var number in numbers) writer.Write(number);
        }
        writer.Write(pages.Length);
        foreach (var png in pages)
        {
            writer.Write((int)png.Size);
            writer.Write(png.AsSpan());
        }
    }

    public static unsafe StoredAtlas ReadAtlas(ReadOnlySpan<byte> file)
    {
        // The pointer holds only within this statement, and PaintFolder frees the memory
        // afterwards, so the atlas must keep copies alone.
        fixed (byte* first = file) return ReadAtlas(Open(file, first), (nint)first);
    }

    static StoredAtlas ReadAtlas(BinaryReader reader, nint file)
    {
        int Number() => reader.ReadInt32();

        var sprites = new PaintedSprite[Number()];
        for (var i = 0; i < sprites.Length; i++)
            sprites[i] = new(reader.ReadString(), Number(), Number(), Number(), Number(), Number(), Number(), Number(), Number(), Number());
        var pages = new PackedPicture[Number()];
        for (var i = 0; i < pages.Length; i++)
        {
            var length = Number();
            // The stream begins at the file's first byte, checksum included, so its position is
            // also the offset from the pointer. The copy goes past the reader, which must then be
            // moved on by hand.
            pages[i] = new(SKData.CreateCopy(file + (nint)reader.BaseStream.Position, (ulong)length));
            reader.BaseStream.Position += length;
        }
        return new(pages, sprites);
    }

    /// <summary>
    /// The header takes 13 bytes, three numbers and a flag; a packed sound has to fit into the same
    /// room as a plain one.
    /// </summary>
    public static SKData Write(PaintedSound sound) => Seal(sizeof(short) * sound.Samples.Length + PackedSamples.PageLength * sizeof(int), writer =>
    {
        const float longestUnpacked = 10;
        var isPacked = sound.Seconds > longestUnpacked;
        writer.Write(sound.Rate);
        writer.Write(sound.Channels);
        // Counted for one channel: 88200 samples in 2 channels give 44100. Only a packed sound
        // needs it when read; a plain one is as long as its bytes.
        writer.Write(sound.Samples.Length / sound.Channels);
        writer.Write(isPacked);
        writer.Write(isPacked ? PackedSamples.Pack(sound.Samples, sound.Channels).Bytes : MemoryMarshal.AsBytes(sound.Samples));
    });

    public static unsafe Waveform ReadSound(ReadOnlySpan<byte> file)
    {
        fixed (byte* first = file) return ReadSound(Open(file, first), file);
    }

    static Waveform ReadSound(BinaryReader reader, ReadOnlySpan<byte> file)
    {
        var rate = reader.ReadInt32();
        var channels = reader.ReadInt32();
        var length = reader.ReadInt32();
        var isPacked = reader.ReadBoolean();
        // The samples run to the end of the file without a length of their own, so nothing may be
        // written after them.
        var bytes = file[(int)reader.BaseStream.Position..];
        return isPacked ? new(new PackedSamples(bytes.ToArray(), channels, length), rate) : new(MemoryMarshal.Cast<byte, short>(bytes).ToArray(), channels, rate);
    }

    /// <param name="room">Bytes that it may write; what it leaves takes no memory.</param>
    static unsafe SKData Seal(long room, Action<BinaryWriter> write)
    {
        using var all = SKData.Create(SumLength + room);
        using var writer = new BinaryWriter(new UnmanagedMemoryStream((byte*)all.Data, all.Size, all.Size, FileAccess.Write) { Position = SumLength });
        write(writer);
        var file = all.Subset(0, (ulong)writer.BaseStream.Position);
        // Comes last, as it covers just the bytes that were written, not the spare room.
        SHA256.HashData(file.Span[SumLength..], file.Span);
        return file;
    }

    public static bool IsWhole(ReadOnlySpan<byte> file) =>
        file.Length > SumLength && SHA256.HashData(file[SumLength..]).AsSpan().SequenceEqual(file[..SumLength]);

    /// <summary>
    /// PaintFolder takes this exception for a missing file, so a damaged one is painted again.
    /// </summary>
    static unsafe BinaryReader Open(ReadOnlySpan<byte> file, byte* first) =>
        IsWhole(file) ? new(new UnmanagedMemoryStream(first, file.Length) { Position = SumLength }) : throw new InvalidDataException("the checksum is wrong");
}
