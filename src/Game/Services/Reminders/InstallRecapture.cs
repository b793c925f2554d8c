namespace Brightwin;

/// <summary>Calls a player of a low level back soon after he has left, once a run.</summary>
public sealed class InstallRecapture : Component
{
    const int SecondsAfterLeaving = 5;

    bool notifBlasted;

    protected override void OnStart() => CallOff();

    protected override void OnPause(bool paused)
    {
        if (!paused) CallOff();
        else if (!InAppPurchasesManager.inPurchaseIntent) Post();
    }

    protected override void OnQuit() => Post();

    /// <summary>He is back: nothing calls him any more that was to call him back.</summary>
    static void CallOff()
    {
        LocalNotificationsPlugin.KillNotification(NotificationType.INSTALL_RECAPTURE);
        LocalNotificationsPlugin.KillNotification(NotificationType.GENERAL);
    }

    void Post()
    {
        var wanted = new JsonDictionary(App.Knobs?.getInstallRecapture()).getJsonDictionary("notification");
        if (notifBlasted || wanted is null || !wanted.getBool("enable") || App.Player.level > wanted.getInt("level")) return;

        notifBlasted = true;
        LocalNotificationsPlugin.PostNotifWithImage(
            NotificationType.INSTALL_RECAPTURE,
            DateTimeCheat.UtcNow.AddSeconds(SecondsAfterLeaving),
            wanted.getString("message")!,
            wanted.getString("url") is { Length: > 0 } url ? new() { ["url"] = url } : null,
            wanted.getString("image")!);
    }
}
