using System.Collections;

namespace Brightwin;

/// <summary>The way to the window queue for all who only want a turn in it.</summary>
public abstract class AbstractWindowsManager : Component
{
    static readonly PerGame<AbstractWindowsManager?> instance = new((AbstractWindowsManager?)null);

    /// <summary>The one queue among the scene's objects, or null.</summary>
    public static AbstractWindowsManager? Instance
    {
        get
        {
            if (instance.Value == null) instance.Value = Find.One<AbstractWindowsManager>();
            return instance.Value;
        }
    }

    /// <summary>Whether the next spin has to wait for a window that is on screen or about to come up.</summary>
    public abstract bool HoldsSpin { get; }

    /// <summary>Whether a window keeps taps from the screen below.</summary>
    public abstract bool TakesAllTaps { get; }

    /// <summary>The player has tapped for a window that isn't up yet.</summary>
    public abstract bool IsAwaited { get; }

    /// <summary>Whether a window, the store or a dialog of the device lies over what the player should see.</summary>
    public static bool CoversScene => Native.CoversGame || Instance is { TakesAllTaps: true } or { IsHeld: true };

    /// <summary>Lets something stand for so long, from when the player has closed what covers it.</summary>
    public static IEnumerator LetBeSeen(float seconds)
    {
        while (CoversScene) yield return null;
        yield return Wait.Seconds(seconds);
    }

    /// <summary>Waits for so many seconds in which the player sees the scene: they stand still while something covers it.</summary>
    public static IEnumerator PassInSight(float seconds)
    {
        for (var left = seconds; left > 0; left -= CoversScene ? 0 : Time.Delta) yield return null;
    }

    /// <summary>Something else, such as the store, has the player's attention: no window comes up meanwhile.</summary>
    public abstract bool IsHeld { get; }

    /// <summary>No window shows, and none waits.</summary>
    public bool IsEmpty => !IsHeld && GetActiveWindowsCount() + GetQueuedWindowsCount() == 0;

    public abstract void AddToQueue(SceneObject window);

    /// <param name="priority">Lower values come first.</param>
    public abstract void AddToQueue(SceneObject window, int priority);

    /// <summary>Gives a window one more turn, even when it waits or shows already, and sets it up when that turn has come.</summary>
    /// <param name="unasked">It waits for a win, though the player's tap has led to it.</param>
    public abstract void AddTurn(SceneObject window, int priority, Action setUp, bool unasked = false);

    public abstract void RemoveFromQueue(SceneObject window);

    public abstract void ClearQueueAndDisableCurrentWindow();

    public abstract int GetActiveWindowsCount();

    public abstract int GetQueuedWindowsCount();
}
