/*
 * Checks the pictures that symbols are made of and the layers of scenery. Pictures are opened by
 * their written description, and their bounds, recipe or error message is examined without
 * painting; the layers are painted small and compared by their bytes.
 */
using System.Text.RegularExpressions;
using System.Xml.Linq;
using Brightwin.Painting;
using SkiaSharp;

namespace Brightwin.Tests;

public class PictureBookTests
{
    /// <summary>A needle or a pan on its long wire is no symbol, and may be of any size.</summary>
    [Fact]
    public void Every_symbol_fills_its_square()
    {
        // Splitting at everything that is no word character also yields codes and colours. They do
        // no harm, since the set only filters names from the picture book.
        var onReels = Directory.GetFiles(Path.Combine(ContentFolder.Own.Path, "art"), "*.xml")
            .SelectMany(file => XDocument.Load(file).Descendants("symbols"))
            .SelectMany(symbols => Regex.Split(symbols.Value, @"\W+"))
            .ToHashSet();
        var misfits = from name in PictureBook.Names.AsParallel()
                      let bounds = PictureBook.Open(name).Bounds()
                      where onReels.Contains(name) && (Math.Max(bounds.Width, bounds.Height) < 75 || !IsInSquare(bounds))
                      select $"{name}: {bounds}";

        // Without any symbols found the filter would drop every picture, and the test would pass
        // without a look at one.
        Assert.NotEmpty(onReels);
        Assert.True(!misfits.Any(), string.Join('\n', misfits));
    }

    /// <summary>
    /// The order of style words does not matter, but that of colours does, as do numbers and the
    /// pictures inside.
    /// </summary>
    [Theory]
    [InlineData("seven(Silver,#1C5CF0,Stripes,#FFFFFF)", "seven(#1C5CF0,#FFFFFF,Stripes,Silver)", true)]
    [InlineData("seven(#1C5CF0,#FFFFFF,Stripes)", "seven(#FFFFFF,#1C5CF0,Stripes)", false)]
    [InlineData("with(bars(2,Pill),fox)", "with(bars(3,Pill),fox)", false)]
    [InlineData("relief(anchor,Gold)", "relief(anchor,Iron)", false)]
    [InlineData("fox", "flip(fox)", false)]
    public void Pictures_have_one_recipe_when_they_look_the_same(string one, string other, bool same) =>
        Assert.Equal(same, Recipe.OfPicture(one) == Recipe.OfPicture(other));

    /// <summary>
    /// The message repeats the wrong word, or for "dragoon" offers the known name close to it.
    /// </summary>
    [Theory]
    [InlineData("seven(Strips)", "Strips")]
    [InlineData("with(fox,foxx)", "foxx")]
    [InlineData("relief(nothing-like-it)", "nothing-like-it")]
    [InlineData("dragoon", "dragon")]
    public void A_mistake_is_named(string picture, string named) => Assert.Contains(named, Assert.ThrowsAny<Exception>(() => PictureBook.Open(picture)).Message);

    [Fact]
    public void Every_layer_paints_something()
    {
        // The first line of a scene is its sky. A layer whose scene looks just like this bare sky
        // has painted nothing and is listed by name.
        using var sky = Scenery.Paint(Proofs.SceneOf("mist").Split('\n')[0], 96, 54);
        Assert.Empty(Scenery.Layers.Names.AsParallel().Where(layer =>
        {
            using var scene = Scenery.Paint(Proofs.SceneOf(layer), 96, 54);
            return scene.Bytes.SequenceEqual(sky.Bytes);
        }));
    }

    // a tall picture is 100 wide and some rows high
    static bool IsInSquare(SKRect bounds) => new SKRect(-9, -12, 109, bounds.Height > 180 ? 709 : 109).Contains(bounds);
}
