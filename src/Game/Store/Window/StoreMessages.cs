namespace Brightwin;

/// <summary>A short message in the store.</summary>
public sealed class GeneralStoreMessagePopup : FrameSkipper
{
    public Label messageLabel;
    public SceneObject buttonOk, buttonClose;

    Func<bool>? isOutdated;

    /// <param name="outdated">Once that holds, the message goes by itself.</param>
    public void Setup(string message, PromptType prompt, bool messageIsLocalizationKey, Func<bool>? outdated = null)
    {
        isOutdated = outdated;
        messageLabel.text = messageIsLocalizationKey ? Localization.Localize(message) : message;
        buttonOk.SetActive(prompt != PromptType.CLOSE);
        buttonClose.SetActive(prompt != PromptType.OK);
    }

    protected override void UpdateLogic()
    {
        if (isOutdated?.Invoke() == true) Object.SetActive(false);
    }
}

/// <summary>Tells that a purchase has not gone through.</summary>
public sealed class StorePurchaseFailedMessage : Component;
