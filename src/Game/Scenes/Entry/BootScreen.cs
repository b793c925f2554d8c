namespace Brightwin;

/// <summary>What the player sees until the lobby is ready.</summary>
public sealed class BootScreen : Component
{
    /// <summary>Figures that no other screen needs soon.</summary>
    public Texture[] cast = [];

    protected override void OnCreate() => NotificationCenter.Observe(this, News.OnLobbyLoadingComplete);

    void OnLobbyLoadingComplete()
    {
        foreach (var figure in cast)
            if (figure.mainTexture is { } picture) LateAssets.Release(picture);
        Object.Destroy();
    }
}
