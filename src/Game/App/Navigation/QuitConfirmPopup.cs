namespace Brightwin;

/// <summary>The question whether to leave the game.</summary>
public sealed class QuitConfirmPopup : Component
{
    public static void Show(bool show)
    {
        if (show) ConnectionlessPopupManager.EnableWindow<QuitConfirmPopup>(0);
        else if (ConnectionlessPopupManager.GetWindow<QuitConfirmPopup>() is { } popup) popup.Object.SetActive(false);
    }
}
