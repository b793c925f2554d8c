namespace Brightwin.Machines;

/// <summary>The ladder of the round's multipliers, a mark for each spin of the present step, and lights while it steps up.</summary>
public sealed class WealthGodUI : Component
{
    public SceneObject[] bonusGlows = [];

    /// <summary>What the rungs of the ladder stand for.</summary>
    public int[] multiplierValues = [];

    /// <summary>Of each rung: lit for the present one, marked where else the round can get, and covered where it can't.</summary>
    public SceneObject[] multiplierGlows = [], multUsed = [], multDisabled = [];

    public LightEffects lights;

    /// <summary>Comes with the first step up, and stays for the round.</summary>
    public SceneObject backgroundLightEffect;

    /// <summary>They shine behind the reels, where they light up no symbol that has lost.</summary>
    public SceneObject rays;

    public Waveform? riseSound;

    /// <summary>0 before the first is shown.</summary>
    int prevCreditWinningsMult;

    static WealthGodSlotMachine wealthGodMachine => (WealthGodSlotMachine)SlotMachine.Current;

    protected override void OnCreate() => NotificationCenter.Observe(this, News.OnSpinStarted, News.OnSpinEnded);

    protected override void OnStart() => rays.SetLayer("Background");

    protected override void OnEnable()
    {
        prevCreditWinningsMult = 0;
        backgroundLightEffect.SetActive(false);
        Refresh();
    }

    void OnSpinStarted() => Refresh();

    void OnSpinEnded() => Refresh();

    void Refresh()
    {
        if (!Object.Active) return;
        var machine = wealthGodMachine;
        var multiplier = machine.RoundMultiplier;
        ShowLights(prevCreditWinningsMult != 0 && prevCreditWinningsMult != multiplier);
        prevCreditWinningsMult = multiplier;

        for (var rung = 0; rung < multiplierGlows.Length; rung++)
        {
            var value = multiplierValues[rung];
            multiplierGlows[rung].SetActive(value == multiplier);
            multUsed[rung].SetActive(value != multiplier && value <= machine.freespinMaxMult);
            multDisabled[rung].SetActive(value > machine.freespinMaxMult);
        }

        foreach (var (index, mark) in bonusGlows.Index())
            mark.SetActive(multiplier >= machine.freespinMaxMult || index <= (machine.freespinNumber - 1) % WealthGodSlotMachine.SpinsPerStep);
    }

    void ShowLights(bool on)
    {
        lights.ForceStopAllAnimations();
        lights.SetAllLights(on);
        if (!on) return;
        // bursts anew
        backgroundLightEffect.SetActive(false);
        backgroundLightEffect.SetActive(true);
        lights.Idle1();
        SlotsSoundManager.PlaySound(riseSound, SoundCaps.Feature, false);
    }
}
