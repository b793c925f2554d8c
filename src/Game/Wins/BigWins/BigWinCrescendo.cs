using System.Collections;
using System.Numerics;

namespace Brightwin;

/// <summary>The climb of a big win: a bar fills again and again, and each time a greater word bursts out in its own colour.</summary>
public sealed class BigWinCrescendo : Component
{
    const float LastFillDelay = 0.3f, LeastOpenFill = 0.2f, MostOpenFill = 0.9f;
    const float PunchSeconds = 0.15f, PunchBase = 0.2f, PunchPerTier = 0.025f, PunchElasticity = 1.5f;
    const int PunchVibrato = 11, MostPunchTiers = 20;
    const float PitchPerTier = 0.02f, GrowthWhenSquare = 0.016f, GrowthWhenWide = 0.06f;
    const float FlashSeconds = 0.6f, GlowFadeSeconds = 1;

    /// <summary>How much brighter than the bar its lights are.</summary>
    const float LightBrightness = 1.5f;

    static readonly Vector3 wordJump = new(0, 5, 0);

    public Headline textLabel;

    /// <summary>Holds the word, and is knocked at each new one.</summary>
    public SceneObject textGroup;

    /// <summary>Lets the word grow a little from tier to tier.</summary>
    public TweenScale tweenScaleUp;

    /// <summary>Part of the climb's time over the part of its words.</summary>
    public Curve crescendoTimePerLevelCurve = Curve.Line(0, 0, 1, 1);

    public Slider sliderBar;

    /// <summary>Wears the colour of the word that it fills from; all lights follow it.</summary>
    public Sprite sliderFill;

    public Waveform? tierSound;
    public Sprite fullMeterGlow;
    public ParticleSystem fillBarParticles;

    /// <summary>Lights that go out with the final amount, and those that stay.</summary>
    public Widget[] glowMeshes = [], widgets = [];

    /// <summary>Go off at each new word.</summary>
    public ParticleSystem[] particles = [];

    List<BigWinCrescendoItem> ladder = [];
    int reached;
    bool silent;
    float glow;

    public bool EndsAtTop => reached == ladder.Count - 1;

    static float OpenFill => Chance.Range(LeastOpenFill, MostOpenFill);

    /// <param name="lastTier">The word at which the climb ends.</param>
    public void Begin(List<BigWinCrescendoItem> tiers, int lastTier, bool isSilent)
    {
        (ladder, reached, silent, glow) = (tiers, lastTier, isSilent, 1);
        tweenScaleUp.from = tweenScaleUp.to = tweenScaleUp.value = Vector3.One;
        sliderBar.value = 0;
        fullMeterGlow.alpha = 0;
        ShowWord(0);
        ShowColor(ladder[0].BarColor);
        if (!silent) SlotsSoundManager.PlaySound(tierSound, SoundCaps.Win, false);
    }

    public IEnumerator Climb()
    {
        var began = Time.Now;
        for (var tier = 1; tier <= reached; tier++)
        {
            var ends = began + ladder[reached].animationTime * crescendoTimePerLevelCurve.At((tier + 1f) / (reached + 1));
            yield return Fill(1, (float)(ends - Time.Now), ladder[tier - 1].BarColor);
            Reach(tier);
        }
    }

    /// <summary>The bar shows how near the next word was; above the last one it stops anywhere.</summary>
    public IEnumerator FillTowardsNext(decimal payout, float seconds)
    {
        var part = EndsAtTop ? OpenFill : (float)(payout / ladder[reached + 1].creditThreshold);
        yield return Fill(part, seconds, sliderFill.color).Delay(LastFillDelay);
    }

    public void JumpToEnd()
    {
        sliderBar.StopTweens();
        sliderBar.value = OpenFill;
        ShowWord(reached);
        ShowColor(ladder[reached].BarColor);
    }

    public void FadeGlow()
    {
        fillBarParticles.Stop();
        Tweens.Value(1f, 0f, GlowFadeSeconds, ShowGlow).Ease(Ease.Linear).For(this);
    }

    protected override void OnDisable()
    {
        this.StopTweens();
        sliderBar.StopTweens();
        fullMeterGlow.Object.StopTweens();
        textGroup.CompleteTweens();
    }

    Tween Fill(float to, float seconds, Color color)
    {
        var before = sliderFill.color;
        return Tweens.Value(0f, 1f, seconds, Show).Ease(Ease.Linear).For(sliderBar).AtStart(() => fillBarParticles.Play());

        void Show(float part)
        {
            sliderBar.value = to * part;
            ShowColor(Color.Lerp(before, color, part));
        }
    }

    void Reach(int tier)
    {
        sliderBar.value = 0;
        ShowWord(tier);
        textGroup.CompleteTweens();
        textGroup.PunchPosition(wordJump, PunchSeconds);
        textGroup.PunchScale(new(PunchBase + PunchPerTier * Math.Min(tier, MostPunchTiers)), PunchSeconds, PunchVibrato, PunchElasticity);
        if (!silent) SlotsSoundManager.PlaySFX(tierSound, pitch: 1 + PitchPerTier * tier);

        var growth = float.Lerp(GrowthWhenSquare, GrowthWhenWide, Math.Clamp((float)Screen.Width / Screen.Height - 1, 0, 1));
        (tweenScaleUp.from, tweenScaleUp.to) = (tweenScaleUp.value, tweenScaleUp.value * (1 + 2 * growth / tier));
        tweenScaleUp.Replay();

        foreach (var burst in particles) burst.Play();
        fullMeterGlow.alpha = 1;
        fullMeterGlow.Object.FadeTo(0, FlashSeconds).Ease(Ease.Linear);
        fillBarParticles.Clear();
    }

    void ShowWord(int tier) => textLabel.Show(ladder[tier].Text, ladder[tier].color);

    void ShowColor(Color color)
    {
        sliderFill.color = color;
        var light = HSBColor.ChangeHSB(color, brightness: LightBrightness);
        foreach (var mesh in glowMeshes) mesh.color = light with { A = glow };
        foreach (var widget in widgets) widget.color = light with { A = widget.alpha };
        foreach (var burst in particles) burst.OwnEffect.color = light;
    }

    void ShowGlow(float strength)
    {
        glow = strength;
        ShowColor(sliderFill.color);
    }
}
