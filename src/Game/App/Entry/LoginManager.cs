namespace Brightwin;

/// <summary>Decides what the player sees first: the bonus wheel, if a free spin waits on it, or the way into the lobby.</summary>
public sealed class LoginManager : Component
{
    static readonly PerGame<LoginManager?> live = new((LoginManager?)null);
    static readonly PerGame<bool> first = new(false);

    public static LoginManager? instance => live.Value == null ? null : live.Value;

    /// <summary>True while a player plays for the first time.</summary>
    public static ref bool firstSession => ref first.Value;

    /// <summary>The game is on its way to its first lobby.</summary>
    public static bool IsStarting => instance is not null && !MainSceneLoaderWindow.hasLoadedMainMenuOnce;

    public static void TryShowLogin() => instance?.ShowLogin();

    protected override void OnCreate()
    {
        if (live.Value == null) live.Value = this;
        else Object.DestroyNow();
    }

    protected override void OnStart()
    {
        NotificationCenter.Observe(this, "OnLobbyLoadingComplete");
        LoadingDialogPlugin.ShowOnlyLoadAnim();
        ShowLogin();
    }

    public void ShowLogin()
    {
        if (!GameLevelLoadLogic.InLobby) return;
        var asksForConsent = App.Player.Properties.ShouldShowGdprConsent;
        var offersWheel = !firstSession && BonusWheelManager.FreeSpinAvailable;
        // the coins to tap come back with the loader
        if (asksForConsent || offersWheel) LoadingDialogPlugin.HideView();
        if (offersWheel)
        {
            // the window for consent comes back here
            if (asksForConsent) return;
            // the wheel leads into the lobby when it closes; where it can't open, the lobby must not wait for it
            if (BonusWheelManager.ShowWindow(QConsts.LoginWelcome)) return;
        }
        if (!MainSceneLoaderWindow.hasLoadedMainMenuOnce) ConnectionlessPopupManager.EnableWindow<MainSceneLoaderWindow>(QConsts.LoadingScreen, true);
    }

    void OnLobbyLoadingComplete()
    {
        LoadingDialogPlugin.RemoveView();
        if (ToastNotificationManager.Instance is { } toasts) toasts.CanShowToasts = true;
        if (!App.Player.Properties.ShouldShowGdprConsent) PayTaps();
    }

    /// <summary>A credit for each coin that was tapped on the loading screen.</summary>
    void PayTaps()
    {
        var taps = Math.Max(NativeCallbacks.Instance?.CollectTaps() ?? 0, 0);
        if (taps + TapCredits.Current.unpaid < 1) return;
        CreditsGainedFrictionless.Show(Localization.Localize("tap_for_chips", "TAP FOR CHIPS"), taps, QConsts.Taps_Animation);
    }
}
