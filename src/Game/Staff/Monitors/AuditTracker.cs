namespace Brightwin;

/// <summary>How often each analytics tracker has been given each event; it shows while the game goes on.</summary>
public sealed class AuditTracker : StaffWindow
{
    public Template<AuditTrackerColumn> columnPrefab;
    public UIGrid grid;
    public ScrollPanel scroll;
    public Label hint;

    protected override void OnStart()
    {
        foreach (var tracker in App.Tracker.Trackers) columnPrefab.Copy(grid.Object).Setup(tracker);
        grid.Reposition();
        scroll.ResetPosition();
    }

    // the page that changes it also opens over this window
    protected override void OnUpdate() => hint.Object.SetActive(!App.Tracker.IsReporting);
}

/// <summary>How one tracker fares, and its events, those that came most often first.</summary>
public sealed class AuditTrackerColumn : FrameSkipper
{
    Tracker tracker;

    public Label caption, status, events, counts;

    public void Setup(Tracker shown)
    {
        tracker = shown;
        (Object.Name, caption.text) = (tracker.GetType().Name, tracker.GetType().Name);
        UpdateLogic();
    }

    protected override void UpdateLogic()
    {
        status.text = tracker.errorMessage;
        var rows = tracker.EventCounter.OrderByDescending(one => one.Value).ToList();
        events.text = string.Join('\n', rows.Select(row => row.Value != 0 ? $"<color=#00FF00>{row.Key}</color>" : row.Key));
        counts.text = string.Join('\n', rows.Select(row => row.Value));
    }

    void Clear()
    {
        tracker.ClearCounters();
        UpdateLogic();
    }
}
