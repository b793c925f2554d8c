/*
 * Checks the layers behind and over the reels by running a ReelsDesk for fractions of a second and
 * reading colours and alpha values midway and after the end. Notifications start and stop the
 * glow, while the darkness is driven by direct calls of Play.
 */
namespace Brightwin.Tests;

public class BackgroundTests
{
    [Fact]
    public void Every_reel_has_a_column_that_glows_in_free_spins()
    {
        // Column and glow differ only in red, 0 against 1, so the red channel tells how far the
        // glow has come.
        using var desk = new ReelsDesk(look: level => (level.reelColumn, level.machineLevelColor) = (Color.Black, new(1, 0, 0)));
        var column = SceneObject.Store("Column");
        column.Add<Sprite>();
        LevelManager.CurrentLevel.reelColumnBGPrefab = new(column);
        var place = new SceneObject("Columns", desk.Root);
        place.Add<UIGrid>();
        place.Add<ReelColumnsBG>();
        var manager = desk.OpenReels();
        desk.World.Step();

        Assert.Equal(["Column0", "Column1", "Column2", "Column3", "Column4"], place.Children.Select(c => c.Name));
        // Columns take their places from the reels, so each must share the X of the reel with its
        // number.
        Assert.All(manager.reels, reel => Assert.Equal(reel.Object.LocalPosition.X, place.Children[reel.reelNumber].LocalPosition.X));

        var last = place.Children[4].Get<Sprite>()!;
        NotificationCenter.Post("OnFreeSpinsStart");
        desk.Run(0.25f);
        Assert.InRange(last.color.R, 0.4f, 0.6f);
        NotificationCenter.Post("OnFreeSpinsEnd");
        desk.Run(0.25f);
        Assert.Equal(Color.Black, last.color);
    }

    [Fact]
    public void The_dark_over_the_reels_fades_in_and_out()
    {
        using var desk = new ReelsDesk();
        new SceneObject("WinBoxes").Add<WinBoxes>();
        var dark = new SceneObject("Dark");
        var panel = dark.Add<ReelsDarkenerPanel>();
        (panel.darkGridPanel, panel.darkWholePanel) = (MakeLayer(dark), MakeLayer(dark));
        var grid = panel.darkGridPanel;

        desk.Run(0.5f);
        Assert.Equal(0, grid.value);
        panel.Play(false);
        desk.Run(0.1f);
        Assert.InRange(grid.value, 0.1f, 0.4f);
        // 0.4 seconds in all is past the fade's 0.2, so the value must have stopped at exactly
        // 0.45.
        desk.Run(0.3f);
        Assert.Equal(0.45f, grid.value);
        panel.Play(true);
        desk.Run(0.4f);
        Assert.Equal(0, grid.value);
    }

    static TweenAlpha MakeLayer(SceneObject below)
    {
        var layer = new SceneObject("Layer", below);
        layer.Add<Sprite>();
        var fade = layer.Add<TweenAlpha>();
        (fade.to, fade.duration) = (0, 0.2f);
        return fade;
    }
}
