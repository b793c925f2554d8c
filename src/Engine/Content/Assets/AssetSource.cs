namespace Brightwin.Engine;

/// <summary>A place that pictures, atlases and sounds come from; the loader asks all places in turn.</summary>
public abstract class AssetSource
{
    /// <summary>The asset of that type at a path without extension, or null when this place has none. The loader keeps the answer.</summary>
    public abstract object? Load(Type type, string path);

    /// <summary>Loads an asset without holding up the game, or null when this place has none. Asked on the game's thread; what the task does on others may use nothing of the running game.</summary>
    public virtual Task<object?>? LoadAsync(Type type, string path) => Load(type, path) is { } found ? Task.FromResult<object?>(found) : null;

    /// <summary>All paths of that type that this place offers.</summary>
    public virtual IEnumerable<string> Names(Type type) => [];
}
