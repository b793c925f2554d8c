using System.Numerics;

namespace Brightwin.Engine;

/// <summary>Shakes its object and puts it back where it was.</summary>
public sealed class @shake : Component
{
    public bool shakePosition;

    /// <summary>Strength on each axis of the position shake of <see cref="ShakeNow"/>.</summary>
    public Vector3 positionMagnitude;

    public SceneObject? positionEventReceiver;
    public string positionCallWhenFinished = "";

    public bool shakeRotate;

    /// <summary>Strength on each axis of both rotation shakes, in degrees.</summary>
    public Vector3 rotationMagnitude;

    public SceneObject? rotationEventReceiver;
    public string rotationCallWhenFinished = "";

    public bool shakeOnEnable = true;

    /// <summary>Rounds of <see cref="Shake"/>.</summary>
    public int iterations = 1;

    /// <summary>Seconds of one round of <see cref="Shake"/>.</summary>
    public float duration = 1;

    /// <summary>Seconds before <see cref="Shake"/> begins, unless they are drawn at random.</summary>
    public float startDelay = 1;

    public bool randomDelay;
    public Vector2 minMaxDelay = new(12, 35);

    /// <summary>Seconds of <see cref="ShakeNow"/>.</summary>
    public float shakeNowDuration = 2;

    public Vector3 initialPosition { get; set; }

    public Vector3 initialRotation { get; set; }

    Tween? turning, moving;

    public bool isShaking => turning is { IsOver: false } || moving is { IsOver: false };

    protected override void OnEnable()
    {
        // it may be shown in the middle of a shake
        if (!isShaking) setInitialValues();
        if (shakeOnEnable) Shake();
    }

    protected override void OnDisable()
    {
        if (isShaking) Stop();
    }

    /// <summary>Takes the present place and turn as those to come back to.</summary>
    public void setInitialValues() => (initialPosition, initialRotation) = (Object.LocalPosition, Object.LocalRotation);

    /// <summary>Shakes after the delay, dying away, as many rounds as are set.</summary>
    public void Shake()
    {
        FindRest();
        if (shakeRotate) turning = Begin(Object.ShakeRotation(rotationMagnitude, duration, 100, 100), EndRotation);
        if (shakePosition) moving = Begin(Object.ShakePosition(new(10), duration, 100, 100, snapping: true), EndPosition);

        Tween Begin(Tween tween, Action end) => tween.Delay(StartDelay()).Loop(Math.Max(1, iterations)).Then(end);
    }

    /// <summary>Shakes at once at full strength.</summary>
    public void ShakeNow()
    {
        FindRest();
        if (shakeRotate) turning = Object.ShakeRotation(rotationMagnitude, shakeNowDuration, 50, 100, fadeOut: false).Then(EndRotation);
        if (shakePosition) moving = Object.ShakePosition(positionMagnitude, shakeNowDuration, 150, 90, snapping: true, fadeOut: false).Then(EndPosition);
    }

    public void Stop()
    {
        Object.StopTweens();
        StopAllRoutines();
        Rest();
    }

    // it may have been moved since it was shown; what is on its way has its rest elsewhere
    void FindRest()
    {
        if (!isShaking && !Object.IsTweening()) setInitialValues();
    }

    float StartDelay() => randomDelay ? Chance.Range(minMaxDelay.X, minMaxDelay.Y) : startDelay;

    void EndRotation() => End(rotationEventReceiver, rotationCallWhenFinished);

    void EndPosition() => End(positionEventReceiver, positionCallWhenFinished);

    void End(SceneObject? receiver, string message)
    {
        Rest();
        if (receiver != null && message != "") receiver.Send(message, this);
    }

    void Rest() => (Object.LocalPosition, Object.LocalRotation) = (initialPosition, initialRotation);
}
