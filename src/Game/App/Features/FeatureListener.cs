namespace Brightwin;

/// <summary>Those who wait for the answers of one action.</summary>
public sealed class FeatureListener
{
    readonly List<(Delegate Listener, Action<object?> Call)> listeners = [];

    public int listenersCount => listeners.Count;

    /// <summary>An answer of another type reaches the listener as none.</summary>
    public void AddListener<R>(Action<R?> listener) => listeners.Add((listener, answer => listener(answer is R fitting ? fitting : default)));

    public void RemoveListener<R>(Action<R?> listener)
    {
        var at = listeners.FindIndex(l => l.Listener.Equals(listener));
        if (at >= 0) listeners.RemoveAt(at);
    }

    public void RunListeners(object? result)
    {
        foreach (var (_, call) in listeners.ToArray()) call(result);
    }
}
