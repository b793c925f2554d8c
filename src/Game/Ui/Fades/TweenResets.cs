namespace Brightwin;

/// <summary>What the components that play several widget tweens have in common.</summary>
public static class TweenResets
{
    /// <summary>Plays from the start value to the end value, wherever the tween stands.</summary>
    public static void Replay(this WidgetTween tween)
    {
        tween.PlayForward();
        tween.Reset();
    }

    /// <summary>Ends a fade that is under way at the brighter of its two values, so that it doesn't go on when its object is shown again.</summary>
    public static void CallOff(this TweenAlpha? fade)
    {
        if (fade == null || !fade.Enabled) return;
        fade.Enabled = false;
        fade.ClearFinishCall();
        fade.value = Math.Max(fade.from, fade.to);
    }
}

/// <summary>Plays its tweens anew when it is shown again.</summary>
public class ResetUITweensAfterDisable : Component
{
    public bool clearCallWhenFinished;
    public bool includeChildren = true;
    public bool includeInactiveChildren;

    List<WidgetTween> tweeners = [];
    bool reset = true;

    protected override void OnCreate() =>
        tweeners = includeChildren ? Object.GetAllBelow<WidgetTween>(includeInactiveChildren) : Object.GetAll<WidgetTween>();

    protected override void OnDisable() => reset = false;

    protected override void OnUpdate()
    {
        if (!reset) Reset();
    }

    public void Reset()
    {
        reset = true;
        foreach (var tween in tweeners)
        {
            if (tween == null) continue;
            if (clearCallWhenFinished) tween.ClearFinishCall();
            tween.Replay();
        }
    }

    /// <summary>Hides the object with all tweens at their start.</summary>
    public void DisableSelf()
    {
        Object.SetActive(false);
        foreach (var tween in tweeners)
            if (tween != null) tween.Reset();
    }
}

/// <summary>Puts the tweens on and below its object back to their start when it is hidden, ready to play when it is shown.</summary>
public class OnDisableResetTweens : Component
{
    List<WidgetTween>? tweeners;
    bool needsRefresh;

    protected override void OnDisable()
    {
        if (needsRefresh) tweeners = null;
        needsRefresh = false;
        ResetAndPlay();
    }

    public void ResetAndPlay()
    {
        tweeners ??= Object.GetAllBelow<WidgetTween>(withInactive: true);
        foreach (var tween in tweeners)
        {
            if (tween == null)
            {
                needsRefresh = true;
                continue;
            }
            tween.Reset();
            tween.Enabled = true;
        }
    }
}

/// <summary>Sets tweens back when it is switched off, under the name that older screens use.</summary>
public class OnDisableResetTween : OnDisableResetTweens;
