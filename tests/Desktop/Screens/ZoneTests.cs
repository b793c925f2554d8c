/*
 * Starts the real scenes at a chosen screen size, enters the machine "Knight" where a test needs
 * it, and checks that the named and tagged places exist, lie where they should and react to what
 * stands in them. Layout is compared in pixels through OnScreen, which takes a point in an
 * object's own units through the world to the camera of its layer. The tests of rails and dock
 * change the objects first and then let the screen run for 0.1 seconds, because the plates are
 * adjusted while it runs and not at the moment of the change.
 */
using System.Numerics;

namespace Brightwin.Tests;

/// <summary>The places that lobby and machine screen keep for the features.</summary>
public sealed class ZoneTests
{
    [Fact]
    public void The_machine_screen_has_all_that_is_looked_up_by_name_or_tag()
    {
        using var screen = new RealScenes();
        screen.Enter("Knight");

        // Assert.Single fails for a missing tag and for a doubled one alike, so a second object
        // with one of these tags breaks the test too.
        string[] tags = ["PlayerCreditsStatView", "CoinDestinationParticle", "RubyExpBar", "BottomBar", "ReelFG", "ReelBG", "ViewportTopLeft", "ViewportBottomRight"];
        Assert.All(tags, tag => Assert.Single(Find.AllTagged(tag)));
        string[] names =
        [
            "CoinDestination", "Button_DoubleUp", "BetButtonPos", "Game UI (Top)", "Game UI (Bottom)", "reels_border", "ReelViewportAdapter",
            "UI Root_Reels_OverallScale", "BASE_COIN_STACK_CENTER", "MachineBackground",
        ];
        var places = TransformPositionManager.Instance!;
        Assert.All(names, name => Assert.NotNull(places.GetPosition(name)));
        Assert.NotEmpty(places.GetPositions("BASE_COIN_STACK_SPAWNS")!);
        Assert.NotNull(Find.Object("BottomControls"));

        // a tall board takes the bars away, and the next spin must still be possible
        places.GetPosition("Game UI (Bottom)")!.SetActive(false);
        Assert.True(Find.Object("SpinButton")!.Active && Find.Object("BackButton")!.Active);
    }

    [SideBySide]
    [InlineData(1280, 720)]
    [InlineData(1024, 768)]
    [InlineData(2560, 720)]
    public void Bars_span_the_screen_and_the_rails_stand_beside_the_frame(int width, int height)
    {
        using var screen = new RealScenes(width, height);
        screen.Enter("Knight");

        var bar = Find.Tagged("BottomBar")!;
        // Half a unit to either side of the middle is taken as the object's edge, so the bar must
        // begin left of pixel 0 and end right of the last one.
        Assert.True(OnScreen(bar, -0.5f).X < 0 && OnScreen(bar, 0.5f).X > width);
        var frame = Find.Tagged("ReelBorder")!;
        Assert.InRange(OnScreen(Find.Object("MachinePanel")!, 150).X, 0, OnScreen(frame, -0.5f).X);
        Assert.InRange(OnScreen(Find.Object("TournamentPlace")!, -150).X, OnScreen(frame, 0.5f).X, width);
        Assert.InRange(OnScreen(Find.Object("TournamentPlace")!, 150).X, 0, width);
        // Y grows upwards here, so top minus bottom is positive. At a height of 720 the reels'
        // viewport must be taller than 352.8 pixels.
        Assert.True(OnScreen(Find.Tagged("ViewportTopLeft")!, 0).Y - OnScreen(Find.Tagged("ViewportBottomRight")!, 0).Y > 0.49f * height);
    }

    [Fact]
    public void The_rails_buttons_close_up_and_a_meter_takes_the_place_of_the_logo()
    {
        using var screen = new RealScenes();
        // The meter has to be in the level's definition before the machine is entered, since the
        // scene is built from it.
        LevelManager.getLevelDefinition("Knight", true)!.meterUI = [Resources.Load<Template>("prefabs/DefaultLabel")!];
        screen.Enter("Knight");
        Assert.Single(Find.Object("MachineMeter")!.Children);
        Assert.False(Find.Object("Logo") is { Active: true });

        // The list is copied with ToArray because destroying a guest changes the Children that are
        // being walked through.
        foreach (var guest in Find.Object("RailButtons")!.Children.SelectMany(place => place.Children).ToArray()) guest.DestroyNow();
        var (sale, video) = (new SceneObject("Sale", Find.Object("3_Sale")), new SceneObject("Video", Find.Object("5_Video")));
        screen.Wait(0.1f);
        var plate = Find.Object("RailButtons")!.Get<ClosingGrid>()!.plate!;
        // Both values are kept before the video goes, to compare the closed-up row with them.
        var (last, room) = (video.Position, plate.Size.X);
        Assert.True(last.X > sale.Position.X && last.Y == sale.Position.Y);

        // they close up towards the screen's edge
        video.SetActive(false);
        screen.Wait(0.1f);
        // The sale now stands exactly where the video stood, so the gap is filled from the left
        // and the right end stays.
        Assert.Equal((last.X, last.Y), (sale.Position.X, sale.Position.Y));
        Assert.True(plate.Size.X < room);

        // a new player of some variants has no button there at all
        var bare = new SceneObject("Plate").Add<Sprite>();
        var grid = new SceneObject("Grid").Add<UIGrid>();
        grid.maxPerLine = 3;
        grid.Object.Add(new ClosingGrid { grid = grid, plate = bare });
        screen.Wait(0.1f);
        Assert.False(bare.Object.Active);
    }

    [Fact]
    public void The_dock_has_a_plate_only_while_something_stands_on_it()
    {
        using var screen = new RealScenes();
        screen.WaitUntil(() => Find.One<ZonePlate>() != null);
        var dock = Find.One<ZonePlate>()!;
        foreach (var guest in dock.places.Children.SelectMany(place => place.Children).ToArray()) guest.Destroy();
        screen.Wait(0.1f);
        Assert.False(dock.plate.Active);

        // One guest in the last place is enough to bring the plate back.
        _ = new SceneObject("Button", dock.places.Children[^1]);
        screen.Wait(0.1f);
        Assert.True(dock.plate.Active);
    }

    /// <summary>The pixel of a point beside an object's middle, in the object's units.</summary>
    static Vector3 OnScreen(SceneObject it, float x) => Camera.Of(it.Layer)!.WorldToScreen(it.ToWorld(new(x, 0, 0)));
}
