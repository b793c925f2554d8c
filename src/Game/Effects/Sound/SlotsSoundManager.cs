namespace Brightwin;

/// <summary>The way in which the whole game plays sound.</summary>
public class SlotsSoundManager : MonoSingleton<SlotsSoundManager>
{
    static readonly PerGame<SlotsSounds> sounds = new(() => new SlotsSounds());

    public static SlotsSounds.SoundEffectsRewards rewards => sounds.Value.rewards;

    public static SlotsSounds.SoundEffectsReels reels => sounds.Value.reels;

    /// <summary>The current machine's clip of that kind.</summary>
    public static Waveform? GetMachineSound(MachineSoundNormalType type) => null;

    /// <summary>Plays a clip, unless too many of the same cap sound already.</summary>
    public static bool PlaySound(Waveform? clip, string cappedID, bool randomPitch) => false;
}
