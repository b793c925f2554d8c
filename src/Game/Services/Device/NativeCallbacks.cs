namespace Brightwin;

/// <summary>Receives what the device's plugins have to say: each message is a method here. They find it by its object's name.</summary>
public sealed class NativeCallbacks : MonoSingleton<NativeCallbacks>
{
    const string ReferralKey = "adxReferral", NoReferral = "none";

    bool sentLowMemoryWarning;

    protected override void InitMonoSingleton() => Object.Keep();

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
