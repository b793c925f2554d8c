namespace Brightwin;

/// <summary>Which machines aren't built in.</summary>
public sealed partial class LevelManager
{
    /// <summary>Names the content server's folder; when it rises, all packs are fetched anew.</summary>
    public const int DLC_Version = 2;

    /// <summary>The machines of the lobby that come as packs; on the maker's own devices the hidden ones too.</summary>
    public IEnumerable<string> MachinesToDownload =>
        (CompanyDevices.CompanyDevice ? AllMachines : EasyMachines.Values).Where(level => level.downloadOnly).Select(level => level.levelName);

    /// <summary>Whether no built-in machine is of this type.</summary>
    public static bool IsRemoteMachineType(MachineType type) =>
        Instance is { } catalogue && catalogue.AllMachines.TrueForAll(level => level.machineType != type || level.downloadOnly);

    /// <summary>The types of the machines that are built in.</summary>
    public static List<MachineType> GetBuildinSlotsMachineType(LevelManager? catalogue) =>
        [.. (catalogue?.levels ?? []).Where(level => !level.downloadOnly).Select(level => level.machineType).Distinct()];
}
