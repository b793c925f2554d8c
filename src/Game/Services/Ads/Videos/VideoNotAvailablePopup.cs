namespace Brightwin;

/// <summary>Tells that there is no video, for offers that have no page of their own for that.</summary>
public sealed class VideoNotAvailablePopup : Component
{
    Action<bool>? onCompleteCallback;

    public Label noConnectionText;

    /// <param name="callback">Gets true for the button that goes on and false for the one that closes.</param>
    public static void ShowPopup(string localizedMessage, Action<bool>? callback = null)
    {
        if (ConnectionlessPopupManager.EnableWindow<VideoNotAvailablePopup>() is not { } popup) return;
        popup.noConnectionText.text = localizedMessage;
        popup.onCompleteCallback = callback;
    }

    void Continue() => Answer(true);

    void Close() => Answer(false);

    void Answer(bool goesOn)
    {
        var callback = onCompleteCallback;
        onCompleteCallback = null;
        Object.SetActive(false);
        callback?.Invoke(goesOn);
    }
}
