using System.Numerics;

namespace Brightwin.Desktop;

/// <summary>A window, canvas window or toast of the content folder, known by the class that it is named after.</summary>
public sealed record ListedWindow(string Path)
{
    const string Windows = "prefabs/MonolithWindows/", CanvasWindows = "prefabs/UGUIMonoliths/", Toasts = "prefabs/Toasts/";

    public string Name => System.IO.Path.GetFileName(Path);

    /// <summary>Folder and name, as tests and pictures are chosen by: "Levels/PlayerLevelUpPopup".</summary>
    public string Title => string.Join('/', Path.Split('/')[^2..]);

    /// <summary>All that a player can see; those that only hold a place in the queue are left out.</summary>
    public static IEnumerable<ListedWindow> All => ContentFolder.Own.Paths
        .Where(path => path.StartsWith(Windows) || path.StartsWith(CanvasWindows) || path.StartsWith(Toasts))
        .Select(path => new ListedWindow(path))
        .Where(window => window.Class?.IsDefined(typeof(ShowsNothingAttribute), inherit: true) != true);

    internal bool IsToast => Path.StartsWith(Toasts);

    Type? Class => Classes.Find(Name);

    internal bool NeedsMachine => Class is { } type && Resources.Load<Template>(Path)?.Original.Get(type) is HasSample { SampleNeedsMachine: true };

    public static ListedWindow? Find(string name) => All.FirstOrDefault(window => window.Name.Equals(name, StringComparison.OrdinalIgnoreCase));

    /// <summary>Whether anything of an object is drawn within the screen.</summary>
    internal static bool IsOnScreen(SceneObject place) => place != null && place.Active && place.GetAllBelow<Widget>().Exists(IsSeen);

    /// <summary>Fills it with its sample and lets it come next; null when it can't be made.</summary>
    internal Component? Show()
    {
        var type = Class ?? throw new ArgumentException($"{Path} has no class of its name");
        if (IsToast) return Fill(ToastNotificationManager.Instance!.prefabsFromFolder.LoadStrictlyTypeNamedPrefab(Name));

        var isCanvas = Path.StartsWith(CanvasWindows);
        var place = isCanvas ? UGUIWindowManager.Instance!.prefabsFromFolder : ConnectionlessPopupManager.Instance!._slotsLoader;
        var window = place.LoadStrictlyTypeNamedPrefab(Name);
        if (window is { Object.ActiveSelf: true }) throw new ArgumentException($"{Name} is on screen before its turn: let it start inactive");
        if (Fill(window) is null) return null;

        const int first = 0;
        if (!isCanvas) return ConnectionlessPopupManager.EnableWindow(Name, first);
        var show = typeof(UGUIWindowManager).GetMethod(nameof(UGUIWindowManager.ShowUGUIMonolith))!.MakeGenericMethod(type);
        return show.Invoke(UGUIWindowManager.Instance, [first]) as Component;
    }

    static Component? Fill(Component? window)
    {
        (window as HasSample)?.FillWithSample();
        return window;
    }

    internal static bool IsSeen(Widget widget)
    {
        const float faintest = 0.2f;
        if (!widget.Running || widget is Label { text: "" } || Camera.Of(widget.Object.Layer) is not { } camera) return false;

        var alpha = widget.alpha;
        for (SceneObject? at = widget.Object; at != null; at = at.Parent) alpha *= at.Get<Panel>()?.alpha ?? 1;
        var middle = widget.Object.Position;
        var hasSize = widget.Object.ToWorld(Vector3.UnitX) != middle;
        return alpha >= faintest && hasSize && camera.WorldToViewport(middle) is { X: >= 0 and <= 1, Y: >= 0 and <= 1 };
    }
}
