/*
 * Checks how pieces of the machine screen find their place or size: named places in a
 * TransformPositionManager, a background scaled by the level, and a flyer whose ends are looked up
 * by name. Each test makes its own world or desk and disposes of it, so no registered place
 * carries over to the next.
 */
using System.Numerics;

namespace Brightwin.Tests;

public class ScreenFittingTests
{
    [Fact]
    public void Places_are_found_by_name_while_they_live()
    {
        using var world = new World();
        var places = new SceneObject("places").Add<TransformPositionManager>();
        var coin = new SceneObject("CoinDestination");
        coin.Add<RegisterTransformPosition>();
        Assert.Same(coin, places.GetPosition(TransformPositionManager.baseCoinDestination));

        var later = new SceneObject("later");
        places.RegisterPosition("CoinDestination", later);
        Assert.Same(later, places.GetPosition("CoinDestination"));
        later.DestroyNow();
        // The later registration replaced the coin under this name, so the coin does not come back
        // although it is still alive.
        Assert.Null(places.GetPosition("CoinDestination"));
        Assert.Null(places.GetPosition("nowhere"));
    }

    [Fact]
    public void A_background_never_shrinks_below_the_screen()
    {
        // The level asks for 0.8, which would leave the edges of the screen bare, so the result
        // must be held at 1.
        using var desk = new ReelsDesk(MachineType.Knight, level => level.customBackgroundScale = new(0.8f, 0.8f, 1));
        var background = new SceneObject("background");
        background.Add<ScaleBackgroundBasedOnLevelDefinition>();
        desk.Run(0.05f);
        Assert.Equal(Vector3.One, background.LocalScale);
    }

    [Fact]
    public void What_flies_starts_and_ends_at_named_places()
    {
        using var world = new World();
        var places = new SceneObject("places").Add<TransformPositionManager>();
        places.RegisterPosition("start", new("start") { LocalPosition = new(-3, 2, 0) });
        places.RegisterPosition("end", new("end") { LocalPosition = new(5, 1, 0) });
        var flyer = new SceneObject("flyer");
        // Inactive while it is put together, because flyOnEnable starts the flight on activation
        // and needs the names of both ends by then.
        flyer.SetActive(false);
        var ends = flyer.Add<AssignFlyingPositions>();
        (ends.from, ends.to) = ("start", "end");
        var flight = flyer.Add<FlyToTarget>();
        (flight.flyOnEnable, flight.time, flight.disableSelf) = (true, 0.5f, false);
        flyer.SetActive(true);
        Assert.Equal(new Vector3(-3, 2, 0), flyer.Position);
        // Twenty steps of 0.05 make one second, twice the flight time, so the flyer must have
        // arrived and stayed.
        for (var i = 0; i < 20; i++) world.Step(0.05f);
        Assert.Equal(new Vector3(5, 1, 0), flyer.Position);
    }
}
