namespace Brightwin.Tests;

public class TaskTests
{
    sealed class Screen : Component
    {
        public int Calls;

        public void Refresh() => Calls++;
    }

    [Fact]
    public void A_delayed_action_is_dropped_with_its_screen()
    {
        using var world = new World();
        var (stays, goes) = (new SceneObject("stays").Add<Screen>(), new SceneObject("goes").Add<Screen>());
        AsyncExecution.Instance.Async(0.1f, stays.Refresh);
        AsyncExecution.Instance.Async(0.1f, goes.Refresh);
        goes.Object.DestroyNow();
        for (var i = 0; i < 9; i++) world.Step();
        Assert.Equal((1, 0), (stays.Calls, goes.Calls));
    }
}
