namespace Brightwin;

/// <summary>Runs its logic in the first frame and then every so many frames.</summary>
public abstract class FrameSkipper : Component
{
    public bool disableSkip;
    public int framesToSkip = 30;

    int frameSkipper;

    /// <summary>Logic that others add.</summary>
    protected event Action? updateLogic;

    /// <summary>The logic of the class itself.</summary>
    protected virtual void UpdateLogic() { }

    public bool HasLogic(Action logic) => updateLogic?.GetInvocationList().Contains(logic) == true;

    public void AddLogic(Action logic) => updateLogic += logic;

    public void RemoveLogic(Action logic) => updateLogic -= logic;

    /// <summary>Runs the added logic now, not that of the class.</summary>
    public void UpdateImmediately() => updateLogic?.Invoke();

    protected override void OnUpdate()
    {
        if (disableSkip) return;
        var due = framesToSkip == -1 || (framesToSkip == 0 ? frameSkipper == 0 : frameSkipper % framesToSkip == 0);
        if (due)
        {
            UpdateLogic();
            updateLogic?.Invoke();
            frameSkipper = 0;
        }
        frameSkipper++;
    }
}
