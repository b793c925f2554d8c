namespace Brightwin;

/// <summary>Messages with one button, which may lead to a page, one after another: for updates of the game and other news.</summary>
public sealed class UpdateAppPrompt : Component, HasSample, HasEnd
{
    /// <summary>Where the button leads; empty = it only closes the window.</summary>
    public string Url = "";

    public Label message;
    public Label clickButton;
    public SceneObject _closeButton;

    public bool IsOver => !_closeButton.ActiveSelf && !UpdatePrompt.IsForced;

    /// <param name="url">Where the button leads; without one it closes the window.</param>
    /// <param name="hideCloseButton">The player can't go on: whatever shows or waits is dropped, and the window stays for as long as <see cref="UpdatePrompt"/> forces him. A round of free spins is played to its end first, and a win is told.</param>
    /// <param name="shown">Runs when the message has its turn.</param>
    public static void Show(string message, string button, string url = "", bool hideCloseButton = false, Action<UpdateAppPrompt>? shown = null)
    {
        var priority = 0;
        if (hideCloseButton && AbstractWindowsManager.Instance is { } queue && ConnectionlessPopupManager.GetWindow<UpdateAppPrompt>() is { } own)
        {
            // each reply of the server forces him anew, also while he hasn't answered yet
            queue.RemoveFromQueue(own.Object);
            if (own is { Running: true, _closeButton.ActiveSelf: false })
            {
                SetUp(own);
                return;
            }
            // without its own windows a round would never end, and what has been won is told first
            if (FreeSpinUI.IsRoundOpen || WinTelling.IsOn) priority = WindowAttributes.DefaultPriorityIndex + 1;
            else queue.ClearQueueAndDisableCurrentWindow();
        }
        ConnectionlessPopupManager.EnableWindowInTurn<UpdateAppPrompt>(priority, SetUp);

        void SetUp(UpdateAppPrompt prompt)
        {
            prompt.Url = url;
            prompt.message.text = message;
            prompt.clickButton.text = button;
            prompt._closeButton.SetActive(!hideCloseButton);
            shown?.Invoke(prompt);
        }
    }

    void updateClicked()
    {
        if (Url != "") Browser.Open(Url);
        if (Url == "" || _closeButton.ActiveSelf) Object.SetActive(false);
    }

    public void FillWithSample() => Show(Localization.Localize("new_version_update"), Localization.Localize("OK"));
}
