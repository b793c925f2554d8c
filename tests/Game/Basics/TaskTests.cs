/*
 * Tests work that is put off: delayed calls and batches through AsyncExecution, and a queue
 * through GameThreadingHandler. Each test schedules its work first and then steps the world nine
 * times, long enough for all of it to finish.
 */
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
        // A method group keeps the Screen as the delegate's target, which a lambda would hide
        // inside a closure.
        AsyncExecution.Instance.Async(0.1f, stays.Refresh);
        AsyncExecution.Instance.Async(0.1f, goes.Refresh);
        goes.Object.DestroyNow();
        for (var i = 0; i < 9; i++) world.Step();
        Assert.Equal((1, 0), (stays.Calls, goes.Calls));
    }

    [Fact]
    public void Tasks_run_one_after_another_and_a_failure_holds_up_none()
    {
        using var world = new World();
        var told = new List<string>();
        void Tell(string what) => told.Add($"{what}@{world.Frame}");
        var queue = GameThreadingHandler.Instance;
        queue.Execute(words => Tell((string)words[0]!), "first");
        queue.Execute(_ => throw new InvalidOperationException("broken"), () => Tell("done"), e => Tell(e.Message));
        queue.Execute(_ => Tell("last"), () => Tell("done"), null);
        // A null task must neither throw nor hold up the queue.
        queue.Execute(null);
        for (var i = 0; i < 9; i++) world.Step();

        // A task starts every second frame, and its callback follows in the same frame as the
        // work. After the exception the error callback runs instead of the other one.
        Assert.Equal(["first@2", "broken@4", "last@6", "done@6"], told);
        Assert.Equal(GameTask.StateHandler.Finished, queue.Task!.State);
    }

    /// <summary>
    /// With batches of 3, the leftover item 9 runs in the first frame beside 0 1 2. A batch size of
    /// 0 works like 1.
    /// </summary>
    [Theory]
    [InlineData(10, 3, "0 1 2 9 | 3 4 5 | 6 7 8")]
    [InlineData(3, 0, "0 | 1 | 2")]
    [InlineData(2, 5, "0 1")]
    [InlineData(0, 5, "")]
    public void Long_work_is_spread_over_frames(int count, int batchSize, string expected)
    {
        using var world = new World();
        var frames = new SortedDictionary<long, List<int>>();
        void Note(int item)
        {
            if (!frames.TryGetValue(world.Frame, out var items)) frames[world.Frame] = items = [];
            items.Add(item);
            // Item 1 is noted before it throws, so the rows show that the items after it still
            // run.
            if (item == 1) throw new InvalidOperationException("one that fails");
        }

        AsyncExecution.Instance.MultiAsync(Enumerable.Range(0, count), Note, batchSize);
        for (var i = 0; i < 9; i++) world.Step();
        Assert.Equal(expected, string.Join(" | ", frames.Values.Select(items => string.Join(' ', items))));
    }
}
