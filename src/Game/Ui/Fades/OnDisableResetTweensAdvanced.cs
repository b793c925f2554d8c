namespace Brightwin;

/// <summary>Puts tweens back to their start when its object is hidden, in a chosen direction and without some groups.</summary>
public class OnDisableResetTweensAdvanced : Component
{
    public enum DIRECTION { NONE, FORWARD, REVERSE }

    public bool doRecursively = true;
    public DIRECTION resetTo;

    /// <summary>Shows the start value of tweens that begin after a delay.</summary>
    public bool prewarmStartValues;

    public bool prewarmAtAwake;
    public bool clearCallWhenFinished;
    public List<int> ignoreTheseTweenGroups = [];

    /// <summary>Tweens of this group go back but don't play.</summary>
    public int ignoreEnableTweenGroup;

    List<WidgetTween>? tweeners;

    protected override void OnCreate()
    {
        if (prewarmAtAwake) ResetAndPlay();
    }

    protected override void OnDisable() => ResetAndPlay();

    public void ResetAndPlay()
    {
        tweeners ??= doRecursively ? Object.GetAllBelow<WidgetTween>(withInactive: true) : Object.GetAll<WidgetTween>();
        foreach (var tween in tweeners)
            if (tween != null && !ignoreTheseTweenGroups.Contains(tween.tweenGroup)) Reset(tween);
    }

    void Reset(WidgetTween tween)
    {
        if (resetTo != DIRECTION.NONE) tween.Play(resetTo == DIRECTION.FORWARD);
        tween.Reset();
        if (clearCallWhenFinished) tween.ClearFinishCall();
        if (prewarmStartValues && tween.delay > 0) ShowStart(tween);
        tween.Enabled = tween.tweenGroup == 0 || tween.tweenGroup != ignoreEnableTweenGroup;
    }

    static void ShowStart(WidgetTween tween)
    {
        switch (tween)
        {
            case TweenColor color: color.value = color.from; break;
            case TweenAlpha alpha: alpha.value = alpha.from; break;
            case TweenPosition position: position.Object.LocalPosition = position.from; break;
            case TweenScale scale: scale.value = scale.from; break;
        }
    }
}
