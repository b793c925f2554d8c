namespace Brightwin;

/// <summary>Fades its object, and if wanted all below it, while the reels fill the screen.</summary>
public sealed class SetAlphaOnFullScreen : Component
{
    public float normalAlpha = 1;
    public float fullscreenAlpha;

    /// <summary>Without it the alpha changes at once.</summary>
    public bool tween = true;

    public float duration = 0.5f;
    public bool doRecursively;

    /// <summary>Follows only a view in which the reels are hidden.</summary>
    public bool onlyWhenHideReels;

    /// <summary>Objects with an alpha of their own in the normal view.</summary>
    public List<AlphaPair> alphaOverrides = [];

    /// <summary>Objects that stay as they are, with all below them.</summary>
    public List<SceneObject> ignoreHierarchy = [];

    public sealed class AlphaPair
    {
        public float alphaValue = 1;
        public SceneObject go;
    }

    protected override void OnCreate() => NotificationCenter.Observe(this, News.OnFullScreenToggle);

    void OnFullScreenToggle(Notification notification)
    {
        var full = notification.Get<bool>(FullScreenManager.screenKey);
        if (full && onlyWhenHideReels && !FullScreenManager.isHidingReels) return;
        Apply(Object, full);
    }

    void Apply(SceneObject target, bool full)
    {
        if (ignoreHierarchy.Contains(target)) return;

        var alpha = full ? fullscreenAlpha : alphaOverrides.Find(pair => pair.go == target)?.alphaValue ?? normalAlpha;
        if (target.Get<Panel>() is not null || target.Get<Widget>() is not null) TweenAlpha.Begin(target, tween ? duration : 0, alpha);
        else if (target.Get<Renderer>() is { } renderer) renderer.Enabled = !full;

        if (!doRecursively) return;
        foreach (var child in target.Children.ToArray()) Apply(child, full);
    }
}
