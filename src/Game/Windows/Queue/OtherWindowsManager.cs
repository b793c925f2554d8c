using System.Collections;

namespace Brightwin;

/// <summary>
/// Shows the game's windows one at a time. At the end of a frame the most urgent one that waits comes up, with the
/// background it asks for; it closes by switching its own object off, and the next one follows.
/// </summary>
public sealed partial class OtherWindowsManager : AbstractWindowsManager
{
    const float SecondsForPictures = 0.15f;

    readonly List<WindowAttributes> queuedWindows = [];
    readonly WaitForWin win = new();
    Routine? selection;
    bool _blocked, waitsForWin, tellsOfWin;

    /// <summary>The camera that shows the windows.</summary>
    public Camera camera;

    /// <summary>The window on screen, or null.</summary>
    public QueuedWindow? CurrentActiveQueuedWindow { get; private set; }

    /// <summary>The queue; a scene without one is reported.</summary>
    public static new OtherWindowsManager? Instance
    {
        get
        {
            if (AbstractWindowsManager.Instance is OtherWindowsManager found) return found;
            D.LogClientError("No OtherWindowsManager present in " + World.Current.Scenes.Current);
            return null;
        }
    }

    /// <summary>Holds the queue: windows still join and close, but none comes up.</summary>
    public bool Blocked
    {
        set
        {
            _blocked = value;
            if (!value) ShowNextQueuedWindow();
        }
    }

    public override bool IsHeld => _blocked;

    public SceneObject? CurrentActiveWindow => CurrentActiveQueuedWindow == null ? null : CurrentActiveQueuedWindow.Object;

    public SceneObject? GetNextQueuedWindow => queuedWindows.Count == 0 ? null : queuedWindows[0].windowObject;

    public override bool HoldsSpin => QueuedWindow.AnyHoldsSpin || (AnotherComesSoon && queuedWindows.Exists(WillHoldSpin));

    // a tap that goes on from a celebration or a round's results asks for nothing else, but one on the controls around the reels does
    internal bool IsAskedFor => WaitForWin.IsAskedFor && (CurrentActiveQueuedWindow is not { ofSpin: true } || Pointer.Selected?.GetAbove<GameControlUI>() is not null);

    // what tells of a win closes by itself; other windows that let the player spin may stay for as long as he likes
    bool AnotherComesSoon => CurrentActiveQueuedWindow == null ? waitsForWin || selection is { IsDone: false } : tellsOfWin;

    public override bool TakesAllTaps => CurrentActiveQueuedWindow is { Destroyed: false, AllowClickThrough: false };

    public override bool IsAwaited => queuedWindows.Exists(WaitForWin.IsWish);

    public override int GetActiveWindowsCount() => CurrentActiveQueuedWindow == null ? 0 : 1;

    public override int GetQueuedWindowsCount() => queuedWindows.Count;

    public override void AddToQueue(SceneObject window) => ShowWindow(window);

    public override void AddToQueue(SceneObject window, int priority) => ShowWindow(window, priority);

    /// <summary>
    /// Gives a window its place in the queue. One that waits already or is on screen keeps the place it has; but for a player
    /// who now taps for it, it waits no longer than if it came by his tap alone.
    /// </summary>
    public void ShowWindow(SceneObject window, int? priority = null)
    {
        AddLog($": Show ({priority?.ToString() ?? "no"} priority) {window.Name}");
        if (window.ActiveSelf) return;

        var place = queuedWindows.FindIndex(w => w.windowObject == window);
        if (place >= 0)
        {
            if (IsAskedFor) queuedWindows[place] = queuedWindows[place] with { isAskedFor = true };
            return;
        }

        queuedWindows.Add(new(window, Math.Max(priority ?? WindowAttributes.DefaultPriorityIndex, 0), IsAskedFor));
        if (!_blocked) ShowNextQueuedWindow();
    }

    public override void AddTurn(SceneObject window, int priority, Action setUp, bool unasked = false)
    {
        AddLog($": Show in turn ({priority} priority) {window.Name}");
        queuedWindows.Add(new(window, Math.Max(priority, 0), IsAskedFor && !unasked, setUp));
        if (!_blocked) ShowNextQueuedWindow();
    }

    /// <summary>Opens a window past the queue.</summary>
    public void ShowImmediate(SceneObject window)
    {
        AddLog(": Show Immediate " + window.Name);
        window.SetActive(true);
    }

    public override void RemoveFromQueue(SceneObject window)
    {
        if (queuedWindows.RemoveAll(w => w.windowObject == window) == 0 || window == null) return;
        DroppableWindow.Tell(window);
    }

    public override void ClearQueueAndDisableCurrentWindow()
    {
        // without the window that loads it, the first lobby would never come
        if (MainSceneLoaderWindow.IsStarting) return;
        foreach (var waiting in queuedWindows.FindAll(static turn => !KeepsTurn(turn.windowObject))) RemoveFromQueue(waiting.windowObject);
        // the canvas windows wait behind one window of this queue, which has just lost its place
        if (UGUIWindowManager.Instance is { } canvas) canvas.ClearQueueAndDisableCurrentWindow();
        if (CurrentActiveQueuedWindow != null)
        {
            CurrentActiveQueuedWindow.CloseThoseOver();
            CurrentActiveQueuedWindow.Close();
        }
        HideBackgrounds();
        SetClickThrough(true);
    }

    // what a window of this queue held back must not stay held for ever
    protected override void OnDestroy()
    {
        if (SlotsEngine.Exists) SlotsEngine.Instance.RemoveOverlay(null);
    }

    protected override void OnEnable()
    {
        if (queuedWindows.Count > 0 && !_blocked) ShowNextQueuedWindow();
    }

    protected override void OnLateUpdate()
    {
        if (waitsForWin && !_blocked && win.FirstFree(queuedWindows) is not null) ShowNextQueuedWindow();
    }

    static bool KeepsTurn(SceneObject window) => window != null && window.Get<QueuedWindow>() is { keepsTurn: true };

    static bool WillHoldSpin(WindowAttributes turn) =>
        turn.windowObject != null && turn.windowObject.Get<QueuedWindow>() is not { holdsSpin: false } && !WaitForWin.WaitsForRound(turn);

    // All windows that join within one frame are put in order before one of them is chosen.
    void ShowNextQueuedWindow()
    {
        if (Destroyed || !Object.Active || selection is { IsDone: false }) return;
        selection = StartRoutine(SelectAtFrameEnd());
    }

    IEnumerator SelectAtFrameEnd()
    {
        yield return Wait.FrameEnd;
        // it comes up whole: its plate not after its texts
        if (CurrentActiveQueuedWindow == null)
        {
            var waiting = InOrder();
            var next = (win.FirstFree(waiting) ?? waiting.FirstOrDefault()).windowObject;
            if (next?.Get<UGUIMonolithTrigger>() is not null) next = UGUIWindowManager.Instance?.CurrentActiveWindow;
            if (next != null)
                for (var coming = ComingPictures.Await(next, SecondsForPictures); coming.MoveNext();) yield return Wait.FrameEnd;
        }
        selection = null;
        // a store may have opened meanwhile
        if (!_blocked) Select();
    }

    void Select()
    {
        var inOrder = InOrder();
        queuedWindows.Clear();
        queuedWindows.AddRange(inOrder);
        AddLog(": CurrentWindow = " + GetActiveWindowNames());
        if (CurrentActiveQueuedWindow is { makesWay: true } slide && queuedWindows.Exists(WaitForWin.IsWish)) slide.Close();
        if (CurrentActiveQueuedWindow != null) return;
        var next = win.FirstFree(queuedWindows);
        waitsForWin = next is null && queuedWindows.Count > 0;
        if (next is { } turn) Open(turn);
        else Rest();
    }

    /// <summary>What the player has tapped for, such as the rules of an offer, comes before the offers and news that only wait.</summary>
    WindowAttributes[] InOrder() =>
        [.. queuedWindows.Where(w => w.windowObject != null).OrderBy(w => WaitForWin.IsWish(w) ? Math.Min(w.priorityIndex, QConsts.AskedFor) : w.priorityIndex).ThenBy(w => w.priorityIndex)];

    void Open(WindowAttributes turn)
    {
        var next = turn.windowObject;
        queuedWindows.Remove(turn);
        tellsOfWin = next.Get<QueuedWindow>() is { ofSpin: true };
        if (!IsSetUp(turn))
        {
            DroppableWindow.Tell(next);
            ShowNextQueuedWindow();
            return;
        }

        var window = next.Get<QueuedWindow>();
        if (window is null)
        {
            AddLog($": QUEUED WINDOW NOT FOUND ON {next.Name}!");
            window = next.Add<QueuedWindow>();
            (window.DarkenBackgroundType, window.AllowClickThrough) = (WindowDarkenType.None, true);
        }
        AddLog(": activating window " + next.Name);
        ShowBackground(window.DarkenBackgroundType);
        SetClickThrough(window.AllowClickThrough);
        SetFullScreen(window.useFullScreen, window.hideReelsInFullScreen);
        window.SetCallbacks(OnWindowEnabled, OnWindowDisabled);
        next.SetActive(true);
        if (next.Active) return;

        // it closed itself before it was up, or lies below a hidden object and must not appear with it
        window.SetCallbacks(null, null);
        next.SetActive(false);
        if (CurrentActiveQueuedWindow == null && !_blocked) ShowNextQueuedWindow();
    }

    /// <summary>A window whose reason has ended, or that can't be set up, loses its turn, and holds up none of the others.</summary>
    static bool IsSetUp(WindowAttributes turn)
    {
        try
        {
            turn.setUp?.Invoke();
            return turn.windowObject.Get<HasEnd>() is not { IsOver: true };
        }
        catch (Exception e)
        {
            Log.Exception(e, "the set-up of " + turn.windowObject.Name);
            return false;
        }
    }

    void Rest()
    {
        ShowBackground(WindowDarkenType.None);
        SetClickThrough(true);
        SetFullScreen(false, false);
        Tell(News.OnCloseOtherWindowFocus);
    }

    /// <summary>Gives a machine's reels the whole screen while a window wants that; from one such window to the next they keep it.</summary>
    static void SetFullScreen(bool setFullScreen, bool hideReels)
    {
        // a machine that is still being built, or has no such view, has none to let go
        if (!setFullScreen && !FullScreenManager.isFullScreenView) return;
        if (GameLevelLoadLogic.InGame) FullScreenManager.Instance?.GoFullScreen(typeof(OtherWindowsManager), setFullScreen, setFullScreen && hideReels);
    }

    void OnWindowEnabled(QueuedWindow window)
    {
        AddLog($": OnWindowEnabled, CurrentWindow = {window.Name}");
        CurrentActiveQueuedWindow = window;
        // one that leaves it to the screen below may follow one that has taken it
        Tell(window.sendTakeFocusNotification ? News.OnShowOtherWindowFocus : News.OnCloseOtherWindowFocus);
    }

    void OnWindowDisabled(QueuedWindow window)
    {
        AddLog(": OnWindowDisabled: " + window.Name);
        window.SetCallbacks(null, null);
        CurrentActiveQueuedWindow = null;
        if (!_blocked) ShowNextQueuedWindow();
    }

    void Tell(string what) => NotificationCenter.Post(what, this, new() { ["poster"] = typeof(OtherWindowsManager) });
}
