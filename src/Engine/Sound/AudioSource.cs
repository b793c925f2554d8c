namespace Brightwin.Engine;

/// <summary>Plays one clip at a time for its object, which can fade and stop it.</summary>
[FromContent(nameof(volume))]
public class AudioSource : Component
{
    Voice? voice;
    float loudness = 1;

    public Waveform? clip;

    public bool loop;

    public float volume
    {
        get => loudness;
        set
        {
            loudness = value;
            if (voice is not null) voice.Volume = value;
        }
    }

    public bool IsPlaying => voice is { IsPlaying: true };

    protected override void OnDisable() => Stop();

    /// <summary>Plays the clip from its start.</summary>
    public void Play()
    {
        Stop();
        if (clip is not null && Running) voice = World.Current.Speaker.Play(clip, volume, loop: loop);
    }

    /// <summary>Goes on with a sound that was begun elsewhere, in place of its own. Null changes nothing.</summary>
    public Voice? Take(Voice? begun)
    {
        if (begun is null) return null;
        Stop();
        (clip, loop, loudness) = (begun.Sound, begun.Loop, begun.Volume);
        if (Running) voice = begun;
        else begun.Stop();
        return voice;
    }

    /// <summary>Lets its sound die away within so many seconds.</summary>
    public void FadeOut(float seconds) => voice?.FadeOut(seconds);

    public void Stop()
    {
        voice?.Stop();
        voice = null;
    }
}
