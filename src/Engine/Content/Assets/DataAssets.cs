namespace Brightwin.Engine;

/// <summary>The data files of this game: plain classes filled once, and shared by all who name them.</summary>
static class DataAssets
{
    static readonly PerGame<Dictionary<string, object>> loaded = new(() => []);
    static readonly PerGame<HashSet<string>> beginning = new(() => []);

    /// <summary>The asset at a path, or null when there is no such data file.</summary>
    public static object? Load(string path)
    {
        if (loaded.Value.TryGetValue(path, out var known)) return known;
        if (Resources.Find(path) is not { } node || !TemplateStore.IsData(node)) return null;

        var faults = new Faults();
        var fields = new FieldReader(new ValueReader(faults), new References(faults), faults);
        var scope = new Scope();
        if (!beginning.Value.Add(path)) throw new ContentError([$"{node.Place}: {path} is like itself"]);
        try
        {
            loaded.Value[path] = fields.Start(Classes.Find(node.Name)!, node, scope);
        }
        finally
        {
            beginning.Value.Remove(path);
        }
        var asset = loaded.Value[path];
        try
        {
            fields.Fill(asset, node, null, scope);
            faults.ThrowIfAny();
        }
        catch
        {
            loaded.Value.Remove(path);
            throw;
        }
        SharedAssets.Add(asset);
        return asset;
    }

    /// <summary>Lets the file be read anew; who holds the old asset keeps it.</summary>
    public static void Forget(string path) => loaded.Value.Remove(path);
}
