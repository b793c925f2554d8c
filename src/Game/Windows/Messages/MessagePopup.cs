/*
 * Shows the first entry of ServerHandler.ParsedMessages whenever the window is enabled. Dismiss
 * removes that entry and calls Show again for the next, until the list is empty and the window
 * hides itself.
 */
namespace Brightwin;

/// <summary>Shows the server's notices one after another.</summary>
public sealed class MessagePopup : Component, HasSample
{
    /// <summary>Seconds before the next notice can be dismissed, so that nobody taps it away unread.</summary>
    const float SecondsToRead = 1.5f;

    public Label messageLabel;
    public UIGrid buttons;
    public Button buttonOk;
    public Button buttonClose;

    protected override void OnEnable() => Show();

    /// <summary>Shows the first notice that waits.</summary>
    public void Show()
    {
        if (ServerHandler.ParsedMessages.Count == 0)
        {
            Object.SetActive(false);
            return;
        }
        var notice = ServerHandler.ParsedMessages[0];
        messageLabel.text = notice.Localize ? Localization.Localize(notice.Message) : notice.Message;
        // A prompt of OK hides only the close button and CLOSE only the OK button; any other value
        // leaves both.
        buttonOk.Object.SetActive(notice.Prompt != PromptType.CLOSE);
        buttonClose.Object.SetActive(notice.Prompt != PromptType.OK);
        buttons.Reposition();
    }

    void Dismiss()
    {
        ServerHandler.PopFirstMessage();
        // A Release still pending from an earlier notice would unlock the buttons of the next one
        // too soon.
        CancelCalls();
        Show();
        if (!Running) return;

        buttonOk.interactable = buttonClose.interactable = false;
        CallLater(nameof(Release), SecondsToRead);
    }

    void Release() => buttonOk.interactable = buttonClose.interactable = true;

    public void FillWithSample() => ServerHandler.ProcessMessages(
        [new() { ["msg"] = "This weekend all machines pay double experience. Come and win your next level!", ["ack"] = "OK_CLOSE" }]);
}
