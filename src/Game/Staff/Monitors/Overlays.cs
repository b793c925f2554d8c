namespace Brightwin;

/// <summary>Says in a corner which build this is.</summary>
public sealed class KSGBuildBranchDisplay : Component
{
    public Label textDisplay;

    public void Toggle()
    {
        textDisplay.text = $"{BuildFacts.GitBranch}\n<size=10>{BuildFacts.BuildTime}</size>";
        textDisplay.Object.SetActive(!textDisplay.Object.ActiveSelf);
    }
}

/// <summary>Shows the game's date for as long as its clock is shifted.</summary>
public sealed class KSGDateTimeDisplay : FrameSkipper
{
    public SceneObject uiobject;
    public Label label;

    protected override void UpdateLogic()
    {
        uiobject.SetActive(DateTimeCheat.AdjustedSeconds != 0);
        if (uiobject.ActiveSelf) label.text = DateTimeCheat.GetSimulatedDate();
    }
}

/// <summary>The mean of the frames' rates, measured anew twice a second.</summary>
public sealed class FramesPerSecondLabel : Component
{
    const float Poor = 10, Fair = 30;

    float accum, timeleft;
    int frames;

    public float updateInterval = 0.5f;
    public Label label;

    protected override void OnEnable() => (accum, frames, timeleft) = (0, 0, updateInterval);

    protected override void OnUpdate()
    {
        if (Time.RealDelta <= 0) return;
        timeleft -= Time.RealDelta;
        accum += 1 / Time.RealDelta;
        frames++;
        if (timeleft > 0) return;
        var fps = accum / frames;
        label.text = $"{fps:F2} FPS";
        label.color = fps < Poor ? new(1, 0, 0) : fps < Fair ? new(1, 1, 0) : new(0, 1, 0);
        OnEnable();
    }
}

/// <summary>The size of the heap, beside all that the game may use.</summary>
public sealed class MemoryUseLabel : FrameSkipper
{
    const double Megabyte = 1_000_000;

    public Label label;

    protected override void UpdateLogic() =>
        label.text = $"{GC.GetTotalMemory(false) / Megabyte:#,##0} / {GC.GetGCMemoryInfo().TotalAvailableMemoryBytes / Megabyte:#,##0} MB";
}
