namespace Brightwin;

/// <summary>Fades its object's panel out while the reels fill the screen.</summary>
public sealed class FadePanelOnFullScreen : Component
{
    const float duration = 0.5f;

    public float normalAlpha = 1;

    /// <summary>Follows only a view in which the reels are hidden.</summary>
    public bool onlyWhenHideReels;

    TweenAlpha? fade;

    protected override void OnCreate() => NotificationCenter.Observe(this, "OnFullScreenToggle");

    protected override void OnDisable()
    {
        if (fade != null) fade.Enabled = false;
        if (Get<Panel>() is { } panel) panel.alpha = normalAlpha;
    }

    void OnFullScreenToggle(Notification notification)
    {
        var full = notification.Get<bool>(FullScreenManager.screenKey);
        if (full && onlyWhenHideReels && !FullScreenManager.isHidingReels) return;
        if (Running && Get<Panel>() is not null) fade = TweenAlpha.Begin(Object, duration, full ? 0 : 1);
    }
}

/// <summary>Switches objects over while the reels fill the screen.</summary>
public sealed class ToggleActiveOnFullScreen : Component
{
    public List<SceneObject> targets = [];

    /// <summary>Whether they are there in the normal view.</summary>
    public bool startsActive = true;

    /// <summary>Switches everything below them as well.</summary>
    public bool recursiveActive = true;

    /// <summary>Follows only a view in which the reels are hidden.</summary>
    public bool onlyWhenHideReels;

    protected override void OnCreate()
    {
        NotificationCenter.Observe(this, "OnFullScreenToggle");
        Switch(startsActive);
    }

    void OnFullScreenToggle(Notification notification)
    {
        var full = notification.Get<bool>(FullScreenManager.screenKey);
        if (full && onlyWhenHideReels && !FullScreenManager.isHidingReels) return;
        Switch(full != startsActive);
    }

    void Switch(bool active)
    {
        foreach (var target in targets) Switch(target, active);
    }

    void Switch(SceneObject target, bool active)
    {
        if (recursiveActive)
            foreach (var child in target.Children.ToArray()) Switch(child, active);
        target.SetActive(active);
    }
}
