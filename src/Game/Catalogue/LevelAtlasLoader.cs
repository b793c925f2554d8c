namespace Brightwin;

/// <summary>Puts a machine's symbols into the game's atlases, and frees its pictures and sounds when it has been left.</summary>
public static class LevelAtlasLoader
{
    static readonly PerGame<HashSet<string>> entered = new(() => []);

    /// <summary>False when the machine's atlas is empty; then the symbols stay as they were. Without an atlas the machine opens without pictures.</summary>
    public static bool LoadAtlases(LevelDefinition level)
    {
        var name = level.levelName + "_symbols";
        var main = SlotsResources.Load<Atlas>(name);
        if (main is { Pictures.Count: 0 })
        {
            Log.Error($"'{level.levelName}' atlas or texture is null!");
            return false;
        }
        if (main is null) Log.Error("Could not load atlas " + name);

        var atlases = ReelSymbolAtlases.Get();
        atlases.symbolsAtlas.replacement = main;
        atlases.symbolsAtlas_extra_2.replacement = SlotsResources.Load<Atlas>(name + "_extra_2");
        atlases.symbolsAtlas_extra_3.replacement = SlotsResources.Load<Atlas>(name + "_extra_3");
        atlases.symbolsAtlas_extra_4.replacement = SlotsResources.Load<Atlas>(name + "_extra_4");
        atlases.symbolsAtlas_extra_5.replacement = SlotsResources.Load<Atlas>(name + "_extra_5");
        atlases.symbolsAtlas_extra_6.replacement = SlotsResources.Load<Atlas>(name + "_extra_6");
        foreach (var symbol in main?.Pictures ?? []) LateAssets.Begin(symbol);
        if (MachineScenery.Find(level.backgroundSetName) is { } scenery) LateAssets.Begin(scenery);
        LateAssets.Keep(level.levelName);
        entered.Value.Add(level.levelName);
        return true;
    }

    /// <summary>To be called when a scene has been loaded: until then the machine that is left is still on the screen.</summary>
    public static void FreeLeftMachines(string sceneName)
    {
        var inLobby = GameLevelLoadLogic.GetCurrentLoadedScene(sceneName) == Game.GameScenes.mainMenu;
        foreach (var machine in entered.Value)
            if (inLobby || machine != LevelManager.CurrentLevel.levelName) LateAssets.Release(machine);
        if (entered.Value.Count > 0) LateAssets.Release(LateAssets.Passing);
    }

    /// <summary>For staff: what to look at when a machine has no atlas.</summary>
    public static string GetAtlasErrorMessage(LevelDefinition level) => level.downloadOnly
        ? "[ffcc00]Downloadable Atlas is null.[-]\n* Check the device log for serialization layout error\n* Check if the information below is correct.\n" + PackInfo(level)
        : "The atlas is null! This is a local (not download machine) - check that the LevelDefinition has a valid symbols atlas plugged in. "
            + "Try using 'Find & Connect Assets' if its not connected properly.";

    /// <summary>For staff: the same when its atlas has no pictures.</summary>
    public static string GetTextureErrorMessage(LevelDefinition level) => "[ffcc00]Texture or material in atlas is null.[-]\nCheck the material & textures connections "
        + (level.downloadOnly ? "are correct.\nCheck if the information below is correct.\n" + PackInfo(level) : $"in '{level.levelName}_symbols atlas.\n");

    static string PackInfo(LevelDefinition level) =>
        "[ffcc00]DLC_Info:[-]\n" + (LoadRemoteAsset.Instance.GetMetaInfo(level.levelName) is { Length: > 0 } info ? info : "No DLC Info in package");

    /// <summary>What the machine's screen shows first may still have to be painted while the screen goes over to it.</summary>
    public static void Begin(string picture)
    {
        if (SlotsResources.Load<Picture>(picture) is { } found) LateAssets.Begin(found);
    }
}
