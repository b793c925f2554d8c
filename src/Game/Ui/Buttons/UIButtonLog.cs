namespace Brightwin;

/// <summary>A button that the trackers know by name.</summary>
public sealed class UIButtonLog : Button
{
    protected override void Initialize()
    {
        base.Initialize();
        UIButtonLogManager.Register(this);
    }
}

/// <summary>Registers an event for each of these buttons, also for those that were there before the tracker.</summary>
public static class UIButtonLogManager
{
    public const string EVENT_PREFIX = "UIButtonLog_";

    static readonly PerGame<List<string>> preRegistration = new(() => []);
    static readonly PerGame<Tracker?> tracker = new((Tracker?)null);

    public static void Init(Tracker with)
    {
        tracker.Value = with;
        with.AddEvents(preRegistration.Value);
        preRegistration.Value.Clear();
    }

    public static void Register(UIButtonLog button)
    {
        if (tracker.Value is { } known) known.AddEvent(EVENT_PREFIX + button.Name);
        else preRegistration.Value.Add(EVENT_PREFIX + button.Name);
    }
}
