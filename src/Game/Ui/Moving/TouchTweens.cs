namespace Brightwin;

/// <summary>Hides its object as soon as the screen is touched.</summary>
public class DisableOnAnyInput : Component
{
    protected virtual void ProcessInput() => Object.SetActive(false);

    protected override void OnUpdate()
    {
        if (Pointer.TouchCount > 0) ProcessInput();
    }
}

/// <summary>Comes in with its tweens, and leaves the same way when the screen is touched.</summary>
public sealed class TweenOnAnyInput : DisableOnAnyInput
{
    List<WidgetTween> tweeners = [];
    float duration;

    public void ResetAndPlay()
    {
        CancelCalls();
        foreach (var tween in tweeners) tween.Replay();
    }

    protected override void OnCreate()
    {
        tweeners = Object.GetAllBelow<WidgetTween>(withInactive: true);
        duration = tweeners.Select(tween => tween.duration).DefaultIfEmpty().Max();
    }

    protected override void OnEnable() => ResetAndPlay();

    protected override void OnDisable() => CancelCalls();

    protected override void ProcessInput()
    {
        if (IsCallWaiting()) return;
        foreach (var tween in tweeners) tween.PlayBackward();
        CallLater(nameof(Leave), duration);
    }

    void Leave() => Object.SetActive(false);
}

/// <summary>Lets its object grow out of the point that was touched last.</summary>
public sealed class TweenScaleInFromLastTouch : Component
{
    public TweenPosition tweenPosition;
    public TweenScale tweenScale;

    protected override void OnEnable()
    {
        if (AcrossCameras.CameraOf(Object) is { } camera)
        {
            var touched = camera.ScreenToWorld(new(Pointer.LastTouch, 0));
            if (Object.Parent is { } parent) touched = parent.ToLocal(touched);
            tweenPosition.from = touched with { Z = tweenPosition.from.Z };
        }
        tweenPosition.Replay();
        tweenScale.Replay();
    }
}

/// <summary>Lets a tween start from the object that the player has let go.</summary>
public sealed class SetFromTweenTransform : Component
{
    public TweenTransform tween;

    void OnPress(bool isHeld)
    {
        if (!isHeld) tween.from = Object;
    }
}
