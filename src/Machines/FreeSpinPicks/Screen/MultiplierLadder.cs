namespace Brightwin.Machines;

/// <summary>Shows the multiplier of a round of free spins as it climbs: as a figure, as rungs that light up, or both.</summary>
public sealed class MultiplierLadder : Component
{
    public Label? figure;

    /// <summary>The first is lit at a multiplier of 1, the second from 2 on, and so forth.</summary>
    public SceneObject[] rungs = [];

    public TweenScale? pop;
    public Waveform? riseSound;

    int shown;

    protected override void OnCreate() => NotificationCenter.Observe(this, News.OnSpinStarted, News.RefreshMultiplier);

    protected override void OnEnable() => Show(1);

    void OnSpinStarted() => RefreshMultiplier();

    void RefreshMultiplier()
    {
        var multiplier = (int)SlotMachine.Current.shownMultiplier;
        if (!Object.Active || multiplier <= shown) return;
        Show(multiplier);
        pop?.Replay();
        SlotsSoundManager.PlaySound(riseSound, SoundCaps.Feature, false);
    }

    void Show(int multiplier)
    {
        shown = multiplier;
        if (figure != null) figure.text = multiplier + "X";
        for (var rung = 0; rung < rungs.Length; rung++) rungs[rung].SetActive(rung < multiplier);
    }
}
