namespace Brightwin;

/// <summary>The pay table of one machine type: its pages, and the pictures of its lines.</summary>
public sealed class PaytableDefinition
{
    const string Folder = "prefabs/PaytableDefinitions/";

    public List<Template> pages = [];

    public List<PaytableLineAssetsManager.PaytableLineType> paytableLines = [];

    /// <summary>That of the machine on screen; null when it has none, and in the lobby.</summary>
    public static PaytableDefinition? Current =>
        GameLevelLoadLogic.InGame || GameLevelLoadLogic.InAdventureMap ? LoadAsset(Folder + NameOf(SlotsEngine.Instance.machine.type)) : null;

    public static PaytableDefinition? LoadAsset(string path) => Resources.Load<PaytableDefinition>(path);

    static string NameOf(MachineType type) => type == MachineType.ZidazirFactory ? $"{type}/{LevelManager.CurrentLevel.factoryMode}" : type.ToString();
}
