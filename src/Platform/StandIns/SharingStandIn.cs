namespace Brightwin.Platform;

/// <summary>Shows what a phone would hand to another app: a text to share, a post, a web address.</summary>
public sealed class SharingStandIn : StandIn
{
    /// <summary>An address has no blanks at which a line could end.</summary>
    const int LongestWord = 52;

    protected override string[] Plugins => ["SharePlugin", "IntentPlugin", Browser.Plugin];

    public void open(string address)
    {
        if (address.StartsWith("mailto:", StringComparison.Ordinal))
        {
            Offer("EMAIL", "Nothing is sent.", Uri.UnescapeDataString(address));
            return;
        }
        var isStorePage = new Uri(address).Host.StartsWith("store.", StringComparison.Ordinal);
        if (isStorePage) Offer("PRETEND STORE PAGE", "Nothing is downloaded or rated.", address);
        else Offer("WEB ADDRESS", "No browser opens.", address);
    }

    public void shareContent(string text, string url, string subject, string emailBody) =>
        Offer(subject == "" ? "SHARE" : subject, "Nothing is sent.", $"{(emailBody == "" ? text : emailBody)}\n{url}".Trim());

    public void copyToClipboard(string label, string text) => Clipboard.Text = text;

    public void showIntent(string network, string text, string filePath) => StandInSheet.Show(
        "PRETEND POST",
        $"{text}\n\nIt goes to the outbox in the data folder. Nobody receives it.",
        new("Post", () => Outbox.Put("post", $"{network}\n{text}\n{filePath}")),
        new("Cancel"));

    /// <summary>Its posts go to the outbox.</summary>
    public bool isTwitterInstalled() => true;

    /// <summary>There is no gallery: the file lies where the game has put it.</summary>
    public void mediaScanIntent(string filePath) { }

    static void Offer(string title, string remark, string text)
    {
        var broken = string.Join(' ', text.Split(' ').Select(word => string.Join('\n', word.Chunk(LongestWord).Select(part => new string(part)))));
        StandInSheet.Show(title, $"{broken}\n\n{remark}", new("Copy", () => Clipboard.Text = text), new("Close"));
    }
}
