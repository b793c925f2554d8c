/*
 * Ties notices from the server and the social network's plugin to the one profile client, which is
 * made when PROFILES is first read. A server response sends the profile and starts the inbox
 * calls. A progress import holds on to the device's profile when asked for, and has the server's
 * fetched once answered.
 */
namespace Brightwin;

/// <summary>Owns the profile client for the whole run, and looks into the inbox twice a minute.</summary>
public sealed class ProfilesManager : MonoSingletonSelfGenerating<ProfilesManager>
{
    public const float SlowRefreshInterval = 30;

    ProfileServerController? controller;

    public static ProfileServerController PROFILES => Instance.controller ??= new();

    public static InboxClient Inbox => PROFILES.Inbox;

    protected override void OnCreate()
    {
        Object.Keep();
        NotificationCenter.Observe(this, ServerHandler.ONSERVERRESPONDED, ServerHandler.ONSERVERIMPORTASKED, ServerHandler.ONSERVERIMPORTRESPONDED,
            FacebookPlugin.OnFacebookPluginUpdate);
    }

    void OnServerResponded()
    {
        PROFILES.SendMyProfile();
        // Responses keep coming, so a series of calls that is already waiting is left alone;
        // ResetRefreshTime is the way to restart it.
        if (!IsCallWaiting(nameof(Refresh))) CallLater(nameof(Refresh), 0, SlowRefreshInterval);
    }

    /// <summary>Looks into the inbox in the next frame.</summary>
    public void ResetRefreshTime()
    {
        CancelCalls(nameof(Refresh));
        CallLater(nameof(Refresh), 0, SlowRefreshInterval);
    }

    void OnServerImportAsked() => PROFILES.HoldOnToProfile();

    void OnServerImportResponded() => PROFILES.TakeRestoredProfile();

    void OnFacebookPluginUpdate() => PROFILES.TakeSignIn();

    void Refresh() => Inbox.GetHeadlines();
}
