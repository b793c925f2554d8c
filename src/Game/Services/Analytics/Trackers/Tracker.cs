namespace Brightwin;

/// <summary>An event that a tracker has sent; the first has the index 1.</summary>
public sealed record TrackedEvent(string eventName, Dictionary<string, object?> properties, int index);

/// <summary>Passes the events that it has registered on to one outside service.</summary>
public abstract class Tracker
{
    const int MaxPerStash = 20;

    /// <summary>The registered events, each with the one property that is passed on, or null for all.</summary>
    readonly Dictionary<string, string?> events = [];

    readonly List<TrackedEvent> stash = [];

    /// <summary>How often each event was passed on; counted only on the maker's own devices.</summary>
    public Dictionary<string, int> EventCounter { get; } = [];

    /// <summary>The latest events that were sent, the newest first.</summary>
    public IReadOnlyList<TrackedEvent> Stash => stash;

    public void AddEvent(string eventName, string? propertyName = null)
    {
        if (events.TryAdd(eventName, propertyName)) EventCounter[eventName] = 0;
    }

    public void AddEvents(IEnumerable<string> eventNames)
    {
        foreach (var name in eventNames) AddEvent(name);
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

    public virtual void identify(string userId) { }

    public virtual void superProperty(string propertyName, object? propertyValue) { }

    public virtual void trackCharge(float dollars, NativePurchase purchase) { }

    protected abstract void trackEvent(string eventName, Dictionary<string, object?> data);

    protected void NoteSent(string eventName, Dictionary<string, object?> data)
    {
        stash.Insert(0, new(eventName, data, stash is [var newest, ..] ? newest.index + 1 : 1));
        if (stash.Count > MaxPerStash) stash.RemoveAt(MaxPerStash);
    }
}
