/*
 * Follows one name in InstantiatorManager from an early request through a duplicate and a death to
 * a successor.
 */
namespace Brightwin.Tests;

public sealed class InstantiatorManagerTests
{
    [Fact]
    public void WhoAsksEarlyIsCalledOnceAndADeadComponentMakesWayForTheNext()
    {
        using var world = new World();
        var heard = new List<Component?>();
        var (first, twin, next) = (new SceneObject().Add<Rotate>(), new SceneObject().Add<Rotate>(), new SceneObject().Add<Rotate>());

        // The callback asks again while it is being called. It must get the instance directly,
        // without heard.Add being called as well, or first would be listed twice.
        Assert.Null(InstantiatorManager.GetInstanceOfType("Stats", _ => heard.Add(InstantiatorManager.GetInstanceOfType("Stats", heard.Add))));
        InstantiatorManager.RegisterInstance("Stats", first);
        InstantiatorManager.RegisterInstance("Stats", twin);
        first.Object.Destroy();
        world.Step(0.1f);
        Assert.True(twin.Destroyed);

        Assert.Null(InstantiatorManager.GetInstanceOfType("Stats", heard.Add));
        InstantiatorManager.RegisterInstance("Stats", next);
        Assert.Equal([first, next], heard);
    }
}
