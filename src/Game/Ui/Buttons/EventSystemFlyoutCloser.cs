using System.Collections;
using System.Numerics;

namespace Brightwin;

/// <summary>Lets a small panel unfold, and closes it after a while or at a tap beside it.</summary>
public sealed class EventSystemFlyoutCloser : Component
{
    /// <summary>Taps on these don't close it.</summary>
    public SceneObject[] clickExceptionObjects = [];

    public bool closeOnPointerClick = true;

    /// <summary>What closes; empty = its own object.</summary>
    public SceneObject? closeTarget;

    public bool tweenOnShow, tweenOnClose;
    public float showDuration = 0.2f, closeDuration = 0.1f;

    /// <summary>Seconds for which it stays open.</summary>
    public float closeAfter = 3;

    Vector3 originalScale;

    public void ProcessInput()
    {
        if (closeOnPointerClick && !clickExceptionObjects.Contains(Pointer.Over)) Close();
    }

    protected override void OnCreate() => originalScale = Object.LocalScale;

    protected override void OnEnable()
    {
        if (tweenOnShow)
        {
            Object.LocalScale = originalScale with { Y = 0 };
            Object.ScaleTo(originalScale, showDuration);
        }
        StartRoutine(DelayCloseMessage());
    }

    protected override void OnUpdate()
    {
        if (Pointer.WasPressed) ProcessInput();
    }

    protected override void OnDisable()
    {
        StopAllRoutines();
        Object.StopTweens();
        Object.LocalScale = originalScale;
    }

    IEnumerator DelayCloseMessage()
    {
        yield return Wait.Seconds(showDuration + closeAfter);
        if (tweenOnClose)
        {
            Object.ScaleTo(originalScale with { Y = 0 }, closeDuration);
            yield return Wait.Seconds(closeDuration);
        }
        Close();
    }

    void Close() => (closeTarget == null ? Object : closeTarget).SetActive(false);
}
