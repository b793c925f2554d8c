namespace Brightwin;

/// <summary>A control that switches reminders on and off, with a check box or by its two methods; beside a <see cref="ToggleableButton"/> it needs neither.</summary>
public sealed class PushNotifier : Component
{
    public Toggle? box;

    /// <summary>The kind that the control speaks of.</summary>
    public NotificationType PushType = NotificationType.ALL;

    public void NotifyOn()
    {
        if (PushType == NotificationType.ALL) LocalNotificationsPlugin.ToggleNotifications(true);
        else LocalNotificationsPlugin.EnableNotification(PushType);
    }

    public void NotifyOff()
    {
        if (PushType == NotificationType.ALL) LocalNotificationsPlugin.ToggleNotifications(false);
        else LocalNotificationsPlugin.DisableNotification(PushType);
    }

    protected override void OnEnable()
    {
        if (box != null) box.isOn = LocalNotificationsPlugin.AllOn;
    }

    internal void OnSwitched(bool on)
    {
        if (on == LocalNotificationsPlugin.AllOn) return;
        if (on) NotifyOn();
        else NotifyOff();
    }
}
