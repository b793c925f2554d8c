/*
 * Shows a localized text and, on confirmation, runs the action given to Tell before it hides the
 * window.
 */
namespace Brightwin;

/// <summary>Says what is wrong with the player's files.</summary>
public sealed class StorageTroublePopup : Component
{
    Action? onConfirmed;

    public Label messageLabel;

    public void Tell(string textKey, Action confirmed)
    {
        messageLabel.text = Localization.Localize(textKey);
        onConfirmed = confirmed;
    }

    void Confirm()
    {
        onConfirmed?.Invoke();
        Object.SetActive(false);
    }
}
