namespace Brightwin;

/// <summary>Decides what the player sees first: the bonus wheel, if a free spin waits on it, or the way into the lobby.</summary>
public sealed class LoginManager : Component
{
    /// <summary>Coins that the staff's simulated start has tapped.</summary>
    const int SimulatedTaps = 65;

    static readonly PerGame<bool> simulated = new(false);
    static readonly PerGame<LoginManager?> live = new((LoginManager?)null);

    public static LoginManager? instance => live.Value == null ? null : live.Value;

    /// <summary>True while a player plays for the first time.</summary>
    public static bool firstSession => App.Player.IsInFirstSession;

    /// <summary>For staff: the player counts as one who comes back to a free spin and has tapped coins on his way.</summary>
    public static ref bool simulateForceShow => ref simulated.Value;

    public static void TryShowLogin() => instance?.ShowLogin();

    /// <summary>For staff: shows what a player sees first, a moment later.</summary>
    public static void SimulateStart(bool force)
    {
        if (instance is null)
        {
            Log.Warn("App: null");
            return;
        }
        simulateForceShow = force;
        AsyncExecution.Instance.Async(QConsts.Init_LoginManager, instance.ShowSimulatedLogin);
    }

    void ShowSimulatedLogin()
    {
        ShowLogin();
        PayTaps();
        simulateForceShow = false;
    }

    protected override void OnCreate()
    {
        if (live.Value == null) live.Value = this;
        else Object.DestroyNow();
        MainSceneLoaderWindow.IsAwaited = true;
    }

    protected override void OnDestroy()
    {
        if (ReferenceEquals(live.Value, this)) MainSceneLoaderWindow.IsAwaited = false;
    }

    protected override void OnStart()
    {
        NotificationCenter.Observe(this, News.OnLobbyLoadingComplete, GdprPopup.GDPRConsent);
        LoadingDialogPlugin.ShowOnlyLoadAnim();
        ShowLogin();
    }

    public void ShowLogin()
    {
        if (!GameLevelLoadLogic.InLobby) return;
        var asksForConsent = App.Player.Properties.ShouldShowGdprConsent;
        var offersWheel = simulateForceShow || (!firstSession && BonusWheelManager.FreeSpinAvailable);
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

    void GDPRConsent() => ShowLogin();

    void OnLobbyLoadingComplete()
    {
        LoadingDialogPlugin.RemoveView();
        if (ToastNotificationManager.Instance is { } toasts) toasts.CanShowToasts = true;
        if (!App.Player.Properties.ShouldShowGdprConsent) PayTaps();
    }

    /// <summary>The lowest bet of a line for each coin that was tapped on the loading screen.</summary>
    void PayTaps()
    {
        var taps = simulateForceShow ? SimulatedTaps : Math.Max(NativeCallbacks.Instance?.CollectTaps() ?? 0, 0);
        if (taps + TapCredits.Current.unpaid < 1) return;
        CreditsGainedFrictionless.Show(Localization.Localize("tap_for_chips", "TAP FOR CHIPS"), taps * Economy.lowestLadderBet, QConsts.Taps_Animation);
    }
}
