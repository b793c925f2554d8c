namespace Brightwin;

/// <summary>One announcement on the bus.</summary>
public sealed record Notification(Component? sender, string name, Dictionary<string, object?>? data = null)
{
    /// <summary>A value of the payload, or the default when it is missing or of another type.</summary>
    public T? Get<T>(string key) => data is not null && data.TryGetValue(key, out var value) && value is T typed ? typed : default;
}
