using System.Collections;

namespace Brightwin.Machines;

/// <summary>The multipliers of the chosen set. Two wilds slide in as they land; then a glow runs over the boxes and stays on the drawn one.</summary>
public sealed class BirthdayPartyWildMultiplierPanel : Component
{
    const float SecondsPerBox = 0.1f, SecondsSettled = 0.4f;
    const string Blocker = "symbol_blocker";

    static readonly PerGame<Event> landed = new(() => new Event());

    public Label[] multiplierBoxLabels = [];
    public SceneObject[] multiplierBoxGlows = [];
    public LightEffects lights;
    public TweenPosition leftWildSymbolTween, rightWildSymbolTween;
    public float fastTweenSpeed = 0.4f, slowTweenSpeed = 1, rollGlowEffectTime = 2;
    public Waveform? stepSound, settleSound;

    /// <summary>Behind the wilds, on a machine that has such a picture.</summary>
    public Sprite lWildBackground, rWildBackground;

    /// <summary>Multipliers that wait until the second wild is in.</summary>
    readonly Queue<string> lastWinMultiplierQueue = new();

    /// <summary>Of the present pair.</summary>
    int wildsRevealed;

    Routine? roll;

    /// <summary>Remembered, for the glow still runs when the next machine has become the current one.</summary>
    BirthdaySlotMachine birthdayMachine;

    /// <summary>Raised for each wild that lands in a free spin.</summary>
    public static Event wildRevealed => landed.Value;

    public bool IsRolling => Object.Active && (lastWinMultiplierQueue.Count > 0 || roll is { IsDone: false });

    protected override void OnCreate()
    {
        birthdayMachine = (BirthdaySlotMachine)SlotMachine.Current;
        NotificationCenter.Observe(this, News.OnSpinStarted, News.OnSpinEnded);
        wildRevealed.Add(onWildRevealed);
        rightWildSymbolTween.OnFinished.Add(onRightWildSymbolTweenFinish);
    }

    protected override void OnDestroy() => wildRevealed.Remove(onWildRevealed);

    protected override void OnEnable()
    {
        ShowBackgrounds();
        lastWinMultiplierQueue.Clear();
        Withdraw(fastTweenSpeed);
        var multipliers = birthdayMachine.wildMultipliersValues[birthdayMachine.selectedFeatureSet];
        foreach (var (box, label) in multiplierBoxLabels.Index()) label.text = TextOf(multipliers[box]);
        Glow("");
    }

    void ShowBackgrounds()
    {
        var atlas = ReelSymbolAtlases.Get().CorrectAtlas(Blocker);
        foreach (var background in (Sprite[])[lWildBackground, rWildBackground])
        {
            (background.atlas, background.sprite) = (atlas, Blocker);
            background.Object.SetActive(atlas?.Has(Blocker) == true);
        }
    }

    /// <summary>Every second wild brings the multiplier, and one more begins another pair.</summary>
    void onWildRevealed()
    {
        if (!Object.Active) return;
        Slide(leftWildSymbolTween, true, fastTweenSpeed);

        if (++wildsRevealed < BirthdaySlotMachine.WildsThatMultiply) return;
        wildsRevealed = 0;
        lastWinMultiplierQueue.Enqueue(TextOf(birthdayMachine.creditWinningsMult));
        Slide(rightWildSymbolTween, true, fastTweenSpeed);
    }

    void onRightWildSymbolTweenFinish()
    {
        if (!rightWildSymbolTween.IsForward) return;
        lights.Idle1();
        roll?.Stop();
        if (!lastWinMultiplierQueue.TryPeek(out var multiplier)) return;
        // a second pair may have landed during the slide
        lastWinMultiplierQueue.Clear();
        roll = StartRoutine(RollGlow(multiplier));
    }

    IEnumerator RollGlow(string multiplier)
    {
        for (var step = 0; step * SecondsPerBox < rollGlowEffectTime; step++)
        {
            Glow(multiplierBoxLabels[step % multiplierBoxLabels.Length].text);
            SlotsSoundManager.PlaySound(stepSound, SoundCaps.Feature, false);
            yield return Wait.Seconds(SecondsPerBox);
        }

        Glow(multiplier);
        if (!birthdayMachine.HasWin) yield break;
        SlotsSoundManager.PlaySound(settleSound, SoundCaps.Feature, false);
        NotificationCenter.Post(News.RefreshMultiplier, this, new() { ["mult"] = birthdayMachine.creditWinningsMult });
        yield return Wait.Seconds(SecondsSettled);
    }

    void OnSpinStarted()
    {
        wildsRevealed = 0;
        lastWinMultiplierQueue.Clear();
        roll?.Stop();
        Glow("");
    }

    void OnSpinEnded()
    {
        if (!Object.Active) return;
        Glow("");
        Withdraw(slowTweenSpeed);
    }

    void Withdraw(float seconds)
    {
        Slide(leftWildSymbolTween, false, seconds);
        Slide(rightWildSymbolTween, false, seconds);
        lights.ForceStopAllAnimations();
        lights.SetAllLights(false);
    }

    static string TextOf(decimal multiplier) => $"{multiplier:0}X";

    static void Slide(TweenPosition wild, bool comesIn, float seconds)
    {
        wild.duration = seconds;
        wild.Play(comesIn);
    }

    /// <summary>Lights the boxes with this multiplier, and no other.</summary>
    void Glow(string multiplier)
    {
        foreach (var (box, glow) in multiplierBoxGlows.Index()) glow.SetActive(multiplierBoxLabels[box].text == multiplier);
    }
}
