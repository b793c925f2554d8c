/*
 * Registers itself with App.Tracker when created and stashes the named events for a test to read.
 */
namespace Brightwin.Tests;

/// <summary>A tracker that only listens.</summary>
sealed class HeardEvents : Tracker
{
    public HeardEvents(params string[] names)
    {
        AddEvents(names);
        App.Tracker.addTracker(this);
    }

    protected override void trackEvent(string eventName, Dictionary<string, object?> data) => NoteSent(eventName, data);
}
