using Brightwin.Painting;

namespace Brightwin.Tests;

public class SkinTests
{
    [Fact]
    public void TheAtlasHoldsEveryNameWithSomethingToSee()
    {
        using var atlas = Skin.Paint();
        Preview.SavePages("skin", atlas.Picture);

        Assert.Equal(Skin.Names.Order(), atlas.Sprites.Keys.Order());
        Assert.Equal(atlas.Sprites["button_green"].Left, atlas.ToPictures().Single(picture => picture.Name == "button_green").Borders.Left);
        foreach (var (name, sprite) in atlas.Sprites)
        {
            using var picture = atlas.Cut(name);
            Assert.True(name == "blank" || picture.Bytes.Any(value => value != 0), $"{name} is empty");
            Assert.True(sprite.Left + sprite.Right < sprite.Width && sprite.Top + sprite.Bottom < sprite.Height, $"{name} has no middle to stretch");
        }
    }
}
