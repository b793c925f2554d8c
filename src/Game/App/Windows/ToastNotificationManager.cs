namespace Brightwin;

/// <summary>Shows short notices at the edge of the screen.</summary>
public sealed class ToastNotificationManager : MonoSingleton<ToastNotificationManager>
{
    public bool CanShowToasts { get; set; }
}
