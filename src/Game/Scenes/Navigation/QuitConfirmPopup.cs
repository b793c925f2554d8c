/*
 * Puts up the question and takes it down again: Show opens the window or tells the open one to
 * hide, and Hide plays the tween backward before Leave deactivates the object.
 */
namespace Brightwin;

/// <summary>The question whether to leave the game.</summary>
public sealed class QuitConfirmPopup : Component
{
    /// <summary>Slides the question in, and out again.</summary>
    public WidgetTween? tween;

    public static void Show(bool show)
    {
        if (show) ConnectionlessPopupManager.EnableWindow<QuitConfirmPopup>(0);
        else if (ConnectionlessPopupManager.GetWindow<QuitConfirmPopup>() is { } popup) popup.Hide();
    }

    protected override void OnEnable() => tween?.Replay();

    protected override void OnDisable() => CancelCalls();

    void Hide()
    {
        // A second call during the slide must not restart it.
        if (!Running || IsCallWaiting()) return;
        tween?.PlayBackward();
        CallLater(nameof(Leave), tween?.duration ?? 0);
    }

    void Leave() => Object.SetActive(false);
}
