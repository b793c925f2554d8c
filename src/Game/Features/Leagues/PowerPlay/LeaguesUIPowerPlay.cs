namespace Brightwin;

/// <summary>The power play on the clubs screen: the one button that fits its state, or its countdown.</summary>
public sealed class LeaguesUIPowerPlay : FrameSkipper
{
    public SceneObject powerPlayTab;
    public Label powerPlaySubTitle, powerPlayTooltip, powerPlayCountDownTitle;
    public SceneObject powerFreePlayStartBtn, powerFreePlayVideoStartBtn, powerExtensionPlayStartBtn;
    public SceneObject powerPlayCountdownTimer;
    public Label powerPlayCountdownTimerTxt;

    static LeaguesPowerPlay PowerPlay => LeaguesManager.Instance!.PowerPlay;

    protected override void OnCreate() =>
        NotificationCenter.Observe(this, nameof(LeaguesNotifyType.OnPowerPlayStarted), nameof(LeaguesNotifyType.OnPowerPlayfinish));

    protected override void OnEnable()
    {
        PowerPlay.UpdatePowerplayEnabled();
        UpdatePowerPlayUI();
    }

    protected override void UpdateLogic()
    {
        if (LeaguesPowerPlay.enabled) PowerPlay.CheckAndUpdateStatus();
        UpdatePowerPlayUI();
    }

    static string WithMultiplier(string key) => Localization.Format(key, LeaguesPowerPlay.multiplier);

    void OnPowerPlayStarted() => UpdatePowerPlayUI();

    void OnPowerPlayfinish() => UpdatePowerPlayUI();

    void UpdatePowerPlayUI()
    {
        powerPlayTab.SetActive(LeaguesPowerPlay.enabled);
        if (!LeaguesPowerPlay.enabled) return;

        var shown = PowerPlay.IsInPowerPlay ? powerPlayCountdownTimer
            : PowerPlay.IsFreeFinished ? powerExtensionPlayStartBtn
            : LeaguesPowerPlay.hasVideo ? powerFreePlayVideoStartBtn
            : powerFreePlayStartBtn;
        foreach (var one in (SceneObject[])[powerPlayCountdownTimer, powerExtensionPlayStartBtn, powerFreePlayVideoStartBtn, powerFreePlayStartBtn]) one.SetActive(one == shown);
        powerPlaySubTitle.text = WithMultiplier("2X_league_points_upper");
        powerPlayTooltip.text = WithMultiplier("league_power_play_flyout_text");
        powerPlayCountDownTitle.text = WithMultiplier("earning_2x_league_points_upper");
        powerPlayCountdownTimerTxt.text = TimeTool.FormatTimeRemainingFlexible(TimeSpan.FromSeconds(PowerPlay.SecondsLeft));
    }

    void StartFree() => PowerPlay.FreePowerPlayActive();

    void OfferExtension() => LeaguesPowerPlay.OfferExtension(TrackerPurchasePoints.Sale_Club);
}

/// <summary>Shows the power play's medal on its sprite.</summary>
public sealed class PowerPlayMedal : FrameSkipper
{
    protected override void OnEnable() => UpdateLogic();

    // the server may change what it brings
    protected override void UpdateLogic() => Get<Sprite>()!.sprite = PerkLook.Of(SaleType.TimedSale19_LeaguePowerPlay).Icon;
}

/// <summary>Tells the player on an event's machine that the day's free power play waits, and starts it.</summary>
public sealed class LeaguesFreePowerPlayAvailablePopup : FrameSkipper
{
    public Label description, multiplierLabel;

    protected override void OnEnable() => UpdateLogic();

    // the server may change what it brings
    protected override void UpdateLogic()
    {
        description.text = Localization.Format("free_power_play_popup_info", LeaguesPowerPlay.multiplier, LeaguesPowerPlay.free);
        multiplierLabel.text = $"{LeaguesPowerPlay.multiplier}X";
    }

    void OnPowerPlayStarted()
    {
        LeaguesManager.Instance?.PowerPlay.FreePowerPlayActive();
        Object.SetActive(false);
    }
}

/// <summary>Says how long an extension lasts, for its offer; below two hours in minutes.</summary>
public static class LeaguesPowerPlayExtensionPopupLocalization
{
    const int MinutesOfAnHour = 60;

    public static string Localize(int minutes) => Localize("extend_power_play_upper_2", minutes);

    /// <param name="facts">What the text names before the time.</param>
    public static string Localize(string key, int minutes, params object?[] facts) => Math.DivRem(minutes, MinutesOfAnHour) switch
    {
        ( > 1 and var hours, 0) => Localization.Format(key, [.. facts, hours]),
        ( > 1 and var hours, var rest) => Localization.Format(key + "_mixed", [.. facts, hours, rest]),
        _ => Localization.Format(key + "_minutes", [.. facts, minutes]),
    };
}
