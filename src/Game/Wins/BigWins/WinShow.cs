namespace Brightwin;

/// <summary>
/// A window for which the end of a spin waits. It hands back to the reels exactly once for each time they have asked
/// for it, however it goes: by its time, by a tap, with the scene, or without having been shown. Until the last one has
/// handed back, neither the win field nor a balance display gives the win away.
/// </summary>
public abstract class WinShow : Component, DroppableWindow
{
    public const int Priority = 4;

    WinTelling? waiting;
    SpinHold? hold;

    /// <summary>Queues the window, and lets the reels wait until it has closed.</summary>
    public void ShowFor(WinTelling telling, int priority = Priority)
    {
        if (waiting != null || Object.ActiveSelf || AbstractWindowsManager.Instance is not { } queue) return;
        waiting = telling;
        // the reels wait for it, so it can't wait for them
        if (Object.Get<QueuedWindow>() is { } window) window.ofSpin = true;
        SlotsEngine.Instance.HoldSpin(ref hold, "ReelsManager.PlayWinEffects");
        telling.OnBigWinBegun();
        queue.AddTurn(Object, priority, static () => { });
    }

    public void OnDroppedFromQueue() => HandBack();

    protected override void OnDisable() => HandBack();

    void HandBack()
    {
        if (waiting is not { } telling) return;
        waiting = null;
        hold?.Dispose();
        if (telling == null || Quitting.HasBegun) return;
        telling.OnBigWinComplete();
    }
}
