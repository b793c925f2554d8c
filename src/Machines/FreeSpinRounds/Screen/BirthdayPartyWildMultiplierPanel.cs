using System.Collections;

namespace Brightwin.Machines;

/// <summary>The multipliers of the chosen set. Two wilds slide in as they land; then a glow runs over the boxes and stays on the drawn one.</summary>
public sealed class BirthdayPartyWildMultiplierPanel : Component
{
    const float SecondsPerBox = 0.1f, SecondsSettled = 0.4f;

    public Label[] multiplierBoxLabels = [];
    public SceneObject[] multiplierBoxGlows = [];
    public LightEffects lights;
    public TweenPosition leftWildSymbolTween, rightWildSymbolTween;
    public float fastTweenSpeed = 0.4f, slowTweenSpeed = 1, rollGlowEffectTime = 2;
    public Waveform? stepSound, settleSound;

    int wildsRevealed;
    Routine? roll;

    public bool IsRolling => Object.Active && roll is { IsDone: false };

    static BirthdaySlotMachine birthdayMachine => (BirthdaySlotMachine)SlotsEngine.Instance.machine;

    static int[] Multipliers => birthdayMachine.wildMultipliersValues[birthdayMachine.selectedFeatureSet];

    protected override void OnCreate() => NotificationCenter.Observe(this, "OnSpinStarted", "OnSpinEnded");

    protected override void OnEnable()
    {
        foreach (var (box, label) in multiplierBoxLabels.Index()) label.text = "×" + Multipliers[box];
        Withdraw(fastTweenSpeed);
        Glow(-1);
    }

    public void onWildRevealed()
    {
        if (!Object.Active) return;
        Slide(++wildsRevealed == 1 ? leftWildSymbolTween : rightWildSymbolTween, true, fastTweenSpeed);
        if (wildsRevealed == BirthdaySlotMachine.WildsThatMultiply) roll = StartRoutine(RollGlow(birthdayMachine.creditWinningsMult));
    }

    IEnumerator RollGlow(decimal multiplier)
    {
        yield return Wait.Seconds(fastTweenSpeed);
        lights.Idle1();

        for (var step = 0; step * SecondsPerBox < rollGlowEffectTime; step++)
        {
            Glow(step % multiplierBoxGlows.Length);
            SlotsSoundManager.PlaySound(stepSound, SoundCaps.Feature, false);
            yield return Wait.Seconds(SecondsPerBox);
        }

        Glow(Array.IndexOf(Multipliers, (int)multiplier));
        SlotsSoundManager.PlaySound(settleSound, SoundCaps.Feature, false);
        NotificationCenter.Post("RefreshMultiplier", this, new() { ["mult"] = multiplier });
        yield return Wait.Seconds(SecondsSettled);
    }

    void OnSpinStarted()
    {
        wildsRevealed = 0;
        roll?.Stop();
        Glow(-1);
    }

    void OnSpinEnded()
    {
        if (Object.Active) Withdraw(slowTweenSpeed);
    }

    void Withdraw(float seconds)
    {
        Slide(leftWildSymbolTween, false, seconds);
        Slide(rightWildSymbolTween, false, seconds);
        lights.ForceStopAllAnimations();
        lights.SetAllLights(false);
    }

    static void Slide(TweenPosition wild, bool comesIn, float seconds)
    {
        wild.duration = seconds;
        wild.Play(comesIn);
    }

    void Glow(int lit)
    {
        foreach (var (box, glow) in multiplierBoxGlows.Index()) glow.SetActive(box == lit);
    }
}
