/*
 * Hides an object or its parent fadeTime seconds after Disable is called, or at once when fadeTime
 * is 0. If the object is disabled during the wait, the pending call is dropped. The notification
 * class feeds this: the announcement it observes reaches Disable through Hear, so subclasses can
 * change the start in Hear and the ending in DisableWhenComplete.
 */
namespace Brightwin;

/// <summary>Switches its object off some time after it was told to.</summary>
public class DisableOnGameState : Component
{
    public enum DisableWhenCompleteOptions { None, Self, Parent }

    public float fadeTime = 1;
    public DisableWhenCompleteOptions disableWhenComplete;

    public virtual void Disable()
    {
        if (!Object.Active || disableWhenComplete == DisableWhenCompleteOptions.None) return;
        if (fadeTime != 0) CallLater(nameof(DisableWhenComplete), fadeTime);
        else DisableWhenComplete();
    }

    public void CancelDisable() => CancelCalls();

    protected override void OnDisable() => CancelDisable();

    protected virtual void DisableWhenComplete()
    {
        if (disableWhenComplete == DisableWhenCompleteOptions.Self) Object.SetActive(false);
        if (disableWhenComplete == DisableWhenCompleteOptions.Parent && Object.Parent != null) Object.Parent.SetActive(false);
    }
}

/// <summary>Switches its object off after an announcement on the bus.</summary>
public class DisableOnNotification : DisableOnGameState
{
    /// <summary>
    /// Each name serves both as the announcement to observe and as the handler's method name below,
    /// so the two must stay identical.
    /// </summary>
    public enum NotificationType { OnMachinesRepositioned, OnReelsInitialized }

    public NotificationType notification;

    protected override void OnCreate() => NotificationCenter.Observe(this, notification.ToString());

    protected virtual void Hear() => Disable();

    void OnMachinesRepositioned() => Hear();

    void OnReelsInitialized() => Hear();
}
