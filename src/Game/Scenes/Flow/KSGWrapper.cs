namespace Brightwin;

/// <summary>The way from scene to scene: every change of the scene goes through here.</summary>
public static class KSGWrapper
{
    const int Lobby = 1, Machine = 2;

    /// <summary>Replaces the scene in the next frame. Any name will do: what is no scene leads to a machine or to the lobby.</summary>
    public static void LoadLevel(string requestedName)
    {
        var scene = Resolve(requestedName);
        D.Log(DFilters.dev.NA, DFilters.g.SCENE, D.vLog, null, "Loading ", scene);
        ServerHandler.Instance.RequestDataFlush();
        ExecuteBeforeLevelLoad(scene);
        World.Current.Scenes.Load(scene);
        ExecuteAfterLevelLoad(scene);
    }

    /// <summary>The curtain falls before the lobby, or before a machine: its pictures are fetched meanwhile, and a first machine's scene is read.</summary>
    public static void Expect(bool lobby)
    {
        var scene = Resolve(lobby ? "" : "_Game");
        LateAssets.GoOver(scene);
        if (!lobby) Resources.ExpectScene(scene);
    }

    /// <summary>Called before a machine's scene is left.</summary>
    public static void QuitLevel(string sceneName) => GameLevelLoadLogic.ExecuteAfterUnload(sceneName);

    public static void ExecuteBeforeLevelLoad(string sceneName)
    {
        LoadTimer.Instance.StartTimer($"{World.Current.Scenes.Current} -> {sceneName}", stopOnLevelLoaded: true);
        GameLevelLoadLogic.Execute(sceneName);
        // who goes elsewhere before the first lobby is there needs no loader any more
        MainSceneLoaderWindow.IsAwaited = false;
        if (OtherWindowsManager.Instance is { } windows) windows.ClearQueueAndDisableCurrentWindow();
    }

    public static void ExecuteAfterLevelLoad(string sceneName) => GameLevelLoadLogic.ExecuteAfter(sceneName);

    static string Resolve(string requestedName)
    {
        var scenes = App.Configuration!.appConfig.EnabledScenes.Select(Path.GetFileNameWithoutExtension).ToArray();
        if (scenes.Contains(requestedName)) return requestedName;
        if (!requestedName.Contains("_Game")) return scenes[Lobby]!;
        return scenes[Machine] + (LevelManager.currentLevelName == LevelManager.JackpotMode ? "_" + LevelManager.JackpotMode : "");
    }
}
