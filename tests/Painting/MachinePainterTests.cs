/*
 * Paints machine art in small sizes and checks sprite names, sizes and single pixels. Some tests
 * run once for each machine found by ArtFiles, others on a short description written in the test.
 * Sheets that announce their sprites before painting are held against what is then painted.
 */
using Brightwin.Painting;
using SkiaSharp;

namespace Brightwin.Tests;

public class MachinePainterTests
{
    /// <summary>
    /// Read once, at first use, because every machine is compared with all the others.
    /// </summary>
    static readonly Lazy<Dictionary<string, MachineArt>> looks = new(() => ArtFiles.Machines.ToDictionary(machine => machine, ArtFiles.Read));

    public static TheoryData<string> Machines => new(ArtFiles.Machines);

    // small, for there are many machines; "./play art" shows them large
    [Theory]
    [MemberData(nameof(Machines))]
    public void A_machines_art_names_only_what_can_be_painted(string machine)
    {
        var art = ArtFiles.Read(machine);
        using var symbols = MachinePainter.Symbols(art, 16);
        using var tile = MachinePainter.Tile(art, 60, 70);
        using var frame = MachinePainter.Frame(art, new(40, 1, [40]));
        _ = new Tune(art.music);

        // The names announced without painting must be those painted. Both are sorted, so the
        // order of the dictionary does not matter.
        Assert.Equal(SymbolSheet.Sprites(art, 16).Select(sprite => sprite.Name).Order(), symbols.Sprites.Keys.Order());
    }

    [Theory]
    [MemberData(nameof(Machines))]
    public void A_machine_shares_its_hero_scene_tune_and_dress_with_no_other(string machine)
    {
        var own = Traits(looks.Value[machine]);
        var shared =
            from other in looks.Value
            where other.Key != machine
            from trait in Traits(other.Value).Intersect(own)
            select $"{other.Key} has the same {trait}";
        Assert.True(!shared.Any(), string.Join("; ", shared));
    }

    /// <summary>
    /// The label in front keeps a hero from matching a scene of the same text. Frame style, letters
    /// and plate form one trait, so two machines may share two of the three.
    /// </summary>
    static string[] Traits(MachineArt art) =>
        ["hero: " + art.hero, "scene: " + art.scene, "music: " + art.music, $"frameStyle, letters and plate: {art.frameStyle}, {art.letters}, {art.plate}"];

    [Fact]
    public void A_tall_symbol_is_one_sprite_or_a_slice_for_each_row()
    {
        using var symbols = MachinePainter.Symbols(new() { symbols = "wi=knight*3 w1,w2=WILD#102030:dragon" }, 20);
        (int, int) Size(string code) => (symbols.Sprites[code].Width, symbols.Sprites[code].Height);

        // "*3" makes one sprite of three rows, 20 by 60, while two codes before one picture get a
        // slice of 20 by 20 each.
        Assert.Equal([(20, 60), (20, 20), (20, 20)], [Size("wi"), Size("w1"), Size("w2")]);
        using SKBitmap upper = symbols.Cut("w1"), lower = symbols.Cut("w2");
        Assert.NotEqual(upper.Bytes, lower.Bytes);
    }

    [Fact]
    public void Special_symbols_have_the_captions_and_lights_that_are_told_of_before()
    {
        var art = new MachineArt { symbols = "wi=knight mg=:dragon w1,w2=WILD#102030:dragon 05=crown" };
        using var special = SpecialSheet.Paint(art);
        Assert.Equal(SpecialSheet.Sprites(art).Order(), special.Sprites.Values.Select(sprite => (sprite.Name, sprite.Width, sprite.Height)).Order());
        // The plain symbol 05 must get no light, so names with '0' pass the filter and would show
        // up. "mg" has no caption and therefore no text sprite. Ordinal order keeps the hyphens
        // from being sorted by culture.
        Assert.Equal(["mg-symbol-glow", "mg-top", "mg-underglow", "w2-text", "w2-text-glow", "wi-symbol-glow", "wi-text", "wi-text-glow", "wi-top", "wi-underglow"],
            special.Sprites.Keys.Where(name => name[0] is 'w' or 'm' or '0').Order(StringComparer.Ordinal));
        using var caption = special.Cut("wi-text");
        // The caption is solid in its middle and clear near the upper edge.
        Assert.True(caption.GetPixel(100, 44).Alpha == 255 && caption.GetPixel(100, 2).Alpha == 0);
    }

    [Theory]
    [InlineData("picture knight 0.1 0.7 0.26")]
    [InlineData("aloft knight 0.92 0.4 0.28")]
    public void What_stands_beside_the_reels_stands_whole_on_any_screen(string thing)
    {
        const string sky = "sky #80A0C0 #80A0C0";
        // Each width comes with the room beside the reels. At 1920 this is 365, so the thing must
        // end before column 385 or begin after 1535, an overlap of 20 at most.
        foreach (var (width, reels) in new[] { (560, 82), (960, 141), (1440, 211), (1920, 365), (2560, 685) })
        {
            using SKBitmap empty = Scenery.Paint(sky, width, 1080), scene = Scenery.Paint($"{sky}\n{thing}", width, 1080);
            // Columns that differ from the bare sky are those the thing covers. If it were not
            // painted at all, the array would be empty and the next line would throw.
            var painted = Enumerable.Range(0, width).Where(x => Enumerable.Range(0, 1080).Any(y => empty.GetPixel(x, y) != scene.GetPixel(x, y))).ToArray();
            Assert.True(painted[0] > 0 && painted[^1] < width - 1, $"cut at {width}");
            Assert.True(painted[^1] < reels + 20 || painted[0] > width - reels - 20, $"behind the reels at {width}");
            // in an upright window the reels fill the width, down to a little more than half of the height
            if (width < 1080) Assert.All(painted, x => Assert.All(Enumerable.Range(0, 610), y => Assert.Equal(empty.GetPixel(x, y), scene.GetPixel(x, y))));
        }
    }

    [Fact]
    public void The_same_description_gives_the_same_pixels()
    {
        var art = ArtFiles.Read("ReelsOne");
        foreach (var paint in new Func<SKBitmap>[]
        {
            () => MachinePainter.Symbols(art, 100).Pages[0],
            () => MachinePainter.Background(art, 480, 270),
            () => MachinePainter.Frame(art, new(80, 1, [160, 240, 160])),
            () => MachinePainter.Tile(art, 200, 200),
        })
        {
            using var first = paint();
            using var second = paint();
            Assert.Equal(first.Bytes, second.Bytes);
        }
    }
}
