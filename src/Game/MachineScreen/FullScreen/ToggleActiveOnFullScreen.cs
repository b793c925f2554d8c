namespace Brightwin;

/// <summary>Switches objects over while the reels fill the screen.</summary>
public sealed class ToggleActiveOnFullScreen : Component
{
    public List<SceneObject> targets = [];

    /// <summary>What they are in the normal view.</summary>
    public bool startsActive = true;

    /// <summary>Switches all that lies below them, too.</summary>
    public bool recursiveActive = true;

    /// <summary>Follows only a view in which the reels are hidden.</summary>
    public bool onlyWhenHideReels;

    protected override void OnCreate()
    {
        NotificationCenter.Observe(this, News.OnFullScreenToggle);
        SetTargets(startsActive);
    }

    void OnFullScreenToggle(Notification notification)
    {
        var full = notification.Get<bool>(FullScreenManager.screenKey);
        if (full && onlyWhenHideReels && !FullScreenManager.isHidingReels) return;
        SetTargets(full != startsActive);
    }

    void SetTargets(bool active)
    {
        foreach (var target in targets) SetActive(target, active);
    }

    void SetActive(SceneObject target, bool active)
    {
        target.SetActive(active);
        if (!recursiveActive) return;
        foreach (var child in target.Children.ToArray()) SetActive(child, active);
    }
}
