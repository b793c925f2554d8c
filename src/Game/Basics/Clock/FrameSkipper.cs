namespace Brightwin;

/// <summary>Runs its logic in the first frame and then every so many frames.</summary>
public abstract class FrameSkipper : Component
{
    public bool disableSkip;
    public int framesToSkip = 30;

    int frameSkipper;

    protected virtual void UpdateLogic() { }

    protected override void OnUpdate()
    {
        if (disableSkip) return;
        var due = framesToSkip == -1 || (framesToSkip == 0 ? frameSkipper == 0 : frameSkipper % framesToSkip == 0);
        if (due)
        {
            UpdateLogic();
            frameSkipper = 0;
        }
        frameSkipper++;
    }
}
