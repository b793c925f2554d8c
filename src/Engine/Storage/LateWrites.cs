namespace Brightwin.Engine;

/// <summary>
/// What goes to the disk while the game goes on, however long that takes: one write after the other, in their order. The end
/// of the game waits for all of them.
/// </summary>
public static class LateWrites
{
    static readonly PerGame<Task> last = new(Task.CompletedTask);

    /// <param name="write">Runs on another thread, and deals with its own failure.</param>
    public static void Begin(Action write) => last.Value = last.Value.ContinueWith(_ => write(), TaskScheduler.Default);

    public static void Await() => last.Value.Wait();
}
