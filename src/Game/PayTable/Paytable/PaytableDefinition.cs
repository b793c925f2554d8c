namespace Brightwin;

/// <summary>The pages of a pay table. The standard ones suit every machine; a type that wants others has a file of its name.</summary>
public sealed class PaytableDefinition
{
    const string Folder = "prefabs/PaytableDefinitions/";

    public List<Template> pages = [];

    /// <summary>The pay table of the machine on screen; null in the lobby.</summary>
    public static PaytableDefinition? Current => GameLevelLoadLogic.InGame || GameLevelLoadLogic.InAdventureMap
        ? LoadAsset(Folder + LevelManager.CurrentLevel.levelName) ?? LoadAsset(Folder + SlotMachine.Current.type) ?? LoadAsset(Folder + "Standard")
        : null;

    public static PaytableDefinition? LoadAsset(string path) => Resources.Load<PaytableDefinition>(path);
}
