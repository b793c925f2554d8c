namespace Brightwin;

/// <summary>A button that opens the window of a class.</summary>
public sealed class OnClickEnableWindow : Component
{
    public string windowToEnable = "";

    void OnClick()
    {
        if (windowToEnable != "") ConnectionlessPopupManager.EnableWindow(windowToEnable);
    }
}
