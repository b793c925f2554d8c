namespace Brightwin.Engine;

/// <summary>One running game. It lives on one thread, and everything that the game calls static belongs to it.</summary>
public sealed partial class World : IDisposable
{
    /// <summary>Where the calendar begins unless a host says otherwise: on a Monday at noon.</summary>
    public static readonly DateTime FirstDay = new(2026, 6, 1, 12, 0, 0, DateTimeKind.Utc);

    [ThreadStatic] static World? current;

    readonly World? previous;
    internal PerGameBox?[] Slots = new PerGameBox?[64];

    /// <summary>Makes a game without window, sound or graphics, which is stepped by hand.</summary>
    /// <param name="dataFolder">Where the game keeps its files; without one nothing outlives the game.</param>
    public World(string dataFolder = "")
    {
        previous = current;
        current = this;
        DataFolder = dataFolder;
        Schedule = new Schedule(this);
        Scenes = new Scenes(this);
        Steps.Input = new InputReader(this).Run;
    }

    /// <summary>The game that runs on this thread.</summary>
    public static World Current => current ?? throw NoGame();

    /// <summary>The game ends in an orderly way, and everything in it still works.</summary>
    public event Action? Closing;

    /// <summary>Nothing more happens in this frame: the routines that waited for its end have run too.</summary>
    public event Action? FrameOver;

    public static bool Exists => current is not null;

    public string DataFolder { get; }

    /// <summary>Where calendar time begins; it passes with the frames. A player's game has none: there the real clock counts.</summary>
    public DateTime? Epoch { get; set; } = FirstDay;

    public DateTime UtcNow => Epoch is { } start ? start.AddSeconds(RealNow) : DateTime.UtcNow;

    public Scenes Scenes { get; }

    /// <summary>What the player does; a window or a script fills it, and each frame begins by reading it.</summary>
    public InputQueue Input { get; } = new();

    /// <summary>Plays the game's sounds; a silent one until the host gives it another.</summary>
    public Speaker Speaker { get; set; } = Speaker.Silent();

    internal Schedule Schedule { get; }

    /// <summary>What closing the window does: a desktop sends no pause before the end, so the game gets it here, and then all is saved.</summary>
    public void Close()
    {
        TellClosing();
        if (!Paused) Pause(true);
        Quit();
        Prefs.Save();
        Dispose();
    }

    /// <summary>Ends the game: quit callbacks first, then everything is disabled and destroyed.</summary>
    public void Dispose()
    {
        if (current != this) return;
        if (QuitAsked) TellClosing();
        Quit();
        Speaker.StopAll();
        foreach (var root in RootList.ToArray()) root.DestroyNow();
        Prefs.AwaitSaves();
        LateWrites.Await();
        current = previous;
    }

    static InvalidOperationException NoGame() => new("No game runs on this thread: create a World first.");

    void TellClosing()
    {
        var listeners = Closing;
        Closing = null;
        listeners?.Invoke();
    }
}
