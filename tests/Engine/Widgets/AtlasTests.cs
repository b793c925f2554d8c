/*
 * Exercises atlases as named sets of parts cut from one small sheet. Sprites look names up either
 * through an atlas of their own or through the global Sprites list, and a name that isn't found
 * gives the Missing picture. A World is made first in each test, for its scene and its log.
 */
using System.Numerics;

namespace Brightwin.Tests;

public class AtlasTests
{
    static Picture Sheet(string name = "sheet") => Picture.FromPixels(8, 4, new byte[8 * 4 * 4], name);

    [Fact]
    public void Another_atlas_can_take_the_place_of_one()
    {
        using var world = new World();
        var symbols = new Atlas("symbols");
        // Nothing is named in symbols itself, so the first lookup of s1 fails.
        var machine = new Atlas("machine", [Sheet().Part("wi", 0, 0, 4, 4), Sheet().Part("s1", 4, 0, 2, 4)]);
        var sprite = new SceneObject("a").Add<Sprite>();
        (sprite.atlas, sprite.sprite) = (symbols, "s1");
        Assert.Equal(Sprites.Missing, sprite.Picture);

        symbols.replacement = machine;
        sprite.MakePixelPerfect();
        Assert.Equal(new Vector2(2, 4), sprite.Size);
        Assert.Equal(["wi", "s1"], symbols.Names);
        Assert.True(symbols.Has("wi"));
        // Pointing machine back at symbols would close a circle of replacements, so it is refused.
        Assert.Throws<ArgumentException>(() => machine.replacement = symbols);
    }

    [Fact]
    public void A_missing_sprite_is_logged_once_and_found_when_it_comes()
    {
        using var world = new World();
        Assert.Equal(Sprites.Missing, Sprites.Find("coin"));
        Assert.Equal(Sprites.Missing, Sprites.Find("coin"));
        Assert.Single(Log.Lines);

        Sprites.Add(new Atlas("skin", [Sheet().Part("coin", 0, 0, 1, 1)]));
        Assert.Equal("coin", Sprites.Find("coin").Name);
    }

    [Fact]
    public void A_sprite_list_cuts_a_sheet()
    {
        using var world = new World();
        AtlasSprite[] sprites =
        [
            new("wi", new(0, 0, 4, 4), new(1, 1, 2, 1)),
            new("s1 BLUR", new(4, 0, 2, 4), new(4, 0, 2, 4), true, 0.5f, 1, 2, 3),
        ];
        var atlas = new Atlas("machine");
        atlas.Fill(Sheet(), sprites);
        // The inner rectangle leaves 1 and 4 - 1 - 2 = 1 across, and 1 and 4 - 1 - 1 = 2 along y.
        Assert.Equal(new Borders(1, 2, 1, 1), atlas.Find("wi")!.Borders);
        Assert.Equal(sprites[0], AtlasSprite.Of(atlas.Find("wi")!));
    }
}
