namespace Brightwin;

/// <summary>An event that a tracker has sent; the first has the index 1.</summary>
public sealed record TrackedEvent(string eventName, Dictionary<string, object?> properties, int index)
{
    /// <summary>For labels, which colour the name and what it came with.</summary>
    public override string ToString() => $"{index}) [ff0000]{eventName}[-] with: [00ff00]{Json.Serialize(properties).Replace("\",", "\", ")}[-]";
}

/// <summary>Passes the events that it has registered on to one outside service.</summary>
public abstract class Tracker : PluginObserver
{
    const int MaxPerStash = 20;
    const string tag = "Tracker [info]: ";

    /// <summary>The registered events, each with the one property that is passed on, or null for all.</summary>
    readonly Dictionary<string, string?> events = [];

    readonly List<TrackedEvent> stash = [];

    /// <summary>How often each event was passed on; counted only on the maker's own devices.</summary>
    public Dictionary<string, int> EventCounter { get; } = [];

    /// <summary>For staff: writes down what is sent.</summary>
    public bool logging { get; set; }

    /// <summary>True once an event has gone out.</summary>
    public bool IsEventTrackingWorking { get; private set; }

    /// <summary>The latest events that were sent, the newest first.</summary>
    public IReadOnlyList<TrackedEvent> Stash => stash;

    /// <param name="propertyName">The only fact that the tracker wants to know of this event.</param>
    public void AddEvent(string eventName, string? propertyName = null)
    {
        if (events.TryAdd(eventName, propertyName)) EventCounter[eventName] = 0;
    }

    public void AddEvents(IEnumerable<string> eventNames)
    {
        foreach (var name in eventNames) AddEvent(name, name == Events.CURRENT_LEVEL ? "Level" : null);
    }

    /// <summary>The events stay listed.</summary>
    public void ClearCounters()
    {
        foreach (var name in EventCounter.Keys.ToList()) EventCounter[name] = 0;
    }

    public void track(string eventName, Dictionary<string, object?> data)
    {
        if (!events.TryGetValue(eventName, out var property) || (property is not null && !data.ContainsKey(property))) return;

        // a copy, for a tracker may add to it
        trackEvent(eventName, property is null ? new(data) : new() { [property] = Json.TextOf(data[property]) });
        if (CompanyDevices.CompanyDevice) EventCounter[eventName]++;
    }

    public PluginObserverManager.ObserverType getType() => PluginObserverManager.ObserverType.Tracker;

    public virtual string pluginName => GetType().Name;

    public virtual bool isInitialized => true;

    public bool isWorking => IsEventTrackingWorking;

    public string errorMessage => !isInitialized ? "Not initialized!"
        : "Plugin initialized. " + (isWorking ? "Event Tracking is working correctly. " : "Event Tracking is not being used. ");

    public virtual void identify(string userId) { }

    public virtual void superProperty(string propertyName, object? propertyValue) { }

    public virtual void peopleProperty(string propertyName, object? propertyValue) { }

    public virtual void increment(string eventName, string eventValue) { }

    public virtual void peopleIncrement(string eventName, string eventValue) { }

    public virtual void trackCharge(float dollars, NativePurchase purchase) { }

    protected abstract void trackEvent(string eventName, Dictionary<string, object?> data);

    protected void NoteSent(string eventName, Dictionary<string, object?> data)
    {
        IsEventTrackingWorking = true;
        if (logging) Log.Info($"{tag}{pluginName} | EventName: {eventName}");
        stash.Insert(0, new(eventName, data, stash is [var newest, ..] ? newest.index + 1 : 1));
        if (stash.Count > MaxPerStash) stash.RemoveAt(MaxPerStash);
    }
}
