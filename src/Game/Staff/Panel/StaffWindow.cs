namespace Brightwin;

/// <summary>
/// A screen of the staff that covers the game. It stands in the staff's own layer and not in the queue of windows, so it
/// opens over whatever shows, and nothing that opens windows by their name can reach it.
/// </summary>
public abstract class StaffWindow : Component
{
    const int DepthOfWindow = 10;

    static readonly PerGame<List<StaffWindow>> shown = new(() => []);

    Panel body => field ??= Object.GetBelow<Panel>()!;

    /// <summary>The one that the keys are meant for.</summary>
    public static StaffWindow? Topmost => shown.Value.LastOrDefault();

    public bool IsVisible => Object.Active;

    public void Show() => Object.SetActive(true);

    public virtual void Hide() => Object.SetActive(false);

    // F12 opens the panel over any other, whose rows open further ones
    protected override void OnEnable()
    {
        body.depth = (Topmost?.body.depth ?? 0) + DepthOfWindow;
        shown.Value.Add(this);
    }

    protected override void OnDisable() => shown.Value.Remove(this);
}
