/*
 * Checks that sprite names are unique, that the page kept in memory matches its list and stays
 * small, and that each sheet paints what it promises. The sheet test runs once for each name in
 * Sheets, finds the sheet again by that name and paints it. Its pages go to Preview before the
 * checks, so a sheet that fails can still be looked at.
 */
using Brightwin.Painting;

namespace Brightwin.Tests;

public class SkinTests
{
    public static TheoryData<string> Sheets => new(Skin.Sheets.Select(sheet => sheet.Name));

    [Fact]
    public void No_sprite_name_is_given_twice() => Assert.Empty(Skin.Names.CountBy(name => name).Where(name => name.Value > 1).Select(name => name.Key));

    [Fact]
    public void The_page_that_stays_in_memory_holds_what_its_list_names_and_little_more()
    {
        const int most = 2_000_000;
        Assert.Equal(CommonPage.Names.Order(), Skin.Common.Sprites.Select(sprite => sprite.Name).Order());
        Assert.InRange(Skin.Common.Sprites.Sum(sprite => sprite.Width * sprite.Height), 0, most);
    }

    [Theory]
    [MemberData(nameof(Sheets))]
    public void A_sheet_holds_every_name_with_something_to_see(string sheetName)
    {
        var sheet = Skin.Sheets.Single(sheet => sheet.Name == sheetName);
        using var atlas = sheet.Paint();
        foreach (var (i, page) in atlas.Pages.Index()) Preview.SavePages($"{sheetName}{i}", page);

        Assert.Equal(sheet.Names.Order(), atlas.Sprites.Keys.Order());
        Assert.All(atlas.Pages, page => Assert.InRange(Math.Max(page.Width, page.Height), 1, 2048));
        var pages = atlas.Pages.Select(page => Picture.FromBitmap(page)).ToArray();
        // The border read back from the painted page must equal the one kept with the sprite.
        Assert.All(atlas.Sprites.Values, sprite => Assert.Equal(sprite.Left, sprite.On(pages[sprite.Page]).Borders.Left));
        foreach (var (name, sprite) in atlas.Sprites)
        {
            using var picture = atlas.Cut(name);
            Assert.True(name == "blank" || picture.Bytes.Any(value => value != 0), $"{name} is empty");
            // Borders of 4 and 4 need a width of at least 9, so that one pixel is left between
            // them.
            Assert.True(sprite.Left + sprite.Right < sprite.Width && sprite.Top + sprite.Bottom < sprite.Height, $"{name} has no middle to stretch");
        }
    }
}
