using System.Collections;
using System.Numerics;

namespace Brightwin.Machines;

/// <summary>The fuse above the reels, whose spark creeps towards the charge. Other themes draw the same progress their own way.</summary>
public class DynamiteWildsFuseEffect : Component
{
    /// <summary>From the bonus symbols' take-off to the marker's new place. The charge doesn't go off before.</summary>
    public const float SecondsToArrive = SecondsOfFlight + SecondsOfMove;

    protected const int ExplosionPriority = 128;

    const float SecondsOfMove = 1, SecondsToFade = 0.5f, SecondsOfAfterglow = 0.5f, SecondsOfFlight = 0.45f;

    /// <summary>The whole way of the marker, in distances of its start from the middle.</summary>
    const float WayOfThumb = 1.92f;

    /// <summary>The height of the cord at each step of one wave; its sprite is painted through the same points.</summary>
    static readonly int[] yTransitionPoints = [21, 13, 8, 0, -5, -11, -16, -12, -6, 0, 6, 14];

    /// <summary>The marker.</summary>
    public SceneObject thumb;

    /// <summary>Shows while the marker moves.</summary>
    public SceneObject progressEffect;

    /// <summary>All that goes away during the round.</summary>
    public SceneObject container;

    /// <summary>Its clip moves with the marker.</summary>
    public Panel? mask;

    public Label stepsLabel;
    public Waveform? moveSound;

    Vector4 initialClip;

    /// <summary>The steps that are shown, or are being moved to.</summary>
    public int fuseProgress { get; private set; }

    protected Vector3 initialThumbTransform { get; private set; }

    /// <summary>From the marker's start to its goal, to the right.</summary>
    protected virtual float Way => -initialThumbTransform.X * WayOfThumb;

    static DynamiteSlotMachine Machine => (DynamiteSlotMachine)SlotMachine.Current;

    protected override void OnCreate()
    {
        NotificationCenter.Observe(this, nameof(OnFreeSpinsStart), nameof(OnFreeSpinsEnd), nameof(OnSpinEnded), nameof(DynamiteWildsPostSpinAnimations), nameof(FuseBurntDown));
        initialThumbTransform = thumb.LocalPosition;
        if (mask != null) initialClip = mask.clip;
    }

    // a spin that has come back after the program was killed finds the steps of those before
    protected override void OnStart() => Setup(Machine.fuseProgress);

    protected virtual float CalculateYPosition(int progress) =>
        yTransitionPoints[progress < Machine.fuseLength ? progress % yTransitionPoints.Length : 0];

    /// <summary>Draws what follows the marker, which has come so far to the right.</summary>
    protected virtual void ShowTravel(float distance)
    {
        if (mask != null) mask.clip = initialClip with { X = initialClip.X + distance };
    }

    protected virtual void OnMoveBegan() { }

    protected virtual void OnMoveEnded() { }

    protected virtual void TriggerFreespinsAnimation() => GiveWayTo<DynamiteWildsExplosion>(SecondsToFade);

    protected void GiveWayTo<TExplosion>(float fadeSeconds) where TExplosion : Component
    {
        FadeTo(0, fadeSeconds);
        ConnectionlessPopupManager.EnableWindow<TExplosion>(ExplosionPriority);
    }

    // a replayed round has no explosion before it
    protected void OnFreeSpinsStart() => FadeTo(0, SecondsToFade);

    protected void OnFreeSpinsEnd() => Setup(0);

    protected void OnSpinEnded()
    {
        if (!IsCallWaiting(nameof(FollowMachine))) FollowMachine();
    }

    void FollowMachine()
    {
        // the next machine is current a moment before this screen goes
        if (SlotMachine.Current is not DynamiteSlotMachine { spinType: not SpinType.FREESPIN } machine || fuseProgress >= machine.fuseProgress) return;
        ShowSteps(machine.fuseProgress);
        ProgressTheBar();
    }

    protected void DynamiteWildsPostSpinAnimations()
    {
        foreach (var reel in ReelsManager.Instance!.reels)
            foreach (var row in reel.RowsWith(SlotMachine.SYMBOL_FREESPIN))
                WinBoxes.Instance?.CreateFlyingStarEffect(reel.reelNumber, row, thumb.Position, null, SecondsOfFlight, true, Ease.QuadInOut);
        // the marker sets out as they arrive, which is after the end of a spin that wins nothing
        CallLater(nameof(FollowMachine), SecondsOfFlight);
    }

    protected void FuseBurntDown() => TriggerFreespinsAnimation();

    void Setup(int steps)
    {
        StopAllRoutines();
        OnMoveEnded();
        progressEffect.SetActive(false);
        ShowSteps(steps);
        PlaceThumb(PlaceOfSteps());
        FadeTo(1, SecondsToFade);
    }

    void FadeTo(float alpha, float seconds)
    {
        container.StopTweens();
        container.FadeTo(alpha, seconds);
    }

    void ShowSteps(int steps)
    {
        fuseProgress = steps;
        stepsLabel.text = $"{steps}/{Machine.fuseLength}";
    }

    void ProgressTheBar()
    {
        StopAllRoutines();
        StartRoutine(MoveTo(PlaceOfSteps()));
        WinBoxes.Instance?.AwaitArrival(SecondsOfMove);
    }

    Vector3 PlaceOfSteps() =>
        new(initialThumbTransform.X + Way * fuseProgress / Machine.fuseLength, CalculateYPosition(fuseProgress), initialThumbTransform.Z);

    IEnumerator MoveTo(Vector3 target)
    {
        progressEffect.SetActive(true);
        SlotsSoundManager.PlaySFX(moveSound);
        OnMoveBegan();

        var from = thumb.LocalPosition;
        for (var passed = Time.Delta; passed < SecondsOfMove; passed += Time.Delta)
        {
            PlaceThumb(Vector3.Lerp(from, target, passed / SecondsOfMove));
            yield return null;
        }
        PlaceThumb(target);

        OnMoveEnded();
        yield return Wait.Seconds(SecondsOfAfterglow);
        progressEffect.SetActive(false);
    }

    void PlaceThumb(Vector3 place)
    {
        thumb.LocalPosition = place;
        ShowTravel(place.X - initialThumbTransform.X);
    }
}
