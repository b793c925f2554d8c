namespace Brightwin;

/// <summary>Runs its logic in the first frame after each activation and then every so many frames: that of a class derived from it, and what others add.</summary>
public class FrameSkipper : Component
{
    public bool disableSkip;
    public int framesToSkip = 30;

    int frameSkipper;
    long lastFrame;

    /// <summary>Called after the logic of the class itself.</summary>
    public List<Action> updateLogic { get; } = [];

    public bool HasLogic(Action callback) => updateLogic.Contains(callback);

    /// <summary>Calls now what others have added; the frames go on counting.</summary>
    public void UpdateImmediately()
    {
        foreach (var callback in updateLogic.ToArray()) callback();
    }

    protected virtual void UpdateLogic() { }

    protected override void OnUpdate()
    {
        // what has changed while it was away isn't shown for half a second
        if (Time.Frame != lastFrame + 1) frameSkipper = 0;
        lastFrame = Time.Frame;
        if (disableSkip) return;
        var due = framesToSkip == -1 || (framesToSkip == 0 ? frameSkipper == 0 : frameSkipper % framesToSkip == 0);
        if (due)
        {
            UpdateLogic();
            if (updateLogic.Count > 0) UpdateImmediately();
            frameSkipper = 0;
        }
        frameSkipper++;
    }
}
