using System.Reflection;

namespace Brightwin.Engine;

/// <summary>Finds classes by their simple name: the game's first, then all others.</summary>
public static class Classes
{
    static readonly Lazy<Dictionary<string, Type>> all = new(Read);

    public static IReadOnlyDictionary<string, Type> All => all.Value;

    public static Type? Find(string name) => all.Value.GetValueOrDefault(name);

    static Dictionary<string, Type> Read()
    {
        var found = new Dictionary<string, Type>();
        foreach (var assembly in Assemblies())
            foreach (var type in assembly.GetExportedTypes())
                if (!type.IsNested && !type.IsGenericTypeDefinition) found.TryAdd(type.Name, type);
        return found;
    }

    // where two have the same name, the game's class goes before the engine's
    static readonly string[] own = ["Brightwin.Game", "Brightwin.Machines", "Brightwin", "Brightwin.Painting", "Brightwin.Platform", "Brightwin.Engine"];

    /// <summary>The program's own assemblies, loaded or not. Published, all of them lie in one file; a test has only those that it needs.</summary>
    static IEnumerable<Assembly> Assemblies()
    {
        var present = own.Where(name => File.Exists(Path.Combine(AppContext.BaseDirectory, name + ".dll"))).ToArray();
        return (present.Length > 0 ? present : own).Select(Assembly.Load)
            .Concat(AppDomain.CurrentDomain.GetAssemblies().Where(a => a.GetName().Name?.EndsWith(".Tests") == true));
    }
}
