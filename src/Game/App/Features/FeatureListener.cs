namespace Brightwin;

/// <summary>Who hears the answers of one action of a feature's manager. Each gets them in the type it asks for.</summary>
public sealed class FeatureListener
{
    readonly List<(Delegate Listener, Action<object?> Wrapper)> listeners = [];

    public int listenersCount => listeners.Count;

    /// <param name="listener">Gets the default where the answer is of another type.</param>
    public void AddListener<T>(Action<T?> listener) => listeners.Add((listener, result => listener(result is T typed ? typed : default)));

    public void RemoveListener(Delegate listener)
    {
        var place = listeners.FindIndex(one => one.Listener == listener);
        if (place >= 0) listeners.RemoveAt(place);
    }

    /// <summary>Tells all, in the order in which they joined; one that fails is logged.</summary>
    public void RunListeners(object? result)
    {
        foreach (var (listener, wrapper) in listeners.ToArray())
        {
            try
            {
                wrapper(result);
            }
            catch (Exception e)
            {
                Log.Exception(e, $"{listener.Method.DeclaringType?.Name}.{listener.Method.Name}");
            }
        }
    }
}
