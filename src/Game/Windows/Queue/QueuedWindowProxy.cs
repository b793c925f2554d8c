namespace Brightwin;

/// <summary>Takes a turn in the window queue for something that is no window.</summary>
public sealed class QueuedWindowProxy : Component, DroppableWindow
{
    object? Sender;
    QueuedProxySetting ProxySettings = new();

    public sealed class QueuedProxySetting
    {
        /// <summary>Runs when the turn has come. Without it nothing shows, and the turn makes way as <see cref="QueuedWindow.makesWay"/> does.</summary>
        public Action? ActivatedAction;

        /// <summary>The turn lasts while this holds; without it, one frame.</summary>
        public Func<bool>? CheckActiveCondition;

        public Action? DeactivatedAction;

        public WindowDarkenType BackgroundType;
        public int Priority = WindowAttributes.DefaultPriorityIndex;
        public bool AllowClickThrough = true;

        /// <summary>Off for a turn during which the reels go on.</summary>
        public bool HoldsSpin = true;

        /// <summary>As <see cref="QueuedWindow.ofSpin"/>.</summary>
        public bool OfSpin;

        /// <summary>Can do nothing before the spin is over, not even for a player who taps for it.</summary>
        public bool WaitsForWin;
    }

    /// <summary>Queues an invisible window on behalf of the sender.</summary>
    public static void GenerateAndQueueProxy(object sender, QueuedProxySetting settings)
    {
        if (AbstractWindowsManager.Instance is not { } queue || ConnectionlessPopupManager.Instance is not { } opener) return;

        var place = new SceneObject("PROXY_" + sender, opener.Object);
        place.SetActive(false);
        var window = place.Add<QueuedWindow>();
        (window.DarkenBackgroundType, window.AllowClickThrough) = (settings.BackgroundType, settings.AllowClickThrough);
        (window.holdsSpin, window.ofSpin, window.unasked) = (settings.HoldsSpin, settings.OfSpin, settings.WaitsForWin);
        // who only keeps others away shows nothing yet, and the player would tap in vain
        window.makesWay = settings.ActivatedAction is null;
        var proxy = place.Add<QueuedWindowProxy>();
        (proxy.Sender, proxy.ProxySettings) = (sender, settings);
        queue.AddToQueue(place, settings.Priority);
    }

    public void OnDroppedFromQueue() => Object.Destroy();

    protected override void OnEnable() => ProxySettings.ActivatedAction?.Invoke();

    protected override void OnUpdate()
    {
        if (!IsStillWanted()) Object.SetActive(false);
    }

    bool IsStillWanted()
    {
        try
        {
            return ProxySettings.CheckActiveCondition?.Invoke() == true;
        }
        catch (Exception e)
        {
            Log.Exception(e, "the turn of " + Sender);
            return false;
        }
    }

    protected override void OnDisable()
    {
        Object.Destroy();
        ProxySettings.DeactivatedAction?.Invoke();
    }
}
