using System.Text.RegularExpressions;

namespace Brightwin;

/// <summary>The line in which the player writes to somebody. What he hasn't sent, or couldn't be, is there again when he comes back to it.</summary>
public sealed partial class MessageComposer : Component
{
    public const int MessageCharLimit = 150;

    /// <summary>One text for each receiver.</summary>
    static readonly PerGame<Dictionary<string, string>> underWay = new(() => []);

    /// <summary>What stands in the line of each receiver, and whether it has come back.</summary>
    static readonly PerGame<Dictionary<string, (string Text, bool IsUnsent)>> written = new(() => []);

    public InputField textInput;
    public Button chatButton;
    public SceneObject notSent;

    string receiver = "";

    /// <summary>Sends the text, and has <see cref="Sent"/> called when that has ended.</summary>
    public Action<string>? Send { get; set; }

    /// <param name="receiver">Tells all conversations and walls apart.</param>
    /// <param name="keepsText">What stands in the line is for him.</param>
    public void Open(string receiver, bool keepsText = false)
    {
        if (keepsText && written.Value.Remove(this.receiver, out var kept) && kept.Text != "") written.Value[receiver] = kept;
        this.receiver = receiver;
        ShowWritten();
    }

    public static void Sent(string receiver, bool success)
    {
        if (!underWay.Value.Remove(receiver, out var text)) return;
        var (since, _) = written.Value.GetValueOrDefault(receiver, ("", false));
        written.Value[receiver] = success ? (since, false) : ($"{text} {since}".Trim(), true);
        foreach (var line in Find.All<MessageComposer>())
            if (line.receiver == receiver) line.ShowWritten();
    }

    [GeneratedRegex("<.*>")]
    private static partial Regex Tags();

    void ShowWritten()
    {
        (textInput.text, var isUnsent) = written.Value.GetValueOrDefault(receiver, ("", false));
        notSent.SetActive(isUnsent);
        UnlockButton();
    }

    void UnlockButton() => chatButton.interactable = textInput.text != "" && !underWay.Value.ContainsKey(receiver);

    void OnChatTextEntered()
    {
        written.Value[receiver] = (textInput.text, false);
        UnlockButton();
    }

    void OnSendChatMessage()
    {
        if (underWay.Value.ContainsKey(receiver)) return;
        var text = Tags().Replace(textInput.text, "").Trim();
        if (text.Length > MessageCharLimit) text = text[..(char.IsLowSurrogate(text[MessageCharLimit]) ? MessageCharLimit - 1 : MessageCharLimit)];
        written.Value.Remove(receiver);
        if (text != "") underWay.Value[receiver] = text;
        ShowWritten();
        if (text != "") Send!(TextCensor.CensorText(text));
    }
}
