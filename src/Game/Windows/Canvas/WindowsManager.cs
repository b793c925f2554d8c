namespace Brightwin;

/// <summary>Shows the windows that lie below its object one after another, apart from the main queue.</summary>
public sealed class WindowsManager : Component
{
    static readonly PerGame<WindowsManager?> instance = new((WindowsManager?)null);

    readonly List<SceneObject> queuedWindows = [];

    /// <summary>The one of the scene, or null.</summary>
    public static WindowsManager? Instance
    {
        get
        {
            if (instance.Value == null) instance.Value = Find.One<WindowsManager>();
            return instance.Value;
        }
    }

    public SceneObject[] windows { get; private set; } = [];

    public SceneObject? currentWindow { get; private set; }

    public void AddToQueue(SceneObject window) => queuedWindows.Add(window);

    public int GetActiveWindowsCount() => windows.Count(window => window != null && window.ActiveSelf);

    protected override void OnStart() => windows = [.. Object.Children];

    protected override void OnUpdate()
    {
        if (queuedWindows.Count == 0) return;
        if (queuedWindows[0] != currentWindow)
        {
            currentWindow = queuedWindows[0];
            if (currentWindow != null) currentWindow.SetActive(true);
        }
        if (currentWindow != null && currentWindow.Active) return;
        // it has closed itself, or is gone
        Log.Info("CURRENT WINDOW DEACTIVATED. CLOSING IT.");
        queuedWindows.RemoveAt(0);
        currentWindow = null;
    }
}

/// <summary>A button that queues a window of its scene.</summary>
public sealed class WindowsManagerShowWindow : Component
{
    public SceneObject? window;

    void OnClick()
    {
        if (window != null) AbstractWindowsManager.Instance?.AddToQueue(window);
    }
}
