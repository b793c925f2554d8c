namespace Brightwin;

/// <summary>A piece of the league's screens that is drawn anew when it comes into view, and after every reply while it is there.</summary>
public abstract class LeaguesView : FrameSkipper
{
    protected abstract void Redraw();

    protected override void OnCreate() => NotificationCenter.Observe(this, nameof(LeaguesNotifyType.OnDataUpdate));

    protected override void OnEnable() => Redraw();

    protected void OnDataUpdate()
    {
        if (Running) Redraw();
    }
}

/// <summary>A popup that belongs to the clubs scene, and lies below the game's own windows.</summary>
public abstract class LeaguesScreenPopup : LeaguesView
{
    public void Open() => Object.SetActive(true);

    public void Close() => Object.SetActive(false);

    protected override void Redraw() { }
}
