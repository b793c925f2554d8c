using System.Collections;
using System.Numerics;

namespace Brightwin;

/// <summary>Lets stars and other small things fly from a cell to where they are counted.</summary>
public sealed partial class WinBoxes
{
    const float PopSeconds = 0.75f;

    public Template<FlyToTarget>? flyingStarPrefab;

    /// <summary>Parent of what flies, and a point that it may pass; without them those of the free-spin round.</summary>
    public SceneObject? flyingStarParent, flyingStarMidPoint;

    public SceneObject? FlyingStarParentObject => flyingStarParent ??= Round?.Object ?? Object;

    public SceneObject? FlyingStarMidPoint => flyingStarMidPoint ??= Round?.flyingStarMidPoint;

    static FreeSpinFlyingStarsPanel? Round => FreeSpinUI.Instance?.flyingStarParent;

    /// <summary>Sends a star to a point of the world.</summary>
    /// <param name="sendReachedEventTo">Hears "DestinationReached".</param>
    /// <param name="easeType">Not used: a star flies in its own way.</param>
    public void CreateFlyingStarEffect(int reel, int pos, Vector3 flyToPos, SceneObject? sendReachedEventTo, float flyTime, bool useMidPoint, Ease easeType)
    {
        if (flyingStarPrefab is null || GetWinBoxHighlighter(reel, pos) is not { } box) return;
        var star = Launch(flyingStarPrefab, box).Get<FlyToTarget>()!;
        star.time = flyTime;
        star.Fly(WayTo(flyToPos, box, useMidPoint), sendReachedEventTo);
        CallLater(nameof(UpdateFreeSpinsText), flyTime);
        SlotsSoundManager.PlaySound(SlotsSoundManager.rewards.getStar, "UI", false);
    }

    /// <summary>Lets anything else pop out of a cell and fly.</summary>
    public void CreateFlyingGenericEffect(Template flyingPrefab, int reel, int pos, Vector3 flyToPos, SceneObject? sendReachedEventTo, float flyTime, bool useMidPoint, Ease easeType)
    {
        if (GetWinBoxHighlighter(reel, pos) is not { } box) return;
        if (Launch(flyingPrefab, box).Get<FlyToTarget>() is { } flight)
        {
            (flight.time, flight.flyEaseType) = (flyTime, easeType);
            // on the flight itself: hiding a box ends all routines here, and would leave it hanging over the reels
            flight.StartRoutine(WaitAndFly(flight, WayTo(flyToPos, box, useMidPoint), sendReachedEventTo));
        }
        SlotsSoundManager.PlaySound(SlotsSoundManager.rewards.getStar, "UI", false);
    }

    IEnumerator WaitAndFly(FlyToTarget flight, Vector3[] way, SceneObject? sendReachedEventTo)
    {
        flight.Object.PunchScale(Object.LocalScale * 1.5f, PopSeconds);
        yield return Wait.Seconds(PopSeconds);
        flight.Fly(way, sendReachedEventTo);
        if (Machine.spinType == SpinType.FREESPIN) CallLater(nameof(UpdateFreeSpinsText), flight.time + flight.flyDelay);
    }

    SceneObject Launch(Template template, WinBoxHighlighter box)
    {
        var flying = template.Copy(FlyingStarParentObject);
        flying.Position = box.Object.Position;
        return flying;
    }

    Vector3[] WayTo(Vector3 target, WinBoxHighlighter from, bool useMidPoint) =>
        useMidPoint && FlyingStarMidPoint is { } middle ? [from.Object.Position, middle.Position, target] : [from.Object.Position, target];

    void UpdateFreeSpinsText() => FreeSpinUI.Instance?.UpdateFreeSpinsText();
}
