namespace Brightwin;

/// <summary>Music: one song at a time, or those that belong to a place.</summary>
public sealed partial class SlotsSoundManager
{
    /// <summary>Lets a song follow the present one.</summary>
    /// <param name="runOnEnd">Called when it has run out by itself.</param>
    public static void Play(Waveform? clip, bool loop, Action? runOnEnd = null) => PlayMusic(clip, loop, runOnEnd, cut: false);

    /// <summary>Plays a song at once, without a crossfade from the present one.</summary>
    public static void PlaySoundImmediately(Waveform? clip, bool loop, Action? runOnEnd = null) => PlayMusic(clip, loop, runOnEnd, cut: true);

    static void PlayMusic(Waveform? clip, bool loop, Action? runOnEnd, bool cut)
    {
        if (clip is not null) Mixer?.Music.Play(clip, loop, runOnEnd, cut);
    }

    /// <summary>Plays the current machine's clip of that kind as music, after the song before it. False when it has none.</summary>
    public static bool PlayMachineSound(MachineSoundNormalType type, bool loop, Action? runOnEnd = null)
    {
        var clip = GetMachineSound(type);
        Play(clip, loop, runOnEnd);
        return clip is not null;
    }

    /// <summary>Plays the current machine's clip of that kind as music, without waiting for the song before it to fade.</summary>
    public static void PlayMachineSoundImmediately(MachineSoundNormalType type, bool loop, Action? runOnEnd = null) =>
        PlaySoundImmediately(GetMachineSound(type), loop, runOnEnd);

    public static void StopMusic() => Mixer?.Music.Stop();

    /// <summary>The song that plays now.</summary>
    public static Waveform? GetCurrentSong() => Mixer?.Music.CurrentSong;

    /// <summary>Plays the songs that belong to a machine or another place.</summary>
    /// <param name="syncPlaybackTime">Goes on where the present song is.</param>
    public static void PlayConnection(string levelName, bool syncPlaybackTime = false, int track = 0) => Mixer?.PlayConnection(levelName, syncPlaybackTime, track);

    /// <summary>Ends the music if it belongs to a place.</summary>
    public static void StopConnection()
    {
        if (GetCurrentSoundConnection() is not null) StopMusic();
    }

    /// <summary>The place whose songs play now, or null.</summary>
    public static SoundConnection? GetCurrentSoundConnection() => Mixer?.CurrentConnection;

    /// <summary>Gives a place its songs.</summary>
    public static void ReplaceSoundConnection(SoundConnection connection) => Mixer?.ReplaceConnection(connection);

    /// <summary>Number of a place's songs in the list, or -1.</summary>
    public static int SoundConnectionsContainsThisLevel(string levelName) => Mixer?.IndexOfConnection(levelName) ?? SOUNDMANAGER_FALSE;

    public static void SetVolumeMusic(float volume)
    {
        if (Mixer is { } mixer) mixer.Music.Volume = volume;
    }

    /// <summary>Loudness of music and effects together; the player's switches come on top of it.</summary>
    public static void SetVolume(float volume)
    {
        if (Mixer is { } mixer) mixer.Volume = volume;
    }

    /// <summary>Seconds in which one song gives way to the next; 0 = a cut.</summary>
    public static void SetCrossDuration(float seconds)
    {
        if (Mixer is { } mixer) mixer.Music.CrossDuration = seconds;
    }

    /// <summary>Lets new scenes leave the music alone.</summary>
    public static void SetIgnoreLevelLoad(bool ignore)
    {
        if (Mixer is { } mixer) mixer.IgnoreLevelLoad = ignore;
    }
}
