/*
 * Shows what LevelManager holds about the current machine and the others, mostly as HUD texts from
 * MachineTraces. The one setting, ShownInLobby, is changed by giving LevelManager a response like
 * one it would get for a request.
 */
namespace Brightwin;

/// <summary>What the catalogue knows of its machines, and news for it.</summary>
public sealed class SROptions_Catalogue : BrightwinSROptionsParent<SROptions_Catalogue>
{
    const string Current = "Current Machine", Every = "All Machines";

    public override string Title => "Machine Catalogue";
    public override OptionPage Parent => SROptions_General.Instance;

    /// <summary>
    /// The catalogue must exist before a row uses this, for the exclamation mark checks nothing at
    /// run time.
    /// </summary>
    static LevelManager Machines => LevelManager.Instance!;

    [Option(Current, "Name", Columns = 2)] public string Name => LevelManager.GetMachineOrZidazirFactoryModeName();

    /// <summary>Stays so in later runs.</summary>
    [Option(Current, "Shown In Lobby")]
    public bool ShownInLobby
    {
        get => LevelManager.CurrentLevel.showInLobby;
        // The list names all the machines, not just the changed one: the current machine gets the
        // new value and the others repeat the one they have. Switching off one of three thus sends
        // one false and two unchanged.
        set => Machines.requestResponse("", new()
        {
            ["success"] = true,
            ["machines"] = Machines.AllMachines.ConvertAll<object?>(level => new Dictionary<string, object?>
            {
                ["name"] = level.levelName,
                ["enabled"] = level == LevelManager.CurrentLevel ? value : level.showInLobby,
            }),
        });
    }

    /// <summary>
    /// The definition is read without constant updates, unlike the atlas, which keeps the HUD's
    /// default.
    /// </summary>
    [Option(Current, "Definition")] public void Definition() => ShowHUD("Definition", MachineTraces.getLevelDefinitionString, alwaysUpdate: false);
    [Option(Current, "Symbols Atlas")] public void SymbolsAtlas() => ShowHUD("Symbols Atlas", MachineTraces.getSymbolsAtlasString);
    [Option(Every, "Machine States")] public void States() => ShowHUD("Machine States", MachineTraces.getMachineStatesString, alwaysUpdate: false);
    [Option(Every, "Fetch Packs Again")] public void FetchPacks() => LoadRemoteAsset.Instance.ForceDownloadPreviousBundles();
}
