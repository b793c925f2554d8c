using System.Numerics;

namespace Brightwin;

/// <summary>What the wheels share that turn to a result: their sounds, and how they come to rest.</summary>
public abstract class SoundingWheel : Component
{
    protected const float FullTurn = 360;

    const float WinSoundDelay = 0.3f;

    /// <summary>Degrees of the wobble at the end.</summary>
    public float stopForce = 2;

    public Waveform? wheelSpinSound, wheelStopSound, wheelWinSound;

    /// <summary>Off for a spin that brings nothing: it stops without a fanfare.</summary>
    public bool wins = true;

    /// <summary>The wheel has reached its wedge, and has come to rest there.</summary>
    public Event onSpinComplete = new(), onPunchComplete = new();

    protected Voice? wheelAudioSource;

    /// <summary>Whether the sound of turning goes on until it is stopped.</summary>
    protected virtual bool SpinSoundLoops => true;

    public void StopWheelSound()
    {
        CutSpinSound();
        SlotsSoundManager.PlaySFX(wheelStopSound);
        if (wins) SlotsSoundManager.PlaySFX(wheelWinSound, delay: WinSoundDelay);
    }

    // a window that is taken away while the wheel turns is not destroyed, and so wouldn't end the sound
    protected override void OnDisable() => CutSpinSound();

    protected void CutSpinSound()
    {
        if (SpinSoundLoops) SlotsSoundManager.StopSFXObject(wheelAudioSource);
        wheelAudioSource = null;
    }

    protected void OnSpinStop()
    {
        StopWheelSound();
        onSpinComplete.Raise();
    }

    protected Tween Wobble(SceneObject disc, float seconds) => disc.PunchRotation(new(0, 0, stopForce), seconds);

    protected static void Turn(SceneObject disc, float angle) => disc.LocalRotation = new Vector3(0, 0, angle);
}
