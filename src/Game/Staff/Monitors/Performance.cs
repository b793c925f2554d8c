namespace Brightwin;

/// <summary>Holds both labels, and when slow frames would be worth a report.</summary>
public sealed class PerformanceGUIDisplay : Component
{
    public FramesPerSecondLabel fpsLabel;
    public MemoryUseLabel memLabel;
    public float lastReportTime, reportIntervalSeconds;
    public int performanceDropsReported, maxDropsReported;
    public bool sendReports;

    /// <summary>Nothing is done with the reply to a report.</summary>
    public void onCompleteFunction(string request, Dictionary<string, object?>? reply) { }
}

/// <summary>The mean of the frames' rates, measured anew twice a second.</summary>
public sealed class FramesPerSecondLabel : Component
{
    const float Poor = 10, Fair = 30;

    float accum, timeleft;
    int frames;

    public float updateInterval = 0.5f;
    public Label? label;

    /// <summary>Only measures.</summary>
    public bool disregardLabel;

    /// <summary>Taken from every measured rate.</summary>
    public float minusFramesDebug;

    public float FPS { get; private set; } = 999;

    protected override void OnStart() => Enabled = disregardLabel || label != null || MonitorLabels.Miss(this);

    protected override void OnEnable() => (accum, frames, timeleft) = (0, 0, updateInterval);

    protected override void OnUpdate()
    {
        if (Time.RealDelta <= 0) return;
        timeleft -= Time.RealDelta;
        accum += 1 / Time.RealDelta;
        frames++;
        if (timeleft > 0) return;
        FPS = accum / frames - minusFramesDebug;
        OnEnable();
        if (disregardLabel || label == null) return;
        label.text = $"{FPS:F2} FPS";
        label.color = FPS < Poor ? new(1, 0, 0) : FPS < Fair ? new(1, 1, 0) : new(0, 1, 0);
    }
}

/// <summary>The size of the heap, beside all that the game may use.</summary>
public sealed class MemoryUseLabel : FrameSkipper
{
    const float Megabyte = 1_000_000;

    long totalMemory;

    public Label? label;

    /// <summary>Only measures.</summary>
    public bool disregardLabel;

    public int framesToSkipper = 30;

    /// <summary>The heap in megabytes, as it was measured last.</summary>
    public float TotalMemory => totalMemory / Megabyte;

    /// <summary>How many pictures the graphics card holds at present.</summary>
    public static int GetTextureMemoryTheHardWay() => Screen.Display?.LoadedTextures.Count ?? 0;

    protected override void OnStart()
    {
        framesToSkip = framesToSkipper;
        Enabled = disregardLabel || label != null || MonitorLabels.Miss(this);
    }

    protected override void UpdateLogic()
    {
        totalMemory = GC.GetTotalMemory(false);
        if (!disregardLabel && label != null) label.text = $"{TotalMemory:#,##0} / {GC.GetGCMemoryInfo().TotalAvailableMemoryBytes / Megabyte:#,##0} MB";
    }
}

/// <summary>What the graphics card holds of the game's pictures.</summary>
public sealed class TextureMemoryDebugger : FrameSkipper
{
    const float Megabyte = 1_000_000;

    public Label toDisplay;

    protected override void UpdateLogic()
    {
        var bytes = Screen.Display?.LoadedTextures.Bytes ?? 0;
        toDisplay.text = $".: Current Totals :.\n{MemoryUseLabel.GetTextureMemoryTheHardWay():#,##0} textures\n{bytes / Megabyte:#,##0} MB";
    }
}

static class MonitorLabels
{
    /// <summary>False, for whoever switches itself off with it.</summary>
    public static bool Miss(Component monitor)
    {
        Log.Info($"{monitor.GetType().Name} needs a label component");
        return false;
    }
}
