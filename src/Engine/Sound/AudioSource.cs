namespace Brightwin.Engine;

/// <summary>Plays one clip at a time for its object, which can fade and stop it.</summary>
public class AudioSource : Component
{
    Voice? voice;
    float loudness = 1;

    public Waveform? clip;

    public bool loop;

    [FromContent]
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

    public void Stop()
    {
        voice?.Stop();
        voice = null;
    }
}
