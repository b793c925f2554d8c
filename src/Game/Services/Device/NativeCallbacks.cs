namespace Brightwin;

/// <summary>Receives what the device's plugins have to say: each message is a method here. They find it by its object's name.</summary>
public sealed class NativeCallbacks : MonoSingleton<NativeCallbacks>
{
    /// <summary>Told when a phone has changed its own leave for reminders.</summary>
    public const string PlatformSwitchChanged = "OnPushNotificationsChangedV22";

    const string NoReferral = "none", ReferralKey = "adxReferral";
    const float SecondsBeforeToken = 5;

    bool tapsCollected, tokenReceived, sentLowMemoryWarning;

    protected override void InitMonoSingleton()
    {
        Object.Keep();
        World.Current.Scenes.Loaded += OnSceneLoaded;
    }

    protected override void OnDestroy() => World.Current.Scenes.Loaded -= OnSceneLoaded;

    /// <summary>The coins that were tapped on the loading screen; they are told once.</summary>
    public int CollectTaps()
    {
        if (!tapsCollected && LoadingDialogPlugin.isLocked()) AdsNonBuyerScore.Instance.Call(AdsNonBuyerScore.Actions.Tap_4_Credits_Locked);
        var taps = tapsCollected ? 0 : LoadingDialogPlugin.getTaps();
        tapsCollected = true;
        if (taps < 1) return 0;
        App.Tracker.track(Events.ALT_PAY_CREDITS, "Amount", taps);
        Prefs.SetInt("altPayer", 1);
        return taps;
    }

    /// <summary>The support desk gets the device's token as soon as there is one; each scene asks again.</summary>
    void OnSceneLoaded(LoadedScene scene)
    {
        CancelCalls();
        if (!tokenReceived) CallLater(nameof(updateDeviceToken), SecondsBeforeToken);
    }

    void updateDeviceToken() => tokenReceived = HelpshiftPlugin.Instance.UpdateDeviceToken();

    void updateMetaData() => HelpshiftPlugin.Instance.UpdateMetadata();

    /// <summary>Only the first one counts: it has brought the player.</summary>
    void OnAdxReferral(string referral)
    {
        if (Prefs.GetString(ReferralKey, NoReferral) != NoReferral) return;
        App.Tracker.superProperty("Referral", referral);
        Prefs.SetString(ReferralKey, referral);
    }

    void ReceivedLowMemWarning(string details)
    {
        if (!sentLowMemoryWarning) Log.Error("NativeCallbacks. Low Memory Warning on iOS. " + details);
        sentLowMemoryWarning = true;
    }

    void IOSDidRegisterForNotifications() => NotificationCenter.Post(PlatformSwitchChanged, this);

    void onAppLovinEventReceived(string happened) => Log.Info(happened);

    // told by the device, and of no concern to the game
    void OnAppRated() { }

    void OnLowMemory() { }

    void TapjoyConnectSuccess() { }

    void TapjoyConnectFailed() { }

    void OnFacebookRequestAppUserId(string id) => Prefs.SetString("facebook_app_user_id", id == "fail" ? "sent" : id);

    /// <summary>The attribution service knows a link that the player followed before he had the game.</summary>
    void OnDeferredDeeplink(string url)
    {
        Log.Info($"Adjust - I got the deferred deeplink url {url}");
        DeeplinkComponent.Instance.CheckForDeeplinkUrl(url, DeeplinkSource.Adjust);
    }

    void setVideoWatcher()
    {
        if (!Prefs.HasKey("reward_watcher")) Prefs.SetInt("reward_watcher", 1);
    }
}
