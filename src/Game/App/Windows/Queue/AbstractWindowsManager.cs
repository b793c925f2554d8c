namespace Brightwin;

/// <summary>The queue of the game's windows as others see it.</summary>
public abstract class AbstractWindowsManager : Component
{
    public static AbstractWindowsManager? Instance => OtherWindowsManager.Instance;

    public abstract void AddToQueue(SceneObject window, int priority);

    public abstract int GetActiveWindowsCount();

    public abstract void ClearQueueAndDisableCurrentWindow();
}
