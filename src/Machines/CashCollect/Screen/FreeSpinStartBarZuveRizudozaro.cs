using System.Collections;

namespace Brightwin.Machines;

/// <summary>The banner of a round of free spins, and of nine more within one. It needs no tap.</summary>
public sealed class FreeSpinStartBarZuveRizudozaro : FreeSpinStartBar
{
    public Label words;
    public Animator anima;

    protected override void OnEnable()
    {
        base.OnEnable();
        var isRetrigger = FreeSpinUI.Instance is { isRetrigger: true };
        words.text = Localization.Localize(isRetrigger ? "sleeper_retrigger" : "sleeper_free_spins");
        if (isRetrigger) anima.SetTrigger("retrigger");
    }
}

/// <summary>Told by the banner's clip that it has been seen, it lets the round begin or go on, and hides the banner.</summary>
public sealed class DisableZuveRizudozaroWhenTold : Component
{
    const float Seconds = 0.5f;

    public void Deactivate() => StartRoutine(Close());

    IEnumerator Close()
    {
        var round = FreeSpinUI.Instance!;
        if (round.isRetrigger) round.UpdateFreeSpinsRemaining();
        yield return Wait.Seconds(Seconds);

        if (round.isRetrigger) round.EndRetrigger();
        else yield return round.StartRoutine(FreeSpinUI.StartWhenFree());
        Object.SetActive(false);
    }
}
