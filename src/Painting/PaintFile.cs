/*
 * Turns painted atlases and sounds into bytes for PaintCache and back. Both Write methods pass
 * their content through Seal, which puts a SHA-256 sum in front; both Read methods begin with
 * Open, which checks that sum before a field is read. Fields carry no names, so each reader must
 * take them in the order its writer put them. A wrong sum or an unreadable picture raises
 * InvalidDataException, which PaintCache answers by painting again.
 */
using System.Runtime.InteropServices;
using System.Security.Cryptography;
using SkiaSharp;

namespace Brightwin.Painting;

/// <summary>How painted things lie on disk: a checksum, then an atlas as its sprites and a PNG, or a sound as its samples.</summary>
static class PaintFile
{
    const int SumLength = 32;

    public static byte[] Write(PaintedAtlas atlas) => Seal(writer =>
    {
        writer.Write(atlas.Sprites.Count);
        foreach (var (name, sprite) in atlas.Sprites)
        {
            writer.Write(name);
            foreach (var number in new[] { sprite.X, sprite.Y, sprite.Width, sprite.Height, sprite.Left, sprite.Top, sprite.Right, sprite.Bottom }) writer.Write(number);
        }
        using var pixels = atlas.Picture.PeekPixels();
        using var png = pixels.Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.Sub, 1)) ?? throw new InvalidDataException("the picture cannot be encoded");
        // The PNG has no length before it, so it must come last: ReadAtlas takes all that is left.
        writer.Write(png.AsSpan());
    });

    public static PaintedAtlas ReadAtlas(byte[] file)
    {
        using var reader = Open(file);
        var sprites = new Dictionary<string, PaintedSprite>();
        for (var left = reader.ReadInt32(); left > 0; left--)
        {
            var name = reader.ReadString();
            // ToArray reads the eight numbers now; a lazy query would leave them in the stream for
            // the next ReadString.
            var numbers = Enumerable.Range(0, 8).Select(_ => reader.ReadInt32()).ToArray();
            sprites.Add(name, new(name, numbers[0], numbers[1], numbers[2], numbers[3], numbers[4], numbers[5], numbers[6], numbers[7]));
        }
        // The stream covers the whole array, sum included, so its position is also an index into
        // it.
        var png = file.AsSpan((int)reader.BaseStream.Position);
        using var data = SKData.CreateCopy(png);
        using var codec = SKCodec.Create(data) ?? throw new InvalidDataException("the picture cannot be read");
        var picture = SKBitmap.Decode(codec, new SKImageInfo(codec.Info.Width, codec.Info.Height, SKColorType.Bgra8888, SKAlphaType.Premul));
        return new(picture ?? throw new InvalidDataException("the picture cannot be decoded"), sprites);
    }

    public static byte[] Write(PaintedSound sound) => Seal(writer =>
    {
        writer.Write(sound.Rate);
        writer.Write(sound.Channels);
        writer.Write(MemoryMarshal.AsBytes(sound.Samples.AsSpan()));
    });

    public static PaintedSound ReadSound(byte[] file)
    {
        using var reader = Open(file);
        var rate = reader.ReadInt32();
        var channels = reader.ReadInt32();
        return new(rate, channels, MemoryMarshal.Cast<byte, short>(file.AsSpan((int)reader.BaseStream.Position)).ToArray());
    }

    static byte[] Seal(Action<BinaryWriter> write)
    {
        var stream = new MemoryStream();
        // Keeps bytes 0 to 31 free for the sum, which covers only what follows them.
        stream.Write(new byte[SumLength]);
        using (var writer = new BinaryWriter(stream)) write(writer);
        var file = stream.ToArray();
        SHA256.HashData(file.AsSpan(SumLength), file);
        return file;
    }

    static BinaryReader Open(byte[] file)
    {
        // A file of 32 bytes or fewer has no content behind a sum and is refused without hashing.
        if (file.Length <= SumLength || !SHA256.HashData(file.AsSpan(SumLength)).AsSpan().SequenceEqual(file.AsSpan(0, SumLength)))
            throw new InvalidDataException("the checksum is wrong");
        return new(new MemoryStream(file) { Position = SumLength });
    }
}
