namespace Brightwin;

/// <summary>The calls into the plugin that holds the links with which the game was opened.</summary>
public static class DeeplinkPlugin
{
    const string Plugin = "DeeplinkPlugin";

    public static DeeplinkAction GetAction() => DeeplinkAction.Read(Native.AskText(Plugin, "getAction"), DeeplinkSource.PlainDeeplink);

    /// <summary>The JSON data of the notification that was tapped; it is told once.</summary>
    public static string GetNotificationData() => Native.AskText(Plugin, "getNotificationData");

    /// <summary>What another of the maker's games has sent along with the player; it is told once.</summary>
    public static string GetMoreGamesReferal() => Native.AskText(Plugin, "getReferal");

    /// <summary>The attribution service gets a link from before the installation, if there is one, and tells the game of it.</summary>
    public static void SendDeferredLinkToAdjust() => Native.Call(Plugin, "sendDeferredLinkToAdjust");

    /// <summary>The plugin stops offering that link.</summary>
    public static void NotifyActionConsumed(string identifier)
    {
        Log.Info($"DeeplinkPlugin. Notifying action [{identifier}] as consumed");
        Native.Call(Plugin, "notifyConsumed", identifier);
    }
}
