namespace Brightwin;

/// <summary>The way in which the whole game plays sound. What is missing is never a fault: it makes no sound.</summary>
public sealed partial class SlotsSoundManager : MonoSingleton<SlotsSoundManager>
{
    /// <summary>Answer for a place without songs.</summary>
    public const int SOUNDMANAGER_FALSE = -1;

    static readonly PerGame<SlotsSounds> silence = new(() => new());
    static readonly PerGame<MachineSoundSet?> defaultSet = new((MachineSoundSet?)null);
    static readonly PerGame<MachineSoundSet?> machineSet = new((MachineSoundSet?)null);

    /// <summary>The game's sounds, or null until they have been loaded.</summary>
    public static SlotsSounds? slotsSounds => SlotsSounds.Instance;

    /// <summary>The banks are empty until the sounds have been loaded.</summary>
    public static SlotsSounds.SoundEffectsRewards rewards => Banks.rewards;

    public static SlotsSounds.SoundEffectsWins wins => Banks.wins;

    public static SlotsSounds.SoundEffectsReels reels => Banks.reels;

    public static SlotsSounds.SoundEffectsUIControls controls => Banks.controls;

    public static SlotsSounds.SoundEffectsUIGeneral general => Banks.general;

    public static SlotsSounds.Music music => Banks.music;

    public static bool debug => Banks.debug;

    static SlotsSounds Banks => slotsSounds ?? silence.Value;

    /// <summary>Sounds for machines without any of their own.</summary>
    public static MachineSoundSet? defaultMachineSoundSet => defaultSet.Value;

    /// <summary>Sounds of the machine that was entered last, or null when it has none of its own.</summary>
    public static MachineSoundSet? spfcMachineSoundSet => machineSet.Value;

    public static MachineSoundSet? curMachineSoundSet => spfcMachineSoundSet ?? defaultMachineSoundSet;

    /// <summary>Whether the machine's spinning sounds go on until the reels stand.</summary>
    public static bool loopSpinningSounds => spfcMachineSoundSet is { loopSpinningSounds: true };

    protected override void InitMonoSingleton()
    {
        Object.Keep();
        defaultSet.Value = Resources.Load<MachineSoundSet>("sounds/ReelSoundSet_Default");
        NotificationCenter.Observe(this, News.OnLevelLoadingSoon);
        Pointer.Tapped += ButtonSounds.AnswerTap;
    }

    void OnLevelLoadingSoon() => machineSet.Value = Resources.Load<MachineSoundSet>("sounds/ReelSoundSet_" + LevelManager.currentLevelName);

    /// <summary>The current machine's clip of that kind.</summary>
    public static Waveform? GetMachineSound(MachineSoundNormalType type) => curMachineSoundSet?.GetClip(type);

    /// <summary>The current machine's clips of that kind; one that is missing leaves its place empty.</summary>
    public static IReadOnlyList<Waveform?>? GetMachineSounds(MachineSoundNormalType type) => curMachineSoundSet?.GetClips(type);

    /// <summary>A clip that the machine has by that name, or all machines of its type.</summary>
    public static Waveform? GetMachineSound(string name) => curMachineSoundSet?.GetClip(name) ?? MachineTypeDefinition.Current?.GetClip(name);

    /// <summary>A group of clips that the machine has by that name, or all machines of its type.</summary>
    public static IReadOnlyList<Waveform>? GetMachineSounds(string groupName) => curMachineSoundSet?.GetClips(groupName) ?? MachineTypeDefinition.Current?.GetClips(groupName);

    /// <summary>Lets the sounds that follow each other from reel to reel begin again.</summary>
    public static void ResetSoundSequences() => slotsSounds?.ResetSoundSequences();

    public static Waveform? GetGrenadeSound() => slotsSounds?.GetGrenadeSound();

    public static void ResetGrenadeSound() => slotsSounds?.ResetGrenadeSound();

    /// <summary>Switches all sound on or off.</summary>
    public static void OnSoundOnOffPressed(bool isChecked) => slotsSounds?.OnSoundOnOffPressed(isChecked);
}
