namespace Brightwin;

/// <summary>Makes its object a window that waits for its turn, and tells the queue when it opens and closes.</summary>
[StartsInactive]
public sealed class QueuedWindow : Component
{
    static readonly PerGame<List<QueuedWindow>> shown = new(() => []);

    Action<QueuedWindow>? callback_OnEnable, callback_OnDisable;

    public WindowDarkenType DarkenBackgroundType;

    /// <summary>Lets taps beside the window reach the screen below.</summary>
    public bool AllowClickThrough;

    /// <summary>Gives a machine's reels the whole screen while the window shows.</summary>
    public bool useFullScreen;

    public bool hideReelsInFullScreen;

    /// <summary>Tells the other screens to stop listening to the player while the window shows.</summary>
    public bool sendTakeFocusNotification = true;

    /// <summary>
    /// No spin starts while the window shows; auto-spin and free spins go on after it. Off only for one that leaves the
    /// reels in sight. One that should not keep auto-spin waiting has an AutoClose as well.
    /// </summary>
    public bool holdsSpin = true;

    /// <summary>Belongs to the spin itself, such as the celebration of its win, or a machine's choice: it doesn't wait until the win has been told.</summary>
    public bool ofSpin;

    /// <summary>Tells of something that concerns no scene, and only once: it keeps its turn when the scene changes.</summary>
    public bool keepsTurn;

    /// <summary>Never the player's wish, though the tap that closes another window may bring it.</summary>
    public bool unasked;

    /// <summary>Closes for a window that the player taps for meanwhile.</summary>
    public bool makesWay;

    /// <summary>Whether a window that holds the next spin is on screen, in its turn or past the queue.</summary>
    public static bool AnyHoldsSpin => shown.Value.Exists(static window => window.holdsSpin);

    /// <summary>It was opened past the queue, over the window whose turn it is.</summary>
    public bool IsOverAnother => OtherWindowsManager.Instance?.CurrentActiveQueuedWindow is { } other && other != this;

    public void SetCallbacks(Action<QueuedWindow>? onEnable, Action<QueuedWindow>? onDisable) =>
        (callback_OnEnable, callback_OnDisable) = (onEnable, onDisable);

    /// <summary>What the buttons of a window do that only closes it.</summary>
    public void Close() => Object.SetActive(false);

    /// <summary>Closes what was opened past the queue while this window had its turn, such as an explanation of it. What tells of something only once stays.</summary>
    internal void CloseThoseOver()
    {
        foreach (var other in shown.Value.FindAll(other => other != this && !other.keepsTurn && other.Object.Parent == Object.Parent)) other.Close();
    }

    protected override void OnCreate() => Object.GetOrAdd<Panel>().awaitsLayout = true;

    protected override void OnEnable()
    {
        shown.Value.Add(this);
        // it may come again at once, for the next of its kind
        Pointer.Renew(Object);
        WindowsBehindButtons.Instance?.Note(Object);
        callback_OnEnable?.Invoke(this);
    }

    protected override void OnUpdate()
    {
        if (Get<HasEnd>() is { IsOver: true }) Close();
    }

    protected override void OnDisable()
    {
        shown.Value.Remove(this);
        callback_OnDisable?.Invoke(this);
    }
}
