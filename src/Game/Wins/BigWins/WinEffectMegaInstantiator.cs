namespace Brightwin;

/// <summary>The window of a smaller big win. It only keeps the turn in the queue; its effect stands beside it and dies away a second later.</summary>
public abstract class WinEffectMegaInstantiator : WinShow, HasSample
{
    const float EffectOutlasts = 1;
    const decimal SampleWin = 21_750_000;

    public Template<WinEffectMega>? winEffectPrefab;

    WinEffectMega? _winEffectInstance;

    public bool SampleNeedsMachine => true;

    public void FillWithSample() => BigWinEffect.FinalCreditPayout = SampleWin;

    public void Skip()
    {
        DisableEffectInstance();
        Object.SetActive(false);
    }

    public void DisableEffectInstance()
    {
        if (_winEffectInstance != null) _winEffectInstance.Object.SetActive(false);
    }

    protected virtual void PlaySoundOnEnable() { }

    protected override void OnEnable()
    {
        if (_winEffectInstance == null) _winEffectInstance = winEffectPrefab?.Copy(Object.Parent);
        if (_winEffectInstance != null) _winEffectInstance.PlayEffect(this);
        else Log.Error($"Could not instantiate win effect mega ({Object.Name})");
        CancelCalls();
        CallLater(nameof(DisableSelf), _winEffectInstance?.disableSelfTime - EffectOutlasts ?? 0);
        PlaySoundOnEnable();
    }

    protected override void OnDisable()
    {
        CancelCalls(nameof(DisableSelf));
        base.OnDisable();
    }

    protected override void OnDestroy()
    {
        if (_winEffectInstance != null) _winEffectInstance.Object.Destroy();
    }

    protected void DisableSelf() => Object.SetActive(false);
}

/// <summary>The first tier's show without a sound, for a machine that has its own.</summary>
public sealed class BigWinEffect1 : WinEffectMegaInstantiator;

/// <summary>The second tier's show without a sound.</summary>
public sealed class BigWinEffect3 : WinEffectMegaInstantiator;

/// <summary>The window of the first tier.</summary>
public sealed class BigWinEffect4 : WinEffectMegaInstantiator
{
    protected override void PlaySoundOnEnable() => SlotsSoundManager.PlaySound(SlotsSoundManager.wins.bigWinMediumSound, SoundCaps.Win);
}

/// <summary>The window of the second tier. Its last sound comes also when it has closed before.</summary>
public sealed class BigWinEffect2 : WinEffectMegaInstantiator
{
    const float FanfareAt = 0.4f, CashAt = 4.2f;

    protected override void PlaySoundOnEnable()
    {
        CallLater(nameof(PlaySound1Delayed), FanfareAt);
        CallLater(nameof(PlaySound2Delayed), CashAt);
    }

    void PlaySound1Delayed() => SlotsSoundManager.PlaySound(SlotsSoundManager.wins.bigWinSmallSound, SoundCaps.Win);

    void PlaySound2Delayed() => SlotsSoundManager.PlaySound(SlotsSoundManager.rewards.cashBack, SoundCaps.Win, randomPitch: false);
}
