using System.Collections;

namespace Brightwin;

/// <summary>A smaller big win on stage: stacks of coins fall, a headline comes in, the win counts up and the coins leave for whatever has the sum next.</summary>
[StartsInactive]
public sealed class WinEffectMega : Component
{
    const float CountFadeSeconds = 0.3f, ParticlesLeaveAfter = 0.9f;

    public CoinStacks3D[] coinStacks = [];

    /// <summary>Has the clips "Play" and "Done".</summary>
    public Animator textAnimator;

    /// <summary>Seconds from the start to the headline, and from there to the count.</summary>
    public float textDelay = 1.9f, countUpDelay = 1.5f;

    /// <summary>Seconds from the end of the count until it fades, the coins leave and the headline goes.</summary>
    public float countUpFadeOutDelay = 0.7f, cashOutDelay = 1, animatorDoneDelay;

    /// <summary>Whether the count waits for the headline, and the headline goes after the count.</summary>
    public bool countUpLate = true, setDoneOnCountUpComplete = true;

    public CountUpLabel countUpLabel;
    public Panel countUpPanel;
    public WidgetTween[] playTweeners = [];
    public Panel background;
    public float backgroundFadeInTime = 3.5f, backgroundFadeOutTime = 2.5f;
    public CashOutStyle cashOutStyle = CashOutStyle.Particles;
    public FlyingParticles? cashOutParticleSystem;
    public Color countUpCompleteOutlineColor = Color.Black;

    /// <summary>Seconds after which the effect has gone.</summary>
    public float disableSelfTime = 5;

    WinEffectMegaInstantiator? myInstantiator;
    Color originalCountUpOutlineColor;

    Label Amount => countUpLabel.Get<Label>()!;

    /// <summary>After a spin the win field tells the sum, and only its own coins bring it to the balance. Null = the balance.</summary>
    static SceneObject? Taker => WinTelling.IsSpinWinUntold ? SumField.InSight?.Object : null;

    /// <summary>Plays from the beginning, also while the last showing is still dying away.</summary>
    public void PlayEffect(WinEffectMegaInstantiator window)
    {
        myInstantiator = null;
        Object.SetActive(false);
        myInstantiator = window;
        window.Object.StopTweens();
        window.Get<Panel>()!.alpha = 1;
        Object.SetActive(true);

        countUpPanel.Object.SetActive(false);
        Amount.effectColor = originalCountUpOutlineColor;
        foreach (var tween in playTweeners) tween.Replay();
        foreach (var stack in coinStacks) stack.Play();
        background.alpha = 0;
        FadeBackground(1, backgroundFadeInTime);
        StartRoutine(Stage());
        CallLater(nameof(DisableSelf), disableSelfTime);
    }

    public void OnCountUpComplete()
    {
        Amount.effectColor = countUpCompleteOutlineColor;
        if (setDoneOnCountUpComplete) CallLater(nameof(AnimationDone), animatorDoneDelay);
        CallLater(nameof(CashOut), cashOutDelay);
        countUpPanel.Object.FadeTo(0, CountFadeSeconds).Delay(countUpFadeOutDelay).Ease(Ease.Linear);
        // its button would stand alone over the win field
        myInstantiator?.Object.FadeTo(0, CountFadeSeconds).Delay(countUpFadeOutDelay).Ease(Ease.Linear);
    }

    protected override void OnCreate()
    {
        originalCountUpOutlineColor = Amount.effectColor;
        NotificationCenter.Observe(this, News.OnLevelLoadingSoon);
    }

    protected override void OnDisable()
    {
        StopAllRoutines();
        CancelCalls();
        background.Object.StopTweens();
        countUpPanel.Object.StopTweens();
        if (Quitting.HasBegun) return;
        // the window alone hands back to the reels
        if (myInstantiator != null) myInstantiator.Object.SetActive(false);
        // after a spin the coins of its win will tell
        if (!WinTelling.IsOn) NotificationCenter.Post(News.UpdatePlayerStats, this);
    }

    IEnumerator Stage()
    {
        if (!countUpLate) CountUp();
        yield return Wait.Seconds(textDelay);
        textAnimator.SetTrigger("Play");
        yield return Wait.Seconds(countUpDelay);
        if (countUpLate) CountUp();
    }

    void CountUp()
    {
        countUpPanel.alpha = 1;
        countUpPanel.Object.SetActive(true);
        countUpLabel.SetText(BigWinEffect.FinalCreditPayout, 0);
    }

    void AnimationDone() => textAnimator.SetTrigger("Done");

    void CashOut()
    {
        // the multiplier wheel covers the balance by the time that they would get there
        var fliesUnseen = WinTelling.Instance is { awaitsWheel: true };
        foreach (var stack in coinStacks)
        {
            stack.cashOutDestination = Taker;
            if (fliesUnseen) stack.ShrinkAway();
            else if (cashOutStyle == CashOutStyle.Particles) stack.CashOutAsParticles(cashOutParticleSystem);
            else if (cashOutStyle == CashOutStyle.Flying) stack.CashOutFlying();
            else stack.CashOutNoAnimation();
        }
        if (cashOutStyle == CashOutStyle.Particles) CallLater(nameof(SendParticlesToDestination), ParticlesLeaveAfter);
        FadeBackground(0, backgroundFadeOutTime);
    }

    void SendParticlesToDestination()
    {
        if (cashOutParticleSystem is not { } particles) return;
        particles.useBaseCoinDestination = Taker is null;
        if (Taker is { } taker) particles.destination.Position = taker.SeenBeside(particles.destination);
        particles.FlyToDestination();
    }

    void FadeBackground(float to, float seconds)
    {
        background.Object.StopTweens();
        background.Object.FadeTo(to, seconds).Ease(Ease.Linear);
    }

    void OnLevelLoadingSoon() => DisableSelf();

    void DisableSelf() => Object.SetActive(false);
}
