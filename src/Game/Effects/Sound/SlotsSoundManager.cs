namespace Brightwin;

/// <summary>The way in which the whole game plays sound.</summary>
public class SlotsSoundManager : MonoSingleton<SlotsSoundManager>
{
    static readonly PerGame<SlotsSounds> sounds = new(() => new SlotsSounds());

    public static SlotsSounds.SoundEffectsRewards rewards => sounds.Value.rewards;

    public static SlotsSounds.SoundEffectsReels reels => sounds.Value.reels;

    public static SlotsSounds.SoundEffectsWins wins => sounds.Value.wins;

    public static SlotsSounds.SoundEffectsUIControls controls => sounds.Value.controls;

    /// <summary>Whether the machine's spinning sounds go on until the reels stand.</summary>
    public static bool loopSpinningSounds => false;

    /// <summary>The current machine's clips of that kind; one that is missing leaves its place empty.</summary>
    public static IReadOnlyList<Waveform?>? GetMachineSounds(MachineSoundNormalType type) => null;

    /// <summary>The song that plays now.</summary>
    public static Waveform? GetCurrentSong() => null;

    /// <summary>Plays the current machine's clip of that kind, however many others sound.</summary>
    public static Voice? PlaySFX(MachineSoundNormalType type) => null;

    /// <summary>Plays one of several clips by chance.</summary>
    public static bool PlaySound(IReadOnlyList<Waveform>? clips, string cappedID) => false;

    /// <summary>Lets the sounds that follow each other from reel to reel begin again.</summary>
    public static void ResetSoundSequences() { }

    public static void ResetGrenadeSound() { }

    /// <summary>The current machine's clip of that kind.</summary>
    public static Waveform? GetMachineSound(MachineSoundNormalType type) => null;

    /// <summary>Plays a clip, unless too many of the same cap sound already.</summary>
    public static bool PlaySound(Waveform? clip, string cappedID, bool randomPitch) => false;

    /// <summary>Plays the current machine's clip of that kind as music, after the song before it. False when it has none.</summary>
    public static bool PlayMachineSound(MachineSoundNormalType type, bool loop) => false;

    /// <summary>The same without waiting for the song before it to fade.</summary>
    public static void PlayMachineSoundImmediately(MachineSoundNormalType type, bool loop) { }

    public static void StopMusic() { }

    /// <summary>Plays the songs that belong to a machine.</summary>
    public static void PlayConnection(string levelName, bool syncPlaybackTime, int track) { }

    /// <summary>Number of a machine's songs in the list, or -1.</summary>
    public static int SoundConnectionsContainsThisLevel(string levelName) => -1;
}
