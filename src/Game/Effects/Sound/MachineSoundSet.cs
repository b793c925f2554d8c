namespace Brightwin;

/// <summary>The sounds of one machine.</summary>
[FromContent(nameof(folder))]
public sealed class MachineSoundSet
{
    const int SpinningSlots = 7;

    /// <summary>Heard while the reels turn, one with each spin.</summary>
    public List<Waveform?> spinningSounds = [.. new Waveform?[SpinningSlots]];

    /// <summary>Repeats them until the reels stand.</summary>
    public bool loopSpinningSounds;

    public Waveform? backgroundMusic, freeSpinsMusic, bonusAppearMusic;

    public Waveform? spinButtonSound;

    /// <summary>These take the place of the game's own while the machine is played.</summary>
    public Waveform? wildSoundOverride, expandingWildOverride;
    public List<Waveform>? scatterSoundOverride, bonusSoundOverride;
    public Waveform? betLockedWarm, betLockedFire, betUnlocked;

    public Waveform? respin, specialFeatureWin, symbolLocked, freeSpinsStartSound, freespinsStart, reelStopSound;

    public Waveform? bgMusicMinigame1, bgMusicMinigame2, customWinSound, customWinSound2, customWheelTrigger;

    public Waveform? FlyStar, pickerClick, trainComing;

    /// <summary>What the machine's features ask for by name.</summary>
    public List<AbstractSoundType> additionalSounds = [];
    public List<AbstractSoundGroupType> additionalSoundGroups = [];

    /// <summary>Folder whose sounds fill all fields that the file leaves out.</summary>
    public string folder
    {
        get;
        set
        {
            field = value;
            if (value != "") SoundFolder.Fill(this, value);
        }
    } = "";

    readonly Dictionary<Waveform, Waveform> versions = [];

    /// <summary>The machine's version of a sound, from its folder; the sound itself when it has none.</summary>
    public Waveform VersionOf(Waveform clip)
    {
        if (versions.TryGetValue(clip, out var known)) return known;
        return versions[clip] = folder == "" ? clip : Resources.Load<Waveform>($"{folder}/{clip.Title}") ?? clip;
    }

    public Waveform? GetClip(MachineSoundNormalType type) => type switch
    {
        MachineSoundNormalType.backgroundMusic => backgroundMusic,
        MachineSoundNormalType.freeSpinsMusic => freeSpinsMusic,
        MachineSoundNormalType.bonusAppearMusic => bonusAppearMusic,
        MachineSoundNormalType.spinButtonSound => spinButtonSound,
        MachineSoundNormalType.wildSoundOverride => wildSoundOverride,
        MachineSoundNormalType.expandingWildOverride => expandingWildOverride,
        MachineSoundNormalType.betLockedWarm => betLockedWarm,
        MachineSoundNormalType.betLockedFire => betLockedFire,
        MachineSoundNormalType.betUnlocked => betUnlocked,
        MachineSoundNormalType.respin => respin,
        MachineSoundNormalType.specialFeatureWin => specialFeatureWin,
        MachineSoundNormalType.symbolLocked => symbolLocked,
        MachineSoundNormalType.freeSpinsStartSound => freeSpinsStartSound,
        MachineSoundNormalType.freespinsStart => freespinsStart,
        MachineSoundNormalType.reelStopSound => reelStopSound,
        MachineSoundNormalType.bgMusicMinigame1 => bgMusicMinigame1,
        MachineSoundNormalType.bgMusicMinigame2 => bgMusicMinigame2,
        MachineSoundNormalType.customWinSound => customWinSound,
        MachineSoundNormalType.customWinSound2 => customWinSound2,
        MachineSoundNormalType.customWheelTrigger => customWheelTrigger,
        MachineSoundNormalType.FlyStar => FlyStar,
        MachineSoundNormalType.pickerClick => pickerClick,
        MachineSoundNormalType.trainComing => trainComing,
        _ => null,
    };

    public IReadOnlyList<Waveform?>? GetClips(MachineSoundNormalType type) => type switch
    {
        MachineSoundNormalType.spinningSounds => (IReadOnlyList<Waveform?>)spinningSounds,
        MachineSoundNormalType.scatterSoundOverride => scatterSoundOverride,
        MachineSoundNormalType.bonusSoundOverride => bonusSoundOverride,
        _ => null,
    };

    public Waveform? GetClip(string name) => additionalSounds.Find(sound => sound.name == name)?.clip;

    public IReadOnlyList<Waveform>? GetClips(string groupName) => additionalSoundGroups.Find(group => group.name == groupName)?.clips;
}

/// <summary>A sound that a feature asks for by name.</summary>
public sealed class AbstractSoundType
{
    public string name = "";
    public Waveform? clip;
}

/// <summary>Several sounds that a feature asks for by one name.</summary>
public sealed class AbstractSoundGroupType
{
    public string name = "";
    public List<Waveform> clips = [];
}
