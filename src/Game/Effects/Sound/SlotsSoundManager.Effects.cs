namespace Brightwin;

/// <summary>Short sounds. A volume or pitch that is left out is that of all effects.</summary>
public sealed partial class SlotsSoundManager
{
    const float OfChannel = EffectChannel.OfChannel, LowestPitch = 0.96f, HighestPitch = 1.03f;

    static SoundMixer? Mixer => SoundMixer.Current;

    /// <summary>Plays a clip, unless too many of the same cap sound already.</summary>
    /// <param name="cappedID">Sounds that share it make way for each other.</param>
    /// <param name="randomPitch">Lets a sound that comes often differ a little each time.</param>
    public static bool PlaySound(Waveform? clip, string cappedID, bool randomPitch) =>
        PlaySound(clip, randomPitch ? Chance.Range(LowestPitch, HighestPitch) : 1, cappedID);

    public static bool PlaySound(Waveform? clip, float pitch, string cappedID)
    {
        if (PlayCappedSFX(clip, cappedID, pitch: pitch) is null) return false;
        if (debug) Log.Info("PlaySound " + clip!.Name);
        return true;
    }

    /// <summary>Plays one of several clips by chance.</summary>
    public static bool PlaySound(IReadOnlyList<Waveform>? clips, string cappedID) =>
        clips is { Count: > 0 } && PlaySound(clips[Chance.Range(0, clips.Count)], OfChannel, cappedID);

    /// <summary>Plays a clip, unless too many of the same cap sound already; null when it doesn't sound.</summary>
    /// <param name="pan">From -1, left, to 1, right.</param>
    public static Voice? PlayCappedSFX(Waveform? clip, string cappedID, float volume = OfChannel, float pitch = OfChannel, float pan = 0) =>
        Mixer?.PlayCapped(clip, cappedID, volume, pitch, pan);

    /// <summary>Plays a clip, however many others sound.</summary>
    /// <param name="runOnEnd">Called when the sound has ended.</param>
    public static Voice? PlaySFX(Waveform? clip, bool looping = false, float delay = 0, float volume = OfChannel, float pitch = OfChannel, Action? runOnEnd = null) =>
        Mixer?.Effects.Play(clip, looping, delay, volume, pitch, runOnEnd);

    /// <summary>The same with the current machine's clip of that kind.</summary>
    public static Voice? PlaySFX(MachineSoundNormalType type, bool looping = false, float delay = 0, float volume = OfChannel, float pitch = OfChannel, Action? runOnEnd = null) =>
        PlaySFX(GetMachineSound(type), looping, delay, volume, pitch, runOnEnd);

    /// <summary>Repeats a clip until it is stopped.</summary>
    /// <param name="tillDestroy">Stops it with its object, too.</param>
    /// <param name="maxDuration">Seconds; 0 = no end.</param>
    public static Voice? PlaySFXLoop(SceneObject on, Waveform? clip, bool tillDestroy = true, float volume = OfChannel, float pitch = OfChannel, float maxDuration = 0, Action? runOnEnd = null) =>
        Mixer?.Effects.PlayLoop(clip, tillDestroy ? on : null, volume, pitch, maxDuration, runOnEnd);

    public static void StopSFXObject(Voice? effect) => effect?.Stop();

    /// <summary>Stops all effects.</summary>
    public static void StopSFX() => Mixer?.Effects.StopAll();

    public static void SetVolumeSFX(float volume)
    {
        if (Mixer is { } mixer) mixer.Effects.Volume = volume;
    }
}
