using Brightwin.Painting;

namespace Brightwin.Tests;

public sealed class PainterTests : IDisposable
{
    readonly string folder = Path.Combine(Path.GetTempPath(), "brightwin-paint-" + Guid.NewGuid().ToString("N"));

    public void Dispose()
    {
        if (Directory.Exists(folder)) Directory.Delete(folder, true);
    }

    [Fact]
    public async Task ADamagedFileIsPaintedAgain()
    {
        var art = ArtFiles.Read("Knight");
        var first = await new Painter(folder).Logo(art);
        var file = Assert.Single(Directory.GetFiles(folder, "*", SearchOption.AllDirectories));
        var sound = File.ReadAllBytes(file);
        foreach (var damage in new Action<byte[]>[]
        {
            _ => File.WriteAllBytes(file, []),
            bytes => File.WriteAllBytes(file, bytes[..(bytes.Length / 2)]),
            bytes => { bytes[bytes.Length / 3] ^= 1; File.WriteAllBytes(file, bytes); },
        })
        {
            damage((byte[])sound.Clone());
            var again = await new Painter(folder).Logo(art);
            Assert.Equal(first.Picture.Bytes, again.Picture.Bytes);
            Assert.Equal(sound, File.ReadAllBytes(file));
        }
    }

    [Fact]
    public async Task WhatIsStoredIsNotPaintedAgainUntilItsDescriptionChanges()
    {
        var painted = 0;
        PaintedAtlas Paint()
        {
            Interlocked.Increment(ref painted);
            return PaintedAtlas.Of("dot", Easel.Paint(4, 4, canvas => canvas.Clear(new SkiaSharp.SKColor(0x80FF4020))));
        }

        var cache = new PaintCache(folder);
        var atOnce = await Task.WhenAll(Enumerable.Range(0, 8).Select(_ => cache.Atlas("dot", "red", Paint)));
        var later = await new PaintCache(folder).Atlas("dot", "red", Paint);
        Assert.Equal(1, painted);
        Assert.Equal(atOnce[0].Picture.Bytes, later.Picture.Bytes);
        Assert.Equal(atOnce[0].Sprites, later.Sprites);
        await cache.Atlas("dot", "blue", Paint);
        Assert.Equal(2, painted);
    }

    [Fact]
    public async Task AFailureReachesTheCallerAndTheNextCallTriesAgain()
    {
        var painter = new Painter(folder);
        var art = new MachineArt { title = "NOWHERE", scene = "meadow #00FF00" };
        var failure = await Assert.ThrowsAsync<KeyNotFoundException>(() => painter.Background(art));
        Assert.Contains("meadow", failure.Message);
        art.scene = "sky #00FF00 #0000FF";
        Assert.Equal(1920, (await painter.Background(art)).Picture.Width);
    }

    [Fact]
    public async Task SoundsComeBackAsTheyWereMade()
    {
        var made = await new Painter(folder).Sound("getCoin");
        var read = await new Painter(folder).Sound("getCoin");
        Assert.Equal(made.Samples, read.Samples);
        Assert.Equal((44100, 2), (read.Rate, read.Channels));
    }
}
