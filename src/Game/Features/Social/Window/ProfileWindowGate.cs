namespace Brightwin;

/// <summary>Closes a window that shows or lists profiles once the server has switched these off.</summary>
public sealed class ProfileWindowGate : FrameSkipper
{
    protected override void UpdateLogic()
    {
        if (!PlayerProfileWindow.CanShowProfileWindow) Object.SetActive(false);
    }
}

/// <summary>The same for members' pages and lists, which need the social server.</summary>
public sealed class SocialWindowGate : FrameSkipper
{
    protected override void UpdateLogic()
    {
        if (!SocialManager.Instance.IsAvailable) Object.SetActive(false);
    }
}
