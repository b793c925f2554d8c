/*
 * ToastNotificationManager calls Setup on the toast it has just loaded, so each kind reads its own
 * content from the request; a missing text gives an empty label.
 */
namespace Brightwin;

/// <summary>What the toast queue shows.</summary>
public abstract class QueuedToast : Component
{
    public abstract void Setup(Notification request);
}

/// <summary>A toast with one text.</summary>
public sealed class SimpleMessageToast : QueuedToast, HasSample
{
    public Label messageLabel;

    public override void Setup(Notification request) => messageLabel.text = request.Get<string>(ToastNotificationManager.SIMPLE_MESSAGE) ?? "";

    public void FillWithSample() => messageLabel.text = Localization.Localize("resuming_saved_spin_upper");
}
