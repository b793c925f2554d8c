namespace Brightwin;

/// <summary>
/// A window for which the end of a spin waits. It hands back to the reels exactly once for each time they have asked
/// for it, however it goes: by its time, by a tap, with the scene, or without having been shown. While it waits behind
/// another window, such as a purchase, no balance display gives the win away.
/// </summary>
public abstract class WinShow : Component, DroppableWindow
{
    public const int Priority = 4;

    const string Overlay = "ReelsManager.PlayWinEffects";

    readonly SecretCredits secret = new();
    ReelsManager? waiting;

    /// <summary>Queues the window, and lets the reels wait until it has closed.</summary>
    public void ShowFor(ReelsManager reels)
    {
        if (waiting != null || Object.ActiveSelf || AbstractWindowsManager.Instance is not { } queue) return;
        // of several windows for one win, the first reveals it
        if (!reels.playingBigWinEffect && SlotMachine.Current.spinType != SpinType.TOURNAMENT) secret.Keep(SlotMachine.Current.finalCreditPayout);
        waiting = reels;
        SlotsEngine.Instance.AddOverlay(Overlay);
        reels.OnBigWinBegun();
        queue.AddTurn(Object, Priority, secret.End);
    }

    public void OnDroppedFromQueue() => HandBack();

    protected override void OnDisable() => HandBack();

    void HandBack()
    {
        secret.End();
        if (waiting is not { } reels) return;
        waiting = null;
        if (reels == null || Quitting.HasBegun) return;
        SlotsEngine.Instance.RemoveOverlay(Overlay);
        reels.OnBigWinComplete();
    }
}
