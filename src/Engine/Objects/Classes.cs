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
            foreach (var type in assembly.GetTypes())
                if (!type.IsNested && !type.IsGenericTypeDefinition && type.IsPublic) found.TryAdd(type.Name, type);
        return found;
    }

    // The program's own assemblies, loaded or not, in the order game, machines, others, engine.
    static IEnumerable<Assembly> Assemblies()
    {
        string[] order = ["Brightwin.Game", "Brightwin.Machines"];
        var files = Directory.GetFiles(AppContext.BaseDirectory, "Brightwin*.dll").Select(f => Path.GetFileNameWithoutExtension(f)!);
        return files.Where(f => !f.EndsWith(".Tests"))
            .OrderBy(f => Array.IndexOf(order, f) is var at and >= 0 ? at : f == "Brightwin.Engine" ? 9 : 5)
            .ThenBy(f => f, StringComparer.Ordinal)
            .Select(Assembly.Load)
            .Concat(AppDomain.CurrentDomain.GetAssemblies().Where(a => a.GetName().Name?.EndsWith(".Tests") == true));
    }
}
