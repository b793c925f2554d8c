namespace Brightwin.Tests;

public class TaskTests
{
    [Fact]
    public void Queued_tasks_run_two_frames_apart_even_after_a_failure()
    {
        using var world = new World();
        var seen = new List<string>();
        var queue = GameThreadingHandler.Instance;
        queue.Execute(_ => seen.Add("a" + world.Frame));
        queue.Execute(_ => throw new InvalidOperationException("on purpose"), null, e => seen.Add(e.Message + world.Frame));
        queue.Execute(p => seen.Add("" + p[0] + world.Frame), "c");
        for (var i = 0; i < 9; i++) world.Step();
        Assert.Equal(["a2", "on purpose4", "c6"], seen);
    }

    [Theory]
    [InlineData(10, 3, "0129 345 678")]
    [InlineData(3, 0, "0 1 2")]
    [InlineData(0, 4, "")]
    public void Items_are_spread_over_frames(int count, int batch, string expected)
    {
        using var world = new World();
        var seen = new SortedDictionary<long, string>();
        AsyncExecution.Instance.MultiAsync(Enumerable.Range(0, count).ToList(), i => seen[world.Frame] = seen.GetValueOrDefault(world.Frame) + i, batch);
        for (var i = 0; i < 5; i++) world.Step();
        Assert.Equal(expected, string.Join(" ", seen.Values));
    }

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
