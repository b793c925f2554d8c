namespace Brightwin;

/// <summary>Destroys its object when a scene has been loaded.</summary>
public sealed class DestroyOnLevelWasLoaded : SceneLoadListener
{
    protected override void OnSceneLoaded(LoadedScene scene) => Object.Destroy();
}
