using System.Collections;

namespace Brightwin.Tests;

/// <summary>
/// A game with nothing but the spin controller, the credits front and a stand-in for the reels. It runs only while a
/// test lets it.
/// </summary>
sealed class SpinHost : IDisposable
{
    public const float FrameSeconds = 0.05f;

    public SpinHost(string dataFolder = "", decimal credits = 1000, MachineType machine = MachineType.TumbleDeleted)
    {
        World = new(dataFolder);
        RandomSet.Seed(1);
        var scene = new SceneObject("scene");
        scene.Add<PrefsSerializationManager>();
        scene.Add<PlayerScore>();
        scene.Add<StandInReels>();
        App.Player.Load();

        if (App.Player.playerCreated)
        {
            App.Player.credits = credits;
            Prefs.SetString("lastBet", "1");
        }

        Enter(machine);
        NotificationCenter.DefaultCenter!.Posted += post => Posts.Add(post.name);
    }

    public World World { get; }

    public SlotsEngine Engine => SlotsEngine.Instance;

    public TumbleDeletedSlotMachine Machine => (TumbleDeletedSlotMachine)Engine.machine;

    public Player Player => App.Player;

    /// <summary>Names of all notifications so far.</summary>
    public List<string> Posts { get; } = [];

    public void Enter(MachineType machine, string levelName = "")
    {
        Engine.SetMachine(machine, FactoryMode.RizOdodorav, 1, levelName);
        for (var i = 0; i < 6; i++) Step();
    }

    public void Step() => World.Step(FrameSeconds);

    public void Run(float seconds)
    {
        for (var t = 0f; t < seconds - 0.001f; t += FrameSeconds) Step();
    }

    /// <summary>Presses the spin button and plays until nothing is left to do.</summary>
    public void Spin()
    {
        Engine.PlayerPressSpinButton();
        RunToRest();
    }

    public void RunToRest()
    {
        var frames = 0;
        for (var quiet = 0; quiet < 25; quiet = Engine.IsIdle ? quiet + 1 : 0)
        {
            Step();
            Assert.True(++frames < 20_000, $"The controller stays {Engine.state}.");
        }
    }

    /// <summary>The machine's reels stop here from now on, also where nobody looks.</summary>
    public void Fix(params int[] stops)
    {
        (Engine.debugForceFixed, Engine.debugReelStops) = (stops.Length > 0, stops);
        if (Engine.machine is TumbleDeletedSlotMachine machine) machine.UnseenStops = stops;
    }

    public int Count(string notification) => Posts.Count(name => name == notification);

    public void Dispose() => World.Dispose();
}

/// <summary>Answers the spin controller as the reels do: turns, stops, shows the win, and leads through free spins.</summary>
public sealed class StandInReels : Component
{
    protected override void OnCreate() =>
        NotificationCenter.Observe(this, "OnSlotsEngine_SpinStarted", "OnSlotsEngine_Postspin", "OnSlotsEngine_SpinEnded");

    IEnumerator OnSlotsEngine_SpinStarted()
    {
        yield return Wait.Seconds(0.15f);
        SlotsEngine.Instance.ResultIsSeen();
        yield return Wait.Seconds(0.15f);
        SlotsEngine.Instance.ReelsStopped();
    }

    IEnumerator OnSlotsEngine_Postspin()
    {
        yield return null;
        SlotsEngine.Instance.PostspinFinished();
    }

    IEnumerator OnSlotsEngine_SpinEnded()
    {
        var engine = SlotsEngine.Instance;
        using var round = engine.machine.freespinFeatureTriggered ? engine.HoldSpin("FreeSpinUI.WaitingForFreeSpinStart") : null;
        using (engine.HoldSpin("ReelsManager.OnSlotsEngine_SpinEnded")) yield return Wait.Seconds(0.3f);
        if (round is null) yield break;

        yield return Wait.Seconds(0.5f);
        round.Dispose();
        engine.PlayerPressSpinButton();
    }
}

/// <summary>
/// Three reels and one row for the tests. "03" pays 10 bets, "04" a big win of 50; three "bo" bring free spins, and a
/// "re" on the first reel a respin. Fixed stops: 0 = 03, 1 = 04, 2 = 05, 3 = 06, 4 = bo, 5 = re.
/// </summary>
public sealed class TumbleDeletedSlotMachine : SlotMachine
{
    /// <summary>Grows with every spin that is drawn.</summary>
    [Stored("{machine}_pools")] public decimal[] pools = [0.5m];

    /// <summary>The name of the method that throws.</summary>
    public string FailsIn { get; set; } = "";

    /// <summary>Where the reels stop when no staff choose it.</summary>
    public int[] UnseenStops { get; set; } = [];

    /// <summary>Their symbols would land on the boards that a test has fixed.</summary>
    public override bool supportsJackpot => false;

    public int Frames { get; private set; }

    public bool IsDiscarded { get; private set; }

    /// <summary>Free spins that the player has yet to choose.</summary>
    public int OpenChoice { get; set; }

    public override void OnTimeProcess()
    {
        Frames++;
        if (FailsIn == nameof(OnTimeProcess)) throw new InvalidOperationException("a machine's step");
    }

    public override void RunMachinePayout()
    {
        if (FailsIn == nameof(RunMachinePayout)) throw new InvalidOperationException("a machine's payout");
        base.RunMachinePayout();
    }

    public override void ChooseForPlayer()
    {
        InsertToken(SpinType.FREESPIN, 1, OpenChoice);
        OpenChoice = 0;
    }

    public override void Discard() => IsDiscarded = true;

    protected override void OneTimeSpinPrep() => pools[0]++;

    protected override void SetSlotResults(int[]? debugStops) => base.SetSlotResults(debugStops ?? UnseenStops);

    /// <summary>One for each way of forcing.</summary>
    protected override IEnumerable<MachineFeature> DeclareFeatures() =>
    [
        .. base.DeclareFeatures(),
        new("respin", () => spinType == SpinType.RESPIN) { DrawUntil = () => slotResults[0, 0] == "re" },
        new("switched", () => freespinFeatureTriggered) { Switch = DebugSwitch.Freespin },
        new("written", () => finalCreditPayout == 50) { Change = () => Array.ForEach([0, 1, 2], reel => SetSymbol(reel, 0, "04")) },
        new("paid", () => finalCreditPayout == 50),
        new("full-pool", () => pools[0] > 100) { Before = () => pools[0] = 100 },
        new("slow-pool", () => pools[0] > 3) { DrawUntil = () => slotResults[0, 0] == "05", Spins = 3 },
        new("too-slow-pool", () => pools[0] > 4) { DrawUntil = () => slotResults[0, 0] == "05", Spins = 3 },
        new("free-big-win", () => finalCreditPayout >= 50) { Inside = "free-spins", DrawUntil = () => CalcPayout() >= 50 },
    ];

    protected override void InitMachineData()
    {
        type = MachineType.TumbleDeleted;
        (numberOfReels, numberOfRows) = (3, 1);
        lineStrings = Lines("000");
        reelsData = Strips("03 04 05 06 bo re", "03 04 05 06 bo re", "03 04 05 06 bo 07 xp");
        payoutData = Pays("03: 0 10", "04: 0 50", "05 06 07 bo: 0 0");
        freespinSymbolsToTrigger = 3;
    }

    protected override void ActuateResults()
    {
        base.ActuateResults();
        if (slotResults[0, 0] == "re") InsertToken(SpinType.RESPIN, spinBetLevel, 1);
    }
}
