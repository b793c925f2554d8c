using System.Collections;
using System.Numerics;

namespace Brightwin;

/// <summary>A fly-out that grows out of its edge and goes away after some seconds or at a tap elsewhere.</summary>
public sealed class EventSystemFlyoutCloser : Component
{
    Vector3 originalScale;

    /// <summary>Objects that may be tapped while the fly-out stays.</summary>
    public SceneObject[]? clickExceptionObjects;

    public bool closeOnPointerClick = true;

    /// <summary>What is hidden in the end; empty = this object.</summary>
    public SceneObject? closeTarget;

    public bool tweenOnShow;
    public float showDuration = 0.2f;
    public bool tweenOnClose;
    public float closeAfter = 3;
    public float closeDuration = 0.1f;

    Vector3 Folded => originalScale with { Y = 0 };

    protected override void OnCreate()
    {
        originalScale = Object.LocalScale;
        if (closeTarget == null) closeTarget = Object;
    }

    protected override void OnEnable()
    {
        if (tweenOnShow)
        {
            Object.LocalScale = Folded;
            Object.ScaleTo(originalScale, showDuration);
        }
        StartRoutine(DelayCloseMessage());
    }

    protected override void OnDisable()
    {
        Object.StopTweens();
        Object.LocalScale = originalScale;
        StopAllRoutines();
    }

    protected override void OnUpdate()
    {
        if (Pointer.TouchCount > 0) ProcessInput();
    }

    public void ProcessInput()
    {
        var tapped = Pointer.Selected;
        if (tapped != null && clickExceptionObjects?.Contains(tapped) == true) return;
        if (closeOnPointerClick) closeTarget!.SetActive(false);
    }

    IEnumerator DelayCloseMessage()
    {
        yield return Wait.Seconds(showDuration + closeAfter);
        if (tweenOnClose)
        {
            Object.ScaleTo(Folded, closeDuration);
            yield return Wait.Seconds(closeDuration);
        }
        closeTarget!.SetActive(false);
    }
}
