/*
 * Finds a window by its class name, copies it from a prefab at first need, and either shows it at
 * once or hands it to the queue. The copies hang below one kept object, where later calls look
 * first, so a window that still exists there is used again.
 */
namespace Brightwin;

/// <summary>Opens windows by their class.</summary>
public sealed class ConnectionlessPopupManager : MonoSingleton<ConnectionlessPopupManager>
{
    public static T? EnableWindow<T>(int priority, bool queue) where T : Component => EnableWindow(typeof(T).Name, priority, queue) as T;

    public static Component? EnableWindow(string name, int priority, bool queue)
    {
        // Looked up before the queue is used, because this call may first have to make the
        // container that holds the queue.
        if (GetWindow(name) is not { } window) return null;
        if (queue) AbstractWindowsManager.Instance!.AddToQueue(window.Object, priority);
        else window.Object.SetActive(true);
        return window;
    }

    public static T? GetWindow<T>() where T : Component => GetWindow(typeof(T).Name) as T;

    static Component? GetWindow(string name)
    {
        if (Classes.Find(name) is not { } type) return null;
        var container = Instance ?? MakeContainer();
        foreach (var child in container.Object.Children)
            if (child.Get(type) is { } known) return known;
        // A missing prefab gives null, so nothing opens and the caller gets null.
        return Resources.Load<Template>("prefabs/MonolithWindows/" + name)?.Copy(container.Object).Get(type);
    }

    static ConnectionlessPopupManager MakeContainer()
    {
        var made = new SceneObject("Windows");
        made.Keep();
        made.Add<OtherWindowsManager>();
        return made.Add<ConnectionlessPopupManager>();
    }
}
