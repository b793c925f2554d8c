using System.Numerics;

namespace Brightwin;

/// <summary>Short sounds. A volume or pitch that is left out is that of all effects.</summary>
public sealed partial class SlotsSoundManager
{
    /// <summary>Seconds in which a fanfare gives way when the player goes on before its end.</summary>
    public const float FanfareFade = 0.3f;

    const float OfChannel = EffectChannel.OfChannel, LowestPitch = 0.96f, HighestPitch = 1.03f;

    static readonly PerGame<Waveform?> lastDrawn = new((Waveform?)null);

    static SoundMixer? Mixer => SoundMixer.Current;

    /// <summary>In a machine, its own version of the game's sounds: they fit its music.</summary>
    static Waveform? InKey(Waveform? clip) => clip is not null && GameLevelLoadLogic.InGame && curMachineSoundSet is { } set ? set.VersionOf(clip) : clip;

    /// <summary>What several things ask for in the same frame is heard once: together they would only be too loud.</summary>
    static Voice? AtOnce(Waveform? clip) => clip is null ? null : Mixer?.Effects.BegunNow(clip);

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
    public static bool PlaySound(IReadOnlyList<Waveform>? clips, string cappedID) => PlayOneOf(clips, cappedID) is not null;

    /// <inheritdoc cref="PlaySound(IReadOnlyList{Waveform}?, string)"/>
    public static Voice? PlayOneOf(IReadOnlyList<Waveform>? clips, string cappedID)
    {
        if (clips is not { Count: > 0 } || PlayCappedSFX(Draw(clips), cappedID) is not { } voice) return null;
        if (debug) Log.Info("PlaySound " + voice.Sound.Name);
        return voice;
    }

    /// <summary>Any clip but the one that came last.</summary>
    static Waveform Draw(IReadOnlyList<Waveform> clips)
    {
        var drawn = Chance.Range(0, clips.Count);
        if (clips[drawn] == lastDrawn.Value) drawn = (drawn + 1) % clips.Count;
        return lastDrawn.Value = clips[drawn];
    }

    /// <summary>Plays a clip, unless too many of the same cap sound already; null when it doesn't sound.</summary>
    /// <param name="location">Where in the scene it comes from; zero = where <paramref name="pan"/> says.</param>
    /// <param name="pan">From -1, left, to 1, right.</param>
    public static Voice? PlayCappedSFX(Waveform? clip, string cappedID, float volume = OfChannel, float pitch = OfChannel, Vector3 location = default, float pan = 0) =>
        InKey(clip) is { } heard ? AtOnce(heard) ?? Mixer?.Effects.PlayCapped(heard, SoundCaps.For(heard, cappedID), volume, pitch, location, pan) : null;

    /// <summary>Plays a clip on a source that can fade and stop it, in place of what that played.</summary>
    public static Voice? PlayCappedSFX(AudioSource source, Waveform? clip, string cappedID, float volume = OfChannel, float pitch = OfChannel) =>
        source.Take(PlayCappedSFX(clip, cappedID, volume, pitch));

    /// <summary>Plays a clip, however many others sound.</summary>
    /// <param name="location">Where in the scene it comes from; zero = from the middle.</param>
    /// <param name="runOnEnd">Called when the sound has ended.</param>
    /// <param name="ducking">What it pushes back while it plays.</param>
    public static Voice? PlaySFX(
        Waveform? clip, bool looping = false, float delay = 0, float volume = OfChannel, float pitch = OfChannel, Vector3 location = default,
        Action? runOnEnd = null, Ducking ducking = default) =>
        (looping || delay > 0 || runOnEnd is not null ? null : AtOnce(InKey(clip)))
        ?? Mixer?.Effects.Play(InKey(clip), looping, delay, volume, pitch, location, runOnEnd, ducking);

    /// <summary>Plays the clip that is stored by that name.</summary>
    public static Voice? PlaySFX(
        string clipName, bool looping = false, float delay = 0, float volume = OfChannel, float pitch = OfChannel, Vector3 location = default,
        Action? runOnEnd = null, Ducking ducking = default) =>
        PlaySFX(Load(clipName), looping, delay, volume, pitch, location, runOnEnd, ducking);

    /// <summary>Plays the current machine's clip of that kind.</summary>
    public static Voice? PlaySFX(
        MachineSoundNormalType type, bool looping = false, float delay = 0, float volume = OfChannel, float pitch = OfChannel, Vector3 location = default,
        Action? runOnEnd = null, Ducking ducking = default) =>
        PlaySFX(GetMachineSound(type), looping, delay, volume, pitch, location, runOnEnd, ducking);

    /// <summary>Plays a clip on a source that can fade and stop it, in place of what that played.</summary>
    public static Voice? PlaySFX(
        AudioSource source, Waveform? clip, bool looping = false, float delay = 0, float volume = OfChannel, float pitch = OfChannel,
        Action? runOnEnd = null, Ducking ducking = default) =>
        source.Take(PlaySFX(clip, looping, delay, volume, pitch, runOnEnd: runOnEnd, ducking: ducking));

    /// <summary>Repeats a clip until it is stopped.</summary>
    /// <param name="tillDestroy">Stops it with its object, too.</param>
    /// <param name="maxDuration">Seconds; 0 = no end.</param>
    public static Voice? PlaySFXLoop(
        SceneObject on, Waveform? clip, bool tillDestroy = true, float volume = OfChannel, float pitch = OfChannel, float maxDuration = 0,
        Action? runOnEnd = null, Ducking ducking = default) =>
        Mixer?.Effects.PlayLoop(clip, tillDestroy ? on : null, volume, pitch, maxDuration, runOnEnd, ducking);

    /// <summary>Repeats a clip on a source that can fade and stop it, in place of what that played.</summary>
    public static Voice? PlaySFXLoop(
        AudioSource source, Waveform? clip, bool tillDestroy = true, float volume = OfChannel, float pitch = OfChannel, float maxDuration = 0,
        Action? runOnEnd = null, Ducking ducking = default) =>
        source.Take(PlaySFXLoop(source.Object, clip, tillDestroy, volume, pitch, maxDuration, runOnEnd, ducking));

    public static void StopSFXObject(Voice? effect) => effect?.Stop();

    /// <summary>Stops all effects.</summary>
    public static void StopSFX() => Mixer?.Effects.StopAll();

    /// <summary>Lets the effects die away that had begun before that frame, but for loops.</summary>
    public static void FadeOlderSFX(long frame, float seconds) => Mixer?.Effects.FadeOlder(frame, seconds);

    public static void SetVolumeSFX(float volume)
    {
        if (Mixer is { } mixer) mixer.Effects.Volume = volume;
    }

    public static float GetPitchSFX() => Mixer?.Effects.Pitch ?? 1;
}
