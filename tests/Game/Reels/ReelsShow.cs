namespace Brightwin.Tests;

/// <summary>The whole spin on the reels of a small machine, with a player who pays for it.</summary>
sealed class ReelsShow : ReelsDesk
{
    public ReelsShow(Action<SlotMachine>? before = null) : base(MachineType.TumbleDeleted)
    {
        var scene = new SceneObject("player");
        scene.Add<PrefsSerializationManager>();
        scene.Add<PlayerScore>();
        Toasts = scene.Add<ToastNotificationManager>();
        Toasts.CanShowToasts = true;
        App.Player.Load();
        App.Player.credits = 1000;
        Prefs.SetString("lastBet", "1");
        NotificationCenter.DefaultCenter!.Posted += post =>
        {
            Posts.Add(post.name + post.Get<int?>("reel"));
            Times[post.name] = World.Now;
        };

        before?.Invoke(SlotMachine.Current);
        Reels = OpenReels();
        Run(0.2f);
    }

    public ReelsManager Reels { get; }

    public ToastNotificationManager Toasts { get; }

    public SlotsEngine Engine => SlotsEngine.Instance;

    /// <summary>All notifications so far; those about one reel end with its number.</summary>
    public List<string> Posts { get; } = [];

    /// <summary>When each notification was posted last.</summary>
    public Dictionary<string, double> Times { get; } = [];

    /// <summary>Presses the spin button for a board that is known: 0 = 03, 1 = 04, 2 = 05, 3 = 06, 4 = bo, 5 = re.</summary>
    public void Press(params int[] stops)
    {
        (Engine.debugForceFixed, Engine.debugReelStops) = (stops.Length > 0, stops);
        Reels.SpinButtonPressed();
    }

    public void RunToRest() => RunUntil(() => Engine.IsIdle && Reels.spinState == ReelsManager.SpinState.Idle);

    public int Count(string post) => Posts.Count(name => name == post);

    public double Between(string first, string second) => Times[second] - Times[first];
}
