namespace Brightwin;

/// <summary>A short message in the store.</summary>
public sealed class GeneralStoreMessagePopup : Component
{
    public Label messageLabel;
    public SceneObject buttonOk, buttonClose;

    public void Setup(string message, PromptType prompt, bool messageIsLocalizationKey)
    {
        messageLabel.text = messageIsLocalizationKey ? Localization.Localize(message) : message;
        buttonOk.SetActive(prompt != PromptType.CLOSE);
        buttonClose.SetActive(prompt != PromptType.OK);
    }
}

/// <summary>Tells that a purchase has not gone through.</summary>
public sealed class StorePurchaseFailedMessage : Component;
