/*
 * Sets the speed of the drill animation and switches the throbbing of the emblem with it: both
 * rise at StartFreeSpin and fall back at FreeSpinContinueClick. The title is separate and appears
 * once, three seconds after Init.
 */
using System.Numerics;

namespace Brightwin;

/// <summary>Machinery on the frame that runs faster during free spins, with an emblem that throbs meanwhile.</summary>
public sealed class VezuRuziReelBorderAnimationControl : BaseMachineReelsBorderAnimationEffects
{
    const float SecondsBeforeTitle = 3;

    public Animator drillAnimation;
    public SceneObject titleGo;
    public TweenScale topScaleTween;
    public float drillAnimationTimeScale = 1.5f, drillAnimationTimeScaleFreeSpin = 6;

    protected override void Init()
    {
        Object.LocalPosition = Vector3.Zero;
        drillAnimation.speed = drillAnimationTimeScale;
        CallLater(nameof(PlayTitleAnimation), SecondsBeforeTitle);
    }

    protected override void StartFreeSpin(Notification notification) => (drillAnimation.speed, topScaleTween.Enabled) = (drillAnimationTimeScaleFreeSpin, true);

    protected override void FreeSpinContinueClick(Notification notification)
    {
        (drillAnimation.speed, topScaleTween.Enabled) = (drillAnimationTimeScale, false);
        // The tween may be switched off in mid-throb, so the scale is put back by hand or the
        // emblem could keep an odd size.
        topScaleTween.Object.LocalScale = Vector3.One;
    }

    void PlayTitleAnimation() => titleGo.SetActive(true);
}
