namespace Brightwin;

/// <summary>Closes a window that shows or lists profiles once the server has switched these off.</summary>
public sealed class ProfileWindowGate : FrameSkipper
{
    protected override void UpdateLogic()
    {
        if (!PlayerProfileWindow.CanShowProfileWindow) Object.SetActive(false);
    }
}
