namespace Brightwin;

/// <summary>Where the game reports what the player does. Each tracker passes on only the events that it has registered.</summary>
public sealed class TrackerManager
{
    const int MostEarly = 100;

    static readonly PerGame<TrackerManager> instance = new(() => new TrackerManager());

    readonly List<Tracker> trackers = [];

    /// <summary>What was told before there were trackers: the server may answer in the first frames.</summary>
    readonly Queue<Action<Tracker>> early = [];

    /// <summary>Events that wait for <see cref="flush"/>; each has its name among its properties.</summary>
    readonly Queue<Dictionary<string, object?>> cachedEvents = [];

    public static TrackerManager Instance => instance.Value;

    public IReadOnlyList<Tracker> Trackers => trackers;

    /// <summary>Nothing is reported of a player who is only sampled.</summary>
    public bool IsMuted { get; set; }

    /// <summary>The maker's own devices report only when they are told to.</summary>
    public bool IsReporting => !IsMuted && (!CompanyDevices.CompanyDevice || CompanyDevices.TrackingAllowed);

    public void addTracker(Tracker tracker)
    {
        if (trackers.Contains(tracker)) return;
        trackers.Add(tracker);
        PluginObserverManager.Instance.AddObserver(tracker);
    }

    /// <summary>Once all trackers have joined, they hear what was told before.</summary>
    public void TellEarly()
    {
        while (early.TryDequeue(out var tell)) Tell(tell);
    }

    /// <param name="cacheEvent">Holds the event back until the server knows the player.</param>
    public void track(string eventName, Dictionary<string, object?>? data = null, bool cacheEvent = false)
    {
        if (!IsReporting) return;
        data ??= [];
        if (cacheEvent) cachedEvents.Enqueue(new(data) { ["eventName"] = eventName });
        else Tell(tracker => tracker.track(eventName, data));
    }

    public void track(string eventName, string propertyName, object? propertyValue) => track(eventName, new() { [propertyName] = propertyValue });

    /// <summary>Sends what was held back, one event a task.</summary>
    public void flush()
    {
        if (cachedEvents.Count > 0) GameThreadingHandler.Instance.Execute(_ => SendOldest());
    }

    /// <summary>Drops what was held back.</summary>
    public void clearCache() => cachedEvents.Clear();

    /// <summary>Reports money that was paid.</summary>
    public void trackCharge(float dollars, NativePurchase purchase)
    {
        if (!IsReporting) return;
        Tell(tracker => tracker.trackCharge(dollars, purchase));
    }

    public void identify(string userId) => Tell(tracker => tracker.identify(userId));

    /// <summary>Sets what is known of the player, for all later events.</summary>
    public void superProperty(string name, object? value)
    {
        if (!IsMuted) Tell(tracker => tracker.superProperty(name, value));
    }

    /// <summary>Sets what is known of the player, for services that keep a page for each.</summary>
    public void peopleProperty(string name, object? value)
    {
        if (!IsMuted) Tell(tracker => tracker.peopleProperty(name, value));
    }

    /// <summary>Adds to a figure that the services keep.</summary>
    public void increment(string eventName, string eventValue)
    {
        if (!IsMuted) Tell(tracker => tracker.increment(eventName, eventValue));
    }

    /// <summary>Adds to a figure on the player's page.</summary>
    public void peopleIncrement(string eventName, string eventValue)
    {
        if (!IsMuted) Tell(tracker => tracker.peopleIncrement(eventName, eventValue));
    }

    void SendOldest()
    {
        if (!cachedEvents.TryDequeue(out var data)) return;
        var eventName = Json.TextOf(data["eventName"]);
        Log.Info($"Held back until now: {eventName}");
        Tell(tracker => tracker.track(eventName, data));
        flush();
    }

    /// <summary>Whoever reports something must not fail with a tracker, nor must the others.</summary>
    void Tell(Action<Tracker> tell)
    {
        if (trackers.Count == 0 && early.Count < MostEarly) early.Enqueue(tell);
        foreach (var tracker in trackers)
        {
            try
            {
                tell(tracker);
            }
            catch (Exception e)
            {
                Log.Exception(e, tracker.GetType().Name);
            }
        }
    }
}
