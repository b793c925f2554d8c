namespace Brightwin;

/// <summary>The exchanges of this game that are under way. Off screen the game waits for them, so that a run is the same every time.</summary>
public static class OpenRequests
{
    static readonly PerGame<List<Task>> open = new(() => []);
    static readonly PerGame<bool> held = new(false), driven = new(false);

    /// <summary>
    /// Keeps the machine's own speed out of a run: each exchange waits for those before it, for the server's answers may depend
    /// on their order, and none times out.
    /// </summary>
    public static ref bool AreDriven => ref driven.Value;

    /// <summary>Keeps the replies from the game, so that a script can act in the middle of a request.</summary>
    public static ref bool AreHeld => ref held.Value;

    public static int Count
    {
        get
        {
            open.Value.RemoveAll(task => task.IsCompleted);
            return open.Value.Count;
        }
    }

    /// <summary>Blocks until none is left; their callbacks run in the next frame.</summary>
    public static void Wait()
    {
        Task.WaitAll(open.Value);
        open.Value.Clear();
    }

    internal static void Begin(Func<Task> exchange)
    {
        open.Value.RemoveAll(task => task.IsCompleted);
        var before = AreDriven ? Task.WhenAll(open.Value) : Task.CompletedTask;
        open.Value.Add(before.ContinueWith(_ => exchange(), TaskScheduler.Default).Unwrap());
    }
}
