namespace Brightwin;

/// <summary>Where the game reports what the player does. Each tracker passes on only the events that it has registered.</summary>
public sealed class TrackerManager
{
    static readonly PerGame<TrackerManager> instance = new(() => new TrackerManager());

    readonly List<Tracker> trackers = [];

    public static TrackerManager Instance => instance.Value;

    public IReadOnlyList<Tracker> Trackers => trackers;

    /// <summary>Nothing is reported of a player who is only sampled.</summary>
    public bool IsMuted { get; set; }

    /// <summary>The maker's own devices report only when they are told to.</summary>
    public bool IsReporting => !IsMuted && (!CompanyDevices.CompanyDevice || CompanyDevices.TrackingAllowed);

    public void addTracker(Tracker tracker)
    {
        if (!trackers.Contains(tracker)) trackers.Add(tracker);
    }

    public void track(string eventName, Dictionary<string, object?>? parameters = null)
    {
        if (!IsReporting) return;
        parameters ??= [];
        Tell(tracker => tracker.track(eventName, parameters));
    }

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

    /// <summary>Whoever reports something must not fail with a tracker, nor must the others.</summary>
    void Tell(Action<Tracker> tell)
    {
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
