namespace Brightwin;

/// <summary>Receives what the device's plugins have to say: each message is a method here. They find it by its object's name.</summary>
public sealed class NativeCallbacks : MonoSingleton<NativeCallbacks>
{
    bool tapsCollected;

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
