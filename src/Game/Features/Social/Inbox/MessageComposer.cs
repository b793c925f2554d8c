using System.Text.RegularExpressions;

namespace Brightwin;

/// <summary>The line in which the player writes to somebody. What couldn't be sent comes back into it, also when he has left it meanwhile.</summary>
public sealed partial class MessageComposer : Component
{
    public const int MessageCharLimit = 150;

    /// <summary>One text for each receiver.</summary>
    static readonly PerGame<Dictionary<string, string>> underWay = new(() => []), unsent = new(() => []);

    public InputField textInput;
    public Button chatButton;
    public SceneObject notSent;

    string receiver = "";

    /// <summary>Sends the text, and has <see cref="Sent"/> called when that has ended.</summary>
    public Action<string>? Send { get; set; }

    /// <param name="receiver">Tells all conversations and walls apart.</param>
    public void Open(string receiver)
    {
        this.receiver = receiver;
        Show(unsent.Value.GetValueOrDefault(receiver, ""), isUnsent: unsent.Value.ContainsKey(receiver));
    }

    public static void Sent(string receiver, bool success)
    {
        if (!underWay.Value.Remove(receiver, out var text)) return;
        if (!success) unsent.Value[receiver] = text;
        foreach (var line in Find.All<MessageComposer>())
            if (line.receiver == receiver) line.Show(success ? line.textInput.text : $"{text} {line.textInput.text}".Trim(), isUnsent: !success);
    }

    [GeneratedRegex("<.*>")]
    private static partial Regex Tags();

    void Show(string text, bool isUnsent)
    {
        textInput.text = text;
        notSent.SetActive(isUnsent);
        UnlockButton();
    }

    void UnlockButton() => chatButton.interactable = textInput.text != "" && !underWay.Value.ContainsKey(receiver);

    void OnChatTextEntered()
    {
        unsent.Value.Remove(receiver);
        UnlockButton();
    }

    void OnSendChatMessage()
    {
        if (underWay.Value.ContainsKey(receiver)) return;
        var text = Tags().Replace(textInput.text, "").Trim();
        if (text.Length > MessageCharLimit) text = text[..(char.IsLowSurrogate(text[MessageCharLimit]) ? MessageCharLimit - 1 : MessageCharLimit)];
        unsent.Value.Remove(receiver);
        if (text != "") underWay.Value[receiver] = text;
        Show("", isUnsent: false);
        if (text != "") Send!(TextCensor.CensorText(text));
    }
}
