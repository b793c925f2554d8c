using System.Numerics;

namespace Brightwin;

/// <summary>Spins a symbol that shows a wheel: it winds back, turns to a wedge and trembles. The wedge means nothing.</summary>
public sealed class AnimatedSpinReelSymbol : Component
{
    public Sprite symbolSprite;

    public Ease spinStage1Type = Ease.Linear, spinStage2Type = Ease.Linear;
    public float stage1Duration = 0.5f, stage2Duration = 0.5f, stage3Duration = 0.5f;

    /// <summary>Degrees by which it winds back, and by which it trembles at the end.</summary>
    public float startForce = -15, stopForce = 0.3f;

    public int totalWedges = 20;

    public Waveform? wheelSpinSound, wheelSpinStop;

    Tween? sequence;
    Voice? wheelSpinSoundLoop;

    public bool isSpinning => sequence is { IsOver: false };

    public void Play()
    {
        ClearAnimation();
        var wheel = symbolSprite.Object;
        var wedge = Chance.Range(1, totalWedges / 2);
        sequence = new Sequence(this)
            .Add(wheel.TurnTo(startForce, stage1Duration).Ease(spinStage1Type))
            .Call(BeginSound)
            .Add(wheel.TurnTo(360 / totalWedges * wedge, stage2Duration).Ease(spinStage2Type))
            .Add(wheel.PunchRotation(new(0, 0, stopForce), stage3Duration))
            .Then(OnSpinComplete);
    }

    /// <summary>Ends the spin without a sound, and puts the wheel upright.</summary>
    public void ClearAnimation()
    {
        sequence?.Stop();
        wheelSpinSoundLoop?.Stop();
        symbolSprite.Object.LocalRotation = Vector3.Zero;
    }

    protected override void OnDisable() => ClearAnimation();

    // the window of the wheel that it has won may lie over it by now
    void BeginSound() => wheelSpinSoundLoop = AbstractWindowsManager.CoversScene ? null : SlotsSoundManager.PlaySFX(wheelSpinSound, looping: true);

    void OnSpinComplete()
    {
        if (wheelSpinSoundLoop is null) return;
        wheelSpinSoundLoop.Stop();
        SlotsSoundManager.PlaySFX(wheelSpinStop);
    }
}
