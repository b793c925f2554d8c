namespace Brightwin;

/// <summary>A toast with one text.</summary>
public sealed class SimpleMessageToast : Component, HasSample
{
    public Label messageLabel;

    public void Setup(Notification request) => messageLabel.text = request.Get<string>(ToastNotificationManager.SIMPLE_MESSAGE) ?? "";

    /// <summary>Its exit has played.</summary>
    void Leave() => Object.Destroy();

    public void FillWithSample() => messageLabel.text = Localization.Localize("resuming_saved_spin_upper");
}
