namespace Brightwin;

/// <summary>Fades its object's panel out while the reels fill the screen.</summary>
public sealed class FadePanelOnFullScreen : Component
{
    const float duration = 0.5f;

    public float normalAlpha = 1;

    /// <summary>Follows only a view in which the reels are hidden.</summary>
    public bool onlyWhenHideReels;

    TweenAlpha? fade;

    protected override void OnCreate() => NotificationCenter.Observe(this, News.OnFullScreenToggle);

    protected override void OnDisable()
    {
        if (fade != null) fade.Enabled = false;
        if (Get<Panel>() is { } panel) panel.alpha = normalAlpha;
    }

    void OnFullScreenToggle(Notification notification)
    {
        var full = notification.Get<bool>(FullScreenManager.screenKey);
        if (full && onlyWhenHideReels && !FullScreenManager.isHidingReels) return;
        if (!Running || Get<Panel>() is null) return;
        fade = TweenAlpha.Begin(Object, duration, full ? 0 : 1);
        fade.from = full ? 1 : 0;
    }
}
