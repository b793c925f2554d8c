namespace Brightwin;

/// <summary>What all machines of one type share beside their mathematics.</summary>
public sealed class MachineTypeDefinition
{
    static readonly PerGame<Dictionary<MachineType, MachineTypeDefinition?>> definitions = new(() => []);

    /// <summary>The type's own widgets for free spins and respins. A start window, results, status bar or message among them replaces the common one.</summary>
    public Template[] freeSpinUIPrefabs = [];

    /// <summary>A second display of its free spins, beside the common bar.</summary>
    public Template<FreeSpinStatusUI>? freeSpinStatusUI;

    /// <summary>The files named after the type are a pack of their own, if all its machines are fetched.</summary>
    public bool hasAssetBundle;

    /// <summary>Look of the boxes around wins.</summary>
    public WinBoxFXDefinition? winBoxFXDefinition;

    /// <summary>What the control bar gets in addition.</summary>
    public Template[] additionalUIPrefabs = [];

    /// <summary>Effects that the reels get in addition.</summary>
    public Template<ReelFXType>[] reelFX = [];

    /// <summary>Sounds that features of the type ask for by name.</summary>
    public List<AbstractSoundType> additionalSounds = [];
    public List<AbstractSoundGroupType> additionalSoundGroups = [];

    /// <summary>The definition of the machine that is being played, or null.</summary>
    public static MachineTypeDefinition? Current => Get(SlotMachine.Current.type);

    /// <summary>The definition of a type, or null when it needs none.</summary>
    public static MachineTypeDefinition? Get(MachineType machineType)
    {
        if (!definitions.Value.TryGetValue(machineType, out var known))
            definitions.Value[machineType] = known = Resources.Load<MachineTypeDefinition>("prefabs/MachineTypeDefinitions/" + machineType);
        return known;
    }

    public Waveform? GetClip(string clipName) => additionalSounds.Find(sound => sound.name == clipName)?.clip;

    public IReadOnlyList<Waveform>? GetClips(string groupName) => additionalSoundGroups.Find(group => group.name == groupName)?.clips;
}
