namespace Brightwin;

/// <summary>The three ways in which the behaviours of the machine screen hide something.</summary>
public enum HideType { HideByAlpha, HideByActive, HideByFadeAlpha }

public static class Visibility
{
    /// <summary>Shows or hides an object.</summary>
    /// <param name="fadeTime">Seconds of a fade.</param>
    public static void SetVisible(this SceneObject target, bool visible, HideType how, float fadeTime)
    {
        if (how == HideType.HideByActive) target.SetActive(visible);
        else TweenAlpha.Begin(target, how == HideType.HideByFadeAlpha ? fadeTime : 0, visible ? 1 : 0);
    }

    public static void SetChildrenActive(this SceneObject parent, bool active, List<SceneObject> except)
    {
        foreach (var child in parent.Children.Except(except).ToArray()) child.SetActive(active);
    }
}
