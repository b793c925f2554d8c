/*
 * Sends both enable and disable through Show(bool), which passes the change to GameControlUI if
 * there is one and fades the custom panel either way. Disabling brings things back only if
 * showAgainWhenDisabled is set and the game isn't quitting.
 */
namespace Brightwin;

/// <summary>Clears the screen of the bars around it while its object shows.</summary>
public sealed class HideMainUIWhenEnabled : Component
{
    const float FadeSeconds = 1;

    public Bars whatToHide;

    /// <summary>Another panel that fades with them.</summary>
    public Panel? hideCustomPanel;

    public bool showAgainWhenDisabled;

    public enum Bars { All, Top, Bottom }

    protected override void OnEnable() => Show(false);

    protected override void OnDisable()
    {
        if (showAgainWhenDisabled && !Quitting.HasBegun) Show(true);
    }

    void Show(bool on)
    {
        if (GameControlUI.Instance is { } controls) Show(controls, on);
        if (hideCustomPanel != null) TweenAlpha.Begin(hideCustomPanel.Object, FadeSeconds, on ? 1 : 0);
    }

    void Show(GameControlUI controls, bool on)
    {
        // The main menu goes only with All; Top and Bottom have an effect in a game alone.
        if (GameLevelLoadLogic.InLobby && whatToHide == Bars.All)
        {
            if (on) controls.ShowMainMenuUI();
            else controls.HideMainMenuUI();
        }
        if (!GameLevelLoadLogic.InGame) return;

        // All also yields BottomStatusBar here, but its two cases below don't read it; only Top
        // and Bottom reach the cases that do.
        var bar = whatToHide == Bars.Top ? ToggleStatusBarBase.ControlsType.TopStatusBar : ToggleStatusBarBase.ControlsType.BottomStatusBar;
        switch (whatToHide, on)
        {
            case (Bars.All, true): controls.ShowAllControls(); break;
            case (Bars.All, false): controls.HideAllControls(); break;
            case (_, true): controls.ShowStatusBar(bar); break;
            default: controls.HideStatusBar(bar, false); break;
        }
    }
}
