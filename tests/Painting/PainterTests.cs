/*
 * Checks how paintings and sounds are stored in a folder and found again, through Painter or
 * directly through PaintCache. A test asks for something, spoils, ages or replaces what was
 * stored, and asks again, often with a new object on the same folder so that the answer must come
 * from the disk. Two tests leave the store aside and look at source dependencies and at failures.
 */
using Brightwin.Painting;

namespace Brightwin.Tests;

public sealed class PainterTests : IDisposable
{
    /// <summary>
    /// A new name for each case keeps the stores apart; the folder is deleted afterwards if the
    /// case has made it.
    /// </summary>
    readonly string folder = Path.Combine(Path.GetTempPath(), "brightwin-paint-" + Guid.NewGuid().ToString("N"));

    public void Dispose()
    {
        if (Directory.Exists(folder)) Directory.Delete(folder, true);
    }

    [Fact]
    public async Task A_damaged_file_is_painted_again()
    {
        var art = ArtFiles.Read("Knight");
        var first = await new Painter(folder).Logo(art);
        var file = Assert.Single(Directory.GetFiles(folder, "*.atlas"));
        var sound = File.ReadAllBytes(file);
        // Three kinds of damage: an empty file, one cut in half, and one of full length with a
        // single bit flipped, which its size cannot betray.
        foreach (var damage in new Action<byte[]>[]
        {
            _ => File.WriteAllBytes(file, []),
            bytes => File.WriteAllBytes(file, bytes[..(bytes.Length / 2)]),
            bytes => { bytes[bytes.Length / 3] ^= 1; File.WriteAllBytes(file, bytes); },
        })
        {
            // The third damage alters the array in place, so each gets a copy; "sound" must stay
            // whole for the comparison below.
            damage((byte[])sound.Clone());
            var again = await new Painter(folder).Logo(art);
            Assert.Equal(first.Pages[0].Unpack().Bytes, again.Pages[0].Unpack().Bytes);
            Assert.Equal(sound, File.ReadAllBytes(file));
        }
    }

    [Fact]
    public async Task A_cut_list_of_recipes_leads_to_the_same_painting()
    {
        await new Painter(folder).Sound("getCoin");
        var (list, stored) = (Directory.GetFiles(folder, "*.sums").Single(), Directory.GetFiles(folder, "*.sound").Single());
        var whole = File.ReadAllText(list);
        // The list loses its end, loses its beginning, gets a foreign line in front, or is
        // emptied. Each time the sound must be found under its old file name, with no second file
        // beside it.
        foreach (var text in new[] { whole[..^8], whole[5..], "\0\n" + whole, "" })
        {
            File.WriteAllText(list, text);
            await new Painter(folder).Sound("getCoin");
            Assert.Equal([stored], Directory.GetFiles(folder, "*.sound"));
        }
    }

    [Fact]
    public async Task What_is_stored_is_not_painted_again_until_its_description_changes()
    {
        var painted = 0;
        // Counts the real paintings, with Interlocked because the cache may call it from several
        // threads.
        PaintedAtlas Paint()
        {
            Interlocked.Increment(ref painted);
            return PaintedAtlas.Of("dot", Easel.Paint(4, 4, canvas => canvas.Clear(new SkiaSharp.SKColor(0x80FF4020))));
        }

        var cache = new PaintCache(folder);
        // Eight requests at once must share one painting, and a ninth through a new cache must
        // read the stored file, so the count stays 1.
        var atOnce = await Task.WhenAll(Enumerable.Range(0, 8).Select(_ => cache.Atlas("dot", "red", () => "red", Paint)));
        var later = await new PaintCache(folder).Atlas("dot", "red", () => "red", Paint);
        Assert.Equal(1, painted);
        Assert.Equal(atOnce[0].Pages[0].Unpack().Bytes, later.Pages[0].Unpack().Bytes);
        Assert.Equal(atOnce[0].Sprites, later.Sprites);
        await cache.Atlas("dot", "blue", () => "blue", Paint);
        Assert.Equal(2, painted);

        // what came with the program is as good as the player's own, and stays where it is
        var elsewhere = new PaintCache(Path.Combine(folder, "player"), shipped: folder);
        // The recipe function throws, which proves that it is not called when the list already
        // knows the description.
        await elsewhere.Atlas("dot", "red", () => throw new InvalidOperationException("the recipe is known"), Paint);
        Assert.Equal(2, painted);
        Assert.False(Directory.Exists(Path.Combine(folder, "player")));
    }

    [Fact]
    public async Task What_cannot_be_stored_is_painted_all_the_same_and_leaves_nothing_behind()
    {
        Task<Waveform> Ask() => new PaintCache(folder).Sound("knock", "", () => "", () => new(44100, 1, new(250)));
        await Ask();
        var stored = Directory.GetFiles(folder, "*.sound").Single();
        File.Delete(stored);
        // A directory under the file's name makes storing fail. GetFiles does not list
        // directories, so the last check finds only files left behind, such as unfinished ones
        // with a longer ending.
        Directory.CreateDirectory(stored);
        Assert.Equal(500, (await Ask()).Length);
        Assert.Empty(Directory.GetFiles(folder, "*.sound*"));
    }

    [Fact]
    public async Task A_full_folder_loses_what_was_not_used_for_longest()
    {
        Task<Waveform> Ask(PaintCache cache, string name) => cache.Sound(name, "", () => "", () => new(44100, 1, new(2500)));
        // A stored file's name begins with the name asked for, up to the first hyphen.
        string[] Kept() => [.. Directory.GetFiles(folder, "*.sound").Select(file => Path.GetFileName(file).Split('-')[0]).Order()];

        foreach (var (name, days) in new[] { ("a", 4), ("b", 3), ("c", 2) })
        {
            await Ask(new(folder), name);
            File.SetLastWriteTimeUtc(Directory.GetFiles(folder, name + "-*").Single(), DateTime.UtcNow.AddDays(-days));
        }
        // The limit has room for three of these sounds. Asking for "a" again makes it the newest
        // although it was the oldest, so "b" is the one that goes when "d" comes.
        var small = new PaintCache(folder, limit: 38_000);
        await Ask(small, "a");
        await Ask(small, "d");
        Assert.Equal(["a", "c", "d"], Kept());
    }

    /// <summary>
    /// A case names only some of the files, so others may be among those used. The last group must
    /// be wholly absent, or a change there would cause needless painting.
    /// </summary>
    [Theory]
    [InlineData(typeof(SymbolSheet), "Glaze Form Lettering AtlasPacker", "SeaPictures SkinParts SkyLayers Tape")]
    [InlineData(typeof(SkyLayers), "SceneryLine Shapes Tint", "LandLayers SymbolPainter")]
    [InlineData(typeof(SkinCards), "SkinParts SkinSprite", "SkinWheels SkinButtons")]
    [InlineData(typeof(SkinButtons), "SkinPrizes TreasurePictures", "SkinWheels SymbolPainter")]
    [InlineData(typeof(MachineSounds), "Tune Voices Tape", "GameSounds Glaze")]
    public void A_painting_depends_on_the_source_that_it_uses_and_on_no_other(Type painter, string used, string unused)
    {
        var files = PainterSource.UsedBy(painter).Select(file => Path.GetFileName(file.Path)).ToHashSet();
        Assert.Subset(files, used.Split(' ').ToHashSet());
        Assert.Empty(files.Intersect(unused.Split(' ')));
    }

    [Fact]
    public async Task A_failure_reaches_the_caller_and_the_next_call_tries_again()
    {
        var painter = new Painter(folder);
        var art = new MachineArt { title = "NOWHERE", scene = "meadow #00FF00" };
        var failure = await Assert.ThrowsAsync<KeyNotFoundException>(() => painter.Background(art));
        Assert.Contains("meadow", failure.Message);
        // The same painter is asked again, so a failure that it kept would show here.
        art.scene = "sky #00FF00 #0000FF";
        Assert.Equal(1920, (await painter.Background(art)).Pages[0].Width);
    }

    [Fact]
    public async Task Sounds_come_back_as_they_were_made()
    {
        var made = await new Painter(folder).Sound("getCoin");
        var read = await new Painter(folder).Sound("getCoin");
        Assert.Equal(made.Samples, read.Samples);
        Assert.Equal((44100, 2), (read.Rate, read.Channels));
    }
}
