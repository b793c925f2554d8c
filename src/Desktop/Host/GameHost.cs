using Brightwin.Painting;
using Brightwin.Platform;

namespace Brightwin.Desktop;

/// <summary>Runs one game after the other in the same place: gives each its pictures, its display and its time, and ends it properly.</summary>
public sealed class GameHost : IDisposable
{
    /// <summary>Length of a frame when the host owns the time, give or take a little.</summary>
    public const float Frame = 1 / 60f;

    const int MostMillisecondsToPaint = 3000;

    static readonly TimeSpan timeForARequest = TimeSpan.FromSeconds(5);

    readonly HostSetup setup;
    readonly Task<IReadOnlyList<Picture>> skin;
    DateTime today;
    World? world;
    GameServer? server;

    public GameHost(HostSetup setup)
    {
        this.setup = setup;
        IsStaff = setup.Staff;
        NativeHeap.ReturnLargeBlocks();
        setup.Painter.Painted += Clearance.ReturnPagesSoon;
        skin = Task.Run(PaintSkin);
        Pace = new(setup.Seed ?? 0);
        Wanted = OwnsTime ? Unasked.None : Unasked.All;
        today = DrivenClock.Read(setup.DataFolder) ?? World.FirstDay;
    }

    /// <summary>Raised after each frame.</summary>
    public event Action? Stepped;

    /// <summary>Frames run, over all games.</summary>
    public long Frames { get; private set; }

    /// <summary>Seconds run, over all games; a stall counts for as little as in the game, or a script would lose its patience with it.</summary>
    public double Played { get; private set; }

    /// <summary>Milliseconds that the main thread has worked in the last frame, while <see cref="MeasuresWork"/> is set.</summary>
    public double FrameWork { get; private set; }

    /// <summary>Off unless somebody wants to know: to ask the system costs some of each frame.</summary>
    public bool MeasuresWork { get; set; }

    public World World => world ?? throw new InvalidOperationException("No game runs: open one first.");

    /// <summary>Ends once the pictures are there that every screen needs.</summary>
    public Task Ready => skin;

    /// <summary>The game server, which starts with the first game that asks.</summary>
    public GameServer Server => server ??= StartServer();

    public string Variant => setup.Variant;

    public bool Welcomes => setup.Welcomes;

    /// <summary>Holds from the next game that is opened.</summary>
    public bool IsStaff { get; set; }

    /// <summary>What comes to the player by itself, also after a restart. Scripts and pictures begin with nothing.</summary>
    public Unasked Wanted { get; set; }

    /// <summary>Whether the device can reach others, also after a restart.</summary>
    public bool HasNetwork { get; private set; } = true;

    /// <summary>Lets the server's replies overtake each other, also after a restart; null while they come at once.</summary>
    public Random? UnevenReplies
    {
        get;
        set => OpenRequests.Unevenness = field = value;
    }

    /// <summary>The game that was closed last could not save its progress.</summary>
    public bool LastSaveFailed { get; private set; }

    internal FramePace Pace { get; }

    /// <summary>True under scripts and for pictures.</summary>
    public bool OwnsTime => setup.Seed is not null;

    GameServer StartServer()
    {
        var started = new GameServer(setup.DataFolder) { Clock = () => world?.UtcNow ?? today, FirstSeed = (long)(setup.Seed ?? FreshSeed()), Content = setup.Content };
        if (!OwnsTime) started.TimeForARequest = timeForARequest;
        // what a script meets must not depend on the day that it has skipped to, unless it asks for that
        started.Feature<GameEventRoutes>().FollowsCalendar = !OwnsTime;
        started.Feature<TournamentRoutes>().HoldsTournaments = !OwnsTime;
        started.Feature<SocialNetworkRoutes>().Portrait = PetPortrait.Paint;
        return started;
    }

    /// <summary>Starts a game at the given beginning, on a display or without.</summary>
    public void Open(Action<GameHost> begin, Display? display = null)
    {
        world = OpenWorld();
        world.Speaker.Paused = false;
        Network.IsReachable = HasNetwork;
        OpenRequests.Unevenness = UnevenReplies;
        world.Epoch = OwnsTime ? today : null;
        Chance.Seed((int)(setup.Seed ?? FreshSeed()));
        RandomSet.Seed(setup.Seed ?? FreshSeed());
        if (setup.Content is { } content) Resources.Folder = content;
        PaintedAssets.Install(setup.Painter, skin.GetAwaiter().GetResult());
        Screen.Use(display, everyFrame: display is { HasWindow: true });
        if (IsStaff) CompanyDevices.AdmitThisDevice();
        // before the first window of the start can ask
        Interruptions.Wanted = Wanted;
        begin(this);
        Step();
        if (world.Scenes.Current == "") throw new InvalidDataException("The first scene is missing from the content folder.");
    }

    /// <summary>The player's files are read at once: without them there is no game, and nobody may write over them.</summary>
    World OpenWorld()
    {
        var opened = new World(setup.DataFolder) { Speaker = setup.Speaker ?? Speaker.Silent() };
        try
        {
            _ = (Prefs.Store, ProtectedStore.Current);
            return opened;
        }
        catch
        {
            opened.Dispose();
            throw;
        }
    }

    /// <summary>Takes the network from the device, and with it the game server, or gives both back.</summary>
    public void SwitchNetwork(bool on)
    {
        Network.IsReachable = HasNetwork = on;
        Server.Mood = on ? ServerMood.Normal : ServerMood.Gone;
    }

    /// <summary>Runs one frame. A host that owns the time first waits for all that is still to arrive.</summary>
    /// <param name="seconds">How long it lasts; none = as long as the host's own pace has it.</param>
    public void Step(float? seconds = null)
    {
        if (OwnsTime) Await();
        var began = MeasuresWork ? ThreadClock.Now : 0;
        World.Step(seconds ?? Pace.Take());
        if (MeasuresWork) FrameWork = ThreadClock.Now - began;
        // what a script does to the server next must not meet a request on its way
        if (OwnsTime) OpenRequests.Wait();
        Frames++;
        Played += Math.Min(World.RealDelta, World.LongestFrame);
        Stepped?.Invoke();
    }

    /// <summary>Puts the calendar of game and server forward or back, with one frame in which the game can notice.</summary>
    public void Skip(TimeSpan time)
    {
        Await();
        World.Epoch = (World.Epoch ?? throw new InvalidOperationException("Only a host that owns the time can skip it.")) + time;
        Step();
    }

    /// <summary>Runs frames for that long.</summary>
    public void Run(float seconds)
    {
        for (var end = Played + seconds; Played < end && !World.QuitAsked;) Step();
    }

    /// <summary>Draws the present frame into a file.</summary>
    public void Shoot(string file)
    {
        var display = DrawWhole();
        if (Path.GetDirectoryName(Path.GetFullPath(file)) is { } folder) Directory.CreateDirectory(folder);
        display.SavePng(file);
        display.Present();
    }

    /// <summary>Draws the present frame; what is drawn for the first time may have to be painted before.</summary>
    internal Display DrawWhole()
    {
        var display = Screen.Display ?? throw new InvalidOperationException("There is nothing to draw on.");
        Screen.Draw();
        // what this has asked for may have arrived already, but it is not in the picture yet
        do
        {
            Await();
            display.BeginFrame();
            Screen.Draw();
        }
        while (!Resources.Arrived.IsCompleted);
        return display;
    }

    /// <summary>Ends the game: as the player does by closing the window, or as the game wants it that has quit by itself.</summary>
    public void Close()
    {
        if (world is null) return;
        if (OwnsTime) DrivenClock.Write(setup.DataFolder, today = world.UtcNow);
        var settings = Prefs.Store;
        if (world.QuitAsked && !world.CloseAsked) world.Dispose();
        else world.Close();
        LastSaveFailed = settings.IsFailing;
        world = null;
    }

    /// <summary>Ends the game as the process would if somebody killed it: what it has yet to save is lost.</summary>
    public void Kill()
    {
        if (OwnsTime) DrivenClock.Write(setup.DataFolder, today = World.UtcNow);
        Prefs.Store.Abandon();
        World.Dispose();
        world = null;
    }

    public void Dispose()
    {
        Close();
        server?.Dispose();
        setup.Painter.Painted -= Clearance.ReturnPagesSoon;
        // the libraries that paint may crash a program that ends meanwhile
        Task.WaitAny([skin], MostMillisecondsToPaint);
    }

    async Task<IReadOnlyList<Picture>> PaintSkin()
    {
        var fonts = Task.Run(Fonts.Check);
        var pictures = (await setup.Painter.Skin().ConfigureAwait(false)).ToPictures("skin");
        if (!OwnsTime) Picture.Unpack(pictures);
        await fonts.ConfigureAwait(false);
        return pictures;
    }

    static ulong FreshSeed() => (ulong)Random.Shared.NextInt64();

    internal static void Await()
    {
        Resources.Arrived.Wait();
        OpenRequests.Wait();
    }
}
