/*
 * Two independent behaviours follow the spin notifications, one fading a sprite by tween, the
 * other switching a label at once.
 */
namespace Brightwin;

/// <summary>Fades its object's sprite out while the reels turn.</summary>
public sealed class ToggleSpriteOnSpin : Component
{
    /// <summary>
    /// A duration despite its name, handed to TweenAlpha as seconds: a greater value fades more
    /// slowly.
    /// </summary>
    public float fadeInSpeed = 0.7f;
    public float fadeOutSpeed = 0.3f;

    float originalAlpha = 1;

    protected override void OnStart()
    {
        // Read before the first fade, so that a sprite at 0.6 returns to 0.6 and not to 1.
        if (Get<Sprite>() is { } sprite) originalAlpha = sprite.alpha;
        NotificationCenter.Observe(this, "OnSpinStarted", "OnSpinEnded");
    }

    void OnSpinStarted() => TweenAlpha.Begin(Object, fadeOutSpeed, 0);

    void OnSpinEnded() => TweenAlpha.Begin(Object, fadeInSpeed, originalAlpha);
}

/// <summary>Shows its object's label while the reels turn, while they stand, or both.</summary>
public sealed class ToggleLabelOnSpin : Component
{
    public bool visibleWhenSpinning = true;
    public bool visibleWhenNormal = true;

    protected override void OnStart() => NotificationCenter.Observe(this, "OnSpinStarted", "OnSpinEnded");

    /// <summary>
    /// Takes the state from the reels themselves, without waiting for a notification; no
    /// ReelsManager counts as standing still.
    /// </summary>
    protected override void OnEnable() => SetShown(ReelsManager.Instance is { spinState: not ReelsManager.SpinState.Idle });

    void OnSpinStarted() => SetShown(true);

    void OnSpinEnded() => SetShown(false);

    void SetShown(bool spinning)
    {
        if (Get<Label>() is { } label) label.Enabled = spinning ? visibleWhenSpinning : visibleWhenNormal;
    }
}
