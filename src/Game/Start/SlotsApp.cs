using System.Collections;

namespace Brightwin;

/// <summary>The app of this game: its services, what each scene begins with, and what follows from the server's replies.</summary>
public sealed class SlotsApp : App
{
    public const string NATIVE_CALLBACKS = "NativeCallbacks";

    const int FramesBeforeDataReady = 56;
    const float SecondsToSettle = 0.5f, SecondsBeforeDeferredLink = 3;
    const decimal NewCurveCredits = 410_000;

    /// <summary>The services in the order in which they begin.</summary>
    static readonly IReadOnlyList<Type> services =
    [
        typeof(PurchasesComponent), typeof(LocalNotificationsComponent), typeof(AdsComponent), typeof(DeeplinkComponent), typeof(SlotsTrackingComponent),
        typeof(UpdatePromptComponent), typeof(FacebookComponent), typeof(SlotsNativeLeaderboardsComponent), typeof(ViralComponent), typeof(SlotsDailyGoalsComponent),
    ];

    protected override IEnumerable<Type> GameComponents => services;

    protected override object[] GameComponentArguments => [appConfigs.appConfig.gameName, NATIVE_CALLBACKS];

    protected override void startApp()
    {
        GlobalGameNames.currentGame = game;
        if (Find.One<SetLangugeFromOS>() is { } language) language.SetupLanguage();
        else Log.Info("Did not find SetLanguageFromOS, not localizing");
        if (Ruvoveda.Instance is null) D.LogClientError("Error with monolith");
        else if (Player.Properties.ShouldShowGdprConsent) ConnectionlessPopupManager.EnableWindow<GdprPopup>(QConsts.GDPR);
        _ = BackButtonController.Instance;
        _ = PlayerLevelUpController.Instance;
        _ = ChallengeTracker.Instance;
        StartRoutine(TellDataReady());
        StartRoutine(FollowDeferredLink());
        if (!IsFirstStart()) return;
        if (Storage is { } storage) Data = new(storage);
        DoubleUpStake.Current.PayBack();
        ReplayedRound.Current.PayBack();
    }

    IEnumerator TellDataReady()
    {
        // at the start no later than the first lobby: whoever counts on the data must have them before the player goes on
        var isStart = !MainSceneLoaderWindow.hasLoadedMainMenuOnce;
        for (var i = 0; i < FramesBeforeDataReady && !(isStart && MainSceneLoaderWindow.hasLoadedMainMenuOnce); i++) yield return Wait.FrameEnd;
        NotificationCenter.Post(News.OnDataReady);
        yield return CallDataReady();
    }

    /// <summary>A link that the player followed before he had the game comes back by way of the attribution service.</summary>
    static IEnumerator FollowDeferredLink()
    {
        yield return Wait.Seconds(SecondsBeforeDeferredLink);
        DeeplinkPlugin.SendDeferredLinkToAdjust();
    }

    static IEnumerator CallDataReady()
    {
        yield return Wait.Seconds(SecondsToSettle);
        foreach (var callback in DataReady.ToArray()) callback();
    }

    protected override void OnServerUpdatedData()
    {
        UpdatePlayerEconomy();
        NotificationCenter.Post(News.OnDataReady);
        NotificationCenter.Post(News.OnServerSync);
        StartRoutine(CallDataReady());
    }

    /// <summary>Follows the server's choice of the experience curve; the second one lifts players who have begun on another.</summary>
    static void UpdatePlayerEconomy()
    {
        var curve = Knobs?.getLevelCurveEcon() ?? -1;
        if (curve == -1) return;
        if (curve is < 1 or > 3) curve = 1;
        if (curve == Economy.LevelCurveEcon) return;

        using var write = Prefs.InOneWrite();
        Economy.LevelCurveEcon = curve;
        if (curve == 2 && Player.level != 1)
        {
            Player.level++;
            Player.experience = 0;
            // the balance would else take a win that is still to be told
            Wallet.Pay(NewCurveCredits, CreditSource.Untracked("NewLevelCurve"), showIn: PlayerLevelUpController.HasUntoldWin ? Wallet.ShownByCaller : 0);
        }
        Economy.setLevel(Player.level);
        Player.SaveState(true);
    }
}
