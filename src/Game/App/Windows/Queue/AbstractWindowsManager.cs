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

    public abstract void AddToQueue(SceneObject window);

    /// <param name="priority">Lower values come first.</param>
    public abstract void AddToQueue(SceneObject window, int priority);

    public abstract void RemoveFromQueue(SceneObject window);

    public abstract void ClearQueueAndDisableCurrentWindow();

    public abstract int GetActiveWindowsCount();

    public abstract int GetQueuedWindowsCount();
}
