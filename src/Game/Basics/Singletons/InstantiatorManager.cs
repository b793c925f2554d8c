namespace Brightwin;

/// <summary>Lets code find a component of a scene by an id, or be called when that component has come to life.</summary>
public static class InstantiatorManager
{
    static readonly PerGame<Dictionary<string, Component>> components = new(() => []);
    static readonly PerGame<Dictionary<string, List<Action<Component>>>> callbacks = new(() => []);

    /// <summary>A second one under an id that is taken is destroyed.</summary>
    public static void RegisterInstance(string typeId, Component component)
    {
        if (Living(typeId) is { } known)
        {
            if (known == component) return;
            Log.Warn($"InstantiatorManager: Tried to Register Instance of {typeId} , but instance is already registered !");
            Log.Warn($"InstantiatorManager: Deleting duplicate of {typeId} !");
            component.Object.Destroy();
            return;
        }

        components.Value[typeId] = component;
        // whoever asks from within a callback gets the component as the answer
        if (!callbacks.Value.Remove(typeId, out var waiting)) return;
        foreach (var callback in waiting) callback(component);
    }

    /// <summary>The component, or null; the callback then gets it once, when it registers.</summary>
    public static Component? GetInstanceOfType(string typeId, Action<Component>? callback = null)
    {
        if (Living(typeId) is { } known) return known;
        if (callback is not null) callbacks.Value[typeId] = [.. callbacks.Value.GetValueOrDefault(typeId) ?? [], callback];
        return null;
    }

    static Component? Living(string typeId) => components.Value.GetValueOrDefault(typeId) is { Destroyed: false } known ? known : null;
}
