/*
 * Checks that ComingPictures.Fetch collects the pictures of the sprites below an object: the place
 * named "bl" adds no entry, so the list holds the white symbol's alone.
 */
namespace Brightwin.Tests;

public class ComingPicturesTests
{
    [Fact]
    public void What_an_object_shows_is_fetched_and_an_empty_place_of_a_reel_misses_no_picture()
    {
        using var world = new World();
        using var display = Display.OffScreen(8, 8);
        Screen.Use(display, everyFrame: false);
        var reel = new SceneObject("reel");
        new SceneObject("empty", reel).Add<Sprite>().sprite = "bl";
        new SceneObject("symbol", reel).Add<Sprite>().sprite = Sprites.White;
        Assert.Equal([Picture.Blank], ComingPictures.Fetch(reel));
    }
}
