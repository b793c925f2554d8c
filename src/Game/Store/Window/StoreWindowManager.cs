namespace Brightwin;

/// <summary>Shows the store's windows one at a time in place of its front. Each closes by switching its own object off.</summary>
public sealed class StoreWindowManager : Component
{
    readonly Queue<Turn> queuedWindows = [];

    public SceneObject front;

    public SceneObject? CurrentWindow { get; private set; }

    /// <summary>True while a window shows or waits.</summary>
    public bool HasWindows => CurrentWindow != null || queuedWindows.Count > 0;

    sealed record Turn(SceneObject Window, Action SetUp);

    public void Add(SceneObject window, Action setUp)
    {
        queuedWindows.Enqueue(new(window, setUp));
        front.SetActive(false);
    }

    public void CloseAndClearWindows()
    {
        var (shown, dropped) = (CurrentWindow, queuedWindows.ToArray());
        CurrentWindow = null;
        queuedWindows.Clear();
        if (shown != null) shown.SetActive(false);
        foreach (var turn in dropped) turn.Window.Get<DroppableWindow>()?.OnDroppedFromQueue();
    }

    protected override void OnUpdate()
    {
        if (CurrentWindow != null && (CurrentWindow.ActiveSelf || CoinsEffects.Instance.StatIsCountingUp())) return;

        CurrentWindow = null;
        if (!queuedWindows.TryDequeue(out var turn)) return;

        turn.SetUp();
        CurrentWindow = turn.Window;
        CurrentWindow.SetActive(true);
    }
}

/// <summary>Makes its object a window that only the store shows.</summary>
[StartsInactive]
public sealed class StoreWindow : Component
{
    public void Close() => Object.SetActive(false);
}
