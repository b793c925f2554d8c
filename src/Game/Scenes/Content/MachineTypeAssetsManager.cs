namespace Brightwin;

/// <summary>Loads what machines of one type share.</summary>
public static class MachineTypeAssetsManager
{
    /// <summary>The asset of that name; only while a machine is on screen.</summary>
    public static T? GetMachineTypeAsset<T>(string name) where T : class
    {
        if (GameLevelLoadLogic.GetCurrentLoadedScene() is not (Game.GameScenes.game or Game.GameScenes.adventure)) return null;
        if (SlotsResources.Load<T>(name) is { } found) return found;
        var place = LevelManager.IsRemoteMachineType(LevelManager.CurrentLevel.machineType) ? "bundle" : "Resources folder";
        Log.Error($"[MachineTypeAssetsManager]: faile to load asset from {place}:{name}");
        return null;
    }
}
