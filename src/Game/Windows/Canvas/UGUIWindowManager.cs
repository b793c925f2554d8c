using System.Collections;

namespace Brightwin;

/// <summary>
/// The queue of the canvas windows. They take their turns together: one trigger waits in the main queue for all of
/// them, and while it has its turn they show one after another in the order in which they joined. What belongs to a spin has a
/// turn of its own, before all, and so has what the player has tapped for, before the others.
/// </summary>
public sealed class UGUIWindowManager : MonoSingleton<UGUIWindowManager>
{
    readonly List<SceneObject> uguiWindowQueue = [];
    bool headIsShown, isTurnDivided;

    enum Rank { OfSpin, AskedFor, Unasked }

    /// <summary>The folder with the canvas windows.</summary>
    public PrefabsFromFolder prefabsFromFolder;

    public bool HasQueuedWindows => uguiWindowQueue.Count > 0;

    /// <summary>The canvas window on screen, or the one that is next.</summary>
    public SceneObject? CurrentActiveWindow => HasQueuedWindows ? uguiWindowQueue[0] : null;

    public SceneObject? GetNextQueuedWindow => CurrentActiveWindow;

    static bool IsTapped => OtherWindowsManager.Instance is { IsAskedFor: true };

    /// <summary>Queues a canvas window; <see cref="ConnectionlessPopupManager.EnableWindow{T}"/> leads here. Null when it has no template.</summary>
    /// <param name="priority">Rank in the main queue; like ofSpin it counts for the first of those that wait together.</param>
    public T? ShowUGUIMonolith<T>(int priority = WindowAttributes.DefaultPriorityIndex) where T : Component => Show<T>(priority, IsTapped);

    /// <summary>Queues one to which the window on screen leads: also without another tap it belongs to what the player has asked for.</summary>
    public T? LeadTo<T>() where T : Component =>
        Show<T>(WindowAttributes.DefaultPriorityIndex, IsTapped || (headIsShown && RankOf(uguiWindowQueue[0]) == Rank.AskedFor));

    T? Show<T>(int priority, bool isAskedFor) where T : Component
    {
        if (GetWindow<T>() is not { } window) return null;

        if (!headIsShown || !window.Object.Active) Queue(window.Object, isAskedFor);
        AwaitTurn(priority);
        return window;
    }

    /// <summary>One that waits already keeps its place, but for a player who now taps for it.</summary>
    void Queue(SceneObject window, bool isAskedFor)
    {
        var canvas = window.Get<UGUIMonolithWindow>()!;
        var place = uguiWindowQueue.FindIndex(headIsShown ? 1 : 0, waiting => ReferenceEquals(waiting, window));
        if (place >= 0 && (canvas.isAskedFor || !isAskedFor)) return;
        if (place >= 0) uguiWindowQueue.RemoveAt(place);
        canvas.isAskedFor = isAskedFor;
        uguiWindowQueue.Insert(PlaceOf(window), window);
    }

    int PlaceOf(SceneObject window)
    {
        var rank = RankOf(window);
        var other = uguiWindowQueue.FindIndex(headIsShown ? 1 : 0, waiting => RankOf(waiting) > rank);
        return other < 0 ? uguiWindowQueue.Count : other;
    }

    static Rank RankOf(SceneObject? window) => IsOfSpin(window) ? Rank.OfSpin : window != null && window.Get<UGUIMonolithWindow>() is { isAskedFor: true } ? Rank.AskedFor : Rank.Unasked;

    void AwaitTurn(int priority)
    {
        var trigger = ConnectionlessPopupManager.EnableWindow<UGUIMonolithTrigger>(priority);
        var rank = RankOf(uguiWindowQueue.Find(static waiting => waiting != null));
        // the tap that closes a window may bring the turn of others, and is no wish for them
        if (trigger?.Object.Get<QueuedWindow>() is { } turn) (turn.ofSpin, turn.unasked) = (rank == Rank.OfSpin, rank == Rank.Unasked);
    }

    static bool IsOfSpin(SceneObject? window) => window != null && window.Get<UGUIMonolithWindow>() is { ofSpin: true };

    /// <summary>Takes a window out of the queue, unless it shows already.</summary>
    public void Withdraw<T>() where T : Component => uguiWindowQueue.RemoveAll(window => window != null && !window.Active && window.Get<T>() is not null);

    /// <summary>Finds or makes a canvas window without showing it.</summary>
    public T? GetWindow<T>() where T : Component => Prepared(prefabsFromFolder.LoadStrictlyTypeNamedPrefab<T>());

    /// <summary>Finds a canvas window, or makes it from a template of the caller's, without showing it.</summary>
    public T? InjectWindow<T>(Template template) where T : Component =>
        Prepared(prefabsFromFolder.LoadStrictlyTypeNamedPrefab(template, typeof(T).Name) as T);

    internal bool Holds<T>() => prefabsFromFolder.Holds(typeof(T).Name);

    public bool IsWindowLoaded<T>() where T : Component => prefabsFromFolder.FindStricklyTypeNamedPrefab(typeof(T)) is not null;

    static T? Prepared<T>(T? window) where T : Component
    {
        if (window is not null) window.Object.GetOrAdd<UGUIMonolithWindow>().InitializeWindow(false);
        return window;
    }

    /// <summary>The turn of the canvas windows has come.</summary>
    public void MonolithTriggerEnabled() => ShowWindow();

    /// <summary>Brings up the first window of the queue that can be shown; without any the turn is over.</summary>
    public void ShowWindow()
    {
        while (HasQueuedWindows)
        {
            var head = uguiWindowQueue[0];
            var isOver = head != null && head.Get<HasEnd>() is { IsOver: true };
            if (head != null && !isOver)
            {
                headIsShown = true;
                head.SetActive(true);
                // one that has closed itself meanwhile was dealt with when it told so
                if (!HasQueuedWindows || !ReferenceEquals(uguiWindowQueue[0], head) || head.Active) return;
            }
            RemoveHead();
            if (isOver) DroppableWindow.Tell(head!);
        }
        CloseTrigger();
    }

    void OnUGUIWindowClosed()
    {
        if (!headIsShown || uguiWindowQueue[0].Active) return;

        var rank = RankOf(uguiWindowQueue[0]);
        RemoveHead();
        if (HasQueuedWindows) StartRoutine(GoOn(rank));
        else CloseTrigger();
    }

    /// <summary>
    /// The button that has closed the window may yet lead to another scene or a video, or let coins fly, and the spin may not be
    /// told yet. The other windows wait for that.
    /// </summary>
    IEnumerator GoOn(Rank rank)
    {
        // under a purchase's receipt the next would flash up before it
        do yield return Wait.FrameEnd;
        while (AbstractWindowsManager.Instance is { IsHeld: true });
        if (headIsShown || Find.One<UGUIMonolithTrigger>() is null) yield break;
        // those that waited may have been withdrawn meanwhile
        if (HasQueuedWindows && RankOf(uguiWindowQueue[0]) is var next
            && (next > rank || TransitionUI.CoversScreen || (next == Rank.Unasked && WaitForWin.IsBankOpen))) DivideTurn();
        else ShowWindow();
    }

    void DivideTurn()
    {
        isTurnDivided = true;
        CloseTrigger();
        isTurnDivided = false;
        AwaitTurn(WindowAttributes.DefaultPriorityIndex);
    }

    /// <summary>The main queue has taken the turn away.</summary>
    internal void EndTurn()
    {
        if (HasQueuedWindows && !isTurnDivided) ClearQueueAndDisableCurrentWindow();
    }

    void RemoveHead()
    {
        uguiWindowQueue.RemoveAt(0);
        headIsShown = false;
    }

    /// <summary>The turn is over, whether or not all have been shown.</summary>
    public void ClearQueueAndDisableCurrentWindow()
    {
        var shown = headIsShown ? uguiWindowQueue[0] : null;
        Forget();
        if (shown != null) shown.SetActive(false);
        CloseTrigger();
    }

    // first empty, then closed: whoever hears of the closing finds nothing left to show
    void Forget()
    {
        var dropped = uguiWindowQueue.Skip(headIsShown ? 1 : 0).Where(window => window != null).ToArray();
        uguiWindowQueue.Clear();
        headIsShown = false;
        foreach (var window in dropped) DroppableWindow.Tell(window);
    }

    static void CloseTrigger()
    {
        if (Find.One<UGUIMonolithTrigger>() is { } trigger) trigger.CloseTrigger();
    }

    protected override void InitMonoSingleton()
    {
        NotificationCenter.Observe(this, UGUIMonolithWindow.UGUI_Monolith_Window_Close);
        World.Current.Scenes.Unloaded += OnSceneUnloaded;
    }

    protected override void OnDestroy() => World.Current.Scenes.Unloaded -= OnSceneUnloaded;

    void OnSceneUnloaded(string scene)
    {
        if (!HasQueuedWindows) return;

        Forget();
        prefabsFromFolder.Object.DestroyChildren();
        CloseTrigger();
    }
}
