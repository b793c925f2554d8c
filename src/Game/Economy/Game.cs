namespace Brightwin;

/// <summary>Play settings that all machines share; announces each loaded scene.</summary>
public sealed partial class Game : MonoSingleton<Game>
{
    public const string SCENE_LOADED = "OnCurrentSceneDetected";

    /// <summary>The kinds of scenes that the game is made of.</summary>
    public enum GameScenes { mainMenu, game, clubs, adventure, unknown }

    static readonly PerGame<string> nameOfMachine = new("");

    /// <summary>Name of the machine that is being played.</summary>
    public static ref string levelName => ref nameOfMachine.Value;

    /// <summary>Set when a scene has been loaded; the music clears it.</summary>
    public bool NewSceneNotifFlag { get; set; }

    protected override void InitMonoSingleton() => World.Current.Scenes.Loaded += OnSceneLoaded;

    protected override void OnDestroy() => World.Current.Scenes.Loaded -= OnSceneLoaded;

    void OnSceneLoaded(LoadedScene scene)
    {
        GameLevelLoadLogic.InitFromGame(scene.Name);
        NotificationCenter.Post(SCENE_LOADED, this);
        NewSceneNotifFlag = true;
    }
}
