namespace Brightwin;

/// <summary>The two ways in which a screen can be laid out.</summary>
public enum UISavedLayoutType { Landscape, Portrait }

/// <summary>Watches the shape of the screen and announces when another layout fits it.</summary>
public sealed class UISavedLayoutsManager : MonoSingleton<UISavedLayoutsManager>
{
    static readonly PerGame<UISavedLayoutType> current = new(UISavedLayoutType.Landscape);
    static readonly PerGame<Event> changed = new(() => new Event());

    int lastScreenSizeX, lastScreenSizeY;

    public static UISavedLayoutType currentLayoutType => current.Value;

    /// <summary>Raised when another layout fits, and when the screen has got another size.</summary>
    public static Event OnLayoutChanged => changed.Value;

    /// <summary>Called when another layout fits; there is room for one listener.</summary>
    public Action? OnLayoutChangedAction { get; set; }

    /// <summary>Goes on to the other layout, for whoever wants to look at it on this screen.</summary>
    public void ToggleLayouts() => SetLayout(current.Value == UISavedLayoutType.Landscape ? UISavedLayoutType.Portrait : UISavedLayoutType.Landscape);

    internal static void TrackLayout(SlotsEngine engine, SlotMachine machine)
    {
        if (TrackerManager.Instance.IsReporting) TrackerManager.Instance.track("Play " + currentLayoutType, new() { ["Amount"] = 1 });
    }

    public void SetLayout(UISavedLayoutType type)
    {
        current.Value = type;
        OnLayoutChanged.Raise();
        OnLayoutChangedAction?.Invoke();
    }

    protected override void OnStart() => CheckAspect();

    protected override void OnUpdate() => CheckAspect();

    void CheckAspect()
    {
        if (Screen.Width == lastScreenSizeX && Screen.Height == lastScreenSizeY) return;
        (lastScreenSizeX, lastScreenSizeY) = (Screen.Width, Screen.Height);
        SetLayout(Screen.Width < Screen.Height ? UISavedLayoutType.Portrait : UISavedLayoutType.Landscape);
    }
}
