namespace Brightwin;

/// <summary>The window of a smaller big win. It only keeps the turn in the queue; its effect stands beside it and dies away a second later.</summary>
public abstract class WinEffectMegaInstantiator : WinShow, HasSample
{
    const float EffectOutlasts = 1;
    const decimal SampleWin = 21_750_000;

    public Template<WinEffectMega>? winEffectPrefab;

    WinEffectMega? _winEffectInstance;
    Voice? fanfare;

    public bool SampleNeedsMachine => true;

    protected bool IsEffectSeen => _winEffectInstance is { Running: true };

    /// <summary>None for a machine that has its own.</summary>
    protected virtual List<Waveform>? Fanfare => null;

    /// <summary>Seconds until it begins.</summary>
    protected virtual float FanfareAt => 0;

    public void FillWithSample() => BigWinEffect.FinalCreditPayout = SampleWin;

    public void Skip()
    {
        // one that ends by itself rings out
        CancelCalls(nameof(PlayFanfare));
        fanfare?.FadeOut(SlotsSoundManager.FanfareFade);
        DisableEffectInstance();
        Object.SetActive(false);
    }

    public void DisableEffectInstance()
    {
        if (_winEffectInstance != null) _winEffectInstance.Object.SetActive(false);
    }

    protected override void OnEnable()
    {
        if (_winEffectInstance == null) _winEffectInstance = winEffectPrefab?.Copy(Object.Parent);
        if (_winEffectInstance != null) _winEffectInstance.PlayEffect(this);
        else Log.Error($"Could not instantiate win effect mega ({Object.Name})");
        CancelCalls();
        CallLater(nameof(DisableSelf), _winEffectInstance?.disableSelfTime - EffectOutlasts ?? 0);
        fanfare = null;
        if (FanfareAt > 0) CallLater(nameof(PlayFanfare), FanfareAt);
        else PlayFanfare();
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

    void PlayFanfare() => fanfare = SlotsSoundManager.PlayOneOf(Fanfare, SoundCaps.Win);

    protected void DisableSelf() => Object.SetActive(false);
}

/// <summary>The first tier's show without a sound, for a machine that has its own.</summary>
public sealed class BigWinEffect1 : WinEffectMegaInstantiator;

/// <summary>The second tier's show without a sound.</summary>
public sealed class BigWinEffect3 : WinEffectMegaInstantiator;

/// <summary>The window of the first tier.</summary>
public sealed class BigWinEffect4 : WinEffectMegaInstantiator
{
    protected override List<Waveform> Fanfare => SlotsSoundManager.wins.bigWinMediumSound;
}

/// <summary>The window of the second tier. Its last sound comes also when it was tapped away, but neither into the next window or spin nor after its reels.</summary>
public sealed class BigWinEffect2 : WinEffectMegaInstantiator
{
    const float CashAt = 4.2f;

    /// <summary>The count of spins at its win.</summary>
    decimal spin;

    protected override List<Waveform> Fanfare => SlotsSoundManager.wins.bigWinSmallSound;

    protected override float FanfareAt => 0.4f;

    protected override void OnEnable()
    {
        base.OnEnable();
        spin = PlayStatistics.Current.TotalSpins;
        CallLater(nameof(PlayCashBack), CashAt);
    }

    void PlayCashBack()
    {
        if (!IsEffectSeen && AbstractWindowsManager.Instance is { IsEmpty: false }) return;
        if (ReelsManager.Instance is not null && PlayStatistics.Current.TotalSpins == spin) SlotsSoundManager.PlaySound(SlotsSoundManager.rewards.cashBack, SoundCaps.Win, randomPitch: false);
    }
}
