namespace Brightwin;

/// <summary>Receives what the device's plugins have to say: each message is a method here. They find it by its object's name.</summary>
public sealed class NativeCallbacks : MonoSingleton<NativeCallbacks>
{
    const string ReferralKey = "adxReferral", NoReferral = "none";

    bool sentLowMemoryWarning, tapsCollected;

    protected override void InitMonoSingleton() => Object.Keep();

    /// <summary>The coins that were tapped on the loading screen; they are told once.</summary>
    public int CollectTaps()
    {
        var taps = tapsCollected ? 0 : LoadingDialogPlugin.getTaps();
        tapsCollected = true;
        if (taps < 1) return 0;
        App.Tracker.track("Alt Pay Credits", new() { ["Amount"] = taps });
        Prefs.SetInt("altPayer", 1);
        return taps;
    }

    /// <summary>Only the first referral counts.</summary>
    void OnAdxReferral(string referral)
    {
        if (Prefs.GetString(ReferralKey, NoReferral) != NoReferral) return;
        App.Tracker.superProperty("Referral", referral);
        Prefs.SetString(ReferralKey, referral);
    }

    void OnFacebookRequestAppUserId(string id) => Prefs.SetString("facebook_app_user_id", id == "fail" ? "sent" : id);

    void setVideoWatcher()
    {
        if (!Prefs.HasKey("reward_watcher")) Prefs.SetInt("reward_watcher", 1);
    }

    void ReceivedLowMemWarning(string text)
    {
        if (!sentLowMemoryWarning) Log.Error("NativeCallbacks. Low Memory Warning on iOS. " + text);
        sentLowMemoryWarning = true;
    }

    void IOSDidRegisterForNotifications() => NotificationCenter.Post("OnPushNotificationsChangedV22", this);
}
