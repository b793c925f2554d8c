/*
 * Switches the canvas's raycaster off when a window announces its focus, and on again once each
 * poster noted in focused has announced its close.
 */
namespace Brightwin;

/// <summary>Keeps a canvas from hearing the pointer while windows have the player's attention.</summary>
public sealed class UGUIRaycastController : Component
{
    /// <summary>
    /// As a set it holds a poster once, so one close undoes repeated shows.
    /// </summary>
    readonly HashSet<object?> focused = [];

    public Canvas graphicRaycaster;

    protected override void OnStart() => NotificationCenter.Observe(this, News.OnShowOtherWindowFocus, News.OnCloseOtherWindowFocus);

    void OnShowOtherWindowFocus(Notification shown)
    {
        focused.Add(shown.Get<object>("poster"));
        graphicRaycaster.raycaster = false;
    }

    void OnCloseOtherWindowFocus(Notification closed)
    {
        focused.Remove(closed.Get<object>("poster"));
        graphicRaycaster.raycaster = focused.Count == 0;
    }
}
