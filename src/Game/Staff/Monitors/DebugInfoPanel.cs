namespace Brightwin;

/// <summary>Named lines of live information over the game. This one tells of the device; those derived from it have lines of their own.</summary>
public class DebugInfoPanel : Component
{
    const float Margin = 10;

    readonly Dictionary<string, Label> infoLabels = [];
    float accumulatedTime;

    /// <summary>The pattern of a line.</summary>
    public Label label;

    public UITable table;

    /// <summary>Lies behind the lines and takes their height.</summary>
    public Sprite backdrop;

    /// <summary>Seconds between two looks; 0 = every frame.</summary>
    public float tickInterval = 1;

    /// <summary>A line that is there stays as it is.</summary>
    public void AddInfo(string name, string text, bool showName)
    {
        if (infoLabels.ContainsKey(name)) return;
        var line = label.Object.Copy(table.Object);
        line.Name = name;
        line.SetActive(true);
        infoLabels[name] = line.Get<Label>()!;
        UpdateInfo(name, text, showName);
        table.repositionNow = true;
    }

    public void UpdateInfo(string name, string text, bool showName)
    {
        if (!infoLabels.TryGetValue(name, out var line))
        {
            AddInfo(name, text, showName);
            return;
        }
        text = (showName ? $"<color=#44FFFF>{name} : </color>{text}" : text).TrimEnd('\n');
        if (line.text != text) line.text = text;
    }

    public virtual void Clear() => KeepOnly([]);

    /// <summary>The other lines go, and these stand in their order, also those that came later.</summary>
    protected void KeepOnly(IReadOnlyList<string> names)
    {
        foreach (var name in infoLabels.Keys.Where(name => !names.Contains(name)).ToList())
            if (infoLabels.Remove(name, out var gone)) gone.Object.Destroy();
        foreach (var (place, name) in names.Index())
            if (infoLabels[name].Object is var line && line.SiblingIndex != place) line.SiblingIndex = place;
        table.repositionNow = true;
    }

    /// <summary>Adds what doesn't change while the game runs.</summary>
    public void DebugInfoPanelInitialRefresh()
    {
        AddInfo("Game Name", App.GameName, showName: false);
        AddInfo("Platform Info", DeviceProperties.OSVersion, showName: false);
        Refresh();
        AddInfo("Font Info", AppTraces.FontInfo(), showName: true);
    }

    protected override void OnCreate() => table.onReposition.Add(FitBackdrop);

    // the panels that show stand side by side
    protected override void OnEnable()
    {
        accumulatedTime = tickInterval;
        Line();
    }

    protected override void OnDisable() => Line();

    protected override void OnUpdate()
    {
        accumulatedTime += Time.RealDelta;
        if (accumulatedTime < tickInterval) return;
        accumulatedTime = 0;
        Refresh();
        table.repositionNow = true;
    }

    protected virtual void Refresh()
    {
        UpdateInfo("Screen Size", AppTraces.ScreenInfo(), showName: true);
        UpdateInfo("Time Since Start", $"Time Since Start: {Time.Now:F2}", showName: false);
        UpdateInfo("Video Ad Info", AppTraces.VideoAdInfo(), showName: false);
        UpdateInfo("Ads Info", AppTraces.AdInfo(), showName: true);
    }

    void Line()
    {
        if (Object.Parent?.Get<UIGrid>() is { } panels) panels.repositionNow = true;
    }

    void FitBackdrop() => backdrop.Size = backdrop.Size with { Y = infoLabels.Values.Sum(line => line.relativeSize.Y * line.Size.Y) + 2 * Margin };
}

/// <summary>The spin controller and its machine. A line that has nothing more to tell goes, such as what only the machine before knew.</summary>
public sealed class DebugSlotsEngine : DebugInfoPanel
{
    const string None = "none \n";

    readonly List<string> told = [];
    int slotsEnginesCount;

    static SlotsEngine Engine => SlotsEngine.Instance;

    protected override void OnStart() => slotsEnginesCount = Find.All<SlotsEngine>().Count;

    protected override void Refresh()
    {
        told.Clear();
        var machine = Engine.machine;
        if (slotsEnginesCount > 1) Tell("ERROR", $"<color=#FF2222>{slotsEnginesCount} SlotsEngine(s) found.</color>");
        Tell("lastResults", MachineTraces.LastSlotResults(), showName: false);
        Tell("machine.spinType", machine.spinType);
        Tell("machine.NextToken", machine.NextToken());
        Tell("machine.type", machine.type);
        Tell("machine.price", SlotsEngine.machinePrice.InFull());
        Tell("machine.lineLevelSelection", machine.lineLevelSelection);
        Tell("machine.betLevelSelection", SlotsEngine.betLevelSelection);
        Tell("machine.currentPlayPrice", machine.currentPlayPrice);
        Tell("freespin FeatureTriggered", machine.freespinFeatureTriggered);
        Tell("freespin HitCreditValue", $"{machine.freespinHitCreditValue:F1}");
        if (FreeSpinUI.Instance is { } round)
        {
            Tell("freespin IsChoosingPrize", round.isChoosingPrize);
            Tell("freespinUI.status", round.status);
        }
        Tell("BigWin Factors: ", $"{machine.bigWinSmallFactor:F1}x, {machine.bigWinMediumFactor:F1}x, {machine.bigWinLargeFactor:F1}x");
        Tell("BigWin: ", $"{(machine.bigWin ? "Yes" : "No")} (#{machine.GetBigWinNumber(ReelsManager.CelebratesAlone(machine))})");
        Tell("slotsEngine OVERLAY: ", Engine.HasState(SlotsEngine.State.OVERLAY));
        Tell("slotsEngine AUTOSPIN: ", Engine.HasState(SlotsEngine.State.AUTOSPIN));
        Tell("Ze SlotEngine Overlays: ", Engine.GetOverlayCount() == 0 ? None : "\n" + MachineTraces.Overlays());
        foreach (var (name, fact) in machine.DebugFacts) Tell(name, fact);
        if (machine.creditWinningsMult > 1) Tell("machine.creditWinningsMult: ", $"{machine.creditWinningsMult}x");
        Tell("slotsEngine RESPIN: ", Engine.HasState(SlotsEngine.State.RESPIN));
        Tell("slotsEngine REDEEMING: ", Engine.HasState(SlotsEngine.State.REDEEMING));
        Tell("slotsEngine SPINNING: ", Engine.HasState(SlotsEngine.State.SPINNING));
        Tell("Spin Attempts: ", Engine.currentSpin);
        KeepOnly(told);
    }

    void Tell(string name, object value, bool showName = true)
    {
        told.Add(name);
        UpdateInfo(name, $"{value}", showName);
    }
}

/// <summary>The widget under the pointer.</summary>
public sealed class DebugLastHit : DebugInfoPanel
{
    protected override void Refresh() => UpdateInfo("LastHit:", AppTraces.getLastHitWindowString(), showName: false);
}

/// <summary>Which cameras have come and gone.</summary>
public sealed class DebugCameraEvents : DebugInfoPanel
{
    protected override void Refresh() => UpdateInfo("events", Listing.Lines(CameraOperator.Trace.Lines), showName: false);
}

/// <summary>Whether the player may be asked for a rating, and what else a phone's shop could ask him.</summary>
public sealed class DebugRateRecommendPanel : DebugInfoPanel
{
    protected override void Refresh()
    {
        UpdateInfo("rate", AppTraces.RatingInfo(), showName: false);
        UpdateInfo("recommend", "Recommend: Unsupported", showName: false);
        UpdateInfo("goggles", "Google+1: Unsupported", showName: false);
    }
}

/// <summary>The windows that show and those that wait, beside the device.</summary>
public sealed class DebugQueuedWindows : DebugInfoPanel
{
    protected override void Refresh()
    {
        UpdateInfo("Queued Windows", AppTraces.GetWindowNames(), showName: false);
        base.Refresh();
    }
}
