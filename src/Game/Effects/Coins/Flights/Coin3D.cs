using System.Collections;
using System.Numerics;

namespace Brightwin;

/// <summary>A large coin of a celebration's stack: it falls into its place, and flies off on a curve or shrinks away.</summary>
public sealed class Coin3D : Component
{
    const float ShadowStrength = 0.7f, ShadowFrom = 0.66f, ShadowFadeSeconds = 0.33f;
    const float ShrunkSize = 0.1f, ShrinkSeconds = 0.4f, Lift = 0.2f, SizeOnArrival = 0.25f;

    public Ease flyEaseType = Ease.QuadIn;

    /// <summary>How far the flight strays, in the world, whose screen is 2 high.</summary>
    public float pathRandomness = 0.25f;

    Vector3 originalPosition, destinationPosition, originalRotation, originalScale;

    public event Action<Coin3D>? onCoinLanded;

    public float tweenDuration { get; set; } = 1;

    public float tweenDelay { get; set; }

    /// <summary>The shadow that the bottom coin casts.</summary>
    public Widget? shadowSprite { get; set; }

    /// <summary>Notes where the coin starts and rests, and how it is turned and scaled now.</summary>
    public void SetupOriginalPositon(Vector3 start, Vector3 rest)
    {
        (originalPosition, destinationPosition) = (start, rest);
        (originalRotation, originalScale) = (Object.LocalRotation, Object.LocalScale);
    }

    /// <summary>Puts the coin back at its start, hidden.</summary>
    public void Reset()
    {
        Object.StopTweens();
        Object.SetActive(false);
        (Object.LocalPosition, Object.LocalRotation, Object.LocalScale) = (originalPosition, originalRotation, originalScale);
        if (shadowSprite != null) shadowSprite.Object.StopTweens();
        SetShadowAlpha(0);
    }

    /// <summary>Falls after its delay; the curve tells the part of the way.</summary>
    public void TweenPosition(Curve curve)
    {
        Reset();
        Object.SetActive(true);
        StartRoutine(Fall(curve));
    }

    public void FlyTo(Vector3 target, float seconds)
    {
        StopFalling();
        var (start, stray) = (Object.Position, new Vector3(pathRandomness, pathRandomness, 0));
        var rise = Vector3.Lerp(start, target, 0.25f) + RandomVector.Between(-stray with { Y = 0 }, stray) + new Vector3(0, Lift, 0);
        var middle = Vector3.Lerp(start, target, 0.5f) + RandomVector.Within(stray);
        Object.MoveAlong([rise, middle, target], seconds).Ease(flyEaseType).Then(Reset);
        // at full size a few would cover the field that they fly into
        Object.ScaleTo(originalScale * SizeOnArrival, seconds).Ease(Ease.Linear);
    }

    public void ScaleOut()
    {
        StopFalling();
        Object.ScaleTo(originalScale * ShrunkSize, ShrinkSeconds).Ease(Ease.BackIn).Then(Reset);
    }

    public void SetShadowAlpha(float alpha)
    {
        if (shadowSprite != null) shadowSprite.alpha = Math.Clamp(alpha, 0, 1) * ShadowStrength;
    }

    void StopFalling()
    {
        StopAllRoutines();
        if (shadowSprite != null) shadowSprite.Object.FadeTo(0, ShadowFadeSeconds);
    }

    IEnumerator Fall(Curve curve)
    {
        // flat screens have no room above them to hide in
        Look.SetAlpha(Object, 0);
        yield return Wait.Seconds(tweenDelay);
        Look.SetAlpha(Object, 1);
        // a high window shows more above and below: from a stack at its foot it is further to the top
        var higher = Object.GetAbove<ScreenEdge>() is null ? 0 : ScreenEdge.Shown.Y - ScreenEdge.Reference.Y;
        var start = originalPosition + new Vector3(0, higher, 0);
        for (var progress = 0f; progress < 1; progress += Time.Delta / tweenDuration)
        {
            var part = Math.Clamp(curve.At(progress), 0, 1);
            Object.LocalPosition = Vector3.Lerp(start, destinationPosition, part);
            if (progress > ShadowFrom) SetShadowAlpha((part - ShadowFrom) / (1 - ShadowFrom));
            yield return null;
        }
        Object.LocalPosition = destinationPosition;
        onCoinLanded?.Invoke(this);
    }
}
