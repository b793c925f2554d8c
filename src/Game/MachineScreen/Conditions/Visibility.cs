namespace Brightwin;

/// <summary>Shows and hides what lies directly below an object.</summary>
public static class Visibility
{
    public static void SetChildrenActive(this SceneObject parent, bool active, List<SceneObject> except)
    {
        foreach (var child in parent.Children.Except(except).ToArray()) child.SetActive(active);
    }
}
