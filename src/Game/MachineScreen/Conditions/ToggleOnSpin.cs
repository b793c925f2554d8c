/*
 * Both components listen for the start and end of a spin: one fades a sprite by tweening its
 * alpha, the other switches a label on or off by two flags.
 */
namespace Brightwin;

/// <summary>Fades its sprite out while the reels turn.</summary>
public sealed class ToggleSpriteOnSpin : Component
{
    public Sprite sprite;
    public float fadeInSpeed = 0.7f, fadeOutSpeed = 0.3f;

    float originalAlpha;

    protected override void OnStart()
    {
        NotificationCenter.Observe(this, News.OnSpinStarted, News.OnSpinEnded);
        // Read once here, so a sprite that starts at 0.6 fades back to 0.6 and not to 1.
        originalAlpha = sprite.alpha;
    }

    void OnSpinStarted() => TweenAlpha.Begin(sprite.Object, fadeOutSpeed, 0);

    void OnSpinEnded() => TweenAlpha.Begin(sprite.Object, fadeInSpeed, originalAlpha);
}

/// <summary>Shows its label only while the reels turn, or only while they rest.</summary>
public sealed class ToggleLabelOnSpin : Component
{
    public Label label;
    public bool visibleWhenSpinning = true, visibleWhenNormal = true;

    protected override void OnStart() => NotificationCenter.Observe(this, News.OnSpinStarted, News.OnSpinEnded);

    /// <summary>
    /// The object may be enabled in mid-spin, after the start was posted; with no reels manager it
    /// counts as resting.
    /// </summary>
    protected override void OnEnable() => Show(ReelsManager.Instance is { spinState: not ReelsManager.SpinState.Idle });

    void OnSpinStarted() => Show(true);

    void OnSpinEnded() => Show(false);

    void Show(bool spinning) => label.Enabled = spinning ? visibleWhenSpinning : visibleWhenNormal;
}
