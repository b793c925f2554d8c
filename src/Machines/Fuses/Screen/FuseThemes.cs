using System.Collections;

namespace Brightwin.Machines;

/// <summary>The fuse as a pipe that fills with oil.</summary>
public sealed class OilFieldFuseEffect : DynamiteWildsFuseEffect
{
    protected override float Way => mask!.clip.Z;

    protected override float CalculateYPosition(int progress) => initialThumbTransform.Y;

    protected override void TriggerFreespinsAnimation() => GiveWayTo<OilFieldExplosion>(0);
}

/// <summary>The fuse as a figure that crosses from left to right, with a bar that grows behind it.</summary>
public abstract class TravellerFuseEffect<TExplosion> : DynamiteWildsFuseEffect where TExplosion : Component
{
    protected const float SecondsBetweenBlinks = 10;

    const float HeightOfFigure = 10, SecondsToFade = 1;

    /// <summary>Its pivot is its left end.</summary>
    public Sprite fillBar;

    protected override float CalculateYPosition(int progress) => HeightOfFigure;

    protected override void ShowTravel(float distance) => fillBar.Size = fillBar.Size with { X = distance };

    protected override void TriggerFreespinsAnimation() => GiveWayTo<TExplosion>(SecondsToFade);
}

/// <summary>A mouse that nibbles along a cheese.</summary>
public sealed class ClockMiceFuseEffect : TravellerFuseEffect<ClockMiceExplosion>
{
    const float SecondsOfBite = 0.15f, SecondsOfFirstBlink = 0.3f, SecondsOfIdleBlink = 0.15f;

    /// <summary>Closed eyes and a closed mouth, which lie over the open ones.</summary>
    public SceneObject blink, mouthClose;

    public TweenScale bobbing;

    bool isMoving;

    protected override void OnEnable() => CallLater(nameof(callMouseBlink), SecondsBetweenBlinks, SecondsBetweenBlinks);

    protected override void OnDisable() => CancelCalls();

    protected override void OnMoveBegan()
    {
        isMoving = bobbing.Enabled = true;
        StartRoutine(MouseNom());
        StartRoutine(MouseBlink(SecondsOfFirstBlink));
    }

    protected override void OnMoveEnded()
    {
        isMoving = bobbing.Enabled = false;
        blink.SetActive(false);
        mouthClose.SetActive(false);
    }

    void callMouseBlink()
    {
        if (!isMoving) StartRoutine(MouseBlink(SecondsOfIdleBlink));
    }

    IEnumerator MouseNom()
    {
        for (var isShut = true; isMoving; isShut = !isShut)
        {
            mouthClose.SetActive(isShut);
            yield return Wait.Seconds(SecondsOfBite);
        }
    }

    IEnumerator MouseBlink(float seconds)
    {
        blink.SetActive(true);
        yield return Wait.Seconds(seconds);
        blink.SetActive(false);
    }
}

/// <summary>An otter that paddles down a river.</summary>
public sealed class WildRiverFuseEffect : TravellerFuseEffect<WildRiverExplosion>
{
    public SpritesheetAnimation paddleAnimation;

    protected override void OnMoveBegan() => paddleAnimation.PlayLoop();

    protected override void OnMoveEnded() => paddleAnimation.StopAtStart();
}

/// <summary>A flyer who flaps towards a letter box.</summary>
public sealed class FlyingFigureFuseEffect : TravellerFuseEffect<FlyingFigureExplosion>
{
    public SpritesheetAnimation flyingAnimation, blink;

    protected override void OnEnable() => CallLater(nameof(blinkAnimPlay), SecondsBetweenBlinks, SecondsBetweenBlinks);

    protected override void OnDisable() => CancelCalls();

    protected override void OnMoveBegan() => flyingAnimation.PlayLoop();

    protected override void OnMoveEnded() => flyingAnimation.StopAtStart();

    void blinkAnimPlay() => blink.PlayOnce();
}
