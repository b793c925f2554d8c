namespace Brightwin;

/// <summary>Hands a post to a social app of the device.</summary>
public static class IntentPlugin
{
    const string Plugin = "IntentPlugin";

    static readonly IReadOnlyList<Goal> availableTask = [Goal.POST_A_TWEET];

    public enum Network { TWITTER, GOOGLE_PLUS, CALENDAR }

    /// <summary>What a daily goal can ask the player to do in another app.</summary>
    public enum Goal { POST_A_TWEET }

    public static void showIntent(Network network, string text, string filePath) => Native.Call(Plugin, "showIntent", network.ToString(), text, filePath);

    /// <summary>Only the first network can be asked for.</summary>
    public static bool isAppInstalledInDevice(Network network) => network == Network.TWITTER && Native.AskFlag(Plugin, "isTwitterInstalled");

    public static bool isTaskAvailable(Goal goal) => availableTask.Contains(goal);

    /// <summary>Shows a new picture in the device's gallery.</summary>
    public static void mediaScanIntent(string filePath) => Native.Call(Plugin, "mediaScanIntent", filePath);
}
