/*
 * Looks up objects by name or tag in the current world's object list, and components by walking
 * down from its root objects, afresh on each call.
 */
namespace Brightwin.Engine;

/// <summary>Searches the running scene. Only active objects are seen.</summary>
public static class Find
{
    public static SceneObject? Object(string name) => World.Current.Objects().FirstOrDefault(o => o.Name == name);

    public static SceneObject? Tagged(string tag) => World.Current.Objects().FirstOrDefault(o => o.Tag == tag);

    public static List<SceneObject> AllTagged(string tag) => World.Current.Objects().Where(o => o.Tag == tag).ToList();

    public static T? One<T>() where T : class
    {
        // A root's whole tree is searched before the next root, so a match deep below the first
        // wins over one directly on the second.
        foreach (var root in World.Current.RootList)
            if (root.GetBelow<T>() is { } found) return found;
        return null;
    }

    public static List<T> All<T>() where T : class
    {
        // A new list for each call, so a caller may add or destroy components while going through
        // it; without a match it is empty, not null.
        var found = new List<T>();
        foreach (var root in World.Current.RootList) found.AddRange(root.GetAllBelow<T>());
        return found;
    }
}
