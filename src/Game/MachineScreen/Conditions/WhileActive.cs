/*
 * Three components tie an effect to the time their object is enabled: OnEnable starts it and
 * OnDisable takes it back, in the last one only if showAgainWhenDisabled is set. That last one
 * sends both through Toggle, which picks the bars of a machine or the menu of the lobby, then
 * fades the custom panel and tells the jackpots, wherever the player is.
 */
namespace Brightwin;

/// <summary>Lets no spin start while its object shows.</summary>
public sealed class HaltNextSpinWhileActive : Component
{
    SpinHold? hold;

    protected override void OnEnable() => SlotsEngine.Instance.HoldSpin(ref hold, nameof(HaltNextSpinWhileActive));

    protected override void OnDisable() => hold?.Dispose();
}

/// <summary>Keeps the reels dark while its object shows.</summary>
public sealed class DarkenReelsOnActivate : Component
{
    protected override void OnEnable() => WinBoxes.Instance?.DarkenReels();

    protected override void OnDisable() => WinBoxes.Instance?.Undarken();
}

/// <summary>Sends the bars of the screen away when its object shows. The balance waits until it can be seen again.</summary>
public sealed class HideMainUIWhenEnabled : Component
{
    /// <summary>Posted with "show": the jackpots' displays go or come at once.</summary>
    public const string JackpotsToggled = "OnJackpotDisplaysToggled";

    const float PanelSeconds = 1;

    public enum WhatToHide { All, Top, Bottom }

    public WhatToHide whatToHide;

    /// <summary>Fades as well.</summary>
    public Panel? hideCustomPanel;
    public bool tellJackpotsToHide, showAgainWhenDisabled;

    protected override void OnEnable() => Toggle(false);

    protected override void OnDisable()
    {
        if (showAgainWhenDisabled && !Quitting.HasBegun) Toggle(true);
    }

    void Toggle(bool show)
    {
        // In the lobby Top and Bottom leave the menu as it is; only All hides or shows it.
        if (GameLevelLoadLogic.InGame) ToggleBars(show);
        else if (GameLevelLoadLogic.InLobby && whatToHide == WhatToHide.All) ToggleLobby(show);

        if (hideCustomPanel != null) TweenAlpha.Begin(hideCustomPanel.Object, PanelSeconds, show ? 1 : 0);
        if (tellJackpotsToHide) NotificationCenter.Post(JackpotsToggled, this, new() { ["show"] = show });
    }

    static void ToggleLobby(bool show)
    {
        if (show) GameControlUIMenu.Instance?.ShowMainMenuUI();
        else GameControlUIMenu.Instance?.HideMainMenuUI();
    }

    void ToggleBars(bool show)
    {
        // Without controls the balance below is left alone too.
        if (GameControlUI.Instance is not { } controls) return;
        switch (whatToHide)
        {
            case WhatToHide.All when show: controls.ShowAllControls(); break;
            case WhatToHide.All: controls.HideAllControls(); break;
            // Only Top and Bottom get this far, since the two cases above take All for both values
            // of show.
            case var one:
                var bar = one == WhatToHide.Top ? ToggleStatusBarBase.ControlsType.TopStatusBar : ToggleStatusBarBase.ControlsType.BottomStatusBar;
                if (show) controls.ShowStatusBar(bar);
                else controls.HideStatusBar(bar, setAsLocked: false);
                break;
        }

        // Only All and Top touch the balance, and only during a running round of free spins;
        // Bottom returns here.
        if (whatToHide == WhatToHide.Bottom || FreeSpinUI.Instance is not { Running: true } round) return;
        if (show) round.ResumeBalance();
        else round.HoldBalance(true);
    }
}
