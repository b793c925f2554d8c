namespace Brightwin;

/// <summary>What is done to all children of an object, or to all objects of a list.</summary>
public static class ChildObjects
{
    public static void SetActiveChildren(this SceneObject parent, bool active, List<SceneObject>? except = null) =>
        parent.Children.Except(except ?? []).ToArray().SetActiveAll(active);

    /// <summary>They go at the end of the frame.</summary>
    public static void DestroyChildren(this SceneObject parent)
    {
        foreach (var child in parent.Children.ToArray()) child.Destroy();
    }

    public static void DestroyChildrenImmediate(this SceneObject parent)
    {
        foreach (var child in parent.Children.ToArray()) child.DestroyNow();
    }

    /// <summary>All that lies below an object, at any depth.</summary>
    public static int GetChildCountRecursively(this SceneObject parent) => parent.Children.Sum(child => 1 + child.GetChildCountRecursively());

    /// <summary>Shows or hides those that still exist.</summary>
    public static void SetActiveAll(this IEnumerable<SceneObject?> objects, bool active)
    {
        foreach (var one in objects)
            if (one != null) one.SetActive(active);
    }
}
