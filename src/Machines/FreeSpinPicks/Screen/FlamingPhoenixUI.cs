namespace Brightwin.Machines;

/// <summary>Shows the multiplier of a spin on a ball, in a flame that grows with each rise and goes out when it falls.</summary>
public sealed class FlamingPhoenixUI : Component
{
    /// <summary>One for each rank, from the lowest.</summary>
    public SceneObject[] balls = [];

    public SceneObject fireTextureGrp;
    public Sprite fireTexture;
    public Label multiplierLabel;
    public ParticleSystem flameBody, flameTail, flameDetail, flameBlast, firePillarL, firePillarR;
    public Color startColor, maxColor, textStartColor, textMaxColor;

    /// <summary>The glow of the pillars, which burn at the top rank only.</summary>
    public TweenAlpha[] fireFade = [];

    /// <summary>Particles a second, and their speed, at the top rank.</summary>
    public float bodyEmission = 15, tailEmission = 70, detailEmission = 10, tailSpeed = 260;

    decimal cachedMulti = 1;

    /// <summary>Rises since the multiplier last fell.</summary>
    public int rank { get; private set; }

    int TopRank => balls.Length - 1;

    protected override void OnCreate() => NotificationCenter.Observe(this, News.OnSpinStarted, News.OnSpinEnded, News.OnFreeSpinsEnd, News.StartFreeSpin);

    protected override void OnStart() => ModifyEffect();

    void OnSpinStarted() => SetMultiplier(SlotMachine.Current.creditWinningsMult);

    // no paid spin is multiplied; the win of the last free spin is still being told, with the multiplier that made it
    void OnSpinEnded()
    {
        if (SlotMachine.Current is { HasWonSpins: false, spinType: not SpinType.FREESPIN }) SetMultiplier(1);
    }

    void OnFreeSpinsEnd() => SetMultiplier(1);

    // a replay begins where the last round has ended
    void StartFreeSpin() => OnSpinStarted();

    public void SetMultiplier(decimal mult)
    {
        if (mult == cachedMulti) return;
        rank = mult > cachedMulti ? Math.Min(rank + 1, TopRank) : 0;
        cachedMulti = mult;
        ModifyEffect();
    }

    void ModifyEffect()
    {
        var heat = (float)rank / TopRank;
        multiplierLabel.text = cachedMulti + "X";
        multiplierLabel.color = Color.Lerp(textStartColor, textMaxColor, heat);
        fireTexture.color = Color.Lerp(startColor, maxColor, heat);
        fireTextureGrp.SetActive(rank > 0);
        for (var ball = 0; ball < balls.Length; ball++) balls[ball].SetActive(ball == rank);

        if (rank > 0) Flare();
        else flameBody.Stop();
        ShowPillars(rank == TopRank);
    }

    void Flare()
    {
        var stage = TopRank + 1 - rank;
        flameBody.OwnEffect.rate = bodyEmission / stage;
        flameTail.OwnEffect.rate = tailEmission / stage;
        flameDetail.OwnEffect.rate = detailEmission / stage;
        flameTail.OwnEffect.speed = new(tailSpeed / stage);
        flameBody.Play();
        flameBlast.Play();
        SlotsSoundManager.PlaySound(SlotsSoundManager.GetMachineSound(MachineSoundNormalType.respin), SoundCaps.Feature, false);
    }

    void ShowPillars(bool burning)
    {
        foreach (var fade in fireFade) fade.Play(burning);

        foreach (var pillar in (ParticleSystem[])[firePillarL, firePillarR])
        {
            if (burning) pillar.Play();
            else pillar.Stop();
        }
    }
}
