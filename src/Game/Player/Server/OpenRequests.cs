namespace Brightwin;

/// <summary>The exchanges of this game that are under way. Off screen the game waits for them, so that a run is the same every time.</summary>
public static class OpenRequests
{
    const double LongestWay = 12;

    static readonly PerGame<List<Task>> open = new(() => []);
    static readonly PerGame<bool> held = new(false);
    static readonly PerGame<string> heldAddress = new("");
    static readonly PerGame<string?> lostAddress = new(() => null);
    static readonly PerGame<Random?> unevenness = new(() => null);

    /// <summary>
    /// A game that doesn't follow the real clock keeps the machine's own speed out: each exchange waits for the end of its frame
    /// and for those before it, for the server's answers may depend on their order, and none times out.
    /// </summary>
    internal static bool AreDriven => World.Current.Epoch is not null;

    /// <summary>Keeps the replies from the game, so that a script can act in the middle of a request.</summary>
    public static ref bool AreHeld => ref held.Value;

    /// <summary>Part of the addresses whose replies are held; the others overtake them. Empty for all.</summary>
    public static ref string HeldAddress => ref heldAddress.Value;

    /// <summary>Part of the addresses whose replies never come, though the server has done what it was asked. Null for none.</summary>
    public static ref string? LostAddress => ref lostAddress.Value;

    /// <summary>Gives each reply a time of its own on the way, so that they overtake each other. Null while all come at once.</summary>
    public static ref Random? Unevenness => ref unevenness.Value;

    public static int Count
    {
        get
        {
            open.Value.RemoveAll(task => task.IsCompleted);
            return open.Value.Count;
        }
    }

    internal static bool Hold(JsonRequest request) => AreHeld && request.uri.Contains(HeldAddress);

    /// <summary>In seconds: mostly a few, and now and then more than anybody waits.</summary>
    internal static double TimeOnTheWay(JsonRequest request) =>
        LostAddress is { } lost && request.uri.Contains(lost) ? double.PositiveInfinity : Unevenness is { } chance ? LongestWay * Math.Pow(chance.NextDouble(), 3) : 0;

    /// <summary>Blocks until none is left; their callbacks run in the next frame.</summary>
    public static void Wait()
    {
        Task.WaitAll(open.Value);
        open.Value.Clear();
    }

    /// <summary>
    /// Nothing leaves before it is safe on the disk: a server that knew more than this device would set the player back to its
    /// record, and forgets the gifts that a request confirms.
    /// </summary>
    internal static void Begin(Func<Task> exchange)
    {
        open.Value.RemoveAll(task => task.IsCompleted);
        if (App.Player.clientCreated > 0) App.Player.SaveState(true);
        var saved = Prefs.Store.Secure();
        var before = AreDriven ? Task.WhenAll([saved, World.Current.BetweenFrames, .. open.Value]) : saved;
        open.Value.Add(before.ContinueWith(_ => exchange(), TaskScheduler.Default).Unwrap());
    }
}
