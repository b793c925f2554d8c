namespace Brightwin;

/// <summary>The pay table of one machine type: its pages, and the pictures of its lines.</summary>
public sealed class PaytableDefinition
{
    const string Folder = "prefabs/PaytableDefinitions/";

    public List<Template> pages = [];

    public List<PaytableLineAssetsManager.PaytableLineType> paytableLines = [];

    /// <summary>That of the machine that is being played; null when it has none.</summary>
    public static PaytableDefinition? Current => SlotsEngine.Instance.machine is { } machine ? LoadAsset(Folder + NameOf(machine.type)) : null;

    public static PaytableDefinition? LoadAsset(string path) => Resources.Load<PaytableDefinition>(path);

    static string NameOf(MachineType type) => type == MachineType.ZidazirFactory ? $"{type}/{LevelManager.CurrentLevel.factoryMode}" : type.ToString();
}
