namespace Brightwin;

/// <summary>
/// A long run without a player: some spins on one machine, then another one. It closes what the game brings up and presses the
/// buttons of bonus rounds, and buys nothing.
/// </summary>
public sealed class AutoPlaySelf : Component
{
    const float SecondsBetweenSteps = 0.5f;

    /// <summary>What is pressed in a window, the best first: the names of the buttons that lead out of one, or on.</summary>
    static readonly IReadOnlyList<string> waysOn = ["Collect", "Continue", "Start", "Close", "Ok", "NoThanks"];

    int spinsLeft, stairwaysPlayed, levelsPlayed;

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
        CallLater(nameof(SpinAgain), SecondsBetweenSteps, SecondsBetweenSteps);
    }

    public void Stop()
    {
        CancelCalls();
        infoPanel.SetActive(false);
    }

    protected override void OnStart() => NotificationCenter.Observe(this, nameof(OnSpinEnded), nameof(OnMiniGameComplete));

    void OnSpinEnded()
    {
        if (playing) (spinsPlayed, spinsLeft) = (spinsPlayed + 1, Math.Max(spinsLeft - 1, 0));
    }

    void OnMiniGameComplete()
    {
        if (playing) stairwaysPlayed++;
    }

    void SpinAgain()
    {
        updateInfoLabel();
        if (StaffWindow.Topmost is not null || Engine.IsEntering || PressWayOn() || !Engine.IsIdle) return;
        if (!GameLevelLoadLogic.InGame || (spinsLeft == 0 && Engine.machine.NextToken() == SpinType.NONE)) ChangeMachine();
        else if (ReelsManager.Instance is { IsInitialized: true } reels) reels.SpinButtonPressed();
    }

    static bool PressWayOn()
    {
        if (Engine.IsIdle && AbstractWindowsManager.Instance is not { HoldsSpin: true }) return false;
        var open = Taps.All().FindAll(tap => tap.Target.Layer != DebugPanelInstantiator.Layer);
        var way = waysOn.SelectMany(word => open.Where(tap => tap.Target.Name.StartsWith(word, StringComparison.OrdinalIgnoreCase))).Cast<Tap?>().FirstOrDefault();
        if (way is { At: var at }) Taps.Click(at);
        return way is not null;
    }

    void ChangeMachine()
    {
        var machines = Array.FindAll(LevelManager.Instance!.levels, MachineLoader.MachineLoaded);
        MachineLoader.Instance.TryLoadingMachine(machines[Chance.Range(0, machines.Length)].levelName);
        spinsLeft = Chance.Range(spinsMin, spinsMax);
        levelsPlayed++;
    }

    void updateInfoLabel() => infoLabel.text =
        $"Total Spins: {spinsPlayed:#,##0}\nTotal Stairways: {stairwaysPlayed:#,##0}\nTotal Level Loads: {levelsPlayed:#,##0} (next in {spinsLeft} spins)"
        + $"\nMem: {GC.GetTotalMemory(false):#,##0}\nUptime: {TimeSpan.FromSeconds(Time.RealNow):hh\\:mm\\:ss}";
}
