namespace Brightwin.Engine;

/// <summary>The shared materials of the running game, by name.</summary>
public static class Materials
{
    static readonly PerGame<Dictionary<string, Material>> all = new(() => []);

    /// <summary>The material of that name. Where no file describes one, the name itself says how it draws, such as "additive".</summary>
    public static Material Find(string name)
    {
        if (all.Value.TryGetValue(name, out var known)) return known;
        return all.Value[name] = Resources.Load<MaterialDefinition>("materials/" + name)?.Make() ?? new Material(name);
    }
}
