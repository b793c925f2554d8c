namespace Brightwin;

/// <summary>What is done to all children of an object, or to all objects of a list.</summary>
public static class ChildObjects
{
    public static void SetActiveChildren(this SceneObject parent, bool active, List<SceneObject>? except = null) =>
        parent.Children.Except(except ?? []).ToArray().SetActiveAll(active);

    /// <summary>Shows or hides those that still exist.</summary>
    public static void SetActiveAll(this IEnumerable<SceneObject?> objects, bool active)
    {
        foreach (var one in objects)
            if (one != null) one.SetActive(active);
    }
}
