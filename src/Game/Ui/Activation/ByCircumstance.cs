namespace Brightwin;

/// <summary>Hides its object from players outside a range of levels. It decides once.</summary>
public sealed class HideBasedOnPlayerLevel : Component
{
    public int hideIfBelowLevel = 2, hideIfAboveLevel = 9999;

    protected override void OnStart()
    {
        if (App.Player.level < hideIfBelowLevel || App.Player.level > hideIfAboveLevel) Object.SetActive(false);
    }
}

/// <summary>Hides its object in the listed games, or in all others.</summary>
public sealed class HideBasedOnGame : Component
{
    public GlobalGameNames.GameNames[] GameNames = [];
    public TesseraGames.GameNames[] TesseraGameNames = [];
    public bool exceptFor;

    protected override void OnEnable()
    {
        var listed = TesseraGameNames.Contains(App.tesseraGame) || GameNames.Contains(App.game);
        if (listed != exceptFor) Object.SetActive(false);
    }
}

/// <summary>Hides its children in one kind of scene, or in all others.</summary>
public sealed class HideChildrenGameObjectsBasedOnScene : Component
{
    public Game.GameScenes scene = Game.GameScenes.game;
    public bool hideWhenSceneMatches = true;

    protected override void OnEnable() => Decide();

    protected override void OnStart() => Decide();

    void Decide() => Object.SetActiveChildren(GameLevelLoadLogic.GetCurrentLoadedScene() == scene != hideWhenSceneMatches);
}

/// <summary>Base of what acts after every scene load.</summary>
public abstract class SceneLoadListener : Component
{
    protected abstract void OnSceneLoaded(LoadedScene scene);

    protected override void OnCreate() => World.Current.Scenes.Loaded += OnSceneLoaded;

    protected override void OnDestroy() => World.Current.Scenes.Loaded -= OnSceneLoaded;
}

/// <summary>Destroys those of its children that must not outlive a scene, also if they have never been shown.</summary>
public sealed class DestroyChildrenOnLevelWasLoaded : SceneLoadListener
{
    protected override void OnSceneLoaded(LoadedScene scene)
    {
        foreach (var child in Object.Children)
            if (child.Get<DestroyOnLevelWasLoaded>() != null) child.Destroy();
    }
}

/// <summary>Switches a camera on or off after every scene load.</summary>
public sealed class EnableCameraOnLevelWasLoaded : SceneLoadListener
{
    public Camera targetCamera;
    public bool enabledValue = true;

    protected override void OnSceneLoaded(LoadedScene scene) => targetCamera.Enabled = enabledValue;
}
