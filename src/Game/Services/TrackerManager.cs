namespace Brightwin;

/// <summary>Where the game reports what the player does.</summary>
public sealed class TrackerManager
{
    static readonly PerGame<TrackerManager> instance = new(() => new TrackerManager());

    public static TrackerManager Instance => instance.Value;

    public void track(string eventName, Dictionary<string, object?>? parameters = null) =>
        Log.Info($"event {eventName} {Json.Serialize(parameters ?? [])}");
}
