namespace Brightwin;

/// <summary>Shows the store's windows one at a time in place of its front. Each closes by switching its own object off.</summary>
public sealed class StoreWindowManager : Component
{
    const float SecondsToDim = 0.15f, SecondsToLight = 0.4f, Dusk = 0.45f;

    readonly LinkedList<Turn> queuedWindows = [];
    Turn? current;

    public SceneObject front;

    /// <summary>Darkens the hall behind the windows.</summary>
    public SceneObject? background;

    public SceneObject? CurrentWindow => current?.Window;

    /// <summary>True while a window shows or waits.</summary>
    public bool HasWindows => GetQueuedWindowCount() > 0;

    sealed record Turn(SceneObject Window, Action SetUp);

    public void Add(SceneObject window, Action setUp)
    {
        queuedWindows.AddLast(new Turn(window, setUp));
        front.SetActive(false);
    }

    /// <summary>Lets a window show at once. The one that shows now comes again after it.</summary>
    public void AddAtBeginig(SceneObject window, Action setUp)
    {
        var interrupted = current;
        current = null;
        if (interrupted is not null)
        {
            interrupted.Window.SetActive(false);
            queuedWindows.AddFirst(interrupted);
        }
        queuedWindows.AddFirst(new Turn(window, setUp));
        front.SetActive(false);
    }

    /// <summary>Those that wait, and the one that shows.</summary>
    public int GetQueuedWindowCount() => queuedWindows.Count + (current is null ? 0 : 1);

    public bool HasWindowInQueue(string name) => CurrentWindow?.Name == name || queuedWindows.Any(turn => turn.Window.Name == name);

    public void CloseAndClearWindows()
    {
        var (shown, dropped) = (CurrentWindow, queuedWindows.ToArray());
        current = null;
        queuedWindows.Clear();
        if (shown != null) shown.SetActive(false);
        foreach (var turn in dropped) turn.Window.Get<DroppableWindow>()?.OnDroppedFromQueue();
        FadeOutBackground();
    }

    public void FadeInBackground() => Fade(SecondsToDim, Dusk);

    public void FadeOutBackground() => Fade(SecondsToLight, 0);

    /// <summary>Lets the next window come up once the one before has closed. One that gives coins stays until they have arrived.</summary>
    public void GoOn()
    {
        if (current is { Window.ActiveSelf: true }) return;

        if (queuedWindows.First is not { Value: var turn })
        {
            if (current is not null) FadeOutBackground();
            current = null;
            return;
        }
        queuedWindows.RemoveFirst();
        current = null;
        turn.SetUp();
        current = turn;
        turn.Window.SetActive(true);
        FadeInBackground();
    }

    // the store closes with its last window, and opens again without its dusk
    protected override void OnDisable() => Fade(0, 0);

    void Fade(float seconds, float alpha)
    {
        if (background != null) TweenAlpha.Begin(background, seconds, alpha);
    }
}

/// <summary>Makes its object a window that only the store shows.</summary>
[StartsInactive]
public sealed class StoreWindow : Component
{
    public void Close() => Object.SetActive(false);

    // it may come again at once, for the next of its kind
    protected override void OnEnable() => Pointer.Renew(Object);
}
