namespace Brightwin.Machines;

/// <summary>Shows how many stickers the volcano has swallowed since its last eruption, and whether it erupts.</summary>
public abstract class VolcanoAnticipationEffect : Component
{
    /// <summary>Plays for every sticker that arrives.</summary>
    public ParticleSystem? minorSplash;

    bool playOnce;

    public int stickerCount { get; private set; }

    public bool VolcanoActive { get; private set; }

    /// <summary>Takes the stickers of a spin as they set out; the first to arrive shows them all.</summary>
    public void AddStickers(int count)
    {
        stickerCount += count;
        playOnce = true;
    }

    public void ClearStickers() => stickerCount = 0;

    // a sticker of the last spin may arrive when the next has begun an eruption
    public void OnNormalStickerHit()
    {
        minorSplash?.Play();
        if (playOnce && !VolcanoActive) PlayAnticipation();
        playOnce = false;
    }

    public virtual void Activate() => VolcanoActive = true;

    public virtual void Deactivate() => VolcanoActive = false;

    protected abstract void PlayAnticipation();
}

/// <summary>A mountain that smokes more with every second sticker, and runs with lava when it erupts.</summary>
public sealed class VolcanoAnticipationEffectVororuvIruzid : VolcanoAnticipationEffect
{
    const int StickersPerStep = 2;

    /// <summary>They begin one after the other; when all do, lava splashes.</summary>
    public ParticleSystem[] smokes = [];

    public ParticleSystem normalSplash, activeSplash;
    public SceneObject sideLavaStatic, sideLavaActive, volcanoLight;
    public Waveform? volcanoFeatureTriggered;

    public override void Activate()
    {
        base.Activate();
        FullSplash(true);
        SlotsSoundManager.PlaySound(volcanoFeatureTriggered, SoundCaps.Feature, false);
    }

    public override void Deactivate()
    {
        base.Deactivate();
        FullSplash(false);
    }

    protected override void PlayAnticipation()
    {
        var step = stickerCount / StickersPerStep;
        for (var plume = 0; plume < smokes.Length; plume++) Run(smokes[plume], plume < step);
        Run(normalSplash, step > smokes.Length);
    }

    void FullSplash(bool active)
    {
        foreach (var smoke in smokes) Run(smoke, active);
        Run(normalSplash, false);
        Run(activeSplash, active);
        sideLavaStatic.SetActive(!active);
        sideLavaActive.SetActive(active);
        volcanoLight.SetActive(active);
    }

    static void Run(ParticleSystem particles, bool on)
    {
        if (!on) particles.Stop();
        else if (!particles.IsPlaying) particles.Play();
    }
}

/// <summary>A popcorn machine whose heap rises with the stickers, and whose lights come on when it bursts.</summary>
public sealed class VolcanoAnticipationEffectRarudovOVadaze : VolcanoAnticipationEffect
{
    public SceneObject popcornStack, activeLighting;
    public float stackYMin, stackYMax;

    /// <summary>The stickers that fill it.</summary>
    public int maxEffectLevel = 8;

    public float poppingDuration = 1, fallingDuration = 1, activeDuration = 1, tweenOffDuration = 1.7f;
    public Ease popEase = Ease.BackOut, fallEase = Ease.Linear, activeEase = Ease.Linear;

    /// <summary>They bring the lights up, and run backwards as those go out.</summary>
    public TweenScale[] tweenScales = [];

    /// <summary>Moves of the heap that wait for the one before them.</summary>
    readonly Queue<(float Height, float Seconds, Ease How)> moves = new();

    protected override void OnCreate() => popcornStack.LocalPosition = popcornStack.LocalPosition with { Y = stackYMin };

    public override void Activate()
    {
        base.Activate();
        CancelCalls(nameof(TurnOffLights));
        activeLighting.SetActive(true);
        foreach (var tween in tweenScales) tween.PlayForward();

        moves.Clear();
        popcornStack.StopTweens();
        Move(stackYMax, activeDuration, activeEase);
    }

    public override void Deactivate()
    {
        base.Deactivate();
        Move(stackYMin, fallingDuration, fallEase);
        foreach (var tween in tweenScales) tween.PlayBackward();
        CallLater(nameof(TurnOffLights), tweenOffDuration);
    }

    protected override void PlayAnticipation()
    {
        if (stickerCount > 0) Move(float.Lerp(stackYMin, stackYMax, Math.Min(1f * stickerCount / maxEffectLevel, 1)), poppingDuration, popEase);
    }

    void TurnOffLights() => activeLighting.SetActive(false);

    void Move(float height, float seconds, Ease how)
    {
        moves.Enqueue((height, seconds, how));
        if (moves.Count == 1) PlayFirstMove();
    }

    void PlayFirstMove()
    {
        if (!moves.TryPeek(out var move)) return;
        popcornStack.MoveLocalYTo(move.Height, move.Seconds).Ease(move.How).Then(() =>
        {
            moves.Dequeue();
            PlayFirstMove();
        });
    }
}
