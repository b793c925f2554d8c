namespace Brightwin;

/// <summary>A singleton that is looked up in the scene and made when it is missing, except while the game quits.</summary>
public abstract class MonoSingletonSelfGenerating<T> : Component where T : MonoSingletonSelfGenerating<T>, new()
{
    static readonly PerGame<T?> instance = new((T?)null);

    /// <summary>The instance. It is missing only while the game quits, when nothing calls for it any more.</summary>
    public static T Instance
    {
        get
        {
            var known = instance.Value;
            if (known != null || Quitting.HasBegun) return known!;
            known = instance.Value = Search();
            if (known != null) return known;

            var made = new SceneObject(typeof(T).Name + "_(self-generated)").Add<T>();
            instance.Value = made;
            made.OnMade();
            return made;
        }
    }

    /// <summary>True when an instance lives; asking makes none.</summary>
    public static bool Exists => instance.Value != null;

    /// <summary>Runs once for an instance that made itself.</summary>
    protected virtual void OnMade() { }

    /// <summary>The last of those found in the scene; more than one is reported.</summary>
    static T? Search()
    {
        var found = Find.All<T>();
        if (found.Count > 1)
        {
            var lines = found.Select((one, i) => $"\n instances[{i}] = {one.Object.Name}");
            D.LogClientError($"{typeof(T).Name} found: {found.Count} (more details below){string.Concat(lines)}");
        }
        return found.Count == 0 ? null : found[^1];
    }
}
