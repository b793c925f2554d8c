namespace Brightwin.Engine;

/// <summary>Hands web addresses to the device.</summary>
public static class Browser
{
    public const string Plugin = "Browser";

    static readonly PerGame<string> latest = new("");

    /// <summary>The address that was handed over last.</summary>
    public static string Latest => latest.Value;

    /// <summary>Only web addresses are let through, since others can start programs.</summary>
    public static bool Accepts(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var page) && (page.Scheme == Uri.UriSchemeHttp || page.Scheme == Uri.UriSchemeHttps);

    public static void Open(string address)
    {
        if (!Accepts(address))
        {
            Log.Error($"\"{address}\" is no web address and is not opened.");
            return;
        }
        latest.Value = new Uri(address).AbsoluteUri;
        Native.Call(Plugin, "open", latest.Value);
    }

    /// <summary>Begins an e-mail in the device's own program.</summary>
    /// <param name="content">Subject and body as the address of an e-mail has them, each escaped.</param>
    public static void Write(string receiver, string content)
    {
        latest.Value = $"mailto:{receiver}?{content}";
        Log.Info("emailURL: " + latest.Value);
        Native.Call(Plugin, "open", latest.Value);
    }
}
