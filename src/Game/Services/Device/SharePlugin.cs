namespace Brightwin;

/// <summary>Lets the player take texts out of the game.</summary>
public static class SharePlugin
{
    const string Plugin = "SharePlugin";

    public static void Share(string text, string url, string subject, string emailBody) => Native.Call(Plugin, "shareContent", text, url, subject, emailBody);

    public static void SendEmail(string subject, string emailBody, string url) => Share(subject, url, subject, emailBody);

    /// <param name="label">What a device may call the text.</param>
    public static void CopyToClipBoard(string text, string label) => Native.Call(Plugin, "copyToClipboard", label, text);
}
