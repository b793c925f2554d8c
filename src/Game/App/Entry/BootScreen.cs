namespace Brightwin;

/// <summary>What the player sees until the lobby is ready.</summary>
public sealed class BootScreen : Component
{
    protected override void OnCreate() => NotificationCenter.Observe(this, "OnLobbyLoadingComplete");

    void OnLobbyLoadingComplete() => Object.Destroy();
}
