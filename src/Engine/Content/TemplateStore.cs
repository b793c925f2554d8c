using System.Reflection;

namespace Brightwin.Engine;

/// <summary>The object trees of this game's content files, each built once and then copied.</summary>
static class TemplateStore
{
    static readonly PerGame<Dictionary<string, SceneObject>> trees = new(() => []);
    static readonly PerGame<Dictionary<(Type, string), Template>> templates = new(() => []);
    static readonly PerGame<HashSet<string>> building = new(() => []);

    /// <summary>The template of that type at a path, or null and what stands against it.</summary>
    public static Template? Find(Type type, string path, out string fault)
    {
        fault = "";
        if (templates.Value.TryGetValue((type, path), out var known)) return known;
        if (Resources.Find(path) is not { } node || IsData(node))
        {
            fault = Resources.Find(path) is null ? $"there is no file {path}.xml" : $"{path}.xml is data and no object";
            return null;
        }
        if (type.IsGenericType && !Carries(node, path, type.GetGenericArguments()[0]))
        {
            fault = $"{path}.xml carries no {type.GetGenericArguments()[0].Name}";
            return null;
        }
        const BindingFlags own = BindingFlags.Instance | BindingFlags.NonPublic;
        Func<SceneObject> find = () => Tree(path);
        var template = (Template)Activator.CreateInstance(type, own, null, [find], null)!;
        return templates.Value[(type, path)] = template;
    }

    static SceneObject Tree(string path)
    {
        if (trees.Value.TryGetValue(path, out var known)) return known;
        building.Value.Add(path);
        try
        {
            return trees.Value[path] = TreeBuilder.Build(Resources.Find(path)!, Path.GetFileName(path));
        }
        finally
        {
            building.Value.Remove(path);
        }
    }

    /// <summary>True for files whose root is a plain class.</summary>
    public static bool IsData(ContentNode root) => Classes.Find(root.Name) is { } type && !type.IsAssignableTo(typeof(Component));

    // The root element and the components in it usually tell; a root made by a part has to be built for it, unless that is going on.
    static bool Carries(ContentNode node, string path, Type wanted)
    {
        if (node.Children.Prepend(node).Any(n => Classes.Find(n.Name) is { } type && type.IsAssignableTo(wanted))) return true;
        if (Resources.Folder.Part(node.Name) is null) return false;
        return building.Value.Contains(path) || Tree(path).Get(wanted) is not null;
    }

    /// <summary>Drops the trees; templates that somebody holds get theirs built anew.</summary>
    public static void Forget() => trees.Value.Clear();

    public static void Forget(string path) => trees.Value.Remove(path);
}
