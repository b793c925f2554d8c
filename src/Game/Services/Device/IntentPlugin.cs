namespace Brightwin;

/// <summary>Hands a post to a social app of the device.</summary>
public static class IntentPlugin
{
    const string Plugin = "IntentPlugin";

    public enum Network { TWITTER, GOOGLE_PLUS, CALENDAR }

    public static void showIntent(Network network, string text, string filePath) => Native.Call(Plugin, "showIntent", network.ToString(), text, filePath);
}
