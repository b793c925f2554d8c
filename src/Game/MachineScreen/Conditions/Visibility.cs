namespace Brightwin;

/// <summary>How something of the machine screen goes out of sight.</summary>
public enum HideType { HideByAlpha, HideByActive, HideByFadeAlpha }

/// <summary>Shows and hides parts of the machine screen in the way that each of them wants.</summary>
static class Visibility
{
    /// <param name="fades">The object whose alpha runs when it is a fade.</param>
    public static void Set(SceneObject target, SceneObject fades, HideType how, bool visible, float fadeTime)
    {
        switch (how)
        {
            case HideType.HideByActive: target.SetActive(visible); break;
            case HideType.HideByFadeAlpha: TweenAlpha.Begin(fades, fadeTime, visible ? 1 : 0); break;
            case var _ when target.Get<Widget>() is { } widget: widget.alpha = visible ? 1 : 0; break;
            case var _ when target.Get<Panel>() is { } panel: panel.alpha = visible ? 1 : 0; break;
        }
    }
}
