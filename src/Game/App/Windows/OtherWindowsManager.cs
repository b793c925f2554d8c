/*
 * Keeps waiting windows in a list and shows them singly. AddToQueue starts a routine that picks a
 * window at the frame's end; when that window is disabled, its QueuedWindow calls Closed, which
 * frees the place and starts the routine again.
 */
using System.Collections;

namespace Brightwin;

/// <summary>The queue of the game's windows as others see it.</summary>
public abstract class AbstractWindowsManager : Component
{
    public static AbstractWindowsManager? Instance => OtherWindowsManager.Instance;

    public abstract void AddToQueue(SceneObject window, int priority);

    public abstract int GetActiveWindowsCount();

    public abstract void ClearQueueAndDisableCurrentWindow();
}

/// <summary>Shows one window at a time, the most urgent first.</summary>
public sealed class OtherWindowsManager : AbstractWindowsManager
{
    readonly List<(SceneObject Window, int Priority)> queued = [];
    SceneObject? current;

    public new static OtherWindowsManager? Instance => Find.One<OtherWindowsManager>();

    public override void AddToQueue(SceneObject window, int priority)
    {
        // A window that already shows or waits is left as it is, and keeps its first priority.
        if (window.ActiveSelf || queued.Exists(q => q.Window == window)) return;
        queued.Add((window, priority));
        StartRoutine(ShowNext());
    }

    public override int GetActiveWindowsCount() => current == null ? 0 : 1;

    public override void ClearQueueAndDisableCurrentWindow()
    {
        queued.Clear();
        if (current != null) current.SetActive(false);
    }

    IEnumerator ShowNext()
    {
        // Windows added in the same frame compete: if 100 is added before 50, 50 still shows
        // first.
        yield return Wait.FrameEnd;
        // Each addition starts its own routine; those that find a window showing end here, and
        // Closed starts another.
        if (current != null || queued.Count == 0) yield break;
        // Among equal priorities the one added first wins.
        var next = queued.MinBy(q => q.Priority);
        queued.Remove(next);
        current = next.Window;
        current.GetOrAdd<QueuedWindow>().callback_OnDisable = Closed;
        current.SetActive(true);
    }

    void Closed(QueuedWindow window)
    {
        current = null;
        if (Object.Active) StartRoutine(ShowNext());
    }
}
