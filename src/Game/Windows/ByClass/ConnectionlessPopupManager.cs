namespace Brightwin;

/// <summary>Opens windows by their class: each is a template of that name, made when it is first asked for. Those on a canvas have a folder and a queue of their own.</summary>
public sealed class ConnectionlessPopupManager : MonoSingleton<ConnectionlessPopupManager>
{
    static readonly PerGame<bool> unwatched = new(false);

    /// <summary>The folder with the windows.</summary>
    public PrefabsFromFolder _slotsLoader;

    /// <summary>Nobody looks at this game, as when it is sampled: no window is made.</summary>
    public static bool Unwatched { get => unwatched.Value; set => unwatched.Value = value; }

    static ConnectionlessPopupManager? Opener
    {
        get
        {
            if (Unwatched) return null;
            if (Ruvoveda.Instance is null) D.LogClientError("Ruvoveda is missing");
            return Instance;
        }
    }

    /// <summary>Opens a window, in its turn or at once. Null when it can't be made.</summary>
    /// <param name="priority">Rank in the queue: lower values come first.</param>
    public static T? EnableWindow<T>(int priority = WindowAttributes.DefaultPriorityIndex, bool queue = true) where T : Component =>
        !Unwatched && UGUIWindowManager.Instance is { } canvas && canvas.Holds<T>() ? canvas.ShowUGUIMonolith<T>(priority) : EnableWindow(typeof(T).Name, priority, queue) as T;

    public static Component? EnableWindow(string windowName, int priority = WindowAttributes.DefaultPriorityIndex, bool queue = true)
    {
        if (Opener?.DoGetWindow(windowName) is not { } window) return null;
        if (!queue) window.Object.SetActive(true);
        else if (AbstractWindowsManager.Instance is { } turns) turns.AddToQueue(window.Object, priority);
        return window;
    }

    /// <summary>
    /// Opens a window once for each call, for rewards and news that may come while the one before still shows. It is
    /// set up when its turn has come.
    /// </summary>
    public static void EnableWindowInTurn<T>(int priority, Action<T> setUp, bool unasked = false) where T : Component
    {
        if (GetWindow<T>() is { } window) AbstractWindowsManager.Instance?.AddTurn(window.Object, priority, () => setUp(window), unasked);
    }

    /// <summary>Finds or makes a window without showing it.</summary>
    public static T? GetWindow<T>() where T : Component => Opener?.DoGetWindow(typeof(T).Name) as T;

    Component? DoGetWindow(string windowName)
    {
        if (Classes.Find(windowName) is not { } type)
        {
            D.LogClientError($"There is no class {windowName}, which the window of that name needs.");
            return null;
        }
        return _slotsLoader.FindStricklyTypeNamedPrefab(type) ?? LoadPrefab(windowName);
    }

    Component? LoadPrefab(string name)
    {
        if ((_slotsLoader.TemplateOf(name) ?? MachineTypeAssetsManager.GetMachineTypeAsset<Template>(name)) is { } template)
            return _slotsLoader.LoadStrictlyTypeNamedPrefab(template, name);
        D.LogClientError($"There is no window {name}: it takes a file {name}.xml in a folder of prefabs/MonolithWindows, with a component {name} in it.");
        return null;
    }
}
