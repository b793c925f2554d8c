namespace Brightwin;

/// <summary>Lets the player take texts out of the game.</summary>
public static class SharePlugin
{
    /// <param name="label">What a device may call the text.</param>
    public static void CopyToClipBoard(string text, string label) => Clipboard.Text = text;

    /// <param name="recipient">Empty = the player chooses.</param>
    public static void SendEmail(string subject, string body, string recipient) => Browser.WriteMail(subject, body, recipient);
}
