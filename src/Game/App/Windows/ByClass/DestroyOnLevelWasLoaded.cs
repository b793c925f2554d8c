namespace Brightwin;

/// <summary>Destroys its object when a scene has been loaded.</summary>
public sealed class DestroyOnLevelWasLoaded : Component
{
    protected override void OnCreate() => World.Current.Scenes.Loaded += OnSceneLoaded;

    protected override void OnDestroy() => World.Current.Scenes.Loaded -= OnSceneLoaded;

    void OnSceneLoaded(LoadedScene scene) => Object.Destroy();
}
