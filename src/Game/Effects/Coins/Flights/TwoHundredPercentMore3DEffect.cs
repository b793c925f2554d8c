namespace Brightwin;

/// <summary>Celebrates an offer of 200% more while its object shows, from the beginning each time.</summary>
public sealed class TwoHundredPercentMore3DInstantiator : Effect3DInstiator
{
    protected override string overlayName => "200%More";

    /// <summary>The effect is flat, and lies in the screen that carries it.</summary>
    protected override SceneObject EffectParent => Object;

    /// <summary>Sends the coins to the balance, if they show.</summary>
    public void CashOut()
    {
        if (Running) effect3DInstance!.Get<TwoHundredPercentMore3DEffect>()!.AnimationDone();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        DestroyEffect();
    }
}

/// <summary>Stacks of coins fall, a text comes in before a light, and the coins are cashed out. The text's last clip sends them.</summary>
public sealed class TwoHundredPercentMore3DEffect : Component
{
    public CoinStacks3D[] coinStacks = [];

    /// <summary>Has the clips "Play" and "Done".</summary>
    public Animator? textAnimator;

    public float textDelay = 1.9f, cashOutDelay = 1;
    public WidgetTween[] playTweeners = [];

    /// <summary>Fades in and out behind it all.</summary>
    public Panel? background;

    public float backgroundFadeInTime = 3.5f, backgroundFadeOutTime = 2.5f;
    public CashOutStyle cashOutStyle = CashOutStyle.Particles;

    bool started, hasText;

    public void PlayEffect()
    {
        CancelCalls();
        foreach (var tween in playTweeners) tween.Replay();
        foreach (var stack in coinStacks) stack.Play();
        hasText = false;
        CallLater(nameof(PlayText), textDelay);
        if (background != null) background.alpha = 0;
        FadeBackground(1, backgroundFadeInTime);
    }

    /// <summary>A text that hasn't come in yet stays away, and the coins leave without it.</summary>
    public void AnimationDone()
    {
        CancelCalls(nameof(PlayText));
        if (!hasText) CashOutSoon();
        else if (textAnimator != null) textAnimator.SetTrigger("Done");
    }

    public void CashOutSoon()
    {
        CancelCalls(nameof(CashOut));
        CallLater(nameof(CashOut), cashOutDelay);
    }

    public void SendParticlesToDestination()
    {
        if (coinStacks is [{ cashOutParticleSystem: { } particles }, ..]) particles.FlyToDestination();
    }

    protected override void OnStart()
    {
        started = true;
        PlayEffect();
    }

    // the stacks below wake after this component
    protected override void OnEnable()
    {
        if (started) CallLater(nameof(PlayEffect), 0);
    }

    protected override void OnDisable() => CancelCalls();

    void PlayText()
    {
        hasText = true;
        if (textAnimator != null) textAnimator.SetTrigger("Play");
    }

    void CashOut()
    {
        foreach (var stack in coinStacks)
        {
            if (cashOutStyle == CashOutStyle.None) stack.CashOutNoAnimation();
            if (cashOutStyle == CashOutStyle.Flying) stack.CashOutFlying();
        }
        FadeBackground(0, backgroundFadeOutTime);
    }

    void FadeBackground(float to, float seconds)
    {
        if (background == null) return;
        background.Object.StopTweens();
        background.Object.FadeTo(to, seconds).Ease(Ease.Linear);
    }
}
