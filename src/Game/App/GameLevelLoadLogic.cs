namespace Brightwin;

/// <summary>Knows which scene the player is in and which one came before.</summary>
public static class GameLevelLoadLogic
{
    public const string clubsSceneName = "ClubsScene";
    public const string scrapbooksSceneName = "ScrapbookScene";

    const string JackpotMode = "Generic_Game_BrightwinJackpot";

    /// <summary>The moments of a change, each told the scene before and the present one. SceneSteps has the lists.</summary>
    internal static readonly StepTable<string, string> changing = new("the scene is about to change"), chosen = new("a scene is asked for"),
        stands = new("a scene is loaded"), machineLeft = new("a machine is left");

    static readonly PerGame<string> loaded = new("");
    static readonly PerGame<string> lastLoaded = new("");
    static readonly PerGame<bool> entersMachine = new(false);
    static readonly PerGame<SpinHold?> sceneOverGame = new((SpinHold?)null);

    /// <summary>Name of the scene that counts as the present one.</summary>
    public static string LoadedLevel
    {
        get => loaded.Value;
        set => loaded.Value = value;
    }

    /// <summary>Name of the scene before it.</summary>
    public static string LastLoadedLevel
    {
        get => lastLoaded.Value;
        set => lastLoaded.Value = value;
    }

    /// <summary>The screen goes over to a machine.</summary>
    internal static ref bool EntersMachine => ref entersMachine.Value;

    public static bool InLobby => GetCurrentLoadedScene() == Game.GameScenes.mainMenu;

    public static bool InGame => GetCurrentLoadedScene() == Game.GameScenes.game;

    public static bool InAdventureMap => GetCurrentLoadedScene() == Game.GameScenes.adventure;

    /// <summary>The kind of a scene, or of the present one.</summary>
    public static Game.GameScenes GetCurrentLoadedScene(string sceneName = "") => (sceneName == "" ? LoadedLevel : sceneName) switch
    {
        "Generic_Bootstrap" or "Generic_MainMenu" => Game.GameScenes.mainMenu,
        "Generic_Game" or JackpotMode => Game.GameScenes.game,
        clubsSceneName or "Leagues_Scene" => Game.GameScenes.clubs,
        "AdventureMap_Scene" => Game.GameScenes.adventure,
        _ => Game.GameScenes.unknown,
    };

    /// <summary>The kind of the scene before. The jackpot mode is none, so leaving it shows no ad of a machine.</summary>
    public static Game.GameScenes GetPreviousLoadedScene() =>
        LastLoadedLevel is "" or JackpotMode ? Game.GameScenes.unknown : GetCurrentLoadedScene(LastLoadedLevel);

    /// <summary>Told of every scene that was loaded; it only fills gaps, so a scene loaded beside another changes nothing.</summary>
    public static void InitFromGame(string sceneName)
    {
        if (GetPreviousLoadedScene() == Game.GameScenes.unknown) LastLoadedLevel = sceneName;
        if (GetCurrentLoadedScene() == Game.GameScenes.unknown) LoadedLevel = sceneName;
        stands.Run(LastLoadedLevel, sceneName);
    }

    /// <summary>What happens just before the scene changes.</summary>
    public static void Execute(string targetScene)
    {
        // these scenes lie over the game: nothing spins behind them, and the back key rests
        if (!IsOverGame(targetScene)) sceneOverGame.Value?.Dispose();
        else SlotsEngine.Instance.HoldSpin(ref sceneOverGame.Value, nameof(GameLevelLoadLogic));
        LastLoadedLevel = LoadedLevel;
        AsyncExecution.StopAllExecution();
        changing.Run(LoadedLevel, targetScene);
    }

    static bool IsOverGame(string sceneName) => sceneName is clubsSceneName or scrapbooksSceneName;

    /// <summary>What happens as soon as the change is asked for.</summary>
    public static void ExecuteAfter(string targetScene)
    {
        LoadedLevel = targetScene;
        chosen.Run(LastLoadedLevel, targetScene);
    }

    /// <summary>Ends the visit to a machine.</summary>
    public static void ExecuteAfterUnload(string sceneName)
    {
        LastLoadedLevel = sceneName;
        machineLeft.Run(sceneName, LoadedLevel);
    }
}
