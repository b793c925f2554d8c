namespace Brightwin;

/// <summary>
/// Turns its object onto a wedge that its owner has drawn: it swings back, spins, and wobbles to rest. Wedge i lies
/// i steps clockwise from the pointer. The owner sees to it that no spin begins during another.
/// </summary>
public sealed class SpinnableWheel : SoundingWheel
{
    public bool clockwise;
    public int extraRotations = 10;

    public Ease spinStage1Type = Ease.CubicOut;

    /// <summary>Degrees of the swing back.</summary>
    public float startForce = -25;

    public float stage1Duration = 1;

    public Ease spinStage2Type = Ease.QuadOut;
    public float stage2Duration = 5;

    public float stage3Duration = 0.5f;

    /// <summary>It may stop so many degrees beside the middle of its wedge.</summary>
    public float spread;

    public bool loopWheelSpinSound = true;

    public Event onSpinStart = new(), onWindupComplete = new();

    public int targetIndex { get; private set; }

    protected override bool SpinSoundLoops => loopWheelSpinSound;

    public static float GetAngle(int index, int wheelWedges) => FullTurn / wheelWedges * index;

    public void Spin(int target, int wedges)
    {
        targetIndex = target;
        var angle = GetAngle(target, wedges) + (spread > 0 ? Chance.Range(-spread, spread) : 0);
        var turns = (clockwise ? -extraRotations : extraRotations) * FullTurn;
        new Sequence(Object)
            .Add(Object.TurnBy(startForce, stage1Duration).Ease(spinStage1Type).Then(() => onWindupComplete.Raise()))
            .Add(Object.SpinTo(angle + turns, stage2Duration).Ease(spinStage2Type).Then(OnSpinStop))
            .Add(Wobble(Object, stage3Duration).Then(() => OnSpinComplete(angle)));
        onSpinStart.Raise();
        wheelAudioSource = loopWheelSpinSound ? SlotsSoundManager.PlaySFXLoop(Object, wheelSpinSound) : SlotsSoundManager.PlaySFX(wheelSpinSound);
    }

    public void Stop()
    {
        Object.StopTweens();
        CutSpinSound();
    }

    public void ResetAngleto(float angle) => Turn(Object, angle);

    void OnSpinComplete(float angle)
    {
        ResetAngleto(angle);
        onPunchComplete.Raise();
    }
}
