namespace Brightwin;

/// <summary>Messages with one button, which may lead to a page, one after another: for updates of the game and other news.</summary>
public sealed class UpdateAppPrompt : FrameSkipper, HasSample
{
    string Url = "";

    public Label message;
    public Label clickButton;
    public SceneObject _closeButton;

    /// <param name="url">Where the button leads; without one it closes the window.</param>
    /// <param name="hideCloseButton">The player can't go on: whatever shows or waits is dropped, and the window stays for as long as <see cref="UpdatePrompt"/> forces him. A round of free spins is played to its end first.</param>
    /// <param name="shown">Runs when the message has its turn.</param>
    public static void Show(string message, string button, string url = "", bool hideCloseButton = false, Action? shown = null)
    {
        // without its own windows a round would never end
        if (hideCloseButton && !FreeSpinUI.IsRoundOpen && AbstractWindowsManager.Instance is { } queue) queue.ClearQueueAndDisableCurrentWindow();
        ConnectionlessPopupManager.EnableWindowInTurn<UpdateAppPrompt>(0, prompt =>
        {
            prompt.Url = url;
            prompt.message.text = message;
            prompt.clickButton.text = button;
            prompt._closeButton.SetActive(!hideCloseButton);
            shown?.Invoke();
        });
    }

    protected override void UpdateLogic()
    {
        if (!_closeButton.ActiveSelf && !UpdatePrompt.IsForced) Object.SetActive(false);
    }

    void updateClicked()
    {
        if (Url != "") Browser.Open(Url);
        if (Url == "" || _closeButton.ActiveSelf) Object.SetActive(false);
    }

    public void FillWithSample() => Show(Localization.Localize("new_version_update"), Localization.Localize("OK"));
}
