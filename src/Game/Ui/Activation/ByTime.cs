using System.Collections;

namespace Brightwin;

/// <summary>Shows objects one after another, from the start whenever it is shown.</summary>
public sealed class ActivateSequence : Component
{
    public SceneObject[] gameObjects = [];
    public float interval = 0.3f, delay;
    public bool deactivateSelfWhenFinished;

    protected override void OnEnable()
    {
        gameObjects.SetActiveAll(false);
        StartRoutine(ShowInTurn());
    }

    protected override void OnDisable()
    {
        StopAllRoutines();
        gameObjects.SetActiveAll(false);
    }

    IEnumerator ShowInTurn()
    {
        if (delay > 0) yield return Wait.Seconds(delay);
        foreach (var next in gameObjects)
        {
            yield return Wait.Seconds(interval);
            next.SetActive(true);
        }
        if (deactivateSelfWhenFinished) Object.SetActive(false);
    }
}

/// <summary>Hides its object some seconds after it was shown.</summary>
public sealed class DisableSelfTimer : Component
{
    public float time;

    protected override void OnEnable()
    {
        CancelCalls();
        CallLater(nameof(DisableSelfDelayed), time);
    }

    void DisableSelfDelayed() => Object.SetActive(false);
}

/// <summary>Hides an object when the longest tween on and below its own has had its time.</summary>
public class HideSelfAfterTweens : Component
{
    /// <summary>Least seconds.</summary>
    public float duration = 1;

    /// <summary>Empty = its own object.</summary>
    public SceneObject? objectToDisable;

    public virtual void HideSelf() => close();

    public void close() => (objectToDisable == null ? Object : objectToDisable).SetActive(false);

    protected override void OnCreate()
    {
        foreach (var tween in Object.GetAllBelow<WidgetTween>()) duration = Math.Max(duration, tween.duration);
    }

    protected override void OnEnable()
    {
        CancelCalls();
        CallLater(nameof(HideSelf), duration);
    }
}

/// <summary>Hides its object when its tween has faded it out.</summary>
public sealed class DisableOnAlphaTweenFadeOut : Component
{
    const float Invisible = 0.1f;

    public TweenAlpha theTween;

    protected override void OnCreate() => theTween.OnFinished.Add(OnTweenEnd);

    void OnTweenEnd()
    {
        if (theTween.value < Invisible) Object.SetActive(false);
    }
}
