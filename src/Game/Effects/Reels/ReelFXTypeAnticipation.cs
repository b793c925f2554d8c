using System.Collections;

namespace Brightwin;

/// <summary>
/// The glow around a reel that may bring something great. It has several looks; the machine's promise for the reel
/// chooses one.
/// </summary>
public sealed class ReelFXTypeAnticipation : ReelFXType
{
    const string Intensity = "Intensity", Ending = "Stop";
    const float SecondsToEnd = 1.25f;

    // place in the list of looks, which is gone round when it is shorter
    const int lineEffect = 1, featureEffect_onSpin = 3, featureEffect_whenReached = 4, jackpotEffect = 2;

    static readonly PerGame<bool> newSpin = new(false);

    /// <summary>True from the start of a spin until one of its reels shows tension.</summary>
    public static ref bool IsNewSpin => ref newSpin.Value;

    /// <summary>Holds all looks.</summary>
    public SceneObject effectsRoot;

    /// <summary>The looks for each kind of promise.</summary>
    public SceneObject[] effectRootsLine = [], effectRootsFeature = [], effectRootsJackpot = [];

    public float intensity = 1;

    /// <summary>Played at the end of looks that have no end of their own.</summary>
    public ParticleSystem[] finaleParticles = [];

    List<Animator> animators = [];
    Routine? fadeIn;

    /// <summary>Number of the look on show.</summary>
    public int playingIndex { get; private set; }

    protected override void OnCreate() => animators = Object.GetAllBelow<Animator>(withInactive: true);

    public override void Play()
    {
        // the last play may not have ended yet: it would switch this one off, and its looks have faded
        if (!isPlaying) Object.SetActive(false);
        base.Play();
    }

    public override void PlayWithTimeScale(float effectTimeScale)
    {
        fadeIn?.Stop();
        Play();
        ChooseLook();
        IsNewSpin = false;

        var strength = (Math.Clamp(intensity * effectTimeScale, 1, 10) - 1) / 10;
        if (strength < 0.1f) SetIntensity(strength);
        else fadeIn = StartRoutine(FadeIn(strength, strength * 1.2f));
    }

    IEnumerator FadeIn(float target, float seconds)
    {
        for (var part = 0f; part < 1;)
        {
            part += Time.Delta / seconds;
            SetIntensity(part * target);
            yield return null;
        }
    }

    void SetIntensity(float value)
    {
        foreach (var animator in animators)
            if (animator.Object.Active) animator.SetFloat(Intensity, value);
    }

    void ChooseLook()
    {
        if (CompanyDevices.CompanyDevice && ForcedLook() is >= 0 and var forced && forced < effectsRoot.Children.Count)
        {
            ShowOnly(effectsRoot.Children[forced]);
            return;
        }

        var promised = SlotMachine.Current.reelSpinModifiers[reelNumber];
        var (looks, place) = promised.effect switch
        {
            ReelSpinEffect.LINE_ANTICIPATE => (effectRootsLine, lineEffect),
            ReelSpinEffect.FEATURE when promised.effectTiming == ReelSpinEffectTiming.ON_SPIN => (effectRootsFeature, featureEffect_onSpin),
            ReelSpinEffect.FEATURE => (effectRootsFeature, featureEffect_whenReached),
            ReelSpinEffect.JACKPOT => (effectRootsJackpot, jackpotEffect),
            _ => ([], 0),
        };
        ShowOnly(looks.Length == 0 ? null : looks[place % looks.Length]);
    }

    void ShowOnly(SceneObject? look)
    {
        for (var i = 0; i < effectsRoot.Children.Count; i++)
        {
            var its = effectsRoot.Children[i];
            if (its == look) playingIndex = i;
            its.SetActive(its == look);
        }
    }

    /// <summary>The look that the staff wants: set for all, or by a digit that is held down. Shift adds 10.</summary>
    static int ForcedLook()
    {
        var look = ReelFXRoot.reelFXAnticipationDebugOverride;
        if (look < 0) look = "1234567890".IndexOf("1234567890".FirstOrDefault(key => Keys.IsHeld(key), '-'));
        return look >= 0 && Keys.Shift ? look + 10 : look;
    }

    public override void Stop()
    {
        if (!isPlaying || !Object.Active) return;
        isPlaying = false;

        foreach (var animator in animators)
            if (animator.Object.Active) animator.SetTrigger(Ending);

        if (effectsRoot.Children[playingIndex].Get<ReelFXSubEffect>() is { finaleParticles: not null } look) look.OnFinale();
        else foreach (var finale in finaleParticles) finale.Play();

        StartRoutine(SwitchOff());
    }

    IEnumerator SwitchOff()
    {
        yield return Wait.Seconds(SecondsToEnd);
        Object.SetActive(false);
    }
}
