namespace Brightwin;

/// <summary>Offers to take the ads away after so many plain spins, and then not again for some days.</summary>
public sealed class NoAdsPrompt : Component
{
    const string SpinsKey = "noads_spin_count", LastSeenKey = "noads_last_seen";

    static AdsManager Ads => AdsManager.Instance;

    static bool CanShowNoAdsOnSpins => NoAdsPopup.HasReason && (Ads.InterstitialEnabled() || Ads.BannerEnabled())
        && (DateTimeCheat.UtcNow - JsonDictionary.ConvertToUTC(Prefs.GetInt(LastSeenKey))).Duration().TotalDays > Ads.Knobs.cooldownDaysToShowNoAds;

    // bonus spins were given, and aren't interrupted either
    static bool WasPlainSpin => ReelsManager.Instance is { spinState: ReelsManager.SpinState.Idle } && FreeSpinUI.IsRoundAtRest
        && SlotMachine.Current.spinType != SpinType.BONUS;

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
    }

    /// <summary>The count begins anew. An offer that has lost its turn before the player saw it comes after his next spin.</summary>
    internal static void NoteSeen()
    {
        Prefs.SetInt(SpinsKey, 0);
        Prefs.SetInt(LastSeenKey, (int)Math.Min(int.MaxValue, JsonDictionary.TotalSeconds(DateTimeCheat.UtcNow)));
        PrefsSerializationManager.SavePlayerPrefs();
    }
}
