namespace Brightwin;

/// <summary>Makes its object a window that waits for its turn, and tells the queue when it opens and closes.</summary>
[StartsInactive]
public sealed class QueuedWindow : Component
{
    Action<QueuedWindow>? callback_OnEnable, callback_OnDisable;

    public WindowDarkenType DarkenBackgroundType;

    /// <summary>Lets taps beside the window reach the screen below.</summary>
    public bool AllowClickThrough;

    /// <summary>Gives a machine's reels the whole screen while the window shows.</summary>
    public bool useFullScreen;

    public bool hideReelsInFullScreen;

    /// <summary>Tells the other screens to stop listening to the player while the window shows.</summary>
    public bool sendTakeFocusNotification = true;

    public void SetCallbacks(Action<QueuedWindow>? onEnable, Action<QueuedWindow>? onDisable) =>
        (callback_OnEnable, callback_OnDisable) = (onEnable, onDisable);

    /// <summary>What the buttons of a window do that only closes it.</summary>
    public void Close() => Object.SetActive(false);

    protected override void OnEnable() => callback_OnEnable?.Invoke(this);

    protected override void OnDisable() => callback_OnDisable?.Invoke(this);
}
