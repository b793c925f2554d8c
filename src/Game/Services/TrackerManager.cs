namespace Brightwin;

/// <summary>Where the game reports what the player does.</summary>
public sealed class TrackerManager
{
    static readonly PerGame<TrackerManager> instance = new(() => new TrackerManager());

    public static TrackerManager Instance => instance.Value;

    readonly Dictionary<string, object?> superProperties = [];

    /// <summary>Nothing is reported of a player who is only sampled.</summary>
    public bool IsMuted { get; set; }

    public void track(string eventName, Dictionary<string, object?>? parameters = null)
    {
        if (!IsMuted) Log.Info($"event {eventName} {Json.Serialize(parameters ?? [])} {Json.Serialize(superProperties)}");
    }

    /// <summary>Sets what is sent along with every later event.</summary>
    public void superProperty(string name, object? value) => superProperties[name] = value;

    /// <summary>Sets what is known of the player.</summary>
    public void peopleProperty(string name, object? value) => Log.Info($"player {name} = {Json.TextOf(value)}");
}
