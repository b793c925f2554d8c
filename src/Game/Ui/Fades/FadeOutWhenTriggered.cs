/*
 * Runs a fade in the order FadeOut, optional delay, FadeOutNow, then Hide, which switches the
 * object off or starts FadeIn. Hide is reached through the tween's finish call, and only if one of
 * those two endings is chosen. Disabling the object cancels a waiting fade and calls off a running
 * one.
 */
namespace Brightwin;

/// <summary>Fades its object out when it is told to; then it is switched off or comes back.</summary>
public class FadeOutWhenTriggered : Component
{
    public float fadeToAlpha;
    public float fadeTime = 1;
    public bool onlyRunOnce;
    public float delay;
    public bool disableWhenComplete = true;
    public bool autoFadeOutOnActivate;
    public bool fadeOutThenFadeBackIn;
    public bool destroyAlphaTweenOnFinish;

    TweenAlpha? tweenAlpha;
    bool ranAlready;

    bool DoesMoreAtEnd => disableWhenComplete || fadeOutThenFadeBackIn;

    protected override void OnEnable()
    {
        if (autoFadeOutOnActivate) FadeOut();
    }

    /// <summary>Forgets a fade that hasn't begun.</summary>
    public void CancelFadeOut() => CancelCalls();

    protected override void OnDisable()
    {
        CancelFadeOut();
        tweenAlpha.CallOff();
    }

    public void FadeOut()
    {
        if (onlyRunOnce && ranAlready) return;
        // A repeated request restarts the delay instead of queueing a second fade.
        CancelCalls();
        if (delay == 0) FadeOutNow();
        else CallLater(nameof(FadeOutNow), delay);
    }

    public void FadeOutNow()
    {
        if (!Object.ActiveSelf) return;

        // Set when the fade begins, so a request cancelled during its delay doesn't count as the
        // only run.
        ranAlready = true;
        if (Get<Widget>() is { } widget) widget.alpha = 0;
        tweenAlpha = TweenAlpha.Begin(Object, fadeTime, fadeToAlpha);
        if (!DoesMoreAtEnd) return;
        // Without a duration there is no finish to wait for, so the ending runs directly.
        if (fadeTime > 0) (tweenAlpha.callWhenFinished, tweenAlpha.eventReceiver) = (nameof(Hide), Object);
        else Hide();
    }

    /// <summary>Lets it fade again even when it runs only once.</summary>
    public void Reset()
    {
        ranAlready = false;
        FadeOut();
    }

    public void Hide()
    {
        // Switching off wins when both endings are chosen.
        if (disableWhenComplete) Object.SetActive(false);
        else if (fadeOutThenFadeBackIn) FadeIn();
        if (destroyAlphaTweenOnFinish && tweenAlpha != null) tweenAlpha.Destroy();
    }

    public void FadeIn()
    {
        if (DoesMoreAtEnd) TweenAlpha.Begin(Object, fadeTime, 1);
    }
}
