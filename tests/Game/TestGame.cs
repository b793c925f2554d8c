using Brightwin.Platform;

namespace Brightwin.Tests;

/// <summary>
/// The whole game without window, sound or graphics, on its real content. Its first scene stands when it has been made;
/// from there it runs only while a test lets it.
/// </summary>
sealed class TestGame : IDisposable
{
    const float FrameSeconds = 1 / 30f;

    bool lobbyStands;

    /// <param name="dataFolder">Where the player is kept; without one nothing outlives the game.</param>
    /// <param name="server">Base address of a game server; without one the game finds none.</param>
    /// <param name="variant">Unless a test asks for another, the one whose figures can be checked by hand.</param>
    public TestGame(string dataFolder = "", string server = TestBench.NoServer, string variant = GameVariant.Plain, string country = "US", DateTime? today = null)
    {
        World = new(dataFolder) { Epoch = today ?? World.FirstDay };
        Resources.Sources.Add(new PlainArt());
        StandIn.InstallAll();
        StandIn.Of<BillingStandIn>().Listing = BrightwinGame.StoreListing;
        StandIn.Of<DeviceStandIn>().Country = country;
        BrightwinGame.Start(World, server, variant);
        NotificationCenter.DefaultCenter!.Posted += post => lobbyStands |= post.name == News.OnLobbyLoadingComplete;
        Interruptions.Wanted = Unasked.None;
        Step();
    }

    public World World { get; }

    public Player Player => App.Player;

    /// <summary>No request is on its way between two frames, so that a run is the same every time.</summary>
    public bool WaitsForServer { get; set; } = true;

    /// <summary>Warnings and errors of this game, apart from requests that found no server.</summary>
    public IEnumerable<string> Troubles =>
        Log.Lines.Where(l => l.Kind >= LogKind.Warning && !l.Text.Contains(TestBench.NoServer + "/")).Select(l => l.Text);

    public void Step(int frames = 1)
    {
        for (var i = 0; i < frames; i++)
        {
            Resources.Arrived.Wait();
            if (WaitsForServer) OpenRequests.Wait();
            World.Step(FrameSeconds);
            if (WaitsForServer) OpenRequests.Wait();
        }
    }

    public void Run(float seconds) => Step((int)MathF.Ceiling(seconds / FrameSeconds));

    /// <summary>Plays until the condition holds; fails after so many seconds of the game's time.</summary>
    public void RunUntil(Func<bool> condition, string what, float seconds = 30)
    {
        var end = World.Now + seconds;
        while (!condition())
        {
            if (World.Now > end) Assert.Fail($"{what}: not within {seconds} seconds. The log ends with\n{string.Join('\n', Log.Lines.TakeLast(12))}");
            Step();
        }
    }

    /// <summary>Plays until a notification is posted.</summary>
    public void WaitFor(string notification, float seconds = 30)
    {
        var posted = false;
        void Hear(Notification post) => posted |= post.name == notification;
        NotificationCenter.DefaultCenter!.Posted += Hear;
        RunUntil(() => posted, notification, seconds);
        NotificationCenter.DefaultCenter!.Posted -= Hear;
    }

    /// <summary>Plays until the lobby can be used. Without a server all machines count as built in.</summary>
    public TestGame InLobby()
    {
        if (App.ServerAddress == TestBench.NoServer) LevelManager.Instance!.AllMachines.ForEach(level => level.downloadOnly = false);
        // it may stand by now
        RunUntil(() => lobbyStands, "the lobby");
        lobbyStands = false;
        Step(2);
        return this;
    }

    /// <summary>Taps an object by its name, as the pointer would.</summary>
    public void Click(string name) => (Find.Object(name) ?? throw new InvalidOperationException($"No {name} is on show.")).Send("OnClick");

    /// <summary>Taps a machine in the lobby.</summary>
    public void TapMachine(string name) => MachineStateManager_03.Instance!.MachineButtons[name].Object.FindBelow("MachineButton")!.Send("OnClick");

    /// <summary>Presses and releases a key.</summary>
    public void Key(int code)
    {
        World.Input.Add(new(InputKind.KeyPressed, Code: code));
        Step();
        World.Input.Add(new(InputKind.KeyReleased, Code: code));
        Step();
    }

    /// <summary>Ends the game as closing its window does.</summary>
    public void Dispose() => World.Close();
}
