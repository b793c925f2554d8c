namespace Brightwin.Engine;

/// <summary>Everything that the game loads by path: built from content files or taken from the asset sources.</summary>
public static class Resources
{
    static readonly PerGame<List<AssetSource>> sources = new(() => []);
    static readonly PerGame<Dictionary<(Type, string), object?>> loaded = new(() => []);

    /// <summary>Asked in this order for pictures, atlases and sounds.</summary>
    public static List<AssetSource> Sources => sources.Value;

    /// <summary>The shared asset of that type at a path without extension, or null when there is none.</summary>
    public static T? Load<T>(string path) where T : class
    {
        if (loaded.Value.TryGetValue((typeof(T), path), out var known)) return (T?)known;
        object? found = null;
        foreach (var source in Sources)
        {
            found = source.Load(typeof(T), path);
            if (found is not null) break;
        }
        loaded.Value[(typeof(T), path)] = found;
        return (T?)found;
    }
}
