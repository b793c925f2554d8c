namespace Brightwin;

/// <summary>Offers to take the ads away after so many plain spins, and then not again for some days.</summary>
public sealed class NoAdsPrompt : Component
{
    const string SpinsKey = "noads_spin_count", LastSeenKey = "noads_last_seen";

    static AdsManager Ads => AdsManager.Instance;

    static bool CanShowNoAdsOnSpins => !AdsManager.PlayerIsPurchaser()
        && (Ads.InterstitialEnabled() || Ads.BannerEnabled())
        && (DateTimeCheat.UtcNow - JsonDictionary.ConvertToUTC(Prefs.GetInt(LastSeenKey))).Duration().TotalDays > Ads.Knobs.cooldownDaysToShowNoAds;

    static bool WasPlainSpin => ReelsManager.Instance is { spinState: ReelsManager.SpinState.Idle }
        && SlotsEngine.Instance is { machine: var machine } engine
        && machine.NextToken() is not (SpinType.FREESPIN or SpinType.RESPIN)
        && machine.spinType != SpinType.BONUS
        && !engine.HasState(SlotsEngine.State.RESPIN)
        && FreeSpinUI.Instance?.status is null or FreeSpinStatus.Disabled or FreeSpinStatus.Ended;

    protected override void OnCreate() => NotificationCenter.Observe(this, News.OnSpinEnded);

    void OnSpinEnded()
    {
        if (!CanShowNoAdsOnSpins || !WasPlainSpin) return;

        Prefs.SetInt(SpinsKey, Prefs.GetInt(SpinsKey) + 1);
        if (Prefs.GetInt(SpinsKey) >= Ads.Knobs.spinsToShowNoAds) ShowNoAdsPopup();
    }

    static void ShowNoAdsPopup()
    {
        if (SlotsEngine.Instance.HasState(SlotsEngine.State.AUTOSPIN)) Game.StopAutoSpin();
        NoAdsPopup.Show(NoAdsPopup.SourceContext.GameScene, WindowAttributes.DefaultPriorityIndex);
        Prefs.SetInt(SpinsKey, 0);
        Prefs.SetInt(LastSeenKey, (int)Math.Min(int.MaxValue, JsonDictionary.TotalSeconds(DateTimeCheat.UtcNow)));
        PrefsSerializationManager.SavePlayerPrefs();
    }
}
