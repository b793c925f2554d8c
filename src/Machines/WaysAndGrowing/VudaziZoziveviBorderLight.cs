using System.Collections;

namespace Brightwin.Machines;

/// <summary>A band of light that sweeps down the frame from the moment at which free spins are certain until they are over.</summary>
public sealed class VudaziZoziveviBorderLight : BaseMachineReelsBorderAnimationEffects
{
    const float UsualPace = 1 / 10f, LandingPace = 1 / 15f;
    const int FasterPerReel = 3;

    /// <summary>Each shows the lit frame within a band of its own breadth; together they make a soft one.</summary>
    public Panel[] bands;

    public float flashSpeed = 2;

    /// <summary>Where a sweep begins and ends, in heights of the frame from its lower edge.</summary>
    public float startOffset = 1.07f, targetOffset = -0.14f;

    public float frameHeight;

    Routine? sweeping;
    bool inFreeSpin;
    int bonusCount;

    /// <summary>Sweeps a second.</summary>
    public float pace { get; private set; }

    public bool IsSweeping => sweeping is { IsDone: false };

    protected override void Init()
    {
        ShowBands(false);
        NotificationCenter.Observe(this, nameof(VedozoVivivovFreegameBonusTriggered));
    }

    protected override void OnSpinStarted(Notification notification) => pace = flashSpeed * UsualPace;

    // no bonus symbol lands before a round that is replayed
    protected override void StartFreeSpin(Notification notification)
    {
        pace = flashSpeed * UsualPace;
        Sweep();
    }

    protected override void OnSpinEnded(Notification notification) => bonusCount = 0;

    protected override void OnFreeSpinsEnd(Notification notification) => inFreeSpin = false;

    void VedozoVivivovFreegameBonusTriggered()
    {
        bonusCount = bonusCount == 0 ? 1 : bonusCount * FasterPerReel;
        pace = flashSpeed * LandingPace * bonusCount;
        Sweep();
    }

    void Sweep()
    {
        inFreeSpin = true;
        if (!IsSweeping) sweeping = StartRoutine(StartFlash());
    }

    IEnumerator StartFlash()
    {
        ShowBands(true);
        while (inFreeSpin)
        {
            for (var part = 0f; part < 1; part += pace * Time.Delta)
            {
                foreach (var band in bands) band.clip = band.clip with { Y = (float.Lerp(startOffset, targetOffset, part) - 0.5f) * frameHeight };
                yield return null;
            }
        }
        ShowBands(false);
    }

    void ShowBands(bool on)
    {
        foreach (var band in bands) band.Object.SetActive(on);
    }
}
