namespace Brightwin;

/// <summary>
/// A long run without a player: some spins on one machine, then another one. It closes what the game brings up, and where no
/// button leads out, as in a bonus round, it presses any.
/// </summary>
public sealed class AutoPlaySelf : Component
{
    const float SecondsBetweenSteps = 0.5f;
    const int StepsToAnyButton = 6;
    const decimal BetShare = 0.01m;

    /// <summary>What stands in the names of the buttons that lead out of a window.</summary>
    static readonly IReadOnlyList<string> waysOn = ["Collect", "Continue", "Start", "Close", "OkButton"];

    /// <summary>The buttons of the machine at rest, which answer nothing.</summary>
    readonly HashSet<SceneObject> standing = [];

    int spinsLeft, stairwaysPlayed, levelsPlayed, stepsHeldUp;
    float secondsToStep;

    public int spinsMin = 5, spinsMax = 15;
    public SceneObject infoPanel;
    public Label infoLabel;

    public bool playing => infoPanel.ActiveSelf;
    public int spinsPlayed { get; private set; }

    static SlotsEngine Engine => SlotsEngine.Instance;

    public void Play()
    {
        if (playing) return;
        Log.Info("Auto Play");
        infoPanel.SetActive(true);
        spinsLeft = Chance.Range(spinsMin, spinsMax);
        secondsToStep = SecondsBetweenSteps;
        Report();
    }

    public void CountLevelLoad() => levelsPlayed++;

    public void Stop() => infoPanel.SetActive(false);

    protected override void OnStart() => NotificationCenter.Observe(this, nameof(OnSpinEnded), nameof(OnMiniGameComplete));

    // an ad stops the game's time, and waits for whoever closes it
    protected override void OnUpdate()
    {
        if (!playing) return;
        secondsToStep -= Native.CoversGame ? Time.RealDelta : Time.Delta;
        if (secondsToStep > 0) return;
        secondsToStep = SecondsBetweenSteps;
        SpinAgain();
    }

    void OnSpinEnded()
    {
        if (playing) spinsPlayed++;
    }

    void OnMiniGameComplete()
    {
        if (!playing) return;
        stairwaysPlayed++;
        Report();
    }

    /// <summary>Leaves a trace of how far a long run has come.</summary>
    void Report()
    {
        updateInfoLabel();
        Log.Info(infoLabel.text);
    }

    void SpinAgain()
    {
        updateInfoLabel();
        if (StaffWindow.Topmost is not null || (Engine.IsEntering && !Native.CoversGame)) return;
        var open = Taps.All().FindAll(tap => tap.Target.Layer != DebugPanelInstantiator.Layer);
        if (Native.CoversGame || !Engine.IsIdle || AbstractWindowsManager.Instance is { HoldsSpin: true } || StoreViewUI.IsOpen) PressWayOn(open);
        else if (!GameLevelLoadLogic.InGame || (spinsLeft == 0 && Engine.machine.NextToken() == SpinType.NONE)) ChangeMachine();
        else if (ReelsManager.Instance is { IsInitialized: true } reels) Spin(reels, open);
    }

    void Spin(ReelsManager reels, List<Tap> open)
    {
        standing.UnionWith(open.Select(tap => tap.Target));
        Engine.SetPercentBetLevel(BetShare);
        // also for one that is refused: a machine for which nothing is left to play with doesn't hold the run up
        spinsLeft = Math.Max(spinsLeft - 1, 0);
        reels.SpinButtonPressed();
    }

    void PressWayOn(List<Tap> open)
    {
        var fresh = open.FindAll(tap => !standing.Contains(tap.Target) && !tap.Target.Name.Contains("Buy") && tap.Target.Get<QuitGameButton>() is null);
        var named = fresh.FindAll(tap => waysOn.Any(word => tap.Target.Name.Contains(word, StringComparison.OrdinalIgnoreCase)));
        var waitsForPlayer = ReelsManager.Instance is not { ReelsSpinning: > 0 };
        var choices = named.Count > 0 ? named : waitsForPlayer && ++stepsHeldUp % StepsToAnyButton == 0 ? fresh : [];
        if (choices.Count > 0) Taps.Touch(choices[Chance.Range(0, choices.Count)].At);
    }

    void ChangeMachine()
    {
        var machines = Array.FindAll(LevelManager.Instance!.levels, MachineLoader.MachineLoaded);
        MachineLoader.Instance.TryLoadingMachine(machines[Chance.Range(0, machines.Length)].levelName);
        spinsLeft = Chance.Range(spinsMin, spinsMax);
        levelsPlayed++;
        standing.Clear();
    }

    void updateInfoLabel() => infoLabel.text =
        $"Total Spins: {spinsPlayed:#,##0}\nTotal Stairways: {stairwaysPlayed:#,##0}\nTotal Level Loads: {levelsPlayed:#,##0} (next in {spinsLeft} spins)"
        + $"\nMem: {GC.GetTotalMemory(false):#,##0}\nUptime: {TimeSpan.FromSeconds(Time.RealNow):hh\\:mm\\:ss}";
}
