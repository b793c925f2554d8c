/*
 * Shows one localized text, and on confirmation runs the callback that Tell was given before
 * hiding the window.
 */
namespace Brightwin;

/// <summary>Says what is wrong with the player's files.</summary>
public sealed class StorageTroublePopup : Component, HasSample
{
    Action? onConfirmed;

    public Label messageLabel;

    public void Tell(string textKey, Action confirmed)
    {
        messageLabel.text = Localization.Localize(textKey);
        onConfirmed = confirmed;
    }

    public void FillWithSample() => messageLabel.text = Localization.Localize("progress_not_saved");

    void Confirm()
    {
        // Null when FillWithSample alone has filled the window.
        onConfirmed?.Invoke();
        Object.SetActive(false);
    }
}
